/*
 * Defines the manager's constructor, destructor and larger methods, whose bodies, the destructor
 * aside, only call NOT_BUILT.
 */
#include "client/managers/cltHousingCharManager.h"

#include "client/managers/cltHousingCharInfo.h"
#include "core/NotBuilt.h"

cltHousingCharManager::cltHousingCharManager() { NOT_BUILT("making clt housing char manager"); }

// Must stay in a file that includes cltHousingCharInfo.h: unique_ptr needs the complete type to
// delete it, and the manager's header only declares the name.
cltHousingCharManager::~cltHousingCharManager() = default;

void cltHousingCharManager::Action() { NOT_BUILT("action"); }

int32_t cltHousingCharManager::FindPersonSlot(int32_t) const { return NOT_BUILT("find person slot"); }

int32_t cltHousingCharManager::FindFreePersonSlot() const { return NOT_BUILT("find free person slot"); }

void cltHousingCharManager::DeleteChar(int32_t) { NOT_BUILT("delete char"); }

void cltHousingCharManager::PlayEffectOnPerson(int32_t, int32_t, int32_t) { NOT_BUILT("play effect on person"); }

void cltHousingCharManager::StopPersonActions() { NOT_BUILT("stop person actions"); }

void cltHousingCharManager::RefreshNamePlates() { NOT_BUILT("refresh name plates"); }
