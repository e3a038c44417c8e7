// How many players make a team of the league.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

class CFBFTeamSelectUserMode : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 702 };

    const DialogLayout& Layout() const override;
    void SetMode(int32_t newMode);
    void SetPlace(int32_t newPlace) { place = newPlace; } // as the server has named it

private:
    void OnCreate() override;
    void Choose(int32_t choice);
    void Apply();

    CDUIColorStatic* explanation = nullptr;
    std::array<CDUIImageStatic*, 2> pictures{}; // alone, in threes
    int32_t mode = 0, place = -1;
};
