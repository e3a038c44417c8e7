/*
 * Runs each job in a forked child, with no more children at once than cores, and learns the result
 * from the exit code alone. A failed job stops none of the others: the answer comes when all have
 * ended.
 */
#include "platform/Apart.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <thread>

static bool WaitForOne()
{
    int status = 0;
    return wait(&status) > 0 && WIFEXITED(status) && WEXITSTATUS(status) == 0;
}

bool platform::RunApart(std::span<const std::function<bool()>> jobs)
{
    const size_t most = std::max(std::thread::hardware_concurrency(), 1u);
    size_t running = 0;
    bool good = true;
    std::fflush(nullptr); // else each process says once more what was said before
    for (const auto& job : jobs)
    {
        if (running == most)
        {
            good &= WaitForOne();
            running--;
        }
        const pid_t child = fork();
        if (child == 0)
        {
            const bool done = job();
            std::fflush(nullptr);
            // Leaves without writing out any buffers, hence the flush before it.
            _exit(done ? 0 : 1);
        }
        if (child > 0)
            running++;
        else
            good &= job();
    }
    for (; running; running--)
        good &= WaitForOne();
    return good;
}
