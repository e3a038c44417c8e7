/*
 * Shows the extra bags with the time each has left and lets the player spend the used item on one
 * of them. Open remembers the item and shows the dialog, Choose marks a bag, and AskToApply puts
 * the question whose answer leads to Apply and the request. ShowBags redraws everything from the
 * chosen bag and the current time, and Action calls it again so the remaining time stays current.
 */
#include "dialogs/login/CFExtraInvenInfoDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/cltServerResponseValue.h"
#include "game/item/cltItemInfo.h"
#include "net/records/ItemWork.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    const HourPeriod* PeriodOf(int32_t bag)
    {
        return FindOwnPerson() ? FindOwnPerson()->GetExtraBagPeriod(bag) : nullptr;
    }

    // A bag counts as open only with a known time, a period with hours in it and an end still
    // ahead. True therefore also means that GetCurDateTime and PeriodOf gave no null, which
    // ShowBags relies on.
    bool IsOpen(int32_t bag)
    {
        const PackedTime* const now = pclClient->GetCurDateTime();
        const HourPeriod* const period = PeriodOf(bag);
        return now && period && period->hours && !IsHourPeriodOver(*now, *period);
    }
}

const DialogLayout& CFExtraInvenInfoDlg::Layout() const
{
    using D = CFExtraInvenInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5394, u"statictext_title", kNoMouse),
        Unnamed<CDUIEditBox>(5395, u"editbox_notice", kNoMouse),
        Bind<&D::apply>(5396, u"button_action", kDisabled, Click<&D::AskToApply>),
        Bind<&D::backs>(5401, u"imagestatic_slotbg%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Choose>),
        Unnamed<CDUIImageStatic>(5397, u"imagestatic_slotnum1", kNoMouse),
        Unnamed<CDUIImageStatic>(5398, u"imagestatic_slotnum2", kNoMouse),
        Unnamed<CDUIImageStatic>(5399, u"imagestatic_slotnum3", kNoMouse),
        Unnamed<CDUIImageStatic>(5400, u"imagestatic_slotnum4", kNoMouse),
        Bind<&D::infos>(5405, u"statictext_slotinfo%d", From(1), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ExtraInvenInfo/DLG_ExtraInvenInfo.ddf",
        .dialog = u"dialog_ExtraInvenInfo",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFExtraInvenInfoDlg, CFExtraInvenInfoDlg::kId);

void CFExtraInvenInfoDlg::Show()
{
    CDialogInterface::Show();
    // Must come before ShowBags, which reads it for the highlight and the button.
    chosen = -1;
    ShowBags();
}

void CFExtraInvenInfoDlg::Open(const PickedItem& item)
{
    used = item;
    // A dialog already on screen skips Show and so keeps the bag chosen in it, now for the new
    // item.
    if (!IsVisible())
        Show();
    Activate(true);
}

// Looks the item up afresh on each call, and also gives null when its count is zero or its kind is
// not one that opens bags.
const cltItem* CFExtraInvenInfoDlg::FindUsed() const
{
    constexpr int32_t opensBags = 207;
    const cltItem* const item = used.Find();
    const cltItemInfo* const info = item && item->count > 0 ? FindItemInfo(*item) : nullptr;
    return info && info->GetKind() == opensBags ? item : nullptr;
}

void CFExtraInvenInfoDlg::Choose(int32_t bag)
{
    chosen = bag;
    ShowBags();
}

void CFExtraInvenInfoDlg::ShowBags()
{
    constexpr int32_t open = 1086, closed = 1085, extend = 219, begin = 1084, width = 132;
    for (int32_t bag = 0; bag < kBags; bag++)
    {
        const bool isOpen = IsOpen(bag);
        // The texture stacks four states: closed, closed and chosen, open, open and chosen. An
        // open, chosen bag gives 1 + 2 = 3, so with a height of 40 the rows 120 to 160 are shown.
        const int32_t height = backs[bag]->GetHeight(), state = int32_t(bag == chosen) + 2 * int32_t(isOpen);
        backs[bag]->SetTextureRect({ 0, state * height, width, state * height + height });
        char16_t left[128] = {};
        if (isOpen)
            FormatDurationText(*pclClient->GetCurDateTime(), *PeriodOf(bag), left, std::size(left));
        infos[bag]->SetText(isOpen ? Format(u"[%s]\r\n%s", InterfaceText(open).Get(), left)
                                   : Format(u"[%s]", InterfaceText(closed).Get()));
    }
    apply->SetEnabled(chosen >= 0);
    apply->SetText(InterfaceText(chosen >= 0 && IsOpen(chosen) ? extend : begin).Get());
}

void CFExtraInvenInfoDlg::AskToApply()
{
    if (chosen < 0)
        return;
    if (!FindUsed())
        return pclClient->ServerRtnValOperate({});
    // A copy, so that the answer applies to the bag named in the question even if another is
    // chosen meanwhile.
    const int32_t bag = chosen;
    AskAbout(
        InterfaceText(1082),
        MessageBoxText(568)
            .With(u"$slotnum", bag + 1, u"status", InterfaceText(IsOpen(bag) ? 219 : 1084).Get())
            .c_str(),
        [this, bag] { Apply(bag); }, used);
}

void CFExtraInvenInfoDlg::Apply(int32_t bag)
{
    // The item may have gone while the question was open, so it is looked up again and nothing is
    // sent without it.
    const cltItem* const item = FindUsed();
    if (!item)
        return;
    Send(ExtraBagRequest{ .bag = bag, .item = used.GetLocation(int64_t(item->serial)), .count = item->count });
}
