// The short-cut menus learn here that a dialog closes, to lift its button.
#pragma once

#include <cstdint>
#include <functional>
#include <unordered_map>

class ShortCutCloseRegistry
{
public:
    static ShortCutCloseRegistry& Get();

    void Register(int32_t dialogId, std::function<void()> step) { steps[dialogId] = std::move(step); }
    void Notify(int32_t dialogId) const;

private:
    std::unordered_map<int32_t, std::function<void()>> steps;
};
