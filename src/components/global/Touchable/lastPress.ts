let time = 0;

export const rememberPress = () => {
  time = Date.now();
};

/** When something was last pressed. */
export const getLastPress = () => time;
