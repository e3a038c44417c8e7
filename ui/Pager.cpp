/*
 * Keeps a page number within its bounds and shows it through ShowNumber, counting from 0 inside
 * and from 1 on the label. Pager counts entries itself; ServedPager sends for pages with Ask,
 * takes them in Arrived, and needs Wake called again and again to free its buttons after the
 * pause.
 */
#include "ui/Pager.h"

#include "core/Format.h"
#include "ui/RequestPause.h"
#include "ui/UiHost.h"

#include <algorithm>

void PageControls::ShowNumber(int32_t page, int32_t pages, bool rests)
{
    if (label)
        label->SetCaptionText(Format(format, page + 1, pages).c_str());
    if (back)
        back->SetEnabled(!rests && page > 0);
    if (on)
        on->SetEnabled(!rests && page + 1 < pages);
}

void Pager::SetCount(int32_t newEntries, int32_t newPerPage)
{
    entries = std::max(newEntries, 0);
    perPage = std::max(newPerPage, 1);
    SetPage(page);
}

void Pager::SetPage(int32_t newPage)
{
    // Pages() must give at least 1, even without entries, as clamp needs ordered bounds.
    page = std::clamp(newPage, 0, Pages() - 1);
    ShowNumber(page, Pages());
}

bool Pager::Turn(int32_t pagesOn)
{
    const int32_t before = page;
    SetPage(page + pagesOn);
    return page != before;
}

// --- Pages that the server keeps -------------------------------------------------------------------------------------

void ServedPager::Ask(int32_t newWanted, int32_t ofList)
{
    wanted = std::max(newWanted, 0);
    list = ofList;
    Rest();
    const RequestPause::Order nobodys(nullptr); // the next page may be asked for at once, whatever request brings them
    if (ask)
        ask(*dialog, wanted);
}

void ServedPager::Turn(int32_t pagesOn)
{
    // Nothing is asked while the page shown belongs to another list than the one last asked for.
    const int32_t next = std::clamp(page + pagesOn, 0, pages - 1);
    if (shownList == list && next != page)
        Ask(next);
}

bool ServedPager::Arrived(int32_t newPage, int32_t newPages)
{
    const int32_t last = std::max(newPages, 1) - 1;
    // Page 4 arrives with 4 pages left: page 3 is asked for, and false tells the caller to wait.
    // Having wanted the last page already ends the asking.
    if (newPage > last && wanted != last) // its last row has gone since
    {
        Ask(last);
        return false;
    }
    page = std::clamp(newPage, 0, last);
    pages = last + 1;
    shownList = list;
    ShowNumber(page, pages, rests);
    return true;
}

void ServedPager::Clear()
{
    page = 0;
    pages = 1;
    ShowNumber(page, pages, rests);
}

void ServedPager::Rest()
{
    askedAt = ui::Clock();
    rests = pause > 0;
    ShowNumber(page, pages, rests);
}

void ServedPager::Wake()
{
    if (!rests || ui::Clock() - askedAt < pause)
        return;
    rests = false;
    ShowNumber(page, pages);
}
