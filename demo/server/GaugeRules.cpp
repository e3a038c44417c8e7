// What a full battle gauge fires: learned from a friend, chosen, given up again.
#include "demo/server/Bag.h"
#include "demo/server/Fight.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/Fighting.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"

#include <algorithm>

namespace
{
    // The upper end of the gauge: ChargeGauge stops there and IsGaugeFull compares with it.
    constexpr int32_t kFull = 10'000;
    struct Gauge
    {
        int32_t points = 0;
    };

    // Sent as it lies in memory. The unused byte fills the gap before result, which makes 8 bytes
    // without hidden padding.
    struct SkillAnswer
    {
        uint16_t skill = 0;
        uint8_t place = 0, unused = 0;
        int32_t result = 1;
    };
    struct GivenUp
    {
        uint16_t skill = 0, unused = 0;
        int32_t item = 0, result = 0;
    };
}

// A negative number drains the gauge. The sum is held between 0 and kFull: 9,900 + 300 gives
// 10,000, and 200 - 500 gives 0. The client is told each time, even if nothing has changed.
void ChargeGauge(GamePeer& player, int32_t points)
{
    Gauge& gauge = StateOf<Gauge>(player);
    gauge.points = std::clamp(gauge.points + points, 0, kFull);
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_GAGEINFO, gauge.points);
}

bool IsGaugeFull(const GamePeer& player) { return StateOf<Gauge>(player).points >= kFull; }

// The skill is only announced to the client; nothing is noted down here.
static void TeachGaugeSkill(GamePeer& player, const OtherPlayer&)
{
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_LEARN, SkillAnswer{ .skill = demo::kGaugeSkill });
}
ON_WISH(u"secret", u"When you are angry enough, look up to the sky.", TeachGaugeSkill);

static void Choose(GamePeer& player, const int16_t& skill)
{
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_ACTIVE, SkillAnswer{ .skill = uint16_t(skill) });
}
ON_REQUEST(GAMEMSG_REQUEST_BATTLEGAGESKILL_ACTIVE, Choose);

static void GiveUp(GamePeer& player, const int16_t& skill)
{
    constexpr int32_t price = 201, count = 2, refused = -1;
    GamePeer::Bag bag = player.bag;
    // The price is tried only for the one skill that can be given up, and on a copy, so a refusal
    // costs nothing.
    const bool isPaid = skill == demo::kGaugeSkill && TakeOut(bag, price, count);
    if (isPaid)
        SetBag(player, bag, kUsed);
    // The answer goes out either way and names the price item even when it is refused.
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_CANCEL,
        GivenUp{ .skill = uint16_t(skill), .item = price, .result = isPaid ? 1 : refused });
}
ON_REQUEST(GAMEMSG_REQUEST_BATTLEGAGESKILL_CANCEL, GiveUp);
