// Towers and invasions: what the server plans, and what is called out about them.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFTowerDlg.h"
#include "dialogs/event/HistoryInvasionDlgs.h"
#include "game/PlayerNews.h"
#include "game/world/cltTowerInfo.h"
#include "present/managers/cltHistoryInvasionInfo.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_TOWER_INFO)
{
    GetTowerInfo().SetAll(msg);
    // The mark follows the list just stored, so an empty list also takes an old mark away.
    MarkMenu({ kTowerButton }, !GetTowerInfo().GetAll().empty());
    RefreshDialog<CFTowerDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TOWER_CONFIG)
{
    // Only 1 means open. A message without a body leaves the state as it was, and the dialog is
    // then closed or kept by that former state.
    if (const auto isOpen = msg.Body<uint8_t>())
        GetTowerInfo().SetOpen(*isOpen == 1);
    if (!GetTowerInfo().IsOpen())
        CloseDialog(CFTowerDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HISTORYINVASIONTIMEINFO)
{
    // The state is updated before the refresh, which would otherwise show the former times.
    GetHistoryInvasion().UpdateState(msg);
    RefreshDialog<CFHistoryInvasionEventMainDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_NOTICEUPSIDE) { GetHistoryInvasion().NoticeUpside(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_BOSSKILLNOTICEUPSIDE) { GetHistoryInvasion().BossKillNotice(msg); }
