/*
 * Finds, opens and closes windows by id, and hands texts, letters and private chat requests to the
 * window or manager concerned. Lookups go through GetDialog, which asks the dialog manager and may
 * create a window; OpenDialog refuses the ids that LateAnswer claims. Chat lines and letters are
 * dropped with a 0 when something they need is absent. The ways to ask for a private chat each
 * fill a SecretChatRequest and end in SendSecretChat, which checks the partner before anything is
 * sent.
 */
#include "core/WindowIds.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/league/CFLOAResultDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/PlayerNews.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "game/community/LetterBox.h"
#include "net/records/SecretChatRequest.h"
#include "platform/Window.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/LateAnswer.h"
#include "ui/cltDUIManager.h"

// --- Dialogs ---

CDialogInterface* cltClient::GetDialog(WindowId id, bool create)
{
    cltDUIManager& manager = GetDUIManager();
    CDialogInterface* const open = manager.FindDialog(id);
    // A standing window is created by a mere lookup, whatever create says; for others without
    // create, a missing window gives null. OpenDialog reports only success, so the pointer takes a
    // second lookup.
    if (open || !(create || cltDUIManager::IsStanding(id)))
        return open;
    return OpenDialog(id) ? manager.FindDialog(id) : nullptr;
}

bool cltClient::OpenDialog(WindowId id, int32_t value)
{
    // Ids that LateAnswer claims are not created here, so GetDialog gives null for them even with
    // create, unless the window is already open.
    return !LateAnswer::IsFor(id) && GetDUIManager().CreateDialogById(id, value);
}

CDialogInterface* cltClient::GetOrOpenDialog(WindowId id)
{
    if (CDialogInterface* const open = GetDialog(id))
    {
        // A hidden window is handed out too, except one that LateAnswer claims and that is not
        // standing. That one gives null, so callers must test the result.
        const bool keepsNews = cltDUIManager::IsStanding(id);
        return open->IsMeantVisible() || keepsNews || !LateAnswer::IsFor(id) ? open : nullptr;
    }
    OpenDialog(id);
    return GetDialog(id);
}

bool cltClient::CloseDialog(WindowId id)
{
    CDialogInterface* const open = GetDialog(id);
    if (open)
        open->CloseDialog();
    // Tells whether there was a window. The pointer is only compared with null here, so it does
    // not matter whether the window outlives CloseDialog.
    return open;
}

void cltClient::SetDialogVisible(WindowId id, bool on)
{
    if (CDialogInterface* const open = GetDialog(id))
        on ? open->Show() : open->Hide();
}

void cltClient::ToggleExitDialog()
{
    const WindowId id = IsInGame() ? CFExitGameModeDlg::kId : kExitWindow;
    const CDialogInterface* const open = GetDialog(id);
    // Noted before anything is closed, since it decides what follows: a visible window is not
    // opened again, while a covered one is closed, fetched anew and shown. With none open, one is
    // opened.
    const bool isShown = open && open->IsVisible();
    if (open && open->IsMeantVisible()) // also one that lies below another with the whole screen
        CloseDialog(id);
    if (CDialogInterface* const dialog = isShown ? nullptr : GetOrOpenDialog(id))
        dialog->Show();
}

bool cltClient::DispatchItemDropToDialog(CDialogInterface* dialog, CDUIControl* control)
{
    if (!dialog || !dialog->IsVisible())
        return false;
    // True means that the drop was passed on, not that the window took the item.
    dialog->OnItemDropped(dialog, control);
    return true;
}

// --- Boxes and notices ---

bool cltClient::ShowMsgBox(const MsgBoxInfo& info) { return GetDUIManager().ShowMsgBox(info); }

CDialogInterface* cltClient::ShowNotifyMsg(const char16_t* title, const char16_t* text, uint8_t displayMode)
{
    auto* const notice = GetOrOpenDialog<CFNotifyMsgDlg>();
    if (!notice)
        return nullptr;
    // The auto-hide wish holds for one notice: the exchange reads and clears it. If no window
    // could be had, the return above leaves it set for the next notice.
    notice->SetDisplay(displayMode, std::exchange(notifyAutoHide, false));
    notice->ShowNotice(title, text);
    return notice;
}

int32_t cltClient::AddChatMessage(const char16_t* speaker, const char16_t* text, int32_t kind)
{
    auto* const chat = GetDialog<CFChatDlg>();
    if (!speaker || !text || !chat)
        return 0;
    chat->AddSystemLine(speaker, text, kind);
    return 1;
}

int32_t cltClient::AddChatLine(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t kind,
    int32_t senderKey, int32_t serverId, uint8_t special)
{
    constexpr int32_t leagueOfChampions = 30;
    if (!speaker || !text)
        return 0;
    // Kind 30 goes to the result window alone, and the answer is 0 even if the line was added
    // there. A 1 stands for a line in the chat window.
    if (kind == leagueOfChampions)
    {
        if (auto* const result = GetDialog<CFLOAResultDlg>())
            result->AddChatLine(speaker, charId, text, kind, senderKey, serverId, special);
        return 0;
    }
    auto* const chat = GetDialog<CFChatDlg>();
    if (!chat)
        return 0;
    chat->AddChat(speaker, charId, text, kind, senderKey, serverId, special);
    return 1;
}

int32_t cltClient::AddLetter(const cltLetterUnit* letter)
{
    uint8_t mark = 0;
    // The tests run from left to right, so a letter that is not listed never reaches the box. If
    // the box refuses it, neither window nor button changes.
    if (!letter || !letter->IsListed(mark) || !GetLetters().Add(*letter))
        return 0;
    if (auto* const window = FindOpenDialog<CFLetterDlg>()) // also below one that has the screen
        window->Refresh();
    if (auto* const menu = GetDialog<CFShortCutMenuDlg>())
        menu->SetMenuNotify(kLettersButton, true);
    return 1;
}

void cltClient::ReplaceFilteredWords(char16_t* text, int32_t capacity)
{
    // Works on emoticon tokens, whatever the method's name says, and hands over the caller's own
    // buffer with its capacity.
    GetDUIManager().GetResourceManager().ReplaceEmoticonTokens(text, capacity);
}

// --- Private chat ---

bool cltClient::SendSecretChat(const SecretChatRequest& request)
{
    // Gives back false so that a check can show its red line and leave in one statement.
    const auto refuse = [&](int32_t text)
    {
        GetTextMotion().SetLineforText(GetText_Notify(text), kLineRed);
        return false;
    };
    const cltPersonInfoChild* const self = FindOwnPerson();
    const PrivateChatMember& partner = request.partner;
    const std::u16string name(partner.name);
    // The surest sign available decides: the person, then the server, then the character id, and
    // the name only when nothing else is given. The server is tested before the character id, so
    // an id from another server is not compared with the player's own. Without an own person the
    // name matches nobody.
    const bool isSelf = partner.who                              ? IsOwnPerson(partner.who)
                        : IsOtherServer(partner.who.GetServer()) ? false
                        : partner.charId                         ? IsClientCharUnique(partner.charId)
                                                                 : self && name == self->GetName();
    if (isSelf && !IsGameMaster())
        return refuse(379);
    const PrivateChatManager& chats = GetPrivateChats();
    // Either the name on its server or the partner record is enough to refuse.
    if (chats.IsRejectedName(name.c_str(), partner.who.GetServer()) || chats.IsRejected(partner))
        return refuse(1293);
    return SendMsg(cltMsg(SecretChatRequest::kType, sizeof(request), &request));
}

bool cltClient::RequestSecretChat(CharId who, std::u16string_view name, int32_t server)
{
    SecretChatRequest request;
    request.partner.charId = who;
    request.partner.who = { server, {} };
    request.partner.name = name;
    // A zero id ends here with false, without a message on the screen.
    return who && SendSecretChat(request);
}

bool cltClient::RequestSecretChat(PersonId who, std::u16string_view name)
{
    return RequestSecretChat(FullPersonId(who), name);
}

bool cltClient::RequestSecretChat(const FullPersonId& who, std::u16string_view name)
{
    SecretChatRequest request;
    request.partner.who = who;
    request.partner.name = name;
    return who && SendSecretChat(request);
}

bool cltClient::RequestSecretChatByName(std::u16string_view name, std::u16string_view message)
{
    SecretChatRequest request;
    request.partner.name = name;
    request.text = message;
    // Tests the name as stored in the record, not the argument. This is the one request that
    // brings a text along.
    return !request.partner.name.empty() && SendSecretChat(request);
}

// --- Screen ---

void cltClient::SetFlashWindow(uint8_t on)
{
    if (window && !window->IsFullScreen())
        window->RequestAttention(on);
}

int32_t cltClient::GetAmountColor(int64_t amount, uint32_t* argb)
{
    const int32_t index = GetUIColors().Lookup(amount);
    // The index is returned in either case, so a caller can tell from 0 or less that argb was not
    // written.
    if (argb && index > 0) // an amount without a colour of its own leaves the caller's
        *argb = GetColorByIndex(index);
    return index;
}
