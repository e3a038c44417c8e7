// The module behind platform/Script.h. Scripts come from the game's data, which others may have changed: they get no
// files, no system, and little memory and time; of the machine's own functions they get those that cannot harm it.
#include "platform/Script.h"

#include <squirrel.h>
#include <pthread.h>
#include <sqstdaux.h>
#include <sqstdmath.h>
#include <sqstdstring.h>

#include <algorithm>
#include <cctype>
#include <chrono>
#include <cstdarg>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

using namespace platform::script;

// What lies in one another is released in one another, on the program's stack: so little memory bounds that, too.
static constexpr size_t kMemory = 6 << 20, kLastMemory = kMemory + (1 << 20);

namespace
{
    // Thrown by CountStep between two steps of a script and caught in Guard. The machine stays
    // usable afterwards.
    struct Endless
    {
    };
    // Thrown by CountMemory while the library is in the middle of something, so Guard gives the
    // whole machine up.
    struct OutOfMemory
    {
    };

    // Bytes held by the library, by the sizes that it names itself, for all machines together.
    // There are two limits: above kMemory (6 MiB) CountStep stops the script at its next step;
    // above kLastMemory (7 MiB) the allocation itself throws. The space between them is for what a
    // single step allocates, so that the milder end usually comes first.
    size_t memoryUsed = 0;
    bool isMemoryLimited = false; // a script runs or is compiled

    // Throws before the count or the block has changed. Releasing and shrinking do not throw,
    // whatever the count. The sum relies on unsigned wrapping: going from 100 bytes to 40 adds
    // "minus 60", which takes 60 off.
    void CountMemory(size_t released, size_t wanted)
    {
        if (isMemoryLimited && wanted > released && memoryUsed + (wanted - released) > kLastMemory)
            throw OutOfMemory();
        memoryUsed += wanted - released;
    }
}

// The library asks these for all its memory: a module's own stand before the library's.
__attribute__((visibility("default"))) void* sq_vm_malloc(SQUnsignedInteger size)
{
    CountMemory(0, size);
    return std::malloc(size);
}
__attribute__((visibility("default"))) void* sq_vm_realloc(void* block, SQUnsignedInteger old, SQUnsignedInteger size)
{
    CountMemory(old, size);
    return std::realloc(block, size);
}
// The library hands back the size it asked for, so blocks need no header to keep the count right.
__attribute__((visibility("default"))) void sq_vm_free(void* block, SQUnsignedInteger size)
{
    CountMemory(size, 0);
    std::free(block);
}

namespace
{
    // Shared by all machines: the one given to MakeScriptMachine last is used.
    Print printer;

    // Lists what stays, not what goes: a function that the library has and these lists do not name
    // is removed by TakeAwayAllBut. An empty list leaves that type no functions at all.
    struct Functions
    {
        SQObjectType owner; // whose functions they are; the root table's: OT_NULL
        std::vector<std::string_view> allowed;
    };
    // None that starts another stack, compiles, looks into the machine or replaces parts of it.
    const Functions kFunctions[] = {
        { OT_NULL,
            { "assert", "error", "print", "array", "type", "getroottable", "getconsttable", "sqrt", "sin", "cos",
                "asin", "acos", "log", "log10", "tan", "atan", "atan2", "pow", "floor", "ceil", "exp", "srand", "rand",
                "fabs", "abs", "RAND_MAX", "PI", "format", "strip", "lstrip", "rstrip", "split", "startswith",
                "endswith", "_version_", "_versionnumber_", "_charsize_", "_intsize_", "_floatsize_" } },
        { OT_TABLE, { "len", "rawget", "rawset", "rawdelete", "rawin", "tostring", "clear", "keys", "values" } },
        { OT_ARRAY, { "len", "append", "push", "extend", "pop", "top", "insert", "remove", "resize", "reverse", "slice",
                        "tostring", "clear", "map", "apply", "reduce", "filter", "find", "sort" } },
        { OT_STRING, { "len", "tointeger", "tofloat", "tostring", "slice", "find", "tolower", "toupper" } },
        { OT_INTEGER, { "tointeger", "tofloat", "tostring", "tochar" } },
        { OT_CLOSURE, { "call", "pcall", "bindenv", "tostring" } },
        { OT_GENERATOR, { "getstatus", "tostring" } },
        { OT_THREAD, {} },
        { OT_CLASS, { "rawin", "tostring" } },
        { OT_INSTANCE, { "rawin", "tostring" } },
        { OT_WEAKREF, {} },
    };

    void PrintLine(HSQUIRRELVM, const SQChar* format, ...)
    {
        // Longer texts are cut after 4095 characters; vsnprintf ends them with a zero in any case.
        char text[4096];
        va_list arguments;
        va_start(arguments, format);
        std::vsnprintf(text, sizeof text, format, arguments);
        va_end(arguments);
        printer(text);
    }

    // The machine tells of each line that it comes to, and of each call. So a loop's body must begin a new line; where
    // the source breaks the line right after that, it no longer does, and later lines keep their numbers. A "do" has
    // no head behind which the line could end: it gets a call. Nothing: brackets stand in brackets without end.
    std::optional<std::string> BreakLoops(std::string_view source)
    {
        constexpr int32_t mostOpen = 200;
        const auto isWord = [](char c) { return std::isalnum(uint8_t(c)) || c == '_'; };
        const auto isAt = [&](size_t at, std::string_view text) { return source.substr(at, text.size()) == text; };
        std::string out;
        // A stack, since a loop's head may hold a function with loops of its own. In "for ((a); b;
        // c)" the word is met at depth 0; the inner bracket closes at depth 1 and is passed over,
        // the outer one closes at 0 and ends the head.
        std::vector<int32_t> heads; // of loops: how deep in brackets each stands
        int32_t depth = 0, added = 0, open = 0;
        // Each turn takes one piece of the source, from "at" to "end": a comment, a string, a word
        // or a single character. Brackets and words within comments and strings are therefore not
        // seen.
        for (size_t at = 0, end = 0; at < source.size(); at = end)
        {
            const char c = source[at];
            end = at + 1;
            bool breaks = false;
            open += (c == '(' || c == '[' || c == '{') - (c == ')' || c == ']' || c == '}');
            if (open > mostOpen)
                return {};
            // The line break after such a comment is left for the next turn. A comment that does
            // not end reaches to the end of the source: find then gives npos, and std::min takes
            // the size instead.
            if (c == '#' || isAt(at, "//"))
                end = std::min(source.find('\n', at), source.size());
            else if (isAt(at, "/*"))
                end = std::min(source.find("*/", at + 2), source.size() - 2) + 2;
            else if (c == '"' || c == '\'')
            {
                // In a string that begins with @ a backslash is an ordinary character. Elsewhere
                // it takes the next character with it, so that \" does not end the string; this
                // may step past the end of the source, hence the std::min below.
                const bool verbatim = at > 0 && source[at - 1] == '@';
                while (end < source.size() && source[end] != c)
                    end += !verbatim && source[end] == '\\' ? 2 : 1;
                end = std::min(end + 1, source.size());
            }
            else if (isWord(c))
            {
                // Takes the word as a whole, so that "format" is not mistaken for "for".
                while (end < source.size() && isWord(source[end]))
                    end++;
                const std::string_view word = source.substr(at, end - at);
                if (word == "do")
                {
                    // The condition calls a small function that returns true: the body runs as
                    // before, and the call is reported in each round.
                    out += "do if ((@() true)())";
                    continue;
                }
                if (word == "while" || word == "for" || word == "foreach")
                    heads.push_back(depth);
            }
            else if (c == '(')
                depth++;
            else if (c == ')' && --depth >= 0 && !heads.empty() && heads.back() == depth)
            {
                heads.pop_back();
                breaks = true;
            }
            else if (c == '\n' && added > 0 && !out.empty() && (out.back() == '{' || out.back() == ';'))
            {
                added--;
                out += ' ';
                continue;
            }
            out += source.substr(at, end - at);
            if (breaks && !isAt(end, "\n"))
            {
                added++;
                out += '\n';
            }
        }
        return out;
    }

    class Squirrel final : public Machine
    {
    public:
        // The order matters: the libraries must be registered before TakeAwayAllBut can sort out
        // their functions, and ReplaceSort needs the library's "sort" still in place.
        Squirrel() : vm(sq_open(1024))
        {
            // Shared by all stacks made from this one, which is how Of finds the machine from
            // whichever stack a callback is given.
            sq_setsharedforeignptr(vm, this);
            // Without this the compiler puts no line marks into the code, and CountStep would not
            // hear of lines.
            sq_enabledebuginfo(vm, SQTrue);
            sq_setnativedebughook(vm, CountStep);
            sq_setprintfunc(vm, PrintLine, PrintLine);
            sqstd_seterrorhandlers(vm);
            sq_pushroottable(vm);
            sqstd_register_mathlib(vm);
            sqstd_register_stringlib(vm);
            sq_pop(vm, 1);
            for (const Functions& functions : kFunctions)
                TakeAwayAllBut(functions);
            ReplaceSort();
        }
        ~Squirrel() override
        {
            if (isBroken)
            {
                static auto& givenUp = *new std::vector<HSQUIRRELVM>; // nobody knows what they have left half done
                givenUp.push_back(vm);
                return;
            }
            // Gives back the references that AddClass took, while there is still a machine to give
            // them to.
            for (auto& [name, type] : classes)
                sq_release(vm, &type);
            sq_close(vm);
        }

        // The base must have been added before; classes.at throws if it was not. The script's
        // closures keep plain pointers to the class and its methods, so the caller must keep both
        // alive and in place as long as the machine. The class is not put into the root table:
        // scripts meet it through the instances that Push makes.
        void AddClass(const Class& type) override
        {
            const SQInteger top = sq_gettop(vm);
            if (type.base)
                sq_pushobject(vm, classes.at(type.base));
            sq_newclass(vm, type.base != nullptr);
            for (const Method& method : type.methods)
                AddFunction(method.name, CallMethod, &method);
            // The library asks these only for names that it does not find in the instance, so
            // calls of methods do not pass through them. GetMember searches the list of the class
            // given here and not that of its base.
            AddFunction("_get", GetMember, &type);
            AddFunction("_set", RefuseMember, &type);
            HSQOBJECT handle;
            sq_resetobject(&handle);
            sq_getstackobj(vm, -1, &handle);
            // The reference keeps the class alive once the stack is cut back below.
            sq_addref(vm, &handle);
            classes.emplace(type.name, handle);
            sq_settop(vm, top);
        }

        // A constant with a group becomes an entry of a table of that name, one without a group
        // stands in the constant table itself. The compiler looks constants up while it
        // translates, so they must be added before the scripts that name them are compiled.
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
                // Drops the group's table, if there was one, so that the next constant starts from
                // the constant table again.
                sq_settop(vm, table);
            }
            sq_settop(vm, top);
        }

        // The answer says whether the source compiled, not whether it ran well: a script that
        // fails in its first line still gives true.
        bool Run(std::string_view source, const char* name) override
        {
            if (isBroken)
                return false;
            const SQInteger top = sq_gettop(vm);
            const bool compiled = Compile(source, name);
            if (compiled)
            {
                // The root table is "this" for the script's outermost code, and the only argument.
                sq_pushroottable(vm);
                CallFunction(1);
            }
            // A broken machine may have been left in the middle of a change, so not even its stack
            // is touched any more.
            if (!isBroken)
                sq_settop(vm, top);
            return compiled;
        }

        // False if the machine is broken, the table or the function does not exist, or the
        // function failed or was stopped. What the function returns is dropped.
        bool Call(const char* table, const char* function, Arguments arguments) override
        {
            if (isBroken)
                return false;
            // Counting references does not free objects that refer to one another in a circle;
            // this does. It waits until 3 MiB are in use, and for a moment when no script is
            // running.
            if (runs == 0 && memoryUsed > kMemory / 2)
                sq_collectgarbage(vm);
            const SQInteger top = sq_gettop(vm);
            bool good = false;
            sq_pushroottable(vm);
            sq_pushstring(vm, table, -1);
            if (SQ_SUCCEEDED(sq_get(vm, -2)))
            {
                sq_pushstring(vm, function, -1);
                if (SQ_SUCCEEDED(sq_get(vm, -2)))
                {
                    sq_push(vm, -2); // the table is "this"
                    for (const Value& argument : arguments)
                        Push(vm, argument);
                    good = CallFunction(SQInteger(arguments.size()) + 1);
                }
            }
            if (!isBroken)
                sq_settop(vm, top);
            return good;
        }

    private:
        void TakeAwayAllBut(const Functions& functions)
        {
            const SQInteger top = sq_gettop(vm);
            if (functions.owner == OT_NULL)
                sq_pushroottable(vm);
            else
                sq_getdefaultdelegate(vm, functions.owner);
            // The names are gathered first and deleted afterwards, since deleting would disturb
            // the walk through the table. They are copied because the library may free a name
            // along with its entry.
            std::vector<std::string> others;
            sq_pushnull(vm);
            while (SQ_SUCCEEDED(sq_next(vm, -2)))
            {
                const SQChar* name = nullptr;
                if (SQ_SUCCEEDED(sq_getstring(vm, -2, &name)) &&
                    std::ranges::find(functions.allowed, std::string_view(name)) == functions.allowed.end())
                    others.emplace_back(name);
                // Takes off the key and the value and leaves the position that sq_next goes on
                // from.
                sq_pop(vm, 2);
            }
            sq_pop(vm, 1);
            for (const std::string& name : others)
            {
                sq_pushstring(vm, name.c_str(), -1);
                sq_rawdeleteslot(vm, -2, SQFalse);
            }
            sq_settop(vm, top);
        }

        // The library's sorts in place while it asks the script, which may shorten the list meanwhile.
        void ReplaceSort()
        {
            sq_getdefaultdelegate(vm, OT_ARRAY);
            sq_pushstring(vm, "sort", -1);
            // The name is pushed twice: sq_rawget replaces the upper one by the library's
            // function, sq_newclosure takes that into SortCopy as its bound value, and sq_rawset
            // stores the result under the lower one.
            sq_pushstring(vm, "sort", -1);
            sq_rawget(vm, -3);
            sq_newclosure(vm, SortCopy, 1);
            sq_rawset(vm, -3);
            sq_pop(vm, 1);
        }

        // On the stack: the list, perhaps a function that compares, the library's "sort".
        static SQInteger SortCopy(HSQUIRRELVM vm)
        {
            // The bound function comes last, so "list.sort()" gives 2 and "list.sort(f)" gives 3.
            const SQInteger top = sq_gettop(vm);
            if (sq_gettype(vm, 1) != OT_ARRAY || top > 3)
                return sq_throwerror(vm, "sort takes a list and a function");
            sq_clone(vm, 1);
            const SQInteger copy = sq_gettop(vm);
            sq_push(vm, top);
            sq_push(vm, copy);
            if (top == 3)
                sq_push(vm, 2);
            // top - 1 is the number of arguments: the copy alone, or the copy and the function
            // that compares.
            if (SQ_FAILED(sq_call(vm, top - 1, SQFalse, SQTrue)))
                return SQ_ERROR;
            // Both sizes are asked for again in each turn. If the function cut a list of 5 down to
            // 3, only the first 3 sorted values are written back.
            for (SQInteger i = 0; i < std::min(sq_getsize(vm, 1), sq_getsize(vm, copy)); i++)
            {
                sq_pushinteger(vm, i);
                sq_pushinteger(vm, i);
                sq_get(vm, copy);
                sq_set(vm, 1);
            }
            return 0;
        }

        // The compiler calls itself for whatever stands in something else, so it gets a stack that the longest source
        // cannot fill.
        bool Compile(std::string_view source, const char* name)
        {
            // That is 2048 bytes of stack for each byte of source. The limit on brackets alone
            // would not do, since a long row of "!" nests as well.
            constexpr size_t longest = 256 << 10, stack = 512 << 20;
            const std::optional<std::string> text = source.size() <= longest ? BreakLoops(source) : std::nullopt;
            if (!text)
            {
                printer("it is too long, or has too many brackets in one another");
                return false;
            }
            struct Work
            {
                Squirrel& self;
                const std::string& text;
                const char* name;
                bool good = false;
            } work{ *this, *text, name };
            const auto compile = [](void* given) -> void*
            {
                auto& [self, text, name, good] = *static_cast<Work*>(given);
                // Guard must stand inside the thread: an exception that left the thread's function
                // would end the program.
                self.Guard(
                    [&] {
                        good =
                            SQ_SUCCEEDED(sq_compilebuffer(self.vm, text.data(), SQInteger(text.size()), name, SQTrue));
                    });
                return nullptr;
            };
            pthread_attr_t attributes;
            pthread_attr_init(&attributes);
            pthread_attr_setstacksize(&attributes, stack);
            pthread_t thread;
            // The caller waits, so the two threads do not use the machine or the memory count at
            // the same time, and "work" outlives its user. If no thread can be had, "good" stays
            // false and the source counts as not compiled.
            if (!pthread_create(&thread, &attributes, compile, &work))
                pthread_join(thread, nullptr);
            pthread_attr_destroy(&attributes);
            return work.good;
        }

        // Runs what a script can influence.
        template <class F>
        void Guard(F work)
        {
            // The old value is put back at the end, not false: when a script's method leads to
            // another script, the outer one must still be limited afterwards.
            const bool wasLimited = std::exchange(isMemoryLimited, true);
            try
            {
                work();
            }
            catch (const Endless&)
            {
                printer("stopped, since it did not come to an end");
            }
            catch (const OutOfMemory&)
            {
                // From here on Run and Call refuse, and the destructor does not close the machine.
                isBroken = true;
                printer("scripts want too much memory: none runs any more");
            }
            isMemoryLimited = wasLimited;
        }

        // The function lies on the stack, its arguments above it. It gets a stack of its own, so that one which does
        // not end can be left where it is.
        bool CallFunction(SQInteger arguments)
        {
            // The new stack lies on top of the old one and is kept alive by that until the caller
            // cuts its stack back.
            const HSQUIRRELVM stack = sq_newthread(vm, 1024);
            sq_setnativedebughook(stack, CountStep);
            // Copies the function and its arguments in their order. With 2 arguments the function
            // is at -4 and they are at -3 and -2, as the new stack itself is at -1.
            for (SQInteger i = 0; i <= arguments; i++)
                sq_move(stack, vm, i - 2 - arguments);
            const int32_t callsBefore = calls;
            // Only the outermost call starts the count and the clock anew. Otherwise a script
            // could get fresh time by having the program call another one. If an inner call is
            // stopped for its steps, the outer one stops at its own next step.
            if (runs++ == 0)
            {
                steps = 0;
                started = std::chrono::steady_clock::now();
            }
            bool good = false;
            Guard([&] { good = SQ_SUCCEEDED(sq_call(stack, arguments, SQFalse, SQTrue)); });
            runs--;
            calls = callsBefore; // an error leaves functions without a word
            return good;
        }

        static void CountStep(HSQUIRRELVM vm, SQInteger event, const SQChar*, SQInteger, const SQChar*)
        {
            constexpr int32_t mostSteps = 3'000'000, mostCalls = 5'000; // some tenths of a second; in one another
            Squirrel& self = Of(vm);
            // "calls" is how deep the calls stand in one another, not how many there were: a
            // function that calls itself without end is stopped once the depth passes 5,000.
            self.calls += (event == 'c') - (event == 'r');
            constexpr auto longest = std::chrono::seconds(5); // a single step may take long, too
            if (++self.steps > mostSteps || self.calls > mostCalls || memoryUsed > kMemory ||
                std::chrono::steady_clock::now() - self.started > longest)
                throw Endless();
        }

        static Squirrel& Of(HSQUIRRELVM vm) { return *static_cast<Squirrel*>(sq_getsharedforeignptr(vm)); }

        // Expects the outer table on top of the stack and leaves the group's table above it. A new
        // table must be fetched again, because sq_newslot takes it off the stack when it stores
        // it.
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

        // Adds to the class on top of the stack. The context is bound to the closure and reaches
        // the function behind its arguments: CallMethod finds it at the top, GetMember at 3.
        void AddFunction(const char* name, SQFUNCTION function, const void* context)
        {
            sq_pushstring(vm, name, -1);
            sq_pushuserpointer(vm, const_cast<void*>(context));
            sq_newclosure(vm, function, 1);
            sq_newslot(vm, -3, SQFalse);
        }

        void Push(HSQUIRRELVM vm, const Value& value) const // a script may run on several stacks
        {
            if (const auto* const number = std::get_if<int32_t>(&value))
                sq_pushinteger(vm, *number);
            else if (const auto* const flag = std::get_if<bool>(&value))
                sq_pushbool(vm, *flag);
            else if (const auto* const text = std::get_if<std::string>(&value))
                sq_pushstring(vm, text->c_str(), SQInteger(text->size()));
            else if (const auto* const object = std::get_if<Object>(&value))
            {
                // The class must have been added, or classes.at throws. The instance carries the
                // handle in place of a pointer, and the class beneath it is removed so that one
                // value remains, as in the other cases.
                sq_pushobject(vm, classes.at(object->type));
                sq_createinstance(vm, -1);
                sq_setinstanceup(vm, -1, reinterpret_cast<SQUserPointer>(object->handle));
                sq_remove(vm, -2);
            }
            else
                sq_pushnull(vm);
        }

        // Types without a case of their own, such as tables and functions, arrive as an empty
        // value. Fractions are cut off: 2.9 becomes 2. An instance comes back with its handle but
        // without the name of its class.
        static Value Get(HSQUIRRELVM vm, SQInteger index)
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
            // Stays null if the value is no instance or has no handle; callers take 0 as "no
            // object".
            SQUserPointer pointer = nullptr;
            sq_getinstanceup(vm, index, &pointer, nullptr);
            return reinterpret_cast<uint64_t>(pointer);
        }

        // On the stack: the instance, the arguments, the method.
        static SQInteger CallMethod(HSQUIRRELVM vm)
        {
            // With two arguments this is 4: the instance is at 1, the arguments are at 2 and 3,
            // the method at 4.
            const SQInteger top = sq_gettop(vm);
            SQUserPointer method = nullptr;
            sq_getuserpointer(vm, top, &method);
            const uint64_t handle = GetHandle(vm, 1);
            std::vector<Value> arguments;
            for (SQInteger i = 2; i < top; i++)
                arguments.push_back(Get(vm, i));
            // Without an object behind the instance the method is not called, and the script gets
            // null, as it does for a method that returns nothing.
            if (!handle)
                return 0;
            const Value result = static_cast<const Method*>(method)->call(handle, arguments);
            if (std::holds_alternative<std::monostate>(result))
                return 0;
            // The result goes onto the stack that the script runs on, which is not the machine's
            // first one.
            Of(vm).Push(vm, result);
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
                        Of(vm).Push(vm, member.get(handle));
                        return 1;
                    }
            // Reached for an unknown name, a name that is not a string, and an instance without a
            // handle.
            return RefuseMember(vm);
        }

        // Serves as "_set" too, so scripts can read the variables of objects but not assign to
        // them.
        static SQInteger RefuseMember(HSQUIRRELVM vm) { return sq_throwerror(vm, "Member Variable not found"); }

        // The first stack. Values are prepared here, while scripts run on the stacks that
        // CallFunction makes.
        HSQUIRRELVM vm;
        int32_t runs = 0; // more than one: the program calls a script for a script
        int32_t steps = 0, calls = 0;
        std::chrono::steady_clock::time_point started;
        bool isBroken = false; // memory ran out in the middle of something
        std::map<std::string, HSQOBJECT> classes;
    };
}

extern "C" __attribute__((visibility("default"))) Machine* MakeScriptMachine(Print print)
{
    // Set before the machine exists, so that whatever it prints has somewhere to go. The caller
    // owns the machine.
    printer = print;
    return new Squirrel;
}
