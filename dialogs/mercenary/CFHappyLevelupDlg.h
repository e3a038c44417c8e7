// What a new level brings: a line in the corner, and a way to its page in the book of help.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFHappyLevelupDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 717 };

    void Arm(); // it shows itself when the player has time to read
    void Action() override;

    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

protected:
    const DialogLayout& Layout() const override;

private:
    void OpenHelp();
    void LoadText();

    CDUIColorStatic* greeting = nullptr;
    CDUIColorStatic* tip = nullptr;
    int32_t helpTopic = 0;
};
