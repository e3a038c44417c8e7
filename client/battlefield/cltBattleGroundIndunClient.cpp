/*
 * Runs the player's side of a battleground match, from the first information to the result. The
 * handlers for state, members, actions, scores and result update the match, and Action, called
 * from frame to frame, brings the screen in line with it. Two tables hold what was put into the
 * world: things runs parallel to GetObjects(), and colours keeps by character id what each member
 * wears. Both belong to the current map and are emptied once the player is no longer on it. A
 * fight begins only after the call to it, the player's own ready message and the end of the
 * countdown.
 */
#include "game/battlefield/cltBattleGroundIndunClient.h"

#include "core/Case.h"
#include "core/Utf.h"
#include "dialogs/battlefield/BattleGroundTimers.h"
#include "dialogs/battlefield/CFBGAffairResultDlg.h"
#include "dialogs/battlefield/CFBGScoreDlg.h"
#include "dialogs/battlefield/CFBattleGroundChatDlg.h"
#include "dialogs/battlefield/CFBattleGroundMiniMapDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "engine/char3d/N3DSettings.h"
#include "engine/render/ModelLoading.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/common/TextId.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/MsgRecords.h"
#include "present/NCameraControl.h"
#include "present/ScreenAnimation.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// --- Into it and out of it -------------------------------------------------------------------------------------------

void cltBattleGroundIndunClient::OpenDialogs()
{
    pclClient->CloseDialog(CFBGAffairResultDlg::kId); // it names the winner of the match before
    for (const WindowId dialog : { CFBGScoreDlg::kId, CFBattleGroundBuffInfoDlg::kId, CFBattleGroundChatDlg::kId,
             CFBattleGroundMiniMapDlg::kId })
        ShowDialog(dialog);
    // Kept as an object for the length of the match; CloseDialogs lets go of it.
    ofTheRoad = MakeOwned<Concealment>(pclClient->GetDUIManager().Conceal(Away::OnBattlegrounds));
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftBattlegroundButton, true);
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        menu->ShowBasicButtons(MenuMode::Battleground);
    constexpr int32_t kTop = 25;
    // Puts the map flush with the right edge: a width of 200 on a screen of 1920 gives x 1720.
    if (auto* const map = pclClient->GetDialog<CFBattleGroundMiniMapDlg>())
        map->SetPosition(pclClient->GetScreenWidth() - map->GetWidth(), kTop);
}

void cltBattleGroundIndunClient::CloseDialogs()
{
    for (const WindowId dialog : { CFBGScoreDlg::kId, CFBattleGroundBuffInfoDlg::kId, CFBattleGroundChatDlg::kId,
             CFBattleGroundMiniMapDlg::kId })
        pclClient->CloseDialog(dialog);
    ofTheRoad = nullptr;
    // Only looks for the menus, unlike OpenDialogs, so that closing doesn't open one.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RestoreButtons(MenuMode::Battleground);
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftBattlegroundButton, false);
}

void cltBattleGroundIndunClient::OnState(int32_t newState)
{
    if (newState == kReady)
    {
        // The dialogs and the culling change depend on Start, so a ready state that it turns down
        // opens nothing.
        if (Start())
        {
            OpenDialogs();
            N3DSettings::SetUseCharFrustumCullUpdate(false); // who is out of sight moves on
        }
    }
    else if (newState == kFighting)
    {
        // The call may come while the countdown still runs. It is only noted here, and Action
        // tries again in each frame until the fight can start.
        fightCalled = true;
        TryToFight();
    }
    else if (newState == kEnded)
        Finish();
    else
        SetState(newState);
}

void cltBattleGroundIndunClient::Finish()
{
    constexpr int32_t kSound = 4765;
    const WorldScope scope(kFieldWorld); // also when a battle has called the player away
    // Null if the player is on another map. Then there is nothing to remove one by one, and the
    // list is simply emptied.
    cltMapCommon* const here = IsHere() ? pclLogic->GetMapManager().GetCurrentMap() : nullptr;
    for (size_t i = 0; here && i < things.size(); i++)
        if (things[i].isThere)
            here->RemoveFieldObject(things[i].id);
    things.clear();
    // Has to run before the members' timed state ends, while colours still tells which figure
    // wears what.
    TakeColoursOff();
    N3DSettings::SetUseCharFrustumCullUpdate(true);
    // What stands above is done in any case; dialogs, members and sound follow only if End really
    // ended a match, so a second call doesn't play the sound again.
    if (!End())
        return;
    CloseDialogs();
    for (const BattleGroundMember& member : GetMembers())
        if (cltCharClient* const character = FindCharacterById({ member.character }))
            character->EndTimedState();
    pclClient->QueueEffectSound(kSound);
}

bool cltBattleGroundIndunClient::HasLostPlayer() const
{
    // True only if an earlier frame found him on the map and he is now gone from it during a
    // running match. While he is still on his way in, wasHere is false and he doesn't count as
    // lost.
    return wasHere && !IsHere() && (GetState() == kReady || GetState() == kFighting);
}

// What comes of it he may still hear.
void cltBattleGroundIndunClient::Leave()
{
    colours.clear(); // they went with the map
    // Keeps Action from opening the result dialog later, when the player is already elsewhere.
    resultDelay = 0;
    pclClient->CloseDialog(CFBGAffairResultDlg::kId); // how it stood there
    Finish();
}

void cltBattleGroundIndunClient::OnInfo(const cltMsg& msg)
{
    const auto info = msg.Body<BattleGroundInfo>();
    if (!info)
        return;
    const auto records = msg.Records<BattleGroundMember>(sizeof(BattleGroundInfo), info->members);
    const std::vector<BattleGroundMember> told(records.begin(), records.end());
    KeepMembers(told);
    // Compared before map is overwritten. Information about a different map takes wasHere back, so
    // HasLostPlayer stays false until he has arrived there.
    wasHere = wasHere && map == info->map;
    map = info->map;
    timeLimit = info->timeLimit;
    for (const BattleGroundMember& member : told)
    {
        cltCharClient* const character = pclClient->FindCharacterById({ member.character });
        if (!character)
            continue;
        // Read before AddMember, so that it tells of the team he had until now; -1 is none. The
        // appearance is refreshed only for those who had none.
        const bool wasAlone = character->GetBattlegroundTeam() == -1;
        AddMember(member);
        // Team 0 looks along 0 degrees and the other team the opposite way.
        character->SetYawDegrees(member.team ? 180 : 0);
        if (wasAlone)
            character->RefreshAppearance(true);
        if (pclClient->IsClientCharUnique({ member.character }))
            pclClient->GetCameraControl().EndCameraWork(); // he looks the way that he stands
    }
}

void cltBattleGroundIndunClient::SendReady()
{
    // A map below 0 isn't known yet and doesn't hold the message back; a known one does until the
    // player stands on it.
    const bool isOnHisWay = map >= 0 && !IsHere();
    if (readySent || isOnHisWay || (GetState() != kInformed && GetState() != kReady))
        return;
    // Set before sending, so the message goes out once however often this is called.
    readySent = true;
    constexpr uint8_t kYes = 1;
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_BG_INDUNREADY, sizeof(kYes), &kYes));
}

void cltBattleGroundIndunClient::TryToFight()
{
    constexpr int32_t kSound = 4756;
    // The conditions can come true in any order, which is why both OnState and Action ask.
    // StartFight stands last, so it is tried only when the others hold, and the sound follows only
    // if it succeeds.
    if (fightCalled && readySent && GetCountdown() <= 0 && StartFight())
        pclClient->QueueEffectSound(kSound);
}

// --- From frame to frame ---------------------------------------------------------------------------------------------

bool cltBattleGroundIndunClient::IsHere() const
{
    const cltMapCommon* const here = pclLogic->GetMapManager().GetCurrentMap();
    return here && here->GetMapIndex() == map;
}

void cltBattleGroundIndunClient::ShowCountdown()
{
    constexpr int32_t kSound = 4755;
    if (GetCountdown() <= 0)
        return;
    // Cut down to whole seconds: 3.7 shows 3, and 0.4 gives 0, which shows the start of the round
    // while a little time is still left.
    const int32_t seconds = int32_t(GetCountdown());
    // Remembers the number shown, so that each one plays and sounds once and not in every frame.
    if (std::exchange(shownNumber, seconds) == seconds)
        return;
    PlayOnScreen(seconds ? u"TEXTANI_BF_NUM_00" : u"TRAINING_ROUNDSTART", seconds);
    pclClient->QueueEffectSound(kSound);
}

// Who came into sight since has to hear that he takes part, and what he carries.
void cltBattleGroundIndunClient::RefreshMembers() const
{
    for (const BattleGroundMember& member : GetMembers())
    {
        cltCharClient* const character = FindCharacterById({ member.character });
        // The instance number on the character serves as the mark that he has been told. Someone
        // who comes into sight anew doesn't carry it yet and goes through the steps below.
        if (!character || character->GetBattlegroundInstance() == GetNumber())
            continue;
        character->BeginTimedState(true, GetNumber(), member.team);
        character->RefreshAppearance(true);
        for (const cltBattleGroundObjectCommon& object : GetObjects())
            if (const cltBattleGroundObjectInfo& info = object.GetInfo(); object.GetHolder() == member.character)
                character->ApplyEffectTimer({ info.kind, info.effectValue, info.effectTime }, kBGTake);
    }
}

static NiAVObject* FindFieldModel(uint32_t id)
{
    const NDoodadInstObject* const object = GetWorldManager(kFieldWorld)->GetDoodads().FindDoodad(id);
    return object ? object->GetModel() : nullptr;
}

// A zone's light comes and goes slowly.
void cltBattleGroundIndunClient::Fade(Thing& thing)
{
    // As long as no material was collected, the model is looked for again with each call, so one
    // that isn't there yet is caught up with later.
    NiAVObject* const model = thing.materials.empty() ? FindFieldModel(thing.id) : nullptr;
    if (NiAVObject* const light = model ? model->GetObjectByName("GENERAL_E") : nullptr; model)
        NiForEach(light ? light : model,
            [&](NiAVObject& part)
            {
                const auto* const material = part.GetProperty<NiMaterialProperty>();
                // Only parts with an alpha property are taken, since without it a changed material
                // alpha wouldn't make them see-through.
                if (!material || !part.GetProperty(NiPropertyKind::Alpha))
                    return;
                const NiPointer<NiMaterialProperty> own = NiClone(material); // others of its sort keep theirs
                part.AttachProperty(own);
                part.UpdateProperties();
                // Keeps the alpha that the part was made with. The fade is multiplied by it: a
                // part of 0.6 at half fade gets 0.3 and never grows denser than it was.
                thing.materials.push_back({ &part, own, own->GetAlpha() });
            });
    for (const Thing::Part& part : thing.materials)
    {
        part.object->SetCulled(thing.alpha <= 0);
        part.material->SetAlpha(thing.alpha * part.alpha);
    }
}

void cltBattleGroundIndunClient::ShowObjects(float seconds)
{
    constexpr float kComes = 2, kGoes = 1; // seconds
    // Used without a check, as Action calls this only while IsHere holds, and that needs a current
    // map.
    cltMapCommon& here = *pclLogic->GetMapManager().GetCurrentMap();
    things.resize(GetObjects().size());
    for (size_t i = 0; i < things.size(); i++)
    {
        const cltBattleGroundObjectCommon& object = GetObjects()[i];
        const Point tile = object.GetTile();
        // Only zones fade, and of these not the ones of kind kBGThing; everything else appears and
        // goes at once.
        const bool on = object.IsEnabled(),
                   fades = object.GetInfo().use == kBGZone && object.GetInfo().kind != kBGThing;
        Thing& thing = things[i];
        if (on && !thing.isThere)
        {
            const NDoodadInstObject* const put = here.PutFieldObject(tile.x, tile.y, object.GetInfo().doodad, 0);
            thing.id = put ? put->GetId() : 0;
            // Also set if nothing could be put there, so it isn't tried again in every frame. The
            // id is then 0, which FindObjectAt takes as no object.
            thing.isThere = true;
        }
        // Half a second adds 0.25 when coming and takes away 0.5 when going. The clamp keeps long
        // frames within 0 and 1.
        thing.alpha =
            !fades ? float(on) : std::clamp(thing.alpha + (on ? seconds / kComes : -seconds / kGoes), 0.f, 1.f);
        if (fades && thing.isThere)
            Fade(thing);
        // A fading object stays on the map until it has quite vanished. The reset also drops its
        // materials, so that the next model put there is searched afresh.
        if (!on && thing.isThere && thing.alpha <= 0)
        {
            here.RemoveFieldObject(thing.id);
            thing = {};
        }
    }
}

static constexpr const char* kBack = "BODYDM1";

// Any other name is an effect's.
static bool IsModelFile(std::string_view name)
{
    constexpr std::string_view kEnding = ".nif";
    // The name must be longer than the ending, so a bare ".nif" is no model. Case doesn't matter.
    return name.size() > kEnding.size() && EqualNoCase(name.substr(name.size() - kEnding.size()), kEnding);
}

void cltBattleGroundIndunClient::ShowColours()
{
    constexpr float kBadge = 3, kFlag = 1, kOther = 2;
    NCharManager& figures = GetWorldManager(kFieldWorld)->GetChars();
    const auto put = [&](const Colours& worn, NiPointer<NiAVObject>& part, const std::string& file, float scale)
    {
        // Each file is loaded once for all members. One that failed stays in the table as null, so
        // it isn't read again in every frame.
        const auto [model, isNew] = models.try_emplace(file);
        if (isNew)
            model->second = LoadNif(file.c_str());
        if (part || !model->second)
            return;
        // Each wearer needs his own copy, as a scene node can hang on one parent only.
        part = NiClone(model->second.Get());
        part->SetScale(scale);
        // If the node can't be reached, the part is let go, and the next frame tries again.
        if (!figures.AttachToNamedNode(worn.figure, kBack, part))
            part = nullptr;
    };
    for (const BattleGroundMember& member : GetMembers())
    {
        const cltCharClient* const character = FindCharacterById({ member.character });
        Colours& worn = colours[member.character];
        const Char3DKey figure = character ? character->GetChar3DKey() : Char3DKey();
        // Nothing is detached from the old figure. With the entry reset, badge, flag and effect
        // are all put on the new one.
        if (figure != worn.figure)
            worn = { .figure = figure, .badge = {}, .flag = {} }; // the former has gone with all that it wore
        if (figure.IsNone())
            continue;
        put(worn, worn.badge, Format("NChar3D/Item/DECORATION/DECO84%d.nif", member.team ? 1 : 0), kBadge);
        // Finds the first object that he holds; a second one wouldn't be shown.
        const auto held = std::ranges::find(GetObjects(), member.character, &cltBattleGroundObjectCommon::GetHolder);
        const int32_t object = held == GetObjects().end() ? -1 : int32_t(held - GetObjects().begin());
        cltEffectManager& effects = pclLogic->GetEffectManager();
        // When he holds something else, or nothing any more, the old flag and effect come off
        // before the new ones go on. Otherwise put would find the flag's place taken and do
        // nothing.
        if (std::exchange(worn.object, object) != object)
        {
            if (worn.flag)
                figures.DetachFromNamedNode(figure, kBack, std::exchange(worn.flag, nullptr));
            if (const int32_t before = std::exchange(worn.effect, 0); before > 0)
                effects.PlayEffect(figure, before, false);
        }
        // The test of object comes first, as held points at nothing when he carries nothing.
        if (object < 0 || held->GetInfo().model.empty())
            continue;
        if (const std::string& name = held->GetInfo().model; !IsModelFile(name))
        {
            // An effect that was started stays in worn.effect. That keeps it from starting again
            // in each frame, and tells later which one to stop.
            if (worn.effect == 0 && (worn.effect = GetEffectIndex(ToUtf16(name).c_str())) > 0)
                effects.PlayEffect(figure, worn.effect, true);
        }
        else
            put(worn, worn.flag, held->GetInfo().model, held->GetInfo().kind == kBGFlag ? kFlag : kOther);
    }
}

void cltBattleGroundIndunClient::TakeColoursOff()
{
    for (auto& [character, worn] : colours)
        for (NiAVObject* const part : { worn.badge.Get(), worn.flag.Get() })
            if (NCharManager* const figures = part ? FiguresOf(worn.figure) : nullptr)
                figures->DetachFromNamedNode(worn.figure, kBack, part);
    for (const auto& [character, worn] : colours)
        if (worn.effect > 0)
            pclLogic->GetEffectManager().PlayEffect(worn.figure, worn.effect, false);
    colours.clear();
}

void cltBattleGroundIndunClient::Action(float seconds)
{
    // TryToFight can start the fight in this very call, so the steps below ask for the state anew
    // instead of keeping it.
    if (GetState() == kReady)
    {
        ShowCountdown();
        TryToFight();
    }
    if (GetState() == kReady || GetState() == kFighting)
        RefreshMembers();
    if (auto* const score = GetState() == kFighting ? pclClient->GetDialog<CFBGScoreDlg>() : nullptr)
        score->SetRemainTime(std::max(timeLimit - int32_t(GetFightTime()), 0));
    // The delay is tested before it is lowered, so the dialog opens just once, in the frame in
    // which it runs out.
    if (GetState() == kEnded && resultDelay > 0 && (resultDelay -= seconds) <= 0)
        if (auto* const result = pclClient->GetOrOpenDialog<CFBGAffairResultDlg>())
        {
            result->ShowQuitButton(false);
            result->SetPosition((pclClient->GetScreenWidth() - result->GetWidth()) / 2,
                (pclClient->GetScreenHeight() - result->GetHeight()) / 2);
            result->Show();
            pclClient->GetDUIManager().ActivateDialog(result, true);
        }
    if (IsHere())
    {
        // HasLostPlayer relies on this mark to tell that he was here before.
        wasHere = true;
        Update(seconds);
        ShowObjects(seconds);
        if (GetState() == kReady || GetState() == kFighting)
            ShowColours();
    }
    else
    {
        things.clear(); // they went with the map
        colours.clear();
    }
}

// --- Taking and bringing ---------------------------------------------------------------------------------------------

int32_t cltBattleGroundIndunClient::FindObjectAt(Point tile) const
{
    NWorldManager* const world = IsHere() ? GetWorldManager(kFieldWorld) : nullptr;
    // An object can cover more tiles than the one it stands on, so the path data is asked which
    // doodad covers this tile. If that leads to none of the things, the common search by tile
    // decides.
    const uint32_t covers = world ? world->GetPath().GetDoodadIdAt(CellKey(tile.x, tile.y)) : 0;
    const auto found = covers ? std::ranges::find(things, covers, &Thing::id) : things.end();
    return found != things.end() ? int32_t(found - things.begin()) : cltBattleGroundIndunCommon::FindObjectAt(tile);
}

bool cltBattleGroundIndunClient::RequestAction(int32_t character, int32_t object, bool takes)
{
    constexpr uint32_t kPause = 1000;
    const auto before = asked.find(object);
    // Counted for each object, whoever asks and whatever for: after a request at 5000, one at 5600
    // is refused and one at 6000 may go out.
    const bool waits = before != asked.end() && pclLogic->GetClock() - before->second < kPause;
    const BGAction action = waits ? kBGNoAction : GetOfferedAction(character, object, takes);
    if (action == kBGNoAction)
        return false;
    // Noted only when a message is sent, so refused tries don't lengthen the pause. Nothing
    // changes on this side yet; that is left to OnAction.
    asked[object] = pclLogic->GetClock();
    pclClient->SendMsg(
        cltMsg(GAMEMSG_REQUEST_BG_OBJSTATE, BattleGroundAction{ object, GetNumber(), character, action }));
    return true;
}

void cltBattleGroundIndunClient::OnAction(int32_t index, int32_t character, int32_t action)
{
    // What can't be applied is neither shown nor heard. Past this point the object exists and
    // holder and scores are up to date.
    if (!ApplyAction(index, character, action))
        return;
    const cltBattleGroundObjectCommon& object = *GetObject(index);
    const int32_t kind = object.GetInfo().kind;
    // Comes before the actor is looked up, as the score dialog needs only his id and has to change
    // even if he is out of sight.
    if (kind == kBGFlag || kind == kBGGoal)
        TellHolder(character);
    const cltCharClient* const actor = FindCharacterById({ character });
    if (!actor)
        return;
    // Only the player's own deeds have a sound, and dropping or enabling has none.
    if (pclClient->IsClientCharUnique({ character }) && action != kBGDrop && action != kBGEnable)
    {
        const int32_t sound = action == kBGTake ? 4758 : kind == kBGGoal ? 4759 : action == kBGUseItem ? 4762 : 4761;
        pclClient->QueueEffectSound(int16_t(sound));
    }
    if (object.GetInfo().text > 0)
        TellAction(*actor, object, action);
}

void cltBattleGroundIndunClient::TellHolder(int32_t character) const
{
    if (auto* const score = pclClient->GetDialog<CFBGScoreDlg>())
        score->SetHolderChange(character, !IsHolding(character));
}

void cltBattleGroundIndunClient::TellAction(
    const cltCharClient& actor, const cltBattleGroundObjectCommon& object, int32_t action) const
{
    enum News : int32_t
    {
        kTaken = 3,
        kScored = 4,
    };
    constexpr int32_t kTheyHaveOurs = 3139; // and for the other team
    const cltBattleGroundObjectInfo& info = object.GetInfo();
    const int32_t ownTeam = GetTeamOf(pclClient->GetClientCharUnique().value);
    const std::u16string name = actor.GetName();
    auto* const chat = pclClient->GetDialog<CFBattleGroundChatDlg>();
    BattleGroundNews news{ actor.GetCharUnique().value, -1, GetTeamOf(actor.GetCharUnique().value), info.team, kTaken };
    if (info.kind == kBGFlag && action == kBGTake)
    {
        const bool ours = ownTeam == info.team;
        // If the flag belongs to the player's own team, the object's own text is shown, in red.
        // Otherwise it is text 3139 for team 0 and 3140 for the other, in green.
        const int32_t text = ours ? info.text : kTheyHaveOurs + (ownTeam != 0);
        ShowLine(NotifyText(text).With(u"flagplayer", name), ours ? kLineRed : kLineGreen);
        if (chat)
            chat->AddRecord(news, 0, 0, 0);
    }
    else if (info.kind == kBGGoal)
    {
        ShowLine(
            NotifyText(info.text).With(u"flagplayer", name, u"$redscore", GetScore(0), u"$bluescore", GetScore(1)));
        news.kind = kScored;
        // The comparison serves as an index: a goal of team 1 gives score 1, any other gives score
        // 0.
        if (chat)
            chat->AddRecord(news, GetScore(info.team == 1), GetScore(0), GetScore(1));
        if (auto* const score = pclClient->GetDialog<CFBGScoreDlg>())
            score->SetScores(GetScore(0), GetScore(1));
    }
    else if (info.kind > kBGGoal && pclClient->IsClientCharUnique(actor.GetCharUnique()))
        ShowLine(NotifyText(info.text), kLineGreen);
}

// --- How it stands ---------------------------------------------------------------------------------------------------

void cltBattleGroundIndunClient::OnScore(int32_t first, int32_t second)
{
    constexpr int32_t kSound = 4760;
    const int32_t team = GetTeamOf(pclClient->GetClientCharUnique().value);
    // Has to be read before SetScores, or no change would ever be seen. The sound follows only the
    // own team's score, while the dialog gets both in any case.
    const int32_t before = GetScore(team);
    SetScores(first, second);
    if (GetScore(team) != before)
        pclClient->QueueEffectSound(kSound);
    if (auto* const score = pclClient->GetDialog<CFBGScoreDlg>())
        score->SetScores(first, second);
}

void cltBattleGroundIndunClient::OnResult(const BattleGroundResult& result) const
{
    constexpr int32_t kWon = 3125, kLost = 3126, kVictory = 127, kDefeat = 128;
    // Before the end this is only a look at how it stands: the list has a quit button, and no
    // message or sound follows.
    const bool ended = GetState() == kEnded;
    if (auto* const list = pclClient->GetOrOpenDialog<CFBGAffairResultDlg>())
    {
        list->Fill(result.members, ended, result.winner);
        list->ShowQuitButton(!ended);
        // Filled but hidden while the delay runs; Action shows it when the time is up.
        if (ended && resultDelay > 0)
            list->Hide(); // for a moment
        else
            list->Show();
    }
    if (!ended)
        return;
    const int32_t own = pclClient->GetClientCharUnique().value;
    const auto self = std::ranges::find(result.members, own, &BattleGroundMember::character);
    // Whoever isn't in the list counts as having lost; the check also keeps the end of the list
    // from being read.
    const bool won = self != std::end(result.members) && self->won;
    ShowLine(NotifyText(won ? kWon : kLost), won ? kLineGreen : kLineRed);
    PlayOnScreen(won ? u"TEXTANI_TBS_VICTORY" : u"TEXTANI_TBS_DEFEAT");
    pclClient->QueueEffectSound(int16_t(won ? kVictory : kDefeat));
}
