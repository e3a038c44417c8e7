/*
 * Answers what occupies or blocks a cell, and puts objects on the map or takes them away.
 * Character ids live in the store behind GetMapCells, while ground attributes and doodads belong
 * to the 3D world whose index was given to SetWorld. That world is looked up on each use and may
 * be absent, so every path checks for null. Village structures are also listed in props, which
 * PlaceVillageStructures compares with what the village has now.
 */
#include "game/world/cltMapCommon.h"

#include "core/Format.h"
#include "engine/scene/DoodadKind.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "engine/world/WorldLocks.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapCells.h"
#include "game/world/cltMapManager.h"
#include "platform/Prompt.h"

#include <algorithm>

cltMapCommon::cltMapCommon(int32_t map, int32_t type, int32_t width, int32_t height)
    : map(map), type(type), width(width), height(height)
{
    // The width is widened before multiplying, so the product is not limited to 32 bits. If the
    // store refuses the size, construction still goes on, and only a game master is told.
    if (GetMapCells().Reset(size_t(width) * height))
        return;
    if (IsGameMaster(FindOwnChar()))
        platform::ShowPrompt(Format(u"Map Memory Size Error - %d", width * height), u"cltMapIDMemoryPool::CheckSize");
}

cltMapCommon::~cltMapCommon() = default;

uint16_t cltMapCommon::GetCellId(int32_t x, int32_t y) const
{
    // Cells are stored row by row: on a map 100 wide, cell (3, 2) is number 203. Outside the map
    // the answer is 0, the same as for an empty cell.
    return IsInMap(x, y) ? GetMapCells().At(size_t(y) * width + x) : 0;
}

void cltMapCommon::SetCellId(int32_t x, int32_t y, uint16_t id)
{
    if (IsInMap(x, y))
        GetMapCells().At(size_t(y) * width + x) = id;
}

void cltMapCommon::ClearCellIds()
{
    GetMapCells().Reset(size_t(width) * height);
    PlaceVillageStructures();
}

NWorldManager* cltMapCommon::FindWorld() const { return GetWorldManager(world); }

bool cltMapCommon::CellHasAttribute(int32_t x, int32_t y, uint16_t mask) const
{
    const NWorldManager* const ground = FindWorld();
    NTPathManager* const path = ground ? &ground->GetPath() : nullptr;
    // Comparing with the mask demands all its bits: a cell with 1 does not satisfy a mask of 3.
    // Without ground the answer is false.
    return path && (path->GetCellAttribute(CellKey(x, y)) & mask) == mask;
}

bool cltMapCommon::IsBlockedCell(int32_t x, int32_t y, int32_t map, bool allowSpecial)
{
    const cltMapCommon* object = pclLogic->GetMapManager().GetMap(map);
    // An unknown map and a cell outside the map count as blocked, so a caller need not check
    // either first.
    return !object || !object->IsInMap(x, y) || object->IsBlockedInside(x, y, allowSpecial);
}

bool cltMapCommon::IsBlockedInside(int32_t x, int32_t y, bool allowSpecial) const
{
    const bool blocked = CellHasAttribute(x, y, kPathBlocked);
    // Two separate tests, because a mask joining both bits would ask for a cell that has both.
    const bool water = CellHasAttribute(x, y, kPathWater) || CellHasAttribute(x, y, kPathDeepWater);
    // Water lifts the block for those who may enter it; a blocked dry cell stops everyone.
    if (blocked && (!allowSpecial || !water))
        return true;
    // Water that is not marked blocked still stops the others, unless the cell also has the
    // building attribute.
    if (!allowSpecial && water && !CellHasAttribute(x, y, kPathBuilding))
        return true;
    return false;
}

const NDoodadInstObject* cltMapCommon::PutFieldObject(int32_t x, int32_t y, int32_t kind, int32_t value)
{
    return Put(x, y, kind, value, DoodadGround::Open);
}

bool cltMapCommon::PutProp(const Prop& prop)
{
    // The answer fields of a quiz must be stood on, so they are put up open; other props are
    // solid.
    const bool isAnswer = prop.kind == kYesField || prop.kind == kNoField;
    const NDoodadInstObject* const put =
        Put(prop.x, prop.y, prop.kind, 0, isAnswer ? DoodadGround::Open : DoodadGround::Solid);
    // Listed only when it stands, so that one that failed is tried again at the next
    // PlaceVillageStructures. The id is kept for its removal.
    if (put)
        props.push_back({ prop.x, prop.y, prop.kind, put->GetId() });
    return put;
}

const NDoodadInstObject* cltMapCommon::Put(int32_t x, int32_t y, int32_t kind, int32_t value, DoodadGround ground)
{
    if (kind == -1 || !IsInMap(x, y))
        return nullptr;
    NWorldManager* const here = FindWorld();
    if (!here)
        return nullptr;

    // Held until the function returns, so the object is created under the lock.
    WorldSceneLock lock;
    // The value is carried in 16 bits and must fit: gate numbers below 2500 do, but 70000 would
    // arrive as 4464.
    if (const auto* const made = here->GetDoodads().CreateObjectAtCell(kind, CellKey(x, y), int16_t(value), ground))
        return made;
    pclLogic->GetMessage().SetMsg(Format(u"AddDynamicInstObject Fail:%d", kind).c_str(), 0, 0xDCDCDC);
    return nullptr;
}

void cltMapCommon::RemoveFieldObject(uint32_t id)
{
    NWorldManager* const ground = FindWorld();
    if (!ground)
        return;
    WorldSceneLock lock;
    ground->GetDoodads().RemoveObjectById(id);
}

void cltMapCommon::RemoveFieldObjectAt(int32_t x, int32_t y)
{
    NWorldManager* const ground = FindWorld();
    if (!ground || !IsInMap(x, y))
        return;
    WorldSceneLock lock;
    ground->GetDoodads().RemoveDoodadAtCell(CellKey(x, y));
}

const NDoodadInstObject* cltMapCommon::FindFieldObject(int32_t x, int32_t y) const
{
    const NWorldManager* const ground = FindWorld();
    const NDoodadManager* const doodads = ground ? &ground->GetDoodads() : nullptr;
    // Two steps: the path manager knows which doodad id covers the cell, and the doodad manager
    // turns that id into the object.
    return doodads ? doodads->FindDoodad(ground->GetPath().GetDoodadIdAt(CellKey(x, y))) : nullptr;
}

bool cltMapCommon::GetFieldObjectInfoAt(int32_t& kind, int32_t& value, int32_t x, int32_t y) const
{
    // FindFieldObject does not check the bounds itself, so it is done here.
    const NDoodadInstObject* const object = IsInMap(x, y) ? FindFieldObject(x, y) : nullptr;
    if (!object)
        return false;
    // Written only on success. The two getters below rely on this: their zeros remain when nothing
    // is found.
    kind = int32_t(object->GetDesc().kind);
    value = object->GetDesc().carried2;
    return true;
}

int32_t cltMapCommon::GetFieldObjectAt(int32_t x, int32_t y) const
{
    int32_t kind = 0, value = 0;
    GetFieldObjectInfoAt(kind, value, x, y);
    return kind;
}

int32_t cltMapCommon::GetFieldObjectValueAt(int32_t x, int32_t y) const
{
    int32_t kind = 0, value = 0;
    GetFieldObjectInfoAt(kind, value, x, y);
    return value;
}

int32_t cltMapCommon::GetDoodadValue(int32_t kind)
{
    const DoodadKind* const record = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(kind) : nullptr;
    // 0 can mean that there is no library, no such kind, or a category of 0.
    return record ? record->category : 0;
}

bool cltMapCommon::PlaceVillageStructures()
{
    // Without a village, or with a type below 1, info is null and the wanted list stays empty, so
    // all props that still stand are removed below.
    cltVillageInfo* const info =
        type >= 1 && village > 0 ? pclLogic->GetVillageManager().GetVillageInfo(village) : nullptr;
    std::vector<Prop> wanted;
    // A listed kind is translated into the kind of its field object; entries without one are left
    // out.
    if (info)
        for (const auto& listed : info->GetListed())
            if (const int32_t object = listed.kind > 0 ? pclLogic->GetSofumInfo().GetFieldObjectKind(listed.kind) : 0)
                wanted.push_back({ listed.x, listed.y, object, 0 });
    const auto isIn = [](const std::vector<Prop>& list, const Prop& prop)
    {
        // The id is not compared, because wanted entries do not have one yet and carry 0. A
        // structure whose kind changed in place therefore counts as another one.
        return std::ranges::any_of(
            list, [&](const Prop& each) { return each.x == prop.x && each.y == prop.y && each.kind == prop.kind; });
    };
    // The predicate also removes the object from the world. This comes before anything new is put
    // up: when kind 5 at (10, 20) becomes kind 6, the old one is gone before its successor needs
    // the cell.
    std::erase_if(props,
        [&](const Prop& prop)
        {
            const bool goes = !isIn(wanted, prop);
            if (goes)
                RemoveFieldObject(prop.id);
            return goes;
        });
    bool hasCome = false;
    // PutProp adds to props as the loop runs, so a structure listed twice is put up once. Removals
    // alone leave the result false.
    for (const Prop& prop : wanted)
        if (!isIn(props, prop))
            hasCome |= PutProp(prop);
    return hasCome;
}

const NDoodadInstObject* cltMapCommon::FindProp(int32_t x, int32_t y) const
{
    const NWorldManager* const ground = FindWorld();
    // Searches the list by the position at which the prop was put, so another cell that it covers
    // does not find it.
    const auto prop = std::ranges::find_if(props, [=](const Prop& each) { return each.x == x && each.y == y; });
    return ground && prop != props.end() ? ground->GetDoodads().FindDoodad(prop->id) : nullptr;
}
