#include "game/char/cltCharManager.h"

#include "core/NotBuilt.h"

cltCharClient* cltCharManager::GetUserChar(int32_t) const { return NOT_BUILT("get user char"); }
cltCharClient* cltCharManager::GetChar(int32_t) const { return NOT_BUILT("get char"); }
int32_t cltCharManager::GetSlotById(int32_t) const { return NOT_BUILT("get slot by id"); }
void cltCharManager::SetSlotOfId(int32_t, int32_t) { NOT_BUILT("set slot of id"); }
bool cltCharManager::IsCharSlotUsed(int32_t) const { return NOT_BUILT("is char slot used"); }
bool cltCharManager::IsCharActive(int32_t) const { return NOT_BUILT("is char active"); }
bool cltCharManager::IsUserCharSlot(int32_t) const { return NOT_BUILT("is user char slot"); }
int32_t cltCharManager::GetActiveSlot(int32_t) const { return NOT_BUILT("get active slot"); }
int32_t cltCharManager::FindFreeSlot() const { return NOT_BUILT("find free slot"); }
void cltCharManager::PlaceChar(int32_t, cltCharClient*) { NOT_BUILT("place char"); }
bool cltCharManager::AddChar(cltCharClient*) { return NOT_BUILT("add char"); }
void cltCharManager::SetSlotKind(int32_t, int32_t) { NOT_BUILT("set slot kind"); }
bool cltCharManager::DeleteChar(int32_t) { return NOT_BUILT("delete char"); }
void cltCharManager::DeleteAllChars() { NOT_BUILT("delete all chars"); }
void cltCharManager::DeletePendingChars() { NOT_BUILT("delete pending chars"); }
void cltCharManager::Action() { NOT_BUILT("action"); }
void cltCharManager::Draw3D() { NOT_BUILT("draw3 d"); }
void cltCharManager::UpdateNameVisibility() { NOT_BUILT("update name visibility"); }
void cltCharManager::DropHiddenModels() { NOT_BUILT("drop hidden models"); }
void cltCharManager::RefreshAll() { NOT_BUILT("refresh all"); }
void cltCharManager::RefreshUserModels() { NOT_BUILT("refresh user models"); }
void cltCharManager::RefreshUserEffects() { NOT_BUILT("refresh user effects"); }
int32_t cltCharManager::FindNearestMonster(int32_t, const MapPosition&, int32_t) const
{
    return NOT_BUILT("find nearest monster");
}
void cltCharManager::ClearMarksOfKey(int32_t) { NOT_BUILT("clear marks of key"); }
NiTexture* cltCharManager::FindTexture(const char*) { return NOT_BUILT("find texture"); }
void cltCharManager::OnSolDeath(int32_t, int32_t) { NOT_BUILT("on sol death"); }
void cltCharManager::LeaveBattleMode() { NOT_BUILT("leave battle mode"); }
void cltCharManager::SetWorldScale(int32_t, float) { NOT_BUILT("set world scale"); }
