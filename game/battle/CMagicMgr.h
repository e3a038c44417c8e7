// All magic: its data, and the objects that show it in a running battle.
#pragma once

#include "core/WhoIds.h"
#include "game/battle/CMagicAttribute.h"
#include "game/battle/MagicStartInfo.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

class CMagicBaseObj;
class cltMagicMapAreaManager;

struct ThunderInfo
{
    int32_t magic = 0;
    int32_t smoke = 0, fieldSmoke = 0; // in a battle, on a battlefield
    int32_t delay = 0;                 // milliseconds
    float factor = 0;
};

struct FireBallInfo
{
    int32_t magic = 0;
    int32_t bullet = 0;
};

class CMagicMgr
{
public:
    static constexpr int32_t kMaxObjects = 100;

    CMagicMgr();
    ~CMagicMgr();

    // Ordinary callers pass 0, 0, 6 for the last three. The record may be empty.
    const MagicAttribute* GetAttribute(
        int32_t magic, int32_t grade, int32_t battleType = 0, int32_t fieldKind = 0, int32_t fieldSubKind = 6) const
    {
        return store.GetAttribute(magic, grade, battleType, fieldKind, fieldSubKind);
    }
    CMagicAttribute& GetStore() { return store; }
    const CMagicAttribute& GetStore() const { return store; }

    void LoadMagicData(bool reload);
    const cltMagicMapAreaManager& GetMapAreas() const { return *mapAreas; } // of magics that cover a part of the map
    const ThunderInfo* FindThunderInfo(int32_t magic) const;
    const FireBallInfo* FindFireBallInfo(int32_t magic) const;

    // Its slot, or -1. With placeOnly a target that is no figure but a place will do.
    int32_t CreateMagic(const MagicStartInfo& start, bool alternative, bool placeOnly);
    void SetMagicParams(int32_t slot, FigureId caster, FigureId target, int32_t camera);
    void Action(); // once a frame
    void ClearMagicObjects();

private:
    CMagicAttribute store;
    std::array<std::unique_ptr<CMagicBaseObj>, kMaxObjects> objects;
    std::vector<ThunderInfo> thunders;
    std::vector<FireBallInfo> fireBalls;
    std::unique_ptr<cltMagicMapAreaManager> mapAreas;
};
