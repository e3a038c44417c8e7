// The look of a sky and the light below it in one weather, over the hours of a day: what one file of the atmosphere
// folder says.
#pragma once

#include "core/Idle.h"
#include "platform/Image.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiKeyData.h"
#include "scenegraph/NiPointer.h"
#include "scenegraph/NiSourceTexture.h"

#include <array>
#include <string>

// What a scene takes from an atmosphere, or from the blend of two.
struct AtmosphereValues
{
    static constexpr size_t kLightRows = 5; // ambient, diffuse and specular of the first light; two of the second

    NiColor sky = NiColor::White();
    NiColor fog = NiColor::White();
    float fogNear = 0, fogFar = 3.4028235e38f;
    std::array<NiColor, kLightRows> lights{ NiColor::White(), NiColor::White(), NiColor::White() };
    float brightPassThreshold = 0, brightPassOffset = 0, bloomScale = 0;
    float dayTime = 0.5f; // 0 … 1

    AtmosphereValues operator*(float weight) const;
    AtmosphereValues operator+(const AtmosphereValues& other) const;
};

class NAtmosphere : public NiRefObject
{
public:
    enum Map : uint8_t
    {
        kGradation,    // the sky's colour: a picture whose rows are the hours
        kLightColours, // a picture whose columns are the hours; a row a light
        kStars,
        kHighClouds,
        kLowClouds,
        kCloudColours,
        kSun,
        kMoon,
        kMapCount,
    };

    static NiPointer<NAtmosphere> Open(const char* path); // null for a file that is missing or no XML

    const std::string& GetName() const { return name; }
    NiSourceTexture* GetMap(Map map) const { return maps[map]; }
    float GetScale(Map map) const { return scales[map]; }
    NiSourceTexture* GetSkyBoxFace(size_t face) const { return skyBoxFaces[face]; }
    bool HasOwnTime() const { return ownTime; } // else it shows the world's hour

    AtmosphereValues Sample(float dayTime) const;

private:
    void AddFogKey(float hour, float nearDistance, float farDistance, const NiColor& colour);
    void FinishFogKeys(); // the day ends as it began

    std::string name;
    Idle<std::string> skyBoxMaterial;
    std::array<NiPointer<NiSourceTexture>, kMapCount> maps;
    std::array<float, kMapCount> scales{ 1, 1, 5, 5, 5, 1, 2, 0.2f };
    std::array<NiPointer<NiSourceTexture>, 6> skyBoxFaces;
    platform::Image gradation, lightColours;
    NiKeys<NiPoint3> fogColours;
    NiKeys<float> fogNear, fogFar;
    float brightPassThreshold = 0, brightPassOffset = 0, bloomScale = 0, dayTime = 0.41f;
    bool ownTime = false;
};
