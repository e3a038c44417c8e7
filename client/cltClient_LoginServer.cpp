// The connection to the login server: found by address and port, kept alive, left for the game server.
#include "base/ReadTable.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFOtpConfirmDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/SecondPassword.h"
#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "present/ClientNetwork.h"
#include "present/LoginTexts.h"

#include <cstdlib>

static constexpr uint32_t kAttemptPause = 1000; // milliseconds, as all below
static constexpr uint32_t kFirstAddressTime = 10'000;
static constexpr uint32_t kAddressCycle = 20'000;
static constexpr uint32_t kKeepAlive = 30'000;
static constexpr uint32_t kAnswerLimit = 30'000; // a login server that says nothing so long is given up
static constexpr uint16_t kFirstLoginPort = 5300;
static constexpr int32_t kLoginPorts = 20;

// No earlier time counts as passed. The signed difference survives the wrap of the clock: since
// 4294967000 and now 704 lie 1000 ms apart. Its absolute value also copes with a since slightly
// later than now.
static bool HasPassed(uint32_t now, const std::optional<uint32_t>& since, uint32_t time)
{
    return !since || uint32_t(std::abs(int32_t(now - *since))) >= time;
}

// The chosen row's two addresses; the second may be empty.
static bool ReadServerAddress(int32_t row, std::optional<platform::HostLookup> (&addresses)[2])
{
    char first[128];
    char second[128];
    bool found = false;
    ReadTable(
        u"ServerIP.ndt", nullptr,
        [&]
        {
            // Counts the rows down. With row 2 the first two calls give false and read on, the
            // third sees 0 and stops, leaving that row in the two buffers. A negative row takes
            // the first.
            found = row-- <= 0;
            return !found;
        },
        first, second);
    if (!found)
        return false;
    addresses[0].emplace(first);
    // Cleared first, or a second address from an earlier reading would stay in use.
    addresses[1].reset();
    if (*second)
        addresses[1].emplace(second);
    return true;
}

// One step of an attempt that spans many calls. RunLoginServer calls it while the session is idle
// and the state is 1 or 3; success leads to 2 or 4. A failed attempt leaves the state alone, so
// that later calls try again.
void cltClient::ConnectLoginServer()
{
    cltClientLoginMgr& login = GetLoginMgr();
    ClientNetwork& net = *network;
    const uint32_t now = GetClock();
    // Only an attempt that carries a login tells the player how it goes; in state 1 it stays
    // silent.
    const bool withLogin = login.GetState() == 3;
    const auto tell = [&](int32_t text)
    {
        if (withLogin)
            ShowLoginText(GetText_Notify(text));
    };

    if (withLogin && login.EndLateRelogin())
        return ShowLoginText(GetText_Notify(186));
    if (!net.connectPort) // else the last draw is still being tried
    {
        if (!HasPassed(now, net.lastAttempt, kAttemptPause))
            return;
        net.lastAttempt = now;
        if (!net.addresses[0] && !ReadServerAddress(launch.serverIndex, net.addresses))
            return tell(187);
        // One cycle gives the first address 10 seconds and the second the rest up to 20. The first
        // attempt after that starts again with the first address. Without a second one the first
        // is used throughout.
        if (!net.cycleStart || now - *net.cycleStart > kAddressCycle)
            net.cycleStart = now;
        // A given port wins; otherwise each attempt draws one of the twenty from 5300 to 5319.
        net.connectPort = net.loginPort ? net.loginPort : uint16_t(kFirstLoginPort + RandomBelow(kLoginPorts));
    }

    const bool useSecond = net.addresses[1] && now - *net.cycleStart >= kFirstAddressTime;
    const platform::HostLookup& address = *net.addresses[useSecond];
    // The port stays set while the lookup runs, so the next call skips the drawing above and comes
    // back here.
    if (!address.IsDone())
        return;
    if (!address.Answer())
    {
        net.addresses[0].reset(); // asked again with the next attempt
        net.connectPort = 0;
        return tell(187);
    }
    if (!net.pool.ConnectByIndex(ClientNetwork::kLogin, platform::FormatHost(*address.Answer()), net.connectPort))
    {
        // Still under way: the port is kept and the same connection is asked about again. On a
        // real failure it goes back to 0, and a new port is drawn after the pause.
        if (net.Login().IsConnecting())
            return;
        net.connectPort = 0;
        return tell(186);
    }
    net.connectPort = 0;
    // The next connection reads the table and looks the host up afresh.
    net.addresses[0].reset();
    net.loginReady = net.loginAnswered = false;
    // With no earlier time the first keep-alive is due as soon as the state allows it, while
    // loginHeard starts the wait for an answer now.
    net.lastKeepAlive.reset();
    net.loginHeard = now;
    if (!withLogin)
        login.SetWorldRequested(false);
    login.SetState(withLogin ? 4 : 2);
    tell(185);
}

// Once a login, while the world list still shows what was chosen.
static void AskForChosenWorld()
{
    cltClientLoginMgr& login = pclClient->GetLoginMgr();
    // Without the list there is no choice left to send, so the answer is withdrawn and the
    // connection closed.
    if (pclClient->GetDialog(CFSelectWorldListDlg::kId))
    {
        pclClient->SendRawMsg(FrontMsg(kFrontWorldChosen, FrontWorldChosen{ login.GetChosenWorld().number }));
        login.SetWorldRequested(true);
        return;
    }
    login.SetWorldAnswered(false);
    pclClient->GetNetwork().Login().Close();
}

// Runs one step per call: an idle session is cleaned up after and reconnected, an active one has
// one frame handled, then the time limit, the chosen world and the keep-alive looked at.
bool cltClient::RunLoginServer()
{
    cltClientLoginMgr& login = GetLoginMgr();
    ITZSession& session = network->Login();
    constexpr uint32_t kChosen = 8; // the game server takes over: nobody needs this one any more
    if (session.GetState() == SessionState::Idle)
    {
        network->loginReady = false;
        // Kept from before the clean-up, which may change the state; the choice of screen and text
        // below depends on how far the login had come.
        const uint32_t state = login.GetState();
        if (state >= 4 && state < kChosen)
        {
            LogWarning("The login server is gone");
            if (!login.EndFailedRelogin())
            {
                login.SetState(0);
                if (state >= kLoginNoticed) // the list of worlds can lead nowhere any more, and may never come
                    ReturnToFront(kLoginScreen);
            }
            bool wasAsking = false;
            for (const WindowId question :
                { kSecondPassWindow, kNewSecondPassWindow, CFOtpConfirmDlg::kId, CFSecondPassAuthBaseDlg::kId })
            {
                wasAsking |= GetDialog(question) != nullptr;
                CloseDialog(question); // nobody takes the answer
            }
            const bool wasLetIn = state >= kLoginAccepted;
            // Notice 187 is for a login that was let in or had a question open, 186 for one that
            // broke off unanswered.
            if (wasLetIn || wasAsking || !network->loginAnswered) // else the answer says why
                ShowLoginText(GetText_Notify(wasLetIn || wasAsking ? 187 : 186));
        }
        // Asked anew, because the clean-up above may have set another state.
        if (login.GetState() == 1 || login.GetState() == 3)
            ConnectLoginServer();
        return true;
    }
    if (session.GetState() != SessionState::Active)
        return true;

    const uint32_t now = GetClock();
    if (const auto frame = session.GetRecvBuffer().Peek(); !frame.empty())
    {
        network->loginHeard = now;
        HandleFrontServerMsg(FrontMsg::Received(frame));
        // The frame is only peeked at, so it must stay in the buffer until the handler is done
        // with it.
        session.GetRecvBuffer().Pop();
    }
    const uint32_t state = login.GetState();
    // While connected or listed, an answer is owed only after SendRawMsg has cleared loginAnswered
    // or none has come yet. Once accepted or noticed, the server always owes the next step.
    const bool owesAnswer = state == kLoginConnected || state == kLoginListed
                                ? !network->loginAnswered
                                : state == kLoginAccepted || state == kLoginNoticed;
    if (owesAnswer && HasPassed(now, network->loginHeard, kAnswerLimit))
    {
        LogWarning("The login server does not answer");
        // Closing is enough here: a later call finds the session idle and does the clean-up and
        // the notice.
        session.Close();
        return true;
    }
    if (login.GetState() >= 9)
    {
        if (!login.IsWorldAnswered())
            session.Close();
        else if (!login.IsWorldRequested())
            AskForChosenWorld();
    }
    if (login.GetState() >= 6 && HasPassed(now, network->lastKeepAlive, kKeepAlive))
    {
        SendRawMsg(FrontMsg(kFrontKeepAlive1));
        SendRawMsg(FrontMsg(kFrontKeepAlive2));
        network->lastKeepAlive = now;
    }
    return true;
}
