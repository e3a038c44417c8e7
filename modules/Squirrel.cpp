// The module behind platform/Script.h. Scripts come from the game's data: they get no files and no system.
#include "platform/Script.h"

#include <squirrel.h>
#include <sqstdaux.h>
#include <sqstdmath.h>
#include <sqstdstring.h>

#include <cstdarg>
#include <cstdio>
#include <map>
#include <vector>

using namespace platform::script;

namespace
{
    Print printer;

    void PrintLine(HSQUIRRELVM, const SQChar* format, ...)
    {
        char text[4096];
        va_list arguments;
        va_start(arguments, format);
        std::vsnprintf(text, sizeof text, format, arguments);
        va_end(arguments);
        printer(text);
    }

    class Squirrel final : public Machine
    {
    public:
        Squirrel() : vm(sq_open(1024))
        {
            sq_setforeignptr(vm, this);
            sq_setprintfunc(vm, PrintLine, PrintLine);
            sqstd_seterrorhandlers(vm);
            sq_pushroottable(vm);
            sqstd_register_mathlib(vm);
            sqstd_register_stringlib(vm);
            sq_pop(vm, 1);
        }
        ~Squirrel() override
        {
            for (auto& [name, type] : classes)
                sq_release(vm, &type);
            sq_close(vm);
        }

        void AddClass(const Class& type) override
        {
            const SQInteger top = sq_gettop(vm);
            if (type.base)
                sq_pushobject(vm, classes.at(type.base));
            sq_newclass(vm, type.base != nullptr);
            for (const Method& method : type.methods)
                AddFunction(method.name, CallMethod, &method);
            AddFunction("_get", GetMember, &type);
            AddFunction("_set", RefuseMember, &type);
            HSQOBJECT handle;
            sq_resetobject(&handle);
            sq_getstackobj(vm, -1, &handle);
            sq_addref(vm, &handle);
            classes.emplace(type.name, handle);
            sq_settop(vm, top);
        }

        void AddConstants(std::span<const Constant> constants) override
        {
            const SQInteger top = sq_gettop(vm);
            sq_pushconsttable(vm);
            for (const Constant& constant : constants)
            {
                const SQInteger table = sq_gettop(vm);
                if (constant.group)
                    PushGroup(constant.group);
                sq_pushstring(vm, constant.name, -1);
                sq_pushinteger(vm, constant.value);
                sq_newslot(vm, -3, SQFalse);
                sq_settop(vm, table);
            }
            sq_settop(vm, top);
        }

        bool Run(std::string_view source, const char* name) override
        {
            const SQInteger top = sq_gettop(vm);
            const bool compiled =
                SQ_SUCCEEDED(sq_compilebuffer(vm, source.data(), SQInteger(source.size()), name, SQTrue));
            if (compiled)
            {
                sq_pushroottable(vm);
                sq_call(vm, 1, SQFalse, SQTrue);
            }
            sq_settop(vm, top);
            return compiled;
        }

        void Call(const char* table, const char* function, Arguments arguments) override
        {
            const SQInteger top = sq_gettop(vm);
            sq_pushroottable(vm);
            sq_pushstring(vm, table, -1);
            if (SQ_SUCCEEDED(sq_get(vm, -2)))
            {
                sq_pushstring(vm, function, -1);
                if (SQ_SUCCEEDED(sq_get(vm, -2)))
                {
                    sq_push(vm, -2); // the table is "this"
                    for (const Value& argument : arguments)
                        Push(argument);
                    sq_call(vm, SQInteger(arguments.size()) + 1, SQFalse, SQTrue);
                }
            }
            sq_settop(vm, top);
        }

    private:
        void PushGroup(const char* name)
        {
            sq_pushstring(vm, name, -1);
            if (SQ_SUCCEEDED(sq_get(vm, -2)))
                return;
            sq_pushstring(vm, name, -1);
            sq_newtable(vm);
            sq_newslot(vm, -3, SQFalse);
            sq_pushstring(vm, name, -1);
            sq_get(vm, -2);
        }

        void AddFunction(const char* name, SQFUNCTION function, const void* context)
        {
            sq_pushstring(vm, name, -1);
            sq_pushuserpointer(vm, const_cast<void*>(context));
            sq_newclosure(vm, function, 1);
            sq_newslot(vm, -3, SQFalse);
        }

        void Push(const Value& value)
        {
            if (const auto* const number = std::get_if<int32_t>(&value))
                sq_pushinteger(vm, *number);
            else if (const auto* const flag = std::get_if<bool>(&value))
                sq_pushbool(vm, *flag);
            else if (const auto* const text = std::get_if<std::string>(&value))
                sq_pushstring(vm, text->c_str(), SQInteger(text->size()));
            else if (const auto* const object = std::get_if<Object>(&value))
            {
                sq_pushobject(vm, classes.at(object->type));
                sq_createinstance(vm, -1);
                sq_setinstanceup(vm, -1, reinterpret_cast<SQUserPointer>(object->handle));
                sq_remove(vm, -2);
            }
            else
                sq_pushnull(vm);
        }

        Value Get(SQInteger index)
        {
            SQInteger number;
            SQFloat real;
            SQBool flag;
            const SQChar* text;
            switch (sq_gettype(vm, index))
            {
                case OT_INTEGER: sq_getinteger(vm, index, &number); return int32_t(number);
                case OT_FLOAT: sq_getfloat(vm, index, &real); return int32_t(real);
                case OT_BOOL: sq_getbool(vm, index, &flag); return flag != SQFalse;
                case OT_STRING: sq_getstring(vm, index, &text); return std::string(text);
                case OT_INSTANCE: return Object{ nullptr, GetHandle(vm, index) };
                default: return {};
            }
        }

        static uint64_t GetHandle(HSQUIRRELVM vm, SQInteger index)
        {
            static_assert(sizeof(SQUserPointer) == sizeof(uint64_t));
            SQUserPointer pointer = nullptr;
            sq_getinstanceup(vm, index, &pointer, nullptr);
            return reinterpret_cast<uint64_t>(pointer);
        }

        // On the stack: the instance, the arguments, the method.
        static SQInteger CallMethod(HSQUIRRELVM vm)
        {
            auto& self = *static_cast<Squirrel*>(sq_getforeignptr(vm));
            const SQInteger top = sq_gettop(vm);
            SQUserPointer method = nullptr;
            sq_getuserpointer(vm, top, &method);
            const uint64_t handle = GetHandle(vm, 1);
            std::vector<Value> arguments;
            for (SQInteger i = 2; i < top; i++)
                arguments.push_back(self.Get(i));
            if (!handle)
                return 0;
            const Value result = static_cast<const Method*>(method)->call(handle, arguments);
            if (std::holds_alternative<std::monostate>(result))
                return 0;
            self.Push(result);
            return 1;
        }

        // The instance, the variable's name, the class.
        static SQInteger GetMember(HSQUIRRELVM vm)
        {
            SQUserPointer type = nullptr;
            const SQChar* name = nullptr;
            sq_getuserpointer(vm, 3, &type);
            const uint64_t handle = GetHandle(vm, 1);
            if (handle && SQ_SUCCEEDED(sq_getstring(vm, 2, &name)))
                for (const Member& member : static_cast<const Class*>(type)->members)
                    if (member.name == std::string_view(name))
                    {
                        static_cast<Squirrel*>(sq_getforeignptr(vm))->Push(member.get(handle));
                        return 1;
                    }
            return RefuseMember(vm);
        }

        static SQInteger RefuseMember(HSQUIRRELVM vm) { return sq_throwerror(vm, "Member Variable not found"); }

        HSQUIRRELVM vm;
        std::map<std::string, HSQOBJECT> classes;
    };
}

extern "C" __attribute__((visibility("default"))) Machine* MakeScriptMachine(Print print)
{
    printer = print;
    return new Squirrel;
}
