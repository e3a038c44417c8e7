/*
 * Reads the game master commands from a table once, in the constructor, and answers from that list
 * afterwards. FindCommand turns a typed name into a row number, on which GetRequiredLevel and
 * MakeHelpText build. Level names are turned into numbers through a fixed list, both while reading
 * and for callers.
 */
#include "game/char/GMCommandTable.h"

#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

// Counted without row 0: the reader's callback returns false once the vector holds 400 entries, so
// the last number is 399.
static constexpr size_t kMaxCommands = 399;
static constexpr size_t kNameLength = 15;
static constexpr int32_t kUnlistedLevel = 130;

namespace
{
    struct Level
    {
        std::u16string_view name;
        int32_t value;
    };
}
// Two names may share a value, as GAMEMASTER_LEVEL and GAMEMASTER_LV0 do with 100; the search goes
// by name.
static constexpr Level levels[] = {
    { u"GAMEMASTER_LEVEL", 100 },
    { u"HIDE_GAMEMASTER_LEVEL", 105 },
    { u"GAMEMASTER_LV0", 100 },
    { u"GAMEMASTER_LV1", 101 },
    { u"GAMEMASTER_LV2", 103 },
    { u"GAMEMASTER_LV3", 105 },
    { u"GAMEMASTER_LV4", 107 },
    { u"DEVELOPER_LEVEL", 110 },
    { u"SUPERDEVELOPER_LEVEL", 120 },
    { u"SUPERMASTER_LEVEL", 130 },
};

// The vector starts with one blank command, so that number 0 can mean "not found" and real
// commands begin at 1.
GMCommandTable::GMCommandTable() : commands(1)
{
    std::u16string_view name, levelNames, usable;
    char16_t tool[64];
    // The reader writes both text numbers straight into this one object, and each row pushes a
    // copy of it.
    Command command;
    ReadTable(
        LanguagePath(u"Command/GMCommandInfo.ndt"), nullptr,
        [&]
        {
            command.name = name.substr(0, kNameLength);
            command.levelMask = ParseLevelMask(levelNames);
            command.tool = FindDevToolNumber(tool);
            if (EqualNoCase(usable, u"TRUE") || EqualNoCase(usable, u"FALSE")) // else as in the row before
                command.usable = EqualNoCase(usable, u"TRUE");
            commands.push_back(command);
            return commands.size() <= kMaxCommands;
        },
        name, levelNames, tool, command.explainText, command.exampleText, usable);
}

int32_t GMCommandTable::FindCommand(std::u16string_view name) const
{
    // Stored names have at most 15 characters, but 16 of the wanted one are compared. A longer
    // name therefore fails to match instead of passing for the command that shares its first 15.
    const auto found = std::find_if(commands.begin() + 1, commands.end(),
        [&](auto& command) { return EqualNoCase(command.name, name.substr(0, kNameLength + 1)); });
    return found == commands.end() ? 0 : int32_t(found - commands.begin());
}

int32_t GMCommandTable::GetRequiredLevel(std::u16string_view name) const
{
    const int32_t command = FindCommand(name);
    return command ? int32_t(commands[size_t(command)].levelMask) : kUnlistedLevel;
}

int32_t GMCommandTable::GetLevelOfName(std::u16string_view name)
{
    const auto found = std::ranges::find_if(levels, [&](auto& level) { return EqualNoCase(level.name, name); });
    return found == std::end(levels) ? -1 : found->value;
}

uint32_t GMCommandTable::ParseLevelMask(std::u16string_view names)
{
    std::u16string text(names.substr(0, 512));
    // Without spaces, "A + B" splits into the same names as "A+B".
    std::erase(text, u' ');
    uint32_t mask = 0;
    // An unknown name gives -1, which would set every bit; raised to 0 it adds nothing. A single
    // known name gives its own value, such as 110 for DEVELOPER_LEVEL.
    for (const std::u16string_view name : Split(text, u"+"))
        mask |= uint32_t(std::max(0, GetLevelOfName(name)));
    return mask;
}

void GMCommandTable::FormatLevelList(uint32_t mask, char16_t* out, size_t capacity)
{
    std::u16string text;
    for (const Level& level : levels)
        if (uint32_t(level.value) & mask)
            text += Format(u"%d /", level.value);
    CopyText(out, capacity, text);
}

bool GMCommandTable::MakeHelpText(std::u16string_view name, char16_t* out, size_t capacity) const
{
    // For an unknown command the output buffer stays as it was.
    const int32_t found = FindCommand(name);
    if (!found)
        return false;
    const Command& command = commands[size_t(found)];
    char16_t needed[128];
    FormatLevelList(command.levelMask, needed, std::size(needed));
    FormatNamedText(out, capacity, GetText_GameMaster(323), u"order", command.name.c_str(), u"needlevel", needed,
        u"use", GetText_GameMaster(369), u"can", GetText_GameMaster(command.usable ? 366 : 367), u"explain",
        GetText_GameMaster(command.explainText), u"example", GetText_GameMaster(command.exampleText));
    return true;
}
