// Buttons of the league that have a picture of their own while they are the chosen one.
#pragma once

#include "core/Geometry.h"

#include <span>

class CDUIButton;

struct DAVButtonLook
{
    int32_t normal, chosen; // numbers of their pictures
    Size size;              // of a picture: four looks side by side
};

void ChooseDAVButton(std::span<CDUIButton* const> buttons, std::span<const DAVButtonLook> looks, int32_t chosen);
