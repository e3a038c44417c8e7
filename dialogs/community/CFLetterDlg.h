// The notices that the server has sent since the player came, newest first, ten a page.
#pragma once

#include "game/char/cltLetterUnit.h"
#include "ui/CDialogInterface.h"

#include <deque>

class CDUIListBox;
class CDUIStatic;

class CFLetterDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 42 };
    static constexpr int32_t kPageRows = 10;
    static constexpr size_t kMaxLetters = 100;

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; } // it keeps the letters, also while nobody reads them
    void Show() override;
    void Reset() override;

    bool AddLetter(const cltLetterUnit& letter); // false: one like it lies there already
    int32_t CountUnread() const;
    void SetActionEnabled(bool on); // the button under the letter

private:
    struct Letter
    {
        cltLetterUnit letter;
        bool isRead = false;
    };

    int32_t CountPages() const { return (int32_t(letters.size()) + kPageRows - 1) / kPageRows; }
    Letter* GetLetter(int32_t row); // of the page
    void ShowPage(int32_t newPage);
    void Read(int32_t row);
    void Choose();
    void Turn(int32_t newPage)
    {
        shown = -1;
        ShowPage(newPage);
    }
    void Back() { Turn(page - 1); }
    void Forward() { Turn(page + 1); }
    void Act();
    void CloseWindow();

    CDUIListBox* list;
    CDUIStatic *text, *number, *pageText;
    CDUIButton* action;

    std::deque<Letter> letters; // as they came
    int32_t page = 0;
    int32_t shown = -1; // among the letters
    LetterAction shownAction;
};
