// The animated body of a character, as "Char\Hero\Hero.kfm" holds it: skeleton, meshes and movements, with a choice of
// variants for each of its parts. Files "Hero_HAIR_02.nif" beside it add variants.
#pragma once

#include "engine/char3d/N3DCObject.h"
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiNode.h"

#include <array>
#include <map>
#include <unordered_map>

class N3DCActorData : public N3DCObject
{
public:
    static constexpr size_t kLevels = 2; // of detail, for parts
    using Variant = std::array<NiPointer<NiAVObject>, kLevels>;

    bool HasPart(std::string_view part, std::string_view variant = {}) const; // letter case does not count
    bool IsVariantToCome(std::string_view part, std::string_view variant);    // its file is still on its way
    // The variant's meshes by level of detail, read from its file when need be. Empty: there is none.
    Variant GetVariant(std::string_view part, std::string_view variant);
    NiActorManager* GetActor() const
    {
        return actor;
    } // the original that instances are made from; null before it loads
    bool IsSequenceToCome(int32_t id, bool isWanted) const; // its file is still on its way

protected:
    LoadState Do_Load(const char* path) override;

private:
    using Variants = std::map<std::string, Variant>;

    void ListVariantFiles();
    bool ReadVariantFile(const std::string& path);
    void TakeParts(NiAVObject* object, bool inSwitch, int32_t level, bool keepActive);

    friend class N3DCActorInstance;
    std::string basePath;  // "…\Hero\Hero": begins the names of its variants' files
    std::string soundPath; // of what sounds along with its movements
    NiPointer<NiActorManager> actor;
    std::map<std::string, Variants> parts; // in small letters
};

// One character's own copy. Its load state says when it is there: cloning takes a while, so the loader may do it.
class N3DCActorInstance final : public N3DCObject
{
public:
    explicit N3DCActorInstance(N3DCActorData& data) : data(&data) {}

    N3DCActorData& GetData() const { return *data; }
    NiActorManager& GetActor() const { return *actor; } // once it is loaded
    NiNode* GetModel() const { return NiCast<NiNode>(actor->GetRoot()); }

    float GetRate(int32_t sequence); // at which its maker wants it played
    bool SetTargetAnimation(int32_t sequence, float factor);

protected:
    LoadState Do_Load(const char* path) override;

private:
    const NiPointer<N3DCActorData> data;
    NiPointer<NiActorManager> actor;
    std::unordered_map<int32_t, float> rates;
};

// Puts copies of the source's meshes below the target, carried by the skeleton.
void BindPartMeshes(NiNode& target, NiAVObject* skeleton, NiAVObject* source);
