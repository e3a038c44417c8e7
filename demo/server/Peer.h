// One client as the server sees it. Rules answer through it.
#pragma once

#include "base/Lzf.h"
#include "core/Geometry.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/ServerConfig.h"
#include "game/char/CraftJob.h"
#include "game/char/cltCharStatus.h"
#include "game/community/PostLetter.h"
#include "game/item/cltItem.h"
#include "game/quest/PersonQuestProgress.h"
#include "net/FrontMsg.h"
#include "net/ITZScrambler.h"
#include "net/cltMsg.h"
#include "net/records/Auction.h"
#include "net/records/CharList.h"
#include "net/records/FavoritePlaces.h"
#include "net/records/PostOffice.h"
#include "net/records/Ranks.h"
#include "platform/Socket.h"

#include <array>
#include <deque>
#include <map>
#include <memory>
#include <set>
#include <vector>

class LoopbackServer;
struct Acquaintances;
struct ArenaGame;
struct BarrowVisit;
struct CombatRoom;
struct DavLeagueOfPlayer;
struct DemoRaid;
struct GroundOfPlayer;
struct GuildFightOfPlayer;
struct LeagueTeam;
struct PersonalShopInfo;
struct PlayerBattles;
struct PlayerContents;
struct PlayerEvents;
struct PlayerHome;
struct PlayerQuiz;
struct PlayerShootOut;
struct PlayerTournament;
struct PrivateDeal;
struct TrainingRun;

class Peer
{
public:
    Peer(LoopbackServer& server, platform::Socket socket) : server(server), socket(std::move(socket)) {}
    virtual ~Peer() = default;

    LoopbackServer& GetServer() const { return server; }
    const ServerConfig& GetConfig() const;

    void SetKeys(uint8_t a, uint8_t b) { scrambler.SetKeys(a, b); } // those that it has just sent
    void SendBytes(std::span<const std::byte> bytes);
    void Close() { SendBytes({}); } // after all that was sent

protected:
    virtual void Greet() = 0;
    virtual void Handle(std::span<const std::byte> frame) = 0;

private:
    friend class LoopbackServer;
    bool Receive(); // false: gone, or nonsense
    bool Flush();

    LoopbackServer& server;
    platform::Socket socket;
    ITZScrambler scrambler;
    struct Delayed
    {
        uint32_t sent;                // when
        std::vector<std::byte> bytes; // none: the line is cut
    };
    std::deque<Delayed> delayed; // on a slow line
    std::vector<std::byte> in, out;
    size_t outSent = 0;
    bool open = true;
};

template <class MsgType>
class PeerOf : public Peer
{
public:
    using Msg = MsgType;
    using Peer::Peer;

    template <MsgRecord T>
    void Send(uint16_t type, const T& record)
    {
        if constexpr (std::is_same_v<Msg, cltMsg>) // a message ends with its last field
            SendBytes(cltMsg(type, int32_t(msg_bytes::EndOfFields<T>()), &record).GetBytes());
        else
            SendBytes(Msg(type, record).GetBytes());
    }
    template <class T>
    requires std::is_arithmetic_v<T>
    void Send(uint16_t type, T number)
    {
        struct Number
        {
            T value;
        };
        Send(type, Number{ number });
    }
    void Send(uint16_t type) { SendBytes(Msg(type).GetBytes()); }
    template <class T>
    void SendPacked(uint16_t type, const T& record) // compressed, as large tables come
    {
        std::vector<std::byte> packed(sizeof record + 64);
        packed.resize(LzfCompress(std::as_bytes(std::span(&record, 1)), packed));
        SendBytes(Msg(type, int32_t(packed.size()), packed.data()).GetBytes());
    }

protected:
    void Greet() override;
    void Handle(std::span<const std::byte> frame) override;
};

class FrontPeer : public PeerOf<FrontMsg> // at the login server
{
public:
    using PeerOf::PeerOf;
    bool noticeSent = false;
};

// At the game server. What a single file of rules keeps of a player stands there (StateOf below), not here.
class GamePeer : public PeerOf<cltMsg>
{
public:
    using PeerOf::PeerOf;
    using Bag = std::array<cltItem, 105>; // the first fifteen are worn

    static constexpr int32_t kFirstCarried = 15;

    CharListEntry hero; // who entered the world
    int64_t money = 2'500;
    std::map<int32_t, QuestProgressEntry> quests; // those that were begun
    std::shared_ptr<PlayerBattles> battles;       // made by its rules
    std::shared_ptr<PlayerEvents> events;
    std::shared_ptr<PlayerContents> contents;
    std::shared_ptr<BarrowVisit> barrow; // likewise
    std::shared_ptr<TrainingRun> training;
    std::shared_ptr<PlayerQuiz> quiz;
    std::u16string greeting = u"The road is long, and the company is good.";
    Bag bag = MakeBag();
    std::shared_ptr<PlayerHome> home;            // since he was there
    bool fightsAlone = false;                    // his squad needs no orders
    bool inVillage = false;                      // it sees the villagers
    int32_t map = 0;                             // where he is; 0: not in the world yet
    Point place;                                 // the tile that he told last
    std::array<int32_t, 8> points{ 0, 120, 45 }; // the guild's, of battles, of fishing, … 6 riding, 7 deposits
    int32_t hunted = 0;
    int32_t gauge = 0; // of his battles, in hundredths of a percent

    // In company with others, each with the file of rules that keeps it.
    std::shared_ptr<PrivateDeal> deal;             // a trade that is going on
    std::shared_ptr<PersonalShopInfo> shop, stock; // his own; what Joren still has for him
    std::vector<CharId> talkingTo;                 // in a private room
    std::vector<CharId> party;                     // characters, himself among them; empty: none
    CharId partyLeader;
    uint8_t partyMode = 0;
    std::shared_ptr<DemoRaid> raid;                  // null: none
    std::shared_ptr<CombatRoom> room;                // for a combat match; likewise
    int64_t stake = 0;                               // of the match that goes on
    std::vector<CompetitionResult> duels;            // with their results
    float leagueMatchIn = 0;                         // seconds; 0: he has not applied
    std::shared_ptr<PlayerTournament> tournament;    // that is open for him
    std::shared_ptr<GuildFightOfPlayer> guildFight;  // that is open for his guild
    std::shared_ptr<PlayerShootOut> shootOut;        // likewise
    std::shared_ptr<GroundOfPlayer> ground;          // the battleground, likewise
    std::shared_ptr<LeagueTeam> team;                // in the team league
    std::shared_ptr<DavLeagueOfPlayer> duelLeague;   // of duels with chosen mercenaries
    std::shared_ptr<ArenaGame> arena;                // null: he has not asked for it yet
    std::shared_ptr<Acquaintances> acquaintances;    // likewise
    std::set<PersonId> friends = { kElin.personId }; // persons

private:
    static Bag MakeBag();

    template <class State>
    friend State& StateOf(const GamePeer& player);
    template <class State>
    friend State* FindState(const GamePeer& player);
    template <class State>
    friend void EndState(GamePeer& player);
    template <class State>
    static inline char keyOf = 0; // whose address tells one type from another
    mutable std::map<const void*, std::shared_ptr<void>> states;
};

// What a file of rules keeps of a player while he is connected: a type of its own, made when it is first asked for,
// from the player where it wants to know him. It stands in a namespace without a name, so two files may have a Stall
// each:
//
//     StateOf<Stall>(player).offers[slot] = { thing, price };
template <class State>
State& StateOf(const GamePeer& player)
{
    std::shared_ptr<void> state = player.states[&GamePeer::keyOf<State>];
    if (!state)
    {
        if constexpr (std::is_constructible_v<State, const GamePeer&>)
            state = std::make_shared<State>(player);
        else
            state = std::make_shared<State>();
        player.states[&GamePeer::keyOf<State>] = state;
    }
    return *static_cast<State*>(state.get());
}

template <class State>
State* FindState(const GamePeer& player) // null: nobody has asked for it yet, or it has ended
{
    const auto found = player.states.find(&GamePeer::keyOf<State>);
    return found == player.states.end() ? nullptr : static_cast<State*>(found->second.get());
}

template <class State>
void EndState(GamePeer& player)
{
    player.states.erase(&GamePeer::keyOf<State>);
}
