// The characters of the account: the selection dialog and the one for kept characters show them.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFSelectCharDlg.h"

// Keeps charList, the account's characters by index, in step with the server and redraws the
// window that shows a changed entry. Indexes below kServerCharCount belong to the selection
// dialog, the others to the window for kept characters. Each change is checked against the size of
// the list, written, and then shown by ShowAnew.
static void ShowAnew(int32_t entry)
{
    auto* const own = entry < kServerCharCount ? pclClient->GetDialog<CFSelectCharDlg>() : nullptr;
    CDialogInterface* const kept = entry < kServerCharCount ? nullptr : pclClient->GetDialog(kCharKeepWindow);
    if (own)
        own->ShowAnew();
    if (kept && kept->IsVisible())
        kept->Refresh();
    if (auto* const choice = pclClient->GetDialog<CFSelectCharDlg>(); choice && entry >= kServerCharCount)
        choice->UpdateKeptChars();
}

void cltClient::OnCharListEntry(const CharListEntry& entry)
{
    if (entry.index >= kCharListSize)
        return;
    charList[entry.index] = entry;
    // Seconds become milliseconds in 64 bits and are capped: 3,000,000 s would be 3,000,000,000
    // ms, more than INT32_MAX holds.
    charList[entry.index].deleteTime = int32_t(std::min<int64_t>(int64_t(entry.deleteTime) * 1000, INT32_MAX));
    // Own entries are stored quietly until the last of them arrives; a kept one is shown at once.
    if (entry.index >= kServerCharCount - 1) // the own ones come together
        ShowAnew(entry.index);
}

void cltClient::OnCharDeleted(const cltMsg& msg)
{
    const auto bytes = msg.Body<std::array<uint8_t, 3>>();
    if (!bytes || (*bytes)[2] >= kCharListSize)
        return;
    CharListEntry& entry = charList[(*bytes)[2]];
    // The entry is blanked in place, so the other indexes stay valid.
    entry.kind = 0;
    entry.personId = {};
    entry.value64 = -1;
    entry.value72 = -1;
    entry.deleteTime = 0;
    entry.name = u"NOPERSONNAME";
    ShowAnew((*bytes)[2]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CHARLIST)
{
    if (const auto entry = msg.Body<CharListEntry>())
        OnCharListEntry(*entry);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_MAKENEWCHAR, GAMEMSG_RESPONSE_CHARLIST);

ON_GAMEMSG(GAMEMSG_RESPONSE_DELUSERCHAR) { OnCharDeleted(msg); }

ON_GAMEMSG(GAMEMSG_RESPONSE_RESERVEDELCHAR)
{
    struct ReserveDelete
    {
        uint8_t action;
        int8_t index;
        int32_t seconds;
    };
    const auto body = msg.Body<ReserveDelete>();
    // The index is signed, so a negative one has to be refused before the cast to size_t makes it
    // huge.
    if (!body || body->index < 0 || body->index >= kCharListSize)
        return;
    charList[size_t(body->index)].deleteTime = int32_t(std::min<int64_t>(int64_t(body->seconds) * 1000, INT32_MAX));
    ShowAnew(body->index);
}
