/*
 * Measures calls and times per thread in two forms at once: flat sums for each section, and a tree
 * showing which function was called from which. A scope's Enter and Leave update both under one
 * lock, in a ProfileRun that the whole program shares. Switching only leaves a request in `state`;
 * UpdateProfiler acts on it, empties the old data when a run starts, and ends a run whose time is
 * over. The data stays after the end until the next reset, so the log and CSV reports can be made
 * later.
 */
#include "base/NProfiler.h"

#include "core/Log.h"
#include "platform/Clock.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <mutex>

// The same function called from two parents has two nodes, and a recursive call gets a child node
// under its own.
struct ProfileNode // a function as called from its parent
{
    NProfileStats stats;
    ProfileNode* parent = nullptr;
    std::vector<std::unique_ptr<ProfileNode>> children;
};

// `current` points into the object itself at first, so the object must not move; the run holds it
// by unique_ptr for that reason.
struct ProfileThread
{
    uint32_t id = 0;
    ProfileNode root;
    ProfileNode* current = &root;
};

struct ProfileRun
{
    // Guards the run number, the threads with their trees, the list of sections and what the
    // sections hold per thread. It is not recursive.
    std::mutex lock;
    uint32_t number = 1; // a scope that outlives its run is not counted in the next
    std::vector<std::unique_ptr<ProfileThread>> threads;
    std::vector<NProfileSection*> sections;
    NProfiler::ICallback* callback = nullptr;
    float timeLimit = 60;
    int64_t start = 0;

    void Reset()
    {
        const std::lock_guard guard(lock);
        ++number;
        threads.clear();
        for (NProfileSection* const section : sections)
            for (auto& [id, stats] : section->threads) // they are counted from the program's start on
                stats = {};
    }
};

// Lives from the first section to the end of the program, whatever order the others go in.
static ProfileRun& Run()
{
    static ProfileRun& run = *new ProfileRun;
    return run;
}

// Ticks are 100 ns long: 25000 of them are 0.0025 s.
static float Seconds(int64_t ticks) { return float(double(ticks) / 1e7); }

// The caller must hold the lock. The id is a count of threads in the order they first came here,
// not the system's. After a reset threads may come back in another order, so the insert keeps the
// list sorted: 2 goes between 1 and 3.
static ProfileThread& OwnThread(ProfileRun& run)
{
    static std::atomic<uint32_t> last = 0;
    static thread_local const uint32_t id = ++last;
    const auto found = std::ranges::find(run.threads, id, &ProfileThread::id);
    if (found != run.threads.end())
        return **found;
    auto thread = std::make_unique<ProfileThread>();
    thread->id = id;
    return **run.threads.insert(std::ranges::upper_bound(run.threads, id, {}, &ProfileThread::id), std::move(thread));
}

// Counts a call when it begins, while its time is added only when it ends. A function that calls
// itself once reaches depth 2.
void NProfileStats::Enter()
{
    ++calls;
    maxDepth = std::max(maxDepth, ++depth);
}

void NProfileStats::Leave(float elapsed)
{
    --depth;
    total += elapsed;
    minimum = std::min(minimum, elapsed);
    maximum = std::max(maximum, elapsed);
}

// The pointer is kept, not the text, so the name must outlive the section and the trees that refer
// to it.
NProfileSection::NProfileSection(const char* name)
{
    totals.name = name;
    const std::lock_guard lock(Run().lock);
    Run().sections.push_back(this);
}

NProfileSection::~NProfileSection()
{
    const std::lock_guard lock(Run().lock);
    std::erase(Run().sections, this);
}

int32_t NProfileSection::GetThreadCount() const
{
    const std::lock_guard lock(Run().lock);
    return int32_t(threads.size());
}

void NProfileSection::Aggregate()
{
    const std::lock_guard lock(Run().lock);
    const char* const name = totals.name;
    totals = {};
    totals.name = name;
    if (threads.empty())
        totals.minimum = 0;
    for (const auto& [id, stats] : threads)
    {
        totals.calls += stats.calls;
        totals.total += stats.total;
        totals.minimum = std::min(totals.minimum, stats.minimum);
        totals.maximum = std::max(totals.maximum, stats.maximum);
        totals.maxDepth = std::max(totals.maxDepth, stats.maxDepth);
    }
}

void NProfileScope::Enter(NProfileSection& section)
{
    ProfileRun& profile = Run();
    // Raised before the lock is taken, so threads waiting for it count too: two that arrive
    // together give 2. It covers only the entry, not the section's run.
    const int32_t waiting = ++section.concurrency;
    {
        const std::lock_guard lock(profile.lock);
        section.maxConcurrency = std::max(section.maxConcurrency, waiting);
        ProfileThread& thread = OwnThread(profile);
        const char* const name = section.totals.name;
        auto& siblings = thread.current->children;
        // Compares addresses, not text.
        auto child = std::ranges::find(siblings, name, [](auto& node) { return node->stats.name; });
        if (child == siblings.end())
        {
            child = siblings.insert(child, std::make_unique<ProfileNode>());
            (*child)->stats.name = name;
            (*child)->parent = thread.current;
        }
        thread.current = child->get();
        thread.current->stats.Enter();
        stats = &section.threads[thread.id]; // stays where it is for the whole run
        stats->name = name;
        stats->Enter();
        run = profile.number;
    }
    --section.concurrency;
    // Read last, so that waiting for the lock and the search above do not count as the section's
    // own time. Leave reads the clock first for the same reason.
    start = platform::Clock::Ticks();
}

void NProfileScope::Leave()
{
    const float elapsed = Seconds(platform::Clock::Ticks() - start);
    ProfileRun& profile = Run();
    const std::lock_guard lock(profile.lock);
    // A reset has destroyed the node this scope entered, so nothing of it may be counted or
    // stepped back from.
    if (run != profile.number)
        return;
    stats->Leave(elapsed);
    ProfileThread& thread = OwnThread(profile);
    thread.current->stats.Leave(elapsed);
    if (thread.current->parent)
        thread.current = thread.current->parent;
}

// True only when asked to switch on while not Off. Switching on during StopRequested asks for a
// new run, which drops the data of the old one; while Running it changes nothing.
bool SwitchProfileState(bool on)
{
    using namespace NProfiler;
    const uint8_t found = state;
    if (on && (found == Off || found == StopRequested))
        state = StartRequested;
    else if (!on && (found == StartRequested || found == Running))
        state = StopRequested;
    return on && found != Off;
}

void UpdateProfiler()
{
    using namespace NProfiler;
    ProfileRun& run = Run();
    if (state == Running && Seconds(platform::Clock::Ticks() - run.start) > run.timeLimit)
    {
        // Set before the callback, which may therefore ask for a new run; the report is still
        // written before that run clears the data further down.
        state = Off;
        if (run.callback)
            run.callback->OnStop();
        ReportProfileToLog();
    }
    if (state == StartRequested)
    {
        // Sets the state to Off itself, so Running has to come after it.
        ResetProfileData();
        state = Running;
        if (run.callback)
            run.callback->OnStart(run.timeLimit);
        // Taken after the callback, whose own time is thus not part of the limit.
        run.start = platform::Clock::Ticks();
    }
    else if (state == StopRequested)
        state = Off;
}

// 900 becomes 600, and -5 becomes 30. A run in progress follows the new limit at once.
void SetProfileTimeLimit(float seconds) { Run().timeLimit = seconds > 0 ? std::min(seconds, 600.0f) : 30.0f; }

void SetProfileCallback(NProfiler::ICallback* callback) { Run().callback = callback; }

// Gives a copy, so that the reports can go through it without the lock, which Aggregate takes for
// itself.
std::vector<NProfileSection*> GetProfileSections()
{
    const std::lock_guard lock(Run().lock);
    return Run().sections;
}

// Also ends a run in progress; scopes still open are dropped when they leave.
void ResetProfileData()
{
    NProfiler::state = NProfiler::Off;
    Run().Reset();
}

template <class Visit>
static void VisitNodes(const ProfileNode& node, int32_t depth, Visit& visit)
{
    // Depth 0 is the thread's root, which stands for no function.
    if (depth)
        visit(node.stats, depth);
    for (const auto& child : node.children)
        VisitNodes(*child, depth + 1, visit);
}

template <class Head, class Visit>
static void VisitThreads(Head head, Visit visit)
{
    // Held while `head` and `visit` run, so neither may enter a profiled scope or call anything
    // here that locks.
    const std::lock_guard lock(Run().lock);
    int32_t number = 0;
    for (const auto& thread : Run().threads)
    {
        head(++number, thread->id);
        VisitNodes(thread->root, 0, visit);
    }
}

void ReportProfileToLog()
{
    LogInfo("Static Call Profiling Information.");
    int32_t number = 0;
    for (NProfileSection* const section : GetProfileSections())
    {
        section->Aggregate();
        const NProfileStats& s = section->GetStats();
        if (s.calls)
            LogInfo("%d. %s() %d calls from %d thread. Rcsv:%d CuncAcss:%d Time[Tot:%.3fs Avg:%.2fms(%.2fms~%.2fms)]",
                ++number, s.name, s.calls, section->GetThreadCount(), s.maxDepth, section->GetMaxConcurrency(), s.total,
                s.Average() * 1000, s.minimum * 1000, s.maximum * 1000);
    }
    LogInfo("Per Thread Hierarchical Call.");
    VisitThreads([](int32_t position, uint32_t id) { LogInfo("%d. Thread[%d] Call Hierarchy.", position, id); },
        [](const NProfileStats& s, int32_t depth)
        {
            // The first two arguments print `depth` blanks as an indent.
            LogInfo("%*sDpth:%d Call:%d Rcsv:%d Time[Tot:%.3fs Avg:%.2fms(%.2fms~%.2fms)] - %s()", depth, "", depth,
                s.calls, s.maxDepth, s.total, s.Average() * 1000, s.minimum * 1000, s.maximum * 1000, s.name);
        });
}

bool WriteProfileCsv(std::u16string_view path)
{
    platform::TextFile file(path, platform::TextMode::Write);
    if (!file.IsOpen())
        return false;
    file.Write("Name, Depth, Call, Thread, MaxRcrsv, CoAccess, TotTime(sec), AvgTime(ms), MinTime(ms), MaxTime(ms)\n"
               "\n0. Static Call Information.\n");
    for (NProfileSection* const section : GetProfileSections())
    {
        section->Aggregate();
        const NProfileStats& s = section->GetStats();
        if (s.calls)
            file.Print(u"%s(),1,%d,%d,%d,%d,%.3f,%.2f,%.2f,%.2f\n", s.name, s.calls, section->GetThreadCount(),
                s.maxDepth, section->GetMaxConcurrency(), s.total, s.Average() * 1000, s.minimum * 1000,
                s.maximum * 1000);
    }
    VisitThreads([&](int32_t position, uint32_t id)
        { file.Print(u"\n%d. Thread[%d] Call Hierarchy.\n", position, id); },
        [&](const NProfileStats& s, int32_t depth)
        {
            // The dashes fill the columns for threads, recursion and concurrency, which are given
            // per section only.
            file.Print(u"%02d:%s(),%d,%d,-,-,-,%.3f,%.2f,%.2f,%.2f\n", depth, s.name, depth, s.calls, s.total,
                s.Average() * 1000, s.minimum * 1000, s.maximum * 1000);
        });
    return true;
}
