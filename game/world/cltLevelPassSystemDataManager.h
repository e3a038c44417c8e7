// Level passes and their reward steps.
#pragma once

#include <cstdint>
#include <vector>

struct LevelPass;
struct LevelPassStep;

class cltLevelPassSystemDataManager
{
public:
    const LevelPassStep* GetStepRow(int32_t pass, int32_t step) const;
    const LevelPass* GetPassRecord(int32_t pass) const;
    bool IsTicketOf(int32_t pass, int32_t unique) const;
    std::vector<const LevelPass*> GetPasses() const;
};
