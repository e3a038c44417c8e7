// Extra tasks in guild dungeons: people to be rescued, or bosses that come one after the other. The server tells how
// far the guild is.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

class cltGuilIndunSubMission
{
public:
    struct MonsterCount // that still stand
    {
        int32_t kind = 0, count = 0;
    };

    virtual ~cltGuilIndunSubMission() = default;
    virtual bool IsComplete() const = 0;

    void SetMonsterCount(int32_t kind, int32_t count);
    void ClearMonsterCounts() { monsters.clear(); }
    const std::vector<MonsterCount>& GetMonsterCounts() const { return monsters; }

private:
    std::vector<MonsterCount> monsters;
};

class cltGuilIndunSubMission_Resque : public cltGuilIndunSubMission
{
public:
    struct Target
    {
        int32_t current = 0, kind = 0, needed = 0;
    };
    static constexpr size_t kTargets = 10;

    bool IsComplete() const override;
    void AddTarget(const Target& target);
    void ClearTargets() { targets.clear(); }
    const std::vector<Target>& GetTargets() const { return targets; }

private:
    std::vector<Target> targets;
};

class cltGuilIndunSubMission_WorldBoss : public cltGuilIndunSubMission
{
public:
    bool IsComplete() const override { return current == int32_t(bosses.size()); }
    void AddBoss(int32_t eventChar) { bosses.push_back(eventChar); }
    void SetCurrentBoss(int32_t index) { current = index; }
    int32_t GetCurrentBossKind() const; // -1: there is none

private:
    std::vector<int32_t> bosses;
    int32_t current = 0;
};

class cltGuilIndunSubMissionManager
{
public:
    void LoadSubMissionInfo();
    cltGuilIndunSubMission* GetOfMap(int32_t map); // null for a map without one
    void ReleaseDungeon(int32_t dungeon);          // on all of its maps

private:
    std::map<int32_t, std::u16string> files; // by the dungeon's number
    std::map<int32_t, std::unique_ptr<cltGuilIndunSubMission>> running;
    Lives ofHero{ LivesFor::Hero, running };
};
