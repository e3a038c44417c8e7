// What points of the league buy, in three categories.
#pragma once

#include "dialogs/event/CFPointRewardDlg.h"

class CFLOARewardDlg : public CFPointRewardDlg
{
public:
    static constexpr WindowId kId{ 905 };
    // First and last of the kinds that GetPointKinds lists; change both places together.
    static constexpr uint8_t kFirstKind = 12, kLastKind = 14;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    std::span<const PointKind> GetPointKinds() const override;
    std::span<CDUIButton* const> GetTabs() const override { return modes; }
    int64_t GetPoints(int32_t ofTab) const override;
    bool LimitsGraded() const override { return false; }

    // One button for each kind, in the same order. Layout fills the pointers by binding, and
    // GetTabs hands them out as a span.
    std::array<CDUIButton*, 3> modes{};
};
