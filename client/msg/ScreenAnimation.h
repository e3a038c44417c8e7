// Animations over the whole screen that news bring along.
#pragma once

void PlayOnScreen(const char16_t* animation); // by its name; one that plays already goes on
