// The game's view of one character: the player, other players, monsters, townspeople and summoned figures alike. It
// knows the character's kind, place and orders and carries one order out, a step a frame. What belongs to the person
// behind it (level, squad, items, quests) lies in the person record. cltCharClient adds the model on the screen.
#pragma once

#include "core/Idle.h"
#include "core/WhoIds.h"
#include "game/char/CharCommand.h"
#include "game/char/KindFlag.h"
#include "game/char/PersonalShopInfo.h"
#include "game/char/TimedBuff.h"
#include "game/char/cltCharAnimationManager.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharStatus.h"
#include "game/char/cltOrderData.h"
#include "game/common/cltServerResponseValue.h"
#include "net/ITZPerson.h"

#include <array>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <vector>

class cltCharManager;
class cltKindInfo;
class cltMapCommon;
class cltMsg;
class cltPersonInfoChild;
class cltQuestStepInfo;
class cltSolInfo;
class ItemCollectState;

struct CharIdentity
{
    CharId unique; // 1..3499 players, 3500..21999 monsters and townspeople, 22000..23499 hunting mercenaries
    int32_t serialNum = 0;
    int32_t value = 0;
};

struct EffectTimer
{
    uint8_t running = 0;
    int32_t value = 0;
    float seconds = -1;
};

struct EffectTimerRecord
{
    int32_t timer = 0; // 0..5
    int32_t value = 0;
    float seconds = 0;
};

class cltCharCommon : public ITZPerson
{
public:
    static constexpr int32_t kTimedBuffs = 60;
    static constexpr int32_t kCommands = 10;

    explicit cltCharCommon(cltCharManager* owner);
    ~cltCharCommon() override;
    cltCharCommon(const cltCharCommon&) = delete;
    cltCharCommon& operator=(const cltCharCommon&) = delete;

    void Init(
        CharSlot newSlot, const CharIdentity& identity, int32_t newKind, const cltCharStatus& newStatus, bool quiet);
    void SetKind(int32_t newKind);
    void ResetState(); // as before a character had the slot
    bool IsRemovalPending() const { return removalPending; }
    void SetRemovalPending() { removalPending = true; } // it leaves before the next frame
    int32_t Action();                                   // once a frame; 0: the slot can be released

    // What only a figure with a model does.
    virtual void OnRemove() {}
    virtual void OnLeave() {}
    virtual void RemoveModel() {}
    virtual void OnOrderTaken() {}
    virtual void OnDead() {}
    virtual void UpdateAttachedEffect() {}
    virtual void SetFourValues(int32_t, int32_t, int32_t, int32_t) {}
    virtual void ShowSkillLevelUp() {}
    virtual bool RefreshAppearance(bool /*force*/) { return false; }
    virtual void ReleaseModelParts() {}
    virtual void UpdateModel() = 0;
    virtual void ResetModel() {} // a new character has the slot
    virtual void FrameAction() {}
    virtual void IdleAction() {}
    virtual bool ProcessMoveBits() { return true; }
    virtual void MoveModelToTile() {}
    virtual void FaceTile(int32_t /*x*/, int32_t /*y*/) {}
    virtual bool ReturnToIdle() { return false; }
    virtual void SetDirectionBits(const cltOrderData& /*order*/) {}
    virtual int32_t StepMove(int32_t mode) = 0; // 1: arrived
    virtual int32_t StepAttack() = 0;           // below 0: over
    virtual bool SetDying();                    // newly marked?
    virtual void EndStep() {}                   // the cells before him no longer count
    virtual void BeginTimedState(bool on, int32_t instance, int32_t team);
    virtual void EndTimedState();
    virtual bool ApplyEffectTimer(const EffectTimerRecord& record, int32_t code);
    virtual void StartEffectTimer(const EffectTimerRecord& record);
    virtual bool StopEffectTimer(int32_t timer);

    // Only while the character's session is active.
    bool SendMsg(const cltMsg& msg);

    // Orders
    bool SetPendingOrder(const cltOrderData& order);
    void FinishOrder(uint8_t flag);
    void StandUp();                                   // who sits, lies or has something to do does so no longer
    int32_t QueueCommand(const CharCommand& command); // its place; -1 when full, or for a kind that takes none
    const cltOrderData& GetCurrentOrder() const { return currentOrder; }
    const cltOrderData& GetPendingOrder() const { return pendingOrder; }
    void SetActionFlag(bool on);
    void SetAnimation(int32_t action, int32_t option); // option 1 holds the last frame
    int32_t StepAnimation();                           // 1: it has ended

    // Place
    int16_t GetMapIndex() const;
    int16_t GetMapX() const;
    int16_t GetMapY() const;
    cltMapCommon* GetMap() const { return map; }
    void SetDestination(int32_t x, int32_t y);
    int32_t GetDestinationX() const { return destinationX; }
    int32_t GetDestinationY() const { return destinationY; }
    void PlaceOnTile(int32_t x, int32_t y); // he goes on from there
    void WarpToTile(int32_t x, int32_t y);  // he stays there
    void OccupyTile();
    void LeaveTile();
    void GetOffsetTile(int32_t& x, int32_t& y, int32_t distance) const;
    bool IsTileBlocked(int32_t x, int32_t y) const;
    int32_t GetTileDistance(const cltCharCommon* other) const; // from middle to middle
    int32_t GetHalfSize() const;                               // the tiles that he holds on each side of his own
    int32_t GetMapObjectKey() const;                           // village key of the place
    bool IsOnMapWithFlag() const;                              // shortcuts and fights are restricted there
    bool IsOnSpecialMap() const;                               // fishing

    // Who it is
    CharSlot GetSlot() const { return slot; } // 1: the player's own
    CharId GetCharUnique() const { return identity.unique; }
    int32_t GetSerialNum() const { return identity.serialNum; }
    cltKindInfo* GetKindInfo() const { return kindInfo; }
    cltPersonInfoChild* GetPersonInfo() const { return person; }
    int32_t GetKind() const { return kind; }
    int16_t GetLevel() const;
    const char16_t* GetName() const;
    int64_t GetMoney() const;
    void SetPersonMoney(int64_t money);
    bool HasKindFlag(KindFlag mask) const; // as it is now: whom quests wait with depends on the hero
    int32_t GetEvolvedKind() const;
    int32_t GetAniBase() const;
    NationId GetGuildKey() const; // of the nation that his guild belongs to
    int32_t GetRegenValue() const;
    bool IsNameOf(const char16_t* name, uint32_t flags) const;
    bool IsHiddenGameMaster() const { return hero.GmLevel > 99 && hero.GmLevel % 2; } // a hidden game master
    bool DescribeForDebug(char16_t (&text)[1024]) const;

    // State
    int32_t GetMoveState() const { return hero.eventContents.part; }              // an event's: 3 joined, 4 plays
    bool IsInEvent() const { return GetMoveState() == 3 || GetMoveState() == 4; } // and goes nowhere
    bool GetInHouse() const;             // of the own character: where the others are one does not hear
    int32_t GetBattlefieldIndex() const; // the room; -1: he is not on one
    bool IsInBattle() const { return values.BattleRoomIndex >= 0 || GetBattlefieldIndex() >= 0; }
    bool IsInRestrictedState() const;
    bool IsHidden() const { return status.Test(CharState::HiddenState); }
    bool TestBattleRoomFlag() const;
    bool IsInWater() const { return inWater; }
    bool HasPersonBuff() const;   // warps freely
    bool HasPersonBuff24() const; // warps to friends
    bool AreBothHouseFlagsSet() const { return GetInHouse() && values.HouseMember; }

    // Equipment and what it adds
    int32_t GetEquipBonus(int32_t place, int32_t statistic) const;
    // What the skills of the season's gauge add to a member: the server sends their rows.
    struct GaugeBonus
    {
        static constexpr int32_t kStatistics = 7;
        int32_t skill = 0;
        int32_t kind = 0; // of character; 0: any
        int32_t values[kStatistics] = {};
    };
    void SetGaugeBonuses(std::span<const GaugeBonus> rows); // at most 200
    int32_t GetGaugeBonus(int32_t place, int32_t statistic) const;
    bool GetSolAppearance(cltCharAppearance& out, int32_t place) const;
    bool CanStoreItems(cltItem* const* items, int32_t count);

    // Will: grows for a period, and is what actions cost
    int32_t GetChargeSeconds() const;
    bool HasElapsedPercent(int32_t percent, int32_t* rest = nullptr) const;
    int32_t GetTypeValue(int32_t type) const; // the percent that an action of type 1..9 costs
    void UseWill(int32_t points);
    void SetWill(int32_t points);
    int32_t GetWillLimit() const;

    // Timed buffs and item cooldowns
    TimedBuff* GetTimedBuff(int32_t index);
    int32_t SumBuffValue1(int32_t buffKind) const;
    int32_t SumBuffValue2(int32_t buffKind) const;
    bool CanAddBuffKind(int32_t source) const; // not while the same, or one of its group, still works
    int32_t AddCooldown(int32_t itemKind);     // -1 when all ten are taken
    bool IsCooldownOver(int32_t itemKind, int32_t milliseconds);
    bool IsItemCooldownOver(int32_t entry);
    const EffectTimer* GetEffectTimer(int32_t timer) const;

    // Battle rules
    bool CanMagicInBattle(int32_t place, CharId targetUnique, uint8_t targetPlace, int32_t magic, int32_t level,
        cltServerResponseValue& result, bool skipCost, bool skipFormation);
    bool CanMagicInBattle_Self(
        int32_t place, int32_t magic, int32_t level, cltServerResponseValue& result, bool skipCost);
    bool CanAttackInBattle(int32_t place, CharId targetUnique, uint8_t targetPlace, cltServerResponseValue& result,
        bool a = false, bool b = false);
    bool CanTargetPerson(CharId targetUnique);
    bool CheckMagicItem(int32_t place, int32_t& value, cltServerResponseValue& result);
    bool CanActOnFallenEnemy(int32_t place, CharId targetUnique, uint8_t targetPlace, cltServerResponseValue& result);
    bool CanMoveToPosition(int32_t place, uint8_t position);
    int32_t CheckPvpTarget(CharId targetUnique, bool full);                                  // 1..3 allow
    bool CheckSpecialMapMagic(cltServerResponseValue& result) const;                         // can he fish here?
    bool ApplyMemberEffects(int32_t place, int32_t skipped, cltServerResponseValue& result); // did any work?
    void ApplyAllMemberEffects();
    // From the mercenary hall (row 0) or that of the corps (1) into the running battle; by key: of that kind.
    bool CallStoredMember(int32_t row, uint8_t tablePlace, cltServerResponseValue& result);
    bool CallStoredMemberByKey(int32_t key, cltServerResponseValue& result);
    bool SummonFromItem(int32_t place);
    void CloseLastingStatuses();
    bool BeginAttack(CharSlot targetSlot);
    bool CanAttackTarget(CharSlot targetSlot);
    bool IsAtWarWith(const cltCharCommon& other) const; // in the war of guilds
    int32_t StepAttackSwing();

    // Quests by number, steps by their unique
    bool IsQuestConditionMet(int32_t quest, int32_t condition);
    bool AreAllQuestConditionsMet(int32_t quest);
    bool CanAcceptQuest(const cltQuestStepInfo& step, int32_t& reason, int32_t variant);
    int32_t FindNextQuest(int32_t quest); // step slot, or -1
    bool IsQuestDone(int32_t step) const;
    bool IsCurrentQuest(int32_t step) const;
    void ReportQuestCondition(int32_t conditionKind, int32_t subKey, int32_t count);
    bool FindFreeItemSlot(const cltItem& item, int16_t& position, int32_t* count, cltItem* found);

    // Events
    struct PassState
    {
        int32_t step = 0, state = 0;
    };
    int64_t GetPassState(int32_t pass) const;
    void SetPassState(int32_t pass, int32_t step, int32_t state);
    int32_t GetJarCounter(int32_t area, int32_t index) const;
    void SetJarCounter(int32_t area, int32_t index, int32_t value, int32_t resetKind);
    void ResetJarCounters(int32_t resetKind);
    void ResetPersonalSlots();
    int32_t GetPackOpenCount(int32_t key) const { return Find(hero.packOpenCounts, key); }
    void SetPackOpenCount(int32_t key, int32_t count) { hero.packOpenCounts[key] = count; }
    int32_t GetConfirmReward(int32_t key) const { return Find(hero.confirmRewards, key); }
    void SetConfirmReward(int32_t key, int32_t value) { hero.confirmRewards[key] = value; }
    ItemCollectState& GetItemCollection() { return *itemCollection; }

    // Data that others read and write
    cltCharStatus& GetStatus() { return status; }
    const cltCharStatus& GetStatus() const { return status; }
    cltCharAppearance& GetAppearance() { return appearance; } // as the server describes it
    PersonalShopInfo& GetShop() { return shop; }
    PersonalShopInfo& GetItemLocks() { return hero.itemLocks; }
    const char16_t* GetBannerText() const { return bannerText; }
    void SetBannerText(const char16_t* text);

#define CHAR_VALUE(type, name, start)                                                                                  \
    type Get##name() const { return values.name; }                                                                     \
    void Set##name(type value) { values.name = value; }
#define HERO_VALUE(type, name, start)                                                                                  \
    type Get##name() const { return hero.name; }                                                                       \
    void Set##name(type value) { hero.name = value; }
#define CHAR_TOLD(type, name)                                                                                          \
    void Set##name(type value) { values.name = value; }
#include "game/char/CharValues.inc"
#undef CHAR_VALUE
#undef HERO_VALUE
#undef CHAR_TOLD

    struct GageState
    {
        int32_t current = 0, total = 0, skill = 0;
    };
    struct EventContents
    {
        int32_t type = 0, part = 0;
        uint8_t team = 0;
    };
    struct ForcedAnimation
    {
        int32_t action = 0;
        Idle<bool> loop; // how it plays is up to the model
    };
    struct ShutdownAlarm
    {
        uint8_t warning = 0, compulsion = 0;
        int32_t state = 0;
        uint32_t arrival = 0;
    };
    struct WaitingCorps
    {
        int32_t value = 0, kind = 0;
    };
    struct FatigueState // of the own character; tired from state 2
    {
        uint32_t playSeconds = 0;
        uint8_t state = 0;
    };
    struct JarCounter
    {
        int32_t value = 0, resetKind = 3; // 3: empty
    };
    struct Cooldown
    {
        int32_t itemKind = 0;
        uint32_t start = 0;
    };

    // What goes along when the player changes the map. All else begins anew there.
    struct HeroState
    {
#define CHAR_VALUE(type, name, start)
#define HERO_VALUE(type, name, start) type name = start;
#define CHAR_TOLD(type, name)
#include "game/char/CharValues.inc"
#undef CHAR_VALUE
#undef HERO_VALUE
#undef CHAR_TOLD
        GageState battleGage;
        EventContents eventContents;
        ShutdownAlarm shutdownAlarm;
        WaitingCorps waitingCorps;
        FatigueState fatigue;
        uint8_t teamLeagueSlots[4] = {};
        uint32_t willTick = 0;
        std::array<Cooldown, 10> cooldowns;
        std::array<TimedBuff, kTimedBuffs> timedBuffs;
        PersonalShopInfo itemLocks;
        std::map<int32_t, int32_t> packOpenCounts, confirmRewards;
        std::map<int32_t, PassState> passStates;
        std::map<int32_t, std::array<JarCounter, 3>> jarCounters;
        std::map<int32_t, GaugeBonus> gaugeBonuses; // by skill
    };
    const HeroState& GetHeroState() const { return hero; }
    void SetHeroState(const HeroState& state) { hero = state; }
    GageState& GetBattleGage() { return hero.battleGage; }
    EventContents& GetEventContents() { return hero.eventContents; }
    ForcedAnimation& GetForcedAnimation() { return values.forcedAnimation; }
    ShutdownAlarm& GetShutdownAlarm() { return hero.shutdownAlarm; }
    WaitingCorps& GetWaitingCorps() { return hero.waitingCorps; }
    FatigueState& GetFatigue() { return hero.fatigue; }
    uint8_t (&GetTeamLeagueSlots())[4] { return hero.teamLeagueSlots; }

protected:
    void TakePendingOrder();
    void ResetAttackTarget();
    void UpdateEffectTimers();
    void TickWill();

    template <class Map>
    static typename Map::mapped_type Find(const Map& map, int32_t key)
    {
        const auto found = map.find(key);
        return found == map.end() ? typename Map::mapped_type() : found->second;
    }

    struct CharValues
    {
#define CHAR_VALUE(type, name, start) type name = start;
#define HERO_VALUE(type, name, start)
#define CHAR_TOLD(type, name) Idle<type> name;
#include "game/char/CharValues.inc"
#undef CHAR_VALUE
#undef HERO_VALUE
#undef CHAR_TOLD
        ForcedAnimation forcedAnimation;
    } values;
    HeroState hero;

    cltCharManager* owner;
    cltPersonInfoChild* person = nullptr;
    cltKindInfo* kindInfo = nullptr;
    cltMapCommon* map = nullptr;
    CharSlot slot;
    CharIdentity identity;
    int32_t kind = 0;

    cltOrderData currentOrder, pendingOrder;
    uint8_t orderLock = 0; // 1: the order may not be interrupted
    uint8_t arrivalLock = 0;
    int32_t subOrder = 0;
    std::optional<std::vector<CharCommand>> commands; // only for kinds that take them

    struct AttackTarget
    {
        CharSlot slot;
        CharId unique; // his slot may be somebody else's by then
        int32_t map = 0;
        int16_t x = 0, y = 0;
    } attackTarget;
    int32_t attackAnimation = 0;
    Idle<int32_t> attackTimeOut;
    Idle<uint32_t> attackStart;
    uint32_t lastSwing = 0;

    int32_t destinationX = 0, destinationY = 0;
    uint32_t directionBits = 1;
    bool tileHeld = false;
    bool inWater = false;

    // The animation's frames follow the client clock.
    int32_t animation = 0;
    int32_t animationOption = 0;
    int32_t animationFrame = 0;
    int32_t animationPlays = 0;
    uint32_t animationStart = 0;
    int32_t animationEntry = -1; // number in the kind's animations
    bool actionFlag = false;
    Idle<uint32_t> actionEnd;
    bool magicEvent = false;
    bool dying = false;
    bool removalPending = false;

    cltCharStatus status;
    cltCharAppearance appearance;
    std::array<EffectTimer, 6> effectTimers;
    uint32_t effectTimerClock = 0;

    PersonalShopInfo shop;
    char16_t bannerText[256] = {};
    std::unique_ptr<ItemCollectState> itemCollection;

private:
    void BringIntoBattle(int32_t place);
    void SetCells(uint16_t id);
    void PlayActionAnimation();
    int32_t StepMagicAnimation();
    void StepCurrentOrder();
};
