// What beaten foes leave behind waits in a window of its own: it is taken as it is, or all of it is staked on one kind.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Rules.h"
#include "game/item/cltItem.h"
#include "net/GameMsg.h"
#include "net/records/Booty.h"

#include <algorithm>

static void TellBooty(GamePeer& player)
{
    BootyList waiting;
    const std::vector<cltItem>& booty = BattlesOf(player).booty;
    for (size_t i = 0; i < booty.size(); i++)
    {
        waiting.uniques[i] = booty[i].unique;
        waiting.counts[i] = booty[i].count;
    }
    if (!booty.empty())
        player.Send(GAMEMSG_RESPONSE_GETWARITEMINFO, waiting);
}
ON_ENTRY(TellBooty);

void LeaveBooty(GamePeer& player, int32_t unique, int32_t count)
{
    std::vector<cltItem>& booty = BattlesOf(player).booty;
    if (const auto same = std::ranges::find(booty, unique, &cltItem::unique); same != booty.end())
        same->AddCount(count);
    else if (booty.size() < size_t(BootyList::kEntries))
        booty.push_back(MakeThing(unique, count));
    else
        return;
    player.Send(GAMEMSG_RESPONSE_ADDWARITEM,
        BootyItem{
            .charId = int16_t(player.GetConfig().charUnique.value), .unique = uint16_t(unique), .count = count });
}

// What does not fit into his bag waits on.
static void TakeAll(GamePeer& player, const BootyRequest&)
{
    std::vector<cltItem>& booty = BattlesOf(player).booty;
    GamePeer::Bag bag = player.bag;
    std::erase_if(booty,
        [&](const cltItem& thing)
        {
            GamePeer::Bag fuller = bag;
            const bool fits = PutInto(fuller, thing);
            if (fits)
                bag = fuller;
            return fits;
        });
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_GETALLWARITEM);
    TellBooty(player);
}
ON_REQUEST(BootyRequest::kType, TakeAll);

// He gets as many more of it as there was of everything else.
static void StakeAll(GamePeer& player, const BootyStake& stake)
{
    std::vector<cltItem>& booty = BattlesOf(player).booty;
    const auto chosen = std::ranges::find(booty, stake.unique, &cltItem::unique);
    if (chosen == booty.end() || booty.size() < 2)
        return TellBooty(player);
    BootyLot lot{ .unique = chosen->unique, .count = chosen->count, .bonus = -chosen->count };
    for (const cltItem& thing : booty)
        lot.bonus += thing.count;
    GamePeer::Bag bag = player.bag;
    if (!PutInto(bag, MakeThing(lot.unique, lot.count + lot.bonus)))
        return TellBooty(player);
    booty.clear();
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_GETONEWARITEM, lot);
}
ON_REQUEST(BootyStake::kType, StakeAll);
