// The last step before a match of the league: who stands where. A click on one and another lets them change places.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CFLOASwitchSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 889 };

    const DialogLayout& Layout() const override;
    void SetSlotKinds(const DAVSwitchPlaces& places);
    void SetSlotKind(int32_t slot, int32_t kind);
    void FillSlots();
    void LockSlots();

private:
    void OnCreate() override;
    void Choose(int32_t slot);
    void ShowSkills(int32_t slot);
    void Deselect();
    void ShowLook(int32_t slot, bool isSelected);

    std::array<CDUIButton*, kDAVSquad> buttons{};
    std::array<CDUIImageStatic*, kDAVSquad> portraits{};
    std::array<int32_t, kDAVSquad> kinds{};
    DialogModelSet line;
    int32_t selected = -1;
};
