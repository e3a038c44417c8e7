// What is on in Ashgrove this week, and the well that all dig together.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/EventNotice.h"
#include "net/records/ServerMission.h"
#include "platform/Clock.h"

namespace
{
    // Answers the client's questions about the week's events and the shared mission from fixed
    // data. The mission's totals go out when a player enters, and a request for the helpers brings
    // the ranking and then the rewards he can still take. Taking a reward marks it in the player's
    // MissionGifts, puts it into his bag and sends the remaining rewards again.
    struct MissionGifts
    {
        std::array<bool, 2> taken{};
    };
}

static void TellTimetable(GamePeer& player)
{
    constexpr int32_t furnitureShop = 7;
    EventNoticeList list;
    // The captured row pointer moves on with each call, so the rows are filled in the order of the
    // calls below.
    auto add = [row = list.rows](const EventNoticeRow& event) mutable
    {
        *row = event;
        // The first weekday of the given event is a switch: with 1 the whole array is set, with 0
        // indexes 0 and 6 are set and 1 to 5 are not.
        for (uint8_t& day : row->weekdays)
            day = event.weekdays[0] || (&day - row->weekdays) % 6 == 0; // else at the weekend
        ++row;
    };
    add({ 70507, 70517, 1, { 70527, 70537 }, { 1 }, 0, 0, 24, 0, 0, 0, 0 });
    add({ 70547, 70557, 2, { 70567 }, { 1 }, 8, 0, 20, 0, furnitureShop, 70577, 1 });
    add({ 70587, 70597, 3, { 70607, 70617 }, { 0 }, 14, 0, 18, 0, 0, 0, 2 });
    add({ 70627, 70637, 4, { 70647 }, { 1 }, 20, 0, 23, 0, 0, 0, 3 });
    player.Send(GAMEMSG_RESPONSE_EVENTNOTICEDATA, list);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTNOTICEDATA, TellTimetable);

// --- The well --------------------------------------------------------------------------------------------------------

static constexpr int32_t kWell = 6, kPotion = 201, kSilver = 302;
// The progress equals the scores in TellHelpers added up: 430 + 385 + 240 + 120 and the player's
// own 65 make 1'240.
static constexpr int64_t kGoal = 2'000, kDone = 1'240;

static void TellServerMission(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_SERVERMISSION_INFOGET,
        ServerMissionProgress{ .active = 1, .mission = kWell, .goal = kGoal, .progress = kDone });
}
ON_ENTRY(TellServerMission);

static void TellPersonalRewards(GamePeer& player)
{
    auto& taken = StateOf<MissionGifts>(player).taken;
    ServerMissionPersonal personal;
    // Things and counts must agree with those that GiveMissionReward hands out.
    if (!taken[0])
        personal.rewards[0] = { kPotion, 3 };
    if (!taken[1])
        personal.rewards[1] = { kSilver, 2 };
    player.Send(GAMEMSG_RESPONSE_SERVERMISSION_PERSONITEMINFOGET, personal);
}

static void TellHelpers(GamePeer& player)
{
    constexpr struct
    {
        const char16_t* name;
        int32_t level;
        int64_t score;
    } helpers[] = { { u"Harald", 9, 430 }, { u"Mira", 12, 385 }, { u"Joren", 15, 240 }, { u"Elin", 7, 120 } };
    ServerMissionRanks ranks{ .progress = kDone, .ownRank = 5, .rewards = { { kPotion, 5 }, { kSilver, 3 } } };
    for (int32_t i = 0; const auto& helper : helpers)
    {
        // i is raised here already, so the ids start at 1 while the rows start at 0.
        ServerMissionEntry& entry = ranks.best[i++];
        entry.id = i;
        entry.level = helper.level;
        entry.score = helper.score;
        entry.name = helper.name;
    }
    ranks.own.score = 65;
    player.Send(GAMEMSG_RESPONSE_SERVERMISSION_PERSONINFOGET, ranks);
    TellPersonalRewards(player);
}
ON_REQUEST(GAMEMSG_REQUEST_SERVERMISSION_PERSONINFOGET, TellHelpers);

static void GiveMissionReward(GamePeer& player, const int32_t& which)
{
    auto& taken = StateOf<MissionGifts>(player).taken;
    GamePeer::Bag bag = player.bag;
    // The range is tested before the index is used, and PutInto comes last, on a copy of the bag.
    // If it fails, the flag stays unset and he can ask again.
    if (which < 0 || which > 1 || taken[size_t(which)] ||
        !PutInto(bag, which ? MakeThing(kSilver, 2) : MakeThing(kPotion, 3)))
        return;
    taken[size_t(which)] = true;
    SetBag(player, bag, kGiven);
    TellPersonalRewards(player);
}
ON_REQUEST(GAMEMSG_REQUEST_SERVERMISSION_REWARDITEMGET, GiveMissionReward);
