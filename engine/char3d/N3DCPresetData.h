// A character preset: its model, parts, items, effects, colours and scripts, as an XML file names them.
#pragma once

class N3DCActorData;

class N3DCPresetData
{
public:
    void ApplyMaterials(N3DCActorData* actor);
    bool ReadChildren();
};
