// One connection: socket, buffers, scrambler and the person it stands for. Sessions live as long as their pool and are
// used again for each new connection.
#pragma once

#include "net/ITZRecvBuffer.h"
#include "net/ITZScrambler.h"
#include "net/ITZSendBuffer.h"
#include "platform/Socket.h"

#include <deque>
#include <string>
#include <vector>

class ITZPerson;

enum class SessionState : int32_t
{
    Idle = 0,
    Attached = 1, // connected; the receiving thread does not know it yet
    Active = 2,
    Closing = 3,
};

class ITZSession
{
public:
    ITZSession(platform::SocketPoller& poller, uint32_t index);
    ~ITZSession();

    void CreateBuffers(size_t receiveSize, size_t sendSize, FrameMode mode);

    SessionState GetState() const { return state; }
    uint32_t GetIndex() const { return index; }
    const std::string& GetHost() const { return host; } // once connected: this machine's own address
    ITZScrambler& GetScrambler() { return scrambler; }
    ITZSendBuffer& GetSendBuffer() { return *sendBuffer; }
    ITZRecvBuffer& GetRecvBuffer() { return *recvBuffer; }
    ITZPerson* GetPerson() const { return person; }
    void SetPerson(ITZPerson* newPerson) { person = newPerson; }

    // Main thread. Connecting takes several calls: false until the connection stands.
    bool SetAddress(std::string_view dottedHost, uint16_t port);
    bool TryConnect();
    bool IsConnecting() const { return connecting; }
    bool Attach(platform::Socket connected = {}); // without one: the socket of TryConnect
    void Activate();
    bool Close();
    void Release();

    // Scrambles a clear message and sends it. When the buffer is full the message waits its turn, unscrambled, so that
    // the keys stay in step; a server that takes nothing for long loses the connection.
    bool Send(std::span<const std::byte> message);
    void SendWaiting();

    void ResumeReceiving(); // after frames were taken
    bool HasEnded() const;  // the other end is gone and its last frame was taken

    // The network thread: the socket is ready.
    void Serve(uint32_t eventGeneration, bool readable, bool writable);

private:
    uint64_t Tag() const { return uint64_t(generation) << 32 | index; }
    void Receive();
    void Flush();
    bool StopConnecting();

    platform::SocketPoller& poller;
    const uint32_t index;
    std::atomic<SessionState> state = SessionState::Idle;
    ITZPerson* person = nullptr;
    ITZScrambler scrambler;
    std::unique_ptr<ITZSendBuffer> sendBuffer;
    std::unique_ptr<ITZRecvBuffer> recvBuffer;

    std::mutex mutex; // held by the network thread at work, and by whoever changes socket or buffers
    platform::Socket socket;
    uint32_t generation = 0; // tells events of an earlier connection apart
    std::atomic<bool> ended = false;
    std::atomic<bool> stalled = false; // the receive ring was full

    platform::SocketAddress address;
    std::string host;
    bool connecting = false;
    uint32_t connectStart = 0;
    uint32_t closeTime = 0;

    std::vector<std::byte> scratch;
    std::deque<std::vector<std::byte>> waiting;
    size_t waitingBytes = 0;
};
