// Reads a setting file element by element: a tree of objects mirrors the file, and each is handed the elements of its
// name.
//
//     NXMLElementComposited root;
//     root.AddValue("Name", [&](const NiDOMTool& xml) { name = xml.GetText(); });
//     root.Read(xml);
//
// An element that comes twice is read twice; unknown ones are passed over.
#pragma once

#include "scenegraph/NiDOMTool.h"

#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>

class NXMLElement
{
public:
    virtual ~NXMLElement() = default;
    virtual void Read(NiDOMTool& xml) { ReadValue(xml); }

protected:
    virtual void ReadValue(const NiDOMTool&) {}
};

class NXMLElementComposited : public NXMLElement
{
public:
    void Read(NiDOMTool& xml) override;

    // The first of a name stays.
    NXMLElement* AddChild(std::string_view name, std::unique_ptr<NXMLElement> element);
    NXMLElementComposited& AddGroup(std::string_view name);
    void AddValue(std::string_view name, std::function<void(const NiDOMTool&)> read);
    NXMLElement* FindChild(std::string_view name) const; // null: unknown

private:
    std::map<std::string, std::unique_ptr<NXMLElement>, std::less<>> children;
};

// Numbers as the setting files write them: what does not parse keeps its value.
float ReadXmlFloat(const char* text, float missing);          // the leading number; 0 without one
size_t ReadXmlFloats(const char* text, std::span<float> out); // parted by commas; answers how many there were
