// The stages: whoever applies finds a party after some seconds, and climbs with it until he loses or the last is
// cleared.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "game/char/cltCharStatus.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Battle.h"
#include "net/records/PopStage.h"

namespace
{
    // One player's way through the stages: idle, a search, then rests and fights by turns until
    // EndClimb makes it idle again. stage is the last one begun, counted from 1, and cleared the
    // last one won, so they differ during a fight and after a defeat.
    struct StageClimb // with a party
    {
        enum Phase
        {
            kIdle,
            kSearches, // for a party
            kRests,
            kFights,
        };
        Phase phase = kIdle;
        // left is the countdown of the phase, with 0 for none; time adds up rests and fights, but
        // not the search.
        float left = 0, time = 0; // seconds
        int32_t stage = 0, cleared = 0;
    };
}

static constexpr Given<CharId> kFoe{ 3991 }; // nobody else has that number
static constexpr int32_t kFirstLevel = 30, kStages = 3, kCoins = 12;

// Who is with the player, and how much they do beside him.
static constexpr int32_t kPartners[] = { 60, 40 };

static void TellStatus(GamePeer& player, PopStageNews::Status status, float seconds = 0)
{
    player.Send(GAMEMSG_RESPONSE_PSSTATUS, PopStageNews{ .status = status, .milliseconds = int32_t(1000 * seconds) });
}

// Seconds of 0 mean that no countdown ends the phase: Climb then leaves it alone, and something
// else must end it, as FinishStage does for a fight.
static void Enter(GamePeer& player, StageClimb::Phase phase, float seconds)
{
    StageClimb& climb = StateOf<StageClimb>(player);
    climb.phase = phase;
    climb.left = seconds;
}

static void OfferStages(GamePeer& player)
{
    if (player.hero.level >= kFirstLevel)
        TellStatus(player, PopStageNews::kOpen);
}
ON_ENTRY(OfferStages);

// Only an idle player gets in, so a second request neither restarts the search nor wipes a climb
// that is going on. The figures of the last climb are emptied here, not in EndClimb.
static void Apply(GamePeer& player, const int32_t&)
{
    constexpr float search = 6;
    if (player.hero.level < kFirstLevel || StateOf<StageClimb>(player).phase != StageClimb::kIdle)
        return;
    StateOf<StageClimb>(player) = {};
    Enter(player, StageClimb::kSearches, search);
    TellStatus(player, PopStageNews::kApplied, search);
}
ON_REQUEST(GAMEMSG_REQUEST_PSAPPLY, Apply);

// Works during the search only; once the party is found, the climb runs on to a defeat or the last
// stage.
static void Withdraw(GamePeer& player, const int32_t&)
{
    if (StateOf<StageClimb>(player).phase == StageClimb::kSearches)
        Enter(player, StageClimb::kIdle, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_PSCANCEL, Withdraw);

// --- The climb -------------------------------------------------------------------------------------------------------

static void FinishStage(GamePeer& player, const Fight& fight, bool isWon);

static void BeginStage(GamePeer& player)
{
    constexpr int32_t fox = 301, wolf = 302, bandit = 303, king = 304;
    static constexpr int32_t kinds[] = { fox, wolf, bandit };
    StageClimb& climb = StateOf<StageClimb>(player);
    climb.stage++;
    // Stages 1 and 2 bring two foes each, wolves (1 % 3 = 1) and then bandits (2 % 3 = 2); stage 3
    // brings the king alone.
    const bool isBoss = climb.stage % kStages == 0;
    Squad foes;
    for (uint8_t i = 0; i < (isBoss ? 1 : 2); i++)
        foes.push_back(
            MakeFighter(isBoss ? king : kinds[climb.stage % std::ssize(kinds)], climb.stage, uint8_t(isBoss ? 1 : i)));
    Enter(player, StageClimb::kFights, 0);
    // For later stages FinishStage has sent this already, together with the rest before them.
    if (climb.stage == 1)
        TellStatus(player, PopStageNews::kLeaves);
    player.Send(GAMEMSG_RESPONSE_POPSTAGESTEP, int16_t(climb.stage));
    StartBattle(player, kFoe, std::move(foes), FinishStage, climb.stage);
}

// Two foes for a cleared stage plus those fallen in the running fight: with stage 1 cleared and
// one foe down in stage 2, 2 * 1 + 1 = 3.
static void TellFallen(GamePeer& player, const int32_t&)
{
    const auto& fight = BattlesOf(player).fight;
    const struct
    {
        int32_t zero, fallen;
    } answer{ 0, 2 * StateOf<StageClimb>(player).cleared + (fight ? fight->GetFacts(1).fallen : 0) };
    player.Send(GAMEMSG_RESPONSE_POPSTAGEMONKILLCOUNT, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_POPSTAGEMONKILLCOUNT, TellFallen);

// The hero comes first, then the partners in the order of kPartners, as in the figures of the
// board and the result. There is room for two partners; a longer kPartners would write past the
// names.
static void NameParty(GamePeer& player, TextField<24> (&names)[3])
{
    names[0] = player.hero.name;
    for (size_t i = 0; i < std::size(kPartners); i++)
        names[i + 1] = kOtherPlayers[i].name;
}

static void TellBoard(GamePeer& player)
{
    const StageClimb& climb = StateOf<StageClimb>(player);
    PopStageBoard board{ .contributions = {
                             100 * climb.cleared, kPartners[0] * climb.cleared, kPartners[1] * climb.cleared } };
    NameParty(player, board.names);
    player.Send(GAMEMSG_RESPONSE_PSDASHBOARD, board);
}

static void EndClimb(GamePeer& player)
{
    const StageClimb& climb = StateOf<StageClimb>(player);
    PopStageResult result{ .playTime = int32_t(1000 * climb.time),
        .stages = climb.cleared,
        .bosses = climb.cleared / kStages,
        .coins = kCoins * climb.cleared };
    for (size_t i = 0; i < 3; i++)
    {
        // The shares 100, 60 and 40 add up to 200, so graph3 rests on what the other two did: for
        // the first partner after three stages, part is 180 and the others have 600 - 180 = 420,
        // times 11.
        const int32_t part = (i == 0 ? 100 : kPartners[i - 1]) * climb.cleared;
        result.graph1[i] = part;
        result.graph2[i] = int64_t(part) * 37;
        result.graph3[i] = int64_t(200 * climb.cleared - part) * 11;
        result.graph4[i] = part / 50;
        result.graph5[i] = int32_t(i) * climb.cleared;
        result.memberStages[i] = climb.cleared;
        result.rewards[i] = part / 10;
    }
    NameParty(player, result.names);
    player.Send(GAMEMSG_RESPONSE_PSBATTLERESULT, result);
    SetStatus(player, {}, uint64_t(cltCharStatus::PopStage), false);
    TellStatus(player, PopStageNews::kEnded);
    Enter(player, StageClimb::kIdle, 0);
    OfferStages(player);
}

static void FinishStage(GamePeer& player, const Fight&, bool isWon)
{
    constexpr float rest = 5;
    constexpr int16_t cleared = 2, defeated = 4;
    StageClimb& climb = StateOf<StageClimb>(player);
    player.Send(GAMEMSG_RESPONSE_LOGOUT, BattleRoomQuit{ kFoe }); // he stood where the hero does
    if (!isWon)
    {
        player.Send(GAMEMSG_RESPONSE_POPSTAGEPERSONSTATUS, defeated);
        return EndClimb(player);
    }
    // Comes before TellBoard and EndClimb, which reckon from cleared; after a defeat it keeps the
    // number of the stage before.
    climb.cleared = climb.stage;
    player.Send(GAMEMSG_RESPONSE_PSBATTLESTATUS, cleared);
    player.Send(GAMEMSG_RESPONSE_PSALARM, PopStageAlarm{ .stage = climb.stage, .kind = PopStageAlarm::kStageCleared });
    TellBoard(player);
    if (climb.stage == kStages)
        EndClimb(player);
    else
    {
        TellStatus(player, PopStageNews::kLeaves, rest); // when the next one begins
        Enter(player, StageClimb::kRests, rest);
    }
}

static void Climb(GamePeer& player, float seconds)
{
    constexpr float begins = 5;
    StageClimb& climb = StateOf<StageClimb>(player);
    if (climb.phase == StageClimb::kIdle)
        return;
    climb.time += climb.phase == StageClimb::kSearches ? 0 : seconds;
    // Without a countdown there is nothing to do. Otherwise it fires in the tick that brings left
    // to 0 or below, and the phase entered next sets its own value.
    if (climb.left <= 0 || (climb.left -= seconds) > 0)
        return;
    switch (climb.phase)
    {
        // A party just found waits in the same phase as one between two stages, so both reach
        // BeginStage by one path.
        case StageClimb::kSearches:
            SetStatus(player, {}, uint64_t(cltCharStatus::PopStage), true);
            player.Send(GAMEMSG_RESPONSE_PSALARM, PopStageAlarm{ .kind = PopStageAlarm::kPartyFound });
            TellStatus(player, PopStageNews::kBegins, begins);
            Enter(player, StageClimb::kRests, begins);
            break;
        case StageClimb::kRests: BeginStage(player); break;
        default: break;
    }
}

static void ClimbOn(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer([=](GamePeer& player) { Climb(player, seconds); });
}
ON_TICK(ClimbOn);
