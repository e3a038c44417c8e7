// For those who test: what client and server know of each fighter, and whom he is after.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"

#include <map>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIListBox;

class CFBattleFieldAllCharInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 644 };

    void Show() override;
    void SetReport(const BFCharReport& report); // from the server

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void ShowSelected();
    void AskServer();

    CDUIComboBox* fighters = nullptr;
    CDUIListBox* aggro = nullptr;
    CDUIColorStatic* text = nullptr;
    std::map<int32_t, BFCharReport> reports;
};
