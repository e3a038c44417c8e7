/*
 * Shows whom the player has rejected in private chat and lets him add or remove names. The list
 * itself is kept by PrivateChatManager: OnCreate empties it there and requests it, and FillList
 * turns what is there into rows. Add and Remove only send a request through RequestChange and
 * leave the rows alone, so a change becomes visible when FillList runs again.
 */
#include "dialogs/community/CFPrivateChatRejectDlg.h"

#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/community/TypedOther.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/HomeServers.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltServerList.h"
#include "net/records/PrivateChat.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

const DialogLayout& CFPrivateChatRejectDlg::Layout() const
{
    using D = CFPrivateChatRejectDlg;
    static constexpr ListColumn columns[] = { { 110, kLineLeft, texts::Name }, { 50, kLineLeft, texts::Where } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(1998, u"imagestatic_backimage", kNoMouse),
        Unnamed<CDUIButton>(1992, u"button_Cancel", Click<&D::Remove>),
        Unnamed<CDUIButton>(1993, u"button_help", Click<&D::Help>),
        Bind<&D::list>(1994, u"listbox_PrivateChatRejectList", Columns(columns)),
        Unnamed<CDUIStatic>(1995, u"statictext_title", kNoMouse),
        Bind<&D::add>(1996, u"button_accept", Click<&D::Add>),
        Bind<&D::name>(1997, u"editbox_charname", Enter<&D::Add>),
        Unnamed<CDUIButton>(1999, u"button_close", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChatReject.ddf",
        .dialog = u"dialog_PrivateChatReject",
        .controls = controls,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFPrivateChatRejectDlg, CFPrivateChatRejectDlg::kId);

void CFPrivateChatRejectDlg::OnCreate()
{
    SetPosition(450, 200);
    list->SetTextColor(0xFFD7B0EC);
    // A typed name says nothing about the server, so the button is off where several servers take
    // part.
    add->SetEnabled(!pclClient->HasServerAttribute(kServerSeveralServers));
    PrivateChatManager& chats = pclClient->GetPrivateChats();
    // Emptied before the request, so that entries from an earlier opening do not mix with the new
    // ones.
    chats.ClearRejects();
    chats.RequestRejectList();
    FillList();
}

void CFPrivateChatRejectDlg::FillList()
{
    constexpr Color there = 0xFFFFFFFF, away = 0xFF777777;
    const ListRefill refill(*list);
    for (const PrivateChatManager::Reject& reject : pclClient->GetPrivateChats().GetRejects())
    {
        // An id below 1 belongs to no person and gets no row.
        if (reject.personId.value < 1)
            continue;
        CDUIListBoxItem row;
        // Server and number are joined into one value, because the number alone does not tell
        // people of different servers apart.
        row.SetColumnTextAndValue(0, reject.name, FullPersonId{ reject.server, reject.personId }.ToValue());
        WorldRecord server;
        // The server is named if several take part or if he is from another one. Being offline
        // goes first: such a row says "off" wherever he is from. Somebody online on the player's
        // own server, with no others taking part, has an empty second column.
        const bool isFar = pclClient->HasServerAttribute(kServerSeveralServers) || IsOtherServer(reject.server);
        if (!reject.online)
            row.SetColumnText(1, u"off");
        else if (isFar && pclClient->GetServerList().FindServer(reject.server, server))
            row.SetColumnText(1, server.name);
        row.SetColor(reject.online ? there : away);
        list->AddItem(row);
    }
}

// Serves both directions. With the default id of -1 the name alone says who is meant, as when the
// player typed it; the pop-up menu knows the number and passes it.
void CFPrivateChatRejectDlg::RequestChange(const char16_t* name, bool remove, PersonId personId)
{
    RejectQuestion question{ .remove = remove, .personId = personId };
    question.name = name;
    Send(question);
}

void CFPrivateChatRejectDlg::Add()
{
    constexpr size_t longest = 23;
    const std::u16string wanted = TypedOther(*name, NotifyText(1040));
    // An empty result means there is nobody to add. A name of 23 characters still passes, one of
    // 24 is dropped.
    if (wanted.empty() || wanted.size() > longest)
        return;
    // The callback holds its own copy of the name, so editing the box before answering changes
    // nothing.
    Ask(MessageBoxText(1170), MessageBoxText(1169).With(u"charname", wanted.c_str()).c_str(),
        [wanted] { RequestChange(wanted.c_str(), false); });
}

// Takes the name from the selected row and sends it without asking first; with no row selected
// nothing happens.
void CFPrivateChatRejectDlg::Remove()
{
    if (const CDUIListBoxItem* const row = list->GetSelectedItem())
        RequestChange(row->columns[0].text.c_str(), true);
}

void CFPrivateChatRejectDlg::Help()
{
    constexpr int32_t topic = 402;
    ShowGameHelper(topic);
}
