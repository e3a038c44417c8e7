// Plays the game by itself, from the login screen into the village, by clicks and keys alone. Saves a picture of each
// screen when it has a folder for them. ./play --shots and ./check run it.
#pragma once

#include <filesystem>

namespace demo
{
    void FillDemoAccount(); // into the login window, when its boxes are empty

    void PrepareTour(const std::filesystem::path& pictures); // empty: none are saved
    void StepTour();                                         // after each pass of the main loop
    bool HasTourArrived();                                   // it walked in the village
}
