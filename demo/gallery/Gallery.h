// Sample dialogs that use every widget and form: kestrovia-gallery shows them, and whoever writes a dialog may look
// here. Their numbers are free in the game.
#pragma once

#include <cstdint>

constexpr int32_t kGalleryShop = 406, kGalleryMembers = 407, kGalleryChat = 408, kGalleryOptions = 409,
                  kGalleryNotice = 410, kGalleryHero = 411, kGalleryLetter = 412, kGalleryAmount = 413;
