#pragma once

#include "scenegraph/NiIntegerExtraData.h"

// Marks geometry that may stand between the camera and a character. While it blocks the view, it is drawn see-through.
class NBlockerData : public NiIntegerExtraData
{
    NI_ABSTRACT(NBlockerData, NiIntegerExtraData);

public:
    NBlockerData();

    bool IsBlocking() const { return blocking; }
    virtual void SetBlocking(bool on) { blocking = on; }
    virtual float GetAlpha() const = 0;

    bool isGroupRoot = false; // the first of the objects that were marked together

protected:
    bool blocking = false;
};

class NTransparencyBlockerData : public NBlockerData
{
    NI_OBJECT(NTransparencyBlockerData, NBlockerData);

public:
    float GetAlpha() const override { return 0.35f; }
};

// Walls of houses: they fade with the camera's distance.
class NSmothBlockerData : public NBlockerData
{
    NI_OBJECT(NSmothBlockerData, NBlockerData);

public:
    void SetBlocking(bool on) override;
    float GetAlpha() const override;
};
