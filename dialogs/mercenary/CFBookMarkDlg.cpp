/*
 * Shows a strip of bookmarks and passes clicks on to the book, CFPGameInfoDlg. A click on an entry
 * or a page button ends in OpenPage, which asks the book to select a page and changes no mark
 * here. The marks change in ShowPage, which gets the number of the open page. The index of a row
 * in kPages is also the index of its entry button, and that ties the two directions together.
 */
#include "dialogs/mercenary/CFBookMarkDlg.h"

#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/PaperText.h"

// The order matters beyond display: SelectTab shows only the first four rows while
// LIMIT_ITEM_COLLECTION is switched off, so the equipment collections have to stay behind them.
static constexpr CollectionPage kPages[] = { { 6, kRideDictionaryWindow, InterfaceText(4248) },
    { 7, kDecorateDictionaryWindow, InterfaceText(4201) }, { 8, kClothesDictionaryWindow, InterfaceText(4249) },
    { 9, kKeyDictionaryWindow, InterfaceText(4533) }, { 10, kWeaponDictionaryWindow, InterfaceText(7307) },
    { 11, kDefenceDictionaryWindow, InterfaceText(7308) }, { 12, kAccessoriesDictionaryWindow, InterfaceText(7309) } };

std::span<const CollectionPage> GetCollectionPages() { return kPages; }

const DialogLayout& CFBookMarkDlg::Layout() const
{
    using D = CFBookMarkDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(6793, u"imagestatic_bg", kNoMouse),
        Bind<&D::tabs>(6794, u"button_bookmark%d", From(1), Click<&D::SelectTab>),
        Bind<&D::entries>(
            6800, u"button_bookmarkhave%d", From(1), DT_CENTER | DT_VCENTER, kHidden, Click<&D::OpenEntry>),
        Bind<&D::pages>(6811, u"button_page%d", From(1), kHidden, Click<&D::OpenPage>),
        Bind<&D::pageNames>(6822, u"statictext_buttonpage%d", From(1), DT_CENTER | DT_VCENTER, kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FBookMarkDlg/DLG_FBookMark.ddf",
        .dialog = u"dialog_bookmark",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .popup = true };
    return layout;
}
REGISTER_DIALOG(CFBookMarkDlg, CFBookMarkDlg::kId);

// The picture has a row for the page that is open.
static void MarkEntry(CDUIButton& entry, bool isOpen)
{
    constexpr int32_t width = 404, height = 32;
    // An open entry takes the rows 32 to 64 of the picture, a closed one the rows 0 to 32.
    const int32_t top = isOpen ? height : 0;
    entry.SetTextureRect({ 0, top, width, top + height });
}

void CFBookMarkDlg::OnCreate()
{
    const auto place = [](CDUIControl* control, int32_t dx, int32_t dy)
    {
        control->MoveBy(dx, dy);
        OutlineOnPaper(control);
    };
    place(back, 12, -28);
    for (CDUIButton* const entry : entries)
    {
        place(entry, 9, -16);
        MarkEntry(*entry, false);
    }
    for (int32_t i = 0; i < kTabs; i++)
    {
        place(tabs[i], 12, -28);
        place(pages[i], 53, 0);
        place(pageNames[i], 53, 0);
        tabs[i]->SetEnabled(i == 0); // the others are empty
    }
    SelectTab(0);
}

void CFBookMarkDlg::SelectTab(int32_t tab)
{
    constexpr int32_t firstOfEquipment = 4;
    const bool all = !IsSwitchedOff(LIMIT_ITEM_COLLECTION);
    openTab = tab;
    for (int32_t i = 0; i < kTabs; i++)
        tabs[i]->SetSelected(i == tab);
    for (int32_t entry = 0; entry < kEntries; entry++)
    {
        // There are ten buttons but seven rows, so the last three stay blank and hidden, and
        // kPages is not read past its end.
        const bool isThere = tab == 0 && entry < int32_t(std::size(kPages));
        entries[entry]->SetText(isThere ? kPages[entry].name.Get() : u"");
        entries[entry]->SetVisible(isThere && (all || entry < firstOfEquipment));
    }
}

void CFBookMarkDlg::OpenEntry(int32_t entry)
{
    if (openTab == 0 && entry < int32_t(std::size(kPages)))
        OpenPage(kPages[entry].page);
}

void CFBookMarkDlg::OpenPage(int32_t page)
{
    // Without an open book the click has no effect.
    if (auto* const book = pclClient->GetDialog<CFPGameInfoDlg>())
        book->SelectPage(page);
}

void CFBookMarkDlg::ShowPage(int32_t page)
{
    SetVisible(true);
    for (int32_t entry = 0; entry < int32_t(std::size(kPages)); entry++)
        MarkEntry(*entries[entry], kPages[entry].page == page);
    // The pages 0 to 5 have a button and a name here, and just the matching pair is shown. The
    // collections begin at page 6, so for them all six pairs are hidden and an entry is marked
    // instead.
    for (int32_t i = 0; i < kTabs; i++)
        for (CDUIControl* const control :
            { static_cast<CDUIControl*>(pages[i]), static_cast<CDUIControl*>(pageNames[i]) })
            control->SetVisible(i == page);
}
