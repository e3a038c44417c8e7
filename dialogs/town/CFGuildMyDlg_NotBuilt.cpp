/*
 * The refresh does nothing except invoke NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFGuildMyDlg.h"

void CFGuildMyDlg::RefreshMyGuild() { NOT_BUILT("CFGuildMyDlg::RefreshMyGuild"); }
