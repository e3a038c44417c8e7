/*
 * Shows the picked items in a row under a question and registers them for the gauge when the
 * player accepts. SetItems is the way in: it copies the entries, spreads the icons, chooses the
 * text and shows the window, which starts hidden. Accept makes a PickedItem of each copy and sends
 * them if they are all still there; either way the window closes.
 */
#include "dialogs/item/FItemSynthesizeConfirm.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/PickedItem.h"
#include "game/item/cltItemRotationInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <iterator>

const DialogLayout& FItemSynthesizeConfirm::Layout() const
{
    using D = FItemSynthesizeConfirm;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(10, u"imagestatic_item%d", From(0), kNoMouse),
        Bind<&D::icons>(15, u"listview_item%d", From(0)),
        Unnamed<CDUIButton>(20, u"button_Ok", Click<&D::Accept>),
        CloseButton(u"button_Cancle"),
        Bind<&D::text>(22, u"colorstatic_ItemName"),
        Bind<&D::warning>(23, u"colorstatic_Special", MessageBoxText(1536)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationSynthesizeConfirm.ddf",
        .dialog = u"dialog_SynthesizeConfirm",
        .controls = controls,
        .hidden = true,
        .whole = true
    };
    return layout;
}
REGISTER_DIALOG(FItemSynthesizeConfirm, FItemSynthesizeConfirm::kId);

void FItemSynthesizeConfirm::SetItems(std::span<const ItemEntry> newItems)
{
    constexpr int32_t one = 1531, several = 1532, margin = 20, best = 4;
    // Keeps the first kMax entries, as there are only that many icons and backs: of seven, the
    // last two are dropped.
    items.assign(newItems.begin(), newItems.begin() + std::min<ptrdiff_t>(std::ssize(newItems), kMax));
    // Also keeps count above zero for the division below, and makes sure that there is an items[0]
    // to name.
    if (items.empty())
        return CloseDialog();
    const auto isBest = [](const ItemEntry& entry)
    {
        const cltItemInfo* const info = FindItemInfo(entry.item);
        return info && info->GetGradeKind() == best;
    };
    const bool warns = std::ranges::any_of(items, isBest);
    // A warning needs room, so the icons move up from 50 to 22 and the text from 115 to 88. A
    // window 380 wide with 3 items has a step of (380 - 80) / 3 = 100, which puts the icons at 70,
    // 170 and 270.
    const int32_t count = int32_t(items.size()), step = (GetWidth() - 4 * margin) / count, top = warns ? 22 : 50;
    for (int32_t i = 0; i < kMax; i++)
    {
        CDUIListView& icon = *icons[size_t(i)];
        icon.SetVisible(i < count);
        backs[size_t(i)]->SetVisible(i < count);
        icon.RemoveAllItems();
        if (i >= count)
            continue;
        icon.SetLocation(step / 2 + margin + i * step, top);
        backs[size_t(i)]->SetLocation(icon.GetX() - 2, top - 2);
        SetItemInfoToListView(&icon, &items[size_t(i)].item);
    }
    const std::u16string& name = ItemName(items[0].item);
    // Several items are named by the first and the number of the others, so five give the first
    // name and 4.
    text->SetText(
        count == 1 ? MessageBoxText(one).WithValues(name) : MessageBoxText(several).WithValues(name, count - 1));
    text->SetLocation(text->GetX(), warns ? 88 : 115);
    warning->SetVisible(warns);
    SetVisible(true);
}

void FItemSynthesizeConfirm::Accept()
{
    std::vector<PickedItem> things;
    std::ranges::transform(items, std::back_inserter(things), [](const ItemEntry& entry) { return PickedItem(entry); });
    // The entries are copies from the time of picking, so each is checked again. One that is gone
    // stops the whole request, not just its own part.
    if (!std::ranges::all_of(things, &PickedItem::IsThere))
        Tell(texts::ItemGone);
    else
        pclClient->GetItemRotation().RequestRegister(things);
    CloseDialog();
}
