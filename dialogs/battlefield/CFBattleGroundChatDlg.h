// What has happened on the battleground, line by line.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
struct BattleGroundNews;

class CFBattleGroundChatDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 823 };

    const DialogLayout& Layout() const override;
    void AddRecord(const BattleGroundNews& news, int32_t number, int32_t firstScore, int32_t secondScore);

private:
    void OnCreate() override;

    CDUIEditBox* lines = nullptr;
};
