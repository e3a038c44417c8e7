/*
 * Runs a timed dungeon from the gate to the ranking. The village gate opens a visit, a separate
 * request moves the player inside, and each fight won there recounts the packs until none is left.
 * A visit ends by clearing, by giving up or by time running out, and all three pass through Close.
 * Its state lies in BarrowVisit, while the count of monsters is worked out from the player's list
 * of beaten packs. A tick drives both the time limit and the delay before he is led out.
 */
#include "demo/server/DungeonRules.h"

#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Counters.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Party.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/Packs.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/IndunNews.h"
#include "net/records/IndunRequests.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

using namespace demo;

namespace
{
    constexpr float kSeconds = 900;
    constexpr int32_t kKey = 331, kReward = 102;

    // Nothing is stored: each pack counts in full as fallen or left, depending on whether its id
    // is in the beaten list. With packs of 3 and 2 and only the first beaten, that gives 3 fallen
    // and 2 left.
    IndunMonsterCount CountMonsters(GamePeer& player)
    {
        IndunMonsterCount count;
        for (const Pack& pack : kPacks)
            if (pack.map == kBarrowMapNumber)
                (BattlesOf(player).beaten.contains(pack.charId) ? count.fallen : count.left) += pack.count;
        return count;
    }

    // The course is the same alone or with a raid; only the dungeon's number and the message types
    // differ. WordsFor picks the set by isOfRaid, so the flag must not change while a visit is
    // open.
    struct Words // what the server says of a dungeon
    {
        int32_t dungeon;
        uint16_t opens, monsters, result, closes;
    };
    constexpr Words kForOne{ kBarrowType, GAMEMSG_RESPONSE_PERSONINDUNOPEN, GAMEMSG_RESPONSE_PERSONINDUNMONSTERINFO,
        GAMEMSG_RESPONSE_PERSONINDUNRESULT, GAMEMSG_RESPONSE_PERSONINDUNCLOSE },
        kForRaid{ kBarrowOfRaid, GAMEMSG_RESPONSE_RAIDGROUPINDUNOPEN, GAMEMSG_RESPONSE_RAIDGROUPINDUNMONSTERINFO,
            GAMEMSG_RESPONSE_RAIDGROUPINDUNRESULT, GAMEMSG_RESPONSE_RAIDGROUPINDUNCLOSE };
    const Words& WordsFor(GamePeer& player) { return StateOf<BarrowVisit>(player).isOfRaid ? kForRaid : kForOne; }

    IndunCourse Describe(GamePeer& player)
    {
        return { .monsters = CountMonsters(player),
            .map = int16_t(kVillageMapNumber),
            .x = kBarrowEntrance.x,
            .y = int16_t(kBarrowEntrance.y + 4),
            .rewardItem = kReward,
            .rewardCount = 1 };
    }

    // Starts a fresh visit but keeps best, which spans all visits. The player isn't moved; that
    // waits for his request to enter.
    void Open(GamePeer& player)
    {
        BarrowVisit& visit = StateOf<BarrowVisit>(player);
        visit.isOpen = true;
        // Must be set before WordsFor is asked below, or the opening would go out with the words
        // of the last visit.
        visit.isOfRaid = IsInRaid(player);
        visit.kingFell = false;
        visit.left = kSeconds;
        // Forgets only the packs of this dungeon, so those beaten on other maps stay beaten. It
        // must come before Describe, which counts the monsters for the opening message.
        std::erase_if(BattlesOf(player).beaten,
            [](CharId id)
            {
                const auto pack = std::ranges::find(kPacks, id, &Pack::charId);
                return pack != std::end(kPacks) && pack->map == kBarrowMapNumber;
            });
        player.Send(WordsFor(player).opens, IndunOpened{ .dungeon = WordsFor(player).dungeon,
                                                .item = kKey,
                                                .milliseconds = int32_t(kSeconds * 1000),
                                                .course = Describe(player) });
    }

    // Clears the countdown first, so StepVisits won't lead him out a second time. If he is already
    // on another map he stays where he is.
    void LeadOut(GamePeer& player)
    {
        StateOf<BarrowVisit>(player).leaves = 0;
        if (player.map == kBarrowMapNumber)
            MoveToMap(player, kVillageMapNumber, kBarrowExit.arrivalX, kBarrowExit.arrivalY);
    }

    // Whoever is still inside has a moment to look round.
    void Close(GamePeer& player, IndunEnd end)
    {
        constexpr float kMoment = 12;
        BarrowVisit& visit = StateOf<BarrowVisit>(player);
        const Words& words = WordsFor(player);
        IndunResult result{ .dungeon = words.dungeon, .end = end };
        if (end == kIndunCleared)
        {
            CountToday(player, u"PERSONINDUNCLEAR");
            // Time used, not time left: with 300 of the 900 seconds remaining, it is 600,000
            // milliseconds.
            const auto needed = int32_t((kSeconds - visit.left) * 1000);
            // A best of 0 means that he has not cleared it yet, so it must not take part in the
            // minimum.
            visit.best = visit.best ? std::min(visit.best, needed) : needed;
            // Tried on a copy: if the reward does not fit, the real bag is unchanged and the
            // result names no item.
            GamePeer::Bag bag = player.bag;
            if (PutInto(bag, MakeThing(kReward)))
            {
                SetBag(player, bag, kGiven);
                result.item = kReward;
                result.itemCount = 1;
            }
        }
        // From here on StepVisits no longer runs the time limit, and the gate can open a new
        // visit.
        visit.isOpen = false;
        player.Send(words.closes);
        player.Send(words.result, result);
        // A player who is outside needs no time to look round and gets no countdown.
        if (player.map != kBarrowMapNumber)
            return;
        visit.leaves = kMoment;
        player.Send(GAMEMSG_RESPONSE_INDUNGETTIME, int32_t(kMoment * 1000));
    }
}

// The inner gate leads out without closing the visit, so the clock runs on and he can enter again.
// While a visit is open, the outer gate does nothing.
static void VisitGate(GamePeer& player, int32_t gate)
{
    if (player.map == kVillageMapNumber && gate == kBarrowGateIn && !StateOf<BarrowVisit>(player).isOpen)
        Open(player);
    else if (player.map == kBarrowMapNumber && gate == kBarrowGateOut)
        LeadOut(player);
}
ON_GATE(VisitGate);

// Relies on the beaten pack being in the list already, or the last one would still count as left
// and the visit would not close.
static void NotePackBeaten(GamePeer& player, CharId, bool isWon)
{
    if (!isWon || player.map != kBarrowMapNumber || !StateOf<BarrowVisit>(player).isOpen)
        return;
    const IndunMonsterCount monsters = CountMonsters(player);
    player.Send(WordsFor(player).monsters, monsters);
    if (monsters.left == 0)
        Close(player, kIndunCleared);
}
ON_ROAD_FIGHT(NotePackBeaten);

static void Enter(GamePeer& player, const int32_t& dungeon)
{
    // The number asked for must fit the kind of visit that is open, so a raid's visit can't be
    // entered by the request for one.
    if (dungeon == WordsFor(player).dungeon && StateOf<BarrowVisit>(player).isOpen && player.map != kBarrowMapNumber &&
        !BattlesOf(player).fight)
        MoveToMap(player, kBarrowMapNumber, kBarrowEntrance.arrivalX, kBarrowEntrance.arrivalY);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONINDUNWARP, Enter);
static void EnterWithRaid(GamePeer& player, const int32_t& dungeon) { Enter(player, dungeon); }
ON_REQUEST(GAMEMSG_REQUEST_RAIDGROUPINDUNWARP, EnterWithRaid);

static void GiveUp(GamePeer& player, const int32_t&)
{
    if (StateOf<BarrowVisit>(player).isOpen && !BattlesOf(player).fight)
    {
        // Close grants the moment to look round, and LeadOut cancels it at once, so whoever gives
        // up leaves without delay.
        Close(player, kIndunGivenUp);
        LeadOut(player);
    }
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONINDUNGIVEUP, GiveUp);
static void GiveUpWithRaid(GamePeer& player, const int32_t& dungeon) { GiveUp(player, dungeon); }
ON_REQUEST(GAMEMSG_REQUEST_RAIDGROUPINDUNGIVEUP, GiveUpWithRaid);

static void TellTimeLeft(GamePeer& player)
{
    if (player.map == kBarrowMapNumber && StateOf<BarrowVisit>(player).isOpen)
        player.Send(GAMEMSG_RESPONSE_INDUNGETTIME, int32_t(StateOf<BarrowVisit>(player).left * 1000));
}
ON_REQUEST(GAMEMSG_REQUEST_INDUNGETTIME, TellTimeLeft);

static void TellLimits(GamePeer& player) { player.Send(GAMESMG_RESPONSE_INDUNGETLIMITTIME, IndunLimitTimes{}); }
ON_REQUEST(GAMEMSG_REQUEST_INDUNGETLIMITTIME, TellLimits);

static void StepVisits(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            // FindState passes over players who have no visit yet.
            BarrowVisit* const visit = FindState<BarrowVisit>(player);
            // Both countdowns stand still during a fight, so time can't run out in the middle of
            // one.
            if (!visit || BattlesOf(player).fight)
                return;
            if (visit->isOpen && (visit->left -= seconds) <= 0)
                Close(player, kIndunTimeOver);
            // Tested after Close, so a visit that has just run out already loses this tick's
            // seconds from its twelve.
            if (visit->leaves > 0 && (visit->leaves -= seconds) <= 0)
                LeadOut(player);
        });
}
ON_TICK(StepVisits);

// The player's best time is put among five fixed ones and sorted with the shortest first. A best
// of 500,000 lands in second place, behind 412,000.
static void RankVisitors(GamePeer& player, const IndunRankRequest& request)
{
    struct Visitor
    {
        std::u16string name;
        int32_t milliseconds;
    };
    std::vector<Visitor> visitors = { { u"Joren", 412'000 }, { u"Mira", 533'500 }, { u"Elin", 587'200 },
        { u"Wieland", 701'000 }, { u"Harald", 866'400 } };
    if (StateOf<BarrowVisit>(player).best)
        visitors.push_back({ std::u16string(player.hero.name), StateOf<BarrowVisit>(player).best });
    std::ranges::sort(visitors, {}, &Visitor::milliseconds);
    IndunRankPage page{ .dungeon = request.key, .page = request.page };
    // Other dungeons and later pages get an empty page. This one can have six rows, five fixed and
    // the player's.
    if (request.key == kBarrowType && request.page == 0)
    {
        page.count = int32_t(visitors.size());
        for (size_t i = 0; i < visitors.size(); i++)
        {
            page.rows[i].name = visitors[i].name;
            page.rows[i].value = visitors[i].milliseconds;
        }
    }
    player.Send(GAEMMSG_RESPONSE_PERSONINDUNGETRANKINFO, page);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONINDUNGETRANKINFO, RankVisitors);
