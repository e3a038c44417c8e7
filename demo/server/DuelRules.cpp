// Duels with the other players, and rooms for combat matches in which they wait.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Duels.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Combat.h"
#include "net/records/PersonRequests.h"
#include "platform/Clock.h"

#include <algorithm>
#include <array>

namespace
{
    // Kept for each player. The room and the stake are independent: opening a room takes no money,
    // and only AcceptMatch sets a stake.
    struct Match // for combat
    {
        std::optional<CombatRoom> room; // in which he waits for others
        int64_t stake = 0;              // of the one that goes on
    };

    // MakeRooms takes its owners from the start of kOtherPlayers, so that list needs at least this
    // many.
    constexpr int32_t kRooms = 3;
    constexpr Given<int32_t> kOwnRoom{ 100 };

    // The fighters get the level passed in, but the other player's own level decides whether an
    // archer joins. At 10 he brings two fighters, at 11 three, even when the duel is fought at
    // level 40.
    Squad SquadOf(const OtherPlayer& other, int32_t level)
    {
        constexpr int32_t spearman = 102, archer = 103;
        constexpr int16_t lightning = 2;
        Squad squad{ MakeFighter(other.kind, level, 1, { lightning }), MakeFighter(spearman, level, 0) };
        if (other.level > 10)
            squad.push_back(MakeFighter(archer, level, 3));
        return squad;
    }

    std::array<CombatRoom, kRooms> MakeRooms()
    {
        constexpr struct
        {
            const char16_t* title;
            int64_t stake;
            uint32_t flags;
        } rooms[kRooms] = { { u"Who dares?", 100, 0 }, { u"A friendly match", 0, 0 },
            { u"Friends only", 500, CombatRoom::kSecret } };
        std::array<CombatRoom, kRooms> made;
        for (int32_t i = 0; i < kRooms; i++)
        {
            const OtherPlayer& owner = kOtherPlayers[i];
            CombatRoom& room = made[size_t(i)];
            room.title = rooms[i].title;
            room.ownerName = owner.name;
            // Whole-number division, so an owner of level 14 is in class 2.
            room.ownerClass = uint8_t(owner.level / 5);
            room.highestClass = 12;
            room.lowestLevel = 1;
            room.highestLevel = 200;
            room.stake = rooms[i].stake;
            room.flags = rooms[i].flags;
            // AcceptMatch finds the room by this number, so it must be different for each one.
            room.id = GiveNumber<int32_t>(i + 1);
            room.ownerChar = owner.charId.Value();
            room.ownerPerson = owner.personId.Value();
            room.ownerLevel = owner.level;
            // Only a room with flags gets a secret; AcceptMatch takes 0 to mean that none is asked
            // for.
            room.secret = int16_t(rooms[i].flags ? 1234 : 0);
        }
        return made;
    }
    const std::array<CombatRoom, kRooms>& Rooms()
    {
        // Built at the first call and kept, so ListRooms and AcceptMatch see the same rooms, and
        // iterators from one call can be compared with those of the next.
        static const std::array<CombatRoom, kRooms> rooms = MakeRooms();
        return rooms;
    }
}

// Runs when a fight begun by Duel ends. It writes the result into the book first, then tells the
// listeners, and settles the stake last.
static void FinishDuel(GamePeer& player, const Fight& fight, bool isWon)
{
    constexpr int64_t since1601 = 11'644'473'600;
    constexpr uint8_t duel = 4;
    // Duel takes the enemy's id from an OtherPlayer, so this lookup finds him; a fight begun with
    // another kind of enemy must not end here.
    const OtherPlayer& other = *FindOtherPlayer(fight.GetEnemy());
    CompetitionResult& result = StateOf<DuelBook>(player).results.emplace_back();
    result.type = duel;
    result.isWon = isWon;
    // The clock counts from 1601; taking off the seconds between 1601 and 1970 gives Unix time.
    result.time = int64_t(platform::Clock::Now() / platform::kFileTimePerSecond) - since1601;
    result.name = other.name;

    Registered<DuelEnd>::ForEach([&](const DuelEnd& end) { end.hear(player, other, isWon); });
    // The stake was paid when the match was accepted, so the winner gets it back doubled: 100
    // paid, 200 returned, 100 gained. Setting it to 0 here keeps the next duel from paying it
    // again. Plain duels and friendly matches have a stake of 0 and stop below, without a combat
    // result.
    const int64_t prize = 2 * std::exchange(StateOf<Match>(player).stake, 0);
    if (prize == 0)
        return;
    if (isWon)
        ChangeMoney(player, prize);
    player.Send(GAMEMSG_RESPONSE_COMBAT_RESULT,
        CombatResult{ isWon ? player.GetConfig().personId.value : 0, int32_t(isWon ? prize : 0) });
}

// A level of 0 is replaced by the player's own, which makes the two equals.
void Duel(GamePeer& player, const OtherPlayer& other, int32_t level)
{
    StartBattle(player, other.charId, SquadOf(other, level ? level : player.hero.level), FinishDuel);
}

// Both squads fight at level 10, whatever the levels of the two players. FinishDuel is not passed
// on, so a watched fight leaves no result in the book and moves no money.
void WatchDuel(GamePeer& player, const OtherPlayer& first, const OtherPlayer& second)
{
    constexpr int32_t level = 10;
    PlayerBattles& battles = BattlesOf(player);
    // A player has one fight at a time, and replacing it here would destroy the one he is in.
    if (battles.fight)
        return;
    battles.watched = SquadOf(first, level);
    battles.fight = std::make_unique<Fight>(first.charId, battles.watched, second.charId, SquadOf(second, level));
    battles.fight->Describe(player);
}

static void JoinSpectators(GamePeer& player, const int32_t& fighter)
{
    const OtherPlayer* const first = FindOtherPlayer({ fighter });
    // The comparison serves as an index: it is 1 if the fighter is the first of the list and 0
    // otherwise, so nobody is matched against himself.
    if (first)
        WatchDuel(player, *first, kOtherPlayers[first == &kOtherPlayers[0]]);
}
ON_REQUEST(GAMEMSG_REQUEST_BATTLEJOINOBSERVER, JoinSpectators);

static void Challenge(GamePeer& player, const OtherPlayer& challenger)
{
    DuelChallenge challenge{ .charId = challenger.charId, .level = int16_t(challenger.level) };
    challenge.name = challenger.name;
    player.Send(GAMEMSG_RESPONSE_BATTLEJOINWAITPK, challenge);
}
ON_WISH(u"duel", u"Draw your sword!", Challenge);

static void AcceptDuel(GamePeer& player, const DuelAcceptance& answer)
{
    // An id that belongs to none of the other players is ignored without an answer.
    if (const OtherPlayer* const other = FindOtherPlayer(answer.charId))
        Duel(player, *other);
}
ON_REQUEST(DuelAcceptance::kType, AcceptDuel);

static void AskForDuel(GamePeer& player, const JoinBattleRequest& request)
{
    if (const OtherPlayer* const other = FindOtherPlayer(request.charId))
        Duel(player, *other); // nobody here says no
}
ON_REQUEST(JoinBattleRequest::kType, AskForDuel);

// --- Rooms -----------------------------------------------------------------------------------------------------------

static void ListRooms(GamePeer& player, const CombatListRequest& request)
{
    auto& room = StateOf<Match>(player).room;
    CombatRoomPage page{ .isRunning = request.isRunning, .pages = 1 };
    if (!request.isRunning && request.page == 0)
    {
        // The standing rooms fill places 0 to 2 and the player's own takes place 3, so a page must
        // hold at least four.
        std::ranges::copy(Rooms(), page.rooms);
        if (room)
            page.rooms[kRooms] = *room;
    }
    else if (request.page == 0)
    {
        // The one running match is a copy of the second standing room, with a number, state and
        // opponent of its own. Later pages are sent empty.
        page.rooms[0] = Rooms()[1];
        page.rooms[0].id = GiveNumber<int32_t>(50);
        page.rooms[0].state = 3;
        page.rooms[0].otherName = u"Wieland";
    }
    player.Send(GAMEMSG_RESPONSE_COMBAT_COMBATLIST, page);
}
ON_REQUEST(CombatListRequest::kType, ListRooms);

static void OpenRoom(GamePeer& player, const CombatRoom& wanted)
{
    auto& room = StateOf<Match>(player).room;
    const ServerConfig& config = player.GetConfig();
    // The whole request is copied first, then number and owner are overwritten with the server's
    // own values, so whatever the request said of them is lost. Title, stake and limits stay as
    // wished.
    room = wanted;
    room->id = kOwnRoom;
    room->ownerChar = config.charUnique.value;
    room->ownerPerson = config.personId.value;
    room->ownerLevel = player.hero.level;
    room->ownerName = player.hero.name;
    player.Send(GAMEMSG_RESPONSE_COMBAT_REGISTER, config.personId);
}
ON_REQUEST(GAMEMSG_REQUEST_COMBAT_REGISTER, OpenRoom);

static void CloseRoom(GamePeer& player, const int32_t&)
{
    auto& room = StateOf<Match>(player).room;
    // Answers before the reset, since the answer depends on whether there was a room to close.
    player.Send(GAMEMSG_RESPONSE_COMBAT_CANCEL, int32_t(room ? 1 : 0));
    room.reset();
}
ON_REQUEST(GAMEMSG_REQUEST_COMBAT_CANCEL, CloseRoom);

// Checks everything before money moves. Only the standing rooms are searched, so the player can't
// accept his own.
static void AcceptMatch(GamePeer& player, const CombatAcceptance& answer)
{
    auto& stake = StateOf<Match>(player).stake;
    const auto room = std::ranges::find(Rooms(), answer.room, &CombatRoom::id);
    const OtherPlayer* const other = FindOtherPerson({ answer.ownerPerson });
    // A stake equal to all his money is still allowed; a larger one is ignored without an answer.
    if (room == Rooms().end() || !other || room->stake > player.money)
        return;
    // A wrong secret is answered with 0 and costs nothing; a room whose secret is 0 skips this
    // test.
    if (room->secret && room->secret != answer.secret)
        return player.Send(GAMEMSG_RESPONSE_COMBAT_SECRET, int32_t(0));
    // Noted and paid before the duel begins, because FinishDuel reads it from here to work out the
    // prize.
    stake = room->stake;
    ChangeMoney(player, -stake);
    player.Send(GAMEMSG_RESPONSE_COMBAT_SECRET, int32_t(2));
    Duel(player, *other);
}
ON_REQUEST(CombatAcceptance::kType, AcceptMatch);
