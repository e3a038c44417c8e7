// Towers with a guide, and invasions: who is led there, and what is called out.
#include "base/NDate.h"
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Contests.h"
#include "platform/Clock.h"

#include <algorithm>

namespace
{
    struct TowerVisits
    {
        // Counts successful visits for each tower key; LeadToTower compares them with maxUses.
        std::map<int32_t, int32_t> counts; // by tower
    };

    struct Tower
    {
        int32_t key, name, explanation, fee, maxUses, isFeatured;
        int16_t x, y; // where the guide leads
    };
    constexpr Tower kTowers[] = { { 1, 28008, 28908, 50, 3, 0, 300, 250 }, { 2, 28018, 28918, 1'200, 1, 1, 230, 300 } };
    constexpr int32_t kMap = 1, kMapGifts = 100;

    struct MapGift // of GAMEMSG_RESPONSE_MAPBUFEVENT
    {
        int32_t key = -1, unused4 = 0;
        int64_t start = 0, end = 0;
        int32_t bonuses[4] = {};
        int32_t unused40 = 0;
        // Each inner list sets the first number of its row to -1, and the other three become 0.
        int32_t things[3][4] = { { -1 }, { -1 }, { -1 } };
        int32_t last = -1;
    };
    // The record is sent as raw memory, so its size must hold: 8 + 16 + 16 + 4 + 48 + 4 = 96
    // bytes.
    static_assert(sizeof(MapGift) == 96);
}

static void TellContests(GamePeer& player)
{
    constexpr int32_t safeToday = 28928, herbs = 302;
    for (const Tower& tower : kTowers)
        player.Send(GAMEMSG_RESPONSE_TOWER_INFO, TowerRecord{ .key = tower.key,
                                                     .nameText = tower.name,
                                                     .explanation = tower.explanation,
                                                     .fee = tower.fee,
                                                     .maxUses = tower.maxUses,
                                                     .values = { 1, 4, 3 },
                                                     .isFeatured = uint8_t(tower.isFeatured),
                                                     .toolTip = safeToday });
    InvasionTimes times;
    // The first invasion is planned and open from now on. The second is only planned, and its time
    // lies 2 hours and 25 minutes ahead, which is 8700 seconds.
    times.isPlanned[0] = times.isOpen[0] = times.isPlanned[1] = 1;
    times.opens[0] = foreign::Now();
    times.opens[1] = AddSecondsToSystemTime(foreign::Now(), 2 * 3'600 + 25 * 60);
    player.Send(GAMEMSG_RESPONSE_HISTORYINVASIONTIMEINFO, times);

    struct
    {
        // All 100 records are sent. Those not filled in below keep the key -1 of their defaults.
        MapGift gifts[kMapGifts];
    } news;
    news.gifts[0].key = 0;
    // With start left at 0, the largest possible end makes the gift last without limit.
    news.gifts[0].end = INT64_MAX;
    news.gifts[0].bonuses[0] = 20;
    news.gifts[0].things[0][0] = herbs;
    player.Send(GAMEMSG_RESPONSE_MAPBUFEVENT, news);
}
ON_ENTRY(TellContests);

static void LeadToTower(GamePeer& player, const int32_t& key)
{
    const auto* const tower = std::ranges::find(kTowers, key, &Tower::key);
    // A reference into the map, so used++ below is kept. A tower not visited before starts at 0.
    int32_t& used = StateOf<TowerVisits>(player).counts[key];
    // The test against the end comes first, because the others read through the pointer. Tower 1
    // costs 50 and allows 3 visits, so a fourth request is dropped before any money is taken.
    if (tower == std::end(kTowers) || player.money < tower->fee || used >= tower->maxUses)
        return;
    used++;
    ChangeMoney(player, -tower->fee);
    MoveToMap(player, kMap, tower->x, tower->y);
}
ON_REQUEST(GAMEMSG_REQUEST_TOWER_APPLY, LeadToTower);

static void LeadToInvasion(GamePeer& player, const int32_t& kind)
{
    constexpr int16_t hillsX = 300, hillsY = 250;
    constexpr int32_t notices = 7, bandits = 303;
    // Only kind 0 leads anywhere; other kinds get no reply.
    if (kind != 0)
        return;
    MoveToMap(player, kMap, hillsX, hillsY);
    BannerNews call{ .table = notices };
    call.text = u"textkey_29008";
    player.Send(GAMEMSG_RESPONSE_GME_ACT_NOTICEUPSIDE, call);
    // The victory is called out right after the arrival, without waiting for a fight.
    BossNews victory{ .boss = bandits };
    victory.text = u"textkey_29018";
    victory.player = u"Captain Roth";
    player.Send(GAMEMSG_RESPONSE_GME_ACT_BOSSKILLNOTICEUPSIDE, victory);
}
ON_REQUEST(GAMEMSG_REQUEST_HISTORYINVASIONWARP, LeadToInvasion);
