/*
 * Lets two sides speak in turn, each in its own box. SetDuration and SetText prepare a side and
 * Start names the one to begin; Action, run each frame, shows that side's line and hands the turn
 * to the other if it is prepared.
 */
#include "dialogs/community/CFTalkBox.h"

#include "game/cltClient.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFTalkBox::Layout() const
{
    using D = CFTalkBox;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2468, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(2469, u"statictext_subtitle", DT_LEFT),
        Bind<&D::left>(2470, u"editbox_lefttalk", DT_WORDBREAK, kHidden),
        Bind<&D::right>(2471, u"editbox_righttalk", DT_WORDBREAK, kHidden),
        On<&D::EndTalk>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TalkBox/DLG_TalkBox.ddf",
        .dialog = u"dialog_TalkBox",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::Talk,
    };
    return layout;
}
REGISTER_DIALOG(CFTalkBox, CFTalkBox::kId);

void CFTalkBox::OnCreate()
{
    for (CDUIEditBox* const box : { left, right })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
}

void CFTalkBox::SetDuration(int32_t side, int32_t milliseconds)
{
    // Action shows a side's line only when this mark is set.
    if ((side == 0 || side == 1) && milliseconds > 0)
        sides[side].waits = true;
}

void CFTalkBox::SetText(int32_t side, const char16_t* text)
{
    if ((side == 0 || side == 1) && text)
        sides[side].line = text;
}

void CFTalkBox::Start(int32_t side)
{
    // Ignored while a turn is pending, so a second Start cannot cut in.
    if ((side == 0 || side == 1) && current < 0)
        current = side;
}

void CFTalkBox::Action()
{
    if (current < 0)
        return;
    CDUIEditBox* const boxes[] = { left, right };
    Side& speaks = sides[current];
    const int32_t other = 1 - current;
    // A turn without a prepared line empties that side's box and leaves the turn to nobody.
    if (!speaks.waits)
    {
        boxes[current]->ClearText();
        current = -1;
        return;
    }
    boxes[current]->SetVisible(true);
    boxes[other]->SetVisible(false);
    boxes[other]->ClearText();
    boxes[current]->SetText(speaks.line);
    // Cleared once the box has its text, so that a line is shown once. With both sides prepared
    // and Start(0), the first Action shows the left and sets current to 1; the second shows the
    // right and, as side 0 is empty now, sets -1.
    speaks = {};
    current = sides[other].waits ? other : -1;
}

void CFTalkBox::Hide()
{
    left->SetVisible(false);
    right->SetVisible(false);
    CDialogInterface::Hide();
}

void CFTalkBox::EndTalk()
{
    // Hide alone leaves the NPC talk mode as it is; the close button ends that, too.
    Hide();
    pclClient->GetScreenEffect().SetNpcTalkMode(false);
}
