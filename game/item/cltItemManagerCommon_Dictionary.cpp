/*
 * Keeps the collection books, fixed arrays of entries in which the class of an item picks the book
 * and a slot the place. Registering, clearing and looking up all reach a book through
 * FindDictionary, so a class without one ends in a null pointer there. An entry holds class,
 * unique and value; flags and quality come from the item records, which must be present before
 * CheckDictionaryOverlaps can compare two entries.
 */
#include "base/ShowMessageBoxF.h"
#include "game/item/cltItemManagerCommon.h"

#include <algorithm>
#include <unordered_map>

// The collection books, one for each group of classes, in the order in which their overlaps are told.
static constexpr const char16_t* kBooks[] = { u"Ride", u"Cap", u"Dress", u"Decorate", u"Key", u"Weapon", u"Defence",
    u"Accessories" };

// The number indexes both kBooks and dictionaries, so the three must keep one order;
// CheckDictionaryOverlaps also relies on rides being book 0. -1 means that the class has no book.
static int32_t FindBook(ItemClass itemClass)
{
    using enum ItemClass;
    switch (itemClass)
    {
        case Ride: return 0;
        case Cap: return 1;
        case Dress: return 2;
        case Decoration: return 3;
        case Key: return 4;
        case Necklace:
        case Ring:
        case Earring:
        case Bracelet: return 7;
        // Weapons are asked first, so a weapon class numbered between Helmet and Orb would still
        // go to book 5. The range test depends on the order of the ItemClass values.
        default: return IsWeapon(itemClass) ? 5 : itemClass >= Helmet && itemClass <= Orb ? 6 : -1;
    }
}

DictionaryEntry* cltItemManagerCommon::FindDictionary(ItemClass itemClass)
{
    const int32_t book = FindBook(itemClass);
    return book < 0 ? nullptr : (*dictionaries)[size_t(book)].data();
}

DictionaryEntry* cltItemManagerCommon::GetDictionaryEntry(ItemClass itemClass, int32_t slot)
{
    DictionaryEntry* const book = FindDictionary(itemClass);
    return book && slot >= 0 && slot < kDictionarySlots ? book + slot : nullptr;
}

int32_t cltItemManagerCommon::RegisterDictionaryItem(ItemClass itemClass, int32_t unique, int64_t value, int32_t slot)
{
    // Only the low 32 bits are tested, though the entry stores all 64: 0x100000005 passes as 5,
    // while 0x80000000 turns negative and is refused.
    if (int32_t(value) < 0 || slot < 0 || slot >= kDictionarySlots)
        return -1;
    // Whatever held the slot is overwritten. A class without a book stores nothing, yet the slot
    // is still returned.
    if (DictionaryEntry* const entry = GetDictionaryEntry(itemClass, slot))
        *entry = { itemClass, unique, value };
    return slot;
}

bool cltItemManagerCommon::ClearDictionarySlot(ItemClass itemClass, int32_t slot)
{
    if (slot < 0 || slot >= kDictionarySlots)
        return false;
    if (DictionaryEntry* const entry = GetDictionaryEntry(itemClass, slot); entry && entry->itemClass > ItemClass::None)
        *entry = {};
    // True says only that the slot was in range; it may have been empty already.
    return true;
}

DictionaryEntry* cltItemManagerCommon::GetDictionaryEntryOfItem(int32_t unique)
{
    const auto* const info = GetItemInfo({ unique });
    return info ? GetDictionaryEntry(info->GetClass(), info->GetDictionarySlot()) : nullptr;
}

int32_t cltItemManagerCommon::GetDictionaryValue(int32_t unique)
{
    const auto* const entry = GetDictionaryEntryOfItem(unique);
    return entry ? entry->GetLowValue() : -1;
}

// Without a quality (0) the first thing of that place, whatever it is; with 1 the plain one.
DictionaryEntry* cltItemManagerCommon::FindDictionaryEntry(ItemClass itemClass, int32_t value, int32_t quality)
{
    DictionaryEntry* const book = FindDictionary(itemClass);
    for (DictionaryEntry* entry = book; book && entry < book + kDictionarySlots; entry++)
    {
        // Classes can share a book, as Ring and Necklace do, so the value alone does not identify
        // an entry.
        if (entry->itemClass != itemClass || entry->GetLowValue() != value)
            continue;
        const auto* const info = GetItemInfo({ entry->unique });
        // Qualities 0 and 1 both count as plain: asking for 1 finds either, asking for 2 only 2,
        // and asking for 5 switches the filter off.
        if (info && info->HasFlag(cltItemInfo::Collection) &&
            (quality < 1 || quality > 4 || std::max<int32_t>(info->GetQuality(), 1) == quality))
            return entry;
    }
    return nullptr;
}

// Two items of one class and quality may not claim the same place. Boxes only tell it; nothing changes. It is asked
// while the tables load: what a server withholds is not known yet.
void cltItemManagerCommon::CheckDictionaryOverlaps() const
{
    const auto clash = [&](const DictionaryEntry& a, const DictionaryEntry& b)
    {
        const auto* const first = GetItemInfo({ a.unique });
        const auto* const second = GetItemInfo({ b.unique });
        return a.unique != b.unique && a.itemClass == b.itemClass && first && second &&
               HasAny(first->GetFlags(), cltItemInfo::Collection) &&
               HasAny(second->GetFlags(), cltItemInfo::Collection) && first->GetQuality() == second->GetQuality();
    };

    for (size_t book = 0; book < dictionaries->size(); book++)
    {
        // Grouping by low value spares comparing every entry with the whole book.
        std::unordered_map<int32_t, std::vector<const DictionaryEntry*>> byValue;
        for (const DictionaryEntry& entry : (*dictionaries)[book])
            if (entry.itemClass > ItemClass::None)
                byValue[entry.GetLowValue()].push_back(&entry);

        for (const DictionaryEntry& outer : (*dictionaries)[book])
        {
            if (outer.itemClass <= ItemClass::None)
                continue;
            // The list contains outer itself, hence the test for it below.
            for (const DictionaryEntry* inner : byValue[outer.GetLowValue()])
            {
                if (inner == &outer || (book == 0 && inner < &outer))
                    continue; // rides are told once a pair, the others from both sides
                // For rides a shared value is enough for a box, so a pair that also clashes gives
                // two.
                if (book == 0)
                    ShowMessageBoxF(u"RideItemIndex Overlap", u"RideItemIndex Overlap %d", outer.GetLowValue());
                if (clash(outer, *inner))
                    ShowMessageBoxF(u"AddCollectInfo()", u"%sItemGrade Overlap Type %d\nUnique %d Unique %d",
                        kBooks[book], outer.itemClass, inner->unique, outer.unique);
            }
        }
    }
}
