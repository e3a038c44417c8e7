/*
 * Keeps the settings of the water, reads them from a map's file and passes them to the shaders as
 * constants; one table drives both the reading and the publishing. SetSettingsFile only works out
 * the file's name, so ReadSettings has to follow it. Init loads the wave texture that CreateWater
 * binds, and so belongs before the first water mesh.
 */
#include "engine/scene/NWaterManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/render/Materials.h"
#include "engine/scene/NXMLParser.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiShaderConstants.h"
#include "scenegraph/NiTexturingProperty.h"

// One row a setting: its element in the file, its constant in the shaders, its place in the record.
static constexpr struct
{
    const char *element, *constant;
    // The place is an offset in bytes, the other a count of floats. Colours count as four, so
    // NiColorA has to remain four floats in a row.
    size_t place, floats;
} kSettings[] = {
    { "BumpScale", "kBumpScale", offsetof(WaterSettings, bumpScale), 1 },
    { "TexScale", "kTexScale", offsetof(WaterSettings, texScale), 4 },
    { "BumpSpeed", "kBumpSpeed", offsetof(WaterSettings, bumpSpeed), 4 },
    { "Frequency", "kFrequency", offsetof(WaterSettings, frequency), 1 },
    { "Amplitude", "kAmplitude", offsetof(WaterSettings, amplitude), 1 },
    { "DeepColor", "kDeepColor", offsetof(WaterSettings, deepColor), 4 },
    { "ShallowColor", "kShallowColor", offsetof(WaterSettings, shallowColor), 4 },
    { "ReflectionColor", "kReflectionColor", offsetof(WaterSettings, reflectionColor), 4 },
    { "ReflectionAmount", "kReflectionAmount", offsetof(WaterSettings, reflectionAmount), 1 },
    { "ReflectionBlur", "kReflectionBlur", offsetof(WaterSettings, reflectionBlur), 1 },
    { "WaterAmount", "kWaterAmount", offsetof(WaterSettings, waterAmount), 1 },
    { "FresnelPower", "kFresnelPower", offsetof(WaterSettings, fresnelPower), 1 },
    { "FresnelBias", "kFresnelBias", offsetof(WaterSettings, fresnelBias), 1 },
    { "HDRMultipiler", "kHDRMultipiler", offsetof(WaterSettings, hdrMultiplier), 1 }, // spelled so in the files
};

bool NWaterManager::Init()
{
    waves = NiSourceTexture::Create(u"NTexture\\waveNM.tga");
    if (!waves)
        LogWarning("NTexture\\waveNM.tga: the water has no waves");
    ReadSettings();
    return waves != nullptr;
}

void NWaterManager::SetSettingsFile(const char* mapPath)
{
    // Cleared first, so that a null path leaves no file and ReadSettings then changes nothing.
    settingsFile.clear();
    if (!mapPath)
        return;
    std::string_view name = mapPath;
    name.remove_prefix(name.find_last_of("\\/") + 1); // from the start when there is no folder
    // "maps\\Forest.map" gives "ForestWater.prop"; a name without a dot is taken whole.
    settingsFile = std::string(name.substr(0, name.find_last_of('.'))) + "Water.prop";
}

void NWaterManager::ReadSettings()
{
    NXMLParser file;
    if (settingsFile.empty() || !file.Load(u"NAtmosphere\\" + ToUtf16(settingsFile)))
        return;
    file.GoTo("Root");
    // The answer is not needed, since values that are not read stay as they are: "0.5,0.6" for
    // TexScale replaces the first two floats and keeps the other two. Nothing is reset beforehand,
    // so values from an earlier file stay as well.
    for (const auto& setting : kSettings)
        file.ReadFloats(setting.element,
            { reinterpret_cast<float*>(reinterpret_cast<std::byte*>(&settings) + setting.place), setting.floats });
}

void NWaterManager::PublishSettings() const
{
    for (const auto& setting : kSettings)
        NiShaderConstants::Set(setting.constant, reinterpret_cast<const std::byte*>(&settings) + setting.place,
            setting.floats * sizeof(float));
}

// Each frame, for the world that is drawn: another one may have water of its own kind.
void NWaterManager::SetWaterTime(float seconds)
{
    NiShaderConstants::Set("kTime", seconds);
    PublishSettings();
}

void NWaterManager::CreateWater(NiMesh& mesh, NiTexture* texture)
{
    mesh.ApplyMaterial(FindOrCreateMaterial("NWaterMaterial"));
    auto* texturing = mesh.GetProperty<NiTexturingProperty>();
    if (!texturing)
        mesh.AttachProperty(texturing = new NiTexturingProperty);
    // A mesh that brings an alpha property keeps it, with its own blending.
    if (!mesh.GetProperty<NiAlphaProperty>())
    {
        NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
        clear->SetBlending(true);
        mesh.AttachProperty(clear);
    }
    NiTextureMap map;
    map.filter = NiTextureMap::Filter::Bilinear;
    map.texture = texture;
    // Shader map 0 is the caller's texture and map 1 the waves; both share the filter set above.
    texturing->SetShaderMap(0, map);
    map.texture = waves.Get();
    texturing->SetShaderMap(1, map);
    PublishSettings();
}
