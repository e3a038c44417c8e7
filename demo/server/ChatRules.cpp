// What the players say is heard by all, and the village answers.
#include "core/Format.h"
#include "demo/server/GameMasterRules.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Chat.h"
#include "net/records/ChatRequest.h"

#include <array>

// Sends a player's words back under his hero's name and lets Mira answer, unless ServeCommand has
// taken them as a command. Both lines go out through Say, which joins name and words into one
// text; nameLength tells where the name ends.
static void Say(GamePeer& player, CharId charId, std::u16string_view name, std::u16string_view words, int16_t channel)
{
    ChatText chat{ .charId = charId, .nameLength = int16_t(name.size()), .kind = channel };
    chat.text = std::u16string(name) + std::u16string(words);
    player.Send(GAMEMSG_RESPONSE_CHAT, chat);
}

static void AnswerChat(GamePeer& player, const ChatRequest& request)
{
    constexpr std::u16string_view answers[] = { u"Good day to you!", u"Mind the river, it is deeper than it looks.",
        u"The inn has soup today.", u"Have you seen the old stones on the hill?", u"Well met, traveller." };
    const std::u16string words = request.GetText();
    if (ServeCommand(player, words))
        return;
    Say(player, player.GetConfig().charUnique, player.hero.name, words, request.channel);
    // The length of the words picks the answer: two characters give 2 % 5 = 2, the soup. The
    // remainder keeps the index inside the list, even for empty words.
    Say(player, {}, u"Mira", answers[words.size() % std::size(answers)], request.channel);
}
ON_REQUEST(GAMEMSG_REQUEST_CHAT, AnswerChat);
