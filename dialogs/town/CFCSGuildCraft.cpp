/*
 * Holds two pages, work and reservations, at the same position and shows one at a time. OnCreate
 * must build both before it calls ShowPage, since that method and the refresh methods use the
 * pointers untested. Refreshing passes straight to the page concerned, whether or not it is
 * visible.
 */
#include "dialogs/town/CFCSGuildCraft.h"

#include "dialogs/town/CFCSGuildCraft_Reservation.h"
#include "dialogs/town/CFCSGuildCraft_Work.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFCSGuildCraft::Layout() const
{
    using D = CFCSGuildCraft;
    // The order counts: a name's place is the page number that ShowPage compares, 0 for work and 1
    // for reservations.
    static constexpr const char16_t* tabNames[] = { u"work", u"reservation" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12238, u"statictext_title"),
        Bind<&D::tabs>(12236, u"button_%s", Each{ tabNames }, Click<&D::ShowPage>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CSGuild/DLG_FCSGuild_Craft.ddf",
        .dialog = u"dialog_csguildcraft",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFCSGuildCraft, CFCSGuildCraft::kId);

void CFCSGuildCraft::OnCreate()
{
    constexpr Point pages{ 4, 50 };
    work = CreateChild<CFCSGuildCraft_Work>();
    work->SetPosition(pages.x, pages.y);
    reservations = CreateChild<CFCSGuildCraft_Reservation>();
    reservations->SetPosition(pages.x, pages.y);
    ShowPage(0);
}

void CFCSGuildCraft::ShowPage(int32_t page)
{
    SelectButton(tabs, page);
    work->SetVisible(page == 0);
    reservations->SetVisible(page == 1);
}

void CFCSGuildCraft::RefreshMaterials() { reservations->UpdateMaterials(); }

void CFCSGuildCraft::RefreshWork() { work->Refresh(); }

void CFCSGuildCraft::RefreshAll()
{
    work->Refresh();
    reservations->FillReservations();
}
