/*
 * Answers the two standard options before a program starts its work, and turns away arguments it
 * does not know with the usage text on stderr and result 2.
 */
#include "platform/CommandLine.h"

#include <cstdio>

static constexpr std::string_view kVersion = "Kestrovia 1.0\n";

static int Say(std::FILE* to, std::string_view text) { return int(std::fwrite(text.data(), 1, text.size(), to)); }

std::optional<int> platform::AnswerHelp(int argc, char** argv, std::string_view usage)
{
    for (int i = 1; i < argc; i++)
    {
        const std::string_view argument = argv[i];
        // The comma writes the text first and then yields 0, the result for success.
        if (argument == "--help" || argument == "--version")
            return Say(stdout, argument == "--help" ? usage : kVersion), 0;
    }
    return std::nullopt;
}

int platform::RefuseArgument(std::string_view argument, std::string_view usage)
{
    Say(stderr, "This program does not know ");
    Say(stderr, argument);
    Say(stderr, "\n\n");
    Say(stderr, usage);
    return 2;
}
