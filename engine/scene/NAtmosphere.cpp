/*
 * Reads an atmosphere from an XML file and answers what sky, fog and lights look like at a time of
 * the day. Open sets up a tree of readers, runs it over the file, completes the fog keys and
 * fetches the pixels of two maps. Sample then takes the sky and the lights from those pixels and
 * the fog from the keys, while the bloom settings stay the same all day. The two operators let a
 * caller mix such values by weights, as in a * 0.25 + b * 0.75.
 */
#include "engine/scene/NAtmosphere.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/scene/NXMLElement.h"

#include <algorithm>
#include <cfloat>

AtmosphereValues AtmosphereValues::operator*(float weight) const
{
    // Starts from a copy, so a field that is not named below would come over unweighted.
    AtmosphereValues result = *this;
    for (NiColor* colour : { &result.sky, &result.fog })
        *colour = *colour * weight;
    for (NiColor& colour : result.lights)
        colour = colour * weight;
    for (float* value : { &result.fogNear, &result.fogFar, &result.brightPassThreshold, &result.brightPassOffset,
             &result.bloomScale, &result.dayTime })
        *value *= weight;
    return result;
}

AtmosphereValues AtmosphereValues::operator+(const AtmosphereValues& other) const
{
    AtmosphereValues result = *this;
    result.sky = sky + other.sky;
    result.fog = fog + other.fog;
    for (size_t row = 0; row < kLightRows; row++)
        result.lights[row] = lights[row] + other.lights[row];
    result.fogNear += other.fogNear;
    // Two distances of FLT_MAX would add up to infinity; the limit keeps the sum finite.
    result.fogFar = std::min(fogFar + other.fogFar, FLT_MAX);
    result.brightPassThreshold += other.brightPassThreshold;
    result.brightPassOffset += other.brightPassOffset;
    result.bloomScale += other.bloomScale;
    result.dayTime += other.dayTime;
    return result;
}

static constexpr const char* kSkyBoxMaterial = "qvr_sky_skybox";

NiPointer<NAtmosphere> NAtmosphere::Open(const char* path)
{
    NiDOMTool file;
    if (!file.Load(ToUtf16(path)) || !file.EnterFirstChild())
        return nullptr;
    NiPointer<NAtmosphere> atmosphere = new NAtmosphere;
    NAtmosphere& made = *atmosphere;
    const std::u16string folder = file.GetFolder();

    // Tries the name as it stands and then with each ending, and takes the first that is found:
    // "Sky/Stars" is looked for as "Sky\Stars", then as "Sky\Stars.bmp". A missing texture is
    // logged and stays null, which does not stop the loading.
    const auto load = [&](std::string texture) -> NiPointer<NiSourceTexture>
    {
        std::replace(texture.begin(), texture.end(), '/', '\\');
        NiPointer<NiSourceTexture> found;
        for (const char* ending : { "", ".bmp", ".dds", ".tga" })
            if (!found)
                found = NiSourceTexture::Create(folder + ToUtf16(texture + ending));
        if (!found)
            LogWarning("%s: the texture %s is missing", path, texture);
        return found;
    };

    // The readers added from here on only store what is to be done; they run in root.Read. They
    // refer to variables of this function, so that call must be made before it returns.
    NXMLElementComposited root;
    root.AddValue("Name", [&](const NiDOMTool& xml) { made.name = xml.GetText(); });

    NXMLElementComposited& mapGroup = root.AddGroup("Maps");
    // A row's place is its index in maps and scales, so the order must agree with kGradation,
    // kLightColours and the other indices.
    static constexpr struct
    {
        const char* element;
        bool hasScale;
    } kMaps[kMapCount] = { { "GradationMap", false }, { "LNFColorMap", false }, { "StarMap", true },
        { "HigherCloudMap", true }, { "LowerCloudMap", true }, { "CloudColorMap", false }, { "SunMap", true },
        { "MoonMap", true } };
    // The index is captured by value, because the loop is over when the reader runs.
    for (size_t map = 0; map < kMapCount; map++)
        mapGroup.AddValue(kMaps[map].element,
            [&, map](const NiDOMTool& xml)
            {
                const char* texture = xml.GetAttribute("Texture");
                made.maps[map] = texture ? load(texture) : nullptr;
                if (kMaps[map].hasScale)
                    made.scales[map] = ReadXmlFloat(xml.GetAttribute("Scale"), 1);
            });
    mapGroup.AddValue("SkyBoxMap",
        [&](const NiDOMTool& xml)
        {
            static constexpr const char* kFaces[] = { "_XPOS.dds", "_XNEG.dds", "_YPOS.dds", "_YNEG.dds", "_ZPOS.dds",
                "_ZNEG.dds" };
            const char* texture = xml.GetAttribute("Texture");
            // Each face is a picture of its own: "Sky/Day" gives "Sky/Day_XPOS.dds" and five more.
            // The ending is already there, so the first try of load fits.
            for (size_t face = 0; face < 6; face++)
                made.skyBoxFaces[face] = texture ? load(std::string(texture) + kFaces[face]) : nullptr;
            const char* shader = xml.GetAttribute("Shader");
            made.skyBoxMaterial = std::string(shader ? shader : kSkyBoxMaterial);
        });

    NXMLElementComposited& settings = root.AddGroup("Settings");
    settings.AddValue("HDR",
        [&](const NiDOMTool& xml)
        {
            made.brightPassThreshold = ReadXmlFloat(xml.GetAttribute("BrightPassThreshold"), 0);
            made.brightPassOffset = ReadXmlFloat(xml.GetAttribute("BrightPassOffset"), 0);
            made.bloomScale = ReadXmlFloat(xml.GetAttribute("BloomScale"), 0);
        });
    settings.AddGroup("Fog").AddValue("Set",
        [&](const NiDOMTool& xml)
        {
            float colour[3] = { 1, 1, 1 };
            ReadXmlFloats(xml.GetAttribute("Color"), colour);
            made.AddFogKey(ReadXmlFloat(xml.GetAttribute("Hour"), 0), ReadXmlFloat(xml.GetAttribute("Near"), 0),
                ReadXmlFloat(xml.GetAttribute("Far"), FLT_MAX), { colour[0], colour[1], colour[2] });
        });
    settings.AddValue("Time",
        [&](const NiDOMTool& xml)
        {
            made.dayTime = ReadXmlFloat(xml.GetAttribute("Value"), 0.41f);
            // Set whenever the element is there, even if it has no value and 0.41 is taken.
            made.ownTime = true;
        });

    root.Read(file);
    // Comes after the reading, as it needs the first key and must add the last one.
    made.FinishFogKeys();
    // Sample works on plain pixels, so these two maps are read back once here. Without the map the
    // picture stays empty, which Sample checks.
    if (made.maps[kGradation])
        made.gradation = made.maps[kGradation]->ReadPixels();
    if (made.maps[kLightColours])
        made.lightColours = made.maps[kLightColours]->ReadPixels();
    return atmosphere;
}

void NAtmosphere::AddFogKey(float hour, float nearDistance, float farDistance, const NiColor& colour)
{
    // The keys have to begin at hour 0, so a first key at 6 is set at 0 as well. The inner call
    // has hour 0 and goes no deeper.
    if (fogNear.IsEmpty() && hour != 0)
        AddFogKey(0, nearDistance, farDistance, colour);
    fogNear.Add(hour, nearDistance);
    fogFar.Add(hour, farDistance);
    fogColours.Add(hour, { colour.r, colour.g, colour.b });
}

void NAtmosphere::FinishFogKeys()
{
    // A file without fog gets white fog from 0 to FLT_MAX; this also makes sure that front() below
    // has a key to return.
    if (fogNear.IsEmpty())
        AddFogKey(0, 0, FLT_MAX, NiColor::White());
    const NiPoint3 colour = fogColours.keys.front().value;
    // Closes the circle, as the values of hour 0 return at 24: with keys at 0, 6 and 18, hour 21
    // lies halfway between the last key and the first.
    AddFogKey(24, fogNear.keys.front().value, fogFar.keys.front().value, { colour.x, colour.y, colour.z });
}

// Between two neighbouring pixels; past the last one the picture begins again.
static NiColor SamplePicture(const platform::Image& picture, float place, bool alongRows, int32_t fixed)
{
    const int32_t count = alongRows ? picture.width : picture.height;
    // With 256 pixels a place of 0.999 gives 255.744: pixel 255 is mixed with 256 % 256 = 0, which
    // has a share of 0.744. The place must not be negative, since the index would be too.
    const float position = place * float(count);
    const int32_t first = int32_t(position);
    const auto pixel = [&](int32_t index)
    {
        const int32_t x = alongRows ? index % count : fixed, y = alongRows ? fixed : index % count;
        // Four bytes to a pixel, of which the fourth is not used.
        const uint8_t* bytes = &picture.pixels[size_t(y * picture.width + x) * 4];
        return NiColor{ float(bytes[0]), float(bytes[1]), float(bytes[2]) } * (1 / 255.f);
    };
    return Lerp(pixel(first), pixel(first + 1), position - float(first));
}

AtmosphereValues NAtmosphere::Sample(float time) const
{
    AtmosphereValues values;
    // A time outside 0 … 1, NaN included, counts as noon.
    const float place = time >= 0 && time <= 1 ? time - std::floor(time) : 0.5f; // 1 is the next day's 0
    const float hour = place * 24;
    // Time runs down the middle column of the picture. Without a gradation map the sky is pure
    // green.
    values.sky =
        gradation.pixels.empty() ? NiColor{ 0, 1, 0 } : SamplePicture(gradation, place, false, gradation.width / 2);

    const int32_t rows = lightColours.pixels.empty() ? 0 : lightColours.height;
    // Here time runs along the rows, one row for each light colour. A picture of 4 rows fills only
    // the first two and makes the rest black; a height other than 4 or 8 leaves the lights at
    // their initial values.
    if (rows == 4 || rows == 8)
        for (int32_t row = 0; row < int32_t(AtmosphereValues::kLightRows); row++)
            values.lights[size_t(row)] =
                rows == 4 && row > 1 ? NiColor::Black() : SamplePicture(lightColours, place, true, row);

    const NiPoint3 fog = fogColours.Sample(hour);
    values.fog = { fog.x, fog.y, fog.z };
    values.fogNear = fogNear.Sample(hour);
    values.fogFar = fogFar.Sample(hour);
    values.brightPassThreshold = brightPassThreshold;
    values.brightPassOffset = brightPassOffset;
    values.bloomScale = bloomScale;
    values.dayTime = dayTime;
    return values;
}
