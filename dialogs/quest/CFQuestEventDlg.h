// The talk with a villager whom the player's guild can win for its village.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIStatic;

class CFQuestEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 197 };

    const DialogLayout& Layout() const override;

    void ShowEvent(int32_t kind, int32_t newEvent, int32_t state, int32_t village, int32_t amount);
    void CloseEvent();

private:
    void OnCreate() override;
    void Persuade();
    void TakeItem() { AnswerItem(true); }
    void RefuseItem() { AnswerItem(false); }
    void AnswerItem(bool take);

    CDUIStatic* title;
    CDUIEditBox *name, *explain, *more;
    CDUIButton *persuade, *take, *refuse;
    int32_t kind = -1, event = 0, village = 0;
};
