// Tickets that make another hero of the player: of another trade, with other looks, or both.
#include "core/WhoIds.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/server/Wishes.h"
#include "demo/world/Grades.h"
#include "demo/world/Heroes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/HeroChange.h"
#include "net/records/PersonState.h"

#include <algorithm>

// Each request is tested for what its ticket may alter: the trade within one sex, the looks within
// one trade, or the whole kind. Change then does the common work: it takes the ticket from the bag
// and writes the new kind and figures wherever the server keeps them. Only when it succeeds does
// the handler send its own kind of answer; a refused wish gets none. The tickets themselves come
// from a wish, which puts one of each into the bag.
static constexpr int32_t kSexes = 10; // from a man's kind to a woman's

static bool IsHero(int32_t kind) { return std::ranges::count(demo::GetHeroKinds(), kind, &demo::Kind::number); }

// All tests come before the first change, and the ticket is taken from a copy of the bag. When
// this returns false, the player is as he was.
static bool Change(GamePeer& player, int32_t ticket, const HeroShapeWish& wish)
{
    Fighter* const self = FindMember(player, 0);
    GamePeer::Bag bag = player.bag;
    if (!self || !IsHero(wish.kind) || !TakeOut(bag, ticket, 1))
        return false;
    SetBag(player, bag, kUsed);
    CharListEntry& hero = player.hero;
    // The kind is kept twice, in the squad's fighter and in the hero's entry, and both must agree.
    self->kind = hero.kind = wish.kind;
    hero.figure1 = wish.figure1;
    hero.figure2 = wish.figure2;
    hero.figure3 = wish.figure3;
    // The account's list has an entry of its own, from which the heroes are listed at login.
    // Without this line the old hero would appear there again.
    player.GetServer().GetHeroes()[hero.index].entry = hero;
    return true;
}

static void ChangeTrade(GamePeer& player, const int32_t& kind)
{
    const CharListEntry& hero = player.hero;
    // The quotient tells the sex and the remainder the trade: kinds 3 and 5 both give 0, while 13
    // gives 1.
    const bool isSameSex = kind / kSexes == hero.kind / kSexes;
    // Asking for the present kind stops here, before Change could spend a ticket on it.
    if (isSameSex && kind != hero.kind &&
        Change(player, demo::kTradeTicket, { kind, hero.figure1, hero.figure2, hero.figure3 }))
        player.Send(GAMEMSG_RESPONSE_CHANGEKIND, KindChange{ player.GetConfig().charUnique, kind });
}
ON_REQUEST(GAMEMSG_REQUEST_CHANGEKIND, ChangeTrade);

static void ChangeLooks(GamePeer& player, const HeroShapeWish& wish)
{
    // Kinds 3 and 13 both leave 3, so the sex may change here but not the trade. The same kind is
    // allowed, as the figures may differ.
    const bool isSameTrade = wish.kind % kSexes == player.hero.kind % kSexes;
    if (isSameTrade && Change(player, demo::kLooksTicket, wish))
        player.Send(GAMEMSG_RESPONSE_CHANGESHAPE,
            ShapeChange{ player.GetConfig().charUnique, wish.kind, wish.figure1, wish.figure2, wish.figure3 });
}
ON_REQUEST(HeroShapeWish::kType, ChangeLooks);

static void ChangeFamily(GamePeer& player, const HeroTribeWish& wish)
{
    const HeroShapeWish& shape = wish.shape;
    if (wish.ticket != demo::kFamilyTicket || !Change(player, demo::kFamilyTicket, shape))
        return;
    // The first two figures travel as halves, the low 16 bits first: 0x00020003 becomes 3 and 2.
    // The third goes whole.
    player.Send(
        GAMEMSG_RESPONSE_CHANGETRIBE, TribeChange{ .charId = player.GetConfig().charUnique,
                                          .kind = shape.kind,
                                          .looks = { int16_t(shape.figure1), int16_t(shape.figure1 >> 16),
                                              int16_t(shape.figure2), int16_t(shape.figure2 >> 16), shape.figure3 } });
}
ON_REQUEST(HeroTribeWish::kType, ChangeFamily);

static void GiveTickets(GamePeer& player, const OtherPlayer&)
{
    GamePeer::Bag bag = player.bag;
    // All three or none: if one finds no room, the copy is dropped and the bag stays as it was.
    if (PutInto(bag, MakeThing(demo::kTradeTicket)) && PutInto(bag, MakeThing(demo::kLooksTicket)) &&
        PutInto(bag, MakeThing(demo::kFamilyTicket)))
        SetBag(player, bag, kGiven);
}
ON_WISH(u"tickets", u"Who would you like to be?", GiveTickets);
