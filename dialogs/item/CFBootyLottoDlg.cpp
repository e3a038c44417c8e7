/*
 * Presents the outcome of a stake as a name, two numbers and an icon. SetLottoItem merely stores
 * the item and its count; SetLottoBonus then fills the controls from them and plays the sound. The
 * item therefore has to be set before the bonus, or the window shows the previous one.
 */
#include "dialogs/item/CFBootyLottoDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFBootyLottoDlg::Layout() const
{
    using D = CFBootyLottoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10709, u"imagestatic_bg_1", kNoMouse),
        Unnamed<CDUIImageStatic>(10710, u"imagestatic_bg_2", kNoMouse),
        Unnamed<CDUIStatic>(10711, u"statictext_title", DT_CENTER, kNoMouse),
        Bind<&D::name>(10712, u"statictext_itemname", DT_CENTER, kNoMouse),
        Bind<&D::baseText>(10713, u"statictext_num_1", DT_CENTER, kNoMouse),
        Bind<&D::bonusText>(10714, u"statictext_num_2", DT_CENTER, kNoMouse),
        Unnamed<CDUIButton>(10715, u"button_lotto", Click<&D::Leave>),
        Bind<&D::icon>(10716, u"listview_item"),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FBootyDlg/DLG_booty_lotto.ddf",
        .dialog = u"dialog_booty_lotto",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFBootyLottoDlg, CFBootyLottoDlg::kId);

void CFBootyLottoDlg::SetLottoItem(int32_t newUnique, int32_t newCount)
{
    unique = newUnique;
    count = newCount;
}

void CFBootyLottoDlg::SetLottoBonus(int32_t newBonus)
{
    constexpr int16_t kWon = 246;
    constexpr int32_t kPlainGrade = 5;
    bonus = newBonus;
    const std::u16string& itemName = ItemName({ unique });
    icon->RemoveAllItems();
    // The icon carries the sum while the texts keep the parts: a count of 3 and a bonus of 2 give
    // an icon of 5 beside 3 and 2.
    if (!itemName.empty())
        SetItemKindInfoToListView(icon, { unique }, kPlainGrade, count + bonus);
    // For an item without a name both numbers stay blank, as the icon does.
    const auto number = [&](int32_t value)
    { return itemName.empty() ? u"" : Words(u"#number#").With(u"$number", value); };
    name->SetText(itemName);
    baseText->SetText(number(count));
    bonusText->SetText(number(bonus));
    pclClient->QueueEffectSound(kWon);
}

void CFBootyLottoDlg::Leave()
{
    // Both the lotto button and the close button end here; the window is closed as well as hidden.
    Hide();
    CloseDialog();
}
