/*
 * Fills the settings from the "server" section of an ini file. Two helpers, one for numbers and
 * one for text, read a key into its field and pass the field's present value as the fallback.
 */
#include "demo/server/ServerConfig.h"

#include "platform/Ini.h"

bool ServerConfig::Load(std::u16string_view iniPath)
{
    const platform::Ini ini(iniPath);
    // Numbers pass through int32_t and are cast to the field's type, so they must fit it: 70000
    // for a uint16_t port would become 4464. A bool becomes true for anything but 0.
    const auto number = [&](std::u16string_view key, auto& value)
    { value = static_cast<std::remove_reference_t<decltype(value)>>(ini.Number(u"server", key, int32_t(value))); };
    const auto text = [&](std::u16string_view key, std::u16string& value)
    { value = ini.Text(u"server", key, std::u16string(value)); };

    number(u"LoginPort", loginPort);
    number(u"LoginPorts", loginPorts);
    number(u"GamePort", gamePort);
    number(u"LoginResult", loginResult);
    number(u"Authority", authority);
    text(u"Notice", notice);
    text(u"World", world);
    text(u"Character", character);
    number(u"Kind", kind);
    number(u"Level", level);
    number(u"CharUnique", charUnique.value);
    number(u"Map", map);
    number(u"X", x);
    number(u"Y", y);
    number(u"Hour", hour);
    number(u"Companions", companions);
    number(u"Villagers", villagers);
    number(u"Monsters", monsters);
    number(u"DayGifts", dayGifts);
    number(u"Overview", overview);
    number(u"Lag", lag);
    number(u"Foreign", foreign);
    number(u"Silent", silent);
    return ini.IsLoaded();
}
