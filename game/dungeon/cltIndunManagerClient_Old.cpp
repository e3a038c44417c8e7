/*
 * Reads a list of dungeon files at construction and turns each into placements of monster groups,
 * which the queries then search. Each placement in a file names a group by index, and loading
 * copies that group's kinds and levels into it. The searches for a kind go through
 * GetKindPositions to LocateInIndun, which needs the map manager to turn a dungeon's number into a
 * map and its texts. Kind lists and map marks use all placements, while position searches stop at
 * the searched count.
 */
#include "game/dungeon/cltIndunManagerClient_Old.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/dungeon/IndunTypes.h"
#include "game/world/ToolText.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <cstring>
#include <iterator>

namespace
{
    // These three structs mirror the file byte for byte, so the order and width of the fields must
    // stay. Here 36 + 18 + 234 + 3510 + 2 bytes make 3800.
    struct FileGroup
    {
        int32_t kinds[IndunPlacement::kMonsters];
        int16_t levels[IndunPlacement::kMonsters];
        uint8_t items[234], details[3510]; // what each carries: the editor's matter
        uint8_t major, unused;
    };
    static_assert(sizeof(FileGroup) == 3800);

    struct FilePlacement
    {
        int16_t group, x, y, radius;
        uint8_t isTurnBased, isBoss;
    };
    static_assert(sizeof(FilePlacement) == 10);

    // The number stands near the end, at offset 192044, behind room for 50 groups and 200
    // placements that is there however few are used.
    struct FileDungeon
    {
        int16_t editorValue, unused2;
        uint32_t placements, fileSize;
        uint8_t unused12[20];
        FileGroup groups[50];
        int16_t groupCount, unused190034;
        uint32_t value190036;
        int16_t placementCount;
        FilePlacement places[200];
        int16_t unused192042;
        int16_t number, unused192046;
    };
    static_assert(sizeof(FileDungeon) == 192'048);
}

bool IndunPlacement::HasKind(int32_t kind) const { return std::ranges::count(monsters, kind, &IndunMonster::kind) > 0; }

cltIndunManagerClient_Old::cltIndunManagerClient_Old()
{
    constexpr const char16_t* caption = u"cltIndunManagerCommon::ReadIndunFileList";
    constexpr const char16_t* list = u"Indun\\IndunFileList.txt";
    const auto lines = ReadToolText(list);
    if (!lines)
        ReportTableFault(list, { "cltIndunManagerCommon::ReadIndunFileList", "No IndunFileList.txt" });
    // Without a list there are no names and the manager stays empty. Names beyond the limit are
    // not loaded, and each brings a prompt.
    for (const std::u16string& name : lines ? ReadToolList(*lines) : std::vector<std::u16string>())
        if (dungeons.size() < kDungeons)
            LoadIndunFile(name);
        else
            platform::ShowPrompt(caption, u"MAX_INDUN_GROUP_NUM OVERFLOW!!");
}

void cltIndunManagerClient_Old::LoadIndunFile(const std::u16string& name)
{
    const std::u16string path = Format(u"Indun/%s.dat", name);
    // The file of the current language goes first; the common one is read only when that is
    // missing.
    std::optional<std::string> bytes = platform::ReadFile(LanguagePath(path.c_str()));
    if (!bytes)
        bytes = platform::ReadFile(path);
    // Added before the file is checked, so an unreadable one still takes a place, with number 0,
    // which Find never returns.
    Dungeon& dungeon = dungeons.emplace_back();
    if (!bytes || bytes->size() < sizeof(FileDungeon))
        return;
    const auto file = std::make_unique<FileDungeon>();
    // Copying gives the fields their proper alignment; bytes beyond the struct are ignored.
    std::memcpy(file.get(), bytes->data(), sizeof *file);
    if (file->number < 0)
        platform::ShowPrompt(u"cltIndunManagerCommon::LoadIndunFile", u"Indun Unique Error!");
    dungeon.number = file->number;
    // The count comes from the file, so it is held between 0 and 200 to stay inside places.
    const size_t count = std::min<size_t>(size_t(std::max<int16_t>(file->placementCount, 0)), std::size(file->places));
    bool isBroken = false;
    for (const FilePlacement& place : std::span(file->places).first(count))
    {
        // The first negative group ends the searched part for good, though later placements are
        // still kept. Groups 3, 1, -1, 4 give three placements, of which two are searched. This
        // must come before the skip below, or the negative group would go unnoticed.
        isBroken |= place.group < 0;
        if (place.group < 0 || size_t(place.group) >= std::size(file->groups))
            continue;
        // Grows only together with placements, so it never exceeds their number and first() in
        // GetKindPositions stays in range.
        dungeon.searched += !isBroken;
        const FileGroup& group = file->groups[place.group];
        IndunPlacement& placement = dungeon.placements.emplace_back();
        placement.x = place.x;
        placement.y = place.y;
        placement.radius = place.radius;
        placement.isTurnBased = place.isTurnBased != 0;
        placement.isBoss = place.isBoss != 0;
        for (size_t i = 0; i < placement.monsters.size(); i++)
            placement.monsters[i] = { group.kinds[i], group.levels[i] };
    }
}

const cltIndunManagerClient_Old::Dungeon* cltIndunManagerClient_Old::Find(int32_t number) const
{
    const auto found = std::ranges::find(dungeons, number, &Dungeon::number);
    // When two files carry the same number, the one listed first is found.
    return number > 0 && found != dungeons.end() ? &*found : nullptr;
}

std::vector<IndunMonster> cltIndunManagerClient_Old::GetMonsterKinds(int32_t number, size_t max) const
{
    // A kind keeps the level of its first appearance, and the order is that of the file.
    std::vector<IndunMonster> kinds;
    if (const Dungeon* const dungeon = Find(number))
        for (const IndunPlacement& placement : dungeon->placements)
            for (const IndunMonster& monster : placement.monsters)
                if (monster.kind > 0 && kinds.size() < max &&
                    std::ranges::count(kinds, monster.kind, &IndunMonster::kind) == 0)
                    kinds.push_back(monster);
    return kinds;
}

std::vector<IndunCell> cltIndunManagerClient_Old::GetKindPositions(int32_t kind, int32_t number, size_t max) const
{
    std::vector<IndunCell> cells;
    if (const Dungeon* const dungeon = Find(number))
        for (const IndunPlacement& placement : std::span(dungeon->placements).first(dungeon->searched))
            if (placement.HasKind(kind) && cells.size() < max)
                cells.push_back({ placement.x, placement.y });
    return cells;
}

std::optional<IndunLocation> LocateInIndun(int32_t dungeon, IndunCell cell)
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    // Only the dungeon's first map is used, even if it has several.
    const int32_t map = maps.GetFirstMapOfIndunKind(dungeon);
    char16_t title[100] = {}, area[128] = {};
    if (!maps.MakeMapTitle(map, title, false, false))
        return {};
    pclClient->GetMapPositionText(map, 0, 0, area);
    // The numbers are padded to four places: 12 and 345 become "(  12,  345)".
    return IndunLocation{ map, title, Format(u"(%4d, %4d)", cell.x, cell.y), area };
}

std::vector<IndunLocation> cltIndunManagerClient_Old::FindKindLocations(int32_t kind, size_t max) const
{
    std::vector<IndunLocation> locations;
    // Asks for a single cell in each dungeon, so a dungeon appears at most once, in order of
    // number from 1 to 299.
    for (int32_t number = 1; number < int32_t(kDungeons) && locations.size() < max; number++)
        if (const std::vector<IndunCell> cells = GetKindPositions(kind, number, 1); !cells.empty())
            if (std::optional<IndunLocation> location = LocateInIndun(number, cells[0]))
                locations.push_back(std::move(*location));
    return locations;
}

void cltIndunManagerClient_Old::AddMonsterMarks(cltNPCManagerClient& people) const
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    for (int32_t number = 1; number < int32_t(kDungeons); number++)
    {
        const Dungeon* const dungeon = Find(number);
        const int32_t map = maps.GetFirstMapOfIndunKind(number);
        if (dungeon && maps.IsDefinedMap(map))
            for (const IndunPlacement& placement : dungeon->placements)
                people.AddLocation(placement.monsters[0].kind, map, placement.x, placement.y, 0);
    }
}

int32_t GetIndunKindByName(const char16_t* name)
{
    static constexpr struct
    {
        std::u16string_view name;
        IndunKind kind;
    } kinds[] = { { u"SOLO", IndunKind::Solo }, { u"PARTY", IndunKind::Party }, { u"GUILD", IndunKind::Guild },
        { u"NATION", IndunKind::Nation }, { u"PERSON", IndunKind::Person }, { u"RAIDGROUP", IndunKind::RaidGroup },
        { u"DRAGONTEST", IndunKind::MaxLevel } };
    // The comparison is exact, so "PARTY" gives 2 but "party" gives 0.
    for (const auto& known : kinds)
        if (!name || known.name == name)
            return int32_t(known.kind);
    return 0;
}
