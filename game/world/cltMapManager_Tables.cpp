// The tables behind the map manager: maps, continents, hunt maps, map buffs.
#include "base/ReadTable.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/event/EventMapKeyTable.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/item/ItemKeywords.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <cstring>

// One row of the map tables, used again for the next row. The fields follow the columns counted
// from 1, with column 3 skipped, so map is column 1, indunKind 20 and group 38. Both ReadTable
// calls list the fields one by one; a field added or moved here must be added or moved there too,
// or the values after it land in the wrong place.
struct cltMapManager::MapRow
{
    int32_t map, nameText;
    char type[128];
    int32_t village;
    char16_t continent[256];
    int32_t parentMap, levelLimit, recommendedLevel, returnPoint;
    int32_t column11, column12, column13, column14, column15;
    char atmosphere[64];
    int32_t column17, column18, column19, indunKind;
    char16_t access[32];
    int32_t restricted, colosseum, battleMap, open, column26, stayTime, waves, column29, column30, musicSet;
    int32_t linkedMap, column33, column34;
    char16_t column35[32], column36[32], column37[32];
    int32_t group, column39;
    char16_t startPoint[128], useKey[128], column42[32];
    int32_t battleMusicSet;
    char16_t column44[5];
    int32_t flags[4]; // columns 45 to 48
    int32_t column49;
};

// The order matters. Continents come before the maps, because a map row names its continent and
// SetMapBasicInfo turns the name into an index. The edition's rows come after the common ones so
// that they overwrite them. The position table of pclLogic, the item keywords and the map texts
// are used while rows are applied, so they must be ready before this call.
void cltMapManager::Init()
{
    gates->Load();
    LoadContinents();
    LoadMapName();
    AddMapNationInfo();
    if (villages)
        gates->RegisterVillageGates(const_cast<cltVillageManager&>(*villages));
    LoadHuntMaps();
    eventMaps->Reset();
    LoadMapBuffs();
}

void cltMapManager::LoadContinents()
{
    char16_t name[50];
    int32_t value;
    continents.clear();
    ReadTable(
        u"NMap/ContinentInfo.ndt", { "ContinentInfo", "Load Error - ContinentInfo.ndt" },
        [&]
        {
            // The index of a continent is its place in the table, and this index is what the map
            // records store. Reordering the rows therefore renumbers the continents.
            continents.push_back({ name, value });
            // False once ten are held, which keeps the indices within 0..9.
            return continents.size() < 10;
        },
        name, kSkipCell, value);
}

int32_t cltMapManager::GetContinentChatLevel(int32_t map) const
{
    constexpr int32_t usual = 30;
    const int32_t continent = GetContinent(map);
    // A continent that was not found is stored in the record as uint8_t(-1), which reads back as
    // 255. That is beyond the list, so such a map gets 30, as does a map outside the range, whose
    // continent is -1.
    return IsIn(continent, int32_t(continents.size())) ? continents[size_t(continent)].chatLevel : usual;
}

int32_t cltMapManager::FindContinent(const char16_t* name) const
{
    // Case is ignored, and with two rows of the same name the first one counts.
    for (size_t i = 0; i < continents.size(); ++i)
        if (EqualNoCase(std::u16string_view(continents[i].name), std::u16string_view(name)))
            return int32_t(i);
    return -1;
}

// ReadTable writes the cells into row, and the callback then applies them to the record. The
// result of ApplyMapRow is dropped, so a row that is refused does not keep the following ones from
// being applied.
void cltMapManager::LoadMapName()
{
    MapRow row;
    ReadTable(
        u"NMap\\MapInfo.ndt", "cltMapManager::LoadMapName", [&] { ApplyMapRow(row, false); }, row.map, row.nameText,
        kSkipCell, row.type, row.village, row.continent, row.parentMap, row.levelLimit, row.recommendedLevel,
        row.returnPoint, row.column11, row.column12, row.column13, row.column14, row.column15, row.atmosphere,
        row.column17, row.column18, row.column19, row.indunKind, row.access, row.restricted, row.colosseum,
        row.battleMap, row.open, row.column26, row.stayTime, row.waves, row.column29, row.column30, row.musicSet,
        row.linkedMap, row.column33, row.column34, row.column35, row.column36, row.column37, row.group, row.column39,
        row.startPoint, row.useKey, row.column42, row.battleMusicSet, row.column44, row.flags, row.column49);
}

// The edition's own rows: the same columns without the last.
void cltMapManager::AddMapNationInfo()
{
    MapRow row;
    // This table has no column 49. Without the 0, MapFlags would read an uninitialised value and
    // could set the flag 0x4 at random.
    row.column49 = 0;
    ReadTable(
        LanguagePath(u"NMap/MapNationInfo.ndt"), { "cltMapManager::AddMapNationInfo", "MapNationInfo.ndt None" },
        [&] { ApplyMapRow(row, true); }, row.map, row.nameText, kSkipCell, row.type, row.village, row.continent,
        row.parentMap, row.levelLimit, row.recommendedLevel, row.returnPoint, row.column11, row.column12, row.column13,
        row.column14, row.column15, row.atmosphere, row.column17, row.column18, row.column19, row.indunKind, row.access,
        row.restricted, row.colosseum, row.battleMap, row.open, row.column26, row.stayTime, row.waves, row.column29,
        row.column30, row.musicSet, row.linkedMap, row.column33, row.column34, row.column35, row.column36, row.column37,
        row.group, row.column39, row.startPoint, row.useKey, row.column42, row.battleMusicSet, row.column44, row.flags);
}

// Packs five columns into one set of bits. The first two columns each choose one of three
// neighbouring bits, and a value outside 1..3 sets none: 2 in column 45 gives 0x100 << 1 = 0x200,
// and 3 in column 46 gives 0x800 << 2 = 0x2000.
static MapFlag MapFlags(const int32_t (&columns)[4], int32_t column49, bool ofLanguage)
{
    const auto choice = [](int32_t value, uint32_t first)
    { return value >= 1 && value <= 3 ? first << (value - 1) : 0; };
    // Bit 0x2 is set when column 48 differs from this. A 0 there sets the bit for a common row and
    // leaves it clear for a row of the edition; a 1 does the reverse.
    const int32_t usual = ofLanguage ? 0 : 1; // the two tables disagree on what column 48 means when it is empty
    return MapFlag(choice(columns[0], 0x100) | choice(columns[1], 0x800) | (columns[2] == 1 ? 0x1 : 0) |
                   (columns[3] != usual ? 0x2 : 0) | (column49 == 1 ? 0x4 : 0));
}

// Returns true only when the whole row was taken over. A row of the edition with an unknown type
// changes nothing, while a common row with an unknown type still sets the name and may become the
// first map of its dungeon before false is returned.
bool cltMapManager::ApplyMapRow(const MapRow& row, bool ofLanguage)
{
    MapRecord* record = GetMapRecord(row.map);
    if (!record)
        return false;

    const int32_t type = FindMapTypeIndexByName(row.type);
    // The word NULL is accepted as a type on purpose of its own, so a map may have no listed type
    // and still be defined.
    const bool isKnownType = type > 0 || std::strcmp(row.type, "NULL") == 0;
    if (ofLanguage && !isKnownType)
        return false;

    record->nameText = row.nameText;
    // The first row read for a dungeon wins, not the lowest map number. If 901 stands before 900
    // in the table, 901 becomes the map that GetFirstAlike returns for both. As the common table
    // is read first, a row of the edition fills an entry only where that table left none.
    if (row.indunKind >= 1 && row.indunKind < kIndunKinds && firstMapOfIndun[row.indunKind] < 0)
        firstMapOfIndun[row.indunKind] = row.map;
    const char16_t* villageName = villages ? villages->GetVillageName(row.village) : nullptr;
    // Village 0 means the map has a text of its own; otherwise it bears the name of its village.
    // When that village has no name, the record keeps the name it had, which for a row of the
    // edition is the one from the common table.
    if (row.village == 0)
        CopyText(record->name, std::size(record->name), GetText_Map(row.nameText));
    else if (villageName)
        CopyText(record->name, std::size(record->name), villageName);
    if (!isKnownType)
        return false;

    SetMapBasicInfo(*record, row, type, MapFlags(row.flags, row.column49, ofLanguage));
    // A map that stands in both tables would otherwise be handed to the route twice.
    if (!ofLanguage)
        route.AddMap(row.map);
    return true;
}

static int32_t FindAccessKind(std::u16string_view keyword)
{
    static constexpr struct
    {
        std::u16string_view keyword;
        MapAccess access;
    } kinds[] = {
        { u"SOLO", kAccessSolo },
        { u"PARTY", kAccessParty },
        { u"GUILD", kAccessGuild },
        { u"NATION", kAccessNation },
        { u"PERSON", kAccessPerson },
        { u"RAIDGROUP", kAccessRaidGroup },
        { u"DRAGONTEST", kAccessMaxLevel },
    };
    // The keyword must match exactly, including case. An empty or unknown one leaves the map open
    // to anyone.
    for (const auto& kind : kinds)
        if (keyword == kind.keyword)
            return kind.access;
    return kAccessAnyone;
}

// The tickets of event maps stand in the items' tables; here they are only looked up.
static int32_t FindMapUseKind(const std::u16string& key)
{
    // The key is tried as the name of a kind first; 0 means not found, and then it is tried as a
    // use key.
    const int32_t kind = FindUseKindByName(key);
    return kind ? kind : FindUseKindByUseKey(key.c_str());
}

// Overwrites the record's basic fields with those of the row, so a row of the edition must be
// complete: an empty cell does not fall back to the common table. The start point is the
// exception.
void cltMapManager::SetMapBasicInfo(MapRecord& record, const MapRow& row, int32_t type, MapFlag flags)
{
    const auto isTrue = [](std::u16string_view text) { return text == u"TRUE"; };
    // The message does not stop the row. The number is stored, but GetFirstMapOfIndunKind answers
    // -1 for it, so GetFirstAlike treats the map as standing for itself.
    if (row.indunKind >= kIndunKinds)
        platform::ShowPrompt(u"SetMapBasicInfo", u"Error OverFlow MAX_INDUN_KIND ! : sadfasdf");

    record.type = type;
    record.village = row.village;
    record.parentMap = row.parentMap;
    record.linkedMap = row.linkedMap;
    record.battleMap = row.battleMap;
    record.indunKind = row.indunKind;
    record.accessKind = FindAccessKind(row.access);
    record.levelLimit = row.levelLimit;
    record.recommendedLevel = row.recommendedLevel;
    record.battleMusicSet = row.battleMusicSet;
    record.buffKind = KindToUseIndex(FindMapUseKind(row.useKey));
    record.flags = flags;
    // The table counts groups from 1 and the record from 0, so 1 becomes 0. An empty group of 0
    // wraps to 255, the same value GetMapGroup gives outside the range, and GetMapGroupValue has
    // no entry for it.
    record.group = uint8_t(row.group - 1);
    record.continent = uint8_t(FindContinent(row.continent));
    CopyText(record.atmosphere, std::size(record.atmosphere), row.atmosphere);
    // With an unknown key the start point stays as it was, so a row of the edition can leave the
    // common one in place.
    if (const MapPosInfo* place = pclLogic->GetMapPosInfo().GetMapPosByKey(row.startPoint))
        record.startPoint = { int16_t(place->map), int16_t(place->x), int16_t(place->y) };

    record.isReturnPoint = row.returnPoint > 0;
    record.isOpen = row.open > 0;
    // Tells a map that had a valid row from an unused number; SetHuntMapState may change it later.
    record.isDefined = true;
    record.isRestricted = row.restricted > 0;
    record.isColosseum = row.colosseum > 0;

    record.column11 = row.column11 > 0;
    record.column12 = row.column12;
    record.column13 = row.column13;
    record.column14 = row.column14 > 0;
    record.column15 = row.column15;
    record.column17 = row.column17 > 0;
    record.column18 = row.column18;
    record.column19 = row.column19;
    record.column26 = row.column26 > 0;
    record.stayTime = row.stayTime;
    record.hasWaves = row.waves > 0;
    record.column29 = row.column29 > 0;
    record.column30 = row.column30;
    record.musicSet = row.musicSet;
    record.column33 = row.column33;
    record.column34 = row.column34;
    // These text columns count as true only when they read exactly TRUE, unlike the number columns
    // above, where any value above 0 will do.
    record.column35 = isTrue(row.column35);
    record.column36 = isTrue(row.column36);
    record.column37 = isTrue(row.column37);
    record.column39 = row.column39;
    record.column42 = isTrue(row.column42);
    record.column44 = isTrue(row.column44);
}

void cltMapManager::LoadMapBuffs()
{
    int32_t id, slot, values[8];
    ReadTable(
        u"NMap/MapBuffInfo.ndt", { "load fail", "mapbuffinfo" },
        [&]
        {
            // A row outside ids 1..10 or slots 0..3 is passed over, because the slot is used as an
            // index below.
            if (id < 1 || id > int32_t(buffGroups.size()) || slot < 0 || slot > 3)
                return;
            // Rows of one id need not stand together. The first row of id 3 takes the first free
            // group, and later rows of id 3 find that group again. A group's position thus depends
            // on the order of the table and not on its id, so it has to be searched by id. A
            // repeated slot replaces the earlier values.
            auto group = std::find_if(buffGroups.begin(), buffGroups.end(), [&](auto& each) { return each.id == id; });
            if (group == buffGroups.end())
                group = std::find_if(buffGroups.begin(), buffGroups.end(), [](auto& each) { return each.id < 1; });
            if (group == buffGroups.end())
                return;
            group->id = id;
            std::copy(std::begin(values), std::end(values), group->slots[slot]);
        },
        id, slot, kSkipCell, values);
}

static int32_t FindHuntKind(std::u16string_view keyword)
{
    static constexpr std::u16string_view kinds[] = { u"normal", u"guild", u"nation", u"personal", u"raid", u"tbs",
        u"advance", u"event", u"hero", u"etc" };
    // The result is the place in the list plus one, so normal is 1 and etc is 10, while 0 means
    // unknown. Case is ignored. A new keyword belongs at the end, as inserting one would renumber
    // those after it.
    for (size_t i = 0; i < std::size(kinds); ++i)
        if (EqualNoCase(keyword, kinds[i]))
            return int32_t(i) + 1;
    return 0;
}

void cltMapManager::LoadHuntMaps()
{
    HuntMap row;
    char16_t kind[32], open[260];
    size_t count = 0;
    // Destroys the entries of an earlier load, and with them anything that GetHuntMap or
    // FindHuntMapByMap returned before.
    std::fill(huntMaps.begin(), huntMaps.end(), nullptr);
    // No column fills these flags. They are set once in the row that is copied for each entry, so
    // all maps of a new hunt map start enabled.
    std::fill(std::begin(row.enabled), std::end(row.enabled), true);
    ReadTable(
        LanguagePath(u"NMap/HuntMapInfo.ndt"), { "aljflaf", "fjlaf" },
        [&]
        {
            row.kind = FindHuntKind(kind);
            // Only the exact word FALSE closes a hunt map; an empty cell leaves it open.
            row.isOpen = std::u16string_view(open) != u"FALSE";
            // The entry gets its own copy, since row is overwritten by the next line of the table.
            // Entries are filled from 0 without gaps, so the index for GetHuntMap is the place in
            // the table.
            huntMaps[count++] = std::make_unique<HuntMap>(row);
            // False after the 150th entry, because one more would be written past the end of the
            // array.
            return count < kHuntMaps;
        },
        kind, kSkipCell, row.nameText, row.parentMap, open, row.maps);
}
