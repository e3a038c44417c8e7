// One mercenary of the corps learns from up to five others, who leave for it; page of the window about their growth.
#pragma once

#include "dialogs/contents/CorpsGrowth.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;

class CFCorpsSolComposeCompose : public CDialogInterface
{
public:
    static constexpr int32_t kId = 870;

    const DialogLayout& Layout() const override;
    void Rebuild(); // from the hall
    void ClearLesson();
    void Run();

private:
    static constexpr int32_t kRows = 5, kTeachers = 5;

    void OnCreate() override;
    void Sort();
    void ShowRows();
    void ShowRow(int32_t row);
    void Choose(int32_t row);
    void ShowPreview();
    int32_t GetReachedLevel() const;
    bool IsChosen(const HallMember& member) const;
    bool CanChoose(const HallMember& member) const;

    std::array<CDUIImageStatic*, kRows> rowBacks, rowFrames, rowPortraits, rowCovers;
    std::array<CDUIStatic*, kRows> rowNames, rowLevels;
    std::array<CDUICheckBox*, kRows> ticks;
    std::array<CDUIImageStatic*, kTeachers> teachers;
    CDUIImageStatic* learner;
    CDUIStatic *learnerLevel, *nobody;
    CDUIColorStatic *levels, *exp, *cost;
    CDUIComboBox* order;
    Pager pager;
    std::vector<HallMember> members;
    Lesson lesson;
};
