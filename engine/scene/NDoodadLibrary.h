// The kinds of doodads, and for each a model that the placed ones are cloned from. Any thread.
#pragma once

#include "core/Idle.h"
#include "engine/scene/DoodadKind.h"
#include "platform/MissingFile.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPointer.h"

#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <string>

class NiTexture;

// A kind's model, loaded when it is first needed.
class NDoodadOrigin
{
public:
    explicit NDoodadOrigin(const DoodadKind& kind) : kind(kind) {}

    const DoodadKind& GetKind() const { return kind; }
    NiAVObject* GetModel() const { return model; } // null while it is not loaded

private:
    friend class NDoodadLibrary;
    const DoodadKind& kind;
    NiPointer<NiAVObject> model;
    int32_t clones = 0;
    platform::MissingFile file;
};

class NDoodadLibrary
{
public:
    static constexpr size_t kMaxKinds = 7000;

    bool Load(const char* folder, const char* library, const char* categories);
    const DoodadKind* FindRecord(int32_t kind) const; // null: unknown

    NDoodadOrigin* GetOrigin(int32_t kind, bool load); // null: unknown
    NiAVObject* GetOriginModel(int32_t kind);
    // The caller's own, ready for the scene; null when there is no model. With war fog the texture lies over it.
    NiPointer<NiAVObject> CloneDoodadModel(int32_t kind, NiTexture* warFog = nullptr);
    void LoadAllOrigins(bool load); // anew; tells the progress
    void ApplyCullingDistances();

    std::function<void(int32_t percent)> onProgress;

private:
    bool ReadLibrary(std::u16string_view path);
    void LoadOriginModel(NDoodadOrigin& origin);

    std::u16string folder;
    std::map<int32_t, DoodadKind> kinds;
    Idle<std::map<int32_t, std::u16string>> categories;
    std::map<int32_t, std::unique_ptr<NDoodadOrigin>> origins;
    std::recursive_mutex lock; // over the origins and their models
};

NDoodadLibrary* GetDoodadLibrary(); // null before start-up
void SetDoodadLibrary(std::unique_ptr<NDoodadLibrary> library);
float GetDoodadScale(int32_t kind); // 1 for an unknown one
