/*
 * Asks how many stones of one picked stack to repair or combine, and sends the order. Open sets
 * the mode, the stack and its count; the typed number is held to that count on each change.
 * SendOrder, from the button or the Enter key, checks the stack and the number before it sends.
 * The mode decides the texts, the sound, the message and the rule that TakesCount applies.
 */
#include "dialogs/item/CFKZStoneRepairAndCombineDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFKZStoneRepairAndCombineDlg::Layout() const
{
    using D = CFKZStoneRepairAndCombineDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(1247, u"statictext_title", DT_LEFT),
        Bind<&D::icon>(1248, u"listview_item"),
        Bind<&D::name>(1249, u"statictext_itemname"),
        Bind<&D::total>(1250, u"statictext_totalitemnum", kLineLeft),
        Unnamed<CDUIStatic>(1251, u"statictext_label1"),
        Unnamed<CDUIStatic>(1252, u"statictext_label2"),
        Bind<&D::modeName>(1253, u"statictext_mode"),
        Bind<&D::count>(
            1254, u"imeedit_actionitemnum", kLineLeft, kDigits, Enter<&D::SendOrder>, Change<&D::LimitToStack>),
        Unnamed<CDUIButton>(1255, u"button_ok", Click<&D::SendOrder>),
        Unnamed<CDUIButton>(1256, u"button_cancel", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(1257, u"button_HELP", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/Data/KZStoneRepairAndCombine/DLG_KZStoneRepairAndCombineDlg.ddf",
        .dialog = u"dialog_kzstonerepairandcombine",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFKZStoneRepairAndCombineDlg, CFKZStoneRepairAndCombineDlg::kId);

void CFKZStoneRepairAndCombineDlg::ShowHelp() { ShowGameHelper(156); }

void CFKZStoneRepairAndCombineDlg::Open(Mode newMode, const PickedItem& stones)
{
    const cltItem* const stack = stones.Find();
    mode = newMode;
    for (CDUIStatic* const each : { title, modeName })
        each->SetText(InterfaceText(mode == kRepair ? 4096 : 4097).Get());
    if (stack)
    {
        picked = stones;
        max = stack->count;
        name->SetText(ItemName(*stack));
        total->SetText(Format(u"%d", max));
        SetItemKindInfoToListView(icon, *stack, stack->grade, stack->count);
        // Has to follow the new max, which is the limit it applies.
        LimitToStack(); // what was typed for another one
    }
    Show();
    RequestFocus(count);
}

void CFKZStoneRepairAndCombineDlg::LimitToStack() { LimitNumber(count, max); }

// Tells whether the typed number can be ordered as it stands. If not, it writes a fitting one into
// the box and returns false, so the player sees the change and has to confirm again.
bool CFKZStoneRepairAndCombineDlg::TakesCount()
{
    constexpr int32_t atOnce = 1000, ten = 10;
    const int32_t wanted = GetControlNumber(count);
    // Repair takes at most 1000 at once, so 1500 becomes 1000. Combining rounds down to full tens,
    // so 37 becomes 30; a number below ten is left as it is.
    const int32_t taken = mode == kRepair ? std::min(wanted, atOnce) : wanted < ten ? wanted : wanted - wanted % ten;
    if (taken == wanted)
        return true;
    SetEditNumber(count, taken);
    if (mode == kCombine)
        Tell(NotifyText(1780));
    return false;
}

void CFKZStoneRepairAndCombineDlg::SendOrder()
{
    constexpr int16_t repairSound = 80, combineSound = 81;
    const int32_t wanted = GetControlNumber(count);
    // The stack can leave its place while the window is open, so it is checked when the order is
    // sent.
    if (!picked.IsThere())
    {
        Tell(texts::StonesGone);
        return CloseDialog();
    }
    // Both refusals leave the window open for another number. wanted is still right afterwards,
    // since TakesCount returns true only when it did not rewrite the box.
    if (wanted < 1 || !TakesCount())
        return;
    pclClient->QueueEffectSound(mode == kRepair ? repairSound : combineSound);
    Send(mode == kRepair ? GAMEMSG_REQUEST_KZSTONEREPIAR : GAMEMSG_REQUEST_KZSTONECOMBINE,
        StoneOrder{ .slot = picked.Take(wanted), .count = wanted });
    CloseDialog();
}
