// What the player has won and lost: a page of the personal information.
#pragma once

#include "ui/CDialogInterface.h"

// Pointers and a reference are all this header needs of these types, so declaring them is enough.
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListBox;
struct CompetitionRecords;

class CFTournamentInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 143 };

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
    void SelectTab(int32_t index);
    void FillRecentList();
    void AddResult(const std::u16string& name, bool isWon, const char16_t* how, const char16_t* type, int64_t when);
    void ListResults(const CompetitionRecords& records);
    void ListTeamMatches(int32_t list);

    // The bindings in Layout connect these controls by name. The methods use them without a test
    // for null, so they must not run before the dialog is created.
    CDUIColorStatic* grade = nullptr;
    CDUIStatic* points = nullptr;
    CDUIListBox *grades = nullptr, *summary = nullptr, *recent = nullptr;
    CDUIButton* tabs[3] = {};
    CDUIImageStatic* gradeBack = nullptr;
    CDUIStatic* gradeTitle = nullptr;
    CDUIButton* gradeClose = nullptr;
    CDUIStatic* fame = nullptr;
    // Clock at the last request, from which RequestRecords measures its pause.
    uint32_t lastRequest = 0;
    int32_t tab = 0; // all competitions, team matches of one, of three
    // Tells what ToggleGrades did last, so controls shown or hidden elsewhere would no longer
    // match it.
    bool showsGrades = false;
};
