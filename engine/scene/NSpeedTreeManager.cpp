/*
 * Keeps one set of choices for all trees: distances, detail, billboards and wind. SetQuality fills
 * it from a settings file or, when that cannot be used, from a built-in table. The setters change
 * single values afterwards, which the next SetQuality may replace. ChooseLevel picks a model by
 * these values without changing them, and Update passes the wind to the shaders.
 */
#include "engine/scene/NSpeedTreeManager.h"

#include "engine/world/GridUnits.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiShaderConstants.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <cstring>

// Built at the first call, which already looks for the settings file through SetQuality(kLow).
NSpeedTreeManager& GetSpeedTreeManager()
{
    static NSpeedTreeManager manager;
    return manager;
}

void NSpeedTreeManager::SetQuality(int32_t level)
{
    quality = level;
    if (ReadSettings())
        return;
    static constexpr struct
    {
        float nearDistance, farDistance, fixedDetail; // in model units
        bool windy;
    } kLevels[] = { { 1000, 4000, 0.1f, false }, { 1000, 5000, -1, false }, { 2000, 8000, -1, true } };
    if (level < kLow || level > kHigh)
        return;
    nearDistance = kLevels[level].nearDistance * kModelScale;
    farDistance = kLevels[level].farDistance * kModelScale;
    fixedDetail = kLevels[level].fixedDetail;
    windy = kLevels[level].windy;
}

bool NSpeedTreeManager::ReadSettings()
{
    constexpr int kNewest = 102;
    static constexpr const char* kNames[] = { "LOW", "MEDIUM", "HIGH" };
    NiDOMTool file;
    int major = 0, minor = 0;
    if (quality < kLow || quality > kHigh || !file.Load(u"NMap\\SpeedTreeEnv.dat"))
        return false;
    const char* version = file.GetAttribute("Version");
    // 1.02 is the newest accepted: 1 * 100 + 2 = 102, while 1.03 gives 103 and leaves the choice
    // to the table. No setting has been changed up to here.
    if (!version || std::sscanf(version, "%d.%d", &major, &minor) != 2 || major < 0 || major > 9 ||
        major * 100 + minor > kNewest)
        return false;

    // Stays off unless the chosen level has a WIND element.
    windy = false;
    file.EnterFirstChild();
    float scale = kModelScale; // of the distances that follow
    for (const auto* child = file.EnterFirstChild(); child; child = file.ToNextSibling())
    {
        const std::string_view element = file.GetName();
        // Counts only for a Quality element that comes after it.
        if (const char* value = element == "WorldScale" ? file.GetAttribute("Value") : nullptr)
            scale = float(std::atof(value));
        const char* const level = element == "Quality" ? file.GetAttribute("Level") : nullptr;
        if (level && !std::strcmp(level, kNames[quality]))
        {
            // ReadQuality enters the children and does not leave them, so the search must end
            // here.
            ReadQuality(file, scale);
            break;
        }
    }
    return true;
}

void NSpeedTreeManager::ReadQuality(NiDOMTool& file, float scale)
{
    const auto number = [&](const char* attribute, float otherwise)
    {
        const char* text = file.GetAttribute(attribute);
        return text ? float(std::atof(text)) : otherwise;
    };
    for (const auto* child = file.EnterFirstChild(); child; child = file.ToNextSibling())
    {
        const std::string_view name = file.GetName();
        if (name == "LOD")
        {
            if (file.GetAttribute("Near"))
                nearDistance = number("Near", 0) * scale;
            if (file.GetAttribute("Far"))
                farDistance = number("Far", 0) * scale;
            // Without Level the distance decides.
            fixedDetail = file.GetAttribute("Level") ? std::clamp(number("Level", 1), 0.f, 1.f) : -1;
        }
        else if (name == "BILLBOARD")
        {
            if (const char* support = file.GetAttribute("Support"))
                billboards = NiFixedString(support).EqualsNoCase("Yes");
        }
        else if (name == "WIND")
        {
            // Numbers missing from Dir keep their old part. Its length does not matter, as SetWind
            // takes the unit vector.
            NiPoint3 direction = wind;
            if (const char* text = file.GetAttribute("Dir"))
                std::sscanf(text, "%f,%f,%f", &direction.x, &direction.y, &direction.z);
            SetWind(direction, number("Strenght", wind.Length()));
            windy = true;
        }
    }
}

void NSpeedTreeManager::SetLodDistances(float newNear, float newFar)
{
    nearDistance = newNear < 0 ? nearDistance : newNear;
    farDistance = newFar < 0 ? farDistance : newFar;
}

void NSpeedTreeManager::Update(float time)
{
    NiShaderConstants::Set("TreeWind", windy ? wind : NiPoint3());
    NiShaderConstants::Set("TreeTime", time);
}

int32_t NSpeedTreeManager::ChooseLevel(float distance, int32_t levels) const
{
    const bool isFar = distance >= farDistance;
    if (!drawing || levels < 1 || (isFar && !billboards))
        return -1;
    // Detail 1 is the finest model. With 0.1 and 4 levels, 0.9 * 4 = 3.6 gives 3; detail 0 would
    // give 4 and is held to 3.
    if (fixedDetail >= 0)
        return std::min(int32_t((1 - fixedDetail) * float(levels)), levels - 1);
    const float start = nearDistance > farDistance ? farDistance - 1 : nearDistance; // what is kept counts again later
    const float share = (distance - start) / std::max(farDistance - start, 0.001f);
    // With near 50, far 250 and 4 levels, distance 150 has share 0.5 and gives 1 + int(1.5) = 2;
    // from 250 on it stays at 3, the last one.
    return share <= 0 ? 0 : std::min(1 + int32_t(share * float(levels - 1)), levels - 1);
}
