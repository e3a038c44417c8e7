// What the diary counts day by day, and how far the player has come. Each thing is one of a person's counters.
#pragma once

#include "core/Lifetime.h"
#include "game/char/cltPersonCounterTable.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

struct DiaryTodoEntry
{
    int32_t counter = cltPersonCounterTable::kCounters;
    int32_t text = 0; // interface text and tool tip
    bool canBeExtended = false;

    int32_t done = 0, goal = 0; // `done` is filled when it is asked for
    int32_t bonus = 0;          // that the player has bought
};

class DiaryTodoTable
{
public:
    DiaryTodoTable() { Load(); }

    void SetGoals(const std::array<int32_t, cltPersonCounterTable::kCounters>& newGoals);
    void SetDone(int32_t counter, int32_t amount);
    int32_t GetDone(int32_t counter) const; // of any of the player's counters, also those that the diary leaves out

    int32_t GetCount() const { return int32_t(shown.size()); } // of those with a goal today
    DiaryTodoEntry GetEntry(int32_t position) const;           // in the file's order; an empty one outside
    const DiaryTodoEntry* FindEntry(int32_t counter) const;    // null: the diary does not know it

private:
    void Load();

    std::vector<DiaryTodoEntry> entries;
    std::vector<size_t> shown;
    std::array<int32_t, cltPersonCounterTable::kCounters> counts{};
    Lives ofHero{ LivesFor::Hero, *this };
};
