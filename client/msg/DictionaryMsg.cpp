// Something came into a collection book, or out of it.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/PlayerNews.h"
#include "dialogs/item/DictionaryFamily.h"
#include "dialogs/item/ItemDictionaryDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "game/item/cltItemManagerClient.h"
#include "net/records/Dictionary.h"

#include <algorithm>
#include <span>

namespace
{
    constexpr int32_t kMounts[] = { 51 }, kCaps[] = { 21 }, kDresses[] = { 23 }, kDecorations[] = { 22 },
                      kKeys[] = { 46 };
    constexpr int32_t kKeyBook = 6;

    std::span<const int32_t> ClassesOf(int32_t book)
    {
        switch (book)
        {
            case 0:
            case 1:
            case 9:
            case 13: return kMounts;
            case 2:
            case 7:
            case 10:
            case 14: return kCaps;
            case 3:
            case 8:
            case 11:
            case 15: return kDresses;
            case 4: return kDecorations;
            case kKeyBook: return kKeys;
            default: break;
        }
        for (const DictionaryFamily* const family : { &kWeaponFamily, &kDefenceFamily, &kAccessoriesFamily })
            for (int32_t tier = 0; tier < DictionaryFamily::kTiers; tier++)
                if (family->BookOf(tier) == book)
                    return family->classes;
        return {};
    }

    int32_t TierOf(const DictionaryChange& change) // as the item manager counts: 2 to 4, 0 for plain things
    {
        constexpr int32_t books[][7] = { { 1, 5, 7, 8, 24, 25, 26 }, { 9, 10, 11, 12, 27, 28, 29 },
            { 13, 14, 15, 16, 30, 31, 32 } };
        for (size_t i = 0; i < std::size(books); i++)
            if (std::ranges::find(books[i], int32_t(change.better[i].book)) != std::end(books[i]))
                return int32_t(i) + 2;
        return 0;
    }

    int32_t FindUnique(int32_t book, int32_t place, int32_t tier)
    {
        for (const int32_t itemClass : ClassesOf(book))
            if (const DictionaryEntry* const entry =
                    pclClient->GetItemManager()->FindDictionaryEntry(itemClass, place, tier))
                return entry->unique;
        return 0;
    }
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_SETDICTIONARYINFO(const cltMsg& msg)
{
    constexpr int32_t cameIn = 1407, counted = 1955, wentOut = 1243;
    const auto change = msg.Body<DictionaryChange>();
    cltPersonInfoChild* const person = FindOwnPerson();
    cltCharClient* const self = FindCharacter(kOwnSlot);
    if (!change || !person || !self || !GetItemManager())
        return;
    const int32_t unique = FindUnique(change->book, change->entry, TierOf(*change));
    if (!unique)
        return;
    person->GetDictionary().SetWord(
        change->book, change->low, change->high, change->entry, change->registers ? change->count : 0);
    for (const DictionaryChange::Entry& each : change->better)
        if (each.book)
            person->GetDictionary().SetWord(each.book, each.low, each.high, each.entry, 1);

    const bool hasCounts = change->book == kKeyBook || (change->book >= 17 && change->book <= 20);
    const std::u16string name = ItemName(unique);
    if (!change->registers)
        ShowLine(NotifyText(wentOut).With(u"itemname", name));
    else if (hasCounts)
        ShowLine(NotifyText(counted).With(u"itemname", name, u"itemnum", Format(u"%d", change->shownCount)));
    else
        ShowLine(NotifyText(cameIn).With(u"itemname", name));

    ItemCollectState& collection = self->GetItemCollection();
    if (change->registers)
        collection.RegisterItem(unique, cltItem::kPlainGrade, false);
    else
        collection.RemoveItem(unique);
    collection.Recompute();
    for (const DictionaryFamily* const family : { &kWeaponFamily, &kDefenceFamily, &kAccessoriesFamily })
        if (auto* const book = dynamic_cast<ItemDictionaryDlg*>(GetDialog(family->dictionaryDialog));
            book && family->Has(GetItemManager()->GetItemTypeIndex(unique)))
            book->ShowItem(unique);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SETDICTIONARYINFO);
