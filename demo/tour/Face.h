// What a window shows, in words: to compare it with another one, or with itself later.
#pragma once

#include "core/WindowId.h"

#include <map>
#include <set>
#include <string>

namespace demo
{
    using Face = std::map<std::string, std::string>; // each control's, by its name

    Face FaceOf(WindowId window); // without what is the player's own: chosen rows, typed words, scrolling
    std::set<std::string> FindDifferences(const Face& a, const Face& b);
}
