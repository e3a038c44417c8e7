// The other players learn from the hero and he from them; old hands guide newcomers.
#include "core/Format.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Findings.h"
#include "net/records/Mentoring.h"
#include "net/records/Teaching.h"

#include <algorithm>

namespace
{
    struct Mentoring
    {
        PersonId mentor;       // none: nobody
        bool isListed = false; // he looks for one
        float answersIn = 0;   // seconds, whom he asked; 0: he asked nobody
        PersonId asked;
    };
}

// The one kind of monster that is offered in a lesson and accepted by Learn.
static constexpr int32_t kWolf = 302;

// --- Lessons ---------------------------------------------------------------------------------------------------------

static void TellWhatHeKnows(GamePeer& player, const PupilRequest& request)
{
    const OtherPlayer* const pupil = FindOtherPlayer(request.pupil.id, request.pupil.personId);
    if (!pupil)
        return;
    // A question about monsters gets a record with nothing but the pupil in it; any other subject
    // is answered with his skills.
    if (request.subject == kTeachMonster)
        return player.Send(GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO, PupilMonsters{ .pupil = pupil->charId });
    PupilSkills skills{ .pupil = pupil->charId, .personId = request.pupil.personId };
    // All skills get the same level, half of his own in whole numbers: a pupil of level 7 knows
    // each at 3.
    std::ranges::fill(skills.levels, pupil->level / 2);
    player.Send(GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO, skills);
}
ON_REQUEST(PupilRequest::kType, TellWhatHeKnows);

static void Teach(GamePeer& player, const TeachingRequest& request)
{
    const OtherPlayer* const pupil = FindOtherPlayer(request.pupil, request.personId);
    if (!pupil)
        return;
    // The answer goes by the same message as an offer, and only the kind tells the client that a
    // lesson has been given. The pupil stands in the teacher's field, since the thanks come from
    // him.
    TeachingOffer thanks{ .kind = request.subject == kTeachMonster ? TeachingOffer::kMonsterTaught
                                                                   : TeachingOffer::kCraftTaught,
        .subject = request.what,
        .level = request.level,
        .teacher = pupil->charId.Value() };
    thanks.name = pupil->name;
    player.Send(GAMEMSG_RESPONSE_INSTRUCTACCEPT, thanks);
}
ON_REQUEST(TeachingRequest::kType, Teach);

static void OfferLesson(GamePeer& player, const OtherPlayer& teacher)
{
    // Nothing about the offer is remembered. If the player accepts, the client sends a request of
    // its own, which Learn answers.
    TeachingOffer offer{
        .kind = TeachingOffer::kMonster, .subject = kWolf, .level = 0, .teacher = teacher.charId.Value()
    };
    offer.name = teacher.name;
    player.Send(GAMEMSG_RESPONSE_INSTRUCTACCEPT, offer);
}
ON_WISH(u"teach", u"Listen, then.", OfferLesson);

static void Learn(GamePeer& player, const LearnMonsterRequest& request)
{
    // Any other kind is passed over without an answer.
    if (request.kind == kWolf)
        player.Send(GAMEMSG_RESPONSE_MONSTERINFOONE,
            MonsterFinding{ .charId = player.GetConfig().charUnique, .kind = request.kind, .list = request.level });
}
ON_REQUEST(LearnMonsterRequest::kType, Learn);

// No offer is kept, so there is nothing to undo. The handler is there so that the message has a
// taker.
static void AcceptRefusal(GamePeer&, const TeachingRefusal&) {}
ON_REQUEST(TeachingRefusal::kType, AcceptRefusal);

// --- Mentors ---------------------------------------------------------------------------------------------------------

struct Veteran
{
    Given<PersonId> person;
    uint8_t level;
    const char16_t* name;
};
// The list of mentors, the answers and the partner's name all draw on this table. They search it
// by person, so each number may stand here only once.
static constexpr Veteran kVeterans[] = { { 122, 171, u"Ragnar" }, { 132, 163, u"Isolde" }, { 142, 188, u"Old Wulf" } };

static void ListMentors(GamePeer& player)
{
    MentorLists lists;
    size_t place = 0;
    // List 0 takes the veterans and list 1 the other players. The index is kept below 100.
    const auto add = [&](int32_t list, PersonId person, uint8_t level, const char16_t* name)
    {
        MentorListEntry& entry = lists.entries[list][place++ % 100];
        entry = { .personId = person, .level = level };
        entry.name = name;
    };
    for (const Veteran& each : kVeterans)
        add(0, each.person, each.level, each.name);
    for (const OtherPlayer& each : kOtherPlayers)
        add(1, each.personId, each.level, each.name);
    player.Send(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO_ALL, lists);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSON_MENTOR_INFO_ALL, ListMentors);

static void TellPair(GamePeer& player)
{
    const Mentoring& own = StateOf<Mentoring>(player);
    // The progress is the same 7 for every pair, and 0 without a mentor.
    MentorPair pair{ .personId = own.mentor, .progress = own.mentor ? 7 : 0, .isListed = own.isListed };
    const auto* const mentor = std::ranges::find(kVeterans, own.mentor, &Veteran::person);
    // Without a mentor no veteran matches, and the partner's name stays blank.
    if (mentor != std::end(kVeterans))
        pair.partner = mentor->name;
    player.Send(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO, pair);
}

static void SetListed(GamePeer& player, bool on)
{
    StateOf<Mentoring>(player).isListed = on;
    // The client reads 0 as listed and 1 as taken off the list.
    player.Send(GAMEMSG_RESPONSE_PERSON_MENTOR_RESULT, uint8_t(on ? 0 : 1));
}
static void Register(GamePeer& player) { SetListed(player, true); }
ON_REQUEST(kRequestMentorRegister, Register);
static void Unregister(GamePeer& player) { SetListed(player, false); }
ON_REQUEST(kRequestMentorUnregister, Unregister);

static void AskMentor(GamePeer& player, const MentoringRequest& request)
{
    constexpr float thinks = 2;
    Mentoring& own = StateOf<Mentoring>(player);
    // Asking again replaces the one asked before and starts the wait anew, so only the last one
    // answers.
    own.asked = request.personId;
    own.answersIn = thinks;
}
ON_REQUEST(MentoringRequest::kType, AskMentor);

static void LetMentorsAnswer(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [=](GamePeer& player)
        {
            Mentoring& own = StateOf<Mentoring>(player);
            // The first test leaves out those who wait for nobody; the second counts down and lets
            // the tick through that reaches 0. With ticks of half a second that is the fourth.
            // After it the first test holds, so an answer comes only once.
            if (own.answersIn <= 0 || (own.answersIn -= seconds) > 0)
                return;
            const auto* const mentor = std::ranges::find(kVeterans, own.asked, &Veteran::person);
            // Someone who is no veteran never answers, nor does anybody once the player has a
            // mentor.
            if (mentor == std::end(kVeterans) || own.mentor)
                return;
            MentorAnswer answer{ .accepted = 1 };
            answer.name = mentor->name;
            player.Send(GAMEMSG_RESPONSE_PERSON_MENTOR_MENTORING_ANSWER, answer);
            // Has to be stored before TellPair, which reads the mentor from the state.
            own.mentor = mentor->person;
            TellPair(player);
        });
}
ON_TICK(LetMentorsAnswer);

static void Part(GamePeer& player)
{
    // Only the bond ends; whether he is listed stays as it was. TellPair then reports a pair
    // without a partner.
    StateOf<Mentoring>(player).mentor = {};
    TellPair(player);
}
ON_REQUEST(kRequestMentorPart, Part);
