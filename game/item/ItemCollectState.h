#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <set>
#include <vector>

enum class AttackClass : int32_t;

// What a character has given to the item collection, and the bonuses it earns.
class ItemCollectState
{
public:
    // Without a given grade the remembered one counts.
    void RegisterItem(int32_t unique, int32_t grade, bool given);
    void RemoveItem(int32_t unique);
    bool IsRegistered(int32_t unique) const; // at whatever grade
    int32_t GetGrade(int32_t unique) const;  // 0 also when it is not registered
    void SetRememberedGrade(int32_t unique, int32_t grade);
    void Reset(); // what is registered stays
    void Recompute();
    void ResetAndRecompute();                                      // nothing stays
    int32_t GetBonus(AttackClass attackClass, int32_t kind) const; // kind 0..17
    int32_t GetBonusForAll(int32_t kind) const { return kind >= 0 && kind < kOptions ? bonuses[0][kind] : 0; }
    const std::set<int32_t>& GetCompletedSets() const { return completed; }
    bool HasInSet(int32_t unique, int32_t grade) const; // as the sets want it
    size_t CountRegistered() const { return registered.size(); }

private:
    static constexpr int32_t kOptions = 18;
    struct Entry
    {
        int32_t unique, grade;
        bool operator==(const Entry&) const = default;
    };

    void FindCompletedSets();
    void SumBonuses();

    std::vector<Entry> registered, inSets, remembered;
    std::set<int32_t> completed;
    std::array<std::array<int32_t, kOptions>, 4> bonuses{}; // for all, melee, ranged, magic
};
