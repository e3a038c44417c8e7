/*
 * Gives the text animation manager's methods bodies that only pass a label to NOT_BUILT. Those
 * that report an index or a state return what the macro yields, converted to int32_t or bool. No
 * argument is read and no member is written, so the calls do not depend on their order.
 */
#include "client/present/cltTextAniManager.h"

#include "core/NotBuilt.h"

bool cltTextAniManager::LoadTextAniIndex() { return NOT_BUILT("load text ani index"); }

int32_t cltTextAniManager::GetAniIndex(const char16_t*) { return NOT_BUILT("get ani index"); }

bool cltTextAniManager::PlayAni(int32_t, bool) { return NOT_BUILT("play ani"); }

int32_t cltTextAniManager::EndAni(int32_t, bool) { return NOT_BUILT("end ani"); }

bool cltTextAniManager::IsPlaying(int32_t) const { return NOT_BUILT("is playing"); }

void cltTextAniManager::StopAll() { NOT_BUILT("stop all"); }

bool cltTextAniManager::IsReady() const { return NOT_BUILT("is ready"); }

void cltTextAniManager::SetUnitTexture(int32_t, const char*, const char*) { NOT_BUILT("set unit texture"); }

void cltTextAniManager::ShowCorpsCard(const char16_t*) { NOT_BUILT("show corps card"); }

void cltTextAniManager::SetBackGroundTexture() { NOT_BUILT("set back ground texture"); }

void cltTextAniManager::Action() { NOT_BUILT("action"); }

void cltTextAniManager::Draw() { NOT_BUILT("draw"); }
