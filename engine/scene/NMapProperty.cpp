/*
 * Reads and writes two display switches of a map as an XML file whose path is derived from the
 * map's. Load changes the flags in place, so a switch without an item stays as it was; only a file
 * that fails to load brings back the defaults. Other faults are shown to the user, not returned.
 */
#include "engine/scene/NMapProperty.h"

#include "core/Utf.h"
#include "platform/Prompt.h"
#include "scenegraph/NiDOMTool.h"

#include <cstring>

static constexpr char kRoot[] = "MapProperty", kItem[] = "PropertyItem", kVersion[] = "1.0";

static std::u16string GetFilePath(const std::string& mapPath)
{
    // Village.Map gives Village.MapProperty; a path without a dot is kept whole.
    return ToUtf16(mapPath.substr(0, mapPath.find_last_of('.'))) + u".MapProperty";
}

static void ShowFault(const char16_t* text) { platform::ShowPrompt(u"에러", text); }

void NMapProperty::Load(const std::string& mapPath)
{
    NiDOMTool file;
    if (!file.Load(GetFilePath(mapPath)))
    {
        *this = {};
        return;
    }
    const char* version = file.GetAttribute("version");
    if (!version || std::strcmp(version, kVersion) != 0)
        return ShowFault(u"version 정보가 맞지 않습니다.");

    file.EnterFirstChild();
    for (const auto* item = file.EnterFirstChild(kItem); item; item = file.ToNextSibling())
    {
        const struct
        {
            const char* name;
            bool& flag;
        } kFlags[] = { { "BackgroundShadow", backgroundShadow }, { "CharacterShadow", characterShadow } };
        bool isKnown = false;
        for (const auto& [name, flag] : kFlags)
            if (const char* value = file.GetAttribute(name); value && !isKnown)
            {
                // The flag refers to the member itself. A value other than "on" in lower case
                // means off.
                flag = !std::strcmp(value, "on");
                isKnown = true;
            }
        if (!isKnown)
            ShowFault(u"확인되지 않은 Attribute");
    }
}

bool NMapProperty::Save(const std::string& mapPath) const
{
    // Without a separator the search gives npos, and npos + 1 wraps to 0, the start of the name.
    const size_t start = mapPath.find_last_of("\\/") + 1;
    NiDOMTool file;
    file.BeginElement(kRoot);
    file.SetAttribute("MapName", mapPath.substr(start, mapPath.find_last_of('.') - start).c_str());
    file.SetAttribute("version", kVersion);
    const auto write = [&](const char* name, bool on)
    {
        file.BeginElement(kItem);
        file.SetAttribute(name, on ? "on" : "off");
        file.Leave();
    };
    write("BackgroundShadow", backgroundShadow);
    write("CharacterShadow", characterShadow);
    return file.Save(GetFilePath(mapPath));
}
