// The name over a character's head, in the colour of its kind and side, on a dark plate.
#pragma once

#include "engine/Char3DKey.h"
#include "present/NkBillUnit.h"
#include "scenegraph/NiPointer.h"

#include <memory>
#include <string>

class KZ3DFontString;
class NiNode;
class cltCharClient;

class cltCharNameTag
{
public:
    cltCharNameTag();
    ~cltCharNameTag();

    // The same name keeps the tag as it is.
    void Build(const char16_t* name, Char3DKey key, cltCharClient* character);
    void Update(); // once a frame
    void SetVisible(bool on);
    void SetSize(float factor);                                 // 1: as over any other
    void SetMarksHeight(float pixels) { marksHeight = pixels; } // of what stands between head and name
    void Release();

private:
    bool IsHidden(Char3DKey character) const;
    void Place();

    std::u16string name;
    NiPointer<KZ3DFontString> text;
    NiPointer<NiNode> node;
    std::unique_ptr<NkBillUnit> plate;
    Char3DKey hangsOn;
    cltCharClient* owner = nullptr;
    bool built = false;
    float usualScale = 1;
    float baseHeight = 0, marksHeight = 0; // model units, 40 to one of the world
};
