// A turn battle by the fewest rules that make one: whoever is hit loses life, magic costs mana, he who is on his guard
// loses half, and all who have acted wait for the next turn.
#pragma once

#include "core/WhoIds.h"
#include "game/char/SolSkillSlot.h"
#include "net/records/Battle.h"

#include <cstdint>
#include <span>
#include <vector>

class GamePeer;

struct Fighter
{
    int32_t kind = 0; // 0: nobody
    int32_t level = 1;
    int32_t life = 0, mana = 0;
    uint8_t position = 0; // 0..8, in rows of three from the front
    SolSkillSlot skills[5];
    int16_t skillPoints = 5;
    bool rests = false, semiAuto = false;
    int32_t skin = 0;   // that he wears
    TextField<24> name; // else that of his kind
    bool acted = false, onGuard = false, taken = false;
    std::span<const int16_t> spells = {}; // that he casts by turns, in place of blows: numbers of demo::GetSpells
    size_t cast = 0;
    const char16_t* state = nullptr; // in which a spell has left him

    bool IsAlive() const { return life > 0 && !rests; }
};
using Squad = std::vector<Fighter>;
Fighter MakeFighter(int32_t kind, int32_t level, uint8_t position, std::initializer_list<int16_t> skills = {});

// The player's gauge fills in battles and fires a skill; hundredths of a percent, below 0 it is used up.
void ChargeGauge(GamePeer& player, int32_t points);
bool IsGaugeFull(const GamePeer& player);

// A change of one member, as cltBattleActionInfo has it. With a key it waits for that deed to be seen.
void TellChange(GamePeer& player, CharId charId, int32_t slot, BattleActionKey key, int16_t kind, int32_t value,
    int32_t second = 0);

enum FightKind : int32_t // as rooms of battles are told apart
{
    kUsualFight = 1,
    kLeagueFight = 23, // over when a hero falls
};

struct FightFacts // of one side
{
    int64_t damage = 0, magicDamage = 0, recovery = 0;
    int32_t fallen = 0, magics = 0, moves = 0;
};

class Fight
{
public:
    enum Result
    {
        kGoesOn,
        kWon,
        kLost,
        kFled,
    };

    using End = void (*)(GamePeer& player, const Fight& fight, bool isWon);

    Fight(CharId player, Squad& own, CharId enemy, Squad enemies, FightKind kind = kUsualFight, End end = nullptr)
        : kind(kind), end(end), sides{ { player, &own }, { enemy, nullptr } }, enemies(std::move(enemies))
    {
        sides[1].squad = &this->enemies;
    }
    Fight(const Fight&) = delete;
    Fight& operator=(const Fight&) = delete;

    CharId GetEnemy() const { return sides[1].charId; }
    FightKind GetKind() const { return kind; }
    End GetEnd() const { return end; }                // of whoever began it; null: on the road
    void SetStage(int32_t number) { stage = number; } // of those that a party climbs
    int32_t GetPrize() const;                         // for all who have fallen
    Result GetResult() const;
    int32_t CountOwnTurns() const { return (turn + 1) / 2; } // the first side begins
    const FightFacts& GetFacts(int32_t side) const { return facts[side]; }
    bool IsWatchedBy(const GamePeer& player) const; // he is neither side

    void Describe(GamePeer& player) const;
    void Begin(GamePeer& player) { GiveTurn(player, 0); }
    void FightOnAlone(GamePeer& player); // those who can still act, when it is their turn
    void Carry(GamePeer& player, const BattleOrderRequest& order);
    void EndTurn(GamePeer& player, int32_t number); // one that is over already changes nothing

private:
    struct Side
    {
        CharId charId;
        Squad* squad;
    };
    struct Place
    {
        int32_t side = 0, slot = 0;
    };

    Fighter* Find(Place place);
    bool FindPlace(CharId charId, int32_t slot, Place& out);
    void GiveTurn(GamePeer& player, int32_t side);
    void ActByThemselves(GamePeer& player, int32_t side);
    void Strike(GamePeer& player, Place actor, Place target);
    bool Cast(GamePeer& player, Place actor, Place target, int32_t order);
    bool CastGaugeSkill(GamePeer& player, Place actor, Place target);
    void CastSpell(GamePeer& player, Place actor, Place target);
    void Summon(GamePeer& player, int32_t side);
    void EndStates(GamePeer& player, int32_t side);
    void Move(GamePeer& player, Place actor, int32_t position);
    void SetActed(GamePeer& player, Place place);
    void ChangeLife(GamePeer& player, Place target, BattleActionKey key, int32_t change, int16_t flags);
    void Announce(GamePeer& player, int16_t kind, Place actor, Place target, BattleActionKey key, int32_t value = 0,
        int32_t level = 0);

    bool IsBeaten(const Squad& squad) const;

    FightKind kind;
    End end;
    Side sides[2];
    FightFacts facts[2];
    Squad enemies;
    int32_t turnSide = 0, turn = 0, lastAction = 0, stage = 0;
    bool fled = false, leaderFell = false;
};
