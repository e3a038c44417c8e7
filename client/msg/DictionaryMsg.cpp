// Something came into a collection book, or out of it.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/DictionaryFamily.h"
#include "dialogs/item/ItemDictionaryDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "game/item/cltItemManagerClient.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/records/Dictionary.h"

#include <algorithm>

static constexpr int32_t kAnyTier = 0, kPlainTier = 1;

// The tier as the item manager counts: 2 to 4, 1 for what is in no better book.
static int32_t TierOf(const DictionaryChange& change)
{
    // The first better book that has a tier decides. The tier is the book's index in its family
    // plus one: index 1 gives 2, index 3 gives 4, and index 0, the plain book, is passed over.
    for (const DictionaryChange::Entry& each : change.better)
    {
        const DictionaryFamily* const family = each.book ? FindDictionaryFamily(each.book) : nullptr;
        const auto tier = family ? std::ranges::find(family->books, int32_t(each.book)) - family->books.begin() : 0;
        if (tier > 0)
            return int32_t(tier) + 1;
    }
    return kPlainTier;
}

// A family may span several item classes; they are tried in their order and the first entry found
// wins. Returns 0 when none has that place in that tier.
static int32_t FindUnique(const DictionaryFamily& family, int32_t place, int32_t tier)
{
    for (const ItemClass itemClass : family.classes)
        if (const auto* const entry = pclClient->GetItemManager().FindDictionaryEntry(itemClass, place, tier))
            return entry->unique;
    return 0;
}

static constexpr int32_t kCameIn = 1407, kCounted = 1955, kWentOut = 1243;

// Star stones have books without a family.
static void CountStone(const DictionaryChange& change, cltPersonInfoChild& person)
{
    // An entry that names no stone is dropped before the dictionary is touched. For a stone that
    // goes out, the count is written as 0.
    const int32_t unique = pclClient->GetStarStoneManager().FindInBook(change.book, change.entry);
    if (unique < 1)
        return;
    person.GetDictionary().SetWord(
        change.book, change.low, change.high, change.entry, change.registers ? change.count : 0);
    const std::u16string name = ItemName({ unique });
    ShowLine(change.registers
                 ? NotifyText(kCounted).With(u"itemname", name, u"itemnum", Format(u"%d", change.shownCount))
                 : NotifyText(kWentOut).With(u"itemname", name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETDICTIONARYINFO)
{
    const auto change = msg.Body<DictionaryChange>();
    cltPersonInfoChild* const person = FindOwnPerson();
    cltCharClient* const self = FindOwnChar();
    if (!change || !person || !self)
        return;
    // Has to come before the search for a family, which would find none for these books and end
    // the handler.
    if (change->book >= cltStarStoneManager::kFirstBook && change->book <= cltStarStoneManager::kLastBook)
        return CountStone(*change, *person);
    const DictionaryFamily* const family = FindDictionaryFamily(change->book);
    if (!family)
        return;
    const int32_t tier = TierOf(*change);
    int32_t unique = FindUnique(*family, change->entry, tier);
    if (!unique && tier == kPlainTier)
        unique = FindUnique(*family, change->entry, kAnyTier); // a place without a plain thing
    // Nothing has been written so far, so a place that names no item leaves dictionary and
    // collection as they were.
    if (!unique)
        return;
    person->GetDictionary().SetWord(
        change->book, change->low, change->high, change->entry, change->registers ? change->count : 0);
    // The better books that the message names get their words too, each with a fixed count of 1;
    // entries with book 0 are empty.
    for (const DictionaryChange::Entry& each : change->better)
        if (each.book)
            person->GetDictionary().SetWord(each.book, each.low, each.high, each.entry, 1);

    const std::u16string name = ItemName({ unique });
    // One of three lines: gone out, come in with the number now held for families that count, or
    // simply come in for the rest.
    if (!change->registers)
        ShowLine(NotifyText(kWentOut).With(u"itemname", name));
    else if (family->counts)
        ShowLine(NotifyText(kCounted).With(u"itemname", name, u"itemnum", Format(u"%d", change->shownCount)));
    else
        ShowLine(NotifyText(kCameIn).With(u"itemname", name));

    ItemCollectState& collection = self->GetItemCollection();
    if (change->registers)
        collection.RegisterItem(unique, cltItem::kPlainGrade, false);
    else
        collection.RemoveItem(unique);
    // Recomputed after the item has been added or removed, so that what follows from the
    // collection fits its new content.
    collection.Recompute();
    // The cast gives null both when the dialog is not there and when it is no collection book.
    // After a removal from a better tier, say 3, the book turns to the plain item of the same
    // place instead of the one just lost.
    if (auto* const book = dynamic_cast<CollectionBook*>(GetDialog(family->dictionaryDialog)))
        book->ShowItem(
            change->registers || tier == kPlainTier ? unique : FindUnique(*family, change->entry, kPlainTier));
}
