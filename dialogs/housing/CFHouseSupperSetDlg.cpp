/*
 * Lets the player pick which groups are asked to a supper, and sends the request. SetGuests has to
 * come first: it keeps a copy of the message, notes the dish by its slot and ticks the groups on
 * offer. Each change of a checkbox edits the group mask in that copy, so Begin sends whatever the
 * mask holds at that moment.
 */
#include "dialogs/housing/CFHouseSupperSetDlg.h"

#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFHouseSupperSetDlg::Layout() const
{
    using D = CFHouseSupperSetDlg;
    static constexpr const char16_t* kGroups[] = { u"friend", u"party", u"guild", u"nation", u"mercenary", u"master" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7946, u"statictext_title"),
        Unnamed<CDUIButton>(7962, u"button_help", Help<201>),
        Unnamed<CDUIColorStatic>(7947, u"colorstatic_explain"),
        Bind<&D::groups>(7954, u"checkbox_%s", Each{ kGroups }, kHidden, Change<&D::Choose>),
        Unnamed<CDUIButton>(7960, u"button_supperstart", Click<&D::Begin>),
        Unnamed<CDUIButton>(7961, u"button_suppercancle", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSupperSet/DLG_SupperSet.ddf",
        .dialog = u"dialog_supperset",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSupperSetDlg, CFHouseSupperSetDlg::kId);

void CFHouseSupperSetDlg::OnCreate()
{
    ScalePosition(*this);
    pclClient->QueueEffectSound(155);
}

void CFHouseSupperSetDlg::SetGuests(const SupperGuests& news)
{
    guests = news;
    dish = PickedItem::Told(guests.slot);
    for (size_t i = 0; i < groups.size(); i++)
    {
        // Bit i of the mask belongs to checkbox i: a mask of 5 shows and ticks boxes 0 and 2 and
        // hides the others.
        const bool isThere = guests.groups & (1 << i);
        groups[i]->SetVisible(isThere);
        groups[i]->SetChecked(isThere);
    }
    Show();
}

void CFHouseSupperSetDlg::Choose(int32_t group)
{
    constexpr int16_t kTick = 37;
    pclClient->QueueEffectSound(kTick);
    // Touches this group's bit alone: unticking group 2 turns a mask of 5 into 1.
    guests.groups = groups[size_t(group)]->IsChecked() ? guests.groups | (1 << group) : guests.groups & ~(1 << group);
}

void CFHouseSupperSetDlg::Begin()
{
    constexpr int16_t kBell = 142;
    constexpr int32_t kDishIsGone = 3037;
    // The dish may have left its slot, or another may lie there, since the message came. Without a
    // match of the unique number no request goes out.
    if (!dish.IsThere() || dish.GetUnique() != guests.dish.unique)
        return Tell(NotifyText(kDishIsGone));
    pclClient->QueueEffectSound(kBell);
    Send(SupperRequest{ .groups = guests.groups, .dish = guests.dish, .member = dish.GetOwner(), .slot = dish });
    CloseDialog();
}
