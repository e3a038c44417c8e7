// A person's three corps and the skills they give.
#pragma once

#include <cstdint>

struct CorpsSlot;

class CCorpsPersonInfoClient
{
public:
    CorpsSlot* GetSlot(int32_t slot);
    int32_t GetSelectedCorps() const;
    int32_t GetActiveSkill(int32_t index) const;
    void SetSlotExp(int32_t slot, int64_t exp);
    void SelectCorps(int32_t corps);
    void AddActiveSkill(int32_t skill);
    void ClearActiveSkills();
};
