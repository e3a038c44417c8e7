// Hangs item effects on the nodes of characters, by number: the glow of a good sword. Their files are loaded when they
// are first wanted, and let go when nobody has wanted them for five minutes.
#pragma once

#include "engine/char3d/CharacterData.h"
#include "engine/char3d/N3DCEffectIndex.h"

class N3DCCharManager;
class N3DCGEChar;

class N3DCIndexedEffectManager
{
public:
    static constexpr int32_t kAll = -2;

    explicit N3DCIndexedEffectManager(N3DCCharManager& chars) : chars(chars) {}

    void SetEffectIndex(const N3DCEffectIndex* value) { index = value; }
    // Shown as soon as the character and the effect are loaded. False: no such character or effect.
    bool AttachIndexedEffect(int32_t character, const char* node, int32_t effect, int32_t loadType);
    void DetachIndexedEffect(int32_t character, const char* node, int32_t effect);

    void Update(float time); // once a frame

private:
    struct Wanted
    {
        int32_t character;
        std::string node;
        int32_t effect;
    };
    struct Loaded
    {
        N3DCUse<N3DCEffectData> data;
        float lastUse;
    };
    static std::string KeyOf(const std::string& node, int32_t effect);
    bool TryAttach(const Wanted& wanted); // false: something is still loading

    N3DCCharManager& chars;
    const N3DCEffectIndex* index = nullptr;
    std::map<std::string, Loaded> loaded;
    std::vector<Wanted> waiting;
    float now = 0;
};
