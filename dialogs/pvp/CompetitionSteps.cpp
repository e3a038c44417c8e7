/*
 * Holds the steps that competition forms share: refusing, withdrawing, applying and looking for
 * helpers. Each request number comes from the calling form, except the one for helpers, which is
 * fixed here. Status checks run before a question is asked, and the search for helpers checks
 * again once it is answered.
 */
#include "dialogs/pvp/CompetitionSteps.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

bool IsInOtherCompetition(const cltCharClient& self)
{
    // A character with both states is told of the waiting match, as that is tested first.
    if (self.GetStatus().Test(cltCharStatus::BattlegroundApplied))
        CDialogInterface::Tell(texts::MatchWaits);
    else if (self.GetStatus().Test(cltCharStatus::PopStage))
        CDialogInterface::Tell(texts::NotOnStage);
    else
        return false;
    return true;
}

void AskToWithdraw(CDialogInterface& form, const cltCharClient& self, uint16_t request)
{
    if (self.GetStatus().Test(CharState::InBattle))
        return form.Tell(texts::NotInBattle);
    form.AskToSend(InterfaceText(93), MessageBoxText(527).Get(), request, int32_t(0));
}

void SendApplication(CDialogInterface& form, uint16_t request, int32_t highestClass)
{
    constexpr int32_t forAll = 9;
    const auto send = [=] { CDialogInterface::Send(request, int32_t(0)); };
    // The value 9 sends at once. With 5, say, the question shows 5 and the request goes out if he
    // agrees.
    if (highestClass == forAll)
        send();
    else
        form.Ask(InterfaceText(644), MessageBoxText(645).WithValues(highestClass).c_str(), send);
}

void ShowHelpersButton(CDUIButton& button, bool isClosed)
{
    constexpr int32_t whileClosed = 3279, usual = 3270, wide = 244, narrow = 79;
    button.SetText(InterfaceText(isClosed ? whileClosed : usual).Get());
    button.SetWidth(isClosed ? wide : narrow);
}

void AskForHelpers(CDialogInterface& form)
{
    const cltCharClient* const asking = FindOwnChar();
    if (!asking || IsInOtherCompetition(*asking))
        return;
    form.Ask(InterfaceText(3208), InterfaceText(3278),
        []
        {
            constexpr int32_t byRental = 8;
            struct
            {
                uint8_t bytes[8] = { 0, 0, 1 };
            } constexpr all;
            // The character is looked up again because the answer comes later: the pointer from
            // before the question may be stale and he may have entered a battle room since.
            const cltCharClient* const self = FindOwnChar();
            const int32_t will = self ? self->GetTypeValue(byRental) : 0;
            if (!self || self->GetBattleRoomIndex() >= 0)
                CDialogInterface::Tell(NotifyText(1512));
            else if (!self->HasElapsedPercent(will))
                CDialogInterface::Tell(texts::TakesStrength.WithValues(will));
            else
                CDialogInterface::Send(GAMEMSG_REQUEST_LEAGUESOLALLINFO, all);
        });
}
