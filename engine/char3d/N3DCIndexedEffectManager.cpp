/*
 * Turns an effect number into a name through the index, keeps the data by that name and hangs it
 * on a character's node. AttachIndexedEffect tries at once and queues what is still loading;
 * Update retries the queue and drops what is settled. Update also sets the clock by which unused
 * data ages.
 */
#include "engine/char3d/N3DCIndexedEffectManager.h"

#include "core/Format.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/world/N3DCCharManager.h"

static constexpr float kKeptSeconds = 300;

std::string N3DCIndexedEffectManager::KeyOf(const std::string& node, int32_t effect)
{
    // Effect 7 on node "Hand" gives "#7 Hand". Attaching and detaching must build the same key, or
    // an effect could not be found again.
    return Format("#%d %s", effect, node);
}

bool N3DCIndexedEffectManager::AttachIndexedEffect(
    int32_t character, const char* node, int32_t effect, int32_t loadType)
{
    const std::string name = index ? index->GetEntry(effect) : "";
    if (name.empty() || !node || !chars.FindChar(character))
        return false;
    auto found = loaded.find(name);
    if (found == loaded.end())
    {
        N3DCUse<N3DCEffectData> data = GetCharacterData().UseEffect(name, loadType);
        if (!data)
            return false;
        // Old data is let go only when a new effect comes in: last used at 100, it stays at 400
        // and goes at 401.
        std::erase_if(loaded, [&](const auto& entry) { return now - entry.second.lastUse > kKeptSeconds; });
        found = loaded.emplace(name, Loaded{ std::move(data), now }).first;
    }
    found->second.lastUse = now;
    const Wanted wanted{ character, node, effect };
    if (!TryAttach(wanted))
        waiting.push_back(wanted);
    return true;
}

bool N3DCIndexedEffectManager::TryAttach(const Wanted& wanted)
{
    N3DCGEChar* character = chars.FindChar(wanted.character);
    const auto found = loaded.find(index->GetEntry(wanted.effect));
    // True means settled, not attached: a request whose character is gone or failed to load, or
    // whose data was let go, leaves the queue with nothing shown.
    if (!character || found == loaded.end() || character->GetLoadState() == kLoadFailed)
        return true;
    N3DCEffectData& data = *found->second.data.Get();
    // What he is about to take in hand must be there first, or it would lie on what he lays down.
    if (!character->IsReady() || character->IsAppearancePending() || data.GetLoadState() == kLoading)
        return false;
    const std::string key = KeyOf(wanted.node, wanted.effect);
    // The key check keeps a repeated request from hanging the same effect twice.
    if (data.IsLoaded() && data.GetKind() == N3DCEffectData::Kind::OnMeshes && !character->HasEffect(key.c_str()))
        character->AttachEffect(&data, wanted.node.c_str(), key.c_str(), 0);
    return true;
}

void N3DCIndexedEffectManager::DetachIndexedEffect(int32_t handle, const char* node, int32_t effect)
{
    const auto isMeant = [&](int32_t other) { return effect == kAll || effect == other; };
    // Waiting requests go first, even if the character is gone; otherwise a later Update would
    // attach what was just detached.
    std::erase_if(waiting, [&](const Wanted& wanted)
        { return wanted.character == handle && wanted.node == node && isMeant(wanted.effect); });
    N3DCGEChar* character = chars.FindChar(handle);
    if (!character || !index)
        return;
    for (int32_t other = 0; other < index->GetCount(); other++)
        if (isMeant(other))
            character->DetachEffect(KeyOf(node, other).c_str());
}

void N3DCIndexedEffectManager::Update(float time)
{
    now = time;
    std::erase_if(waiting, [this](const Wanted& wanted) { return TryAttach(wanted); });
}
