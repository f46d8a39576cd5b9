/*
 * Malay wording for the change-avatar screen, a constant object that is built once when the module
 * is first loaded.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The type import above is erased on compiling, so this table brings no other module with it at
 * run time and can be loaded by itself.
 */
export default {
  "pw-change-avatar-title": "Tukar avatar",
  "pw-change-avatar-predefined-page": "Sedia ada",
  "pw-change-avatar-customize-page": "Tersuai",
  "pw-change-avatar-my-avatars-page": "Avatar saya",
  "pw-change-avatar-select": "Pilih",
  "pw-change-avatar-apply": "Guna",
  "pw-change-avatar-rotate-left": "Putar ke kiri",
  "pw-change-avatar-rotate-right": "Putar ke kanan",
  "pw-change-avatar-remove": "Padam",
  "pw-change-avatar-close": "Tutup",
  "pw-change-avatar-need-approve":
    "Anda telah memohon untuk menukar gambar profil. Khidmat pelanggan akan memproses permohonan ini dalam masa 48 jam.",
  "pw-change-avatar-request-failed": "Permintaan gagal",
  "pw-change-avatar-confirm-remove": "Adakah anda pasti mahu memadamkan avatar ini?",
} satisfies TextTable;
