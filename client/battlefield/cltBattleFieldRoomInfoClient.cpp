// From the road onto the battlefield and back.
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"

#include "base/NProfiler.h"
#include "core/WindowIds.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerActionSkipDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/BFFireMap.h"
#include "game/battlefield/BFMapMagic.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/world/cltMapManager.h"
#include "present/CNLoading.h"
#include "present/CNScreenTexture.h"
#include "present/NCameraControl.h"
#include "present/cltSoundInfoManager.h"
#include "present/cltTextAniManager.h"
#include "present/cltTextMotion.h"
#include "ui/cltDUIManager.h"

#include <numbers>

static constexpr float kDegree = std::numbers::pi_v<float> / 180;

// These three helpers last as long as the room object and are emptied by ResetRoom, while the cell
// map and the triggers are made anew at each join.
cltBattleFieldRoomInfoClient::cltBattleFieldRoomInfoClient()
    : fires(std::make_unique<BFFireMap>()), mapMagic(std::make_unique<BFMapMagic>(*this)),
      workshop(std::make_unique<BFWorkshop>(*this))
{
    chars.SetRoom(this);
}

// Cleared in the body, while the other members still exist; they are destroyed only after it.
cltBattleFieldRoomInfoClient::~cltBattleFieldRoomInfoClient() { chars.ClearBattleField(); }

std::unique_ptr<cltBFOBJUnit> cltBattleFieldRoomInfoClient::MakeObject() const
{
    return std::make_unique<cltBFOBJUnitClient>();
}

cltBFTriggerManagerClient* cltBattleFieldRoomInfoClient::GetTriggers() const
{
    // The cast holds because JoinRoom fills triggers with this type. The result is null before a
    // join and after ResetRoom.
    return static_cast<cltBFTriggerManagerClient*>(triggers.get());
}

// Reads def, so SetRoomDef has to come first.
bool cltBattleFieldRoomInfoClient::SetTeamCount(int32_t count)
{
    if (!cltBattleFieldRoomInfoCommon::SetTeamCount(count))
        return false;
    int32_t members = bf::kMembers;
    // The first byte is a lower bound, the second is added on top of the limit. With 8 players, 2
    // mercenaries each and bytes 10 and 5, that is 8 * 3 = 24, at least 10, plus 5 = 29, provided
    // bf::kMembers allows 24.
    if (def.kind == bf::Raid || def.kind == bf::One)
        members = std::max(std::min(def.players * (def.mercenaries + 1), bf::kMembers), int32_t(def.memberBytes[0])) +
                  def.memberBytes[1];
    chars.SetCapacity(count, def.kind, members);
    return true;
}

const BFApplyInfo* cltBattleFieldRoomInfoClient::GetStatus(int32_t team) const
{
    // The array may have more places than there are teams; those beyond the present count give
    // null.
    return team >= 0 && team < GetTeamCount() ? &status[size_t(team)] : nullptr;
}

// Brings everything back to "outside". The remembered room and the last camera view are not
// cleared here, as they are meant to outlast a battle.
void cltBattleFieldRoomInfoClient::ResetRoom()
{
    Init();
    chars.ClearBattleField();
    fires->Clear();
    mapMagic->Clear();
    workshop->Reset();
    triggers.reset();
    messages.clear();
    messageBytes = 0;
    phase = kOutside;
    joining = readySent = running = false;
    countdown = countdownStart = roomTime = roomTimeStart = warned = started = 0;
    // 0 is a real picture in messageFrame, so -1 stands for none.
    countdownAnimation = messageFrame = -1;
    status.fill({});
    pendingObjects.reset();
    reportedObjects.clear();
    resources = 0;
    trapInWork.reset();
    trapBuilder = -1;
    observerPlaced = cameraTurned = false;
    pclClient->SetObserver(false);
}

void cltBattleFieldRoomInfoClient::Open(const BFOpen& open)
{
    if (open.room != roomId) // they show the other room
        for (const WindowId dialog : { CFBattleFieldPopUpDlg::kId, CFBattleFieldEntryDlg::kId })
            pclClient->CloseDialog(dialog);
    // The newly opened room replaces the remembered copy, which TakeUpLeftRoom would otherwise
    // bring back later.
    if (left && left->room == open.room)
        left.reset();
    SetRoomDef(open.def);
    SetTeamCount(open.teams);
    ResetRoom();
    // Set after ResetRoom, so the reset cannot touch them.
    roomId = open.room;
    ownTeam = open.ownTeam;
    auto* const menu = def.flags & BFRoomDef::kNoMenu ? nullptr : pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>();
    if (menu && HasMapWindow())
    {
        menu->SetMenuNotify(kLeftBattlefieldButton, true);
        menu->RunButtonStep(kLeftBattlefieldButton, true); // with its panel
    }
}

// Before the field has loaded: the server may ask at once where the team begins.
static void OpenMainMap(const cltBattleFieldRoomInfoClient& room)
{
    // Needs the cell map for its size, so JoinRoom calls it only after that has been set up.
    auto* const map = room.HasMapWindow() && room.GetRoomDef().hasMainMap
                          ? pclClient->GetOrOpenDialog<CFBattleFieldMainMapDlg>()
                          : nullptr;
    if (!map)
        return;
    map->LoadMap(room.GetRoomDef(), { room.GetCellMap()->GetWidth(), room.GetCellMap()->GetHeight() });
    map->Show();
}

bool cltBattleFieldRoomInfoClient::JoinRoom(const BFJoin& join)
{
    constexpr int32_t kEndless = 7777, kRebirths = 5261;
    // Reset, then definition, then team count: the count works from the definition. A failure here
    // leaves the phase at kOutside with joining false, so Action starts nothing.
    ResetRoom();
    if (!SetRoomDef(join.def) || !SetTeamCount(join.def.teams))
        return false;
    roomId = join.room;
    ownTeam = join.ownTeam;
    running = join.running;
    // Copies as many values as the room's own arrays hold; the message must carry at least that
    // many.
    std::copy_n(join.settings, settings.size(), settings.begin());
    std::copy_n(join.turnLimits, turnLimits.size(), turnLimits.begin());
    for (int32_t team = 0; team < GetTeamCount(); team++)
        players.SetRebirth(team, def.rebirths[team]);

    if (!pclClient->GetLoading().IsShown())
        pclClient->GetLoading().ShowLoadingScreen(1);
    {
        // The battlefield is the current world only for this block. EnterBattle makes the lasting
        // change.
        const WorldScope scope(kBattlefieldWorld);
        cltMapManager& maps = pclLogic->GetMapManager();
        maps.EnsureMapLoaded(def.map, kBattlefieldWorld);
        const NWorldManager* const world = GetCurrentWorldManager();
        // A missing world and an empty one both give a size of zero, which counts as a failed
        // load.
        const CellKey size = world ? world->MapSizeInPathCells() : CellKey();
        if (!maps.GetMap(def.map) || size == CellKey())
        {
            ResetRoom(); // he is nowhere
            return false;
        }
        cellMap = std::make_unique<cltBFMapIDManager>();
        cellMap->Setup(GetTeamCount(), def.map, size.x, size.y, this);
        // Loaded before it is handed over, so GetTriggers never gives a half-filled course.
        // Without a trigger file it is there but empty.
        auto course = std::make_unique<cltBFTriggerManagerClient>(*this);
        if (def.triggerFile > 0)
            course->LoadTriggerFile(def.triggerFile);
        triggers = std::move(course);
    }
    // With kEndless there is no number worth showing. The team is tested first because it is used
    // as an index.
    if (ownTeam < GetTeamCount() && players.GetRebirth(ownTeam) != kEndless)
        pclClient->GetTextMotion().SetStatusLine(
            InterfaceText(kRebirths).With(u"$NUM", int32_t(players.GetRebirth(ownTeam))).c_str());
    // Asked for only now, when the cell map on which objects are placed exists.
    pclClient->SendMsg(cltMsg(kRequestBFTotalObject, BFNumber()));
    if (cltCharClient* const own = FindOwnChar())
        own->BeginWalk({ .far = own->GetAutoMove() }); // he goes on afterwards, unless he has lost
    pclClient->EnterStage(Stage::Battlefield);         // a house or an arena ends in its own world
    pclClient->SetObserver(join.observer);
    pclClient->GetTextAni().StopAll(); // the rain over the field may begin at once
    OpenMainMap(*this);
    // Comes last: Action takes this as the sign to start entering, and every failure above returns
    // before it.
    joining = true;
    return true;
}

// --- Frames ----------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::Action()
{
    PROFILE("cltBattleFieldRoomInfoClient::Action");
    // Works on every other call: 0, 2, 4 and so on. Everything below, including the time warning,
    // runs at half the rate.
    if (frame++ % 2)
        return;
    // One phase for each working pass. After a join the first pass sets kJoined, the second holds
    // the opening banner, the third enters the battle and the fourth runs FightOn.
    switch (phase)
    {
        case kOutside:
            if (std::exchange(joining, false))
                phase = kJoined;
            break;
        case kJoined: BeginEntering(); break;
        case kEntering: EnterBattle(); break;
        case kInBattle:
            FightOn();
            // Looked up after FightOn, so messages taken there already count.
            if (const cltCharClient* const own = FindOwnChar(); own && own->GetBattlefieldIndex() >= 0)
            {
                const WorldScope scope(kBattlefieldWorld);
                chars.Action();
            }
            break;
        case kLeaving: LeaveBattle(); break;
    }
    // The member is emptied before the list is applied, so a list set meanwhile would not be lost.
    // The temporary keeps the old one alive until the call ends.
    if (pendingObjects)
        ApplyObjectList(*std::exchange(pendingObjects, nullptr));
    // The phase is asked again because the switch above may just have changed it; entering the
    // battle already counts.
    if (phase == kInBattle && HasMapWindow() && triggers)
        triggers->Action();
    WarnOfTime();
}

void cltBattleFieldRoomInfoClient::BeginEntering()
{
    phase = kEntering;
    // A negative number means no opening banner, and FightOn then reports ready at its first pass.
    beginAnimation = IsNormalBattle() ? cltTextAniManager::DrawBattleBegin() : def.beginAnimation;
    if (beginAnimation >= 0)
        pclClient->GetTextAni().HoldAni(beginAnimation);
}

void cltBattleFieldRoomInfoClient::EnterBattle()
{
    phase = kInBattle;
    // FightOn measures from here how long the opening banner has been running.
    enterClock = pclLogic->GetClock();
    readySent = false;
    autoBattle = pclClient->IsAutoBattle();
    // From here on the battlefield stays the current world, until LeaveBattle returns to the road.
    SetCurrentWorld(kBattlefieldWorld);
    if (auto* const room = IsNormalBattle() ? nullptr : pclClient->GetDialog<CFBattleFieldPopUpDlg>())
        room->Hide(); // until the menu's button brings it
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->ShowOfferedOnly(MenuMode::Battlefield,
            { kBootyButton, kFriendsButton, kLettersButton, kBuffsButton, kServerFightButton, kTeamLeagueButton });
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->ShowOfferedOnly(MenuMode::Battlefield,
            { kLeftPartyButton, kLeftRaidStatusButton, kLeftBattlefieldButton, kLeftRiderButton, kLeftMapBuffButton });
    OpenBattleDialogs();
    GetClientConfig().ApplyCameraMode(cltClientConfig::kBattlefieldCamera);
    // Bullets and smoke from the road must not go on over the field.
    pclLogic->GetBulletManager().ClearBullets();
    pclLogic->GetSmokeManager().RemoveAll();
    // After ApplyCameraMode, so the angles and distance set here are the ones that remain.
    PlaceCamera();
    if (const MapRecord* const map = pclLogic->GetMapManager().GetMapRecord(def.map))
        pclClient->PlayBackgroundMusic(def.map, map->battleMusicSet);
    // The middle of the map: 60 by 40 cells gives cell (30, 20).
    pclClient->GetBattleField().FocusCameraOnCell(cellMap->GetWidth() / 2, cellMap->GetHeight() / 2, false);
}

void cltBattleFieldRoomInfoClient::PlaceCamera()
{
    constexpr float kPitch = 50, kDistance = 25, kYaw = 320;
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    NCameraController* const camera = world ? &world->GetCamera() : nullptr;
    if (!camera)
        return;
    // The view to start from: 320 degrees is about 5.59 in radians. Kinds below NormalBattle
    // replace only the yaw, with the room's own; the others take the whole view saved by
    // LeaveBattle, if there is one.
    View view{ kYaw * kDegree, kPitch * kDegree, kDistance };
    if (def.kind < bf::NormalBattle)
        view.yaw = float(def.cameraYaw) * kDegree;
    else if (lastView)
        view = *lastView;
    camera->SetMode(NBaseCamera::kFreeMode); // towers do not push it
    camera->SetPitch(view.pitch);
    camera->SetYaw(view.yaw);
    camera->SetDistance(view.distance);
}

void cltBattleFieldRoomInfoClient::FightOn()
{
    PROFILE("cltBattleFieldRoomInfoClient::BFModeIng");
    cltTextAniManager& banners = pclClient->GetTextAni();
    constexpr uint32_t kLongestBegin = 10'000;
    // The server hears "ready" once, and only after the opening banner has ended. A banner still
    // running after 10,000 on the clock is stopped in one pass, and the next pass sends the
    // message.
    const bool begins = beginAnimation >= 0 && banners.IsPlaying(beginAnimation);
    if (begins && pclLogic->GetClock() - enterClock > kLongestBegin)
        banners.PlayAni(beginAnimation, false); // one that loops: the others wait
    else if (begins)
        banners.EndAni(beginAnimation);
    else if (!std::exchange(readySent, true))
        SendReady();
    RemoveQuitPlayers();
    TakeMessages();
    chars.ApplyUnkeyedInfos();
    ShowCountdown();
}

void cltBattleFieldRoomInfoClient::LeaveBattle()
{
    CloseBattleDialogs();
    // What is still waiting is applied while the fighters exist; ResetRoom below throws away the
    // rest.
    TakeMessages();
    chars.ApplyAllInfos();
    // Each fighter leaves the room properly before ResetRoom clears them all.
    chars.ForEach([](cltBFCharCommon& character) { character.ProcessRoomOut(); });
    pclClient->GetCameraControl().EndCameraWork(); // else it would go on over the road
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // Read before the camera goes back to follow mode, so the player's own view is kept for the
    // next normal battle.
    if (const NCameraController* const camera = IsNormalBattle() && world ? &world->GetCamera() : nullptr)
        lastView = { camera->GetYaw(), camera->GetPitch(), camera->GetDistance() };
    if (world)
        world->GetCamera().SetMode(NBaseCamera::kFollowMode);
    // Kept aside, as the map is still needed after the reset.
    const int32_t map = def.map;
    ResetRoom();
    pclLogic->GetMagicManager().ClearMagicObjects(); // what is still on its way would burst over the road
    pclLogic->GetBulletManager().ClearBullets();
    pclLogic->GetSmokeManager().RemoveAll();
    // Only after ResetRoom has cleared the fighters and the rest of the field; the world with its
    // terrain goes after that.
    cellMap.reset();
    if (world)
        world->UnloadWorld();
    // If the road uses the same map, it must stay loaded.
    if (cltMapManager& maps = pclLogic->GetMapManager(); maps.GetCurrentMapIndex() != map)
        maps.DestroyMap(map);
    // Before the camera mode, so that the setting meets the road's world and not the one just
    // unloaded.
    SetCurrentWorld(kFieldWorld);
    pclClient->LeaveStage(Stage::Battlefield);
    GetClientConfig().ApplyCameraMode(cltClientConfig::kFieldCamera);
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RestoreButtons(MenuMode::Battlefield);
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RestoreButtons(MenuMode::Battlefield);
    pclClient->GetSquadSelection().Select(0);
    pclClient->PlayBackgroundMusic(-1);
    pclClient->SetCursorKind(0);
}

void cltBattleFieldRoomInfoClient::LeaveRoom()
{
    // Copied first, because OnRoomClosed resets the room and also forgets a remembered one with
    // this number. Only afterwards can the copy be stored, and only if there was a room at all.
    const LeftRoom room{ roomId, ownTeam, GetTeamCount(), def, status, statusClock };
    OnRoomClosed(roomId);
    if (room.room >= 0)
        left = room;
}

// He may have fought elsewhere since.
void cltBattleFieldRoomInfoClient::TakeUpLeftRoom()
{
    // A room he is in now has priority; the remembered one then stays for later.
    if (!left || roomId >= 0)
        return;
    // Emptied as it is taken, so it is used only once.
    const LeftRoom room = *std::exchange(left, std::nullopt);
    SetRoomDef(room.def);
    SetTeamCount(room.teams);
    roomId = room.room;
    ownTeam = room.ownTeam;
    for (size_t team = 0; team < status.size(); team++)
        if (status[team].room != roomId) // nothing newer has come
        {
            status[team] = room.status[team];
            statusClock[team] = room.statusClock[team];
        }
}

// Tells whether he was in a battle, not whether that battle ended: if he fights in room 5 and room
// 3 closes, the battle goes on and the result is still true.
bool cltBattleFieldRoomInfoClient::OnRoomClosed(int32_t closedRoom)
{
    if (left && left->room == closedRoom)
        left.reset();
    const cltCharClient* const own = FindOwnChar();
    const bool inside = own && own->GetBattlefieldIndex() >= 0;
    if (inside && closedRoom == roomId)
    {
        // Leaves at once instead of waiting for the next Action; the phase is set first, so
        // whatever runs meanwhile sees that he is going.
        phase = kLeaving;
        LeaveBattle();
    }
    else if (!inside)
        CloseRoomDialogs();
    return inside;
}

// --- Windows ---------------------------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::OpenBattleDialogs() const
{
    ShowDialog(CFBattleFieldTimerDlg::kId);
    if (!pclClient->IsObserver()) // he has nobody there
        for (const WindowId dialog : { kBattleFieldStateInfoWindow, kBattleFieldMiniMapWindow })
            ShowDialog(dialog);
    // The gauge is of use only to a person who has a skill for it.
    if (FindOwnPerson() && FindOwnPerson()->GetGageSkills().HasSkill())
        ShowDialog<CFBattleGageDlg>();
    // The mission windows need at least one trigger group; the skip window below needs only a room
    // with missions.
    if (HasMissions() && triggers && !triggers->GetGroups().empty())
    {
        OpenHidden<CFBattleFieldTriggerMissionLineDlg>(); // the list fills it
        OpenHidden<CFBattleFieldTriggerMissionDlg>();
    }
    if (HasMissions())
        OpenHidden<CFBattleFieldTriggerActionSkipDlg>();
}

static void WithdrawMenuButton()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftBattlefieldButton, false);
}

// For a player who is not in the battle: windows, menu button and room state go together.
// CloseBattleDialogs leaves the state alone, because LeaveBattle still works with it.
void cltBattleFieldRoomInfoClient::CloseRoomDialogs()
{
    for (const WindowId dialog : { CFBattleFieldPopUpDlg::kId, kFieldContributionWindow, CFBattleFieldEntryDlg::kId })
        pclClient->CloseDialog(dialog);
    WithdrawMenuButton();
    ResetRoom();
}

// All but those of the reward board, which stays open.
static void StopBanners()
{
    cltTextAniManager& banners = pclClient->GetTextAni();
    // StopAll makes no exceptions, so the banners that are playing now are noted first and started
    // again afterwards.
    std::vector<int32_t> stay;
    for (const char16_t* const name : { u"TEXTANI_TBS_WIN", u"TEXTANI_TBS_LOSE" })
        if (const int32_t banner = cltTextAniManager::GetAniIndex(name); banner >= 0 && banners.IsPlaying(banner))
            stay.push_back(banner);
    banners.StopAll();
    for (const int32_t banner : stay)
        banners.PlayAni(banner, true);
}

void cltBattleFieldRoomInfoClient::CloseBattleDialogs() const
{
    pclClient->GetDUIManager().EndOf(Moment::FightOver); // as long as their fighters are there
    for (const WindowId dialog : { kBattleFieldApplyWindow, CFBattleFieldPopUpDlg::kId, kBattleFieldApplySolWindow,
             CFBattleFieldEntryDlg::kId, CFBFTeamLeagueSelectSolDlg::kId, CFBFTeamLeagueShowApplySolDlg::kId })
        pclClient->CloseDialog(dialog); // the room's, which stand there before the battle begins
    WithdrawMenuButton();
    if (CDialogInterface* const chat = pclClient->GetDialog(CFBattleFieldRaidRewardChatDlg::kId))
        chat->Hide();
    StopBanners();
}

// --- Pictures over the field -----------------------------------------------------------------------------------------

void cltBattleFieldRoomInfoClient::PlayCaption(int32_t order)
{
    constexpr int32_t kSound = 4751, kMainOrder = 53, kMakeOrder = 54, kMainPicture = 10, kMakePicture = 9;
    // These two orders have fixed pictures and need no row in the order table.
    if (order == kMainOrder || order == kMakeOrder)
        return pclClient->ShowOrderScreenFrame(order == kMainOrder ? kMainPicture : kMakePicture);
    const OrderRow* const row = pclLogic->GetOrderManager().GetOrder(order);
    cltTextAniManager& banners = pclClient->GetTextAni();
    if (!row)
        return;
    if (row->textAnimation < 0)
        return row->d >= 0 ? pclClient->ShowOrderScreenFrame(row->d) : void();
    // All gauge skills share one banner instead of the one in their row.
    const int32_t words = pclLogic->GetBattleGageSkillManager().IsGageSkill(row->magic)
                              ? cltTextAniManager::GetAniIndex(u"TEXTANI_BATTLEGAGESKILL")
                              : row->textAnimation;
    // While the banner is still playing, a repeated order adds neither a second start nor a second
    // sound.
    if (words < 0 || banners.IsPlaying(words))
        return;
    banners.PlayAni(words, true);
    pclClient->QueueEffectSound(kSound);
}

void cltBattleFieldRoomInfoClient::OnCharApply(int32_t team)
{
    constexpr int32_t kSound = 28;
    if (!IsNormalBattle())
        return;
    // 0 for the own team, 1 for another, which also sounds. A new call replaces the picture and
    // starts its time again.
    messageFrame = team == ownTeam ? 0 : 1;
    messageStart = pclLogic->GetClock();
    if (messageFrame == 1)
        pclClient->QueueEffectSound(kSound);
}

void cltBattleFieldRoomInfoClient::DrawBattleOverlays()
{
    constexpr uint32_t kTime = 2000;
    constexpr float kFrames = 3;
    // The picture stands for 2000 on the clock, then -1 ends the drawing until the next
    // OnCharApply.
    if (messageFrame >= 0 && pclLogic->GetClock() - messageStart >= kTime)
        messageFrame = -1;
    if (messageFrame < 0)
        return;
    // Loaded when first needed and kept for later messages.
    if (!messagePicture)
    {
        messagePicture = std::make_unique<CNScreenTexture>();
        messagePicture->CreateWithFile(Format("LANG/%s/NGImg/BattleMsg.dds", GetLanguageFolder()).c_str(), 0, 0);
    }
    // The file holds three pictures one above the other, so only a third of the height is shown:
    // 300 becomes 100.
    const int32_t width = messagePicture->GetTextureWidth(),
                  height = int32_t(float(messagePicture->GetTextureHeight()) / kFrames);
    messagePicture->SetSize(width, height);
    messagePicture->SetPosition((pclClient->GetScreenWidth() - width) / 2, (pclClient->GetScreenHeight() - height) / 2);
    // Picture 1 starts a third of the way down and covers one third of the texture.
    messagePicture->SetTextureCoords(0, float(messageFrame) / kFrames, 1, 1 / kFrames);
    messagePicture->Render();
}
