// Worker threads that update parts of the scene side by side, while the main thread waits for all of them. Machines
// with few processors have none: their users do the work themselves.
//
//     if (manager.GetThreadCount() == 0) … all here …
//     for (i …) manager.Submit(i, &tasks[i]); // each with objects of its own
//     manager.WaitAll();
#pragma once

#include "engine/Forward.h"

#include <cstdint>
#include <memory>
#include <mutex>
#include <vector>

namespace N3D
{
    class ITask
    {
    public:
        virtual ~ITask() = default;
        virtual void Run(NiMeshUpdateProcess& process) = 0; // the worker's own, with the batch's time
    };

    class UpdateSceneManager
    {
    public:
        static constexpr int32_t kMaxThreads = 8;

        UpdateSceneManager(); // as many threads as the table and the machine allow
        explicit UpdateSceneManager(int32_t threads);
        ~UpdateSceneManager();

        int32_t GetThreadCount() const { return int32_t(workers.size()); }
        void SetBatch(float time, uint8_t visibility); // before the first Submit
        // 0 when there is no such worker or no task; without any worker 1, and nothing runs.
        int32_t Submit(int32_t worker, ITask* task);
        void WaitAll();

        // Held around what the tasks share.
        std::recursive_mutex& GetSharedLock() { return sharedLock; }

        static int32_t ThreadsFor(int32_t processors);

    private:
        struct Worker;
        std::vector<std::unique_ptr<Worker>> workers;
        std::recursive_mutex sharedLock;
        float time = 0;
        uint8_t visibility = 0;
    };
}

void CreateUpdateSceneManager();
void DestroyUpdateSceneManager();
N3D::UpdateSceneManager* GetUpdateSceneManager(); // null before start-up
