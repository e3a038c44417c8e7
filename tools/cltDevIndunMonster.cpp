/*
 * Composes sets of monsters and places them in instance dungeons. TakeSet picks up a set from the
 * pool, from a dungeon or from a place; the slots are then changed in a working copy, which is
 * stored back into the pool or the dungeon. What gets placed is the set as last taken or stored,
 * not the working copy. Places refer to the sets of their dungeon by index, so deleting a set has
 * to renumber them. The pool is written to its file on every change, a dungeon only by SaveFile.
 */
#include "tools/cltDevIndunMonster.h"

#include "dialogs/community/cltChatManager.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/world/ToolText.h"
#include "game/world/cltMapManager.h"
#include "platform/Prompt.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

// The order is part of the logic: 0 is the drop, and any other position n is worn place n - 1.
// Helmet is 3 and so goes to worn[2].
static constexpr const char16_t* kPositions[] = { u"DropItem", u"Weapon1", u"Weapon2", u"Helmet", u"Armor", u"Pants",
    u"Glove", u"Boots", u"HairDM", u"FaceDM", u"BodyDM", u"Neck", u"Ring1", u"Ring2", u"Charm", u"Ride" };

const PlannedLayout& cltDevIndunMonster::Layout() const
{
    using D = cltDevIndunMonster;
    static constexpr ControlBinding controls[] = {
        Bind<&D::poolList>(2202, u"몬스터 풀", Change<&D::ChoosePoolSet>),
        Bind<&D::poolCount>(2373, u""),
        Unnamed<CDUIButton>(1087, u"선택삭제", Click<&D::DeletePoolSet>),
        Unnamed<CDUIButton>(2093, u"풀에저장", Click<&D::StoreInPool>),
        Bind<&D::dungeonList>(2364, u"인던 파일 리스트", Change<&D::ChooseDungeon>),
        Bind<&D::setList>(2358, u"현재 인던 몬스터 정보", Change<&D::ChooseDungeonSet>),
        Bind<&D::setCount>(1607, u""),
        Unnamed<CDUIButton>(1085, u"선택삭제", Click<&D::DeleteDungeonSet>),
        Unnamed<CDUIButton>(2359, u"인던에넣기", Click<&D::StoreInDungeon>),

        Bind<&D::kinds>(2316, u"몬스터종류"),
        Bind<&D::level>(1605, u"몬스터레벨", kDigits),
        Bind<&D::types>(2360, u"종류", Change<&D::ChooseType>),
        Bind<&D::items>(2361, u"아이템"),
        Bind<&D::ranks>(2362, u"랭크"),
        Bind<&D::count>(1290, u"수량", kDigits),
        Bind<&D::positions>(2489, u""),
        Unnamed<CDUIButton>(2490, u"로 담기", Click<&D::SetItem>),
        Bind<&D::slots>(2363, u"몬스터목록"),
        Unnamed<CDUIButton>(1088, u"목록추가", Click<&D::AddMonster>),
        Unnamed<CDUIButton>(1089, u"목록삭제", Click<&D::RemoveMonster>),
        Unnamed<CDUIButton>(2374, u"목록초기화", Click<&D::ClearSet>),
        Bind<&D::major>(1606, u"대표"),
        Unnamed<CDUIButton>(2371, u"지정", Click<&D::SetMajor>),
        Bind<&D::details>(2366, u"선택된 몬스터 정보"),

        Bind<&D::unique>(1612, u"인던유니크", kDigits),
        Bind<&D::x>(1608, u"X 좌표", kDigits),
        Bind<&D::y>(1609, u"Y 좌표", kDigits),
        Bind<&D::radius>(1610, u"범위", kDigits),
        Bind<&D::turnBased>(2267, u"Use TBS Battle"),
        Bind<&D::boss>(2269, u"BossMonster"),
        Unnamed<CDUIButton>(1164, u"인던에 배치", Click<&D::PutIntoDungeon>),
        Bind<&D::placeList>(2365, u"배치된 몬스터들", Change<&D::ChoosePlace>),
        Bind<&D::placeCount>(1611, u""),
        Unnamed<CDUIButton>(2369, u"선택 삭제", Click<&D::DeletePlace>),
        Bind<&D::goes>(2268, u"배치 위치로 이동"),
        Bind<&D::fileName>(2370, u""),
        Unnamed<CDUIButton>(2094, u"파일로 저장", Click<&D::SaveFile>),
        On<&D::Hide>(kCloseButton),
    };
    // Same ids as above, in the same three blocks: pool and dungeon on the left, the edited set in
    // the middle, placing on the right.
    static constexpr ControlSpot spots[] = {
        { 2202, 10, 52, 190, 230 },
        { 2373, 10, 288, 40, 20, true },
        { 1087, 54, 288, 70 },
        { 2093, 130, 288, 70 },
        { 2364, 10, 332, 190, 130 },
        { 2358, 10, 486, 190, 120 },
        { 1607, 10, 612, 40, 20, true },
        { 1085, 54, 612, 70 },
        { 2359, 130, 612, 70 },

        { 2316, 290, 34, 230 },
        { 1605, 290, 60, 60 },
        { 2360, 290, 86, 230 },
        { 2361, 290, 112, 230 },
        { 2362, 290, 138, 60 },
        { 1290, 420, 138, 100 },
        { 2489, 290, 164, 120 },
        { 2490, 416, 164, 104 },
        { 2363, 212, 208, 308, 170 },
        { 1088, 212, 384, 98 },
        { 1089, 316, 384, 98 },
        { 2374, 420, 384, 100 },
        { 1606, 290, 410, 40, 20, true },
        { 2371, 336, 410, 74 },
        { 2366, 212, 456, 308, 176, true },

        { 1612, 620, 34, 80 },
        { 1608, 620, 60, 80 },
        { 1609, 780, 60, 80 },
        { 1610, 620, 86, 80 },
        { 2267, 540, 112, 150 },
        { 2269, 700, 112, 150 },
        { 1164, 540, 138, 320 },
        { 2365, 540, 186, 320, 330 },
        { 1611, 540, 522, 40, 20, true },
        { 2369, 584, 522, 90 },
        { 2268, 690, 522, 170 },
        { 2370, 540, 612, 200 },
        { 2094, 746, 612, 114 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"인스턴스 던전용 몬스터 툴", { 870, 642 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevIndunMonster, cltDevIndunMonster::kId);

void cltDevIndunMonster::OnOpen()
{
    // Quest characters can be put into a set as well as monsters.
    FillKinds(*kinds, uint64_t(KindFlag::MONSTER | KindFlag::QUESTNPC));
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    // Needs the types that were just filled in.
    ChooseType();
    FillRanks(*ranks);
    SelectByValue(*ranks, kPlainGrade);
    // Emptied first, as the window can be opened again. The count before adding serves as value,
    // so the values run from 0 in the order of kPositions.
    positions->RemoveAllItems();
    for (const char16_t* const position : kPositions)
        positions->AddTextItem(position, positions->GetCount());
    // Opening starts afresh: the edited set and all changes to dungeons that were not saved are
    // dropped.
    edited = taken = {};
    pool.Load();
    dungeonList->RemoveAllItems();
    dungeons.clear();
    // Without the list of files there are simply no dungeons to choose.
    const auto lines = ReadToolText(u"Indun\\IndunFileList.txt");
    for (const std::u16string& name : lines ? ReadToolList(*lines) : std::vector<std::u16string>())
    {
        // The size before adding is the index of the dungeon that comes next. It is added whether
        // or not its file loads, so that rows and dungeons keep matching.
        AddRow(*dungeonList, name, int64_t(dungeons.size()));
        dungeons.emplace_back().Load(name);
    }
    ListPool();
    ListSlots();
    ChooseDungeon();
}

// --- Lists -----------------------------------------------------------------------------------------------------------

IndunDungeon* cltDevIndunMonster::GetDungeon()
{
    // Null when none is chosen. The pointer stays good while the window is in use, since only
    // OnOpen changes the number of dungeons.
    const auto chosen = ChosenValue(*dungeonList);
    return chosen < 0 ? nullptr : &dungeons[size_t(chosen)];
}

// Gives the leader's name, the number of monsters and the leader's level, as in "Name(3) Lv25". A
// leader outside the slots shows level 0.
static std::u16string DescribeSet(const IndunMonsterSet& set)
{
    return Format(u"%s(%d) Lv%d", FindKindName(set.GetMajorKind()), set.count,
        set.major < IndunMonsterSet::kSlots ? set.levels[set.major] : 0);
}

static const std::u16string& NameOf(const IndunItemSlot& item) { return ItemName({ item.unique }); }

void cltDevIndunMonster::ListPool()
{
    const ListRefill refill(*poolList);
    for (size_t i = 0; i < pool.sets.size(); i++)
        AddRow(*poolList, DescribeSet(pool.sets[i]), int64_t(i));
    PutNumber(*poolCount, int64_t(pool.sets.size()));
}

void cltDevIndunMonster::ListSets()
{
    const ListRefill refill(*setList);
    const IndunDungeon* const dungeon = GetDungeon();
    // Without a dungeon the list is emptied and the count shows 0.
    const size_t sets = dungeon ? dungeon->sets.size() : 0;
    for (size_t i = 0; i < sets; i++)
        AddRow(*setList, DescribeSet(dungeon->sets[i]), int64_t(i));
    PutNumber(*setCount, int64_t(sets));
}

void cltDevIndunMonster::ListPlaces()
{
    const ListRefill refill(*placeList);
    const IndunDungeon* const dungeon = GetDungeon();
    const size_t places = dungeon ? dungeon->places.size() : 0;
    for (size_t i = 0; i < places; i++)
    {
        const IndunMonsterPlace& place = dungeon->places[i];
        // A place whose set does not exist gets no row, so ChoosePlace can use the set's index
        // unchecked. The others keep their own index as value, and the count below includes the
        // ones left out.
        if (place.set < 0 || size_t(place.set) >= dungeon->sets.size())
            continue;
        const IndunMonsterSet& set = dungeon->sets[size_t(place.set)];
        // Only the leader's drop is shown, not those of the whole set.
        const IndunItemSlot drop = set.major < IndunMonsterSet::kSlots ? set.drops[set.major] : IndunItemSlot();
        // A row reads like "4 Name(3) Lv25 [노템] [120,80] [TBS]", where 노템 stands for a leader
        // without a drop.
        AddRow(*placeList,
            Format(u"%d %s [%s] [%d,%d]%s%s", i, DescribeSet(set),
                drop.unique > 0 ? Format(u"%s-%d개-%d랭크", NameOf(drop), drop.count, drop.grade) : u"노템", place.x,
                place.y, place.isTurnBased ? u" [TBS]" : u"", place.isBoss ? u" [BOSS]" : u""),
            int64_t(i));
    }
    PutNumber(*placeCount, int64_t(places));
}

// Describes one slot; each worn item is added after the text given as between, a blank in the list
// and a new line in the details.
static std::u16string DescribeSlot(const IndunMonsterSet& set, int32_t slot, std::u16string_view between)
{
    if (set.kinds[slot] <= 0)
        return Format(u"%d %s", slot, GameMasterText(296).Get());
    const IndunItemSlot& drop = set.drops[slot];
    // One text is for a monster with a drop, the other for one without.
    std::u16string text =
        GameMasterText(drop.unique > 0 ? 292 : 293)
            .With(u"$index", slot, u"monstername", FindKindName(set.kinds[slot]), u"$level", int32_t(set.levels[slot]),
                u"itemname", NameOf(drop).c_str(), u"$itemnum", int32_t(drop.count), u"$itemrank", int32_t(drop.grade));
    // Worn place i has its name at i + 1, because the first name is that of the drop.
    for (int32_t i = 0; i < IndunMonsterSet::kWorn; i++)
        if (const IndunItemSlot& worn = set.worn[slot][i]; worn.unique > 0)
            text += std::u16string(between) + Format(u"%s:%s(%d)", kPositions[i + 1], NameOf(worn), worn.grade);
    return text;
}

void cltDevIndunMonster::ListSlots()
{
    const ListRefill refill(*slots);
    // Empty slots are listed too, so one can be chosen to put a monster in.
    for (int32_t i = 0; i < IndunMonsterSet::kSlots; i++)
        AddRow(*slots, DescribeSlot(edited, i, u" "), i);
    PutNumber(*major, edited.major);
}

void cltDevIndunMonster::ChooseDungeon()
{
    setList->ClearSelection(); // that was another one's
    placeList->ClearSelection();
    const IndunDungeon* const dungeon = GetDungeon();
    // Offers the dungeon's own file name for saving; it can be changed before SaveFile.
    if (const CDUIListBoxItem* const row = dungeonList->GetSelectedItem())
        fileName->SetText(row->columns[0].text);
    PutNumber(*unique, dungeon ? dungeon->unique : 0);
    ListSets();
    ListPlaces();
}

void cltDevIndunMonster::ChoosePoolSet()
{
    // Comes from no place, so an empty one is passed on.
    if (const auto chosen = ChosenValue(*poolList); chosen >= 0)
        TakeSet(pool.sets[size_t(chosen)], {});
}

void cltDevIndunMonster::ChooseDungeonSet()
{
    // ListSets makes rows only for a chosen dungeon, so there is one here.
    if (const auto chosen = ChosenValue(*setList); chosen >= 0)
        TakeSet(GetDungeon()->sets[size_t(chosen)], {});
}

void cltDevIndunMonster::ChoosePlace()
{
    const auto chosen = ChosenValue(*placeList);
    if (chosen < 0)
        return;
    const IndunDungeon& dungeon = *GetDungeon();
    const IndunMonsterPlace place = dungeon.places[size_t(chosen)];
    TakeSet(dungeon.sets[size_t(place.set)], place);
    if (goes->IsChecked())
        GoTo(place);
}

// Every way of picking up a set ends here, and so does storing one. It brings the slots, the
// details and the fields for placing in line with the set.
void cltDevIndunMonster::TakeSet(const IndunMonsterSet& set, const IndunMonsterPlace& place)
{
    // Both start equal. Changes go to edited only, while taken stays what PutIntoDungeon will
    // place.
    edited = taken = set;
    // Decides whether PutIntoDungeon may overwrite the chosen place or has to add a new one.
    isOfPlace = place.set >= 0;
    ListSlots();
    std::u16string text;
    // The leader comes first under its own heading and appears again among the slots below.
    if (set.major < IndunMonsterSet::kSlots)
        text = u"[대표 몬스터]\r\n" + DescribeSlot(set, set.major, u"\r\n  -") + u"\r\n\r\n";
    for (int32_t i = 0; i < IndunMonsterSet::kSlots; i++)
        text += DescribeSlot(set, i, u"\r\n  -") + u"\r\n";
    details->SetText(text);
    // A set without a place leaves the typed coordinates alone, so several sets can be put at the
    // same spot. The two marks below are set in either case.
    if (isOfPlace)
    {
        PutNumber(*x, place.x);
        PutNumber(*y, place.y);
        PutNumber(*radius, place.radius);
    }
    turnBased->SetChecked(place.isTurnBased);
    boss->SetChecked(place.isBoss);
}

// As if the game master had typed it.
void cltDevIndunMonster::GoTo(const IndunMonsterPlace& place) const
{
    constexpr uint16_t command = 1;
    const cltCharClient* const self = FindOwnChar();
    // -1 while there is no own character.
    const int32_t map = self ? self->GetMapIndex() : -1;
    // Goes only if the character already stands on a map of the typed dungeon, since the
    // coordinates mean nothing elsewhere. On map 12 a place at 340, 95 gives "/wmn 0 12 340 95".
    if (self && pclLogic->GetMapManager().GetIndunKind(map) == NumberIn(*unique))
        pclClient->GetChatManager().Push(
            command, Format(u"/wmn 0 %d %d %d", map, place.x, place.y).c_str(), 1, pclClient->IsGameMaster());
}

// --- The set that is edited ------------------------------------------------------------------------------------------

void cltDevIndunMonster::ChooseType() { FillItemsOfType(*items, ItemClass(ChosenValue(*types))); }

// Reads the chosen item with its count and rank. Without an item, or with a count below 1, the
// result is empty, which callers take as no item.
IndunItemSlot cltDevIndunMonster::ReadItem()
{
    constexpr int32_t mostPlain = 100, maxGraded = 1;
    const auto thing = int32_t(ChosenValue(*items, 0));
    if (thing < 1)
        return {};
    // Items without a grade may come in up to 100, graded ones only singly.
    const bool isPlain = pclLogic->GetItemManager().IsWithoutGrade(thing);
    const int32_t max = isPlain ? mostPlain : maxGraded;
    // Too large a count is corrected in the box and not refused: 250 plain items become 100. The
    // lines below read the box again and so get the corrected number.
    if (NumberIn(*count) > max)
    {
        Note(u"cltDevIndunMonster::AddMonInOne", isPlain ? u"Max Item Num <= 100 !!" : u"This Item Num == 1 !!");
        PutNumber(*count, max);
    }
    if (NumberIn(*count) < 1)
        return {};
    // An item without a grade gets the plain one, whatever rank is chosen.
    return { .unique = int16_t(thing),
        .count = int16_t(NumberIn(*count)),
        .grade = isPlain ? uint8_t(kPlainGrade) : uint8_t(ChosenValue(*ranks, kPlainGrade)) };
}

void cltDevIndunMonster::AddMonster()
{
    constexpr char16_t operation[] = u"cltDevIndunMonster::AddMonInOne";
    constexpr int32_t highestLevel = 199;
    const int32_t slot = GetSlot(), kind = int32_t(ChosenValue(*kinds)), wanted = NumberIn(*level);
    // The checks come before any change, so a refused monster leaves the slot as it was.
    if (slot < 0)
        return Note(operation, u"First, Select below list to Add Mon!");
    if (!FindKindInfo(kind))
        return Note(operation, u"Select Monster Kind In Combo!");
    if (wanted < 1 || wanted > highestLevel)
        return Note(operation, u"Invalid Level!");
    // Without an item this clears the slot's former drop.
    edited.drops[slot] = ReadItem();
    edited.kinds[slot] = kind;
    edited.levels[slot] = uint16_t(wanted);
    // Counted anew and not raised by one, as the slot may have held a monster already.
    edited.count = uint8_t(std::ranges::count_if(edited.kinds, [](int32_t each) { return each > 0; }));
    ListSlots();
}

void cltDevIndunMonster::SetItem()
{
    constexpr char16_t operation[] = u"cltDevIndunMonster::SetEquipInven";
    const int32_t slot = GetSlot();
    const auto position = int32_t(ChosenValue(*positions));
    // An item needs a monster to carry it, so an empty slot is refused.
    if (slot < 0 || edited.kinds[slot] <= 0)
        return Note(operation, u"Empty Monster!");
    if (position < 0)
        return Note(operation, u"Overflow Equip Item Index!");
    const IndunItemSlot item = ReadItem();
    // Slot, position and item are captured by value: when the question below is answered, they are
    // still those of the click, even if the selection has changed.
    const auto put = [this, slot, position, item]
    {
        (position == 0 ? edited.drops[slot] : edited.worn[slot][position - 1]) = item;
        ListSlots();
    };
    // No item means emptying the position, which is done only after asking.
    if (item.unique < 1)
        return Ask(Words(u"Yes or No"), u"Do you init itemdata?", put);
    cltItem thing;
    thing.SetNew(item.unique);
    // The drop can be anything. Only worn places are checked, and these count from 0 without the
    // drop.
    if (position > 0 && !pclLogic->GetItemManager().IsEquipableAt(&thing, position - 1))
        return Note(operation, u"Can not Equip Item!");
    put();
}

void cltDevIndunMonster::RemoveMonster()
{
    const int32_t slot = GetSlot();
    if (slot < 0)
        return;
    edited.kinds[slot] = 0;
    edited.levels[slot] = 0;
    edited.drops[slot] = {};
    // The lead falls back to slot 0, whichever slot was emptied, so another leader has to be named
    // again with SetMajor.
    edited.major = 0;
    edited.count = uint8_t(std::ranges::count_if(edited.kinds, [](int32_t each) { return each > 0; }));
    ListSlots();
}

void cltDevIndunMonster::ClearSet()
{
    // Only the working copy is emptied; the set last taken can still be placed.
    edited = {};
    ListSlots();
}

void cltDevIndunMonster::SetMajor()
{
    const int32_t slot = GetSlot();
    // Only a slot with a monster can lead.
    if (slot < 0 || edited.kinds[slot] <= 0)
        return Note(u"cltDevIndunMonster::SetMajorNum", u"Empty Monster!");
    edited.major = uint8_t(slot);
    ListSlots();
}

// --- Keeping it ------------------------------------------------------------------------------------------------------

bool cltDevIndunMonster::MayStore(const std::vector<IndunMonsterSet>& sets, size_t max, const char16_t* operation) const
{
    // Only the first fault that applies is told. A duplicate is a set that equals a stored one as
    // a whole, so the same monsters with another leader count as a different set.
    const char16_t* const fault = !FindKindInfo(edited.GetMajorKind())   ? u"Invalid major monster!"
                                  : sets.size() >= max                   ? u"Indun Monster Full!"
                                  : std::ranges::count(sets, edited) > 0 ? u"Duplicate Monster Info!!"
                                                                         : nullptr;
    if (fault)
        Note(operation, fault);
    return !fault;
}

// Either answer stores it, so nothing but an answer ends the question.
void cltDevIndunMonster::Store(std::vector<IndunMonsterSet>& sets, CDUIListBox& list, const char16_t* question)
{
    // Read before the question, so Yes replaces the row that was chosen when the button was
    // pressed.
    const auto chosen = ChosenValue(list);
    // No adds the set at the end. Yes writes over the chosen one under the same index, so in a
    // dungeon the places that refer to it get the new set.
    if (!platform::AskYesNo(question, u"Yes : Replace and No : Add New?"))
        sets.push_back(edited);
    else if (chosen >= 0)
        sets[size_t(chosen)] = edited;
    // Makes taken equal to what was edited, so it can be placed next. As it comes from no place,
    // placing it adds a new one.
    TakeSet(edited, {});
}

void cltDevIndunMonster::StoreInPool()
{
    // The pool counts as full at one set fewer than kSets.
    if (!MayStore(pool.sets, IndunMonsterPool::kSets - 1, u"cltDevIndunMonster::AddMonSetToMonPool"))
        return;
    Store(pool.sets, *poolList, u"Right Selected Monster Pool");
    // Written at once, unlike a dungeon, which waits for SaveFile.
    pool.Save();
    ListPool();
}

void cltDevIndunMonster::StoreInDungeon()
{
    constexpr char16_t operation[] = u"cltDevIndunMonster::AddMonSetToIndunHeader";
    IndunDungeon* const dungeon = GetDungeon();
    if (!dungeon)
        return Note(operation, u"First, Select Indun File in list!");
    if (!MayStore(dungeon->sets, IndunDungeon::kSets, operation))
        return;
    Store(dungeon->sets, *setList, u" Left Selected Monster Info");
    ListSets();
    // The rows of the places describe their sets, so a replaced set changes them too.
    ListPlaces();
}

void cltDevIndunMonster::PutIntoDungeon()
{
    constexpr char16_t operation[] = u"cltDevIndunMonster::PosMonToIndun";
    IndunDungeon* const dungeon = GetDungeon();
    const int32_t place[] = { NumberIn(*x), NumberIn(*y), NumberIn(*radius) };
    if (!dungeon)
        return Note(operation, u"First, Select Indun File in list!");
    if (NumberIn(*unique) < 1)
        return Note(operation, u"Invalid Indun Unique!");
    // Checks the taken set, because that is the one placed. Changes in the slots count only once
    // they are stored.
    if (!FindKindInfo(taken.GetMajorKind()))
        return Note(operation, u"Invalid major monster!");
    // The three numbers are kept in 16 bits, so anything outside 0 to 32767 is refused before the
    // casts below.
    if (std::ranges::any_of(place, [](int32_t number) { return number < 0 || number > INT16_MAX; }))
        return Note(operation, u"Invalid mapx or mapy or raidus!");
    // A dungeon that already has an equal set uses it again and does not get a second one.
    auto set = std::ranges::find(dungeon->sets, taken);
    // The chosen place is replaced only if the set was taken from a place; otherwise a new place
    // is added.
    const auto chosen = isOfPlace ? ChosenValue(*placeList) : -1;
    // Each limit counts only if something is added: full sets do not stop a known set, nor full
    // places a replacement. Both are checked before the dungeon is changed.
    if ((set == dungeon->sets.end() && dungeon->sets.size() >= IndunDungeon::kSets) ||
        (chosen < 0 && dungeon->places.size() >= IndunDungeon::kPlaces))
        return Note(operation, u"Indun Monster Full!");
    // Goes to the end, so the indices held by other places stay right.
    if (set == dungeon->sets.end())
        set = dungeon->sets.insert(set, taken);
    IndunMonsterPlace& put = chosen < 0 ? dungeon->places.emplace_back() : dungeon->places[size_t(chosen)];
    // The place keeps the index of its set: the third set of the dungeon is 2.
    put = { .set = int16_t(set - dungeon->sets.begin()),
        .x = int16_t(place[0]),
        .y = int16_t(place[1]),
        .radius = int16_t(place[2]),
        .isTurnBased = turnBased->IsChecked(),
        .isBoss = boss->IsChecked() };
    // Belongs to the dungeon as a whole, not to this place.
    dungeon->unique = NumberIn(*unique);
    ListSets();
    ListPlaces();
}

void cltDevIndunMonster::DeletePoolSet()
{
    const auto chosen = ChosenValue(*poolList);
    if (chosen < 0)
        return;
    pool.sets.erase(pool.sets.begin() + chosen);
    poolList->ClearSelection(); // nobody has chosen the next one
    pool.Save();
    ListPool();
}

void cltDevIndunMonster::DeleteDungeonSet()
{
    if (ChosenValue(*setList) < 0)
        return;
    Ask(GameMasterText(294), GameMasterText(295),
        [this]
        {
            // Dungeon and set are looked up when the answer comes, as the selection may have
            // changed since the question.
            IndunDungeon* const dungeon = GetDungeon();
            const auto chosen = ChosenValue(*setList);
            if (!dungeon || chosen < 0)
                return;
            dungeon->sets.erase(dungeon->sets.begin() + chosen);
            // Places of the deleted set go with it.
            std::erase_if(dungeon->places, [&](const IndunMonsterPlace& place) { return place.set == chosen; });
            // Later sets have moved down by one, and their places must follow. With set 2 deleted,
            // a place of set 1 stays and one of set 4 becomes 3.
            for (IndunMonsterPlace& place : dungeon->places)
                place.set = int16_t(place.set - (place.set > chosen));
            // Both lists have lost entries, so the chosen indices would now mean others.
            setList->ClearSelection();
            placeList->ClearSelection();
            ListSets();
            ListPlaces();
        });
}

void cltDevIndunMonster::DeletePlace()
{
    const auto chosen = ChosenValue(*placeList);
    if (chosen < 0)
        return;
    // Only the place goes; its set stays in the dungeon and can be placed again.
    GetDungeon()->places.erase(GetDungeon()->places.begin() + chosen);
    placeList->ClearSelection(); // or what one places next would replace the next one
    ListPlaces();
}

void cltDevIndunMonster::SaveFile()
{
    constexpr char16_t operation[] = u"cltDevIndunMonster::SaveFile";
    const IndunDungeon* const dungeon = GetDungeon();
    const std::u16string name = fileName->GetText();
    // Without a dungeon or a file name nothing is written and nothing is said.
    if (!dungeon || name.empty())
        return;
    // This is the number that was loaded or that PutIntoDungeon last set, not the one typed in the
    // box.
    if (dungeon->unique < 0)
        return Note(operation, u"Indun Unique Error!");
    // Writes the dungeon as it is in memory under the name in the box, which may differ from that
    // of the file it came from.
    Note(operation, dungeon->Save(name) ? Format(u"Success to Save [%s] File!", name) : u"Fail To Save Indun File!");
}
