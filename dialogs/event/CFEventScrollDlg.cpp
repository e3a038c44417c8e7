// Beginners have some services for nothing: a welcome names them, and later a notice says where to get them.
#include "core/WindowIds.h"
#include "dialogs/mercenary/CFMyBuffInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBuffPeriodTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/cltDUIManager.h"

// The welcome: eight places with icon and name, filled once at creation and again on each Refresh.
// It closes by itself after a while.
class CFEventScrollDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kEventScrollWindow;

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;

private:
    // The table's rows take the places from 0 on, and Refresh sets places 6 and 7 itself. The row
    // count indexes the same arrays, so it must not exceed kServices, and beyond 6 it would
    // overwrite those two.
    static constexpr size_t kServices = 8, kOfBeginners = cltBuffPeriodTable::kRows;

    void OnCreate() override;
    void ShowService(size_t place, int32_t item, const char16_t* name, bool works);

    CDUIColorStatic* explanation;
    std::array<CDUIImageStatic*, kServices> icons;
    std::array<CDUIStatic*, kServices> marks, names;
    // Counts runs of Action, which are seconds because the layout sets actionMs to 1000.
    int32_t shownSeconds = 0;
};

const DialogLayout& CFEventScrollDlg::Layout() const
{
    using D = CFEventScrollDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13656, u"statictext_eventscroll_title", kLineCentre, InterfaceText(2098)),
        Unnamed<CDUIButton>(13657, u"button_eventscroll_exit", Click<&D::CloseDialog>),
        Bind<&D::explanation>(13658, u"editbox_eventscroll_explain", InterfaceText(2099)),
        Bind<&D::icons>(13659, u"imagestatic_itemslot%d", From(1)),
        Bind<&D::marks>(13667, u"statictext_event%d", From(1), kHidden),
        Bind<&D::names>(13675, u"statictext_itemname%d", From(1), kLineCentre),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventScrollDlg/DLG_EventScroll_Welcome.ddf",
        .dialog = u"dialog_eventscroll_welcome",
        .controls = controls,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFEventScrollDlg, CFEventScrollDlg::kId);

// Sets the window to draw on top, centres it and moves the explanation down by 50 to clear the
// title. Refresh comes last, so the places are filled as soon as the window exists.
void CFEventScrollDlg::OnCreate()
{
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    constexpr int32_t kBelowTitle = 50;
    CentreOnScreen();
    explanation->SetTextYOffset(true, kBelowTitle);
    pclClient->GetDUIManager().ActivateDialog(this, false);
    Refresh();
}

// A service that works has a solid icon and a gold name; one that doesn't is half transparent and
// grey. The place must be below kServices, as it isn't checked.
void CFEventScrollDlg::ShowService(size_t place, int32_t item, const char16_t* name, bool works)
{
    constexpr Color gold = 0xFFFFCA05, grey = 0xFF858585;
    SetItemIcon(icons[place], { item });
    icons[place]->SetAlpha(works ? 1 : 0.5f);
    names[place]->SetText(name);
    names[place]->SetNormalTextColor(works ? gold : grey);
}

// The last two are for later.
void CFEventScrollDlg::Refresh()
{
    constexpr int32_t firstLater = 25243, secondLater = 25244;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltBuffPeriodTable& periods = pclClient->GetBuffPeriodTable();
    // These two don't depend on the player, so they are shown as not working even while the own
    // person isn't known.
    ShowService(6, firstLater, InterfaceText(2101).Get(), false);
    ShowService(7, secondLater, InterfaceText(2102).Get(), false);
    // Without an own person the loop doesn't run and the first places keep what they had.
    for (size_t i = 0; self && i < kOfBeginners; i++)
    {
        const BuffPeriodRow* const row = periods.GetRow(int32_t(i));
        // The first row that is missing ends the filling, so rows after a gap are not shown.
        if (!row)
            break;
        const cltBuffKindTable& kinds = pclClient->GetCharManager().GetBuffKinds();
        // Whether a service works depends on the player's level being within the period of its
        // kind.
        ShowService(i, kinds.GetItemUnique(row->kind), kinds.GetNameText(row->kind),
            periods.IsInPeriod(row->kind, self->GetLevel()));
        // The mark depends on the row's value alone, not on whether the service works now.
        marks[i]->SetVisible(row->value == 1);
    }
}

// The twelfth run closes the window, about 12 seconds after the first count began. Refresh doesn't
// start the count again.
void CFEventScrollDlg::Action()
{
    constexpr int32_t longEnough = 12;
    if (++shownSeconds >= longEnough)
        CloseDialog();
}

// --- When the last service has ended ---------------------------------------------------------------------------------

class CFEventScrollNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kEventScrollNoticeWindow;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void OpenMall() { pclClient->OpenItemMallPage(); }
    void ShowBuffs();

    CDUIColorStatic* description;
};

const DialogLayout& CFEventScrollNoticeDlg::Layout() const
{
    using D = CFEventScrollNoticeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(13691, u"colorstatic_title", InterfaceText(2103)),
        Bind<&D::description>(13692, u"colorstatic_description", InterfaceText(2100)),
        Unnamed<CDUIButton>(13693, u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13694, u"button_itemmall", InterfaceText(324), Click<&D::OpenMall>),
        Unnamed<CDUIButton>(13695, u"button_mybuff", texts::Buffs, Click<&D::ShowBuffs>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventScrollDlg/DLG_EventScroll_Notice.ddf",
        .dialog = u"dialog_eventscroll_notice",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFEventScrollNoticeDlg, CFEventScrollNoticeDlg::kId);

// Moves the description down by 4 within its control.
void CFEventScrollNoticeDlg::OnCreate() { description->SetTextYOffset(true, 4); }

// Opens the player's buffs in their own window, beside this one.
void CFEventScrollNoticeDlg::ShowBuffs() { ShowDialog<CFMyBuffInfoDlg>(); }
