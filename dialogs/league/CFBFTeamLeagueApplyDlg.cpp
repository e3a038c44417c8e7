/*
 * Shows the state of the team league and sends the player's requests about it. SetStatus stores
 * the phase and its remaining time together with the clock at that moment. Action, which runs
 * every 200 ms and after each change, works out from these what is left and sets the buttons to
 * match. The buttons only send requests; whether the player has applied is read from the
 * character's status and not remembered here.
 */
#include "dialogs/league/CFBFTeamLeagueApplyDlg.h"

#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/TextRefill.h"

#include <algorithm>

const DialogLayout& CFBFTeamLeagueApplyDlg::Layout() const
{
    using D = CFBFTeamLeagueApplyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(12818, u"statictext_title", InterfaceText(4735), kLineLeft),
        Bind<&D::warp>(12819, u"button_warptitan", kHidden, Click<&D::Travel>),
        Unnamed<CDUIButton>(12820, u"button_help", Click<&D::Help>),
        Unnamed<CDUIImageStatic>(12821, u"imagestatic_bfLeague", kNoMouse),
        Unnamed<CDUIColorStatic>(12822, u"colorstatic_rewardexplain"),
        Bind<&D::explanation>(12823, u"colorstatic_explain"),
        Bind<&D::apply>(12824, u"button_apply", Click<&D::Apply>),
        Bind<&D::watch>(12825, u"button_ob", Click<&D::ListMatches>),
        Bind<&D::room>(12826, u"button_bfroominfo", Click<&D::OpenRoom>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamLeagueApply.ddf",
        .dialog = u"dialog_bfteamleagueapply",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueApplyDlg, CFBFTeamLeagueApplyDlg::kId, Made::KeepsNews);

void CFBFTeamLeagueApplyDlg::OnCreate()
{
    pclClient->SetFlashWindow(true);
    Show();
}

void CFBFTeamLeagueApplyDlg::Show()
{
    // Has to come before Action, which does nothing while the window is hidden.
    SetVisible(pclClient->IsInGame());
    PlaceBesideMenuButton(*this, kTeamLeagueButton, kBelowMenuButton);
    Action();
}

void CFBFTeamLeagueApplyDlg::CloseWindow()
{
    // Lets the menu button take its own step back as well, so that it does not go on announcing a
    // window that was closed.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kTeamLeagueButton, false);
    Hide();
}

void CFBFTeamLeagueApplyDlg::SetStatus(const TeamLeagueStatus& told)
{
    // Phases 1, 2, 3 and 5, and the same with 20 added. Phase 4 is left out because it shares its
    // text with phase 3: the countdown begun there runs on through it.
    constexpr int32_t counting[] = { 1, 2, 3, 5, 21, 22, 23, 25 };
    // A message without time is dropped whole, its status and applicants included.
    if (told.milliseconds == 0)
        return;
    status = told.status;
    if (std::ranges::find(counting, status) != std::end(counting)) // the others go on with the time that runs
    {
        milliseconds = told.milliseconds;
        // The time left is counted from here, so both values must be set together.
        since = pclClient->GetClock();
    }
    SetApplyCount(told.applicants);
    Action();
}

// Only game masters see how many there are.
void CFBFTeamLeagueApplyDlg::SetApplyCount(int32_t count)
{
    const cltCharClient* const self = FindOwnChar();
    if (count > 0 && IsGameMaster(self))
        title->SetText(Format(u"%s(%d)", InterfaceText(4735).Get(), count));
}

std::u16string DescribeLeaguePhase(int32_t status, int32_t milliseconds)
{
    constexpr int32_t relay = 20; // the same phases, between the servers
    // Indexed by phase. Entry 0 only fills the place, as phases start at 1.
    constexpr int32_t texts[] = { 0, 4954, 4955, 4956, 4956, 4979 };
    // Status 23 with 200000 ms gives phase 3, text 4956 and 200 seconds, so 3 minutes and 20
    // seconds. A status of exactly 20 stays 20, lies beyond the table and yields an empty text.
    const int32_t phase = status > relay ? status - relay : status, seconds = milliseconds / 1000;
    return phase > 0 && phase < int32_t(std::size(texts)) && milliseconds > 0
               ? InterfaceText(texts[phase]).With(u"$min", seconds / 60, u"$sec", seconds % 60)
               : u"";
}

void CFBFTeamLeagueApplyDlg::Action()
{
    constexpr int32_t beforeMatches[] = { 1, 2, 21, 22 };
    const cltCharClient* const self = FindOwnChar();
    if (!IsVisible() || !self)
        return;
    const bool applied = self->GetStatus().Test(cltCharStatus::LeagueApplied);
    // Where the league is not open, the three league buttons give way to the one that leads there.
    const bool isHere = pclClient->GetTeamLeagueData().IsOpenHere();
    apply->SetText(InterfaceText(applied ? 1534 : 86).Get());
    room->SetEnabled(applied);
    // In phases 1 and 2 there are no matches to list yet.
    watch->SetEnabled(std::ranges::find(beforeMatches, status) == std::end(beforeMatches));
    warp->SetVisible(!isHere);
    for (CDUIButton* const button : { apply, watch, room })
        button->SetVisible(isHere);
    // Told 200000 ms and asked 15 seconds later, this leaves 185000. Below 1 the description comes
    // back empty and the text on display is kept.
    const int32_t left = milliseconds - int32_t(pclClient->GetClock() - since);
    if (const std::u16string text = DescribeLeaguePhase(status, left); !text.empty())
        RefillText(*explanation, text);
}

void CFBFTeamLeagueApplyDlg::Apply()
{
    struct
    {
        int32_t one = 1, mode = kNoTeamMode;
    } constexpr application;
    const cltCharClient* const self = FindOwnChar();
    // One button does both: it applies at once, but withdrawing is confirmed first.
    if (!self || !self->GetStatus().Test(cltCharStatus::LeagueApplied))
        return void(Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_APPLY, application));
    Ask(InterfaceText(4738), InterfaceText(4739),
        []
        {
            // The answer may come much later, so the character is looked up again and a battle
            // begun meanwhile prevents the withdrawal.
            const cltCharClient* const asked = FindOwnChar();
            if (asked && asked->IsInBattle())
                Tell(texts::NotInBattle);
            else
                Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_CANCLE, int32_t(1));
        });
}

void CFBFTeamLeagueApplyDlg::Travel() { GoToTitanPrompt(this); }
void CFBFTeamLeagueApplyDlg::ListMatches() { Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_MATCHLIST, TeamLeagueMatchesRequest()); }
void CFBFTeamLeagueApplyDlg::OpenRoom() { Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_ROOMINFO, int32_t(1)); }

void CFBFTeamLeagueApplyDlg::Help()
{
    constexpr int32_t topic = 250;
    ShowGameHelper(topic);
}
