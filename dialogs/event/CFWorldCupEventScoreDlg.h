// The shoot-out's score: who shoots, and which shots went in.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;
class CDUIStatic;

class CFWorldCupEventScoreDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 884 };

    const DialogLayout& Layout() const override;
    void SetPlayers(const char16_t* first, const char16_t* second, int32_t turn);
    void SetScores(int32_t first, int32_t second);
    void SetGoalMarks(int32_t firstGoals, int32_t secondGoals, int32_t shots); // a bit for each shot of his

private:
    static constexpr int32_t kShots = 5;
    using Marks = std::array<CDUIImageStatic*, kShots>;

    void OnCreate() override;

    std::array<CDUIStatic*, 2> names, scores, goals;
    std::array<CDUIImageStatic*, 2> balls;
    Marks firstMarks, secondMarks;
};
