// One client as the server sees it. Rules answer through it.
#pragma once

#include "base/Lzf.h"
#include "core/Geometry.h"
#include "demo/Foreign.h"
#include "demo/server/ServerConfig.h"
#include "game/item/cltItem.h"
#include "net/FrontMsg.h"
#include "net/ITZScrambler.h"
#include "net/cltMsg.h"
#include "net/records/CharList.h"
#include "platform/Socket.h"

#include <array>
#include <chrono>
#include <deque>
#include <map>
#include <memory>
#include <vector>

class LoopbackServer;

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
    size_t pieces = 0;      // that have gone
    bool holdsBack = false; // some of it, for a moment
    std::chrono::steady_clock::time_point goesOnAt;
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
    int64_t money = foreign::IsOn() ? 70'000'002'500 : 2'500;
    Bag bag = MakeBag();
    bool inVillage = false; // it sees the villagers
    int32_t map = 0;        // where he is; 0: not in the world yet
    Point place;            // the tile that he told last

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
