/*
 * Answers the field object queries of a map without reading a cell: the value returned is whatever
 * NOT_BUILT yields for the text passed to it.
 */
#include "game/world/cltMapClient.h"

#include "core/NotBuilt.h"

int32_t cltMapCommon::GetFieldObjectAt(int32_t, int32_t) const { return NOT_BUILT("the field object on a cell"); }
int32_t cltMapCommon::GetFieldObjectValueAt(int32_t, int32_t) const { return NOT_BUILT("the field object on a cell"); }
// Neither int32_t reference is written, so the caller's variables keep what they held before the
// call.
bool cltMapCommon::GetFieldObjectInfoAt(int32_t&, int32_t&, int32_t, int32_t) const
{
    return NOT_BUILT("the field object on a cell");
}
int32_t cltMapCommon::GetDoodadValue(int32_t) { return NOT_BUILT("values of field objects"); }
