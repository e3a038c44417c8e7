// The battlefield: the way into it, its room, its turns and its end.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBattleFieldAllCharInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldBurningTimeDlg.h"
#include "dialogs/battlefield/CFBattleFieldClimateInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldContributeDlg.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldNormalScoreBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"
#include "dialogs/battlefield/CFBattleFieldScoreBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFMapMagic.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/cltCharClient.h"
#include "game/common/Texts.h"
#include "net/MsgBody.h"
#include "present/cltTextMotion.h"

// Takes the messages of a battlefield from the opening of a room to its end, and passes them
// mostly to the one shared room object and to the battlefield dialogs. Some kinds are not worked
// on at arrival but pushed whole to the room. Opening, entry and application lead into the battle,
// the start sets the countdowns going, and the end fills the score boards. Many handlers first
// look at the own team, raid group or battlefield index and drop what does not fit. Texts for the
// whole field go through TellAll, which writes them both as a line and as news.
static void TellAll(const std::u16string& text, LineColour colour = kLineWhite)
{
    ShowLine(text, colour);
    AddNews(text);
}

// Sends the room and the own team, once at the start of the battle and again after a strategic
// position event. The empty braces set the three unused bytes to zero, so nothing left over in
// memory goes out with the request.
static void AskContinueWin(const cltBattleFieldRoomInfoClient& room)
{
    struct Request
    {
        int32_t room;
        uint8_t team, unused[3];
    };
    pclClient->SendMsg(cltMsg(kRequestBFContinueWin, Request{ room.GetRoomId(), uint8_t(room.GetOwnTeam()), {} }));
}

// --- What waits for the next frame of the battle ---------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_MAKE_CHAR) { FieldRoom().PushMessage(msg); }
// Lets further kinds run through the one handler above, which pushes them to the room unread. A
// kind that was handled directly instead could overtake those still waiting, for example an order
// for a character that has not been made yet.
#define ON_BATTLE_MSG(name) ON_GAMEMSG_ALSO(name, GAMEMSG_RESPONSE_BF_MAKE_CHAR)
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_ORDER);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_MAGICTURNINFO);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_DELETECHAR);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_OBJECTACTION);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_OBJSTATECHANGE);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_UPGRADE);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_SIEGEWEAPON);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_FIRE);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_TURNINFO);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_CHARINFO);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_CHARINFOMANY);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_VIEWSCOPEENEMYCHARINFO);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_MYCHARLIST);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_MAGICPREYLIST);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_BF_REFRESHINFO);
ON_BATTLE_MSG(GAMEMSG_RESPONSE_RAIDGROUPSETTARGETICON);

// --- In --------------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_OPEN)
{
    constexpr int32_t kEnterAtOnce = 4;
    const auto open = msg.Body<BFOpen>();
    const cltCharClient* const own = FindOwnChar();
    // A battlefield index of 0 or more means that the player is already in a battle; a newly
    // opened room is then ignored.
    if (!open || !own || own->GetBattlefieldIndex() >= 0)
        return;
    // One of these four is enough for a player in a raid group to be told of the room. Someone
    // without a group, with an id below 0, is told of other rooms as well.
    const bool forSides = open->def.openKind == kEnterAtOnce || open->def.kind == bf::Raid ||
                          open->def.kind == bf::NormalBattle || open->force == 1;
    // OnRoomOpen is reached only if the group test has passed, and when it refuses the room
    // neither the entry request nor the board follows.
    if ((own->GetRaidGroupId() >= 0 && !forSides) || !GetBattleField().OnRoomOpen(*open))
        return;
    // Such a room is entered without asking the player: the request goes out at once, provided the
    // message names an entry room above 0.
    if (open->def.openKind == kEnterAtOnce && open->entryRoom > 0)
        SendMsg(cltMsg(kRequestBFEntry, BFEntry{ open->entryRoom, 1 }));
    RefreshDialog<CFBattleFieldBoardDlg>(); // it lists the own room
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CLOSE)
{
    if (const auto room = msg.Body<int32_t>())
        FieldRoom().OnRoomClosed(*room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_ROOMINFODATA)
{
    if (const auto def = msg.Body<BFRoomDef>())
        FieldRoom().SetRoomDef(*def);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_PVEROOMLIST)
{
    const auto page = msg.Body<BFRoomPage>();
    if (auto* const board = page ? GetDialog<CFBattleFieldBoardDlg>() : nullptr)
        board->SetRoomPage(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_ENTRY)
{
    const auto entry = msg.Body<BFEntry>();
    if (!entry)
        return;
    // The room settles what was left before the board is refreshed, so that the board shows the
    // room as it is afterwards.
    FieldRoom().TakeUpLeftRoom();
    if (auto* const board = GetDialog<CFBattleFieldBoardDlg>())
        board->Refresh();
    // An entry dialog that is already visible keeps the entry it shows.
    if (auto* const dialog = GetOrOpenDialog<CFBattleFieldEntryDlg>(); dialog && !dialog->IsVisible())
        dialog->ShowEntry(entry->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_APPLYINFO)
{
    constexpr uint8_t kOwnRoomAlone = 2;
    const auto info = msg.Body<BFApplyInfo>();
    const cltCharClient* const own = FindOwnChar();
    if (!info || !own)
        return;
    // In a raid group only news of these three room kinds is let through; without a group the kind
    // does not matter here.
    const bool isForRaids =
        info->roomKind == bf::Raid || info->roomKind == bf::All || info->roomKind == bf::NormalBattle;
    if (own->GetRaidGroupId() >= 0 && !isForRaids)
        return;
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    // For the kind All, mode 2 limits the news to the own room: if that is room 5, news of room 7
    // is dropped. With another mode or kind the number is not compared here.
    const bool otherRoom =
        info->roomKind == bf::All && info->applyMode == kOwnRoomAlone && info->room != room.GetRoomId();
    // Whoever is not in a battle gets the news, and whoever is in one gets it only for that very
    // room.
    if (!otherRoom && (own->GetBattlefieldIndex() < 0 || own->GetBattlefieldIndex() == info->room))
        room.OnRoomStatus(*info);
}

// The room's description begins where it agrees with the room that has opened: not every server has it at one place.
// That room has told team and number, too.
static void AdaptToOpenRoom(BFJoin& join, const cltMsg& msg)
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // The regular place is tried first, then the two earlier ones. The first start at which both
    // map and kind agree with the open room wins; if none does, the join stays as it was read.
    for (const size_t start : { offsetof(BFJoin, def), size_t(8), size_t(0) })
    {
        const auto defs = msg.Records<BFRoomDef>(start, 1);
        // With no open room there is nothing to compare with, so no start is accepted. An empty
        // list means that the message ends too early for this start, and it has to be tested
        // before the first record is read.
        if (room.GetRoomId() < 0 || defs.empty() || defs[0].map != room.GetRoomDef().map ||
            defs[0].kind != room.GetRoomDef().kind)
            continue;
        join.def = defs[0];
        join.room = room.GetRoomId();
        join.ownTeam = uint8_t(room.GetOwnTeam());
        // The turn limits follow directly behind the description, wherever that was found, and up
        // to eight are taken. If the message has fewer, the remaining places keep what the regular
        // reading gave them.
        for (size_t team = 0; const int32_t limit : msg.Records<int32_t>(start + sizeof(BFRoomDef), 8))
            join.turnLimits[team++] = limit;
        return;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_APPLY)
{
    constexpr WindowId kFormerDialogs[] = { kBattleFieldApplySolWindow, CFBattleFieldEntryDlg::kId,
        CFBattleFieldScoreBoardDlg::kId, CFBattleFieldNormalScoreBoardDlg::kId }; // of the last battle
    constexpr int32_t kFirstEntrySound = 4740;
    auto join = msg.Body<BFJoin>();
    const cltCharClient* const own = FindOwnChar();
    if (!join || !own || own->GetBattlefieldIndex() >= 0)
        return;
    // Has to come before JoinRoom, which works with the corrected description, room and team.
    AdaptToOpenRoom(*join, msg);
    // If the room refuses, everything below is left out: no sound is played and the open dialogs
    // stay.
    if (!FieldRoom().JoinRoom(*join))
        return;
    if (join->firstEntry)
        QueueEffectSound(kFirstEntrySound);
    if (auto* const panel = GetDialog<CFBattleFieldPopUpDlg>())
    {
        panel->ClearApplyCountdown();
        panel->Hide();
    }
    for (const WindowId dialog : kFormerDialogs)
        CloseDialog(dialog);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_START)
{
    const auto start = msg.Body<BFStart>();
    if (!start || !IsInBattleField())
        return;
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    // The room learns of the start before the dialogs do, and only then is it asked whether it has
    // a map window.
    room.OnBattleStart(*start);
    if (auto* const timer = GetDialog<CFBattleFieldTimerDlg>())
        timer->Show();
    if (auto* const panel = GetDialog<CFBattleFieldPopUpDlg>())
        panel->StartBattleCountdown(start->roomTime);
    if (room.HasMapWindow())
    {
        // The map gets the same room time as the pop-up, so both countdowns begin with the same
        // value.
        if (auto* const map = GetDialog<CFBattleFieldMainMapDlg>())
            map->SetCountdown(start->roomTime);
        ShowDialog(kFieldContributionWindow);
    }
    AskContinueWin(room);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SEVERFIGHTCONTINUEWININFO)
{
    if (const auto info = msg.Body<BFContinueWin>())
        GetBattleField().OnContinueWinInfo(*info);
}

// --- While it lasts --------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_TOTALOBJECT)
{
    if (const auto list = msg.Body<BFObjectList>())
        FieldRoom().ApplyObjectList(*list);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_BUILDOBJECT)
{
    if (const auto object = msg.Body<BFBuildObject>())
        FieldRoom().PlaceObject(*object);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RESOURCESINFO)
{
    if (const auto news = msg.Body<BFResources>())
        FieldRoom().SetResources(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CLIMATEINFO)
{
    constexpr int32_t kSides = 1;
    const auto climate = msg.Body<BFClimate>();
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // Shown only for room kinds that stand before NormalBattle in their enum, and not in mode 1. A
    // kind added to the enum falls on one side of this test by its place alone.
    if (!climate || room.GetRoomKind() >= bf::NormalBattle || room.GetMode() == kSides)
        return;
    if (auto* const dialog = GetOrOpenDialog<CFBattleFieldClimateInfoDlg>())
        dialog->SetClimate(*climate);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_BURNINGTIME)
{
    const auto burning = msg.Body<BFBurningTime>();
    if (!burning)
        return;
    // State 1 means burning and any other value means not. The battlefield keeps this even if the
    // dialog cannot be opened.
    GetBattleField().SetBurningTime(burning->state == 1);
    if (burning->state != 1)
        CloseDialog(CFBattleFieldBurningTimeDlg::kId);
    else if (auto* const dialog = GetOrOpenDialog<CFBattleFieldBurningTimeDlg>())
        dialog->SetBurningTime(burning->total, burning->elapsed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_PCCHARINFO)
{
    if (const auto info = msg.Body<BFPcCharInfo>())
        FieldRoom().OnPcCharInfo(*info);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CONTRIBUTE)
{
    const auto record = msg.Body<BFContribution>();
    if (auto* const board = record ? GetDialog<CFBattleFieldContributeDlg>() : nullptr)
        board->SetContribution(*record);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_COMMANDER)
{
    struct Record
    {
        // The three unused bytes keep the room between the team and the commander's data that the
        // message has there.
        uint8_t team, unused[3];
        cltBFPlayerInfo::Commander commander;
    };
    if (const auto record = msg.Body<Record>())
        FieldRoom().GetPlayers().SetCommander(record->team, record->commander);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_COMMANDERFOCUS)
{
    if (const auto focus = msg.Body<BFFocusShown>())
        FieldRoom().OnCommanderFocus(*focus);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_MAPMAGICATBSTATE)
{
    auto state = msg.Body<BFMapMagicState>();
    if (!state)
        return;
    // The state is changed in the local copy and still applied; only the wait for a character that
    // is not known here is taken out.
    if (!FieldRoom().GetChars().IsValidChar(state->waitsFor))
        state->waitsFor = -1; // one does not see who casts it
    FieldRoom().GetMapMagic().Apply(*state);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_WATERFLOOD)
{
    constexpr int32_t kRises = 1866, kFalls = 1872;
    const auto value = msg.Body<int32_t>();
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    // Goes on only if the water really changes. A value of 5 while the field is already flooded
    // ends here, and so does 0 on a dry field, so the text is not told twice.
    if (!value || (*value > 0) == room.IsWaterFlood())
        return;
    room.SetWaterFlood(*value > 0);
    TellAll(NotifyText(*value > 0 ? kRises : kFalls).Get(), kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CHARAPPLY)
{
    if (const auto team = msg.Body<uint8_t>())
        FieldRoom().OnCharApply(*team);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CHARCOUNTINFO)
{
    const auto count = msg.Body<BFCharCount>();
    // The timer is opened if it is not there yet, unlike at the start of the battle, where only an
    // existing one is shown.
    if (auto* const timer = count ? GetOrOpenDialog<CFBattleFieldTimerDlg>() : nullptr)
        timer->SetSideInfo(*count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_STRATEGICPOSITION)
{
    enum Event
    {
        kChosen = 0,
        kChoosing = 3,
        kChooses = 4,
        // Follows 4 and is therefore 5, the first number that is no longer an event.
        kEvents,
    };
    constexpr uint32_t kTime = 60'000;
    constexpr int32_t kChoose = 1860;
    struct Record
    {
        int32_t event;
        uint8_t team, slot;
    };
    const auto record = msg.Body<Record>();
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    auto* const map = GetDialog<CFBattleFieldMainMapDlg>();
    // The map must already be open. Events below 0 or from 5 on are dropped; 1 and 2 pass, have no
    // branch of their own, and still reach the steps at the end.
    if (!record || !map || room.IsNormalBattle() || record->event < 0 || record->event >= kEvents)
        return;
    if (record->event == kChosen)
    {
        // Clears the open choice on the map before the room takes over the result.
        map->ClearStrategicPosition();
        room.OnPositionChosen(record->team, record->slot);
    }
    else if (record->event == kChoosing)
    {
        map->SetCountdown(kTime);
        map->AskStrategicPosition();
    }
    else if (record->event == kChooses)
    {
        TellAll(NotifyText(kChoose).Get());
        map->AllowClosing();
    }
    // Done for whichever event got this far, and after OnPositionChosen, so it sees the object as
    // the choice left it. Only an object that exists and has the Main flag is shown on the map.
    if (const cltBFOBJUnit* const object = room.GetObject(record->team, record->slot);
        object && object->HasFlag(bf::Main))
        map->ShowChosenPosition(object->GetCentreCell());
    AskContinueWin(room);
}

// --- Out -------------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_QUIT)
{
    if (const auto quit = msg.Body<BFQuit>())
        FieldRoom().OnPlayerQuit(*quit);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_GIVEUP)
{
    constexpr int32_t kGaveUp = 1369;
    const auto record = msg.Body<BFGiveUp>();
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // Only a surrender in the own team is told; that of another team passes without a word.
    if (record && record->team == room.GetOwnTeam())
        TellAll(
            NotifyText(kGaveUp).With(u"user", record->name, u"map", GetText_Map(room.GetRoomDef().nameText)), kLineRed);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_REBIRTH)
{
    constexpr int32_t kText = 5261;
    const auto record = msg.Body<BFRebirth>();
    if (!record)
        return;
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    // The count is stored for whichever team it concerns, narrowed to 16 bits, but the status line
    // appears for the own team alone.
    room.GetPlayers().SetRebirth(record->team, int16_t(record->count));
    if (record->team == room.GetOwnTeam())
        GetTextMotion().SetStatusLine(InterfaceText(kText).With(u"$NUM", int32_t(record->count)).c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_CLOSEWAITTIME)
{
    if (const auto winner = msg.Body<uint8_t>())
        FieldRoom().ShowBattleResult(*winner);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_SCOREINFO)
{
    const auto score = msg.Body<BFScore>();
    // In a battle that is not a normal one the reward below goes to this same dialog, so score and
    // reward arrive separately and make up one board.
    if (auto* const board = score ? OpenHidden<CFBattleFieldScoreBoardDlg>() : nullptr)
        board->SetScoreInfo(*score);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_GETITEMLIST)
{
    const auto reward = msg.Body<BFReward>();
    cltCharClient* const own = FindOwnChar();
    // In a team league no reward board is made, and the automatic movement is left alone, too.
    if (!reward || !own || FieldRoom().IsTeamLeague())
        return;
    if (!reward->won)
        own->CancelAutoMove();
    // The two dialogs are unrelated pointer types to the conditional, so one is cast to their
    // common RewardBoard base and the other converts to it by itself.
    RewardBoard* const board = FieldRoom().IsNormalBattle()
                                   ? static_cast<RewardBoard*>(OpenHidden<CFBattleFieldNormalScoreBoardDlg>())
                                   : OpenHidden<CFBattleFieldScoreBoardDlg>();
    if (board)
        board->SetRewardInfo(*reward);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_ALLCHARINFO)
{
    const auto report = msg.Body<BFCharReport>();
    // A report on a character that is not among the fighters is dropped before the list is opened.
    if (report && FieldFighters().IsValidChar(report->character))
        if (auto* const list = OpenHidden<CFBattleFieldAllCharInfoDlg>())
            list->SetReport(*report);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_FAMEPOINT)
{
    // Kept before the dialog is refreshed, so that whatever reads the points during the refresh
    // finds the new message.
    KeepMsg(msg); // GetFamePoints reads it
    RefreshDialog<CFPersonalInfoDlg>();
}
