/*
 * Lets a script play in a forked copy of the whole process, client and server together, while the
 * original waits for it. Try holds the server still, forks and reads how the copy ended; BeTheCopy
 * makes the child able to live alone. A fork shares the open connections and copies only the
 * calling thread, so the child first gets its own sockets, wakers and pollers, and then new
 * threads to serve them. A set report marks the copy, and EndTrial ends it.
 */
#include "demo/tour/Trial.h"

#include "core/Format.h"
#include "core/Log.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Answers.h"
#include "demo/tour/Tour.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "game/cltClient.h"
#include "present/ClientNetwork.h"

#include <SDL.h>
#include <fcntl.h>
#include <netinet/in.h>
#include <sys/epoll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <future>
#include <map>
#include <new>
#include <thread>
#include <vector>

namespace demo
{
    static std::FILE* report = nullptr; // in the copy

    bool IsTrial() { return report != nullptr; }

    void TellOfTrial(const std::string& text)
    {
        // The copy leaves through _exit, which does not write out buffered text, so each line is
        // flushed at once.
        std::fputs((text + "\n").c_str(), report ? report : stderr);
        std::fflush(report ? report : stderr);
    }

    // Neither destructors nor exit handlers run, as they could wait for threads that were not
    // copied. Status 0 is what Try takes for success.
    void EndTrial() { _exit(0); }

    // --- The copy's own connections ---

    namespace
    {
        struct Watch // what a poller waits for
        {
            int poller;
            int handle;
            epoll_event event;
        };
        struct Handles
        {
            std::vector<int> pollers, wakers, sockets;
        };
    }

    static Handles FindHandles()
    {
        Handles found;
        std::error_code error;
        // Each entry is a link named after its handle, and its target tells the kind, such as
        // "socket:[4711]". Other kinds, among them the directory being read, are left as they are.
        for (const auto& entry : std::filesystem::directory_iterator("/proc/self/fd", error))
        {
            const int handle = std::atoi(entry.path().filename().c_str());
            const std::string target = std::filesystem::read_symlink(entry, error).string();
            if (target.ends_with("[eventpoll]"))
                found.pollers.push_back(handle);
            else if (target.ends_with("[eventfd]"))
                found.wakers.push_back(handle);
            else if (target.starts_with("socket:"))
                found.sockets.push_back(handle);
        }
        return found;
    }

    static std::vector<Watch> FindWatches(const std::vector<int>& pollers)
    {
        std::vector<Watch> all;
        for (const int poller : pollers)
        {
            std::ifstream info("/proc/self/fdinfo/" + std::to_string(poller));
            for (std::string line; std::getline(info, line);)
            {
                int handle;
                unsigned int events;
                unsigned long long data;
                // The kernel lists one "tfd:" line for each watched handle, with events and data
                // in hexadecimal. Lines of another form give fewer than three values and are
                // skipped.
                if (std::sscanf(line.c_str(), "tfd: %d events: %x data: %llx", &handle, &events, &data) == 3)
                    all.push_back({ poller, handle, { .events = events, .data = { .u64 = data } } });
            }
        }
        return all;
    }

    static uint16_t PortOf(int handle, decltype(getsockname)& ask) // 0: none
    {
        sockaddr_in address{};
        socklen_t size = sizeof(address);
        // The caller chooses the end: getsockname asks for the own port, getpeername for the other
        // side's. A listening socket has no other side and a waker is no socket, so both answer 0
        // there.
        const bool good = ask(handle, reinterpret_cast<sockaddr*>(&address), &size) == 0;
        return good && address.sin_family == AF_INET ? ntohs(address.sin_port) : 0;
    }

    static void Replace(int handle, int fresh)
    {
        // dup2 keeps the number and changes what lies behind it, so all who remember the handle go
        // on using it unchanged.
        dup2(fresh, handle);
        close(fresh);
    }

    // Both ends of each connection are in this program. Answers the poller of the client's sessions.
    static int SeparateHandles()
    {
        // Handles and watches are read before anything is replaced, because fresh pollers would
        // have nothing to list.
        const Handles handles = FindHandles();
        const std::vector<Watch> watches = FindWatches(handles.pollers);
        std::map<uint16_t, int> ends; // by their own port
        for (const int handle : handles.sockets)
            if (PortOf(handle, getpeername))
                ends[PortOf(handle, getsockname)] = handle;
        int ofClient = -1;
        // The client's end is the one whose other side is the game port; the server's end has that
        // port as its own. This too must be known before the ports vanish.
        for (const Watch& watch : watches)
            if (PortOf(watch.handle, getpeername) == GetServer().GetGamePort())
                ofClient = watch.poller;

        // A waker shared with the original would wake its threads as well.
        for (const int handle : handles.wakers)
            Replace(handle, eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC));
        // An end at port 50000 whose other side is 7000 finds the end at 7000, and both get one
        // half of a new pair.
        for (const auto& [port, handle] : ends)
        {
            const auto other = ends.find(PortOf(handle, getpeername));
            int pair[2];
            if (other == ends.end() || socketpair(AF_UNIX, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0, pair) != 0)
                continue; // those that are replaced already have no port
            Replace(handle, pair[0]);
            Replace(other->second, pair[1]);
        }
        // An inherited poller is the same object as the original's, so changing its watches would
        // change them there too.
        for (const int handle : handles.pollers)
            Replace(handle, epoll_create1(EPOLL_CLOEXEC));
        for (Watch watch : watches)
            if (!PortOf(watch.handle, getsockname)) // else it waits for new clients
                epoll_ctl(watch.poller, EPOLL_CTL_ADD, watch.handle, &watch.event);
        return ofClient;
    }

    // As the thread of ITZSessionPool, which is not copied.
    static void ServeSessions(int poller)
    {
        std::array<epoll_event, 16> events;
        while (true)
            for (int i = epoll_wait(poller, events.data(), int(events.size()), -1); i-- > 0;)
            {
                const auto& [what, data] = events[size_t(i)];
                // The low half of the data finds the session and the high half goes along to
                // Serve: 0x300000007 means session 7 with 3. A session that is gone is passed
                // over.
                if (ITZSession* const session = pclClient->GetNetwork().pool.GetSession(uint32_t(data.u64)))
                    session->Serve(uint32_t(data.u64 >> 32), what & ~uint32_t(EPOLLOUT), what & EPOLLOUT);
            }
    }

    // --- Copying ---

    static void BeTheCopy()
    {
        constexpr unsigned int patience = 120; // seconds
        // An alarm nobody catches ends the copy, so the original does not wait forever for a
        // script that hangs.
        alarm(patience);
        // Must come before the loop, which sends stderr to /dev/null; the duplicate still leads to
        // the old place.
        report = fdopen(dup(STDERR_FILENO), "w");
        for (const int handle : { STDOUT_FILENO, STDERR_FILENO })
            Replace(handle, open("/dev/null", O_WRONLY));
        // SeparateHandles runs here, before the new thread starts, so the thread only ever sees
        // the replaced handles.
        std::thread(ServeSessions, SeparateHandles()).detach();
        GetServer().GoOnInCopy();
        new (&GetBackgroundLoader()) N3DCBackgroundLoader; // the old one waits for its thread
        SDL_FlushEvents(SDL_FIRSTEVENT, SDL_LASTEVENT);
    }

    void Try(const std::string& what, const std::function<Script()>& make)
    {
        if (GetBackgroundLoader().GetQueuedCount())
            return;
        WaitForServer();
        std::promise<void> held, copied;
        GetServer().Do(
            [&](LoopbackServer&) // it changes nothing meanwhile
            {
                held.set_value();
                copied.get_future().wait();
            });
        // From here the server's thread stands still inside the task, and the copied memory shows
        // no half-done change.
        held.get_future().wait();
        // Text still in the buffers would be copied as well and written twice.
        std::fflush(nullptr);
        const pid_t copy = fork();
        if (copy == 0)
        {
            BeTheCopy();
            PlayInstead(make());
            return;
        }
        // Also reached when the fork failed, as the server would otherwise stay held.
        copied.set_value();
        int status = 0;
        // The status is the raw one from waitpid: a copy ended by its alarm gives 14.
        if (copy < 0 || waitpid(copy, &status, 0) < 0 || status != 0)
            LogWarning("tour: %s could not be tried: %d", what, status);
    }
}
