/*
 * Lists the rooms where servers fight and lets the player reserve a place, look into a fight, see
 * who waits or warp to the place of the fights. The rooms live in ServerFights; the window asks
 * the server for them and redraws from there on each Action while it is visible. ChooseRoom turns
 * the selected row and the room's state into a Use, which sets the button's text and decides what
 * UseRoom sends. So ChooseRoom has to run after each change of list or selection, or the button
 * would do something other than it says.
 */
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"

#include "dialogs/battlefield/CFServerFightReserveListDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltMapPosInfoManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

const DialogLayout& CFServerFightRoomInfoDlg::Layout() const
{
    using D = CFServerFightRoomInfoDlg;
    static constexpr ListColumn kColumns[] = { { 110, kLineLeft, InterfaceText(3324) },
        { 110, kLineLeft, InterfaceText(3325) }, { 110, kLineLeft, InterfaceText(3325) },
        { 110, kLineLeft, InterfaceText(3326) }, { 130, kLineLeft, InterfaceText(2637) },
        { 100, kLineLeft, InterfaceText(3328) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11907, u"imagestatic_battleroombg", kNoMouse),
        Unnamed<CDUIStatic>(11899, u"statictext_title"),
        Bind<&D::into>(11900, u"button_intobattle", kDisabled, Click<&D::UseRoom>),
        Bind<&D::list>(11901, u"listbox_battleroomlist", Columns(kColumns), Change<&D::ChooseRoom>),
        PageText<&D::pager>(11903, u"statictext_page"),
        PageButton<&D::pager, -1, &D::Refresh>(11904, u"button_prevpage"),
        PageButton<&D::pager, +1, &D::Refresh>(11905, u"button_nextpage"),
        Bind<&D::waiting>(11906, u"button_reservelist", kDisabled, Click<&D::AskWhoWaits>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_serverfightroominfo.ddf",
        .dialog = u"dialog_serverfightroominfo",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFServerFightRoomInfoDlg, CFServerFightRoomInfoDlg::kId, OpensIf{ ServerFights::AreHeldHere });

static ServerFights& Fights() { return ServerFights::Get(); }

void CFServerFightRoomInfoDlg::Show()
{
    // Showing a window that is already open asks for nothing, so repeated calls do not add
    // requests to those of Action.
    if (IsVisible())
        return;
    SetVisible(true);
    RequestRooms();
}

void CFServerFightRoomInfoDlg::RequestRooms()
{
    struct Request
    {
        int32_t value0;
        uint8_t value4, unused[3];
        int32_t room;
    };
    constexpr int32_t kAll = -1;
    // The store is told of the new list before the request leaves, so that it is ready when the
    // answer comes.
    Fights().BeginList();
    Send(kRequestFightRooms, Request{ 0, 0, {}, kAll });
    // Action measures its pause from here, so a request made by Show also puts off the next one.
    asked = pclLogic->GetClock();
}

void CFServerFightRoomInfoDlg::Action()
{
    constexpr uint32_t kPause = 6000;
    // The unsigned difference stays right when the clock wraps. At 6000 ms or more the rooms are
    // asked for again; on the other ticks only the rows are redrawn, which keeps the time texts
    // moving.
    if (IsVisible() && pclLogic->GetClock() - asked >= kPause)
        RequestRooms();
    else if (IsVisible())
        Refresh();
}

void CFServerFightRoomInfoDlg::Refresh()
{
    // The count comes first: ListRooms and GetChosen both reckon from pager.First(), which must
    // fit the present number of rooms.
    pager.SetCount(int32_t(Fights().GetRooms().size()), ServerFights::kRoomsOnPage);
    ListRooms();
    ChooseRoom();
}

void CFServerFightRoomInfoDlg::ListRooms()
{
    constexpr int32_t kIdle = 4323, kRuns = 4324, kFull = 4495;
    constexpr int32_t kStates[] = { kIdle, 4864, 4888, kRuns, kFull };
    const ServerFights& fights = Fights();
    const ListRefill refill(*list);
    for (int32_t i = pager.First(); i < pager.End(); i++)
    {
        const ServerFights::Room& room = fights.GetRooms()[size_t(i)];
        CDUIListBoxItem row;
        // Players see rooms counted from one, while the messages carry room.number itself: room 0
        // is listed with the value 1.
        row.SetColumnTextAndValue(0, fights.GetRoomName(room), room.number + 1);
        row.SetColumnText(1, ServerFights::GetServerName(room.server));
        // Columns 2 and 3 are the two sides. A negative count is shown as 0, so -1 of 30 reads
        // "0/30".
        for (int32_t side = 0; side < 2; side++)
            row.SetColumnText(2 + side, Format(u"%d/%d", std::max<int32_t>(room.counts[side], 0), room.max));
        row.SetColumnText(4, ServerFights::GetTimeText(room));
        // The state is the index into kStates: 2 gives text 4888. A state outside 0 to 4 is shown
        // as full instead of reading past the table.
        row.SetColumnText(
            5, InterfaceText(room.state >= 0 && room.state < int32_t(std::size(kStates)) ? kStates[room.state] : kFull)
                   .Get());
        list->AddItem(row);
    }
}

int32_t CFServerFightRoomInfoDlg::GetChosen() const
{
    const int32_t row = list->GetSelectedIndex(), room = pager.First() + row;
    // The row is tested by itself because the sum can hide that nothing is selected: on a page
    // that starts at 10, row -1 would give 9, a room of the page before. The size test covers a
    // list that has become shorter.
    return row >= 0 && size_t(room) < Fights().GetRooms().size() ? room : -1;
}

void CFServerFightRoomInfoDlg::ChooseRoom()
{
    constexpr int32_t kWarp = 5109, kReserve = 1031, kLookInto = 4497, kFull = 4495;
    const int32_t chosen = GetChosen();
    const int32_t state = chosen < 0 ? -1 : Fights().GetRooms()[size_t(chosen)].state;
    // Closed fights outrank the room's state, so Warp is offered even with no row selected.
    // Otherwise a room that is open or running can be looked into, and one that takes reservations
    // can be reserved.
    use = Fights().IsClosed()                                                  ? Use::Warp
          : state == ServerFightRoom::kTakesReservations                       ? Use::Reserve
          : state == ServerFightRoom::kOpen || state == ServerFightRoom::kRuns ? Use::LookInto
                                                                               : Use::None;
    // With Use::None the button still needs a text: a full room says so, and the rest show the
    // look-into text on a disabled button.
    const int32_t text = use == Use::Warp                  ? kWarp
                         : use == Use::Reserve             ? kReserve
                         : state == ServerFightRoom::kFull ? kFull
                                                           : kLookInto;
    into->SetText(InterfaceText(text).Get());
    into->SetEnabled(use != Use::None);
    // A running fight can be looked into but its waiting list cannot be asked for; for a full room
    // it is the other way round.
    waiting->SetEnabled(use != Use::Warp && (state == ServerFightRoom::kTakesReservations ||
                                                state == ServerFightRoom::kOpen || state == ServerFightRoom::kFull));
}

void CFServerFightRoomInfoDlg::UseRoom()
{
    constexpr int32_t kWaits = 3142, kOnStage = 3257, kFights = 912;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // These three refusals come before all uses, the warp included: one who has applied, is on a
    // stage or already has a battle room gets a notice and nothing is sent.
    if (self->GetStatus().Test(cltCharStatus::BattlegroundApplied))
        return Tell(NotifyText(kWaits));
    if (self->GetStatus().Test(cltCharStatus::PopStage))
        return Tell(NotifyText(kOnStage));
    if (self->GetBattleRoomIndex() >= 0)
        return Tell(NotifyText(kFights));
    // Must stand before the test of the chosen room, since a warp needs none.
    if (use == Use::Warp)
        return AskWarpToFight(*this);
    const int32_t chosen = GetChosen();
    if (chosen < 0)
        return;
    struct Reservation
    {
        int32_t first, room, value8;
    };
    // The place in the list is turned into the room's own number, because places shift when the
    // list is renewed.
    const int32_t room = Fights().GetRooms()[size_t(chosen)].number;
    if (use == Use::Reserve)
        Send(kRequestFightReservation, Reservation{ 1, room, 0 });
    else if (use == Use::LookInto)
    {
        Send(kRequestLookIntoFight, room);
        Leave();
    }
    list->SetSelectedIndex(-1); // what comes next is chosen anew
    // Clearing the selection alone would leave the old use in force, and a second click would
    // still act on it.
    ChooseRoom();
}

void CFServerFightRoomInfoDlg::AskWhoWaits()
{
    struct Request
    {
        int32_t first, room, page, rows;
    };
    constexpr int32_t kRows = 20;
    const int32_t chosen = GetChosen();
    // The room may have left the list since the button was enabled.
    if (chosen < 0)
        return;
    pclClient->CloseDialog(CFServerFightReserveListDlg::kId); // it may be another room's
    Send(kRequestFightWaiting, Request{ 1, Fights().GetRooms()[size_t(chosen)].number, 1, kRows });
}

void CFServerFightRoomInfoDlg::Leave()
{
    Hide();
    // The shortcut menu is told as well, so that its button follows the window's closing; without
    // that menu, hiding is enough.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kServerFightButton, false);
}

// Takes the window only to put the question through it, so any dialog can offer the warp. The
// tests run from map to level to elapsed percent, and the first that fails tells its reason and
// ends the attempt.
void AskWarpToFight(CDialogInterface& dialog)
{
    constexpr int32_t kNotHere = 12, kTooYoung = 521, kSound = 4731, kLevel = 20, kByWarp = 1, kTooSoon = 43;
    struct Request
    {
        uint8_t unused[72];
    };
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    if (self->IsOnMapWithFlag())
        return CDialogInterface::Tell(NotifyText(kNotHere));
    // Level 20 itself passes; level 19 hears the sound and gets the notice.
    if (self->GetLevel() < kLevel)
    {
        pclClient->QueueEffectSound(kSound);
        return CDialogInterface::Tell(NotifyText(kTooYoung));
    }
    // The same percent is the limit tested and the number filled into the notice, so the two
    // cannot differ.
    const int32_t percent = self->GetTypeValue(kByWarp);
    if (!self->HasElapsedPercent(percent))
        return CDialogInterface::Tell(NotifyText(kTooSoon).WithValues(percent));
    // The question is put only where the map position is known, and the request goes through
    // AskToSend instead of being sent at once.
    if (cltMapPosInfoManager::FindMapPosIndex(u"MAP_POS_GOTOTITAN") >= 0)
        dialog.AskToSend(InterfaceText(5124), MessageBoxText(1236).Get(), kRequestWarpToFight, Request{});
}
