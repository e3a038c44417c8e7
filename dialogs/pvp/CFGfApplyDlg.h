// The fight of guilds: their masters apply, and all hear when it begins.
#pragma once

#include "net/records/GuildFight.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListView;

class CFGfApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 283 };
    enum Status : int32_t
    {
        kOpen = 2, // for applications
        kStarts = 4,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetStatus(const GuildFightStatus& told);

private:
    void OnCreate() override;
    void TellStart(int32_t seconds); // that are left
    void Apply();
    void CloseWindow();
    void Help();

    CDUIStatic* title = nullptr;
    CDUIColorStatic *explanation = nullptr, *prizeText = nullptr;
    CDUIButton* apply = nullptr;
    CDUIListView* trophy = nullptr;
    GuildFightStatus state;
    uint32_t since = 0; // the status
    int32_t toldSeconds = -1;
};
