/*
 * Holds a body for SetPage that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFRecommendPointInfoDlg.h"

void CFRecommendPointInfoDlg::SetPage(const cltMsg&) { NOT_BUILT("CFRecommendPointInfoDlg::SetPage"); }
