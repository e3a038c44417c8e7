// What a guild of the board pays for, and the way into it.
#pragma once

#include "game/community/GuildMessages.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;

class CFGuildBoard_DetailInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 185 };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void ShowDetail(const GuildDetail& detail);

private:
    void OnCreate() override;
    void Apply();

    CDUIEditBox* name;
    CDUIColorStatic* info;
    CDUIButton* join;
    GuildId guild;
};
