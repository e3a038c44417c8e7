/*
 * Lists the hunting maps that match the level of the player's own character, ten to a page.
 * ShowPage does the work: it rebuilds the maps vector, hands its size to the pager and fills the
 * list box, and OnCreate, Refresh and the page buttons all run it. OpenInBook turns a clicked row
 * back into a place in that same vector, so rows, buttons and vector must stay in step.
 */
#include "dialogs/quest/CFDiaryDungeonDlg.h"

#include "dialogs/map/CFHuntMapInfoDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltMapLevelBands.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFDiaryDungeonDlg::Layout() const
{
    using D = CFDiaryDungeonDlg;
    static constexpr ListColumn columns[] = { { 50 }, { 50 }, { 180 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::grounds>(13962, u"listbox_work", Columns(columns)),
        PageText<&D::pager>(13976, u"statictext_page"),
        PageButton<&D::pager, -1, &D::ShowPage>(13974, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(13975, u"button_next"),
        Bind<&D::details>(13963, u"button_listC_%d", From(0), kHidden, Click<&D::OpenInBook>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryDungeonDlg.ddf",
        .dialog = u"dialog_DiaryWork",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFDiaryDungeonDlg, CFDiaryDungeonDlg::kId);

void CFDiaryDungeonDlg::OnCreate()
{
    grounds->EnableItemToolTips(true);
    ShowPage();
}

// A ground of several maps has one name.
static std::u16string NameOf(int32_t map)
{
    // The first ground that lists the map gives the name. A map that belongs to no ground falls
    // through to the title the map manager writes.
    const cltMapManager& maps = pclClient->GetMapManager();
    for (int32_t i = 0; i < cltMapManager::kHuntMaps; i++)
        if (const HuntMap* const hunt = maps.GetHuntMap(i); hunt && std::ranges::count(hunt->maps, map))
            return GetText_Gate(hunt->nameText);
    char16_t title[128] = {};
    maps.MakeMapTitle(map, title, false, false);
    return title;
}

void CFDiaryDungeonDlg::ShowPage()
{
    constexpr Color ink = 0xFF554D3F;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // With no character of one's own the vector is empty, so the rows stay blank and their buttons
    // hidden.
    maps = self ? cltMapLevelBands::ListForLevel(self->GetLevel()) : std::vector<int32_t>();
    pager.SetCount(int32_t(maps.size()), kRows);
    grounds->RemoveAllItems();
    for (int32_t row = 0; row < kRows; row++)
    {
        // With 23 maps and a page that begins at 20, rows 0 to 2 are filled and the buttons of
        // rows 3 to 9 are hidden.
        const bool isThere = pager.First() + row < pager.End();
        details[size_t(row)]->SetVisible(isThere);
        if (!isThere)
            continue;
        const int32_t map = maps[size_t(pager.First() + row)];
        CDUIListBoxItem line;
        line.SetColumnTextAndValue(0, cltMapLevelBands::GetStatusText(map), map);
        line.SetColumnText(1, Format(u"%d", pclClient->GetMapManager().GetLevelLimit(map)));
        line.SetColumnText(2, NameOf(map));
        line.SetColor(ink);
        grounds->AddItem(line);
    }
}

void CFDiaryDungeonDlg::OpenInBook(int32_t row)
{
    // The button knows only its row, so the page's first place is added. A place past the end of
    // the vector opens nothing.
    const size_t place = size_t(pager.First() + row);
    auto* const book = place < maps.size() ? pclClient->GetOrOpenDialog<CFPGameInfoDlg>() : nullptr;
    if (!book)
        return;
    book->Show();
    book->SelectPage(CFPGameInfoDlg::kHuntingGrounds);
    // Looked up only after the book has been turned to its hunting grounds, and skipped if that
    // page does not exist.
    if (auto* const page = pclClient->GetDialog<CFHuntMapInfoDlg>())
        page->SelectMap(maps[place]);
}
