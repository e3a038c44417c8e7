// Reads a setting file by walking to the elements that it asks for.
#pragma once

#include "scenegraph/NiDOMTool.h"

#include <span>

class NXMLParser
{
public:
    bool Load(std::u16string_view path) { return xml.Load(path); } // false when it is missing or no XML

    void GoTo(const char* place); // "Name": into the first child of that name; "/Name": out of it
    bool ReadFloat(const char* name, float& out) { return ReadFloats(name, { &out, 1 }); }
    // Of the first child of that name. What is missing, or no number, keeps its value; true when all were there.
    bool ReadFloats(const char* name, std::span<float> out);

private:
    NiDOMTool xml;
};
