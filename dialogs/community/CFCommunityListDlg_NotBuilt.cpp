/*
 * Defines RequestClassMateGreetings to pass its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCommunityListDlg.h"

void CFCommunityListDlg::RequestClassMateGreetings() { NOT_BUILT("CFCommunityListDlg::RequestClassMateGreetings"); }
