// The places that a player remembers, and the way back there.
#include "core/Format.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/records/CharPlace.h"
#include "net/records/FavoritePlaces.h"
#include "net/records/WorldMapWarp.h"

namespace
{
    // Each player has five numbered slots. Remembering, renaming and forgetting change one slot by
    // its index and leave the others in place, so an index stays good until its own slot changes.
    struct Favorites
    {
        std::array<FavoritePlace, 5> places;
    };
}

static void ListPlaces(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_FAVORITE_LIST, StateOf<Favorites>(player).places);
}
ON_REQUEST(FavoriteListRequest::kType, ListPlaces);

static void RememberPlace(GamePeer& player, const FavoriteOnRequest& request)
{
    auto& places = StateOf<Favorites>(player).places;
    // Only 0 to 4 pass. A negative index would turn into a huge number against the unsigned size
    // and be refused too.
    if (request.index >= places.size())
        return;
    // Replaces whatever the slot held, its name included.
    places[request.index] = request.place;
    player.Send(GAMEMSG_RESPONSE_FAVORITE_ON,
        FavoriteStored{ .index = request.index, .map = request.place.map, .x = request.place.x, .y = request.place.y });
}
ON_REQUEST(FavoriteOnRequest::kType, RememberPlace);

static void RenamePlace(GamePeer& player, const FavoriteEditRequest& request)
{
    auto& places = StateOf<Favorites>(player).places;
    if (request.index >= places.size())
        return;
    FavoriteEdited answer{ .index = request.index };
    answer.name = request.name;
    // Map and position stay as they were; only the name changes.
    places[request.index].name = request.name;
    player.Send(GAMEMSG_RESPONSE_FAVORITE_EDIT, answer);
}
ON_REQUEST(FavoriteEditRequest::kType, RenamePlace);

static void ForgetPlace(GamePeer& player, const FavoriteDeleteRequest& request)
{
    auto& places = StateOf<Favorites>(player).places;
    if (request.index >= places.size())
        return;
    // The slot becomes empty but is not closed up, so later places keep their index.
    places[request.index] = {};
    player.Send(GAMEMSG_RESPONSE_FAVORITE_DEL, FavoriteDeleted{ .index = request.index });
}
ON_REQUEST(FavoriteDeleteRequest::kType, ForgetPlace);

static void WarpToPlace(GamePeer& player, const SystemWarpRequest& request)
{
    // Any other map is refused without an answer.
    if (request.map != demo::kVillageMapNumber && request.map != demo::kMillbrookMap)
        return;
    // Another map needs the full move. On the same map it is enough to set the place here and tell
    // the client.
    if (request.map != player.map)
        return MoveToMap(player, request.map, int16_t(request.x), int16_t(request.y));
    player.place = { request.x, request.y };
    player.Send(GAMEMSG_RESPONSE_SETPOS,
        CharPlaceOnly{ .charId = player.GetConfig().charUnique, .x = int16_t(request.x), .y = int16_t(request.y) });
}
ON_REQUEST(SystemWarpRequest::kType, WarpToPlace);
