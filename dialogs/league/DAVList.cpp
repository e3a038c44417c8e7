/*
 * Gives list boxes of the league one common look and puts tier badges into their rows. A list is
 * set up once, and then each row gets its badge in the column that the caller names.
 */
#include "dialogs/league/DAVList.h"

#include "game/cltClient.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBox.h"
#include "ui/IconSheets.h"
#include "ui/cltDUIManager.h"

void SetUpDAVList(CDUIListBox& list, int32_t headerHeight)
{
    // Leaves 4 pixels around the badges, which are 40 high. The header's height is up to the
    // caller.
    constexpr int32_t rowHeight = 44;
    constexpr Color text = 0xFFC8B595, header = 0xFFEAA542;
    list.SetItemHeight(rowHeight);
    list.ShowHeader(true);
    list.SetHeaderHeight(headerHeight);
    list.SetTextColor(text);
    list.SetHeaderColor(header);
}

void ShowDAVTier(CDUIListBoxItem& row, int32_t column, int32_t tier)
{
    constexpr int32_t badges = 11, size = 40, perRow = 3;
    const int32_t texture =
        pclClient->GetDUIManager().GetResourceManager().AddTexture(GetIconSheetPath(IconSheet::Preset, badges).c_str());
    row.SetColumnIcon(column, texture, tier % perRow, tier / perRow * size, size, size);
}
