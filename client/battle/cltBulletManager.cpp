/*
 * Flies the shots of a battle and lets their hits take effect when they arrive. Fire puts a shot
 * into a free place of a fixed table, and Action moves each one per call through flying, perhaps
 * coasting past its target, and waiting, after which the place is free again. Place turns the
 * progress that Fly works out into a position and a direction for the model, and the smoke methods
 * read the same position. Figures are looked up in the current world, so Fire and Action first
 * make the fight's world the current one.
 */
#include "game/battle/cltBulletManager.h"

#include "base/NProfiler.h"
#include "core/Format.h"
#include "core/Random.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "present/FightPictures.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <numbers>

// The first is the scale of a model whose kind names none. World distances are divided by the
// second to get the units in which speeds and model lengths are given: 8 becomes 10.
static constexpr float kModelSize = 0.025f, kUnits = 0.8f;
static constexpr float kPi = std::numbers::pi_v<float>;
static constexpr size_t kFlame = 42; // a kind of bullet

static float Now() { return float(GetFrameClock().GetTime()); }

// One shot, owned by its place in the table. It points into the list of kinds, so that list must
// stay where it is as long as shots exist.
struct cltBulletManager::Bullet
{
    enum State
    {
        kFlying,
        kCoasting, // past its target
        kWaiting,  // for its smoke to fade
    };

    cltBulletKindInfo* kind = nullptr;
    ActionKey key;
    int32_t shooter = 0, target = 0, course = 0;
    State state = kFlying;
    NiPoint3 start, end, place, before;
    float launch = 0, paused = 0, duration = 0, progress = 0, ratio = 0, removal = 0;
    // Mutable because PlayTrail, which otherwise only reads the shot, notes here when it last left
    // smoke.
    mutable float lastTrail = 0;
    // The part of the way that the shot may cover: below 1 it is held there until
    // SetBulletSpeedFactor raises it.
    float factor = 1;
    bool weakened = false, smokesDue = true;
    NiPointer<NiNode> node, tilt; // turns about the vertical axis; then up and down
    NiPointer<NiAVObject> close;  // a part of the model that is seen only while the camera follows the shot
};

cltBulletManager::cltBulletManager() : root(new NiNode) { LoadBulletKinds(kinds); }
cltBulletManager::~cltBulletManager() = default;

// Some bullets follow a way that a model draws with twenty-one nodes.
struct BulletCourse
{
    // Reads the nodes' places once. If the file or one of the nodes is missing, depth stays 0, so
    // the nodes may be used only after a look at depth.
    explicit BulletCourse(const char* file)
    {
        const NiPointer<NiAVObject> model = LoadNif(file);
        if (!model)
            return;
        // World transforms are worked out by the update; without it the nodes would not yet have
        // their places.
        model->Update(0);
        for (size_t i = 0; i < nodes.size(); i++)
        {
            NiAVObject* const node = model->GetObjectByName(Format("ani%d", i).c_str());
            if (!node)
                return;
            nodes[i] = node->GetWorld();
        }
        // Measured from node 1, not node 0, as the way starts there.
        depth = std::abs(nodes.back().translation.y - nodes[1].translation.y);
    }

    // Kept between 1 and 19 so that the next node exists too: 0.5 gives 11, and 1 would give 21
    // but is held at 19.
    size_t IndexAt(float ratio) const { return size_t(std::clamp(int32_t(ratio * 20 + 1), 1, 19)); }

    std::array<NiTransform, 21> nodes;
    float depth = 0; // 0: there is no such model
};

static const BulletCourse& GetThrow()
{
    // Loaded at the first use and kept; a file that was missing then is not tried again.
    static const BulletCourse course("NCourse\\Course_Ball.nif");
    return course;
}

static const BulletCourse& GetMeteorWay()
{
    static const BulletCourse course("NCourse\\Course_Meteor.nif");
    return course;
}

// Lays the model's way over the line from start to end: its depth is stretched to the length of
// the shot, its sideways and upward bends grow by the same scale. The depth must be above 0. From
// a ratio of 0.95 on, the last node is reached and the shot stays at the end.
static NiPoint3 FollowWay(const BulletCourse& course, const NiPoint3& start, const NiPoint3& end, float ratio)
{
    const size_t index = course.IndexAt(ratio);
    // How far the shot is between the two nodes: 0.52 gives 11.4, that is node 11 and 0.4 of the
    // step to node 12.
    const float part = std::clamp(ratio * 20 + 1 - float(index), 0.0f, 1.0f);
    const NiPoint3 from = course.nodes[index].translation, to = course.nodes[index + 1].translation;
    const NiPoint3 way = end - start, step = from + (to - from) * part - course.nodes[1].translation;
    // The lower bound keeps the division below from failing when a shot goes straight up or down.
    const float level = std::max(std::hypot(way.x, way.y), 0.001f), scale = way.Length() / course.depth;
    // The sideways vector used below is as long as the level part of the way, so dividing by that
    // length leaves the plain sideways distance.
    const float along = std::abs(step.y) / course.depth, aside = step.x * scale / level;
    return { start.x + way.x * along - way.y * aside, start.y + way.y * along + way.x * aside,
        start.z + way.z * std::min(along, 1.0f) + step.z * scale };
}

// The first of the figure's nodes that it has; without a figure the place that was given.
static NiPoint3 PointOf(int32_t figure, NiPoint3 point, bool asGiven, std::initializer_list<const char*> nodes)
{
    // The nodes are asked of the current world, so a caller must have made the fight's world
    // current before.
    const Char3DKey fighter = asGiven ? Char3DKey() : FindFighter(GetFightWorld(), figure);
    for (const char* const node : nodes)
        if (!fighter.IsNone() && GetCurrentWorldManager()->GetChars().GetCharNodePosition(fighter, node, point))
            break;
    return point;
}

// The present ends are handed in as the fallback, so this can be called again during the flight: a
// figure that is gone leaves its last known point.
void cltBulletManager::FindEnds(Bullet& bullet)
{
    const bool asGiven = bullet.kind->flags & kGivenPoints;
    bullet.start = PointOf(bullet.shooter, bullet.start, asGiven, { "SHOTDM1", "CENTERDM1", "CENTERDM" });
    bullet.end = PointOf(bullet.target, bullet.end, asGiven, { "CENTERDM1", "CENTERDM" });
}

// Works out the duration that Fire stores. Speed is either the time itself or thousandths per
// unit: distance 8 is 10 units, and speed 50 then makes 0.5. Such a time is held between 0.3 and
// 1, and for a throw raised to at least 0.8. With kAtMostTwoSeconds there is only the upper bound
// of 2.
static float FlightTime(const cltBulletKindInfo& kind, float distance, int32_t course)
{
    constexpr float shortestThrow = 0.8f;
    const float length = distance / kUnits;
    const float time = kind.flags & kSpeedIsTime ? kind.speed : length * kind.speed / 1000;
    if (kind.flags & kAtMostTwoSeconds)
        return std::min(time, 2.f);
    return kind.flags & kSpeedIsTime
               ? time
               : std::max(std::clamp(time, 0.3f, 1.f), course == cltBulletKindInfo::kThrown ? shortestThrow : 0);
}

// Returns the shot's place in the table, or 0 if the kind is unknown or the table is full. Place 0
// is left empty for that reason. A kind without a model flies all the same, with its sounds, smoke
// and hits.
int32_t cltBulletManager::Fire(int32_t kindIndex, ActionKey identifier, int32_t shooter, const NiPoint3& start,
    int32_t target, const NiPoint3& end, int32_t percent, int32_t course, uint32_t flags)
{
    const auto free = std::find(bullets.begin() + 1, bullets.end(), nullptr);
    if (kindIndex < 0 || size_t(kindIndex) >= kinds.size() || free == bullets.end())
        return 0;
    const WorldScope scope(GetFightWorld());
    auto bullet = std::make_unique<Bullet>();
    cltBulletKindInfo& kind = kinds[size_t(kindIndex)];
    bullet->kind = &kind;
    bullet->key = identifier;
    bullet->shooter = shooter;
    bullet->target = target;
    // The caller's course counts only if it is one of those after kStraight; otherwise the kind
    // decides.
    bullet->course =
        course > cltBulletKindInfo::kStraight && course <= cltBulletKindInfo::kFromAbove ? course : kind.course;
    bullet->start = start;
    bullet->end = end;
    FindEnds(*bullet);
    const bool isLevel = flags & kFliesLevel && !(kind.flags & kGivenPoints);
    // A level shot starts from the middle of the body instead of from SHOTDM1.
    if (isLevel)
        bullet->start = PointOf(shooter, start, false, { "CENTERDM1", "CENTERDM" });
    if (kind.flags & kFromTheSky && !(kind.flags & kGivenPoints)) // over whoever shoots
    {
        FindFighterPlace(shooter, bullet->start);
        bullet->start.z += 20 + float(RandomBelow(15));
    }
    // Comes after all changes of the start, for the end must take over the final height.
    if (isLevel)
        bullet->end.z = bullet->start.z;
    // With both places equal there is no step to read a direction from, so Place first points the
    // model along the whole way.
    bullet->place = bullet->before = bullet->start;
    bullet->launch = Now();
    bullet->weakened = percent < 100;
    bullet->factor = float(percent) / 100;
    bullet->duration = FlightTime(kind, (bullet->end - bullet->start).Length(), bullet->course);
    if (kind.LoadModel())
    {
        bullet->node = new NiNode;
        bullet->tilt = new NiNode;
        bullet->node->AttachChild(bullet->tilt);
        // Each shot gets a clone, as it turns and hides its model by itself while others of the
        // kind are in the air.
        bullet->tilt->AttachChild(NiClone(kind.model.Get()));
        if (!(kind.flags & kNoCamera))
            bullet->close = bullet->tilt->GetObjectByName("frontcamera");
        if (bullet->close)
            bullet->close->SetCulled(true);
        if (NWorldManager* const world = kind.flags & kLit ? GetWorldManager(GetFightWorld()) : nullptr)
            world->AttachLights(bullet->node);
        root->AttachChild(bullet->node, true);
        bullet->node->UpdateEffects();
        // The model gets its position, turn and size here already, so it is not shown unplaced
        // before the next Action.
        Place(*bullet);
    }
    if (kind.fireSound)
        pclLogic->QueueEffectSound(int16_t(kind.fireSound));
    *free = std::move(bullet);
    return int32_t(free - bullets.begin());
}

// --- Flight ----------------------------------------------------------------------------------------------------------

void cltBulletManager::Action()
{
    PROFILE("cltBulletManager::Action");
    constexpr float kFades = 2, kPastTarget = 1.2f, kNear = 0.7f;
    const WorldScope scope(GetFightWorld());
    for (int32_t slot = 1; slot < kSlots; slot++)
    {
        Bullet* const bullet = bullets[size_t(slot)].get();
        if (!bullet)
            continue;
        // A waiting shot has nothing left to do but still holds its place in the table, so
        // IsAnyBulletActive counts it until it is removed.
        if (bullet->state == Bullet::kWaiting)
        {
            if (Now() > bullet->removal)
                RemoveBullet(slot);
            continue;
        }
        // Works with the ratio from the last call, as Fly comes later. So a shot is set down at
        // its end before Arrive tells of the hit.
        Place(*bullet);
        // Only a flying shot can arrive, and Arrive changes the state, so the hit is told once.
        // Kinds without speed or duration arrive the first time they come by here.
        if (bullet->state == Bullet::kFlying &&
            (bullet->kind->speed <= 0 || bullet->duration <= 0 || bullet->ratio >= 1))
            Arrive(*bullet);
        PlayTrail(*bullet);
        const float before = bullet->ratio;
        Fly(*bullet, Now());
        // True only in the call in which the ratio passes 0.7, so the camera is told a single
        // time.
        if (before < kNear && bullet->ratio >= kNear)
            pclClient->GetBattleChars().OnBulletNear({ bullet->shooter });
        if (bullet->close)
            bullet->close->SetCulled(!pclClient->GetBattleChars().KeepsCamera({ bullet->shooter }));
        PlayTimedSmokes(*bullet);
        // A coasting shot goes on for another fifth of its way. One that Arrive has just set to
        // waiting passes the check below too, and gets its removal time there.
        const bool over = bullet->state == Bullet::kCoasting && bullet->ratio > kPastTarget;
        if (!over && bullet->state != Bullet::kWaiting)
            continue;
        bullet->state = Bullet::kWaiting;
        bullet->removal = Now() + kFades;
        if (bullet->node)
            bullet->node->SetCulled(true);
    }
}

void cltBulletManager::Fly(Bullet& bullet, float now)
{
    if (bullet.duration <= 0)
        return;
    // While a shot is held, the lost time is counted as pause, so that it later goes on from the
    // same spot without a jump. With duration 1 and progress 0.4, held until 3 after launch, the
    // pause is 2.6; at 3.1 progress is 0.5.
    if (bullet.ratio >= bullet.factor && bullet.factor < 1) // held on its way
    {
        bullet.paused = now - bullet.launch - bullet.progress * bullet.duration;
        return;
    }
    bullet.progress = std::max((now - bullet.launch - bullet.paused) / bullet.duration, 0.f);
    bullet.ratio = bullet.progress / bullet.duration;
    // Only a flying shot is stopped at its factor; a coasting one must get beyond 1 to reach its
    // end.
    if (bullet.state == Bullet::kFlying)
        bullet.ratio = std::min(bullet.ratio, bullet.factor);
}

void cltBulletManager::Arrive(Bullet& bullet)
{
    constexpr int32_t kWeak = 267;
    constexpr uint32_t kNoticeColour = 0xDCDCDC;
    const cltBulletKindInfo& kind = *bullet.kind;
    if (kind.endSmoke > 0)
        pclLogic->GetSmokeManager().Create(kind.endSmoke, bullet.end.x, bullet.end.y, bullet.end.z, 0, nullptr, 1, 0, 1,
            cltSmokeManager::kExpires, -1);
    PlaySmoke(bullet, BulletSmoke::kArrival);
    if (kind.hitSound)
        pclLogic->QueueEffectSound(int16_t(kind.hitSound));
    if (bullet.weakened)
        pclLogic->GetMessage().SetMsg(GetText_Notify(kWeak), 0, kNoticeColour);
    const bool fliesOn = kind.flags & kFliesOn && bullet.duration > 0; // else it would never come to its end
    // Set before the results are shown, so that whoever asks IsBulletUnhit from then on hears that
    // this one has struck.
    bullet.state = fliesOn ? Bullet::kCoasting : Bullet::kWaiting;
    ShowHitResults(bullet.key, bullet.target);
}

void cltBulletManager::Place(Bullet& bullet) const
{
    constexpr float kGravity = 20, kAbove = 12;
    const uint32_t flags = bullet.kind->flags;
    // Standing at the shooter or the target applies only to straight shots; on the other courses
    // the two flags do not fix the place. If both are set, the shooter wins.
    const uint32_t stands = bullet.course == cltBulletKindInfo::kStraight ? flags & (kAtShooter | kAtTarget) : 0;
    const float ratio = bullet.duration > 0 ? bullet.ratio : 0;
    bullet.before = bullet.place;
    if (stands & kAtShooter)
    {
        FindEnds(bullet); // who moves takes his flame along
        bullet.place = bullet.start;
    }
    else if (stands & kAtTarget)
        bullet.place = bullet.end;
    else if (bullet.course == cltBulletKindInfo::kFromAbove && GetMeteorWay().depth > 0)
        bullet.place = FollowWay(GetMeteorWay(), bullet.start, bullet.end, ratio);
    else
        bullet.place = bullet.start + (bullet.end - bullet.start) * ratio;
    // The addition is 0 at both ends and greatest halfway: with duration 1 it is 20 * 0.5 * 0.5 =
    // 5 there.
    if (bullet.course == cltBulletKindInfo::kThrown) // as far above the straight way as gravity asks for
        bullet.place.z += kGravity * ratio * (1 - ratio) * bullet.duration * bullet.duration;
    else if (bullet.course == cltBulletKindInfo::kFromAbove && flags & kFromTheSky && GetMeteorWay().depth <= 0)
        bullet.place.z += kAbove * (1 - ratio);
    // Replaces whatever height was worked out above, so such a shot keeps to the ground whatever
    // its course.
    if (flags & kLowFlight)
        bullet.place.z = GetPathGridHeight(bullet.place.x, bullet.place.y);
    // The position is needed for smoke and trail even without a model, so this check comes only
    // after it.
    if (!bullet.node)
        return;

    // A moving shot points along its last step and so follows a bent way. One that stands, or has
    // not moved, points from start to end.
    const NiPoint3 way =
        stands & kAtShooter || bullet.place == bullet.before ? bullet.end - bullet.start : bullet.place - bullet.before;
    const float level = std::hypot(way.x, way.y);
    constexpr float kSweep = kPi / 8; // of the flame, to both sides of the target
    // The turn goes from -22.5 degrees at ratio 0 through 0 in the middle to 22.5 at ratio 1.
    const float sweep = bullet.kind == &kinds[kFlame] ? (2 * ratio - 1) * kSweep : 0;
    bullet.node->SetTranslate(bullet.place);
    // The model looks along negative y when not turned, hence the swapped arguments: a way of (0,
    // -1) gives 0, one of (1, 0) a quarter turn.
    bullet.node->SetRotate(NiMatrix3::FromAngles(0, 0, std::atan2(way.x, -way.y) + sweep));
    const NiMatrix3 tilt = NiMatrix3::FromAngles(-std::atan2(way.z, level), 0, 0);
    const bool spins = bullet.course == cltBulletKindInfo::kThrown && GetThrow().depth > 0;
    // A thrown shot takes over the rotation of the nearest lower node of the throw's model, step
    // by step and without blending. Its places are not used.
    bullet.tilt->SetRotate(spins ? tilt * GetThrow().nodes[GetThrow().IndexAt(ratio)].rotation : tilt);
    float scale = flags & kFullSize ? 1 : bullet.kind->scale > 0 ? bullet.kind->scale : kModelSize;
    constexpr float kUsualLength = 119.833374f; // of a model that does not name its ends, in units
    // Overrides the scale above and stretches the model from start to end: 10 units for a model 20
    // long give 0.5.
    if (flags & kAtTarget)
        scale = (bullet.end - bullet.start).Length() / kUnits /
                (bullet.kind->length > 0 ? bullet.kind->length : kUsualLength);
    bullet.node->SetScale(scale);
}

// --- Smoke -----------------------------------------------------------------------------------------------------------

void cltBulletManager::PlaySmoke(const Bullet& bullet, int32_t event) const
{
    // Makes the smoke that the kind has for one event; an index of 0 or less means there is none.
    // The place comes from the anchor, then from a node of the figure if asked for, and last its
    // height may be set to the ground, so a later step overrides an earlier one.
    const BulletSmoke& smoke = bullet.kind->smokes[size_t(event)];
    if (smoke.smoke <= 0)
        return;
    NiPoint3 place = smoke.anchor == BulletSmoke::kAtTarget    ? bullet.end
                     : smoke.anchor == BulletSmoke::kAtShooter ? bullet.start
                                                               : bullet.place;
    // Indexed by event. Where there is no node, the place of the anchor stays.
    static constexpr const char* kNodes[BulletSmoke::kCount] = { "L_HANDDM1", "R_HANDDM1", "CENTERDM1", nullptr,
        nullptr, nullptr, nullptr, nullptr, "L_HANDDM1", "R_HANDDM1", "SHOTDM1" };
    if (smoke.flags & BulletSmoke::kAtNode && kNodes[event])
        place = PointOf(
            smoke.anchor == BulletSmoke::kAtTarget ? bullet.target : bullet.shooter, place, false, { kNodes[event] });
    if (smoke.flags & BulletSmoke::kOnGround)
        place.z = GetPathGridHeight(place.x, place.y);
    // The count is of repeats, not of puffs: 0 makes one, 2 makes three. Random size and turn are
    // drawn anew for each.
    for (int32_t i = 0; i <= smoke.repeat; i++)
    {
        const float scale = smoke.scale > 0                          ? smoke.scale
                            : smoke.flags & BulletSmoke::kRandomSize ? 0.1f + float(RandomBelow(40)) / 100
                                                                     : 1;
        const NiPoint3 way = bullet.end - bullet.start;
        const float turn = smoke.flags & BulletSmoke::kRandomTurn ? float(RandomBelow(360)) * kPi / 180
                           : smoke.flags & BulletSmoke::kAsBullet ? std::atan2(way.x, -way.y)
                                                                  : 0;
        pclLogic->GetSmokeManager().Create(smoke.smoke, place.x, place.y, place.z, 0, nullptr, smoke.parameter, turn,
            scale, cltSmokeManager::kExpires, -1);
    }
}

// In the first frame in which one is due, all that are due; then none.
void cltBulletManager::PlayTimedSmokes(Bullet& bullet) const
{
    if (!(bullet.kind->flags & kTimedSmokes) || !bullet.smokesDue)
        return;
    for (int32_t event = 0; event < BulletSmoke::kCount; event++)
    {
        const BulletSmoke& smoke = bullet.kind->smokes[size_t(event)];
        // The arrival smoke is left out, for Arrive plays it.
        if (event == BulletSmoke::kArrival || smoke.smoke <= 0 || smoke.time > bullet.progress)
            continue;
        PlaySmoke(bullet, event);
        bullet.smokesDue = false;
    }
}

// Leaves two kinds of smoke: one at intervals during the middle of the flight, and puffs that fill
// the gap when the shot has moved far since the last call. The second does not depend on the trail
// flag.
void cltBulletManager::PlayTrail(const Bullet& bullet) const
{
    static constexpr struct
    {
        float min;
        int32_t puffs;
    } kPuffs[] = { { 5, 3 }, { 3.5f, 2 }, { 1.5f, 1 } };
    constexpr float kFrom = 0.2f, kTo = 0.9f, kPause = 0.08f;
    // A kind with timed smokes leaves no such trail even if it has the trail flag.
    const bool leavesTrail = (bullet.kind->flags & (kTrail | kTimedSmokes)) == kTrail;
    if (leavesTrail && bullet.ratio > kFrom && bullet.ratio < kTo && Now() - bullet.lastTrail >= kPause)
    {
        bullet.lastTrail = Now();
        PlaySmoke(bullet, BulletSmoke::kTrailEvent);
    }
    const int32_t puff = bullet.kind->smokes[BulletSmoke::kPuffs].smoke;
    const float length = (bullet.place - bullet.before).Length() / kUnits;
    // The first row that fits is taken, so the table must go from the longest step to the
    // shortest: 4 units find the row with two puffs, and below 1.5 there are none.
    const auto row = std::ranges::find_if(kPuffs, [&](const auto& entry) { return length >= entry.min; });
    if (puff <= 0 || row == std::end(kPuffs))
        return;
    for (int32_t i = 1; i <= row->puffs; i++)
    {
        // Spread evenly between the two places without touching them: two puffs lie at one third
        // and two thirds.
        const NiPoint3 at = bullet.before + (bullet.place - bullet.before) * (float(i) / float(row->puffs + 1));
        pclLogic->GetSmokeManager().Create(puff, at.x, at.y, at.z, 0, nullptr, 1, 0, 1, cltSmokeManager::kExpires, -1);
    }
}

// --- Asked and told --------------------------------------------------------------------------------------------------

void cltBulletManager::RemoveBullet(int32_t slot)
{
    Bullet* const bullet = Find(slot);
    // The root holds the node as well, so without detaching it the model would stay in the scene
    // after the shot is gone.
    if (bullet && bullet->node)
        root->DetachChild(bullet->node);
    if (bullet)
        bullets[size_t(slot)].reset();
}

// Takes the shots away without letting them arrive, so no hits are shown for those still flying.
void cltBulletManager::ClearBullets()
{
    for (int32_t slot = 1; slot < kSlots; slot++)
        RemoveBullet(slot);
}

bool cltBulletManager::IsAnyBulletActive() const
{
    return std::ranges::any_of(bullets, [](const auto& bullet) { return bullet != nullptr; });
}

bool cltBulletManager::IsBulletUnhit(int32_t slot) const { return Find(slot) && Find(slot)->state == Bullet::kFlying; }

bool cltBulletManager::HasUnhitBullet() const
{
    return std::ranges::any_of(bullets, [](const auto& bullet) { return bullet && bullet->state == Bullet::kFlying; });
}

// Null for an empty place and for a shot without a model. The shot keeps ownership, so the pointer
// should not outlive it.
NiNode* cltBulletManager::GetBulletNode(int32_t slot) const { return Find(slot) ? Find(slot)->node.Get() : nullptr; }

// Asking for less than the present factor does not aim for that part of the way but stops the shot
// at once, as 0.01 is soon passed. From factor 1, 50 gives 0.01 and holds it where it is; 100
// afterwards gives 1 and lets it fly on.
void cltBulletManager::SetBulletSpeedFactor(int32_t slot, int32_t percent)
{
    constexpr float kAlmostStill = 0.01f;
    if (Bullet* const bullet = Find(slot))
        bullet->factor = float(percent) / 100 < bullet->factor ? kAlmostStill : float(percent) / 100;
}

void cltBulletManager::UpdateNodes()
{
    if (root->GetChildCount() > 0)
        root->Update(Now());
}

void cltBulletManager::Draw()
{
    PROFILE("cltBulletManager::Draw");
    DrawInWorld(GetFightWorld(), root);
}
