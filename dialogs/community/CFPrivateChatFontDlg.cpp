/*
 * Lets the player pick the writing colour from ten buttons. The parent window keeps the colour, so
 * Show reads it from there to mark the right button, and Choose writes the new one back, moves the
 * mark and hides the window.
 */
#include "dialogs/community/CFPrivateChatFontDlg.h"

#include "ui/CDUIButton.h"

// Turns a button's position into a palette index: button 2 stands for colour 18. Mark uses the
// same position for this table and for the buttons, so both need the same length and order.
static constexpr int32_t kColours[] = { 2, 3, 18, 9, 17, 13, 12, 19, 6, 10 }; // of the buttons

const DialogLayout& CFPrivateChatFontDlg::Layout() const
{
    using D = CFPrivateChatFontDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::colours>(2017, u"button_fontcolor%d", From(0), kLocksBelow, Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChatFontColor.ddf",
        .dialog = u"dialog_privatechatfontcolor",
        .controls = controls,
        .hidden = true };
    return layout;
}

// Casting to a reference throws std::bad_cast if the parent is no ChatColourOwner.
ChatColourOwner& CFPrivateChatFontDlg::Writer() const { return dynamic_cast<ChatColourOwner&>(*GetParent()); }

void CFPrivateChatFontDlg::Show()
{
    Mark(Writer().GetColour());
    CDialogInterface::Show();
}

// A colour that is not in the table leaves all buttons plain.
void CFPrivateChatFontDlg::Mark(int32_t colour)
{
    constexpr Rect plain{ 0, 0, 76, 11 }, marked{ 0, 11, 76, 22 };
    for (size_t i = 0; i < std::size(kColours); i++)
        colours[i]->SetTextureRect(kColours[i] == colour ? marked : plain);
}

void CFPrivateChatFontDlg::Choose(int32_t button)
{
    Writer().SetColour(kColours[button]);
    Mark(kColours[button]);
    Hide();
}
