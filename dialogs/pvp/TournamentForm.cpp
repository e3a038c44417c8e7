/*
 * Runs a competition form from a stage and a countdown. SetStage stores the stage, its length and
 * the clock at that moment; Action then rewrites title, explanation and button from them, and also
 * hides the form during a battle and brings it back afterwards. Apply uses the same status flag as
 * the button's caption to choose between applying and withdrawing. What differs between the
 * competitions comes from the borrowed Competition record and the private virtual methods.
 */
#include "dialogs/pvp/TournamentForm.h"

#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltItem.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/ItemFillers.h"
#include "ui/TextRefill.h"

#include <algorithm>
#include <bit>

void TournamentForm::OnCreate()
{
    pclClient->SetFlashWindow(1);
    general->SetText(InterfaceText(competition.generalText).Get());
    Show();
}

void TournamentForm::Show()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->GetLevel() < kLowestCompetitionLevel)
        return Hide();
    PlaceBesideMenuButton(*this, competition.button, kBelowMenuButton);
    SetVisible(true);
    Action();
}

void TournamentForm::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(competition.button, false);
    // Without this, a form closed by the player would come back by itself in Action after the next
    // battle.
    waitsForBattle = false;
    Hide();
}

void TournamentForm::SetStage(int32_t newStatus, int32_t milliseconds)
{
    status = newStatus;
    duration = milliseconds;
    since = pclClient->GetClock();
    Action();
}

int32_t TournamentForm::GetSecondsLeft() const
{
    // The unsigned subtraction stays right when the clock wraps round. Partial seconds are
    // dropped: of 90'000 ms with 29'500 gone, 60'500 are left, which gives 60. A stage that has
    // run out gives 0.
    return std::max(duration - int32_t(pclClient->GetClock() - since), 0) / 1000;
}

std::u16string TournamentForm::Explain() const
{
    const int32_t seconds = GetSecondsLeft();
    const auto counting = [=](int32_t text)
    { return InterfaceText(text).With(u"$min", seconds / 60, u"$sec", seconds % 60); };
    switch (status)
    {
        // An empty text makes Action leave the old explanation standing, so at zero the last words
        // stay until the next stage arrives.
        case kOpen: return seconds ? GetConditions() + counting(1745) : u"";
        case kDrawing: return seconds ? GetConditions() + counting(1746) : InterfaceText(859).Get();
        case kStarts:
            // A form without the matches button gets the conditions put before the countdown.
            return seconds ? (matches ? u"" : GetConditions()) + texts::MatchBegins.With(u"$time", seconds % 60) : u"";
        case kRound: return seconds ? counting(competition.roundText) : InterfaceText(861).Get();
        case kPause: return InterfaceText(1786).Get();
    }
    return {};
}

void TournamentForm::Action()
{
    const cltCharClient* const self = FindOwnChar();
    // The equality covers two cases. Visible and in battle: hide and remember it. Hidden, out of
    // battle and remembered: show again and forget it. A form that was hidden for another reason
    // has waitsForBattle false and stays hidden.
    if (self && self->IsInBattle() == IsVisible() && (IsVisible() || waitsForBattle)) // not before the fighters
    {
        waitsForBattle = IsVisible();
        SetVisible(!waitsForBattle);
    }
    if (!IsVisible() || !self)
        return;
    title->SetText(GetTitle());
    if (const std::u16string text = Explain(); !text.empty())
        RefillText(*explanation, text);
    if (apply)
        apply->SetText(InterfaceText(self->GetStatus().Test(competition.applied) ? 93 : 123).Get());
}

// All three are named, or none; the picture is that of the first.
void TournamentForm::ShowPrizes(const ItemBytes& first, const TournamentLimits& limits, int32_t text)
{
    // std::bit_cast compiles only while ItemBytes and cltItem have the same size and can both be
    // copied bytewise.
    const auto prize = std::bit_cast<cltItem>(first);
    if (prize.unique < 1)
        return;
    SetItemInfoToListView(trophy, &prize);
    const auto nameOf = [](int32_t unique)
    {
        const cltItemInfo* const info = FindItemInfo({ unique });
        return info ? info->GetName() : u"";
    };
    const auto& [second, third] = limits.prizes;
    if (second.unique > 0 && second.count > 0 && third.unique > 0 && third.count > 0)
        general->SetText(InterfaceText(text).With(u"itemname", nameOf(prize.unique), u"$num", prize.count, u"itemname2",
                             nameOf(second.unique), u"$num2", second.count, u"itemname3", nameOf(third.unique),
                             u"$num3", third.count) +
                         u"\r\n");
}

void TournamentForm::Apply()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || (competition.refusesOthers && IsInOtherCompetition(*self)))
        return;
    // Tested before the level, so whoever has applied can withdraw whatever his level is.
    if (self->GetStatus().Test(competition.applied))
        AskToWithdraw(*this, *self, competition.cancel);
    else if (self->GetLevel() < kLowestCompetitionLevel)
        Tell(texts::TakesLevel.With(u"$level", kLowestCompetitionLevel));
    else
        SendApplication(*this, competition.apply, GetHighestClass());
}
