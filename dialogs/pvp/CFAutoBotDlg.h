// The helpers that hunt for the player: which of them serve him, how long still, and the switch of each.
#pragma once

#include "game/char/Autobot.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"
#include "ui/Pager.h"

#include <vector>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIListView;

class CFAutoBotDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 827;

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    static constexpr int32_t kColumns = 7, kRows = 2;

    void OnCreate() override;
    void ShowPage();
    CDUIImageStatic* GetMark(int32_t row, int32_t column) const;
    void Choose(int32_t row);
    void ShowChosen();
    void Switch();

    CDUIImageStatic *place, *focus;
    CDUIListView* picture;
    CDUIListView* rows[kRows];
    CDUIImageStatic *firstMarks[kColumns], *secondMarks[kColumns]; // over those that are running
    CDUICheckBox* isOn;
    CDUIColorStatic *explanation, *timeLeft;
    Pager pager;
    CharacterView view{ *this };
    std::vector<Autobot> helpers; // in the order of the list
    int32_t chosen = 0;           // buff; 0: none
};
