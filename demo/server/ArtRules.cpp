// The connoisseur: an old picture is worth something, or nothing at all.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Appraisal.h"
#include "net/records/GameEntry.h"
#include "net/records/Mercenaries.h"

// The verdict falls once and is kept in the picture's variant; asking again sends the same one.
static void AppraisePicture(GamePeer& player, const AppraisalRequest& request)
{
    constexpr int32_t appraised = 428, precious = 1, worthless = -1;
    constexpr int32_t connoisseur = 7034, reach = 6; // tiles
    constexpr uint8_t state = 8;
    // The range is tested before the slot is read, and worn slots are refused.
    const bool isThere = request.member == 0 && request.slot >= kWornSlots &&
                         request.slot < int32_t(player.bag.size()) &&
                         player.bag[size_t(request.slot)].unique == request.unique;
    if (!isThere || !IsNearVillager(player, connoisseur, reach))
        return;
    cltItem& picture = player.bag[size_t(request.slot)];
    // Variant 0 means not yet judged. Only a 0 from RandomBelow(3) makes the picture worthless. As
    // picture refers into the player's own bag, this takes effect without SetBag.
    if (picture.variant == 0)
        picture.variant = int16_t(RandomBelow(3) ? precious : worthless);
    player.Send(GAMEMSG_RESPONSE_SETITEMSMALLATBINFO,
        MemberValue{ .head{ .charId = player.GetConfig().charUnique, .kind = state }, .value = picture.variant });
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = appraised, .para1 = picture.variant });
}
ON_REQUEST(GAMEMSG_REQUEST_APPRAISEARTITEM, AppraisePicture);

static void ThrowAway(GamePeer& player, const ItemRemoval& request)
{
    // If there are fewer than asked for, the half-emptied copy is dropped and the player keeps
    // all. A count below 1 takes nothing, and SetBag then has nothing to tell.
    GamePeer::Bag bag = player.bag;
    if (TakeOut(bag, request.unique, request.count))
        SetBag(player, bag);
}
ON_REQUEST(GAMEMSG_REQUEST_REMOVEITEM, ThrowAway);
