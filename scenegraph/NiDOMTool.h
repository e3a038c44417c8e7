// A cursor over an XML document: a stack of elements, from the root to the current one.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class TiXmlDocument;
class TiXmlElement;

class NiDOMTool
{
public:
    NiDOMTool();
    virtual ~NiDOMTool();
    NiDOMTool(const NiDOMTool&) = delete;
    NiDOMTool& operator=(const NiDOMTool&) = delete;

    bool Load(std::u16string_view path); // false when it is missing or no XML
    bool Parse(std::string_view text);
    bool Save(std::u16string_view path) const;
    const std::u16string& GetFilename() const { return filename; }
    std::u16string GetFolder() const; // with its last slash

    // --- Moving: null when there is none, and the cursor stays ---
    const TiXmlElement* EnterFirstChild(const char* name = nullptr);
    const TiXmlElement* ToNextSibling(const char* name = nullptr);
    bool Leave(); // false without a document

    // --- The current element: the top of the stack, or the document's first one when it is empty ---
    const TiXmlElement* GetElement() const;
    const char* GetName() const;                      // "" without an element
    const char* GetText() const;                      // "" without text
    const char* GetAttribute(const char* name) const; // null when it is missing
    size_t GetDepth() const { return stack.size(); }

    // --- Writing ---
    void BeginElement(const char* name); // a new child, entered
    void SetText(const char* text);
    void SetAttribute(const char* name, const char* value);

private:
    std::unique_ptr<TiXmlDocument> document;
    std::vector<TiXmlElement*> stack;
    std::u16string filename;
};
