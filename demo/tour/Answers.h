// The game's clock runs as fast as pictures are drawn, the server's as fast as the machine is free.
#pragma once

namespace demo
{
    void WaitForServer(); // until it has answered all that it was asked; not at all when there is none
}
