/*
 * Shows the running guild fight: a table of both sides, the time left, and buttons for the teams,
 * for leaving and for a warp to the village. SetState rebuilds the table from each report, while
 * StartPlayTimer sets the length from which Action derives the time left. ShowTeam, Leave and
 * Travel pass the player's wishes on, the first and last as requests to the server.
 */
#include "dialogs/pvp/CFGfPlayDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/pvp/CFGfTeam.h"
#include "dialogs/pvp/GuildFightSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFGfPlayDlg::Layout() const
{
    using D = CFGfPlayDlg;
    static constexpr const char16_t* sides[] = { u"east", u"west" };
    static constexpr ListColumn numbers[] = { { 111 }, { 111 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5201, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(5202, u"statictext_fighter"),
        Unnamed<CDUIStatic>(5203, u"statictext_deadman"),
        Unnamed<CDUIStatic>(5204, u"statictext_general"),
        Bind<&D::sides>(5206, u"button_%s", Each{ sides }, Click<&D::ShowTeam>),
        Unnamed<CDUIButton>(5208, u"button_cancle", Click<&D::Leave>),
        Bind<&D::numbers>(5209, u"listbox_state", Columns(numbers)),
        Bind<&D::time>(5210, u"editbox_remaintime"),
        Unnamed<CDUIButton>(5211, u"button_help", Click<&D::Help>),
        Bind<&D::warp>(5213, u"button_warpvillage", Click<&D::Travel>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GFapply/DLG_Gfplay.ddf",
        .dialog = u"dialog_gfplay",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGfPlayDlg, CFGfPlayDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_GUILDFIGHT });

void CFGfPlayDlg::Show()
{
    PlaceBesideMenuButton(*this, kGuildWarButton, kBelowMenuButton);
    SetVisible(true);
    // Fills in the time at once; it must come after SetVisible, as Action does nothing for a
    // hidden window.
    Action();
}

// Keeps the length and the moment it was told, so a new call restarts the count from the new
// length.
void CFGfPlayDlg::StartPlayTimer(int32_t newMilliseconds)
{
    milliseconds = newMilliseconds;
    since = pclClient->GetClock();
}

// The own side in green, the other in red.
void CFGfPlayDlg::SetState(const GuildFightState& told)
{
    constexpr Color friendly = 0xFF9BFF3C, hostile = 0xFFFF0000;
    const auto village = [&](int32_t index)
    {
        // An unknown village has a null name, from which a string must not be built.
        const char16_t* const name = pclClient->GetVillageManager().GetVillageName(index);
        return std::u16string(name ? name : u"");
    };
    const auto number = [](int32_t count) { return Format(u"%d", count); };
    // Column 0 is east and column 1 west in each row; the colouring below relies on that order.
    const std::u16string rows[][2] = { { GetSideName(0), GetSideName(1) },
        { village(told.eastVillage), village(told.westVillage) },
        { number(told.fighters.east), number(told.fighters.west) },
        { number(told.fallen.east), number(told.fallen.west) },
        { number(told.generals.east), number(told.generals.west) } };
    const cltCharClient* const self = FindOwnChar();
    const bool east = self && self->GetStatus().Test(cltCharStatus::GuildFightEast),
               west = self && self->GetStatus().Test(cltCharStatus::GuildFightWest);
    // Each report replaces the whole table, so the old rows have to go or they would pile up.
    numbers->RemoveAllItems();
    for (const auto& texts : rows)
    {
        CDUIListBoxItem row;
        for (int32_t side = 0; side < 2; side++)
        {
            row.SetColumnText(side, texts[side]);
            // For a western player, side 0 compares true with false and turns red, and side 1
            // compares false with false and turns green. A character on neither side, or none at
            // all, leaves the list's own colours.
            if (east || west)
                row.SetColumnColor(side, (side == 0) == east ? friendly : hostile);
        }
        numbers->AddItem(row);
    }
}

void CFGfPlayDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!IsVisible() || !self)
        return;
    // 3725000 ms left are 3725 seconds, shown as 1 hour, 2 minutes and 5 seconds. Time overrun is
    // held at 0, and with less than a full second left the text is not rewritten.
    if (const int32_t seconds = std::max(milliseconds - int32_t(pclClient->GetClock() - since), 0) / 1000)
        time->SetText(
            InterfaceText(523).With(u"$hour", seconds / 3600, u"$min", seconds / 60 % 60, u"$sec", seconds % 60));
    // Travel makes the same test, so a click before the button is disabled still sends no second
    // request.
    if (HasUsedWarp(self->GetStatus()))
        warp->SetEnabled(false);
}

void CFGfPlayDlg::ShowTeam(int32_t side)
{
    // The team window starts hidden and appears only in SetTeamList; until then it just gets its
    // title. The side is 0 for east and 1 for west, as in the layout's names.
    if (auto* const team = pclClient->GetOrOpenDialog<CFGfTeam>())
        team->SetSide(side);
    Send(GAMEMSG_REQUEST_GFTEAMINFO, side);
}

void CFGfPlayDlg::Leave() { AskToLeaveGuildFight(*this); }

void CFGfPlayDlg::Travel()
{
    constexpr int16_t scold = 4731;
    const cltCharClient* const self = FindOwnChar();
    // Only fighters may travel, and only until their status marks the warp as used.
    if (!self || !self->GetStatus().Test(cltCharStatus::GuildFight) || HasUsedWarp(self->GetStatus()))
        return;
    // A negative index means the character is in no battle room. Inside one the request is not
    // sent, and a sound and a notice answer the click instead.
    if (self->GetBattleRoomIndex() < 0)
        return void(Send(GAMEMSG_REQUEST_GFWARPVILLAGE, int32_t(0)));
    pclClient->QueueEffectSound(scold);
    Tell(NotifyText(364));
}

void CFGfPlayDlg::Help()
{
    constexpr int32_t topic = 1;
    ShowGameHelper(topic);
}
