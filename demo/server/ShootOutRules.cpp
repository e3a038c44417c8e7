// A tournament of penalty shots: four players, two rounds. Whoever wins the final gets a prize.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/EventTournament.h"

#include <algorithm>

namespace
{
    // Runs the tournament as one ShootOut state per player, moved on partly by the clock and
    // partly by his client. A wish opens it, applying starts a countdown, and StepShootOuts then
    // announces the round and the room. From there the client's ready message begins the match,
    // and each turn goes from BeginTurn over Choose to EndTurn, after which GoOn starts the next
    // turn, the next round or the end. Every handler checks the step first, so messages that come
    // late or twice change nothing. End drops the state, so whatever reads it has to be sent
    // before.
    constexpr int32_t kOpenFor = 120, kPlayers = 4, kRounds = 2, kCorners = 5, kPrize = 103;
    constexpr int32_t kShots = 6, kMaxShots = 10; // of both; equal after that: a coin
    constexpr float kThinks = 4;                  // the opponent

    struct ShootOut
    {
        // The order counts: Apply refuses every step after kHasApplied by comparing.
        enum Step
        {
            kIsOpen,
            kHasApplied,
            kMeets, // the opponent is drawn
            kPlays,
            kChooses,
        } step = kIsOpen;
        float left = kOpenFor; // of the step, in seconds
        int32_t round = 1;
        // Gathers shots, goals and scores over all turns of a match; only Begin clears it. A
        // winner below 0 means that it is still undecided.
        ShootOutResult match;
        // Stays -1 until he picks a corner; EndTurn then takes corner 1 for him.
        int32_t choice = -1; // the player's
        bool isOut = false;  // whoever has beaten him has reached this round
    };
}

// The round is the index: entry 1 waits in the first round, entry 2 in the final. Entry 0 never
// plays against him and only fills the list of entrants.
static const OtherPlayer& OpponentOf(const ShootOut& game) { return kOtherPlayers[size_t(game.round)]; }

static void TellOpening(GamePeer& player)
{
    const ShootOut* const game = FindState<ShootOut>(player);
    const bool isOpen = game && game->step == ShootOut::kIsOpen;
    // Seconds tell the client where things stand: the time left while one may apply, 1 once that
    // is past, 0 when there is no tournament.
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLYINFO, EventApplication{ .starting = kPlayers,
                                                                .waiting = kPlayers - 1,
                                                                .seconds = isOpen ? int32_t(game->left)
                                                                           : game ? 1
                                                                                  : 0 });
}
static void AnswerOpening(GamePeer& player, const uint8_t&) { TellOpening(player); }
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLYINFO, AnswerOpening);

static void OpenShootOut(GamePeer& player, const OtherPlayer&)
{
    StateOf<ShootOut>(player); // he may apply
    TellOpening(player);
}
ON_WISH(u"penalties", u"They wait on the green.", OpenShootOut);

static void TellEntrants(GamePeer& player, const uint8_t&)
{
    ShootOut* const game = FindState<ShootOut>(player);
    if (!game)
        return;
    const int32_t round = game->round;
    // A defeat has already raised the round, so being out in round 2 means that the first match
    // was lost.
    const bool isOut = game->isOut, lostFirst = isOut && round == 2;
    EventEntrants told;
    const auto set = [&](int32_t place, int32_t id, std::u16string_view name, int32_t stage)
    {
        EventEntrant& entrant = told.entrants[place];
        // Whoever's stage lies behind the round is out. After a lost first match the round is 2:
        // the player stays at 1 and is out, entry 1 moves up to 2, entry 2 is there as well and
        // entry 0 is out. After a lost final the round is 3, and only entry 2 has reached it.
        entrant = { .id = id, .stage = uint8_t(stage), .state = uint8_t(stage < round ? EventEntrant::kOut : 1) };
        entrant.name = name;
    };
    set(0, player.GetConfig().personId.value, player.hero.name, round - isOut);
    set(1, kOtherPlayers[1].personId.Value(), kOtherPlayers[1].name, 1 + lostFirst);
    set(2, kOtherPlayers[2].personId.Value(), kOtherPlayers[2].name, round);
    set(3, kOtherPlayers[0].personId.Value(), kOtherPlayers[0].name, 1);
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_USERINFO, told);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_USERINFO, TellEntrants);

// Reads the round from the state, so it has to run before End.
static void TellRound(GamePeer& player, int32_t seconds, bool isOver = false)
{
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_INFO,
        EventRound{
            .seconds = seconds, .max = kRounds, .current = int8_t(StateOf<ShootOut>(player).round), .isOver = isOver });
}

static void Apply(GamePeer& player, const uint8_t& on)
{
    ShootOut* const game = FindState<ShootOut>(player);
    if (!game || game->step > ShootOut::kHasApplied)
        return;
    constexpr float untilStart = 8;
    // Withdrawing opens the tournament again with the full 120 seconds, not with what was left.
    // The count of those waiting is 4 with him and 3 without.
    game->step = on ? ShootOut::kHasApplied : ShootOut::kIsOpen;
    game->left = on ? untilStart : kOpenFor;
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_APPLY,
        EventApplied{ .isApplied = on, .waiting = kPlayers - !on, .seconds = int32_t(game->left) });
    if (on)
        TellRound(player, int32_t(untilStart));
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLY, Apply);

static void End(GamePeer& player)
{
    EndState<ShootOut>(player);
    TellOpening(player);
}

static void GiveUp(GamePeer& player, const uint8_t&)
{
    if (!FindState<ShootOut>(player))
        return;
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_GAMECANCEL, uint8_t(0));
    End(player);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_GAMECANCEL, GiveUp);

// --- One match -------------------------------------------------------------------------------------------------------

static void TellRoom(GamePeer& player)
{
    const OtherPlayer& other = OpponentOf(StateOf<ShootOut>(player));
    ShootOutRoom room{ .room = 1, .players = { player.GetConfig().personId.value, other.personId.Value() } };
    room.names[0] = player.hero.name;
    room.names[1] = other.name;
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_ROOMINFO, room);
}

// They take turns; what lies far from the keeper is worth more.
static void BeginTurn(GamePeer& player)
{
    // Sets up one shot and leaves the match alone, so that scores add up from turn to turn. The
    // attacker follows from the shots so far: even numbers are the player's, odd ones the
    // opponent's.
    ShootOut& game = StateOf<ShootOut>(player);
    game.step = ShootOut::kChooses;
    game.choice = -1;
    game.left = 12;
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_START,
        ShootOutTurn{ .worth = { 3, 1, 3, 2, 2 }, .attacker = int8_t(game.match.shots % 2) });
}

static void Begin(GamePeer& player, const int8_t&)
{
    ShootOut* const game = FindState<ShootOut>(player);
    // The client may only begin while the opponent is drawn; a second ready message finds kChooses
    // and cannot wipe a running match.
    if (!game || game->step != ShootOut::kMeets)
        return;
    game->match = {};
    BeginTurn(player);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_READY, Begin);

static void EndTurn(GamePeer& player)
{
    // Must stay equal to the worth that BeginTurn announces, or the score would differ from what
    // the player was shown.
    constexpr int32_t worth[] = { 3, 1, 3, 2, 2 };
    ShootOut& game = StateOf<ShootOut>(player);
    ShootOutResult& match = game.match;
    // With 3 shots taken, the next is the opponent's (3 % 2 = 1) and his second (3 / 2 = 1), so a
    // goal sets bit 1 of goals[1].
    const int32_t shooter = match.shots % 2, shot = match.shots / 2;
    // Index 0 is always the player's corner and 1 the opponent's, whoever shoots. The same corner
    // is a save; otherwise the shooter gets the worth of his own corner.
    match.directions[0] = int8_t(game.choice < 0 ? 1 : game.choice);
    match.directions[1] = int8_t(RandomBelow(kCorners));
    if (match.directions[0] != match.directions[1])
    {
        match.goals[shooter] |= 1 << shot;
        match.scores[shooter] += worth[match.directions[shooter]];
    }
    match.shots++;
    const bool isEven = match.shots % 2 == 0, differs = match.scores[0] != match.scores[1];
    // Decided only after an even number of shots, when both have had equally many. 5:4 after six
    // shots ends the match; 5:5 goes on in pairs until the scores differ or ten shots are reached,
    // where a coin decides.
    if (isEven && match.shots >= kShots && (differs || match.shots >= kMaxShots))
    {
        match.isByCoin = !differs;
        match.winner = int8_t(differs ? match.scores[1] > match.scores[0] : RandomBelow(2));
    }
    game.step = ShootOut::kPlays;
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_TURNEND, match);
}

static void Choose(GamePeer& player, const ShootOutChoice& request)
{
    ShootOut* const game = FindState<ShootOut>(player);
    // The first choice of a turn stands. The direction is checked here because EndTurn uses it as
    // an index.
    if (!game || game->step != ShootOut::kChooses || game->choice >= 0 || request.direction < 0 ||
        request.direction >= kCorners)
        return;
    game->choice = request.direction;
    // The turn isn't settled here but by the clock, within a second at most. If only 0.4 seconds
    // are left, it stays at 0.4.
    game->left = std::min(game->left, 1.f);
}
ON_REQUEST(ShootOutChoice::kType, Choose);

static void GoOn(GamePeer& player, const int8_t&)
{
    ShootOut* const game = FindState<ShootOut>(player);
    if (!game || game->step != ShootOut::kPlays)
        return;
    if (game->match.winner < 0)
        return BeginTurn(player);
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_SHOOT_ROOMEND, game->match.winner);
    if (game->match.winner != 0)
    {
        // Raised for the list of entrants, which shows the player one stage behind whoever beat
        // him. The list goes out before End because it needs the state.
        game->round++;
        game->isOut = true;
        TellEntrants(player, 0);
        return End(player);
    }
    // A win in round 1 makes it 2 and draws the next opponent. A win in round 2 fails the test but
    // still raises the round to 3, so it is set back before the client hears of it.
    if (game->round++ < kRounds)
    {
        game->step = ShootOut::kMeets;
        game->left = kThinks;
        return TellEntrants(player, 0);
    }
    game->round = kRounds;
    TellRound(player, 0, true);
    // The prize is put into a copy, so a bag without room for it stays as it is.
    if (GamePeer::Bag bag = player.bag; PutInto(bag, MakeThing(kPrize)))
        SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_EVENTTOURNAMENT_REWARD, kPrize);
    End(player);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTTOURNAMENT_SHOOT_WAITEND, GoOn);

static void StepShootOuts(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            ShootOut* const game = FindState<ShootOut>(player);
            // Fires once, when the time runs out. After that, left is 0 or less and the player is
            // passed over until a step sets it anew; so a drawn pair waits for the client's ready
            // message, and a settled turn for its wait-end message.
            if (!game || game->left <= 0 || (game->left -= seconds) > 0)
                return;
            switch (game->step)
            {
                case ShootOut::kIsOpen: return End(player);
                case ShootOut::kHasApplied:
                    game->step = ShootOut::kMeets;
                    game->left = kThinks;
                    return TellRound(player, 0);
                case ShootOut::kMeets: return TellRoom(player);
                case ShootOut::kChooses: return EndTurn(player);
                default: return;
            }
        });
}
ON_TICK(StepShootOuts);
