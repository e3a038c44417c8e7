/*
 * Shows one extra bag of 15 places, with its number and remaining time in the title. SetBag stores
 * the bag as the page of slots, and IsRented and Refresh read it back from there. Action calls
 * Refresh when the time differs from shownAt, so title, background and opacity follow the rent.
 */
#include "dialogs/mercenary/CFSolExtraInvenDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/PictureGrid.h"

const DialogLayout& CFSolExtraInvenDlg::Layout() const
{
    using D = CFSolExtraInvenDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(4715, u"colorstatic_title", kNoMouse),
        Unnamed<CDUIButton>(4716, u"button_exit", kAnyName, Click<&D::Hide>),
        Bind<&D::items>(4717, u"listview_inven"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolInvenAll/DLG_ExtraInven.ddf", .dialog = u"dialog_ExtraInven", .controls = controls
    };
    return layout;
}

static constexpr int32_t kSlots = 15;

void CFSolExtraInvenDlg::OnCreate()
{
    // Fifteen places in five columns make three rows; steps of 46 leave 2 pixels between pictures
    // of 44.
    AddPictures(*this,
        { .id = 4718,
            .count = kSlots,
            .columns = 5,
            .start = { 11, 27 },
            .step = { 46, 46 },
            .size = { 44, 44 },
            .picture = u"dui/image/image_44X44_Item_00.tga" },
        items);
    slots.Attach(cltItemSlotController::kExtraBag, { &items, 1 }, 0, kSlots);
}

// A missing person, time or period, or a period of 0 hours, counts as not rented.
bool CFSolExtraInvenDlg::IsRented() const
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const PackedTime* const now = pclClient->GetCurDateTime();
    const HourPeriod* const period = self ? self->GetExtraBagPeriod(slots.GetPage()) : nullptr;
    return period && now && period->hours && !IsHourPeriodOver(*now, *period);
}

void CFSolExtraInvenDlg::SetBag(int32_t bag)
{
    slots.SetPage(bag);
    Refresh();
}

// The rent may run out while the bag is open.
void CFSolExtraInvenDlg::Action()
{
    if (const PackedTime* const now = pclClient->GetCurDateTime(); now && *now != shownAt)
        Refresh();
    else
        ItemSlotDialog::Action();
}

void CFSolExtraInvenDlg::Refresh()
{
    const bool rented = IsRented();
    char16_t left[128] = {};
    const PackedTime* const now = pclClient->GetCurDateTime();
    // Without a time the default value is stored, and Action waits until a time exists.
    shownAt = now ? *now : PackedTime();
    if (const HourPeriod* const period =
            FindOwnPerson() ? FindOwnPerson()->GetExtraBagPeriod(slots.GetPage()) : nullptr;
        now && period)
        FormatDurationText(*now, *period, left, std::size(left)); // also that it is over
    // Bags count from 0 but the title from 1: page 0 reads as 1. Without a period the time text
    // stays empty.
    title->SetText(InterfaceText(1088).WithValues(slots.GetPage() + 1, left));
    SetBackgroundTexture(
        rented ? u"DUI/Image/image_250x179_eternity_Bag_000.tga" : u"DUI/Image/image_250x179_die_Bag_000.tga");
    SetAlpha(rented ? 1 : 0.8f);
    slots.Refresh();
}
