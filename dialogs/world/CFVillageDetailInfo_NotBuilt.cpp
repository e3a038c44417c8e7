/*
 * Gives the two handlers of server answers bodies that leave the message unread and only name
 * themselves to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFVillageDetailInfo.h"

void CFVillageDetailInfo::ShowVillageDetailInfo(const cltMsg&)
{
    NOT_BUILT("CFVillageDetailInfo::ShowVillageDetailInfo");
}
void CFVillageDetailInfo::ShowVillageDetailInfo2(const cltMsg&)
{
    NOT_BUILT("CFVillageDetailInfo::ShowVillageDetailInfo2");
}
