// Experience and gold of a battle, near the top of the screen for three seconds.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIStatic;

class CFBootyExpGoldDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 649 };

    void ShowExpGold(int64_t gold, int64_t experience);
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    std::array<CDUIStatic*, 2> captions = {};
    CDUIColorStatic* experienceText = nullptr;
    CDUIStatic* goldText = nullptr;
    CDUIImageStatic* bonusMark = nullptr;
    uint32_t shownAt = 0;
    int32_t centre = 0;
};
