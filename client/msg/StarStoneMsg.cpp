// What came of the player's work with star stones.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/starstone/FStarStoneCompositionDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "dialogs/starstone/FStarStoneInitSocket.h"
#include "dialogs/starstone/FStarStoneInsertDlg.h"
#include "dialogs/starstone/FStarStoneRegisterDlg.h"
#include "dialogs/starstone/FStarStoneSetSocket.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/PackedItemEntry.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/records/StarStones.h"

// Applies the server's answers about star stones: sockets opened or reset in an item, stones
// inserted or composed, changes to the dictionary, and the table of composition values. A result
// of 1 means success; the new stone counts then go through StoreCount into the player's own
// dictionary before texts are shown and dialogs are told. The work pages are children of the open
// FStarStoneDictionary and are found by type with FindPage, so a handler has to manage with the
// book closed as well.
static void TellInChat(const std::u16string& text)
{
    constexpr int32_t chatKind = 3, speaker = 6762;
    pclClient->AddChatMessage(InterfaceText(speaker).Get(), text.c_str(), chatKind);
}

// Over the game, too.
static void TellAll(const std::u16string& text)
{
    ShowLine(text);
    TellInChat(text);
}

// Entries below 0 and books below 1 are passed over, so such elements in a list of used stones
// change nothing. The count is handed on as the server told it; nothing is added or subtracted
// here.
static void StoreCount(const StarStoneCount& stone)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    if (self && stone.entry >= 0 && stone.book > 0)
        self->GetDictionary().SetWord(stone.book, stone.low, stone.high, stone.entry, stone.count);
}

static int32_t FindStone(const StarStoneCount& stone)
{
    return pclClient->GetStarStoneManager().FindInBook(stone.book, stone.entry);
}

// A page of the open book.
template <class T>
static T* FindPage()
{
    // The loop condition also covers a closed book: with no book the loop does not start and the
    // result is null, just as when no child is of type T. Callers must check for null.
    const auto* const book = pclClient->GetDialog<FStarStoneDictionary>();
    for (int32_t i = 0; book && i < book->GetChildCount(); i++)
        if (auto* const page = dynamic_cast<T*>(book->GetChildDialog(i)))
            return page;
    return nullptr;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_SETSOCKETHOLE)
{
    const auto answer = msg.Body<StarStoneSocketsOpened>();
    auto* const page = FindPage<FStarStoneSetSocket>();
    if (!answer)
        return;
    // Unpacked before the result is looked at, because both the text and the page or bag below
    // need the entry.
    const ItemEntry entry = Unpack(answer->item);
    if (answer->result == 1)
        TellAll(NotifyText(3380).With(u"itemname", ItemName(entry.item), u"$itemnum", entry.item.CountSockets()));
    // Four cases: a refusal resets the open page, a success lets the open page apply the entry, a
    // success without a page opens the sockets in the bag directly, and a refusal without a page
    // needs nothing.
    if (page && answer->result != 1)
        page->Reset();
    else if (page)
        page->ApplyResult(entry);
    else if (answer->result == 1)
        OpenSocketsInBag(entry);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_INITSOCKETHOLE)
{
    const auto answer = msg.Body<StarStoneSocketsReset>();
    auto* const page = FindPage<FStarStoneInitSocket>();
    if (!answer)
        return;
    const ItemEntry entry = Unpack(answer->item);
    // Unlike the opening of sockets, this is shown over the game only and leaves no line in the
    // chat.
    if (answer->result == 1)
        ShowLine(NotifyText(3381).With(u"itemname", ItemName(entry.item)));
    // The same choice as for opened sockets: the open page takes the entry itself, and the bag is
    // changed from here only when there is no page.
    if (page && answer->result != 1)
        page->Reset();
    else if (page)
        page->ApplyResult(entry);
    else if (answer->result == 1)
        OpenSocketsInBag(entry);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_INSERT_STONE)
{
    const auto answer = msg.Body<StarStoneInserted>();
    if (!answer)
        return;
    if (answer->result == 1)
    {
        // The counts are stored before the page hears of the answer below, so that it finds the
        // new numbers in the dictionary.
        for (const StarStoneCount& stone : answer->used)
            StoreCount(stone);
        const ItemEntry entry = Unpack(answer->item);
        FillSocketsInBag(entry);
        TellAll(NotifyText(3382).With(u"itemname", ItemName(entry.item)));
    }
    // The page is told of refusals as well, or it would go on waiting for an answer.
    if (auto* const page = FindPage<FStarStoneInsertDlg>())
        page->OnAnswer();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_COMPOSITION)
{
    const auto answer = msg.Body<StarStoneComposed>();
    if (!answer)
        return;
    const bool isDone = answer->result == 1;
    for (const StarStoneCount& stone : answer->used)
        if (isDone)
            StoreCount(stone);
    // A rare result is not counted in the dictionary, since it arrives by letter; the stones used
    // up for it are still counted above.
    if (isDone && !answer->isRare)
        StoreCount(answer->made);
    if (auto* const page = FindPage<FStarStoneCompositionDlg>())
        page->Reset();
    if (!isDone)
        return;
    if (answer->isRare)
        return MarkMenu({ kLettersButton }); // it comes with a letter
    // The message names a stone by book and entry; the name and the focus in the book need the
    // item's number, which FindStone looks up.
    const int32_t unique = FindStone(answer->made);
    TellInChat(NotifyText(3379).With(u"itemname", ItemName({ unique })));
    if (auto* const book = GetDialog<FStarStoneDictionary>())
        book->FocusStone(unique);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_DICTIONARY_UPDATE)
{
    const auto answer = msg.Body<StarStoneBookChange>();
    if (!answer)
        return;
    auto* const book = GetDialog<FStarStoneDictionary>();
    if (answer->result == 1)
    {
        StoreCount(answer->stone);
        const int32_t unique = FindStone(answer->stone);
        // Only a registration is announced. Any other successful change just updates the count.
        if (answer->registers)
            TellAll(NotifyText(1955).With(u"itemname", ItemName({ unique }), u"itemnum", Format(u"%d", answer->moved)));
        if (answer->registers && book)
            book->FocusStone(unique);
    }
    // Called on success and refusal alike, and only after StoreCount, as it relies on the count
    // stored above.
    if (auto* const dialog = GetDialog<FStarStoneRegisterDlg>())
        dialog->RegisterNext(); // knows the new count
    // A successful registration has already moved the book to its stone with FocusStone. Refusals
    // and other changes get a plain refresh instead.
    if (book && !(answer->result == 1 && answer->registers))
        book->Refresh();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_COMPOSITION_VALUE_SYNC)
{
    const auto values = msg.Body<StarStoneValues>();
    if (!values)
        return;
    // All rows are gathered first and handed over in one call. The names in the loop bind by
    // position, so their order must follow the fields of the record.
    std::vector<cltStarStoneManager::CompositionRow> rows;
    for (const auto& [rank, threshold, max, min, unused] : values->rows)
        rows.push_back({ rank, threshold, max, min, unused });
    GetStarStoneManager().SetCompositionRows(rows);
}
