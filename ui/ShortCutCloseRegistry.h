// The short-cut menus learn here that a dialog closes, to lift its button.
#pragma once

#include "core/WindowId.h"

#include <cstdint>
#include <functional>
#include <unordered_map>

class ShortCutCloseRegistry
{
public:
    static ShortCutCloseRegistry& Get();

    void Register(WindowId dialogId, std::function<void()> step) { steps[dialogId] = std::move(step); }
    void Notify(WindowId dialogId) const;

private:
    std::unordered_map<WindowId, std::function<void()>> steps;
};
