// A player to whom the league has lent a hero and his squad for a match.
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "net/GameMsg.h"
#include "net/records/Battle.h"
#include "tests/client/HeroClient.h"

#include <array>

// The room info overwrites the player's own person with the lent hero. The message that closes the
// room carries no more than a character id, so the old kind, name, level and life have to come
// from what the client kept when the match began.
TEST(LentSquad, IsThePlayersOwnAgainThoughNobodyTellsIt)
{
    constexpr int16_t kLent = 6001;
    HeroClient client;
    cltPersonInfoChild& person = *FindOwnPerson();
    person.GetMaster().SetName(u"Mara");
    // A 1 here means that he rests. The second place of the squad in the room is left at its
    // defaults, so during the match the mark has to be gone, and afterwards it has to be back.
    person.GetSol(1)->SetTakePart(1);
    const int32_t kind = person.GetMaster().GetKind(), second = person.GetSol(1)->GetKind();

    BattleRoomRecord room;
    // The client finds its own member by this id; without it nothing would be lent to this player.
    room.members[0].charId = client.kHero;
    BattleSolRecord& hero = room.members[0].squad[0];
    hero.kind = kLent;
    hero.name = u"Aldric";
    hero.level = 40;
    hero.life = 900;
    client.StartBattle(cltMsg(GAMEMSG_RESPONSE_BATTLEROOMINFO, room));
    ASSERT_EQ(person.GetMaster().GetKind(), kLent);
    ASSERT_EQ(person.GetMaster().GetLevel(), 40);
    EXPECT_EQ(person.GetSol(1)->GetTakePart(), 0) << "it was somebody else who was told to rest";

    client.Receive(GAMEMSG_RESPONSE_BATTLEROOMCLOSE, BattleRoomQuit{ client.kHero });
    EXPECT_EQ(person.GetMaster().GetKind(), kind);
    EXPECT_EQ(person.GetMaster().GetName(), std::u16string_view(u"Mara"));
    // Level 10 and life 50 are what HeroClient starts with; this test does not set them.
    EXPECT_EQ(person.GetMaster().GetLevel(), 10);
    EXPECT_EQ(person.GetMaster().GetLife(), 50);
    EXPECT_EQ(person.GetSol(1)->GetKind(), second) << "who had no counterpart in the match";
    EXPECT_EQ(person.GetSol(1)->GetTakePart(), 1);
    client.LeaveStage(Stage::Arena);
}

TEST(OwnSquad, IsThereWhenTheFightGoesOnThatAPlayerComesBackTo)
{
    HeroClient client;
    cltBattleManagerClient& battle = client.GetBattleManager();

    BattleRoomRecord room;
    room.members[0].charId = client.kHero;
    client.Receive(GAMEMSG_RESPONSE_BATTLEROOMINFO, room);
    // The room info is there already, but the battle may not be announced before the game is
    // entered. The info is not sent again, so the client must hold on to it until the next Action.
    battle.Action(true);
    EXPECT_EQ(battle.GetBattleState(), cltBattleManagerClient::kNoBattle) << "nobody has told yet who is in it";
    client.SetGameEntered(true);
    battle.Action(true);
    EXPECT_EQ(battle.GetBattleState(), cltBattleManagerClient::kAnnounced);

    client.Receive(GAMEMSG_RESPONSE_BATTLEROOMCLOSE, BattleRoomQuit{ client.kHero });
    client.LeaveStage(Stage::Arena);
}

TEST(OwnSquad, KeepsWhoRestsWhenTheOthersStatesAreTold)
{
    constexpr int32_t kMembers = 12, kSides = 6;
    HeroClient client;
    cltPersonInfoChild& person = *FindOwnPerson();
    person.GetSol(1)->SetTakePart(1);
    const int32_t second = person.GetSol(1)->GetKind(), level = person.GetSol(1)->GetLevel();
    // Were the place empty, the comparison of kinds at the end would hold without proving
    // anything.
    ASSERT_GT(second, 0);

    BattleRoomRecord room;
    room.members[0].charId = client.kHero;
    client.StartBattle(cltMsg(GAMEMSG_RESPONSE_BATTLEROOMINFO, room));
    // One list for the whole room, 6 sides of 12 members, 72 states in all. The hero's is the
    // first; the others stay at their defaults.
    std::array<BattleSolState, kSides * kMembers> states;
    // Just the hero is told of. The second of the squad has a default state at index 1, which must
    // not wipe out his kind and level.
    states[0] = { .kind = person.GetMaster().GetKind(), .life = 31, .level = 10 };
    client.Receive(GAMEMSG_RESPONSE_BATTLECHARINFO, states);
    client.GetBattleManager().Settle();
    EXPECT_EQ(person.GetMaster().GetLife(), 31);
    EXPECT_EQ(person.GetSol(1)->GetKind(), second);
    EXPECT_EQ(person.GetSol(1)->GetLevel(), level);

    client.Receive(GAMEMSG_RESPONSE_BATTLEROOMCLOSE, BattleRoomQuit{ client.kHero });
    client.LeaveStage(Stage::Arena);
}
