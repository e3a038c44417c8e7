// The weekly tournament and the championship: whoever applies meets one opponent after the other until he loses, or
// gets the prize.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Duels.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Tournaments.h"

#include <algorithm>
#include <cstring>

namespace
{
    // Runs a knockout of two rounds for each player on his own, as a small state machine kept in
    // his Tournament. A wish opens it, an application starts the countdown through kPhases, and
    // StepTournaments moves the phases on with the clock until it starts a duel. The end of that
    // duel comes back to FinishMatch, which leads into the next round or names the winner, gives
    // out the prize and closes. The fight table and the spectators' offers are worked out afresh
    // from the same state.
    constexpr int32_t kRounds = 2, kOpenFor = 120'000, kPrize = 102, kOpen = 1, kStarts = 4, kLastPhase = 5, kOver = 11;
    // Indexed with isChampionship: false gives the first flag, true the second. Apply sets it, and
    // Close has to clear the same one.
    constexpr uint64_t kFlags[] = { 0x400000, 0x800000 }; // who has applied, by kind

    // From the application, or the last victory, to the match.
    constexpr struct
    {
        int32_t status;
        // The first match comes 4 + 15 + 6 = 25 seconds after the application. After a victory
        // FinishMatch enters at index 1, which leaves 15 + 6 = 21.
        float seconds;
    } kPhases[] = { { 3, 4 }, { kLastPhase, 15 }, { kStarts, 6 } };

    // The length comes from ItemBytes, so cltItem must be at least as large and fit to be copied
    // byte by byte.
    ItemBytes BytesOf(const cltItem& item)
    {
        ItemBytes bytes;
        std::memcpy(bytes.bytes, &item, sizeof bytes);
        return bytes;
    }

    // Lives from Open to Close. fights is set only after hasApplied, and while it is set the clock
    // stands and withdrawing is refused.
    struct Tournament
    {
        bool isChampionship = false;
        bool hasApplied = false, fights = false;
        // Counts from 1. It chooses the opponent and tells DescribeFights whether the final has
        // been reached.
        int32_t round = 1;
        size_t phase = 0;
        float left = 0; // of the phase, in seconds
    };
}

// DescribeFights has to name the same opponents in the same order, or the table would contradict
// the duels.
static const OtherPlayer& OpponentIn(const Tournament& tournament) { return tournament.round == 1 ? kElin : kJoren; }

// Reads kind and round from the state, so the tournament must still exist when this is called.
static void TellStage(GamePeer& player, int32_t status, int32_t milliseconds)
{
    // Round 1 is sent as type 4 and round 2 as type 5.
    constexpr int32_t untilTheFinal = 3;
    const Tournament& tournament = StateOf<Tournament>(player);
    if (tournament.isChampionship)
        player.Send(GAMEMSG_RESPONSE_GNGWCSTATUS, ChampionshipStatus{ .status = status,
                                                      .round = tournament.round,
                                                      .roundType = untilTheFinal + tournament.round,
                                                      .milliseconds = milliseconds });
    else
        player.Send(GAMEMSG_RESPONSE_WTMSTATUS, TournamentStatus{ .status = status,
                                                    .round = tournament.round,
                                                    .prize = BytesOf(MakeThing(kPrize)),
                                                    .milliseconds = milliseconds });
}

static void Open(GamePeer& player, bool isChampionship)
{
    Tournament& tournament = StateOf<Tournament>(player);
    // Once he has applied, a further wish changes nothing. Before that it starts afresh and may
    // even switch from one kind to the other.
    if (tournament.hasApplied)
        return;
    // Assigning a whole new record puts round, phase and clock back to their defaults.
    tournament = { .isChampionship = isChampionship };
    if (!isChampionship)
        player.Send(GAMEMSG_RESPONSE_WTMLIMIT, TournamentLimits{ .prizes = { { 201, 5 }, { 202, 2 } } });
    TellStage(player, kOpen, kOpenFor);
}
static void OpenTournament(GamePeer& player, const OtherPlayer&) { Open(player, false); }
static void OpenChampionship(GamePeer& player, const OtherPlayer&) { Open(player, true); }

// TellStage and the choice of the flag both need the state, so EndState comes last. Callers must
// not use their Tournament pointer afterwards.
static void Close(GamePeer& player)
{
    TellStage(player, kOver, 0);
    SetStatus(player, {}, kFlags[StateOf<Tournament>(player).isChampionship], false);
    EndState<Tournament>(player);
}

static void TellMatch(GamePeer& player)
{
    const Tournament& tournament = StateOf<Tournament>(player);
    const OtherPlayer& other = OpponentIn(tournament);
    TournamentMatch match{
        .firstRank = uint8_t(tournament.round), .secondRank = uint8_t(other.level / 5), .map = player.GetConfig().map
    };
    match.first = player.hero.name;
    match.second = other.name;
    player.Send(tournament.isChampionship ? GAMEMSG_RESPONSE_GNGWCMATCHINFO : GAMEMSG_RESPONSE_WTMMATCHINFO, match);
}

static void BeginPhase(GamePeer& player, size_t phase)
{
    Tournament& tournament = StateOf<Tournament>(player);
    tournament.phase = phase;
    tournament.left = kPhases[phase].seconds;
    // The pairing goes out ahead of the stage that announces the start, and so only in the last of
    // the three phases.
    if (kPhases[phase].status == kStarts)
        TellMatch(player);
    TellStage(player, kPhases[phase].status, int32_t(1000 * tournament.left));
}

static void Apply(GamePeer& player, bool toChampionship)
{
    // FindState gives nothing if no tournament was opened. Then the application is dropped without
    // an answer, as is one for the other kind or a second one.
    Tournament* const tournament = FindState<Tournament>(player);
    if (!tournament || tournament->isChampionship != toChampionship || tournament->hasApplied)
        return;
    tournament->hasApplied = true;
    SetStatus(player, {}, kFlags[toChampionship], true);
    BeginPhase(player, 0);
}
static void ApplyForWeek(GamePeer& player, const int32_t&) { Apply(player, false); }
ON_REQUEST(GAMEMSG_REQUEST_WTMAPPLY, ApplyForWeek);
static void ApplyForChampionship(GamePeer& player, const int32_t&) { Apply(player, true); }
ON_REQUEST(GAMEMSG_REQUEST_GNGWCAPPLY, ApplyForChampionship);

static void Withdraw(GamePeer& player, const int32_t&)
{
    Tournament* const tournament = FindState<Tournament>(player);
    // During the duel he can't withdraw, because FinishMatch still needs the state. The kind isn't
    // asked, since Close takes it from the state.
    if (tournament && tournament->hasApplied && !tournament->fights)
        Close(player);
}
ON_REQUEST(GAMEMSG_REQUEST_WTMCANCEL, Withdraw);
static void WithdrawFromChampionship(GamePeer& player, const int32_t& nothing) { Withdraw(player, nothing); }
ON_REQUEST(GAMEMSG_REQUEST_GNGWCCANCEL, WithdrawFromChampionship);

static void StepTournaments(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            Tournament* const tournament = FindState<Tournament>(player);
            // The time is taken off in the last condition, so it runs only if the others let it
            // through: a player in another battle keeps his remaining seconds.
            if (!tournament || !tournament->hasApplied || tournament->fights || BattlesOf(player).fight ||
                (tournament->left -= seconds) > 0)
                return;
            // Indexes 0 and 1 lead to the next phase. After index 2 there is none left, and the
            // duel begins.
            if (tournament->phase + 1 < std::size(kPhases))
                return BeginPhase(player, tournament->phase + 1);
            // FinishMatch knows the tournament's duel by this flag, so it is set before Duel is
            // called.
            tournament->fights = true;
            // The last argument is 4 in round 1 and 6 in round 2.
            Duel(player, OpponentIn(*tournament), 2 + 2 * tournament->round);
        });
}
ON_TICK(StepTournaments);

static void Honour(GamePeer& player, std::u16string_view winner)
{
    // The state tells the two kinds apart, hence the call before Close. The championship sends
    // just the winner's name.
    if (StateOf<Tournament>(player).isChampionship)
        return player.Send(GAMEMSG_RESPONSE_GNGWCWINNERINFO, TextField<24>(winner));
    TournamentWinner news{
        .title{ u"NULL" }, .guild{ u"NULL" }, .prize = BytesOf(MakeThing(kPrize)), .otherItem = 201, .otherCount = 5
    };
    news.name = winner;
    player.Send(GAMEMSG_RESPONSE_WTMWINNERINFO, news);
}

static void FinishMatch(GamePeer& player, const OtherPlayer& other, bool isWon)
{
    Tournament* const tournament = FindState<Tournament>(player);
    // A duel that the tournament did not start finds fights unset and is ignored.
    if (!tournament || !tournament->fights)
        return;
    tournament->fights = false;
    // The round is compared first and raised after. Victory in round 1: 1 < 2 holds, the round
    // becomes 2 and the wait starts at phase 1. Victory in round 2: 2 < 2 fails and the prize
    // follows. A defeat stops at isWon and leaves the round alone.
    if (isWon && tournament->round++ < kRounds)
        return BeginPhase(player, 1);
    Honour(player, isWon ? std::u16string_view(player.hero.name) : other.name);
    // The gifts go into a copy, which replaces the bag only if the prize and both extras went in,
    // so he gets the lot or nothing. The tournament closes either way.
    if (GamePeer::Bag bag = player.bag;
        isWon && PutInto(bag, MakeThing(kPrize)) && PutInto(bag, MakeThing(201, 5)) && PutInto(bag, MakeThing(202, 2)))
        SetBag(player, bag, kGiven);
    Close(player);
}
ON_DUEL_END(FinishMatch);

// --- The table -------------------------------------------------------------------------------------------------------

// Four take part: he and Elin, Mira and Joren, and then the winners.
static TournamentFights DescribeFights(const GamePeer& player)
{
    Tournament* const tournament = FindState<Tournament>(player);
    enum Result : int16_t
    {
        kFirstWins = 0,
        kSecondWins = 1,
        kToCome = 3,
    };
    TournamentFights table;
    // next lives inside the lambda and counts the rows filled so far, so the ids run from 1 in the
    // order of the calls.
    auto add = [&, next = 0](
                   std::u16string_view first, int32_t firstLevel, const OtherPlayer& second, Result result) mutable
    {
        TournamentFight& fight = table.fights[next++];
        fight.id = next;
        fight.firstRank = uint8_t(firstLevel / 5);
        fight.secondRank = uint8_t(second.level / 5);
        fight.map = player.GetConfig().map;
        fight.result = result;
        fight.first = first;
        fight.second = second.name;
    };
    const bool takesPart = tournament && tournament->hasApplied;
    // The round rises only through a victory, so from here on the first fight can be shown as won
    // by the player.
    const bool isFinal = takesPart && tournament->round > 1;
    if (takesPart)
        add(player.hero.name, player.hero.level, kElin, isFinal ? kFirstWins : kToCome);
    // This is fight 2 for someone who takes part and fight 1 for someone who does not. Joren wins
    // it because OpponentIn puts him into the final.
    add(kMira.name, kMira.level, kJoren, isFinal ? kSecondWins : kToCome);
    if (isFinal)
        add(player.hero.name, player.hero.level, kJoren, kToCome);
    return table;
}

static void ListWeeklyFights(GamePeer& player, const int32_t&)
{
    player.Send(GAMEMSG_RESPONSE_WTMFIGHTERINFO, WeeklyFights{ .table = DescribeFights(player) });
}
ON_REQUEST(GAMEMSG_REQUEST_WTMFIGHTERINFO, ListWeeklyFights);

static void ListChampionshipFights(GamePeer& player, const int32_t&)
{
    // The championship gets the bare table, while the weekly list wraps it in WeeklyFights.
    player.Send(GAMEMSG_RESPONSE_GNGWCFIGHTERINFO, DescribeFights(player));
}
ON_REQUEST(GAMEMSG_REQUEST_GNGWCFIGHTERINFO, ListChampionshipFights);

// Whoever wants to watch is asked once more, and then has a seat until he gives it back.
static void AnswerSpectator(GamePeer& player, int32_t fight, uint16_t answer)
{
    const TournamentFights table = DescribeFights(player);
    // Fights are numbered like the ids from DescribeFights, from 1, hence the subtraction below.
    if (fight < 1 || fight > TournamentFights::kRows)
        return;
    const TournamentFight& wanted = table.fights[fight - 1];
    TournamentOffer offer{ .match = int16_t(fight) };
    offer.first = wanted.first;
    offer.second = wanted.second;
    player.Send(answer, offer);
}

static void OfferWeeklySeat(GamePeer& player, const int32_t& fight)
{
    AnswerSpectator(player, fight, GAMEMSG_RESPONSE_WTMOBSERVE);
}
ON_REQUEST(GAMEMSG_REQUEST_WTMOBSERVE, OfferWeeklySeat);
static void OfferChampionshipSeat(GamePeer& player, const int32_t& fight)
{
    AnswerSpectator(player, fight, GAMEMSG_RESPONSE_GNGWCOBSERVE);
}
ON_REQUEST(GAMEMSG_REQUEST_GNGWCOBSERVE, OfferChampionshipSeat);

static void GiveWeeklySeat(GamePeer& player, const int32_t& fight)
{
    // Fight 1 is shown at once and needs no reservation, so kWillWatch stays as it was.
    if (fight == 1) // it has begun
        return WatchDuel(player, kOtherPlayers[0], kOtherPlayers[1]);
    SetStatus(player, {}, kWillWatch, true);
    AnswerSpectator(player, fight, GAMEMSG_RESPONSE_WTMRESERVATIONOBSERVE);
}
ON_REQUEST(GAMEMSG_REQUEST_WTMRESERVATIONOBSERVE, GiveWeeklySeat);
static void GiveChampionshipSeat(GamePeer& player, const int32_t& fight)
{
    SetStatus(player, {}, kWillWatch, true);
    AnswerSpectator(player, fight, GAMEMSG_RESPONSE_GNGWCRESERVATIONOBSERVE);
}
ON_REQUEST(GAMEMSG_REQUEST_GNGWCRESERVATIONOBSERVE, GiveChampionshipSeat);

// Both kinds share the one kWillWatch status, so giving back either seat clears it for both.
static void TakeSeatBack(GamePeer& player, const int32_t&) { SetStatus(player, {}, kWillWatch, false); }
ON_REQUEST(GAMEMSG_REQUEST_WTMRESERVATIONOBSERVECANCLE, TakeSeatBack);
static void TakeOtherSeatBack(GamePeer& player, const int32_t&) { SetStatus(player, {}, kWillWatch, false); }
ON_WISH(u"championship", u"Then show what you can.", OpenChampionship);
ON_WISH(u"tournament", u"The best of the week meet now.", OpenTournament);
ON_REQUEST(GAMEMSG_REQUEST_GNGWCRESERVATIONOBSERVECANCLE, TakeOtherSeatBack);
