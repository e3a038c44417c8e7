// The virtual machine for scripts. It lives in a module of its own, which is loaded when the first script runs: the
// library that has it brings much along.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <variant>

namespace platform::script
{
    // One of the program's, as an instance of a class in the script. A script may keep it for longer than it lives, and
    // may call another class's methods on it, so it holds a number: whoever calls looks up what still bears it.
    struct Object
    {
        const char* type = nullptr;
        uint64_t handle = 0; // 0: none
    };
    using Value = std::variant<std::monostate, int32_t, bool, std::string, Object>; // texts are UTF-8
    using Arguments = std::span<const Value>;

    struct Method
    {
        const char* name;
        Value (*call)(uint64_t self, Arguments arguments); // never 0
    };
    struct Member // a variable of the object
    {
        const char* name;
        Value (*get)(uint64_t self);
    };
    struct Class // stays where it is while the machine lives
    {
        const char* name;
        const char* base; // added before; null: none
        std::span<const Method> methods;
        std::span<const Member> members = {};
    };
    struct Constant
    {
        const char* group; // an enumeration; null: none
        const char* name;
        int32_t value;
    };

    class Machine
    {
    public:
        virtual ~Machine() = default;

        virtual void AddClass(const Class& type) = 0;
        virtual void AddConstants(std::span<const Constant> constants) = 0;
        virtual bool Run(std::string_view source, const char* name) = 0; // false: it does not compile
        // A function of a table in the root table. False: either is missing, or it has failed.
        virtual bool Call(const char* table, const char* function, Arguments arguments) = 0;
    };

    using Print = void (*)(const char* text);
    std::unique_ptr<Machine> MakeMachine(Print print); // null: this system has none, which the log tells
}
