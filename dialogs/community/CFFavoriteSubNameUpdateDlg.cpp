/*
 * Lets the player rename a remembered place. Open keeps the slot and puts the present name into
 * the edit box, so that the player changes it instead of starting afresh. Enter and the OK button
 * both end in Confirm, which sends slot and text together; Cancel and the close button send no
 * request and show a message.
 */
#include "dialogs/community/CFFavoriteSubNameUpdateDlg.h"

#include "game/cltClient.h"
#include "game/world/FavoritePlaceList.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFFavoriteSubNameUpdateDlg::Layout() const
{
    using D = CFFavoriteSubNameUpdateDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12174, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12175, u"imagestatic_bottombg", kNoMouse),
        Unnamed<CDUIColorStatic>(12169, u"colorstatic_title"),
        Unnamed<CDUIColorStatic>(12170, u"colorstatic_subtitle"),
        Bind<&D::name>(12171, u"imeedit_nameedit", Enter<&D::Confirm>),
        Unnamed<CDUIButton>(12172, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12173, u"button_cancel", Click<&D::Cancel>),
        On<&D::Cancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Favorite/DLG_FavoriteSubNameEdit.ddf",
        .dialog = u"dialog_FavoriteSubNameEdit",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFavoriteSubNameUpdateDlg, CFFavoriteSubNameUpdateDlg::kId);

// The limit of 50 sits in the box itself; Confirm sends the text without measuring it again.
void CFFavoriteSubNameUpdateDlg::OnCreate() { name->SetMaxLength(50); }

void CFFavoriteSubNameUpdateDlg::Open(int32_t newSlot)
{
    slot = newSlot;
    name->SetText(pclClient->GetFavoritePlaceList().GetName(slot), true);
    Show();
    Activate(true);
}

void CFFavoriteSubNameUpdateDlg::Confirm()
{
    // The slot is cut to one byte: 0 to 255 pass unchanged, 256 would become 0.
    FavoriteEditRequest request{ .index = uint8_t(slot) };
    request.name = name->GetText();
    Send(request);
    CloseDialog();
}

void CFFavoriteSubNameUpdateDlg::Cancel()
{
    Tell(NotifyText(1790));
    CloseDialog();
}
