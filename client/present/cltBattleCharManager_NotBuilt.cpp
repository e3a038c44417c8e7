#include "client/present/cltBattleCharManager.h"

#include "core/NotBuilt.h"

int32_t cltBattleCharManager::FindBattleChar(int32_t, int32_t) const { return NOT_BUILT("find battle char"); }

cltBattleChar* cltBattleCharManager::GetBattleChar(int32_t) const { return NOT_BUILT("get battle char"); }

void cltBattleCharManager::SetActive(int32_t, bool) { NOT_BUILT("set active"); }

int32_t cltBattleCharManager::FindFreeIndex() const { return NOT_BUILT("find free index"); }

void cltBattleCharManager::RemoveBattleChar(int32_t) { NOT_BUILT("remove battle char"); }

void cltBattleCharManager::RemoveAll() { NOT_BUILT("remove all"); }

void cltBattleCharManager::RemoveByCharId(int32_t) { NOT_BUILT("remove by char id"); }

void cltBattleCharManager::SelectBattleChar(int32_t) { NOT_BUILT("select battle char"); }

void cltBattleCharManager::SelectBattleCharById(int32_t, int32_t) { NOT_BUILT("select battle char by id"); }

bool cltBattleCharManager::SelectNextSquadMember(bool) { return NOT_BUILT("select next squad member"); }

void cltBattleCharManager::SetSituationFlag(int32_t, uint16_t) { NOT_BUILT("set situation flag"); }

void cltBattleCharManager::ClearSituation(int32_t) { NOT_BUILT("clear situation"); }

void cltBattleCharManager::GetSquadBattleChars(int32_t, int32_t&, int32_t*) const
{
    NOT_BUILT("get squad battle chars");
}

bool cltBattleCharManager::HasLivingEnemy(int32_t) const { return NOT_BUILT("has living enemy"); }

void cltBattleCharManager::RefreshHeadMarkTexts() { NOT_BUILT("refresh head mark texts"); }

void cltBattleCharManager::UpdateHeadMarks() { NOT_BUILT("update head marks"); }

void cltBattleCharManager::ResetHeadMarks() { NOT_BUILT("reset head marks"); }

void cltBattleCharManager::SetCharTransparent(int32_t) { NOT_BUILT("set char transparent"); }

void cltBattleCharManager::MakeOthersTransparent(int32_t, int32_t) { NOT_BUILT("make others transparent"); }

void cltBattleCharManager::RestoreTransparency() { NOT_BUILT("restore transparency"); }

void cltBattleCharManager::SetCameraShot(int32_t, int32_t, int32_t) { NOT_BUILT("set camera shot"); }

void cltBattleCharManager::StartCameraShot(int32_t, int32_t) { NOT_BUILT("start camera shot"); }

void cltBattleCharManager::OnBulletNear(int32_t) { NOT_BUILT("on bullet near"); }

bool cltBattleCharManager::KeepsCamera(int32_t) const { return NOT_BUILT("keeps camera"); }

void cltBattleCharManager::EndCameraHold() { NOT_BUILT("end camera hold"); }

void cltBattleCharManager::AttachBar(NiNode*) { NOT_BUILT("attach bar"); }

void cltBattleCharManager::DetachBar(NiNode*) { NOT_BUILT("detach bar"); }

void cltBattleCharManager::ActionBattleCharSituation() { NOT_BUILT("action battle char situation"); }

void cltBattleCharManager::DrawEnergyBar() { NOT_BUILT("draw energy bar"); }
