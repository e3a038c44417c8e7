// The people of the village: they go their ways, rest at what interests them, and say a word now and then. Everybody
// sees them at the same place.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "game/char/cltCharAppearance.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/CharPlace.h"
#include "net/records/Chat.h"
#include "net/records/Travel.h"
#include "net/records/cltCharLoginInfo.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <span>

namespace
{
    // In the village's own measure: units from its middle, x to the east, y to the north.
    struct Place
    {
        float x, y;
    };

    // A way with a single place means that the person stays at work there; MustMakeRoom, GoalOf
    // and Step all go by that. A pace of 2 or more keeps a person from stopping for players. The
    // list of words must not be empty, because Step picks one by a random index.
    struct Person
    {
        int32_t kind;
        const char16_t* name;
        float pace; // units a second
        std::span<const Place> way;
        std::span<const char16_t* const> words;
        int16_t shop = 0;
        float heading = 0; // of one who stands
        const OtherPlayer* player = nullptr;
    };

    constexpr Place kMarket[] = { { 5, 4 }, { 2, 6 }, { -4, 6 }, { -5.5f, 4 }, { -2, -2 }, { 4, -4 }, { 5.5f, -1 } };
    // Ways are rings: after the last place comes the first. A path that is walked there and back
    // therefore lists the places between its ends twice, as here with the far end at -24.
    constexpr Place kWell[] = { { 0.9f, 2.4f }, { -1, 1 }, { -9, 3.6f }, { -24, 6.5f }, { -9, 3.6f }, { -1, 1 } };
    constexpr Place kInn[] = { { 6, 11 }, { 3, 8 }, { 1.7f, 3.5f }, { -4, -6 }, { -8, -16 }, { -4, -6 }, { 1.7f, 3.5f },
        { 3, 8 } };
    constexpr Place kStreet[] = { { 12, 2 }, { 26, 3.5f }, { 40, 6 }, { 26, 3.5f }, { 12, 2 }, { 0, -3 }, { -14, 3 },
        { 0, -3 } };
    constexpr Place kGuard[] = { { -6, 10 }, { -9, 18 }, { -12, 34 }, { -9, 18 } };
    constexpr Place kGames[] = { { -3, -3 }, { 4, -6 }, { 1.8f, 7 }, { 6.5f, 8.5f }, { 2, 2 }, { -6, 1 }, { 3, 0 },
        { -1, -7 } };

    constexpr Place kApples[] = { { -3.2f, 4.6f }, { -5, 2.4f }, { -1.6f, 5.2f } };

    constexpr Place kForge[] = { { -4, 7.5f } }, kTinker[] = { { 4.5f, 6.5f } }; // they stay at their work
    constexpr Place kShop[] = { { 7.4f, 3.9f } };
    constexpr Place kTrader[] = { { 5.4f, -6.9f } };      // beside his stall, which would hide him in a talk
    constexpr Place kLakeside[] = { { -10.4f, -16.4f } }; // where the way to the lake begins
    constexpr Place kHouseOfAuction[] = { { 8.6f, -7.4f } };
    constexpr Place kFurniture[] = { { 12.4f, 8.6f } };
    constexpr Place kJobs[] = { { 21.5f, 4.4f } };
    constexpr Place kHouses[] = { { 29, 7.2f } };
    constexpr Place kRecruiter[] = { { -3.4f, 2.4f } };
    constexpr Place kEasel[] = { { -1.2f, -14.2f } }; // before his cottage, out of the newcomer's way
    constexpr Place kArena[] = { { -7.6f, 2.2f } };
    constexpr Place kDuels[] = { { -8.6f, 5.4f } };
    constexpr Place kEnvoy[] = { { 3.6f, -9.8f } };
    constexpr Place kCarrier[] = { { -8.4f, -13 } };
    constexpr Place kMilestone[] = { { 17, 1.2f } };
    constexpr Place kStable[] = { { 9.6f, -2.4f } }, kJewels[] = { { 9, 0.8f } };
    constexpr Place kStall[] = { { -6.6f, -1.6f } };
    constexpr Place kPolisher[] = { { 13.6f, -1.2f } }, kBookCart[] = { { 12.8f, 4.6f } },
                    kCatsCorner[] = { { 25.4f, 1.2f } };

    // The fair stands in the south-west.
    constexpr Place kAlms[] = { { -10.8f, -6.2f } }, kSale[] = { { -2.6f, -6 } }, kPoints[] = { { -6.6f, -8.8f } },
                    kMachine[] = { { -10.4f, -0.8f } }, kBalloon[] = { { -8.2f, -3.4f } };

    constexpr const char16_t* kMarketWords[] = { u"Fresh apples! Sweet apples!", u"What does the bread cost today?",
        u"A fine morning, is it not?" };
    constexpr const char16_t* kAppleWords[] = { u"Apples! Red ones, and redder ones!",
        u"My mother's trees, all of them." };
    constexpr const char16_t* kInnWords[] = { u"The soup is nearly done.", u"Has anybody seen the oil?" };
    constexpr const char16_t* kWellWords[] = { u"The water is cold and clear.", u"My back ...", u"Good day!" };
    constexpr const char16_t* kStreetWords[] = { u"They have put new planks on the bridge.", u"Rain tomorrow, I say.",
        u"Have you seen my hens?" };
    constexpr const char16_t* kGuardWords[] = { u"All is quiet.", u"Keep off the hills at night, traveller." };
    constexpr const char16_t* kSmithWords[] = { u"Good steel can always be better.", u"Mind the sparks!" };
    constexpr const char16_t* kTinkerWords[] = { u"Pots, blades, boots: I mend them all.", u"Throw nothing away!" };
    constexpr const char16_t* kShopWords[] = { u"Bread, potions, boots! All that a traveller needs!",
        u"Have a look. Looking costs nothing." };
    constexpr const char16_t* kTraderWords[] = { u"I buy whatever you carry.", u"Heavy bag? I can help." };
    constexpr const char16_t* kAnglerWords[] = { u"They bite best when nobody talks.", u"Down this way is the lake." };
    constexpr const char16_t* kAuctionWords[] = { u"Who bids more? Nobody?", u"Going, going ..." };
    constexpr const char16_t* kRecruiterWords[] = { u"Wolves on the meadow! Who drives them out?",
        u"Bring your whole company." };
    constexpr const char16_t* kArtWords[] = { u"Is it old, or only dusty?", u"Show me your pictures." };
    constexpr const char16_t* kArenaWords[] = { u"Who wins today? Place your bets!", u"Eight fighters, one winner!" };
    constexpr const char16_t* kEnvoyWords[] = { u"Alone a guild is small.", u"Who speaks for your guild?" };
    constexpr const char16_t* kCarrierWords[] = { u"Whoever travels with me arrives.", u"Two seats are left!" };
    constexpr const char16_t* kStallWords[] = { u"My own things, and cheap!", u"Come closer, have a look!" };
    constexpr const char16_t* kFurnitureWords[] = { u"Sit down! And if you like it, take the chair home.",
        u"Beds, tables, wallpaper: have a look round my show house!" };
    constexpr const char16_t* kJobWords[] = { u"Who would rather sweep than fight?",
        u"A good house needs good hands." };
    constexpr const char16_t* kHouseWords[] = { u"A roof of your own! Or a second one!",
        u"My cats live in all of them. They are for free." };
    constexpr const char16_t* kAlmsWords[] = { u"A coin for the new well!", u"Every gift counts." };
    constexpr const char16_t* kSaleWords[] = { u"For those who have seen the world!", u"Only this month!" };
    constexpr const char16_t* kPointWords[] = { u"Points? I take them.", u"Nothing is lost that you have earned." };
    constexpr const char16_t* kLeagueWords[] = { u"Won a duel? Then we can talk business.",
        u"No coins. Only points of the league." };
    constexpr const char16_t* kMachineWords[] = { u"Pull the handle, win a prize!", u"Who has a lucky hand?" };
    constexpr const char16_t* kMileWords[] = { u"How far have your feet carried you?", u"No mile is lost." };
    constexpr const char16_t* kStableWords[] = { u"Easy, easy ...", u"Who has a mount to spare?" };
    constexpr const char16_t* kJewelWords[] = { u"How it sparkles!", u"Earrings! Has anybody earrings?" };
    constexpr const char16_t* kBalloonWords[] = { u"Bread for my balloon! Whose guild gives most?",
        u"It grows, it grows!" };
    constexpr const char16_t* kPolisherWords[] = { u"Tick. Tock. Something dull? Tick.",
        u"Shine: guaranteed. Rust: none." };
    constexpr const char16_t* kCatWords[] = { u"Old steel, new steel ... purr.",
        u"Is that blade sharp enough for me?" };
    constexpr const char16_t* kBookWords[] = { u"Ten old ones for a better one!", u"Who still reads?" };
    constexpr const char16_t* kGameWords[] = { u"Catch me!", u"You never catch me!", u"Wait for me!" };

    // The order matters. MakeVillagers derives id and starting place from the index, and
    // MustMakeRoom lets the earlier of two walkers stay. Someone put in the middle shifts the ids
    // of the townspeople after him, so new people are best added at the end.
    constexpr Person kPeople[] = {
        { .kind = 41, .name = u"Mira", .pace = 1.15f, .way = kMarket, .words = kMarketWords, .player = &kMira },
        { 7001, u"Old Tomas", 0.85f, kWell, kWellWords },
        { .kind = 42, .name = u"Elin", .pace = 1.1f, .way = kInn, .words = kMarketWords, .player = &kElin },
        { 7003, u"Harald", 1.2f, kStreet, kStreetWords },
        { 7002, u"Guard Berin", 1.2f, kGuard, kGuardWords },
        { 7021, u"Wieland", 1, kForge, kSmithWords },
        { 7022, u"Gerda", 1, kTinker, kTinkerWords },
        { 7006, u"Pip", 3.2f, kGames, kGameWords },
        { 7007, u"Lotte", 3, kGames, kGameWords },
        { 7020, u"Greta", 1, kShop, kShopWords, 1, 1.2f },
        { 7031, u"Corvin", 1, kTrader, kTraderWords, 0, 2.2f },
        { 7032, u"Madame Aurelie", 1, kHouseOfAuction, kAuctionWords, 0, 4 },
        { 7040, u"Wenzel", 1, kFurniture, kFurnitureWords, 0, 1.2f },
        { 7065, u"Alfredo", 1, kJobs, kJobWords, 0, 3 },
        { 7075, u"Minette", 1, kHouses, kHouseWords },
        { 7033, u"Captain Roth", 1, kRecruiter, kRecruiterWords, 0, 2.6f },
        { 7034, u"Silvan", 1, kEasel, kArtWords, 0, 4 },
        { 7044, u"Maximus", 1, kArena, kArenaWords, 0, 2.2f },
        { 7068, u"Quill", 1, kDuels, kLeagueWords, 0, 1.6f },
        { 7047, u"Brother Anselm", 1, kAlms, kAlmsWords, 0, 0.8f },
        { 7057, u"Livia", 1, kSale, kSaleWords, 0, 0.6f },
        { 7067, u"Old Quentin", 1, kPoints, kPointWords, 0, 0.9f },
        { 7077, u"Lucky Lukas", 1, kMachine, kMachineWords, 0, 0.4f },
        { 7066, u"Milena", 1, kMilestone, kMileWords, 0, 3.4f },
        { 7046, u"Hamid", 1, kStable, kStableWords, 0, 1.6f },
        { 7056, u"Felicity", 1, kJewels, kJewelWords, 0, 2.8f },
        { 7071, u"Benedetto", 1, kBalloon, kBalloonWords, 0, 0.6f },
        { 7062, u"Lucan", 1, kEnvoy, kEnvoyWords, 0, 4 },
        { 1, u"Joren", 1, kStall, kStallWords, 0, 5, &kJoren },
        { 7004, u"Rosa", 0.9f, kApples, kAppleWords },
        { 7005, u"Anna", 1, kInn, kInnWords },
        { 7035, u"Albert", 1, kLakeside, kAnglerWords, 0, 3.6f },
        { 7072, u"Robert", 1, kCarrier, kCarrierWords, 0, 4 },
        { 7048, u"Ticker", 1, kPolisher, kPolisherWords, 0, 2.4f },
        { 7078, u"Tabby", 1, kCatsCorner, kCatWords, 0, 2 },
        { 7058, u"Talvesse", 1, kBookCart, kBookWords, 0, 3.2f },
    };
    struct Scene // that the player's own game plays
    {
        bool isWatched = false; // nobody speaks to him then
    };
    // Brought up to date by StepVillagers; HasCompany reads from it whether a player has just come
    // or has been standing for a while.
    struct LastStep // of the player
    {
        // No tile of the map, so the first tick counts as a move and ago begins at 0.
        Point place{ -1, -1 };
        float ago = 0; // seconds
    };
    struct WordsOverHead // GAMEMSG_RESPONSE_HEADCHAT
    {
        HeadChat speaker;
        TextField<128> text;
    };
    struct CharQuestion // GAMEMSG_REQUEST_PCCHARINFO
    {
        CharId charId;
    };

    constexpr int32_t kFirstId = 9001; // of the ids that townspeople have

    // The map is 2 * 204.8 / 0.8 = 512 tiles wide, with the village's middle at tile 256.
    constexpr float kHalfMap = 204.8f, kTile = 0.8f;
    // Gives the middle of the tile, hence the half. Tiles count southwards while y grows to the
    // north, so y is turned round: tile (256, 256) becomes (0.4, -0.4).
    Place PlaceOf(const Point& tile)
    {
        return { (float(tile.x) + 0.5f) * kTile - kHalfMap, kHalfMap - (float(tile.y) + 0.5f) * kTile };
    }

    // Holds a reference to the entry in kPeople, so that table must outlive the villagers, and one
    // villager cannot be assigned to another.
    struct Villager
    {
        const Person& person;
        CharId id;
        size_t goal;
        Place at, ahead; // where he is, and where players see him stop
        float rest = 0;  // seconds
        // Kept from tick to tick, because HasCompany needs its own last answer.
        bool hasCompany = false;
        // The tile last sent to the players. It starts at 0, so the first real step is always
        // told.
        int16_t toldX = 0, toldY = 0;

        // The way back from PlaceOf: x = 0.4 gives 205.2 / 0.8 = 256.5 and so tile 256. The cast
        // cuts towards zero, which is right only inside the map, where the sum is not negative.
        int16_t TileX(float x) const { return int16_t((x + kHalfMap) / kTile); }
        int16_t TileY(float y) const { return int16_t((kHalfMap - y) / kTile); }
        // Players see him on his way to the place that they were told, so that counts too.
        bool IsNear(const GamePeer& player, int32_t reach) const
        {
            // The reach is a square, not a circle: with a reach of 5, five tiles east and five
            // north is still near.
            const auto isNear = [&](int32_t x, int32_t y)
            { return std::abs(x - player.place.x) <= reach && std::abs(y - player.place.y) <= reach; };
            return isNear(TileX(at.x), TileY(at.y)) || isNear(toldX, toldY);
        }
    };

    std::vector<Villager> MakeVillagers()
    {
        std::vector<Villager> villagers;
        for (const Person& person : kPeople)
        {
            // Spreads those who share a way. Pip and Lotte have the indexes 7 and 8 on a way of
            // eight places, so they start at places 7 and 0.
            const size_t start = villagers.size() % person.way.size();
            // Whoever is also one of the other players keeps the id he has there. The rest are
            // numbered by index: Old Tomas, at index 1, gets 9002.
            villagers.push_back({ person,
                person.player ? person.player->charId : GiveNumber<CharId>(kFirstId + int32_t(villagers.size())),
                (start + 1) % person.way.size(), person.way[start], person.way[start] });
        }
        return villagers;
    }

    std::vector<Villager>& Villagers() // of the one server of a program
    {
        // Made on the first call. The vector neither grows nor shrinks afterwards, so the
        // villagers keep their addresses, which MustMakeRoom compares.
        static std::vector<Villager> villagers = MakeVillagers();
        return villagers;
    }

    // Whom a player comes up to stands still as long as he stays. Who comes by while a player stands goes on.
    bool HasCompany(Villager& villager, LoopbackServer& server)
    {
        constexpr int32_t kNear = 5; // tiles: he speaks to whom he sees three away, and tells his place later
        constexpr float kPlays = 2, kJustNow = 2;
        bool isNear = false, comes = false;
        server.ForEachPlayer(
            [&](const GamePeer& player)
            {
                // The running children, with a pace of 3 and more, never stop for anybody.
                if (!player.inVillage || villager.person.pace >= kPlays || !villager.IsNear(player, kNear))
                    return;
                isNear = true;
                comes |= StateOf<LastStep>(player).ago < kJustNow;
            });
        // It takes somebody who has moved within the last two seconds to begin the company, but
        // only somebody near to keep it up. A player who walks up and then stands for a minute
        // holds the villager; one who has stood for a minute already lets him pass.
        villager.hasCompany = isNear && (villager.hasCompany || comes);
        return villager.hasCompany;
    }

    // Those who go the same way do not stop on the same spot.
    Place GoalOf(const Villager& villager)
    {
        // Each walker aims at a point on a circle of 1.1 around the place, at an angle taken from
        // his id. Neighbouring ids lie 2.4 radians apart, and the same villager comes to the same
        // point each time.
        constexpr float kApart = 1.1f, kTurn = 2.4f;
        Place goal = villager.person.way[villager.goal];
        if (villager.person.way.size() > 1)
            goal = { goal.x + kApart * std::cos(kTurn * float(villager.id.value)),
                goal.y + kApart * std::sin(kTurn * float(villager.id.value)) };
        return goal;
    }

    // Of two on one spot one makes room: whoever walks for whoever stands at his work, else the later one of them.
    bool MustMakeRoom(const Villager& villager)
    {
        // Measured between the places where they will stop, not where they are now, so that room
        // is made before they meet.
        constexpr float kRoom = 1.5f;
        const auto isAtWork = [](const Villager& one) { return one.person.way.size() == 1; };
        return !isAtWork(villager) &&
               std::ranges::any_of(Villagers(),
                   [&](const Villager& other)
                   {
                       // The comparison of addresses is one of order in the list. Of two walkers
                       // just one gives way; if both did, they could go on dodging each other.
                       return (isAtWork(other) || &other < &villager) &&
                              std::hypot(other.ahead.x - villager.ahead.x, other.ahead.y - villager.ahead.y) < kRoom;
                   });
    }

    // Where the others are, players among them.
    std::vector<Place> PlacesBeside(const Villager& villager, LoopbackServer& server)
    {
        std::vector<Place> places;
        for (const Villager& other : Villagers())
            if (&other != &villager)
                places.push_back(other.at);
        server.ForEachPlayer(
            [&](const GamePeer& player)
            {
                // Players on other maps have tiles too, but those mean nothing here.
                if (player.inVillage)
                    places.push_back(PlaceOf(player.place));
            });
        return places;
    }

    // Whoever stands in the way is walked around, on the side where there is more room.
    constexpr float kRoom = 1.2f;
    Place Around(const Place& at, Place next, std::span<const Place> others)
    {
        // The two places must differ, since the next line divides by their distance. Step calls
        // this only with more than half a unit still to go.
        const float reach = std::hypot(next.x - at.x, next.y - at.y);
        const Place way{ (next.x - at.x) / reach, (next.y - at.y) / reach };
        Place around = next;
        // Somebody who stands a little beyond the next place is still close enough to be in the
        // way.
        float nearest = reach + kRoom;
        for (const Place& other : others)
        {
            const Place to{ other.x - at.x, other.y - at.y };
            // The first is how far along the way the other stands, the second how far beside it,
            // positive to the left.
            const float ahead = to.x * way.x + to.y * way.y, aside = to.y * way.x - to.x * way.y;
            // Passed over are those behind, those farther off than the nearest found so far, and
            // those far enough to the side. Thus only the first obstacle on the way shapes the
            // detour.
            if (ahead <= 0 || ahead >= nearest || std::abs(aside) >= kRoom)
                continue;
            nearest = ahead;
            // Takes the shorter way past: with somebody 0.3 to the left the step is 0.3 - 1.2 =
            // -0.9, to the right, which leaves just 1.2 between them. For one straight ahead it is
            // 1.2 to the left.
            const float step = aside > 0 ? aside - kRoom : aside + kRoom;
            around = { at.x + way.x * ahead - way.y * step, at.y + way.y * ahead + way.x * step };
        }
        return around;
    }

    // The client walks them there: it is told of a place a little ahead, so that they go on without a stop.
    void Step(Villager& villager, float seconds, LoopbackServer& server)
    {
        constexpr float kAlmostThere = 0.5f;
        const Person& person = villager.person;
        // Whoever must make room goes on even with company or in the middle of a rest. HasCompany
        // is not asked then, so his company stays as last noted.
        if (!MustMakeRoom(villager) && (HasCompany(villager, server) || villager.rest > 0))
        {
            // Runs on during a talk and may fall below zero, so after a long one he leaves as soon
            // as the player does.
            villager.rest -= seconds;
            // The players' clients walk him on to the place they were told, so the server puts him
            // there as well.
            villager.at = villager.ahead;
            return;
        }
        const Place goal = GoalOf(villager);
        const std::vector<Place> others = PlacesBeside(villager, server);
        const auto isTaken = [&](const Place& other) { return std::hypot(other.x - goal.x, other.y - goal.y) < kRoom; };
        // Takes effect on the next tick; the goal for this one is already fixed above. Someone at
        // work has no other place and stays with his.
        if (person.way.size() > 1 && std::ranges::any_of(others, isTaken)) // he goes elsewhere
            villager.goal = (villager.goal + 1) % person.way.size();
        const float left = std::hypot(goal.x - villager.at.x, goal.y - villager.at.y), step = person.pace * seconds;
        const auto towards = [&](const Place& place, float distance)
        {
            // The share is capped at 1, so nobody overshoots. With no distance left it is 1 as
            // well, which avoids a division by zero.
            const float far = std::hypot(place.x - villager.at.x, place.y - villager.at.y),
                        share = far > 0 ? std::min(distance / far, 1.f) : 1;
            return Place{ villager.at.x + (place.x - villager.at.x) * share,
                villager.at.y + (place.y - villager.at.y) * share };
        };
        // About 1.9 seconds ahead of the step. At a pace of 1.2 and a tick of 0.1 seconds he moves
        // 0.12, while players hear of a place 0.12 + 2.28 = 2.4 away.
        villager.ahead = towards(goal, step + person.pace * 1.9f);
        // Close to the goal no detour is made any more, or he might circle it without arriving.
        if (left > kAlmostThere)
            villager.ahead = Around(villager.at, villager.ahead, others);
        // He follows the place ahead and not the goal, so that the server's position takes the
        // detour too.
        villager.at = towards(villager.ahead, step);
        const int16_t x = villager.TileX(villager.ahead.x), y = villager.TileY(villager.ahead.y);
        // Told only when the tile changes; smaller moves would send the same numbers again.
        if (x != villager.toldX || y != villager.toldY)
        {
            villager.toldX = x;
            villager.toldY = y;
            // This message carries both coordinates with half the id added: for id 9002 that is
            // 4501, so tile 256 goes out as 4757. ShowVillagers and ShowWayTo send plain tiles.
            const auto raised = int16_t(villager.id.value / 2);
            server.ForEachPlayer(
                [&](GamePeer& player)
                {
                    if (player.inVillage)
                        player.Send(GAMEMSG_RESPONSE_CHARUPDATE,
                            CharUpdate{ .charId = villager.id, .x = int16_t(x + raised), .y = int16_t(y + raised) });
                });
        }
        // left was measured before the move, so he has arrived if this step covered it. Someone at
        // work has nothing left to cover and arrives anew after each rest; that is how he comes to
        // speak again.
        if (left > step)
            return;
        villager.goal = (villager.goal + 1) % person.way.size();
        const bool plays = person.pace > 2;
        // No rest where he would be in somebody's way: he heads for his next place at once.
        if (MustMakeRoom(villager))
            return;
        // Grown people rest from 3 to 16.9 seconds, children from 0.5 to 4.4.
        villager.rest = float(RandomBelow(plays ? 40 : 140)) / 10 + (plays ? 0.5f : 3);
        // About one arrival in three comes with a word.
        if (RandomBelow(3) != 0)
            return;
        WordsOverHead text{ .speaker = { .charId = villager.id } };
        text.text = person.words[size_t(RandomBelow(int32_t(person.words.size())))];
        server.ForEachPlayer(
            [&](GamePeer& player)
            {
                if (player.inVillage && !StateOf<Scene>(player).isWatched)
                    player.Send(GAMEMSG_RESPONSE_HEADCHAT, text);
            });
    }

    void StepVillagers(LoopbackServer& server, float seconds)
    {
        // With the villagers switched off ShowVillagers shows none either, so there is nobody to
        // move.
        if (!server.GetConfig().villagers)
            return;
        // Must run before the villagers step, because HasCompany asks how long ago each player
        // moved.
        server.ForEachPlayer(
            [&](const GamePeer& player)
            {
                auto& step = StateOf<LastStep>(player);
                // The old place is compared before the assignment replaces it. A player on the
                // same tile for three ticks of 0.5 seconds has an ago of 1.5; one step to another
                // tile sets it to 0.
                step = { player.place, step.place == player.place ? step.ago + seconds : 0 };
            });
        for (Villager& villager : Villagers())
            Step(villager, seconds, server);
    }
    ON_TICK(StepVillagers);
}

static void ShowVillagers(GamePeer& player)
{
    // Set on each entry to a map, also to false. Walking, talk and the way to a villager all go by
    // this flag, so it must be settled before the return.
    player.inVillage = player.GetConfig().villagers && player.map == player.GetConfig().map;
    if (!player.inVillage)
        return;
    ChangeMoney(player, 0);
    struct Seen // GAMEMSG_RESPONSE_FINDMAPINFO
    {
        int32_t charId;
        uint32_t maps[15];
    };
    Seen seen{ player.GetConfig().charUnique.value, {} };
    std::ranges::fill(seen.maps, UINT32_MAX); // so that he may travel to all
    player.Send(GAMEMSG_RESPONSE_FINDMAPINFO, seen);
    constexpr uint64_t hasOwnName = 0x10000;
    // The names are not filled in here; TellWhoItIs gives them when the client asks.
    for (const Villager& villager : Villagers())
    {
        cltCharLoginInfo info;
        info.kind = uint16_t(villager.person.kind);
        info.npcValue = villager.person.shop;
        info.heading = villager.person.heading;
        info.charId = villager.id;
        // Only those who are listed among the other players have a level and looks of their own to
        // fill in; for the rest the kind is enough.
        if (const OtherPlayer* const other = FindOtherPlayer(villager.id))
        {
            info.level = other->level;
            constexpr cltCharAppearance darkAndBearded{ .head = 1, .hair = 3, .hairMap = 2, .weapon = 102 };
            std::memcpy(info.appearance, &darkAndBearded, sizeof darkAndBearded); // nobody is the player's twin
        }
        info.map = player.GetConfig().map;
        // Where he is now, not the place ahead. A newcomer sees him walk from the next change of
        // tile on.
        info.x = villager.TileX(villager.at.x);
        info.y = villager.TileY(villager.at.y);
        std::memcpy(info.status + 24, &hasOwnName, sizeof hasOwnName);
        player.Send(GAMEMSG_RESPONSE_LOGIN, info);
    }
}
ON_MAP(ShowVillagers, EntryPhase::People);

// The reach is in tiles, and one villager of the kind is enough. Only tiles are compared and not
// maps, so the answer has a meaning just for a player who is in the village.
bool IsNearVillager(const GamePeer& player, int32_t kind, int32_t reach)
{
    return std::ranges::any_of(Villagers(),
        [&](const Villager& villager) { return villager.person.kind == kind && villager.IsNear(player, reach); });
}

// Any value but 0 counts as watching. Step then leaves this player out when somebody says a word;
// the walking is still shown to him.
static void WatchScene(GamePeer& player, const uint8_t& plays) { StateOf<Scene>(player).isWatched = plays; }
ON_REQUEST(GAMEMSG_REQUEST_EVENTCUTSCENE, WatchScene);

// Replaces whatever rest is left, so it can shorten one as well as lengthen it. It works from the
// next tick on, and one who must make room walks all the same.
void HoldVillager(int32_t kind, float seconds)
{
    for (Villager& villager : Villagers())
        if (villager.person.kind == kind)
            villager.rest = seconds;
}

// Gives the first villager of the kind. Without one, id and tile keep what the caller had in them,
// so the result must be looked at first.
bool FindVillager(int32_t kind, CharId& id, Point& tile)
{
    const auto found = std::ranges::find(Villagers(), kind, [](const Villager& one) { return one.person.kind; });
    if (found == Villagers().end())
        return false;
    id = found->id;
    tile = { found->TileX(found->at.x), found->TileY(found->at.y) };
    return true;
}

static void TellWhoItIs(GamePeer& player, const CharQuestion& question)
{
    const auto found = std::ranges::find(Villagers(), question.charId, &Villager::id);
    // Three sources are asked in turn: the villagers, then FindMillersName, then
    // FindStrangersName. An id that none of them knows gets no answer.
    const char16_t* name = found == Villagers().end() ? FindMillersName(question.charId) : found->person.name;
    if (!name)
        name = FindStrangersName(player, question.charId);
    if (!name)
        return;
    PlayerRecord record{ .charId = question.charId, .guild{ -1 } };
    record.name = name;
    player.Send(GAMEMSG_RESPONSE_PCCHARINFO, record);
}
ON_REQUEST(GAMEMSG_REQUEST_PCCHARINFO, TellWhoItIs);

// Takes the request and sends nothing back.
static void TellWordsOverHead(GamePeer&, const int16_t&) {} // nobody has any that stay
ON_REQUEST(GAMEMSG_REQUEST_HEADCHAT, TellWordsOverHead);

static void TellWhomHeFollows(GamePeer&, const int32_t&) {} // nobody
ON_REQUEST(GAMEMSG_REQUEST_CHARORDER, TellWhomHeFollows);

static void ShowWayTo(GamePeer& player, const TourQuestion& question)
{
    const auto found = std::ranges::find(Villagers(), question.charId, &Villager::id);
    TourToChar way;
    // The villagers have no map of their own. Because the player must be in the village, his map
    // is theirs too. In any other case the answer still goes out, with its defaults.
    if (found != Villagers().end() && player.inVillage)
        way = { question.charId, { player.map, found->TileX(found->at.x), found->TileY(found->at.y) } };
    player.Send(GAMEMSG_RESPONSE_TOURDESTCHAR, way);
}
ON_REQUEST(TourQuestion::kType, ShowWayTo);
