/*
 * Lets the player write a note about one friend. SetTarget remembers the friend's key, prepares
 * the box and fills in the note held in the friend list; Save sends key and new text together and
 * closes the window. SetTarget has to come first, since Save takes the key from it.
 */
#include "dialogs/community/CFFriendMemoDlg.h"

#include "game/cltClient.h"
#include "game/community/NFriendList_Client.h"
#include "net/records/Friends.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFriendMemoDlg::Layout() const
{
    using D = CFFriendMemoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12780, u"statictext_title"),
        Unnamed<CDUIStatic>(12781, u"statictext_notice"),
        Bind<&D::memo>(12782, u"editbox_memo"),
        Unnamed<CDUIButton>(12783, u"button_register", Click<&D::Save>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Friend/DLG_FriendMemo.ddf",
        .dialog = u"dialog_friendmemo",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFriendMemoDlg, CFFriendMemoDlg::kId);

void CFFriendMemoDlg::SetTarget(const FullPersonId& newFriend)
{
    constexpr int32_t longest = 63;
    about = newFriend;
    // Length and single line are settled before the known note goes into the box.
    memo->SetMaxLength(longest);
    memo->SetMode(CDUIEditBox::kNoLineBreak, true);
    if (const FriendRecord* const known = pclClient->GetFriendList().FindByKey(about))
        memo->SetText(known->text);
}

void CFFriendMemoDlg::Save()
{
    FriendMemo request{ .key = about };
    // The note in the friend list is not changed here; only the request carries the new text.
    request.memo = std::u16string_view(memo->GetText());
    Send(request);
    CloseDialog();
}
