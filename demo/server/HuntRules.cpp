// The game masters' hunt: it begins with the player's second victory, since the first has news of its own, counts what
// everybody beats, and pays at its end.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Cues.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/BattleGround.h"
#include "net/records/FastHunt.h"
#include "net/records/GmEvents.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <array>
#include <functional>

namespace
{
    // Counts a player's victories for a hunt, shows its beginning and end, and answers requests
    // for counts, ranks and rewards; apart from that it keeps his setting for quick hunts. HuntOn
    // passes won fights on the village map to CallToHunt, which raises the count and sends the
    // news. The request handlers read the same count from the player's state. The other hunters
    // are fixed numbers, not players.
    struct Hunt
    {
        int32_t beaten = 0; // by him
    };

    // Kept for each player: ShareQuickHunts writes it and TellQuickHunts reads it, with place 1
    // until he chooses.
    struct QuickHunts
    {
        uint8_t place = 1; // whom they make stronger: FastHuntReward::place
    };
}

// The others are said to have beaten 36, so the goal of 40 is reached with the player's own
// fourth. The fixed points in TellHunters, 14 + 12 + 7 + 3, add up to the same 36 and must change
// along with it.
static constexpr int32_t kHunt = 1, kEvent = 17, kGoal = 40, kOthers = 36, kMinutes = 10;
static constexpr int32_t kPotion = 202, kSilver = 302;

template <size_t N>
static void Set(char16_t (&field)[N], std::u16string_view text)
{
    CopyText(field, N, text);
}

// Sends the common count first and his own second: after two victories these are 38 and 2.
static void TellKills(GamePeer& player)
{
    auto& beaten = StateOf<Hunt>(player).beaten;
    player.Send(GAMEMSG_RESPONSE_GME_ACT_KILLCOUNT, GmEventKills{ kOthers + beaten, kHunt });
    player.Send(GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT, GmEventKills{ beaten, kHunt });
}

// Both messages carry the same record, so the mark on the map and the smoke go on and off
// together.
static void SetVillageOnFire(GamePeer& player, bool on)
{
    const GmEventVillages raid{ .villages = { demo::kAshgrove }, .onMap = on, .smokes = on };
    player.Send(GAMEMSG_RESPONSE_GME_ACT_SHOWFXONMAPUI, raid);
    player.Send(GAMEMSG_RESPONSE_GME_ACT_SMOKEONVILLAGE, raid);
}

void CallToHunt(GamePeer& player)
{
    auto& beaten = StateOf<Hunt>(player).beaten;
    constexpr int32_t kFirst = 2;
    // Comes before the early return, so the first victory earns these points too.
    StateOf<Points>(player).amounts[1] += 10;
    if (++beaten < kFirst)
        return;
    // Tests for equality, so that the window opens and the fire starts just once.
    if (beaten == kFirst)
    {
        GmEvent hunt{
            .map = 1, .goal = kGoal, .timeLimit = kMinutes * 60, .isShown = 1, .event = kEvent, .type = kHunt
        };
        hunt.name = u"The great hunt";
        player.Send(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, hunt);
        SetVillageOnFire(player, true);
    }
    TellKills(player);
    // Reached at 36 + 4. Later victories are still counted and told, but do not show the end
    // again.
    if (kOthers + beaten == kGoal)
    {
        player.Send(GAMEMSG_RESPONSE_GME_ACT_SHOWVICTORYUI, GmEventEnd{ .type = kHunt, .event = kEvent });
        SetVillageOnFire(player, false);
    }
}

static void HuntOn(GamePeer& player, CharId, bool isWon)
{
    if (isWon && player.map == demo::kVillageMapNumber) // it is for what roams about there
        CallToHunt(player);
}
ON_ROAD_FIGHT(HuntOn);
ON_REQUEST(GAMEMSG_REQUEST_GME_ACT_KILLCOUNT, TellKills);

static void TellHunters(GamePeer& player)
{
    auto& beaten = StateOf<Hunt>(player).beaten;
    struct Hunter
    {
        std::u16string_view name;
        int32_t points;
    };
    std::array<Hunter, 5> hunters = { Hunter{ u"Harald", 14 }, { u"Joren", 12 }, { u"Mira", 7 }, { u"Elin", 3 },
        { player.hero.name, beaten } };
    // The player stands last in the list and the sort is stable, so in a tie he comes after the
    // others: with 3 points he is fifth, with 4 he is fourth.
    std::ranges::stable_sort(hunters, std::greater(), &Hunter::points);
    GmEventRanks ranks{ .own = { .points = beaten, .isPresent = 1 } };
    for (int32_t i = 0; const Hunter& hunter : hunters)
    {
        ranks.best[i].isPresent = 1;
        ranks.best[i].points = hunter.points;
        ranks.best[i++].name = hunter.name;
        // By now i has been raised for this entry, so the rank counts from 1: the hunter at index
        // 3 has rank 4.
        if (hunter.name == player.hero.name)
            ranks.ownRank = i;
    }
    ranks.own.name = player.hero.name;
    player.Send(GAMEMSG_RESPONSE_GME_ACT_TOPRANKINFO, ranks);
}
ON_REQUEST(GAMEMSG_REQUEST_GME_ACT_TOPRANKINFO, TellHunters);

static void PayHunter(GamePeer& player)
{
    auto& beaten = StateOf<Hunt>(player).beaten;
    GamePeer::Bag bag = player.bag;
    // Both rewards must fit into the copy before it is stored, so he never gets just one of them.
    if (PutInto(bag, MakeThing(kPotion, 3)) && PutInto(bag, MakeThing(kSilver, 2)))
        SetBag(player, bag);
    // Items and counts belong together by position and repeat what was put into the bag above;
    // change both places together.
    player.Send(GAMEMSG_RESPONSE_GME_REWARDDATA, GmEventRewards{ .experience = 250,
                                                     .items = { kPotion, kSilver },
                                                     .counts = { 3, 2 },
                                                     .own = { .points = beaten },
                                                     .rank = 4,
                                                     .kills = beaten });
}
ON_REQUEST(GAMEMSG_REQUEST_GME_REWARDDATA, PayHunter);

// --- What quick hunts bring ------------------------------------------------------------------------------------------

static void TellQuickHunts(GamePeer& player)
{
    constexpr int64_t perLevel = 40;
    // A hero of level 5 is told 200 experience.
    player.Send(GAMEMSG_RESPONSE_FASTHUNTREWARDINFO,
        FastHuntReward{ .experience = perLevel * player.hero.level, .place = StateOf<QuickHunts>(player).place });
}
ON_REQUEST(GAMEMSG_REQUEST_FASTHUNTREWARDINFO, TellQuickHunts);

// Remembers the choice for TellQuickHunts and sends it back as confirmation.
static void ShareQuickHunts(GamePeer& player, const uint8_t& place)
{
    StateOf<QuickHunts>(player).place = place;
    player.Send(GAMEMSG_RESPONSE_FASTHUNTREWARDSET, FastHuntRewardPlace{ place, FastHuntRewardPlace::kSet });
}
ON_REQUEST(GAMEMSG_REQUEST_FASTHUNTREWARDSET, ShareQuickHunts);
