/** The bundler puts it into the web app's own style sheet. */
declare module 'leaflet/dist/leaflet.css';
