/*
 * Asks the server who owned an item and gathers the answer. Request empties the list, marks it
 * pending and sends the message; SetHead and AddRow then fill it.
 */
#include "game/item/ItemHistoryOwnerList.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "net/GameMsg.h"
#include "net/cltMsg.h"
#include "net/records/ItemHistory.h"

void ItemHistoryOwnerList::Clear()
{
    key.clear();
    values[0] = values[1] = 0;
    rows.clear();
    selectedRow = -1;
}

void ItemHistoryOwnerList::Request(uint32_t serialLow, uint32_t serialHigh, int32_t unique)
{
    const auto* const items = FindItemManager();
    cltCharClient* const own = FindOwnChar();
    // A refused request leaves the old rows and the pending mark alone.
    if (!items || !items->IsSingleEquipItem(unique) || !own)
        return;
    // Clear does not touch pending.
    Clear();
    pending = true;
    own->SendMsg(cltMsg(GAMEMSG_REQUEST_ITEMHISTORYOWNERLIST,
        ItemHistoryOwnerRequest{ .serialLow = serialLow, .serialHigh = serialHigh, .unique = unique }));
}

bool ItemHistoryOwnerList::AddRow(const OwnerRow& row)
{
    rows.push_back(row);
    return true;
}

void ItemHistoryOwnerList::SetHead(const char16_t* newKey, int32_t first, int32_t second)
{
    // A string cannot be built from a null pointer.
    key = newKey ? newKey : u"";
    values[0] = first;
    values[1] = second;
}
