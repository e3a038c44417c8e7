/*
 * Gives the sound manager's methods, its constructor and cltBGSoundInfo::AddFile bodies that only
 * pass a label to NOT_BUILT. Just creating a manager therefore already reaches NOT_BUILT, while
 * the defaulted destructor doesn't. No argument is read and no sound data is kept.
 */
#include "client/cltSoundInfoManager.h"
#include "core/NotBuilt.h"

int32_t cltSoundInfoManager::QueueEffectSound(int16_t, int16_t, int16_t)
{
    return NOT_BUILT("sounds: queue effect sound");
}

void cltSoundInfoManager::PlayQueuedEffectSound() { NOT_BUILT("sounds: play queued effect sound"); }

int32_t cltSoundInfoManager::StopEffectSound(int16_t) { return NOT_BUILT("sounds: stop effect sound"); }

const cltBGSoundInfo* cltSoundInfoManager::GetMusic(int32_t) const { return NOT_BUILT("sounds: get music"); }

const cltBGSoundInfo* cltSoundInfoManager::GetFieldMusic(int32_t) const { return NOT_BUILT("sounds: get field music"); }

cltSoundInfoManager::cltSoundInfoManager() { NOT_BUILT("sounds: tables"); }

cltSoundInfoManager::~cltSoundInfoManager() = default;

void cltBGSoundInfo::AddFile(std::string_view, std::string_view) { NOT_BUILT("sounds: music files"); }
