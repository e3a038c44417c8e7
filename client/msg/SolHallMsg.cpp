// The hall where mercenaries wait: one message for all that happens there. The other commands that it carries are those
// of workshops.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/CraftNews.h"
#include "client/msg/HallNews.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "dialogs/mercenary/HallPages.h"
#include "game/PlayerNews.h"
#include "game/char/CharCommand.h"
#include "game/char/KnownKind.h"
#include "game/char/MarkHead.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/item/cltPItemInfo.h"
#include "net/MsgBody.h"
#include "net/records/SolHall.h"

#include <algorithm>
#include <cstring>

// Keeps the client's copy of the hall, a table of stored mercenaries reached by index through
// FindPlace, and shows it in the dialogs. One message carries many kinds of news; the handler at
// the end reads the kind and passes the message to a function that reads the rest in its own
// layout. Pages and single places bring a short form, TakeWholeSol the full record with the items
// worn. Kinds not known here are offered to the corps hall, then to the workshops.
static cltStoredSolInfo* FindPlace(int32_t index)
{
    return pclClient->GetPersonInfoManager().GetTableEntry(kOwnSlot, index);
}

static PackedTime DateOf(const uint32_t (&words)[2]) { return { words[0], words[1] }; }

void TakeHallPlace(cltStoredSolInfo* stored, const WaitingSol& news)
{
    // A place that does not exist is passed over, so callers may hand on the result of FindPlace
    // unchecked.
    if (!stored)
        return;
    stored->GetRecord().id = 0; // the former one's: only the details bring it
    stored->SetKind(KnownKind(news.kind));
    stored->SetLevel(news.level);
    stored->SetSlotKind(news.slotKind);
    stored->SetExp(news.exp);
    stored->SetPeriod(DateOf(news.period));
    stored->SetRent(news.rented);
    // The size is that of the news, so the array in the record must be at least as large.
    std::memcpy(stored->GetRecord().skills, news.skills, sizeof news.skills);
    stored->SetName(news.name);
}

static void TakePlace(int32_t index, const WaitingSol& news) { TakeHallPlace(FindPlace(index), news); }

static void TakePage(const cltMsg& msg)
{
    const auto news = msg.Body<HallPageNews>();
    if (!news || news->page < 1 || news->page > CFSolHallDlg::kPages)
        return;
    // Pages count from 1, the table from 0: page 1 fills the entries from 0, page 2 those from
    // kPlaces on. The check of the page above keeps the index within the hall.
    for (int32_t i = 0; i < CFSolHallDlg::kPlaces; i++)
        TakePlace((news->page - 1) * CFSolHallDlg::kPlaces + i, news->places[i]);
    RefreshDialog<CFHouseSolHuntChangeDlg>();
    const auto* const open = pclClient->GetDialog<CFSolHallDlg>();
    // TakeAwaitedHallPage stands first so that it is called for each page stored, whatever the
    // state of the dialog. Put behind the other test, it would be skipped whenever the hall is
    // open and still empty.
    const bool isForOthers = TakeAwaitedHallPage() && !(open && open->IsEmptyYet());
    // A page fetched for others refreshes the hall but does not open it or turn its page.
    if (isForOthers)
        RefreshDialog<CFSolHallDlg>();
    else if (auto* const hall = pclClient->GetOrOpenDialog<CFSolHallDlg>())
        hall->SetPage(news->page);
}

static void TellNames(bool areOn)
{
    const TextId text = NotifyText(areOn ? 230 : 229);
    ShowLine(text, kLineRed);
    pclClient->AddChatMessage(InterfaceText(696).Get(), text.Get(), 0);
}

static void TakeLeaguePage(const cltMsg& msg)
{
    // The league has its own page size but writes to the same table, so the same page number can
    // mean other entries than in the hall dialog.
    constexpr int32_t pages = 3, perPage = HallLeaguePageNews::kPlaces;
    const auto news = msg.Body<HallLeaguePageNews>();
    if (!news || news->page < 1 || news->page > pages)
        return;
    for (int32_t i = 0; i < perPage; i++)
        TakePlace((news->page - 1) * perPage + i, news->places[i]);
    // The dialog counts pages from 0, the message from 1: page 3 is handed on as 2.
    if (auto* const choice = pclClient->GetOrOpenDialog<CFBFTeamLeagueSelectSolDlg>())
        choice->ShowHallPage(news->page - 1);
}

// Fills a place from the full form: five bytes of head, the record of kWireSize bytes, then the
// items worn. Returns false for a missing place, a body too short for the record, or a record that
// cannot be read; the items are then not touched.
bool TakeWholeSol(cltStoredSolInfo* stored, const cltMsg& msg)
{
    constexpr size_t kRecord = 5, kItems = kRecord + cltStoredSolInfo::kWireSize;
    const auto bytes = BodyOf(msg);
    if (!stored || bytes.size() < kItems || !stored->ReadWire(bytes.subspan(kRecord)))
        return false;
    // The item info must exist before the loop below copies into it.
    if (!stored->HasCharItem())
        stored->CreateSolItemInfo();
    // Read as plain bytes of the size of a cltItem and copied slot by slot. If fewer items come
    // than there are slots, the remaining slots keep what they had.
    const auto worn = msg.Records<std::array<std::byte, sizeof(cltItem)>>(kItems, cltPItemInfo::kWornSlots);
    int32_t place = 0;
    for (const auto item : worn)
        std::memcpy(static_cast<void*>(stored->GetItemInfo()->GetRecord(place++)), item.data(), sizeof(cltItem));
    return true;
}

static void TakeWhole(const cltMsg& msg, int32_t index, bool show)
{
    if (!TakeWholeSol(FindPlace(index), msg))
        return;
    RefreshDialog<CFSolHallDlg>();
    // Details may arrive when the player has left both dialogs; then they are stored but no window
    // springs up.
    const bool isAsked = IsDialogShown(CFSolHallDlg::kId) || IsDialogShown(CFHouseSolHuntChangeDlg::kId);
    if (auto* const details = show && isAsked ? pclClient->GetOrOpenDialog<CFSolHallEquipInven>() : nullptr)
        details->ShowHallSol(index);
}

static void TakeOne(const cltMsg& msg, int32_t index)
{
    constexpr size_t kPlace = 6;
    // The loop runs once at most. Without a record at byte 6 the place stays as it is, though the
    // dialog is still refreshed.
    for (const WaitingSol place : msg.Records<WaitingSol>(kPlace, 1))
        TakePlace(index, place);
    RefreshDialog<CFSolHallDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TGAMEMSG)
{
    constexpr CharCommand kWentToHall = { .type = 13, .subtype = 4, .size = 4 };
    const auto news = msg.Body<HallNews>();
    if (!news)
        return;
    switch (news->kind)
    {
        case HallNews::kPage: return TakePage(msg);
        case HallLeaguePageNews::kKind: return TakeLeaguePage(msg);
        // The message does not say whether names are on: ToggleNames gives the state that is told.
        case HallNews::kNames: return TellNames(ToggleNames());
        case HallNews::kDetails:
        case HallNews::kDetails2: return TakeWhole(msg, news->index, true);
        case HallNews::kStored: return TakeWhole(msg, news->index, false);
        case HallNews::kOne: return TakeOne(msg, news->index);
        // The player's character gets a command on top; the place itself is then taken as in the
        // cases below. These kinds carry it in index2, while kOne uses index.
        case HallNews::kPutIn:
            if (cltCharClient* const self = FindOwnChar())
                self->QueueCommand(kWentToHall);
            return TakeOne(msg, news->index2);
        case HallNews::kTakenBack:
        case HallNews::kExchanged: return TakeOne(msg, news->index2);
        case HallNews::kRent:
            // Changes the rent alone and leaves the rest of the place as it was. A place that is
            // not found is skipped.
            if (const auto rent = msg.Body<HallRentNews>();
                cltStoredSolInfo* const place = rent ? FindPlace(rent->index) : nullptr)
                place->SetRent(rent->rented);
            return RefreshDialog<CFSolHallDlg>();
        default:
            // The order matters: the workshops get the message only if the corps hall has not
            // taken it.
            if (!OnCorpsHallNews(msg))
                OnCraftNews(msg);
    }
}
