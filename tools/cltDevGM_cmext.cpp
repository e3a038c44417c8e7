/*
 * Builds a set of monsters slot by slot, sends it to be made, and keeps named sets in a file. The
 * member "set" is the working copy: the buttons change it, and ShowSet and ShowPlace then redraw
 * the controls from it. The place goes the other way and is read from its boxes by ReadPlace just
 * before the set is sent or kept. Kept sets live in "saved", which LoadSets fills when the window
 * opens. Adding and removing change only that list; the file changes when SaveSets runs.
 */
#include "tools/cltDevGM_cmext.h"

#include "game/char/Lookups.h"
#include "platform/File.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <cstring>

// Limits both the monster list and the level that can be typed: a kind above this level is not
// listed, and a higher number is lowered to it.
static constexpr int32_t kHighestLevel = 200;

const PlannedLayout& cltDevGM_cmext::Layout() const
{
    using D = cltDevGM_cmext;
    static constexpr ControlBinding controls[] = {
        Bind<&D::monsters>(2343, u"Monster", Change<&D::ChooseMonster>),
        Bind<&D::level>(2344, u"Level", kDigits),
        Bind<&D::types>(2345, u"ItemType", Change<&D::ChooseType>),
        Bind<&D::items>(2346, u"Item", Change<&D::ChooseItem>),
        Bind<&D::itemCount>(2347, u"Item Num", kDigits),
        Bind<&D::explanation>(2348, u"Explain"),
        Bind<&D::slots>(2349, u"Monster List", Change<&D::ShowSlot>),
        Unnamed<CDUIButton>(2351, u"Add Mon", Click<&D::AddMonster>),
        Unnamed<CDUIButton>(2352, u"Del Mon", Click<&D::RemoveMonster>),
        Unnamed<CDUIButton>(2519, u"Clear", Click<&D::Clear>),
        Bind<&D::captain>(1605, u"Captian"),
        Unnamed<CDUIButton>(2093, u"Set Captian", Click<&D::SetCaptain>),
        Bind<&D::withoutItems>(2268, u"Don't Make Item", Change<&D::SwitchItems>),
        Bind<&D::number>(2350, u"Monster Num", kDigits),
        Bind<&D::atPlace>(2267, u"Enable MapInfo", Change<&D::SwitchPlace>),
        Bind<&D::maps>(2316, u"Map Name"),
        Bind<&D::x>(1608, u"X", kDigits),
        Bind<&D::y>(1610, u"Y", kDigits),
        Unnamed<CDUIButton>(3, u"Make Monster", Click<&D::MakeMonsters>),
        Bind<&D::sets>(2202, u"Save List"),
        Bind<&D::name>(1606, u"Name"),
        Unnamed<CDUIButton>(2518, u"Add", Click<&D::AddSet>),
        Unnamed<CDUIButton>(2466, u"Del", Click<&D::RemoveSet>),
        Unnamed<CDUIButton>(2468, u"Save", Click<&D::SaveSets>),
        Unnamed<CDUIButton>(1087, u"Set Monster", Click<&D::UseSet>),
        Unnamed<CDUIButton>(2, u"Exit", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2343, 80, 34, 190 },
        { 2344, 80, 60, 60 },
        { 2345, 80, 86, 190 },
        { 2346, 80, 112, 190 },
        { 2347, 80, 138, 60 },
        { 2348, 10, 186, 260, 150, true },
        { 2349, 284, 52, 190, 170 },
        { 2351, 284, 230, 60 },
        { 2352, 348, 230, 60 },
        { 2519, 412, 230, 62 },
        { 1605, 340, 258, 134, 20, true },
        { 2093, 340, 284, 134 },
        { 2268, 340, 312, 134 },
        { 2267, 80, 346, 150 },
        { 2316, 80, 372, 190 },
        { 1608, 300, 372, 60 },
        { 1610, 400, 372, 60 },
        { 2350, 400, 346, 74 },
        { 3, 80, 402, 190 },
        { 2202, 490, 52, 210, 226 },
        { 1606, 540, 286, 160 },
        { 2518, 490, 312, 66 },
        { 2466, 562, 312, 66 },
        { 2468, 634, 312, 66 },
        { 1087, 490, 340, 210 },
        { 2, 620, 402, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"cmext", { 710, 432 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevGM_cmext, cltDevGM_cmext::kId);

void cltDevGM_cmext::OnOpen()
{
    monsters->RemoveAllItems();
    // Going through the levels outside and the kinds inside gives a list ordered by level, then by
    // kind, without a sort. Kinds whose level is below 1 are left out.
    for (int32_t wanted = 1; wanted <= kHighestLevel; wanted++)
        for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
            if (const cltKindInfo* const info = FindKindInfo(kind); info && info->GetLevel() == wanted)
                monsters->AddTextItem(FindKindName(kind), kind);
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    types->SetSelectedIndex(-1);
    items->RemoveAllItems();
    FillMaps(*maps);
    Clear();
    // Clear has to come first, as it fills the slot list. It keeps the slot that was chosen
    // before, so a reopened window is put back to the first one here.
    slots->SetSelectedIndex(0);
    ChooseMonster();
    PutNumber(*itemCount, 1);
    PutNumber(*number, 1);
    // Reads the file anew, so sets that were added but not saved are gone after this.
    LoadSets();
}

// No selection gives -1, which becomes slot 0, so the result can index the slots without a further
// check.
int32_t cltDevGM_cmext::GetSlot() const { return std::clamp(slots->GetSelectedIndex(), 0, MonsterSet::kSlots - 1); }

// --- One monster -----------------------------------------------------------------------------------------------------

void cltDevGM_cmext::ChooseMonster()
{
    if (const cltKindInfo* const info = FindKindInfo(int32_t(ChosenValue(*monsters))))
        PutNumber(*level, info->GetLevel());
}

void cltDevGM_cmext::ChooseType()
{
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    ChooseItem();
}

void cltDevGM_cmext::ChooseItem()
{
    char16_t text[1024];
    if (const int32_t item = int32_t(ChosenValue(*items));
        item > 0 && pclLogic->GetItemManager().MakeExplanationOfUnique({ item }, text, std::size(text)))
        explanation->SetText(text);
}

void cltDevGM_cmext::ShowSlot()
{
    const MonsterSet::Slot& slot = set.slots[GetSlot()];
    const std::u16string& item = ItemName({ slot.item });
    SelectByValue(*monsters, slot.kind);
    if (slot.item > 0 && !item.empty())
    {
        // The order matters: the item list holds only items of the chosen type, so the type is
        // selected first, then the list is filled, and only then can the item be found in it.
        SelectByValue(*types, int32_t(pclLogic->GetItemManager().GetItemTypeIndex(slot.item)));
        FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
        SelectByValue(*items, slot.item);
    }
    else
        items->SetSelectedIndex(-1);
    // An empty slot shows 1 in both boxes, because AddMonster refuses a level below 1. The
    // explanation below gets the stored values instead.
    PutNumber(*level, std::max<int32_t>(slot.level, 1));
    PutNumber(*itemCount, std::max<int32_t>(slot.itemCount, 1));
    explanation->SetText(GameMasterText(403).WithValues(FindKindName(slot.kind), slot.level, item, slot.itemCount));
}

void cltDevGM_cmext::AddMonster()
{
    const int32_t kind = int32_t(ChosenValue(*monsters)), wanted = NumberIn(*level);
    // A missing level or an unknown kind leaves the slot as it was.
    if (wanted < 1 || !FindKindInfo(kind))
        return;
    const int32_t item = std::max(0, int32_t(ChosenValue(*items, 0)));
    // Replaces the whole slot. A level of 250 is stored as 200 and a count of 40000 as 32767, the
    // most that 16 bits hold; without an item the count is 1, whatever the box says.
    set.slots[GetSlot()] = { .kind = kind,
        .level = int16_t(std::min(wanted, kHighestLevel)),
        .item = item,
        .itemCount = int16_t(item ? std::clamp(NumberIn(*itemCount), 1, INT16_MAX) : 1) };
    ShowSet();
}

void cltDevGM_cmext::RemoveMonster()
{
    set.slots[GetSlot()] = {};
    // The switch belongs to the whole set, yet removing one monster turns it off; ShowSet then
    // clears the tick.
    set.withoutItems = 0;
    ShowSet();
}

// --- The set ---------------------------------------------------------------------------------------------------------

void cltDevGM_cmext::Clear()
{
    set = {};
    ShowSet();
    ShowPlace();
}

void cltDevGM_cmext::SetCaptain()
{
    // The captain is kept as a kind, not as a slot number. Choosing an empty slot leaves the
    // former captain in place.
    if (const int32_t kind = set.slots[GetSlot()].kind; FindKindInfo(kind))
        set.captain = kind;
    ShowSet();
}

// Goes into the set at once, unlike the place, which waits for ReadPlace.
void cltDevGM_cmext::SwitchItems() { set.withoutItems = withoutItems->IsChecked(); }

void cltDevGM_cmext::SwitchPlace()
{
    maps->SetEnabled(atPlace->IsChecked());
    x->SetEnabled(atPlace->IsChecked());
    y->SetEnabled(atPlace->IsChecked());
}

// Takes the place as a whole or not at all. If the box is not ticked, no map is chosen or a
// coordinate is out of range, the set gets map -1 and 0, 0, which ShowPlace shows as no place.
void cltDevGM_cmext::ReadPlace()
{
    const int32_t map = int32_t(ChosenValue(*maps)), wantedX = NumberIn(*x), wantedY = NumberIn(*y);
    // The smaller coordinate is tested against the lower limit and the larger against the upper,
    // which covers both: 0 and 50 fail the first test, 100 and 40000 the second.
    const bool isPlace =
        atPlace->IsChecked() && map >= 0 && std::min(wantedX, wantedY) > 0 && std::max(wantedX, wantedY) <= INT16_MAX;
    set.map = isPlace ? int16_t(map) : -1;
    set.x = isPlace ? int16_t(wantedX) : 0;
    set.y = isPlace ? int16_t(wantedY) : 0;
}

void cltDevGM_cmext::MakeMonsters()
{
    if (NumberIn(*number) < 1)
        return;
    // Limited before it is narrowed: 40000 would otherwise turn into -25536.
    set.number = int16_t(std::min<int32_t>(NumberIn(*number), INT16_MAX));
    ReadPlace();
    Send(set);
}

void cltDevGM_cmext::ShowSet()
{
    // Must be read before the rows are removed, since the selection goes with them.
    const int32_t chosen = GetSlot();
    slots->RemoveAllItems();
    for (int32_t i = 0; i < MonsterSet::kSlots; i++)
    {
        const std::u16string monster = FindKindName(set.slots[i].kind);
        // An empty slot still gets a row, with its number as text. So row and slot numbers agree,
        // which GetSlot relies on.
        AddRow(*slots, monster.empty() ? Format(u"%d", i) : monster, i);
    }
    slots->SetSelectedIndex(chosen);
    captain->SetText(FindKindName(set.captain));
    withoutItems->SetChecked(set.withoutItems);
}

void cltDevGM_cmext::ShowPlace()
{
    atPlace->SetChecked(set.map >= 0);
    SelectByValue(*maps, set.map);
    x->ClearText();
    y->ClearText();
    // The coordinates are filled in only if the set's map was found in the list; otherwise they
    // stay blank.
    if (ChosenValue(*maps) >= 0)
    {
        PutNumber(*x, set.x);
        PutNumber(*y, set.y);
    }
    // Brings the map and coordinate boxes in line with the tick that was set above.
    SwitchPlace();
}

// --- Sets that are kept ----------------------------------------------------------------------------------------------

static constexpr char16_t kPool[] = u"Config/CMPOOL.dat";

namespace
{
    struct PoolHeader
    {
        uint32_t version = 0, count = 0;
    };
    // One set as it lies in the file: 40 bytes of name, 144 of slots, 4 for the captain, 4 for the
    // switch with its filler, and 12 for the place, 204 in all. The place takes 32 bits a number
    // here but 16 in a set.
    struct PoolRecord
    {
        char16_t name[20] = {};
        MonsterSet::Slot slots[MonsterSet::kSlots];
        int32_t captain = 0;
        // The filler is spelled out so that the bytes before the map are written as zeros.
        uint8_t withoutItems = 0, unused[3] = {};
        int32_t map = -1, x = 0, y = 0;
    };
    // Records are copied as raw bytes, so a change to MonsterSet::Slot that alters the size would
    // make existing files unreadable; this stops the build instead.
    static_assert(sizeof(PoolRecord) == 204);
}

// A file that is missing or shorter than the header counts as version 0 with no sets. LoadSets
// then reads nothing, and SaveSets may write.
static PoolHeader ReadHeader(const std::optional<std::string>& pool)
{
    PoolHeader header;
    if (pool && pool->size() >= sizeof header)
        std::memcpy(&header, pool->data(), sizeof header);
    return header;
}

void cltDevGM_cmext::AddSet()
{
    const std::u16string wanted = name->GetText();
    // At most 19 characters, so that the 20 in the record leave room for a closing zero.
    if (wanted.size() >= std::size(PoolRecord().name))
        return Note(u"cmext", u"Check Name");
    // Brings the place up to date first, as the set may still hold an older one. Names are not
    // compared, so two sets may share one.
    ReadPlace();
    saved.push_back({ wanted, set });
    ListSets();
}

void cltDevGM_cmext::RemoveSet()
{
    // With nothing chosen, -1 turns into a huge unsigned number, and the one test against the size
    // covers that case as well.
    const auto chosen = size_t(ChosenValue(*sets));
    if (chosen < saved.size())
        saved.erase(saved.begin() + ptrdiff_t(chosen));
    ListSets();
}

void cltDevGM_cmext::UseSet()
{
    const auto chosen = size_t(ChosenValue(*sets));
    if (chosen >= saved.size())
        return;
    set = saved[chosen].set;
    ShowSet();
    ShowPlace();
}

void cltDevGM_cmext::ListSets()
{
    sets->RemoveAllItems();
    // Each row carries its index in "saved". Removing a set shifts the later ones, so the list has
    // to be rebuilt after every change.
    for (size_t i = 0; i < saved.size(); i++)
        AddRow(*sets, Format(u"%s (C:%s)", saved[i].name, FindKindName(saved[i].set.captain)), int64_t(i));
}

void cltDevGM_cmext::LoadSets()
{
    saved.clear();
    const std::optional<std::string> bytes = platform::ReadFile(kPool);
    const PoolHeader header = ReadHeader(bytes);
    // The first record starts at byte 8, the second at 212. Another version than 0 loads nothing,
    // and a missing file has a count of 0, so the bytes are not touched without one.
    for (size_t at = sizeof header; header.version == 0 && saved.size() < header.count; at += sizeof(PoolRecord))
    {
        PoolRecord record;
        // If the file ends before the promised count, the whole records read so far are kept and
        // the cut one is dropped.
        if (at + sizeof record > bytes->size())
            break;
        std::memcpy(&record, bytes->data() + at, sizeof record);
        // The name ends at the first zero, or after 20 characters if there is none.
        SavedSet entry{ std::u16string(record.name, std::find(record.name, std::end(record.name), u'\0')), {} };
        std::ranges::copy(record.slots, entry.set.slots);
        entry.set.captain = record.captain;
        entry.set.number = 0; // is not kept
        entry.set.withoutItems = record.withoutItems;
        entry.set.map = int16_t(record.map);
        entry.set.x = int16_t(record.x);
        entry.set.y = int16_t(record.y);
        saved.push_back(std::move(entry));
    }
    ListSets();
}

void cltDevGM_cmext::SaveSets()
{
    const PoolHeader header{ .count = uint32_t(saved.size()) };
    std::string bytes(reinterpret_cast<const char*>(&header), sizeof header);
    for (const SavedSet& entry : saved)
    {
        PoolRecord record{ .captain = entry.set.captain,
            .withoutItems = entry.set.withoutItems,
            .map = entry.set.map,
            .x = entry.set.x,
            .y = entry.set.y };
        // Copies no closing zero itself; the record starts out zeroed and its last character is
        // left alone.
        entry.name.copy(record.name, std::size(record.name) - 1);
        std::ranges::copy(entry.set.slots, record.slots);
        bytes.append(reinterpret_cast<const char*>(&record), sizeof record);
    }
    const bool isKnown = ReadHeader(platform::ReadFile(kPool)).version == 0; // a newer one keeps its sets
    // The file is written only if the version test passes. If that or the writing fails, the note
    // shows just the path.
    Note(u"cmext", isKnown && platform::WriteFile(kPool, bytes) ? u"Save OK:Config/CMPOOL.data" : kPool);
}
