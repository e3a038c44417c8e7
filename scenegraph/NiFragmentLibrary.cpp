/*
 * Reads shader fragments and attribute defaults from XML into two maps, by name, and looks them up
 * there. Load fetches the file's text and hands it to Read, which goes once through the root's
 * children in file order.
 */
#include "scenegraph/NiFragmentLibrary.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/File.h"
#include "scenegraph/NiDOMTool.h"

NiPointer<NiFragmentLibrary> NiFragmentLibrary::Load(std::u16string_view path)
{
    const NiPointer<NiFragmentLibrary> library = new NiFragmentLibrary;
    const auto text = platform::ReadFile(path, 16 << 20);
    if (!text || !library->Read(*text))
        LogError("%s: no shader fragments", ToUtf8(path));
    return library;
}

static std::string Attribute(const NiDOMTool& cursor, const char* name)
{
    const char* value = cursor.GetAttribute(name);
    return value ? value : "";
}

bool NiFragmentLibrary::Read(std::string_view xml)
{
    NiDOMTool cursor;
    if (!cursor.Parse(xml) || !cursor.EnterFirstChild())
        return false;
    for (bool more = cursor.EnterFirstChild(); more; more = cursor.ToNextSibling())
    {
        const std::string kind = cursor.GetName();
        if (kind == "attribute")
            attributes[Attribute(cursor, "name")] = Attribute(cursor, "default");
        if (kind != "fragment")
            continue;
        Fragment fragment;
        // A fragment can copy just what has been read already, so the one named by "like" must
        // stand earlier in the file. When it is not found, the fragment starts out empty.
        if (const Fragment* like = Find(Attribute(cursor, "like")))
            fragment = *like;
        // The copy brought the other fragment's name along, so the own name is set after it.
        fragment.name = Attribute(cursor, "name");
        if (cursor.EnterFirstChild())
        {
            do
            {
                const std::string part = cursor.GetName();
                // Code replaces the copied code, while inputs and outputs are added behind the
                // copied ones.
                if (part == "code")
                    fragment.code = cursor.GetText();
                else if (part == "in" || part == "out")
                    (part == "in" ? fragment.inputs : fragment.outputs)
                        .push_back(
                            { Attribute(cursor, "name"), Attribute(cursor, "type"), Attribute(cursor, "default") });
            } while (cursor.ToNextSibling());
            // Needed only after a successful EnterFirstChild: it brings the cursor back to the
            // fragment, from where the outer loop steps to the next sibling.
            cursor.Leave();
        }
        // A later fragment of the same name replaces the earlier one, but copies already made from
        // that one stay as they are.
        fragments[fragment.name] = std::move(fragment);
    }
    return !fragments.empty();
}

const NiFragmentLibrary::Fragment* NiFragmentLibrary::Find(const std::string& name) const
{
    const auto found = fragments.find(name);
    return found == fragments.end() ? nullptr : &found->second;
}

std::string NiFragmentLibrary::GetAttributeDefault(const std::string& name) const
{
    const auto found = attributes.find(name);
    return found == attributes.end() ? std::string() : found->second;
}
