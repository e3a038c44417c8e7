/*
 * Keeps what a player does with himself: his gesture, his fishing and the points that he gets for
 * fish. A request to begin draws a waiting time, the tick counts it down, and each time it runs
 * out a worm is spent and a fish drawn, until the worms are gone. Gestures and fishing share one
 * record for each hero's name, and taking up another gesture or standing up ends the fishing.
 */
#include "demo/server/FishRules.h"

#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Crafts.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "demo/world/Fishing.h"
#include "demo/world/MapWays.h"
#include "game/item/ItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Fishing.h"
#include "net/records/GestureRequests.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <cstring>
#include <map>

using namespace demo;

namespace
{
    struct Angler
    {
        float nextBite = 0; // seconds; 0: he does not fish
        int32_t points = 0;
        int32_t gesture = 0;
    };
    Angler& AnglerOf(const GamePeer& player) // by the hero's name: his points stay when he goes
    {
        static std::map<std::u16string, Angler> anglers;
        // The first look at a name makes its record, so no caller has to test for one. References
        // into a map stay valid when others are added, which lets StepFishing and Gesture hold on
        // to them.
        return anglers[std::u16string(player.hero.name)];
    }
}

static void TellGestures(GamePeer& player)
{
    struct Known // GAMEMSG_RESPONSE_EMOINFO
    {
        int16_t charId, unused2 = 0;
        // One bit for each gesture, set here for fishing alone.
        uint32_t emoticons = 0, gestures = 1 << kFishingGesture;
    };
    player.Send(GAMEMSG_RESPONSE_EMOINFO, Known{ .charId = int16_t(player.GetConfig().charUnique.value) });
}
ON_ENTRY(TellGestures, EntryPhase::Habits);

int32_t GestureOf(const GamePeer& player) { return AnglerOf(player).gesture; }

void StandUp(const GamePeer& player)
{
    AnglerOf(player).gesture = 0;
    AnglerOf(player).nextBite = 0;
}

static void Gesture(GamePeer& player, const StateRequest& request)
{
    Angler& angler = AnglerOf(player);
    angler.gesture = request.state;
    // The fishing gesture does not start the waiting by itself, that is left to Fishes; any other
    // gesture stops it.
    if (request.state != kFishingGesture)
        angler.nextBite = 0;
    SetStatus(player, {}, 0, true); // tells it
}
ON_REQUEST(GAMEMSG_REQUEST_PERSON_SETINNERSTATUSMOTION, Gesture);

// From 6 to 11.99 seconds. It must not be 0, which stands for not fishing.
static float DrawPatience() { return 6 + 0.01f * float(RandomBelow(600)); }

static ItemEntry ReadEntry(const ItemEntryBytes& bytes)
{
    ItemEntry entry;
    std::memcpy(static_cast<void*>(&entry), bytes.bytes, sizeof entry);
    return entry;
}

static void GivePoints(GamePeer& player, const ItemEntry& offered)
{
    constexpr int16_t kFishPoints = 3;
    const auto fish = std::ranges::find(kFish, offered.item.unique, &Fish::unique);
    // TakeOut works on a copy, and the player's bag is replaced only once it has succeeded. The
    // count comes from the request, so this is also what stops him from offering more than he has.
    GamePeer::Bag bag = player.bag;
    if (fish == std::end(kFish) || fish->max == 0 || offered.item.count < 1 ||
        !TakeOut(bag, fish->unique, offered.item.count))
        return;
    SetBag(player, bag, kUsed);
    int32_t gained = 0;
    // Each fish is drawn by itself, both bounds included: with 2 and 4, RandomBelow(3) adds 0 to
    // 2.
    for (int32_t i = 0; i < offered.item.count; i++)
        gained += fish->min + RandomBelow(fish->max - fish->min + 1);
    int32_t& points = AnglerOf(player).points;
    points += gained;
    player.Send(GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kFishPoints, .points = points, .gained = gained });
}

static void Fishes(GamePeer& player, const FishRequest& request)
{
    // In an exchange the rod's field carries the fish that he offers.
    if (request.mode == FishRequest::Exchange)
        return GivePoints(player, ReadEntry(request.rod));
    const bool canFish = player.map == kLakeMap && CountIn(player.bag, kRod) > 0 && CountIn(player.bag, kWorms) > 0;
    // Any mode but Begin ends the fishing, and so does beginning in the wrong place or without rod
    // or worms.
    AnglerOf(player).nextBite = request.mode == FishRequest::Begin && canFish ? DrawPatience() : 0;
}
ON_REQUEST(GAMEMSG_REQUEST_FISH, Fishes);

static const Fish& DrawFish()
{
    int32_t lot = RandomBelow(100);
    const Fish* fish = kFish;
    // Walks the table until the lot falls within a weight: with 60 and 30 in front, a lot of 75
    // leaves 15 and picks the second. The weights have to add up to at least 100, or the walk
    // would leave the table.
    for (; lot >= fish->weight; fish++)
        lot -= fish->weight;
    return *fish;
}

static void StepFishing(LoopbackServer& server, float seconds)
{
    constexpr uint8_t caught = 0, noBait = 2;
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            float& nextBite = AnglerOf(player).nextBite;
            if (nextBite <= 0 || (nextBite -= seconds) > 0)
                return;
            GamePeer::Bag bag = player.bag;
            const bool bites = TakeOut(bag, kWorms, 1);
            nextBite = bites ? DrawPatience() : 0;
            if (bites)
            {
                // The bag without the worm is set first, so the worm is spent even if the fish
                // finds no room.
                SetBag(player, bag);
                if (PutInto(bag, MakeThing(DrawFish().unique)))
                    SetBag(player, bag, kGiven);
                LearnCraft(player, kFishingSkill);
            }
            player.Send(GAMEMSG_RESPONSE_FISH, bites ? caught : noBait);
        });
}
ON_TICK(StepFishing);
