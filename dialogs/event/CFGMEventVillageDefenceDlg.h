// How a village holds out, in percent.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIColorStatic;

class CFGMEventVillageDefenceDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 756 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetDefencePercent(int32_t percent);
    void ResetDefence();
    bool HasDefenceValue() const { return target >= 0 && target < kWhole; }

private:
    static constexpr int32_t kWhole = 100, kFirstBlow = 95;

    void OnCreate() override;

    DialogModelSet effects;
    std::array<CDUIImageStatic*, 2> digits;
    CDUIImageStatic* sign;
    CDUIColorStatic* text;
    int32_t target = -1, shown = -1;
    int32_t nextBlow = kFirstBlow; // at which percentage the village is seen to suffer again
    uint32_t lastStep = 0;
};
