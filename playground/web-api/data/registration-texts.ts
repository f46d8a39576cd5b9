/** What players agree to, by language. */
export const agreement = {
  en: `1. Your account
You open one account, for yourself alone. Nobody else plays with it, and you tell nobody your password.

2. Your age
You are old enough to play for money where you live. We may ask for papers that show it, and we give back what you have paid in when they don't.

3. Your money
What you pay in stays yours until you play with it. It is kept apart from our own money, at a bank that we name on request. You can cash out what you have at any time; the first time we have to know who you are.

4. Fair play
You play by yourself: without programs that decide for you, and without telling others your cards. We look at all tables for players who help each other. Whoever does so loses what they have won by it.

5. Limits
You can set yourself limits for deposits and for time. A lower limit holds at once, a higher one after a day. When you want to stop, we close your account for as long as you say.

6. When the connection breaks
Your hand is folded, or shown down if there is nothing left to decide. What you have put into the pot stays there. If it was our fault, everybody gets back what they had before the hand.

7. Changes
We tell you of changes to this agreement two weeks before. If you don't like them, close your account and take your money with you.`,
  es: `1. Tu cuenta
Abres una sola cuenta, solo para ti. Nadie más juega con ella y no dices a nadie tu contraseña.

2. Tu edad
Tienes la edad para jugar con dinero donde vives. Podemos pedirte documentos que lo demuestren, y te devolvemos lo que has ingresado si no lo hacen.

3. Tu dinero
Lo que ingresas sigue siendo tuyo hasta que juegas con ello. Se guarda aparte de nuestro dinero, en un banco que te nombramos si lo pides. Puedes retirar lo que tienes en cualquier momento; la primera vez tenemos que saber quién eres.

4. Juego limpio
Juegas tú mismo: sin programas que deciden por ti y sin contar a otros tus cartas. Miramos todas las mesas en busca de jugadores que se ayudan. Quien lo hace pierde lo que ha ganado así.

5. Límites
Puedes ponerte límites de ingresos y de tiempo. Un límite más bajo vale enseguida; uno más alto, después de un día. Cuando quieras parar, cerramos tu cuenta por el tiempo que digas.

6. Cuando se corta la conexión
Tu mano se retira, o se muestra si ya no hay nada que decidir. Lo que has puesto en el bote se queda allí. Si fue culpa nuestra, todos recuperan lo que tenían antes de la mano.

7. Cambios
Te avisamos de los cambios de este acuerdo dos semanas antes. Si no te gustan, cierra tu cuenta y llévate tu dinero.`,
};

/** The texts of the registration in other languages, by the English ones. */
export const registrationTexts: Record<string, Record<string, string>> = {
  es: {
    [agreement.en]: agreement.es,
    "Create your account": "Crea tu cuenta",
    "It takes about two minutes.": "Tardas unos dos minutos.",
    Continue: "Continuar",
    Cancel: "Cancelar",
    Login: "Usuario",
    "3 to 20 letters and digits. Nobody else sees it.": "De 3 a 20 letras y cifras. Nadie más lo ve.",
    "E-mail": "Correo electrónico",
    "you@example.com": "tu@example.com",
    Password: "Contraseña",
    "At least 8 characters": "Al menos 8 caracteres",
    Country: "País",
    "About you": "Sobre ti",
    "Please write your name as in your passport.": "Escribe tu nombre como en tu pasaporte.",
    "How shall we address you?": "¿Cómo te llamamos?",
    Ms: "Señora",
    Mr: "Señor",
    "By my name alone": "Solo por mi nombre",
    "First name": "Nombre",
    "Family name": "Apellidos",
    "Date of birth": "Fecha de nacimiento",
    "Passport number": "Número de pasaporte",
    "You can add it later, before your first cash-out.": "Puedes añadirlo más tarde, antes de tu primera retirada.",
    "Photo of your passport": "Foto de tu pasaporte",
    "Your phone": "Tu teléfono",
    "We call you only when something is wrong with your account.": "Solo te llamamos si algo va mal con tu cuenta.",
    "Country of your number": "País de tu número",
    "Phone number": "Número de teléfono",
    "Code from the text message": "Código del mensaje",
    "Send code": "Enviar código",
    "Your game": "Tu juego",
    "Currency of your account": "Moneda de tu cuenta",
    "Most that you want to deposit in a week": "Lo máximo que quieres ingresar por semana",
    "No limit": "Sin límite",
    "Four digits of your choice": "Cuatro cifras a tu elección",
    "Our support asks for them when you call.": "Nuestro soporte te las pide cuando llamas.",
    "How have you found us?": "¿Cómo nos has encontrado?",
    "By a search": "Por una búsqueda",
    "By a friend": "Por un amigo",
    "By an advertisement": "Por un anuncio",
    "Your friend's login": "El usuario de tu amigo",
    "Bonus code": "Código de bono",
    'Send me news and offers, as the <a href="https://example.com/privacy">privacy notice</a> says':
      'Enviadme noticias y ofertas, como dice el <a href="https://example.com/privacy">aviso de privacidad</a>',
    "One more check": "Una comprobación más",
    "Our agreement": "Nuestro acuerdo",
    "I agree": "Acepto",
    "I have read and accept the terms of use": "He leído y acepto las condiciones de uso",
    "Almost there": "Ya casi está",
    "We send you a code that activates your account.": "Te enviamos un código que activa tu cuenta.",
    "Create account": "Crear cuenta",
    "Activation code": "Código de activación",
    "Please fill this in.": "Rellena este campo.",
    "Both entries must be the same.": "Las dos entradas deben ser iguales.",
    "Please choose one of these.": "Elige una de estas opciones.",
    "This is not complete.": "Esto no está completo.",
    "This is not an e-mail address.": "Esto no es una dirección de correo.",
    "There is an account with this e-mail address.": "Ya hay una cuenta con esta dirección de correo.",
    "Please use 3 to 20 letters and digits.": "Usa de 3 a 20 letras y cifras.",
    "Somebody else has this login.": "Otra persona tiene este usuario.",
    "A password has at least 8 characters.": "Una contraseña tiene al menos 8 caracteres.",
    "This is not a whole phone number.": "Este número de teléfono no está completo.",
    "Please write digits alone.": "Escribe solo cifras.",
    "There is no such day.": "Este día no existe.",
    "You are not old enough to play for money.": "No tienes la edad para jugar con dinero.",
    "There is no such player.": "No hay ningún jugador así.",
    "This code is wrong.": "Este código no es correcto.",
    "Please do the check once more.": "Haz la comprobación otra vez.",
    "Please accept the terms.": "Acepta las condiciones.",
    "Too many wrong codes": "Demasiados códigos incorrectos",
    "Please ask for a new one.": "Pide uno nuevo.",
  },
};
