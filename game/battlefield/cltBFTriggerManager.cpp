/*
 * Reads a battlefield's areas and its groups of conditions and actions from bytes, then finds them
 * by id and counts kills in them. LoadTriggerFile hands the file's content to Read, which goes
 * through it from front to back with Take and TakeItems. They all move the same span on, so the
 * order of the calls is the layout of the file. A pointer from FindArea or FindGroup leads into
 * the lists and holds only until the next successful Read.
 */
#include "game/battlefield/cltBFTriggerManager.h"

#include "core/Format.h"
#include "game/battlefield/cltBFTriggerItem.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>

// Expects x1, y1 to be the smaller corner. An odd width rounds towards it: 10 to 15 gives 10 + 5 /
// 2 = 12.
Point BFTriggerArea::GetCentre() const
{
    return { int16_t(x1 + std::abs(x2 - x1) / 2), int16_t(y1 + std::abs(y2 - y1) / 2) };
}

// These stand here because the header only declares the item class, and unique_ptr needs its full
// definition to delete one.
BFTriggerGroup::BFTriggerGroup() = default;
BFTriggerGroup::~BFTriggerGroup() = default;
BFTriggerGroup::BFTriggerGroup(BFTriggerGroup&&) noexcept = default;
BFTriggerGroup& BFTriggerGroup::operator=(BFTriggerGroup&&) noexcept = default;

cltBFTriggerItem* BFTriggerGroup::GetCondition(int32_t index) const
{
    return index >= 0 && size_t(index) < conditions.size() ? conditions[size_t(index)].get() : nullptr;
}

cltBFTriggerManager::cltBFTriggerManager() = default;
cltBFTriggerManager::~cltBFTriggerManager() = default;

bool cltBFTriggerManager::LoadTriggerFile(int32_t file)
{
    const auto text = platform::ReadFile(Format(u"NBattleField/TriggerData/%d.trg", file));
    if (!text || !Read(std::as_bytes(std::span(*text))))
        return false;
    // Set only after success, so the number keeps matching the lists.
    fileId = file;
    return true;
}

// Copies with memcpy because the bytes may lie at any alignment; if too few are left, neither
// argument changes.
template <class T>
static bool Take(std::span<const std::byte>& bytes, T& out)
{
    if (bytes.size() < sizeof(T))
        return false;
    std::memcpy(&out, bytes.data(), sizeof(T));
    bytes = bytes.subspan(sizeof(T));
    return true;
}

using Create = std::unique_ptr<cltBFTriggerItem> (*)(int32_t, const cltBFTriggerItem*);

static bool TakeItems(std::span<const std::byte>& bytes, int32_t count, Create create,
    std::vector<std::unique_ptr<cltBFTriggerItem>>& items)
{
    for (int32_t i = 0; i < count; i++)
    {
        int32_t type = 0;
        if (!Take(bytes, type))
            return false;
        auto item = create(type, nullptr);
        // A type without a kind still gets an item, since its Read has to move the span to the
        // next type.
        item = item ? std::move(item) : CreateUnknownItem(type);
        if (!item->Read(bytes))
            return false;
        items.push_back(std::move(item));
    }
    // A count of zero is good and reads nothing; a negative one skips the loop and fails here.
    return count >= 0;
}

bool cltBFTriggerManager::Read(std::span<const std::byte> bytes)
{
    int32_t map = 0, count = 0;
    if (!Take(bytes, map) || !Take(bytes, count) || count < 0)
        return false;
    std::vector<BFTriggerArea> newAreas;
    for (BFTriggerArea area; int32_t(newAreas.size()) < count; newAreas.push_back(area))
        if (!Take(bytes, area))
            return false;
    if (!Take(bytes, count) || count < 0)
        return false;
    std::vector<BFTriggerGroup> newGroups;
    for (; int32_t(newGroups.size()) < count;)
    {
        BFTriggerGroup group;
        if (!Take(bytes, group.header) ||
            !TakeItems(bytes, group.header.conditionCount, CreateBFTrigger, group.conditions) ||
            !TakeItems(bytes, group.header.actionCount, CreateBFTriggerAction, group.actions))
            return false;
        newGroups.push_back(std::move(group));
    }
    // Nothing can fail from here on, so areas and groups change together or not at all.
    areas = std::move(newAreas);
    groups = std::move(newGroups);
    return true;
}

const BFTriggerArea* cltBFTriggerManager::FindArea(int32_t id) const
{
    const auto found = std::ranges::find(areas, id, &BFTriggerArea::id);
    return found != areas.end() ? &*found : nullptr;
}

BFTriggerGroup* cltBFTriggerManager::FindGroup(int32_t id)
{
    const auto found = std::ranges::find(groups, id, [](const BFTriggerGroup& group) { return group.header.id; });
    return found != groups.end() ? &*found : nullptr;
}

// One kill may count in several groups and conditions; those already fired keep their number.
void cltBFTriggerManager::OnUnitKilled(int32_t kind)
{
    for (BFTriggerGroup& group : groups)
        for (const auto& condition : group.conditions)
            if (group.header.active && !condition->IsFired() && condition->GetCharKindIndex() == kind)
                condition->AddKill(); // others count nothing
}
