// What flies through a battle: arrows, bullets, balls of fire.
#pragma once

#include "engine/Forward.h"
#include "game/battle/ActionKey.h"

#include <cstdint>

struct BulletEnd // who shoots, or is hit, and where
{
    int32_t owner = 0;
    int32_t ownerType = 0;
    float x = 0, y = 0, z = 0;
};

class cltBulletManager
{
public:
    int32_t Fire(int32_t kind, ActionKey identifier, int32_t shooter, int32_t source, const BulletEnd& start,
        int32_t target, const BulletEnd& end, int32_t percent, int32_t course, uint32_t flags); // slot, 0 none
    void Action();
    void Draw();
    void UpdateNodes();
    void RemoveBullet(int32_t slot);
    void ClearBullets();
    bool IsAnyBulletActive() const;
    bool HasUnhitBullet() const;
    bool IsBulletUnhit(int32_t slot) const;
    NiNode* GetBulletNode(int32_t slot) const;
    void SetBulletSpeedFactor(int32_t slot, int32_t percent);
};

int32_t FindBulletKind(const char16_t* key); // 0 unknown
bool LoadBulletIndex();
