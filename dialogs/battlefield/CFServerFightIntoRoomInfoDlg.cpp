/*
 * Shows a single room of the fight as one row of a list and asks for entry to it. Show requests
 * the room when the window was opened with a keeper, SetRoom stores the room's data, and Action
 * redraws the row from that data every 200 ms. Enter sends the stored id, and both ways out close
 * the talk with the NPC.
 */
#include "dialogs/battlefield/CFServerFightIntoRoomInfoDlg.h"

#include "game/cltClient.h"
#include "game/common/cltCommonLogic.h"
#include "net/records/BattleField.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFServerFightIntoRoomInfoDlg::Layout() const
{
    using D = CFServerFightIntoRoomInfoDlg;
    static constexpr ListColumn kColumns[] = { { 90, kLineLeft, InterfaceText(4319) },
        { 90, kLineLeft, InterfaceText(4320) }, { 90, kLineLeft, InterfaceText(3325) },
        { 90, kLineLeft, InterfaceText(3326) }, { 90, kLineLeft, InterfaceText(4321) },
        { 120, kLineLeft, InterfaceText(4322) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11916, u"imagestatic_bg1", kNoMouse),
        Bind<&D::open>(11917, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(11918, u"statictext_applyroomlist", kLineCentre),
        Bind<&D::list>(11919, u"listbox_applyroomlist", Columns(kColumns)),
        Bind<&D::apply>(11920, u"button_apply", Click<&D::Enter>),
        Unnamed<CDUIColorStatic>(11921, u"colorstatic_explain"),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_ServerFightIntoRoomInfo.ddf",
        .dialog = u"dialog_serverfightintoroominfo",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFServerFightIntoRoomInfoDlg, CFServerFightIntoRoomInfoDlg::kId);

void CFServerFightIntoRoomInfoDlg::Show()
{
    SetVisible(true);
    // The value given at creation names the keeper. With 0 or less the window only becomes visible
    // and nothing is asked.
    if (const int32_t keeper = GetCreateValue(); keeper > 0)
        Send(kRequestLookIntoFight, keeper);
}

void CFServerFightIntoRoomInfoDlg::SetRoom(const ServerFightRoom& newRoom)
{
    // Assigns just the ServerFightRoom part, so whatever ServerFights::Room adds to it is not
    // overwritten.
    static_cast<ServerFightRoom&>(room) = newRoom;
    // Notes when the data came; a clock of 0 is stored as 1, so told is never 0 once a room has
    // been set.
    room.told = std::max(pclLogic->GetClock(), 1u);
    SetVisible(true);
}

// Builds the row afresh each time, which lets the text for the time move on without new data.
void CFServerFightIntoRoomInfoDlg::Action()
{
    constexpr int32_t kOpen = 4324, kClosed = 4323, kPlaces = 100;
    // A negative number means that there is no room to show yet.
    if (!IsVisible() || room.number < 0)
        return;
    open->SetEnabled(room.state == ServerFightRoom::kOpen);
    list->RemoveAllItems();
    CDUIListBoxItem row;
    row.SetColumnText(0, ServerFights::GetServerName(room.server));
    // Rooms count from 0 but are shown from 1: number 0 reads "1".
    row.SetColumnText(1, Format(u"%d", room.number + 1));
    // Sides 0 and 1 go to columns 2 and 3. A negative count is shown as none, so -1 reads "0/100".
    for (int32_t side = 0; side < 2; side++)
        row.SetColumnText(2 + side, Format(u"%d/%d", std::max<int32_t>(room.counts[side], 0), kPlaces));
    row.SetColumnText(4, InterfaceText(room.state == ServerFightRoom::kOpen ? kOpen : kClosed).Get());
    row.SetColumnText(5, ServerFights::GetTimeText(room));
    list->AddItem(row);
    // Removing the rows loses the selection, and Enter sends nothing without one.
    list->SetSelectedIndex(0);
}

// The talk is closed even when no row was selected and no request went out.
void CFServerFightIntoRoomInfoDlg::Enter()
{
    constexpr int32_t kSound = 37;
    pclClient->QueueEffectSound(kSound);
    if (list->GetSelectedIndex() >= 0)
        Send(kRequestBFEntry, BFEntry{ room.id, 1 });
    CloseNpcTalkDialog();
}

void CFServerFightIntoRoomInfoDlg::Leave() { CloseNpcTalkDialog(); }
