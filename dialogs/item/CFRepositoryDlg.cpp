/*
 * Shows one page of the player's storage at a time, next to his bag, and lets him rent, extend and
 * sort it. The pages and the number of the current one live in the repository manager, not in the
 * dialog, so each redraw reads them from there. SelectPage changes that number and asks the server
 * for a page the manager lacks; Refresh then sets up the tabs and slots and ends in Action, which
 * shows the rent's state. Rent, extension and sorting go out as requests, and nothing here changes
 * the page in advance of an answer.
 */
#include "dialogs/item/CFRepositoryDlg.h"

#include "dialogs/item/CFMassBoxOpenDlg.h"
#include "dialogs/item/CFSolEquipItemPopupDlg.h"
#include "dialogs/item/FRepositoryMsgDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "net/GameRequest.h"
#include "net/records/Repository.h"
#include "present/cltItemRequestQueue.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/PictureGrid.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

// Index 5, the sixth page. It alone has a name instead of a number, a frame, an item menu and
// talisman marks.
static constexpr int32_t kLastPage = CFRepositoryDlg::kPages - 1;

static cltPersonRepositoryManager& Store() { return cltPersonRepositoryManager::Get(); }

const DialogLayout& CFRepositoryDlg::Layout() const
{
    using D = CFRepositoryDlg;
    // The lock, the last page's frame and the rent button start hidden because Refresh and Action
    // decide when they are seen.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14786, u"imagestatic_outline", kNoMouse),
        Bind<&D::lastPageFrame>(14787, u"imagestatic_bg_outline", kNoMouse | kHidden),
        Bind<&D::tabs>(14685, u"button_page%d", From(0), Click<&D::SelectPage>),
        Bind<&D::items>(14684, u"listview_itemslot"),
        Bind<&D::lock>(14785, u"imagestatic_slotlock", kNoMouse | kHidden),
        Bind<&D::timeLeft>(14693, u"colorstatic_duration", kNoMouse),
        Bind<&D::rent>(14691, u"button_enable", InterfaceText(5852), kLineCentre, kHidden, Click<&D::Rent>),
        Bind<&D::sort>(14692, u"button_autosort", Tip{ InterfaceText(6941) }, Click<&D::Sort>),
        CloseButton(u"button_close", Click<&D::CloseAll>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Repository/DLG_RepositoryDlg.ddf",
        .dialog = u"dialog_repository",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1'000,
        .until = Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFRepositoryDlg, CFRepositoryDlg::kId);

void CFRepositoryDlg::OnCreate()
{
    constexpr int32_t lastPageName = 7715;
    // Tabs 0 to 4 read "1" to "5"; tab 5 gets its name from the interface texts.
    for (int32_t i = 0; i < kPages; i++)
        tabs[size_t(i)]->SetText(
            i == kLastPage ? std::u16string(InterfaceText(lastPageName).Get()) : Format(u"%d", i + 1));
    // Pictures of 44 pixels at a step of 46 leave a gap of 2 between neighbours. Ninety slots in
    // ten columns make nine rows.
    AddPictures(*this,
        { .id = 14694,
            .count = RepositoryPage::kSlots,
            .columns = 10,
            .start = { 18, 45 },
            .step = { 46, 46 },
            .size = { 44, 44 },
            .picture = u"dui/image/image_44X44_Item_01.tga" },
        items);
    itemMenu = CreateChild<CFSolEquipItemPopupDlg>();
    slots.SetPage(Store().GetCurrentPage());
    slots.Attach(cltItemSlotController::kStorage, { &items, 1 }, 0, RepositoryPage::kSlots);

    pclClient->CloseDialog(CFSolEquipInven::kId);
    const auto* const bag = pclClient->GetOrOpenDialog<CFSolInvenAllDlg>();
    const Size screen = ui::ScreenSize();
    // The right edge of the storage touches the left edge of the bag. With the bag at x 600 and a
    // width of 500 it stands at 100; with the bag at 300 the difference is negative and it stops
    // at 0, overlapping the bag. Without a bag it ends at the middle of the screen.
    SetPosition(std::max(0, (bag ? bag->GetX() : screen.width / 2) - GetWidth()),
        bag ? bag->GetY() : (screen.height - GetHeight()) / 2);
    Refresh();
    ReportLostTalismans();
}

// Those that are worn out of the last page, once it is no longer the player's.
void CFRepositoryDlg::ReportLostTalismans()
{
    constexpr uint16_t report = 5077;
    const RepositoryPage* const last = Store().Find(kLastPage);
    const PackedTime* const now = pclClient->GetCurDateTime();
    // Nothing is sent while the rent is known to be still running. A last page that the manager
    // does not have counts as no longer his.
    if (!Store().GetTalismanFlag() || (last && now && !IsHourPeriodOver(*now, last->period)))
        return;
    Send(report, int32_t(0));
    // Cleared after the sending, so that opening the storage again does not repeat the report.
    Store().SetTalismanFlag(false);
}

// The payment dialog is about a page shown here, so it must not outlive this one. A drag is
// cancelled only if it began here; one from another dialog goes on.
void CFRepositoryDlg::OnDestroy()
{
    pclClient->CloseDialog(FRepositoryMsgDlg::kId);
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    if (dialogs.IsDragActive() && dialogs.GetDragSourceDialogId() == kId)
        dialogs.CancelDrag();
}

void CFRepositoryDlg::Close() { CloseDialog(); }

// An open bag is told to close everything; this dialog closes itself only when there is no bag to
// do it.
void CFRepositoryDlg::CloseAll()
{
    if (auto* const bag = pclClient->GetDialog<CFSolInvenAllDlg>())
        bag->CloseAll();
    else
        CloseDialog();
}

// --- Pages -----------------------------------------------------------------------------------------------------------

void CFRepositoryDlg::SelectPage(int32_t page)
{
    pclClient->CloseDialog(FRepositoryMsgDlg::kId); // it is about the page before
    // Must come before Refresh, which takes the page to show from the manager.
    Store().SetCurrentPage(page);
    if (!Store().Find(page))
        Send(GAMEMSG_REQUEST_PERSONREPOSITORY, uint8_t(page));
    Refresh();
}

void CFRepositoryDlg::Refresh()
{
    const int32_t page = Store().GetCurrentPage();
    const int32_t offered = IsSwitchedOff(LIMIT_REPOSITORY_EXPAND) ? 2 : kPages;
    // Tabs beyond the player's pages stay hidden, and with the expansion switched off at most two
    // are seen: with 4 pages, min(4, 2) leaves tabs 0 and 1.
    for (int32_t i = 0; i < kPages; i++)
        tabs[size_t(i)]->SetVisible(i < std::min(Store().GetPageCount(), offered)); // one may be new
    ChooseTab(tabs, page);
    lastPageFrame->SetVisible(page == kLastPage);
    slots.SetPage(page);
    Action();
}

// Brings the time left, the lock and the buttons in line with the shown page's rent. Refresh calls
// it last, after setting the page of the slots.
void CFRepositoryDlg::Action()
{
    constexpr int32_t open = 5852, extend = 2897;
    constexpr std::chrono::days soon(30);
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        return CloseAll();
    const int32_t page = Store().GetCurrentPage();
    const RepositoryPage* const shown = Store().Find(page);
    const PackedTime* const now = pclClient->GetCurDateTime();
    // If the page is there but the clock is not, neither branch runs and the controls keep what
    // they last showed.
    if (shown && now)
    {
        char16_t left[128];
        FormatDurationText(*now, shown->period, left, std::size(left));
        timeLeft->SetText(left);
        const bool over = IsHourPeriodOver(*now, shown->period);
        const std::chrono::minutes rest = HoursLeft(*now, shown->period);
        lock->SetVisible(over);
        items->SetVisible(!over);
        rent->SetText(InterfaceText(over ? open : extend).Get());
        // A page whose rent is over can always be opened again, but only the last one offers an
        // extension beforehand, from 30 days down to 1 minute before the end. The comparison is in
        // minutes: 29 days are 41,760, within the 43,200 of 30 days, so the button appears; 31
        // days are 44,640 and it stays hidden.
        rent->SetVisible(over || (page == kLastPage && rest.count() >= 1 && rest <= soon));
        sort->SetEnabled(!over);
    }
    else if (!shown) // the server has yet to tell of it
    {
        timeLeft->SetText(u"");
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ lock, rent })
            control->SetVisible(false);
        sort->SetEnabled(false);
    }
    slots.Refresh();
}

// --- Rent ------------------------------------------------------------------------------------------------------------

void CFRepositoryDlg::Rent()
{
    // Pages 0 and 1 are paid for with game money after a question; pages 2 to 5 go through the
    // payment dialog, which a second click hides again.
    if (Store().GetCurrentPage() < 2)
        return PayWithMoney();
    auto* const payment = pclClient->GetOrOpenDialog<FRepositoryMsgDlg>();
    if (!payment)
        return;
    if (payment->IsVisible())
        return payment->Hide();
    payment->SetPage(Store().GetCurrentPage());
    payment->Show();
}

void CFRepositoryDlg::PayWithMoney()
{
    constexpr int32_t tooDear = 486, title = 1, question = 1388;
    const cltCharClient* const self = FindOwnChar();
    // Without a character the fee is worked out for level 0, but the next test refuses before it
    // is used.
    const int64_t fee = cltPersonRepositoryManager::GetFee(self ? self->GetLevel() : 0);
    if (!self || fee >= self->GetMoney())
        return Tell(NotifyText(tooDear));
    EnableTabs(false); // he answers for the page that he sees
    Ask(
        MessageBoxText(title), MessageBoxText(question).With(u"$fee", fee).c_str(),
        [this, rent = RepositoryRent{ .page = uint8_t(Store().GetCurrentPage()) }]
        {
            EnableTabs(true);
            Send(GAMEMSG_REQUEST_PERSONREPOSITORYDURATIONUPDATE, rent);
        },
        [this] { EnableTabs(true); });
}

void CFRepositoryDlg::EnableTabs(bool on)
{
    for (CDUIButton* const tab : tabs)
        tab->SetEnabled(on);
}

void CFRepositoryDlg::Sort()
{
    constexpr int32_t closeBoxesFirst = 3668;
    const cltCharClient* const self = FindOwnChar();
    const CDialogInterface* const boxes = pclClient->GetDialog(CFMassBoxOpenDlg::kId);
    if (!self || self->IsInBattle())
        return;
    if (boxes && boxes->IsVisible())
        return Tell(NotifyText(closeBoxesFirst));
    // Sorting waits its turn in the item request queue instead of being sent directly.
    pclClient->GetItemRequests().Push({ .kind = ItemRequest::kSortStorage, .value = Store().GetCurrentPage() });
}

// --- Talismans -------------------------------------------------------------------------------------------------------

bool CFRepositoryDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // Hidden before the base class handles the press, so that whatever the base opens in answer to
    // it stays open.
    if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN || event == EVENT_DUI_LISTVIEW_RBUTTONDOWN)
        itemMenu->SetVisible(false); // it was for another thing
    return ItemSlotDialog::OnEvent(event, controlId, control);
}

void CFRepositoryDlg::ShowItemMenu(const PickedItem& thing)
{
    // Things on the other pages get no menu.
    if (thing.Where().place == kLastPage)
        itemMenu->ShowFor(thing, pclClient->GetMousePos());
}

// Writes the mark into the manager's copy of the last page, so it works without an open dialog. A
// page not yet known or a slot outside 0 to 89 is ignored.
static void Mark(int32_t slot, uint8_t state)
{
    RepositoryPage* const page = Store().Find(kLastPage);
    if (page && slot >= 0 && slot < RepositoryPage::kSlots)
        page->items[size_t(slot)].SetClientMark(state);
}

void CFRepositoryDlg::SetTalismanMark(int32_t slot) { Mark(slot, 1); }

// Clearing writes a state of its own, 2, and not zero.
void CFRepositoryDlg::ClearTalismanMark(int32_t slot) { Mark(slot, 2); }
