// What a full battle gauge fires: learned from a friend, chosen, given up again.
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Fighting.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"

#include <algorithm>

namespace
{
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

void ChargeGauge(GamePeer& player, int32_t points)
{
    constexpr int32_t full = 10'000;
    player.gauge = std::clamp(player.gauge + points, 0, full);
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_GAGEINFO, player.gauge);
}

void TeachGaugeSkill(GamePeer& player, const OtherPlayer&)
{
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_LEARN, SkillAnswer{ .skill = demo::kGaugeSkill });
}

static void Choose(GamePeer& player, const int16_t& skill)
{
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_ACTIVE, SkillAnswer{ .skill = uint16_t(skill) });
}
ON_REQUEST(GAMEMSG_REQUEST_BATTLEGAGESKILL_ACTIVE, Choose);

static void GiveUp(GamePeer& player, const int16_t& skill)
{
    constexpr int32_t price = 201, count = 2, refused = -1;
    GamePeer::Bag bag = player.bag;
    const bool isPaid = skill == demo::kGaugeSkill && TakeOut(bag, price, count);
    if (isPaid)
        SetBag(player, bag, kUsed);
    player.Send(GAMEMSG_RESPONSE_BATTLEGAGESKILL_CANCEL,
        GivenUp{ .skill = uint16_t(skill), .item = price, .result = isPaid ? 1 : refused });
}
ON_REQUEST(GAMEMSG_REQUEST_BATTLEGAGESKILL_CANCEL, GiveUp);
