// The level pass: a ticket opens it, and then each level has its prize.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/LevelPass.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/LevelPass.h"

namespace
{
    struct Pass
    {
        int32_t prizes = -1; // that he has taken, a bit each; -1: it is not open
    };
}

static PassNews NewsOf(const GamePeer& player)
{
    auto& prizes = StateOf<Pass>(player).prizes;
    return { .pass = demo::kPass, .taken = prizes, .second = prizes < 0 ? -1 : 0 };
}

static void TellPass(GamePeer& player, const PassQuestion& question)
{
    if (question.pass == demo::kPass)
        player.Send(GAMEMSG_RESPONSE_PASSSYSTEM_INFO, NewsOf(player));
}
ON_REQUEST(GAMEMSG_REQUEST_PASSSYSTEM_INFO, TellPass);

static void OpenPass(GamePeer& player, const PassTicket& ticket)
{
    auto& prizes = StateOf<Pass>(player).prizes;
    GamePeer::Bag bag = player.bag;
    if (ticket.pass != demo::kPass || prizes >= 0 || !TakeOut(bag, demo::kPassTicket, 1))
        return;
    prizes = 0;
    SetBag(player, bag, kUsed);
    player.Send(GAMEMSG_RESPONSE_PASSSYSTEM_UPDATE, NewsOf(player));
}
ON_REQUEST(GAMEMSG_REQUEST_PASSSYSTEM_REGISTER, OpenPass);

static void GivePrizes(GamePeer& player, const PassQuestion& question)
{
    auto& prizes = StateOf<Pass>(player).prizes;
    if (question.pass != demo::kPass || prizes < 0)
        return;
    GamePeer::Bag bag = player.bag;
    int32_t bit = 1;
    for (const demo::PassPrize& prize : demo::kPassPrizes)
    {
        const bool isDue = prize.level <= player.GetConfig().level && !(prizes & bit);
        if (isDue && PutInto(bag, MakeThing(prize.item, prize.count)))
            prizes |= bit;
        bit <<= 1;
    }
    SetBag(player, bag, kGiven);
    player.Send(GAMEMSG_RESPONSE_PASSSYSTEM_UPDATE, NewsOf(player));
}
ON_REQUEST(GAMEMSG_REQUEST_PASSSYSTEM_REWARDITEM, GivePrizes);
