/*
 * Draws two bars and the house's name on a panel above the house menu. OnCreate notes how wide the
 * bars are when full, and ShowAbove counts employees and pieces, scales the bars from those widths
 * and places the panel.
 */
#include "dialogs/housing/CFHouseInfoMenuDlg.h"

#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFHouseInfoMenuDlg::Layout() const
{
    using D = CFHouseInfoMenuDlg;
    // Same order as parts and wholes in ShowAbove: the first bar is for employees at work, the
    // second for pieces not worn.
    static constexpr const char16_t* kGauges[] = { u"cleannes", u"durability" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7310, u"imagestatic_houseinfomenubg1", kNoMouse),
        Unnamed<CDUIImageStatic>(7311, u"imagestatic_houseinfomenubg2", kNoMouse),
        Bind<&D::name>(7312, u"colorstatic_housename"),
        Unnamed<CDUIStatic>(7313, u"statictext_cleannes"),
        Unnamed<CDUIStatic>(7314, u"statictext_durability"),
        Bind<&D::bars>(7315, u"statictext_%sbar", Each{ kGauges }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseInfoMenu/DLG_HouseInfoMenu.ddf",
        .dialog = u"dialog_houseinfomenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseInfoMenuDlg, CFHouseInfoMenuDlg::kId);

void CFHouseInfoMenuDlg::OnCreate()
{
    // ShowAbove overwrites the widths, so the full ones must be noted before it runs; scaling the
    // current width would shrink the bars each time.
    for (size_t i = 0; i < bars.size(); i++)
        fullWidths[i] = bars[i]->GetWidth();
}

void CFHouseInfoMenuDlg::ShowAbove(const CDUIDialog& menu)
{
    int32_t employed = 0, working = 0, pieces = 0, worn = 0;
    for (const HouseEmployee& employee : House().GetEmployees())
    {
        // An id of 0 is an empty place and counts neither as employed nor as working.
        employed += employee.id != 0;
        working += employee.id && employee.presence == HouseEmployee::kActive;
    }
    for (const SofumRecord& piece : House().GetSofums())
        if (House().GetKind(piece))
        {
            pieces++;
            worn += House().IsWorn(piece);
        }
    const int32_t parts[] = { working, pieces - worn }, wholes[] = { employed, pieces };
    // Multiplies before dividing, to keep the fraction: at a full width of 120, 3 of 4 gives 360 /
    // 4 = 90. With nobody employed the divisor is 1 and the bar has width 0.
    for (size_t i = 0; i < bars.size(); i++)
        bars[i]->SetLocationAndSize(
            bars[i]->GetX(), bars[i]->GetY(), fullWidths[i] * parts[i] / std::max(wholes[i], 1), bars[i]->GetHeight());
    name->SetText(House().GetInfo().name);
    // Sits on the menu's upper edge, so the menu must have its final position by now.
    SetPosition(menu.GetX(), menu.GetY() - GetHeight());
    Show();
}
