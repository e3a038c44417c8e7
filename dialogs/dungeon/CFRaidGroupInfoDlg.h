// The raid group as a list for each of its ten parties. Its leader moves people from place to place.
#pragma once

#include "core/WhoIds.h"
#include "net/records/RaidGroup.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <string>

class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;
class RaidGroupMemberTable;

class CFRaidGroupInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 664 };

    const DialogLayout& Layout() const override;
    void RefreshList(); // ten empty parties
    // Numbers outside 0 to 9 are ignored.
    void RefreshParty(int32_t party);
    void RefreshAllParties();
    void Refresh() override { RefreshAllParties(); }
    void ClearSelections();

private:
    static constexpr int32_t kParties = 10;

    void OnCreate() override;
    void Select(int32_t party);
    void Move(RaidPlace from, RaidPlace to);
    void SetInputEnabled(bool on);
    void OpenMenu(int32_t party);
    void Chat(int32_t party);
    void Invite();
    void ToggleLives();
    void CheckReadiness();
    void AskWarpToLeader();
    void OpenPost();
    void ToggleMini();
    void Help();
    void CloseAll();

    CDUIStatic* title = nullptr;
    CDUIButton *invite = nullptr, *ready = nullptr, *mini = nullptr, *help = nullptr, *warp = nullptr, *post = nullptr,
               *lives = nullptr;
    CDUIComboBox* share = nullptr;
    std::array<CDUIStatic*, kParties> numbers{};
    std::array<CDUIListBox*, kParties> lists{};
    // Unset while no move has begun. A refresh of its party sets it anew from that list's
    // selection, so it doesn't point at a row that is no longer chosen.
    RaidPlace source; // chosen to be moved
    // The last row clicked in any of the lists. It outlives ClearSelections, because the double
    // click that opens a chat arrives after Select has run.
    RaidPlace clicked;
    // Flipped by ToggleMini alone, together with the size and the shifted buttons; setting it
    // elsewhere would put them out of step.
    bool isMini = false;
};

// Asks for a new raid group with the given character; usable while the dialog is closed.
void RequestRaidGroupCreate(CharId charId);
