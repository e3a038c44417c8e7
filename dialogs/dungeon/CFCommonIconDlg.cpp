/*
 * Shows a row of six icons at the right of the screen while the boss's life window is visible and
 * the player is there. SetEvent stores the look of an event and redraws at once. Action also runs
 * every 500 ms, because the boss's window can appear or go without a word to this one.
 */
#include "dialogs/dungeon/CFCommonIconDlg.h"

#include "dialogs/dungeon/CFWorldBossHP.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFCommonIconDlg::Layout() const
{
    using D = CFCommonIconDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::first>(10, u"imagestatic_icon", kHidden), // the others are made after it
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FCommonIconDlg/DLG_CommonIcon.ddf",
        .dialog = u"dialog_commonicon",
        .controls = controls,
        .actionMs = 500,
        .until = Moment::Map }; // one boss follows another
    return layout;
}
REGISTER_DIALOG(CFCommonIconDlg, CFCommonIconDlg::kId);

namespace
{
    struct IconLook
    {
        Point corner; // on the sheet; the other look stands beside it
        int32_t toolTip;
    };
    // One entry for each icon, in order; the last serves events 5 to 8.
    constexpr IconLook kLooks[CFCommonIconDlg::kIcons] = { { { 80, 80 }, 6908 }, { { 240, 80 }, 6909 },
        { { 400, 80 }, 6910 }, { { 80, 120 }, 6911 }, { { 240, 120 }, 6912 }, { { 400, 120 }, 6949 } };

    int32_t IconOf(int32_t event) { return std::min(event, CFCommonIconDlg::kIcons - 1); }
}

void CFCommonIconDlg::OnCreate()
{
    // Read before the loop moves the first icon: its height gives the size and its y the gap. A
    // height of 40 and a y of 4 make a step of 44.
    const int32_t size = first->GetHeight(), step = size + first->GetY();
    for (int32_t i = 0; i < kIcons; i++)
    {
        ControlTemplate values;
        values.id = first->GetId() + i;
        values.x = i * step;
        values.width = values.height = size;
        values.texture = u"NGImg/SkillIcon8_40X40_00_000.tga";
        // The layout has only the first icon; the others are added with the ids that follow it, 11
        // to 15.
        icons[size_t(i)] = i ? AddImageStatic(values) : first;
        icons[size_t(i)]->SetLocation(i * step, 0);
        icons[size_t(i)]->SetTexture(values.texture.c_str());
        icons[size_t(i)]->SetToolTipText(InterfaceText(kLooks[i].toolTip).Get());
    }
    // The window's own x serves as the distance from the right edge, so it is read before the
    // move.
    SetPosition(ui::ScreenSize().width - kIcons * step - GetX(), GetY());
    Action();
}

void CFCommonIconDlg::SetEvent(int32_t event, bool alternate)
{
    constexpr int32_t kLastEvent = 8;
    // Other numbers are ignored, which keeps IconOf within the six icons.
    if (event < 0 || event > kLastEvent)
        return;
    events[event] = alternate;
    Action();
}

void CFCommonIconDlg::Action()
{
    constexpr int32_t kCell = 40;
    const auto* const boss = pclClient->GetDialog<CFWorldBossHP>();
    const bool on = boss && boss->IsVisible() && CFWorldBossHP::IsPlayerThere();
    for (int32_t i = 0; i < kIcons; i++)
    {
        // Looks through all events, because several can share an icon: if 6 and 7 are both set and
        // 7 ends, the last icon keeps its other look. An event never reported counts as not set.
        const bool alternate =
            std::ranges::any_of(events, [=](const auto& one) { return one.second && IconOf(one.first) == i; });
        // The other look lies one cell to the right: for the last icon the cut starts at 440
        // instead of 400.
        const Point at{ kLooks[i].corner.x + (alternate ? kCell : 0), kLooks[i].corner.y };
        icons[size_t(i)]->SetTextureRect({ at.x, at.y, at.x + kCell, at.y + kCell });
        icons[size_t(i)]->SetVisible(on);
    }
}
