/*
 * Looks up names of league classes and the player's own league record, and turns missing data into
 * empty results where a string or a record is returned.
 */
#include "dialogs/league/LeagueNames.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/cltLGClassInfo.h"

#include <bit>

const char16_t* GetLeagueClassName(int32_t leagueClass) { return pclLogic->GetClassInfo().GetClassName(leagueClass); }

std::u16string GetClassOf(std::u16string_view fighter, int32_t leagueClass)
{
    const char16_t* const name = fighter.empty() ? nullptr : GetLeagueClassName(leagueClass);
    // A string must not be built from null, so a class without a name gives an empty one.
    return name ? name : u"";
}

LeagueRecord GetOwnLeague()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Copies the stored bytes into the network record; both types must have the same size, or this
    // doesn't compile. Without an own person the record is a default one.
    return self ? std::bit_cast<LeagueRecord>(*self->GetLeagueClass(0)) : LeagueRecord();
}
