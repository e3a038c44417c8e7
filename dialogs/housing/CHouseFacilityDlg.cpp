/*
 * Shows one facility of the house with its level, experience, condition and two works, and starts
 * a work on request. SetFacilityIndex picks the facility; ShowFacility then reads that entry from
 * the data it is given, refills the list and shows the window. The start buttons lie beside the
 * list rows, and a button's index is the number of its work. Everybody can read the figures, but
 * the start and remove buttons are enabled for the owner alone.
 */
#include "dialogs/housing/CHouseFacilityDlg.h"

#include "core/Format.h"
#include "dialogs/menu/HelpButton.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <iterator>

// Text numbers, indexed by the kind that GetFacilityKind returns: the facility's name, then its
// two works. Kind 2 gives 3251 with 3258 and 3262; the names are not in rising order, so the rows
// must not be sorted.
static constexpr struct
{
    int32_t name, works[2];
} kTypes[] = { { 3248, { 3256, 3260 } }, { 3249, { 3257, 3261 } }, { 3251, { 3258, 3262 } }, { 3250, { 3259, 3263 } } };

const DialogLayout& CHouseFacilityDlg::Layout() const
{
    using D = CHouseFacilityDlg;
    // In the order in which AddWork fills them: name, price, rate and minutes.
    static constexpr ListColumn kColumns[] = { { 100 }, { 73, kLineCentre, InterfaceText(3335) },
        { 70, kLineCentre, InterfaceText(3333) }, { 100, kLineCentre, InterfaceText(3334) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(7634, u"colorstatic_title"),
        Unnamed<CDUIButton>(7644, u"button_help", Help<193>),
        Bind<&D::type>(7635, u"colorstatic_typetitle"),
        Unnamed<CDUIColorStatic>(7636, u"colorstatic_statetitle"),
        Bind<&D::level>(7637, u"colorstatic_leveltext"),
        Bind<&D::exp>(7638, u"colorstatic_exptext"),
        Bind<&D::yield>(7639, u"colorstatic_facilitytext"),
        Unnamed<CDUIColorStatic>(7640, u"colorstatic_reserve%d", Numbers{ 1, 3 }),
        Unnamed<CDUIColorStatic>(7643, u"colorstatic_managetitle"),
        Bind<&D::remove>(7645, u"button_facilitydestroy"),
        Bind<&D::works>(7646, u"listbox_managelist", Columns(kColumns)),
        Bind<&D::starts>(7647, u"button_start", kHidden, Click<&D::Start>), // one beside each row
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseFacilityDlg/DLG_HouseFacility.ddf",
        .dialog = u"dialog_HouseFacility",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CHouseFacilityDlg, CHouseFacilityDlg::kId);

void CHouseFacilityDlg::OnCreate()
{
    constexpr Point kFirst{ 366, 267 };
    constexpr int32_t kRow = 20;
    works->ShowHeader(true);
    // The buttons are no part of the list and are laid beside its rows by hand: row 2 sits at 267
    // + 2 * 20 = 307. Another row height in the list needs another kRow.
    for (int32_t row = 0; row < int32_t(starts.size()); row++)
        starts[size_t(row)]->SetLocation(kFirst.x, kFirst.y + row * kRow);
}

// One decimal place: 1234 becomes 12.3%, and a negative value reads 0.0%.
static std::u16string Percent(int32_t hundredths) { return Format(u"%.1f%%", double(std::max(hundredths, 0)) / 100); }

void CHouseFacilityDlg::ShowFacility(const HouseWorkData& data)
{
    // An index out of range, or a kind below zero further down, leaves the window as it was and
    // does not show it.
    if (facility < 0 || facility >= kHouseFacilities)
        return;
    const HouseFacility& shown = data.facilities[facility];
    const int32_t kind = House().GetFacilityKind(shown);
    if (kind < 0)
        return;
    type->SetText(InterfaceText(kTypes[kind].name).Get());
    level->SetText(Format(u"%s %d", InterfaceText(3266).Get(), shown.level));
    exp->SetText(Format(u"%s%d / %d", InterfaceText(3267).Get(), shown.exp, shown.nextExp));
    yield->SetText(InterfaceText(3268).Get() + Percent(shown.condition));
    // Emptied first, or a second call would add its rows below the old ones.
    works->RemoveAllItems();
    for (int32_t work = 0; work < 2; work++)
        AddWork(kTypes[kind].works[work], shown.work[work], data.rates[facility][work], shown.minutes[work]);
    const bool isOwn = House().IsOwnedByPlayer();
    remove->SetEnabled(isOwn);
    for (size_t row = 0; row < starts.size(); row++)
    {
        // With two rows in the list, buttons 0 and 1 are shown and 2 to 4 are hidden.
        starts[row]->SetVisible(int32_t(row) < works->GetCount());
        starts[row]->SetEnabled(isOwn);
    }
    Show();
}

void CHouseFacilityDlg::AddWork(int32_t text, int32_t price, int32_t rate, int32_t minutes)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, InterfaceText(text).Get());
    row.SetColumnText(1, Format(u"%d", price));
    row.SetColumnText(2, Percent(rate).c_str());
    row.SetColumnText(3, Format(u"%d%s", std::max(minutes, 0), InterfaceText(4343).Get()).c_str());
    works->AddItem(row);
}

void CHouseFacilityDlg::Start(int32_t work)
{
    // The row number is cast straight to Work, so ShowFacility has to add the rows in the order of
    // that enum.
    pclClient->GetHousingFacilityManager().StartWork(cltHousingFacilityManager::Work(work), facility);
}
