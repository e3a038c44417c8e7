// The hero's next grade: his new figure, with the head, hair and skin that he chooses.
#pragma once

#include "dialogs/login/HeroStage.h"
#include "present/ShapePartTables.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFHeroNextGradeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 657 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void OnDestroy() override;

private:
    static constexpr int32_t kRows = 4;

    void OnCreate() override;
    void ShowPrevious(int32_t row) { ChangePart(row, -1); }
    void ShowNext(int32_t row) { ChangePart(row, 1); }
    void ChangePart(int32_t row, int32_t step);
    void NamePart(int32_t row);
    int32_t CountChoices(int32_t row) const;
    void ShowFigure();
    void AskNextGrade();

    CDUIButton *turns[4], *left[kRows], *right[kRows];
    CDUIStatic *titles[kRows], *parts[kRows], *note;
    HeroStage stage{ *this };
    ShapePartTables tables;
    int32_t kind = 0;        // the next
    int32_t chosen[kRows]{}; // places in the lists
    bool keepsLook = false;  // she cannot choose
};
