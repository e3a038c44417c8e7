/*
 * Both methods ignore the title and merely invoke NOT_BUILT with their name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"

void CFTitleInfoDlg::MarkFavourite(int32_t) { NOT_BUILT("CFTitleInfoDlg::MarkFavourite"); }
void CFTitleInfoDlg::UnmarkFavourite(int32_t) { NOT_BUILT("CFTitleInfoDlg::UnmarkFavourite"); }
