/*
 * Shows one post in a window that reads, writes or changes, depending on the mode given to Open.
 * Open sets captions, visibility and the read-only state, and DoFirst and DoSecond look at the
 * same mode to decide what their buttons do. Posting and deleting go through a question first; the
 * request is sent and the window closed from the answer. OnCreate starts with an empty new post,
 * which a later Open replaces.
 */
#include "dialogs/community/CFFreeBoardViewDlg.h"

#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/PostText.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/cltLimitManager.h"
#include "game/community/cltPostOfficeStore.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFFreeBoardViewDlg::Layout() const
{
    using D = CFFreeBoardViewDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3565, u"statictext_title"),
        Unnamed<CDUIStatic>(3566, u"statictext_text"),
        Bind<&D::writer>(3567, u"statictext_name"),
        Bind<&D::words>(3568, u"editbox_contents"),
        Bind<&D::asMaster>(3569, u"button_master", Click<&D::AskToRemove>),
        Bind<&D::first>(3570, u"button_action1", Click<&D::DoFirst>),
        Bind<&D::second>(3571, u"button_action2", Click<&D::DoSecond>),
        Bind<&D::chat>(3572, u"button_chat", Click<&D::Whisper>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FreeBoard/DLG_FreeBoardView.ddf", .dialog = u"dialog_FreeBoardView", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFFreeBoardViewDlg, CFFreeBoardViewDlg::kId, SwitchedBy{ LIMIT_FREEBOARD });

void CFFreeBoardViewDlg::Open(Mode newMode, const BoardPost& newPost)
{
    // Indexed by mode, so the rows have to stay in the order kReads, kWrites, kChanges.
    static constexpr TextId captions[][2] = { { InterfaceText(128), MessageBoxText(128) },
        { InterfaceText(75), InterfaceText(24) }, { InterfaceText(76), InterfaceText(3) } };
    mode = newMode;
    // A copy, so that a new page on the board cannot change the post in this window.
    post = newPost;
    const cltPersonInfoChild* const self = FindOwnPerson();
    writer->SetText(mode == kReads ? std::u16string(post.writer) : self ? self->GetName() : u"");
    words->SetMode(CDUIEditBox::kMultiLine, true);
    words->SetMode(CDUIEditBox::kReadOnly, mode == kReads);
    // Only somebody else's text is filtered; his own comes as it is, since it is the text he goes
    // on editing.
    words->SetText(mode == kReads ? WithoutBadWords(std::u16string(post.text)) : std::u16string(post.text));
    first->SetText(captions[mode][0].Get());
    second->SetText(captions[mode][1].Get());
    chat->SetVisible(mode == kReads);
    asMaster->SetVisible(mode == kReads && IsGameMaster(FindOwnChar()));
    SetVisible(true);
}

// The cast gives both branches the type void, as the conditional operator needs.
void CFFreeBoardViewDlg::DoFirst() { mode == kReads ? void(ShowDialog<CFFreeBoardDlg>()) : AskToPost(); }

void CFFreeBoardViewDlg::DoSecond()
{
    if (mode == kWrites)
        return CloseDialog();
    if (mode == kChanges)
        return AskToDelete(false);
    // Only kReads gets here: the button opens a letter to the writer of the post.
    if (auto* const office = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
    {
        office->Show();
        office->OpenForName(std::u16string(post.writer).c_str(), kHomeNotTold);
    }
}

void CFFreeBoardViewDlg::Whisper() { pclClient->RequestSecretChat(post.personId, std::u16string(post.writer).c_str()); }

void CFFreeBoardViewDlg::AskToPost()
{
    static constexpr int32_t longEnough = 10;
    if (!CFFreeBoardDlg::MayWrite(MessageBoxText(26)))
        return;
    // The text is copied when the question is put. A refused text leaves the window open, since
    // CloseDialog comes after the check.
    Ask(InterfaceText(75), MessageBoxText(mode == kChanges ? 28 : 27),
        [this, typed = std::u16string(words->GetText())]
        {
            if (typed.size() <= longEnough)
                return ShowNotice(MessageBoxText(19), MessageBoxText(20).WithValues(longEnough));
            BoardPostRequest request;
            request.text = typed;
            Send(request);
            CloseDialog();
        });
}

void CFFreeBoardViewDlg::AskToDelete(bool byGameMaster)
{
    // The request is filled before the question, so it concerns the post shown at that moment.
    Ask(InterfaceText(3), MessageBoxText(29),
        [this, request = BoardDeleteRequest{ .personId = post.personId, .byGameMaster = byGameMaster }]
        {
            Send(request);
            CloseDialog();
        });
}
