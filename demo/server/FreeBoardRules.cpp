// The public board, which all players share.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/records/FreeBoard.h"

static BoardPost MakePost(PersonId personId, std::u16string_view writer, std::u16string_view text)
{
    BoardPost post{ .personId = { personId } };
    post.writer = writer;
    post.text = text;
    return post;
}

static std::vector<BoardPost>& Posts()
{
    // Built at the first call and then kept for all players. The words are picked by the index of
    // the other player, so there must be one text for each of them.
    static std::vector<BoardPost> posts = [] // the newest first
    {
        static constexpr const char16_t* words[] = { u"Who has seen my cat? Grey, one white paw.",
            u"Two swords and a bow for the barrow, tonight!", u"Joren's stall: arrows, cheap as never." };
        std::vector<BoardPost> first;
        for (size_t i = 0; i < std::size(kOtherPlayers); i++)
            first.push_back(MakePost(kOtherPlayers[i].personId, kOtherPlayers[i].name, words[i]));
        // Each traveller has a number of his own, 100 to 109, since posts are erased by person and
        // one number would take all ten away together.
        for (int32_t i = 0; i < 10; i++)
            first.push_back(MakePost({ 100 + i }, u"Traveller", u"I was here, and it was good."));
        return first;
    }();
    return posts;
}

static void ShowBoard(GamePeer& player, const BoardPageRequest& request)
{
    BoardPage answer{ .page = request.page, .count = uint16_t(Posts().size()) };
    // Pages count from 1. Page 0 would wrap round to a huge index, but the test below turns it
    // away before it is used.
    const size_t first = (request.page - size_t(1)) * BoardPage::kPosts;
    if (request.page < 1 || first >= Posts().size())
        return;
    std::copy_n(
        Posts().begin() + ptrdiff_t(first), std::min<size_t>(BoardPage::kPosts, Posts().size() - first), answer.posts);
    player.Send(GAMEMSG_RESPONSE_BOARDLIST, answer);
}
ON_REQUEST(BoardPageRequest::kType, ShowBoard);

static void TellBoardNews(GamePeer& player)
{
    BoardPage news{ .kind = BoardPage::kNews };
    std::copy_n(Posts().begin(), 2, news.posts);
    player.Send(GAMEMSG_RESPONSE_BOARDLIST, news);
}
ON_ENTRY(TellBoardNews, EntryPhase::Village);

static void Answer(GamePeer& player, BoardPage::Kind kind)
{
    // The result goes first, then the board by way of ShowBoard, with the page that a default
    // request names.
    player.Send(GAMEMSG_RESPONSE_BOARDLIST, BoardPage{ .kind = kind });
    ShowBoard(player, {});
}

static void Post(GamePeer& player, const BoardPostRequest& request)
{
    constexpr int64_t price = 1000;
    const PersonId self = player.GetConfig().personId;
    if (player.money < price || request.text.empty())
        return;
    // A person has one post at most: the old one goes before the new one is put in front. Whether
    // there was one decides the answer, but the price is the same for both.
    const bool changed = std::erase_if(Posts(), [&](const BoardPost& post) { return post.personId == self; });
    Posts().insert(Posts().begin(), MakePost(self, player.hero.name, request.text));
    ChangeMoney(player, -price);
    Answer(player, changed ? BoardPage::kChanged : BoardPage::kPosted);
}
ON_REQUEST(BoardPostRequest::kType, Post);

static void Delete(GamePeer& player, const BoardDeleteRequest& request)
{
    const bool master = player.GetConfig().authority >= 100;
    // Others' posts can be deleted only with an authority of 100 or more; anybody else gets no
    // answer.
    if (request.personId != player.GetConfig().personId && !master)
        return;
    std::erase_if(Posts(), [&](const BoardPost& post) { return post.personId == request.personId; });
    Answer(player, BoardPage::kDeleted);
}
ON_REQUEST(BoardDeleteRequest::kType, Delete);
