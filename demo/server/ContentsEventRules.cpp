/*
 * Runs three timed events, each for one player alone: a walk among flowers, a fishing contest and
 * a quiz. A wish opens one, Apply signs the player up, and the tick in StepEvents then leads from
 * the application period through a countdown into play. Play follows a table of timed steps, and
 * at the end of each EndStep decides whether the player is out, has won or goes on. Everything
 * works on one Running record per hero name, which returns to its defaults once kOver has been
 * told, so that the next event can open.
 */
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/EventContents.h"

#include <algorithm>
#include <map>

namespace
{
    enum Content : int32_t
    {
        kFlowers = 1,
        kFish = 2,
        kQuiz = 3,
    };
    enum Phase : int32_t
    {
        kNone = 0,
        kOpen = 1,
        kBegins = 3,
        kPlays = 4,
        kOver = 7,
    };
    struct Running
    {
        int32_t content = 0, phase = kNone;
        // Two clocks: phaseLeft limits the whole phase, stepLeft the current step, and the second
        // runs only during kPlays.
        float phaseLeft = 0, stepLeft = 0; // seconds
        size_t step = 0;
        int32_t round = 0, points = 0;
        // isDecided means that the result has been told and only the closing seconds are left. The
        // next EndStep then closes the event.
        bool takesPart = false, isDecided = false;
        Point stood; // when the step began
    };
    struct Step // of a round: what the players are told, and for how long
    {
        uint8_t state;
        float seconds;
    };
    constexpr int32_t kRounds = 3, kWholeFish = 1000;
    constexpr uint8_t kSilence = 0, kBite = 4, kFeverBite = 5, kQuestion = 3;
    // True is answered by standing still and false by moving, one entry for each round.
    constexpr bool kAnswers[kRounds] = { true, false, true };

    std::span<const Step> StepsOf(int32_t content)
    {
        // The order is the order of play. A round of flowers lasts 2 + 7 + 2 + 1.5 + 4 = 16.5
        // seconds, a round of the quiz 19, so three rounds of either stay well below the 300
        // seconds allowed for play.
        static constexpr Step flowers[] = { { 1, 2 }, { 3, 7 }, { 4, 2 }, { 5, 1.5f }, { kSilence, 4 } },
                              fish[] = { { 2, 3 }, { kBite, 10 }, { 3, 2 } },
                              quiz[] = { { 2, 2 }, { kQuestion, 10 }, { 4, 3 }, { 5, 3 }, { 6, 1 } };
        return content == kFlowers ? std::span<const Step>(flowers)
               : content == kFish  ? std::span<const Step>(fish)
                                   : std::span<const Step>(quiz);
    }

    Running& EventOf(const GamePeer& player)
    {
        // References into a std::map stay valid when other entries are added, so callers may hold
        // a Running& while they call further functions here.
        static std::map<std::u16string, Running> events; // by the hero's name
        return events[std::u16string(player.hero.name)];
    }
}

static void BeginPhase(GamePeer& player, int32_t phase, float seconds)
{
    Running& event = EventOf(player);
    event.phase = phase;
    event.phaseLeft = seconds;
    // The length is sent in milliseconds: 60 seconds become 60000.
    player.Send(GAMEMSG_RESPONSE_EVENTCONTENTS_STATUS,
        EventContentsPhase{ .content = event.content, .phase = phase, .length = int32_t(seconds * 1000) });
    // The reset has to follow the message, which still needs the content. Callers that hold a
    // reference find an empty record afterwards.
    if (phase == kOver)
        event = {};
}

// The content is filled in from the running event, so this must be called before kOver resets it.
static void TellPart(GamePeer& player, EventContentsPart part)
{
    part.content = EventOf(player).content;
    player.Send(GAMEMSG_RESPONSE_EVENTCONTENTS_CHARSTATUS, part);
}

static void Open(GamePeer& player, int32_t content)
{
    constexpr float canApply = 60;
    // One event at a time: a second wish is ignored until the first is over. The assignment below
    // then sets all other fields to their defaults.
    if (EventOf(player).phase != kNone)
        return;
    EventOf(player) = { .content = content };
    BeginPhase(player, kOpen, canApply);
}
static void OpenFlowerEvent(GamePeer& player, const OtherPlayer&) { Open(player, kFlowers); }
static void OpenFishEvent(GamePeer& player, const OtherPlayer&) { Open(player, kFish); }
static void OpenQuizEvent(GamePeer& player, const OtherPlayer&) { Open(player, kQuiz); }

static void Apply(GamePeer& player, const EventContentsApply& request)
{
    constexpr float soon = 3;
    constexpr int32_t accepted = 1, refused = 2;
    Running& event = EventOf(player);
    const bool isOpen = event.phase == kOpen && event.content == request.content;
    if (isOpen)
    {
        event.takesPart = true;
        // Nobody else is waited for, so the application period is cut to 3 seconds at most. With
        // 40 left it becomes 3, with 2 left it stays at 2.
        event.phaseLeft = std::min(event.phaseLeft, soon);
    }
    player.Send(GAMEMSG_RESPONSE_EVENTCONTENTS_APPLY,
        EventContentsAnswer{ request.content, isOpen ? accepted : refused, player.GetConfig().charUnique });
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTCONTENTS_APPLY, Apply);

static void GiveUp(GamePeer& player, const EventContentsGiveUp& request)
{
    if (!EventOf(player).takesPart)
        return;
    player.Send(GAMEMSG_RESPONSE_EVENTCONTENTS_GIVEUP, request);
    BeginPhase(player, kOver, 0);
}
ON_REQUEST(GAMEMSG_REQUEST_EVENTCONTENTS_GIVEUP, GiveUp);

// --- Playing ---------------------------------------------------------------------------------------------------------

static void TellState(GamePeer& player, uint8_t state)
{
    const Running& event = EventOf(player);
    if (event.content == kFlowers)
        player.Send(GAMEMSG_RESPONSE_EVENTFLOWERACTION_STATUS, FlowerStatus{ .state = state, .round = event.round });
    else if (event.content == kFish)
        player.Send(GAMEMSG_RESPONSE_EVENFISH_STATUS, FishStatus{ .state = state,
                                                          .round = event.round,
                                                          .riseRate = float(event.points) * 100 / kWholeFish,
                                                          .result = event.points,
                                                          .isWon = event.points >= kWholeFish });
    else
        player.Send(GAMEMSG_RESPONSE_EVENOXQUIZ_STATUS, OXStatus{ .state = state,
                                                            .round = event.round,
                                                            .question = event.round + 1,
                                                            .answer = event.round < kRounds && kAnswers[event.round],
                                                            .index = event.round,
                                                            .count = kRounds });
}

static void BeginStep(GamePeer& player, size_t step)
{
    Running& event = EventOf(player);
    const Step& next = StepsOf(event.content)[step];
    event.step = step;
    event.stepLeft = next.seconds;
    // EndStep compares the place at the end of the step with this one, to see whether the player
    // has moved.
    event.stood = player.place;
    // From 500 points on the bite is announced as kFeverBite. With 200 points a pull that starts
    // after the third, at 600. The step table keeps kBite, so the test in Pull holds for both.
    const bool isNear = event.content == kFish && event.points >= kWholeFish / 2;
    TellState(player, isNear && next.state == kBite ? kFeverBite : next.state);
}

static void Decide(GamePeer& player, bool isWon)
{
    constexpr uint8_t decided = 6, quizDecided = 8;
    constexpr float celebrates = 4;
    Running& event = EventOf(player);
    event.isDecided = true;
    // The step clock is reused for the celebration. When its 4 seconds are up, EndStep finds
    // isDecided set and ends the event.
    event.stepLeft = celebrates;
    TellPart(player, { .part = isWon ? EventContentsPart::kWon : EventContentsPart::kOut });
    TellState(player, event.content == kQuiz ? quizDecided : decided);
}

static void EndStep(GamePeer& player)
{
    Running& event = EventOf(player);
    if (event.isDecided)
        return BeginPhase(player, kOver, 0);
    // Comes before the step table is consulted, so the fifth pull wins as soon as the praising
    // step is over.
    if (event.content == kFish && event.points == kWholeFish)
        return Decide(player, true);
    const std::span<const Step> steps = StepsOf(event.content);
    const uint8_t state = steps[event.step].state;
    const bool hasMoved = player.place != event.stood;
    if (event.content == kFlowers && state == kSilence && hasMoved)
        return Decide(player, false);
    // The player is out if movement and answer agree. In round 0 the answer is true, so moving
    // loses; in round 1 it is false, so standing still loses.
    if (event.content == kQuiz && state == kQuestion && hasMoved == kAnswers[event.round])
        return Decide(player, false);
    if (event.step + 1 < steps.size())
        return BeginStep(player, event.step + 1);
    event.round++;
    // Flowers and quiz are won by lasting three rounds. Fishing starts its steps again without a
    // limit on rounds, until the fish is landed or the phase runs out.
    event.content != kFish&& event.round == kRounds ? Decide(player, true) : BeginStep(player, 0);
}

static void Pull(GamePeer& player, const EventContentsAct& act)
{
    constexpr int32_t caught = 8, nearer = 200;
    Running& event = EventOf(player);
    // The content is tested first, because the step is an index into the fish table only while
    // fish is being played.
    if (event.content != kFish || act.part != caught || event.isDecided || StepsOf(kFish)[event.step].state != kBite ||
        event.phase != kPlays)
        return;
    event.points = std::min(event.points + nearer, kWholeFish);
    BeginStep(player, 0); // the last pull is praised before the victory
}
ON_REQUEST(EventContentsAct::kType, Pull);

static void StepEvents(LoopbackServer& server, float seconds)
{
    constexpr float countdown = 11, longest = 300;
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            Running& event = EventOf(player);
            if (event.phase == kNone)
                return;
            // Steps go before the phase clock. On a tick that ends a step the phase clock stands
            // still, so a result is not cut off by the time limit on that same tick.
            if (event.phase == kPlays && (event.stepLeft -= seconds) <= 0)
                return EndStep(player);
            if ((event.phaseLeft -= seconds) > 0)
                return;
            // Play that has run out of time and an event nobody applied for both end here, without
            // a win or a loss being told.
            if (event.phase == kPlays || !event.takesPart)
                return BeginPhase(player, kOver, 0);
            // Read before BeginPhase, which overwrites the phase. True leads from the countdown
            // into play, false from the application period into the countdown of 11 seconds.
            const bool isCounted = event.phase == kBegins;
            BeginPhase(player, isCounted ? kPlays : kBegins, isCounted ? longest : countdown);
            TellPart(player, { .part = isCounted ? EventContentsPart::kPlays : EventContentsPart::kJoined,
                                 .news = isCounted ? 0 : EventContentsPart::kIntroduction,
                                 .countsDown = !isCounted });
            // Follows BeginPhase and TellPart, so the player hears that play has begun before the
            // first step is announced.
            if (isCounted)
                BeginStep(player, 0);
        });
}
ON_WISH(u"yes or no", u"The questions are for those of level 60 and more.", OpenQuizEvent);
ON_WISH(u"flowers", u"Who has seen 20 levels may come and walk.", OpenFlowerEvent);
ON_WISH(u"great fish", u"It bites only for those of level 20 and more.", OpenFishEvent);
ON_TICK(StepEvents);
