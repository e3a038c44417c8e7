/*
 * Keeps what each kind below 8000 drops and wears, and converts it between an array of binary
 * records and a text table. Load collects either form in a separate array, from which Take makes
 * the compacted records, the flags of unused lists and the list of monsters. In the files a
 * negative number in a list's first entry says that the list is unused; in memory the flag says
 * it. Save checks, then writes the binary and then the text, and both writers compact again and
 * put the negative numbers back.
 */
#include "tools/MonsterDropTable.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/char/Lookups.h"
#include "platform/TextFile.h"
#include "tools/GroupItemTable.h"
#include "tools/TableHead.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kUnusedItem = -1, kUnusedGroup = -2; // in the first entry of a list that is not used

bool MonsterDropTable::Load(const std::u16string& path)
{
    Records read(kKinds);
    // A binary that can be read wins whatever its size; the text is looked for only when there is
    // none. Records and flags change first in Take, after the last way to fail.
    if (const auto bytes = platform::ReadFile(path + u".dat"))
        read = ReadBinary(*bytes);
    else if (!platform::FileExists(path + u".ndt"))
    {
        platform::ShowPrompt(u"CharItemInfo", u"CharItemInfo\ndat도 없고 ndt도 없습니다.");
        return false;
    }
    else if (!ReadText(path + u".ndt", read))
        return false;
    Take(read);
    return true;
}

MonsterDropTable::Records MonsterDropTable::ReadBinary(const std::string& bytes)
{
    struct OldDrops // with seven items
    {
        int32_t kind, min, max;
        DropEntry items[7];
        cltCharItemInfo::Extra extras[cltCharItemInfo::kExtras];
        cltCharItemInfo::Group groups[cltCharItemInfo::kGroups];
        cltCharItemInfo::Equipment equipments[cltCharItemInfo::kEquipments];
    };
    static_assert(sizeof(OldDrops) == 408);

    Records read(kKinds);
    // The length alone tells the old form: 8000 * 408 = 3264000 bytes. Other lengths count as the
    // present form, of which whole records are taken: 1300 bytes give two of 616, and the last 68
    // are ignored.
    if (bytes.size() != kKinds * sizeof(OldDrops))
    {
        std::memcpy(static_cast<void*>(read.data()), bytes.data(),
            std::min(bytes.size() / sizeof(MonsterDrops), read.size()) * sizeof(MonsterDrops));
        return read;
    }
    for (size_t i = 0; i < read.size(); i++)
    {
        OldDrops old;
        // Copied out first, because a place in a string need not be aligned for the struct.
        std::memcpy(static_cast<void*>(&old), bytes.data() + i * sizeof old, sizeof old);
        MonsterDrops& record = read[i];
        record.kind = old.kind;
        record.min = old.min;
        record.max = old.max;
        // The seven fill the front of the longer list, and the entries after them keep their
        // defaults.
        std::ranges::copy(old.items, record.lists.items);
        std::ranges::copy(old.extras, record.lists.extras);
        std::ranges::copy(old.groups, record.lists.groups);
        std::ranges::copy(old.equipments, record.lists.equipments);
    }
    return read;
}

bool MonsterDropTable::ReadText(const std::u16string& path, Records& read)
{
    int32_t kind, min, max, list, unique, rate, itemMin, itemMax, quest, maxItems, slot, rank, place;
    // Takes one row of the table from the variables above, which it sees by reference and which
    // ReadTable fills.
    const auto take = [&]
    {
        if (kind < 0 || kind >= kKinds)
            return;
        MonsterDrops& record = read[size_t(kind)];
        // A kind has one row for each entry, and all repeat these values, so the last row read
        // decides them.
        record.kind = kind;
        record.min = min;
        record.max = max;
        cltCharItemInfo& lists = record.lists;
        // The place is a cell of the file and becomes an index, so it is checked against the very
        // array it goes into. A row that does not fit adds no entry.
        const auto fits = [&](const auto& entries) { return place >= 0 && size_t(place) < std::size(entries); };
        const DropEntry drop{ .unique = unique, .rate = rate, .max = itemMax, .min = itemMin };
        if (list == kItems && fits(lists.items))
            lists.items[place] = drop;
        else if (list == kQuestItems && fits(lists.extras))
            lists.extras[place] = { quest, maxItems, drop };
        else if (list == kGroups && fits(lists.groups))
            lists.groups[place] = { unique, rate };
        else if (list == kEquipment && fits(lists.equipments))
            lists.equipments[place] = { slot, unique, rank };
    };
    // The order must be that of the headings in WriteText. The two skipped cells are the names of
    // the monster and of the item, which are there for people.
    return ReadTable(path, { "ERROR", "CharItemInfo.ndt Load fail" }, take, kind, kSkipCell, min, max, list, unique,
        rate, kSkipCell, itemMin, itemMax, quest, maxItems, slot, rank, place);
}

// Of kinds that are no monsters here, as those of other editions, nobody changes anything.
void MonsterDropTable::Take(const Records& read)
{
    monsters.clear();
    for (int32_t kind = 1; kind < kKinds; kind++)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        const bool isMonster = info && info->HasAtbFlag(KindFlag::MONSTER);
        const MonsterDrops& from = read[size_t(kind)];
        const cltCharItemInfo& lists = from.lists;
        // Read from the raw entries, since Compact passes over negative items and groups and the
        // marks would be lost.
        unused[size_t(kind)] = { lists.items[0].unique == kUnusedItem, lists.extras[0].drop.unique == kUnusedItem,
            lists.groups[0].group == kUnusedGroup, lists.equipments[0].unique == kUnusedItem };
        records[size_t(kind)] = Compact(from);
        // Both writers skip a record of kind 0. A monster that the file lacks gets its number here
        // and is written from now on; a kind that is no monster keeps its record if the file had
        // one.
        records[size_t(kind)].kind = isMonster || from.kind > 0 ? kind : 0;
        if (isMonster)
            monsters.push_back(kind);
    }
}

MonsterDrops MonsterDropTable::Compact(const MonsterDrops& from) const
{
    // The lists start empty and the used entries are added in their order, so that items 5, 0, 7
    // become 5, 7. An item counts from 1, but a group from 0, as 0 is a group too.
    MonsterDrops to{ .kind = from.kind, .min = from.min, .max = from.max, .lists = {} };
    for (const DropEntry& drop : from.lists.items)
        if (drop.unique > 0)
            to.lists.AddItemRow(drop.unique, drop.rate, drop.max, drop.min);
    for (const cltCharItemInfo::Extra& extra : from.lists.extras)
        if (extra.drop.unique > 0)
            to.lists.AddExtraRow(
                extra.drop.unique, extra.drop.rate, extra.drop.max, extra.drop.min, extra.quest, extra.maxItems);
    for (const cltCharItemInfo::Group& pair : from.lists.groups)
        if (pair.group >= 0)
            to.lists.AddGroupPair(pair.group, pair.rate);
    for (const cltCharItemInfo::Equipment& worn : from.lists.equipments)
        to.lists.AddEquipment(worn.slot, worn.unique, worn.rank);
    return to;
}

// --- Writing ---------------------------------------------------------------------------------------------------------

void MonsterDropTable::Check() const
{
    // Each fault shows a box, but none stops the saving.
    for (const int32_t kind : monsters)
    {
        const cltCharItemInfo& lists = records[size_t(kind)].lists;
        // The smaller of the two bounds is tested, so 0 to 3 is reported as well as 0 to 0.
        for (const DropEntry& drop : lists.items)
            if (!IsUnused(kind, kItems) && drop.unique > 0 && std::min(drop.min, drop.max) < 1)
                ShowMessageBoxF(u"DropItem", u"Item Num=0, Kind:%d, %d", kind, drop.unique);
        // The quest's number decides here and not the item's, and its limit must be at least 1.
        for (const cltCharItemInfo::Extra& extra : lists.extras)
            if (!IsUnused(kind, kQuestItems) && extra.quest > 0 && extra.maxItems < 1)
                ShowMessageBoxF(u"QuestItem", u"Item Num=0, Kind:%d, %d", kind, extra.quest);
    }
}

bool MonsterDropTable::Save(const std::u16string& path, const GroupItemTable& groups)
{
    if (monsters.empty()) // nothing has been read
        return false;
    Check();
    // The binary goes first, and if it fails the text stays as it was. If the text fails, the
    // binary is already new, and it is the one that Load prefers.
    if (!WriteBinary(path + u".dat"))
    {
        ShowMessageBoxF(u"aodlgs", u"Adasl:%s", path + u".dat");
        return false;
    }
    const bool written = WriteText(path + u".ndt", groups);
    if (!written)
        ShowMessageBoxF(
            u"알림", u"CharItemInfo.ndt파일을 사용할 수 없습니다.\n다른 곳에서 파일을 사용중인지 확인해 보세요");
    return written;
}

bool MonsterDropTable::WriteBinary(const std::u16string& path) const
{
    // The index in the file is the kind, so kinds that are skipped still take their place as empty
    // records. The file has 8000 * 616 = 4928000 bytes.
    Records written(kKinds);
    for (int32_t kind = 1; kind < kKinds; kind++)
    {
        if (!records[size_t(kind)].kind)
            continue;
        // A copy is changed, so the entries of an unused list stay in memory and come back when
        // its flag is taken off.
        MonsterDrops& record = written[size_t(kind)] = Compact(records[size_t(kind)]);
        if (IsUnused(kind, kItems))
        {
            record.lists.ClearDrops();
            record.lists.items[0] = { .unique = kUnusedItem, .min = 0 };
        }
        if (IsUnused(kind, kQuestItems))
        {
            record.lists.ClearQuests();
            record.lists.extras[0].drop = { .unique = kUnusedItem, .min = 0 };
        }
        if (IsUnused(kind, kGroups))
        {
            record.lists.ClearGroups();
            record.lists.groups[0].group = kUnusedGroup;
        }
        if (IsUnused(kind, kEquipment))
        {
            std::ranges::fill(record.lists.equipments, cltCharItemInfo::Equipment());
            record.lists.equipments[0].unique = kUnusedItem;
        }
    }
    return platform::WriteFile(
        path, { reinterpret_cast<const char*>(written.data()), written.size() * sizeof(MonsterDrops) });
}

bool MonsterDropTable::WriteText(const std::u16string& path, const GroupItemTable& groups) const
{
    // Indexed by List, so the order must follow that enum.
    static constexpr const char16_t* nothing[] = { u"NOT DROP ITEM", u"NOT DROP QUEST ITEM", u"NOT DROP GROUP ITEM",
        u"NOT MONSTER ITEM" };
    const auto itemName = [](int32_t unique) { return ItemName({ unique }); };
    // The old file gives its head here, which has to happen before it is opened for writing at the
    // end.
    std::u16string text =
        ReadTableHead(path) +
        u"<Data>\nKind\tMonsterName\tDropMin\tDropMax\tCase\tUnique\tProbability\tItemName\tItemMin\tItemMax\tQuestUnique\tMaxItemNum\tEquipType\tRank\tSubIndex\n";
    for (int32_t kind = 1; kind < kKinds; kind++)
    {
        if (!records[size_t(kind)].kind)
            continue;
        // Compacted as in WriteBinary, so that an entry has the same place in both files.
        const MonsterDrops record = Compact(records[size_t(kind)]);
        const std::u16string head = Format(u"%d\t%.31s\t%d\t%d\t", kind, FindKindName(kind), record.min, record.max);
        // Adds one row with all the columns; those that a list has no use for get 0 from the
        // defaults.
        const auto add = [&](List list, size_t place, int32_t unique, int32_t rate, const std::u16string& name,
                             const DropEntry& counts = { .min = 0 }, const cltCharItemInfo::Extra& quest = {},
                             const cltCharItemInfo::Equipment& worn = { 0, 0, 0 })
        {
            text += head + Format(u"%d\t%d\t%d\t%s\t%d\t%d\t%d\t%d\t%d\t%d\t%d\n", int32_t(list), unique, rate, name,
                               counts.min, counts.max, quest.quest, quest.maxItems, worn.slot, worn.rank, place);
        };
        const cltCharItemInfo& lists = record.lists;
        for (size_t i = 0; i < std::size(lists.items) && !IsUnused(kind, kItems); i++)
            if (const DropEntry& drop = lists.items[i]; drop.unique > 0)
                add(kItems, i, drop.unique, drop.rate, itemName(drop.unique), drop);
        for (size_t i = 0; i < std::size(lists.extras) && !IsUnused(kind, kQuestItems); i++)
            if (const DropEntry& drop = lists.extras[i].drop; drop.unique > 0)
                add(kQuestItems, i, drop.unique, drop.rate, itemName(drop.unique), drop, lists.extras[i]);
        // A group beyond the table, such as 150, has no name to show and gets no row.
        for (size_t i = 0; i < std::size(lists.groups) && !IsUnused(kind, kGroups); i++)
            if (const MonsterItemGroup* const group = groups.Get(lists.groups[i].group))
                add(kGroups, i, lists.groups[i].group, lists.groups[i].rate, GroupItemTable::NameOf(*group));
        for (size_t i = 0; i < std::size(lists.equipments) && !IsUnused(kind, kEquipment); i++)
            if (const cltCharItemInfo::Equipment& worn = lists.equipments[i]; worn.unique > 0)
                add(kEquipment, i, worn.unique, 0, itemName(worn.unique), { .min = 0 }, {}, worn);
        // An unused list still needs a row, or it would come back from the text as merely empty.
        // The number carries the meaning; the words stand in a column that ReadText skips.
        for (const List list : { kItems, kQuestItems, kGroups, kEquipment })
            if (IsUnused(kind, list))
                add(list, 0, list == kGroups ? kUnusedGroup : kUnusedItem, 0, nothing[list]);
    }
    return platform::TextFile(path, platform::TextMode::Write, platform::TextEncoding::Utf16).Write(text + u"<End>");
}
