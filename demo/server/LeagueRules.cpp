// The league: it opens when the player asks for it, and whoever applies has a match soon.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Cues.h"
#include "demo/server/Duels.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/League.h"

#include <algorithm>

namespace
{
    struct League
    {
        float matchIn = 0; // seconds; 0: he has not applied
    };

    constexpr int32_t kOpenFor = 120'000;
    constexpr float kUntilMatch = 6;

    uint8_t ClassOf(int32_t level) { return uint8_t(std::min(level / 5, 12)); }

    void TellMatch(GamePeer& player)
    {
        auto& results = StateOf<DuelBook>(player).results;
        const OtherPlayer& other = kOtherPlayers[results.size() % std::size(kOtherPlayers)];
        LeagueMatch match{ .firstClass = ClassOf(player.hero.level),
            .secondClass = ClassOf(other.level),
            .map = int16_t(player.GetConfig().map),
            .matches = int32_t(results.size()) };
        match.first = player.hero.name;
        match.second = other.name;
        player.Send(GAMEMSG_RESPONSE_LG3MATCHINFO, match);
    }
}

static void TellClass(GamePeer& player)
{
    struct
    {
        LeagueRecord leagues[5];
    } records;
    records.leagues[0].leagueClass = ClassOf(player.hero.level);
    player.Send(GAMEMSG_RESPONSE_LEAGUECLASSINFOALL, records);
}
ON_ENTRY(TellClass);

static void OpenLeague(GamePeer& player, const OtherPlayer&)
{
    constexpr uint8_t movesClasses = 2, hasRewards = 0x40;
    player.Send(GAMEMSG_RESPONSE_LG3LIMIT, LeagueLimits{ .classes = 13, .rewards = 3 });
    player.Send(GAMEMSG_RESPONSE_LG3STATUS,
        LeagueStatus{ .status = 1, .milliseconds = kOpenFor, .flags = uint8_t(movesClasses | hasRewards) });
}
ON_WISH(u"league", u"It opens just now.", OpenLeague);

void BeginLeagueMatches(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_LG3STATUS, LeagueStatus{ .status = 3, .milliseconds = kOpenFor, .flags = 2 });
}

static void Apply(GamePeer& player, const int32_t&)
{
    StateOf<League>(player).matchIn = kUntilMatch;
    TellMatch(player);
    player.Send(GAMEMSG_RESPONSE_LG3STATUS,
        LeagueStatus{ .status = 5, .milliseconds = int32_t(kUntilMatch * 1000), .flags = 2 });
}
ON_REQUEST(GAMEMSG_REQUEST_LG3APPLY, Apply);

static void Withdraw(GamePeer& player, const int32_t&) { StateOf<League>(player).matchIn = 0; }
ON_REQUEST(GAMEMSG_REQUEST_LG3CANCEL, Withdraw);

static void StepLeague(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            auto& matchIn = StateOf<League>(player).matchIn;
            if (matchIn <= 0 || BattlesOf(player).fight || (matchIn -= seconds) > 0)
                return;
            BeginLeagueMatches(player);
            Duel(player, kOtherPlayers[StateOf<DuelBook>(player).results.size() % std::size(kOtherPlayers)]);
        });
}
ON_TICK(StepLeague);

static void ListFights(GamePeer& player, const int32_t&)
{
    LeagueFights page;
    for (int32_t i = 0; i < int32_t(std::size(kOtherPlayers)); i++)
    {
        const OtherPlayer& first = kOtherPlayers[i];
        const OtherPlayer& second = kOtherPlayers[(i + 1) % std::size(kOtherPlayers)];
        LeagueFight& fight = page.fights[i];
        fight.id = fight.key = int16_t(i + 1);
        fight.firstClass = ClassOf(first.level);
        fight.secondClass = ClassOf(second.level);
        fight.map = player.GetConfig().map;
        fight.result = int16_t(first.level > second.level ? 0 : 1);
        fight.isRunning = i == 0;
        fight.first = first.name;
        fight.second = second.name;
    }
    player.Send(GAMEMSG_RESPONSE_LG3FIGHTERINFO, page);
}
ON_REQUEST(GAMEMSG_REQUEST_LG3FIGHTERINFO, ListFights);

static void FinishMatch(GamePeer& player, const OtherPlayer&, bool isWon)
{
    if (std::exchange(StateOf<League>(player).matchIn, 0.f) < 0)
        player.Send(GAMEMSG_RESPONSE_LG3WINLOSE, int32_t(isWon));
}
ON_DUEL_END(FinishMatch);
