// The relay of the weekly tournament.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFWeekTMItsRelayDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 299;

    void SetStatus(int32_t status, int32_t flags);
    void SetApplyInfo(uint32_t milliseconds, int32_t flags);
    void SetNotice(const char16_t* title, const char16_t* text, bool applied);
    void SetNextLeague(uint32_t milliseconds);
    void SetRewards(const cltMsg& msg);
    void SetRound(int32_t type, int32_t round, const char16_t* text, bool applied);
    void SendAutoBattleRequest();
};
