/*
 * Owns a fixed set of sessions and runs their network thread. ConnectByIndex or AttachAccepted
 * marks an entry Pending, Update activates it, and from then on the thread in Run passes socket
 * events to Serve. Update also sends waiting messages and resumes stalled receiving, so it must be
 * called regularly. A released entry becomes Free only there.
 */
#include "net/ITZSessionPool.h"

#include <array>

ITZSessionPool::ITZSessionPool(size_t count, size_t receiveSize, size_t sendSize, FrameMode mode) : entries(count)
{
    for (size_t i = 0; i < count; ++i)
    {
        entries[i].session = std::make_unique<ITZSession>(poller, uint32_t(i));
        entries[i].session->CreateBuffers(receiveSize, sendSize, mode);
    }
}

ITZSessionPool::~ITZSessionPool()
{
    // Stop is requested before the wake; the other way round the thread could go back to waiting
    // without seeing it.
    thread.request_stop();
    poller.Wake();
    if (thread.joinable())
        thread.join();
}

void ITZSessionPool::StartThread()
{
    if (!thread.joinable())
        thread = std::jthread([this](std::stop_token stop) { Run(stop); });
}

void ITZSessionPool::Run(std::stop_token stop)
{
    std::array<platform::SocketPoller::Event, 16> events;
    while (!stop.stop_requested())
    {
        const size_t count = poller.Wait(events, -1);
        for (size_t i = 0; i < count; ++i)
        {
            const auto& event = events[i];
            // The tag's low half is the index, its high half the generation: 3 << 32 | 2 is
            // session 2 on its third connection.
            entries[uint32_t(event.tag)].session->Serve(uint32_t(event.tag >> 32), event.readable, event.writable);
        }
    }
}

ITZSession* ITZSessionPool::ConnectByIndex(size_t index, std::string_view dottedHost, uint16_t port)
{
    if (index >= entries.size())
        return nullptr;
    Entry& entry = entries[index];
    ITZSession& session = *entry.session;
    if (entry.use != Use::Free || session.GetState() != SessionState::Idle)
        return nullptr;
    // Null covers both an attempt in progress and a failed one; after a failure the next call
    // begins anew.
    if (!session.SetAddress(dottedHost, port) || !session.TryConnect() || !session.Attach())
        return nullptr;
    entry.use = Use::Pending;
    return &session;
}

ITZSession* ITZSessionPool::AttachAccepted(platform::Socket socket)
{
    for (Entry& entry : entries)
    {
        if (entry.use == Use::Free && entry.session->Attach(std::move(socket)))
        {
            entry.use = Use::Pending;
            return entry.session.get();
        }
    }
    return nullptr;
}

void ITZSessionPool::ReleaseSession(ITZSession& session)
{
    session.Close();
    Entry& entry = entries[session.GetIndex()];
    if (entry.use != Use::Free)
        entry.use = Use::Released;
}

void ITZSessionPool::Update()
{
    for (Entry& entry : entries)
    {
        ITZSession& session = *entry.session;
        // The cases below follow one another without else, so a connection whose activation failed
        // is closed and free again in the same pass.
        if (entry.use == Use::Pending)
        {
            entry.use = Use::Used;
            session.Activate();
        }
        if (entry.use == Use::Used)
        {
            if (session.GetState() == SessionState::Closing || session.HasEnded())
                ReleaseSession(session);
            else
            {
                session.ResumeReceiving();
                session.SendWaiting();
            }
        }
        if (entry.use == Use::Released)
        {
            entry.use = Use::Free;
            session.Release();
        }
    }
}
