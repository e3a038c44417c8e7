// The league: the player applies, and hears how it goes on.
#pragma once

#include "net/records/League.h"
#include "ui/CDialogInterface.h"

class CDUICheckBox;
class CDUIColorStatic;
class cltCharClient;

class CFLG3ApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 221 };
    // The state keeps the status as a bare number that is compared with these, so the values are
    // fixed and the gaps between them must stay. A status may also hold a number that has no name
    // here.
    enum Status : int32_t
    {
        kOpen = 2, // for applications
        kMatches = 3,
        kResults = 4,
        kStarts = 5,
        kRound = 6,
        kNoLeague = 13,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetStatus(const LeagueStatus& told);
    // Like the two setters below, this only stores its value and redraws nothing. Text already on
    // the window stays until it is composed again.
    void SetLimits(const LeagueLimits& told) { limits = told; }
    void SetWins(int32_t count) { wins = count; }
    void SetAutoBattleSelectable(bool on) { mayLeaveBattle = on; }
    void SendAutoBattleRequest();
    // CFLG3MatchDlg reads this and drops an arriving page of fights while it is kOpen.
    int32_t GetStatus() const { return state.status; }

private:
    void OnCreate() override;
    void Apply();
    void ShowMatches();
    void ToggleAutoBattle();
    void SyncAutoBattleCheck(cltCharClient& self);
    void AskRental();
    void Help();
    void CloseWindow();

    int32_t GetTimeLeft() const; // milliseconds; 0: over
    std::u16string GetTitle() const;
    std::u16string GetConditions() const;
    std::u16string Explain() const; // empty: as it stands
    TextId Pick(int32_t first, int32_t second) const { return InterfaceText(state.isSecond ? second : first); }

    CDUIStatic* title = nullptr;
    CDUIColorStatic *explanation = nullptr, *next = nullptr;
    CDUIButton *apply = nullptr, *matches = nullptr, *rental = nullptr;
    CDUICheckBox* autoBattle = nullptr;
    // Zero is none of the named statuses, so the start value gives GetStatus a defined answer
    // before the first SetStatus.
    LeagueStatus state{ .status = kNoLeague };
    LeagueLimits limits;
    uint32_t since = 0; // the status
    int32_t wins = 0;
    bool mayLeaveBattle = false;
};
