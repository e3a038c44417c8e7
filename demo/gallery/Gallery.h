// Sample dialogs that use every widget and form: kestrovia-gallery shows them, and whoever writes a dialog may look
// here.
#pragma once

#include <cstdint>

constexpr int32_t kGalleryShop = 945, kGalleryMembers = 946, kGalleryChat = 947, kGalleryOptions = 948,
                  kGalleryNotice = 949, kGalleryHero = 950, kGalleryLetter = 951, kGalleryAmount = 952;
