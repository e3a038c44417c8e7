// The league of duels: an opponent is found, mercenaries are banned and picked in turns, and the match is fought with
// them. Practice is the same without an opponent.
#include "base/NDate.h"
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/DavLeague.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/BattleGround.h"
#include "net/records/DAVLeague.h"
#include "platform/Clock.h"

#include <algorithm>

namespace
{
    // Takes a player through a duel against a made-up opponent, from the search to the result, and
    // also lists invented matches and ranks and sells goods for league points. A duel turns on
    // stage and left in his DuelLeague: requests move the stage when it allows them, and
    // StepLeague does so when the time runs out. A room works through its list of turns,
    // StartMatch lends him the squad he picked, and FinishMatch gives back his own. TellResult
    // then settles rating and points and makes him idle again.
    constexpr int32_t kTurnMs = 30'000, kRoomKey = 8, kOwnSide = 0, kOtherSide = 1;
    constexpr float kUntilFound = 4, kThinks = 1.2f, kUntilResult = 2.5f;
    constexpr int32_t kOpponentRating = 1'250;
    constexpr const OtherPlayer& kOpponent = kOtherPlayers[2];

    struct Turn
    {
        // Slots go from first up to, but without, end: 2, 4 fills slots 2 and 3. They count anew
        // for each side, and for bans and picks.
        int32_t phase, side, first, end;
    };
    // Each bans two and picks eight.
    constexpr Turn kTurns[] = { { kDAVHeroPick, kOwnSide, 0, 1 }, { kDAVHeroPick, kOtherSide, 0, 1 },
        { kDAVBan, kOwnSide, 0, 1 }, { kDAVBan, kOtherSide, 0, 1 }, { kDAVBan, kOwnSide, 1, 2 },
        { kDAVBan, kOtherSide, 1, 2 }, { kDAVPick, kOwnSide, 0, 1 }, { kDAVPick, kOtherSide, 0, 2 },
        { kDAVPick, kOwnSide, 1, 3 }, { kDAVPick, kOtherSide, 2, 4 }, { kDAVPick, kOwnSide, 3, 5 },
        { kDAVPick, kOtherSide, 4, 6 }, { kDAVPick, kOwnSide, 5, 7 }, { kDAVPick, kOtherSide, 6, 8 },
        { kDAVPick, kOwnSide, 7, 8 }, { kDAVSwitch, kOwnSide, 0, 0 } };
    // Alone, he picks all eight in one turn, without bans; StartMatch draws the other squad.
    constexpr Turn kPracticeTurns[] = { { kDAVHeroPick, kOwnSide, 0, 1 }, { kDAVPick, kOwnSide, 0, 8 },
        { kDAVSwitch, kOwnSide, 0, 0 } };

    struct DuelLeague
    {
        DAVInfo info{ .tier = 5, .rating = 1'240, .wins = 6, .losses = 5, .points = 700, .isOn = 1 };
        // The order counts: ForgetRoom takes all that is below kFights as something it may drop.
        enum Stage : uint8_t
        {
            kIdle,
            kSearches,
            kWasAsked,
            kChooses,
            kFights,
            kIsOver, // the result comes when the last blow is seen
        } stage = kIdle;
        // 0 or less means that nothing is due, so a stage that waits for time has to set it.
        float left = 0; // seconds until something happens by itself
        bool isPractice = false, isWon = false;
        std::span<const Turn> turns;
        size_t turn = 0;
        int32_t slot = 0;                           // that is filled next
        std::array<std::vector<int32_t>, 2> squads; // kinds, the hero first
        // Kinds banned or picked by either side, so that nobody can choose the same one again.
        std::vector<int32_t> taken;
        Squad own; // while he fights with others'
        FightFacts facts[2];
    };
}

static void TellDuelLeague(GamePeer& player)
{
    constexpr int32_t open = 2 * 3600 + 40 * 60;
    player.Send(GAMEMSG_RESPONSE_DAV_INFOUPDATE, StateOf<DuelLeague>(player).info);
    // By tier; the limits of tiers 1 to 5 must agree with those in TierOf, which reckons the tier
    // here.
    player.Send(GAMEMSG_RESPONSE_DAV_TIERRATING, DAVTierThresholds{ { 0, 2'000, 1'750, 1'500, 1'250, 1'000, 0 } });
    player.Send(GAMEMSG_RESPONSE_DAV_OPENTIME,
        DAVOpenTime{ .isOpen = 1, .nextChange = int32_t(DateToTime(foreign::Now()) + open) });
}
ON_ENTRY(TellDuelLeague);

// --- An opponent -----------------------------------------------------------------------------------------------------

static void Search(GamePeer& player, const uint8_t& on)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    if (league.stage != DuelLeague::kIdle && league.stage != DuelLeague::kSearches)
        return;
    // One request starts and stops the search. Starting again only begins the wait anew, and once
    // the match was offered it has no effect.
    league.stage = on ? DuelLeague::kSearches : DuelLeague::kIdle;
    league.left = kUntilFound;
    player.Send(GAMEMSG_RESPONSE_DAV_SEARCHOPPONENT, DAVSearchNews{ .isSearching = on });
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_SEARCHOPPONENT, Search);

static void BeginTurn(GamePeer& player);

static void OpenRoom(GamePeer& player, bool isPractice)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    league.stage = DuelLeague::kChooses;
    league.isPractice = isPractice;
    league.turns = isPractice ? std::span<const Turn>(kPracticeTurns) : kTurns;
    league.turn = 0;
    // The squads of the last match were kept for its result and go only now.
    league.squads = {};
    league.taken.clear();
    player.Send(GAMEMSG_RESPONSE_DAV_START_BANPICKROOM, DAVRoomKeys{ .key = kRoomKey, .side = kOwnSide });
    if (isPractice)
        player.Send(GAMEMSG_RESPONSE_DAV_PRACTICE_MESSAGE, DAVPracticeNews{ .type = DAVPracticeNews::kBegins });
    BeginTurn(player);
}

static void AnswerMatch(GamePeer& player, const DAVAcceptAnswer& answer)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    // The offer waits as long as he likes, since left has run out and StepLeague does nothing
    // before it is set again.
    if (league.stage != DuelLeague::kWasAsked)
        return;
    if (answer.accepts)
        return OpenRoom(player, false);
    league.stage = DuelLeague::kIdle;
    player.Send(GAMEMSG_RESPONSE_DAV_SEARCHOPPONENT, DAVSearchNews());
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER, AnswerMatch);

static void Practise(GamePeer& player, const int32_t&)
{
    if (StateOf<DuelLeague>(player).stage == DuelLeague::kIdle && !BattlesOf(player).fight)
        OpenRoom(player, true);
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_START_PRACTICE_BANPICKROOM, Practise);

static void ForgetRoom(GamePeer& player, const uint8_t&)
{
    // A match goes on, since FinishMatch has yet to give back his squad, and a result still comes.
    if (StateOf<DuelLeague>(player).stage < DuelLeague::kFights)
        StateOf<DuelLeague>(player).stage = DuelLeague::kIdle;
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_INITSTATE, ForgetRoom);

static void LeaveRoom(GamePeer& player, const DAVRoomKeys&)
{
    if (StateOf<DuelLeague>(player).stage != DuelLeague::kChooses)
        return;
    StateOf<DuelLeague>(player).stage = DuelLeague::kIdle;
    player.Send(GAMEMSG_RESPONSE_DAV_DELETE_BANPICKDLG);
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_DELETE_BANPICKDLG, LeaveRoom);

// --- Bans and picks --------------------------------------------------------------------------------------------------

static bool CanChoose(const DuelLeague& league, int32_t kind)
{
    const auto members = demo::GetLeagueMembers();
    const auto found = std::ranges::find(members, kind, &demo::LeagueMember::kind);
    // Heroes stand first in the list, so the index tells who is one. They can be chosen in the
    // hero phase alone, and the others only after it; so a hero is never banned.
    const bool isHero = found - members.begin() < int32_t(demo::kLeagueHeroes);
    return found != members.end() && isHero == (league.turns[league.turn].phase == kDAVHeroPick) &&
           !std::ranges::count(league.taken, kind);
}

static int32_t ChooseByLuck(const DuelLeague& league)
{
    std::vector<int32_t> free;
    for (const demo::LeagueMember& member : demo::GetLeagueMembers())
        if (CanChoose(league, member.kind))
            free.push_back(member.kind);
    return free.empty() ? 0 : free[size_t(RandomBelow(int32_t(free.size())))];
}

static void BeginTurn(GamePeer& player)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    const Turn& turn = league.turns[league.turn];
    // Before the first turn there is none, and it counts as one of heroes; so the list of
    // mercenaries is shown once, when the first ban comes, or in practice the first pick.
    const int32_t before = league.turn ? league.turns[league.turn - 1].phase : kDAVHeroPick;
    league.slot = turn.first;
    // The client is told 30 seconds for either side, but the other side chooses after 1.2. When
    // his own time runs out, StepLeague chooses for him.
    league.left = turn.side == kOtherSide ? kThinks : float(kTurnMs) / 1000;
    if (before == kDAVHeroPick && turn.phase != kDAVHeroPick)
        player.Send(GAMEMSG_RESPONSE_DAV_SHOW_SOLLIST);
    if (turn.phase == kDAVSwitch)
    {
        DAVSwitchPlaces places;
        std::ranges::copy(league.squads[kOwnSide], places.kinds);
        player.Send(GAMEMSG_RESPONSE_DAV_SHOW_SWITCHSOLDLG, places);
    }
    player.Send(
        GAMEMSG_RESPONSE_DAV_SHOW_REMAINTIME, DAVTurnNews{ turn.phase, turn.side, kTurnMs, turn.first, turn.end });
}

static void Choose(GamePeer& player, int32_t kind)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    const Turn& turn = league.turns[league.turn];
    player.Send(GAMEMSG_RESPONSE_DAV_SELECT_PICKLIST, DAVPickNews{ turn.phase, turn.side, kind, league.slot, 1 });
    league.taken.push_back(kind);
    if (turn.phase != kDAVBan)
        league.squads[size_t(turn.side)].push_back(kind);
    league.left = turn.side == kOtherSide ? kThinks : float(kTurnMs) / 1000;
    // In a turn of 2, 4 the first choice raises slot to 3 and the turn goes on; the second makes
    // it 4, and the next turn begins. The last turn, for switching, never gets here, so turn stays
    // inside the list.
    if (++league.slot < turn.end)
        return;
    league.turn++;
    BeginTurn(player);
}

static void FinishMatch(GamePeer& player, const Fight& fight, bool isWon)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    // The fight is over, but the result waits 2.5 seconds in StepLeague. The facts are copied now,
    // so that TellResult needs no fight.
    league.stage = DuelLeague::kIsOver;
    league.left = kUntilResult;
    league.isWon = isWon;
    for (int32_t side = 0; side < 2; side++)
        league.facts[side] = fight.GetFacts(side);
    BattlesOf(player).squad = std::exchange(league.own, {});
    TellSquadAnew(player);
}

static void StartMatch(GamePeer& player);

static void TakeChoice(GamePeer& player, const DAVPickRequest& request)
{
    const DuelLeague& league = StateOf<DuelLeague>(player);
    // Without the check of the side he could choose in the other's turn. The stage comes first, as
    // turns is empty until a room was opened.
    if (league.stage != DuelLeague::kChooses || league.turns[league.turn].side != kOwnSide)
        return;
    const Turn& turn = league.turns[league.turn];
    if (turn.phase == kDAVSwitch)
    {
        // Nobody is chosen any more: a final 0 says that he is done with the places.
        if (request.kind == 0 && request.isFinal)
            StartMatch(player);
        return;
    }
    if (!CanChoose(league, request.kind))
        return;
    // A choice that isn't final is only shown, with 0 at the end; it isn't taken, and he can still
    // change his mind.
    if (request.isFinal)
        Choose(player, request.kind);
    else
        player.Send(
            GAMEMSG_RESPONSE_DAV_SELECT_PICKLIST, DAVPickNews{ turn.phase, turn.side, request.kind, league.slot, 0 });
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_SELECT_PICKLIST, TakeChoice);

static void ChangePlaces(GamePeer& player, const DAVSwitchRequest& request)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    std::vector<int32_t>& squad = league.squads[kOwnSide];
    const auto isPlace = [&](int32_t slot) { return slot >= 0 && slot < int32_t(squad.size()); };
    if (league.stage != DuelLeague::kChooses || league.turns[league.turn].phase != kDAVSwitch ||
        !isPlace(request.first) || !isPlace(request.second))
        return;
    // The news goes out after the swap, so each place is told with who stands there now.
    std::swap(squad[size_t(request.first)], squad[size_t(request.second)]);
    player.Send(
        GAMEMSG_RESPONSE_DAV_SWITCHSOL, DAVSwitchNews{ { squad[size_t(request.first)], squad[size_t(request.second)] },
                                            { request.first, request.second } });
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_SWITCHSOL, ChangePlaces);

// --- The match -------------------------------------------------------------------------------------------------------

// Places go by the order in which they stand; the hero leads them wherever he is.
static Squad MakeSquad(const std::vector<int32_t>& kinds)
{
    // Each kind must be in the league's list, since the search below isn't checked; CanChoose and
    // RandomSquad see to that.
    Squad squad;
    for (size_t place = 0; place < kinds.size(); place++)
    {
        const auto member = std::ranges::find(demo::GetLeagueMembers(), kinds[place], &demo::LeagueMember::kind);
        const bool leads = member - demo::GetLeagueMembers().begin() < int32_t(demo::kLeagueHeroes);
        Fighter fighter =
            MakeFighter(member->kind, leads ? demo::kLeagueHeroLevel : demo::kLeagueLevel, uint8_t(place));
        for (size_t i = 0; i < member->skills.size(); i++)
            if (member->skills[i])
                fighter.skills[i] = { SkillId{ member->skills[i] }, 1, 1 };
        // A hero at place 3 comes first in the squad and still keeps 3 as his place.
        squad.insert(leads ? squad.begin() : squad.end(), fighter);
    }
    return squad;
}

static std::vector<int32_t> RandomSquad()
{
    // A hero first, then others, drawing again whenever one is already in. The list must have at
    // least kDAVSquad - 1 others, or this never ends.
    const auto members = demo::GetLeagueMembers();
    std::vector<int32_t> kinds{ members[size_t(RandomBelow(int32_t(demo::kLeagueHeroes)))].kind };
    while (kinds.size() < size_t(kDAVSquad))
        if (const int32_t kind =
                members[demo::kLeagueHeroes + size_t(RandomBelow(int32_t(members.size() - demo::kLeagueHeroes)))].kind;
            !std::ranges::count(kinds, kind))
            kinds.push_back(kind);
    return kinds;
}

static void StartMatch(GamePeer& player)
{
    DuelLeague& league = StateOf<DuelLeague>(player);
    PlayerBattles& battles = BattlesOf(player);
    player.Send(GAMEMSG_RESPONSE_DAV_DELETE_BANPICKDLG);
    if (battles.fight)
        return;
    // Practice has no turns for the other side, but its squad is needed for the fight and for the
    // result.
    if (league.isPractice)
        league.squads[kOtherSide] = RandomSquad();
    league.stage = DuelLeague::kFights;
    // The fight below takes his squad from battles, so the exchange comes first; his own waits in
    // the league until FinishMatch.
    league.own = std::exchange(battles.squad, MakeSquad(league.squads[kOwnSide]));
    TellSquadAnew(player);
    battles.fight = std::make_unique<Fight>(player.GetConfig().charUnique, battles.squad, kOpponent.charId,
        MakeSquad(league.squads[kOtherSide]), kLeagueFight, FinishMatch);
    battles.fight->Describe(player);
}

static int32_t TierOf(int32_t rating)
{
    // The tier is the index of the first limit that is reached: 1'240 passes over five and reaches
    // 1'000, so tier 5. Below 1'000 nothing is found, which gives 6; the lower, the better.
    constexpr int32_t thresholds[] = { 2'250, 2'000, 1'750, 1'500, 1'250, 1'000 };
    const auto* const found = std::ranges::find_if(thresholds, [&](int32_t min) { return rating >= min; });
    return int32_t(found - thresholds);
}

static void TellResult(GamePeer& player)
{
    constexpr int32_t gain = 24, loss = 18, prize = 60, comfort = 20;
    DuelLeague& league = StateOf<DuelLeague>(player);
    DAVInfo& info = league.info;
    const int32_t points = league.isPractice ? 0 : league.isWon ? prize : comfort;
    const int32_t change = league.isPractice ? 0 : league.isWon ? gain : -loss;
    // Filled before info changes, as it needs the old numbers. The rating he wins the other loses:
    // from 1'240 and 1'250 a victory leads to 1'264 and 1'226.
    DAVResult result{ .isWon = { league.isWon, !league.isWon },
        .persons = { player.GetConfig().personId.value, kOpponent.personId.Value() },
        .heroes = { league.squads[kOwnSide][0], league.squads[kOtherSide][0] },
        .ratingBefore = { info.rating, kOpponentRating },
        .ratingAfter = { info.rating + change, kOpponentRating - change },
        .pointsBefore = { int32_t(info.points), 300 },
        .pointsAfter = { int32_t(info.points) + points, 320 } };
    for (int32_t side = 0; side < 2; side++)
    {
        const FightFacts& facts = league.facts[side];
        result.damage[side] = facts.damage;
        result.magicDamage[side] = facts.magicDamage;
        result.recovery[side] = facts.recovery;
        result.fainted[side] = facts.fallen;
        result.magics[side] = facts.magics;
        result.moves[side] = facts.moves;
    }
    info.rating += change;
    info.points += points;
    if (!league.isPractice)
        (league.isWon ? info.wins : info.losses)++;
    result.wins[0] = info.wins;
    result.losses[0] = info.losses;
    result.names[0] = player.hero.name;
    result.names[1] = kOpponent.name;
    player.Send(GAMEMSG_RESPONSE_DAV_SHOW_RESULTDLG, result);

    const int32_t tier = TierOf(info.rating);
    // 1 is up, 2 is down: 1'240 is tier 5, and 1'264 is tier 4. It is cleared after sending, so
    // that the next news of the same info doesn't tell it again.
    info.tierChange = tier < info.tier ? 1 : tier > info.tier ? 2 : 0;
    info.tier = uint8_t(tier);
    player.Send(GAMEMSG_RESPONSE_DAV_INFOUPDATE, info);
    info.tierChange = 0;
    league.stage = DuelLeague::kIdle;
}

static void CloseResult(GamePeer& player, const uint8_t&)
{
    player.Send(GAMEMSG_RESPONSE_DAV_INFOUPDATE, StateOf<DuelLeague>(player).info);
}
ON_REQUEST(GAMEMSG_REQUEST_DAV_EXIT_RESULTDLG, CloseResult);

static void StepLeague(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            DuelLeague& league = StateOf<DuelLeague>(player);
            // One time serves all stages, and it fires once, when it reaches 0. Stages without a
            // branch below let it run out with no effect.
            if (league.left <= 0 || (league.left -= seconds) > 0)
                return;
            if (league.stage == DuelLeague::kSearches)
            {
                league.stage = DuelLeague::kWasAsked;
                player.Send(GAMEMSG_RESPONSE_DAV_ACCEPTBATTLE);
            }
            else if (league.stage == DuelLeague::kIsOver)
                TellResult(player);
            else if (league.stage == DuelLeague::kChooses && league.turns[league.turn].phase == kDAVSwitch)
                StartMatch(player);
            else if (league.stage == DuelLeague::kChooses)
                Choose(player, ChooseByLuck(league)); // the other's choice, or nobody's
        });
}
ON_TICK(StepLeague);

// --- Others' matches -------------------------------------------------------------------------------------------------

namespace
{
    constexpr const char16_t* kNames[] = { u"Haldor", u"Minna", u"Quentin", u"Ragna", u"Sefton", u"Tilda", u"Ulric",
        u"Vesna", u"Walram", u"Yrsa", u"Zeno", u"Adela", u"Benno", u"Clio", u"Dietmar", u"Elfrun" };
    constexpr int32_t kBattles = 8, kRanked = 120;

    DAVRankEntry RankedAt(const GamePeer& player, int32_t rank) // from 1
    {
        // Worked out anew each time and the same for each rank, so lists, matches and the search
        // agree. His own rank, 87, has 2'480 - 14 * 86 = 1'276.
        constexpr int32_t best = 2'480, step = 14, own = 87;
        DAVRankEntry entry{ .rank = rank, .rating = best - step * (rank - 1) };
        entry.tier = uint8_t(TierOf(entry.rating));
        // Names come round every 16 ranks, and the rank keeps them apart: 1 is Minna, 17 is
        // Minna17.
        const std::u16string name = rank == own ? std::u16string(player.hero.name)
                                                : kNames[rank % 16] + (rank > 16 ? Format(u"%d", rank) : u"");
        entry.name = name;
        return entry;
    }

    void ListBattles(GamePeer& player, const int32_t&)
    {
        // Pages count from 0: (8 - 1) / 6 = 1. All battles are sent at once, whatever the request
        // says.
        DAVBattleInfo list{ .lastPage = (kBattles - 1) / 6 };
        for (int32_t i = 0; i < kBattles; i++)
        {
            DAVBattle& battle = list.battles[i];
            battle.number = i + 1;
            battle.keys[0] = battle.keys[1] = 100 + i;
            battle.elapsed = 37'000 + 61'000 * i;
            for (int32_t side = 0; side < 2; side++)
            {
                // Ranks 9 and 11 for the first battle, 107 and 109 for the last: within the 120,
                // and never his own 87.
                const DAVRankEntry one = RankedAt(player, 9 + 14 * i + 2 * side);
                battle.ratings[side] = one.rating;
                battle.tiers[side] = one.tier;
                battle.names[side] = one.name;
            }
        }
        player.Send(GAMEMSG_RESPONSE_DAV_BATTLEINFO, list);
    }
    ON_REQUEST(GAMEMSG_REQUEST_DAV_BATTLEINFO, ListBattles);

    void Watch(GamePeer& player, const DAVObserveRequest& request)
    {
        PlayerBattles& battles = BattlesOf(player);
        if (battles.fight || request.number < 1 || request.number > kBattles)
            return;
        // The number only has to be in the list; the squads are drawn anew each time. Without
        // FinishMatch the end of this fight leaves his league as it is.
        battles.watched = MakeSquad(RandomSquad());
        battles.fight = std::make_unique<Fight>(
            kOtherPlayers[0].charId, battles.watched, kOtherPlayers[1].charId, MakeSquad(RandomSquad()), kLeagueFight);
        battles.fight->Describe(player);
    }
    ON_REQUEST(GAMEMSG_REQUEST_DAV_OBSERVE, Watch);

    // --- Ranks -------------------------------------------------------------------------------------------------------

    template <class Page>
    void FillRanks(GamePeer& player, Page& page, int32_t number)
    {
        page.page = uint8_t(number);
        // Rounded up, so that a last page that isn't full counts too; its other entries stay as
        // they were.
        page.pages = (kRanked + kDAVRanksOfPage - 1) / kDAVRanksOfPage;
        for (int32_t i = 0; i < kDAVRanksOfPage && number * kDAVRanksOfPage + i < kRanked; i++)
            page.entries[i] = RankedAt(player, number * kDAVRanksOfPage + i + 1);
    }

    void ListRanks(GamePeer& player, const uint8_t& number)
    {
        DAVRankingPage page;
        if (number * kDAVRanksOfPage < kRanked)
            FillRanks(player, page, number);
        player.Send(GAMEMSG_RESPONSE_DAV_RANKINGLIST, page);
    }
    ON_REQUEST(GAMEMSG_REQUEST_DAV_RANKINGLIST, ListRanks);

    void FindRank(GamePeer& player, const DAVRankSearch& search)
    {
        // The first rank of that name wins; an unknown name gets no answer. Place counts from 1,
        // pages from 0.
        for (int32_t rank = 1; rank <= kRanked; rank++)
            if (RankedAt(player, rank).name == search.name)
            {
                DAVRankingOfName page{ .place = rank };
                FillRanks(player, page, (rank - 1) / kDAVRanksOfPage);
                return player.Send(GAMEMSG_RESPONSE_DAV_RANKINGLISTBYNAME, page);
            }
    }
    ON_REQUEST(GAMEMSG_REQUEST_DAV_RANKINGLISTBYNAME, FindRank);

    // --- What its points buy -----------------------------------------------------------------------------------------

    struct Offer
    {
        // Count and price are for one lot. Rows left out of the lists below are zero, and item 0
        // marks them.
        int32_t item, count, price;
    };
    constexpr Offer kOffers[][5] = { { { 201, 5, 40 }, { 202, 2, 60 }, { 221, 5, 30 }, { 302, 2, 90 },
                                         { 201, 20, 150 } },
        { { 2000, 1, 120 }, { 302, 5, 200 } }, { { 103, 1, 500 }, { 202, 10, 280 } } };
    constexpr uint8_t kFirstKind = 12;
}

static void ShowGoods(GamePeer& player, const BattleGroundRewardsRequest& request)
{
    BattleGroundRewards list{ .kind = request.kind };
    // The kind must be one of those registered below, 12 to 14, as it is the index here and in
    // Sell.
    for (int16_t i = 0; const Offer& offer : kOffers[request.kind - kFirstKind])
        if (offer.item)
        {
            list.rows[i] = { .index = request.kind, .item = offer.item, .count = offer.count, .price = offer.price };
            i++;
        }
    player.Send(GAMEMSG_RESPONSE_REWARDITEMLIST, list);
}

static void Sell(GamePeer& player, const BattleGroundExchange& wish)
{
    constexpr int32_t max = 500;
    DAVInfo& info = StateOf<DuelLeague>(player).info;
    const auto& offers = kOffers[wish.kind - kFirstKind];
    const auto* const offer = std::ranges::find(offers, wish.item, &Offer::item);
    GamePeer::Bag bag = player.bag;
    // The order counts: offer is read only after it was found, and room in the bag is tried last.
    // The limit on count and the 64 bits keep the price from overflowing. Three lots of 202 at 60
    // cost 180 points and bring 6 things.
    if (offer == std::end(offers) || wish.count < 1 || wish.count > max ||
        int64_t(wish.count) * offer->price > info.points ||
        !PutInto(bag, MakeThing(offer->item, wish.count * offer->count)))
        return;
    info.points -= wish.count * offer->price;
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_DAV_INFOUPDATE, info);
}
static const Registered<PointShop> shop({ kFirstKind, kFirstKind + uint8_t(std::size(kOffers)) - 1, ShowGoods, Sell });
