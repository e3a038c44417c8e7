/*
 * Keeps announced battle changes in order of arrival and hands them to `apply` when their blow is
 * shown. Add fills the list; Flush and Take release by key, ApplyAll and ApplyWithoutKey sweep it,
 * and Split turns one hit into several before that. A second list remembers keys already shown.
 */
#include "game/battle/BattleActions.h"

#include <algorithm>

static constexpr size_t kHitFlags = 4; // where they lie in the values

// The kind is tested first because only a hit has flags at byte 4; in a life change the life
// afterwards lies there.
static bool IsHeld(const cltBattleActionInfo& action)
{
    return action.kind == kHit && GetActionValue<int16_t>(action, kHitFlags) & kHitHeld;
}

bool BattleActions::Add(const cltBattleActionInfo& action)
{
    const bool fits = actions.size() < kMax;
    if (fits)
        actions.push_back(action);
    return fits;
}

// Applying one may bring others, which are looked at in their turn.
template <class Test>
void BattleActions::ApplyIf(Test test)
{
    for (size_t i = 0; i < actions.size();)
    {
        if (!test(actions[i]))
        {
            i++;
            continue;
        }
        // Copied and erased before the call, since `apply` may add actions and move the vector's
        // storage. The index stays, as the next action has slid into it.
        const cltBattleActionInfo action = actions[i];
        actions.erase(actions.begin() + ptrdiff_t(i));
        apply(action);
    }
}

void BattleActions::ApplyAll()
{
    ApplyIf([](auto&) { return true; });
}

void BattleActions::ApplyWithoutKey()
{
    ApplyIf([](auto& action) { return action.key.IsNone(); });
}

void BattleActions::Flush(ActionKey key)
{
    if (!key.IsNone())
        ApplyIf([&](auto& action) { return action.key == key; });
}

bool BattleActions::Take(ActionKey key, cltBattleActionInfo& out, bool held)
{
    const auto found =
        std::ranges::find_if(actions, [&](auto& action) { return action.key == key && (held || !IsHeld(action)); });
    if (key.IsNone() || found == actions.end())
        return false;
    out = *found;
    actions.erase(found);
    apply(out);
    return true;
}

int32_t BattleActions::SumLifeChange(CharId charId, int32_t sol) const
{
    int32_t sum = 0;
    for (const cltBattleActionInfo& action : actions)
        if (action.kind == kLifeChange && action.charId == charId && action.sol == sol)
            sum += GetActionValue<int32_t>(action, 0);
    return sum;
}

void BattleActions::Split(ActionKey key, int32_t count, const std::function<void(const cltBattleActionInfo&)>& add)
{
    std::vector<cltBattleActionInfo> parts;
    for (cltBattleActionInfo& action : actions)
    {
        if (count < 1 || action.kind != kHit || action.key != key || IsHeld(action))
            continue;
        // Integer division: 100 in three parts gives 33 each, under b = 0, 1 and 2.
        SetActionValue(action, 0, GetActionValue<int32_t>(action, 0) / count);
        action.key.b = 0;
        for (int32_t part = 1; part < count; part++)
        {
            parts.push_back(action);
            parts.back().key.b = int16_t(part);
        }
    }
    // Added only now, because growing the list during the loop above would invalidate it.
    std::ranges::for_each(parts, add);
}

void BattleActions::RememberTarget(ActionKey key)
{
    constexpr ptrdiff_t kKept = 10;
    if (IsRemembered(key))
        return;
    // With 50 keys held, the oldest 40 go, so the list continues with 11.
    if (targets.size() == kTargets)
        targets.erase(targets.begin(), targets.end() - kKept);
    targets.push_back(key);
}

bool BattleActions::IsRemembered(ActionKey key) const { return std::ranges::count(targets, key) > 0; }
