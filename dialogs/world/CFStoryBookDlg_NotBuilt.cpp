/*
 * Passes ShowBook on to NOT_BUILT; the index goes unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFStoryBookDlg.h"

void CFStoryBookDlg::ShowBook(int32_t) { NOT_BUILT("CFStoryBookDlg::ShowBook"); }
