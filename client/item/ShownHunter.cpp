#include "game/item/ShownHunter.h"

#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "game/cltClient.h"

const cltSolInfo* FindShownHunter()
{
    const auto* const hunters = pclClient ? pclClient->GetDialog<CFHouseSolHuntDlg>() : nullptr;
    return hunters && hunters->IsVisible() ? hunters->GetShownMember() : nullptr;
}
