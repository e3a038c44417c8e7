// The post office: what lies there for the player, and the record.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHousePostBoxRecieveDlg.h"
#include "game/PlayerNews.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/records/PostOffice.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstddef>
#include <vector>

// Eight bytes that stand before the letters as well as before the records. The size is used as the
// offset of the first entry, so the unused bytes must stay.
struct PostHead
{
    uint16_t count = 0;
    int16_t box = 0;
    uint8_t unused[4] = {};
};

// Some servers leave out the summary, which is written here.
static std::vector<PostLetter> LettersOf(const cltMsg& msg, int32_t count)
{
    // A short letter lacks exactly the bytes from summary up to item; its size follows from
    // PostLetter, so a changed field there changes both forms.
    constexpr size_t summary = offsetof(PostLetter, summary), item = offsetof(PostLetter, item), filling = 8;
    using ShortLetter = std::array<std::byte, sizeof(PostLetter) - (item - summary)>;
    std::vector<PostLetter> letters;
    // Only the length tells the two forms apart. A body counts as long even if it falls short by
    // up to 8 bytes for each letter: with three letters, 24 bytes may be missing.
    if (msg.BodySize() >= sizeof(PostHead) + size_t(count) * (sizeof(PostLetter) - filling))
        for (const PostLetter& letter : msg.Records<PostLetter>(sizeof(PostHead), count))
            letters.push_back(letter);
    else
        for (const ShortLetter& sent : msg.Records<ShortLetter>(sizeof(PostHead), count))
        {
            // The letter starts out as zeros, so the summary that was left out reads as zero
            // bytes. The copies below fill what lies before and after that gap.
            std::array<std::byte, sizeof(PostLetter)> letter{};
            std::copy_n(sent.begin(), summary, letter.begin());
            std::copy(sent.begin() + summary, sent.end(), letter.begin() + item);
            // The bytes are taken over as they are. This compiles only while PostLetter is
            // trivially copyable and has the same size as the array.
            letters.push_back(std::bit_cast<PostLetter>(letter));
        }
    return letters;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_POSTOFFICE_RECVLIST)
{
    const auto head = msg.Body<PostHead>();
    if (!head)
        return;
    const std::vector<PostLetter> letters = LettersOf(msg, head->count);
    const auto isKnown = [&](const PostLetter& letter)
    { return GetPostOffice().FindPostLetter(letter.id, head->box) != nullptr; };
    // One known letter marks the message as a new full list. If letters 5 and 6 lie there, 6 and 7
    // replace them, while 7 and 8 are added to them. An empty list empties the box. The test must
    // come before the first letter is added, or every letter would be known.
    if (letters.empty() || std::ranges::any_of(letters, isKnown)) // else they are new, and come to those that lie there
        GetPostOffice().ClearPostBox(head->box);
    for (const PostLetter& letter : letters)
        GetPostOffice().AddPostLetter(letter, head->box);
    // The notice comes when this one message brings as many letters as kLetters or more.
    if (letters.size() >= size_t(cltPostOfficeStore::kLetters))
        ShowNotice(InterfaceText(362), MessageBoxText(966));
    // Other boxes are stored too, but the receiving window is refreshed only for box 1.
    if (head->box == 1)
        RefreshDialog<CFHousePostBoxRecieveDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_POSTOFFICE_GETRECORD)
{
    const auto head = msg.Body<PostHead>();
    if (!head)
        return;
    auto& records = GetPostOffice().GetRecords();
    records.clear();
    // The count sent by the server is capped, so the store never takes more than kMaxRecords from
    // one answer.
    for (const PostRecordEntry& entry :
        msg.Records<PostRecordEntry>(sizeof(PostHead), std::min<int32_t>(head->count, cltPostOfficeStore::kMaxRecords)))
    {
        PostRecord& record = records.emplace_back(PostRecord{ .type = entry.type,
            .kind = entry.kind,
            .unique = entry.unique,
            .variant = entry.variant,
            .count = entry.count,
            .money = entry.money,
            .date = entry.date,
            .period = entry.period,
            .server = entry.server });
        record.name = entry.name;
    }
    // Set even when there were no entries, so that an empty record can be told from one that
    // hasn't come yet.
    GetPostOffice().SetRecordsArrived(true);
}

// --- Letters that are gone -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_LIST_DELETEALL)
{
    struct Emptied
    {
        int32_t list;
        uint8_t box;
    };
    const auto emptied = msg.Body<Emptied>();
    // The same message serves other lists as well, and those must not touch the post box.
    if (!emptied || emptied->list != PostLetterRemoved::kList)
        return;
    GetPostOffice().ClearPostBox(emptied->box);
    RefreshDialog<CFHousePostBoxRecieveDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_LIST_DELITEM)
{
    const auto removed = msg.Body<PostLetterRemoved>();
    if (!removed || removed->list != PostLetterRemoved::kList)
        return;
    // The letter is removed by its id and box, before the window is refreshed from the store.
    GetPostOffice().RemovePostLetter(removed->letter, removed->box);
    RefreshDialog<CFHousePostBoxRecieveDlg>();
}
