// What the player has in a town's bank and warehouse, and where its warp station leads.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/ResultCode.h"
#include "game/town/cltWareHouseManager.h"
#include "net/records/Mercenaries.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_BANKACCOUNT)
{
    const auto account = msg.Body<MemberValue>();
    if (cltPersonInfoChild* const person = account ? FindPersonById(account->head.charId) : nullptr)
        person->SetBankMoney(account->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WAREHOUSE_PAGEINFO)
{
    if (const auto page = msg.Body<WarehousePage>())
        GetWareHouseManager().SetPage(*page);
}

// The things in the bag have messages of their own.
ON_GAMEMSG(GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM)
{
    constexpr int32_t kStored = 5, kTaken = 6;
    const auto changed = msg.Body<WarehouseSlot>();
    cltWareHouseManager& warehouse = GetWareHouseManager();
    if (!changed || !warehouse.SetSlot(changed->page, changed->slot, changed->item))
        return;
    const bool isStored = msg.GetType() == GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM;
    cltPersonInfoChild* const person = FindOwnPerson();
    if (person && (isStored || changed->money > 0)) // what comes back is free, and need not tell of money
        person->SetMoney(changed->money);
    warehouse.SetServerRtnValue({ .code = result::Warehouse, .siPara1 = isStored ? kStored : kTaken });
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_WAREHOUSE_RESTOREITEM, GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM);

ON_GAMEMSG(GAMEMSG_RESPONSE_WARPSTATIONLIST)
{
    const auto list = msg.Body<WarpStationList>();
    if (!list)
        return;
    auto* const dialog = list->kind == WarpStationList::kColosseum
                             ? static_cast<CFWarpStationDlg*>(GetDialog<CFColWarpStationDlg>())
                             : GetDialog<CFWarpStationDlg>();
    if (dialog)
        dialog->ShowStations(*list);
}
