// What a character does when something happens to it: calls with plain arguments, by event. Presets bring them.
//
//     RegisterCallback("END_OF_SEQUENCE", "attack");
//     AttachEffect("Flash", "Bip01 Head", "flash", 1);
//
// Events are "OnCreated", "OnDestroyed" and, with the id of a sequence, "OnAnimActivated:12", "OnAnimDeactivated:12",
// "OnTextKeyEvent:12:hit" and "OnEndOfSequence:12".
#pragma once

#include "core/Registered.h"

#include <cstdint>
#include <map>
#include <string>
#include <variant>
#include <vector>

class N3DCChar;

class N3DCScriptArguments
{
public:
    using Value = std::variant<int32_t, float, bool, std::string>;

    explicit N3DCScriptArguments(std::vector<Value> values) : values(std::move(values)) {}

    template <class T>
    const T* Get(size_t index) const // null: missing, or of another kind
    {
        return index < values.size() ? std::get_if<T>(&values[index]) : nullptr;
    }

private:
    std::vector<Value> values;
};

// Register with: static const Registered<N3DCScriptFunction> jump({ "Jump", Jump });
struct N3DCScriptFunction
{
    const char* name;
    void (*run)(N3DCChar& character, const N3DCScriptArguments& arguments);
};

class N3DCScriptObject
{
public:
    // Takes the place of the event's old script. Statements end with semicolons; one with "//" in it is a comment as a
    // whole. Functions that nobody knows are left out.
    void SetEvent(const std::string& event, std::string_view script);
    void RunEvent(std::string_view event, N3DCChar& character) const;

private:
    struct Call
    {
        const N3DCScriptFunction* function;
        N3DCScriptArguments arguments;
    };
    std::map<std::string, std::vector<Call>, std::less<>> events;
};
