// The training centre's ranking as the server sent it.
#pragma once

#include "core/Lifetime.h"
#include "net/TextField.h"

#include <cstdint>

struct TrainingCenterRanks
{
    struct Row
    {
        int32_t values[2] = {};
        TextField<20> name;
    };

    Row rows[100];
    int32_t own[2] = {};
};
// Holds the layout fast: 100 rows of 48 bytes, 8 for the values and 40 for the name, and 8 more
// bytes for own.
static_assert(sizeof(TrainingCenterRanks) == 4808);

class cltTrainingCenterRank
{
public:
    void SetRanks(const TrainingCenterRanks& told) { ranks = told; }
    const TrainingCenterRanks& GetRanks() const { return ranks; }
    // The rows stay as they are.
    void ClearOwn() { ranks.own[0] = ranks.own[1] = 0; }

private:
    TrainingCenterRanks ranks;
    Lives ofHero{ LivesFor::Hero, *this };
};
