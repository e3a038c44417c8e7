// The place of a battle: its map in a world of its own, the figures on their formations, the camera and the windows.
#include "base/NProfiler.h"
#include "client/battle/BattleSquad.h"
#include "dialogs/battle/BattleCommandMenu.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/battle/CFBattleTimer.h"
#include "dialogs/battlefield/CFBGScoreDlg.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NEffectTPlaneGroup.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/OddNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBattleMapTypeIndex.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KnownKind.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/league/cltDAVClient.h"
#include "net/records/Battle.h"
#include "present/CNScreenTexture.h"
#include "present/NCameraControl.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltTextAniManager.h"
#include "ui/cltDUIManager.h"

#include <array>
#include <bit>
#include <cmath>
#include <cstring>
#include <memory>
#include <utility>

static constexpr int32_t kSlots = 12; // places of a side: three rows of three, and one behind for helpers
static constexpr int32_t kFacesNorth = 16, kFacesSouth = 1;

// --- The formation ---------------------------------------------------------------------------------------------------

// Three columns of sides face each other over a gap; each side counts its places from its own left.
static NiPoint2 FormationPlace(int32_t side, int32_t slot)
{
    // Sides 0 and 1 share the middle column, 2 and 3 the one at -7, 4 and 5 the one at 7. The
    // three entries mean that a side must stay below 6.
    constexpr float kColumns[] = { 0, -7, 7 }, kSpacing = 2, kGap = 2.25f;
    constexpr float kHelpers[] = { -1, 1, 0 };
    const float ahead = side % 2 ? -1.f : 1.f;
    const int32_t row = slot / 3, column = slot % 3;
    // Odd sides are turned about, so slot 0 of side 0 lies at (2, 2.25) and slot 0 of side 1 at
    // (-2, -2.25). The row behind is not mirrored across: slot 9 has x = -2 on both of these
    // sides, at y = 8.25 and y = -8.25.
    const float across = row == 3 ? kHelpers[column] : float(1 - column) * ahead;
    return { kColumns[side / 2] + across * kSpacing, ahead * (kGap + float(row) * kSpacing) };
}

// Adds the formation's offset to the middle of the battle map, so it gives the right place only
// once that map is loaded. For a side or slot out of range it leaves x and y untouched, which is
// why the callers set them to 0 first.
void cltBattleManagerClient::GetSlotPosition(int32_t side, int32_t slot, float* x, float* y) const
{
    if (side < 0 || side >= cltBattleRoomInfo::kParticipants || slot < 0 || slot >= kSlots)
        return;
    const NWorldManager* const world = GetWorldManager(kBattleWorld);
    const NiPoint3 centre = world ? world->GetMapCentre() : NiPoint3();
    const NiPoint2 offset = FormationPlace(side, slot);
    *x = centre.x + offset.x;
    *y = centre.y + offset.y;
}

// Measures from the mouse to each place of the squad by the larger of the two axis distances, cut
// to whole units. On a tie the lower slot stays, and -1 comes back when no place is nearer than
// 40.
int32_t cltBattleManagerClient::FindNearestSlot(int32_t side) const
{
    constexpr int32_t kFar = 40;
    int32_t nearest = -1, min = kFar;
    for (int32_t slot = 0; slot < cltPersonInfo::kSquad; slot++)
    {
        float x = 0, y = 0;
        GetSlotPosition(side, slot, &x, &y);
        const int32_t distance =
            std::max(std::abs(int32_t(mousePosition.x - x)), std::abs(int32_t(mousePosition.y - y)));
        if (distance < min)
        {
            nearest = slot;
            min = distance;
        }
    }
    return nearest;
}

// --- Figures ---------------------------------------------------------------------------------------------------------

FigureId cltBattleManagerClient::CreateBattleChar(CharSlot charSlot, int32_t slot, int32_t side)
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    cltPersonInfoChild* const person = FindPerson(charSlot);
    cltSolInfo* const sol = person ? person->GetSol(slot) : nullptr;
    // The old figure goes before a free index is looked for, so its place can be used again. It
    // goes even if the member is no longer there, so a call for an emptied slot just clears the
    // figure away. Whether it was selected has to be asked before the removal.
    const FigureId old = figures.FindBattleChar(charSlot, slot);
    const bool wasSelected = old && figures.GetSelected() == old;
    if (old)
        figures.RemoveBattleChar(old);
    const FigureId figure = figures.FindFreeIndex();
    if (!sol || !sol->IsUsed() || !figure)
        return {};
    // The kind is exchanged in the member himself, not just for the picture, and before the kind
    // info is fetched below, so the stage values go to the new kind.
    if (sol->GetKind() == KindIndexHash::FindIndex(u"KIND_WONDERBRAZIERB1"))
        sol->SetKind(KindIndexHash::FindIndex(u"KIND_WONDERBRAZIERB1S50"));
    const auto& settings = GetRoom(0)->GetSettings();
    // The room's first two settings are written into the kind info that the member refers to, not
    // into his own record.
    if (cltKindInfo* const kind = sol->GetKindInfo(); kind && kind->HasAtbFlag(KindFlag::POP))
        kind->SetStageValues(settings.values[0], settings.values[1]);

    // Holds until the function returns, so the figure is set up and dressed with background
    // loading switched off.
    const BackgroundLoadingScope atOnce(false);
    NiPoint2 place{};
    // The place comes from the member's position byte, not from his slot in the squad: slot 2 with
    // position 7 stands in the third row.
    GetSlotPosition(side, sol->GetPositionByte(), &place.x, &place.y);
    cltBattleChar& body = *figures.GetBattleChar(figure);
    body.SetFacingSide(side % 2 ? kFacesNorth : kFacesSouth);
    body.InitForSquadMember(charSlot, slot, side, place);
    figures.SetActive(figure, true);
    body.ApplyAppearance();
    if (wasSelected)
        figures.SelectBattleChar(figure);
    return figure;
}

// Makes a figure for each squad slot of one participant. A character without a slot gets none, as
// the loop then does not run.
void cltBattleManagerClient::CreateSideBattleChars(CharId charId, int32_t side)
{
    const CharSlot charSlot = pclLogic->GetCharManager().GetSlotById(charId);
    const cltPersonInfoChild* const person = FindPerson(charSlot);
    // Whom the player has told so, and whose time is over; but some fights are for all, as the server says.
    const auto rests = [&](int32_t slot)
    {
        // Only the player's own squad can rest, and slot 0, its leader, is left out of the
        // question, so he gets his figure in any case.
        const cltSolInfo* const sol = charSlot == kOwnSlot && slot > 0 && person ? person->GetSol(slot) : nullptr;
        // A nonzero GetTakePart keeps a member out here. A kind above 0 in the room's record for
        // the same side and slot overrules both that and an expired period.
        return sol && (sol->GetTakePart() || !sol->IsPeriodActive()) && roomInfo->members[side].squad[slot].kind <= 0;
    };
    for (int32_t slot = 0; charSlot && slot < cltPersonInfo::kSquad; slot++)
        if (!rests(slot))
            CreateBattleChar(charSlot, slot, side);
}

// What the player's own people are while they are shown as somebody else.
static std::array<int32_t, cltPersonInfo::kPlaces> disguised{};

// The player's own people while the league lends him others for a match. No server has to tell them anew afterwards.
struct OwnPeople
{
    cltPersonInfoChild::LeagueClass league;
    std::array<SolRecord, cltPersonInfo::kPlaces> members;
};
// Empty unless a match has put others in the place of the player's people. KeepOwnPeople fills it
// and EndDisguises takes it out again.
static std::unique_ptr<const OwnPeople> awayForMatch;

// Copies the league class and the record of each place by value, so it has to run before FillSquad
// writes over them. A second call would replace the first copy, which is why Join first checks
// that the present master is not a league hero.
static void KeepOwnPeople(cltPersonInfoChild& own)
{
    auto kept = std::make_unique<OwnPeople>();
    kept->league = *own.GetLeagueClass(0);
    for (int32_t place = 0; place < cltPersonInfo::kPlaces; place++)
        kept->members[size_t(place)] = own.GetSol(place)->GetRecord();
    awayForMatch = std::move(kept);
}

// Undoes what a battle did to the player's own people, in two steps: first the lent squad is
// exchanged for the kept one, then members shown as somebody else get their kind back. Calling it
// again does nothing, as both stores are emptied on the way.
void EndDisguises(cltPersonInfoChild& own)
{
    // The copy is taken out in any case but put back only while the master is still a league hero.
    // If he is not, the squad has been replaced by other means and the old copy is dropped rather
    // than written over it.
    if (const auto kept = std::move(awayForMatch); kept && IsLeagueHeroKind(own.GetMaster().GetKind()))
    {
        *own.GetLeagueClass(0) = kept->league;
        for (int32_t place = 0; place < cltPersonInfo::kPlaces; place++)
            own.GetSol(place)->GetRecord() = kept->members[size_t(place)];
        if (cltCharClient* const hero = FindOwnChar())
            hero->RefreshAppearance(false); // on the road he may have been dressed as the other one
    }
    // Each note is cleared whether it is used or not. The lightningKind tested here is that of the
    // restored record, so a note made for a lent member does not touch a person who was not
    // disguised himself.
    for (int32_t place = 0; place < cltPersonInfo::kPlaces; place++)
        if (const int32_t kind = std::exchange(disguised[size_t(place)], 0);
            kind > 0 && own.GetSol(place)->GetRecord().lightningKind)
            own.GetSol(place)->SetKind(kind);
}

// Copies what the server says of one member into the client's own object for him. A known kind in
// value68 is shown in place of the real one.
void TakeBattleSol(cltSolInfo& sol, const BattleSolRecord& record)
{
    const int32_t shownAs = KnownKind(record.value68); // somebody else
    cltPersonInfoChild* const own = FindOwnPerson();
    // The member is recognised as one of the player's own by his address. Only for those is the
    // real kind noted, for EndDisguises; a member who is not disguised gets 0, which wipes out a
    // note from an earlier battle.
    for (int32_t place = 0; own && place < cltPersonInfo::kPlaces; place++)
        if (own->GetSol(place) == &sol)
            disguised[size_t(place)] = shownAs > 0 ? KnownKind(record.kind) : 0;
    sol.SetKind(shownAs > 0 ? shownAs : KnownKind(record.kind));
    // The raw value is kept, even if KnownKind did not accept it. EndDisguises needs both this and
    // a noted kind above 0 before it changes anything.
    sol.GetRecord().lightningKind = record.value68;
    sol.SetName(record.name);
    sol.SetLevel(record.level);
    sol.SetLife(record.life);
    sol.SetMana(record.mana);
    sol.SetPositionByte(record.position);
    sol.SetSkin(record.skin);
    sol.GetRecord().sizePercent = record.sizePercent;
    sol.GetRecord().shownVitExtra = record.vitExtra;
    sol.GetRecord().noBonus = record.noBonus;
}

// Writes the whole squad of a participant, empty places too, so that nobody from an earlier squad
// stays behind. The bit_cast compiles only while the record's league part and LeagueClass have the
// same size.
static void FillSquad(cltPersonInfoChild& person, const BattleMemberRecord& member)
{
    *person.GetLeagueClass(0) = std::bit_cast<cltPersonInfoChild::LeagueClass>(member.league);
    for (int32_t slot = 0; slot < cltPersonInfo::kPlaces; slot++)
    {
        const BattleSolRecord& record = member.squad[slot];
        cltSolInfo& sol = *person.GetSol(slot);
        if (!sol.HasCharItem())
            sol.CreateSolItemInfo(); // without it a member has no values
        TakeBattleSol(sol, record);
        sol.SetOwnerUnique(member.charId);
        sol.SetTakePart(0); // what the player has told his own people
        sol.SetSemiAuto(0);
    }
}

// Takes a participant into the room's record and, until the room info has arrived, also sees to it
// that his character exists, gives him his squad and enters him on his side. A call for a side out
// of range or without a valid id does nothing.
void cltBattleManagerClient::Join(int32_t side, const BattleMemberRecord& member)
{
    if (member.charId.value < 1 || side < 0 || side >= cltBattleRoomInfo::kParticipants)
        return;
    roomInfo->members[side] = member;
    if (roomInfoArrived)
        return; // StartBattle calls for all of them
    cltCharManager& chars = pclLogic->GetCharManager();
    const CharSlot slot = chars.GetSlotById(member.charId);
    // The first of values4 is the serial number, by which two characters with the same id are told
    // apart. A number of 0 on either side means that nothing can be said: known 7 and serial 9 are
    // two people, known 7 and serial 0 count as one.
    const int32_t serial = member.values4[0],
                  known = chars.IsCharSlotUsed(slot) ? chars.GetChar(slot)->GetSerialNum() : 0;
    const bool isOther = known && serial && known != serial && !pclClient->IsClientCharUnique(member.charId);
    if (isOther)
        chars.DeleteChar(slot); // somebody else had this number before
    // After a deletion the placeholder may get another slot than the one found above, so from here
    // on the person is looked up by id. If none can be made, the record stays in the room but no
    // participant is added.
    if ((isOther || !chars.IsCharSlotUsed(slot)) && !CreateParticipantPlaceholder(member))
        return;
    // The own squad is known, but for one that the league lends.
    const bool isOwn = pclClient->IsClientCharUnique(member.charId), isLent = IsLeagueHeroKind(member.squad[0].kind);
    if (cltPersonInfoChild* const person = FindPersonById(member.charId); person && (!isOwn || isLent))
    {
        // The copy is made just before the first lent squad is written. When a second one comes,
        // the master is already a league hero, and copying then would lose the player's real
        // people.
        if (isOwn && !IsLeagueHeroKind(person->GetMaster().GetKind()))
            KeepOwnPeople(*person);
        FillSquad(*person, member);
    }
    AddBattleChar(0, { member.charId, { member.values4[0], member.values4[1] } }, member.team, side);
}

// Clears each record that carries this id. While the room info has not arrived the participant is
// also taken out of the room itself, the counterpart of what Join does in that time.
void cltBattleManagerClient::Leave(CharId charId)
{
    for (BattleMemberRecord& member : roomInfo->members)
        if (member.charId == charId)
            member = {};
    if (!roomInfoArrived)
        GetRoom(0)->RemoveParticipant(charId);
}

// Fills the record from two runs of bytes: parts go into the fields before value12, grades into
// value12 and all that follows it. Input that is too long is cut off; input that is too short
// leaves the remaining bytes as they were.
void cltBattleManagerClient::SetMemberHeld(
    int32_t side, int32_t slot, std::span<const std::byte> parts, std::span<const std::byte> grades)
{
    constexpr size_t kParts = offsetof(BattleMemberRecord::Held, value12);
    if (side < 0 || side >= cltBattleRoomInfo::kParticipants || slot < 0 || slot >= cltPersonInfo::kSquad)
        return;
    BattleMemberRecord::Held& held = roomInfo->members[side].held[slot];
    std::memcpy(&held, parts.data(), std::min(parts.size(), kParts));
    std::memcpy(&held.value12, grades.data(), std::min(grades.size(), sizeof held - kParts));
}

// Changes the look that the caller passes in and answers whether anything but the default is in
// it. Without a held record, a slot other than 0 leaves the look as it came, so the answer then
// depends on what the caller had put there.
bool cltBattleManagerClient::GetMemberLook(int32_t side, int32_t slot, cltCharAppearance& look) const
{
    if (side < 0 || side >= cltBattleRoomInfo::kParticipants || slot < 0 || slot >= cltPersonInfo::kSquad)
        return false;
    const BattleMemberRecord& member = roomInfo->members[side];
    const BattleMemberRecord::Held& held = member.held[slot];
    if (slot == 0)
        std::memcpy(&look, member.look, sizeof look); // the player himself; his mercenaries have clothes of their own
    // One field that differs from the default is enough for all of them to be taken over, the
    // empty ones included. So a record with only a weapon also clears hat, body, face and mount.
    if (held != BattleMemberRecord::Held())
    {
        look.weapon = held.weapon;
        look.secondWeapon = held.secondWeapon;
        look.hat = held.hat;
        look.body = held.body;
        look.face = held.face;
        look.mount = held.mount;
        look.value16 = held.value12;
        std::ranges::copy(held.grades, look.grades);
    }
    return look != cltCharAppearance();
}

static constexpr int32_t kStandIn = 100; // the value of a person who is no more than that

// Somebody whom this client has not met. The server is asked for his name.
CharSlot cltBattleManagerClient::CreateParticipantPlaceholder(const BattleMemberRecord& member)
{
    constexpr uint16_t kRequestName = 2812;
    const CharSlot slot = pclLogic->GetCharManager().FindFreeSlot();
    const cltCharClient* const own = FindOwnChar();
    cltPersonInfoChild* const person = FindPerson(slot);
    if (!slot || !person || !own)
        return {};
    person->Reset();
    person->SetBasicInfo(kStandIn, own->GetMapIndex(), own->GetMapX(), own->GetMapY());
    // The larger of the two kind indexes is used, so a record whose kind is 0 still gives a
    // character with a kind to show.
    if (!pclClient->AddCharacter(slot,
            { .unique = member.charId, .serialNum = member.values4[0], .value = member.values4[1] },
            std::max(KindIndexHash::FindIndex(u"KIND_DEERF1"), int32_t(member.squad[0].kind))))
        return {};
    // Name and list come only after the character has been added, so a failure above leaves
    // nothing to ask for or to remove. The answer is not waited for.
    pclClient->SendMsg(cltMsg(kRequestName, sizeof member.charId, &member.charId));
    standIns.push_back(member.charId);
    return slot;
}

// Nobody else would: the server never said that they stand on the road.
void cltBattleManagerClient::SendStandInsAway()
{
    for (const CharId charId : std::exchange(standIns, {}))
        if (const cltPersonInfoChild* const person = FindPersonById(charId);
            person && person->GetPersonValue() == kStandIn)
            pclLogic->GetCharManager().DeleteChar(pclLogic->GetCharManager().GetSlotById(charId));
}

// --- The scene -------------------------------------------------------------------------------------------------------

bool cltBattleManagerClient::LoadBattleMap(int32_t mapType)
{
    // Replaces the map in the battle's own world. False means that they fight without one, which
    // is no reason to stop: EnterBattleScene goes on regardless.
    constexpr float kFieldOfView = 50;
    const std::string& folder = GetBattleMapTypes().GetFolder(mapType);
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    if (!world)
        return false;
    const WorldScope scope(kBattleWorld);
    // The old map goes first, so that a failed load does not leave the last battle's ground
    // standing.
    world->UnloadWorld();
    if (folder.empty() || !world->LoadWorld(Format("nmap\\%s\\%s.Map", folder, folder).c_str()))
    {
        world->SetBusy(false); // they fight without a map; for one that loads everything would wait
        return false;
    }
    world->SetShowFog(GetClientConfig().showFog);
    world->GetCamera().SetFovDegrees(kFieldOfView);
    // The marks of the last map are finished before the pointer is given a group made from the new
    // terrain. This is reached only after a successful load.
    if (groundMarks)
        groundMarks->Finish();
    groundMarks = world->GetTerrain().MakeTPlaneEffectGroup({}, world->GetEffects());
    shownCells = {};
    return true;
}

// Builds the scene in a fixed order: old targets and figures go, the map is loaded, figures are
// placed around its centre, then come camera and windows, and at last the selection, which needs
// living figures to choose from.
void cltBattleManagerClient::EnterBattleScene(bool online)
{
    constexpr float kPace = 1.4f; // everybody moves faster than on the road
    SetSpeedFactor(kPace);
    pclLogic->GetCharManager().SetWorldScale(kBattleWorld, kPace);
    actions.ClearTargets();
    pclClient->GetBattleChars().RemoveAll();
    const cltBattleRoomInfo& room = *GetRoom(0);
    int32_t mapType = room.map.mapType;
    // An unknown map type is logged and replaced by type 0, so that there is still something to
    // load.
    if (mapType < 0)
    {
        LogOddNews("battle map", room.map.first);
        mapType = 0;
    }
    LoadBattleMap(mapType);
    SetCurrentWorld(kBattleWorld);
    for (int32_t place = 0; place < cltBattleRoomInfo::kParticipants; place++)
        CreateSideBattleChars(room.GetParticipantId(place), place);
    if (NWorldManager* const world = GetWorldManager(kBattleWorld))
        world->GetCamera().SetMode(NBaseCamera::kFreeMode); // hills and trees do not push it
    // First: a house, which is shown in the same world, may have left nearer bounds.
    GetClientConfig().ApplyCameraMode(cltClientConfig::kBattleCamera);
    SetCameraViewPreset();
    if (online)
        OpenBattleDialogs();
    SelectFirstMember();
}

// Picks the camera preset by the player's place in the room: place 2 gives 2, and 9 in a league
// match. Observers and players who are not found among the participants count as place 0.
void cltBattleManagerClient::SetCameraViewPreset()
{
    const cltCharClient* const own = observer ? nullptr : FindOwnChar();
    const int32_t place = own ? GetRoom(0)->FindParticipant(own->GetCharUnique()) : 0;
    constexpr int32_t kOfLeague = 7; // its players' places have views of their own; who watches has the first
    pclClient->GetCameraControl().SetBattleCameraPosition(
        uint32_t(std::max(place, 0) + (own && IsInDAVBattle() ? kOfLeague : 0)));
}

// Remembers how the player had turned the camera, as a difference from the yaw of his place, so
// that it also suits the other side: 3.5 at a place with yaw 3 is kept as 0.5. The flag is cleared
// in doing so, and a second call keeps nothing.
void cltBattleManagerClient::KeepView()
{
    const NWorldManager* const world = GetWorldManager(kBattleWorld);
    const NBaseCamera* const camera = world && std::exchange(isViewHisOwn, false) ? &world->GetCamera() : nullptr;
    if (camera)
        keptView = { camera->GetYaw() - yawOfPlace, camera->GetPitch(), camera->GetDistance() };
}

// Has to run after the preset is set, for the yaw found now is taken as that of the place. Place
// and flag are noted even when no view has been kept, as KeepView needs them at the end. League
// matches and offline fights neither use nor replace the kept view.
void cltBattleManagerClient::TakeKeptView()
{
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    NBaseCamera* const camera = world ? &world->GetCamera() : nullptr;
    if (!camera)
        return;
    yawOfPlace = camera->GetYaw();
    isViewHisOwn = !IsInDAVBattle() && !offline.running;
    if (!keptView || !isViewHisOwn)
        return;
    camera->SetYaw(yawOfPlace + keptView->turn);
    camera->SetPitch(keptView->pitch);
    camera->SetZoomTarget(keptView->distance);
}

void cltBattleManagerClient::OpenBattleDialogs()
{
    constexpr int32_t kTimerHeight = 56;
    FindBattleMenu(true);
    if (IsInDAVBattle())
    {
        pclClient->CloseDialog(CFLOAMainBGDlg::kId); // from which a match is watched
        pclClient->GetDAV().OpenMagicList();
    }
    const cltCharClient* const own = FindOwnChar();
    auto* const score = own && own->GetStatus().Test(cltCharStatus::Battleground)
                            ? pclClient->GetOrOpenDialog<CFBGScoreDlg>()
                            : nullptr;
    if (score)
        score->Show();
    if (auto* const timer = pclClient->GetOrOpenDialog<CFBattleTimer>())
    {
        // Under the score window, if there is one, a full height of its own below the lower edge:
        // a score at 0 with height 80 and a timer 30 high give 110. Otherwise at 56.
        timer->SetPosition(
            timer->GetX(), score ? score->GetY() + score->GetHeight() + timer->GetHeight() : kTimerHeight);
        timer->Show();
    }
    if (!observer && FindOwnPerson() && FindOwnPerson()->GetGageSkills().HasSkill())
        if (auto* const gauge = pclClient->GetOrOpenDialog<CFBattleGageDlg>())
            gauge->Show();
    if (auto* const bag = pclClient->GetDialog<CFSolInvenAllDlg>())
    {
        // The drag ends before the windows close, so that nothing hangs on the mouse from a window
        // that is gone.
        pclClient->GetDUIManager().CancelDrag();
        bag->CloseAll();
    }
}

void cltBattleManagerClient::SelectFirstMember()
{
    cltBattleCharManager& figures = pclClient->GetBattleChars();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person)
        return;
    int32_t slot = 0;
    // Runs from the highest key down without stopping, so the lowest key with a living member
    // wins: with key 1 dead and keys 2 and 4 alive, 4 is noted first and then replaced by 2. If
    // nobody lives, slot 0 remains.
    for (int32_t key = cltPersonInfo::kSquad; key >= 1; key--)
    {
        const int32_t place = pclClient->GetShortKeySlot(key);
        const FigureId figure = figures.FindBattleChar(kOwnSlot, place); // who rests has none
        if (figure && figures.GetBattleChar(figure)->GetLife() > 0)
            slot = place;
    }
    // The figures and the squad selection each keep a choice of their own, and both must be given
    // the same slot.
    figures.SelectBattleCharById(kOwnSlot, slot);
    pclClient->GetSquadSelection().Select(uint8_t(slot));
    if (person->GetSolStatusByte(slot) == 1)
        figures.SelectNextSquadMember(false);
}

// --- Words over the field --------------------------------------------------------------------------------------------

static constexpr uint32_t kMessageTime = 2999;

// Chooses which third of the picture is seen. Frames count from 1, and a nonzero one also starts
// the clock that Draw3D watches; 0 starts nothing and just brings back the waiting picture, if one
// is due.
void cltBattleManagerClient::ShowBattleMessage(int32_t frame)
{
    constexpr float kFrames = 3;
    constexpr int32_t kWaiting = 2;
    if (frame)
    {
        messageFrame = frame;
        messageStart = pclLogic->GetClock();
    }
    // Loaded at the first message and kept. Size and middle of the screen are worked out this
    // once, with the height of one frame: a texture 96 high gives 32.
    if (!message)
    {
        message = new CNScreenTexture;
        message->CreateWithFile(Format("LANG/%s/NGImg/BattleMsg.dds", GetLanguageFolder()).c_str(), 0, 0);
        const int32_t width = message->GetTextureWidth(),
                      height = int32_t(float(message->GetTextureHeight()) / kFrames);
        message->SetSize(width, height);
        message->SetPosition((pclClient->GetScreenWidth() - width) / 2, (pclClient->GetScreenHeight() - height) / 2);
    }
    // Frame 2 becomes index 1 and starts at a third of the height. Without a message, index 2, the
    // last third, is shown while the other side is awaited.
    const int32_t shown = messageFrame ? messageFrame - 1 : waitingForOther ? kWaiting : 0;
    message->SetTextureCoords(0, float(shown) / kFrames, 1, 1 / kFrames);
}

void cltBattleManagerClient::Draw3D()
{
    PROFILE("cltBattleManagerClient::Draw3D");
    // While the opening animation plays, nothing is drawn, and the time of a message is not
    // checked either.
    if (beginAnimation >= 0 && pclClient->GetTextAni().IsPlaying(beginAnimation))
        return;
    // When the message has run out, the picture is set back to the waiting one, for otherwise the
    // old third would go on being drawn while the other side is awaited.
    if (messageFrame && pclLogic->GetClock() - messageStart > kMessageTime)
    {
        messageFrame = 0;
        if (waitingForOther)
            ShowBattleMessage();
    }
    if (message && (waitingForOther || messageFrame))
        message->Render();
}
