// The missions of the day: those that people have given the player, and whom he could win over next.
#pragma once

#include "net/records/Missions.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class FPersuasionNpcDlg;
class FSpecialMissionDlg;

struct SpecialMission
{
    std::u16string person, title, progress;
};

class FMissionShortCutDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 990 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void ResetAll(); // another character plays
    void SetSpecialMissions(std::vector<SpecialMission> missions);
    void SetPersuasionNpc(const PersuasionNpc& npc, bool isInPeriod);
    void AskMoveToNpc(const PersuasionPlace& place);

private:
    void OnCreate() override;
    void Close();
    void ShowTab(int32_t tab);

    std::array<CDUIButton*, 2> tabs;
    CDUIColorStatic* pagePlace;
    FSpecialMissionDlg* missions = nullptr;
    FPersuasionNpcDlg* people = nullptr;
};
