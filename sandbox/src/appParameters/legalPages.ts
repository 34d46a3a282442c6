/*
 * Serves the legal texts that the app links to, as web pages or as PDFs. A request names a country
 * and a document; the country picks a Place, the document picks a function, and that function
 * fills the place's law, authority or name into the Spanish text. The resulting LegalDocument is
 * plain data, which render turns into HTML and print into a PDF, so both forms say the same. Texts
 * that don't depend on a country skip this step and are served as pages at fixed addresses.
 */
import { type CountryCode } from '@crunvo/records';
import { buffer } from 'node:stream/consumers';

import { ApiError } from '../apiError';
import { type Sandbox } from '../server';

/**
 * The strings are set into running Spanish sentences. Law and authority therefore carry their own
 * article and start in lower case, as in "Según la Ley 25.326, el cliente puede ver...".
 */
interface Place {
  name: string;
  /** What protects personal data there. */
  law: string;
  /**
   * Follows "También puede acudir a", so it has to read well after that preposition.
   */
  authority: string;
}

/**
 * The keys are also the country part of the address and are matched exactly, so /legal/EC/... is
 * found and /legal/ec/... is not. The Record type makes the compiler ask for an entry when a
 * country code is added.
 */
const places: Record<CountryCode, Place> = {
  EC: {
    name: 'Ecuador',
    law: 'la Ley Orgánica de Protección de Datos Personales',
    authority: 'la Superintendencia de Protección de Datos Personales',
  },
  CO: {
    name: 'Colombia',
    law: 'la Ley 1581 de 2012',
    authority: 'la Superintendencia de Industria y Comercio',
  },
  CL: {
    name: 'Chile',
    law: 'la Ley 19.628 sobre protección de la vida privada',
    authority: 'los tribunales civiles',
  },
  AR: { name: 'Argentina', law: 'la Ley 25.326', authority: 'la Agencia de Acceso a la Información Pública' },
  VE: {
    name: 'Venezuela',
    law: 'el artículo 28 de la Constitución',
    authority: 'los tribunales competentes',
  },
};

/**
 * The form shared by both outputs. It holds plain text without markup, because the same strings go
 * into HTML and into the PDF.
 */
interface LegalDocument {
  title: string;
  /** Heading and text, one after the other. */
  sections: [string, string][];
}

/**
 * The keys are the document names in the address, and parameters.ts writes the same names into its
 * links, so a name has to change in both places. The values are functions, so a text is built for
 * the requested place at each request; those that take no argument read the same in every country.
 */
const documents: Record<string, (place: Place) => LegalDocument> = {
  'terminos-y-condiciones': ({ name }) => ({
    title: 'Términos y condiciones',
    sections: [
      [
        'Qué regula este documento',
        `El uso de la aplicación Crunvo en ${name} para pedir comida a domicilio o para retirarla en un restaurante. Al hacer un pedido, el cliente acepta estas condiciones.`,
      ],
      [
        'Pedidos y precios',
        'Los precios incluyen impuestos y se muestran en la moneda del país. El costo de envío, la propina y los descuentos aparecen por separado antes de pagar. El pedido queda en firme cuando el restaurante lo recibe.',
      ],
      [
        'Entrega y retiro',
        'Los tiempos son estimados. Si nadie recibe el pedido en la dirección indicada, el repartidor espera diez minutos y llama al número de contacto antes de retirarse.',
      ],
      [
        'Cambios y devoluciones',
        'Un pedido se puede anular mientras la cocina no haya empezado a prepararlo. Si algo llega mal o incompleto, lo reponemos o devolvemos su valor por el mismo medio de pago.',
      ],
    ],
  }),
  'politica-de-privacidad': ({ law, authority }) => ({
    title: 'Política de privacidad',
    sections: [
      [
        'Qué datos usamos',
        'Nombre, correo, teléfono, direcciones de entrega, datos de facturación e historial de pedidos. Los datos de las tarjetas los guarda el proveedor de pagos; nosotros solo vemos los últimos dígitos.',
      ],
      [
        'Para qué los usamos',
        'Para preparar, entregar y facturar los pedidos, responder consultas y, solo con permiso del cliente, enviar promociones.',
      ],
      [
        'Derechos del cliente',
        `Según ${law}, el cliente puede ver, corregir o eliminar sus datos desde su perfil o escribiendo a nuestro correo de privacidad. También puede acudir a ${authority}.`,
      ],
    ],
  }),
  'terminos-de-promociones': ({ name }) => ({
    title: 'Términos de las promociones',
    sections: [
      [
        'Vigencia',
        `Las promociones valen en los restaurantes participantes de ${name}, en las fechas que indica cada una y hasta agotar existencias.`,
      ],
      [
        'Cupones',
        'Cada código se usa una sola vez por cliente y no se cambia por dinero. En un pedido se aplica un solo beneficio.',
      ],
    ],
  }),
  'tratamiento-de-datos': ({ law }) => ({
    title: 'Tratamiento de datos personales',
    sections: [
      ['Responsable', `Crunvo trata los datos personales de sus clientes conforme a ${law}.`],
      [
        'Con quién los compartimos',
        'Con el restaurante que prepara el pedido, con el repartidor que lo entrega y con el proveedor que procesa el pago. Cada uno recibe solo lo que necesita.',
      ],
      [
        'Cuánto tiempo los guardamos',
        'Mientras la cuenta exista. Al eliminarla, conservamos únicamente las facturas durante el plazo que exige la ley.',
      ],
    ],
  }),
  'terminos-deuna': () => ({
    title: 'Términos de DeUna',
    sections: [
      [
        'Pagos con tarjeta',
        'DeUna procesa los pagos con tarjeta de débito y crédito. Al pagar, el cliente autoriza a DeUna a guardar su tarjeta de forma segura para los próximos pedidos.',
      ],
      [
        'Código de verificación',
        'Para proteger al cliente, el banco puede pedir un código de un solo uso, que vence a los cinco minutos.',
      ],
    ],
  }),
  'preguntas-frecuentes': () => ({
    title: 'Preguntas frecuentes',
    sections: [
      [
        '¿Cómo sé dónde está mi pedido?',
        'En «Mis pedidos» se ve cada paso en vivo: recibido, en la cocina, en camino y entregado.',
      ],
      [
        '¿Puedo pedir sin crear una cuenta?',
        'Sí. Con una cuenta, además, quedan guardadas las direcciones, los datos de facturación y los cupones.',
      ],
      [
        '¿Qué pasa si pagué y el pedido no aparece?',
        'Conviene esperar un par de minutos y revisar «Mis pedidos». Si el pago no se completó, el banco libera el valor sin costo.',
      ],
      [
        '¿Por qué mi dirección aparece fuera de cobertura?',
        'Cada restaurante reparte hasta donde la comida llega caliente. Si la dirección queda fuera, se puede pedir para retirar.',
      ],
    ],
  }),
};

/** Documents of others, which are the same in every country. */
const documentsOfOthers: Record<string, { owner: string; document: LegalDocument }> = {
  '/deuna/legal': {
    owner: 'DeUna',
    document: {
      title: 'Documentos legales de DeUna',
      sections: [
        [
          'Términos de uso',
          'DeUna procesa los pagos con tarjeta de los comercios afiliados. No vende productos ni entrega pedidos.',
        ],
        [
          'Política de privacidad',
          'DeUna guarda los datos de las tarjetas de forma cifrada y los usa solo para cobrar lo que el cliente autoriza.',
        ],
      ],
    },
  },
  '/sic': {
    owner: 'Colombia',
    document: {
      title: 'Superintendencia de Industria y Comercio',
      sections: [
        [
          'Protección al consumidor',
          'Cualquier persona puede presentar aquí una queja o una demanda por la calidad de un producto, su garantía o una publicidad engañosa.',
        ],
        [
          'Protección de datos personales',
          'También se reciben consultas y reclamos sobre el uso de datos personales, según la Ley 1581 de 2012.',
        ],
      ],
    },
  },
};

/** The documents that the remote parameters link to, each as a page and as a PDF, and those of others. */
export function addLegalPages({ http }: Sandbox): void {
  // Both parts arrive as free text from the address; the type only says that they are strings. The
  // handler looks them up before it uses them.
  http.get<{ Params: { country: string; document: string } }>(
    '/legal/:country/:document',
    async ({ params }, reply) => {
      // "terminos-de-promociones.pdf" gives the name "terminos-de-promociones" and the form "pdf".
      // Without a dot the form is undefined, and whatever isn't "pdf" is answered as a web page.
      const [name = '', form] = params.document.split('.');
      // Asking for an own key keeps inherited names out: "constructor" would otherwise find a
      // function on the object's prototype. An unknown country leaves false here, which the check
      // below turns into a 404. The cast tells the compiler what the check has just shown.
      const place = Object.hasOwn(places, params.country) && places[params.country as CountryCode];
      const build = Object.hasOwn(documents, name) && documents[name];
      // One answer covers an unknown country and an unknown document, so the message doesn't tell
      // which part was wrong.
      if (!place || !build) throw new ApiError(404, { message: 'No such document' });
      const owner = `Crunvo ${place.name}`;
      // The PDF is complete before the reply is sent, so an error while making it still becomes an
      // error answer rather than half a file.
      if (form === 'pdf') return reply.type('application/pdf').send(await print(build(place), owner));
      return reply.type('text/html; charset=utf-8').send(render(build(place), owner));
    },
  );
  // Each address becomes a route of its own, and its text is rendered anew at every request. There
  // is no PDF form of these.
  for (const [address, { owner, document }] of Object.entries(documentsOfOthers))
    http.get(address, async (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(render(document, owner)),
    );
}

/**
 * Writes from top to bottom: every text call continues where the last one stopped, so the order of
 * the calls is the order on paper.
 */
async function print({ title, sections }: LegalDocument, owner: string): Promise<Buffer> {
  // Its fonts are modules that only Node itself can read, not the tests of everything else.
  const { default: PDFDocument } = await import('pdfkit');
  // The title and owner also go into the properties of the file, which a PDF viewer can show.
  const paper = new PDFDocument({ size: 'A5', margin: 40, info: { Title: title, Author: owner } });
  paper.font('Helvetica-Bold').fontSize(20).text(title);
  // Font, size and colour stay in force until they are changed. The owner is printed in grey, and
  // the last fillColor brings back the dark colour for the sections.
  paper.font('Helvetica').fontSize(10).fillColor('#6b6b6b').text(owner).fillColor('#241f29');
  for (const [heading, text] of sections) {
    paper.moveDown().font('Helvetica-Bold').fontSize(13).text(heading);
    paper.font('Helvetica').fontSize(12).text(text, { lineGap: 3 });
  }
  // Closes the document, which is itself a readable stream. Without this the stream would not end,
  // and the buffer call below would wait for it forever.
  paper.end();
  return buffer(paper);
}

/**
 * The title serves as both the page title and the main heading, and the styles are inline, so the
 * page loads nothing else. An empty list of sections would leave just the title and the owner.
 */
const render = ({ title, sections }: LegalDocument, owner: string) => `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { font: 16px/1.55 system-ui, sans-serif; color: #241f29; max-width: 40rem; margin: 0 auto; padding: 1.5rem 1.25rem 3rem; }
  h1 { font-size: 1.6rem; line-height: 1.2; margin: 0; }
  h2 { font-size: 1.05rem; margin: 1.75rem 0 .25rem; }
  p { margin: 0; }
  small { color: #6b6b6b; }
</style>
<h1>${title}</h1>
<small>${owner}</small>
${sections.map(([heading, text]) => `<h2>${heading}</h2>\n<p>${text}</p>`).join('\n')}
</html>`;
