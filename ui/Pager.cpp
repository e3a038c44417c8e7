#include "ui/Pager.h"

#include "core/Format.h"

#include <algorithm>

void Pager::SetCount(int32_t newEntries, int32_t newPerPage)
{
    entries = std::max(newEntries, 0);
    perPage = std::max(newPerPage, 1);
    SetPage(page);
}

void Pager::SetPage(int32_t newPage)
{
    page = std::clamp(newPage, 0, Pages() - 1);
    if (label)
        label->SetCaptionText(Format(u"%d / %d", page + 1, Pages()).c_str());
    if (back)
        back->SetEnabled(page > 0);
    if (on)
        on->SetEnabled(page + 1 < Pages());
}

bool Pager::Turn(int32_t pagesOn)
{
    const int32_t before = page;
    SetPage(page + pagesOn);
    return page != before;
}
