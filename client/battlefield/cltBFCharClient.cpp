// The fighter's model and what shows with it.
#include "game/battlefield/cltBFCharClient.h"

#include "core/Format.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BFDisplayKind.h"
#include "game/battlefield/BFMarkNames.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStatusPictureTable.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "game/world/cltEffectManager.h"
#include "net/records/BattleField.h"
#include "present/BattleAnimation.h"
#include "present/BattleCharBars.h"
#include "present/CharAnimation.h"
#include "present/cltAbilityManager.h"
#include "present/cltCharHeadMark.h"
#include "present/cltShapeManager.h"

#include <algorithm>
#include <numbers>

// Ties one fighter's state under the rules to what the player sees of him: a model in the
// battlefield world, with its marks, bars and name plate. SetCharInfo takes over a record and then
// builds the model, since the model needs the cell, yaw and look from it. The order code moves
// `place` and `yaw`, and UpdateModel hands both to the engine. What shows hangs on `handle`, so
// ReleaseModel takes it down before the handle is cleared. UpdateStatus, RefreshSight and ShowBars
// compare what is wanted with what shows already, and can therefore be called again and again.
static constexpr float kInTheAir = 6;

cltBFCharClient::cltBFCharClient(cltBFCharManagerClient& manager)
    : cltBFCharCommon(manager), chars(manager), animation(std::make_unique<BattleAnimation>()),
      bars(std::make_unique<BattleCharBars>()), headMark(std::make_unique<cltCharHeadMark>())
{
}

// The body runs while the members still live, and ReleaseModel needs the bars and the head mark to
// take them down.
cltBFCharClient::~cltBFCharClient() { ReleaseModel(); }

// Null while there is no battlefield world, which is why the callers test it before they touch a
// model.
NCharManager* cltBFCharClient::Models() const
{
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    return world ? &world->GetChars() : nullptr;
}

// A record that the common rules refuse leaves the present model as it is. Otherwise the order
// counts: CreateModel reads yaw, place and `transformed`, and what comes after it works on the new
// handle.
bool cltBFCharClient::SetCharInfo(const BFMakeChar& record)
{
    if (!cltBFCharCommon::SetCharInfo(record))
        return false;
    // The record gives degrees, the model takes radians: 90 becomes about 1.57.
    yaw = facing * std::numbers::pi_v<float> / 180;
    place = CentreOf(GetCell());
    transformed = record.transforms && record.lookKind > 0;
    CreateModel();
    TakePose(record.flags);
    if (IsInShip())
        SetAlpha(0);
    // Comes after TakePose, because both may set the current order and being dead has to win over
    // planting a trap.
    if (IsDead())
        PlayDying();
    ShowTurnMark();
    ShowBuildingBuff(GetBuildingBuff());
    return true;
}

// Bonuses go to the viewer's own side alone, and a negative one counts as 0: a range of 3 with a
// bonus of -1 stays 3.
static int32_t WinBonus(const cltBFCharClient& character, int32_t type)
{
    return character.IsMyTeam() ? std::max(pclClient->GetBattleField().GetContinueWinBonus(type), 0) : 0;
}

int32_t cltBFCharClient::GetMoveRange() const { return cltBFCharCommon::GetMoveRange() + WinBonus(*this, 2); }
int32_t cltBFCharClient::GetAttackRange() const { return cltBFCharCommon::GetAttackRange() + WinBonus(*this, 3); }
int32_t cltBFCharClient::GetSightRange() const { return cltBFCharCommon::GetSightRange() + WinBonus(*this, 4); }

// --- Model -----------------------------------------------------------------------------------------------------------

const cltKindInfo* cltBFCharClient::ChooseDisplayKind() const
{
    // A skin goes before the masks of the room below. While he is transformed it does not count,
    // and a skin number without a kind falls through to the other choices.
    if (sol->GetSkin() > 0 && !transformed)
        if (const cltKindInfo* const skin = FindKindInfo(sol->GetSkin()))
            return skin;
    const cltBattleFieldRoomInfoCommon* const room = manager.GetRoom();
    // In these two kinds of room the model depends on his kind, his weapon type and whether his
    // grade is above 0, not on the kind alone.
    const bool masked = room && (room->GetRoomKind() == bf::All || room->GetRoomKind() == bf::HousingGuildHunter);
    const cltKindInfo* const shown =
        masked ? FindKindInfo(GetBFDisplayKind(*kind, GetWeaponType(), GetGrade() > 0)) : nullptr;
    return shown ? shown : kind;
}

// May be called again for a new look, as the old model goes first. The display kind is chosen even
// when there is no world, since Play and GetBullet read it without needing a model.
void cltBFCharClient::CreateModel()
{
    ReleaseModel();
    displayKind = ChooseDisplayKind();
    NCharManager* const models = Models();
    if (!models)
        return;
    // The height of 0 is provisional; he is set on the terrain a few lines below.
    handle = models->CreateChar(displayKind->GetModelName(), place.x, place.y, 0, true);
    if (IsUserControlled())
        models->SetCharOption(handle, false); // in full detail also from afar
    models->SetCharPositionOnTerrain(handle, place.x, place.y);
    models->SetCharYaw(handle, yaw, true);
    ApplyAppearance();
}

// The bars go first, even when there is no world or model left. The rest is undone while the
// handle still names the model, and DeleteChar comes after that.
void cltBFCharClient::ReleaseModel()
{
    HideBars();
    NCharManager* const models = Models();
    if (!models || handle.IsNone())
        return;
    headMark->Reset();
    appearance.reset();
    // Setting the shown sight back to 0 makes RefreshSight notice a difference for the next model:
    // a sight of 5 is then registered anew under the new handle.
    if (std::exchange(shownSight, 0))
        GetWorldManager(kBattlefieldWorld)->RemoveFogRevealer(handle);
    goalFlag = {};
    models->DeleteChar(handle); // and the marks of his way
    handle = {};
    // These three describe the model that is gone. With them cleared, UpdateStatus starts the
    // effects again, and UpdateModel plays the running sequence and scales the new model.
    shownEffects.clear();
    shownSequence = 0;
    scaled = false;
}

// All fighters are a little larger than on the road.
void cltBFCharClient::ScaleModel() const
{
    // Multiplies the scale that the model has now, so a second call would enlarge it again: a
    // factor of 1.1 would become 1.21. UpdateModel guards this with `scaled`.
    if (N3DCChar* const model = Models()->GetCharSubSystem().GetCharManager().FindChar(handle.handle))
        model->SetScale(model->GetScale() * chars.GetModelScale());
}

void cltBFCharClient::RefreshSight()
{
    const bool sees = (IsMyTeam() || pclClient->IsObserver()) && !IsInShip() && !handle.IsNone();
    // A dead fighter keeps a sight of 1 if a user controls him, and has none otherwise.
    const int32_t sight = !sees ? 0 : IsDead() ? int32_t(IsUserControlled()) : GetSightRange();
    NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // The world is tested first, so that without one the new sight is not noted as shown and the
    // next call tries again.
    if (!world || std::exchange(shownSight, sight) == sight)
        return;
    // The old circle goes before the new one comes; a sight that shrinks from 5 to 3 would
    // otherwise leave the wider circle standing.
    world->RemoveFogRevealer(handle);
    if (sight > 0)
        world->AddFogRevealer(handle, float(sight));
}

// --- His way on the ground -------------------------------------------------------------------------------------------

void cltBFCharClient::DrawWay(std::span<const Point> cells) const
{
    constexpr float kSpacing = 0.5f;
    // The value is handed to SetRouteMark as the colour, so the order of the names matters.
    enum Colour
    {
        kEnemy,
        kOwn,
        kAlly,
    };
    if (cells.empty() || !Models() || handle.IsNone())
        return;
    std::vector<NiPoint3> points{ GetWorldPosition() };
    // CentreOf lifts boxes and fliers by kInTheAir; taking the same amount off again lays the line
    // on the ground.
    for (const Point cell : cells)
        points.push_back(CentreOf(cell) - NiPoint3{ 0, 0, HasAtb(KindFlag::TBOX | KindFlag::AIR) ? kInTheAir : 0 });
    Models()->GetCharSubSystem().GetCharManager().SetRouteMark(handle.handle, points,
        IsOwn()      ? kOwn
        : IsMyTeam() ? kAlly
                     : kEnemy,
        kSpacing);
}

void cltBFCharClient::ClearWay() const
{
    if (Models() && !handle.IsNone())
        Models()->GetCharSubSystem().GetCharManager().ClearRouteMark(handle.handle);
}

// Draws the way in up to two searches, the second starting where the first one ended. A far goal
// may therefore get a line that stops short of it, and `wayEnd` keeps the cell where it stops.
void cltBFCharClient::ShowWayTo(Point goal)
{
    constexpr int32_t kMaxSteps = 100;
    std::vector<Point> cells;
    Point from = GetCell();
    cltBFMapIDManager* const map = manager.GetCellMap();
    for (int32_t leg = 0; map && leg < 2 && from != goal; leg++)
    {
        const PathNode* end = map->GetPathFinder().Find(from.x, from.y, goal.x, goal.y, GetCharId(), GetTeam(),
            GetMoveClass(), GetCellWidth(), GetCellHeight(), kMaxSteps, 0, 0);
        const size_t first = cells.size();
        // The nodes lead from the end back to the start. The start has no parent and is left out,
        // as he stands there already.
        for (; end && end->parent; end = end->parent)
            cells.push_back({ end->x, end->y });
        // Turns round just the part of this leg: if the first leg gave 3 cells, the second is
        // reversed from index 3 on.
        std::reverse(cells.begin() + ptrdiff_t(first), cells.end());
        // Without a new cell another search from the same place would be no use, and back() below
        // needs a cell in the list.
        if (cells.size() == first)
            break;
        from = cells.back();
    }
    ClearWay();
    DrawWay(cells);
    // An x of -1 tells PlaceGoalFlag that there is no way yet.
    wayEnd = cells.empty() ? Point{ -1, -1 } : cells.back();
}

// People wear what they wear on the road, also over a skin; a beast is as its model is.
void cltBFCharClient::ApplyAppearance()
{
    cltShapeManager& shapes = pclClient->GetShapeManager();
    const bool wearsSkin = sol->GetSkin() > 0 && !transformed;
    // A model that was chosen by the room and not by a skin keeps its own look, or his clothes
    // would undo the mask.
    if (handle.IsNone() || (displayKind != kind && !wearsSkin) || !HasAtb(KindFlag::HERO | KindFlag::SOL))
        return;
    cltCharAppearance look = GetLook();
    // For the viewer's own squad the hero on the road supplies the look for this slot, in place of
    // what the record alone gives.
    if (const cltCharClient* const hero = IsOfOwnSquad() ? FindOwnChar() : nullptr)
        hero->GetSolAppearance(look, GetSquadSlot());
    // Made once for each model; ReleaseModel drops it, so that a new model gets its parts
    // collected afresh.
    if (!appearance)
    {
        appearance.reset(CreateAppearanceInfo());
        shapes.DeclareSlots(appearance.get(), GetKind(), handle);
        Models()->CollectAppearanceInfo(handle, appearance.get());
    }
    ShapeRequest request{ .character = handle,
        .info = appearance.get(),
        .appearance = &look,
        .kind = GetKind(),
        .motion = 3,
        .visibility = kShowAll,
        .weaponInHand = 1 };
    ShapeEffectCache effects;
    shapes.ApplyShape(request, nullptr, true);
    shapes.ApplyAppearance(Models(), request, effects);
}

// Hands place, yaw and movement to the engine. Until the model is ready it stops after the
// position, and the scaling and the start of the movement wait for the first call that finds it
// ready.
void cltBFCharClient::UpdateModel()
{
    constexpr float kRing = 4, kWideRing = 8, kWidestRing = 12; // by the cells that he covers
    // In mode 1 a dead fighter of a user is made invisible by StepDying; his shadow has to go too.
    const bool isGone = IsDead() && IsUserControlled() && manager.GetRoom()->GetMode() == 1;
    NCharManager* const models = Models();
    if (!models || handle.IsNone())
        return;
    models->SetCharPositionOnTerrain(handle, place.x, place.y); // also of one that still loads: shots go there
    if (!models->IsCharReady(handle))
        return;
    if (!std::exchange(scaled, true))
        ScaleModel();
    models->SetCharYaw(handle, yaw, false);
    models->SetBlobShadowSize(handle, isGone                ? 0
                                      : GetCellWidth() == 2 ? kWideRing
                                      : GetCellWidth() == 3 ? kWidestRing
                                                            : kRing);
    // Asked for before the branch, so that it is taken also when a new sequence starts and does
    // not set that one back to frame 0 on the next call.
    const bool begins = animation->TakeBegin();
    if (const int32_t sequence = animation->GetNumber(); sequence >= 1 && sequence != shownSequence)
    {
        PlayCharAnimation(*models, handle, GetKind(), sequence, animation->HasTrails());
        shownSequence = sequence;
    }
    else if (begins) // the same movement once more
        models->SetCharAnimationFrame(handle, 0);
}

void cltBFCharClient::SetAlpha(float alpha) const
{
    if (Models())
        Models()->SetAlpha(handle, alpha);
}

// The wish is kept even for the dead and for those aboard, whose alpha is ruled by other steps.
// ShowBars and UpdateNamePlate read it as well.
void cltBFCharClient::SetFaded(bool on)
{
    constexpr float kFaded = 0.2f;
    faded = on;
    if (!IsDead() && !IsInShip())
        SetAlpha(on ? kFaded : 1);
}

void cltBFCharClient::PulseModel() const
{
    constexpr float seconds = 0.5f;
    if (Models())
        Models()->SetCharBrightening(handle, true, seconds);
}

void cltBFCharClient::SetGlow(bool on) const
{
    const NiColor colour = IsOwn()      ? NiColor(0.64f, 1, 0.41f)
                           : IsMyTeam() ? NiColor(0.41f, 0.77f, 1)
                                        : NiColor(1, 0.388f, 0.388f);
    if (Models())
        Models()->SetOutline(handle, colour, on);
}

// --- Place -----------------------------------------------------------------------------------------------------------

NiPoint3 cltBFCharClient::CentreOf(Point cell) const
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (!world)
        return {};
    NiPoint3 centre = world->GetTerrain().GetCellCenterPosition({ cell.x, cell.y });
    // The cell of a large fighter is his corner with the lowest coordinates. The middle lies
    // halfway to the opposite corner: at x 10 with width 3 that is between cells 10 and 12, the
    // centre of 11. The height stays that of the first cell.
    if (IsMultiCell())
    {
        const NiPoint3 last =
            world->GetTerrain().GetCellCenterPosition({ cell.x + GetCellWidth() - 1, cell.y + GetCellHeight() - 1 });
        centre.x = (centre.x + last.x) / 2;
        centre.y = (centre.y + last.y) / 2;
    }
    if (HasAtb(KindFlag::TBOX | KindFlag::AIR))
        centre.z += kInTheAir;
    return centre;
}

void cltBFCharClient::SetCellAndWorldPosition(const BFPosition& to)
{
    SetPosition(to);
    OnPlaceChanged();
}

// Puts him in the middle of his cell and so drops whatever part of a walk he had done.
void cltBFCharClient::OnPlaceChanged() { place = CentreOf(GetCell()); }

// Where the engine has the model, which may differ from `place` until the next UpdateModel.
NiPoint3 cltBFCharClient::GetWorldPosition() const
{
    return Models() && !handle.IsNone() ? Models()->GetCharPosition(handle) : place;
}

Rect cltBFCharClient::GetScreenRect() const
{
    if (!Models() || handle.IsNone())
        return {};
    const ScreenRect rect = Models()->GetCharScreenRect(handle);
    return { rect.left, rect.top, rect.right, rect.bottom };
}

void cltBFCharClient::FaceTo(const NiPoint3& point)
{
    const NiPoint3 way = point - place;
    // So close to the point there is no sure direction, and he keeps his yaw. Both signs are
    // turned because yaw 0 looks towards smaller y; a point straight towards smaller x gives half
    // of pi.
    if (std::hypot(way.x, way.y) > 0.01f)
        yaw = WrapAngle(std::atan2(-way.x, -way.y));
}

// --- Marks and effects -----------------------------------------------------------------------------------------------

void cltBFCharClient::PlayEffect(int32_t effect, bool on) const
{
    if (effect > 0)
        pclLogic->GetEffectManager().PlayEffect(handle, effect, on);
}

void cltBFCharClient::PlayEffect(const char16_t* key, bool on) const { PlayEffect(GetEffectIndex(key), on); }

void cltBFCharClient::PlayKindSound(int32_t event) const
{
    if (const int32_t sound = kind ? kind->GetSoundEvent(event) : 0; sound > 0)
        pclClient->QueueEffectSound(int16_t(sound));
}

// Remembers the mark and no more; the next UpdateStatus turns it into the ring on the ground.
void cltBFCharClient::ShowCellMark(int32_t mark) { cellMark = mark; }

void cltBFCharClient::ShowTurnMark()
{
    const cltBattleFieldRoomInfoCommon* const room = manager.GetRoom();
    const bool begun = room && room->GetTurnTeam() != bf::kNoTeam;
    const bool active = begun && room->GetTurnTeam() == GetTeam() && CanActByState();
    // Before the first turn and for the dead there is no mark. All who cannot act now get the done
    // mark, and so does the side that is waiting.
    ShowCellMark(!begun || IsDead() ? kNoMark : active ? kActiveMark : kDoneMark);
}

// The voice and the stirring come with a fresh selection alone. The effect is set on each call, so
// CloseTurn can call this again with true to put it out once he is no longer ready.
void cltBFCharClient::SetSelected(bool on)
{
    if (on && !selected)
    {
        PlayKindSound(kindvoice::kIsSelected);
        stirs = true;
    }
    selected = on;
    PlayEffect(u"EFT_BF_ACTIONON", on && IsReadyState() && !IsDead());
}

void cltBFCharClient::SetTargetMarked(bool on)
{
    if (std::exchange(targetMarked, on) != on)
        PlayEffect(u"EFT_ENABLEATTACKAREA", on);
}

// 0 stands for not being marked, so a clock at 0 is stored as 1.
void cltBFCharClient::MarkAsPrey() { preySince = std::max(pclLogic->GetClock(), 1u); }

static bool Grows(const StatusPicture& state) { return state.number == STATUS_BREMEN1; }

void cltBFCharClient::OnStatesAdded(const StatusFlags& states)
{
    const StatusPicture* pictures[kStatusBits];
    const int32_t count =
        pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(states, pictures, kStatusBits);
    // Counts from the turn in which the state came; getting it once more starts the count anew.
    if (std::any_of(pictures, pictures + count, [](const StatusPicture* one) { return Grows(*one); }))
        growingSince = manager.GetRoom()->GetTurnNumber();
}

// His states, and the ring on the ground that tells whether he may still act.
void cltBFCharClient::UpdateStatus()
{
    // Gathers what should show now and compares it with what shows at the end. Effects that stay
    // are not touched, so they run on without starting over.
    std::vector<int32_t> wanted;
    shownIcons.clear();
    if (const StatusFlags& flags = GetStatus().flags; GetLife() > 0 && !flags.IsEmpty())
    {
        const StatusPicture* pictures[kStatusBits];
        const int32_t count =
            pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(flags, pictures, kStatusBits);
        for (int32_t i = 0; i < count; i++)
        {
            if (pictures[i]->effect > 0)
                wanted.push_back(pictures[i]->effect);
            // A negative value means that the state has no icon.
            if (pictures[i]->value >= 0)
            {
                const int32_t turns = growingSince > 0 ? manager.GetRoom()->GetTurnNumber() - growingSince : 0;
                // The icon moves on by one a turn, beginning with the second turn after the state
                // came. With value 20 and a state from turn 4 it is 20 in turns 4 and 5, and 21 in
                // turn 6.
                shownIcons.push_back(pictures[i]->value + (Grows(*pictures[i]) ? std::max(turns - 1, 0) : 0));
            }
        }
    }
    const int32_t mark = IsDead() || IsInShip() ? int32_t(kNoMark) : cellMark;
    const bool charges = step == Step::Approach || step == Step::Return;
    if (charges && HasAtb(KindFlag::DUSTWHENRUN))
        wanted.push_back(GetEffectIndex(u"EFT_STATUS_DUST"));
    const BFMark whose = FightsAlone() ? BFMark::OwnAlone
                         : IsOwn()     ? BFMark::Own
                         : IsMyTeam()  ? BFMark::Ally
                                       : BFMark::Enemy;
    const int32_t ring = mark == kNoMark ? 0 : GetEffectIndex(GetBFMarkName(whose, mark == kDoneMark, GetCellWidth()));
    if (ring > 0)
        wanted.push_back(ring);
    constexpr uint32_t aMoment = 1'500;
    if (preySince && !IsDead() && pclLogic->GetClock() - preySince < aMoment)
        wanted.push_back(GetEffectIndex(IsMyTeam() ? u"EFT_ATTACKAREAME" : u"EFT_ATTACKAREA"));
    if (wanted == shownEffects)
        return;
    for (const int32_t effect : shownEffects)
        if (!std::ranges::count(wanted, effect))
            PlayEffect(effect, false);
    for (const int32_t effect : wanted)
        if (!std::ranges::count(shownEffects, effect))
            PlayEffect(effect, true);
    shownEffects = wanted;
}

void cltBFCharClient::ShowBuildingBuff(const BFObjectInfo* info)
{
    // The three exclude one another, so the old one goes out before the new one is chosen, also
    // when he leaves the building.
    for (const char16_t* const effect : { u"EFT_BF_BUFF_ATTACK", u"EFT_BF_BUFF_DEFENCE", u"EFT_BF_BUFF_ATTDEF" })
        PlayEffect(effect, false);
    if (!info)
        return;
    // Life counts with the defending rates: attack 10 and life 5 together show the combined
    // effect, attack 10 alone the one for attack.
    const bool attack = info->buffRates[0] > 0,
               others = info->buffRates[1] > 0 || info->buffRates[2] > 0 || info->buffLifeRate > 0;
    if (attack || others)
        PlayEffect(!others ? u"EFT_BF_BUFF_ATTACK" : attack ? u"EFT_BF_BUFF_ATTDEF" : u"EFT_BF_BUFF_DEFENCE");
}

void cltBFCharClient::HideBars()
{
    if (!bars->IsShown())
        return;
    chars.DetachEnergyBar(bars->GetNode());
    bars->Hide();
}

// Hides the bars itself when something speaks against them, so the caller passes its wish and need
// not undo anything.
void cltBFCharClient::ShowBars(bool wanted)
{
    if (!wanted || faded || IsDead() || IsInShip() || handle.IsNone() || HasAtb(KindFlag::NOHEALTHBAR))
        return HideBars();
    if (!bars->IsShown())
        chars.AttachEnergyBar(bars->GetNode());
    bars->Show({ .own = IsOwn(),
        .life = GetLife(),
        .maxLife = std::max(GetMaxLife(), 1),
        .field = IsOwn()      ? BattleCharValues::kOwnUnit
                 : IsMyTeam() ? BattleCharValues::kAlly
                              : BattleCharValues::kEnemy });
    // The icons are those that UpdateStatus gathered, which Action therefore calls first.
    bars->ShowIcons(shownIcons);
}

void cltBFCharClient::PlaceBars()
{
    if (!bars->IsShown() || !Models())
        return;
    NiPoint3 over;
    // Some models may not give this node; the bars then hang at the position of the model.
    if (!Models()->GetCharNodePosition(handle, "ROOT", over))
        over = Models()->GetCharPosition(handle);
    bars->Place(over);
}

std::u16string cltBFCharClient::GetDisplayName() const
{
    // A summoned one bears the name of his hero before his own, as long as that hero is found.
    const cltBFCharCommon* const master = IsSummoned() ? manager.FindHeroOf(GetOwner()) : nullptr;
    return master ? Format(u"%s %s", master->GetName(), GetName()) : std::u16string(GetName());
}

void cltBFCharClient::UpdateNamePlate(bool wanted)
{
    constexpr uint32_t kPause = 1000;
    const uint32_t now = std::max(pclLogic->GetClock(), 1u);
    const bool shown = wanted && !faded && !IsDead() && !IsInShip() && !handle.IsNone();
    // The plate is built at once the first time, when the time is still 0, and after that about
    // once a second, so that a changed name or guild shows without building it on each call.
    if (shown && (!headMarkTime || now - headMarkTime > kPause))
    {
        headMarkTime = now;
        constexpr int32_t kDefender = 4662, kAttacker = 4663;
        const cltPersonInfoChild* const player = IsOfOwnSquad() ? FindOwnPerson() : nullptr;
        const char16_t* const guild = player ? player->GetGuildName() : nullptr;
        const std::u16string text = guild && *guild ? Format(u"[%s]%s", guild, GetDisplayName()) : GetDisplayName();
        const int32_t room = manager.GetRoom()->GetRoomKind();
        const bool hasSides = room == bf::All || room == bf::HousingGuildHunter;
        headMark->Build({ .owner = handle,
            .name = text.c_str(),
            .side = int8_t(GetTeam() < bf::kTeams ? GetTeam() : -1),
            .ownSide = IsOwn(),
            .kind = GetKind() });
        // The title is added to the plate just built, so it has to follow Build. Team 0 gets the
        // defender's line, the other the attacker's.
        if (hasSides)
            headMark->SetTitleLine(handle, GetText_Interface(GetTeam() ? kAttacker : kDefender), GetKind());
    }
    headMark->SetVisible(shown);
}

// --- What his rules tell the screen ----------------------------------------------------------------------------------

void cltBFCharClient::OnReborn()
{
    // Ends a fading that still runs. Together with Finish, which takes away the Dead order, this
    // keeps StepDeathFade from making him transparent again.
    deathFade = 0;
    SetAlpha(1);
    Finish();
    ShowTurnMark();
    chars.GetClientRoom()->ShowCharOnMainMap(*this);
    PlayEffect(u"EFT_MAGIC_HEAL_CENTER");
    if (transformed)
        PlayKindSound(kindvoice::kGreets);
}

void cltBFCharClient::OnStatusChanged() { UpdateStatus(); }

void cltBFCharClient::OnLifeGained(int32_t amount)
{
    constexpr int32_t kLifeNumber = 14;
    if (amount > 0)
        pclClient->GetAbilityManager().AddAbility(kLifeNumber, amount, handle, GetCharId(), 3);
}
