/*
 * Both handlers ignore their message and only invoke NOT_BUILT with their name.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFGuildDlg.h"

void CFGuildDlg::OnGuildList(const cltMsg&) { NOT_BUILT("CFGuildDlg::OnGuildList"); }
void CFGuildDlg::OnGuildEventPointList(const cltMsg&) { NOT_BUILT("CFGuildDlg::OnGuildEventPointList"); }
