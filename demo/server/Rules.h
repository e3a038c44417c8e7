// What the server answers: one function a request, with the request's record, and its entry below it.
//
//     static void SelectChar(GamePeer& player, const SelectCharRequest& request) { player.Send(…); }
//     ON_REQUEST(kRequestSelectChar, SelectChar);
//
// A request that has several forms comes as the message itself. One without fields needs no record: static void
// Heartbeat(GamePeer& player). The peer's type tells the server: FrontPeer for the login server, GamePeer for the game
// server. A request without a rule is logged and not answered.
#pragma once

#include "core/Registered.h"
#include "demo/server/Peer.h"

#include <algorithm>
#include <functional>
#include <string_view>
#include <vector>

template <class PeerType>
struct ServerRule
{
    uint16_t type;
    bool (*answer)(PeerType& peer, const typename PeerType::Msg& msg); // false: too short for its record
};

inline constexpr uint16_t kConnected = 0; // the type of the rule that runs when a client connects

template <auto function>
struct RuleFor;

template <class PeerType, class Record, void (*function)(PeerType&, const Record&)>
struct RuleFor<function>
{
    using Rule = ServerRule<PeerType>;
    static bool Answer(PeerType& peer, const typename PeerType::Msg& msg)
    {
        if constexpr (std::is_same_v<Record, typename PeerType::Msg>)
        {
            function(peer, msg);
            return true;
        }
        else
        {
            if (msg.BodySize() < sizeof(Record)) // a server is strict
                return false;
            function(peer, *msg.template Body<Record>());
            return true;
        }
    }
};

template <class PeerType, void (*function)(PeerType&)>
struct RuleFor<function>
{
    using Rule = ServerRule<PeerType>;
    static bool Answer(PeerType& peer, const typename PeerType::Msg&)
    {
        function(peer);
        return true;
    }
};

#define ON_REQUEST(type, function)                                                                                     \
    static const Registered<RuleFor<&function>::Rule> rule_##function({ type, &RuleFor<&function>::Answer })

// Entries whose order shows, in the same one on every machine.
template <class Entry, class Key>
std::vector<const Entry*> InOrder(Key keyOf)
{
    std::vector<const Entry*> all;
    Registered<Entry>::ForEach([&](const Entry& entry) { all.push_back(&entry); });
    std::ranges::sort(all, {}, [&](const Entry* entry) { return std::invoke(keyOf, *entry); });
    return all;
}

// What the player is told when he enters the world, each by the file that knows it:
//
//     ON_ENTRY(TellStones);
//     ON_MAP(ShowMonsters, EntryPhase::Foes); // on each further map, too
//
// Within a phase no news may depend on another.
enum class EntryPhase
{
    Habits,  // before he is there: he has had them all along
    Town,    // its buildings, his guild
    People,  // from now on they see each other (GamePeer::inVillage)
    Village, // what they have for him; a place without people has none
    Events,  // which are on: others refer to them
    News,
    Foes,
};
struct EntryNews
{
    void (*tell)(GamePeer& player);
    std::string_view name;
    bool isOfEachMap;
    EntryPhase phase = EntryPhase::News;
};
#define ON_ENTRY(function, ...)                                                                                        \
    static const Registered<EntryNews> entry_##function({ &function, #function, false, __VA_ARGS__ })
#define ON_MAP(function, ...)                                                                                          \
    static const Registered<EntryNews> entry_##function({ &function, #function, true, __VA_ARGS__ })

// Things that do something when they are used; the others are used up.
struct ItemUse
{
    bool (*use)(GamePeer& player, int32_t slot); // of his bag; false: it is another thing
};
#define ON_USE(function) static const Registered<ItemUse> use_##function({ &function })

// GAMEMSG_REQUEST_TGAMEMSG says with its first number what it is about.
struct ServerCommand
{
    bool (*serve)(GamePeer& player, const cltMsg& msg); // false: it is of something else
};
#define ON_COMMAND(function) static const Registered<ServerCommand> command_##function({ &function })

// What the server does by itself, some times a second while somebody is connected.
struct ServerTick
{
    void (*step)(LoopbackServer& server, float seconds); // since the last time
};
#define ON_TICK(function) static const Registered<ServerTick> tick_##function({ &function })
