/*
 * Gives the calls of the map manager bodies that look nothing up: a text naming the call goes to
 * NOT_BUILT, and its result becomes the answer. That one expression serves functions returning
 * pointers, numbers, truth values and a MapPosition, so its result must convert to all of these.
 * The bodies read and change no member of the manager, so no order of calls matters between them.
 * Three free functions about map types at the end follow the same pattern.
 */
#include "game/world/cltMapManager.h"

#include "core/NotBuilt.h"

// The result has to convert to a pointer here, and to a number or a bool further down. A change to
// NOT_BUILT must keep all these conversions working.
cltMapCommon* cltMapManager::GetMap(int32_t) { return NOT_BUILT("get Map"); }
const char16_t* cltMapManager::GetMapName(int32_t) const { return NOT_BUILT("get Map Name"); }
// The buffer is not written, so its contents may be used only if the caller filled it beforehand.
bool cltMapManager::MakeMapTitle(int32_t, char16_t*, bool, bool) const { return NOT_BUILT("make Map Title"); }
cltMapCommon* cltMapManager::GetCurrentMap() const { return NOT_BUILT("get Current Map"); }
int32_t cltMapManager::GetCurrentMapIndex() const { return NOT_BUILT("get Current Map Index"); }
bool cltMapManager::SetCurrentMap(int32_t) { return NOT_BUILT("set Current Map"); }
MapRecord* cltMapManager::GetMapRecord(int32_t) { return NOT_BUILT("get Map Record"); }
int32_t cltMapManager::FindMapByVillage(int32_t) const { return NOT_BUILT("find Map By Village"); }
int32_t cltMapManager::FindMapByName(const char16_t*) const { return NOT_BUILT("find Map By Name"); }
int32_t cltMapManager::FindMapByTitle(const char16_t*) const { return NOT_BUILT("find Map By Title"); }
int32_t cltMapManager::FindMapByBattleMap(int32_t) const { return NOT_BUILT("find Map By Battle Map"); }
int32_t cltMapManager::FindContinent(const char16_t*) const { return NOT_BUILT("find Continent"); }
// The reference keeps the number it came with, as it also does when a map has no link.
bool cltMapManager::ResolveLinkedMap(int32_t&) const { return NOT_BUILT("resolve Linked Map"); }
// Nothing is appended, so the list keeps the entries it had. With no value to return, the result
// of NOT_BUILT is dropped, as in the other void functions here.
void cltMapManager::ListMapsWithParent(int32_t, std::vector<int32_t>&) const { NOT_BUILT("list Maps With Parent"); }
bool cltMapManager::IsSpecialMap(int32_t) const { return NOT_BUILT("is Special Map"); }
int32_t cltMapManager::GetFirstMapOfIndunKind(int32_t) const { return NOT_BUILT("get First Map Of Indun Kind"); }
int32_t cltMapManager::GetIndunKindOfDungeon(int32_t) const { return NOT_BUILT("get Indun Kind Of Dungeon"); }
// The three references for map and cell are left as they are, so a caller that did not set them
// has nothing to read afterwards.
bool cltMapManager::FindReturnPosition(int32_t, int32_t, int32_t&, int32_t&, int32_t&) const
{
    return NOT_BUILT("find Return Position");
}
// As above, x and y are not written.
bool cltMapManager::FindGateCellBetween(int32_t, int32_t, int32_t&, int32_t&) const
{
    return NOT_BUILT("find Gate Cell Between");
}
// The record passed in is not filled; its fields stay as the caller made them.
bool cltMapManager::MakeReturnWarp(int32_t, WarpRecord&) const { return NOT_BUILT("make Return Warp"); }
bool cltMapManager::LoadMap(cltClient*, int32_t, int32_t, int32_t) { return NOT_BUILT("load Map"); }
bool cltMapManager::LoadMapByIndex(cltClient*, int32_t, int32_t) { return NOT_BUILT("load Map By Index"); }
bool cltMapManager::LoadBattleWorldMap(cltClient*, int32_t, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("load Battle World Map");
}
int32_t cltMapManager::EnsureMapLoaded(int32_t, int32_t) { return NOT_BUILT("ensure Map Loaded"); }
void cltMapManager::DestroyMap(int32_t) { NOT_BUILT("destroy Map"); }
// Releases nothing and touches no list of maps.
void cltMapManager::DestroyAllMaps() { NOT_BUILT("destroy All Maps"); }
void cltMapManager::ClearMapCells(int32_t) { NOT_BUILT("clear Map Cells"); }
void cltMapManager::PutGateObjects(int32_t) { NOT_BUILT("put Gate Objects"); }
void cltMapManager::BuildMapLinks() { NOT_BUILT("build Map Links"); }
void cltMapManager::LoadAllMaps() { NOT_BUILT("load All Maps"); }
void cltMapManager::CheckRoadPoints(NRoadPointSystem*) { NOT_BUILT("check Road Points"); }
int32_t cltMapManager::GetLoadedMapVillage(int32_t) const { return NOT_BUILT("get Loaded Map Village"); }
bool cltMapManager::IsLoadedDungeonMap(int32_t) const { return NOT_BUILT("is Loaded Dungeon Map"); }
cltEventMapManagerClient* cltMapManager::GetEventMapManager() const { return NOT_BUILT("get Event Map Manager"); }
cltGateManager* cltMapManager::GetGateManager() const { return NOT_BUILT("get Gate Manager"); }
bool cltMapManager::IsBusy() const { return NOT_BUILT("is Busy"); }
int32_t cltMapManager::GetWorldMapStep() const { return NOT_BUILT("get World Map Step"); }
// The step is not stored, so a later GetWorldMapStep does not depend on it.
void cltMapManager::SetWorldMapStep(int32_t) { NOT_BUILT("set World Map Step"); }
HuntMap* cltMapManager::GetHuntMap(int32_t) const { return NOT_BUILT("get Hunt Map"); }
HuntMap* cltMapManager::FindHuntMapByMap(int32_t) const { return NOT_BUILT("find Hunt Map By Map"); }
bool cltMapManager::IsHuntMapOpen(int32_t) const { return NOT_BUILT("is Hunt Map Open"); }
void cltMapManager::SetHuntMapState(int32_t, int32_t, bool) { NOT_BUILT("set Hunt Map State"); }
// The combo box is not touched: no entry is added and none is removed.
void cltMapManager::FillHuntMapList(CDUIComboBox*, int32_t) const { NOT_BUILT("fill Hunt Map List"); }
int32_t cltMapManager::GetLevelLimit(int32_t) const { return NOT_BUILT("get Level Limit"); }
int32_t cltMapManager::GetRecommendedLevel(int32_t) const { return NOT_BUILT("get Recommended Level"); }
int32_t cltMapManager::GetMapExtraValue(int32_t) const { return NOT_BUILT("get Map Extra Value"); }
bool cltMapManager::IsReturnPoint(int32_t) const { return NOT_BUILT("is Return Point"); }
int32_t cltMapManager::GetMapType(int32_t) const { return NOT_BUILT("get Map Type"); }
int32_t cltMapManager::GetMapVillage(int32_t) const { return NOT_BUILT("get Map Village"); }
int32_t cltMapManager::GetParentMap(int32_t) const { return NOT_BUILT("get Parent Map"); }
const char* cltMapManager::GetAtmosphere(int32_t) const { return NOT_BUILT("get Atmosphere"); }
int32_t cltMapManager::GetBattleMapNumber(int32_t) const { return NOT_BUILT("get Battle Map Number"); }
bool cltMapManager::IsMapOpen(int32_t) const { return NOT_BUILT("is Map Open"); }
int32_t cltMapManager::GetIndunKind(int32_t) const { return NOT_BUILT("get Indun Kind"); }
int32_t cltMapManager::GetAccessKind(int32_t) const { return NOT_BUILT("get Access Kind"); }
bool cltMapManager::IsRestrictedMap(int32_t) const { return NOT_BUILT("is Restricted Map"); }
bool cltMapManager::IsColosseumMap(int32_t) const { return NOT_BUILT("is Colosseum Map"); }
bool cltMapManager::IsDefinedMap(int32_t) const { return NOT_BUILT("is Defined Map"); }
int32_t cltMapManager::GetMapGroup(int32_t) const { return NOT_BUILT("get Map Group"); }
int32_t cltMapManager::GetContinent(int32_t) const { return NOT_BUILT("get Continent"); }
// The one function here that returns a structure, so the result of NOT_BUILT must also convert to
// a MapPosition.
MapPosition cltMapManager::GetStartPoint(int32_t) const { return NOT_BUILT("get Start Point"); }
int32_t cltMapManager::GetMapBuffKind(int32_t) const { return NOT_BUILT("get Map Buff Kind"); }
int32_t cltMapManager::GetBattleMusicSet(int32_t) const { return NOT_BUILT("get Battle Music Set"); }
bool cltMapManager::HasMapFlag(int32_t, uint32_t) const { return NOT_BUILT("has Map Flag"); }
bool cltMapManager::CanWarpTo(int32_t) const { return NOT_BUILT("can Warp To"); }
bool cltMapManager::HasHousingButton(int32_t) const { return NOT_BUILT("has Housing Button"); }
bool cltMapManager::CanEnterHouse(int32_t) const { return NOT_BUILT("can Enter House"); }
bool cltMapManager::IsSmallMap3(int32_t) const { return NOT_BUILT("is Small Map3"); }
// This and the next two are free functions, not members, so they need no manager to be called.
const char* GetMapTypeName(int32_t) { return NOT_BUILT("get Map Type Name"); }
int32_t FindMapTypeIndexByKey(const char16_t*) { return NOT_BUILT("find Map Type Index By Key"); }
// ApplyMapRow calls this for the type column of a map row and takes a result above 0 as a known
// type.
int32_t FindMapTypeIndexByName(const char*) { return NOT_BUILT("find Map Type Index By Name"); }
