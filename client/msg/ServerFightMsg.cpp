// The fights between servers: when they are held, which rooms there are, who waits for them.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFServerFightIntoRoomInfoDlg.h"
#include "dialogs/battlefield/CFServerFightReserveListDlg.h"
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/cltCharClient.h"
#include "game/common/Texts.h"

// Takes the server's news of the fights between servers into the shared ServerFights and opens,
// refreshes or closes the dialogs that show it. The status message decides whether the fights are
// on; once they are over, the rooms are cleared and the dialogs closed. A room message stores one
// room, and may move the player on from the list to that room. For the waiting list, a confirmed
// reservation only sends a request; the list message is what fills the dialog.
ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERFIGHTOPENTIME)
{
    if (const auto league = msg.Body<ServerFightLeague>())
        ServerFights::Get().SetLeague(*league);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_PVPROOMINFO)
{
    const auto room = msg.Body<ServerFightRoom>();
    // Without a readable room no dialog is opened, so the check of list below also guards the
    // reading of room->number.
    auto* const list = room ? OpenHidden<CFServerFightRoomInfoDlg>() : nullptr;
    if (!list || room->number < 0)
        return;
    ServerFights& fights = ServerFights::Get();
    fights.SetRoom(*room);
    list->Refresh();
    // Both entries of inside must be set to go further. With one set and one zero, the message
    // merely updates the list.
    if (!room->inside[0] || !room->inside[1])
        return;
    if (auto* const into = OpenHidden<CFServerFightIntoRoomInfoDlg>()) // the player has asked to look into it
        into->SetRoom(*room);
    // The rooms gathered so far go, the one stored above among them, as the single room takes the
    // place of the list.
    fights.ClearRooms();
    list->Hide();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERFIGHTSTATUS)
{
    constexpr int32_t kLevel = 20;
    const auto status = msg.Body<ServerFightStatus>();
    const cltCharClient* const self = FindOwnChar();
    // Below level 20 the whole message is dropped, so neither the flags nor the menu button
    // change. Level 20 itself passes.
    if (!status || !self || self->GetLevel() < kLevel)
        return;
    ServerFights& fights = ServerFights::Get();
    const bool over = status->status == ServerFightStatus::kOver;
    fights.SetOn(!over);
    // Closed counts only while the fights are not over; at the end both flags are false.
    fights.SetClosed(!over && status->closed);
    MarkMenu({ kServerFightButton }, !over);
    if (over)
    {
        fights.ClearRooms();
        // The return after this loop matters: further down the room dialog would be opened again.
        for (const WindowId dialog : { kServerFightApplyWindow, kServerFightScheduleWindow,
                 CFServerFightRoomInfoDlg::kId, CFServerFightReserveListDlg::kId })
            CloseDialog(dialog);
        return;
    }
    if (status->status != ServerFightStatus::kOpen)
        CloseDialog(kServerFightScheduleWindow);
    OpenHidden<CFServerFightRoomInfoDlg>();
    if (status->status == ServerFightStatus::kRuns && status->count > 0)
        fights.SetTimeLeft(status->league, status->left);
}

// --- Who waits -------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERFIGHTAPPLYRESERVE)
{
    // The body of the request, four 32-bit numbers in this order. Room 7 with first 3 goes out as
    // 3, 7, 1, 20 when the first page is wanted.
    struct Request
    {
        int32_t first, room, page, rows;
    };
    constexpr int32_t kRows = 20;
    const auto reservation = msg.Body<ServerFightReservation>();
    if (!reservation || reservation->first < 0 || reservation->room < 0)
        return;
    int32_t page = 1;
    // With fromList set, page 1 is asked for and no dialog is needed. Otherwise the open list must
    // show the same room, and its current page is asked for again: page 3 of room 7 is renewed by
    // news of room 7, while news of room 5 sends nothing.
    if (!reservation->fromList)
    {
        const auto* const list = FindOpenDialog<CFServerFightReserveListDlg>();
        if (!list || list->GetPage() < 1 || list->GetRoom() != reservation->room)
            return;
        page = list->GetPage();
    }
    SendMsg(cltMsg(kRequestFightWaiting, Request{ reservation->first, reservation->room, page, kRows }));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERFIGHTAPPLYRESERVECANCLE)
{
    struct Key
    {
        int32_t first, room;
    };
    // The key is only checked for negative numbers. It is not compared with the room that the list
    // shows.
    if (const auto key = msg.Body<Key>(); key && key->first >= 0 && key->room >= 0)
        CloseDialog(CFServerFightReserveListDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERFIGHTAPPLYRESERVELIST)
{
    const auto waiting = msg.Body<ServerFightWaiting>();
    if (!waiting || waiting->first < 0 || waiting->room < 0)
        return;
    if (auto* const list = GetOrOpenDialog<CFServerFightReserveListDlg>())
    {
        list->SetList(*waiting);
        list->Show();
    }
}

// --- Who has won -----------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SERVERSTATEINFO)
{
    struct State
    {
        int32_t value0, value4, server, value12;
        uint32_t held; // milliseconds
    };
    constexpr int32_t kTower = 20339, kText = 5844, kSound = 87;
    constexpr uint32_t kSecond = 1000, kDay = 86'400'000;
    const auto state = msg.Body<State>();
    // An unreadable body and a negative server both end as an empty name, so one test below stops
    // either before a dialog opens.
    const std::u16string server =
        state && state->server >= 0 ? ServerFights::GetServerName(state->server) : std::u16string(); // else nobody has
    auto* const news = server.empty() ? nullptr : GetOrOpenDialog<CFCelebrateMsgDlg>();
    if (!news)
        return;
    // Whole days, the rest is dropped: 200,000,000 ms / 86,400,000 gives 2. As held has 32 bits,
    // the result cannot pass 49.
    const int32_t days = state->held >= kSecond ? int32_t(state->held / kDay) : 0;
    news->AddMessage(
        { .text = InterfaceText(kText).With(u"server", server, u"towername", GetText_Map(kTower), u"$day", days) });
    QueueEffectSound(kSound);
}
