// What it takes to change strengthened equipment, and what comes out.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFChangeEquipDlg.h"
#include "game/item/WeaponChangeTable.h"
#include "game/item/cltItemManagerClient.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGEEQUIP_INFO)
{
    // The static_assert ties NeedRow to 52 bytes, because the rows are read straight from the
    // body. A row's place in the message is its index in the table.
    constexpr int32_t rows = 200;
    static_assert(sizeof(WeaponChangeTable::NeedRow) == 52);
    int32_t index = 0;
    for (const auto& row : msg.Records<WeaponChangeTable::NeedRow>(0, rows))
        GetItemManager().GetWeaponChange().SetNeedRow(index++, row);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_WEAPONEXCHANGEITEMINFO)
{
    const auto unique = msg.Body<int32_t>();
    // Only the presence of the body is tested, so a value of 0 is still passed on.
    auto* const dialog = unique ? GetDialog<CFChangeEquipDlg>() : nullptr;
    if (dialog)
        dialog->SetResultItem(*unique);
}
