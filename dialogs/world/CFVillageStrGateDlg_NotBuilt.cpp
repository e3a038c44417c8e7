/*
 * Gives SetGuildNumber and Toggle bodies that only name themselves to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFVillageStrGateDlg.h"

void CFVillageStrGateDlg::SetGuildNumber(int32_t) { NOT_BUILT("CFVillageStrGateDlg::SetGuildNumber"); }
void CFVillageStrGateDlg::Toggle() { NOT_BUILT("CFVillageStrGateDlg::Toggle"); }
