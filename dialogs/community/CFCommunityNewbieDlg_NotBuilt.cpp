/*
 * Gives SetList a body that only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCommunityNewbieDlg.h"

void CFCommunityNewbieDlg::SetList(const void*) { NOT_BUILT("CFCommunityNewbieDlg::SetList"); }
