/*
 * The three ways to invite ignore the id or slot given and only name themselves to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyModeDlg.h"

void CFPartyModeDlg::InviteByCharId(int32_t) { NOT_BUILT("CFPartyModeDlg::InviteByCharId"); }
void CFPartyModeDlg::InviteByPersonId(int32_t) { NOT_BUILT("CFPartyModeDlg::InviteByPersonId"); }
void CFPartyModeDlg::InviteByCharSlot(int32_t) { NOT_BUILT("CFPartyModeDlg::InviteByCharSlot"); }
