// What every program says about itself on the terminal.
#pragma once

#include <optional>
#include <string_view>

namespace platform
{
    // --help and --version, wherever they stand: the program ends with this.
    std::optional<int> AnswerHelp(int argc, char** argv, std::string_view usage);
    int RefuseArgument(std::string_view argument, std::string_view usage); // the program's result
}
