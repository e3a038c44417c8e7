// The letters that have come since the player entered the game, newest first, ten a page.
#pragma once

#include "game/char/cltLetterUnit.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;
class CDUIStatic;
struct KeptLetter;

class CFLetterDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 42 };
    static constexpr int32_t kPageRows = 10;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override { ShowPage(page); } // there is a new one
    void Reset() override;

    void SetActionEnabled(bool on); // the button under the letter

private:
    KeptLetter* GetLetter(int32_t row) const; // of the page
    void ShowPage(int32_t newPage);
    void Read(int32_t row);
    void Choose();
    void Turn(int32_t newPage)
    {
        shown = 0;
        ShowPage(newPage);
    }
    void Back() { Turn(page - 1); }
    void Forward() { Turn(page + 1); }
    void Act();
    void CloseWindow();

    CDUIListBox* list;
    CDUIStatic *text, *number, *pageText;
    CDUIButton* action;

    int32_t page = 0;
    int32_t shown = 0; // the letter's number; 0: none
    LetterAction shownAction;
};
