// Out of the game: to the end of the program, to the front screens, or to another server.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/login/CFKZMServerMoveDlg.h"
#include "dialogs/login/CFServerChangeDlg.h"
#include "game/PlayerNews.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/login/cltServerListFile.h"
#include "net/records/ServerChange.h"
#include "present/AccountCenter.h"
#include "present/CNLoading.h"

// Carries out what the server says about leaving: quitting, returning to the front screens or
// going on elsewhere. The two relogin handlers meet in Relogin, which notes the world, the pending
// move and the session text before the front takes over, so whatever a handler adds must be set
// before that call. The handlers for moving a character deal with the dialogs, filling their lists
// and passing on results. Where a handler reads a Body that is not there, it changes nothing.
static constexpr int16_t kErrorSound = 3;

ON_GAMEMSG(GAMEMSG_RESPONSE_HOPETOQUIT)
{
    AccountCenterLogout();
    RequestExit(false);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LOGOUTTEST)
{
    if (const auto mode = msg.Body<int32_t>())
        ReturnToFront(*mode);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOPETOFRONT)
{
    const auto mode = msg.Body<int32_t>();
    if (!mode)
        return;
    ResetGameState();
    GetLoginMgr().SetReloginKind(*mode);
    GetLoginMgr().SetMoveNotice(GetServiceArea() == 2 || GetServiceArea() == 3);
}

// The player goes on on another server, without choosing it.
static void Relogin(int32_t world, int32_t mode, const TextField<10>& sessionText)
{
    // ReturnToFront comes last, because the login manager and the session record must already hold
    // the new world, mode and text when it runs.
    cltClientLoginMgr& login = pclClient->GetLoginMgr();
    login.SelectWorldById(world);
    login.SetMovePending(true, mode);
    pclClient->GetSessionRecord().sessionText = sessionText;
    pclClient->ReturnToFront(mode);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RELOGIN_ITSSERVER)
{
    const auto move = msg.Body<ServerHandover>();
    if (!move)
        return;
    // A loading screen that is already up is left as it is instead of being started again.
    if (!GetLoading().IsShown())
        GetLoading().ShowLoadingScreen(1);
    Relogin(move->world, move->mode, move->sessionText);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RELOGIN_MAINSERVER)
{
    struct ReloginMainServer
    {
        int32_t world;
        int32_t target;
        int32_t mode;
        TextField<10> sessionText;
    };
    const auto move = msg.Body<ReloginMainServer>();
    if (!move)
        return;
    // Has to stand before Relogin, which ends by returning to the front.
    GetLoginMgr().SetMoveTarget(move->target);
    Relogin(move->world, move->mode, move->sessionText);
}

// --- Moving a character to another server ---

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERMOVELIST)
{
    struct Entry
    {
        int32_t value1, value2;
        uint8_t flag1, flag2, unused10[2];
    };
    constexpr size_t listed = 100;
    // The count lies behind the full table, at byte 100 * 12 = 1200, however few entries are
    // filled. A count of 250 is cut to 100 below.
    const int32_t count = msg.Records<int32_t>(listed * sizeof(Entry), 1)[0];
    std::vector<ServerListEntry> servers;
    for (const Entry entry : msg.Records<Entry>(0, std::min<int32_t>(count, listed)))
        servers.push_back({ entry.value1, entry.value2, entry.flag1 != 0, entry.flag2 != 0 });
    GetServerMoveList().SetFromServer(servers.data(), int32_t(servers.size()));
    if (auto* dialog = GetOrOpenDialog<CFKZMServerMoveDlg>())
    {
        dialog->FillList(GetServerMoveList());
        dialog->Show();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERCHANGE_LIST)
{
    const auto targets = msg.Body<ServerChangeTargets>();
    if (auto* dialog = targets ? GetOrOpenDialog<CFServerChangeDlg>() : nullptr)
        dialog->SetTargetList(*targets);
}

ON_GAMEMSG(GMAEMSG_RESPONSE_SERVERCHANGE_CHECKDUPID)
{
    const auto result = msg.Body<uint8_t>();
    auto* dialog = GetDialog<CFServerChangeDlg>();
    if (result && dialog)
        dialog->OnDuplicateName(*result != 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERCHANGE)
{
    static constexpr struct
    {
        int32_t result;
        TextId reason;
    } refusals[] = {
        { -7, NotifyText(3132) },
        { -6, InterfaceText(5786) },
        { -5, InterfaceText(5786) },
        { -4, InterfaceText(5782) },
        { -3, InterfaceText(5783) },
    };
    // Both codes are missing from the table above, since they have texts of their own; the loop
    // below therefore adds no second line for them.
    constexpr int32_t accepted = 1, nameTaken = -8;
    const auto result = msg.Body<int32_t>();
    if (!result)
        return;
    if (*result == accepted)
    {
        QueueEffectSound(kErrorSound);
        ShowLine(NotifyText(3180));
    }
    else if (auto* const dialog = GetDialog<CFServerChangeDlg>(); dialog && *result == nameTaken)
    {
        dialog->OnDuplicateName(true);
        QueueEffectSound(kErrorSound);
        ShowLine(NotifyText(3145), kLineRed);
    }
    else if (dialog)
        dialog->OnRefused();
    // Runs with or without the dialog: -4 shows text 5788 followed by 5782, while a code outside
    // the table, such as -2, gets no line and reaches OnRefused only if the dialog is there.
    for (const auto& refusal : refusals)
        if (refusal.result == *result)
        {
            QueueEffectSound(kErrorSound);
            ShowLine(Format(u"%s - %s", InterfaceText(5788).Get(), refusal.reason.Get()), kLineRed);
        }
}
