// Miles that the player has travelled wait for him once a day; he pays with them for what strengthens him.
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/world/Mileage.h"
#include "game/char/BuffEntry.h"
#include "game/common/PackedTime.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mileage.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <utility>

namespace
{
    // Keeps the miles that wait for a player, turns them into points when he collects them, and
    // takes points in exchange for a buff. Waiting miles stand in Miles, collected ones in the
    // Points state. TellMiles reports the first on entry and after collecting; ChangeMiles changes
    // and reports the second.
    struct Miles
    {
        int32_t waiting = 60; // at the milestone
    };
}

// Both the index into the amounts and the kind that is sent with a change.
static constexpr uint8_t kMiles = 4;

static void TellMiles(GamePeer& player)
{
    const int32_t waiting = StateOf<Miles>(player).waiting;
    MileageState state{ .isReady = waiting > 0, .waiting = waiting };
    std::ranges::fill(state.collections, waiting > 0);
    player.Send(GAMEMSG_RESPONSE_UPDATE_KZMILEAGE_SYNC, state);
}
ON_ENTRY(TellMiles);

static void ChangeMiles(GamePeer& player, int32_t amount)
{
    auto& amounts = StateOf<Points>(player).amounts;
    amounts[kMiles] += amount;
    // A payment lowers the points but reports 0 as gained, not a negative number.
    player.Send(GAMEMSG_RESPONSE_BONUSPOINT,
        PointChange{ .kind = kMiles, .points = amounts[kMiles], .gained = std::max(amount, 0) });
}

static void Collect(GamePeer& player, const int32_t&)
{
    // Emptied before TellMiles reports it; collecting again adds 0.
    ChangeMiles(player, std::exchange(StateOf<Miles>(player).waiting, 0));
    TellMiles(player);
}
ON_REQUEST(GAMEMSG_REQUEST_KZMILEAGE_GETCOLLECTION, Collect);

static void Strengthen(GamePeer& player, const MileageBuffRequest& request)
{
    constexpr int32_t farYear = 90;
    const bool isRow = request.row >= 0 && request.row < int32_t(std::size(demo::kMileGifts));
    // The row is tested before it is used as an index. A request that matches no gift in row and
    // price is passed on to SellHelp.
    if (!isRow || demo::kMileGifts[request.row].price != request.price)
        return SellHelp(player, request);
    const demo::MileGift& gift = demo::kMileGifts[request.row];
    if (StateOf<Points>(player).amounts[kMiles] < gift.price)
        return;
    ChangeMiles(player, -gift.price);
    player.Send(GAMEMSG_RESPONSE_SETTIMERFUNC, BuffEntry{ gift.buff, PackedTime::Make(farYear, 1, 1, 0) });
    player.Send(GAMEMSG_RESPONSE_KZMILEAGEBUFFUSE);
}
ON_REQUEST(MileageBuffRequest::kType, Strengthen);
