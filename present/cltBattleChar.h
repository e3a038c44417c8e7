// One fighter of a turn battle: it walks to its enemy, strikes, is hit, falls, and shows how it fares. The battle
// manager hands it orders; cltBattleCharManager owns a hundred of them.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "core/WhoIds.h"
#include "engine/Char3DKey.h"
#include "game/battle/ActionKey.h"
#include "game/char/cltOrderData.h"
#include "game/char/cltParametaBox.h"
#include "net/records/SpecialDrop.h"
#include "present/BattleAnimation.h"
#include "present/BattleCharBars.h"
#include "scenegraph/NiPoint3.h"

#include <deque>
#include <initializer_list>
#include <memory>
#include <optional>
#include <vector>

class N3DCAppearanceInfo;
class NCharManager;
class cltCharHeadMark;
class cltKindInfo;
class cltPersonInfoChild;
class cltSolInfo;

class cltBattleChar
{
public:
    cltBattleChar();
    ~cltBattleChar();

    // On the formation side 0..5. A monster that a magic calls has no place in a squad (-1) and a record of its own.
    void InitForSquadMember(CharSlot owner, int32_t squad, int32_t formation, NiPoint2 start);
    void InitForMonster(CharSlot owner, int32_t kind, NiPoint2 start);
    void Release(); // model and bars
    void SetFacingSide(int32_t side) { facingSide = side; }
    void ApplyAppearance();

    bool Action();                              // once a frame; true: it has gone
    bool QueueOrder(const cltOrderData& order); // five at most; kind 2 only into an empty queue
    void SettleOrders();                        // what they were to do has happened, though nobody shows it
    void SetStance(int32_t newStance) { stance = newStance; }
    void StartWalk(float x, float y);
    bool IsWalkDone() const { return !walking; }
    bool CanAct() const; // never for monsters
    bool IsIdle() const; // waits or lies

    CharSlot GetOwner() const { return owner; }
    int32_t GetSquadSlot() const { return squadSlot; } // -1 for a monster
    int32_t GetFormation() const { return formation; }
    OrderKind GetOrderKind() const { return current.kind; }
    int32_t GetLife() const;
    int32_t GetKind() const;
    const char16_t* GetName() const; // "NONAME" without a record
    bool TestKindAttr(uint64_t mask) const;
    void SetRareDrop(const SpecialDrop& drop) { rareDrop = drop; } // both are told when he has fallen
    void SetExpBonus() { givesExpBonus = true; }
    bool HasTreasure() const { return treasure; }
    void SetTreasure(bool on) { treasure = on; }
    Rect GetScreenRect() const;
    Point GetHome() const { return { int32_t(home.x), int32_t(home.y) }; }
    void GetSidePoint(Point& point) const; // the place in front of it
    void GetWorldPosition(NiPoint3& position) const;
    Char3DKey GetHandle() const { return handle; }
    void SetSelected(bool on);

    void PlayKindSound(int32_t event); // a kindvoice::Event
    void PlayHitNormal();
    void PlayHitCritical();
    void PlayHealHit();
    void PlayGiveManaHit();
    void PlayLevelUp();
    void PlayEffect(const char16_t* key, bool on = true);
    void RefreshBars();
    void PlaceBars(); // where he is drawn
    void UpdateHeadMark(bool wanted);
    void RefreshHeadMarkText();
    void ResetHeadMark();

private:
    enum class Step
    {
        None,
        Announce, // a magic is spoken …
        Cast,     // … and gathered
        Approach,
        Act,
        Return,
    };

    cltPersonInfoChild* GetPerson() const;
    cltSolInfo* GetSol() const; // of the squad, or the monster's own
    const cltKindInfo* GetKindInfo() const;
    NCharManager* Models() const;
    void SetUp(int32_t newFormation, NiPoint2 start);

    void TakeNextOrder();
    void Finish(); // back to waiting
    void Die();
    void StepWaiting();
    void StepWalk();
    void BringBlows(); // of the magic that has called it
    void StepReaction(int32_t action);
    int32_t ChooseOtherAction(std::initializer_list<int32_t> actions, int32_t shown) const;
    bool IsShotDue() const;
    bool StrikesHandToHand() const;
    void StepDying();
    void LeaveTreasure();
    void TellLuck();

    // Attacks, magics and taking have one way: there, the deed, and back.
    void BeginErrand(Step first, FigureId newTarget);
    void StepErrand();
    void BeginAct();
    void StepAct();
    void GoHome();
    bool IsInReach() const;
    void Strike(int32_t number);
    void CastMagic();
    void TakeFallen();
    std::vector<FigureId> FindMagicTargets() const;

    void FaceTo(float x, float y);
    void FaceEnemies();
    void Play(int32_t action, int32_t instead = 1);
    void ScaleModel() const;
    void UpdateModel();
    void UpdateStates();
    void ShowSmokes(std::vector<int32_t> wanted);
    void ShowBars();

    CharSlot owner;
    int32_t squadSlot = -1, formation = 0, facingSide = 0;
    Idle<int32_t> stance;
    NiPoint2 place{}, home{}, walkTarget{};
    int32_t formationPlace = -1; // to which `home` belongs
    float yaw = 0;
    bool walking = false, treasure = false;
    Idle<bool> selected;
    std::optional<SpecialDrop> rareDrop;
    bool givesExpBonus = false;
    uint32_t lastStep = 0;

    cltOrderData current;
    std::deque<cltOrderData> queue;
    Step step = Step::None;
    FigureId target;
    int32_t repeats = 1, done = 0, blows = 0;
    int32_t lastAttack = 0, idleAction = 11;
    bool busy = false;

    BattleAnimation animation;
    int32_t shownSequence = 0;
    cltParametaBox values;
    uint32_t valuesClock = 0;              // when they were computed
    std::unique_ptr<cltSolInfo> ownRecord; // of a monster
    Char3DKey handle;
    const cltKindInfo* shownKind = nullptr; // whose model it has, and so whose movements: a skin's are its own
    std::unique_ptr<N3DCAppearanceInfo> appearance;
    BattleCharBars bars;
    std::vector<int32_t> shownEffects, shownSmokes; // of its states
    int32_t smokeKey = 0;
    bool showsBars = false;   // for one of them
    int32_t growingSince = 0; // the turn in which one began that grows; 0: none has
    std::unique_ptr<cltCharHeadMark> headMark;
    uint32_t headMarkTime = 0; // when its text was made; 0: not yet
};
