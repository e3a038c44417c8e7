// Worker threads that update parts of the scene side by side; the caller waits for all of them.
#pragma once

#include <cstdint>

namespace N3D
{
    class ITask
    {
    public:
        virtual ~ITask() = default;
        virtual void Run() = 0;
    };

    class UpdateSceneManager
    {
    public:
        static int32_t Submit(int32_t worker, ITask* task);
        static void WaitAll();
        static int32_t GetThreadCount();
    };
}
