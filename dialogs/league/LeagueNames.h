// Names of the classes in which leagues are fought.
#pragma once

#include "net/records/League.h"

#include <string>

const char16_t* GetLeagueClassName(int32_t leagueClass);                     // null for one without a name
std::u16string GetClassOf(std::u16string_view fighter, int32_t leagueClass); // empty for nobody

LeagueRecord GetOwnLeague();
