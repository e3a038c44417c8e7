// One thing that stands on the battlefield: a keep, a gate, a tree, a trap. cltBFOBJUnitClient shows it.
#pragma once

#include "game/battlefield/BFTypes.h"

struct BFObjectInfo;
class cltBFMapIDManager;

class cltBFOBJUnit
{
public:
    virtual ~cltBFOBJUnit() = default;

    virtual void Reset();
    bool CanPlace(int32_t kind, int32_t orientation, int32_t x, int32_t y, int32_t team, const cltBFMapIDManager* map);
    // Orientations are quarter turns. False: something stands there already, or there is no such kind.
    virtual bool Place(
        int32_t kind, int32_t orientation, int32_t x, int32_t y, int32_t team, int32_t number, cltBFMapIDManager* map);
    bool RemoveFromMap(cltBFMapIDManager* map);
    virtual void SetHp(int32_t value) { hp = value; }
    virtual void SetUnitState(int32_t value) { state = value; }
    void SetMaxHp(int32_t value) { maxHp = value; }

    enum State : int32_t
    {
        kBurns = 4,
        kFlooded = 5,
    };

    bool IsPlaced() const { return kind > 0; }
    bool HasFlag(uint32_t flags) const; // bf::ObjectFlag
    bool IsTrap() const;
    bool IsRuined() const { return IsTrap(); } // it bars nobody's way
    bool IsLarge() const { return size.width > 1 || size.height > 1; }
    BFPosition NearestCell(int32_t x, int32_t y) const;
    Point GetCentreCell() const;

    const BFObjectInfo* GetInfo() const { return info; }
    int32_t GetKind() const { return kind; } // 0: nothing stands here
    int32_t GetNumber() const { return number; }
    int32_t GetTeam() const { return team; }
    int32_t GetHp() const { return hp; }
    int32_t GetMaxHp() const { return maxHp; }
    int32_t GetState() const { return state; }
    int32_t GetOrientation() const { return orientation; }
    Point GetCell() const { return cell; }
    Size GetSize() const { return size; }

protected:
    const BFObjectInfo* info = nullptr;
    int32_t kind = 0, orientation = 0, number = -1, team = -1;
    int32_t hp = 0, maxHp = 1, state = 0;
    Point cell;
    Size size;
};
