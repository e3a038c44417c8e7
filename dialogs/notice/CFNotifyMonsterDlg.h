// The player has learnt more about a monster: which, how much of it, and how far his book is.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIEditBox;
class CDUIStatic;

class CFNotifyMonsterDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 198 };

    const DialogLayout& Layout() const override;

    void SetBackgroundByStage(int32_t stage);
    void ShowMonsterInfo(int32_t kind, int32_t stage, bool highlight); // stage 0..3, as the book's lists

private:
    void OnCreate() override;

    CDUIStatic *figure, *completion, *bar;
    CDUIStatic* stages[3];
    CDUIEditBox* message;
    CharacterView view{ *this };
};
