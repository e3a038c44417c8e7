// The fight game: eight fighters of the arena meet until one is left. Before they begin, players bet; a new game
// follows each time.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Cues.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/FightGame.h"

#include <algorithm>
#include <array>

namespace
{
    // The eight kinds are the numbers a bet names a fighter by. Their places in the arena are
    // separate: the fighters start at 7 to 14 and move to lower places as they win.
    constexpr int32_t kFighters = 8, kFirstPlace = 7, kCommission = 10, kAlreadyBet = 40'000;
    constexpr int32_t kKinds[kFighters] = { 101, 102, 103, 104, 105, 118, 148, 303 };
    // All three are in seconds, as KeepTime counts them down: the betting, one single match, and
    // the rest after the last match.
    constexpr float kBettingFor = 180, kMatchFor = 12, kRestFor = 60;

    // A game runs from kBetting to kFighting to kOver and back, moved on by StepFights and
    // EndMatch. The numbers go out unchanged in the news, so they cannot be renumbered freely.
    enum State : int32_t
    {
        kBetting = 2,
        kFighting = 3,
        kOver = 8,
    };
    // These too are sent as they stand, as the code of a FightGameNotice. What value, first and
    // second mean depends on the code: kNowFight carries the round and both kinds, kAccepted the
    // amount.
    enum Notice : int32_t
    {
        kAccepted = 1,
        kTooLate = 2,
        kTooPoor = 3,
        kRoundBegins = 12,
        kNowFight = 13,
        kHasWon = 14,
        kBettingEnds = 15,
    };

    struct Wager
    {
        int32_t type, first, second;
    };

    // All that one can bet on in that way; with a filter only those with him.
    std::vector<Wager> ListWagers(int32_t type, int32_t filter)
    {
        std::vector<Wager> wagers;
        for (const int32_t first : kKinds)
            for (const int32_t second : kKinds)
            {
                // A bet on the winner gives 8 wagers, one on the first two in their order 56, and
                // a pair in either order 28. The last kind is listed with the smaller number first
                // only, so that no pair appears twice.
                const bool isListed = type == kBetWinner     ? first == second
                                      : type == kBetFirstTwo ? first != second
                                                             : first < second;
                if (isListed && (filter == 0 || filter == first || filter == second))
                    wagers.push_back({ type, first, type == kBetWinner ? 0 : second });
            }
        return wagers;
    }
    // What the others have bet: the same each time that one looks.
    int64_t PoolOf(const Wager& wager)
    {
        // The remainder lies between 0 and 22, so a pool holds from 40,000 to 238,000. It follows
        // from the wager alone, hence ListOdds and TakeBet reckon with the same pools without
        // storing them.
        return kAlreadyBet + (wager.first * 7919 + wager.second * 104'729 + wager.type) % 23 * 9'000;
    }
    int64_t TotalOf(int32_t type)
    {
        int64_t total = 0;
        for (const Wager& wager : ListWagers(type, 0))
            total += PoolOf(wager);
        return total;
    }

    struct ArenaGame // as one player sees it
    {
        // The defaults are a fresh game: MeetInArena relies on them to reset all that it does not
        // set itself.
        int32_t state = kBetting;
        int32_t round = kFighters; // who is left
        int32_t match = 0;         // of the round
        // Seconds until the next step. Whoever changes the state or begins a match sets it anew,
        // or KeepTime would step again at the next tick.
        float left = kBettingFor;
        std::array<FightGameFighterInfo, kFighters> fighters;
        std::vector<FightGameBet> bets;
        bool isLed = false; // by SpeedUpArena alone, since it was called
    };
}

static void TellNews(GamePeer& player)
{
    const ArenaGame& game = StateOf<ArenaGame>(player);
    // The first place is marked while fights go on, the second only while two are left, that is in
    // the final. The time is told in milliseconds, 180,000 when the betting opens.
    FightGameNews news{ .state = game.state,
        .round = game.round,
        .milliseconds = int32_t(1000 * game.left),
        .places = 2,
        .place = { { .id = 1, .state = game.state == kFighting }, { .id = 2, .state = game.round == 2 } } };
    news.place[0].name = u"Ashgrove, market";
    news.place[1].name = u"Ashgrove, well";
    player.Send(GAMEMSG_RESPONSE_FIGHTGAME_INFO, news);
}

static void TellFighters(GamePeer& player)
{
    struct
    {
        std::array<FightGameFighterInfo, kFighters> fighters;
    } told{ StateOf<ArenaGame>(player).fighters };
    player.Send(GAMEMSG_RESPONSE_FIGHTGAME_FIGHTER, told);
}

static void Say(GamePeer& player, Notice code, int64_t value = 0, int32_t first = 0, int32_t second = 0)
{
    player.Send(GAMEMSG_RESPONSE_FIGHTGMAE_MSG,
        FightGameNotice{ .code = code, .first = first, .second = second, .value = value });
}

static void MeetInArena(GamePeer& player)
{
    ArenaGame& game = StateOf<ArenaGame>(player);
    // The new game is built before it is assigned, so isLed still has its old value when it is
    // read. Bets, round, match and time fall back to their defaults.
    game = { .isLed = game.isLed };
    for (int32_t i = 0; i < kFighters; i++)
        game.fighters[size_t(i)] = { .kind = kKinds[i], .position = kFirstPlace + i, .isShown = 1 };
}

static void OpenArena(GamePeer& player, const OtherPlayer&)
{
    // Only a player without a game gets one here. Looking again must not reset a game under way,
    // for its bets would be lost.
    if (!FindState<ArenaGame>(player))
        MeetInArena(player);
    TellNews(player);
}
ON_WISH(u"arena", u"The fighters are ready. Do you bet?", OpenArena);

// --- Bets ------------------------------------------------------------------------------------------------------------

static void ListFighters(GamePeer& player, const int32_t&)
{
    OpenArena(player, kOtherPlayers[0]);
    TellFighters(player);
}
ON_REQUEST(GAMEMSG_REQUEST_FIGHTGAME_FIGHTER, ListFighters);

static void ListOdds(GamePeer& player, const FightGameListRequest& request)
{
    if (request.type < 0 || request.type >= kBetTypes)
        return;
    OpenArena(player, kOtherPlayers[0]);
    // The winner's list has 8 rows to a page, the others 7, so each fighter's partners fill one
    // page: 56 ordered pairs make 8 pages, 28 unordered ones make 4.
    const int32_t rows = request.type == kBetWinner ? kFighters : kFighters - 1;
    const std::vector<Wager> wagers = ListWagers(request.type, request.filter);
    const int32_t count = int32_t(wagers.size());
    // Rounds up, and an empty list still has one page. That keeps the upper bound of the clamp
    // below at 0 or more, whatever filter was sent.
    FightGameList list{ .type = request.type, .pages = std::max((count + rows - 1) / rows, 1) };
    list.page = std::clamp(request.page, 0, list.pages - 1);
    for (int32_t i = 0; i < rows && list.page * rows + i < count; i++)
    {
        const Wager& wager = wagers[size_t(list.page * rows + i)];
        list.rows[i] = { int16_t(wager.first), int16_t(wager.second), uint32_t(PoolOf(wager)) };
    }
    // The total is that of all wagers of the type, even when a filter shortens the list, because
    // the odds are reckoned from the whole.
    list.totalLow = uint32_t(TotalOf(request.type));
    list.commission = kCommission;
    player.Send(GAMEMSG_RESPONSE_FIGHTGMAE_BATTINGINFO, list);
}
ON_REQUEST(GAMEMSG_REQUEST_FIGHGAME_BATTINGINFO, ListOdds);

static void ListBets(GamePeer& player, const int32_t&)
{
    ArenaGame* const game = FindState<ArenaGame>(player);
    FightGameBets told;
    // Without a game the empty record is sent; asking for one's bets does not open the arena. The
    // copy stops at the room in the record.
    if (game)
        std::copy_n(game->bets.begin(), std::min(game->bets.size(), std::size(told.bets)), told.bets);
    player.Send(GAMEMSG_RESPONSE_FIGHTGAME_MYINFO, told);
}
ON_REQUEST(GAMEMSG_REQEUST_FIGHGAME_MYINFO, ListBets);

static void TakeBet(GamePeer& player, const FightGameBetRequest& request)
{
    ArenaGame* const game = FindState<ArenaGame>(player);
    // The wager must be one that ListWagers offers. So second has to be 0 for a bet on the winner,
    // and an unordered pair has to come with the smaller number first. An unknown type leaves the
    // list empty and fails too.
    const std::vector<Wager> wagers =
        request.type >= 0 && request.type < kBetTypes ? ListWagers(request.type, 0) : std::vector<Wager>();
    const auto wager = std::ranges::find_if(
        wagers, [&](const Wager& each) { return each.first == request.first && each.second == request.second; });
    if (!game || wager == wagers.end() || request.amount <= 0)
        return;
    // A full list of bets gets the same answer as a bet after the betting has closed.
    if (game->state != kBetting || game->bets.size() >= FightGameBets::kBets)
        return Say(player, kTooLate);
    if (request.amount > player.money)
        return Say(player, kTooPoor);
    ChangeMoney(player, -request.amount);
    // The player's own stake counts in both sums. The odds are in hundredths, less the commission,
    // and stay fixed from now on: with a total of 1,000,000 and a pool of 100,000 they are 10 * 90
    // = 900, nine times the stake.
    const double total = double(TotalOf(request.type) + request.amount), pool = double(PoolOf(*wager) + request.amount);
    game->bets.push_back({ .type = request.type,
        .first = request.first,
        .second = request.second,
        .amount = request.amount,
        .odds = int32_t(total / pool * (100 - kCommission)) });
    Say(player, kAccepted, request.amount);
}
ON_REQUEST(GAMEMSG_REQUEST_FIGHGAME_ADDBATTING, TakeBet);

// --- Fights ----------------------------------------------------------------------------------------------------------

static FightGameFighterInfo* FindAt(ArenaGame& game, int32_t position)
{
    const auto found = std::ranges::find(game.fighters, position, &FightGameFighterInfo::position);
    return found == game.fighters.end() ? nullptr : &*found;
}

// The matches of a round lie side by side: those at 7 and 8 fight for 3, those at 9 and 10 for 4 …
static int32_t FirstOfMatch(const ArenaGame& game) { return game.round - 1 + 2 * game.match; }

static void BeginMatch(GamePeer& player)
{
    ArenaGame& game = StateOf<ArenaGame>(player);
    // Told once a round, before its first match, with the number of fighters still in it.
    if (game.match == 0)
        Say(player, kRoundBegins, game.round);
    FightGameFighterInfo* const sides[] = { FindAt(game, FirstOfMatch(game)), FindAt(game, FirstOfMatch(game) + 1) };
    if (!sides[0] || !sides[1])
        return;
    sides[0]->isFighting = sides[1]->isFighting = 1;
    game.left = kMatchFor;
    Say(player, kNowFight, game.round, sides[0]->kind, sides[1]->kind);
    TellFighters(player);
    TellNews(player);
}

static void PayOut(GamePeer& player, int32_t winner, int32_t second)
{
    for (FightGameBet& bet : StateOf<ArenaGame>(player).bets)
    {
        // At the final the winner and loser are the first two of the game. The last case ignores
        // their order, so both pairs are sorted before they are compared.
        const bool isRight = bet.type == kBetWinner ? bet.first == winner
                             : bet.type == kBetFirstTwo
                                 ? bet.first == winner && bet.second == second
                                 : std::minmax(winner, second) == std::minmax(bet.first, bet.second);
        bet.isSettled = 1;
        if (!isRight)
            continue;
        // Odds are hundredths: a stake of 500 at 900 brings 4,500. The stake was taken in TakeBet
        // and is contained in this sum, so nothing else is paid back.
        const int64_t amount = bet.amount * bet.odds / 100;
        ChangeMoney(player, amount);
        player.Send(GAMEMSG_RESPONSE_FIGHTGAME_NOTIFYBATTING,
            FightGameResult{ .type = bet.type, .first = bet.first, .second = bet.second, .odds = bet.odds });
        FightGameBestReward news{
            .type = bet.type, .first = bet.first, .second = bet.second, .amountLow = uint32_t(amount)
        };
        news.name = player.hero.name;
        player.Send(GAMEMSG_RESPONSE_FIGHTGAME_BESTREWARD, news);
    }
}

static void EndMatch(GamePeer& player)
{
    ArenaGame& game = StateOf<ArenaGame>(player);
    const int32_t first = FirstOfMatch(game);
    FightGameFighterInfo* const sides[] = { FindAt(game, first), FindAt(game, first + 1) };
    if (!sides[0] || !sides[1])
        return;
    const int32_t won = RandomBelow(2);
    FightGameFighterInfo &winner = *sides[won], &loser = *sides[1 - won];
    winner.isFighting = loser.isFighting = loser.isShown = 0;
    // The places form a tree in which the matches at 2n+1 and 2n+2 lead to n. From 7 and 8 one
    // goes to 3, from 13 and 14 to 6, and the final at 1 and 2 leads to 0. A loser keeps his old
    // place, which later rounds no longer ask for.
    winner.position = (first - 1) / 2;
    Say(player, kHasWon, winner.kind, loser.kind);
    const int32_t matches = game.round / 2;
    // Round 8 has four matches, round 4 two and round 2 one. When they are through, the number of
    // matches is also the number of fighters left and becomes the next round.
    if (++game.match < matches)
        return BeginMatch(player);
    game.match = 0;
    game.round = matches;
    if (game.round > 1)
        return BeginMatch(player);
    PayOut(player, winner.kind, loser.kind);
    game.state = kOver;
    game.left = kRestFor;
    TellFighters(player);
    TellNews(player);
}

// Takes the game one step on from wherever it stands. While fighting, a step ends the running
// match, and EndMatch itself begins the next one or closes the game.
static void StepFights(GamePeer& player)
{
    ArenaGame& game = StateOf<ArenaGame>(player);
    if (game.state == kFighting)
        return EndMatch(player);
    if (game.state == kOver)
    {
        MeetInArena(player);
        TellFighters(player);
        return TellNews(player);
    }
    game.state = kFighting;
    Say(player, kBettingEnds);
    BeginMatch(player);
}

static void KeepTime(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            ArenaGame* const game = FindState<ArenaGame>(player);
            // For a led game the test stops before the subtraction, so its time stands still and
            // only SpeedUpArena moves it.
            if (game && !game->isLed && (game->left -= seconds) <= 0)
                StepFights(player);
        });
}
ON_TICK(KeepTime);

void SpeedUpArena(GamePeer& player)
{
    // The first call for a player without a game only opens the betting, so that he can bet. Later
    // calls step: one starts the fights, seven end the matches, and one more opens a new game.
    const bool isDue = FindState<ArenaGame>(player); // else nobody has bet yet
    if (!isDue)
        MeetInArena(player);
    StateOf<ArenaGame>(player).isLed = true;
    if (isDue)
        StepFights(player);
}
