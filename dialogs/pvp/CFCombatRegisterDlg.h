// Opens a room for a combat match: who may come, and what is at stake.
#pragma once

#include "net/records/Combat.h"
#include "ui/CDialogInterface.h"

class CDUICheckBox;
class CDUIComboBox;
class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIRadioButton;

class CFCombatRegisterDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 489 };

    const DialogLayout& Layout() const override;
    void CloseWithNotice(); // the room is open

private:
    void OnCreate() override;
    void FillClasses();
    void FillLevels();
    void SwitchSecret();
    bool Read(CombatRoom& room) const; // false: the player was told what is wrong
    void Register();
    void SetInputEnabled(bool on);
    void Help();

    CDUIIMEEditBox* title = nullptr;
    CDUIRadioButton *seven = nullptr, *nine = nullptr;
    CDUICheckBox *isSecret = nullptr, *hasClasses = nullptr, *hasLevels = nullptr;
    CDUIEditBox *secret = nullptr, *stake = nullptr;
    CDUIComboBox *lowestClass = nullptr, *highestClass = nullptr, *lowestLevel = nullptr, *highestLevel = nullptr;
    CDUIButton* registers = nullptr;
};
