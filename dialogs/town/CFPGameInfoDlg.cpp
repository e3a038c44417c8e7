/*
 * Binds separate dialogs together as the pages of one book, with a button for each of its six own
 * pages and the bookmark window at its side. OnCreate adds the page dialogs that exist and then
 * the collections. Show and ShowInfo both go through SelectPage, which makes the book visible,
 * opens the page and tells the bookmarks; ShowInfo then hands the entry to the dialog of that
 * page. While IsBusy holds, none of the three does anything.
 */
#include "dialogs/town/CFPGameInfoDlg.h"

#include "dialogs/event/CFSocketExtractDlg.h"
#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/mercenary/CFBookMarkDlg.h"
#include "dialogs/mercenary/CFSolInfoDlg.h"
#include "dialogs/trade/CFItemInfoDlg.h"
#include "dialogs/world/CFMonsterInfoDlg.h"
#include "dialogs/world/CFNPCInfoDlg.h"
#include "dialogs/world/CFVillageDetailInfo.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/PaperText.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Indexed by Page, so the order must follow that enum: kPeople is 4, and the fifth entry is
// CFNPCInfoDlg. The assertion below catches a wrong count, but not a wrong order.
static constexpr WindowId kPageDialogs[] = { CFItemInfoDlg::kId, CFMonsterInfoDlg::kId, CFHuntMapInfoDlg::kId,
    CFVillageDetailInfo::kId, CFNPCInfoDlg::kId, CFSolInfoDlg::kId };
static_assert(std::size(kPageDialogs) == CFPGameInfoDlg::kBookPages);
// Added to the book's own position: a book at 200, 100 puts the marks at 147, 93.
static constexpr Point kMarksFromBook{ -53, -7 };

static constexpr int32_t kLeftGround = 7098, kRightGround = 7099;

const DialogLayout& CFPGameInfoDlg::Layout() const
{
    using D = CFPGameInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(kLeftGround, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(kRightGround, u"imagestatic_rightbg", kNoMouse),
        Bind<&D::pages>(7087, u"button_page%d", From(1), Click<&D::SelectPage>),
        CloseButton(u"button_close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PGameInfo/DLG_PGameInfo.ddf",
        .dialog = u"dialog_PGameInfo",
        .controls = controls,
        .popup = true };
    return layout;
}
REGISTER_DIALOG(CFPGameInfoDlg, CFPGameInfoDlg::kId);

void CFPGameInfoDlg::OnCreate()
{
    ScalePosition(*this);
    SetOptionFlag(DLG_OPTION_MSG_OFF | DLG_OPTION_RENDER3D_BEFORECONTROL, true);
    auto* const marks = pclClient->GetOrOpenDialog<CFBookMarkDlg>();
    if (marks)
    {
        marks->SetPosition(GetX() + kMarksFromBook.x, GetY() + kMarksFromBook.y);
        marks->SetParent(this);
    }
    // The pages and both grounds are shifted by the same 10 and 20; change one and the others must
    // follow.
    SetPageOffset(10, 20);
    FindControl(kLeftGround)->SetLocation(10, 20);
    FindControl(kRightGround)->MoveBy(10, 20);
    int32_t first = -1;
    for (int32_t page = 0; page < kBookPages; page++)
    {
        pages[page]->SetOptionFlag(OBJ_OPTION_BUTTONDOWN_ACTION, true);
        OutlineOnPaper(pages[page]);
        const bool exists = cltDUIManager::HasDialog(kPageDialogs[page]);
        pages[page]->SetEnabled(exists);
        if (exists && first < 0)
            first = page;
        if (exists)
            AddPage(page, kPageDialogs[page], marks);
    }
    for (const CollectionPage& collection : GetCollectionPages())
        AddPage(collection.page, collection.dialog, marks);
    // Opens the first page whose dialog exists, collections not counted. If there is none, first
    // is still -1 and SelectPage returns at once.
    SelectPage(first);
}

// Sockets are being taken out of an item: nothing else now.
static bool IsBusy()
{
    const auto* const sockets = pclClient->GetDialog<CFSocketExtractDlg>();
    const bool busy = sockets && sockets->IsVisible();
    // The player is told here, so callers just return; asking has this side effect each time.
    if (busy)
        CDialogInterface::Tell(NotifyText(3079));
    return busy;
}

void CFPGameInfoDlg::Show()
{
    if (IsVisible() || IsBusy())
        return;
    SetVisible(true);
    // An index of -1 becomes 0, the items, while 3 stays 3 and reopens the page last shown.
    SelectPage(std::max<int32_t>(GetCurrentPageIndex(), kItems)); // none is open when it was made too early
}

void CFPGameInfoDlg::Hide()
{
    CDUIPageControl::Hide();
    SetVisible(false);
    if (auto* const marks = pclClient->GetDialog<CFBookMarkDlg>())
        marks->SetVisible(false);
}

void CFPGameInfoDlg::SelectPage(int32_t page)
{
    if (page < 0 || IsBusy())
        return;
    SetVisible(true);
    // Only the six own pages have buttons here; a page number of 6 or more matches none of them,
    // and all six stay visible.
    for (int32_t each = 0; each < kBookPages; each++)
        pages[each]->SetVisible(each != page); // the open page has no mark
    CDUIPageControl::SelectPage(page);
    if (auto* const marks = pclClient->GetDialog<CFBookMarkDlg>())
        marks->ShowPage(page);
}

void CFPGameInfoDlg::ShowInfo(int32_t page, int32_t entry, int32_t value)
{
    // Hunting grounds and villages are neither items nor kinds, so isKnown is false for them and
    // the call ends without opening the book. For a kind only entry counts; value is read for
    // items alone, as the variant.
    const bool tellsOfKinds = page == kMonsters || page == kPeople || page == kMercenaries;
    const bool isKnown =
        page == kItems ? value >= 0 && FindItemInfo({ entry, value }) : tellsOfKinds && FindKindInfo(entry);
    if (!isKnown || IsBusy()) // a page would show itself without the book
        return;
    SelectPage(page);
    switch (page)
    {
        case kItems:
            if (auto* const items = pclClient->GetDialog<CFItemInfoDlg>())
                items->ShowItem({ entry, value });
            break;
        case kMonsters:
            if (auto* const monsters = pclClient->GetDialog<CFMonsterInfoDlg>())
                monsters->ShowMonster(entry);
            break;
        case kPeople:
            if (auto* const people = pclClient->GetDialog<CFNPCInfoDlg>())
                people->ShowNpcByKind(entry);
            break;
        case kMercenaries:
            if (auto* const mercenaries = pclClient->GetDialog<CFSolInfoDlg>())
                mercenaries->ShowKind(entry);
            break;
        default: break;
    }
}
