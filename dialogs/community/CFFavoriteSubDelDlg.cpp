/*
 * Asks whether a remembered place is to be deleted. Open keeps the slot and shows the stored name
 * of that place; Confirm then sends the slot to have it deleted, while Cancel only shows the
 * player a message. Both ways close the window, and the close button counts as Cancel.
 */
#include "dialogs/community/CFFavoriteSubDelDlg.h"

#include "game/cltClient.h"
#include "game/world/FavoritePlaceList.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFFavoriteSubDelDlg::Layout() const
{
    using D = CFFavoriteSubDelDlg;
    // Static, because the layout returned by reference goes on pointing here.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12181, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12182, u"imagestatic_bottombg", kNoMouse),
        Unnamed<CDUIColorStatic>(12176, u"colorstatic_title"),
        Unnamed<CDUIColorStatic>(12177, u"colorstatic_subtitle"),
        Bind<&D::name>(12178, u"editbox_mapname", kNoMouse),
        Unnamed<CDUIButton>(12179, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12180, u"button_cancel", Click<&D::Cancel>),
        On<&D::Cancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Favorite/DLG_FavoriteSubDel.ddf",
        .dialog = u"dialog_FavoriteSubDel",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFavoriteSubDelDlg, CFFavoriteSubDelDlg::kId);

void CFFavoriteSubDelDlg::Open(int32_t newSlot)
{
    slot = newSlot;
    name->SetText(pclClient->GetFavoritePlaceList().GetName(slot), true);
    Show();
    Activate(true);
}

void CFFavoriteSubDelDlg::Confirm()
{
    // The slot travels as one byte, so it has to lie within 0 to 255; 256 would go out as 0.
    Send(FavoriteDeleteRequest{ uint8_t(slot) });
    CloseDialog();
}

void CFFavoriteSubDelDlg::Cancel()
{
    Tell(NotifyText(1742));
    CloseDialog();
}
