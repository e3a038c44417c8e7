// The picture and tip that cover the screen while a map loads.
#pragma once

#include <cstdint>
#include <utility>

class CNLoading
{
public:
    void ShowLoadingScreen(int32_t frames); // comes back after they were shown; test IsShown first
    void ShowHousingLoadingScreen(int32_t frames);
    void Draw(bool standalone); // true: with a frame of its own
    void Hide();
    bool IsShown() const { return shown; }
    void RequestPreserve() { preserve = true; }
    bool TakePreserveRequest() { return std::exchange(preserve, false); }

private:
    bool shown = false, preserve = false;
};
