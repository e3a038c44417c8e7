/*
 * Walks the document and the tree of handlers together: a group enters an element, looks up a
 * handler for each child by name and lets it read from there. Groups recurse through Read, while
 * single values end in the function given to AddValue. What such a function captures by reference
 * must outlive the tree.
 */
#include "engine/scene/NXMLElement.h"

#include <cstdlib>

void NXMLElementComposited::Read(NiDOMTool& xml)
{
    if (!xml.EnterFirstChild())
        return;
    do
        if (NXMLElement* child = FindChild(xml.GetName()))
            child->Read(xml);
    while (xml.ToNextSibling());
    // Leaves only what was entered, so that the caller's loop goes on from the element it stood
    // on.
    xml.Leave();
}

NXMLElement* NXMLElementComposited::AddChild(std::string_view name, std::unique_ptr<NXMLElement> element)
{
    return children.try_emplace(std::string(name), std::move(element)).first->second.get();
}

NXMLElementComposited& NXMLElementComposited::AddGroup(std::string_view name)
{
    auto group = std::make_unique<NXMLElementComposited>();
    NXMLElementComposited& added = *group;
    AddChild(name, std::move(group));
    return added;
}

void NXMLElementComposited::AddValue(std::string_view name, std::function<void(const NiDOMTool&)> read)
{
    struct Value : NXMLElement
    {
        explicit Value(std::function<void(const NiDOMTool&)> read) : read(std::move(read)) {}
        void ReadValue(const NiDOMTool& xml) override { read(xml); }
        std::function<void(const NiDOMTool&)> read;
    };
    AddChild(name, std::make_unique<Value>(std::move(read)));
}

NXMLElement* NXMLElementComposited::FindChild(std::string_view name) const
{
    const auto found = children.find(name);
    return found == children.end() ? nullptr : found->second.get();
}

float ReadXmlFloat(const char* text, float missing) { return text ? std::strtof(text, nullptr) : missing; }

size_t ReadXmlFloats(const char* text, std::span<float> out)
{
    size_t read = 0;
    // "0.5, 1.2" gives two numbers: strtof stops at the comma and skips the space after it.
    // Anything but a comma behind a number ends the list.
    for (; text && read < out.size(); read++)
    {
        char* end = nullptr;
        const float value = std::strtof(text, &end);
        if (end == text)
            break;
        out[read] = value;
        while (*end == ' ' || *end == '\t')
            end++;
        text = *end == ',' ? end + 1 : nullptr;
    }
    return read;
}
