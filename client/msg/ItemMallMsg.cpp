// The item shop, and what was bought there and is taken out of the item mall.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/ItemGames.h"
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"
#include "dialogs/trade/CFItemShopDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"
#include "ui/MsgBoxInfo.h"

#include <cstring>
#include <optional>
#include <utility>
#include <vector>

// Keeps the page of the item mall, puts what is taken from it into the bag and feeds the shop
// window. The page goes into the player's own store first and the window reads it from there. A
// taken item replaces a bag record, the item games hear of it, and then the receive window learns
// the slot. The shop's lists and cash need its window, while the outcome of an order is told even
// without it.
ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALLITEMLIST)
{
    const auto page = msg.Body<MallPage>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!page || !self)
        return;
    self->GetItemMallStore() = *page;
    if (auto* const window = GetOrOpenDialog<CFItemMallReceiveItemDlg>())
        window->ShowPage(self->GetItemMallStore());
}

// Without a player nothing counts as full, so no line is shown. The place that was found is thrown
// away, since only the answer matters.
static bool IsFull(const cltPersonInfoChild* self)
{
    uint8_t container = 0;
    int16_t position = 0;
    return self && !self->FindFreeMasterSlot(container, position);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALLGETITEM)
{
    const auto news = msg.Body<MallTaken>();
    if (!news)
        return;
    cltItem item;
    std::memcpy(static_cast<void*>(&item), news->item.bytes, sizeof item);
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const bag = self && news->member == 0 ? self->GetMaster().GetItemInfo() : nullptr;
    // The slot must lie behind the worn ones and inside the bag, and a count above one is taken
    // only for an item without grade. Otherwise the bag stays as it is and the window hears -1.
    const bool fits = bag && news->slot >= cltPItemInfo::kWornSlots && news->slot < bag->GetCount() &&
                      item.unique > 0 && item.count > 0 && (item.count == 1 || item.IsWithoutGrade());
    // The exchange writes the new item and hands back the old one, so the games can compare both.
    if (fits)
        TellItemGames(std::exchange(*bag->GetRecord(news->slot), item), item);
    else if (item.unique < 1 && IsFull(self))
        ShowLine(NotifyText(1989), kLineRed); // it goes on waiting
    if (auto* const window = GetDialog<CFItemMallReceiveItemDlg>())
        window->OnTaken(fits ? news->slot : -1);
}

// --- The shop, while its window is open ---

ON_GAMEMSG(GAMEMSG_RESPONSE_GET_SEL_PGLIST)
{
    auto* const shop = GetDialog<CFItemShopDlg>();
    const auto head = msg.Body<ShopListHead>();
    if (!shop || !head || head->result != 1 || head->category < 0)
        return;
    std::vector<ShopEntry> entries;
    for (const ShopEntry& entry : msg.Records<ShopEntry>(sizeof *head, ShopListHead::kEntries))
        entries.push_back(entry);
    shop->SetPageInfo(*head);
    shop->SetEntries(head->category, entries, head->mark[0]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GET_MYCASH_INFO)
{
    auto* const shop = GetDialog<CFItemShopDlg>();
    if (const auto news = msg.Body<ShopCash>(); shop && news && news->result == 1)
        shop->SetMyCash(news->cash);
}

// The player is told also when he has closed the shop meanwhile.
template <class T>
static void OnOrdered(const std::optional<T>& news, WindowId window, int32_t text, TextId refusal)
{
    // A message without a readable record is treated like a refused order.
    if (!news || news->result != 1)
    {
        if (auto* const shop = pclClient->GetDialog<CFItemShopDlg>())
            shop->AskForCash(); // some may have been spent elsewhere
        return CDialogInterface::Tell(refusal);
    }
    if (auto* const shop = pclClient->GetDialog<CFItemShopDlg>())
        shop->OnOrdered(window, news->cash);
    ShowBox(TextId(), MessageBoxText(text));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALL_BUYITEM)
{
    OnOrdered(msg.Body<ShopBought>(), kShopBuyDlg, 830, MessageBoxText(832));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALL_GIFTITEM)
{
    OnOrdered(msg.Body<ShopGiven>(), kShopPresentDlg, 831, MessageBoxText(195));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ITEMMALL_SETMALLMSG)
{
    auto* const shop = GetDialog<CFItemShopDlg>();
    // The text begins at byte 2, although the line number before it fills only byte 0.
    constexpr size_t afterLine = 2;
    const auto line = msg.Body<uint8_t>();
    if (line)
        KeepMsg(msg, *line); // each is told by itself
    if (!shop || !line)
        return;
    std::u16string text; // as long as the message
    for (const char16_t character : msg.Records<char16_t>(afterLine, 128))
        text += character;
    // The string brings its own ending zero, also when all 128 characters are filled.
    shop->SetMallMessage(*line, text.c_str());
}
