#include "demo/server/LoopbackServer.h"

#include "core/Log.h"
#include "demo/server/Rules.h"
#include "net/FrameMode.h"
#include "platform/Clock.h"

#include <algorithm>
#include <array>

const ServerConfig& Peer::GetConfig() const { return server.GetConfig(); }

void Peer::SendBytes(std::span<const std::byte> bytes)
{
    delayed.push_back({ platform::Clock::Milliseconds(), { bytes.begin(), bytes.end() } });
    if (foreign::IsOn())
        holdsBack = true; // several messages go together
    else
        open &= Flush();
}

// As networks deliver them: many messages at once, a header in three parts, and nothing for a moment (0).
static size_t PieceOf(size_t rest, size_t number)
{
    constexpr size_t sizes[] = { 20'000, 1, 700, 2, 0, 20'000, 4, 9, 20'000, 3, 60, 0, 20'000, 8, 5 };
    return foreign::IsOn() ? std::min(rest, sizes[number % std::size(sizes)]) : rest;
}

bool Peer::Flush()
{
    const uint32_t now = platform::Clock::Milliseconds(), lag = uint32_t(GetConfig().lag);
    const auto isDue = [&] { return !delayed.empty() && (!lag || now - delayed.front().sent >= lag); };
    for (; isDue() && !delayed.front().bytes.empty(); delayed.pop_front())
        out.insert(out.end(), delayed.front().bytes.begin(), delayed.front().bytes.end());
    constexpr std::chrono::milliseconds moment(70);
    holdsBack = std::chrono::steady_clock::now() < goesOnAt;
    while (outSent < out.size() && !holdsBack)
    {
        const size_t piece = PieceOf(out.size() - outSent, pieces);
        const ptrdiff_t sent = piece ? socket.Send(out.data() + outSent, piece) : 0;
        if (piece && sent <= 0)
            return sent == 0; // the poller tells when there is room again
        if (!piece)
            goesOnAt = std::chrono::steady_clock::now() + moment;
        outSent += size_t(sent);
        pieces++;
        holdsBack = foreign::IsOn() && outSent < out.size();
    }
    if (holdsBack)
        return true;
    out.clear();
    outSent = 0;
    return !isDue(); // nothing: the line is cut
}

bool Peer::Receive()
{
    std::array<std::byte, 65'536> piece;
    ptrdiff_t received;
    while ((received = socket.Receive(piece.data(), piece.size())) > 0)
        in.insert(in.end(), piece.begin(), piece.begin() + received);

    size_t at = 0;
    std::vector<std::byte> clear;
    while (open && in.size() - at >= kMinFrame)
    {
        const uint16_t length = FrameLength(FrameMode::Total16, [&](size_t i) { return in[at + i]; });
        if (length < kMinFrame || length > kMaxFrame)
        {
            server.NoteFault("impossible length");
            return false;
        }
        if (in.size() - at < length)
            break;
        clear.assign(length, std::byte());
        if (!scrambler.Descramble(in.data() + at, clear.data()))
        {
            server.NoteFault("damaged or out of step");
            return false;
        }
        at += length;
        Handle(clear);
    }
    in.erase(in.begin(), in.begin() + ptrdiff_t(at));
    return received == 0;
}

template <class PeerType>
static const ServerRule<PeerType>* FindRule(uint16_t type)
{
    static const auto rules = []
    {
        std::map<uint16_t, const ServerRule<PeerType>*> found;
        Registered<ServerRule<PeerType>>::ForEach(
            [&](const auto& rule)
            {
                if (!found.emplace(rule.type, &rule).second)
                    LogError("message %d has two rules", rule.type);
            });
        return found;
    }();
    const auto rule = rules.find(type);
    return rule == rules.end() ? nullptr : rule->second;
}

template <class Msg>
using PeerFor = std::conditional_t<std::is_same_v<Msg, cltMsg>, GamePeer, FrontPeer>;

template <class Msg>
void PeerOf<Msg>::Greet()
{
    if (const auto* rule = FindRule<PeerFor<Msg>>(kConnected); rule && !GetConfig().silent)
        rule->answer(static_cast<PeerFor<Msg>&>(*this), Msg(kConnected));
}

template <class Msg>
void PeerOf<Msg>::Handle(std::span<const std::byte> frame)
{
    const Msg msg = Msg::Received(frame);
    if (!msg.GetSize())
        return GetServer().NoteFault("shorter than its header");
    GetServer().Note(std::is_same_v<Msg, cltMsg>, msg.GetType(), frame);
    const auto* rule = FindRule<PeerFor<Msg>>(msg.GetType());
    if (!rule && GetServer().CountReceived(msg.GetType()) == 1)
        LogInfo("The server has no answer to request %d", msg.GetType());
    if (rule && !GetConfig().silent && !rule->answer(static_cast<PeerFor<Msg>&>(*this), msg))
        GetServer().NoteFault("too short for its record");
}

template class PeerOf<FrontMsg>;
template class PeerOf<cltMsg>;

static ServerConfig WithNumbers(ServerConfig config)
{
    foreign::Set(config.foreign);
    config.charUnique = GiveNumber<CharId>(config.charUnique.value);
    config.personId = GiveNumber<PersonId>(config.personId.value);
    return config;
}

LoopbackServer::LoopbackServer(const ServerConfig& wanted) : config(WithNumbers(wanted))
{
    const auto listen = [&](uint16_t port, bool game)
    {
        auto socket = platform::Socket::Listen({ platform::kLoopbackHost, port });
        listening &= socket.IsOpen();
        const uint16_t taken = socket.LocalAddress().port;
        listeners.push_back({ std::move(socket), game });
        return taken;
    };
    gamePort = listen(config.gamePort, true);
    loginPort = listen(config.loginPort, false);
    for (uint16_t i = 1; i < config.loginPorts && config.loginPort; ++i)
        listen(config.loginPort + i, false);
    for (size_t i = 0; i < listeners.size(); ++i)
        poller.Add(listeners[i].socket, i);
    thread = std::jthread([this](std::stop_token stop) { Run(stop); });
}

LoopbackServer::~LoopbackServer()
{
    thread.request_stop();
    poller.Wake();
}

void LoopbackServer::GoOnInCopy()
{
    new (&thread) std::jthread([this](std::stop_token stop) { Run(stop); });
}

void LoopbackServer::Run(std::stop_token stop)
{
    constexpr int kTickMs = 150, kPieceMs = 1;
    const auto holdsBack = [this]
    { return std::ranges::any_of(peers, [](const auto& entry) { return entry.second->holdsBack; }); };
    using Clock = std::chrono::steady_clock;
    std::array<platform::SocketPoller::Event, 64> events;
    Clock::time_point lastTick = Clock::now();
    while (!stop.stop_requested())
    {
        const bool goesOn = holdsBack();
        const size_t count = poller.Wait(events, peers.empty() ? -1 : goesOn ? kPieceMs : kTickMs);
        if (!goesOn) // whoever waits for a task knows that all was said before
            RunTasks();
        if (const std::chrono::duration<float> passed = Clock::now() - lastTick; passed.count() * 1000 >= kTickMs)
        {
            lastTick = Clock::now();
            Registered<ServerTick>::ForEach([&](const ServerTick& tick) { tick.step(*this, passed.count()); });
        }
        for (size_t i = 0; i < count; ++i)
        {
            const auto& event = events[i];
            if (event.tag < listeners.size())
            {
                Accept(listeners[event.tag]);
                continue;
            }
            const auto found = peers.find(event.tag);
            if (found == peers.end())
                continue;
            if (event.readable && !found->second->Receive())
                found->second->open = false;
        }
        for (const auto& [tag, peer] : peers)
            peer->open &= peer->Flush();
        std::erase_if(peers, [](const auto& entry) { return !entry.second->open; });
    }
    peers.clear();
}

void LoopbackServer::Accept(Listener& from)
{
    for (auto socket = from.socket.Accept(); socket.IsOpen(); socket = from.socket.Accept())
    {
        const uint64_t tag = nextTag++;
        std::unique_ptr<Peer> peer;
        if (from.game)
            peer = std::make_unique<GamePeer>(*this, std::move(socket));
        else
            peer = std::make_unique<FrontPeer>(*this, std::move(socket));
        poller.Add(peer->socket, tag);
        if (from.game && welcome)
            welcome(*peer);
        else
            peer->Greet();
        peers[tag] = std::move(peer);
    }
}

void LoopbackServer::Note(bool game, uint16_t type, std::span<const std::byte> frame)
{
    const std::lock_guard lock(mutex);
    log.push_back({ game, type, { frame.begin(), frame.end() } });
    ++counts[type];
    if (listener)
        listener(log.back());
    arrived.notify_all();
}

void LoopbackServer::NoteFault(const char* what)
{
    LogWarning("The client sent a message that is %s", what);
    const std::lock_guard lock(mutex);
    ++faults;
}

std::vector<ReceivedMsg> LoopbackServer::GetLog() const
{
    const std::lock_guard lock(mutex);
    return log;
}

size_t LoopbackServer::CountReceived(uint16_t type) const
{
    const std::lock_guard lock(mutex);
    const auto found = counts.find(type);
    return found == counts.end() ? 0 : found->second;
}

bool LoopbackServer::WaitFor(uint16_t type, size_t count, int milliseconds) const
{
    std::unique_lock lock(mutex);
    return arrived.wait_for(lock, std::chrono::milliseconds(milliseconds),
        [&]
        {
            const auto found = counts.find(type);
            return found != counts.end() && found->second >= count;
        });
}

size_t LoopbackServer::CountFaults() const
{
    const std::lock_guard lock(mutex);
    return faults;
}

void LoopbackServer::SetListener(std::function<void(const ReceivedMsg&)> newListener)
{
    const std::lock_guard lock(mutex);
    listener = std::move(newListener);
}

void LoopbackServer::Do(std::function<void(LoopbackServer&)> task)
{
    {
        const std::lock_guard lock(mutex);
        tasks.push_back(std::move(task));
    }
    poller.Wake();
}

void LoopbackServer::RunTasks()
{
    std::vector<std::function<void(LoopbackServer&)>> taken;
    {
        const std::lock_guard lock(mutex);
        taken.swap(tasks);
    }
    for (const auto& task : taken)
        task(*this);
}

void LoopbackServer::ForEachPeer(const std::function<void(Peer&)>& visit)
{
    for (const auto& [tag, peer] : peers)
        visit(*peer);
}

void LoopbackServer::ForEachPlayer(const std::function<void(GamePeer&)>& visit)
{
    for (const auto& [tag, peer] : peers)
    {
        if (auto* player = dynamic_cast<GamePeer*>(peer.get()))
            visit(*player);
    }
}
