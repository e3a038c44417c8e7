// Who may do what only game masters may.
#pragma once

#include "game/char/cltCharClient.h"

inline bool IsGameMaster(const cltCharClient* who) { return who && who->GetGmLevel() >= 100; }
