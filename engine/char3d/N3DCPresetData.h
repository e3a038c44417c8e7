// A character by name, as "Preset\Guard.xml" describes it: its model, what it wears and carries, its colours, and what
// it does when a movement ends.
#pragma once

#include "core/Idle.h"
#include "engine/char3d/CharacterData.h"
#include "engine/char3d/N3DCScriptObject.h"
#include "scenegraph/NiColor.h"

class NXMLElementComposited;

class N3DCPresetData : public N3DCObject
{
public:
    struct Part
    {
        std::string code, target, texture;
        Idle<std::string> colour;
        N3DCUse<N3DCTexturingData> texturing; // empty: none, or it is missing
    };
    struct Item
    {
        std::string charNode, itemNode = "DEFAULT", charNode2, itemNode2, model, texture;
        Idle<std::string> colour;
        float scale = 1;
        N3DCUse<N3DCItemData> data;
        N3DCUse<N3DCTexturingData> texturing;
    };
    struct Sequence
    {
        int32_t id;
        Idle<float> playRate, frequency;
    };
    struct Material
    {
        std::string target;
        NiColor ambient = NiColor::Black(), diffuse = NiColor::Black(), specular = NiColor::Black(),
                emissive = NiColor::Black();
    };
    struct NextSequence
    {
        int32_t id;
        float rate; // its share of 1
    };

    std::string name, modelName;
    Idle<std::string> version, skin;
    N3DCUse<N3DCActorData> actor;
    float scale = 1, itemScale = 1, cullingDistanceScale = 1;
    std::vector<Part> parts;
    std::vector<Item> items;
    std::vector<Sequence> sequences;
    std::vector<Material> materials; // of the actor's meshes, by part of their names
    std::vector<N3DCUse<N3DCEffectData>> preloadedEffects;
    std::map<int32_t, std::vector<NextSequence>> nextSequences; // what may follow a sequence
    N3DCScriptObject script;

    int32_t PickNextSequence(int32_t ended) const; // NiActorManager::kNoSequence: none this time
    void ApplyMaterials(NiAVObject* model) const;

    // False when the file cannot be read; empty when it names no model.
    static bool ReadModelName(const char* path, std::string& model);

protected:
    LoadState Do_Load(const char* path) override;

private:
    void DescribeAppearance(NXMLElementComposited& appearance);
    void DescribeAnimation(NXMLElementComposited& animation);
    int32_t FindSequence(const char* sequence) const;

    Material lastMaterial; // what the next one does not say is as before
    int32_t currentSequence = NiActorManager::kNoSequence;
};
