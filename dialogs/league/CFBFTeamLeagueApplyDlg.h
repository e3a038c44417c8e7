// The way into the team league: applying, watching others, the own team's room.
#pragma once

#include "net/records/TeamLeague.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFBFTeamLeagueApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 695 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetStatus(const TeamLeagueStatus& told);
    void SetApplyCount(int32_t count);

private:
    void OnCreate() override;
    void Apply();
    void Travel();
    void ListMatches();
    void OpenRoom();
    void Help();
    void CloseWindow();

    CDUIStatic* title = nullptr;
    CDUIColorStatic* explanation = nullptr;
    CDUIButton *warp = nullptr, *apply = nullptr, *watch = nullptr, *room = nullptr;
    int32_t status = 0, milliseconds = 0;
    uint32_t since = 0;
};

// "Teams are formed for 3 min 20 s": by the league's phase; empty for one without words.
std::u16string DescribeLeaguePhase(int32_t status, int32_t milliseconds);
