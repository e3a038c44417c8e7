// How the fight of guilds stands, while it goes on.
#pragma once

#include "core/Lifetime.h"
#include "net/records/GuildFight.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;

class CFGfPlayDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 285 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    // Takes the time still left, not the hour at which the fight ends.
    void StartPlayTimer(int32_t newMilliseconds);
    void SetState(const GuildFightState& told);

private:
    void ShowTeam(int32_t side);
    void Leave();
    void Travel();
    void Help();

    // East at 0, west at 1.
    std::array<CDUIButton*, 2> sides{};
    CDUIButton* warp = nullptr;
    CDUIListBox* numbers = nullptr;
    CDUIColorStatic* time = nullptr;
    // Stays as told; Action subtracts the time passed without changing it.
    int32_t milliseconds = 0;
    // The clock reading at which milliseconds was set; the two are of use only as a pair.
    uint32_t since = 0;
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
