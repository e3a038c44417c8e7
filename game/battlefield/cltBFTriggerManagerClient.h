// What happens on the battlefield when its conditions are met.
#pragma once

#include <cstdint>

struct BFTriggerCondition;

class cltBFTriggerManagerClient
{
public:
    void SetGroupState(int32_t group, int32_t state);
    BFTriggerCondition* GetCondition(int32_t group, int32_t index) const;
    int32_t FindGroupWithPendingCondition(int32_t type) const;
    void ReportCondition(int32_t type);
    void RevealArea(int32_t area, int32_t size);
    void CoverArea(int32_t area);
    void MarkUnitsOfKind(int32_t kind, int32_t effect);
    bool LoadTriggerFile(int32_t file);
};
