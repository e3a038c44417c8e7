// A flag, goal, zone or item of the battleground: who may use it, who holds it, and when it is there again.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <map>
#include <string>

enum BGUse : int32_t
{
    kBGAcquire,
    kBGZone,
    kBGItem,
};

enum BGObjectKind : int32_t
{
    kBGFlag,
    kBGGoal,
    kBGSpeedUp,
    kBGGuard,
    kBGHeal,
    kBGThing,
};

enum BGAction : int32_t
{
    kBGNoAction,
    kBGTake,
    kBGDrop,
    kBGEnable,
    kBGDeliver,
    kBGUseZone,
    kBGUseItem,
};

struct cltBattleGroundObjectInfo
{
    int32_t id = 0;
    int32_t use = -1;
    int32_t kind = -1;
    int32_t doodad = 0;
    int32_t team = -1; // -1: anybody's
    float respawnTime = 0, acquireTime = 0;
    int32_t effectValue = 0;
    float effectTime = 0;
    int32_t text = 0;
    std::string model; // that its holder carries
};

class cltBattleGroundObjectManagerCommon
{
public:
    void Load();
    const cltBattleGroundObjectInfo* FindInfo(int32_t id) const;

private:
    std::map<int32_t, cltBattleGroundObjectInfo> infos;
};

class cltBattleGroundObjectCommon
{
public:
    cltBattleGroundObjectCommon(const cltBattleGroundObjectInfo& info, Point tile);

    const cltBattleGroundObjectInfo& GetInfo() const { return *info; }
    Point GetTile() const { return tile; }
    bool IsEnabled() const { return enabled; }
    int32_t GetHolder() const { return holder; } // -1: nobody

    BGAction GetOfferedAction(int32_t team) const;
    bool Apply(int32_t character, int32_t action); // the server's decision; false: it has no such use
    void Update(float seconds);

private:
    bool IsOpenTo(int32_t team) const { return enabled && (info->team == -1 || info->team == team); }
    void SetEnabled(bool on);

    const cltBattleGroundObjectInfo* info;
    Point tile;
    bool enabled = false;
    int32_t holder = -1;
    float respawnLeft = 0;
};
