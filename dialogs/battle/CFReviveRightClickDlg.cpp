/*
 * Pops up a two-entry menu for one place of the squad and turns the choice into a request to use
 * an item from the bag. OpenAt stores the place, and Choose reads it when an entry is clicked. The
 * first entry acts on that one member, the second on the squad as a whole. If the bag holds no
 * fitting item, the player is told why instead.
 */
#include "dialogs/battle/CFReviveRightClickDlg.h"

#include "dialogs/mercenary/CFSelectSol.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "game/item/UseItemRecord.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFReviveRightClickDlg::Layout() const
{
    using D = CFReviveRightClickDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(10875, u"button_menu", Click<&D::Choose>), // both made from one
        Bind<&D::highlight>(3374, u"imagestatic_selmenu", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ReviveRightClick/DLG_ReviveRightClick.ddf",
        .dialog = u"dialog_reviverightclick",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFReviveRightClickDlg, CFReviveRightClickDlg::kId);

void CFReviveRightClickDlg::OnCreate()
{
    // OpenAt works out the menu's height from the size of entries, so they have to be filled here
    // first.
    entries.assign(buttons.begin(), buttons.end());
    buttons[0]->SetText(InterfaceText(3061).Get());
    buttons[1]->SetText(InterfaceText(3060).Get());
    buttons[1]->SetToolTipText(texts::RevivesAll.Get());
}

void CFReviveRightClickDlg::OpenAt(int32_t x, int32_t y, int32_t newPlace)
{
    constexpr int32_t above = 5;
    constexpr Grid grid{ .step = { 0, 20 }, .border = 24 };
    place = newPlace;
    // Lifts the menu so that it ends just above the point: two entries take 2 * 20 + 24 + 5 = 69,
    // so y = 300 opens it at 231.
    PopUpMenu::OpenAt({ x, y - int32_t(entries.size()) * grid.step.y - grid.border - above }, grid);
}

// True means that a request was sent, not that it was granted. Without a fitting item nothing is
// played or sent.
bool CFReviveRightClickDlg::UseItemOfKind(int32_t useKind, int32_t target)
{
    constexpr int16_t revival = 29;
    const PickedItem item = BagSearch::FindUsable(useKind);
    if (!item)
        return false;
    pclClient->QueueEffectSound(revival);
    Send(UseRequestOf(item), MakeUse(item, PickedMember::InSquad(target)));
    return true;
}

void CFReviveRightClickDlg::Choose(int32_t entry)
{
    constexpr int32_t revives = 26, cares = 65, squad = 9;
    cltPersonInfoChild* const person = FindOwnPerson();
    // A place outside 0 to 9, or no own person, gives null, so GetSol never gets a bad index.
    const cltSolInfo* const member = person && place >= 0 && place <= squad ? person->GetSol(place) : nullptr;
    // Only a fallen member can be revived. This leaves the menu open; the second entry needs no
    // member and goes on.
    if (entry == 0 && (!member || member->GetLife() > 0))
        return;
    if (UseItemOfKind(entry == 0 ? revives : cares, entry == 0 ? place : 0))
    {
        // For entry 0 member cannot be null here, because the check above has already returned.
        const cltKindInfo* const kind = entry == 0 ? member->GetKindInfo() : nullptr;
        if (const int32_t cry = kind ? kind->GetSoundEvent(0) : 0; cry > 0)
            pclClient->QueueEffectSound(int16_t(cry));
    }
    else if (person)
    {
        const auto& [tooStrong, notNow, notForHim] = person->GetRefusalMarks(); // why there is none
        // The order decides when several marks are set: tooStrong wins over notNow, and 1374 is
        // left for when neither is set.
        Tell(NotifyText(entry != 0 ? (notForHim ? 1378 : 1377) : tooStrong ? 1375 : notNow ? 1376 : 1374));
    }
    if (CDialogInterface* const choice = pclClient->GetDialog(CFSelectSol::kId))
        choice->Refresh();
    CloseDialog();
}
