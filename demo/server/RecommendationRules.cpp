// Who brought whom into the world, and the points for it. The other players have brought some themselves.
#include "core/Format.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Points.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "game/char/cltLetterUnit.h"
#include "net/GameMsg.h"
#include "net/records/GameEntry.h"
#include "net/records/Mileage.h"
#include "net/records/PersonState.h"
#include "net/records/Recommendation.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <utility>

namespace
{
    // Keeps the points as a list of gains and expenses, with no total beside it: PointsOf adds
    // them up whenever the balance is needed, so the list and the balance cannot disagree. Name
    // writes the gain, SellHelp the expenses, and ListPoints shows both. A recommender, once
    // named, stays.
    struct Recommendation
    {
        std::u16string recommender;                             // empty: he has named nobody
        bool isQuestionOpen = false;                            // who it is
        std::vector<std::pair<std::u16string, int32_t>> points; // where they came from; below 0: spent
    };
}

static int32_t PointsOf(GamePeer& player)
{
    const auto& points = StateOf<Recommendation>(player).points;
    // Expenses are entries below 0, so the plain sum is what he has left: 60 and -25 make 35.
    return std::accumulate(
        points.begin(), points.end(), 0, [](int32_t sum, const auto& entry) { return sum + entry.second; });
}

static void TellPoints(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kRecommendPoints, .points = PointsOf(player) });
}

static void AskForRecommender(GamePeer& player, const OtherPlayer&)
{
    Recommendation& own = StateOf<Recommendation>(player);
    // Opens the question only while nobody has been named. The mark tells Name later that a
    // question is waiting for its reply.
    own.isQuestionOpen = own.recommender.empty();
    if (own.isQuestionOpen)
        player.Send(GAMEMSG_RESPONSE_RECOMMENDPERSONAVAILABLE);
}
ON_WISH(u"recommend", u"Tell them who brought you here.", AskForRecommender);

static void Name(GamePeer& player, const RecommendRequest& request)
{
    constexpr int16_t thanks = 15;
    constexpr int32_t gift = 60, about = 168, done = 777;
    Recommendation& own = StateOf<Recommendation>(player);
    const OtherPlayer* const other = FindOtherPlayer(request.name);
    // An unknown name changes nothing, so he can try again; after a known one, further requests
    // are ignored and the gift is given once.
    if (!other || !own.recommender.empty())
        return;
    own.recommender = other->name;
    own.points.emplace_back(other->name, gift);
    TellPoints(player);
    // The reply belongs to the question of AskForRecommender. It is left out if he named somebody
    // without being asked, and clearing the mark keeps it from being sent twice.
    if (std::exchange(own.isQuestionOpen, false))
        player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = about, .para1 = done });
    // Goes out just as it lies in memory, so the order and sizes of the fields are the format.
    // Kind and the three unused numbers fill the first 8 bytes, before the names.
    struct
    {
        int16_t kind = thanks;
        int16_t unused[3] = {};
        TextField<24> newcomer, recommender;
        uint8_t rest[100] = {};
    } letter;
    letter.newcomer = player.hero.name;
    letter.recommender = other->name;
    player.Send(GAMEMSG_RESPONSE_LETTER, letter);
}
ON_REQUEST(RecommendRequest::kType, Name);

static void ListFollowers(GamePeer& player, const RecommendedRequest& request)
{
    // In `by`, 0 stands for the player himself, whose id is known only from his configuration.
    static constexpr struct
    {
        Given<PersonId> by, person;
        int32_t level, isOnline, followers;
        const char16_t* name;
    } all[] = { { 0, kElin.personId, 7, 1, 1, u"Elin" }, { 0, 102, 4, 0, 0, u"Finn" },
        { kElin.personId, 112, 2, 0, 0, u"Marten" } };
    RecommendedPage page{ .page = request.page };
    const bool isOwn = request.person == player.GetConfig().personId.value;
    size_t rows = 0;
    // His own id is turned into 0 for the comparison, which finds Elin and Finn; a request for
    // Elin's id finds Marten.
    for (const auto& each : all)
        if (each.by.Value() == (isOwn ? 0 : request.person))
        {
            RecommendedPage::Row& row = page.rows[rows++];
            row = { each.person.Value(), each.level, each.isOnline, each.followers };
            row.name = each.name;
        }
    player.Send(RecommendedPage::kType, page);
}
ON_REQUEST(RecommendedRequest::kType, ListFollowers);

static void ListPoints(GamePeer& player, const int32_t&)
{
    RecommendPointPage page;
    size_t row = 0;
    for (const auto& [name, points] : StateOf<Recommendation>(player).points)
    {
        // The page has a fixed number of rows, and the oldest entries come first; what does not
        // fit is left out.
        if (row == RecommendPointPage::kRows)
            break;
        page.names[row] = name;
        // The sign goes into the kind and the number is sent without it: -25 becomes 25, spent.
        page.kinds[row] = points < 0 ? RecommendPointPage::kSpent : 1;
        page.points[row++] = std::abs(points);
    }
    player.Send(GAMEMSG_RESPONSE_RECOMMENDPOINTINFOLIST, page);
}
ON_REQUEST(RecommendPointPage::kRequest, ListPoints);

void SellHelp(GamePeer& player, const MileageBuffRequest& request)
{
    // A price below 1 is refused, since a negative one would add points. With 60 points, a price
    // of 60 is still paid and 61 is not.
    if (request.price < 1 || PointsOf(player) < request.price)
        return;
    // Paying means adding an entry below 0, which lowers the balance and appears in the list as
    // spent.
    StateOf<Recommendation>(player).points.emplace_back(u"Some help", -request.price);
    TellPoints(player);
    player.Send(GAMEMSG_RESPONSE_KZMILEAGEBUFFUSE);
}
