/*
 * Holds two update switches for the whole program and lets a text file override them. Poll writes
 * the file from the current values if it is absent, then compares its write time with the one seen
 * before and reads it only after a change. Texture quality is passed on as a folder name and not
 * kept here.
 */
#include "engine/char3d/N3DSettings.h"

#include "core/Format.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Ini.h"
#include "scenegraph/NiSourceTexture.h"

static constexpr const char16_t* kFile = u"n3dconfig.ini";
static bool frustumCullUpdate = true, groupUpdate = false;

void N3DSettings::SetUseCharFrustumCullUpdate(bool on) { frustumCullUpdate = on; }

bool N3DSettings::IsFrustumCullUpdate() { return frustumCullUpdate; }

bool N3DSettings::IsGroupUpdate() { return groupUpdate; }

void N3DSettings::SetTextureQuality(bool low) { SetTextureQualityFolder(low ? "LowerTexture" : "DefaultTexture"); }

void N3DSettings::Poll()
{
    static uint32_t lastLook = 0;
    static platform::FileTime seen = 0;
    const uint32_t now = platform::Clock::Milliseconds();
    // Unsigned subtraction stays right when the millisecond counter wraps: from 0xFFFFFF00 to 200
    // makes 456. Zero means that no look has happened yet.
    if (lastLook != 0 && now - lastLook < 1000)
        return;
    lastLook = now;

    if (!platform::FileExists(kFile))
        platform::WriteFile(kFile, Format("[Update]\r\nUseCharFrustumCullUpdate=%d\r\nUseCharGroupUpdate=%d\r\n\r\n"
                                          "[Test]\r\nOpenN3DLogFileAtClose=0\r\n\r\n",
                                       int(frustumCullUpdate), int(groupUpdate)));
    const platform::FileTime written = platform::LastWriteTime(kFile).value_or(0);
    // The first look only notes the time. If the time can't be read it becomes 0, and the next
    // look counts as a first one again.
    if (seen != 0 && written != seen)
    {
        const platform::Ini file(kFile);
        frustumCullUpdate = file.Number(u"Update", u"UseCharFrustumCullUpdate", frustumCullUpdate) != 0;
        groupUpdate = file.Number(u"Update", u"UseCharGroupUpdate", groupUpdate) != 0;
    }
    seen = written;
}
