/*
 * Gives Close a body that only invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFHeroNextGradeDlg.h"

void CFHeroNextGradeDlg::Close() { NOT_BUILT("CFHeroNextGradeDlg::Close"); }
