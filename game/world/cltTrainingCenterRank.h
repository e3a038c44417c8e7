// The training centre's ranking as the server sent it.
#pragma once

#include <cstdint>

struct TrainingCenterRankRow;

class cltTrainingCenterRank
{
public:
    const TrainingCenterRankRow* GetRow(int32_t place) const;
    int32_t GetCount() const;
};
