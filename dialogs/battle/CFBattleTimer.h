// How long a turn still takes, and what experience the last fight brought.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFBattleTimer : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 255 };

    void SetExpGain(uint32_t low, uint32_t high);
    void Show() override;
    void Hide() override;
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    static constexpr int32_t kDigits = 20;

    void ShowExpLabel(bool on);
    void ShowExpNumber();

    CDUIStatic* bar = nullptr;
    CDUIStatic* tens = nullptr;
    CDUIStatic* ones = nullptr;
    CDUIStatic* label = nullptr;
    CDUIStatic* labelTwice = nullptr;
    CDUIStatic* labelThrice = nullptr;
    CDUIStatic* digits[kDigits] = {};
    int32_t fullWidth = 0;
    bool expShown = false;
    int64_t exp = 0;
};

int32_t GetSharedExpRate(); // percent, while the party shares in an event
