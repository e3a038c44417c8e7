// One figure of a turn battle: its orders, its animations, its bars.
#pragma once

#include "core/Geometry.h"
#include "engine/Char3DKey.h"

#include <cstdint>

class cltCharStatus;
class cltEffect;
struct NiPoint3;
struct cltOrderData;

class cltBattleChar
{
public:
    void InitForSquadMember(int32_t owner, int32_t squad, int32_t formation, Point start, cltCharStatus* status);
    void InitForMonster(int32_t owner, int32_t kind, Point start);
    int32_t GetFacingSide() const { return facingSide; }
    void SetFacingSide(int32_t side) { facingSide = side; }
    void ApplyAppearance();

    bool QueueOrder(const cltOrderData& order); // five at most; kind 2 only into an empty queue
    void SetAnimation(int32_t action, int32_t variant);
    void StartWalk(float x, float y);
    bool IsWalkDone() const;
    void SetTarget(int32_t index, int32_t hits);
    bool CanAct() const; // never for monsters

    int32_t GetLife() const;
    int32_t GetKind() const;
    const char16_t* GetName() const; // "NONAME" without a record
    bool TestKindAttr(uint64_t mask) const;
    bool HasTreasure() const { return treasure; }
    void SetTreasure(bool on) { treasure = on; }
    Rect GetScreenRect() const { return screenRect; }
    Point GetHome() const { return home; }
    void GetSidePoint(Point& point) const; // the place in front of it
    void GetWorldPosition(NiPoint3& position) const;
    Char3DKey GetHandle() const { return handle; }

    void PlayKindSound1();
    void PlayKindSound4();
    void PlayHitNormal();
    void PlayHitCritical();
    void PlayHealHit();
    void PlayGiveManaHit();
    void PlayLevelUp();
    void PlayMagicEffects(cltEffect* effect, int32_t value);
    void ShowBars(bool on);
    void ShowIcons(bool on);
    void RefreshBars();
    void Action();

private:
    int32_t facingSide = 0;
    bool treasure = false;
    Rect screenRect;
    Point home;
    Char3DKey handle;
};
