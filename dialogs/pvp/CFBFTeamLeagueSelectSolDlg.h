// Chooses one mercenary of the squad for the team league.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

class CFBFTeamLeagueSelectSolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 703;

    const DialogLayout& Layout() const override;
    void SetTarget(int32_t newPlace); // of those that go along

private:
    static constexpr size_t kChoices = 8;
    static constexpr uint8_t kNobody = 255;

    void OnCreate() override;
    void FillSquad();
    void Select(int32_t choice);
    void Apply();
    bool IsNamed(uint8_t slot) const; // already

    std::array<CDUIButton*, kChoices> buttons{};
    std::array<CDUIImageStatic*, kChoices> portraits{};
    std::array<CDUIColorStatic*, kChoices> names{};
    std::array<uint8_t, kChoices> slots{};
    int32_t place = 0, selected = -1;
};
