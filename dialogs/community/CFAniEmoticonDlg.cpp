/*
 * Shows a paged table of animated emoticons and hands the code of the clicked one to whichever
 * dialog last registered as receiver. Toggle opens the table and sets that receiver; Fill loads a
 * page into the cells, and Pick looks the code up again by page and cell. The receiver is a static
 * pointer that is not owned, so the interface's destructor withdraws it through ForgetReceiver.
 */
#include "dialogs/community/CFAniEmoticonDlg.h"

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

static constexpr int32_t kAnimated = 1; // the list of those that move

const DialogLayout& CFAniEmoticonDlg::Layout() const
{
    using D = CFAniEmoticonDlg;
    // The table and the layout are static because Layout returns a reference that must outlive the
    // call.
    static constexpr ControlBinding controls[] = {
        Bind<&D::previous>(12249, u"button_AniEmoticon_Prev", Click<&D::Back>),
        Bind<&D::next>(12250, u"button_AniEmoticon_Next", Click<&D::Forward>),
        Bind<&D::pageText>(12251, u"statictext_AniEom_PageNum", kLineCentre),
        Unnamed<CDUIStatic>(12252, u"statictext_AniEmoticon_Title", kNoMouse),
        Unnamed<CDUIImageStatic>(12253, u"imagestatic_child", kNoMouse),
        Bind<&D::pictures>(12254, u"colorstatic_AniEmoticon_%02d", From(0),
            When<EVENT_DUI_COLORSTATOC_LBUTTONUP, &D::Pick>, When<EVENT_DUI_COLORSTATOC_MOUSEOVER, &D::Highlight>),
        Bind<&D::names>(12276, u"statictext_AniEmoticonName_%02d", From(0), kNoMouse),
        Bind<&D::marks>(12298, u"imagestatic_AniEmoSelect_%02d", From(0), kHidden | kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AniEmoticonDlg/DLG_AniEmoticon.ddf",
        .dialog = u"dialog_AniEmoticon",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFAniEmoticonDlg, CFAniEmoticonDlg::kId);

void CFAniEmoticonDlg::OnCreate() { Fill(); }

void CFAniEmoticonDlg::Toggle(CDialogInterface& asking, CDialogEmoticonInputInterface& newReceiver)
{
    // If this closes an open table, the click was meant to close it, so nothing else happens.
    if (pclClient->CloseDialog(kId))
        return;
    if (auto* const table = pclClient->GetOrOpenDialog<CFAniEmoticonDlg>())
    {
        table->SetReceiver(&newReceiver);
        table->SetPosition(asking.GetX() - table->GetWidth(), asking.GetY());
        table->KeepOnScreen();
        table->Show();
    }
}

void CDialogEmoticonInputInterface::Append(CDUIEditBox& text, const char16_t* code)
{
    // With a limit of 98 and 95 characters present, a code of four is refused, since 99 would not
    // fit.
    if (text.GetLength() + int32_t(std::u16string_view(code).size()) <= text.GetMaxLength())
        text.InsertText(code, true);
}

// Without this the static receiver would point to a destroyed dialog, and the next Pick would call
// into it.
CDialogEmoticonInputInterface::~CDialogEmoticonInputInterface() { CFAniEmoticonDlg::ForgetReceiver(this); }

void CFAniEmoticonDlg::ForgetReceiver(const CDialogEmoticonInputInterface* gone)
{
    // Another dialog may have taken over the table since, and its choice must survive.
    if (receiver != gone)
        return;
    receiver = nullptr;
    pclClient->CloseDialog(kId);
}

// Whatever else happens here, no emoticon is under the mouse any more.
bool CFAniEmoticonDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    if (event != EVENT_DUI_COLORSTATOC_MOUSEOVER)
        Highlight(-1);
    return CDialogInterface::OnEvent(event, controlId, control);
}

void CFAniEmoticonDlg::Turn(int32_t pages)
{
    if (page + pages < 0 || page + pages >= kPages)
        return;
    page += pages;
    Fill();
}

// The newest come first.
static int32_t EmoticonNumber(int32_t page, int32_t entry)
{
    // Page 0 runs from number 24 down to 4, and page 1 starts at 3. Its fifth cell would be -1, so
    // callers must cope with a lookup that finds nothing.
    return CFAniEmoticonDlg::kEntries - 1 - page * CFAniEmoticonDlg::kPageEntries - entry;
}

void CFAniEmoticonDlg::Fill()
{
    for (int32_t i = 0; i < kPageEntries; i++)
    {
        const Emoticon* const emoticon =
            GetResourceManager()->GetEmoticonText(kAnimated, EmoticonNumber(page, i), nullptr, 0);
        // Unused cells are blanked explicitly; otherwise the last page would keep texts from the
        // page before.
        pictures[i]->SetText(emoticon ? emoticon->code : std::u16string());
        names[i]->SetText(emoticon ? emoticon->description : std::u16string());
    }
    pageText->SetText(Format(u"%2d / %2d", page + 1, kPages));
    previous->SetEnabled(page > 0);
    next->SetEnabled(page < kPages - 1);
    // The mark belonged to a cell of the former page, so it goes with it.
    Highlight(-1);
}

void CFAniEmoticonDlg::Highlight(int32_t entry)
{
    // A cell without a name is not marked, and -1 matches no cell, which hides all marks.
    for (int32_t i = 0; i < kPageEntries; i++)
        marks[i]->SetVisible(i == entry && *names[i]->GetText());
}

void CFAniEmoticonDlg::Pick(int32_t entry)
{
    char16_t code[16] = {};
    // The size passed is 16 characters, not bytes. Without a receiver, or when the lookup fails,
    // the click has no effect.
    if (receiver &&
        GetResourceManager()->GetEmoticonText(kAnimated, EmoticonNumber(page, entry), code, int32_t(std::size(code))))
        receiver->InsertEmoticon(code);
}
