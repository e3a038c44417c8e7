// Small tables of the client's own.
#include "base/ReadTable.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "platform/Canvas.h"

void cltClient::ReadSleepAccountCondition()
{
    int32_t limit;
    std::u16string on;
    ReadSection(
        LanguagePath(u"SleepAccountCondition.ndt"), nullptr, u"Condition",
        [&]
        {
            SetSleepAccountLimit(limit);
            SetSleepAccountCheck(on == u"TRUE");
        },
        limit, on);
}

// Effects that would else load in the middle of a fight. They stay until the end.
void cltClient::PreloadResources()
{
    const NWorldManager* const world = GetCurrentWorldManager();
    N3DCGESubSystem* const characters = world ? &world->GetChars().GetCharSubSystem() : nullptr;
    if (resourcesPreloaded || !characters)
        return;
    std::u16string name;
    int32_t on;
    ReadTable(
        u"preloadList.ndt", nullptr,
        [&]
        {
            if (on)
                characters->LoadEffectData(ToUtf8(name).c_str(), kLoadNow);
        },
        name, on);
    resourcesPreloaded = true;
}

// Play begins: the interface may draw everywhere.
void cltClient::ResetClipRect()
{
    char16_t version[32];
    if (GetVersionText(version))
        LogInfo("Version %s", ToUtf8(version));
    platform::GetCanvas().SetClip(nullptr);
}
