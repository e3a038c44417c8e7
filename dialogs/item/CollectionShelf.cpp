/*
 * Lays out the things of one dictionary family as a paged grid and keeps track of the chosen one.
 * Fill and ShowItem rebuild the list through Collect; Fill then draws the current page cell by
 * cell, and MarkChosen sets the frame and the buttons. The choice is an index into that list, so
 * Fill finds it again by item number after a rebuild. The family is held by reference and the
 * controls through spans and pointers, so they must outlive the shelf.
 */
#include "dialogs/item/CollectionShelf.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/ItemCollectState.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/Pager.h"

#include <algorithm>

cltItem CollectionShelf::Thing::MakeItem() const
{
    cltItem item;
    item.SetNew(unique);
    ClampToTenThousand(item, count);
    cltCharClient* const self = FindOwnChar();
    // Only a registered thing asks the collection for its grade; at 0 the grade from SetNew stays.
    const int32_t grade = isHere && self ? self->GetItemCollection().GetGrade(unique) : 0;
    if (grade > 0)
        item.grade = uint8_t(grade);
    return item;
}

CollectionShelf::CollectionShelf(const DictionaryFamily& family, const Controls& controls)
    : family(family), controls(controls)
{
}

std::vector<CollectionShelf::Thing> CollectionShelf::Collect() const
{
    std::vector<Thing> all;
    DictionaryFamily::Uniques uniques;
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || !family.Collect(uniques))
        return all;
    const auto isHere = [&](int32_t tier, int32_t place)
    { return self->GetDictionary().IsRegistered(family.BookOf(tier), place); };
    // Without a filter, a family with better tiers shows one thing a place. With a filter each
    // tier is judged by itself.
    const bool standsAlone = family.bestFirst[0] && !filter;
    // Runs backwards, so the highest rows come first on the shelf.
    for (int32_t row = cltItemManagerCommon::kDictionarySlots - 1; row >= 0; row--)
    {
        const DictionaryEntry* const entry = pclLogic->GetItemManager().GetDictionaryEntry(family.classes[0], row);
        const cltItemInfo* const info =
            entry && family.Has(entry->itemClass) ? FindItemInfo({ entry->unique }) : nullptr;
        // An entry without usable info gets place -1 and is dropped below. Families that count
        // have no tiers, so theirs is 0.
        const int32_t place = info ? entry->GetLowValue() : -1,
                      tier = info && !family.counts ? cltDictionaryBook::TierOf(*info) : 0;
        // Keeps a row only if the family's own list has this very item at that tier and place.
        if (place < 0 || place >= int32_t(uniques[0].size()) || uniques[size_t(tier)][size_t(place)] != entry->unique)
            continue;
        // The first registered tier in the family's order wins. If that order were 3, 2, 1 and
        // tiers 1 and 2 were registered, only the row of tier 2 would stay; with none of them
        // registered, the row of tier 0 stays.
        const auto best =
            std::ranges::find_if(family.bestFirst, [&](int32_t better) { return better && isHere(better, place); });
        if (standsAlone && tier != (best == family.bestFirst.end() ? 0 : *best))
            continue;
        Thing thing{ .unique = entry->unique, .place = place, .tier = tier, .isHere = isHere(tier, place) };
        thing.isReplaced = tier == 0 && !family.counts && (isHere(1, place) || isHere(2, place) || isHere(3, place));
        if (family.counts)
            thing.count = self->GetDictionary().GetCount(family.BookOf(0), place);
        if (!filter || filter(thing))
            all.push_back(thing);
    }
    return all;
}

// Cells count from the start of the page: cell 9 is row 1, column 2. The corner moves 2 left and 3
// up, and marks and frame are placed there.
Rect CollectionShelf::CellRect(int32_t cell) const
{
    const Rect rect = controls.rows[size_t(cell / kColumns)]->GetCellRect(cell % kColumns);
    return { rect.left - 2, rect.top - 3, rect.right, rect.bottom };
}

// A family whose look is 0 has nothing that the hero could show.
bool CollectionShelf::IsShownByHero(int32_t unique) const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    int16_t shown = 0;
    return self && family.look && ShortPairListFind(self->GetMaster().GetLookList(), int16_t(family.look), shown) &&
           shown == unique;
}

// Lets a thing pass if it has no sex, or if the item or the hero's kind is unknown. Sex 1 needs
// gender 1; another sex needs a gender other than 1.
bool CollectionShelf::FitsHero(int32_t unique)
{
    const cltItemInfo* const info = FindItemInfo({ unique });
    const cltCharClient* const self = FindOwnChar();
    const cltKindInfo* const kind = self ? FindKindInfo(self->GetKind()) : nullptr;
    const int32_t sex = info ? info->GetCondition().sex : 0;
    return !sex || !kind || (sex == 1) == (kind->GetGender() == 1);
}

void CollectionShelf::Fill()
{
    if (!FindOwnPerson())
        return;
    // A copy, not a pointer, because the next line replaces the list.
    const Thing before = chosen >= 0 && chosen < int32_t(things.size()) ? things[size_t(chosen)] : Thing();
    things = Collect();
    // The pager must know the new count before First() is used for the cells.
    controls.pager->SetCount(int32_t(things.size()), Cells());
    const auto still = std::ranges::find(things, before.unique, &Thing::unique);
    // The choice moves with its item; if the item is gone, nothing is chosen.
    chosen = before.unique && still != things.end() ? int32_t(still - things.begin()) : -1;

    // Shown again below only if the hero's thing lies on this page.
    if (controls.shownMark)
        controls.shownMark->SetVisible(false);
    for (CDUIListView* const row : controls.rows)
        row->RemoveAllItems();
    for (int32_t cell = 0; cell < Cells(); cell++)
    {
        const size_t index = size_t(controls.pager->First() + cell);
        controls.marks[size_t(cell)]->SetVisible(false);
        if (index >= things.size())
            continue;
        const Thing& thing = things[index];
        CDUIListView& row = *controls.rows[size_t(cell / kColumns)];
        SetItemAt(row, cell % kColumns, thing.MakeItem());
        // Missing things and those replaced by a better tier are shaded and get no mark.
        if (!thing.isHere || thing.isReplaced)
        {
            row.SetItemState(cell % kColumns, itemstate::kShaded);
            continue;
        }
        const Rect place = CellRect(cell);
        controls.marks[size_t(cell)]->SetLocation(place.left, place.top);
        controls.marks[size_t(cell)]->SetVisible(true);
        if (!controls.shownMark || !IsShownByHero(thing.unique))
            continue;
        controls.shownMark->SetLocation(place.left, place.top);
        controls.shownMark->SetVisible(true);
    }
    MarkChosen();
}

void CollectionShelf::MarkChosen()
{
    const Thing* const thing = GetChosen();
    // Hidden too when the chosen thing is on another page, since GetChosen then gives null.
    controls.frame->SetVisible(thing);
    controls.takeOut->SetEnabled(thing && thing->isHere);
    if (controls.show)
        controls.show->SetEnabled(thing && thing->isHere && !IsShownByHero(thing->unique) && FitsHero(thing->unique));
    if (!thing)
        return;
    // With 37 chosen on a page that starts at 35, the frame goes to cell 2.
    const Rect place = CellRect(chosen - controls.pager->First());
    controls.frame->SetLocation(place.left, place.top);
}

// The pointer leads into the list, so it is good only until the next Fill or ShowItem.
const CollectionShelf::Thing* CollectionShelf::GetChosen() const
{
    return chosen >= controls.pager->First() && chosen < controls.pager->End() ? &things[size_t(chosen)] : nullptr;
}

void CollectionShelf::Choose(int32_t row)
{
    const int32_t column = controls.rows[size_t(row)]->GetSelectedIndex();
    // Row 2, column 3 on a page starting at 28 is 28 + 14 + 3 = 45. A click past the last thing
    // leaves the choice as it was.
    const int32_t index = controls.pager->First() + row * kColumns + column;
    if (column < 0 || column >= kColumns || index >= int32_t(things.size()))
        return;
    chosen = index;
    MarkChosen();
}

bool CollectionShelf::ShowItem(int32_t unique)
{
    things = Collect();
    const auto found = std::ranges::find(things, unique, &Thing::unique);
    if (found != things.end())
    {
        chosen = int32_t(found - things.begin());
        controls.pager->SetCount(int32_t(things.size()), Cells());
        // With three rows, 21 cells, thing 30 is on page 1, counted from 0.
        controls.pager->SetPage(chosen / Cells());
    }
    // Must be worked out before Fill, which replaces the list that the iterator points into.
    const bool isWanted = found != things.end();
    Fill();
    return isWanted;
}
