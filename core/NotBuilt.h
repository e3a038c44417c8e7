// Marks an operation whose turn has not come: logs once where it was reached, and gives the neutral answer.
//
//     int32_t cltClient::SendGuildMail(int32_t guild) { return NOT_BUILT("guild mail"); }
//
// In an operation without a result it is a plain statement; one that answers a reference names its own empty object
// after it. Such bodies stand in <Class>_NotBuilt.cpp.
#pragma once

#include <atomic>

void LogNotBuilt(const char* what, const char* file, int line);

// Turns into 0, false, null or an empty object, whatever the operation answers.
struct NeutralAnswer
{
    template <class T>
    operator T() const
    {
        return T{};
    }
};

#define NOT_BUILT(what)                                                                                                \
    []                                                                                                                 \
    {                                                                                                                  \
        static std::atomic_flag told;                                                                                  \
        if (!told.test_and_set())                                                                                      \
            LogNotBuilt(what, __FILE__, __LINE__);                                                                     \
        return NeutralAnswer();                                                                                        \
    }()
