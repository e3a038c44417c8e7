// The battleground from above: who stands where, and who has a flag.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <vector>

class CDUIImageStatic;

class CFBattleGroundMiniMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 837 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    enum Sign : int32_t
    {
        kSelf,
        kRed,
        kBlue,
        kRedFlag,
        kBlueFlag,
    };
    enum Wave : int32_t
    {
        kOwnWave,
        kRedWave,
        kBlueWave,
    };
    void OnCreate() override;
    void ShowWave(Wave wave, size_t icon);
    void Place(size_t icon, Point tile, Sign sign, const char16_t* name);

    CDUIImageStatic* map = nullptr;
    DialogModelSet waves;
    std::vector<CDUIImageStatic*> icons; // of the members, then of both flags
};
