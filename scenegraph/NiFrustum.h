#pragma once

// Sides at distance 1 for a perspective, in world units for an orthographic picture. Mirrored sides are allowed.
struct NiFrustum
{
    float left = -0.5f, right = 0.5f, top = 0.5f, bottom = -0.5f;
    float nearPlane = 1, farPlane = 1000;
    bool ortho = false;

    bool operator==(const NiFrustum&) const = default;
};

// A part of a picture or window, from 0 to 1, with bottom below top.
struct NiViewport
{
    float left = 0, right = 1, top = 1, bottom = 0;

    bool operator==(const NiViewport&) const = default;
};
