// Names of the classes in which leagues are fought.
#pragma once

#include "net/records/League.h"

const char16_t* GetLeagueClassName(int32_t leagueClass); // null for one without a name

LeagueRecord GetOwnLeague();
