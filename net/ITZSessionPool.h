// The sessions of the program and the thread that serves their sockets. All operations belong to the main thread.
#pragma once

#include "net/ITZSession.h"

#include <thread>

class ITZSessionPool
{
public:
    ITZSessionPool(size_t count, size_t receiveSize, size_t sendSize, FrameMode mode);
    ~ITZSessionPool();

    void StartThread();

    size_t GetCount() const { return entries.size(); }
    ITZSession* GetSession(size_t index) const
    {
        return index < entries.size() ? entries[index].session.get() : nullptr;
    }
    bool IsInUse(size_t index) const { return index < entries.size() && entries[index].use == Use::Used; }

    // Asks a session to connect: call again until it answers the session.
    ITZSession* ConnectByIndex(size_t index, std::string_view dottedHost, uint16_t port);
    ITZSession* AttachAccepted(platform::Socket socket); // null when all are taken
    void ReleaseSession(ITZSession& session);

    // Once a network step: new sessions begin to receive, ended ones become free.
    void Update();

private:
    enum class Use
    {
        Free,
        Pending,
        Used,
        Released,
    };
    struct Entry
    {
        std::unique_ptr<ITZSession> session;
        Use use = Use::Free;
    };

    void Run(std::stop_token stop);

    platform::SocketPoller poller;
    std::vector<Entry> entries;
    std::jthread thread;
};
