#include "platform/Turn.h"

#include "core/Case.h"
#include "platform/Paths.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <functional>
#include <thread>

namespace platform
{
    static constexpr std::u16string_view kTurns = u"Turns.lock"; // a byte for each file, though none is ever written

    Turn::Turn(std::u16string_view path, const std::stop_token& stop)
    {
        constexpr std::chrono::milliseconds pause(10);
        const std::filesystem::path place = PathForWriting(kTurns);
        if (place.empty())
            return;
        handle = open(place.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
        struct flock turn = {};
        turn.l_type = F_WRLCK;
        turn.l_whence = SEEK_SET;
        turn.l_start = off_t(std::hash<std::u16string>()(LowerCase(FullPath(path).value_or(u""))) >> 2);
        turn.l_len = 1;
        // Where a file system knows no locks, each goes on as if he were alone.
        while (handle >= 0 && fcntl(handle, F_OFD_SETLK, &turn) != 0 && (errno == EAGAIN || errno == EACCES))
        {
            isOurs = !stop.stop_requested();
            if (!isOurs)
                return;
            std::this_thread::sleep_for(pause);
        }
    }

    Turn::~Turn()
    {
        if (handle >= 0)
            close(handle);
    }
}
