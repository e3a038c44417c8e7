// How long things are remembered. What belongs to a place, to company, to a hero or a connection says so beside its
// declaration and starts anew when that is over; all else lives as long as the program:
//
//     JarRanks ranks;
//     int32_t mode = kNoMode;
//     Lives ofHero{ LivesFor::Hero, ranks, mode };
//
// { LivesFor::Hero, *this } means the whole object; a function stands for what needs more than a new start.
#pragma once

#include <functional>
#include <type_traits>
#include <vector>

enum class LivesFor
{
    Place,      // until the player's map changes
    Party,      // until he leaves his party,
    RaidGroup,  // … his raid group,
    Guild,      // … his guild, or it ends
    Nation,     // until the guild leaves its nation, or he the guild
    Hero,       // until another one is played: ends all above
    Connection, // until the game server is left: ends all above
    Program,    // until it ends, with its owner
};

constexpr bool EndsWith(LivesFor span, LivesFor over)
{
    return span == over || (span < over && over >= LivesFor::Hero) ||
           (span == LivesFor::Nation && over == LivesFor::Guild);
}

class Lives
{
public:
    template <class... Things>
    explicit Lives(LivesFor span, Things&&... things) : Lives(span, std::vector{ StartOf(things)... })
    {
    }
    ~Lives();
    Lives(const Lives&) = delete;
    Lives& operator=(const Lives&) { return *this; } // whose things take others' values keeps them as his own

    static void End(LivesFor span); // on the main thread

private:
    using Restart = std::function<void()>;
    Lives(LivesFor span, std::vector<Restart> restarts);

    template <class Thing>
    static Restart StartOf(Thing& thing)
    {
        if constexpr (std::is_invocable_v<Thing&>)
            return thing;
        else if constexpr (std::is_array_v<Thing>)
            return [&thing]
            {
                for (auto& each : thing)
                    each = {};
            };
        else if constexpr (std::is_class_v<Thing>)
            return [&thing] { thing = Thing(); };
        else
            return [&thing, start = thing] { thing = start; };
    }

    LivesFor span;
    std::vector<Restart> restarts;
    Lives *before = nullptr, *next = nullptr;
};
