// The demo plays itself, with a server of its own, and tells whether all went well.
#include "demo/tour/Anew.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "platform/CommandLine.h"

#include <malloc.h>
#include <unistd.h>

#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <new>

// Counts what the program holds. The graphics driver, which has habits of its own, does not come by here.
static std::atomic<int64_t> heldBytes;

#if !__has_feature(thread_sanitizer) // it has operators of its own, and 0 is counted
// Counts what malloc really set aside, not what was asked for, because GiveBack() knows only the
// pointer and must subtract the same number. Without memory the program ends here, so neither the
// throwing nor the nothrow forms return null.
static void* Take(size_t size)
{
    void* const memory = std::malloc(size);
    if (!memory)
        std::abort();
    heldBytes += int64_t(malloc_usable_size(memory));
    return memory;
}

// The size has to be read before the memory is freed. For null it is 0 and free does nothing, so
// deleting null leaves the count as it is.
static void GiveBack(void* memory)
{
    heldBytes -= int64_t(malloc_usable_size(memory));
    std::free(memory);
}

// These forms are replaced together: what one of them takes, any fitting delete may give back, and
// a single one left out would make the count drift.
void* operator new(size_t size) { return Take(size); }
void* operator new[](size_t size) { return Take(size); }
void* operator new(size_t size, const std::nothrow_t&) noexcept { return Take(size); }
void* operator new[](size_t size, const std::nothrow_t&) noexcept { return Take(size); }
void operator delete(void* memory) noexcept { GiveBack(memory); }
void operator delete[](void* memory) noexcept { GiveBack(memory); }
// The size given here is the one asked for, which may be less than what was counted, so it is not
// used.
void operator delete(void* memory, size_t) noexcept { GiveBack(memory); }
void operator delete[](void* memory, size_t) noexcept { GiveBack(memory); }
#endif

static constexpr std::string_view kUsage =
    "kestrovia-tour --data FOLDER: the demo plays itself and tells whether all went well\n"
    "\n"
    "    --shots DIR      saves a picture of each screen\n"
    "    --sound FILE     saves what is heard, as a WAV file\n"
    "    --shown FILE     saves all texts that were read, and the names of the files behind it\n"
    "    --script NAME    what is played: road (usual), troubles, wanderer ...\n"
    "    --again NAME     plays it, leaves the game and plays it once more\n"
    "    --area N         in another service area, with its own files\n"
    "    --lag MS         the server is heard so much later\n"
    "    --foreign        the server is as others run theirs: large, busy, with numbers and a clock of its own\n"
    "    --screen WxH     on a screen of this size: 1440x900\n"
    "    --anew           looks for open windows that are out of date (needs --shots)\n"
    "    --seconds N      for scripts that go on as long as one likes\n"
    "    --windows LIST   for \"layouts\": classes and numbers, \"CFEnchantDlg,500-520\"\n"
    "    --user DIR       the player's folder, kept; else a fresh one\n"
    "    --fresh          ... empties that folder first\n"
    "    --real-time      as fast as the clock, else as fast as pictures are drawn\n";

// Options of the tour go into TourOptions, and whatever is not known here is handed on to the
// client. The exit code is 0 only if all went well, so a calling script can tell.
int main(int argc, char** argv)
{
    // Answered before anything else, so that asking for help creates no folders.
    if (const auto answer = platform::AnswerHelp(argc, argv, kUsage))
        return *answer;
    // The counter belongs to this file, and the tour reads it through this function.
    demo::TourOptions options{ .heldMemory = [] { return heldBytes.load(); } };
    std::vector<std::string> arguments;
    std::filesystem::path user;
    bool fresh = false;
    // Starts at 0 on purpose: the program's name matches no option and so becomes the first of the
    // arguments, where a command line has it.
    for (int i = 0; i < argc; i++)
    {
        // Steps on to the value only if the name fits and a value follows. With "--lag 200" it
        // moves from the name to "200", and argv[i] is then the value. An option at the very end
        // without its value is not taken and goes to the client like any unknown word.
        const auto takes = [&](const char* name) { return i + 1 < argc && !std::strcmp(argv[i], name) && ++i; };
        if (takes("--shots"))
        {
            std::filesystem::create_directories(argv[i]);
            // Made absolute, so that the pictures still land there if the working folder changes.
            demo::SetPictureFolder(std::filesystem::absolute(argv[i]));
        }
        else if (takes("--script"))
            options.script = argv[i];
        else if (takes("--again"))
        {
            options.script = argv[i];
            options.again = true;
        }
        else if (takes("--sound"))
            options.sound = std::filesystem::absolute(argv[i]);
        else if (takes("--shown"))
            options.shown = std::filesystem::absolute(argv[i]);
        else if (takes("--windows"))
            options.windows = argv[i];
        else if (takes("--seconds"))
            options.seconds = uint32_t(std::atoi(argv[i]));
        else if (takes("--area"))
            options.serviceArea = std::atoi(argv[i]);
        else if (takes("--lag"))
            options.lag = std::atoi(argv[i]);
        else if (!std::strcmp(argv[i], "--foreign"))
            options.foreign = true;
        else if (takes("--screen"))
            std::sscanf(argv[i], "%dx%d", &options.screen.width, &options.screen.height);
        else if (takes("--frame"))
            options.frame = uint32_t(std::atoi(argv[i]));
        else if (takes("--user"))
            user = argv[i];
        else if (!std::strcmp(argv[i], "--fresh"))
            fresh = true;
        else if (!std::strcmp(argv[i], "--sparse"))
            options.sparse = true;
        else if (!std::strcmp(argv[i], "--anew"))
        {
            demo::SetAnew(true);
            options.sparse = true; // nothing is drawn in a copy
        }
        else if (!std::strcmp(argv[i], "--real-time"))
            options.realTime = true;
        else
            arguments.push_back(argv[i]);
    }
    // Noted before a folder is filled in below, because afterwards the two cases look the same.
    const bool keepsUser = !user.empty();
    // The process number keeps tours that run side by side out of each other's folders.
    if (!keepsUser)
        user = std::filesystem::temp_directory_path() / ("kestrovia-tour-" + std::to_string(getpid()));
    // Done after all options are read, so --fresh may stand before or after --user.
    if (fresh)
        std::filesystem::remove_all(user);
    arguments.insert(arguments.end(), { "--user", user.string(), "--verbose" });

    const bool good = demo::RunTour(options, arguments);
    // Only the folder made up here is removed, after the tour is over and whether it went well or
    // not. One that the player named stays.
    if (!keepsUser)
        std::filesystem::remove_all(user);
    std::printf("%s: %s\n", options.script.c_str(), good ? "all went well" : "FAILED");
    return good ? 0 : 1;
}
