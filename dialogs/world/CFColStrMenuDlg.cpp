/*
 * Shows a button for each known building of the colosseum and opens the window behind it.
 * SetStructures stores the kinds by place, and RefreshButtons, which has to be called after it,
 * turns them into visible buttons. A click gives OpenFacility the place, which finds the kind and
 * its window in kBuildings. Action hides or closes the menu when the player's situation no longer
 * fits.
 */
#include "dialogs/world/CFColStrMenuDlg.h"

#include "core/WindowIds.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/town/CFHospitalDlg.h"
#include "dialogs/town/CFWarpStationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <set>

struct MenuPlace
{
    uint8_t kind;
    WindowId dialog;
    int32_t left, top; // of its picture
};
// A kind that is missing here gets no button, whatever SetStructures stored. The pictures lie in
// one shared texture.
static constexpr MenuPlace kBuildings[] = { { 2, kColBankWindow, 1, 53 }, { 22, CFColHospitalDlg::kId, 1, 0 },
    { 26, CFColWarpStationDlg::kId, 0, 159 } };

// Null for a kind outside the table, which includes 0, the empty place.
static const MenuPlace* FindBuilding(uint8_t kind)
{
    const auto found = std::ranges::find(kBuildings, kind, &MenuPlace::kind);
    return found == std::end(kBuildings) ? nullptr : found;
}

const DialogLayout& CFColStrMenuDlg::Layout() const
{
    using D = CFColStrMenuDlg;
    // The buttons count from 0, so the number that a click passes on is also the index into
    // structures.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5438, u"statictext_colosseumname", kLineCentre),
        Bind<&D::buttons>(5439, u"button_str%d", From(0), Click<&D::OpenFacility>),
        On<&D::SwitchOff>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Colosseum/ColStrMenu/DLG_ColStrMenu.ddf",
        .dialog = u"dialog_ColStrMenu",
        .controls = controls,
        .actionMs = 1000 };
    return layout;
}
REGISTER_DIALOG(CFColStrMenuDlg, CFColStrMenuDlg::kId);

void CFColStrMenuDlg::Show()
{
    int32_t left, top;
    // A menu that is already visible stays where it is; otherwise it goes to the left of its
    // button in the shortcut menu.
    const auto* const menu = IsVisible() ? nullptr : pclClient->GetDialog<CFShortCutMenuDlg>();
    if (menu && menu->GetButtonPos(kColosseumButton, left, top))
        SetPosition(left - GetWidth(), top);
    CDialogInterface::Show();
}

void CFColStrMenuDlg::Action()
{
    // Battle is tested first: it only hides the menu, while leaving the colosseum closes it.
    if (const cltCharClient* const self = FindOwnChar(); self && self->IsInBattle())
        SetVisible(false);
    else if (!self || !pclClient->GetMapManager().IsColosseumMap(self->GetMapIndex()))
        CloseDialog();
}

void CFColStrMenuDlg::SwitchOff()
{
    // Closing runs through the shortcut menu's button; without that menu nothing happens.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kColosseumButton, false);
}

// Expects nine readable bytes. Stored 2, 22, 0 and new 0, 0, 26, with zeros after them, give 2,
// 22, 26; nine zeros clear everything.
void CFColStrMenuDlg::SetStructures(const uint8_t* kinds)
{
    const bool isEmpty = std::all_of(kinds, kinds + structures.size(), [](uint8_t kind) { return !kind; });
    for (size_t i = 0; i < structures.size(); i++)
        if (kinds[i] || isEmpty) // nothing stands here any more
            structures[i] = kinds[i];
}

void CFColStrMenuDlg::RefreshButtons()
{
    std::set<uint8_t> placed;
    for (size_t i = 0; i < buttons.size(); i++)
    {
        const MenuPlace* const building = FindBuilding(structures[i]);
        // Insertion fails for a kind already shown, so kinds 2, 2, 22 light the first and third
        // buttons only.
        const bool isShown = building && placed.insert(building->kind).second;
        buttons[i]->SetVisible(isShown);
        buttons[i]->SetEnabled(isShown);
        if (!isShown)
            continue;
        buttons[i]->SetTexture(LanguagePath(u"DUI/Button/button_Village_C_74X53.tga").c_str());
        // Each picture is 53 high: the bank's runs from 53 to 106.
        buttons[i]->SetTextureRect({ building->left, building->top, 301, building->top + 53 });
    }
    const cltCharClient* const self = FindOwnChar();
    if (placed.empty() || !self || !pclClient->GetMapManager().IsColosseumMap(self->GetMapIndex()))
        CloseDialog();
}

void CFColStrMenuDlg::OpenFacility(int32_t place)
{
    const MenuPlace* const building = FindBuilding(structures[size_t(place)]);
    // If the window was open, this click closes it and is done.
    if (!building || pclClient->CloseDialog(building->dialog))
        return;
    // Steps of 20 keep the windows of the first three places from covering each other fully.
    const Point corner = place == 1 ? Point{ 345, 80 } : place == 2 ? Point{ 365, 100 } : Point{ 325, 60 };
    pclClient->OpenDialog(building->dialog);
    if (CDialogInterface* const dialog = pclClient->GetDialog(building->dialog))
        dialog->SetPosition(corner.x, corner.y);
}
