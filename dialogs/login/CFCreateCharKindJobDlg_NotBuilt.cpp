/*
 * Stands in for choosing a family, choosing a weapon and setting the jumping flag: each method
 * passes its name to NOT_BUILT and ignores its argument.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"

void CFCreateCharKindJobDlg::SelectCategory(int32_t) { NOT_BUILT("CFCreateCharKindJobDlg::SelectCategory"); }
void CFCreateCharKindJobDlg::SelectKind(int32_t) { NOT_BUILT("CFCreateCharKindJobDlg::SelectKind"); }
void CFCreateCharKindJobDlg::SetJumping(bool) { NOT_BUILT("CFCreateCharKindJobDlg::SetJumping"); }
