// How the thirty of a raid group are: weapon, name and life.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

class CFRaidGroupMemberStatusDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 666 };

    const DialogLayout& Layout() const override;
    void Show() override;
    // Redraws all places of one party, the empty ones too; numbers outside 0 to 9 are ignored.
    void RefreshParty(int32_t party);
    void RefreshAll();

private:
    // Ten parties of three. The arrays of 30 are indexed by party * 3 + place.
    static constexpr int32_t kParties = 10, kMembers = 30;

    void OnCreate() override;

    std::array<CDUIStatic*, kParties> numbers{};
    std::array<CDUIImageStatic*, kMembers> weapons{}, lives{};
    std::array<CDUIColorStatic*, kMembers> names{};
    // Width of a full life bar, 0 until OnCreate has measured it.
    int32_t barWidth = 0;
};
