/*
 * Shows a story book taken by its index from the item manager, one page at a time. ShowBook stores
 * the book, arranges the window for its kind, fills in the title and opens page 0; only then is
 * the window centred and shown. The page buttons step from the page that the book object itself
 * remembers, so the dialog keeps no page number of its own.
 */
#include "dialogs/quest/CFStoryBookDlg.h"

#include "game/char/Lookups.h"
#include "game/item/StoryBookTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFStoryBookDlg::Layout() const
{
    using D = CFStoryBookDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::right>(5523, u"imagestatic_rightbg", kNoMouse),
        Bind<&D::left>(5522, u"imagestatic_leftbg", kNoMouse),
        Bind<&D::close>(5529, u"button_close", Click<&D::CloseDialog>),
        Bind<&D::title>(5524, u"editbox_title"),
        Bind<&D::words>(5525, u"editbox_EXPLAIN", kNoMouse),
        Bind<&D::former>(5526, u"button_pre", Click<&D::ShowFormer>),
        Bind<&D::number>(5527, u"statictext_pagenum", kLineCentre),
        Bind<&D::next>(5528, u"button_next", Click<&D::ShowNext>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/StoryBook/DLG_StoryBook.ddf",
        .dialog = u"dialog_storybook",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFStoryBookDlg, CFStoryBookDlg::kId);

void CFStoryBookDlg::ShowBook(int32_t index)
{
    book = pclLogic->GetItemManager().GetStoryBooks().GetBook(index);
    if (!book)
        return CloseDialog();
    if (CDUIButton* const corner = GetTitleButton(1)) // it has one of its own, which moves with the leaves
        corner->SetVisible(false);
    // Without a second page there is nothing to turn, so the buttons and the number go together.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ former, number, next })
        control->SetVisible(book->GetPageCount() > 1);
    ApplyLayout(book->GetKind());
    title->SetText(book->GetTitle());
    ShowPage(0);
    // Comes after ApplyLayout, which may have changed the width.
    CentreOnScreen();
    Show();
}

// A letter has one page at a time, a book two leaves.
void CFStoryBookDlg::ApplyLayout(int32_t kind)
{
    // Indexed by kind. In the wide form the right leaf begins at 351, and the controls on it are
    // shifted by the same amount: former 119 + 351 = 470, close 253 + 351 = 604. Only the title
    // gets a place of its own.
    static constexpr struct
    {
        int32_t width, right;
        Rect title;
        int32_t former, next, close, words, number;
    } kinds[] = { { 360, 0, { 27, 55, 329, 78 }, 119, 212, 253, 28, 153 },
        { 711, 351, { 123, 333, 261, 383 }, 470, 563, 604, 379, 504 } };
    // Any other kind would index past the table; the window then keeps the arrangement it had.
    if (kind != StoryBook::Letter && kind != StoryBook::Book)
        return;
    const auto& place = kinds[kind];
    const auto move = [](CDUIControl& control, int32_t x) { control.SetLocation(x, control.GetY()); };
    SetLocationAndSize(GetX(), GetY(), place.width, GetHeight());
    left->SetVisible(kind == StoryBook::Book);
    move(*right, place.right);
    title->SetLocationAndSize(place.title.left, place.title.top, place.title.Width(), place.title.Height());
    move(*former, place.former);
    move(*next, place.next);
    move(*close, place.close);
    move(*words, place.words);
    move(*number, place.number);
}

void CFStoryBookDlg::ShowPage(int32_t page)
{
    // SetPage has the last word on the number: when it refuses, text, number and buttons stay as
    // they were.
    if (!book || !book->SetPage(page))
        return;
    // Pages count from 0, the display from 1. Of three pages, page 2 reads "3/3" and disables
    // next, since 2 + 1 < 3 fails.
    former->SetEnabled(page > 0);
    next->SetEnabled(page + 1 < book->GetPageCount());
    words->SetText(book->GetPageText(page));
    number->SetText(Format(u"%d/%d", page + 1, book->GetPageCount()));
}

void CFStoryBookDlg::ShowFormer()
{
    if (book)
        ShowPage(book->GetPage() - 1);
}

void CFStoryBookDlg::ShowNext()
{
    if (book)
        ShowPage(book->GetPage() + 1);
}
