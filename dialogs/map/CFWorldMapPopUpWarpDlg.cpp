/*
 * Shows the maps behind one place as a column of rows and opens the shared pop-up beside the row
 * under the mouse. Open fills and measures the rows, sizes the window to the widest text and then
 * places it; Offer later uses the maps stored there. The window can be shifted to fit the screen,
 * so Offer works from its actual position. Hiding the list hides the pop-up too.
 */
#include "dialogs/map/CFWorldMapPopUpWarpDlg.h"

#include "dialogs/map/CFWorldMapPopUpDlg.h"
#include "game/cltClient.h"
#include "game/common/UIColorTable.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFWorldMapPopUpWarpDlg::Layout() const
{
    using D = CFWorldMapPopUpWarpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::bar>(12439, u"imagestatic_selmenu", kNoMouse | kHidden),
        Bind<&D::rows>(12419, u"button_submap%d", From(1), DT_CENTER | DT_VCENTER, kHidden,
            When<EVENT_DUI_BUTTON_MOUSEOVER, &D::Offer>, When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideBar>),
        Bind<&D::line>(12440, u"imagestatic_line", kNoMouse),
        Bind<&D::name>(12441, u"static_mapname", DT_CENTER | DT_VCENTER),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WorldMap/DLG_WorldMapPopUpWarp.ddf",
        .dialog = u"dialog_worldmappopupwarp",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}

void CFWorldMapPopUpWarpDlg::Hide()
{
    if (popUp)
        popUp->Hide();
    SetVisible(false);
}

void CFWorldMapPopUpWarpDlg::Open(Point at, const HuntMap& place, const std::u16string& title)
{
    constexpr int32_t margin = 10, spacing = 1, inset = 4, titleColour = 6, dungeonColour = 3;
    constexpr Color white = 0xFFFFFFFF;
    const cltMapManager& all = pclClient->GetMapManager();
    const int32_t rowHeight = rows[0]->GetHeight() + spacing, lineHeight = line->GetHeight();
    name->SetText(title);
    name->SetTextColor(GetColorByIndex(titleColour));
    name->SetLocation(margin, margin);
    line->SetLocation(margin, margin + rowHeight);
    int32_t widest = GetTextWidth(title.c_str(), *name->GetElement(0)), shown = 0;
    for (int32_t i = 0; i < kMaps; i++)
    {
        char16_t text[128] = {};
        CDUIButton& row = *rows[i];
        maps[i] = place.GetMapAt(i);
        // A map without a title is treated like an empty entry; the -1 also makes Offer pass over
        // it.
        if (maps[i] < 0 || !all.MakeMapTitle(maps[i], text, false, false))
            maps[i] = -1;
        row.SetVisible(maps[i] >= 0);
        if (maps[i] < 0)
            continue;
        row.SetText(text);
        row.SetTextColor(all.GetIndunKind(maps[i]) > 0 ? GetColorByIndex(dungeonColour) : white);
        // Rows are placed by the count of those shown, so empty entries leave no gaps. With
        // rowHeight 21 and a line of 2, the first row lies at 39 and the second at 60.
        row.SetLocation(margin, 6 * spacing + rowHeight * ++shown + margin + lineHeight);
        widest = std::max(widest, GetTextWidth(text, *row.GetElement(0)));
    }
    // The common width is known only after all texts have been measured.
    for (CDUIButton* const row : rows)
        row->SetWidth(widest);
    name->SetWidth(widest);
    line->SetWidth(widest);
    // The bar starts at 4 and the text at 10, so it reaches 6 pixels past the text on both sides.
    bar->SetWidth(widest + 2 * (margin - inset));
    HideBar();
    // In the same example two rows give a height of 90: the second ends at 80, and the margin of
    // 10 remains.
    SetLocationAndSize(
        GetX(), GetY(), widest + 2 * margin, rowHeight * (shown + 1) + lineHeight + 5 * spacing + 2 * margin);
    SetPosition(at.x, at.y);
    SetVisible(true);
    KeepOnScreen();
}

void CFWorldMapPopUpWarpDlg::Offer(int32_t row)
{
    constexpr int32_t overlap = 5, above = 9, inset = 4;
    if (!popUp || maps[row] < 0)
        return;
    // If the pop-up would pass the right edge of the screen, it goes to the left of the list. A
    // list at 700, 200 wide, with a pop-up of 150 would reach 1045, too far for a screen of 1024.
    const bool hasRoom = GetX() + GetWidth() - overlap + popUp->GetWidth() <= pclClient->GetScreenWidth();
    const Point corner{ GetX() - GetParent()->GetX(), GetY() - GetParent()->GetY() }; // it was kept on the screen
    popUp->SetPosition(corner.x + (hasRoom ? GetWidth() - overlap : overlap - popUp->GetWidth()),
        corner.y + rows[row]->GetY() - above);
    popUp->OpenForHuntMap(maps[row], 0);
    bar->SetLocation(inset, rows[row]->GetY());
    bar->SetVisible(true);
}

void CFWorldMapPopUpWarpDlg::HideBar() { bar->SetVisible(false); }
