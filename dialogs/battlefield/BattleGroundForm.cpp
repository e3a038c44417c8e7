/*
 * Carries what the battleground's application windows have in common: their place beside the
 * shortcut menu, the count of those waiting, the time left, and the test whether the player may
 * apply. OnCreate already writes into the waiting label, so the controls must be bound before it
 * runs. The button given to the constructor ties a window to its entry in the shortcut menu, which
 * CloseWindow uses.
 */
#include "dialogs/battlefield/BattleGroundForm.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "dialogs/trade/CFPrivateTradeDlg.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

void BattleGroundForm::OnCreate()
{
    constexpr int32_t gap = 10, needed = 18;
    constexpr float middle = 2.3f;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (menu)
        SetPosition(menu->GetX() - GetWidth() - menu->GetWidth() - gap,
            int32_t(float(ui::ScreenSize().height - GetHeight()) / middle));
    UpdateWaitCount(0, needed, 0, 0);
    Show();
}

void BattleGroundForm::Show()
{
    const cltCharClient* const self = FindOwnChar();
    // Also hides the window when there is no own character or his level is too low, so calling
    // Show does not ensure that it is seen.
    SetVisible(self && self->GetLevel() >= kLowestCompetitionLevel);
}

void BattleGroundForm::UpdateWaitCount(int32_t newWaiting, int32_t needed, int32_t inParties, int32_t alone)
{
    const cltCharClient* const self = FindOwnChar();
    const std::u16string text = InterfaceText(5674).With(u"$waitnum", newWaiting, u"$startnum", needed);
    waiting->SetText(IsGameMaster(self) ? Format(u"%s  [P : %d, I : %d]", text, inParties, alone) : text);
}

void BattleGroundForm::UpdateRemainTime(uint32_t milliseconds)
{
    // Parts of a second are dropped: 125'900 becomes 125 seconds, shown as 2 minutes and 5
    // seconds.
    const uint32_t seconds = milliseconds / 1000;
    explanation->SetText(texts::ApplyTimes.With(u"$level", pclClient->GetBattleGround().GetMinLevel(), u"$min",
        int32_t(seconds / 60), u"$second", int32_t(seconds % 60)));
}

bool BattleGroundForm::MayApply()
{
    enum Refusal : int32_t
    {
        kInCompany = 3105,
        kWeak = 1295,
        kTakesPartElsewhere = 3149,
        kTooYoung = 3124,
    };
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return false;
    // Comes before the tests, so an open trade is cancelled even if the application is then
    // refused.
    if (auto* const trade = pclClient->GetDialog<CFPrivateTradeDlg>())
        trade->Cancel();
    // Only the first reason that applies is told: someone in a party who is also too young hears
    // about the party. 0 means no refusal.
    const int32_t refusal = self->GetPartyId() > 0 || self->GetRaidGroupId() > 0                   ? kInCompany
                            : self->IsInBattle() || person->GetMaster().GetLife() < 1              ? kWeak
                            : self->GetLeagueEntry() || self->GetStatus().Test(entered::Elsewhere) ? kTakesPartElsewhere
                            : self->GetLevel() < pclClient->GetBattleGround().GetMinLevel()        ? kTooYoung
                                                                                                   : 0;
    if (refusal)
        Tell(NotifyText(refusal));
    return !refusal;
}

void BattleGroundForm::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(button, false);
    Hide();
}

void BattleGroundForm::Help()
{
    constexpr int32_t topic = 313;
    ShowGameHelper(topic);
}
