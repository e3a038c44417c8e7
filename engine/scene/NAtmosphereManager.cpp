/*
 * Loads atmospheres by name from a store shared by all managers and mixes the values of two of
 * them over time. ChangeAtmosphere asks for one; if it is still loading, it waits in pending until
 * Update finds it ready and SetAtmosphere makes it current. Each of pending, previous and current
 * stands for one use in the store, which Release gives back.
 */
#include "engine/scene/NAtmosphereManager.h"

#include "core/Utf.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "platform/CodePage.h"
#include "platform/File.h"

#include <algorithm>
#include <cfloat>

static NiPointer<N3DCManagerTemplate<NAtmosphereData>> atmospheres;
static std::atomic<bool> loadsInBackground = false;
static SkyMode skyMode = kSkyBox;

void CreateAtmosphereManagers()
{
    if (!atmospheres)
        atmospheres = new N3DCManagerTemplate<NAtmosphereData>;
}

void DestroyAtmosphereManagers() { atmospheres = nullptr; }

void SetAtmosphereBackgroundLoading(bool on) { loadsInBackground = on; }

void SetSkyMode(int32_t mode)
{
    if (mode >= kSkyDome && mode <= kNoSky)
        skyMode = SkyMode(mode);
}

SkyMode GetSkyMode() { return skyMode; }

LoadState NAtmosphereData::Do_Load(const char* path)
{
    std::string file = path;
    if (!platform::FileExists(ToUtf16(file)))
        file += ".xml";
    atmosphere = NAtmosphere::Open(file.c_str());
    return atmosphere ? kLoaded : kLoadFailed;
}

NAtmosphereManager::~NAtmosphereManager() { Clear(); }

void NAtmosphereManager::Release(Data& data)
{
    // Once the store is destroyed there is no use to give back, and only the pointer is dropped.
    if (data && atmospheres)
        atmospheres->UnloadData(data->GetName());
    data = nullptr;
}

void NAtmosphereManager::Clear()
{
    Release(pending);
    Release(previous);
    Release(current);
}

void NAtmosphereManager::NoteMissing(std::string_view name)
{
    missingName = name;
    missing.Set(true);
}

void NAtmosphereManager::ChangeAtmosphere(const char* name, float seconds)
{
    if (!atmospheres)
        return;
    const std::string file = platform::StoredText(name) + ".xml";
    if (previous && current && previous->GetName() == N3DCManager::KeyOf(file))
    {
        std::swap(previous, current);
        // The curve in Update is symmetric, so the picture does not jump: 3 seconds into a change
        // of 10, the weight 0.216 of the one becomes 0.784 of the other at 7 seconds. The seconds
        // asked for are not used here.
        elapsed = duration - elapsed;
        return;
    }

    const std::string key = N3DCManager::KeyOf(file);
    if (key == missingName && missing.IsStillMissing())
        return;
    if (!atmospheres->LoadData((folder + file).c_str(), loadsInBackground ? kLoadAsSwitched : kLoadNow))
        return NoteMissing(key);
    Data data = atmospheres->FindData(file);
    // LoadData has taken a use; where current or pending already holds one, the second goes back.
    if (!data || data == current || data == pending || data->GetLoadState() == kLoadFailed)
        atmospheres->UnloadData(file);
    else if (data->IsLoaded())
        SetAtmosphere(data, seconds);
    else
    {
        Release(pending);
        pending = data;
        pendingSeconds = seconds;
    }
}

void NAtmosphereManager::SetAtmosphere(Data data, float seconds)
{
    if (!current)
        values.dayTime = data->GetAtmosphere()->Sample(0).dayTime;
    // A change begun during another drops the oldest atmosphere and starts from the present one.
    Release(previous);
    previous = current;
    current = data;
    duration = std::max(seconds, 0.f);
    elapsed = 0;
    if (duration == 0)
        Release(previous);
}

void NAtmosphereManager::Update(float step, float dayTime)
{
    if (pending && pending->GetLoadState() == kLoadFailed)
    {
        NoteMissing(pending->GetName());
        Release(pending);
    }
    if (pending && pending->IsLoaded())
    {
        Data data = pending;
        pending = nullptr; // the use goes with it
        SetAtmosphere(data, pendingSeconds);
    }

    elapsed = std::min(elapsed + step, duration);
    const NAtmosphere *from = Get(previous), *to = Get(current);
    // A duration of 0 counts as finished and is kept out of the division.
    const float share = duration > 0 ? elapsed / duration : 1;
    weight = from && to ? share * share * (3 - 2 * share) : 1;
    if (from && to)
    {
        // The last values are copied before the mix overwrites them.
        const AtmosphereValues old = from->Sample(dayTime), next = to->Sample(dayTime), last = values;
        values = old * (1 - weight) + next * weight;
        // An atmosphere without glow says nothing about where glow begins.
        const AtmosphereValues* bright = old.bloomScale == 0 ? &next : next.bloomScale == 0 ? &old : nullptr;
        // With no glow in the mix, the threshold and offset stay as they were in the last frame.
        if (values.bloomScale == 0)
            bright = &last;
        if (bright)
        {
            values.brightPassThreshold = bright->brightPassThreshold;
            values.brightPassOffset = bright->brightPassOffset;
        }
        // Only now, since from is a bare pointer into previous.
        if (weight == 1)
            Release(previous);
    }
    else if (from || to)
        values = (to ? to : from)->Sample(dayTime);
    else
        values = {};
}
