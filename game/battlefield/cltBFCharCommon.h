// A fighter on the battlefield: who he is, where he stands, what he may do. Its rules are pure questions: the client
// asks them before it sends an order, and shows why one is refused. cltBFCharClient brings him to the screen.
//
//     int32_t reason = 0;
//     if (!hero.CanMove(x, y, reason))
//         Tell(ReasonText(reason));
//
// Its bodies stand in cltBFCharCommon_<Topic>.cpp.
#pragma once

#include "core/Idle.h"
#include "game/battlefield/BFTypes.h"
#include "game/battlefield/cltBFTransport.h"
#include "game/char/KindFlag.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltOrderData.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltSolStatus.h"

#include <deque>
#include <memory>
#include <string_view>
#include <vector>

enum class WeaponType : int32_t;
class cltBFCharManagerCommon;
class cltBFMapIDManager;
class cltBFOBJUnit;
class cltBattleFieldRoomInfoCommon;
class cltKindInfo;
class cltPersonInfoChild;
class cltSolInfo;
struct BFAttackTypeInfo;
struct BFMakeChar;
struct BFObjectInfo;
struct MagicAttribute;
struct PathNode;

enum BFTurnState : int32_t
{
    kBFReady = 0,
    kBFMoved = 1,
    kBFActed = 3,
    kBFTurnOver = 4, // or dead
};

// Why something is refused.
enum BFReason : int32_t
{
    kBFOutOfReach = 1,
    kBFNoRebirth = 640,
    kBFPlaceTaken = 641,
    kBFHasActed = 642,
    kBFHasMoved = 643,
    kBFTooFar = 644,
    kBFSurrounded = 645,
    kBFCannotHit = 646,
    kBFNoAttackNow = 647,
    kBFOwnTeam = 649,
    kBFFlies = 650,
    kBFStatusForbids = 651,
    kBFNoMana = 652,
    kBFMagicTooFar = 653,
    kBFNoGauge = 654,
    kBFNobodyThere = 655,
    kBFPassiveMagic = 656,
    kBFNoMagic = 658,
    kBFNoMechanic = 659,
    kBFImmune = 661,
    kBFNobodyToRevive = 662,
    kBFLightning = 663,
    kBFNotNow = 664,
    kBFNoShip = 666,
    kBFShipTooFar = 667,
    kBFShipFull = 668,
    kBFCannotBoard = 669,
    kBFJustBoarded = 670,
    kBFNoExit = 671,
};

struct BFMagicResult
{
    int32_t code = 0, value = 0;
};

struct BFPrey // whom an attack or a magic reaches, and with how much of its force
{
    int32_t character = 0;
    Idle<int32_t> percent;
};
using BFPreyList = std::vector<BFPrey>;

class cltBFCharCommon
{
public:
    explicit cltBFCharCommon(cltBFCharManagerCommon& manager);
    virtual ~cltBFCharCommon();
    cltBFCharCommon(const cltBFCharCommon&) = delete;
    cltBFCharCommon& operator=(const cltBFCharCommon&) = delete;

    // As the server describes him. False: there is no such kind.
    virtual bool SetCharInfo(const BFMakeChar& record);
    virtual bool Action() { return true; } // once a frame

    // --- Who he is ---
    int32_t GetCharId() const { return charId; } // his place among the fighters
    int32_t GetOwner() const { return owner; }   // battlefield id
    int32_t GetTeam() const { return team; }
    int32_t GetMember() const { return member; } // his place in the team
    int32_t GetSquadSlot() const { return squadSlot; }
    int32_t GetKind() const;
    int32_t GetGrade() const;
    const cltKindInfo* GetKindInfo() const { return kind; } // never null once he is set up
    bool HasAtb(KindFlag flags) const;
    cltSolInfo* GetSol() const { return sol; }
    cltSolStatus& GetStatus() const; // the person's record of him, or his own
    const cltParametaBox& GetValues() const { return values; }
    const cltCharAppearance& GetLook() const { return look; }
    const char16_t* GetName() const;
    void SetName(std::u16string_view name);
    bool IsOwn() const { return own; } // the player commands him, also what he has summoned or built
    bool IsOfOwnSquad() const { return person != nullptr; }
    bool IsMyTeam() const;
    bool IsUserControlled() const { return userControlled; }
    bool IsSummoned() const { return summoned; }
    bool IsHeroOfOwner() const { return userControlled && squadSlot == 0 && !summoned; }
    bool IsTransportShip() const { return HasAtb(KindFlag::TRANSPORTSHIP | KindFlag::SHIP); }

    // --- Life ---
    int32_t GetLife() const;
    int32_t GetMana() const;
    void SetLife(int32_t life);
    void SetMana(int32_t mana);
    int32_t GetMaxLife() const { return person ? values.maxLife : shownMaxLife; }
    int32_t GetMaxMana() const { return person ? values.maxMana : shownMaxMana; }
    bool IsDead() const { return !sol || (dead && GetLife() < 1); }
    bool IsMarkedDead() const { return dead; }
    void MarkDead(bool on) { dead = on; }
    int32_t GetDeathTurns() const { return deathTurns; }
    void AddDeathTurn() { deathTurns++; }

    // --- Place ---
    Point GetCell() const { return position.At(); }
    BFPosition GetPosition() const { return position; }
    void SetPosition(const BFPosition& newPosition) { position = newPosition; }
    int32_t GetCellWidth() const { return size.width; }
    int32_t GetCellHeight() const { return size.height; }
    Size GetSize() const { return size; }
    bool IsMultiCell() const { return size.width > 1 || size.height > 1; }
    bool CoversCell(int32_t x, int32_t y) const;
    Point GetPosCenter() const { return GetPosCenter(GetCell()); }
    Point GetPosCenter(Point corner) const;
    Point GetCentreOffset() const { return GetPosCenter({}); }
    Point GetPosBestNear(Point to) const { return NearestCellOf(GetCell(), size, to); }
    void SetRegisteredSight(int32_t radius) { registeredSight = radius; }
    Point GetRegisteredCell() const { return registeredCell; }
    void SetRegisteredCell(Point cell) { registeredCell = cell; }
    void EnterMap(); // takes his cells, and sees from there
    void LeaveMap();
    void MoveOnMap(const BFPosition& to);

    // --- Ranges ---
    virtual int32_t GetMoveRange() const;
    virtual int32_t GetAttackRange() const;
    int32_t GetMinAttackRange() const;
    virtual int32_t GetSightRange() const;
    void AddMoveBonus(int32_t steps) { moveBonus += steps; }
    void AddAttackRangeBonus(int32_t steps) { rangeBonus += steps; }
    void AddSightBonus(int32_t steps) { sightBonus += steps; }
    void AddBonusRate(int32_t which, float delta); // 0 attack, 1 defence, 2 life
    void RecalcParameters();
    void ApplyBuildingBuff(const BFObjectInfo& info);
    void RemoveBuildingBuff();
    const BFObjectInfo* GetBuildingBuff() const { return buildingBuff; } // null: none
    void RefreshMyCharViewScope(int32_t extraSight);

    // --- Turns and orders ---
    int32_t GetTurnState() const { return turnState; }
    void SetTurnState(int32_t state);
    void SetStateByOrder(int32_t order);                             // BFOrderKind
    void SetMovedBeforeTrap(bool moved) { movedBeforeTrap = moved; } // who gives his trap up has that much left
    uint32_t GetStateTime() const { return stateTime; }
    bool CanActByState() const { return !dead && turnState != kBFActed && turnState != kBFTurnOver; }
    bool IsReadyState() const { return turnState == kBFReady || turnState == kBFMoved; }
    bool CanStillMove() const { return turnState == kBFReady && !IsSurrounded(); }
    int32_t GetLastOrder() const { return lastOrder; }
    bool PushOrder(const cltOrderData& order);
    bool PopOrder(cltOrderData& order);
    bool TakeAttackOrder(cltOrderData& order);
    void ClearOrders() { orders.clear(); }
    bool HasQueuedOrder(OrderKind kind, size_t among = SIZE_MAX) const;
    OrderKind GetOrderKind() const { return current.kind; }

    // --- How he fights ---
    enum WeaponClass
    {
        kNoWeapon = 0,
        kMeleeWeapon = 1,
        kRangeWeapon = 2,
        kStaffWeapon = 3,
    };
    const BFAttackTypeInfo* GetAttackInfo() const; // null without one
    WeaponType GetWeaponType() const;
    int32_t GetGridShape() const;
    int32_t GetRangeClass() const; // an AttackTypeInfo::RangeClass
    int32_t GetWeaponClass() const;
    bool IsMelee() const;
    int32_t GetMotionClass() const { return motionClass; } // what can stop his shots
    static int32_t GetMotionClass(WeaponType weapon);
    int32_t GetMoveClass() const { return moveClass; } // 0 on foot, 1 heavy, 2 by water
    bool NeedsEightDirections() const;
    bool HasStatusBehaviour(uint32_t behaviour, int32_t* text = nullptr) const; // of one of his states

    // --- Rules ---
    bool IsInMoveRange(Point cell, int32_t extra = 0) const;
    bool IsInSightRange(Point cell) const;
    bool IsAdjacent(Point cell, const Point* from = nullptr) const;
    bool IsInAttackRange(Point cell, const Point* from = nullptr) const;
    bool IsInFollowUpRange(Point cell, const Point* from = nullptr) const;
    bool IsSurrounded() const;
    bool CanAStar(Point to, int32_t tolerance, std::vector<Point>* path = nullptr) const;
    bool CanMove(Point to, int32_t& reason, std::vector<Point>* path = nullptr) const;
    bool CanAttack(const cltBFCharCommon* target, int32_t& reason, const Point* from = nullptr, bool followUp = false,
        bool free = false) const;
    bool CanAttackObject(
        int32_t objectTeam, int32_t number, int32_t& reason, Point& cell, const Point* from = nullptr) const;
    // Where he would have to go for it; his own place when he need not move.
    bool CanMoveAttack(const cltBFCharCommon* target, Point& place, int32_t& reason) const;
    bool CanMoveAndAttackObject(int32_t objectTeam, int32_t number, Point& place, Point& cell, int32_t& reason) const;
    bool CanMoveMagic(Point target, int32_t magic, BFMagicResult& result, BFPreyList& prey, Point& place) const;
    bool CanApproachArea(Point corner, Size area, Point& place, int32_t& reason) const;

    const MagicAttribute* GetMagicData(int32_t magic) const; // null when he cannot know it
    int32_t GetMagicLevel(int32_t magic) const;              // 0: he has not learned it
    int32_t GetMagicRange(int32_t magic) const;
    bool CanMagic_CheckSelf(int32_t magic, int32_t level, BFMagicResult& result, bool quiet = false) const;
    bool CanMagic_BeforeTargetSelect(int32_t magic, BFMagicResult& result) const;
    bool CanMagic(Point target, int32_t magic, int32_t level, BFMagicResult& result, BFPreyList& prey,
        const Point* from = nullptr, bool quiet = false, const cltBFOBJUnit* object = nullptr) const;
    bool CanUseSquadSkill(int32_t& reason) const;

    // --- Death, and back ---
    void ProcessDead(int32_t killer, int32_t cause);
    bool CanRebirth(int32_t& code) const;
    void ProcessRebirth(const BFPosition& place);
    void ProcessRoomOut();

    // --- Ships ---
    bool IsInShip() const { return inShip; }
    cltBFTransport& GetPassengers() { return passengers; }
    const cltBFTransport& GetPassengers() const { return passengers; }
    bool CanInTransportShip(int32_t shipId, int32_t& reason) const;
    bool CanMoveToShip(const cltBFCharCommon& shipUnit) const;
    std::vector<Point> ListShipSideCells() const;
    virtual bool InTransportShip(int32_t shipId);
    bool CanOutTransportShip(int32_t shipId, Point& exit, int32_t& reason, bool quiet) const;
    virtual bool Process_OutTransportShip(int32_t shipId, const BFPosition& place);
    bool CanOutAllTransportShip(int32_t* count = nullptr) const;
    void MovePassengersWithShip();
    void SetInShip(bool on) { inShip = on; }

protected:
    // What the screen has to follow.
    virtual void OnPlaceChanged() {}
    virtual void OnReborn() {}
    virtual void OnStatusChanged() {}
    virtual void OnLifeGained(int32_t /*amount*/) {}

    cltBFCharManagerCommon& manager;
    const cltKindInfo* kind = nullptr;
    cltSolInfo* sol = nullptr;
    cltPersonInfoChild* person = nullptr; // of the player, when he is of his squad

    cltOrderData current, second; // second: guarding, while he strikes back
    std::deque<cltOrderData> orders;
    bool busy = false; // an order is being carried out
    int32_t lastOrder = 0;
    float facing = 0; // degrees, as the server placed him

private:
    friend class cltBFCharManagerCommon;
    cltBFMapIDManager* GetMap() const;
    cltBattleFieldRoomInfoCommon* GetRoom() const;
    void GiveUpSeat();
    bool IsFirePathFree(Point from, Point to) const;
    bool IsSideCellHeld(Point first, Point step, int32_t count) const;
    template <class Distance, class Test>
    bool FindNearestPlace(std::vector<Point> places, Distance distance, Test test, Point& place) const;
    std::vector<Point> ListPlacesBeside(Point corner, Size area) const;
    std::vector<Point> ListPlacesInReach(int32_t radius, bool fromRight) const;
    bool CheckLightning(int32_t magic, BFMagicResult& result) const;
    void AddBonuses(const BFMakeChar& record);

    int32_t charId = -1, owner = 0, squadSlot = 0, team = bf::kNoTeam, member = 0;
    bool own = false, userControlled = true, summoned = false;
    std::unique_ptr<cltSolInfo> ownSol; // of whom no person record knows
    mutable cltSolStatus ownStatus;
    cltParametaBox values;
    cltCharAppearance look;
    Size size{ 1, 1 };
    int32_t motionClass = 0, moveClass = 0, givenGrade = 0;
    int32_t shownMaxLife = 0, shownMaxMana = 0;

    BFPosition position;
    Point registeredCell;
    int32_t registeredSight = 0;
    int32_t moveBonus = 0, rangeBonus = 0, sightBonus = 0;
    const BFObjectInfo* buildingBuff = nullptr;

    int32_t turnState = kBFTurnOver;
    uint32_t stateTime = 0;
    bool movedBeforeTrap = true; // of whom nothing is told, too: he must not walk twice
    bool dead = false;
    int32_t deathTurns = 0;
    Idle<int32_t> killer = -1, deathCause;
    bool inShip = false;
    int32_t ship = -1;
    cltBFTransport passengers;
};
