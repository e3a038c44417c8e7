/*
 * Loads the troops of instance dungeons from a table of names and files, and answers which
 * monsters a troop fields and where. A troop whose file breaks off before its time limit, or fails
 * the checks, is dropped, so an index counts the troops that were kept and not the table's rows.
 * Lookups go from a troop's groups through the event characters to the kinds in their slots.
 * LoadTroopInfoData has to run first, and running it again makes pointers from GetTroop invalid.
 */
#include "game/dungeon/cltStrategyManager.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/char/Lookups.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/event/cltEventCharManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <optional>

static constexpr int32_t kMaxMembers = 200, kMaxSpecial = 50, kMaxPairs = 10;

void cltStrategyManager::LoadTroopInfoData()
{
    std::u16string name, file;
    const auto add = [&]
    {
        TroopInfo troop;
        troop.name = name.substr(0, 255);
        if (LoadTroopInfoDataUnit(file, troop))
            troops.push_back(std::move(troop));
        // False once 200 troops are kept; rejected ones don't count.
        return troops.size() < kMaxTroops;
    };
    troops.clear();
    ReadTable(u"Indun/TroopInfo/TroopInfo.ndt",
        TableFault("cltStrategyManager::LoadTroopInfoData", "Load TroopInfo.ndt"), add, kSkipCell, name, file);
}

int32_t cltStrategyManager::FindTroopIndex(const char16_t* name) const
{
    // Null is looked up like an empty name, and of equal names the first one loaded wins.
    const auto troop = std::ranges::find(troops, std::u16string_view(name ? name : u""), &TroopInfo::name);
    return troop != troops.end() ? int32_t(troop - troops.begin()) : -1;
}

const TroopInfo* cltStrategyManager::GetTroop(int32_t index) const
{
    return index >= 0 && size_t(index) < troops.size() ? &troops[size_t(index)] : nullptr;
}

void cltStrategyManager::AppendMonsterKinds(int32_t troop, std::vector<IndunMonster>& kinds, size_t max) const
{
    const TroopInfo* const info = GetTroop(troop);
    if (!info)
        return;
    for (const TroopInfo::Member& group : info->groups)
        if (const EventCharRecord* const character = pclLogic->GetEventCharTable().GetEventChar(group.eventChar))
            for (const EventCharSlot& member : character->slots)
            {
                // A free slot ends the squad, as AddSlot fills them from the front. Kinds already
                // in the caller's list count as known too: if it holds 5, a squad of 7, 5, 9 adds
                // 7 and stops.
                if (!member.kind || std::ranges::count(kinds, member.kind, &IndunMonster::kind))
                    break; // who stands behind a known one is left out as well
                if (kinds.size() < max)
                    kinds.push_back({ member.kind, member.level });
            }
}

int32_t cltStrategyManager::AppendKindPositions(
    int32_t troop, int32_t kind, TroopInfo::Pair* out, int32_t capacity) const
{
    const TroopInfo* const info = GetTroop(troop);
    auto& characters = pclLogic->GetEventCharTable();
    int32_t count = 0;
    if (info)
        for (const TroopInfo::Member& group : info->groups)
            if (count < capacity && characters.HasSlotKind(characters.GetEventChar(group.eventChar), kind))
                out[count++] = { group.value1, group.value2 };
    return count;
}

void cltStrategyManager::AppendKindLocations(
    int32_t troop, int32_t kind, int32_t dungeon, std::vector<IndunLocation>& locations, size_t max) const
{
    TroopInfo::Pair place;
    // With room for one place, only the first group that has the kind is located. The place is
    // filled only when the count is above 0, and nothing is added if the dungeon has no location
    // for it.
    if (locations.size() < max && AppendKindPositions(troop, kind, &place, 1) > 0)
        if (std::optional<IndunLocation> location = LocateInIndun(dungeon, { place.first, place.second }))
            locations.push_back(std::move(*location));
}

// --- The file of one troop -------------------------------------------------------------------------------------------

// Each list is a line with its length, one line of headings, and its rows.
class TroopFile
{
public:
    explicit TroopFile(const std::u16string& file)
    {
        const std::u16string path = u"Indun/TroopInfo/" + file;
        // The file of the language goes first, the common one is the fallback; the message comes
        // only when both fail.
        if (!table.LoadFile(LanguagePath(path.c_str())) && !table.LoadFile(path))
            ShowMessageBoxF(u"cltStrategyManager::LoadTroopInfoDataUnit", u"Load TroopInfo: %s", path);
        table.FindDataBegin();
    }

    template <class... Columns>
    bool Read(Columns&... columns)
    {
        return table.ReadRow(columns...);
    }
    void Skip(int32_t lines) { table.SkipLines(lines); }

    // The list's length, then the function for its rows, as many as are kept.
    template <class Row, class... Columns>
    bool ReadList(int32_t max, Row&& row, Columns&... columns)
    {
        int32_t count;
        if (!Read(kSkipCell, count))
            return false;
        Skip(1);
        // A length of 0 or less reads no rows and still succeeds.
        for (int32_t i = 0; i < count; i++)
        {
            if (!Read(columns...))
                return false;
            // Rows beyond the maximum are read but not kept, so that the next list starts at its
            // own line: of 60 rows with a maximum of 50, the last ten are dropped.
            if (i < max)
                row();
        }
        return true;
    }

private:
    NDataLoader table;
};

static bool HasDouble(const std::vector<TroopInfo::Member>& members)
{
    // Compares each member with those behind it by squad alone, so the same squad at two places is
    // a double.
    for (auto member = members.begin(); member != members.end(); ++member)
        if (std::find_if(std::next(member), members.end(),
                [&](const auto& each) { return each.eventChar == member->eventChar; }) != members.end())
            return true;
    return false;
}

bool cltStrategyManager::LoadTroopInfoDataUnit(const std::u16string& file, TroopInfo& troop)
{
    TroopFile reader(file);
    std::u16string map;
    if (!reader.Read(map))
        return false;
    troop.map = pclLogic->GetMapManager().FindMapByName(map.c_str());
    if (troop.map < 0)
        return false;

    TroopInfo::Member member;
    bool areKnown = true;
    const auto add = [&](std::vector<TroopInfo::Member>& list, bool builds)
    {
        const EventCharRecord* const squad = pclLogic->GetEventCharTable().GetEventChar(member.eventChar);
        const cltKindInfo* const kind = squad ? FindKindInfo(squad->captain) : nullptr;
        // A squad that is not in the table is merely left out, but one whose captain has no known
        // kind makes the whole troop fail at the end.
        areKnown &= !squad || kind;
        // Members in the wrong list are dropped without a fault: the ordinary list takes captains
        // without the building flags, the special list those with them.
        if (kind && kind->HasAtbFlag(KindFlag::GENERATOR | KindFlag::GUARDTOWER) == builds)
            list.push_back(member);
    };
    TroopInfo::Pair pair;
    reader.Skip(1);
    if (!reader.ReadList(
            kMaxMembers, [&] { add(troop.ordinary, false); }, member.eventChar, member.value1, member.value2))
        return false;
    reader.Skip(1);
    if (!reader.ReadList(
            kMaxSpecial, [&] { add(troop.special, true); }, member.eventChar, member.value1, member.value2))
        return false;
    reader.Skip(1);
    // Groups are kept unchecked, which is why AppendMonsterKinds tests each squad for null.
    if (!reader.ReadList(
            kMaxMembers, [&] { troop.groups.push_back(member); }, member.eventChar, member.value1, member.value2))
        return false;
    reader.Skip(1);
    if (!reader.ReadList(
            kMaxPairs, [&] { troop.pairs.push_back(pair); }, kSkipCell, pair.first, pair.second))
        return false;

    reader.Skip(3);
    int32_t limit, seconds;
    if (!reader.Read(limit, seconds))
        return false;
    // Only 0 to 19 is a limit; with any other number, such as -1 or 20, the default kNoLimit
    // stays.
    if (limit >= 0 && limit < TroopInfo::kNoLimit)
        troop.limit = limit;
    // Converted before the list below, whose rows reuse the variable for their own seconds.
    troop.limitTime = seconds * 1000;
    reader.Skip(1);
    TroopInfo::Timed timed;
    // The result is not used: if this last list is missing or breaks off, the troop stays valid
    // with the rows read so far.
    reader.ReadList(
        kMaxPairs,
        [&] {
            troop.timed.push_back({ timed.from, timed.to, seconds * 1000 });
        },
        timed.from.first, timed.from.second, timed.to.first, timed.to.second, seconds);
    return areKnown && !HasDouble(troop.ordinary) && !HasDouble(troop.special);
}
