/*
 * Keeps a row of panels on the screen, one for each member of the player's squad, and remembers
 * which member is selected. Action opens missing panels, lets each do its own work and calls
 * LayOut when the row no longer fits. Select changes the member and passes the choice on to the
 * battlefield, the battle room and the equipment window. Panels are not held by pointer but found
 * by their window id, CFPannel::kId plus the member's number, so each use has to allow for a
 * missing one.
 */
#include "game/char/KZPannelManager.h"

#include "base/NProfiler.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFLOABattleCharMenu.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/menu/CFPannel.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "net/records/EventContents.h"
#include "present/cltBattleCharManager.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr int16_t kOpenSound = 44;
static constexpr int32_t kPanelGap = 12, kRightGap = 2;
// The two share a value but belong to different parameters: the first is read by RefreshDialogs,
// the second by PlaceFrame.
static constexpr int32_t kInventoryOnly = 0x80, kHideFrame = 0x80;

static const cltCharClient* Own() { return FindOwnChar(); }

static cltBFCharManagerClient* Fighters()
{
    // Null means that he is not on a battlefield, and the callers use it as that test.
    return Own() && Own()->GetBattlefieldIndex() >= 0 ? &FieldFighters() : nullptr;
}

// Not the whole squad has to fight on a battlefield.
static bool IsThere(int32_t member)
{
    const cltBFCharManagerClient* const fighters = Fighters();
    // Away from a battlefield nobody is missing, so each member counts as there.
    return !fighters || fighters->FindTeamCharBySquadSlot(member) >= 0;
}

// Looked up each time: a panel can be closed at any moment.
static CDialogInterface* FindPanel(int32_t member) { return pclClient->GetDialog(CFPannel::kId + member); }

void KZPannelManager::Action()
{
    PROFILE("KZPannelManager::Action");

    cltPersonInfoChild* const person = Own() ? Own()->GetPersonInfo() : nullptr;
    if (!person)
        return;
    // Falls back to the first member when the selected one has left or does not fight here. This
    // does not go through Select, so no greeting sounds and no other window is told.
    if (selected >= kMembers || !person->GetSol(selected)->IsUsed() || !IsThere(selected))
        selected = 0;

    if (!pclClient->GetDialog(CFQuickSlot::kId))
        pclClient->OpenDialog(CFQuickSlot::kId);
    // Looked up again after the opening, which may have failed; the use below tests for null.
    CDialogInterface* const frame = pclClient->GetDialog(CFQuickSlot::kId);

    bool changed = false;
    int32_t right = -1;
    for (int32_t i = 0; i < kMembers; i++)
    {
        const int32_t kind = person->GetSol(i)->GetKind();
        // Another kind in a slot may bring or remove a panel, so it calls for a new layout even if
        // the positions still look right.
        changed |= kinds[size_t(i)] != kind;
        kinds[size_t(i)] = kind;
        if (kind >= 1 && kind <= 7999 && !pclClient->GetDialog(CFPannel::kId + i))
            pclClient->OpenDialog(CFPannel::kId + i);
        // Runs before the panel is measured, so that the row is judged by what the panel's own
        // Action has left.
        UpdatePanel(uint8_t(i));
        if (const CDialogInterface* const panel = FindPanel(i); panel && panel->IsVisible())
        {
            // Each visible panel must begin where the one before it ends. If the first covers 100
            // to 150 and the next stands at 160, the row has a gap and is laid out anew; the first
            // has nothing to compare with, as right is still -1.
            changed |= right >= 0 && panel->GetX() != right;
            right = panel->GetX() + panel->GetWidth();
        }
    }
    if (frame && !frame->IsMeantVisible() && !IsInDAVBattle())
        frame->Show();
    // The row is also laid out whenever its end is not kRightGap short of the screen's edge: on a
    // screen 1024 wide, just an end at 1022 is left alone.
    if (changed || (right >= 0 && right + kRightGap != pclClient->GetScreenWidth()))
        LayOut();
}

// The panels stand in a row above the frame, the first one on the left.
void KZPannelManager::LayOut()
{
    const CDialogInterface* const base =
        pclClient->GetDialog(IsInDAVBattle() ? CFLOABattleCharMenu::kId : CFQuickSlot::kId);
    if (!base)
        return;
    // First adds up the widths to find the row's right end, then places the panels backwards from
    // there. With the base at 100 and widths of 50, 60 and 70, x grows to 280 and the panels land
    // at 210, 150 and 100.
    int32_t x = base->GetX();
    for (int32_t i = 0; i < kMembers; i++)
        if (const CDialogInterface* const panel = FindPanel(i); panel && panel->IsVisible())
            x += panel->GetWidth();
    // Centres the row over the base. If that is 400 wide in the example, it ends at 500, the spare
    // 220 is halved and the row moves right by 110. A row wider than the base stays where it
    // begins.
    if (IsInDAVBattle())
        x += std::max(0, base->GetWidth() + base->GetX() - x) / 2;
    for (int32_t i = kMembers; i-- > 0;)
        if (CDialogInterface* const panel = FindPanel(i); panel && panel->IsVisible())
        {
            x -= panel->GetWidth();
            // A hidden base gives no height to go by, so the panel then keeps its own.
            const int32_t y = base->IsVisible() ? base->GetY() - panel->GetHeight() - kPanelGap : panel->GetY();
            panel->SetPosition(x, y);
        }
}

bool KZPannelManager::Select(uint8_t member)
{
    const cltSolInfo* const sol =
        member < kMembers && Own() && Own()->GetPersonInfo() ? Own()->GetPersonInfo()->GetSol(member) : nullptr;
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    // A refusal changes nothing: the old selection stays, and so does a pending silentSelect. Past
    // this point Own() is known to be set, since sol came from it.
    if (!kind || !IsThere(member))
        return false;
    const uint8_t before = std::exchange(selected, member);
    if (cltBFCharManagerClient* const fighters = Fighters())
        fighters->SelectTeamCharOfSquad(member);
    if (Own()->GetBattleRoomIndex() >= 0)
        pclClient->GetBattleChars().SelectBattleCharById(Own()->GetSlot(), member);
    if (CDialogInterface* const equipment = pclClient->GetDialog(CFSolEquipInven::kId);
        equipment && equipment->IsVisible())
        equipment->Refresh();
    // Both panels are brought up to date, the one that lost the selection and the one that gained
    // it.
    UpdatePanel(before);
    UpdatePanel(member);
    // Good for one successful selection, then cleared, so whoever wants silence has to ask for it
    // each time.
    const bool silent = std::exchange(silentSelect, false);
    if (!silent && !Own()->IsInBattle() && sol->GetLife() > 0 && kind->GetSoundEvent(kindvoice::kGreets) > 0)
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(kindvoice::kGreets)));
    LayOut();
    return true;
}

void KZPannelManager::RefreshDialogs(int32_t flags)
{
    if (pclClient->GetGameState() != kStatePlaying)
        return;
    constexpr int32_t flowers = 1; // who plays there has no use for his things
    // Beyond the applied part of this event both windows are closed, whatever the flags say, and
    // no sound is played.
    if (cltCharClient* const self = FindOwnChar();
        self && self->GetEventContents().type == flowers && self->GetEventContents().part > EventContentsPart::kApplied)
    {
        pclClient->CloseDialog(CFSolInvenAllDlg::kId);
        pclClient->CloseDialog(CFSolEquipInven::kId);
        return;
    }
    CDialogInterface* const inventory = pclClient->GetDialog(CFSolInvenAllDlg::kId);
    // An inventory that is already open is refreshed and the equipment closed; otherwise both are
    // opened, the equipment for the selected member. With kInventoryOnly nothing is opened: a
    // missing inventory stays missing.
    if (flags & kInventoryOnly || inventory)
    {
        if (inventory)
            inventory->Refresh();
        pclClient->CloseDialog(CFSolEquipInven::kId);
    }
    else
    {
        pclClient->OpenDialog(CFSolInvenAllDlg::kId);
        if (!pclClient->GetDialog(CFSolEquipInven::kId))
            pclClient->OpenDialog(CFSolEquipInven::kId, selected);
    }
    if (!(flags & kInventoryOnly))
        pclClient->QueueEffectSound(kOpenSound);
}

void KZPannelManager::PlaceFrame(uint32_t flags, int32_t x, int32_t y)
{
    // The two menus exclude each other: the one that does not suit the present battle is hidden
    // even if the other is missing or is to be hidden too.
    CDialogInterface* const hidden =
        pclClient->GetDialog(IsInDAVBattle() ? CFBattleCharMenu::kId : CFLOABattleCharMenu::kId);
    CDialogInterface* const shown =
        pclClient->GetDialog(IsInDAVBattle() ? CFLOABattleCharMenu::kId : CFBattleCharMenu::kId);
    if (hidden)
        hidden->Hide();
    if (shown && flags & kHideFrame)
        shown->Hide();
    else if (shown)
    {
        // Zero for both means to leave the menu where it is, so it cannot be moved to the screen's
        // corner this way; 0 and 5 would move it.
        if (x != 0 || y != 0)
            shown->SetPosition(x, y);
        shown->Show();
    }
}

void KZPannelManager::UpdatePanel(uint8_t member)
{
    // A number past the last member would lead to a window id outside the panels, so it is
    // ignored.
    if (CDialogInterface* const panel = member < kMembers ? FindPanel(member) : nullptr)
        panel->Action();
}

bool KZPannelManager::RequestRefreshAll()
{
    for (int32_t i = 0; i < kMembers; i++)
        if (CDialogInterface* const panel = FindPanel(i); panel && panel->IsVisible())
            panel->Refresh();
    return true;
}

void KZPannelManager::CloseAll()
{
    // Lasts until the next Action, which opens the panels again for members with a fitting kind.
    for (int32_t i = 0; i < kMembers; i++)
        pclClient->CloseDialog(CFPannel::kId + i);
}

int32_t KZPannelManager::GetSelectedPanelValue() const
{
    const cltBFCharManagerClient* const fighters = Fighters();
    // On a battlefield the answer is the member's place in the team, elsewhere his place in the
    // squad. 0 is also the answer when the panel is missing, so it does not prove that the first
    // member is selected.
    return !FindPanel(selected) ? 0 : fighters ? fighters->FindTeamCharBySquadSlot(selected) : selected;
}
