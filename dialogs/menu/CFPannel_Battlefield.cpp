// The card while its member fights on a battlefield.
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/menu/CFPannel.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

bool CFPannel::IsOnBattlefield()
{
    const cltCharClient* const self = FindOwnChar();
    // A negative index means that the character is on no battlefield.
    return self && self->GetBattlefieldIndex() >= 0;
}

cltBFCharClient* CFPannel::FindFighter() const
{
    // Keeps the fighters of the field from being asked when there is no field. Callers also treat
    // null as a member who is not there.
    if (!IsOnBattlefield())
        return nullptr;
    const cltBFCharManagerClient& fighters = FieldFighters();
    return fighters.GetFighter(fighters.FindTeamCharBySquadSlot(GetPlace()));
}

// A second click leads to him.
void CFPannel::ClickOnField(bool isNew)
{
    const cltBFCharClient* const fighter = FindFighter();
    // Death is tested first, so a fallen member is offered his return on the very click that
    // selects him; a living one has to be selected already.
    if (fighter && fighter->IsDead())
        OfferRebirth();
    else if (fighter && !isNew)
        FieldFighters().ShowTeamCharOfSquad(GetPlace());
}

// Who fell comes back when he has waited long enough: the menu asks.
void CFPannel::OfferRebirth()
{
    const cltBFCharClient* const fighter = FindFighter();
    int32_t reason = 0;
    if (!fighter || !FieldRoom().HasMapWindow())
        return;
    // CanRebirth gives its reason through the argument. Only kBFNoRebirth leads to a notice; any
    // other refusal passes in silence.
    if (fighter->CanRebirth(reason))
    {
        if (auto* const menu = pclClient->GetOrOpenDialog<CFBattleFieldCommandMenuDlg>())
            menu->ConfirmRevive(fighter->GetCharId());
    }
    else if (reason == kBFNoRebirth)
        Tell(texts::CannotComeBack);
}

void CFPannel::ShowBattlefieldMarks(const cltBFCharClient* fighter)
{
    // The countdown covers death turns 0 and 1, which show the digits 1 and 0; from 2 on the marks
    // disappear.
    const bool waits = fighter && FieldRoom().HasMapWindow() && fighter->IsDead() && fighter->GetDeathTurns() < 2;
    transportIcon->SetVisible(fighter && fighter->IsInShip());
    autoMove->SetVisible(fighter && fighter->IsAutoMoving());
    rebirthBack->SetVisible(waits);
    rebirthTurn->SetVisible(waits);
    if (waits)
        ShowRebirthTurn(1 - fighter->GetDeathTurns());
}

void CFPannel::ShowRebirthTurn(int32_t turns)
{
    const Size digit = large ? Size{ 20, 28 } : Size{ 12, 18 };
    rebirthTurn->SetTexture(
        large ? u"dui/image/bfrebirthbignumber_20x28.tga" : u"dui/image/BFRebirthBigNumber_12X18.tga");
    // The digits lie side by side in the sheet: a small 1 spans 12 to 24 across and 0 to 18 down,
    // a large one 20 to 40 and 0 to 28.
    rebirthTurn->SetTextureRect({ turns * digit.width, 0, (turns + 1) * digit.width, digit.height });
}

void CFPannel::ArrangeBattlefieldMarks()
{
    // The auto move mark leaves a strip as high as the repair icon free at the top and covers the
    // rest of the card.
    const int32_t below = repairIcon->GetHeight(), side = large ? 88 : 60;
    autoMove->SetTextureRect({ 0, 0, 141, 99 });
    autoMove->SetLocationAndSize(0, below, GetWidth(), GetHeight() - below);
    rebirthBack->SetTexture(large ? u"dui/image/bfrebirth_88x88.tga" : u"dui/image/BFRebirth_60X60.tga");
    rebirthBack->SetTextureRect({ 0, 0, side, side });
    rebirthBack->SetLocationAndSize(2, large ? 12 : 6, side, side);
    // Width and height must match the digit sizes in ShowRebirthTurn, 20 by 28 and 12 by 18, or
    // the digit would be stretched.
    rebirthTurn->SetLocationAndSize(large ? 36 : 12, large ? 64 : 41, large ? 20 : 12, large ? 28 : 18);
}
