// Sample dialogs that use every widget and form: kestrovia-gallery shows them, and whoever writes a dialog may look
// here. Their numbers are free in the game.
#pragma once

#include "core/WindowId.h"

inline constexpr WindowId kGalleryShop{ 909 }, kGalleryMembers{ 910 }, kGalleryChat{ 911 }, kGalleryOptions{ 912 },
    kGalleryNotice{ 913 }, kGalleryHero{ 914 }, kGalleryLetter{ 915 }, kGalleryAmount{ 916 };
