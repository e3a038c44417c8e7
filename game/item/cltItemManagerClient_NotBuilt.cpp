/*
 * Answers requests to explain, use, strengthen and pair items without working on them: each method
 * passes NOT_BUILT a short phrase that names the task and returns whatever comes back. The
 * parameters have no names because the bodies read none of them. The bodies touch no member of the
 * manager, so they need no order of calls.
 */
#include "game/item/cltItemManagerClient.h"

#include "core/NotBuilt.h"

bool cltItemManagerClient::MakeItemExplanation(const cltItem*, char16_t*, int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("make item explanation");
}
bool cltItemManagerClient::MakeItemExplanationParts(
    const cltItem*, TextBlock&, TextBlock&, TextBlock&, TextBlock&, TextBlock&, uint8_t, bool, int32_t, int32_t) const
{
    return NOT_BUILT("make item explanation parts");
}
bool cltItemManagerClient::UseItem(const UseItemRecord*, int32_t, const cltItem*) { return NOT_BUILT("use item"); }
int32_t cltItemManagerClient::CheckStrengthen(int32_t, int32_t, int32_t, int32_t, ItemEntry (&)[3], int32_t, int32_t)
{
    return NOT_BUILT("check strengthen");
}
int32_t cltItemManagerClient::CheckStrengthenByList(const StrengthenRequest&)
{
    return NOT_BUILT("check strengthen by list");
}
// What NOT_BUILT yields serves as an ItemEntry here and as a bool or an int32_t in the
// neighbouring methods, so it has to convert to all three.
ItemEntry cltItemManagerClient::FindStrengthenMaterial(const ItemEntry&, int32_t, int32_t)
{
    return NOT_BUILT("find strengthen material");
}
int32_t cltItemManagerClient::CheckStrengthenMaterial(const ItemEntry&, const ItemEntry&, int32_t)
{
    return NOT_BUILT("check strengthen material");
}
int32_t cltItemManagerClient::CheckEnchantPair(const ItemEntry&, const ItemEntry&, int32_t)
{
    return NOT_BUILT("check enchant pair");
}
int32_t cltItemManagerClient::CheckTalismanPair(const ItemEntry&, const ItemEntry&, int32_t)
{
    return NOT_BUILT("check talisman pair");
}
ItemEntry cltItemManagerClient::FindEnchantPartner(const ItemEntry&, int32_t)
{
    return NOT_BUILT("find enchant partner");
}
ItemEntry cltItemManagerClient::FindTalismanPartner(const ItemEntry&, int32_t)
{
    return NOT_BUILT("find talisman partner");
}
