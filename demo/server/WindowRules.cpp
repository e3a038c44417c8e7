// What the windows of the game ask for.
#include "core/Format.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Greeting.h"

namespace
{
    // Answers the windows that show the time played and a greeting. The time is fixed; the
    // player's own greeting is kept for him, begins with the sentence below and changes when
    // TakeGreeting stores a new one, which TellGreeting then sends.
    struct OwnGreeting
    {
        std::u16string words = u"The road is long, and the company is good.";
    };
}

static void TellPlayTime(GamePeer& player)
{
    struct PlayTime
    {
        // 259,200 + 25,200 + 1,500 = 285,900 seconds: 3 days, 7 hours and 25 minutes.
        int32_t seconds = 3 * 86'400 + 7 * 3'600 + 25 * 60;
    };
    player.Send(GAMEMSG_RESPONSE_PLAYTIME, PlayTime());
}
ON_REQUEST(GAMEMSG_REQUEST_PLAYTIME, TellPlayTime);

static void TellGreeting(GamePeer& player, const GreetingRequest& request)
{
    struct
    {
        Greeting head;
        TextField<128> words;
    } answer{ { .kind = request.kind, .value = uint16_t(request.value) }, {} };
    // Whoever is not among the other players is taken for the player himself.
    const OtherPlayer* const other = FindOtherPlayer(request.charId, request.personId);
    answer.words = other ? std::u16string(other->greeting) : StateOf<OwnGreeting>(player).words;
    player.Send(GAMEMSG_RESPONSE_GETGREETING, answer);
}
ON_REQUEST(GreetingRequest::kType, TellGreeting);

static void TakeGreeting(GamePeer& player, const GreetingText& greeting)
{
    StateOf<OwnGreeting>(player).words = greeting.text;
}
ON_REQUEST(GreetingText::kType, TakeGreeting);
