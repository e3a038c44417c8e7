// The way to the game server, and its messages up to their handlers.
#include "client/msg/ClientMsgMap.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/FrontScreens.h"
#include "game/KeptMsg.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/Clock.h"
#include "platform/Prompt.h"
#include "platform/TextFile.h"
#include "present/CNLoading.h"
#include "present/ClientNetwork.h"
#include "ui/LateAnswer.h"
#include "ui/MsgBoxInfo.h"
#include "ui/RequestPause.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr uint16_t kMsgTypes = 1 + std::max({
#define GAMEMSG(id, name) id,
#include "net/GameMsgList.inc"
#undef GAMEMSG
                                          });
static constexpr uint16_t kCompressed = 0x8000;
static constexpr uint32_t kAnswerLimit = 30'000; // milliseconds until the keys must have come
static constexpr int32_t kDamagedLogged = 20;    // a hostile server must not fill the disk

void cltClient::RegisterClientMsgMap()
{
    msgMap.assign(kMsgTypes, nullptr);
    Registered<MsgEntry>::ForEach(
        [this](const MsgEntry& entry)
        {
            if (msgMap[entry.type])
                platform::ShowPrompt(u"cltClient::RegisterClientMsgMap", Format(u"MsgNum : %d", entry.type));
            msgMap[entry.type] = entry.handler;
        });
}

bool cltClient::CallMsgMapHandler(const cltMsg& msg)
{
    if (msgMap.empty())
        return false;
    const uint16_t type = msg.GetType();
    if (type >= kMsgTypes)
        return true;
    if (!msgMap[type])
        return false;
    (this->*msgMap[type])(msg);
    return true;
}

void TellAgain(uint16_t type)
{
    for (const cltMsg& part : CopyKeptParts(type)) // the handler may keep it again
        pclClient->CallMsgMapHandler(part);
}

bool cltClient::DispatchServerMsg(const cltMsg& msg, int32_t)
{
    if (!msg.GetSize())
        return false;
    lastMessageTime = GetClock();
    RequestPause::Heard(msg.GetType());
    const LateAnswer::Message handled(msg.GetType());
    if (CallMsgMapHandler(msg))
        return true;
    if (unhandledTypes.insert(msg.GetType()).second)
        LogInfo("No handler for message %d (%d bytes)", msg.GetType(), msg.GetSize());
    return false;
}

// A game server may be silent for long, also before it tells the heroes. The player reads that he waits, and can go
// back.
static void TellThatWeWait(cltClient& client)
{
    constexpr uint32_t kPatience = 2000, kPatienceWithPicture = 10'000; // which goes when the player has to choose
    constexpr int32_t notice = 590, loggingIn = 203;
    ClientNetwork& net = client.GetNetwork();
    auto* const worlds = client.GetDialog<CFSelectWorldListDlg>();
    const uint32_t since = net.gameAsked ? *net.gameAsked : net.gameConnected;
    const uint32_t state = client.GetLoginMgr().GetState();
    const bool waits = (!net.gameReady && (net.gameAsked || state == kLoginGameConnected)) ||
                       (state == kLoginGameAsked && client.GetGameState() < kStateCharChoice);
    if (!waits && std::exchange(net.isWaitTold, false))
        client.CloseDialog(CFMsgBoxDlg::kId);
    const uint32_t patience = client.GetLoading().IsShown() ? kPatienceWithPicture : kPatience;
    if (!waits || !worlds || net.isWaitTold || client.GetClock() - since < patience)
        return;
    net.isWaitTold = true;
    MsgBoxInfo question;
    question.Set(worlds, GetText_MessageBox(notice), GetText_Notify(loggingIn), MsgBoxInfo::kOkCancel, 0);
    const auto goBack = [&client]
    {
        ClientNetwork& left = client.GetNetwork();
        if (!std::exchange(left.isWaitTold, false)) // the server has answered, and the box closes by itself
            return;
        left.gameReady = false; // nobody there would answer a farewell
        client.GetLoginMgr().SetMovePending(false);
        client.ReturnToFront(kLoginScreen);
    };
    worlds->Ask(question, {}, goBack);
}

bool cltClient::PumpGameServer()
{
    cltClientLoginMgr& login = GetLoginMgr();
    ITZSession& session = network->Game();
    if (session.GetState() == SessionState::Idle && login.GetState() == kLoginWorldChosen)
    {
        const WorldRecord& world = login.GetChosenWorld();
        if (!network->gameAsked)
        {
            network->gameAsked = GetClock();
            network->gameHost.emplace(ToUtf8(world.address));
        }
        const std::optional<uint32_t> host = network->gameHost->Answer();
        if (!host || !network->pool.ConnectByIndex(ClientNetwork::kGame, platform::FormatHost(*host), world.port))
        {
            if (GetClock() - *network->gameAsked > kAnswerLimit)
                OnGameConnectionLost();
            else
                TellThatWeWait(*this);
            return true;
        }
        network->gameAsked.reset();
        login.SetState(kLoginGameConnected);
        network->gameReady = network->answersHeartbeats = false;
        network->lastHeartbeat.reset();
        network->unheard = 0;
        network->gameConnected = GetClock();
    }
    if (session.GetState() == SessionState::Idle && login.GetState() >= kLoginGameConnected)
    {
        if (GetExitMark())
            return true; // both have said goodbye
        network->gameReady = false;
        if (login.IsMovePending() && GetGameState() >= kStateCharChoice) // the old server has not waited for a farewell
            ReturnToFront(login.GetMoveKind());
        else
            OnGameConnectionLost();
        return true;
    }
    TellThatWeWait(*this);
    if (!network->pool.IsInUse(ClientNetwork::kGame))
        return true;
    if (!network->gameReady && GetClock() - network->gameConnected > kAnswerLimit)
    {
        LogWarning("The game server does not answer");
        session.Close();
        return true;
    }

    TakeMessages(session.GetRecvBuffer());
    return true;
}

// Only those that are there now, and for a third of the time: an endless stream must not hold the frame up, and whoever
// has few pictures a second must not fall ever further behind. A look at the clock costs as much as a short message, so
// while they are quick it comes after ever more of them. A handler may end the connection, which empties the ring.
void cltClient::TakeMessages(ITZRecvBuffer& ring)
{
    constexpr uint32_t kLeast = 10, kMostBetween = 64;
    const uint32_t longest = std::max(kLeast, GetFrameTime() / 3);
    const uint32_t start = platform::Clock::Milliseconds();
    uint32_t lastLook = start, between = 1, untilLook = between;
    const bool countInBattleField = IsGameMaster() && GetServerKind() == 1 && IsInBattleField();
    for (size_t n = ring.CountFrames(); n && ring.CountFrames(); --n)
    {
        cltMsg msg = cltMsg::Received(ring.Peek());
        bool good = msg.GetSize();
        if (msg.GetType() & kCompressed)
        {
            msg = cltMsg(msg); // the expanded body takes the place of the compressed one
            good = DecompressMsg(msg, false);
        }
        if (good)
        {
            for (int times = countInBattleField + IsMsgStatistics(); times; --times)
            {
                auto& count = network->received[msg.GetType()];
                ++count.messages;
                count.bytes += msg.GetSize();
            }
            if (IsLastMsgLog())
                WriteLastMsgInfo(msg);
            DispatchServerMsg(msg, 1);
            GetDUIManager().CloseQueuedDialogs(); // each message may close some and open them anew
        }
        else if (++network->damagedMessages <= kDamagedLogged)
            LogWarning("A damaged message from the game server is dropped");
        ring.Pop();
        if (--untilLook)
            continue;
        const uint32_t now = platform::Clock::Milliseconds();
        if (now - start > longest)
            return;
        between = now == lastLook ? std::min(2 * between, kMostBetween) : 1;
        untilLook = between;
        lastLook = now;
    }
}

void cltClient::OnGameConnectionLost()
{
    LogWarning("There is no connection to the game server");
    network->gameReady = false;
    network->gameAsked.reset();
    if (std::exchange(network->isWaitTold, false))
        CloseDialog(CFMsgBoxDlg::kId);
    GetLoginMgr().SetMovePending(false); // else what leads to the other server outlives the attempt
    ReturnToFront(kLoginScreen);
    StopAutoLogin(); // else the next attempt covers the reason
    GetLoginMgr().SetState(kLoginIdle);
    // Whoever is refused has just been told why.
    if (const auto* const notice = GetDialog<CFNotifyMsgDlg>(); !notice || !notice->HasJustTold())
        ShowNotifyMsg(GetText_MessageBox(590), GetText_MessageBox(591));
}

void cltClient::WriteLastMsgInfo(const cltMsg& msg)
{
    static constexpr size_t kLines = 5;
    static constexpr std::u16string_view kFile = u"./Config/LastMsgInfo.dat";

    struct
    {
        int32_t type = 0;
        int32_t size = 0;
    } lines[kLines];

    if (platform::TextFile file(kFile, platform::TextMode::Read); file.IsOpen())
    {
        int32_t type = 0;
        int32_t size = 0;
        for (size_t i = 1; i < kLines; ++i)
        {
            file.ReadNumbers({ &type, &size });
            if (type < 0 || size < 0)
                type = size = 0;
            lines[i] = { type, size };
        }
        lines[0] = { msg.GetType(), msg.GetSize() };
    }
    platform::TextFile file(kFile, platform::TextMode::Write);
    for (const auto& line : lines)
        file.Print(u"%d %d\n", line.type, line.size);
}
