/*
 * Plays a magic over several calls and decides when its blow counts. MakeMagicObject picks the
 * object for a type, Start sets it up, and Action gives true once it is over. The blow comes about
 * in one of three ways: directly through Land, with a bullet that carries the key, or with an
 * order that a summoned figure carries. Exactly one of them should answer for a blow, so each path
 * that cannot show anything falls back to Land. Camera work runs beside this and can only delay
 * the end, not the blow of a thunder or a bullet.
 */
#include "game/battle/MagicObjects.h"

#include "core/Random.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/FightPictures.h"
#include "present/NCameraControl.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "scenegraph/NiPoint3.h"

#include <vector>

// --- What all of them ask of the battle ------------------------------------------------------------------------------

static cltBattleCharManager& Figures() { return pclClient->GetBattleChars(); }

// What it brings about is seen now, also what waits for a second blow.
static void Land(const MagicStartInfo& info)
{
    // The battlefield shows the hits kept under the key; elsewhere the battle manager issues the
    // orders, here for this one target.
    if (GetFightWorld() == kBattlefieldWorld)
        ShowHitResults(info.key, info.target);
    else
        pclLogic->GetBattleManager().IssueTargetOrders(info.key, { info.target }, true);
}

// Who has cast it, or whom it was for, has gone meanwhile.
static bool LandUnseen(const MagicStartInfo& info)
{
    // Gives true so that an Action can end with it: the blow counts even if there is nothing left
    // to show it on.
    Land(info);
    return true;
}

// The fighter's own place comes first. The tile serves only if placeOnly is set and both
// coordinates are 0 or more. After false the position must not be used.
bool CMagicBaseObj::FindTarget(NiPoint3& position) const
{
    if (FindFighterPlace(info.target, position))
        return true;
    NWorldManager* const world = placeOnly && info.tileX >= 0 && info.tileY >= 0 ? GetCurrentWorldManager() : nullptr;
    if (!world)
        return false;
    position = world->GetPath().GetPathCellCenter(CellKey(info.tileX, info.tileY));
    return true;
}

static bool IsCameraBusy() { return pclClient->GetCameraControl().IsRunning(); }

CMagicBaseObj::~CMagicBaseObj()
{
    // Gives the camera back however the object ends, but only while this caster still holds it; by
    // now it may follow another one.
    if (camera > 0 && Figures().KeepsCamera(caster))
        Figures().EndCameraHold();
}

// The camera goes from the caster to the target before the magic may end.
class CameraOpening
{
public:
    // Called again and again: step 0 starts the shot once, step 1 waits until the camera control
    // has finished, and step 2 is final, so later calls give true at once. With camera below 1 the
    // first call runs through all three and returns true.
    bool Step(FigureId caster, FigureId target, int32_t camera)
    {
        if (step == 0)
        {
            if (camera > 0)
                Figures().StartCameraShot(caster, target);
            step = 1;
        }
        if (step == 1 && (camera < 1 || !IsCameraBusy()))
            step = 2;
        return step == 2;
    }

private:
    int32_t step = 0;
};

// --- Smoke, then the hit ---------------------------------------------------------------------------------------------

class CMagicThunderObj : public CMagicBaseObj
{
public:
    using CMagicBaseObj::CMagicBaseObj;

    void Start() override
    {
        // Set before the early return. Without thunder info the delay stays 0, and the first
        // Action lands the blow at once.
        started = pclLogic->GetClock();
        const ThunderInfo* const thunder = owner.FindThunderInfo(info.magic);
        if (!thunder)
            return;
        NiPoint3 place;
        const int32_t smoke = GetFightWorld() == kBattlefieldWorld ? thunder->fieldSmoke : thunder->smoke;
        // The smoke stands on the terrain, so its height is asked for there and not taken from the
        // place found.
        if (smoke && FindTarget(place))
            pclLogic->GetSmokeManager().Create(
                smoke, place.x, place.y, GetTerrainHeightAt(place.x, place.y), 0, nullptr, 0, 0, thunder->factor, 0, 0);
        // A faster battle waits less: a delay of 900 at factor 1.5 becomes 600. A factor of 0 or
        // below cannot divide, and the delay stays as it is.
        const float speed = pclLogic->GetBattleManager().GetSpeedFactor();
        delay = uint32_t(speed > 0 ? float(thunder->delay) / speed : float(thunder->delay));
    }

    // Blow and camera run side by side. The blow falls once the delay is over, even if the camera
    // still moves, and the object ends when both are done.
    bool Action() override
    {
        // Comes before the test of the delay, or the camera would not start until the delay had
        // passed.
        const bool opened = opening.Step(caster, target, camera);
        if (pclLogic->GetClock() - started < delay)
            return false;
        // Marked as done in the same step, because Action passes here again while the camera is
        // under way.
        if (!std::exchange(hit, true))
            Land(info);
        if (!opened)
            return false;
        const MagicAttribute* const magic = owner.GetAttribute(info.magic, info.grade);
        // Comes last, since it removes the figure from which the camera shot set out.
        if (magic && magic->flags & MagicAttribute::UsesUpCaster && GetFightWorld() != kBattlefieldWorld)
            UseUpCaster();
        return true;
    }

private:
    void UseUpCaster()
    {
        constexpr int32_t first = 3500, last = 21'999; // nobody whom a player leads
        const cltBattleChar* const figure = Figures().GetBattleChar({ info.caster });
        const cltCharClient* const owner = figure ? FindCharacter(figure->GetOwner()) : nullptr;
        NiPoint3 place;
        // Outside 3500 to 21999, or without a place to show the smoke, the caster stays in the
        // fight.
        if (!owner || owner->GetCharUnique().value < first || owner->GetCharUnique().value > last ||
            !FindFighterPlace(info.caster, place))
            return;
        pclLogic->GetSmokeManager().Create(
            FindSmokeKind(u"SMOKE_PERSONCANNON_HIT_ON_GROUND"), place.x, place.y, place.z, 0, nullptr, 0, 0, 1, 0, 0);
        // Looked up before RemoveBattleChar, because owner and slot are read from the figure. A
        // slot below 0 means that no squad member stands behind it.
        cltPersonInfoChild* const person = figure->GetSquadSlot() >= 0 ? FindPerson(figure->GetOwner()) : nullptr;
        cltSolInfo* const sol = person ? person->GetSol(figure->GetSquadSlot()) : nullptr;
        Figures().RemoveBattleChar({ info.caster });
        if (sol)
            sol->SetKind(0);
    }

    CameraOpening opening;
    uint32_t started = 0, delay = 0;
    bool hit = false;
};

// --- Bullets ---------------------------------------------------------------------------------------------------------

static void FireBullet(int32_t kind, const MagicStartInfo& info, const NiPoint3& from, const NiPoint3& to)
{
    constexpr int32_t kWholeSpeed = 100;
    // When a bullet does fly it carries the key, and the hit is left to it; a Land here as well
    // would show the hit before the bullet arrives.
    if (kind < 1 ||
        !pclLogic->GetBulletManager().Fire(kind, info.key, info.caster, from, info.target, to, kWholeSpeed, 0, 0))
        Land(info); // nothing flies: it hits at once
}

// Fires its shots one after another, and ends when all are away and the camera has finished. With
// kind 0 Start looks the bullet up by the magic; if it finds none, kind stays 0 and FireBullet
// lands the blow at once.
class CMagicFireBallObj : public CMagicBaseObj
{
public:
    CMagicFireBallObj(CMagicMgr& owner, const MagicStartInfo& start, bool placeOnly, int32_t kind = 0,
        int32_t shots = 1, int32_t interval = 0)
        : CMagicBaseObj(owner, start, placeOnly), kind(kind), shots(shots), interval(interval)
    {
    }

    void Start() override
    {
        if (const FireBallInfo* const fireBall = kind ? nullptr : owner.FindFireBallInfo(info.magic))
            kind = fireBall->bullet;
    }

    bool Action() override
    {
        const bool opened = opening.Step(caster, target, camera);
        NiPoint3 from, to;
        const bool canFly = FindFighterPlace(info.caster, from) && FindTarget(to);
        // Matters only while shots are left. If one of the two places is lost between shots, a
        // single landing replaces the rest; after the last shot nobody has to be found any more.
        if (fired < shots && !canFly)
            return LandUnseen(info);
        if (fired < shots)
        {
            // The first shot goes at once. With 2 shots and an interval of 5, frames is 0 at the
            // first and reaches 5 five calls later, when the second goes.
            if (fired == 0 || frames >= interval)
            {
                FireBullet(kind, info, from, to);
                fired++;
            }
            frames++;
        }
        return fired >= shots && opened;
    }

private:
    CameraOpening opening;
    int32_t kind, shots, interval;
    int32_t fired = 0, frames = 0;
};

// Action also tells the meteor from the rain by this number.
static constexpr int32_t kMeteorBullet = 45;

// Sends all its bullets in the first call of Action and ends with it, without a camera opening.
class CMagicMeteor : public CMagicBaseObj
{
public:
    CMagicMeteor(CMagicMgr& owner, const MagicStartInfo& start, bool placeOnly, int32_t kind)
        : CMagicBaseObj(owner, start, placeOnly), kind(kind)
    {
    }

    bool Action() override
    {
        constexpr int32_t kMany = 5;
        constexpr float kSky = 20;
        NiPoint3 from, to, figure;
        if (!FindFighterPlace(info.caster, from) || !FindTarget(to))
            return LandUnseen(info);
        // With 0 to 6 from RandomBelow the offset lies between 1.875 and -4.125, in steps of 1.
        const auto scatter = [] { return 1.875f - float(RandomBelow(7)); };
        // On the battlefield a meteor whose target still stands there needs one bullet. The rain,
        // a mere tile and the other worlds get five.
        const bool isAimed = GetFightWorld() == kBattlefieldWorld && FindFighterPlace(info.target, figure);
        // Each bullet starts 20 to 34 above the caster and comes down near the target.
        for (int32_t i = 0; i < (isAimed && kind == kMeteorBullet ? 1 : kMany); i++)
            FireBullet(kind, info, { from.x, from.y, from.z + kSky + float(RandomBelow(15)) },
                { to.x + scatter(), to.y + scatter(), to.z });
        return true;
    }

private:
    int32_t kind;
};

// --- Figures that are summoned ---------------------------------------------------------------------------------------

// The camera follows the first figure, looks at the target, and comes back.
class CMagicRushObj : public CMagicBaseObj
{
public:
    using CMagicBaseObj::CMagicBaseObj;

    // Takes one step per call. Steps 0, 2 and 4 set a camera shot, 1, 3 and 5 hold until it has
    // run, and 6 to 8 let a few more calls pass. Without a camera nothing holds, and the ninth
    // call ends it.
    bool Action() override
    {
        constexpr int32_t kFollow = 0, kLookAtTarget = 2, kComeBack = 4, kLast = 8;
        using Shots = cltBattleCharManager;
        constexpr int32_t kShots[] = { Shots::kShotFollows, Shots::kShotWaits, Shots::kShotLooksAtTarget,
            Shots::kShotWaits, Shots::kShotComesBack }; // by step
        // With no summoned figure nobody brings the blow, so it falls when the camera turns to the
        // target. Step 2 does not hold, so this happens once.
        if (step == kLookAtTarget && !first)
            Land(info);
        if (camera > 0 && (step == kFollow || step == kLookAtTarget || step == kComeBack))
            Figures().SetCameraShot(first ? first : FigureId{ info.caster }, { info.target }, kShots[step]);
        else if (step <= kComeBack + 1 && step % 2 && camera > 0 && IsCameraBusy())
            return false;
        return ++step > kLast;
    }

protected:
    FigureId first; // of those who bring the blows to the target; none: they are seen when the camera looks there
};

// Start sends up to nine beasts at the target's squad, and the inherited Action moves the camera.
// If Start leaves before the first beast exists, first stays none and Action lands the blow
// itself.
class CMagicStampede : public CMagicRushObj
{
public:
    using CMagicRushObj::CMagicRushObj;

    void Start() override
    {
        constexpr int32_t kBeasts = 9;
        auto& figures = Figures();
        NiPoint3 place;
        const cltBattleChar* const master = figures.GetBattleChar({ info.caster });
        if (GetFightWorld() != kBattleWorld || !master || !FindFighterPlace(info.caster, place))
            return;
        const CharSlot owner = master->GetOwner();
        const int32_t kind = info.summonKind > 0 ? info.summonKind : KindIndexHash::FindIndex(u"KIND_FOXF1");
        FigureId targets[cltBattleCharManager::kChars];
        int32_t count = 0;
        figures.GetSquadBattleChars({ info.target }, count, targets);
        if (count < 1) // they would stand there until the fight is over, and nobody brought the blows
            return;
        // Takes effect until Start returns, so it has to stand before the loop that makes the
        // figures.
        const BackgroundLoadingScope atOnce(false); // else they are there before one sees them
        // With 0 to 199 from RandomBelow a beast starts between 5 and -4.95 beside the caster on
        // each axis.
        const auto scatter = [] { return float(100 - RandomBelow(200)) / 20; };
        for (int32_t i = 0; i < kBeasts; i++)
        {
            const FigureId figure = figures.FindFreeIndex();
            // Beasts already made run on when no figure is free for the next.
            if (!figure)
                return;
            cltBattleChar* const beast = figures.GetBattleChar(figure);
            beast->InitForMonster(owner, kind, { place.x + scatter(), place.y + scatter() });
            figures.SetActive(figure, true);
            first = first ? first : figure;
            NiPoint3 goal;
            cltOrderData order;
            // The beasts share the targets in turn: with 4 targets, beasts 0, 4 and 8 run at the
            // first.
            FindFighterPlace(targets[i % count].value, goal);
            BuildRush(order, 0, 0, goal.x, goal.y, 0);
            // Ties the rush to the key of this magic, so the blow comes with the beast and Action
            // need not land it.
            order.target = { info.key.number, info.key.a, info.key.b };
            beast->QueueOrder(order);
        }
    }
};

// All its own work is in Start. In a battle the pending actions under the key are flushed; on the
// battlefield the hits are landed, unless there is no key.
class CMagicRecall : public CMagicBaseObj
{
public:
    using CMagicBaseObj::CMagicBaseObj;

    void Start() override
    {
        if (GetFightWorld() != kBattlefieldWorld)
            pclLogic->GetBattleManager().FlushPendingActions(info.key); // nobody staggers
        else if (!info.key.IsNone())
            Land(info);
    }
};

// The caller owns the object and has to expect null for an unknown type. The two meteors differ
// only in their bullet. The double fire ball brings its bullet along, the single one leaves it to
// Start.
std::unique_ptr<CMagicBaseObj> MakeMagicObject(
    int32_t type, CMagicMgr& owner, const MagicStartInfo& start, bool placeOnly)
{
    enum Type
    {
        kThunder = 0,
        kDoubleFireBall = 1,
        kStampede = 2,
        kMeteor = 3,
        kRainOfFire = 4,
        kRecall = 5,
        kFireBall = 6,
        kRush = 7,
    };
    constexpr int32_t kDoubleBullet = 23, kRainBullet = 58;
    switch (type)
    {
        case kThunder: return std::make_unique<CMagicThunderObj>(owner, start, placeOnly);
        case kDoubleFireBall: return std::make_unique<CMagicFireBallObj>(owner, start, placeOnly, kDoubleBullet, 2, 5);
        case kStampede: return std::make_unique<CMagicStampede>(owner, start, placeOnly);
        case kMeteor: return std::make_unique<CMagicMeteor>(owner, start, placeOnly, kMeteorBullet);
        case kRainOfFire: return std::make_unique<CMagicMeteor>(owner, start, placeOnly, kRainBullet);
        case kRecall: return std::make_unique<CMagicRecall>(owner, start, placeOnly);
        case kFireBall: return std::make_unique<CMagicFireBallObj>(owner, start, placeOnly);
        case kRush: return std::make_unique<CMagicRushObj>(owner, start, placeOnly);
        default: return nullptr;
    }
}
