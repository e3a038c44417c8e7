#include "game/world/cltMapCommon.h"

#include "core/NotBuilt.h"

int32_t cltMapCommon::PutFieldObject(int32_t, int32_t, int32_t, int32_t) { return NOT_BUILT("put Field Object"); }
void cltMapCommon::RemoveFieldObjectAt(int32_t, int32_t) { NOT_BUILT("remove Field Object At"); }
bool cltMapCommon::IsInMap(int32_t, int32_t) const { return NOT_BUILT("is In Map"); }
bool cltMapCommon::IsBlockedCell(int32_t, int32_t, int32_t, bool) const { return NOT_BUILT("is Blocked Cell"); }
bool cltMapCommon::CellHasAttribute(int32_t, int32_t, uint16_t) const { return NOT_BUILT("cell Has Attribute"); }
int32_t cltMapCommon::GetFieldObjectAt(int32_t, int32_t) const { return NOT_BUILT("get Field Object At"); }
int32_t cltMapCommon::GetFieldObjectValueAt(int32_t, int32_t) const { return NOT_BUILT("get Field Object Value At"); }
bool cltMapCommon::GetFieldObjectInfoAt(int32_t&, int32_t&, int32_t, int32_t) const
{
    return NOT_BUILT("get Field Object Info At");
}
int32_t cltMapCommon::GetDoodadValue(int32_t) const { return NOT_BUILT("get Doodad Value"); }
void cltMapCommon::ClearCellIds() { NOT_BUILT("clear Cell Ids"); }
void cltMapCommon::PlaceVillageStructures() { NOT_BUILT("place Village Structures"); }
int32_t cltMapCommon::GetWidth() const { return NOT_BUILT("get Width"); }
int32_t cltMapCommon::GetHeight() const { return NOT_BUILT("get Height"); }
int32_t cltMapCommon::GetMapIndex() const { return NOT_BUILT("get Map Index"); }
int32_t cltMapCommon::GetVillage() const { return NOT_BUILT("get Village"); }
void cltMapCommon::SetVillage(int32_t) { NOT_BUILT("set Village"); }
uint16_t cltMapCommon::GetCellId(int32_t, int32_t) const { return NOT_BUILT("get Cell Id"); }
void cltMapCommon::SetCellId(int32_t, int32_t, uint16_t) { NOT_BUILT("set Cell Id"); }
