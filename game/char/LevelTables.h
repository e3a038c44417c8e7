// How much experience each level needs. The server sends the tables.
#pragma once

#include <cstddef>
#include <cstdint>
#include <span>

constexpr int32_t kExpTables = 9; // 0..8; 100 stands for table 0 up to the level cap

int64_t GetLevelUpExp(int32_t table, int32_t level);
int32_t GetLevelFromExp(int32_t table, int64_t exp);
int64_t GetExpOfRow(int32_t table, int32_t index);

bool SetLevelUpTable(std::span<const std::byte> bytes);     // 28,800: all tables
bool SetLevelUpTablePart(std::span<const std::byte> bytes); // 3,200: the first that is still empty

struct LifeArtRow
{
    int64_t level = 0, value1 = 0, value2 = 0;
};
bool LoadLifeArtTables();
const LifeArtRow* GetLifeArtRow(int32_t table, int32_t index); // table 1..5, in file order
int64_t GetLifeArtExp(int32_t art, int32_t level); // what the level takes, of the arts 1..5; 0 without such a row
struct LifeArtLimit
{
    int32_t first = 0, second = 0;
};

constexpr int32_t kLightningMagic = 701;
struct LightningBonus
{
    int32_t value1 = 0, value2 = 0;
    int32_t attack = 0, defence = 0, magicDefence = 0; // percent
    int32_t activePower = 0;
};
bool LoadBonusLightningAdvent();
const LightningBonus& GetLightningBonus(bool specialType);

bool IsHelperKind(int32_t kind); // hired helpers and automatic fighters
