/*
 * Frames the view of the player's own league team. OnCreate makes one child panel per team mode
 * and hides them, so it has to run before SetRoomInfo, which shows and fills the panel whose index
 * equals the room's mode. SetCountdown stores a remaining time together with the clock at that
 * moment, and Action works out from the two what is left each time it runs.
 */
#include "dialogs/league/CFBFTeamLeagueRoominfoBaseDlg.h"

#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"
#include "dialogs/league/CFBFTeamSelectUserMode.h"
#include "dialogs/league/TeamRoomPanel.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFBFTeamLeagueRoominfoBaseDlg::Layout() const
{
    using D = CFBFTeamLeagueRoominfoBaseDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13014, u"imagestatic_BG1", kNoMouse),
        Unnamed<CDUIStatic>(13006, u"statictext_title"),
        Bind<&D::rating>(13007, u"statictext_bfteamratescore"),
        Unnamed<CDUIStatic>(13008, u"statictext_remaintime"),
        Bind<&D::explanation>(13009, u"statictext_explain"),
        Bind<&D::childPlace>(13010, u"statictext_childpos", kNoMouse),
        Unnamed<CDUIButton>(13011, u"button_changeusermode", kHidden, Click<&D::ChangeMode>),
        Unnamed<CDUIButton>(13012, u"button_vslist", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13016, u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13017, u"button_help", Click<&D::Help>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueRoomBase.ddf",
        .dialog = u"dialog_bfteamleagueroombase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 300,
        .until = Moment::Fight | Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueRoominfoBaseDlg, CFBFTeamLeagueRoominfoBaseDlg::kId);

void CFBFTeamLeagueRoominfoBaseDlg::OnCreate()
{
    constexpr int32_t above = 100;
    panels = { CreateChild<CFBFTeamLeagueRoomInfoVSOneDlg>(), CreateChild<CFBFTeamLeagueRoomInfoVSTwoDlg>(),
        CreateChild<CFBFTeamLeagueRoomInfoVSThreeDlg>() };
    for (TeamRoomPanel* const panel : panels)
    {
        panel->SetPosition(childPlace->GetX(), childPlace->GetY());
        panel->SetVisible(false);
    }
    const Size screen = ui::ScreenSize();
    // Centred across, and 100 above the middle, but not beyond the top edge. On a screen 768 high
    // a dialog of 500 lands at 134 - 100 = 34, and one of 600 would get 84 - 100 = -16 and is put
    // at 0.
    SetPosition((screen.width - GetWidth()) / 2, std::max((screen.height - GetHeight()) / 2 - above, 0));
}

void CFBFTeamLeagueRoominfoBaseDlg::Show() { SetVisible(true); }

void CFBFTeamLeagueRoominfoBaseDlg::SetRoomInfo(const BFTeamRoomInfo& room)
{
    rating->SetText(InterfaceText(4951).With(u"$point", room.rating));
    // The mode is the index into panels. A mode outside 0 to 2 matches none, so all three end up
    // hidden.
    for (int32_t mode = 0; mode < int32_t(panels.size()); mode++)
    {
        panels[size_t(mode)]->SetVisible(mode == room.mode);
        if (mode == room.mode)
            panels[size_t(mode)]->Fill(room);
    }
    SetVisible(true);
}

void CFBFTeamLeagueRoominfoBaseDlg::SetCountdown(int32_t newMilliseconds, int32_t newStatus)
{
    // Zero carries no new countdown: the earlier time and status both stay in force.
    if (newMilliseconds == 0)
        return;
    milliseconds = newMilliseconds;
    status = newStatus;
    since = pclClient->GetClock();
}

void CFBFTeamLeagueRoominfoBaseDlg::Action()
{
    // This goes below zero once the time is over: 5000 told and 6000 passed give -1000. An empty
    // description leaves the last text standing.
    const int32_t left = milliseconds - int32_t(pclClient->GetClock() - since);
    if (const std::u16string text = DescribeLeaguePhase(status, left); !text.empty())
        explanation->SetText(text);
}

void CFBFTeamLeagueRoominfoBaseDlg::ChangeMode()
{
    const cltCharClient* const self = FindOwnChar();
    // The choice preselects a mode of its own when it is created, so the character's present mode
    // has to be set after opening.
    if (auto* const choice = self ? pclClient->GetOrOpenDialog<CFBFTeamSelectUserMode>() : nullptr)
        choice->SetMode(self->GetTeamLeagueMode());
}

void CFBFTeamLeagueRoominfoBaseDlg::Help()
{
    constexpr int32_t topic = 250;
    ShowGameHelper(topic);
}
