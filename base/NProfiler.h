// Measures how often and how long functions run, for half a minute or so after it was switched on.
//
//     void cltClient::NetworkOperation()
//     {
//         PROFILE("cltClient::NetworkOperation");
//
// While it is off, such a line costs one read. Any thread may pass it.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

struct NProfileStats // seconds
{
    void Enter();
    void Leave(float elapsed);
    float Average() const { return total / float(calls ? calls : 1); }

    const char* name = "root";
    float total = 0, minimum = 123.45678f, maximum = 0;
    int32_t calls = 0;
    int32_t depth = 0, maxDepth = 0; // calls within calls
};

class NProfileSection
{
public:
    explicit NProfileSection(const char* name);
    ~NProfileSection();
    NProfileSection(const NProfileSection&) = delete;
    NProfileSection& operator=(const NProfileSection&) = delete;

    void Aggregate(); // sums what the threads measured, for the three below
    const NProfileStats& GetStats() const { return totals; }
    int32_t GetThreadCount() const;
    int32_t GetMaxConcurrency() const { return maxConcurrency; }

private:
    friend class NProfileScope;
    friend struct ProfileRun;

    NProfileStats totals;
    std::atomic<int32_t> concurrency = 0;
    int32_t maxConcurrency = 0;
    std::unordered_map<uint32_t, NProfileStats> threads;
};

namespace NProfiler
{
    class ICallback
    {
    public:
        virtual ~ICallback() = default;
        virtual void OnStart(float timeLimit) = 0;
        virtual void OnStop() = 0; // only when the time is over
    };

    enum State : uint8_t
    {
        Off,
        StartRequested,
        StopRequested, // still measures
        Running,
    };
    inline std::atomic<uint8_t> state = Off;
}

class NProfileScope
{
public:
    explicit NProfileScope(NProfileSection& section)
    {
        if (NProfiler::state.load(std::memory_order_relaxed) > NProfiler::StartRequested)
            Enter(section);
    }
    ~NProfileScope()
    {
        if (stats)
            Leave();
    }
    NProfileScope(const NProfileScope&) = delete;
    NProfileScope& operator=(const NProfileScope&) = delete;

private:
    void Enter(NProfileSection& section);
    void Leave();

    NProfileStats* stats = nullptr;
    uint32_t run = 0;
    int64_t start = 0;
};

#define PROFILE(name)                                                                                                  \
    static NProfileSection profileSection(name);                                                                       \
    const NProfileScope profileScope(profileSection)

bool SwitchProfileState(bool on);        // takes effect with the next UpdateProfiler
void UpdateProfiler();                   // once a pass of the main loop
void SetProfileTimeLimit(float seconds); // at most 600; 30 for 0 and below
void SetProfileCallback(NProfiler::ICallback* callback);
std::vector<NProfileSection*> GetProfileSections();
void ResetProfileData();
void ReportProfileToLog();
bool WriteProfileCsv(std::u16string_view path);
