/*
 * Builds the extra task of a guild dungeon from its table and keeps its progress.
 * LoadSubMissionInfo has to run first, since GetOfMap finds the file through its list. GetOfMap
 * then loads a mission on first request and keeps one for each map until ReleaseDungeon or the end
 * of the hero's life drops it.
 */
#include "game/dungeon/cltGuilIndunSubMissionManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/event/cltEventCharManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

void cltGuilIndunSubMission::SetMonsterCount(int32_t kind, int32_t count)
{
    // A count of 0 is ignored, so a known kind keeps its last count; ClearMonsterCounts is what
    // empties the list.
    if (kind < 0 || count == 0)
        return;
    const auto known = std::ranges::find(monsters, kind, &MonsterCount::kind);
    if (known != monsters.end())
        known->count = count;
    else
        monsters.push_back({ kind, count });
}

void cltGuilIndunSubMission_Resque::AddTarget(const Target& target)
{
    if (targets.size() < kTargets)
        targets.push_back(target);
}

bool cltGuilIndunSubMission_Resque::IsComplete() const
{
    // The targets must not be empty, since all_of is true for an empty list and the task would be
    // complete before any target was added.
    return !targets.empty() && GetMonsterCounts().empty() &&
           std::ranges::all_of(targets, [](const Target& target) { return target.current >= target.needed; });
}

int32_t cltGuilIndunSubMission_WorldBoss::GetCurrentBossKind() const
{
    // Once the last boss has fallen, current equals the number of bosses: with three, index 3 is
    // outside and gives -1.
    const EventCharRecord* const boss = current >= 0 && current < int32_t(bosses.size())
                                            ? pclLogic->GetEventCharTable().GetEventChar(bosses[size_t(current)])
                                            : nullptr;
    return boss ? boss->captain : -1;
}

// --- Tables ----------------------------------------------------------------------------------------------------------

void cltGuilIndunSubMissionManager::LoadSubMissionInfo()
{
    int32_t id;
    std::u16string file;
    // try_emplace keeps the first file when an id comes twice.
    ReadSection(
        LanguagePath(u"indun/submission/SubMissionInfo.ndt"), nullptr, u"Data", [&] { files.try_emplace(id, file); },
        id, file);
}

static std::unique_ptr<cltGuilIndunSubMission> LoadSubMission(const std::u16string& path)
{
    std::unique_ptr<cltGuilIndunSubMission> mission;
    std::u16string type;
    int32_t first, second, unused[3];
    // Runs once the type has been read, and reads the same file again for the section that belongs
    // to it. An unknown type leaves the mission null.
    const auto begin = [&]
    {
        if (EqualNoCase(type, u"Resque"))
        {
            auto rescue = std::make_unique<cltGuilIndunSubMission_Resque>();
            ReadSection(
                path, nullptr, u"Resque", [&] { rescue->AddTarget({ .kind = first, .needed = second }); }, first,
                second);
            mission = std::move(rescue);
        }
        else if (EqualNoCase(type, u"WorldBoss"))
        {
            auto hunt = std::make_unique<cltGuilIndunSubMission_WorldBoss>();
            ReadSection(
                path, nullptr, u"Boss", [&] { hunt->AddBoss(second); }, first, second, unused);
            mission = std::move(hunt);
        }
    };
    ReadSection(path, nullptr, u"Type", begin, type);
    return mission;
}

cltGuilIndunSubMission* cltGuilIndunSubMissionManager::GetOfMap(int32_t map)
{
    // Files are listed by dungeon, missions by map, so two maps of one dungeon each have their own
    // progress.
    const auto file = files.find(pclLogic->GetMapManager().GetIndunKind(map));
    if (file == files.end())
        return nullptr;
    // The reference is to the stored entry, so the mission loaded below stays in the map. If
    // loading gave null, the next call tries again.
    std::unique_ptr<cltGuilIndunSubMission>& mission = running[map];
    if (!mission)
        mission = LoadSubMission(LanguagePath((u"indun/submission/" + file->second).c_str()));
    return mission.get();
}

void cltGuilIndunSubMissionManager::ReleaseDungeon(int32_t dungeon)
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    // Compares the dungeon each map belongs to, which catches all of its maps.
    std::erase_if(running, [&](const auto& entry) { return maps.GetIndunKind(entry.first) == dungeon; });
}
