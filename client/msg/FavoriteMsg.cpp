// The places that the player remembers.
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/world/FavoritePlaceList.h"

static constexpr int16_t kStoredSound = 84, kRefusedSound = 85;

ON_GAMEMSG(GAMEMSG_RESPONSE_FAVORITE_LIST)
{
    const auto places = msg.Records<FavoritePlace>(0, FavoritePlaceList::kSize);
    // The order of the records gives the index of each place. The page is refreshed once, after
    // the whole list is in.
    for (int32_t i = 0; i < int32_t(places.size()); i++)
        GetFavoritePlaceList().Set(i, places[size_t(i)]);
    GetFavoritePlaceList().RefreshPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FAVORITE_EDIT)
{
    const auto edited = msg.Body<FavoriteEdited>();
    // Any result but 0 is a failure, and it is passed over without a line or a sound.
    if (!edited || edited->result)
        return;
    const std::u16string name(edited->name);
    // SetName tells whether it knew the place, and that picks the text: 1789 if so, 1790 if not.
    const bool known = GetFavoritePlaceList().SetName(edited->index, name.c_str());
    ShowLine(NotifyText(known ? 1789 : 1790));
    GetFavoritePlaceList().RefreshPage();
}

static void StorePlace(const cltMsg& msg, bool mayBeNamed)
{
    const auto stored = msg.Body<FavoriteStored>();
    if (!stored)
        return;
    // The sound is queued before the result ends the handler, because a refusal is to be heard as
    // well.
    pclClient->QueueEffectSound(stored->result ? kRefusedSound : kStoredSound);
    if (stored->result)
        return;
    FavoritePlaceList& places = pclClient->GetFavoritePlaceList();
    FavoritePlace place{ .map = stored->map, .x = stored->x, .y = stored->y };
    // The plain message passes mayBeNamed as false, so its isNamed field is not trusted and the
    // place is stored without a name.
    const bool isNamed = mayBeNamed && stored->isNamed;
    if (isNamed)
        place.name = stored->name;
    // The place has to be in the list before its names are asked for, because GetMapNames and
    // GetName look it up by index.
    places.Set(stored->index, place);
    FavoritePlaceList::Names names;
    places.GetMapNames(stored->index, names);
    ShowLine(isNamed ? NotifyText(1739).With(u"bookmark", places.GetName(stored->index))
                     : NotifyText(1738).With(u"mapname1", names.area.c_str(), u"mapname2", names.map.c_str(),
                           u"$x_coor", place.x, u"$y_coor", place.y));
    places.RefreshPage();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FAVORITE_ON) { StorePlace(msg, false); }

ON_GAMEMSG(GAMEMSG_RESPONSE_FAVORITE_ADDEXTENSION) { StorePlace(msg, true); }

ON_GAMEMSG(GAMEMSG_RESPONSE_FAVORITE_DEL)
{
    const auto deleted = msg.Body<FavoriteDeleted>();
    if (!deleted)
        return;
    if (deleted->result)
        return ShowLine(NotifyText(1742), kLineRed);
    FavoritePlaceList& places = GetFavoritePlaceList();
    // The name must be read before Clear removes it. A place without a name is deleted without a
    // line.
    if (!places.GetName(deleted->index).empty())
        ShowLine(NotifyText(1741).With(u"bookmark", places.GetName(deleted->index)), kLineRed);
    places.Clear(deleted->index);
    places.RefreshPage();
}
