/*
 * Tells how the league stands and lets the player apply, withdraw, view the matches and switch his
 * automatic battles. SetStatus keeps the state with the clock at its arrival and sets what depends
 * on the state alone; Action, run by the timer and by Show, renews the texts, the time left and
 * what depends on the character. Apply and ToggleAutoBattle check their conditions here before
 * they send a request. The character's state byte decides whether he fights alone, and the check
 * box just follows it.
 */
#include "dialogs/league/CFLG3ApplyDlg.h"

#include "dialogs/league/CFLG3MatchDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/TextRefill.h"

#include <algorithm>
#include <cstdlib>

// As a league class this means no limit: its condition is not shown, and an application to a
// league without limits carries it.
static constexpr int32_t kForAll = 9;
static constexpr uint8_t kFightsAlone = 1; // in the league; his other battles have a switch of their own
enum LeagueFlag : uint8_t
{
    kIsPractice = 1,
    kMovesClasses = 2,
    kHasRewards = 0x40,
    kIsLimited = 0x80,
};

const DialogLayout& CFLG3ApplyDlg::Layout() const
{
    using D = CFLG3ApplyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3958, u"statictext_title", kLineLeft),
        Bind<&D::explanation>(3959, u"statictext_explain"),
        Bind<&D::next>(3960, u"statictext_lgexplain", InterfaceText(1368)),
        Bind<&D::apply>(3961, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(3962, u"button_help", Click<&D::Help>),
        Bind<&D::matches>(3963, u"button_detailview", Click<&D::ShowMatches>),
        Bind<&D::autoBattle>(3964, u"checkbox_autobattle", Click<&D::ToggleAutoBattle>),
        Bind<&D::rental>(3965, u"button_solrental", Click<&D::AskRental>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr uint16_t news[] = { GAMEMSG_RESPONSE_LG3APPLYNUM, GAMEMSG_RESPONSE_ENABLELG3AUTOBATTLE };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/League3/DLG_LGApply3.ddf",
        .dialog = u"dialog_Lg3Apply",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .news = news };
    return layout;
}
REGISTER_DIALOG(CFLG3ApplyDlg, CFLG3ApplyDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_LEAGUE3 });

void CFLG3ApplyDlg::OnCreate()
{
    pclClient->SetFlashWindow(1);
    // Brings the controls in line with the state already held before Show can reveal them.
    SetStatus(state);
    Show();
}

// The league is for the experienced, who stand where one may leave for a fight.
void CFLG3ApplyDlg::Show()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->GetLevel() < kLowestCompetitionLevel || self->IsOnMapWithFlag())
        return Hide();
    PlaceBesideMenuButton(*this, kLeagueButton, kBelowMenuButton);
    SetVisible(true);
    // Fills in the texts at once instead of at the next tick. It has to come after SetVisible,
    // because Action does nothing while the dialog is hidden.
    Action();
}

void CFLG3ApplyDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kLeagueButton, false);
    Hide();
}

// --- What is going on ------------------------------------------------------------------------------------------------

void CFLG3ApplyDlg::SetStatus(const LeagueStatus& told)
{
    state = told;
    since = pclClient->GetClock();
    const bool isClosed = state.status == kNoLeague;
    matches->SetVisible(!isClosed);
    // The button can be seen during the whole league but works only once the league has left the
    // open state.
    matches->SetEnabled(!isClosed && state.status != kOpen);
    apply->SetVisible(!isClosed);
    autoBattle->SetVisible(!isClosed && limits.automatic);
    if (isClosed)
        explanation->ClearText();
    else
        next->SetText(Pick(1368, 3378).Get()); // it no longer counts down to this one
    ShowHelpersButton(*rental, isClosed);
    title->SetText(GetTitle());
}

int32_t CFLG3ApplyDlg::GetTimeLeft() const
{
    // The clock may run past the time told: 5000 told and 7000 passed give 0, not -2000.
    return std::max(state.milliseconds - int32_t(pclClient->GetClock() - since), 0);
}

std::u16string CFLG3ApplyDlg::GetTitle() const
{
    std::u16string text = Pick(1361, 3379).Get();
    if (state.status == kNoLeague)
        return text;
    text += TextMgrText(state.flags & kIsPractice ? 682 : 683).Get();
    return wins > 0 && pclClient->HasServerAttribute(kServerSeveralServers)
               ? text + InterfaceText(1386).WithValues(wins)
               : text;
}

// Every line ends with its own line break, so Explain can append its text directly, also when no
// condition applies.
std::u16string CFLG3ApplyDlg::GetConditions() const
{
    constexpr int32_t maxClasses = 20, usualClasses = 8;
    std::u16string text;
    const bool isOpen = state.status == kOpen; // later only who fights and for what is told
    // Both bits are masked and compared with one, so the line appears when kMovesClasses is set
    // and kIsPractice is not: flags of 0x82 pass, 0x83 do not.
    if (isOpen && (state.flags & (kIsPractice | kMovesClasses)) == kMovesClasses)
        text += std::u16string(InterfaceText(891).Get()) + u"\r\n";
    if ((state.flags & kIsLimited) && limits.leagueClass != kForAll)
        text += InterfaceText(1431).WithValues(limits.leagueClass) + u"\r\n";
    if ((state.flags & kHasRewards) && limits.rewards > 0)
        text += InterfaceText(1320).WithValues(limits.rewards) + u"\r\n";
    if (isOpen && limits.classes != 0)
    {
        // A number above 20, or any number with a negative league class, is shown as 8: 25 becomes
        // 8, while 12 stays 12.
        const bool isOdd = limits.classes > maxClasses || limits.leagueClass < 0;
        text += InterfaceText(1432).WithValues(isOdd ? usualClasses : limits.classes) + u"\r\n";
    }
    return text;
}

// An empty result means that there is nothing new to say, and Action then leaves the old text in
// place.
std::u16string CFLG3ApplyDlg::Explain() const
{
    // Whole seconds, so the last 999 milliseconds already count as time over.
    const int32_t seconds = GetTimeLeft() / 1000;
    if (seconds == 0) // what goes on is told all the same
        return state.status == kMatches   ? GetConditions() + Pick(894, 3716).Get()
               : state.status == kResults ? GetConditions() + InterfaceText(893).Get()
                                          : std::u16string();
    // 125 seconds become 2 minutes and 5 seconds.
    const auto minutes = [=](TextId text) { return text.With(u"$min", seconds / 60, u"$sec", seconds % 60); };
    switch (state.status)
    {
        case kOpen: return GetConditions() + minutes(InterfaceText(862));
        case kMatches:
            // Hours are split off here, so the minutes are cut at 60: 3725 seconds give 1 hour, 2
            // minutes and 5 seconds.
            return GetConditions() + Pick(894, 3716).Get() + u"\r\n" +
                   Pick(1369, 3717).With(u"$hour", seconds / 3600, u"$min", seconds / 60 % 60, u"$sec", seconds % 60);
        case kResults: return GetConditions() + minutes(InterfaceText(1928));
        case kStarts: return texts::MatchBegins.With(u"$time", seconds % 60);
        case kRound: return minutes(InterfaceText(860));
    }
    return {};
}

void CFLG3ApplyDlg::Action()
{
    constexpr int32_t hour = 3'600'000, minute = 60'000;
    cltCharClient* const self = FindOwnChar();
    if (!IsVisible() || !self)
        return;
    // Between leagues the time left runs towards the next one: 5,400,000 milliseconds give 1 hour
    // and 30 minutes. The return leaves the controls for applying alone, which SetStatus has
    // hidden.
    if (state.status == kNoLeague)
    {
        std::u16string text = Pick(1368, 3378).Get();
        if (const int32_t left = GetTimeLeft(); left > 0)
            text += u"\r\n" + InterfaceText(1823).With(u"$hour", left / hour, u"$minute", left % hour / minute);
        next->SetText(text);
        return;
    }
    if (const std::u16string text = Explain(); !text.empty())
        RefillText(*explanation, text);
    title->SetText(GetTitle());
    // The same flag decides in Apply whether a click applies or withdraws, so the label of the
    // button fits what it does.
    const bool applied = self->GetStatus().Test(cltCharStatus::ThirdLeague);
    apply->SetText(InterfaceText(applied ? 93 : 123).Get());
    // Kept for ToggleAutoBattle, which refuses the switch without it.
    mayLeaveBattle = applied && limits.automatic;
    autoBattle->SetEnabled(applied);
    SyncAutoBattleCheck(*self);
}

// It tells whether he fights alone, which ends with the last battle that he may.
void CFLG3ApplyDlg::SyncAutoBattleCheck(cltCharClient& self)
{
    if (!limits.automatic || !autoBattle->GetVisible())
        return;
    autoBattle->SetChecked(self.GetStateByte() == kFightsAlone);
    // An index of 0 or more means that he is still in a battle room, so his last battle runs to
    // its end before the switch goes off.
    if (!autoBattle->IsChecked() || self.GetBattleRoomIndex() >= 0 || pclClient->GetAutoBattleCount() > 0)
        return;
    autoBattle->SetChecked(false);
    // With the byte cleared, the next tick finds the box unchecked and returns above, so the two
    // requests below are not sent again and again.
    self.SetStateByte(0);
    Send(GAMEMSG_REQUEST_SETLEAGUEAUTOBATTLE, int32_t(0));
    SendAutoBattleRequest();
}

// --- Applying --------------------------------------------------------------------------------------------------------

// The higher the level, the more must fight beside him.
static bool HasWholeSquad(const cltPersonInfoChild& person)
{
    constexpr struct
    {
        int32_t below, members;
    } needs[] = { { 30, 5 }, { 40, 6 }, { 50, 7 }, { INT32_MAX, 9 } };
    // Takes the first row whose bound lies above the level: level 29 needs 5 members, level 30
    // already 6, and from 50 on it is 9. The INT32_MAX row catches all higher levels, so the
    // search does not run off the end.
    const int32_t members =
        std::ranges::find_if(needs, [&](const auto& need) { return person.GetLevel() < need.below; })->members;
    // The first positions must be filled without a gap, so enough members further back do not
    // help. The leader at place 0 counts as one of them.
    for (uint8_t position = 0; position < members; position++)
        if (const int32_t place = person.FindSolBySlotByte(position, false);
            place < 0 || person.GetSol(place)->GetKind() < 1)
            return false;
    return true;
}

void CFLG3ApplyDlg::Apply()
{
    constexpr int32_t minute = 60'000;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person || IsInOtherCompetition(*self))
        return;
    // Comes before the checks of level, time and squad, so that these do not keep an applicant
    // from withdrawing.
    if (self->GetStatus().Test(cltCharStatus::ThirdLeague))
        return AskToWithdraw(*this, *self, GAMEMSG_REQUEST_LG3CANCEL);
    if (person->GetLevel() < kLowestCompetitionLevel)
        return Tell(texts::TakesLevel.With(u"$level", kLowestCompetitionLevel));
    // Concerns a league that is already past its open state. The limit is in milliseconds and may
    // be stored as negative: with -300000 he is turned away when less than 5 minutes are left, and
    // the message names the 5.
    if (state.status != kOpen && state.status != kNoLeague && GetTimeLeft() < std::abs(limits.closesBefore))
        return Tell(NotifyText(522).WithValues(std::abs(limits.closesBefore) / minute));
    if (self->GetLeagueEntry() == 1)
        return Tell(NotifyText(3000));
    if (!HasWholeSquad(*person))
        return Tell(NotifyText(3030));
    pclClient->CloseDialog(CFBattleArrayChangeDlg::kId);
    SendApplication(*this, GAMEMSG_REQUEST_LG3APPLY, state.flags & kIsLimited ? limits.leagueClass : kForAll);
}

void CFLG3ApplyDlg::ShowMatches()
{
    if (auto* const table = pclClient->GetOrOpenDialog<CFLG3MatchDlg>())
    {
        table->SetTitle(Pick(1380, 3752).Get());
        table->Show();
    }
}

// --- What else it offers ---------------------------------------------------------------------------------------------

void CFLG3ApplyDlg::ToggleAutoBattle()
{
    constexpr int32_t buff = 1;
    cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person || self->GetBattleRoomIndex() >= 0)
        return;
    constexpr int16_t refused = 3;
    // The refusals below do not reset the check box. The next Action does, when
    // SyncAutoBattleCheck sets it from the state byte, which is unchanged.
    if (!mayLeaveBattle)
    {
        pclClient->QueueEffectSound(refused);
        pclClient->ShowNotifyMsg(MessageBoxText(802).Get(), MessageBoxText(803).Get());
    }
    else if (!person->HasBuff(buff))
        Tell(NotifyText(303));
    else if (pclClient->GetAutoBattleCount() < 1)
        Tell(NotifyText(543));
    else
    {
        // The box already shows what he wants at this point. The byte has to follow it, or the
        // next tick would set the box back.
        self->SetStateByte(autoBattle->IsChecked() ? kFightsAlone : 0);
        Send(GAMEMSG_REQUEST_SETLEAGUEAUTOBATTLE, int32_t(autoBattle->IsChecked()));
        // Blocks a second click until the next Action, which enables the box again as long as he
        // has applied.
        autoBattle->SetEnabled(false);
    }
}

void CFLG3ApplyDlg::SendAutoBattleRequest() { Send(GAMEMSG_REQUEST_AUTOBATTLE, int32_t(0)); }

void CFLG3ApplyDlg::AskRental() { AskForHelpers(*this); }

void CFLG3ApplyDlg::Help()
{
    constexpr int32_t topic = 58;
    ShowGameHelper(topic);
}
