/*
 * Runs scene tasks on a fixed set of threads, each with one slot for a task and an update process
 * of its own. SetBatch stores time and visibility, Submit fills a worker's slot, and WaitAll
 * returns when the slots are empty again. A slot stays filled while its task runs, so an empty one
 * means the work is finished. The batch values are read outside the workers' locks, so they may
 * change only after WaitAll and before the next Submit.
 */
#include "engine/world/UpdateSceneManager.h"

#include "base/ReadTable.h"
#include "platform/File.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <algorithm>
#include <condition_variable>
#include <thread>

namespace N3D
{
    struct UpdateSceneManager::Worker
    {
        explicit Worker(UpdateSceneManager& manager)
            : manager(manager), thread([this](std::stop_token stop) { Loop(stop); })
        {
        }

        // Blocks while the worker still has a task, so a second one for the same worker waits for
        // the first and is not lost.
        void Give(ITask* newTask)
        {
            std::unique_lock guard(lock);
            wake.wait(guard, [&] { return !task; });
            task = newTask;
            wake.notify_all();
        }

        void Wait()
        {
            std::unique_lock guard(lock);
            wake.wait(guard, [&] { return !task; });
        }

        void Loop(std::stop_token stop)
        {
            NiMeshUpdateProcess process;
            std::unique_lock guard(lock);
            // Ends with false when a stop is requested and the slot is empty. A task already given
            // is still run before the thread leaves.
            while (wake.wait(guard, stop, [&] { return task != nullptr; }))
            {
                // The task runs without the lock, but its pointer stays set, and that keeps Give
                // and Wait waiting.
                guard.unlock();
                process.SetTime(manager.time);
                process.SetVisibility(manager.visibility);
                task->Run(process);
                // Must come before the slot is emptied, or WaitAll could return with updates of
                // this process still open.
                process.FinishAll();
                guard.lock();
                task = nullptr;
                wake.notify_all();
            }
        }

        UpdateSceneManager& manager;
        std::mutex lock;
        std::condition_variable_any wake;
        ITask* task = nullptr;
        std::jthread thread; // last: it uses the others
    };

    // Takes half of the processors, at most kMaxThreads. A single worker counts as none: 2
    // processors give 0, 4 give 2, and 32 give 8.
    int32_t UpdateSceneManager::ThreadsFor(int32_t processors)
    {
        const int32_t half = std::min(processors / 2, kMaxThreads);
        return half < 2 ? 0 : half;
    }

    // "LANG/ALL/UpdateSceneInfo.ndt" says whether to use threads at all; without it there are none.
    static int32_t ReadThreadCount()
    {
        static constexpr const char16_t* kTable = u"LANG\\ALL\\UpdateSceneInfo.ndt";
        bool use = false;
        if (platform::FileExists(kTable))
            ReadSection(
                kTable, { "N3D::UpdateSceneManager::UpdateSceneManager", "UpdateScneManager::UpdateScneManager()" },
                u"UseUpdateScene", [] {}, use);
        // The library may report 0 processors if it can't tell, which also ends in no threads.
        return use ? UpdateSceneManager::ThreadsFor(int32_t(std::thread::hardware_concurrency())) : 0;
    }

    UpdateSceneManager::UpdateSceneManager() : UpdateSceneManager(ReadThreadCount()) {}

    UpdateSceneManager::UpdateSceneManager(int32_t threads)
    {
        // Zero or a negative number makes no workers. Each thread starts at once and sleeps until
        // its first task.
        for (int32_t i = 0; i < std::min(threads, kMaxThreads); i++)
            workers.push_back(std::make_unique<Worker>(*this));
    }

    // Defined here because Worker has to be complete when the pointers delete it. Each
    // std::jthread then asks its loop to stop and joins it.
    UpdateSceneManager::~UpdateSceneManager() = default;

    void UpdateSceneManager::SetBatch(float newTime, uint8_t newVisibility)
    {
        time = newTime;
        visibility = newVisibility;
    }

    int32_t UpdateSceneManager::Submit(int32_t worker, ITask* task)
    {
        if (workers.empty())
            return 1;
        if (!task || worker < 0 || worker >= GetThreadCount())
            return 0;
        workers[size_t(worker)]->Give(task);
        return 1;
    }

    void UpdateSceneManager::WaitAll()
    {
        for (const auto& worker : workers)
            worker->Wait();
    }
}

static std::unique_ptr<N3D::UpdateSceneManager> manager;

void CreateUpdateSceneManager()
{
    // A second call keeps the existing manager and its threads.
    if (!manager)
        manager = std::make_unique<N3D::UpdateSceneManager>();
}

void DestroyUpdateSceneManager() { manager.reset(); }

N3D::UpdateSceneManager* GetUpdateSceneManager() { return manager.get(); }
