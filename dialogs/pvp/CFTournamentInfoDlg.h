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
    void ShowTab(int32_t newTab); // of the recent results
    void FillRecentList();
    void FillTeamResults(int32_t list);

    CDUIColorStatic* grade = nullptr;
    CDUIStatic* points = nullptr;
    CDUIListBox *grades = nullptr, *summary = nullptr, *recent = nullptr;
    CDUIImageStatic* gradeBack = nullptr;
    CDUIStatic* gradeTitle = nullptr;
    CDUIButton* gradeClose = nullptr;
    CDUIStatic* fame = nullptr;
    CDUIButton* tabs[3] = {};
    int32_t tab = 0;
    uint32_t lastRequest = 0;
    bool showsGrades = false;
};
