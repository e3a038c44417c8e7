// How the stages went: time, grade, rewards, and who did which part.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;
class CDUIStatic;
struct PopStageResult;

// One SetResult call overwrites everything that depends on the result, so the window can be filled
// again without clearing it.
class CFPSResultDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 854 };

    const DialogLayout& Layout() const override;
    void SetResult(const PopStageResult& result);

private:
    // One label more than the rows, because a scale from 0 to 100 in steps of 20 has six marks.
    static constexpr int32_t kMembers = 3, kRows = 5, kLabels = 6;

    void OnCreate() override;
    void ShowGrade(int32_t stages);
    void ShowRow(size_t row, const int64_t (&values)[kMembers]);

    CDUIImageStatic *decoration, *grade, *coin;
    CDUIStatic *time, *stages, *bosses, *coins;
    std::array<CDUIStatic*, kMembers> names, rewards, memberStages;
    std::array<CDUIImageStatic*, kRows> boxes, gauges;
    // Indexed by row; orange belongs to member 0, blue to member 1 and green to member 2.
    std::array<CDUIImageStatic*, kRows> orange, blue, green; // the members' parts
    std::array<CDUIStatic*, kRows> explanations;
    std::array<CDUIStatic*, kLabels> percents;
};
