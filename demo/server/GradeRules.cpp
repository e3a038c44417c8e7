// The next grade of a hero, and of those who go with him.
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/server/SquadRules.h"
#include "demo/world/Grades.h"
#include "net/GameMsg.h"
#include "net/records/Mercenaries.h"
#include "net/records/PersonState.h"

#include <algorithm>

using namespace demo;

static void PromoteHero(GamePeer& player, const HeroPromotion& wish)
{
    CharListEntry& hero = player.hero;
    // Place 0 of the squad is the hero himself.
    Fighter* const self = FindMember(player, 0);
    GamePeer::Bag bag = player.bag;
    // He can rise only to the kind that lies kNextHero above his present one. TakeOut comes last,
    // so the letter is touched only when all else is right.
    if (!self || hero.level < kHonourLevel || wish.kind != hero.kind + kNextHero || !TakeOut(bag, kHonourLetter, 1))
        return;
    SetBag(player, bag, kUsed);
    // Packs two 16-bit shapes into one number, the first in the lower half: 3 and 5 give 5 * 65536
    // + 3 = 327683. The cast to uint16_t keeps a negative shape from spilling into the other half.
    const auto pair = [&](int32_t first)
    { return int32_t(uint16_t(wish.shapes[first]) | uint32_t(uint16_t(wish.shapes[first + 1])) << 16); };
    // The kind is kept both in the squad and in the hero's entry, and the two have to change
    // together.
    self->kind = hero.kind = wish.kind;
    hero.figure1 = pair(0);
    hero.figure2 = pair(2);
    hero.figure3 = wish.size;
    // The server's list is given the whole entry, so this must follow the last change to hero.
    player.GetServer().GetHeroes()[hero.index].entry = hero;
    player.Send(GAMEMSG_RESPONSE_HERONEXTGRADE, ShapeChange{ .charId = player.GetConfig().charUnique,
                                                    .kind = hero.kind,
                                                    .figure1 = hero.figure1,
                                                    .figure2 = hero.figure2,
                                                    .figure3 = hero.figure3 });
}
ON_REQUEST(HeroPromotion::kType, PromoteHero);

static void PromoteMember(GamePeer& player, const PromoteRequest& wish)
{
    constexpr uint8_t hasRisen = 2;
    // Place 0 is left out because the hero rises through PromoteHero, at another price.
    Fighter* const member = wish.place > 0 ? FindMember(player, wish.place) : nullptr;
    // Without a member the search is for kind 0. The table must not hold a kind 0 that can rise,
    // since member is used below without another test.
    const auto grade = std::ranges::find(kMercenaryGrades, member ? member->kind : 0, &MercenaryGrade::kind);
    GamePeer::Bag bag = player.bag;
    // A nextKind of 0 marks the top grade. The client's wish has to match the table, so no grade
    // can be skipped.
    if (grade == std::end(kMercenaryGrades) || !grade->nextKind || wish.kind != grade->nextKind ||
        !TakeOut(bag, kGradeItem, kGradeItems))
        return;
    SetBag(player, bag);
    member->kind = grade->nextKind;
    TellMember(player, wish.place, hasRisen);
}
ON_REQUEST(PromoteRequest::kType, PromoteMember);
