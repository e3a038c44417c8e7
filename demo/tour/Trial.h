// Something that a script tries without consequences: the program copies itself, server and all, and what is clicked or
// told in the copy has never happened.
#pragma once

#include "demo/tour/Script.h"

#include <functional>
#include <string>

namespace demo
{
    // Waits until it is over. In the copy the script plays what `make` answers as soon as the caller is back, and ends
    // there. None while the loaders are busy: their threads are not copied.
    void Try(const std::string& what, const std::function<Script()>& make);
    bool IsTrial(); // this is the copy

    void TellOfTrial(const std::string& text); // into the log, which else hears nothing of it
    [[noreturn]] void EndTrial();
}
