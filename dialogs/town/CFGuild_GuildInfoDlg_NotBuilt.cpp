#include "core/NotBuilt.h"
#include "dialogs/town/CFGuild_GuildInfoDlg.h"

void CFGuild_GuildInfoDlg::SetGuildInfo(const cltMsg&) { NOT_BUILT("CFGuild_GuildInfoDlg::SetGuildInfo"); }
