/*
 * A message box that asks about an item and shows its picture, name and count. Open takes the
 * question over through Begin, shows the window, then fills buttons, title, text and item from the
 * stored copy, hiding what the question leaves empty. The buttons send the answer back through
 * QuestionBox.
 */
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CMsgBox_ItemViewDlg::Layout() const
{
    using D = CMsgBox_ItemViewDlg;
    // Yes and No are only the first captions; Open sets those that the question asks for.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(20, u"statictext_title", DT_CENTER | DT_VCENTER),
        Bind<&D::ok>(21, u"button_OK", texts::Yes, kLineCentre, Click<&D::Ok>),
        Bind<&D::cancel>(22, u"button_Cancel", texts::No, kLineCentre, Click<&D::Cancel>),
        Bind<&D::picture>(23, u"imagestatic_ViewItem"),
        Bind<&D::itemName>(24, u"colorstatic_GetItemName"),
        Bind<&D::message>(25, u"colorstatic_Msg"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MsgBoxDlg/DLG_MsgBox_ItemViewDlg.ddf",
        .dialog = u"dialog_MsgBox_ItemView",
        .controls = controls,
        .reopen = Reopen::Closes,
    };
    return layout;
}
REGISTER_DIALOG(CMsgBox_ItemViewDlg, CMsgBox_ItemViewDlg::kId);

void CMsgBox_ItemViewDlg::OnCreate()
{
    SetPosition(480, 150);
    // The close button may be absent. Its texture strip is 84 by 21, four squares of 21 in a row.
    if (CDUIButton* const close = GetTitleButton(kCloseButton))
    {
        close->SetTexture(u"DUI/Common/new_close_button_21x21.tga");
        close->SetTextureRect({ 0, 0, 84, 21 });
    }
}

void CMsgBox_ItemViewDlg::Open(const MsgBoxQuestion& newQuestion)
{
    constexpr int16_t openSound = 34;
    // Has to come first: everything below, ShowItem too, reads the stored question, not the
    // parameter.
    Begin(newQuestion);
    const MsgBoxInfo& info = question.info;
    Show();
    Activate(true);
    SetMsgBoxButtons(info.buttons, *ok, *cancel);
    title->SetText(info.title);
    title->SetVisible(!info.title.empty());
    message->SetText(info.text);
    message->SetVisible(!info.text.empty());
    ShowItem();
    // The OK button gets the keyboard, whichever captions were chosen.
    TakeKeyboard(*ok);
    pclClient->QueueEffectSound(openSound);
}

void CMsgBox_ItemViewDlg::ShowItem()
{
    const MsgBoxInfo& info = question.info;
    const std::u16string& name = ItemName({ info.itemKind });
    // A kind without a name shows neither picture nor name, and its icon is not even asked for.
    // With a name, the picture still stays hidden if SetItemIcon fails.
    picture->SetVisible(!name.empty() && SetItemIcon(picture, { info.itemKind }));
    itemName->SetVisible(!name.empty());
    if (!name.empty())
        itemName->SetText(Format(u"%s x %d", name, info.itemCount), DT_CENTER | DT_VCENTER);
}
