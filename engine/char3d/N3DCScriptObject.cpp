/*
 * Turns the small scripts of presets into lists of calls and runs them by event. Parsing happens
 * once, in SetEvent, which looks up the functions and converts the arguments, so RunEvent only
 * walks a finished list.
 */
#include "engine/char3d/N3DCScriptObject.h"

#include <cstdlib>

// The part of the text before the first of the separators, which is taken off it together with that one.
static std::string_view CutOff(std::string_view& text, std::string_view separators)
{
    const size_t end = text.find_first_of(separators);
    const std::string_view part = text.substr(0, end);
    text.remove_prefix(end == text.npos ? text.size() : end + 1);
    return part;
}

static const N3DCScriptFunction* FindFunction(std::string_view name)
{
    const N3DCScriptFunction* found = nullptr;
    // Goes through all of them, so of two with the same name the last visited is taken.
    Registered<N3DCScriptFunction>::ForEach(
        [&](const N3DCScriptFunction& function) { found = function.name == name ? &function : found; });
    return found;
}

static N3DCScriptArguments::Value ReadArgument(std::string_view token)
{
    // The token must not be empty; SetEvent drops empty ones before they get here.
    if (token.front() == '"')
        return std::string(token.size() > 1 ? token.substr(1, token.size() - 2) : "");
    if (token == "true" || token == "false")
        return token == "true";
    const std::string number(token);
    // The point decides the type: "1.0" becomes a float and "1" an int32_t. AttachEffect, for one,
    // asks for its rounds as int32_t.
    if (number.find('.') != number.npos)
        return std::strtof(number.c_str(), nullptr);
    return int32_t(std::strtol(number.c_str(), nullptr, 10));
}

void N3DCScriptObject::SetEvent(const std::string& event, std::string_view script)
{
    std::vector<Call>& calls = events[event];
    // A second script for the same event replaces the first.
    calls.clear();
    while (!script.empty())
    {
        std::string_view statement = CutOff(script, ";");
        if (statement.find("//") != statement.npos)
            continue;
        std::vector<std::string_view> tokens;
        // DetachEffect("flash", true) gives the tokens DetachEffect, "flash" with its quotes, and
        // true.
        while (!statement.empty())
            if (const std::string_view token = CutOff(statement, " (,)\t\r\n"); !token.empty())
                tokens.push_back(token);
        const N3DCScriptFunction* function = tokens.empty() ? nullptr : FindFunction(tokens.front());
        // An unknown function loses only its own statement; the others still run.
        if (!function)
            continue;
        std::vector<N3DCScriptArguments::Value> arguments;
        for (size_t i = 1; i < tokens.size(); i++)
            arguments.push_back(ReadArgument(tokens[i]));
        calls.push_back({ function, N3DCScriptArguments(std::move(arguments)) });
    }
}

void N3DCScriptObject::RunEvent(std::string_view event, N3DCChar& character) const
{
    // An event without a script is normal and does nothing.
    if (const auto found = events.find(event); found != events.end())
        for (const Call& call : found->second)
            call.function->run(character, call.arguments);
}
