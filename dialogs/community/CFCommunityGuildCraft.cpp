/*
 * Shows the guild's reserved crafting in a window beside the community lists. The slots and their
 * handling come from GuildCraftSlots; this class supplies the layout, the starting position and
 * the call to OpenSlots once the controls exist.
 */
#include "dialogs/community/CFCommunityGuildCraft.h"

#include "dialogs/community/CFCommunityListDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"

#include <algorithm>

const DialogLayout& CFCommunityGuildCraft::Layout() const
{
    using D = CFCommunityGuildCraft;
    // The numbered sets start at 6, 11 and 16, so the first two have five ids each before the next
    // begins. Start and cancel begin disabled.
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Bind<&D::reservedText>(2, u"colorstatic_reserveinfo1"),
        Bind<&D::reservedPoints>(3, u"colorstatic_reserveinfo2"),
        Bind<&D::start>(4, u"button_start", kDisabled, Click<&D::Start>),
        Bind<&D::cancel>(5, u"button_cancel", kDisabled, Click<&D::Cancel>),
        Unnamed<CDUIImageStatic>(6, u"imagestatic_itemback%d", Numbers{ 1, kSlots }, kNoMouse),
        Bind<&D::slots>(11, u"listview_item%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONUP, &D::ShowReservation>),
        Bind<&D::covers>(
            16, u"imagestatic_disable%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ExplainLock>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityGuildCraft.ddf",
        .dialog = u"dialog_guildcraft",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .whole = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCommunityGuildCraft, CFCommunityGuildCraft::kId);

void CFCommunityGuildCraft::OnCreate()
{
    // The right edge touches the left edge of the lists, but never beyond the screen's left side:
    // lists at 300 and a width of 400 give -100, which becomes 0. Without the lists the window
    // stays where the layout puts it.
    if (const auto* const lists = pclClient->GetDialog<CFCommunityListDlg>())
        SetPosition(std::max(lists->GetX() - GetWidth(), 0), lists->GetY());
    OpenSlots();
}
