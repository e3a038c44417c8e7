// The course of a battlefield with missions: what they have come to, who speaks, where the camera looks.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "dialogs/battlefield/CFBattleFieldTimerDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerActionSkipDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkDlg.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkPopUpDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFTriggerItem.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"
#include "present/NCameraControl.h"

// One move of the camera at a time: a new one takes the old one's place.
static NCameraControl& BeginCameraWork()
{
    NCameraControl& camera = pclClient->GetCameraControl();
    // Running work is ended first. The caller starts its own on the camera it gets back, so this
    // should be called only once the new target is certain.
    if (camera.IsRunning())
        camera.EndCameraWork();
    return camera;
}

// Gives the first fighter of this kind in the order of ForEach, or null if there is none. ForEach
// visits all of them, so the test for found keeps a later one from replacing the first. The cast
// is not checked and relies on the fighters being client characters.
static cltBFCharClient* FindFighterOfKind(int32_t kind)
{
    cltBFCharClient* found = nullptr;
    FieldFighters().ForEach(
        [&](cltBFCharCommon& character)
        {
            if (!found && character.GetKind() == kind)
                found = &static_cast<cltBFCharClient&>(character);
        });
    return found;
}

// The first value names the area. Without a mode the next two values go to a plain move; with one,
// four values go to the area view. The triggers are used untested here, because the message
// handler has already returned if there are none.
static void MoveCameraToArea(const BFTriggerAction& action, int32_t mode = 0) // 0: it only goes there
{
    const BFTriggerArea* const area = pclClient->GetBattleField().GetTriggers()->FindArea(action.values[0]);
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // If the area or the world is missing, nothing happens, and a camera move that is under way
    // goes on, since it is ended only further down.
    if (!area || !world)
        return;
    const NiPoint3 place = world->GetTerrain().GetCellCenterPosition({ area->GetCentre().x, area->GetCentre().y });
    if (mode)
        BeginCameraWork().StartAreaView(
            place, mode, float(action.values[1]), float(action.values[2]), action.values[3], action.values[4]);
    else
        BeginCameraWork().StartTargetMove(place.x, place.y, place.z, action.values[1], action.values[2]);
}

// The first value is a kind of fighter, not a character id. If no such fighter is on the field,
// the running camera work is not disturbed.
static void MoveCameraToFighter(const BFTriggerAction& action, int32_t mode)
{
    if (const cltBFCharClient* const fighter = FindFighterOfKind(action.values[0]))
        BeginCameraWork().StartOrbit(fighter->GetHandle(), mode, action.values[1], action.values[2]);
}

// The number in which is added to the window id, so 0 and 1 are two pop-ups that can stand at the
// same time. One that does not speak still shows its speaker, but with empty text and text number
// 0.
static void ShowTalkPopUp(
    int32_t which, const BFTriggerAction& action, int32_t speaker, bool speaks = true, bool inShade = false)
{
    // Opened by number, so the type has to be checked by the cast. A dialog that could not be
    // opened and one of another type both end as null.
    auto* const talk = dynamic_cast<CFBattleFieldTriggerMissionTalkPopUpDlg*>(
        pclClient->GetOrOpenDialog(CFBattleFieldTriggerMissionTalkPopUpDlg::kId + which));
    if (talk)
        talk->ShowTalkPopUp(speaks ? GetText_TBSMission(action.values[0]) : u"", uint32_t(action.values[2]), speaker,
            speaks ? action.values[0] : 0, inShade);
}

// Carries out one action of the mission script. What the values mean depends on the action: an
// area, a kind of fighter, a text or a point. The triggers must exist, as they are dereferenced
// before the action is even looked at.
static void RunAction(const BFTriggerAction& action)
{
    enum Action
    {
        kPause = 1,
        kResume = 2,
        kTalk = 8,
        kTalkPopUp = 9,
        kCameraToFighter = 14,
        kCameraFromFighter = 15,
        kRemoveFighters = 21,
        kFollow = 23,
        kShake = 26,
        kCameraToAreaNear = 27,
        kCameraToAreaFar = 28,
        kTwoTalks = 30,
        kMapPoint = 38,
        kSkipOn = 41,
        kSkipOff = 42,
    };
    enum Orbit
    {
        kNearer = 12,
        kFarther = 13,
    };
    constexpr int32_t kFogRadius = 10;
    constexpr uint32_t kForEver = 216'000'000;
    cltBattleFieldManagerClient& field = pclClient->GetBattleField();
    cltBFTriggerManagerClient& triggers = *field.GetTriggers();
    const int32_t first = action.values[0], second = action.values[1];
    // Only the lowest byte counts: 256 gives false, 257 gives true.
    const bool flag = second & 0xFF;
    switch (action.action)
    {
        case kPause:
        case kResume:
            if (auto* const timer = pclClient->GetDialog<CFBattleFieldTimerDlg>())
                action.action == kPause ? timer->Hide() : timer->Show();
            break;
        case kTalk:
            if (auto* const talk = pclClient->GetOrOpenDialog<CFBattleFieldTriggerMissionTalkDlg>())
                talk->ShowTalk(GetText_TBSMission(first), uint32_t(action.values[2]), second & 0xFF);
            break;
        // The flag serves as the number of the pop-up here, so false takes window 0 and true
        // window 1.
        case kTalkPopUp: ShowTalkPopUp(flag, action, action.values[3]); break;
        case kTwoTalks:
            // Both pop-ups get the same action but different speakers, from the fourth and fifth
            // value. With the flag false the first one has the text and the second stays silent,
            // with it true the other way round. Exactly one of them is in shade, independently of
            // who speaks.
            ShowTalkPopUp(0, action, action.values[3], !flag, action.isFirstInShade);
            ShowTalkPopUp(1, action, action.values[4], flag, !action.isFirstInShade);
            break;
        case kBFDeleteFog: triggers.RevealArea(first, kFogRadius); break;
        case kBFCreateFog: triggers.CoverArea(first); break;
        case kBFCameraMove: MoveCameraToArea(action); break;
        case kCameraToAreaNear: MoveCameraToArea(action, kNearer); break;
        case kCameraToAreaFar: MoveCameraToArea(action, kFarther); break;
        case kCameraToFighter: MoveCameraToFighter(action, kNearer); break;
        case kCameraFromFighter: MoveCameraToFighter(action, kFarther); break;
        case kFollow:
            if (const cltBFCharClient* const fighter = FindFighterOfKind(first))
                FieldFighters().FocusCameraOnChar(fighter->GetCharId());
            break;
        case kShake:
            // The first value is translated: 1 stays 1, 2 becomes 0, and anything else becomes 2.
            // The second goes along as a float.
            if (const NWorldManager* const world = GetWorldManager(kBattlefieldWorld))
                world->GetCamera().StartShake(first == 1 ? 1 : first == 2 ? 0 : 2, float(second));
            break;
        case kRemoveFighters:
            // Searches anew after each removal, because the fighter found before is no longer
            // there to go on from. It ends when none of this kind is left, so DeleteChar has to
            // take the fighter out of what ForEach visits.
            while (const cltBFCharClient* const fighter = FindFighterOfKind(first))
                FieldFighters().DeleteChar(fighter->GetCharId());
            break;
        case kMapPoint:
            // In a normal battle the map is not even looked up. Elsewhere the lowest byte of the
            // third value decides: set, the point gets 0 as its time, otherwise the very long one.
            if (auto* const map =
                    FieldRoom().IsNormalBattle() ? nullptr : pclClient->GetDialog<CFBattleFieldMainMapDlg>())
                map->ShowEventPoint({ first, second }, action.values[2] & 0xFF ? 0 : kForEver);
            break;
        case kBFUnitPoint:
            // The flag takes the marks away from units of this kind; without it they are set with
            // the named effect.
            if (flag)
                triggers.UnmarkUnitsOfKind(first);
            else
                triggers.MarkUnitsOfKind(first, GetEffectIndex(u"EFT_BF_EVENT_POINT_BOSS"));
            break;
        case kSkipOn: ShowDialog(CFBattleFieldTriggerActionSkipDlg::kId); break;
        case kSkipOff:
            if (auto* const skip = pclClient->GetDialog<CFBattleFieldTriggerActionSkipDlg>())
                skip->Hide();
            break;
        default: break;
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_TRIGGERACTION)
{
    constexpr int32_t sound = 16; // has the name of an event in place of numbers
    const auto action = msg.Body<BFTriggerAction>();
    // The test for triggers is needed for RunAction, which uses them without asking.
    if (!action || !GetBattleField().GetTriggers())
        return;
    if (action->action != sound)
        return RunAction(*action);
    // Here the characters begin at the offset where other actions have their numbers. They are
    // read from the message itself and not from the record, so the name is not limited to the room
    // of the values.
    const std::u16string name = FieldText(msg.Records<char16_t>(offsetof(BFTriggerAction, values)));
    // A name that gives no event above 0 stays silent.
    if (const int32_t event = FindEffectEventId(name.c_str()); event > 0)
        QueueEffectSound(int16_t(event));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_TRIGGERSTATE)
{
    const auto state = msg.Body<BFTriggerState>();
    cltBFTriggerManagerClient* const triggers = GetBattleField().GetTriggers();
    if (!state || !triggers)
        return;
    // The group's state is stored before the dialogs are touched, and also in rooms without
    // missions, where the handler ends right after it.
    triggers->SetGroupState(state->group, state->state);
    if (!FieldRoom().HasMissions())
        return;
    auto* const lines = OpenHidden<CFBattleFieldTriggerMissionLineDlg>();
    if (auto* const missions = OpenHidden<CFBattleFieldTriggerMissionDlg>())
        missions->SetMissionState(state->group, state->state);
    // Marked only after the state is set, so that the lines are drawn anew from what is now
    // stored.
    if (lines)
        lines->MarkLookDirty();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_MONSTERKILLCOUNT)
{
    const auto count = msg.Body<BFTriggerCount>();
    cltBFTriggerManagerClient* const triggers = GetBattleField().GetTriggers();
    // Null if the message, the triggers or the condition itself is missing; the test for the first
    // two keeps them from being used too early.
    cltBFTriggerItem* const condition =
        count && triggers ? triggers->GetCondition(count->group, count->condition) : nullptr;
    // The type has to agree as well. A count meant for another type of condition at the same place
    // is dropped instead of being stored as kills.
    if (condition && condition->GetType() == count->type)
        condition->SetKillCount(count->count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_TRIGGER_SKIP)
{
    enum Mode
    {
        kAccepted = 1,
        kSkips = 2,
    };
    const auto mode = msg.Body<int32_t>();
    auto* const skip = GetDialog<CFBattleFieldTriggerActionSkipDlg>();
    // An empty body equals neither mode, so it passes over this line and leaves at the next test.
    // Accepted only sets an open skip dialog to waiting; the talks go on until mode 2 arrives.
    if (mode == kAccepted && skip)
        skip->SetWaiting();
    if (mode != kSkips)
        return;
    constexpr WindowId talks[] = { CFBattleFieldTriggerMissionTalkDlg::kId,
        CFBattleFieldTriggerMissionTalkPopUpDlg::kId, kBattleFieldTriggerMissionTalkPopUpWindow };
    for (const WindowId talk : talks)
        CloseDialog(talk);
    // The talks are closed and the camera let go together, so no camera move of the skipped scene
    // runs on.
    GetCameraControl().EndCameraWork();
}
