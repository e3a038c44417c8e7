// The fighters of one battlefield, and every question that takes more than one of them or the ground: who stands where,
// whose way is free, what stops a shot, whom an attack reaches. cltBFCharManagerClient adds the player's side.
#pragma once

#include "game/battlefield/cltBFCellCollision.h"
#include "game/battlefield/cltBFCharCommon.h"

#include <functional>

class cltBFCharManagerCommon
{
public:
    cltBFCharManagerCommon();
    virtual ~cltBFCharManagerCommon();

    virtual bool Action() { return true; }
    void SetRoom(cltBattleFieldRoomInfoCommon* newRoom) { room = newRoom; }
    cltBattleFieldRoomInfoCommon* GetRoom() const { return room; }
    cltBFMapIDManager* GetCellMap() const;
    // Rooms of raids and of single players say themselves how many there can be.
    void SetCapacity(int32_t teams, int32_t roomKind, int32_t given);
    int32_t GetCapacity() const { return int32_t(chars.size()); }
    void Clear();

    // --- Fighters ---
    bool IsValidChar(int32_t index) const { return GetChar(index); }
    cltBFCharCommon* GetChar(int32_t index) const
    {
        return index >= 0 && index < GetCapacity() ? chars[size_t(index)].get() : nullptr;
    }
    cltBFCharCommon* GetCharAtCell(int32_t x, int32_t y) const;
    cltBFCharCommon* FindCharByOwner(int32_t owner, int32_t squadSlot) const;
    cltBFCharCommon* FindHeroOf(int32_t owner) const;
    int32_t CountChars() const;
    template <class F>
    void ForEach(F visit) const
    {
        for (const auto& character : chars)
            if (character)
                visit(*character);
    }
    // Whoever stood in his place, or has his place in the team, is gone then. Null: there is no such kind.
    virtual cltBFCharCommon* MakeChar(const BFMakeChar& record);
    virtual bool DeleteChar(int32_t index);
    void PushOrderTo(int32_t index, const cltOrderData& order);

    // --- Ground ---
    // One cell, for a team; unitsBlock: also those who could walk on.
    bool IsEnableArea(int32_t x, int32_t y, int32_t team, int32_t index, bool unitsBlock, bool byWater) const;
    // Where a walk may end, and where it may lead through.
    bool IsEnableMoveArea(int32_t x, int32_t y, int32_t index, int32_t moveClass, int32_t width, int32_t height) const;
    bool IsEnableStand(
        int32_t x, int32_t y, int32_t index, int32_t team, int32_t mode, int32_t width, int32_t height) const;
    bool IsEnableAreaIgnoringUnits(int32_t x, int32_t y, int32_t width, int32_t height) const;
    bool IsGroundOrWater(int32_t x, int32_t y) const;
    bool IsEnableRangeAttackByMap(Point from, Point to, const cltBFCharCommon& attacker) const;
    bool IsVisibleToTeam(int32_t team, const cltBFCharCommon& character) const;

    // --- Attacks ---
    struct AreaCell
    {
        int32_t x = 0, y = 0, percent = 0;
    };
    std::vector<AreaCell> CalcAreaCells(
        int32_t shape, int32_t range, const cltBFCharCommon& caster, Point target) const;
    BFPreyList CalcPreyList(int32_t magic, int32_t shape, int32_t range, const cltBFCharCommon& caster, Point target,
        int32_t preyClass, bool withDead) const;
    bool IsPrey(const cltBFCharCommon& caster, const cltBFCharCommon& character, int32_t shape, int32_t preyClass,
        int32_t magic, bool withDead) const;

    // --- Life ---
    void PrepareSquadRecord(cltSolInfo& sol) const; // for the battlefield's rules
    int32_t KillCharsInArea(Point first, Point last);
    bool ProcessDeadChars(); // once a turn

protected:
    virtual std::unique_ptr<cltBFCharCommon> NewChar();
    virtual void OnServerUnitGone(cltBFCharCommon&) {} // it falls to dust

    cltBattleFieldRoomInfoCommon* room = nullptr;
    std::vector<std::unique_ptr<cltBFCharCommon>> chars;
    std::vector<std::unique_ptr<cltBFCharCommon>> gone; // in the midst of their own work: freed after it
    mutable cltBFCellCollision collision;

private:
    bool IsShotPassable(int32_t x, int32_t y, const cltBFCharCommon& attacker) const;
};

enum BFGridShape : int32_t
{
    kBFGridOne = 1,
    kBFGridTwo = 2,
    kBFGridColumn = 3,
    kBFGridLine = 4,
    kBFGridTriangle = 5,
    kBFGridCross = 6,
    kBFGridWidth = 7,
    kBFGridHeight = 8,
    kBFGridDiamond = 9,
    kBFGridBox = 10,
    kBFGridFirstWeapon = 11, // the box, but only who carries that weapon: nine shapes
    kBFGridRange = 20,
    kBFGridMelee = 21,
    kBFGridMagic = 22,
    kBFGridHero = 23,
    kBFGridAllExceptSelf = 24,
    kBFGridMapRandom = 25,
    kBFGridCrossRandom = 26,
    kBFGridRandom = 27,
    kBFGridWhip = 28,
    kBFGridBowFan = 29,
};
bool IsEightDirShape(int32_t shape);
