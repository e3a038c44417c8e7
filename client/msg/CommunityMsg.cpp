// Whom the player is bound to: who taught him, whom he teaches, with whom he lives.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/records/Community.h"

static void Take(cltPersonName& to, const BoundPerson& from)
{
    // Emptied first, so that a bond that has ended, sent with an id of 0 or less, does not leave
    // the former name standing.
    to.Init();
    if (from.personId.value > 0)
        to.Set(from.personId, from.name);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ALLCOMMUNITYINFO)
{
    const auto info = msg.Body<CommunityInfo>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return LogOddNews("community", 0);
    if (!info)
        return;
    Take(self->GetTeacher(), info->teacher.person);
    Take(self->GetPartner(), info->partner);
    // Pupils keep their places: the one at index 2 goes to alias record 2, even if index 1 is
    // empty.
    for (int32_t i = 0; i < int32_t(std::size(info->pupils)); ++i)
        Take(*self->GetAliasRecord(i), info->pupils[i].person);
    // Friends are closed up instead: ids 5, 0, 7 give a list of two. The new list replaces the
    // former one as a whole.
    std::vector<cltPersonName> friends;
    for (const BoundPerson& one : info->friends)
        if (one.personId.value > 0)
            Take(friends.emplace_back(), one);
    self->SetAcquaintances(std::move(friends));
    RefreshDialog<CFCommunityListDlg>();
}
