/*
 * Links the living Lives objects into a list that runs through the objects themselves, which End
 * walks to run the restarts of those whose span is over.
 */
#include "core/Lifetime.h"

#include <mutex>
#include <utility>

static constinit Lives* first = nullptr;  // set before any of them is built
static constinit Lives* coming = nullptr; // the next that End visits

// Recursive, since a restart may build or destroy Lives while End holds the lock.
static std::recursive_mutex& Lock()
{
    static std::recursive_mutex* const lock = new std::recursive_mutex; // outlives what is declared at file scope
    return *lock;
}

Lives::Lives(LivesFor span, std::vector<Restart> restarts) : span(span), restarts(std::move(restarts))
{
    const std::lock_guard guard(Lock());
    next = std::exchange(first, this);
    if (next)
        next->before = this;
}

Lives::~Lives()
{
    const std::lock_guard guard(Lock());
    // A restart may destroy the object that End would visit next; End then goes on with the one
    // behind it.
    if (coming == this)
        coming = next;
    (before ? before->next : first) = next;
    if (next)
        next->before = before;
}

void Lives::End(LivesFor span)
{
    const std::lock_guard guard(Lock());
    for (Lives* each = first; each; each = coming)
    {
        coming = each->next;
        if (EndsWith(each->span, span))
            for (const Restart& restart : each->restarts)
                restart();
    }
    coming = nullptr;
}
