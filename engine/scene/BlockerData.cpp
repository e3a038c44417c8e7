/*
 * Marks scenery with extra data that tells how it gives way to the view, and keeps one
 * transparency that all fading blockers share. TagBlockers chooses the kind by the model's name.
 * UpdateHousingWallAlpha sets the shared value from the distance, and NSmothBlockerData reads it
 * whenever it is asked. Both kinds are stored under one name, so GetBlockerData finds either with
 * a single look-up.
 */
#include "engine/scene/BlockerData.h"

#include "base/BaseDir.h"
#include "core/Utf.h"
#include "engine/scene/NBlockerData.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>

static bool lookUp = true;
static float nearDistance = 5, farDistance = 40, beginAlpha = 0.1f, finalAlpha = 0.35f, currentAlpha = 0.1f;

static const NiFixedString& BlockerName()
{
    static const NiFixedString name = "{{Blocker}}";
    return name;
}

NBlockerData::NBlockerData() { SetName(BlockerName()); }

// At full opacity there is nothing to see through, so the object does not count as blocking.
void NSmothBlockerData::SetBlocking(bool on) { blocking = on && currentAlpha < 1; }

float NSmothBlockerData::GetAlpha() const { return currentAlpha; }

bool LoadHousingWallSettings()
{
    char path[260];
    NiDOMTool file;
    if (!ResolvePathLoggedA("NModel\\PersonalHouse\\HousingWall.cfg", path, sizeof(path)) || !file.Load(ToUtf16(path)))
        return false;
    file.EnterFirstChild(); // the root element
    const auto read = [&](const char* name, float& value)
    {
        // A missing attribute leaves the value as it was.
        if (const char* text = file.GetAttribute(name))
            value = std::strtof(text, nullptr);
    };
    for (bool more = file.EnterFirstChild(); more; more = file.ToNextSibling())
    {
        if (!std::strcmp(file.GetName(), "Distance"))
        {
            read("Near", nearDistance);
            read("Far", farDistance);
        }
        else if (!std::strcmp(file.GetName(), "Alpha"))
        {
            read("Begin", beginAlpha);
            read("Final", finalAlpha);
        }
    }
    return true;
}

void UpdateHousingWallAlpha(float distance)
{
    if (distance > farDistance)
        currentAlpha = 1;
    else if (distance < nearDistance)
        currentAlpha = 0;
    else
    {
        const float range = farDistance - nearDistance;
        // With the defaults a distance of 22.5 gives a share of 0.5, and 0.1 + 0.5 * 0.25 = 0.225.
        // The range is 0 here only when near, far and distance are equal; the test then avoids a
        // division by 0.
        const float share = range > 0 ? std::clamp((distance - nearDistance) / range, 0.0f, 1.0f) : 1;
        currentAlpha = beginAlpha + share * (finalAlpha - beginAlpha);
    }
}

float GetHousingWallAlpha() { return currentAlpha; }

template <class Blocker>
static void Tag(NiAVObject* root)
{
    bool isFirst = true;
    NiForEach(root,
        [&](NiAVObject& object)
        {
            // An object that is marked already keeps its blocker and does not use up isFirst, so
            // the root of the group is the first one newly marked.
            if (object.GetExtraData(BlockerName()))
                return;
            const NiPointer<Blocker> blocker = new Blocker;
            blocker->isGroupRoot = std::exchange(isFirst, false);
            object.AddExtraData(blocker);
        });
}

bool TagBlockers(NiNode* model)
{
    if (!model)
        return false;
    bool found = false;
    const std::string_view name = model->GetName().View();
    // The outer mark wins: a model that got its blocker from an ancestor is not marked again by
    // its own name.
    if (!model->GetExtraData(BlockerName()))
    {
        if (name.starts_with('#') && !name.starts_with("##"))
        {
            Tag<NTransparencyBlockerData>(model);
            found = true;
        }
        else if (name.starts_with('$'))
        {
            Tag<NSmothBlockerData>(model);
            found = true;
        }
    }
    // The call stands before the ||, so that one find does not cut the walk short. Children that
    // are no nodes come in as null and answer false.
    for (size_t i = 0; i < model->GetChildCount(); i++)
        found = TagBlockers(NiCast<NiNode>(model->GetAt(i))) || found;
    return found;
}

void TagSmoothBlockers(NiAVObject* model) { Tag<NSmothBlockerData>(model); }

NBlockerData* GetBlockerData(NiAVObject* object)
{
    return lookUp && object ? object->GetExtraData<NBlockerData>(BlockerName()) : nullptr;
}

void SetBlockerLookUp(bool on) { lookUp = on; }
