/*
 * Both bodies ignore their arguments, show nothing and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBGAffairResultDlg.h"

void CFBGAffairResultDlg::Fill(const void*, bool, int32_t) { NOT_BUILT("CFBGAffairResultDlg::Fill"); }
void CFBGAffairResultDlg::ShowQuitButton(bool) { NOT_BUILT("CFBGAffairResultDlg::ShowQuitButton"); }
