/*
 * Lays out the drop editor's window, fills it when it opens and edits the drop lists in memory.
 * Choosing a monster runs ShowLists, which remembers the kind in `shown` and fills the four lists;
 * choosing a row there runs ShowEntry, which copies the entry into the input boxes. Set, Change
 * and Del read those boxes or the selected row, work on each monster chosen in the monster list,
 * and then redraw `shown`. Edits stay in `drops` until SaveDrops writes them. One class serves two
 * window ids, which differ in the path of their files and in whether the unused ticks can be set.
 */
#include "tools/cltDevCharItemInfo.h"

#include "game/char/Lookups.h"
#include "game/common/Language.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ListRefill.h"

#include <algorithm>

namespace
{
    // ChoosePosition searches by slot and takes the type from here, so that choosing a place to
    // wear something also offers the fitting items.
    struct Position // where a monster wears a thing, and of which type it is
    {
        int32_t slot, type;
    };
}
// Slots jump from 14 to 23, so an index into this table is not a slot: slot 23 stands at index 15.
// Slots 11 and 12 share type 25, so a type does not tell the slot either.
static constexpr Position kPositions[] = { { 0, 1 }, { 1, 14 }, { 2, 9 }, { 3, 10 }, { 4, 12 }, { 5, 11 }, { 6, 13 },
    { 7, 21 }, { 8, 22 }, { 9, 23 }, { 10, 24 }, { 11, 25 }, { 12, 25 }, { 13, 50 }, { 14, 51 }, { 23, 36 },
    { 24, 0 } };

// The order matters: the name at index i labels statTicks[i], so it must follow the stat numbers
// used for that array.
static constexpr const char16_t* kStatNames[] = { u"STR", u"DEX", u"VIT", u"INTL", u"EXP", u"MINDMG", u"MAXDMG", u"AC",
    u"MAGICDEF", u"LEVEL" };

// Both tables and the plan are static constexpr, so the plan is made at compile time and the
// returned reference stays valid after the call.
const PlannedLayout& cltDevCharItemInfo::Layout() const
{
    using D = cltDevCharItemInfo;
    // Each array has as many words as there are controls in its row. The arrays of four follow the
    // order of the drop lists: items, quest items, groups, equipment.
    static constexpr const char16_t *listWords[] = { u"Drop Item", u"Drop QuestItem", u"Group Item",
        u"Monster Equip Item" },
                                    *statWords[] = { u"", u"", u"", u"", u"", u"", u"", u"", u"", u"" },
                                    *setWords[] = { u"일반", u"무투" }, *set[] = { u"Set", u"Set", u"Set", u"Set" },
                                    *change[] = { u"Change", u"Change", u"Change", u"Change" },
                                    *del[] = { u"Del", u"Del", u"Del", u"Del" },
                                    *unused[] = { u"not Use", u"not Use", u"not Use", u"not Use" },
                                    *levelWords[] = { u"Level", u"~" }, *orderWords[] = { u"By Name", u"By Level" };
    // A row of controls takes consecutive ids from the one given, and its handler gets the index
    // within the row. The Set buttons are 2450 to 2453, so 2452 calls SetEntry(2), which is the
    // list of groups.
    static constexpr ControlBinding controls[] = {
        Bind<&D::roots>(2583, u"", Change<&D::ChooseRoot>),
        Bind<&D::wantedName>(2582, u"Name", Enter<&D::SearchByName>),
        Unnamed<CDUIButton>(2588, u"Search", Click<&D::SearchByName>),
        Bind<&D::wantedNumber>(2584, u"ID", kDigits, Enter<&D::SearchByNumber>),
        Unnamed<CDUIButton>(2469, u"Search", Click<&D::SearchByNumber>),
        Bind<&D::places>(2589, u"", Change<&D::RefreshMonsters>),
        Bind<&D::targetList>(2521, u"Targets", Change<&D::ShowTarget>),
        Unnamed<CDUIButton>(2470, u"←", Click<&D::AddTargets>),
        Unnamed<CDUIButton>(2471, u"→", Click<&D::RemoveTargets>),
        Unnamed<CDUIButton>(1088, u"Copy", Click<&D::CopyToTargets>),
        Unnamed<CDUIButton>(1089, u"Cut", Click<&D::ReplaceTargets>),
        Unnamed<CDUIButton>(2587, u"Clear All Drop", Click<&D::ClearTargets>),

        Bind<&D::orders>(2350, u"%s", Each(orderWords), Change<&D::RefreshMonsters>),
        Bind<&D::levels>(2585, u"%s", Each(levelWords), kDigits, Enter<&D::RefreshMonsters>),
        Bind<&D::monsters>(2202, u"", Change<&D::ShowMonster>),
        Bind<&D::statSets>(2392, u"%s", Each(setWords), Change<&D::ShowStats>),
        Bind<&D::statTicks>(2268, u"%s", Each(kStatNames), Change<&D::ShowStats>),
        Bind<&D::statBoxes>(1094, u"%s", Each(statWords)),
        Bind<&D::attributes>(2608, u"Atb"),
        Bind<&D::percent>(2616, u"%", kDigits, Enter<&D::ShowStats>),
        Unnamed<CDUIButton>(2607, u"적용", Click<&D::ShowStats>),
        Unnamed<CDUIButton>(2601, u"Select All", Click<&D::TickAll>),
        Unnamed<CDUIButton>(2602, u"Clear All", Click<&D::TickNone>),
        Unnamed<CDUIButton>(1153, u"Apply", Click<&D::ApplyStats>),
        Unnamed<CDUIButton>(2467, u"Save", Click<&D::SaveStats>),

        Bind<&D::types>(2316, u"Item Type", Change<&D::ChooseType>),
        Bind<&D::items>(2353, u"Item Name", Change<&D::Explain>),
        Bind<&D::explanation>(1608, u""),
        Bind<&D::rate>(1606, u"Drop Rate (1%=100)", kDigits),
        Bind<&D::minCount>(1605, u"Item Count (1~100)", kDigits),
        Bind<&D::maxCount>(1607, u"~", kDigits),
        Bind<&D::quest>(1610, u"Quest Unique", kDigits),
        Bind<&D::questMax>(2406, u"User MaxNum", kDigits),
        Bind<&D::groupNames>(2422, u"Group"),
        Bind<&D::groupRate>(2426, u"Group Rate", kDigits),
        Bind<&D::positions>(2425, u"Equip Type", Change<&D::ChoosePosition>),
        Bind<&D::rank>(2429, u"Rank", kDigits),
        Bind<&D::lists>(2440, u"%s", Each(listWords), Change<&D::ShowEntry>),
        Unnamed<CDUIButton>(2450, u"%s", Each(set), Click<&D::SetEntry>),
        Unnamed<CDUIButton>(2454, u"%s", Each(change), Click<&D::ChangeEntry>),
        Unnamed<CDUIButton>(2458, u"%s", Each(del), Click<&D::DeleteEntry>),
        Bind<&D::unusedTicks>(2278, u"%s", Each(unused), Change<&D::SetUnused>),
        Bind<&D::kindMin>(2511, u"Item Drop Min Max", kDigits),
        Bind<&D::kindMax>(2492, u"~", kDigits),
        Unnamed<CDUIButton>(2575, u"Set Drop Min Max", Click<&D::SetCounts>),
        Unnamed<CDUIButton>(2423, u"Show GroupInfo", Click<&D::OpenGroups>),
        Unnamed<CDUIButton>(1087, u"Load GroupInfo", Click<&D::LoadGroups>),
        Unnamed<CDUIButton>(2355, u"All Modify(Save)", Click<&D::SaveDrops>),
        On<&D::Hide>(kCloseButton),
    };
    // Ids must agree with the bindings above. The four lists, 2440 to 2443, have spots of their
    // own because their heights differ, and the buttons 2450 to 2461 are placed singly to stand
    // beside them.
    static constexpr ControlSpot spots[] = {
        { 2583, 10, 34, 190 },
        { 2582, 50, 60, 90 },
        { 2588, 144, 60, 56 },
        { 2584, 50, 86, 90 },
        { 2469, 144, 86, 56 },
        { 2589, 10, 112, 190, 250 },
        { 2521, 10, 386, 190, 220 },
        { 1088, 10, 612, 92 },
        { 1089, 108, 612, 92 },
        { 2587, 10, 638, 190 },

        { 2350, 210, 34, 80 },
        { 2351, 296, 34, 80 },
        { 2585, 420, 34, 40 },
        { 2586, 480, 34, 40 },
        { 2202, 210, 60, 310, 302 },
        { 2470, 210, 368, 60 },
        { 2471, 276, 368, 60 },
        { 2392, 350, 368, 80 },
        { 2393, 436, 368, 80 },
        { 2268, 210, 396, 96, 18 },
        { 1094, 308, 396, 54, 18 },
        { 2608, 400, 412, 120, 46 },
        { 2616, 420, 464, 50 },
        { 2607, 474, 464, 46 },
        { 2601, 366, 492, 74 },
        { 2602, 446, 492, 74 },
        { 1153, 366, 518, 74 },
        { 2467, 446, 518, 74 },

        { 2316, 600, 34, 170 },
        { 2353, 600, 60, 170 },
        { 1608, 778, 34, 224, 46, true },
        { 1606, 680, 86, 60 },
        { 1605, 880, 86, 50 },
        { 1607, 952, 86, 50 },
        { 1610, 680, 112, 60 },
        { 2406, 880, 112, 50 },
        { 2422, 600, 138, 170 },
        { 2426, 880, 138, 50 },
        { 2425, 600, 164, 170 },
        { 2429, 880, 164, 50 },

        { 2440, 530, 208, 390, 100 },
        { 2441, 530, 328, 390, 90 },
        { 2442, 530, 438, 390, 80 },
        { 2443, 530, 538, 390, 70 },
        { 2450, 926, 208, 76 },
        { 2454, 926, 232, 76 },
        { 2458, 926, 256, 76 },
        { 2278, 926, 282, 76 },
        { 2451, 926, 328, 76 },
        { 2455, 926, 352, 76 },
        { 2459, 926, 376, 76 },
        { 2279, 926, 400, 76 },
        { 2452, 926, 438, 76 },
        { 2456, 926, 460, 76 },
        { 2460, 926, 482, 76 },
        { 2280, 926, 504, 76 },
        { 2453, 926, 538, 76 },
        { 2457, 926, 560, 76 },
        { 2461, 926, 582, 76 },
        { 2281, 926, 604, 76 },
        { 2511, 650, 616, 40 },
        { 2492, 710, 616, 40 },
        { 2575, 760, 616, 130 },
        { 2423, 530, 642, 120 },
        { 1087, 656, 642, 120 },
        { 2355, 860, 642, 142 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Character ItemInfo", { 1012, 672 }, controls, spots);
    return layout;
}
// The same class is registered under both ids; GetDialogId tells later which of the two windows is
// open.
REGISTER_DIALOG(cltDevCharItemInfo, cltDevCharItemInfo::kId, cltDevCharItemInfo::kLanguageId);

// Loading and saving both ask here, so an edited set goes back to where it was read from.
std::u16string cltDevCharItemInfo::GetPath() const
{
    return GetDialogId() == kLanguageId ? std::u16string(LanguagePath(u"CharInfo/CharItemInfo"))
                                        : u"CharInfo/CharItemInfo";
}

// The order counts: ChooseType needs the types filled, and ChooseRoot lists monsters out of
// `drops`, so it must come after the load.
void cltDevCharItemInfo::OnOpen()
{
    monsters->SetMultiSelect(true);
    targetList->SetMultiSelect(true);
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    ChooseType();
    // Rates are in hundredths of a percent, so 100 is 1%.
    PutNumber(*rate, 100);
    for (CDUIEditBox* const box : { minCount, maxCount, kindMin, kindMax })
        PutNumber(*box, 1);
    PutNumber(*percent, 100);
    positions->RemoveAllItems();
    // The slot is stored as the row's value, for ChoosePosition and AddEntry to read. A slot
    // without a name is not offered.
    for (const Position& position : kPositions)
        if (const char16_t* const name = pclLogic->GetItemManager().GetEquipSlotName(position.slot))
            positions->AddTextItem(name, position.slot);
    // Only the window of the own language can mark a list as unused; in the other one the ticks
    // merely show the state.
    for (CDUICheckBox* const tick : unusedTicks)
        tick->SetEnabled(GetDialogId() == kLanguageId);
    orders[0]->SetChecked(true);
    statSets[0]->SetChecked(true);
    // The count before adding becomes the value, giving 0, 1 and 2. These must match kMonsters,
    // kMaps and kThings of Root, so the words cannot be reordered alone.
    roots->RemoveAllItems();
    for (const char16_t* const root : { u"Monster", u"Map", u"Item" })
        roots->AddTextItem(root, roots->GetCount());
    // The message appears only when the load succeeds; otherwise the text that ChooseType left
    // stays.
    if (drops.Load(GetPath()))
        explanation->SetText(GameMasterText(288).Get());
    // Must precede any ShowLists, which looks up the names of groups in this table.
    LoadGroups();
    stats.Load();
    ChooseRoot();
    ListTargets();
}

// --- Showing ---------------------------------------------------------------------------------------------------------

void cltDevCharItemInfo::ShowMonster()
{
    // With several monsters chosen, the last one is shown, though edits go to all of them. With
    // none chosen, `shown` and `shownStats` keep their kinds.
    const std::vector<int32_t> chosen = GetChosenMonsters();
    if (!chosen.empty())
    {
        shownStats = chosen.back();
        ShowLists(shownStats);
    }
    ShowStats();
}

// Also serves ShowTarget and the redraw after each edit. A kind without a record changes nothing,
// neither `shown` nor the lists on screen.
void cltDevCharItemInfo::ShowLists(int32_t kind)
{
    const MonsterDrops* const record = drops.Get(kind);
    if (!record)
        return;
    shown = kind;
    const cltItemManagerClient& manager = pclLogic->GetItemManager();
    PutNumber(*kindMin, record->min);
    PutNumber(*kindMax, record->max);
    for (int32_t list = 0; list < MonsterDropTable::kLists; list++)
    {
        lists[list]->RemoveAllItems();
        unusedTicks[list]->SetChecked(drops.IsUnused(kind, List(list)));
    }
    // The row's value is the index in the array, not the row number, since empty places are
    // skipped. With only items[0] and items[2] filled, the second row carries 2, and ShowEntry and
    // ReplaceEntry index the array with it.
    for (int64_t i = 0; i < cltCharItemInfo::kItems; i++)
        if (const DropEntry& drop = record->lists.items[i]; drop.unique > 0)
            AddRow(*lists[MonsterDropTable::kItems], DescribeDrop(drop), i);
    for (int64_t i = 0; i < cltCharItemInfo::kExtras; i++)
        if (const cltCharItemInfo::Extra& extra = record->lists.extras[i]; extra.drop.unique > 0)
            AddRow(*lists[MonsterDropTable::kQuestItems],
                DescribeDrop(extra.drop) + Format(u" Q:%d M:%d", extra.quest, extra.maxItems), i);
    // A pair whose group the table does not know gets no row. The rate is divided by 100 for
    // display: 250 reads 2.50%.
    for (int64_t i = 0; i < cltCharItemInfo::kGroups; i++)
        if (const MonsterItemGroup* const group = groups.Get(record->lists.groups[i].group))
            AddRow(*lists[MonsterDropTable::kGroups],
                Format(
                    u"%s [Rate:%3.2f%%]", GroupItemTable::NameOf(*group), double(record->lists.groups[i].rate) / 100),
                i);
    // Slot 0 is a real place to wear something, so a used row is told by a slot of at least 0, not
    // by one above 0.
    for (int64_t i = 0; i < cltCharItemInfo::kEquipments; i++)
        if (const cltCharItemInfo::Equipment& worn = record->lists.equipments[i]; worn.slot >= 0)
            AddRow(*lists[MonsterDropTable::kEquipment],
                Format(u"%s - %s", manager.GetEquipSlotName(worn.slot), ItemName({ worn.unique })), i);
    if (const cltKindInfo* const info = FindKindInfo(kind))
        explanation->SetText(GameMasterText(448).WithValues(FindKindName(kind), info->GetLevel(), u""));
}

// The item list holds one type at a time, so the type has to be selected and its items filled in
// before the item itself can be found.
void cltDevCharItemInfo::SelectItem(int32_t unique)
{
    SelectByValue(*types, int32_t(pclLogic->GetItemManager().GetItemTypeIndex(unique)));
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    SelectByValue(*items, unique);
    Explain();
}

// Puts the selected entry into the same boxes that AddEntry reads, so one can alter a value and
// press Change.
void cltDevCharItemInfo::ShowEntry(int32_t list)
{
    const MonsterDrops* const record = drops.Get(shown);
    // A negative value means that no row is selected.
    const auto entry = ChosenValue(*lists[list]);
    if (!record || entry < 0)
        return;
    const auto showDrop = [&](const DropEntry& drop)
    {
        SelectItem(drop.unique);
        PutNumber(*rate, drop.rate);
        PutNumber(*minCount, drop.min);
        PutNumber(*maxCount, drop.max);
    };
    // Cleared for every list, so that the numbers of a quest item chosen earlier do not linger
    // beside another entry.
    quest->ClearText();
    questMax->ClearText();
    if (list == MonsterDropTable::kItems)
        showDrop(record->lists.items[entry]);
    else if (list == MonsterDropTable::kQuestItems)
    {
        showDrop(record->lists.extras[entry].drop);
        PutNumber(*quest, record->lists.extras[entry].quest);
        PutNumber(*questMax, record->lists.extras[entry].maxItems);
    }
    else if (list == MonsterDropTable::kGroups)
    {
        SelectByValue(*groupNames, record->lists.groups[entry].group);
        PutNumber(*groupRate, record->lists.groups[entry].rate);
    }
    else
    {
        SelectItem(record->lists.equipments[entry].unique);
        SelectByValue(*positions, record->lists.equipments[entry].slot);
        // The stored rank includes kPlainGrade; the box shows it without, and AddEntry adds it
        // again.
        PutNumber(*rank, record->lists.equipments[entry].rank - kPlainGrade);
    }
}

// The items depend on the type, so they are refilled before Explain reads which one is selected.
void cltDevCharItemInfo::ChooseType()
{
    FillItemsOfType(*items, ItemClass(ChosenValue(*types)));
    Explain();
}

// Goes from the slot to its type and then refills the items: slot 13 selects type 50. A slot that
// the table lacks, or no choice at all, leaves type and items alone.
void cltDevCharItemInfo::ChoosePosition()
{
    const auto position = std::ranges::find(kPositions, int32_t(ChosenValue(*positions)), &Position::slot);
    if (position == std::end(kPositions))
        return;
    SelectByValue(*types, position->type);
    ChooseType();
}

// With no item selected the fallback 0 fails the test, and the text shown before remains. It
// remains too when no explanation can be made.
void cltDevCharItemInfo::Explain()
{
    char16_t text[1024];
    if (const auto item = int32_t(ChosenValue(*items, 0));
        item > 0 && pclLogic->GetItemManager().MakeExplanationOfUnique({ item }, text, std::size(text)))
        explanation->SetText(text);
}

// --- Editing: each button for all monsters that are chosen -----------------------------------------------------------

bool cltDevCharItemInfo::AddEntry(int32_t kind, List list)
{
    // The kind must have a record, which holds for monsters in the list, as they come from
    // `drops`. Returns false when the input is refused; ChangeEntry relies on that to restore the
    // old entry. The limits are 100% for a rate, 0.10% as the least for a quest item, and 100
    // pieces.
    constexpr int32_t highestRate = 10'000, minQuestRate = 10, mostItems = 100;
    cltCharItemInfo& record = drops.Get(kind)->lists;
    const int32_t unique = int32_t(ChosenValue(*items, 0));
    // Too much is cut down but zero is refused further on: 150 becomes 100, while 0 adds nothing.
    const int32_t min = std::min(NumberIn(*minCount), mostItems), max = std::min(NumberIn(*maxCount), mostItems);
    // 12000 becomes 10000. A quest item with a rate of 5 is not raised to the minimum but refused
    // below.
    const int32_t chance = std::clamp(NumberIn(*rate), 0, highestRate);
    switch (list)
    {
        case MonsterDropTable::kItems:
            // The row takes the maximum before the minimum.
            return unique > 0 && min > 0 && max > 0 && record.AddItemRow(unique, chance, max, min);
        case MonsterDropTable::kQuestItems:
            return unique > 0 && min > 0 && max > 0 && chance >= minQuestRate && NumberIn(*quest) >= 0 &&
                   NumberIn(*questMax) >= 0 &&
                   record.AddExtraRow(unique, chance, max, min, NumberIn(*quest), NumberIn(*questMax));
        // A group needs a name to be added, although LoadGroups offers the nameless ones too.
        case MonsterDropTable::kGroups:
        {
            const auto group = int32_t(ChosenValue(*groupNames));
            return groups.Get(group) && !groups.Get(group)->name.empty() &&
                   record.AddGroupPair(group, NumberIn(*groupRate));
        }
        // Equipment has no rate or count. A typed rank of 0 is stored as kPlainGrade itself.
        default:
            return NumberIn(*rank) >= 0 &&
                   record.AddEquipment(int32_t(ChosenValue(*positions)), unique, NumberIn(*rank) + kPlainGrade);
    }
}

// Closes the gap at `from`, which must be a valid index, and keeps the order: A, B, C, empty with
// `from` 1 becomes A, C, empty, empty.
template <class Entries>
static void MoveUp(Entries& entries, int32_t from)
{
    // The ranges overlap, which std::copy permits here because the target begins before the
    // source.
    std::copy(entries + from + 1, std::end(entries), entries + from);
    // Without this the last entry would stand there twice when the array was full.
    std::end(entries)[-1] = {};
}

// `entry` is an index in the array. Later entries may move, so the values of the rows on screen
// are stale until ShowLists runs again.
void cltDevCharItemInfo::RemoveEntry(int32_t kind, List list, int32_t entry)
{
    cltCharItemInfo& record = drops.Get(kind)->lists;
    switch (list)
    {
        case MonsterDropTable::kItems: return MoveUp(record.items, entry);
        case MonsterDropTable::kQuestItems: return MoveUp(record.extras, entry);
        case MonsterDropTable::kGroups: return void(record.RemoveGroupPair(entry));
        default: return void(record.RemoveEquipment(entry));
    }
}

// A refusal for one monster is ignored and the others still get the entry. The redraw is of
// `shown`, which may be a target and so not among the monsters edited.
void cltDevCharItemInfo::SetEntry(int32_t list)
{
    for (const int32_t kind : GetChosenMonsters())
        AddEntry(kind, List(list));
    ShowLists(shown);
}

// What it is: the item, the group, or the item and where it is worn.
static std::pair<int32_t, int32_t> EntryOf(const cltCharItemInfo& record, int32_t list, int64_t entry)
{
    switch (list)
    {
        // Rate and counts are left out, so the same item is found in another monster even if it
        // drops there at a different rate.
        case MonsterDropTable::kItems: return { record.items[entry].unique, 0 };
        case MonsterDropTable::kQuestItems: return { record.extras[entry].drop.unique, 0 };
        case MonsterDropTable::kGroups: return { record.groups[entry].group, 0 };
        // The slot belongs to the identity because one item may be worn in two places, such as
        // slots 11 and 12, which take the same type.
        default: return { record.equipments[entry].unique, record.equipments[entry].slot };
    }
}

// From all that are chosen, what is chosen of the shown one's. Where `keep` answers true, a monster has it as before.
template <class Keep>
void cltDevCharItemInfo::ReplaceEntry(int32_t list, Keep keep)
{
    // Indexed by the list's number, so the order must stay that of the lists.
    constexpr int32_t counts[] = { cltCharItemInfo::kItems, cltCharItemInfo::kExtras, cltCharItemInfo::kGroups,
        cltCharItemInfo::kEquipments };
    const auto chosen = ChosenValue(*lists[list]);
    if (chosen < 0 || !drops.Get(shown))
        return;
    // Taken as a copy before the loop, since the shown monster may be among those edited and its
    // entry may be gone after its turn.
    const auto wanted = EntryOf(drops.Get(shown)->lists, list, chosen);
    for (const int32_t kind : GetChosenMonsters())
    {
        cltCharItemInfo& record = drops.Get(kind)->lists;
        // The whole record is copied, so a restore brings back the entry at its old place along
        // with all that moved up.
        const cltCharItemInfo before = record;
        int32_t entry = 0;
        // Finds the first match; if there is none, `entry` ends at the count and nothing is
        // removed.
        while (entry < counts[list] && EntryOf(record, list, entry) != wanted)
            entry++;
        if (entry < counts[list])
            RemoveEntry(kind, List(list), entry);
        // `keep` is called after the removal, so a changed entry finds room even in a full list.
        // It is called as well where nothing matched, so Change adds the entry to a monster that
        // lacked it.
        if (keep(kind))
            record = before;
    }
    ShowLists(shown);
}

// Never asks for the old record back, so each removal stands.
void cltDevCharItemInfo::DeleteEntry(int32_t list)
{
    ReplaceEntry(list, [](int32_t) { return false; });
}

// Adds the entry from the boxes and keeps the old record if that is refused. With an item count of
// 0, for instance, the monster ends as it was.
void cltDevCharItemInfo::ChangeEntry(int32_t list)
{
    ReplaceEntry(list, [&](int32_t kind) { return !AddEntry(kind, List(list)); });
}

// Unlike Set, Change and Del, this touches the shown monster alone.
void cltDevCharItemInfo::SetUnused(int32_t list)
{
    if (drops.Get(shown))
        drops.SetUnused(shown, List(list), unusedTicks[list]->IsChecked());
}

// Also for the shown monster alone. Both numbers are capped at 100, and if either is below 1
// neither is stored.
void cltDevCharItemInfo::SetCounts()
{
    constexpr int32_t highest = 100;
    MonsterDrops* const record = drops.Get(shown);
    const int32_t from = std::min(NumberIn(*kindMin), highest), to = std::min(NumberIn(*kindMax), highest);
    if (!record || from < 1 || to < 1)
        return;
    record->min = from;
    record->max = to;
}

// --- Groups and files ------------------------------------------------------------------------------------------------

void cltDevCharItemInfo::LoadGroups()
{
    // Runs on opening and again on the Load GroupInfo button. The rows already in the drop lists
    // keep their old group names until ShowLists next runs.
    groups.Load(GroupItemTable::Form::Binary);
    groupNames->RemoveAllItems();
    // Every group is listed with its index as the value, which is the number that AddEntry stores
    // in the pair.
    for (int32_t i = 0; i < GroupItemTable::kGroups; i++)
        groupNames->AddTextItem(GroupItemTable::NameOf(*groups.Get(i)), i);
}

void cltDevCharItemInfo::OpenGroups()
{
    constexpr int32_t groupTool = 10;
    pclLogic->OpenDevTool(groupTool);
}

void cltDevCharItemInfo::SaveDrops()
{
    // Asks whether to write the ndt and dat files; the saving is in the callback, not in this
    // call. The groups are handed over with the path, and the message is set only on success.
    Ask(Words(u"알림"), u"ndt파일과 dat파일로 출력 하시겠습니까?",
        [this]
        {
            if (drops.Save(GetPath(), groups))
                explanation->SetText(GameMasterText(290).Get());
        });
}
