// The player's storage.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/TalismanMarks.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "net/records/Repository.h"

#include <cstring>

// Puts the pages of the player's storage into the one repository manager and then refreshes the
// storage window. A page arrives with its items and period; the two smaller messages change only a
// period or the number of pages.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONREPOSITORY)
{
    const auto answer = msg.Body<RepositoryAnswer>();
    // Pages are counted from 0, so kPages itself is already out of range and must not reach Store.
    if (!answer || answer->page >= cltPersonRepositoryManager::kPages)
        return;
    RepositoryPage page;
    page.period = { answer->periodStart, answer->periodHours };
    // The items are copied byte by byte, so the build stops if the two layouts differ in size.
    static_assert(sizeof page.items == sizeof answer->items);
    std::memcpy(static_cast<void*>(page.items.data()), answer->items, sizeof answer->items);
    cltPersonRepositoryManager& store = cltPersonRepositoryManager::Get();
    store.Store(answer->page, page);
    // Done after Store, with the new page already in place.
    if (FindOwnPerson())
        MarkWornTalismans(FindOwnPerson()->GetTalismans());
    if (answer->opens)
        store.SetCurrentPage(answer->page); // else the player may look at another one by now
    // Only an answer that opens the storage may create the window; other pages refresh one that
    // exists.
    auto* const dialog = answer->opens ? GetOrOpenDialog<CFRepositoryDlg>() : GetDialog<CFRepositoryDlg>();
    if (dialog)
        dialog->Refresh();
    if (answer->opens)
        CloseDialog(CFNotifyMsgDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONREPOSITORYDURATIONUPDATE)
{
    if (const auto answer = msg.Body<RepositoryPeriod>())
        cltPersonRepositoryManager::Get().SetPeriod(answer->page, { answer->periodStart, answer->periodHours });
    RefreshDialog<CFRepositoryDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONREPOSITORY_SLOTNUM)
{
    if (const auto count = msg.Body<int32_t>())
        cltPersonRepositoryManager::Get().SetPageCount(*count);
    RefreshDialog<CFRepositoryDlg>();
}
