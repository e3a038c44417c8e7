// The hall of fame: boards of all that players are ranked by, one of them shown at a time.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class cltMsg;

class CFHallofFameDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 492 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // what the dungeons' boards show has come

    void SelectTab(int32_t tab);
    void SelectSubTab(int32_t subTab);

    // What the server answers to the boards.
    void OnLeagueRankList(const cltMsg& msg);
    void OnWeeklyTournamentRecord(const cltMsg& msg);
    void OnTeamLeagueResult(const cltMsg& msg);
    void OnFamePointList(const cltMsg& msg);
    void OnServerFightResultList(const cltMsg& msg);
    void OnHighestDungeonRank(const cltMsg& msg);
    void OnBattleGroundRank(const cltMsg& msg);
    void OnPopStageRank(const cltMsg& msg);
    void OnBattleFieldRank(const cltMsg& msg);
    void OnBattleFieldRankDetail(const cltMsg& msg);

private:
    void OnCreate() override;
    void PressTab(CDUIControl* button);
    void PressSubTab(CDUIControl* button);
    void ShowBoard(const CDialogInterface* wanted);
    void MarkTabs();

    class CFLeagueRankDlg* league = nullptr;
    class CFBattleFieldRankListDlg* battlefield = nullptr;
    class CFDungeonRankListDlg* dungeons = nullptr;
    class CFDungeonRankMyListDlg* ownDungeons = nullptr;
    class CFPersonIndunRankListDlg* personDungeons = nullptr;
    class CFRaidGroupIndunRankListDlg* raidDungeons = nullptr;
    class CFBattleFieldFamePointListDlg* fame = nullptr;
    class CFBattleFieldServerFightResultListDlg* serverFights = nullptr;
    class CFHallMaxLevIndunRankDlg* highestDungeon = nullptr;
    class CFBattleGroundRankDlg* battleGround = nullptr;
    class CFPopStageRankDlg* stage = nullptr;

    CDUIColorStatic* explanation = nullptr;
    CDUIImageStatic* place = nullptr; // of the boards
    CDUIButton* stageTab = nullptr;
    int32_t tab = -1, subTab = -1;
};
