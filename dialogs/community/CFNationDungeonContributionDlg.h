// Who did what in the nation's dungeon.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFNationDungeonContributionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 770;

    void SetDungeon(int32_t kind, int32_t ownerId, int32_t dungeon, bool on);
    void SetTitle(const char16_t* text);
    void SetGuildRanking(const cltMsg& msg);
    void SetPersonRanking(const cltMsg& msg);
};
