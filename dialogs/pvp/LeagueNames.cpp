/*
 * Looks up class names and the player's own league record, with null, an empty text or a default
 * record where nothing is known.
 */
#include "dialogs/pvp/LeagueNames.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameMsg.h"

#include <bit>

const char16_t* GetLeagueClassName(int32_t leagueClass)
{
    const cltPersonInfoManager* const persons = pclLogic ? pclLogic->GetPersonInfoManager() : nullptr;
    // Checked before the cast, which would turn 256 into class 0.
    return persons && leagueClass >= 0 && leagueClass <= UINT8_MAX ? persons->GetGradeName(uint8_t(leagueClass))
                                                                   : nullptr;
}

std::u16string GetClassOf(std::u16string_view fighter, int32_t leagueClass)
{
    const char16_t* const name = fighter.empty() ? nullptr : GetLeagueClassName(leagueClass);
    return name ? name : u"";
}

LeagueRecord GetOwnLeague()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Compiles only while both types have the same size.
    return self ? std::bit_cast<LeagueRecord>(*self->GetLeagueClass(0)) : LeagueRecord();
}
