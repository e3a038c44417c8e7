// The developers' window on battlefield objects.
#pragma once

#include <cstdint>

class cltDevBFObject
{
public:
    void PlaceObject();
};
