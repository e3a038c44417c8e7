// The textures of a character's part or of an item: "Texture\Face" with its optional mask and gloss map.
#pragma once

#include "engine/char3d/N3DCObject.h"
#include "scenegraph/NiTexturingProperty.h"

class N3DCTexturingData : public N3DCObject
{
public:
    NiTexturingProperty* GetProperty() const { return property; } // shared by all who wear it; null before it loads

protected:
    LoadState Do_Load(const char* path) override;

private:
    NiPointer<NiTexturingProperty> property;
};
