/*
 * Hands the diary's news to its windows. Notices, and the word that they have changed, go to the
 * board, which OpenBoard reaches by opening the diary first; the new mode goes to the diary
 * itself.
 */
#include "client/msg/ClientMsgMap.h"
#include "dialogs/quest/CFDiaryBellDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "net/GameMsg.h"
#include "net/records/Diary.h"

#include <algorithm>

// The board is a page of the diary.
static CFDiaryBellDlg* OpenBoard(cltClient& client)
{
    return client.GetOrOpenDialog<CFDiaryMainDlg>() ? client.GetDialog<CFDiaryBellDlg>() : nullptr;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KZDIARY_BALLINFO)
{
    constexpr size_t afterCount = 8;
    const auto count = msg.Body<int32_t>();
    CFDiaryBellDlg* const board = count ? OpenBoard(*this) : nullptr;
    if (!board)
        return;
    // The notices begin at byte 8, not right after the count. A count of -1 reads none, and one
    // above kMost reads kMost.
    const auto notices = msg.Records<DiaryNotice>(afterCount, std::clamp(*count, 0, DiaryNotice::kMost));
    board->SetNotices({ notices.begin(), notices.end() });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KZDIARY_BALLMAXLIST)
{
    if (CFDiaryBellDlg* const board = msg.Body<int32_t>() ? OpenBoard(*this) : nullptr)
        board->SetNotices({}); // it asks for the new ones
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KZDIARY_NEWMODE)
{
    const auto isNew = msg.Body<uint8_t>();
    if (auto* const diary = isNew ? GetOrOpenDialog<CFDiaryMainDlg>() : nullptr)
        diary->SetNew(*isNew);
}
