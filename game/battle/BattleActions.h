// What the server has said of a battle's blows, kept until the player sees them land: each change waits under the key
// of the attack or magic that causes it.
#pragma once

#include "core/WhoIds.h"
#include "game/battle/cltBattleActionInfo.h"

#include <cstring>
#include <functional>
#include <vector>

enum BattleActionKind : int16_t
{
    kLifeChange = 1, // values: change, life afterwards
    kHit = 5,        // values: damage, BattleHitFlag
};

enum BattleHitFlag : int16_t
{
    kHitCritical = 1,
    kHitImmune = 2,
    kHitLabelled = 4,
    kHitHeld = 8, // waits for a second blow of the same action
};

class BattleActions
{
public:
    static constexpr size_t kMax = 500, kTargets = 50;
    using Apply = std::function<void(const cltBattleActionInfo&)>;

    explicit BattleActions(Apply apply) : apply(std::move(apply)) {}

    bool Add(const cltBattleActionInfo& action); // false when full
    bool IsEmpty() const { return actions.empty(); }
    size_t GetCount() const { return actions.size(); }

    // Each applies what it takes out, in the order in which it came.
    void ApplyAll();
    void ApplyWithoutKey();
    void Flush(ActionKey key);
    bool Take(ActionKey key, cltBattleActionInfo& out, bool held); // the first one; held: also those that wait longer

    int32_t SumLifeChange(CharId charId, int32_t sol) const;
    // A hit becomes so many equal ones, with numbers in their keys.
    void Split(ActionKey key, int32_t count, const std::function<void(const cltBattleActionInfo&)>& add);

    // Keys whose blow has been shown: what comes late does not wait.
    void RememberTarget(ActionKey key);
    bool IsRemembered(ActionKey key) const;
    size_t GetTargetCount() const { return targets.size(); }
    void ClearTargets() { targets.clear(); }

private:
    template <class Test>
    void ApplyIf(Test test);

    Apply apply;
    std::vector<cltBattleActionInfo> actions;
    std::vector<ActionKey> targets;
};

template <class T>
T GetActionValue(const cltBattleActionInfo& action, size_t offset) // in bytes
{
    T value;
    std::memcpy(&value, action.payload + offset, sizeof value);
    return value;
}

template <class T>
void SetActionValue(cltBattleActionInfo& action, size_t offset, T value)
{
    std::memcpy(action.payload + offset, &value, sizeof value);
}
