/*
 * Asks how many of a stack to move and sends the prepared move with that number. SetItem stores
 * the move, the message type and the picked stack, and Show opens the window with the focus in the
 * count box. Confirm, from the button or the Enter key, writes the number into the stored move and
 * sends it. SetItem has to come first, since both the limit and the message come from what it
 * stored.
 */
#include "dialogs/item/CFItemNum.h"

#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFItemNum::Layout() const
{
    using D = CFItemNum;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2399, u"statictext_title", DT_LEFT),
        Bind<&D::name>(2400, u"statictext_itemname"),
        Unnamed<CDUIStatic>(2401, u"statictext_fromitemnum"),
        Unnamed<CDUIStatic>(2402, u"statictext_toitemnum"),
        Unnamed<CDUIButton>(2403, u"button_move", Click<&D::Confirm>),
        Unnamed<CDUIButton>(2404, u"button_cancel", Click<&D::Hide>),
        Bind<&D::count>(2405, u"editbox_itemnum", kLineLeft, kDigits, Enter<&D::Confirm>, Change<&D::LimitCount>),
        Bind<&D::max>(2406, u"statictext_maxitemnum", kLineLeft),
        Bind<&D::icon>(2407, u"listview_item"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemNum/DLG_ItemNum.ddf",
        .dialog = u"dialog_itemnum",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemNum, CFItemNum::kId);

void CFItemNum::SetItem(const ItemMoveInfo& newMove, uint16_t messageType, const PickedItem& newStack)
{
    move = newMove;
    stack = newStack;
    type = messageType;
    max->SetText(Format(u"%d", move.count));
    // A number typed for an earlier stack must not stay as the answer for this one.
    count->ClearText();
    const ItemKind kind{ move.unique, move.variant };
    if (const std::u16string& known = ItemName(kind); !known.empty())
        name->SetText(known);
    SetItemKindInfoToListView(icon, kind, cltItem::kPlainGrade, move.count);
}

void CFItemNum::Show()
{
    SetVisible(true);
    RequestFocus(count);
}

void CFItemNum::Hide()
{
    max->SetText(u"");
    count->ClearText();
    SetVisible(false);
}

void CFItemNum::LimitCount() { LimitNumber(count, move.count); }

void CFItemNum::Confirm()
{
    constexpr TextId notThereAnyMore = NotifyText(3101);
    // Checked at the moment of sending, because the bag can change while the window is open;
    // nothing is sent then.
    if (!stack.IsInPlace()) // the bag was sorted, and another thing lies there
    {
        Tell(stack.GetName() + u": " + notThereAnyMore.Get());
        return Hide();
    }
    const int64_t wanted = LimitNumber(count, move.count);
    // From here move.count is the chosen number and no longer the limit, so SetItem must run again
    // before the window asks anew.
    move.count = int16_t(wanted);
    Send(type, move);
    NoteOwnDoing(12);
    Hide();
}
