// The gauge skills that a person has learned, and the one that fires.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

class cltBattleGageSlots
{
public:
    static constexpr size_t kLearned = 20;

    struct Skill
    {
        int16_t id = 0, level = 0; // id 0: empty
    };

    void Reset() { *this = {}; }
    bool HasSkill() const { return active.id > 0; }
    const Skill& GetActive() const { return active; }
    const std::array<Skill, kLearned>& GetLearned() const { return learned; } // with gaps

    bool IsLearned(int32_t id) const;
    int32_t CountLearned() const;
    bool CanLearn(int32_t id) const;
    bool LearnSkill(int32_t id, int32_t level);
    int32_t ForgetSkill(int32_t id); // how many went

    // Place 0 is the only one.
    bool ActivateSkill(int32_t place, int32_t id);
    bool Deactivate(int32_t place);

private:
    Skill active;
    std::array<Skill, kLearned> learned;
};
