// What flies through a battle: arrows, bullets, balls of fire. When one arrives, those whom it hits show it.
#pragma once

#include "engine/Forward.h"
#include "game/battle/ActionKey.h"
#include "game/battle/cltBulletKindInfo.h"
#include "scenegraph/NiPoint3.h"

#include <array>
#include <cstdint>
#include <memory>

class cltBulletManager
{
public:
    static constexpr int32_t kSlots = 200; // the first is never used

    cltBulletManager();
    ~cltBulletManager();

    enum Flag : uint32_t
    {
        kFliesLevel = 2, // at a building
    };
    // Shooter and target are figures of the battle. Below 100 percent it stops on the way until its factor is raised.
    int32_t Fire(int32_t kind, ActionKey identifier, int32_t shooter, const NiPoint3& start, int32_t target,
        const NiPoint3& end, int32_t percent, int32_t course, uint32_t flags); // slot, 0 none
    void Action();
    void Draw();
    void UpdateNodes();
    void RemoveBullet(int32_t slot);
    void ClearBullets();
    bool IsAnyBulletActive() const;
    bool HasUnhitBullet() const;
    bool IsBulletUnhit(int32_t slot) const;
    NiNode* GetBulletNode(int32_t slot) const; // null: none, or it has no model
    void SetBulletSpeedFactor(int32_t slot, int32_t percent);

private:
    struct Bullet;

    static void FindEnds(Bullet& bullet); // where shooter and target are now
    void Arrive(Bullet& bullet);
    void Fly(Bullet& bullet, float now);
    void Place(Bullet& bullet) const;
    void PlaySmoke(const Bullet& bullet, int32_t event) const;
    void PlayTimedSmokes(Bullet& bullet) const;
    void PlayTrail(const Bullet& bullet) const;
    Bullet* Find(int32_t slot) const { return slot > 0 && slot < kSlots ? bullets[size_t(slot)].get() : nullptr; }

    BulletKinds kinds;
    std::array<std::unique_ptr<Bullet>, kSlots> bullets;
    NiPointer<NiNode> root;
};
