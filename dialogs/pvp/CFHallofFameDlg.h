// The hall of fame.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFHallofFameDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 492;

    void SelectTab(int32_t tab);
    void OnLeagueRankList(const cltMsg& msg);
    void OnWeeklyTournamentRecord(const cltMsg& msg);
    void OnFamePointList(const cltMsg& msg);
    void OnServerFightResultList(const cltMsg& msg);
    void OnTeamLeagueResult(const cltMsg& msg);
    void OnBattleGroundRank(const cltMsg& msg);
    void OnPopStageRank(const cltMsg& msg);
    void OnBattleFieldRank(const cltMsg& msg);
    void OnBattleFieldRankDetail(const cltMsg& msg);
};
