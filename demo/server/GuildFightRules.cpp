// The fight of guilds: The Lanterns stand in the east. Who stakes points for them meets somebody from the west.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Duels.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GuildFight.h"

#include <cstring>

namespace
{
    constexpr int32_t kPrize = 102;
    // Bits of the player's status. Stake sets both and EndFight clears both.
    constexpr uint64_t kApplied = 64, kEast = 128;
    enum Status : int16_t
    {
        kOpen = 1,
        kStarts = 4,
        kFights = 5,
        kOver = 8,
    };
    struct Phase
    {
        Status status;
        float seconds;
    };
    // GuildFight::phase is an index into this table, and the code relies on the order: Stake works
    // in phase 0 and begins 1, and the tick turns 1 into 2. kOver has no row because EndFight
    // sends it by itself.
    constexpr Phase kPhases[] = { { kOpen, 120 }, { kStarts, 10 }, { kFights, 60 } };

    // Exists only from OpenGuildFight to EndFight. Whether FindState finds it is how the other
    // methods know that a fight is on.
    struct GuildFight
    {
        size_t phase = 0;
        float left = 0, untilNews = 0; // seconds
        int32_t staked = 0;
        bool hasDuelled = false;
        // How many results of the duel book are already accounted for, so that a longer book means
        // a new duel has ended.
        size_t duels = 0; // that he had before
        GuildFightState state{ .eastVillage = demo::kAshgrove,
            .westVillage = demo::kMillbrook,
            .fighters = { 24, 26 },
            .generals = { 3, 3 } };
    };
}

// Made in one place because it is shown with each phase and handed out at the end, and the two
// must be the same item.
static cltItem MakePrize()
{
    constexpr uint8_t steps = 3;
    cltItem prize = MakeThing(kPrize);
    prize.grade = cltItem::kPlainGrade + steps;
    return prize;
}

static void TellPhase(GamePeer& player, Phase phase, bool tellsEnd = false)
{
    GuildFightStatus status{
        .status = phase.status, .tellsEnd = tellsEnd, .milliseconds = int32_t(1000 * phase.seconds)
    };
    const cltItem prize = MakePrize();
    // Copies the whole item, so the bytes in the message must have room for a cltItem.
    std::memcpy(status.prize.bytes, &prize, sizeof prize);
    player.Send(GAMEMSG_RESPONSE_GFSTATUS, status);
}

// Sets the clock anew and tells the client. When the fighting begins the score follows the status,
// so the client has it from the start.
static void BeginPhase(GamePeer& player, size_t phase)
{
    GuildFight& fight = StateOf<GuildFight>(player);
    fight.phase = phase;
    fight.left = kPhases[phase].seconds;
    TellPhase(player, kPhases[phase]);
    if (kPhases[phase].status == kFights)
        player.Send(GAMEMSG_RESPONSE_GFPLAYSTATUS, fight.state);
}

static void OpenGuildFight(GamePeer& player, const OtherPlayer&)
{
    // A second wish during a fight would otherwise start the phases over.
    if (FindState<GuildFight>(player))
        return;
    LeadGuild(player);
    StateOf<GuildFight>(player); // begins
    BeginPhase(player, 0);
}
ON_WISH(u"guild fight", u"Then speak for The Lanterns.", OpenGuildFight);

static void EndFight(GamePeer& player)
{
    GuildFight& fight = StateOf<GuildFight>(player);
    const GuildFightState& state = fight.state;
    // A victory needs a stake and more fallen in the west than in the east. A draw such as 5 to 5
    // brings no prize.
    const bool isWon = fight.staked && state.fallen.west > state.fallen.east;
    // PutInto is reached only after a victory. If the bag has no room, the fight ends without a
    // prize.
    if (GamePeer::Bag bag = player.bag; isWon && PutInto(bag, MakePrize()))
        SetBag(player, bag, kGiven);
    TellPhase(player, { kOver, 0 }, true);
    SetStatus(player, {}, kApplied | kEast, false);
    // Has to come last, because fight and state refer to what is removed here.
    EndState<GuildFight>(player);
}

static void Stake(GamePeer& player, const GuildFightApplication& application)
{
    GuildFight* const fight = FindState<GuildFight>(player);
    // Stakes are taken only while the fight is open. As BeginPhase leaves phase 0 right after, a
    // second application is ignored.
    if (!fight || fight->phase != 0 || application.points < 1)
        return;
    fight->staked = application.points;
    SetStatus(player, {}, kApplied | kEast, true);
    player.Send(GAMEMSG_RESPONSE_GFAPPLYNUM, int32_t(7));
    BeginPhase(player, 1);
}
ON_REQUEST(GAMEMSG_REQUEST_GFAPPLY, Stake);

static void GiveUp(GamePeer& player, const int32_t&)
{
    // EndFight uses StateOf, which would begin a fight if there were none, hence the look
    // beforehand.
    if (FindState<GuildFight>(player))
        EndFight(player);
}
ON_REQUEST(GAMEMSG_REQUEST_GFCANCEL, GiveUp);

static void ListTeam(GamePeer& player, const int32_t& side)
{
    GuildFight* const fight = FindState<GuildFight>(player);
    static constexpr const char16_t* names[2][2] = { { u"The Lanterns", u"Millers of Millbrook" },
        { u"The Long Road", u"Friends of the Ford" } };
    GuildFightTeam team;
    // Any side but 0 and 1 skips the loop, which keeps the names in range, and an empty team is
    // sent.
    for (size_t i = 0; i < 2 && (side == 0 || side == 1); i++)
    {
        team.names[i] = names[side][i];
        // Guilds of side 0 show 60 and those of side 1 show 100. During a fight The Lanterns show
        // the player's own stake instead.
        team.values[i] = side == 0 && i == 0 && fight ? fight->staked : 60 + 40 * side;
    }
    player.Send(GAMEMSG_RESPONSE_GFTEAMINFO, team);
}
ON_REQUEST(GAMEMSG_REQUEST_GFTEAMINFO, ListTeam);

// Somebody falls now and then; the player's own victory counts as well.
static void StepBattlefield(GamePeer& player, float seconds)
{
    auto& results = StateOf<DuelBook>(player).results;
    constexpr float betweenNews = 4;
    constexpr uint8_t fallen = 1;
    GuildFight& fight = StateOf<GuildFight>(player);
    if (!fight.hasDuelled)
    {
        fight.hasDuelled = true;
        // Noted before the duel starts, so that earlier duels do not count and this one does as
        // soon as its result is in the book.
        fight.duels = results.size();
        return Duel(player, kOtherPlayers[2], 3);
    }
    // He stands in the east, so his victory adds two fallen to the west and his defeat two to the
    // east.
    if (results.size() > fight.duels)
    {
        (results.back().isWon ? fight.state.fallen.west : fight.state.fallen.east) += 2;
        fight.duels = results.size();
        // Makes the news due in this very step, so the client sees the result of the duel without
        // waiting.
        fight.untilNews = 0;
    }
    if ((fight.untilNews -= seconds) > 0)
        return;
    fight.untilNews = betweenNews;
    const bool east = RandomBelow(2);
    const int32_t all = ++(east ? fight.state.fallen.east : fight.state.fallen.west);
    player.Send(GAMEMSG_RESPONSE_GFPLAYSTATUS, fight.state);
    // Sides are numbered as in ListTeam, 0 for the east and 1 for the west, which is why east is
    // negated. The event carries that side's new total.
    player.Send(GAMEMSG_RESPONSE_GFCHATDATA, GuildFightEvent{ .side = !east, .kind = fallen, .first = all });
}

static void StepGuildFights(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            GuildFight* const fight = FindState<GuildFight>(player);
            // While he is in a battle of his own the clock stands still, and nobody else falls.
            if (!fight || BattlesOf(player).fight)
                return;
            if (kPhases[fight->phase].status == kFights)
                StepBattlefield(player, seconds);
            if ((fight->left -= seconds) > 0)
                return;
            // Phase 0 does not lead to phase 1 by time; only Stake does that. After EndFight the
            // pointer fight is no longer valid.
            if (fight->phase == 1)
                BeginPhase(player, 2);
            else
                EndFight(player); // nobody has applied, or the time is up
        });
}
ON_TICK(StepGuildFights);
