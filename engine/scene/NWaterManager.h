// How the water of a world looks: its waves, its colours, and what it mirrors. A map may bring settings of its own.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiPointer.h"
#include "scenegraph/NiSourceTexture.h"

#include <string>

struct WaterSettings
{
    float bumpScale = 0.14f;
    float texScale[4] = { 0.7f, 1.2f, 0, 0 };
    float bumpSpeed[4] = { 0.006f, 0.003f, 0, 0 };
    float frequency = 0.038f;
    float amplitude = 0.1f;
    NiColorA deepColor{ 0.4f, 0.4f, 0.8f, 1 };
    NiColorA shallowColor{ 0.4f, 0.6f, 1, 1 };
    NiColorA reflectionColor{ 0.35f, 0.35f, 0.35f, 1 };
    float reflectionAmount = 1;
    float reflectionBlur = 0;
    float waterAmount = 0.3f;
    float fresnelPower = 9;
    float fresnelBias = 0.228f;
    float hdrMultiplier = 0.271f;
};

class NWaterManager
{
public:
    bool Init();                               // false without the waves' texture
    void SetSettingsFile(const char* mapPath); // of that map; null: none
    void ReadSettings();                       // what the file does not say stays
    const WaterSettings& GetSettings() const { return settings; }

    void SetWaterTime(float seconds);
    void CreateWater(NiMesh& mesh, NiTexture* texture); // makes the mesh look like water

private:
    void PublishSettings() const;

    NiPointer<NiSourceTexture> waves;
    std::string settingsFile;
    WaterSettings settings;
};
