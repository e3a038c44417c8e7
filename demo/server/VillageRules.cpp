// What the server knows of the demo's village.
#include "core/Format.h"
#include "demo/server/Rules.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/VillageInfo.h"

static void RankVillages(GamePeer& player, const VillageInfoRequest& request)
{
    static constexpr struct
    {
        int16_t category;
        int32_t value;
    } facts[] = { { 2, 412 }, { 4, 86 }, { 5, 0 }, { 6, 73 }, { 11, 1 }, { 12, 41 }, { 25, 61 }, { 30, 31 }, { 33, 4 },
        { 40, 51 }, { 44, 3 }, { 46, 121 }, { 50, 21 } };
    VillageRanking ranking{ .category = request.category };
    // Category 4 puts the village first with 86. A category that is not in the table is answered
    // too, with no village filled in; category 5 differs from that, since its value is 0 but the
    // village is named.
    for (const auto& fact : facts)
        if (fact.category == request.category)
        {
            ranking.villages[0] = demo::kAshgrove;
            ranking.values[0] = fact.value;
        }
    player.Send(GAMEMSG_RESPONSE_VILLAGEDETAILINFO, ranking);
}
ON_REQUEST(VillageInfoRequest::kType, RankVillages);

// Shown on the way into the village.
static void TellNotice(GamePeer& player, const int32_t& village)
{
    // The number of the village goes back as it was asked, and the text is the same for each
    // number.
    struct
    {
        int32_t village = 0;
        TextField<256> text;
    } notice{ .village = village };
    notice.text = u"Ashgrove greets you. The market is open all day, and the smith is in.";
    player.Send(GAMEMSG_RESPONSE_VILLAGENOTICE, notice);
}
ON_REQUEST(GAMEMSG_REQUEST_VILLAGENOTICE, TellNotice);
