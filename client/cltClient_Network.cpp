// Start of the network, and sending.
#include "base/NProfiler.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "net/records/OneTimePassword.h"
#include "present/ClientNetwork.h"
#include "ui/LateAnswer.h"
#include "ui/RequestPause.h"

#include <algorithm>

static constexpr int32_t kConnections = 2;
static constexpr int32_t kReceiveSize = 2'400'000;
static constexpr int32_t kSendSize = 240'000;

void cltClient::InitNetwork() { BuildNetworkPools(kConnections, kReceiveSize, kSendSize, int32_t(FrameMode::Total16)); }

// Can be called ahead of StartNetworkThreads with other sizes; InitNetwork supplies the defaults
// only when no network exists yet.
void cltClient::BuildNetworkPools(int32_t count, int32_t receiveSize, int32_t sendSize, int32_t frameMode)
{
    network = MakeOwned<ClientNetwork>(size_t(count), size_t(receiveSize), size_t(sendSize), FrameMode(frameMode));
}

// The own character stands for the game connection, a second one for the login connection.
void cltClient::BindNetworkPersons()
{
    cltCharManager& characters = GetCharManager();
    for (int32_t i = 0; i < int32_t(network->pool.GetCount()); ++i)
    {
        auto person = std::make_unique<cltCharClient>(&characters);
        ITZSession* session = network->pool.GetSession(size_t(i));
        // Ids count from 1: session 0 belongs to character 1, session 1 to character 2.
        person->SetSession(session, i + 1);
        session->SetPerson(person.get());
        characters.PlaceChar({ i + 1 }, person.get());
        // Session and manager hold bare pointers, so the list must keep the persons alive as long
        // as these are used. Moving the owner does not move the person.
        network->persons.push_back(std::move(person));
    }
}

void cltClient::StartNetworkThreads()
{
    if (!network)
        InitNetwork();
    network->pool.StartThread();
    BindNetworkPersons();
}

void cltClient::NetworkOperation()
{
    PROFILE("cltClient::NetworkOperation");
    NetworkStep();
}

void cltClient::NetworkStep()
{
    cltClientLoginMgr& login = GetLoginMgr();
    if (!network)
        return;
    network->pool.Update();
    const uint32_t state = login.GetState();
    // Up to state 9 the login connection is served without condition, in 10 and 11 only while the
    // world counts as answered.
    if (state <= 9 || (state <= 11 && login.IsWorldAnswered()))
        RunLoginServer();
    // Read again, since RunLoginServer may have moved the state. In 8 and 9 both connections are
    // served in the same step.
    if (login.GetState() >= 8)
        PumpGameServer();
}

bool cltClient::IsGameConnected() const { return network && network->gameReady; }

bool cltClient::IsLoginConnected() const
{
    return network && network->loginReady && network->Login().GetState() == SessionState::Active;
}

int32_t cltClient::GetGameConnState() const { return network ? int32_t(network->Game().GetState()) : 0; }

// Without a network nothing is held back here; SendMsg then stops at the connection check.
bool cltClient::PassRequestGuard(const cltMsg& msg) { return !network || network->guard.Pass(msg, GetClock()); }

int32_t cltClient::SendMsg(const cltMsg& msg)
{
    // The guard is asked before the connection, so it also sees messages that are then not sent. A
    // result of 0 means nothing went out.
    if (!msg.GetSize() || !PassRequestGuard(msg) || !IsGameConnected())
        return 0;
    RequestPause::Sent(msg.GetType());
    LateAnswer::OnSent(msg.GetType());
    return network->Game().Send(msg.GetBytes());
}

int32_t cltClient::SendRawMsg(const FrontMsg& msg)
{
    if (!IsLoginConnected())
        return 0;
    RequestPause::Sent(msg.GetType());
    // Sending one of these starts the wait for an answer that RunLoginServer limits to 30 seconds.
    // Keep-alives are not among them, so they cannot prolong that wait.
    constexpr uint16_t awaited[] = { kFrontWorldEntry, 21215, 21217, 21219, 21235, // second passwords
        OneTimePassword::kType, OneTimePasswordWithLogin::kType };
    if (std::ranges::find(awaited, msg.GetType()) != std::end(awaited))
    {
        network->loginAnswered = false;
        network->loginHeard = GetClock();
    }
    return network->Login().Send(msg.GetBytes());
}
