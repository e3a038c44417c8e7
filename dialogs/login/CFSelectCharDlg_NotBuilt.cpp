/*
 * Bodies for part of the character selection dialog that do no work of their own: each one hands
 * its qualified name to NOT_BUILT. UpdateSlotLabels also has a body in CFSelectCharDlg_Slots.cpp,
 * so one program cannot link both files.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFSelectCharDlg.h"

void CFSelectCharDlg::SetCreationLimited(bool) { NOT_BUILT("CFSelectCharDlg::SetCreationLimited"); }
void CFSelectCharDlg::SetJumpingMode(bool) { NOT_BUILT("CFSelectCharDlg::SetJumpingMode"); }
void CFSelectCharDlg::UpdateSlotLabels(int32_t, int32_t, int32_t) { NOT_BUILT("CFSelectCharDlg::UpdateSlotLabels"); }
void CFSelectCharDlg::SetKeepCharMode(bool) { NOT_BUILT("CFSelectCharDlg::SetKeepCharMode"); }
void CFSelectCharDlg::DisableKeepCharButton() { NOT_BUILT("CFSelectCharDlg::DisableKeepCharButton"); }
void CFSelectCharDlg::SelectCharacter(bool, int32_t) { NOT_BUILT("CFSelectCharDlg::SelectCharacter"); }
bool CFSelectCharDlg::TakeEntered() { return NOT_BUILT("CFSelectCharDlg::TakeEntered"); }
