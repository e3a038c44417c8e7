// What the player has won and lost: a page of the personal information.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListBox;

class CFTournamentInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 143;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    void OnCreate() override;
    void RequestRecords();
    void FillGradeTable();
    void ToggleGrades();
    void ShowGradeAndPoints();
    void FillSummary();
    void FillRecentList();

    CDUIColorStatic* grade = nullptr;
    CDUIStatic* points = nullptr;
    CDUIStatic* fame = nullptr;
    CDUIListBox *grades = nullptr, *summary = nullptr, *recent = nullptr;
    CDUIImageStatic* gradeBack = nullptr;
    CDUIStatic* gradeTitle = nullptr;
    CDUIButton* gradeClose = nullptr;
    uint32_t lastRequest = 0;
    bool showsGrades = false;
};
