/*
 * Stubs for the bullet manager and two free functions of its kinds: each passes a short text that
 * names it to NOT_BUILT and does nothing more. Where a result is due it is whatever NOT_BUILT
 * yields, so that one expression has to convert to an integer, a bool and a node pointer. The
 * parameters have no names because nothing reads them.
 */
#include "game/battle/cltBulletManager.h"

#include "core/NotBuilt.h"

int32_t cltBulletManager::Fire(
    int32_t, ActionKey, int32_t, int32_t, const BulletEnd&, int32_t, const BulletEnd&, int32_t, int32_t, uint32_t)
{
    return NOT_BUILT("fire");
}
void cltBulletManager::Action() { NOT_BUILT("action"); }
void cltBulletManager::Draw() { NOT_BUILT("draw"); }
void cltBulletManager::UpdateNodes() { NOT_BUILT("update nodes"); }
void cltBulletManager::RemoveBullet(int32_t) { NOT_BUILT("remove bullet"); }
void cltBulletManager::ClearBullets() { NOT_BUILT("clear bullets"); }
bool cltBulletManager::IsAnyBulletActive() const { return NOT_BUILT("is any bullet active"); }
bool cltBulletManager::HasUnhitBullet() const { return NOT_BUILT("has unhit bullet"); }
bool cltBulletManager::IsBulletUnhit(int32_t) const { return NOT_BUILT("is bullet unhit"); }
NiNode* cltBulletManager::GetBulletNode(int32_t) const { return NOT_BUILT("get bullet node"); }
void cltBulletManager::SetBulletSpeedFactor(int32_t, int32_t) { NOT_BUILT("set bullet speed factor"); }
int32_t FindBulletKind(const char16_t*) { return NOT_BUILT("find bullet kind"); }
bool LoadBulletIndex() { return NOT_BUILT("load bullet index"); }
