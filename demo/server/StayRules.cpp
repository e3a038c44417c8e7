// Gifts for those who stay: for minutes in the game, at the hour, and from a subscription at the baker's.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Cues.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/world/Fair.h"
#include "game/common/PlayTimeEventManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/DailyGift.h"
#include "net/records/PersonNews.h"
#include "net/records/PlayTimeClaim.h"

#include <algorithm>
#include <cstring>

namespace
{
    // Counts how long each player stays and gives him things when certain times are reached.
    // CountStay switches the counting on and tells the client what can be earned; from then on
    // each tick goes through PassStay, which adds the seconds and announces the times reached.
    // Bread and the hour's gift are then given unasked, while the gifts in kStays wait until the
    // client claims them. A claim is checked by FindEarned against the time counted in Guest, not
    // against anything the client says about time.
    struct Guest
    {
        bool isCounted = false;       // the time that he stays
        float stayed = 0;             // seconds
        // The bit number is the event's id, so event 2 is the value 4 and ids must stay below 32.
        // Announced and taken are kept apart because a gift can wait long after its news.
        uint32_t told = 0, taken = 0; // gifts for staying, a bit each
        bool hasBread = false, hasHourGift = false;
    };

    enum Gift : int32_t
    {
        kPotion = 201,
        kLargePotion = 202,
        kBread = 221,
        kSilver = 302,
    };

    struct Stay
    {
        int32_t event, seconds, text, unique, count;
    };
    // CountStay writes these one after another into an array of PlayTimeEventManager::kSlots, so
    // there must not be more entries than that.
    constexpr Stay kStays[] = { { 1, 120, 70907, kBread, 5 }, { 2, 900, 70917, kSilver, 3 } };

    // The id comes from the client, so an unknown one is an expected case and gives null.
    const Stay* FindStay(int32_t event)
    {
        const auto* const found = std::ranges::find(kStays, event, &Stay::event);
        return found == std::end(kStays) ? nullptr : found;
    }
}

static void Give(GamePeer& player, int32_t unique, int32_t count)
{
    // The things are put into a copy, so if PutInto returns false the player's own bag stays as it
    // was.
    GamePeer::Bag bag = player.bag;
    if (PutInto(bag, MakeThing(unique, count)))
        SetBag(player, bag, kGiven);
}

// The time given is added to what has been counted so far, so a second call adds to the first and
// doesn't replace it.
void CountStay(GamePeer& player, float already)
{
    Guest& guest = StateOf<Guest>(player);
    guest.isCounted = true;
    guest.stayed += already;
    struct
    {
        PlayTimeEvent events[PlayTimeEventManager::kSlots];
    } told;
    // Gifts already taken are left out and the rest move up without gaps. With 130 seconds already
    // counted, event 1 shows 0 seconds left and not -10, and event 2 shows 770.
    for (PlayTimeEvent* event = told.events; const Stay& stay : kStays)
        if (!(guest.taken >> stay.event & 1))
            *event++ = { .id = stay.event,
                .seconds = std::max(stay.seconds - int32_t(guest.stayed), 0),
                .rewardText = stay.text,
                .tipText = 70927 };
    player.Send(GAMEMSG_RESPONSE_PLAYTIMEEVENTINFO, told);
}

static void CountFromEntry(GamePeer& player)
{
    // Without this setting isCounted stays false, and then neither ticks nor claims have any
    // effect.
    if (player.GetConfig().dayGifts)
        CountStay(player, 0);
}
ON_ENTRY(CountFromEntry);

// --- The hour's gift: the server draws some of those who are there ---------------------------------------------------

void GiveAtTheHour(GamePeer& player)
{
    constexpr const char16_t* others[] = { u"Mira", u"Elin", u"Harald", u"Joren" };
    TimeGiftWinners news{ .item = kPotion, .count = 2 };
    // The number of winners serves as the next free index too, so names and count can't drift
    // apart. The array must have room for five names.
    const auto add = [&](std::u16string_view name) { news.names[news.winners++] = name; };
    // The player himself is put first, so he is among the winners whenever this runs.
    add(player.hero.name);
    for (const char16_t* const other : others)
        add(other);
    player.Send(GAMEMSG_RESPONSE_EVENT_TIMEGIFTLIST, news);
    Give(player, kPotion, news.count);
}

// --- Bread every day -------------------------------------------------------------------------------------------------

void BringBread(GamePeer& player)
{
    constexpr int32_t daysLeft = 7, loaves = 3;
    const cltItem bread = MakeThing(kBread, loaves);
    DailyGift gift{ .subscription = demo::kBakersLetter, .days = daysLeft };
    // The news carries the bytes of the bread as an item, so cltItem must not be shorter than
    // gift.item. Give makes its own copy for the bag, from the same kind and number.
    std::memcpy(gift.item.bytes, static_cast<const void*>(&bread), sizeof gift.item);
    player.Send(GAMEMSG_RESPONSE_EVERYDAYGIVE, gift);
    Give(player, kBread, loaves);
}

// --- Time passes -----------------------------------------------------------------------------------------------------

static void PassStay(GamePeer& player, float seconds)
{
    constexpr float breadAfter = 300, giftAfter = 600;
    Guest& guest = StateOf<Guest>(player);
    if (!guest.isCounted)
        return;
    guest.stayed += seconds;
    // Ticks rarely hit a time exactly, so it is enough to have passed it: from 119.9 a tick of 0.2
    // leads to 120.1 and announces event 1. The bit keeps later ticks from announcing it again,
    // and one long tick may announce both.
    for (const Stay& each : kStays)
        if (guest.stayed >= float(each.seconds) && !(guest.told >> each.event & 1))
        {
            guest.told |= 1u << each.event;
            player.Send(GAMEMSG_RESPONSE_PLAYTIMEEVENTCOMPLETE, each.event);
        }
    // The order of the two tests matters: the mark is set only once the time is reached. The other
    // way round the first tick would set it and the bread would never come.
    if (guest.stayed >= breadAfter && !std::exchange(guest.hasBread, true))
        BringBread(player);
    if (guest.stayed >= giftAfter && !std::exchange(guest.hasHourGift, true))
        GiveAtTheHour(player);
}

static void StepStays(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer([=](GamePeer& player) { PassStay(player, seconds); });
}
ON_TICK(StepStays);

// Asking and taking share this test, so what is shown is what can be taken. Null means that
// nothing is counted, the event is unknown, it is too early or the gift has been taken.
static const Stay* FindEarned(GamePeer& player, const PlayTimeClaim& claim)
{
    const Guest& guest = StateOf<Guest>(player);
    const Stay* const stay = guest.isCounted ? FindStay(claim.event) : nullptr;
    const bool isEarned = stay && guest.stayed >= float(stay->seconds) && !(guest.taken >> stay->event & 1);
    return isEarned ? stay : nullptr;
}

// Only shows the gift and marks nothing, so it can be asked for again and again until it is taken.
static void ShowEarned(GamePeer& player, const PlayTimeClaim& claim)
{
    if (const Stay* const stay = FindEarned(player, claim))
        player.Send(GAMEMSG_RESPONSE_GETPLAYTIMEEVENTITEM,
            PlayTimeItem{ .event = stay->event, .unique = int16_t(stay->unique), .count = int16_t(stay->count) });
}
ON_REQUEST(PlayTimeClaim::kAsk, ShowEarned);

static void GiveEarned(GamePeer& player, const PlayTimeClaim& claim)
{
    const Stay* const stay = FindEarned(player, claim);
    if (!stay)
        return;
    // With this bit set FindEarned gives null for the event, so a repeated claim brings nothing
    // more.
    StateOf<Guest>(player).taken |= 1u << stay->event;
    Give(player, stay->unique, stay->count);
}
ON_REQUEST(PlayTimeClaim::kTake, GiveEarned);

// --- Who has come back: it counts once -------------------------------------------------------------------------------

static void NoteHero(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_RETURNUSERSTATUS, uint16_t(0)); }
ON_REQUEST(GAMEMSG_REQUEST_RETURNUSERCHARSELECT, NoteHero);
