// The monsters that stand in each dungeon, from a file each.
#pragma once

#include "core/Idle.h"

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

class cltNPCManagerClient;

struct IndunMonster
{
    int32_t kind = 0, level = 0;
};

struct IndunPlacement // a group that fights together
{
    static constexpr int32_t kMonsters = 9;

    bool HasKind(int32_t kind) const;

    int16_t x = 0, y = 0;
    Idle<int16_t> radius;
    Idle<bool> isTurnBased, isBoss;
    std::array<IndunMonster, kMonsters> monsters;
};

struct IndunCell
{
    int32_t x = 0, y = 0;
};

struct IndunLocation // a dungeon where a kind can be met
{
    int32_t map = 0;
    std::u16string title, cell, area;
};

std::optional<IndunLocation> LocateInIndun(int32_t dungeon, IndunCell cell); // nothing: no map belongs to it

class cltIndunManagerClient_Old
{
public:
    static constexpr size_t kDungeons = 300;

    cltIndunManagerClient_Old(); // reads the list and its files

    std::vector<IndunMonster> GetMonsterKinds(int32_t dungeon, size_t max) const; // each kind once
    std::vector<IndunCell> GetKindPositions(int32_t kind, int32_t dungeon, size_t max) const;
    std::vector<IndunLocation> FindKindLocations(int32_t kind, size_t max) const;
    void AddMonsterMarks(cltNPCManagerClient& people) const;

private:
    struct Dungeon
    {
        int32_t number = 0;
        std::vector<IndunPlacement> placements;
        size_t searched = 0; // where one looks for a kind: those before the first unused place
    };

    void LoadIndunFile(const std::u16string& name);
    const Dungeon* Find(int32_t number) const;

    std::vector<Dungeon> dungeons;
};

int32_t GetIndunKindByName(const char16_t* name); // "SOLO" 1, …; 0 when unknown
