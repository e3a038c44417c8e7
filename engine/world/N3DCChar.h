// A 3D character: a model with its animation, parts, items and effects, built from a preset or a bare model.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class N3DCActorInstance;
class N3DCAppearanceInfo;
class N3DCEffectData;
class N3DCItemData;
class N3DCTexturingData;

class N3DCChar
{
public:
    // Place; a rider may pass them on to its mount.
    void SetPosition(const NiPoint3& position);
    void SetRotation(float angle, const NiPoint3& axis);
    void SetScale(float scale);
    NiPoint3 GetPosition();
    NiMatrix3 GetRotation();
    float GetScale();
    void SetLocks(uint8_t locks); // bit 0 position, 1 scale, 2 rotation

    bool BuildFromPreset(bool background);
    bool BuildFromActor();
    void OnCreated();
    void OnDestroyed();
    void OnNodeAttached(NiAVObject* node);

    void Update(NiMeshUpdateProcess& process);
    void UpdateTransforms(NiMeshUpdateProcess& process);
    void PostUpdate(NiMeshUpdateProcess& process);
    void FullUpdate(NiMeshUpdateProcess& process, NiCullingProcess* culler);
    bool ProcessCommands(float time); // true when any ran
    void Do_UpdateAppearanceInfo(N3DCAppearanceInfo* info);

    void AttachItem(N3DCItemData* item, const char* node, const char* itemNode);
    void DetachItem(const char* node);
    void SetItemScale(const char* node, float scale);
    void ApplyPartTexture(N3DCTexturingData* texturing, const char* part);
    void RemovePartTexture(const char* part);
    void ChangePartModel(const char* part, const char* model);
    bool AttachEffect(N3DCEffectData* effect, const char* node, const char* key, int32_t mode);
    void DetachEffect(const char* key, bool alive, bool restart);
    bool RegisterAnimCallback(int32_t event, int32_t sequence, const char* textKey);

    N3DCActorInstance* GetActor();
    void SetDecoration(int32_t decoration);
    void DropDecoration();
};

void DestroyAllChars();
void SetCharLodEnabled(bool on);
void SetCharLodDistance(int32_t level, float distance);
void SetCharLodReference(NiAVObject* reference);
