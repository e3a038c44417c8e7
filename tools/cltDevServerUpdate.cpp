/*
 * Lays out a window with a list, two text boxes and two buttons. Closing is the one action bound
 * here; the reload button starts disabled and has no click handler.
 */
#include "tools/cltDevServerUpdate.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

const PlannedLayout& cltDevServerUpdate::Layout() const
{
    using D = cltDevServerUpdate;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2494, u"Server Update Manager - Data reloading for Server", kLineLeft),
        Unnamed<CDUIListBox>(2202, u"Server Update List"),
        Unnamed<CDUIEditBox>(1605, u"Description"),
        Unnamed<CDUIEditBox>(1607, u"Status"),
        Unnamed<CDUIButton>(2498, u"Reload Start", kDisabled),
        Unnamed<CDUIButton>(2499, u"Close", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    // Each row is the control's number, left, top and width, then a height where one is given.
    // List 2202 ends at 10 + 170 = 180, ten short of box 1605.
    static constexpr ControlSpot spots[] = {
        { 2494, 10, 32, 360 },
        { 2202, 10, 72, 170, 180 },
        { 1605, 190, 72, 180, 180, true },
        { 1607, 60, 260, 310 },
        { 2498, 170, 288, 110 },
        { 2499, 290, 288, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Server Update", { 380, 318 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevServerUpdate, cltDevServerUpdate::kId);
