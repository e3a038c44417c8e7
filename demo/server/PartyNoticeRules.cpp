// The board of those who look for companions: a notice for each, the latest first.
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "game/community/PartyNoticeList.h"
#include "net/GameMsg.h"
#include "net/records/PartyNotice.h"

#include <vector>

// Keeps one list of notices that all players share, and answers each request with the board as it
// then stands. A request other than a plain listing first takes away the sender's own notice, and
// a post with text then adds the new one, so a player who posts has one notice at most. New
// notices go to the end of the list and the board is read from that end.
static PartyNoticeEntry MakeNotice(CharId charId, std::u16string_view name, int32_t level, std::u16string_view text)
{
    PartyNoticeEntry notice{ .id = int16_t(charId.value), .value16 = int16_t(level) };
    notice.texts[0] = name;
    notice.title = text;
    return notice;
}

static std::vector<PartyNoticeEntry>& Notices()
{
    static std::vector<PartyNoticeEntry> notices = { MakeNotice(kMira.charId, kMira.name, kMira.level,
                                                         u"Who comes along to the barrow?"),
        MakeNotice(kElin.charId, kElin.name, kElin.level, u"Two of us want to see the lake.") };
    return notices;
}

static void KeepNotices(GamePeer& player, const PartyNoticeRequest& request)
{
    const CharId self = player.GetConfig().charUnique;
    // Posting with an empty text therefore only removes the old notice.
    if (request.action != PartyNoticeRequest::kList)
        std::erase_if(Notices(), [&](const PartyNoticeEntry& notice) { return notice.id == self.value; });
    if (request.action == PartyNoticeRequest::kPost && !request.text.empty())
        Notices().push_back(MakeNotice(self, player.hero.name, player.hero.level, request.text));
    std::array<PartyNoticeEntry, PartyNoticeList::kEntries> board;
    // Of three notices the third goes to row 0 and the first to row 2. If there are more than the
    // board holds, the oldest stay in the list but are not sent.
    std::copy_n(Notices().rbegin(), std::min(Notices().size(), board.size()), board.begin());
    player.Send(GAMEMSG_RESPONSE_PARTYNOTICE_INFO, board);
}
ON_REQUEST(PartyNoticeRequest::kType, KeepNotices);
