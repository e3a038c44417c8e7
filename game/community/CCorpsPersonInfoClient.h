// A person's three corps and the skills they give.
#pragma once

#include "game/community/CorpsTypes.h"

#include <array>
#include <span>

struct CorpsSlot
{
    int32_t corps = kNoCorps;
    int32_t level = 0;
    int64_t exp = 0, nextExp = 0;
    int32_t isSelected = 0;
    int32_t value = 0;
};
static_assert(sizeof(CorpsSlot) == 32);

struct CorpsActiveSkill
{
    int32_t magic = 0, value = 0;
    int16_t grade = 0;
};

class CCorpsPersonInfoClient
{
public:
    CorpsSlot& GetSlot(int32_t corps); // an empty one outside 0..2
    void SetSlot(const CorpsSlot& slot);
    void SetSlotExp(int32_t corps, int64_t exp);
    int32_t GetSelectedCorps() const; // 3: none
    void SelectCorps(int32_t corps);

    const CorpsActiveSkill* GetActiveSkill(int32_t index) const;
    void AddActiveSkill(int32_t magic, int32_t value, int16_t grade); // the larger of two counts
    void ClearActiveSkills() { skills.clear(); }

private:
    std::array<CorpsSlot, kCorps> slots;
    CorpsSlot none;
    std::vector<CorpsActiveSkill> skills;
};

// How much experience each level 1..100 takes, the same for all; the server tells it.
void SetCorpsLevelTable(std::span<const int64_t> thresholds, std::span<const int64_t> selectPrices);
int64_t GetCorpsSelectPrice(int32_t level); // from 1; 0: there is no such level
void UpdateCorpsLevel(CorpsSlot& slot);
