// An open window shows what one opened anew would show. With --anew that is tried at each picture of a script: in a
// copy of the program each window is refreshed, then closed and opened again as the player has opened it, also after
// the server has told what it may tell at any moment. The log names the differences; not all of them are faults.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"

#include <string>

namespace demo
{
    void SetAnew(bool on);
    void AskAnew(const char* picture); // as soon as the script waits
    void CompareAnew();                // ... now

    // How the player opens a window.
    void NoteClick(Point point, bool right);
    void NoteKey(char letter);
    void NotePerson(const std::u16string& name, WindowId window, bool right); // he has clicked at him
    void NoteOpened();                                                        // after each pass
}
