// Who and what stands on each cell of a battlefield, and which teams see it.
#pragma once

#include "core/Idle.h"
#include "game/battlefield/BFPathFinder.h"
#include "game/battlefield/BFTypes.h"

#include <array>
#include <cstddef>
#include <functional>
#include <vector>

class cltBFCharCommon;
class cltBFOBJUnit;
class cltBattleFieldRoomInfoCommon;

class cltBFMapIDManager : public BFPathFinder::Map
{
public:
    // The map's size is given in path cells, two to a cell.
    void Setup(int32_t teams, int32_t map, int32_t mapWidth, int32_t mapHeight, cltBattleFieldRoomInfoCommon* room);
    void Clear();

    int32_t GetWidth() const { return width; }
    int32_t GetHeight() const { return height; }
    bool IsInMap(int32_t x, int32_t y) const { return x >= 0 && x < width && y >= 0 && y < height; }
    uint16_t GetGround(int32_t x, int32_t y) const; // PathAttribute; kPathOutside outside
    BFPathFinder& GetPathFinder() { return pathFinder; }

    // --- Who stands there ---
    int32_t GetCellCharId(int32_t x, int32_t y) const; // -1 nobody
    cltBFCharCommon* GetCellCharacter(int32_t x, int32_t y) const;
    // A place of the given size takes the character, and his team sees from there as far as the radius. A charId below
    // 0 clears the place.
    void SetBFIDMap(int32_t team, int32_t radius, uint8_t slot, int32_t charId, int32_t x, int32_t y, int32_t cellsX,
        int32_t cellsY);
    void PurgeMissingCharacters();

    // --- What stands there ---
    cltBFOBJUnit* GetCellObject(int32_t x, int32_t y) const;
    bool HasObject(int32_t x, int32_t y) const { return IsInMap(x, y) && At(x, y).object >= 0; }
    void SetCellObject(int32_t number, int32_t team, int32_t x, int32_t y);
    // Nobody stands there, and what stands there lets that team through. charIndex -1: nobody in particular.
    bool IsCellPassable(int32_t x, int32_t y, int32_t* outCharId, int32_t team, int32_t charIndex) const;

    // --- Who sees it ---
    bool IsCellSeenBy(int32_t x, int32_t y, int32_t team) const;
    bool IsRectSeenBy(int32_t x, int32_t y, int32_t cellsX, int32_t cellsY, int32_t team) const;
    bool IsCharacterSeenBy(const cltBFCharCommon& character, int32_t team) const;
    bool IsAreaSeenBy(int32_t x, int32_t y, int32_t radius, int32_t team) const;
    void UpdateSight(bool add, int32_t team, int32_t radius, int32_t x, int32_t y, int32_t cellsX, int32_t cellsY);
    void SetSight(int32_t cell, int32_t team, uint8_t teams, uint8_t count); // as the server counts; cell row by row

    // --- What burns there ---
    uint8_t GetCellFlags(int32_t x, int32_t y) const { return IsInMap(x, y) ? At(x, y).flags : uint8_t(0); }
    void AddCellFlags(int32_t x, int32_t y, uint8_t bits);
    void ClearCellFlags(int32_t x, int32_t y, uint8_t bits);

    bool CanPass(int32_t x, int32_t y, const BFPathFinder::Walker& walker) const override;
    bool CanStand(int32_t x, int32_t y, const BFPathFinder::Walker& walker) const override;

    std::function<uint16_t(int32_t x, int32_t y)> groundAt; // tests draw their own ground

private:
    struct Cell
    {
        int16_t charId = -1, object = -1;
        Idle<uint8_t> slot = 255;
        uint8_t objectTeam = bf::kNoTeam;
        uint8_t flags = 0;
        uint8_t teams = 0; // that see it: a bit each
        std::array<uint8_t, bf::kTeams> sights{};
    };
    const Cell& At(int32_t x, int32_t y) const { return cells[size_t(y) * size_t(width) + size_t(x)]; }
    Cell& At(int32_t x, int32_t y) { return cells[size_t(y) * size_t(width) + size_t(x)]; }

    int32_t teamCount = 0, map = -1, width = 0, height = 0;
    cltBattleFieldRoomInfoCommon* room = nullptr;
    std::vector<Cell> cells; // row by row
    BFPathFinder pathFinder;
};
