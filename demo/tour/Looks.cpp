// What the server's news look like on people: talk and praise in the hero's house, a magic's look in a fight.
#include "demo/server/BattleRules.h"
#include "demo/tour/AtHome.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/world/Home.h"
#include "game/battle/BattleActions.h"
#include "game/battle/CMagicAttribute.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"
#include "net/GameMsg.h"
#include "net/records/Chat.h"
#include "present/cltTextMotion.h"

using namespace demo;

// Sends made-up records from the server to every player and takes pictures of what the client
// shows. The script first goes home for a line of talk and a line of praise, then leaves the house
// and starts a battle, in which an effect is laid on the hero. SendToAll carries all three
// records, and its record is captured by value, so the server's work does not lean on the caller's
// variable. The character id put into the chat record serves the later two as well.
template <class Record>
static void SendToAll(uint16_t type, const Record& record)
{
    GetServer().Do(
        [=](LoopbackServer& server) { server.ForEachPlayer([&](GamePeer& player) { player.Send(type, record); }); });
}

SCRIPT(looks)
{
    constexpr int16_t inTheHouse = 23, likes = 20, magicLook = 13, onCharacter = 1;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await GoHome();
    co_await Wait(1000);
    ChatText chat{ .charId = pclClient->GetClientCharUnique(), .nameLength = 8, .kind = inTheHouse };
    // Name and speech are one text: nameLength 8 covers "Wanderer", and the rest is what he says.
    chat.text = u"WandererWhat a fine room!";
    SendToAll(GAMEMSG_RESPONSE_CHAT, chat);
    co_await Wait(800);
    SavePicture("looks-1-talk");
    co_await Wait(3000);
    SendToAll(GAMEMSG_RESPONSE_CHATMSG,
        ChatNews{
            .news = likes, .charId = chat.charId, .audience = ChatNews::kEverybody, .values = { kBookcase, 0, 12 } });
    co_await Wait(1000);
    SavePicture("looks-2-praise");
    Expect(pclClient->GetTextMotion().GetLineCount() > 0, "the praise stands over the game");
    co_await Wait(2000);
    co_await LeaveHouse();
    co_await Wait(1500);

    GetServer().Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { StartBattle(player, 0); }); });
    co_await Until("the battle", IsFighting);
    co_await Wait(2500);
    cltBattleActionInfo look{ .charId = chat.charId, .kind = magicLook };
    MagicAnimationSet effects;
    // Effect and place belong together by their index, so both are set at 0 before the set is
    // packed into the action.
    effects.effects[0] = int16_t(GetEffectIndex(u"EFT_LEVELUP"));
    effects.places[0] = onCharacter;
    SetActionValue(look, 0, effects);
    SavePicture("looks-3-before");
    SendToAll(GAMEMSG_RESPONSE_CHARINFO, look);
    // The pictures follow at about 250, 500 and 750 milliseconds after the sending, to catch the
    // effect at three moments.
    for (const char* const picture : { "looks-4-magic", "looks-5-magic", "looks-6-magic" })
    {
        co_await Wait(250);
        SavePicture(picture);
    }
    // The battle is fought out so that the script does not end in the middle of it.
    co_await FightToTheEnd();
}
