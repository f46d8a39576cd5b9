/*
 * Spanish wording for the change-avatar screen, which addresses the player formally throughout its
 * messages ("Ha solicitado", "desea").
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The approval message replaces the usual word of success when an uploaded picture still awaits
 * approval, so it must say that a request was made, not that the picture has changed.
 */
export default {
  "pw-change-avatar-title": "Cambiar avatar",
  "pw-change-avatar-predefined-page": "Predefinidos",
  "pw-change-avatar-customize-page": "Personalizar",
  "pw-change-avatar-my-avatars-page": "Mis avatares",
  "pw-change-avatar-select": "Seleccionar",
  "pw-change-avatar-apply": "Aplicar",
  "pw-change-avatar-rotate-left": "Girar a la izquierda",
  "pw-change-avatar-rotate-right": "Girar a la derecha",
  "pw-change-avatar-remove": "Eliminar",
  "pw-change-avatar-close": "Cerrar",
  "pw-change-avatar-need-approve":
    "Ha solicitado cambiar su foto de perfil. El servicio de atención al cliente tramitará la solicitud en un plazo de 48 horas.",
  "pw-change-avatar-request-failed": "No se pudo completar la solicitud",
  "pw-change-avatar-confirm-remove": "¿Seguro que desea eliminar el avatar?",
} satisfies TextTable;
