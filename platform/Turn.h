// Several running games may share the player's folder. Who has a file's turn is alone with it, and the others wait for
// theirs: on a worker thread, unless all are quick. A turn ends with this value, or with the game that had it.
#pragma once

#include <stop_token>
#include <string_view>

namespace platform
{
    class Turn
    {
    public:
        explicit Turn(std::u16string_view path, const std::stop_token& stop = {});
        ~Turn();
        Turn(const Turn&) = delete;
        Turn& operator=(const Turn&) = delete;

        bool IsOurs() const { return isOurs; } // false: told to stop before it came

    private:
        int handle = -1;
        bool isOurs = true;
    };
}
