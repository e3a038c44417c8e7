/*
 * Defines SetList to ignore its argument and pass its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCommunityClassMate2Dlg.h"

void CFCommunityClassMate2Dlg::SetList(const void*) { NOT_BUILT("CFCommunityClassMate2Dlg::SetList"); }
