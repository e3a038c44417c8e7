/*
 * Wraps non-blocking TCP sockets, name lookup and waiting with epoll. Connect, Receive and Send go
 * through the object in currentCalls, by default one that turns errno into "again later" or
 * "broken"; opening, listening, accepting and closing call the system directly. A lookup that
 * needs a name server runs on a detached thread that shares its State with the HostLookup.
 * SocketPoller reports a change to ready once and keeps an eventfd among its descriptors, through
 * which Wake ends a Wait from another thread.
 */
#include "platform/Socket.h"

#include "core/Log.h"

#include <arpa/inet.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <atomic>
#include <cerrno>
#include <cstring>
#include <thread>
#include <utility>

namespace platform
{
    static SocketCalls systemCalls;
    static std::atomic<SocketCalls*> currentCalls = &systemCalls;

    static sockaddr_in ToSystem(const SocketAddress& address)
    {
        sockaddr_in out{};
        out.sin_family = AF_INET;
        out.sin_addr.s_addr = htonl(address.host);
        out.sin_port = htons(address.port);
        return out;
    }

    std::optional<uint32_t> ParseHost(std::string_view dotted)
    {
        in_addr address;
        if (inet_pton(AF_INET, std::string(dotted).c_str(), &address) != 1)
            return std::nullopt;
        return ntohl(address.s_addr);
    }

    std::string FormatHost(uint32_t host)
    {
        // Shifts bind tighter than &: 0x7F000001 gives 127, 0, 0 and 1.
        return Format("%d.%d.%d.%d", host >> 24, host >> 16 & 255, host >> 8 & 255, host & 255);
    }

    // Owned by the lookup and its thread together, so it outlives whichever ends first. The answer
    // is written before done and read only after done is seen, which is why it needs no lock.
    struct HostLookup::State
    {
        std::atomic<bool> done = false;
        std::optional<uint32_t> answer;
    };

    HostLookup::HostLookup(std::string_view name) : state(std::make_shared<State>())
    {
        if (const auto host = ParseHost(name))
        {
            state->answer = host;
            state->done = true;
            return;
        }
        // Nobody waits for this thread: a dead name server would hold the program's end up for half a minute.
        std::thread(
            [name = std::string(name), state = state]
            {
                addrinfo hints{};
                hints.ai_family = AF_INET;
                hints.ai_socktype = SOCK_STREAM;
                addrinfo* list = nullptr;
                if (getaddrinfo(name.c_str(), nullptr, &hints, &list) == 0)
                {
                    for (const addrinfo* entry = list; entry; entry = entry->ai_next)
                    {
                        sockaddr_in address;
                        std::memcpy(&address, entry->ai_addr, sizeof(address));
                        state->answer = ntohl(address.sin_addr.s_addr);
                    }
                    freeaddrinfo(list);
                }
                // Set after a failed lookup too; the answer is then empty.
                state->done = true;
            })
            .detach();
    }

    bool HostLookup::IsDone() const { return state->done; }

    std::optional<uint32_t> HostLookup::Answer() const { return state->done ? state->answer : std::nullopt; }

    Socket::Socket(Socket&& other) noexcept : handle(std::exchange(other.handle, -1)) {}

    Socket& Socket::operator=(Socket&& other) noexcept
    {
        std::swap(handle, other.handle);
        return *this;
    }

    Socket Socket::Open()
    {
        const int handle = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
        if (handle >= 0)
        {
            const int on = 1; // a request is small and must not wait for the next
            setsockopt(handle, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
        }
        return Socket(handle);
    }

    Socket Socket::Listen(const SocketAddress& address)
    {
        Socket made = Open();
        const int on = 1;
        setsockopt(made.handle, SOL_SOCKET, SO_REUSEADDR, &on, sizeof(on));
        const sockaddr_in system = ToSystem(address);
        if (bind(made.handle, reinterpret_cast<const sockaddr*>(&system), sizeof(system)) != 0 ||
            listen(made.handle, 16) != 0)
            made.Close();
        return made;
    }

    Socket Socket::Accept()
    {
        const int accepted = accept4(handle, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        if (accepted >= 0)
        {
            const int on = 1;
            setsockopt(accepted, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));
        }
        return Socket(accepted);
    }

    ConnectResult Socket::Connect(const SocketAddress& address)
    {
        return currentCalls.load()->Connect(handle, address);
    }

    ptrdiff_t Socket::Receive(void* out, size_t size) { return currentCalls.load()->Receive(handle, out, size); }

    ptrdiff_t Socket::Send(const void* data, size_t size) { return currentCalls.load()->Send(handle, data, size); }

    void Socket::Close()
    {
        // Forgets the number before closing it, so that a second Close cannot hit a descriptor
        // that has got the same number since.
        if (handle >= 0)
            close(std::exchange(handle, -1));
    }

    SocketAddress Socket::LocalAddress() const
    {
        sockaddr_in address{};
        socklen_t size = sizeof(address);
        if (getsockname(handle, reinterpret_cast<sockaddr*>(&address), &size) != 0)
            return {};
        return { ntohl(address.sin_addr.s_addr), ntohs(address.sin_port) };
    }

    // Meant to be called again until it stops answering Pending: a connection under way gives
    // EALREADY, an established one may give EISCONN.
    ConnectResult SocketCalls::Connect(int handle, const SocketAddress& address)
    {
        const sockaddr_in system = ToSystem(address);
        if (connect(handle, reinterpret_cast<const sockaddr*>(&system), sizeof(system)) == 0 || errno == EISCONN)
            return ConnectResult::Connected;
        const bool pending = errno == EINPROGRESS || errno == EALREADY || errno == EINTR;
        return pending ? ConnectResult::Pending : ConnectResult::Failed;
    }

    static bool MustWait() { return errno == EAGAIN || errno == EWOULDBLOCK || errno == EINTR; }

    ptrdiff_t SocketCalls::Receive(int handle, void* out, size_t size)
    {
        const ssize_t received = recv(handle, out, size, 0);
        // recv answers 0 when the other side has closed, which becomes -1 here, since 0 means
        // "nothing now". A size of 0 would look like a close too, so it must be greater.
        if (received > 0)
            return received;
        return received < 0 && MustWait() ? 0 : -1;
    }

    ptrdiff_t SocketCalls::Send(int handle, const void* data, size_t size)
    {
        // Without MSG_NOSIGNAL a closed connection would raise SIGPIPE and end the program. Fewer
        // bytes than asked may be taken; the caller has to send the rest.
        const ssize_t sent = send(handle, data, size, MSG_NOSIGNAL);
        return sent >= 0 ? sent : MustWait() ? 0 : -1;
    }

    void SetSocketCalls(SocketCalls* calls) { currentCalls = calls ? calls : &systemCalls; }

    // Reserved for the waker: a socket added with this tag would have its events swallowed by
    // Wait.
    static constexpr uint64_t kWakeTag = ~uint64_t(0);

    SocketPoller::SocketPoller() : poller(epoll_create1(EPOLL_CLOEXEC)), waker(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC))
    {
        epoll_event event{ .events = EPOLLIN, .data = { .u64 = kWakeTag } };
        if (poller < 0 || waker < 0 || epoll_ctl(poller, EPOLL_CTL_ADD, waker, &event) != 0)
            LogError("No sockets can be watched: %s", std::strerror(errno));
    }

    SocketPoller::~SocketPoller()
    {
        close(waker);
        close(poller);
    }

    bool SocketPoller::Add(const Socket& socket, uint64_t tag)
    {
        // EPOLLET reports a change, not a state; both directions are watched from the start, so
        // that no further call is needed when there is something to send.
        epoll_event event{ .events = EPOLLIN | EPOLLOUT | EPOLLRDHUP | EPOLLET, .data = { .u64 = tag } };
        return epoll_ctl(poller, EPOLL_CTL_ADD, socket.Handle(), &event) == 0;
    }

    void SocketPoller::Rearm(const Socket& socket, uint64_t tag)
    {
        epoll_event event{ .events = EPOLLIN | EPOLLOUT | EPOLLRDHUP | EPOLLET, .data = { .u64 = tag } };
        // Changing the entry makes epoll test the socket again, so one that is still ready is
        // reported once more.
        epoll_ctl(poller, EPOLL_CTL_MOD, socket.Handle(), &event);
    }

    void SocketPoller::Remove(const Socket& socket) { epoll_ctl(poller, EPOLL_CTL_DEL, socket.Handle(), nullptr); }

    size_t SocketPoller::Wait(std::span<Event> events, int milliseconds)
    {
        std::array<epoll_event, 64> ready;
        // At most 64 events per call; others stay for the next. An empty span makes epoll_wait
        // fail, and Wait returns 0 at once.
        const int wanted = int(std::min(events.size(), ready.size()));
        const int count = epoll_wait(poller, ready.data(), wanted, milliseconds);
        size_t filled = 0;
        for (int i = 0; i < count; ++i)
        {
            if (ready[i].data.u64 == kWakeTag)
            {
                // Reading sets the counter back to 0; otherwise the waker would stay ready and the
                // next Wait would return at once. Several Wakes before it count as one.
                uint64_t times;
                [[maybe_unused]] const ssize_t taken = read(waker, &times, sizeof(times));
                continue;
            }
            const uint32_t what = ready[i].events;
            // Whatever is not EPOLLOUT counts as readable, errors and hang-ups too, so that the
            // user finds out from Receive. EPOLLIN | EPOLLOUT gives both, EPOLLHUP alone just
            // readable.
            events[filled++] = { ready[i].data.u64, (what & ~uint32_t(EPOLLOUT)) != 0, (what & EPOLLOUT) != 0 };
        }
        return filled;
    }

    void SocketPoller::Wake()
    {
        const uint64_t once = 1;
        [[maybe_unused]] const ssize_t written = write(waker, &once, sizeof(once));
    }
}
