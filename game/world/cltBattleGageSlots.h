// The gauge skills a person has learned and the ones in use.
#pragma once

#include <cstdint>

class cltBattleGageSlots
{
public:
    void Reset();
    void Copy(const cltBattleGageSlots& other);
    bool HasSkill(int32_t id) const;
    int32_t GetActive(int32_t slot) const;
    bool IsLearned(int32_t id) const;
    int32_t CountLearned() const;
    bool HasAnyLearned() const;
    bool CanLearn(int32_t id) const;
    bool LearnSkill(int32_t id, int32_t level);
    bool ForgetSkill(int32_t id);
    bool ActivateSkill(int32_t slot, int32_t id);
    void Deactivate(int32_t slot);
};
