// Which mercenaries go along into the team league: four with one who fights alone, fewer in larger teams.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class cltSolInfo;

int32_t GetMercenariesOf(int32_t mode); // that each player of a team brings

class CFBFTeamLeagueShowApplySolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 704 };

    const DialogLayout& Layout() const override;
    void Action() override; // the squad may change
    void SetMode(int32_t mode);
    void SetJoinedTeam(int32_t newTeam) { team = newTeam; } // below 0: he applies for himself

private:
    static constexpr size_t kPlaces = 4;
    void OnCreate() override;
    static const cltSolInfo* FindNamed(int32_t place);
    void Change(int32_t place);
    void Confirm();
    void CloseWindow();

    CDUIColorStatic* explanation = nullptr;
    std::array<CDUIImageStatic*, kPlaces> portraits{}, faces{};
    std::array<CDUIButton*, kPlaces> buttons{};
    std::array<int32_t, kPlaces> shownKinds{};
    int32_t team = -1;
};
