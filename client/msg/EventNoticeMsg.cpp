// What is on: the timetable of events, and the mission of the whole server.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFEventNoticeDlg.h"
#include "dialogs/event/CFServerMissionDlg.h"
#include "dialogs/event/CFServerMissionEndDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/quest/ServerMission.h"

#include <algorithm>

ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTNOTICEDATA)
{
    const auto list = msg.Body<EventNoticeList>();
    auto* const dialog = list ? GetOrOpenDialog<CFEventNoticeDlg>() : nullptr;
    if (!dialog)
        return;
    // The data goes in before the first page is opened, and it is renewed on each list, also when
    // the checks below end the handler.
    dialog->SetNoticeData(*list);
    cltCharClient* const self = FindOwnChar();
    // Two flags on the character decide about the first page: the connect handler below sets that
    // it is due, and this handler notes that it was shown. While the second flag stands, further
    // lists only renew the data.
    if (!self || !self->GetEventPageDue() || self->GetEventPageShown())
        return;
    self->SetEventPageShown(1);
    dialog->OpenFirstPage();
}

// Who comes into the game while there is something to read is shown the timetable, and once the first page.
ON_GAMEMSG(GAMEMSG_RESPONSE_EVENTNOTICEUSERCONNECT)
{
    const auto news = msg.Body<EventNoticePages>();
    cltCharClient* const self = FindOwnChar();
    if (!news || !self)
        return;
    // Each message works the flag out anew: it is set if at least one page is on at the server's
    // time, and cleared if none is.
    self->SetEventPageDue(
        std::ranges::any_of(news->pages, [&](const EventNoticePage& page) { return page.IsOn(GetServerTime()); }));
    // With nothing to read, the handler stops here and leaves a window that is already open as it
    // is.
    if (!self->GetEventPageDue())
        return;
    CloseDialog(CFEventNoticeDlg::kId); // an open one asks for the news as well
    ShowDialog(CFEventNoticeDlg::kId);
}

// --- The server's mission --------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERMISSION_INFOGET)
{
    const auto info = msg.Body<ServerMissionProgress>();
    if (!info)
        return;
    ServerMissionState& state = GetServerMission();
    if (!info->active) // what the player himself has won stays
    {
        state.ranking.clear();
        state.own = {};
        state.ownRank = -1;
        std::ranges::fill(state.rewards, ServerMissionReward());
    }
    // These four are stored for a mission that has ended too. GetPercent is called on this state
    // further down, so goal and progress must be in place before the menu is updated.
    state.active = info->active;
    state.mission = info->mission;
    state.goal = info->goal;
    state.progress = info->progress;
    if (auto* const menu = GetOrOpenDialog<CFShortCutMenuDlg>())
    {
        menu->SetMenuNotify(kServerMissionButton, true);
        menu->SetServerMissionPercent(state.GetPercent());
    }
    // Unlike the menu, the mission's window is not opened for this: it is refreshed if it is
    // there, and otherwise left alone.
    if (auto* const dialog = GetDialog<CFServerMissionDlg>())
    {
        dialog->RefreshRanking();
        dialog->RefreshInfo();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERMISSION_PERSONINFOGET)
{
    const auto ranks = msg.Body<ServerMissionRanks>();
    if (!ranks)
        return;
    ServerMissionState& state = GetServerMission();
    // The ranking is built again from each message, so whoever has dropped out of the best does
    // not linger.
    state.ranking.clear();
    for (const ServerMissionEntry& entry : ranks->best)
    {
        // The first entry without an id ends the list, and whatever follows it is not read.
        if (!entry.id)
            break;
        // An id that occurs twice keeps its first entry: ids 7, 9, 7, 0, 4 leave a ranking of 7
        // and 9.
        if (std::ranges::find(state.ranking, entry.id, &ServerMissionEntry::id) == state.ranking.end())
            state.ranking.push_back(entry);
    }
    state.own = ranks->own;
    state.ownRank = ranks->ownRank;
    state.progress = ranks->progress;
    // The copy takes as many rewards as the message holds and does not check the target, so the
    // state's array must never be the shorter of the two.
    std::ranges::copy(ranks->rewards, state.rewards);
    if (auto* const dialog = GetDialog<CFServerMissionDlg>())
    {
        dialog->RefreshRanking();
        dialog->RefreshInfo();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERMISSION_PERSONITEMINFOGET)
{
    const auto personal = msg.Body<ServerMissionPersonal>();
    if (!personal)
        return;
    // These are kept apart from the rewards of the ranking, so an inactive mission, which resets
    // those, does not touch them.
    std::ranges::copy(personal->rewards, GetServerMission().personalRewards);
    if (auto* const dialog = GetDialog<CFServerMissionDlg>())
        dialog->RefreshRewardItems();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERMISSION_END)
{
    const auto kind = msg.Body<int32_t>();
    // The old window goes even if the message has no body; in that case no new one takes its
    // place.
    CloseDialog(CFServerMissionEndDlg::kId); // a new one comes to the front
    if (auto* const dialog = kind ? GetOrOpenDialog<CFServerMissionEndDlg>() : nullptr)
        dialog->SetEndKind(*kind);
}
