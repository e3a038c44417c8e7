/*
 * Plays out a room battle on the client's side, without a server: turns, reach, areas, life
 * corrections and magic. The fixture writes the demo tables, starts the model world, and puts the
 * player's three fighters on side 0 and nine foxes on side 1 of room 0. The tests then ask the
 * characters what they may do, or send actions to the battle manager. Life, acted status and turn
 * state belong to these shared objects, so a test sets them before it asks.
 */
#include "demo/DemoPart.h"
#include "game/battle/AttackArea.h"
#include "game/battle/BattleActions.h"
#include "game/battle/BattleTexts.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::UnorderedElementsAre;

enum Kinds : int32_t
{
    kHero = 1,
    kArcher = 103,
    kFox = 301,
};
static constexpr CharId kPlayer{ 1 }, kPack{ 3501 };

// A player with three companions against a pack of foxes that fills the formation.
class BattleRoom : public testing::Test
{
protected:
    BattleRoom()
    {
        // The slot has to hold the player before Enter asks the manager for the character in it.
        world.GetCharManager().PlaceChar(kOwnSlot, &player);
        Enter(kOwnSlot, kPlayer, { kHero, kArcher, kHero }, 0);
        Enter({ 6 }, kPack, { kFox, kFox, kFox, kFox, kFox, kFox, kFox, kFox, kFox }, 1);
        room.SetTurnState(0, 1, 0);
    }

    // The player is a member of this fixture and goes before the world does. Emptying the slot
    // keeps the manager from holding a pointer to a character that no longer exists.
    ~BattleRoom() override { world.GetCharManager().PlaceChar(kOwnSlot, nullptr); }

    // Runs as the initializer of the member room, when folder, prompts and world already exist but
    // player does not. The tables must be on disk before Init reads them, and the manager must
    // exist before its room can be fetched.
    cltBattleRoomInfo& Begin()
    {
        WriteDemoParts(kDemoTables);
        world.CheckEdition();
        world.Init();
        world.pclBattleManager = MakeOwned<cltBattleManagerClient>();
        return *world.pclBattleManager->GetRoom(0);
    }

    // Puts a character into a slot, fills its members from the list and joins it to the room. The
    // first kind serves twice, for the character and for member 0. Member n stands at position n,
    // so in these tests a slot number is also a place in the formation.
    void Enter(CharSlot slot, CharId charId, std::initializer_list<int32_t> kinds, int32_t place)
    {
        cltCharManager& characters = world.GetCharManager();
        cltCharClient& character = *characters.GetUserChar(slot);
        character.Init(slot, { .unique = charId }, *kinds.begin(), {}, true);
        characters.AddChar(character);
        character.SetBattleRoomIndex(0);
        uint8_t position = 0;
        for (const int32_t kind : kinds)
        {
            cltSolInfo& member = *character.GetPersonInfo()->GetSol(position);
            member.SetKind(kind);
            member.SetLife(50);
            member.SetPositionByte(position++);
        }
        // Place 0 falls to side 0 and place 1 to side 1. AddParticipant answers with the place it
        // gave, or -1 if the character is already in the room.
        EXPECT_EQ(room.AddParticipant({ charId, {} }, place % 2, place), place);
        for (int32_t member = 0; member < int32_t(kinds.size()); member++)
            character.GetPersonInfo()->SetSolStatusByte(member, 0); // they may act
    }

    cltPersonInfoChild& Foxes() { return *world.GetPersonInfoManager().GetPersonInfo({ 6 }); }
    cltCharClient& Player() { return *world.GetCharManager().GetUserChar(kOwnSlot); }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
    // The order of these members matters: Begin uses the world, and player is built with the
    // world's character manager.
    cltBattleRoomInfo& room = Begin();
    cltCharClient player{ &world.GetCharManager() };
};

TEST_F(BattleRoom, KnowsWhoseTurnItIs)
{
    EXPECT_TRUE(room.IsCharTurn(kPlayer));
    EXPECT_FALSE(room.IsCharTurn(kPack));
    EXPECT_FALSE(room.IsSameTeam(kPlayer, kPack));
    // The first argument is the side whose turn it is, so now the foxes may act.
    room.SetTurnState(1, 2, 0);
    EXPECT_TRUE(room.IsCharTurn(kPack));
    EXPECT_EQ(room.AddParticipant({ kPack, {} }, 0, 2), -1) << "he is there already";
    room.RemoveParticipant(kPack);
    EXPECT_FALSE(room.IsParticipant(kPack));
}

// The formation has three rows of three: 0 to 2 in front, then 3 to 5, then 6 to 8. Target 7
// therefore has 4 and 1 before it, and with 4 fallen, 1 still shields it from a sword.
TEST_F(BattleRoom, TheFrontShieldsThoseBehind)
{
    const struct
    {
        const char* name;
        int32_t attacker;
        uint8_t target;
        std::vector<uint8_t> fallen;
        bool reached;
    } cases[] = {
        { "a sword reaches the front", 0, 1, {}, true },
        { "but not the second row", 0, 4, {}, false },
        { "until the one before has fallen", 0, 4, { 1 }, true },
        { "two stand before the third row", 0, 7, { 4 }, false },
        { "an arrow reaches everyone", 1, 7, {}, true },
        { "nobody strikes the fallen", 1, 7, { 7 }, false },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.name);
        // All nine are set anew, so no case inherits the fallen of the one before.
        for (int32_t slot = 0; slot < 9; slot++)
            Foxes().GetSol(slot)->SetLife(std::ranges::count(c.fallen, slot) ? 0 : 50);
        cltServerResponseValue reason;
        EXPECT_EQ(Player().CanAttackInBattle(c.attacker, kPack, c.target, reason), c.reached);
    }
}

TEST_F(BattleRoom, WhoHasActedWaits)
{
    cltServerResponseValue reason;
    // Status 1 marks member 0 as having acted, which bars both attacking and moving. Member 2
    // keeps status 0 and may still go to the free position 5.
    Player().GetPersonInfo()->SetSolStatusByte(0, 1);
    EXPECT_FALSE(Player().CanAttackInBattle(0, kPack, 0, reason));
    EXPECT_EQ(reason.code, 449);
    EXPECT_FALSE(Player().CanMoveToPosition(0, 5));
    EXPECT_TRUE(Player().CanMoveToPosition(2, 5));
    EXPECT_FALSE(Player().CanMoveToPosition(2, 2)) << "he stands there";
}

TEST_F(BattleRoom, AttacksReachTheirGrid)
{
    const auto reached = [&](int32_t grid, int32_t slot)
    {
        std::vector<int32_t> slots;
        CollectAreaTargets(grid, &Foxes(), slot, -1, nullptr, 0);
        // CollectAreaTargets leaves its finds in a list outside this function, and PopAreaTarget
        // removes them one by one. The loop runs until it is empty, so that nothing is left over
        // for the next call.
        for (int32_t found = 0, percent = 0; PopAreaTarget(found, percent);)
            slots.push_back(found);
        return slots;
    };
    EXPECT_THAT(reached(kGridOne, 4), ElementsAre(4));
    EXPECT_THAT(reached(kGridCross, 4), UnorderedElementsAre(1, 3, 4, 5, 7));
    // From a corner the cross keeps only the neighbours that exist: 1 beside it and 3 behind it.
    EXPECT_THAT(reached(kGridCross, 0), UnorderedElementsAre(0, 1, 3));
    // The second of the two is the one directly behind, 1 + 3 = 4.
    EXPECT_THAT(reached(kGridTwo, 1), UnorderedElementsAre(1, 4));
    EXPECT_THAT(reached(kGridColumn, 2), UnorderedElementsAre(2, 5, 8));
    EXPECT_EQ(reached(kGridAll, 4).size(), 9u);
}

TEST_F(BattleRoom, TheServersLifeCounts)
{
    cltBattleActionInfo hit;
    hit.charId = kPack;
    hit.sol = 2;
    hit.kind = kLifeChange;
    hit.key = { 3, 0, 0 };
    SetActionValue(hit, 0, -20);
    // A change of -20 that ends at 25 must have begun at 45. The client's 50 is corrected to that
    // at once, while the -20 itself waits for its key.
    SetActionValue(hit, 4, 25); // the client had 50 in mind: 5 too many
    world.pclBattleManager->OnBattleCharInfo(hit);
    EXPECT_EQ(Foxes().GetSol(2)->GetLife(), 45) << "the blow itself has not landed yet";
}

TEST_F(BattleRoom, ActionsAreNumberedBySide)
{
    const int32_t first = MakeBattleSequenceId(4);
    // A number is the side times 1000 plus a counter. The first call and the 99 in the loop use up
    // the hundred, so the next call returns the first number again.
    EXPECT_EQ(first / 1000, 4);
    for (int i = 0; i < 99; i++)
        MakeBattleSequenceId(4);
    EXPECT_EQ(MakeBattleSequenceId(4), first) << "after a hundred they begin anew";
}

// Where no server does it, the game itself decides what a magic does.
TEST_F(BattleRoom, AMagicStrikesOrHealsForMana)
{
    enum Orders : int32_t
    {
        kFireball = 101,
        kBlessing = 103,
    };
    cltPersonInfoChild& own = *Player().GetPersonInfo();
    for (int32_t slot = 0; slot < 3; slot++)
    {
        cltSolInfo& member = *own.GetSol(slot);
        member.CreateSolItemInfo();
        member.SetLevel(10);
        member.Heal();
        *member.GetSkill(0) = { SkillId{ 1 }, 1, 1 };
        *member.GetSkill(1) = { SkillId{ 3 }, 1, 1 };
    }
    // This must come after Heal, which would fill the life up again and leave the blessing nothing
    // to do.
    own.GetSol(1)->SetLife(5);
    cltSolInfo& hero = *own.GetSol(0);
    const int32_t mana = hero.GetMana();

    const auto cast = [&](int32_t caster, CharId target, int32_t slot, int32_t order) {
        return world.pclBattleManager->Decide_Magic(kPlayer, caster, target, slot, order, { 7, 0, 0 });
    };
    EXPECT_FALSE(cast(0, kPlayer, 1, kFireball)) << "not at one's own";
    EXPECT_TRUE(cast(0, kPack, 4, kFireball));
    EXPECT_LT(hero.GetMana(), mana);
    EXPECT_FALSE(cast(0, kPack, 4, kFireball)) << "he has acted";
    // A refused cast does not use up the caster's turn: member 2 can still cast on the next line.
    EXPECT_FALSE(cast(2, kPlayer, 0, kBlessing)) << "nothing to heal";
    EXPECT_TRUE(cast(2, kPlayer, 1, kBlessing));
    EXPECT_THAT(own.GetSol(1)->GetRecord().statExtras, ElementsAre(6, 4, 9, 3)) << "as long as it lasts";

    const cltBattleManagerClient& coming = *world.pclBattleManager; // shown when the magic is seen to hit
    // The effect is kept as a pending change under the key given to the cast. A strike counts as
    // negative and healing as positive, and the fox beside the target has none.
    EXPECT_LT(coming.SumPendingLifeChange(kPack, 4), 0);
    EXPECT_EQ(coming.SumPendingLifeChange(kPack, 5), 0);
    EXPECT_GT(coming.SumPendingLifeChange(kPlayer, 1), 0);
}
