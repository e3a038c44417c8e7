// Characters come into view and leave it. When the one who comes is the player's own, he enters a map.
#include "client/Blossoms.h"
#include "client/CrashPolicy.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/FMapBuffEventDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/CFStatusBarDlg.h"
#include "dialogs/menu/CFToolBarDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/FrontScreens.h"
#include "game/PlayerNews.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClientConfig.h"
#include "game/common/CommonTexts.h"
#include "game/event/DailyBingoRecord.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltPointEventInfo.h"
#include "game/event/cltRAttendEventInfo.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/town/cltVillageInfo.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltSystemNPCInfo.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "net/records/Titles.h"
#include "net/records/Village.h"
#include "net/records/cltCharLoginInfo.h"
#include "platform/TextFile.h"
#include "present/CNLoading.h"
#include "present/NCameraControl.h"
#include "present/NCameraworkManager.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextMotion.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/cltDUIManager.h"

#include <cstring>

// --- Who is announced ---

// One of the player's quests waits on this kind: 17 and 68 are the conditions that name one.
bool cltClient::IsQuestTargetKind(int32_t kind, bool open)
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    if (!GetClientConfig().showQuestMonster || !progress)
        return false;
    cltCharClient* const self = FindOwnChar();
    const auto wants = [&](int32_t quest, const cltQuestStepInfo& step)
    {
        for (int32_t i = 0; const QuestClearCondition* const condition = step.GetCondition(i); ++i)
            if ((condition->kind == 17 || condition->kind == 68) && condition->value == kind &&
                !(open && self && self->IsQuestConditionMet(quest, i)))
                return true;
        return false;
    };
    if (progress->IsQuestUnderWay(0) && wants(0, progress->GetSpecialQuest())) // an order of the village or the guild
        return true;
    for (int32_t quest = 1; quest < cltQuestManagerOld::kQuests; ++quest)
    {
        if (!progress->IsQuestUnderWay(quest))
            continue;
        const cltQuestRecord& record = *GetQuestManager().GetQuestInfo(quest);
        for (int32_t slot = 0; slot < cltQuestRecord::kSteps; ++slot)
        {
            const cltQuestStepInfo* const step = record.GetStepInfo(slot);
            if (step && progress->IsCurrentStep(record.GetStep(slot)) && wants(quest, *step))
                return true;
        }
    }
    return false;
}

// Hidden characters are seen by the higher game masters alone.
static bool MaySee(const cltCharLoginInfo& info)
{
    constexpr int32_t seesHidden = 101;
    if (pclClient->IsClientCharUnique(info.charId) || !(info.Status<cltCharStatus>().Test(CharState::HiddenState)))
        return true;
    const cltCharClient* const self = FindOwnChar();
    return self && self->GetGmLevel() >= seesHidden;
}

static void Announce(cltCharLoginInfo info)
{
    if (!MaySee(info))
        return;
    if (cltCharManager::IsNpc(info.charId))
        info.questMark = pclClient->IsQuestTargetKind(info.kind, true);
    pclClient->QueueReservedChar(info);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LOGINMANY)
{
    for (const cltCharLoginInfo info : msg.Records<cltCharLoginInfo>(0))
        Announce(info);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LOGOUT)
{
    const auto charId = msg.Body<int32_t>();
    cltCharManager& characters = GetCharManager();
    if (!charId || !*charId)
        return;
    const CharSlot slot = characters.GetSlotById({ *charId });
    if (slot != kOwnSlot)
        GetBattleManager().GetRoom(0)->RemoveParticipant({ *charId }); // while his figures still know him
    if (slot != kOwnSlot && characters.IsCharSlotUsed(slot))
        characters.DeleteChar(slot);
    RemoveReservedChar({ *charId });
    GetBattleManager().ClearDeferredPerson({ *charId });
}

// The player chooses again.
static void RefuseEntry(TextId why)
{
    if (auto* const heroes = pclClient->IsGameEntered() ? nullptr : pclClient->GetDialog<CFSelectCharDlg>())
    {
        pclClient->SetGameState(kStateCharChoice);
        if (!heroes->IsVisible())
            heroes->Open(true);
    }
    ShowNotice(MessageBoxText(590), why);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FAILED_ONETIMEKEY) { RefuseEntry(MessageBoxText(643)); }
ON_GAMEMSG(GAMEMSG_RESPONSE_FAILED_LIMITLOGINCOUNT) { RefuseEntry(MessageBoxText(933)); }
ON_GAMEMSG(GAMEMSG_RESPONSE_FAILED_DIFFIPADDRESS) { RefuseEntry(MessageBoxText(1050)); }

// --- The own character enters a map ---

static void Ask(uint16_t type) { pclClient->SendMsg(cltMsg(type)); }

static void AskWithByte(uint16_t type) { pclClient->SendMsg(cltMsg(type, 1)); }

// All that stood on the old map goes. False: the new one could not be loaded, which the map manager has said.
static bool ChangeMap(const cltCharLoginInfo& self)
{
    cltMapManager& maps = pclClient->GetMapManager();
    pclClient->GetCharManager().DeleteAllChars();
    if (maps.GetCurrentMapIndex() == self.map && maps.GetCurrentMap())
        return true; // what a village has lost since is taken down when the server tells what it has
    if (cltVillageInfo* const village = pclClient->GetVillageManager().GetVillageInfo(maps.GetMapVillage(self.map)))
        village->ResetEntries();
    maps.DestroyAllMaps();
    const bool loaded = maps.LoadMapByIndex(pclClient, self.map, self.mapType);
    maps.SetCurrentMap(self.map);
    if (auto* const world = pclClient->GetDialog<CFWorldMapDlg>(); world && world->IsVisible())
        world->ShowCurrentRegion();
    return loaded;
}

static void AskAboutMap(int32_t map)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    switch (maps.GetAccessKind(map))
    {
        case kAccessGuild:
        case kAccessNation: Ask(GAMEMSG_REQUEST_GUILDINDUN_GETTIME); break;
        case kAccessPerson:
        case kAccessRaidGroup:
        case kAccessMaxLevel: Ask(GAMEMSG_REQUEST_INDUNGETTIME); break;
        default: break;
    }
    if (maps.HasWaves(map))
        Ask(GAMEMSG_REQUEST_NEXTMONINFO);
    if (const int32_t village = maps.GetLoadedMapVillage(map); village > 0)
        pclClient->SendMsg(cltMsg(kRequestVillageStruct, VillageNumber{ village }));
    if (maps.IsColosseumMap(map))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_MAPSTRUCT, sizeof map, &map));
}

// Where the time is short the player sees how much is left. The server's own answer to the questions above goes before.
static void ShowStayTime(int32_t map)
{
    constexpr uint32_t second = 1000;
    const int32_t seconds = pclClient->GetMapManager().GetStayTime(map);
    pclClient->GetMessage().SetCountdown(0, uint32_t(std::max(seconds, 0)) * second);
}

// What frames the game on the screen; it stays from map to map.
static void ShowGameWindows()
{
    for (const WindowId dialog :
        { CFToolBarDlg::kId, CFStatusBarDlg::kId, CFChatDlg::kId, CFShortCutMenuDlg::kId, CFShortCutLeftMenuDlg::kId })
        ShowDialog(dialog);
    OpenHidden<CFQuestConditionDlg>(); // it shows itself
    if (auto* const bar = pclClient->GetDialog<CFToolBarDlg>())
        bar->SetServerName(std::u16string(pclClient->GetLoginMgr().GetChosenWorld().name).c_str());
    pclClient->GetPrivateChats().RequestRejectList(); // from the first line on
    MarkMenu({ kMenuOpenButton, kFriendsButton, kMallButton, kWarpButton, kBuffsButton, kEventNoticeButton,
        kLevelPassButton, kHuntRewardButton });
    if (!pclClient->HasServerAttribute(kServerSeveralServers))
    {
        const int32_t all = 1;
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_UPDATEALLQUIZROOMLIST, sizeof all, &all));
    }
    pclClient->SendMsg(cltMsg(BuffsRequest::kType, BuffsRequest())); // which blessings still work
    if (AreQuizzesHeld())
        if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
            menu->SetMenuNotify(kLeftQuizButton, true);
}

static void PlayMapMusic(int32_t map)
{
    if (!pclClient->GetGMEvents().PlayMusicAgain())
        pclClient->PlayBackgroundMusic(map);
    constexpr int16_t arrival = 50;
    pclClient->QueueEffectSound(arrival);
}

static void SetMapLook(int32_t map)
{
    pclClient->GetScreenTexture().HideAll(); // also the last of the front's
    if (NWorldManager* const world = GetCurrentWorldManager())
        world->GetAtmospheres().ChangeAtmosphere(pclClient->GetMapManager().GetAtmosphere(map), 0);
    GetClientConfig().ApplyCameraMode(cltClientConfig::kFieldCamera);
    pclClient->GetCameraWork().Reset(NCameraworkManager::kCameraLocked);
    ShowBlossoms();
}

// Who plays an event does so in a crowd: water and shadows are drawn plainly there, whatever he has chosen.
static void SetWaterAndShadows()
{
    constexpr int32_t reflecting = 3, takesPart = 2;
    cltCharClient* const self = FindOwnChar();
    const bool isCrowded = self && self->GetEventContents().type > 0 && self->GetEventContents().part >= takesPart;
    cltClientConfig& config = GetClientConfig();
    const bool isSlow = config.currentGraphicLevel < std::min(config.graphicLevel, reflecting); // for the moment
    config.SetWaterReflect(config.waterReflect && !isCrowded && !isSlow, false);
    config.SetShadow(config.showShadow && !isCrowded, false);
}

static void ShowAreaName(int32_t map)
{
    constexpr int32_t noGuild = -1;
    char16_t title[100];
    if (pclClient->GetMapManager().MakeMapTitle(map, title, false, false))
        pclClient->GetTextMotion().SetVillageGuild(title, noGuild);
}

static void AskAboutEvents()
{
    Ask(GAMEMSG_REQUEST_ISSTARTEVENT);
    AskWithByte(GAMEMSG_REQUEST_GME_CURRENTSTATE);
    pclClient->GetAttendEvent().RequestInfo();
    pclClient->GetMonthlyAttend().Request();
    RequestPointEventInfo();
    pclClient->GetDailyBingo().RequestInfo();
}

// Those that spoke of the old map, and those that the new one brings.
static void ChangeMapDialogs(int32_t map)
{
    pclClient->GetDUIManager().EndOf(Moment::Map);
    if (auto* const box = pclClient->GetDialog<CFPandoraBoxDlg>())
        box->CloseBox();
    MarkMenu({ kVillageButton, kColosseumButton }, false); // the new map's buildings offer them anew
    if (auto* const chat = pclClient->GetDialog<CFChatDlg>())
        chat->SetContinentMap(map);
    ShowDialog(CFAutoTradeItemDlg::kId);
    if (CDialogInterface* const buffs = pclClient->GetOrOpenDialog(FMapBuffEventDlg::kId))
        buffs->Refresh();
}

static CharCommand MapChange(int32_t map, int32_t oldMap)
{
    const int32_t maps[] = { map, oldMap };
    CharCommand command{ .type = 23, .size = 12 };
    std::memcpy(command.body, maps, sizeof maps);
    return command;
}

// He may be taken out of a fight, a battlefield or a house before anybody says that it is over. What it has brought him
// he keeps.
static void ComeBackToTheRoad()
{
    pclClient->GetBattleManager().Abandon(); // also one that was only announced
    pclClient->GetEventTournaments().LeaveMatches();
    if (pclClient->IsInWorld())
        pclClient->EnterStage(Stage::Road);
    // The view that a talk, or a flight over this map, has kept is of no use on the next one.
    if (cltScreenEffect& talks = pclClient->GetScreenEffect(); talks.IsNpcTalkMode())
        talks.CloseNpcTalkDialogs();
    pclClient->GetCameraControl().RestoreCamera();
}

void cltClient::EnterMap(const cltCharLoginInfo& self)
{
    if (!FindKindInfo(self.kind)) // the server knows newer sorts of heroes than this installation
    {
        ReturnToFront(kLoginScreen);
        ShowNotifyMsg(texts::Notice.Get(), Format(u"LoadFail CharKind %d", self.kind).c_str());
        return;
    }
    Ask(GAMEMSG_REQUEST_LEVELUPTABLE);
    Ask(GAMEMSG_REQUEST_SOCKET_OPTION_INFO);
    if (!GetLoading().IsShown())
        GetLoading().ShowLoadingScreen(1);
    GetSmokeManager().RemoveAll();
    GetBulletManager().ClearBullets();
    GetMagicManager().ClearMagicObjects();

    const int32_t oldMap = GetMapManager().GetCurrentMapIndex();
    ComeBackToTheRoad();
    if (IsGameEntered())
        KeepHero(self);
    EndOf(LivesFor::Place);
    if (!ChangeMap(self))
        return ReturnToFront(kLoginScreen); // to a screen that can be used
    SetCharReservedChar(kReservedOwn);
    GetSystemNPCInfo().Load(true); // what he may take on

    if (IsMinimapPending())
        ShowDialog(CFMiniMapDlg::kId);
    if (!IsGameEntered())
        ShowGameWindows();
    if (auto* const goals = GetDialog<CFQuestConditionDlg>())
        goals->RequestGuidelineRedraw(); // the way goes on from the gate
    ChangeMapDialogs(self.map);
    PlayMapMusic(self.map);
    SetMapLook(self.map);
    SetWaterAndShadows();
    ShowAreaName(self.map);
    if (cltCharClient* const character = FindOwnChar())
    {
        constexpr int32_t villageVisited = 8;
        character->SetGmLevel(GetAuthority());
        character->QueueCommand(MapChange(self.map, oldMap));
        if (GetMapManager().GetLoadedMapVillage(self.map) > 0)
            character->ReportQuestCondition(villageVisited, 0, 0);
    }
    WriteLoginDiagFile(oldMap, self.map, self.x, self.y);
    RenewCrashFacts();
    ShowStayTime(self.map);
    AskAboutMap(self.map);
    AskAboutEvents();
    GetCutScenes().OnEnterMap(self.map);
    GetLiteCutScenes().OnEnterMap(self.map);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LOGIN)
{
    const auto info = msg.Body<cltCharLoginInfo>();
    if (!info)
        return;
    const bool own = IsClientCharUnique(info->charId);
    if (own)
    {
        CloseDialog(CFExitConfirmDlg::kId);
        ClearReservedChars();
    }
    Announce(*info);
    if (own)
        EnterMap(*info);
}

// For support: where this client last entered. The account is not named.
void cltClient::WriteLoginDiagFile(int32_t oldMap, int32_t newMap, int32_t x, int32_t y)
{
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    platform::TextFile file;
    if (person)
        file = platform::TextFile(u"./config/pd.dat", platform::TextMode::Write);
    if (!file.IsOpen())
        return;
    const SysTime& now = GetServerTime();
    file.Print(
        u"%d\n%d %d %d %d %d\n", person->GetPersonId().value, oldMap, newMap, x, y, self->GetCurrentOrder().kind);
    file.Print(u"%6s\n%d\n%9s\n%d\n", u"", GetLoginMgr().GetChosenWorld().number, u"", self->GetGmLevel());
    file.Print(u"%d %d\n", GetOwnServer(), GetServiceArea());
    file.Print(u"%d-%d-%d %d:%d\n", now.year, now.month, now.day, now.hour, now.minute);
}
