/*
 * Takes a short text from the player and sends it as a speaker message. It opens with an
 * introduction and a locked text box; Begin swaps the introduction for the writing buttons and
 * unlocks the box. SendText then chooses one of two requests, depending on whether an item is set,
 * and closes the dialog.
 */
#include "dialogs/community/CFSpeakerAddDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"

// In characters; it must stay below the 51 that the text field in SendText holds.
static constexpr size_t kLongest = 49;

const DialogLayout& CFSpeakerAddDlg::Layout() const
{
    using D = CFSpeakerAddDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11077, u"statictext_title", kNoMouse),
        Unnamed<CDUIStatic>(11078, u"statictext_info", kNoMouse),
        Unnamed<CDUIStatic>(11079, u"statictext_length", kNoMouse),
        Bind<&D::introduction>(11080, u"colorstatic_note"),
        Bind<&D::note>(11081, u"imeedit_note"),
        Bind<&D::begin>(11082, u"button_start", Click<&D::Begin>),
        Bind<&D::send>(11083, u"button_add", Click<&D::SendText>),
        Bind<&D::cancel>(11084, u"button_cancel", Click<&D::CloseDialog>),
        Bind<&D::emoticons>(11086, u"button_AniEmoticon", Click<&D::ToggleEmoticons>),
        Unnamed<CDUIButton>(11085, u"button_help", kAnyName, Click<&D::ShowHelp>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FSpeakerDlg/DLG_SpeakerADDDlg.ddf",
        .dialog = u"dialog_SpekerAdd",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFSpeakerAddDlg, CFSpeakerAddDlg::kId);

void CFSpeakerAddDlg::OnCreate()
{
    // The text may run over two lines on the screen, but the player cannot put in line breaks.
    note->SetMode(CDUIEditBox::kMultiLine | CDUIEditBox::kNoLineBreak, true);
    note->SetMaxLength(int32_t(kLongest));
    note->SetMaxLines(2);
    ShowParts(false);
}

// Switches between the two stages. The text box is visible in both and merely read-only in the
// first.
void CFSpeakerAddDlg::ShowParts(bool isWriting)
{
    introduction->SetVisible(!isWriting);
    begin->SetVisible(!isWriting);
    for (CDUIButton* const button : { send, cancel, emoticons })
        button->SetVisible(isWriting);
    note->SetMode(CDUIEditBox::kReadOnly, !isWriting);
}

void CFSpeakerAddDlg::Begin()
{
    ShowParts(true);
    // Comes after ShowParts, when the box accepts typing.
    RequestFocus(note);
}

void CFSpeakerAddDlg::SendText()
{
    // The text is 51 characters of 2 bytes, 102 in all. The ordinary request adds 2 unused bytes,
    // which bring the item to offset 104, a multiple of 4, and then its 4 bytes, 108 in all. The
    // server's layout depends on these sizes, so the assertion guards them.
    struct Premium
    {
        TextField<51> text;
    };
    struct Ordinary : Premium
    {
        uint8_t unused[2] = {};
        int32_t item = 0;
    };
    static_assert(sizeof(Premium) == 102 && sizeof(Ordinary) == 108);
    Ordinary words;
    words.text = std::u16string_view(note->GetText());
    words.item = item;
    // An item other than 0 goes along in the longer request. With 0 the cast narrows the record to
    // its Premium part, so the unused bytes and the item are not sent.
    if (item)
        Send(GAMEMSG_REQUEST_SPEAKERADD, words);
    else
        Send(GAMEMSG_REQUEST_PREMIUM_SPEAKERADD, static_cast<const Premium&>(words));
    CloseDialog();
}

void CFSpeakerAddDlg::InsertEmoticon(const char16_t* code) { Append(*note, code); }

void CFSpeakerAddDlg::ShowHelp() { ShowGameHelper(157); }

void CFSpeakerAddDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }
