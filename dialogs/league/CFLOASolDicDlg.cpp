/*
 * Shows the league's heroes or mercenaries as a grid of portraits, narrowed by weapon. OnCreate
 * builds the roster from the dialog's picture controls, fills the weapon box and picks the heroes.
 * From then on the two sort buttons and the weapon box both end in Filter, which decides what the
 * roster shows, and a click on a portrait opens the details of its kind.
 */
#include "dialogs/league/CFLOASolDicDlg.h"

#include "dialogs/league/CFLOASolDicInfoDlg.h"
#include "dialogs/league/DAVButtonLooks.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <vector>

// In the order of Sort. With the heroes chosen, the first button shows picture 24 and the second
// picture 6; with the mercenaries chosen, they show 5 and 25.
static constexpr DAVButtonLook kSortLooks[] = { { 5, 24, { 500, 39 } }, { 6, 25, { 384, 39 } } };

const DialogLayout& CFLOASolDicDlg::Layout() const
{
    using D = CFLOASolDicDlg;
    static constexpr const char16_t* sortNames[] = { u"Hero", u"Sol" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(16784, u"colorstatic_scroll", When<EVENT_DUI_COLORSTATOC_SCROLL, &D::Action>),
        Bind<&D::cell>(16990, u"statictext_rayout"),
        Bind<&D::backs>(16889, u"imagestatic_solBG", kNoMouse),
        Bind<&D::portraits>(16788, u"imagestatic_sol", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::ShowDetails>),
        Bind<&D::above>(1, u"imagestatic_topCover", kNoMouse),
        Bind<&D::below>(1, u"imagestatic_bottomCover", kNoMouse),
        Unnamed<CDUIImageStatic>(1, u"imagestatic_selectWpn", kNoMouse),
        Bind<&D::sorts>(16785, u"button_select%s", Each{ sortNames }, Click<&D::SelectSort>),
        Bind<&D::weapons>(16787, u"combobox_selectWpn", Change<&D::Filter>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVSolDic.ddf",
        .dialog = u"dialog_DAVSolDic",
        .controls = controls,
        .actionMs = 16,
        .hidden = true,
        .sheet = kLeagueSheet };
    return layout;
}

void CFLOASolDicDlg::OnCreate()
{
    using enum WeaponType;
    constexpr WeaponType offered[] = { Sword, Staff, Axe, Spear, Gun, Bow, Cannon, Guitar, Saw, Whip, Knuckles };
    // Copied into vectors because an array of CDUIImageStatic pointers can't be viewed as a span
    // of CDUIControl pointers. The copies need to live only until Build returns, as it hands on
    // the single pointers.
    const std::vector<CDUIControl*> faces(portraits.begin(), portraits.end()), frames(backs.begin(), backs.end());
    // Faces come first: Build puts the portrait on the first set of pictures and only shows or
    // moves the others along with it.
    const std::span<CDUIControl* const> pictures[] = { faces, frames };
    roster.Build(*cell, pictures);
    SetWheelTarget(list);
    roster.Attach(list, above, below);
    weapons->AddTextItem(InterfaceText(6595).Get(), 0);
    // A weapon type without a name gets no line in the box. The type itself travels as the item's
    // data, so Filter doesn't depend on the position in the list.
    for (const WeaponType weapon : offered)
        if (const char16_t* const name = pclClient->GetAttackTypeInfoManager().GetWpnTypeName(weapon))
            weapons->AddTextItem(name, int64_t(weapon));
    // Last, because it runs Filter at once, which needs the entries, the attached grid and the
    // weapon box.
    SelectSort(kHeroes);
}

void CFLOASolDicDlg::SelectSort(int32_t newSort)
{
    sort = newSort;
    ChooseDAVButton(sorts, kSortLooks, sort);
    Filter();
}

void CFLOASolDicDlg::Filter()
{
    const CDUIComboBoxItem* const choice = weapons->GetSelectedItem();
    // No selection counts as None, and None lets each weapon pass.
    const WeaponType weapon = choice ? WeaponType(choice->data) : WeaponType::None;
    roster.Filter(
        [=, this](const DAVRoster::Entry& entry) {
            return entry.isMercenary == (sort == kMercenaries) &&
                   (weapon == WeaponType::None || entry.weapon == weapon);
        });
}

void CFLOASolDicDlg::ShowDetails(int32_t place)
{
    // The place is the portrait's number in the array, not where it lies on the screen. Filtering
    // moves pictures but keeps their numbers, so it still fits the entry. A negative place becomes
    // a huge size_t and is turned away too.
    if (size_t(place) >= roster.GetEntries().size())
        return;
    if (auto* const details = pclClient->GetOrOpenDialog<CFLOASolDicInfoDlg>())
        details->ShowKind(roster.GetEntries()[size_t(place)].kind);
}
