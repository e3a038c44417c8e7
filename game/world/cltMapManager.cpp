/*
 * Answers questions about maps from records indexed by map number, and searches them by village,
 * name, title or battle map. The constructor only sizes the tables; Init fills them, and until
 * then lookups see default records. Copies of a dungeon and linked maps are reduced to one number
 * before two maps are compared. Hunt maps lie in an array of their own whose slots may be null,
 * and are found through their parent map.
 */
#include "game/world/cltMapManager.h"

#include "base/NamedText.h"
#include "game/common/Texts.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "platform/Prompt.h"

#include <algorithm>

// Members are built in the order of their declaration, so the gate manager gets this object before
// the records exist. Its constructor may keep the reference but must not ask about maps.
cltMapManager::cltMapManager(const cltVillageManager* villages)
    : villages(villages), gates(MakeOwned<cltGateManager>(*this)), eventMaps(MakeOwned<cltEventMapManagerClient>()),
      records(kMaps), loaded(kMaps), huntMaps(kHuntMaps)
{
    // 0 is a valid map number, so -1 marks a dungeon without a map; ApplyMapRow fills in entries
    // that are below 0.
    firstMapOfIndun.fill(-1);
    if (!villages)
        platform::ShowPrompt(u"fsd39f", u"sffds");
}

cltMapManager::~cltMapManager() = default;

const char16_t* cltMapManager::GetMapName(int32_t map) const { return IsIn(map, kMaps) ? records[map].name : nullptr; }

const char* cltMapManager::GetAtmosphere(int32_t map) const
{
    return IsIn(map, kMaps) ? records[map].atmosphere : "NULL";
}

bool cltMapManager::MakeMapTitle(int32_t map, char16_t* out, bool village, bool withTemplate) const
{
    constexpr size_t kCapacity = 100;
    // With village set, the number is looked up among the villages, but it must still lie within
    // the range of maps to pass the next test.
    const char16_t* name = village && villages ? villages->GetVillageName(map) : GetMapName(map);
    if (!name || !IsIn(map, kMaps))
        return false;

    char16_t title[256];
    if (withTemplate)
        FormatNamedText(title, GetText_Interface(7195), u"mapname", name, u"$levellimit", GetLevelLimit(map),
            u"$recommendlevel", GetRecommendedLevel(map));
    // The caller's buffer must hold kCapacity characters, as the one in FindMapByTitle does.
    CopyText(out, kCapacity, withTemplate ? title : name);
    // Done on the copy, so the record keeps its underscores: a map named Old_Mine has the title
    // Old Mine. A title therefore has to be searched with FindMapByTitle, not FindMapByName.
    std::replace(out, out + std::char_traits<char16_t>::length(out), u'_', u' ');
    return true;
}

// Returns the first match in map order. The position in the vector is the map number, so records
// must not be reordered or removed.
template <class Test>
static int32_t FindRecord(const std::vector<MapRecord>& records, Test test)
{
    const auto found = std::find_if(records.begin(), records.end(), test);
    return found == records.end() ? -1 : int32_t(found - records.begin());
}

int32_t cltMapManager::FindMapByVillage(int32_t village) const
{
    // Village 0 is what maps without a village carry, so a search for it would return the first of
    // those.
    if (village < 1 || village >= cltVillageManager::kMaxVillages)
        return -1;
    return FindRecord(records, [=](const MapRecord& record) { return record.village == village; });
}

// The comparison is exact, including case, and name must not be null because a string view is made
// from it.
int32_t cltMapManager::FindMapByName(const char16_t* name) const
{
    return FindRecord(
        records, [wanted = std::u16string_view(name)](const MapRecord& record) { return record.name == wanted; });
}

// Makes the plain title of one map after another until one matches, so a miss costs a pass over
// all maps.
int32_t cltMapManager::FindMapByTitle(const char16_t* title) const
{
    char16_t own[100];
    for (int32_t map = 0; map < kMaps; ++map)
        if (MakeMapTitle(map, own, false, false) && std::u16string_view(own) == title)
            return map;
    return -1;
}

int32_t cltMapManager::FindMapByBattleMap(int32_t number) const
{
    return number < 0 ? -1 : FindRecord(records, [=](const MapRecord& record) { return record.battleMap == number; });
}

// The argument changes only on success, which lets AreAlike ignore the result and go on with the
// number it had.
bool cltMapManager::ResolveLinkedMap(int32_t& map) const
{
    const int32_t linked = Get(map, &MapRecord::linkedMap, -1);
    if (linked < 1 || !IsIn(linked, kMaps)) // 0 is no map, but what an empty cell says
        return false;
    map = linked;
    return true;
}

void cltMapManager::ListMapsWithParent(int32_t parent, std::vector<int32_t>& list) const
{
    for (int32_t map = 0; map < kMaps; ++map)
        if (records[map].parentMap == parent)
            list.push_back(map);
}

bool cltMapManager::IsSpecialMap(int32_t map) const
{
    // The binary search needs these numbers in ascending order.
    static constexpr int32_t special[] = { 102, 165, 166, 167, 169, 322, 323, 400, 486, 3950, 3951, 3952, 3953 };
    return std::binary_search(std::begin(special), std::end(special), map);
}

int32_t cltMapManager::GetFirstAlike(int32_t map) const
{
    const int32_t dungeon = GetIndunKind(map), first = dungeon > 0 ? GetFirstMapOfIndunKind(dungeon) : -1;
    return first < 0 ? map : first;
}

bool cltMapManager::AreAlike(int32_t map, int32_t other) const
{
    // Works on the two by-value parameters, so the caller's numbers stay. The dungeon step comes
    // before the link, because the link that counts is that of the dungeon's first map. If 900 and
    // 901 belong to one dungeon whose first map is 900, without a link, both become 900 and are
    // alike. One link is followed, not a chain.
    for (int32_t* const each : { &map, &other })
    {
        *each = GetFirstAlike(*each);
        ResolveLinkedMap(*each);
    }
    return map == other;
}

int32_t cltMapManager::GetIndunKindOfDungeon(int32_t dungeon) const
{
    const int32_t map = GetFirstMapOfIndunKind(dungeon);
    return map < 0 ? -1 : GetAccessKind(map);
}

HuntMap* cltMapManager::GetHuntMap(int32_t index) const
{
    return IsIn(index, kHuntMaps) ? huntMaps[index].get() : nullptr;
}

// The first entry with this parent wins, though several may share it. The array keeps ownership,
// and LoadHuntMaps destroys the entries, so the pointer must not be held across a reload.
HuntMap* cltMapManager::FindHuntMapByMap(int32_t parentMap) const
{
    for (const auto& hunt : huntMaps)
        if (hunt && hunt->parentMap == parentMap)
            return hunt.get();
    return nullptr;
}

bool cltMapManager::IsHuntMapOpen(int32_t parentMap) const
{
    const HuntMap* hunt = FindHuntMapByMap(parentMap);
    return hunt && hunt->isOpen;
}

void cltMapManager::SetHuntMapState(int32_t parentMap, int32_t huntMap, bool on)
{
    // For the parent as a whole, isDefined follows isOpen, so a closed ground fails both tests in
    // ListForLevel. A parent outside the range has no record and skips this step.
    if (MapRecord* record = GetMapRecord(parentMap); record && huntMap < 0)
        record->isOpen = record->isDefined = on;

    for (const auto& hunt : huntMaps)
    {
        if (!hunt || hunt->parentMap != parentMap)
            continue;
        if (huntMap < 0)
            hunt->isOpen = on;
        else
            for (size_t i = 0; i < std::size(hunt->maps); ++i)
                if (hunt->maps[i] == huntMap)
                    hunt->enabled[i] = false;
    }
}
