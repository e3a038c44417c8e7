// Values that hang on objects and properties under a name. One such object may serve many owners, under several names,
// and its value may change every frame: owners keep a reference and the name, never a copy.
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiObject.h"

#include <string>
#include <vector>

class NiExtraData : public NiObject
{
    NI_ABSTRACT(NiExtraData, NiObject);

public:
    const NiFixedString& GetName() const { return name; }
    void SetName(const NiFixedString& value) { name = value; }
    void Stream(NiArchive&) override;

    // What a shader constant of this name receives; empty when the kind has no such value.
    virtual size_t GetConstant(float (&)[16]) const { return 0; } // number of floats

private:
    NiFixedString name;
};
