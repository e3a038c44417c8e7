// Scenes that the player's own game plays.
#include "demo/server/PlayerContents.h"
#include "demo/server/Rules.h"
#include "net/GameRequest.h"

// Makes a player's contents the first time they are asked for, so callers always get a reference,
// and notes there whether his client plays a scene.
PlayerContents& ContentsOf(GamePeer& player)
{
    if (!player.contents)
        player.contents = std::make_shared<PlayerContents>();
    return *player.contents;
}

static void WatchScene(GamePeer& player, const uint8_t& plays) { ContentsOf(player).watchesScene = plays; }
ON_REQUEST(GAMEMSG_REQUEST_EVENTCUTSCENE, WatchScene);
