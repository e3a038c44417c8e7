// Which reward the player wants for a quest: a part of the quest's talk.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListView;
class CDUIStatic;

class CFQuestSelectItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 885 };

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    static constexpr int32_t kRows = 10;

    void OnCreate() override;
    void Choose(int32_t row);
    void Request();
    void Leave();

    CDUIStatic* names[kRows];
    CDUIButton *request, *choices[kRows];
    CDUIImageStatic* frames[kRows];
    CDUIListView* pictures[kRows];
    int32_t chosen = -1;
    int32_t fullHeight = 0, requestY = 0;
};
