/*
 * Turns the house slot remembered in the question into a mount, the mount into its dictionary
 * entry, and sends that as a stable request.
 */
#include "core/OrEmpty.h"
#include "dialogs/notice/MsgBoxActions.h"
#include "dialogs/notice/MsgBoxQuestion.h"
#include "game/cltClient.h"
#include "game/common/cltCommonLogic.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemManagerClient.h"
#include "ui/CDialogInterface.h"

bool TakeOutMount(const MsgBoxQuestion& question)
{
    const int32_t mount = OrEmpty(pclClient->GetHousingManager()).GetMount(question.info.rememberSlot);
    const int32_t entry = pclLogic->GetItemManager()->GetDictionaryValue(mount);
    // A negative entry sends nothing, yet the box closes all the same.
    if (entry >= 0)
        CDialogInterface::Send(HouseStableRequest{ .entry = entry });
    return true;
}
