/*
 * Puts a picture of what a letter brings into a row of a list, and decides whether the player may
 * write to a name, telling him at once when he may not.
 */
#include "dialogs/community/PostMarks.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIListBoxItem.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t picture)
{
    constexpr int32_t size = 16;
    const int32_t texture =
        pclClient->GetDUIManager().GetResourceManager().AddTexture(u"DUI/Image/PostOfficeIcon_16X16_00_000.tga");
    row.SetColumnIcon(column, texture, picture, 0, size, size);
}

// A special kind shows picture 5 alone. Otherwise a thing goes before money: with both, picture 4
// stands in the column and 3 in the next one, which stays untouched in the other cases.
void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t kind, bool hasItem, bool hasMoney)
{
    constexpr int32_t words = 2, money = 3, thing = 4, special = 5;
    MarkPost(row, column, IsSpecialPost(kind) ? special : hasItem ? thing : hasMoney ? money : words);
    if (hasItem && hasMoney && !IsSpecialPost(kind))
        MarkPost(row, column + 1, money);
}

bool MayWriteTo(const char16_t* name)
{
    constexpr int32_t newcomer = 30, halfThePeriod = 50;
    const cltCharClient* const self = FindOwnChar();
    NGuildUnit* const guild = FindOwnGuild();
    // One reason is enough. A level of 30 still counts as new, 31 does not; without an own
    // character nothing is refused.
    const bool may = !self || self->GetLevel() > newcomer || pclClient->GetFriendList().FindByName(name) ||
                     (guild && guild->FindMember(name)) || self->IsNameOf(name, 0) ||
                     self->HasElapsedPercent(halfThePeriod);
    if (!may)
        CDialogInterface::Tell(texts::TakesStrength.WithValues(halfThePeriod).c_str(), kLineGold);
    return may;
}
