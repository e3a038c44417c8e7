#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>

// A camera place as the data files give it.
struct CameraRecord
{
    float distance = 0;
    float x = 0, y = 0, z = 0;
    float pitch = 0, yaw = 0; // radians
    int32_t flag = 0;
    float height = 0;
};

struct CameraState
{
    float yaw = 0, pitch = 0, distance = 0;
    NiPoint3 target;
};
