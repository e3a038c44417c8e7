/*
 * Gives SetNation and SetGuildList bodies that only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"

void CFNationOneNationInfoDlg::SetNation(const void*, int32_t) { NOT_BUILT("CFNationOneNationInfoDlg::SetNation"); }
void CFNationOneNationInfoDlg::SetGuildList(const void*) { NOT_BUILT("CFNationOneNationInfoDlg::SetGuildList"); }
