// The heroes of the server's one account: listed, made, and deleted after a while.
#include "core/Format.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/world/Heroes.h"
#include "game/common/ResultCode.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/CharCreation.h"
#include "net/records/GameEntry.h"

#include <algorithm>

// The account has a fixed number of places, and a hero's kind tells whether one is taken: 0 means
// empty. MakeHeroes lays the places out, login sends them all, and MakeHero fills an empty one
// after testing its index and name. Deletion takes two requests: the first sets deleteTime, which
// the tick then counts down, and the second empties the place if deleteTime is still set. A
// nonzero deleteTime is thus the mark of a reservation, and each step relies on it.
static constexpr float kDeletionSeconds = 10;

// Only the index survives. The other fields fall back to their defaults, among them kind and
// deleteTime, so the place is free again and the countdown passes it by.
static void Empty(CharListEntry& hero)
{
    const uint8_t index = hero.index;
    hero = { .index = index, .position = index, .value64 = -1, .value72 = -1 };
    hero.name = u"NOPERSONNAME";
}

HeroList MakeHeroes(const ServerConfig& config)
{
    HeroList heroes;
    for (uint8_t i = 0; i < kServerCharCount; ++i)
    {
        // Must be set before Empty, which keeps the index that it finds.
        heroes[i].entry.index = i;
        Empty(heroes[i].entry);
    }
    // Without a kind in the configuration the account begins with empty places only.
    if (config.kind == 0)
        return heroes;
    CharListEntry& first = heroes[0].entry;
    first = { .index = 0, .position = 0, .personId = config.personId };
    first.kind = config.kind;
    first.level = config.level;
    first.name = config.character;
    first.equipment[0] = uint16_t(demo::FirstWeaponOf(first.kind));
    heroes[0].waiting = { { .id = GiveNumber<int32_t>(1), .kind = 102, .level = 5, .sender = u"Aunt Hedda" } };
    return heroes;
}

static void ListHeroes(GamePeer& player, const GameLoginRecord&)
{
    // Empty places are sent as well. The code that opens the selection follows the list, so that
    // the heroes are known by then.
    for (const AccountHero& hero : player.GetServer().GetHeroes())
        player.Send(GAMEMSG_RESPONSE_CHARLIST, hero.entry);
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = result::OpenCharSelection, .para1 = 0 });
}
ON_REQUEST(kRequestGameLogin, ListHeroes);

static bool IsTaken(GamePeer& player, std::u16string_view name)
{
    // Empty places bear a name too, the one from Empty; the test of the kind keeps it from
    // counting as taken.
    return std::ranges::any_of(player.GetServer().GetHeroes(),
        [&](const AccountHero& hero) { return hero.entry.kind && name == hero.entry.name; });
}

static void Answer(GamePeer& player, bool isFree)
{
    constexpr int32_t free = 161, taken = 262;
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = isFree ? free : taken });
}

static void CheckName(GamePeer& player, const CheckNameRequest& request)
{
    Answer(player, !IsTaken(player, request.name));
}
ON_REQUEST(GAMEMSG_REQUEST_CHECKDUPNAME, CheckName);

static void MakeHero(GamePeer& player, const CharListEntry& wanted)
{
    HeroList& heroes = player.GetServer().GetHeroes();
    // The index is tested before it is used. A place that is already taken is never overwritten,
    // and such requests get no answer.
    if (wanted.index >= heroes.size() || heroes[wanted.index].entry.kind || wanted.name.empty())
        return;
    // Tested again, since this request can come without CheckName before it.
    if (IsTaken(player, wanted.name))
        return Answer(player, false);
    CharListEntry& hero = heroes[wanted.index].entry;
    // The wish is taken over whole, looks included; what the server decides by itself is then
    // written over it.
    hero = wanted;
    hero.position = wanted.index;
    // The place is added to the configured number: with 5000, place 2 gets 5002. Place 0 gets the
    // number itself, as in MakeHeroes.
    hero.personId = { player.GetConfig().personId.value + wanted.index };
    hero.level = 1;
    hero.equipment[0] = uint16_t(demo::FirstWeaponOf(hero.kind));
    player.Send(GAMEMSG_RESPONSE_MAKENEWCHAR, hero);
    player.Send(
        GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = result::OpenCharSelection, .para1 = int32_t(wanted.index) });
}
ON_REQUEST(GAMEMSG_REQUEST_MAKENEWCHAR, MakeHero);

// Null for an index out of range as well as for an empty place, so callers need just one test.
static AccountHero* FindHero(GamePeer& player, uint8_t entry)
{
    HeroList& heroes = player.GetServer().GetHeroes();
    return entry < heroes.size() && heroes[entry].entry.kind ? &heroes[entry] : nullptr;
}

static void ReserveDeletion(GamePeer& player, const ReserveDeleteCharRequest& request)
{
    AccountHero* const hero = FindHero(player, request.entry);
    if (!hero)
        return;
#pragma pack(push, 1)
    // Packed, so the layout is fixed: four single bytes, then the seconds at offset 4, eight bytes
    // in all.
    struct
    {
        uint8_t action, entry, unused[2];
        int32_t seconds;
    } answer{ request.action, request.entry, {}, 0 };
#pragma pack(pop)
    // Every action but kReserve takes the reservation back, as 0 seconds also clear deleteTime
    // below.
    hero->secondsLeft = request.action == ReserveDeleteCharRequest::kReserve ? kDeletionSeconds : 0;
    hero->entry.deleteTime = answer.seconds = int32_t(hero->secondsLeft);
    player.Send(GAMEMSG_RESPONSE_RESERVEDELCHAR, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_RESERVEDELCHAR, ReserveDeletion);

static void CountDown(LoopbackServer& server, float seconds)
{
    for (AccountHero& hero : server.GetHeroes())
        if (hero.entry.deleteTime)
        {
            hero.secondsLeft = std::max(hero.secondsLeft - seconds, 0.f);
            // Never below 1, because 0 would mean that nothing is reserved: 0.4 seconds would be
            // cut to 0. When the time is up it stays at 1 until the hero is deleted or the
            // reservation is taken back.
            hero.entry.deleteTime = std::max(int32_t(hero.secondsLeft), 1);
        }
}
ON_TICK(CountDown);

static void DeleteHero(GamePeer& player, const DeleteCharRequest& request)
{
    AccountHero* const hero = FindHero(player, request.entry);
    if (!hero || !hero->entry.deleteTime)
        return;
    Empty(hero->entry);
    const struct
    {
        // The place stands in the third of four bytes.
        uint8_t unused[2], entry, unused3;
    } answer{ {}, request.entry, 0 };
    player.Send(GAMEMSG_RESPONSE_DELUSERCHAR, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_DELUSERCHAR, DeleteHero);
