/*
 * Keeps a table of window ids and opens the dialog behind an id when its page is selected. AddPage
 * fills the table, SelectPage hides the old page, then creates, places and activates the new one,
 * and ClosePages closes those that are open. The dialogs are looked up by id in the client each
 * time, so no page pointer is kept in the table.
 */
#include "ui/CDUIPageControl.h"

#include "core/WindowIds.h"
#include "game/cltClient.h"

#include <algorithm>

bool CDUIPageControl::AddPage(int32_t index, WindowId id, CDUIDialog* linked)
{
    if (!id || index < 0 || index >= kPages || pageCount >= kPages)
        return false;
    pageIds[size_t(index)] = id;
    pageCount++;
    // One linked dialog serves the whole control: the last one given wins, and it is attached to
    // pages created from then on.
    if (linked)
        linkedDialog = linked;
    return true;
}

int32_t CDUIPageControl::GetCurrentPageIndex() const
{
    const auto found = std::find(pageIds.begin(), pageIds.end(), currentPageId);
    // The test of the current id is needed because unused table entries are empty too; with no
    // page selected, the search would find the first of them.
    return currentPageId && found != pageIds.end() ? int32_t(found - pageIds.begin()) : -1;
}

CDialogInterface* CDUIPageControl::CreatePage(WindowId id)
{
    CDialogInterface* const page = pclClient->GetOrOpenDialog(id);
    if (!page)
        return nullptr;
    if (linkedDialog)
        page->AddPostRenderDialog(linkedDialog);
    page->SetLocationAndSize(page->GetX(), page->GetY(), width, height);
    // Kept hidden until SelectPage has put it in its place.
    page->SetVisible(false);
    page->SetParent(this);
    return page;
}

void CDUIPageControl::SelectPage(int32_t index)
{
    const WindowId id = index >= 0 && index < kPages ? pageIds[size_t(index)] : WindowId();
    if (!id)
        return;
    // Must come before the current id is overwritten, or the old page could no longer be found.
    if (CDialogInterface* const old = pclClient->GetDialog(currentPageId); old && currentPageId)
        old->SetVisible(false);
    // Set before the page exists, so if creation fails the current index still names the page that
    // was asked for.
    currentPageId = id;
    CDialogInterface* page = pclClient->GetDialog(id);
    // A dialog that is open under another parent goes through CreatePage as well, which sizes it
    // and makes this control its parent.
    if (!page || page->GetParent() != this)
        page = CreatePage(id);
    if (!page)
        return;
    SetPageDialog(page);
    if (CDialogInterface* const bookMark = pclClient->GetDialog(kBookMarkWindow))
        bookMark->SetPageDialog(page);
    // With x 100 and a page offset of 10 the page stands at 109; y has no such shift.
    const Point place = { x + pageOffset.x - 1, y + pageOffset.y };
    page->SetPosition(place.x, place.y);
    page->SetModelPosition(place.x, place.y);
    page->SetVisible(true);
    page->Reset();
    page->Activate(true);
}

void CDUIPageControl::ShowOpenPages(bool on)
{
    for (const WindowId id : pageIds)
        if (CDialogInterface* const page = id ? pclClient->GetDialog(id) : nullptr)
            page->SetVisible(on);
}

void CDUIPageControl::Show() { ShowOpenPages(true); }

void CDUIPageControl::Hide() { ShowOpenPages(false); }

void CDUIPageControl::ClosePages()
{
    for (const WindowId id : pageIds)
    {
        CDialogInterface* const page = id ? pclClient->GetDialog(id) : nullptr;
        if (!page)
            continue;
        pageCount--;
        // The current page is forgotten before its dialog closes, so no pointer to a closed dialog
        // is left set. The id stays in the table, and selecting it again can reopen the page.
        if (id == currentPageId)
        {
            currentPageId = {};
            SetPageDialog(nullptr);
        }
        page->CloseDialog();
    }
}

void CDUIPageControl::Close()
{
    ClosePages();
    CloseDialog();
}
