// TCP over IPv4, never blocking. One thread waits for all sockets with a SocketPoller; the calls that move data and
// connect go through one object that tests replace.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>

namespace platform
{
    struct SocketAddress
    {
        uint32_t host = 0; // 127.0.0.1 is 0x7F000001
        uint16_t port = 0;
        bool operator==(const SocketAddress&) const = default;
    };

    inline constexpr uint32_t kLoopbackHost = 0x7F000001;

    std::optional<uint32_t> ParseHost(std::string_view dotted); // "127.0.0.1"
    std::string FormatHost(uint32_t host);

    // Looks a name up without holding the caller. A dotted address is an answer at once.
    class HostLookup
    {
    public:
        explicit HostLookup(std::string_view name);

        bool IsDone() const;
        std::optional<uint32_t> Answer() const; // the last address of the name; nothing when it has none

    private:
        struct State;
        std::shared_ptr<State> state;
    };

    enum class ConnectResult
    {
        Pending, // ask again
        Connected,
        Failed,
    };

    class Socket
    {
    public:
        Socket() = default;
        ~Socket() { Close(); }
        Socket(Socket&& other) noexcept;
        Socket& operator=(Socket&& other) noexcept;

        static Socket Open();
        static Socket Listen(const SocketAddress& address); // port 0: any free one; not open when it is taken
        Socket Accept();                                    // not open when nobody waits

        ConnectResult Connect(const SocketAddress& address);
        ptrdiff_t Receive(void* out, size_t size);     // 0: nothing now; -1: closed or broken
        ptrdiff_t Send(const void* data, size_t size); // 0: no room now; -1: broken
        void Close();

        bool IsOpen() const { return handle >= 0; }
        int Handle() const { return handle; }
        SocketAddress LocalAddress() const;

    private:
        explicit Socket(int handle) : handle(handle) {}
        int handle = -1;
    };

    // What stands behind Socket's data calls. The installed object must outlive its use; null: the system's.
    class SocketCalls
    {
    public:
        virtual ~SocketCalls() = default;
        virtual ConnectResult Connect(int handle, const SocketAddress& address);
        virtual ptrdiff_t Receive(int handle, void* out, size_t size);
        virtual ptrdiff_t Send(int handle, const void* data, size_t size);
    };
    void SetSocketCalls(SocketCalls* calls);

    // Tells once when a socket has become ready: its user must go on until a call answers 0, or Rearm it.
    class SocketPoller
    {
    public:
        struct Event
        {
            uint64_t tag;
            bool readable, writable;
        };

        SocketPoller();
        ~SocketPoller();
        SocketPoller(const SocketPoller&) = delete;
        SocketPoller& operator=(const SocketPoller&) = delete;

        bool Add(const Socket& socket, uint64_t tag);
        void Rearm(const Socket& socket, uint64_t tag);
        void Remove(const Socket& socket);

        // Answers how many events were filled in; 0 after the time (negative: none) or a Wake.
        size_t Wait(std::span<Event> events, int milliseconds);
        void Wake(); // from any thread

    private:
        int poller, waker;
    };
}
