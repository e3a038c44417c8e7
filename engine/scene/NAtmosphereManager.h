// The sky, light and fog of a world, blended from one atmosphere to the next.
#pragma once

#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/scene/NAtmosphere.h"
#include "platform/MissingFile.h"

class NAtmosphereData : public N3DCObject
{
public:
    NAtmosphere* GetAtmosphere() const { return IsLoaded() ? atmosphere.Get() : nullptr; }

protected:
    LoadState Do_Load(const char* path) override;

private:
    NiPointer<NAtmosphere> atmosphere;
};

class NAtmosphereManager
{
public:
    ~NAtmosphereManager();

    void SetFolder(const char* path) { folder = path; }
    // Takes over as soon as it is loaded. Going back to the former one in the middle of a change turns the change
    // round.
    void ChangeAtmosphere(const char* name, float seconds);
    void Update(float step, float dayTime);
    void Clear();

    const AtmosphereValues& GetValues() const { return values; }
    float GetWeight() const { return weight; }               // of the present one against the former
    NAtmosphere* GetCurrent() const { return Get(current); } // null: no sky
    NAtmosphere* GetPrevious() const { return Get(previous); }

private:
    using Data = NiPointer<NAtmosphereData>;
    static NAtmosphere* Get(const Data& data) { return data ? data->GetAtmosphere() : nullptr; }
    static void Release(Data& data);
    void SetAtmosphere(Data data, float seconds);
    void NoteMissing(std::string_view name);

    std::string folder;
    Data pending, previous, current;
    std::string missingName; // the last one that could not be loaded: the weather asks for it ten times a second
    platform::MissingFile missing;
    float pendingSeconds = 0;
    float duration = 0, elapsed = 0, weight = 1;
    AtmosphereValues values;
};

void CreateAtmosphereManagers();
void DestroyAtmosphereManagers();
void SetAtmosphereBackgroundLoading(bool on);

enum SkyMode : int32_t
{
    kSkyDome,
    kSkyBox,
    kNoSky,
};
void SetSkyMode(int32_t mode);
SkyMode GetSkyMode();
