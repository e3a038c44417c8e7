/*
 * Moves one cursor through the document: GoTo shifts it for the calls that follow, while
 * ReadFloats returns it to where it was.
 */
#include "engine/scene/NXMLParser.h"

#include "engine/scene/NXMLElement.h"

#include <cstring>

void NXMLParser::GoTo(const char* place)
{
    if (*place != '/')
        xml.EnterFirstChild(place);
    else if (xml.GetDepth() > 0 && std::strcmp(xml.GetName(), place + 1) == 0)
        xml.Leave();
}

bool NXMLParser::ReadFloats(const char* name, std::span<float> out)
{
    if (!xml.EnterFirstChild(name))
        return false;
    const size_t read = ReadXmlFloats(xml.GetText(), out);
    xml.Leave();
    return read == out.size();
}
