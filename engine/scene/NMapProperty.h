// Settings of a map's display, in an XML file beside the map.
#pragma once

#include <string>

struct NMapProperty
{
    bool characterShadow = true, backgroundShadow = true;

    void Load(const std::string& mapPath); // both on without a file
    bool Save(const std::string& mapPath) const;
};
