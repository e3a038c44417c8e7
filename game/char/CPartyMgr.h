// The parties that look for members. The own party is kept by its dialog.
#pragma once

#include "game/community/PartyNoticeList.h"

class CPartyMgr
{
public:
    PartyNoticeList& GetNotices() { return notices; }

private:
    PartyNoticeList notices;
};
