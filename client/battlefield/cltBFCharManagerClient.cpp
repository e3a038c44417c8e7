// The fighters from frame to frame, and whom of them the player commands.
#include "game/battlefield/cltBFCharManagerClient.h"

#include "base/NProfiler.h"
#include "dialogs/battlefield/CFBattleFieldAutoMoveDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "platform/File.h"
#include "present/FightPictures.h"
#include "present/NCameraControl.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <cstdlib>

// Keeps the fighters of a battlefield on the client, steps them once per frame in Action and
// tracks which of them the player commands. The team array holds fighter indices with -1 for an
// empty place, and the selection is a place in that array, not a pointer, so it outlives the
// replacement of a fighter object. Server data enters through MakeChar, DeleteChar, SetTeamSlots
// and OnTurn; selecting then drives the sounds, the command menu and the squad selection. The
// energy bars of the fighters hang below one shared node, which DrawEnergyBar places, updates and
// draws.
cltBFCharManagerClient::cltBFCharManagerClient() : barRoot(new NiNode) { team.fill(-1); }
cltBFCharManagerClient::~cltBFCharManagerClient() { Clear(); }

// The base class gets its fighters from here, which is what the static_casts in GetFighter and in
// the ForEach callbacks count on.
std::unique_ptr<cltBFCharCommon> cltBFCharManagerClient::NewChar() { return std::make_unique<cltBFCharClient>(*this); }

// Null while there is no room, so callers must either test room first, as DeleteChar does, or run
// only during a battle.
cltBattleFieldRoomInfoClient* cltBFCharManagerClient::GetClientRoom() const
{
    return static_cast<cltBattleFieldRoomInfoClient*>(room);
}

cltBFCharClient* cltBFCharManagerClient::GetFighter(int32_t index) const
{
    return static_cast<cltBFCharClient*>(GetChar(index));
}

// Who tests a map may have his own measure.
static float ReadModelScale()
{
    // The file holds whole percents: "125" gives 1.25. Without the file the scale is 1.1.
    constexpr float kUsual = 1.1f, kPercent = 100;
    const std::optional<std::string> text = platform::ReadFile(u"TBSSCALE.txt");
    return text ? float(std::atoi(text->c_str())) / kPercent : kUsual;
}

void cltBFCharManagerClient::ClearBattleField()
{
    ShowTurnMarks(false);
    // Read anew for each battlefield, so a changed file takes effect without a restart.
    modelScale = ReadModelScale();
    controlTime = 0;
    Clear();
    gone.clear();
    infos.Clear();
    team.fill(-1);
    // Here -1 means none. selectedPlace counts places in team, whereas hovered and followed hold
    // fighter indices; the two must not be mixed.
    selectedPlace = hovered = glowing = followed = waitingFor = -1;
    mode = Mode::None;
    grid.Forget();
    preview = {};
    refresh = true;
    skipRequested = false;
    showNames = true;
    askedToGoOn.clear();
    cellEffects.clear();
}

bool cltBFCharManagerClient::Action()
{
    constexpr uint32_t kAnswerTime = 200;
    PROFILE("cltBFCharManagerClient::Action");
    // Runs over the whole capacity because slots may be empty. The fighters step first, so that
    // the camera and the automatic moves below see their state of this frame.
    for (int32_t i = 0; i < GetCapacity(); i++)
        if (cltBFCharClient* const character = GetFighter(i))
            character->Action();
    UpdateGrid();
    UpdateHoverPreview();
    grid.Action(GetSelectedChar());
    if (IsMyTurn())
        StepAutoMoves();
    FollowWalker();
    StepTurnSkip();
    // An order without an answer blocks only for a while: sent at clock 1000, it is still awaited
    // at 1200 and given up at 1201.
    if (waitingFor >= 0 && pclLogic->GetClock() - orderSent > kAnswerTime)
        waitingFor = -1;
    gone.clear(); // nobody works on them any more
    return true;
}

// The camera goes along until he stands.
void cltBFCharManagerClient::FollowWalker()
{
    const cltBFCharClient* const character = GetFighter(followed);
    // A queued rush counts too, otherwise the camera would let go of him in the moment before he
    // sets off.
    if (character && (character->IsWalking() || character->HasQueuedOrder(OrderKind::Rush)))
        FocusCameraOnChar(followed);
    else
        followed = -1;
}

cltBFCharCommon* cltBFCharManagerClient::MakeChar(const BFMakeChar& record)
{
    const bool fallenStayAway =
        room && (room->IsHousingSolHunt() || room->IsHousingGuildHunt() || room->IsTeamLeague());
    // In these kinds of room a dead server unit is not made at all, so callers must expect null.
    if (fallenStayAway && bf::IsServerUnit(record.owner) && record.life <= 0)
        return nullptr;
    // While the base class works, remade names the index being filled. If it deletes the former
    // fighter of that index, DeleteChar sees the match and leaves team place, selection and hover
    // alone.
    remade = record.charId;
    cltBFCharCommon* const made = cltBFCharManagerCommon::MakeChar(record);
    remade = -1;
    // The selection goes by index and so already points to the new object, but that object has not
    // yet been told that it is selected.
    if (made && GetSelectedChar() == made)
        GetSelectedChar()->SetSelected(true);
    return made;
}

bool cltBFCharManagerClient::DeleteChar(int32_t index)
{
    cltBFCharClient* const character = GetFighter(index);
    if (!character)
        return false;
    cltBattleFieldRoomInfoClient* const field = room ? GetClientRoom() : nullptr;
    if (field)
        field->HideCharOnMainMap(*character); // who is made anew may be of another side
    character->HideBars();
    // A replacement ends here: the fighter is not really leaving, so the room is not told and his
    // place in the team stays.
    if (index == remade)
        return cltBFCharManagerCommon::DeleteChar(index);
    if (field)
        field->OnGone(*character);
    character->ProcessRoomOut(); // a member of the squad is on the road again
    // Must be asked before the deletion, since afterwards the index no longer leads to this
    // fighter.
    const bool wasSelected = GetSelectedChar() == character;
    const bool done = cltBFCharManagerCommon::DeleteChar(index);
    std::ranges::replace(team, index, -1);
    if (hovered == index)
        hovered = -1;
    // selectedPlace still holds the old place here, so the search goes on from the one after it.
    // Only if nobody else can act is the selection dropped.
    if (wasSelected && !SelectNextTeamChar())
        Deselect();
    refresh = true;
    return done;
}

void cltBFCharManagerClient::OnServerUnitGone(cltBFCharCommon& character)
{
    pclLogic->GetSmokeManager().SpawnDeathSmokes(character.GetCharId(), kBattlefieldWorld);
}

// --- The player's own ------------------------------------------------------------------------------------------------

void cltBFCharManagerClient::SetTeamSlots(std::span<const int16_t> indices)
{
    // Looked up before team is emptied, because the selection is found through team.
    const cltBFCharClient* const before = GetSelectedChar();
    team.fill(-1);
    size_t count = 0;
    // Negative indices are skipped and the others move up: -1, 7, 3 becomes 7, 3 and then empty
    // places. Whatever exceeds the team size is dropped.
    for (const int16_t index : indices)
        if (index >= 0 && count < team.size())
            team[count++] = index;
    // The selection follows the fighter, not the place: if he moves from place 0 to place 2,
    // selectedPlace becomes 2.
    const auto still = before ? std::ranges::find(team, before->GetCharId()) : team.end();
    selectedPlace = still != team.end() ? int32_t(still - team.begin()) : -1;
    const auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>();
    // While the command menu shows a building, nobody is selected in his stead, as SelectTeamChar
    // would open the menu for a fighter.
    if (selectedPlace < 0 && !(menu && menu->ShowsBuilding()))
        SelectNextTeamChar();
}

cltBFCharClient* cltBFCharManagerClient::GetTeamChar(int32_t place) const
{
    // Null for a place out of range as well as for an empty one, so selectedPlace may be passed
    // even when it is -1.
    return place >= 0 && place < kTeam ? GetFighter(team[size_t(place)]) : nullptr;
}

int32_t cltBFCharManagerClient::FindTeamCharBySquadSlot(int32_t slot) const
{
    // The place in team and the squad slot are different numbers. The result is the fighter's
    // index, or -1 if nobody in the team has that slot.
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place); character && character->GetSquadSlot() == slot)
            return character->GetCharId();
    return -1;
}

bool cltBFCharManagerClient::IsTeamChar(int32_t index) const
{
    // Without the first test -1 would count as a member whenever a place is empty.
    return index >= 0 && std::ranges::count(team, index) > 0;
}

cltBFCharClient* cltBFCharManagerClient::GetSelectedChar() const { return GetTeamChar(selectedPlace); }

cltBFCharClient* cltBFCharManagerClient::GetCommander() const { return GetFighter(FindTeamCharBySquadSlot(0)); }

bool cltBFCharManagerClient::SelectTeamChar(int32_t index)
{
    const auto found = std::ranges::find(team, index);
    cltBFCharClient* const character = found != team.end() ? GetFighter(index) : nullptr;
    if (!character)
        return false;
    if (cltBFCharClient* const before = GetSelectedChar(); before && before != character)
        before->SetSelected(false);
    const auto place = int32_t(found - team.begin());
    // The old place is compared while the new one is stored. Choosing the same fighter again still
    // cancels the modes and opens his menu, but plays no sound and leaves the squad selection as
    // it is.
    const bool isOther = std::exchange(selectedPlace, place) != place;
    constexpr int16_t kShipSound = 116, kEngineSound = 115;
    if (isOther && character->HasAtb(KindFlag::TRANSPORTSHIP))
        pclClient->QueueEffectSound(kShipSound);
    else if (isOther && character->GetKind() == KindIndexHash::FindIndex(u"KIND_BFTREBUCHET1"))
        pclClient->QueueEffectSound(kEngineSound);
    character->SetSelected(true);
    CancelModes();
    refresh = true;
    if (isOther)
        pclClient->GetSquadSelection().Select(uint8_t(character->GetSquadSlot()));
    GetClientRoom()->OpenCommandMenuForChar(*character);
    return true;
}

void cltBFCharManagerClient::SelectTeamCharOfSquad(int32_t squadSlot)
{
    const int32_t index = FindTeamCharBySquadSlot(squadSlot);
    // Nothing happens if he is already selected, so modes in progress are not cancelled.
    if (index >= 0 && GetSelectedChar() != GetFighter(index))
        SelectTeamChar(index);
}

void cltBFCharManagerClient::ShowTeamCharOfSquad(int32_t squadSlot)
{
    const cltBFCharClient* const character = GetFighter(FindTeamCharBySquadSlot(squadSlot));
    if (!character)
        return;
    SelectTeamCharOfSquad(squadSlot);
    // Needed for a fighter who was selected before, since the call above then does nothing.
    GetClientRoom()->OpenCommandMenuForChar(*character);
    FocusCameraOnChar(character->GetCharId());
}

// The next who can do something; also from the last to the first. False: there is no other.
bool cltBFCharManagerClient::SelectNextTeamChar()
{
    // With somebody selected the round stops before coming back to him; otherwise it covers every
    // place. In a team of five, from place 3 it tries 4, 0, 1, 2; with selectedPlace at -1 it
    // tries 0 to 4.
    for (int32_t step = 1; step <= kTeam - (GetSelectedChar() != nullptr); step++)
    {
        const int32_t place = (std::max(selectedPlace, -1) + step) % kTeam;
        const cltBFCharClient* const character = GetTeamChar(place);
        // Squad slot 0 is never passed over for fighting alone; the other slots are.
        const bool alone = character && character->GetSquadSlot() > 0 && character->FightsAlone();
        if (character && !alone && !character->IsDead() && character->CanActByState() && !character->IsAutoMoving())
            return SelectTeamChar(character->GetCharId());
    }
    return false;
}

void cltBFCharManagerClient::Deselect()
{
    // Has to come before selectedPlace is reset, or he could no longer be found.
    if (cltBFCharClient* const character = GetSelectedChar())
        character->SetSelected(false);
    selectedPlace = -1;
    CancelModes();
    grid.HideAll();
}

bool cltBFCharManagerClient::IsMyTurn() const { return room && room->GetOwnTeam() == room->GetTurnTeam(); }

bool cltBFCharManagerClient::IsTeamTurnOver() const
{
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place); character && character->CanActByState())
            return false;
    // A team without members counts as finished.
    return true;
}

bool cltBFCharManagerClient::IsTeamBusy() const
{
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place))
            if (const OrderKind order = character->GetOrderKind();
                order != OrderKind::Wait && order != OrderKind::Guard && order != OrderKind::Dead &&
                order != OrderKind::TrapPlant)
                return true;
    return false;
}

bool cltBFCharManagerClient::IsAnyAutoMove() const
{
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place);
            character && character->IsAutoMoving() && character->IsWalking())
            return true;
    return false;
}

void cltBFCharManagerClient::OnTurn()
{
    // An order still unanswered belongs to the turn before and must not hold up the new one.
    waitingFor = -1;
    CancelModes();
    if (auto* const question = pclClient->GetDialog<CFBattleFieldAutoMoveDlg>())
        question->OnTurn();
    // Goes to all fighters, not just to the team.
    ForEach([](cltBFCharCommon& character) { static_cast<cltBFCharClient&>(character).OnNewTurn(); });
    refresh = true;
}

// --- What is seen ----------------------------------------------------------------------------------------------------

void cltBFCharManagerClient::FocusCameraOnChar(int32_t index) const
{
    constexpr float kNearTheEdge = 20;
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    NCameraController* const camera = world ? &world->GetCamera() : nullptr;
    const cltBFCharClient* const character = GetFighter(index);
    if (!character || !camera)
        return;
    // Running camera work is ended only once there is a fighter to look at; a bad index leaves it
    // untouched.
    pclClient->GetCameraControl().EndCameraWork();
    // This copy serves only the test against the bounds; the target below is his real position.
    NiPoint3 place = character->GetWorldPosition();
    if (camera->ClampToBounds(place)) // else one would look from beyond the ground
        camera->SetDistance(kNearTheEdge);
    camera->SetTarget(character->GetWorldPosition());
}

void cltBFCharManagerClient::SetTeamGlow(bool on) const
{
    for (int32_t place = 0; place < kTeam; place++)
        if (const cltBFCharClient* const character = GetTeamChar(place))
            character->SetGlow(on);
}

// Heroes wear their names; of others the one below the mouse.
void cltBFCharManagerClient::UpdateNameVisibility() const
{
    const bool mayShow = showNames && IsInterfaceShown();
    ForEach(
        [=, this](cltBFCharCommon& character)
        {
            // Called for everyone in turn, so that the one the mouse has left loses his name. With
            // the interface hidden, heroes lose theirs too.
            static_cast<cltBFCharClient&>(character).UpdateNamePlate(
                mayShow && (character.GetCharId() == hovered || character.HasAtb(KindFlag::HERO)));
        });
}

void cltBFCharManagerClient::AttachEnergyBar(NiNode* bar) const
{
    if (bar)
        barRoot->AttachChild(bar, true);
}

void cltBFCharManagerClient::DetachEnergyBar(NiNode* bar) const
{
    if (bar)
        barRoot->DetachChild(bar);
}

void cltBFCharManagerClient::DrawEnergyBar() const
{
    if (!IsInterfaceShown())
        return;
    // The bars are placed before the node is updated, so that they are drawn where the fighters
    // stand in this frame.
    ForEach([](cltBFCharCommon& fighter) { static_cast<cltBFCharClient&>(fighter).PlaceBars(); });
    barRoot->Update(float(GetFrameClock().GetTime()));
    DrawInWorld(kBattlefieldWorld, barRoot);
}

void cltBFCharManagerClient::ShowTargetMark(int32_t mark, int32_t index, bool on) const
{
    constexpr const char16_t* kMarks[] = { u"EFT_BF_TARGET_1", u"EFT_BF_TARGET_2", u"EFT_BF_TARGET_3",
        u"EFT_BF_TARGET_4", u"EFT_BF_TARGET_D", u"EFT_BF_TARGET_X" };
    const cltBFCharClient* const character = GetFighter(index);
    // Marks count from 0: mark 0 plays EFT_BF_TARGET_1, mark 5 EFT_BF_TARGET_X, and any other
    // number is ignored.
    if (character && mark >= 0 && size_t(mark) < std::size(kMarks))
        character->PlayEffect(kMarks[mark], on);
}
