// The kinds of doodads: their table rows, and for each a model that the placed ones are cloned from.
#pragma once

#include "engine/Forward.h"

#include <cstdint>

class NDoodadOrigin;
struct DoodadKind;

class NDoodadLibrary
{
public:
    bool Load(const char* folder, const char* library, const char* categories);
    const DoodadKind* FindRecord(uint32_t kind);        // null: unknown
    NDoodadOrigin* GetOrigin(uint32_t kind, bool load); // null: unknown
    NiNode* GetOriginModel(uint32_t kind);
    NiAVObject* CloneDoodadModel(uint32_t kind); // the caller's own
    void LoadAllOrigins(bool load);
};

float GetDoodadScale(uint32_t kind);
