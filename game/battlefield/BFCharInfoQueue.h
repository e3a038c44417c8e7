// What the server has said of the fighters, kept until the player sees why: each record waits for the blow that its key
// names, and for fifteen seconds at most.
#pragma once

#include "game/battle/ActionKey.h"
#include "net/records/BattleField.h"

#include <algorithm>
#include <deque>
#include <vector>

inline ActionKey KeyOf(const BFCharInfo& info) { return { info.key.number, info.key.a, info.key.b }; }

class BFCharInfoQueue
{
public:
    static constexpr size_t kMax = 600;
    static constexpr uint32_t kPatience = 15'000; // milliseconds

    bool Push(const BFCharInfo& info, uint32_t now) // false: full
    {
        if (infos.size() >= kMax)
            return false;
        infos.push_back(info);
        infos.back().queued = now;
        return true;
    }
    bool IsEmpty() const { return infos.empty(); }
    void Clear()
    {
        infos.clear();
        shown.clear();
    }

    // Takes out those that the test names, in the order in which they came.
    template <class Test>
    std::vector<BFCharInfo> Take(Test test)
    {
        std::vector<BFCharInfo> taken;
        std::erase_if(infos,
            [&](const BFCharInfo& info)
            {
                const bool wanted = test(info);
                if (wanted)
                    taken.push_back(info);
                return wanted;
            });
        return taken;
    }
    template <class F>
    void ForEach(F visit) const
    {
        std::ranges::for_each(infos, visit);
    }

    // Blows that have been seen: what comes late for one of them does not wait.
    void Remember(ActionKey key)
    {
        constexpr size_t kKeys = 50, kKept = 10;
        if (key.IsNone() || IsRemembered(key))
            return;
        if (shown.size() >= kKeys)
            shown.erase(shown.begin(), shown.end() - kKept);
        shown.push_back(key);
    }
    bool IsRemembered(ActionKey key) const { return std::ranges::count(shown, key) > 0; }

private:
    std::deque<BFCharInfo> infos;
    std::vector<ActionKey> shown;
};
