// What balances the battlefield: how units of one class fare against another, and by how much each entry of units
// differs from the ordinary.
#pragma once

#include <array>
#include <cstdint>

class BFRateTables
{
public:
    static constexpr int32_t kEntries = 14;
    struct Revision
    {
        int16_t entry = 0, life = 0, defence = 0; // percent
    };

    BFRateTables(); // reads the tables

    int32_t GetAffinity(int32_t column, int32_t row, bool againstPlayers) const; // 0 outside
    const Revision* GetRevision(int32_t entry) const;                            // null outside

private:
    using Revisions = std::array<Revision, kEntries>;

    void LoadAffinity(const char16_t* path, bool againstPlayers);
    static void LoadRevisions(const char16_t* path, Revisions& revisions);

    std::array<std::array<std::array<int32_t, kEntries>, kEntries>, 2> affinity{}; // ordinary, against players
    Revisions unitRevisions, aggroRates;
};

// Percent by which units of one entry differ: value 0 life, 1 defence.
int32_t GetUnitRevision(int32_t entry, int32_t value);
