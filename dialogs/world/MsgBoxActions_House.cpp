/*
 * Turns the house slot remembered in the question into a mount, the mount into its dictionary
 * entry, and sends that entry to the stable.
 */
#include "core/OrEmpty.h"
#include "dialogs/world/MsgBoxActions.h"
#include "dialogs/world/MsgBoxQuestion.h"
#include "game/cltClient.h"
#include "game/common/cltCommonLogic.h"
#include "game/decoration/HouseMessages.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/item/cltItemManagerClient.h"
#include "ui/CDialogInterface.h"

bool TakeOutMount(const MsgBoxQuestion& question)
{
    const int32_t mount = OrEmpty(pclClient->GetHousingManager()).GetMount(question.info.rememberSlot);
    const int32_t entry = pclLogic->GetItemManager()->GetDictionaryValue(mount);
    // A negative entry sends nothing; the result is true either way.
    if (entry >= 0)
        CDialogInterface::Send(HouseStableRequest{ .entry = entry });
    return true;
}
