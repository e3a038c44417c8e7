/*
 * Gives the member shown in the housing hunt dialog, but only while that dialog is visible and the
 * equipment dialog shows a trainee; otherwise null.
 */
#include "game/item/ShownHunter.h"

#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/cltClient.h"

const cltSolInfo* FindShownHunter()
{
    const auto* const hunters = pclClient->GetDialog<CFHouseSolHuntDlg>();
    const auto* const equipment = pclClient->GetDialog<CFSolEquipInven>();
    const bool isShown = hunters && hunters->IsVisible() && equipment && equipment->IsTraineeShown();
    return isShown ? hunters->GetShownMember() : nullptr;
}
