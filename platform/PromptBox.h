// Shows prompts inside the program's window, over the last picture. For platform/ only.
#pragma once

namespace platform
{
    class Window;

    void UsePromptBox(Window* window); // null: prompts go to the desktop again
}
