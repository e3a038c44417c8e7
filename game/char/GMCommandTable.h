// The commands that game masters type into the chat, and the level each needs.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class GMCommandTable
{
public:
    struct Command
    {
        std::u16string name;
        uint32_t levelMask = 0;
        int32_t tool = -1; // the window that it opens; 0 and less: none
        int32_t explainText = 0, exampleText = 0;
        bool usable = false;
    };

    GMCommandTable();

    int32_t GetCount() const { return int32_t(commands.size()); } // with number 0, which is none
    const Command& GetCommand(int32_t number) const { return commands.at(size_t(number)); }
    int32_t FindCommand(std::u16string_view name) const;       // 1..399, any letter case; 0 none
    int32_t GetRequiredLevel(std::u16string_view name) const;  // 130 when it is not listed
    static int32_t GetLevelOfName(std::u16string_view name);   // -1 none
    static uint32_t ParseLevelMask(std::u16string_view names); // joined by plus signs
    static void FormatLevelList(uint32_t mask, char16_t* out, size_t capacity);
    bool MakeHelpText(std::u16string_view name, char16_t* out, size_t capacity) const;

private:
    std::vector<Command> commands; // the first is no command
};
