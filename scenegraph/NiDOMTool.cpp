/*
 * Reads, walks, builds and writes an XML tree with TinyXML. Parse replaces the tree and empties
 * the stack; moving then pushes, swaps or pops the top of that stack, and the getters read
 * whatever GetElement picks. Writing uses the same stack, so text and attributes go to the element
 * begun last until Leave steps out of it. The stack only borrows nodes that the document owns, so
 * it must be emptied whenever the document is replaced.
 */
#include "scenegraph/NiDOMTool.h"

#include "platform/CodePage.h"
#include "platform/File.h"

#include <tinyxml.h>

NiDOMTool::NiDOMTool() = default;

NiDOMTool::~NiDOMTool() = default;

bool NiDOMTool::Load(std::u16string_view path)
{
    // The path is kept even when reading fails; the old document and cursor then stay too, as only
    // Parse clears them.
    filename = path;
    const auto text = platform::ReadFile(path, 64 << 20);
    return text && Parse(*text);
}

// The parser calls itself for each element inside another; a file of nothing but beginnings would use up the stack.
static bool IsTooDeep(std::string_view text)
{
    // Counts tags without parsing: "<a><b/></a>" goes 1, 2, 1, 0. A depth of 256 still passes, 257
    // does not.
    int depth = 0;
    for (size_t i = 0; i + 1 < text.size(); i++)
    {
        if (text[i] == '<' && text[i + 1] != '/' && text[i + 1] != '?' && text[i + 1] != '!')
            depth++;
        else if ((text[i] == '<' && text[i + 1] == '/') || (text[i] == '/' && text[i + 1] == '>'))
            depth--;
        if (depth > 256)
            return true;
    }
    return false;
}

bool NiDOMTool::Parse(std::string_view text)
{
    stack.clear();
    document.reset();
    if (IsTooDeep(text))
        return false;
    auto parsed = std::make_unique<TiXmlDocument>();
    parsed->Parse(platform::StoredText(text).c_str(), nullptr, TIXML_ENCODING_UTF8); // whatever it says it is
    if (parsed->Error() || !parsed->RootElement())
        return false;
    // Only a tree with a root and no error gets here; after a failure the document stays null and
    // the getters answer as if empty.
    document = std::move(parsed);
    return true;
}

bool NiDOMTool::Save(std::u16string_view path) const
{
    if (!document)
        return false;
    TiXmlPrinter printer;
    document->Accept(&printer);
    return platform::WriteFile(path, printer.Str());
}

std::u16string NiDOMTool::GetFolder() const
{
    // Either kind of slash counts: "ui/menu.xml" gives "ui/", and a bare file name gives an empty
    // string.
    const size_t slash = filename.find_last_of(u"\\/");
    return slash == std::u16string::npos ? std::u16string() : filename.substr(0, slash + 1);
}

const TiXmlElement* NiDOMTool::EnterFirstChild(const char* name)
{
    // With an empty stack the search starts at the document itself, so the first call enters the
    // root.
    TiXmlNode* parent = stack.empty() ? static_cast<TiXmlNode*>(document.get()) : stack.back();
    if (!parent)
        return nullptr;
    TiXmlElement* child = name ? parent->FirstChildElement(name) : parent->FirstChildElement();
    if (child)
        stack.push_back(child);
    return child;
}

const TiXmlElement* NiDOMTool::ToNextSibling(const char* name)
{
    if (stack.empty())
        return nullptr;
    TiXmlElement* next = name ? stack.back()->NextSiblingElement(name) : stack.back()->NextSiblingElement();
    if (next)
        stack.back() = next;
    return next;
}

bool NiDOMTool::Leave()
{
    if (!document)
        return false;
    if (!stack.empty())
        stack.pop_back();
    return true;
}

const TiXmlElement* NiDOMTool::GetElement() const
{
    return !stack.empty() ? stack.back() : document ? document->FirstChildElement() : nullptr;
}

const char* NiDOMTool::GetName() const
{
    const TiXmlElement* element = GetElement();
    return element ? element->Value() : "";
}

const char* NiDOMTool::GetText() const
{
    const TiXmlElement* element = GetElement();
    const char* text = element ? element->GetText() : nullptr;
    return text ? text : "";
}

const char* NiDOMTool::GetAttribute(const char* name) const
{
    const TiXmlElement* element = GetElement();
    return element ? element->Attribute(name) : nullptr;
}

void NiDOMTool::BeginElement(const char* name)
{
    if (!document)
        document = std::make_unique<TiXmlDocument>();
    TiXmlNode* parent = stack.empty() ? static_cast<TiXmlNode*>(document.get()) : stack.back();
    // The parent takes ownership of the new element; the stack keeps a plain pointer to it.
    stack.push_back(parent->LinkEndChild(new TiXmlElement(name))->ToElement());
}

void NiDOMTool::SetText(const char* text)
{
    // The text is added after the children already there. Without an entered element nothing
    // happens, even though GetElement would answer the root.
    if (!stack.empty())
        stack.back()->LinkEndChild(new TiXmlText(text));
}

void NiDOMTool::SetAttribute(const char* name, const char* value)
{
    if (!stack.empty())
        stack.back()->SetAttribute(name, value);
}
