// The server proposes another one, and the player may move there.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;

class CFChangeServerListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 731 };

    const DialogLayout& Layout() const override;
    void Show() override;
    // The name is copied into offeredName, so the caller's string may go afterwards, but it must
    // not be null.
    void Open(int32_t newProposed, int32_t newOffered, const char16_t* name);

private:
    void ShowStep();
    void GoOn();

    CDUIStatic* listLabel;
    CDUIColorStatic* info;
    CDUIComboBox* servers;
    // False during the message, true once the list is shown; Show sets it back.
    bool choosing = false;
    int32_t proposed = 0, offered = 0;
    std::u16string offeredName;
};
