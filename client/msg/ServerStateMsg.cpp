// What the game server tells of itself: its clock, its rules, its players.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClientConfig.h"
#include "game/common/BuffTable.h"
#include "game/common/CommonTexts.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/GameRequest.h"
#include "net/records/GameEntry.h"
#include "present/ClientNetwork.h"
#include "present/cltClientBonusTimeManager.h"
#include "present/managers/cltShutdownNotice.h"

// Stores what the server says of itself and its players in client-wide settings, and refreshes the
// parts of the interface that depend on them. A message whose body cannot be read mostly leaves
// the setting as it was. Server info and server attributes both end in LoadNPCGroups, which reads
// the attributes and so must run after they are stored. Two messages near the end are questions,
// answered at once from the client's configuration.
ON_GAMEMSG(GAMEMSG_RESPONSE_HEARTBEAT)
{
    // Marked before the body is read, so a heartbeat without a readable time still counts as one.
    if (network)
        network->answersHeartbeats = true;
    const auto heartbeat = msg.Body<Heartbeat>();
    if (!heartbeat)
        return;
    SetServerTime(heartbeat->time);
    // The client's clock is noted right beside the server's time; the two values belong together
    // and must be renewed together.
    if (network)
        network->serverTimeAt = GetClock();
}

// Several servers together have townspeople, monsters and gates of their own.
static void LoadNPCGroups()
{
    pclClient->GetMapManager().BuildMapLinks();
    // Depends on the attributes of the server, so the callers store their message before they come
    // here.
    pclClient->GetNPCManager().SetSide(pclClient->HasServerAttribute(kServerSeveralServers));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERINFO)
{
    const auto info = msg.Body<ServerInfo>();
    // The number is cut to 16 bits before it is compared with the chosen world. News of another
    // server must not overwrite the settings of this one.
    if (!info || uint16_t(info->serverNumber) != GetLoginMgr().GetChosenWorld().number)
        return; // of another server
    SetServerInfo(*info);
    LoadNPCGroups();
    // Without the attribute the button is left alone here; the message with the attributes below
    // passes the state on both ways.
    if (HasServerAttribute(kServerStamina))
        MarkMenu({ kStaminaButton });
    GetShutdownNotice().Compute(info->time);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SERVERATB)
{
    const auto attributes = msg.Body<uint32_t>();
    if (!attributes)
        return;
    SetServerAttributes(*attributes);
    LoadNPCGroups();
    // The button is touched only in the game, whereas the attributes are stored and the character
    // selection is refreshed in either case.
    if (IsInGame())
        MarkMenu({ kStaminaButton }, HasServerAttribute(kServerStamina));
    RefreshDialog<CFSelectCharDlg>(); // who waits there may enter now
}

ON_GAMEMSG(GAMEMSG_RESPONSE_USERNUM)
{
    const auto counts = msg.Records<int16_t>(0, 2);
    SetUserCount(counts[0]);
    SetSecondUserCount(counts[1]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PCROOMINFO)
{
    const auto grade = msg.Body<int32_t>();
    if (!grade)
        return;
    // Only grades 1 to 4 are stored with a schedule. Another grade, such as 0, skips this block
    // but still reaches the player below.
    if (*grade >= 1 && *grade <= 4)
    {
        SetPCRoomGrade(*grade);
        // The schedule lies behind the four bytes of the grade and may be absent; then only the
        // grade is taken.
        if (const auto service = msg.Records<ServiceSchedule>(4, 1); service.size() == 1)
            GetBuffSubRecords().SetService(*grade, service[0]);
    }
    // The same grade sent again changes nothing and spares the refresh of the buff dialogs.
    if (cltPersonInfoChild* const self = FindOwnPerson(); self && self->GetBuffSubKind() != *grade)
    {
        self->SetBuffSubKind(*grade);
        if (IsInGame())
            RefreshBuffDialogs(FindOwnChar()->GetStatus().Test(CharState::TutorialToDo));
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BONUSTIMEINFO)
{
    if (const auto times = msg.Body<BonusTimes>())
        GetBonusTime().SetAll(*times);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BONUSTIMEINFOONE)
{
    if (const auto time = msg.Body<BonusTimeEntry>())
        GetBonusTime().SetOne(*time);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_ESTABLISHED)
{
    if (const auto linked = msg.Body<uint8_t>())
        SetCommunityConnected(*linked);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_IDCSERVERMODE)
{
    if (const auto mode = msg.Body<int32_t>())
        SetIdcServerMode(*mode);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LOADINGIMGMODE)
{
    if (const auto mode = msg.Body<int32_t>())
        SetLoadingMode(*mode);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETLASTMSGINFO)
{
    if (const auto on = msg.Body<uint8_t>())
        SetLastMsgLog(*on);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GAMEACCESSTIME)
{
    const auto minutes = msg.Body<int32_t>();
    if (!minutes)
        return;
    const std::u16string text = NotifyText(3676).WithValues(*minutes);
    AddChatMessage(u"", text.c_str(), 0);
    ShowLine(text);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ACCOUNTINFO)
{
    struct AccountInfo
    {
        // The fields have a fixed width and follow one another, so their order and sizes are the
        // layout of the message.
        TextField<64> account;
        TextField<24> characters[3];
    };
    const auto info = msg.Body<AccountInfo>();
    if (!info)
        return;
    ShowNotice(MessageBoxText(192), MessageBoxText(193).With(u"account", info->account, u"char1", info->characters[0],
                                        u"char2", info->characters[1], u"char3", info->characters[2]));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHARORDER)
{
#pragma pack(push, 1)
    // Packed because the 16-bit value follows kind without a gap. Padding would move it, and what
    // comes after it, away from where the message has them. The unused bytes hold their places for
    // the same reason.
    struct CharOrder
    {
        ShortCharId charId;
        uint8_t unused2[2];
        OrderKind kind;
        uint16_t value;
        uint8_t unused7;
        ShortCharId otherId;
    };
#pragma pack(pop)
    const auto order = msg.Body<CharOrder>();
    // A missing body, a zero id and a character who is not found all give an empty slot and end
    // the handler.
    const CharSlot slot = order && order->charId ? FindCharSlot(order->charId) : CharSlot();
    if (!slot)
        return;
    switch (order->kind)
    {
        case OrderKind::Wait:
        case OrderKind::Stop:
        // The three kinds are carried out alike. Only the low byte of value is used: 0x0102
        // arrives as 2.
        case OrderKind::Stop2: IssueStop(slot, uint8_t(order->value)); break;
        case OrderKind::Follow:
            // The one to be followed must be found and active, or the order is dropped without a
            // log entry.
            if (const CharSlot followed = FindCharSlot(order->otherId); GetCharManager().IsCharActive(followed))
                IssueFollow(slot, followed);
            break;
        default: LogOddNews("character order", int32_t(order->kind)); break;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOBOTDATA)
{
    // Replaces the whole table; nothing of the former one is merged.
    if (const auto table = msg.Body<AutobotTable>())
        GetCharManager().GetAutobotTable() = *table;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LIMITED_CREATE_PERSON)
{
    const auto limited = msg.Body<uint8_t>();
    auto* dialog = GetDialog<CFSelectCharDlg>();
    if (!limited || !dialog)
        return;
    // Only 1 limits the creation; any other value lifts the limit. The dialog is told in both
    // cases, the player only of the limit.
    dialog->SetCreationLimited(*limited == 1);
    if (*limited == 1)
        ShowBox(texts::WorldList, NotifyText(676));
}

// --- It asks how the player has set his game ---

ON_GAMEMSG(GAMEMSG_RESPONSE_NORMALBATTLE_DISTRIBUTEEXP)
{
    // The message is only a question, so its body is not read. The answer is a single byte with
    // the player's setting.
    const uint8_t on = GetClientConfig().distributeExp;
    SendMsg(cltMsg(GAMEMSG_REQUEST_NORMALBATTLE_DISTRIBUTEEXP, sizeof on, &on));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_AUTOBATTLE_USEQUICKSLOT)
{
    const uint8_t on = GetClientConfig().autoBattleUseQuickSlot;
    SendMsg(cltMsg(GAMEMSG_REQUEST_AUTOBATTLE_USEQUICKSLOT, sizeof on, &on));
}

// --- Players who have come back ---

ON_GAMEMSG(GAMEMSG_RESPONSE_RETURNUSERSTATUS)
{
    const auto state = msg.Body<uint16_t>();
    cltCharClient* const self = state ? FindOwnChar() : nullptr;
    if (!self)
        return;
    // Must be worked out before the new state is stored, as it compares with the old one. From 0
    // to 2 is news; from 2 to 3, or to 0, is not.
    const bool isNews = *state && !self->GetReturningUser();
    self->SetReturningUser(*state);
    if (isNews && IsSleepAccountCheck())
        GetOrOpenDialog(kWelcomeBackWindow);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RETURNUSERCHARSELECT)
{
    struct Returning
    {
        int16_t charId;
        uint16_t state;
    };
    const auto news = msg.Body<Returning>();
    if (cltCharClient* const who = news ? FindCharacterById({ news->charId }) : nullptr)
        who->SetReturningUser(news->state);
    // Shown anew even when the character was not found or the body could not be read.
    if (auto* const choice = GetDialog<CFSelectCharDlg>())
        choice->ShowAnew();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ONESOLBONUSEXP)
{
    constexpr uint8_t lastMember = 8;
    const auto place = msg.Body<uint8_t>();
    // Places 0 to 8 are taken; 9 and above are dropped before the player is looked up.
    if (cltCharClient* const self = place && *place <= lastMember ? FindOwnChar() : nullptr)
        self->SetBonusExpPlace(*place);
}
