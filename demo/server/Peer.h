// One client as the server sees it. Rules answer through it.
#pragma once

#include "core/Geometry.h"
#include "demo/server/ServerConfig.h"
#include "game/item/cltItem.h"
#include "game/world/PersonQuestProgress.h"
#include "net/FrontMsg.h"
#include "net/ITZScrambler.h"
#include "net/cltMsg.h"
#include "net/records/CharList.h"
#include "platform/Socket.h"

#include <array>
#include <map>
#include <memory>

class LoopbackServer;
struct PlayerBattles;

class Peer
{
public:
    Peer(LoopbackServer& server, platform::Socket socket) : server(server), socket(std::move(socket)) {}
    virtual ~Peer() = default;

    LoopbackServer& GetServer() const { return server; }
    const ServerConfig& GetConfig() const;

    void SetKeys(uint8_t a, uint8_t b) { scrambler.SetKeys(a, b); } // those that it has just sent
    void SendBytes(std::span<const std::byte> bytes);
    void Close() { open = false; } // after what is written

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
        SendBytes(Msg(type, record).GetBytes());
    }
    void Send(uint16_t type) { SendBytes(Msg(type).GetBytes()); }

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

class GamePeer : public PeerOf<cltMsg>
{
public:
    using PeerOf::PeerOf;
    using Bag = std::array<cltItem, 105>; // the first fifteen are worn

    using StoragePage = std::array<cltItem, 90>;

    CharListEntry hero; // who entered the world
    int64_t money = 0;
    std::map<int32_t, QuestProgressEntry> quests; // those that were begun
    std::shared_ptr<PlayerBattles> battles;       // made by its rules
    std::u16string greeting = u"The road is long, and the company is good.";
    Bag bag = MakeBag();
    bool hasLearned = false; // how to walk about
    bool inVillage = false;  // it sees the villagers
    Point place;             // the tile that he told last
    int64_t savings = 2'000; // in the bank
    std::array<cltItem, 24> warehouse;
    struct Offer
    {
        cltItem item;
        int64_t price = 0;
    };
    std::array<Offer, 16> stall; // his offers on the market
    std::array<cltItem, 10> quickBar;
    std::array<StoragePage, 2> storage;

private:
    static Bag MakeBag();
};
