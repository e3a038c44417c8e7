// Whose turn it is on the battlefield, how long it lasts, and the experience that was won.
#pragma once

#include "dialogs/battlefield/FieldRoomTexts.h"
#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFBattleFieldTimerDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 608 };

    void Show() override;
    void Hide() override;
    // A refresh does nothing beyond calling UpdateStartButton.
    void Refresh() override { UpdateStartButton(); }
    void Action() override;
    void DrawHookBefore(int32_t x, int32_t y) override;
    void SetApplyCountdown(const BFApplyInfo& info);
    void ShowExp(int32_t value);
    void SetSideInfo(const BFCharCount& side);

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void UpdateStartButton();
    void StartBattle();
    void ShowDigit(CDUIImageStatic& digit, uint32_t number, bool mine) const;

    static constexpr int32_t kDigits = 8;
    CDUIImageStatic *gauge = nullptr, *tens = nullptr, *ones = nullptr;
    CDUIStatic *expLabel = nullptr, *expLabelTwice = nullptr, *expLabelThrice = nullptr;
    // One control per digit: a number written this way fits up to 99999999, and a longer one would
    // have no control for its first digit.
    CDUIStatic* expDigits[kDigits] = {};
    CDUIButton* start = nullptr;
    CDUIStatic *timer = nullptr, *names[2] = {}, *versus = nullptr;
    // Signed, like the widths and coordinates that the controls take.
    int32_t fullWidth = 0;
    uint32_t announced = 0; // the last second that was heard
    FieldCountdown countdown;
};
