// What was bought in the item mall and is taken out of it.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltItemManagerClient.h"
#include "game/item/cltPItemInfo.h"

#include <cstring>

void cltClient::DoMsg_GAMEMSG_RESPONSE_ITEMMALLITEMLIST(const cltMsg& msg)
{
    const auto page = msg.Body<MallPage>();
    if (auto* const window = page ? GetOrOpenDialog<CFItemMallReceiveItemDlg>() : nullptr)
        window->ShowPage(*page);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALLITEMLIST);

void cltClient::DoMsg_GAMEMSG_RESPONSE_ITEMMALLGETITEM(const cltMsg& msg)
{
    auto* const window = GetDialog<CFItemMallReceiveItemDlg>();
    const auto news = msg.Body<MallTaken>();
    if (!window || !news)
        return;
    cltItem item;
    std::memcpy(static_cast<void*>(&item), news->item.bytes, sizeof item);
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const bag = self && news->member == 0 ? self->GetMaster().GetItemInfo() : nullptr;
    const bool fits = bag && news->slot >= cltPItemInfo::kWornSlots && news->slot < bag->GetCount() &&
                      item.unique > 0 && item.count > 0 && (item.count == 1 || item.IsWithoutGrade(GetItemManager()));
    if (fits)
        *bag->GetRecord(news->slot) = item;
    window->OnTaken(fits ? news->slot : -1);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALLGETITEM);
