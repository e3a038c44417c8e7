// The partner of the client in the demo world and in tests: login server and game server in one, on 127.0.0.1 only. It
// keeps a record of all that it received. What it answers stands in the ...Rules.cpp files.
#pragma once

#include "demo/server/Peer.h"

#include <condition_variable>
#include <functional>
#include <map>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

struct ReceivedMsg
{
    bool game = false; // else: by the login server
    uint16_t type = 0;
    std::vector<std::byte> frame;

    template <class T>
    std::optional<T> Body() const
    {
        return game ? cltMsg::Received(frame).Body<T>() : FrontMsg::Received(frame).Body<T>();
    }
};

struct AccountTraveller // a mercenary whom another hero of the account has sent
{
    int32_t id = 0;
    int32_t kind = 0, level = 0;
    std::u16string sender;
};

struct AccountHero
{
    CharListEntry entry;   // kind 0: the place is free
    float secondsLeft = 0; // until he can be deleted
    std::vector<AccountTraveller> waiting;
};
using HeroList = std::array<AccountHero, kServerCharCount>;
HeroList MakeHeroes(const ServerConfig& config);

class LoopbackServer
{
public:
    explicit LoopbackServer(const ServerConfig& config = {});
    ~LoopbackServer();

    void GoOnInCopy(); // of the process, where its thread is missing

    bool IsListening() const { return listening; } // false when a port was taken
    uint16_t GetLoginPort() const { return loginPort; }
    uint16_t GetGamePort() const { return gamePort; }
    const ServerConfig& GetConfig() const { return config; }
    void SetOverview(bool on) { config.overview = on; } // from a task

    // For tests, from any thread.
    std::vector<ReceivedMsg> GetLog() const;
    size_t CountReceived(uint16_t type) const;
    bool WaitFor(uint16_t type, size_t count = 1, int milliseconds = 10'000) const;
    size_t CountFaults() const; // frames that were damaged, out of step or too short for their record

    // Runs on the server's thread, between two events.
    void Do(std::function<void(LoopbackServer&)> task);
    void ForEachPlayer(const std::function<void(GamePeer&)>& visit); // only there
    void ForEachPeer(const std::function<void(Peer&)>& visit);
    HeroList& GetHeroes() { return heroes; }
    float GetHour() const { return hour; } // since the calendar's begin
    void SetHour(float newHour) { hour = newHour; }
    void SetWelcome(std::function<void(Peer&)> newWelcome) { welcome = std::move(newWelcome); } // of new players

    // The program's own log: called for each message, on the server's thread.
    void SetListener(std::function<void(const ReceivedMsg&)> newListener);

private:
    friend class Peer;
    template <class Msg>
    friend class PeerOf;

    struct Listener
    {
        platform::Socket socket;
        bool game;
    };

    void Run(std::stop_token stop);
    void Accept(Listener& from);
    void Note(bool game, uint16_t type, std::span<const std::byte> frame);
    void NoteFault(const char* what);
    void RunTasks();

    ServerConfig config;
    HeroList heroes = MakeHeroes(config);
    float hour = float(config.hour);
    platform::SocketPoller poller;
    std::vector<Listener> listeners;
    std::map<uint64_t, std::unique_ptr<Peer>> peers; // by the poller's tag
    std::function<void(Peer&)> welcome;
    uint64_t nextTag = 1000;
    uint16_t loginPort = 0, gamePort = 0;
    bool listening = true;

    mutable std::mutex mutex;
    mutable std::condition_variable arrived;
    std::vector<ReceivedMsg> log;
    std::map<uint16_t, size_t> counts;
    size_t faults = 0;
    std::vector<std::function<void(LoopbackServer&)>> tasks;
    std::function<void(const ReceivedMsg&)> listener;

    std::jthread thread;
};
