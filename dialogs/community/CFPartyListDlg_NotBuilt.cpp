/*
 * The row functions here change no names or bars; each one only reports its own name through
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyListDlg.h"

void CFPartyListDlg::FillFromGroup(int32_t) { NOT_BUILT("CFPartyListDlg::FillFromGroup"); }
void CFPartyListDlg::SetMemberName(int32_t, const char16_t*) { NOT_BUILT("CFPartyListDlg::SetMemberName"); }
void CFPartyListDlg::SetMemberLife(int32_t, int32_t, int32_t) { NOT_BUILT("CFPartyListDlg::SetMemberLife"); }
void CFPartyListDlg::ClearMember(int32_t) { NOT_BUILT("CFPartyListDlg::ClearMember"); }
