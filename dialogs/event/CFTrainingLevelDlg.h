// How far a training has come: a level of up to three digits.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFTrainingLevelDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 772 };

    const DialogLayout& Layout() const override;
    void SetLevel(int32_t newLevel);
    void Reposition(); // below what else stands there in a battle

private:
    void OnCreate() override;

    std::array<CDUIImageStatic*, 3> digits; // from the right
    Point place;
};
