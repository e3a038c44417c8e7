/*
 * Brings a player into the world and keeps him informed there. After the keys, choosing a hero
 * sends server, date and place, and the request for all his data then sends three parts with
 * registered news between and after them. The same news machinery serves each later change of map,
 * limited to what belongs to a map. Condition and LateNews are kept for each player, and two ticks
 * move the world's clock and deliver delayed news.
 */
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/FishRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/PlayerStatus.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/MapWays.h"
#include "game/char/BuffEntry.h"
#include "game/char/cltCharStatus.h"
#include "game/common/PackedTime.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/AllCharInfo.h"
#include "net/records/GameEntry.h"
#include "net/records/ServerInfo.h"
#include "net/records/Tutorial.h"
#include "net/records/cltCharLoginInfo.h"
#include "platform/Clock.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>
#include <tuple>
#include <utility>
#include <vector>

namespace
{
    // Changed by SetStatus and NoteProgress and read through StatusOf, so that the full data and
    // later changes show the same status.
    struct Condition // in which others see him
    {
        CharState states{};
        uint64_t flags = 0;
        bool hasLearned = false; // how to walk about
    };
    struct LateNews // a busy server says at once only what nobody can do without
    {
        // Points to registered entries and does not own them.
        std::vector<const EntryNews*> news;
        float in = 0; // seconds
    };
}

// Turns running hours into a date with months of 30 days, always in year 1. Hour 800.5 gives month
// 2 (800 / 720 is 1), day 4 (800 / 24 is 33, less 30 is 3), 8 o'clock and 30 minutes.
static GameDate DateOf(const LoopbackServer& server)
{
    const float now = server.GetHour();
    const auto passed = uint32_t(now), minutes = uint32_t((now - float(passed)) * 60);
    return { .value = PackedTime::Make(1, 1 + passed / 720 % 12, 1 + passed / 24 % 30, passed % 24, minutes).value };
}

// An hour of the world takes two minutes, so its minute passes every two seconds, and the date is
// sent at that pace.
static void PassTime(LoopbackServer& server, float seconds)
{
    constexpr float kSecondsPerHour = 120, kTellings = 60; // an hour
    const auto before = uint32_t(server.GetHour() * kTellings);
    server.SetHour(server.GetHour() + seconds / kSecondsPerHour);
    // Compares whole minutes before and after the step: from 8.49 to 8.51 hours goes from 509 to
    // 510 and is told. A long step over several minutes is told once.
    if (uint32_t(server.GetHour() * kTellings) != before)
        server.ForEachPlayer(
            [](GamePeer& player)
            {
                if (player.inVillage)
                    player.Send(GAMEMSG_RESPONSE_DATE, DateOf(player.GetServer()));
            });
}
ON_TICK(PassTime);

static void SendKeys(GamePeer& player)
{
    const ClientCharUnique keys{ .charUnique = player.GetConfig().charUnique, .keyA = 251, .keyB = 33 };
    // The keys are sent before this side takes them up, so the message that carries them does not
    // depend on them.
    player.Send(GAMEMSG_RESPONSE_CLIENTCHARUNIQUE, keys);
    player.SetKeys(keys.keyA, keys.keyB);
}
ON_REQUEST(kConnected, SendKeys);

static void PutHero(GamePeer& player, int32_t map, int16_t x, int16_t y)
{
    cltCharLoginInfo self;
    self.kind = uint16_t(player.hero.kind);
    self.charId = player.GetConfig().charUnique;
    self.personValues[2] = player.GetConfig().personId.value;
    self.map = int16_t(map);
    self.x = x;
    self.y = y;
    self.heading = 3.42f; // away from the gates, and in the village towards the inn
    // Two of the figures are split into 16-bit halves, low half first: 0x00050003 becomes 3, then
    // 5. With the third figure that makes five values, ten bytes in all, which appearance must
    // have room for.
    const int16_t look[] = { int16_t(player.hero.figure1), int16_t(player.hero.figure1 >> 16),
        int16_t(player.hero.figure2), int16_t(player.hero.figure2 >> 16), player.hero.figure3 };
    std::memcpy(self.appearance, look, sizeof look);
    player.Send(GAMEMSG_RESPONSE_LOGIN, self);
    // The server's own idea of his place changes together with what he is told; gates and dungeons
    // go by this map.
    player.map = map;
    player.place = { x, y };
}

static std::vector<const EntryNews*> ListNews()
{
    auto all = InOrder<EntryNews>([](const EntryNews& news) { return std::tuple(news.phase, news.name); });
    if (foreign::IsOn()) // the other way round, phase by phase
    {
        // Reversing turns round phases and names alike; the stable sort then puts the phases back
        // in order and leaves the names reversed within each.
        std::ranges::reverse(all);
        std::ranges::stable_sort(all, {}, &EntryNews::phase);
    }
    return all;
}

static void TellOne(GamePeer& player, const EntryNews& news)
{
    // Checked at the moment of telling, so delayed village news is dropped if he has left the
    // village by then.
    if (news.phase != EntryPhase::Village || player.inVillage)
        news.tell(player);
}

// Tells the news from one phase to another, both included. When it is no entry but a change of
// map, only news marked as belonging to each map is told.
static void TellNews(GamePeer& player, EntryPhase from, EntryPhase to, bool isEntry = true)
{
    constexpr float soon = 0.6f;
    // Listed once for all players, so the order is settled at the first call.
    static const auto all = ListNews();
    LateNews& late = StateOf<LateNews>(player);
    std::erase_if(late.news, &EntryNews::isOfEachMap); // of the map that he has left
    for (const EntryNews* const news : all)
    {
        if (news->phase < from || news->phase > to || (!isEntry && !news->isOfEachMap))
            continue;
        if (!foreign::IsOn() || news->phase <= EntryPhase::People)
            TellOne(player, *news);
        else
        {
            late.news.push_back(news);
            // Each addition sets the delay anew, so all that is waiting goes out together.
            late.in = soon;
        }
    }
}

static void TellLateNews(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [=](GamePeer& player)
        {
            LateNews& late = StateOf<LateNews>(player);
            // The time is only counted down while something waits.
            if (late.news.empty() || (late.in -= seconds) > 0)
                return;
            // The list is emptied before the telling, so news added meanwhile goes into a new list
            // and does not disturb this loop.
            for (const EntryNews* const news : std::exchange(late.news, {}))
                TellOne(player, *news);
        });
}
ON_TICK(TellLateNews);

void MoveToMap(GamePeer& player, int32_t map, int16_t x, int16_t y)
{
    // Cleared before the news is told, so that TellOne holds back what is meant for the village.
    player.inVillage = false;
    PutHero(player, map, x, y);
    TellNews(player, EntryPhase::Town, EntryPhase::Foes, false);
}

// The gate's distance from the first way gate is its index in the table. Numbers outside the table
// are left to the other gate rules, and a gate works only from the map where it stands.
static void WalkOn(GamePeer& player, int32_t gate)
{
    const int32_t number = gate - demo::kFirstWayGate;
    if (number < 0 || number >= int32_t(std::size(demo::kMapWays)))
        return;
    const auto& [from, to, door] = demo::kMapWays[number];
    if (player.map == from)
        MoveToMap(player, to, door.arrivalX, door.arrivalY);
}
ON_GATE(WalkOn);

static void EnterWorld(GamePeer& player, const SelectCharRequest& request)
{
    const HeroList& heroes = player.GetServer().GetHeroes();
    // An entry whose kind is 0 is an empty place in the list and can't be chosen.
    if (request.entry < 0 || request.entry >= int32_t(heroes.size()) || !heroes[size_t(request.entry)].entry.kind)
        return;
    constexpr int32_t experienced = 20; // he knows how to walk
    // Must be read before the hero is replaced. At the first entry there is no former hero, so the
    // bag's own first item is taken and the test below holds.
    const int32_t former = player.hero.kind ? player.hero.equipment[0] : player.bag[0].unique;
    player.hero = heroes[size_t(request.entry)].entry;
    StandUp(player);
    // The weapon is exchanged only if the first place still holds the former hero's. With former
    // 11 and new 21, an 11 there becomes 21, but a 57 that he put there himself stays.
    if (player.bag[0].unique == former && player.hero.equipment[0]) // each hero has the weapon of his trade
        player.bag[0].unique = player.hero.equipment[0];
    const ServerConfig& config = player.GetConfig();
    // Can only turn the mark on, so what he learned earlier isn't lost by choosing a hero again.
    StateOf<Condition>(player).hasLearned |= config.level >= experienced;
    player.Send(GAMEMSG_RESPONSE_SERVERINFO, ServerInfo{ .serverNumber = kServerNumber,
                                                 .ownServer = kServerId,
                                                 .time = foreign::Now(),
                                                 .serverKind = ServerInfo::kWithJar,
                                                 .exchangeOffered = 1,
                                                 .preMarketValue = 100 });
    player.Send(GAMEMSG_RESPONSE_DATE, DateOf(player.GetServer()));
    PutHero(player, config.map, config.x, config.y);
}
ON_REQUEST(kRequestSelectChar, EnterWorld);

static cltCharStatus StatusOf(GamePeer& player)
{
    const Condition& condition = StateOf<Condition>(player);
    cltCharStatus status;
    status.state = condition.states;
    if (!condition.hasLearned)
        status.state |= CharState::TutorialToDo;
    status.flags = CharFlag(condition.flags);
    status.motion = uint32_t(GestureOf(player));
    return status;
}

// Sets or clears the given bits and leaves the others: flags of 5 with 4 switched off become 1.
// The whole status is then sent, not just the change.
void SetStatus(GamePeer& player, CharState states, uint64_t flags, bool on)
{
    struct
    {
        int16_t charId;
        // Keeps the status at byte 8, behind the two bytes of the id.
        uint8_t unused2[6] = {};
        std::byte status[sizeof(cltCharStatus)];
    } news{ .charId = int16_t(player.GetConfig().charUnique.value) };
    Condition& condition = StateOf<Condition>(player);
    condition.states = on ? condition.states | states : condition.states & ~states;
    condition.flags = on ? condition.flags | flags : condition.flags & ~flags;
    const cltCharStatus status = StatusOf(player);
    std::memcpy(news.status, &status, sizeof status);
    player.Send(GAMEMSG_RESPONSE_PERSON_INNERSTATUS, news);
}

// Sends the parts in order, with the news of habits between the second and third, and the rest of
// the news only when all three are out.
static void TellAll(GamePeer& player)
{
    const ServerConfig& config = player.GetConfig();
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART1, AllCharInfoPart1{ .money = player.money });
    AllCharInfoPart2 person;
    const cltCharStatus status = StatusOf(player);
    std::memcpy(person.status, &status, sizeof status);
    if (!StateOf<Condition>(player).hasLearned)
        person.tutorialStep = config.overview ? 0 : 1;
    person.autoBattles = 30;
    TellSquad(player, person);
    // Set after TellSquad, so the hero's name stands whatever was filled in before.
    person.squad[0].name = player.hero.name;
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART2, person);
    TellNews(player, EntryPhase::Habits, EntryPhase::Habits);
    AllCharInfoPart3 things;
    // The bag is copied as raw bytes, so a change in the size of either side must stop the build.
    static_assert(sizeof things.bag == sizeof player.bag);
    std::memcpy(things.bag, player.bag.data(), sizeof things.bag);
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART3, things);
    constexpr int32_t autoBattle = 1, nextYears = 9;
    // Dates here never leave year 1, so an end in year 9 stays ahead.
    player.Send(GAMEMSG_RESPONSE_SETTIMERFUNC, BuffEntry{ autoBattle, PackedTime::Make(nextYears, 1, 1, 0) });
    constexpr int32_t rested = 100; // percent of his will
    player.Send(GAMEMSG_RESPONSE_SETWILL, rested);
    TellNews(player, EntryPhase::Town, EntryPhase::Foes);
}
ON_REQUEST(kRequestAllCharInfo, TellAll);

static void NoteProgress(GamePeer& player, const TutorialProgressRequest& progress)
{
    constexpr int32_t kSteps = 3; // the others are said when their time comes, or never
    // Assigned, not added: a report of step 2 takes the mark away again, and step 3 or later sets
    // it.
    StateOf<Condition>(player).hasLearned = progress.step >= kSteps;
}
ON_REQUEST(TutorialProgressRequest::kType, NoteProgress);

static void TellTime(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_HEARTBEAT, Heartbeat{ foreign::Now() }); }
ON_REQUEST(kRequestHeartbeat, TellTime);

// The request itself is sent back unchanged as the answer.
static void LeadBack(GamePeer& player, const HopeToFront& request)
{
    player.Send(GAMEMSG_RESPONSE_HOPETOFRONT, request);
}
ON_REQUEST(kRequestHopeToFront, LeadBack);

static void SayGoodbye(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_HOPETOQUIT); }
ON_REQUEST(GAMEMSG_REQUEST_HOPETOQUIT, SayGoodbye);
