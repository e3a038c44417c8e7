/*
 * Builds the specs of decorations from table texts and hands them out by number. Register splits
 * the texts into methods, surface kinds, zones, behaviors and properties; a surface kind brings
 * its default methods with it. Those are copied in when the kind is added, so LoadDefaultMethods
 * must run first. Specs live in a map whose entries don't move, which lets decorations hold
 * references to them.
 */
#include "game/housing/NDecorationSpec.h"

#include "core/Log.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NMethod.h"
#include "scenegraph/NiDOMTool.h"

#include <algorithm>

namespace DECSYS
{
    static std::string_view Trim(std::string_view text)
    {
        // Text of nothing but blanks has neither a first nor a last character, and gives an empty
        // view.
        const size_t first = text.find_first_not_of(" \t"), last = text.find_last_not_of(" \t");
        return first == text.npos ? std::string_view() : text.substr(first, last - first + 1);
    }

    template <class F>
    static void ForEachPart(std::string_view text, char separator, F visit)
    {
        while (!text.empty())
        {
            const size_t end = text.find(separator);
            // "Rotation, Highlight,," visits "Rotation" and "Highlight": blanks are cut off and
            // empty parts left out. With no separator left, the whole rest is the last part.
            if (const std::string_view part = Trim(text.substr(0, end)); !part.empty())
                visit(part);
            text.remove_prefix(end == text.npos ? text.size() : end + 1);
        }
    }

    // Tells whether the entry is new; AddSpaceKind uses that to bring in the default methods just
    // once.
    template <class T>
    static bool AddOnce(std::vector<T>& list, const T& entry)
    {
        if (std::ranges::find(list, entry) != list.end())
            return false;
        list.push_back(entry);
        return true;
    }

    bool NDecorationSpec::HasMethod(std::string_view shortName) const
    {
        // An unknown name is looked up as null, which AddMethod doesn't put into the list, so the
        // answer is false.
        return std::ranges::find(methods, FindMethod(shortName)) != methods.end();
    }

    void NDecorationSpecManager::AddMethod(NDecorationSpec& spec, std::string_view name) const
    {
        if (const NMethod* const method = FindMethod(name))
            AddOnce(spec.methods, method);
        else
            LogWarning("decoration %d: there is no method \"%s\"", spec.id, name);
    }

    void NDecorationSpecManager::AddSpaceKind(NDecorationSpec& spec, SpaceKind kind) const
    {
        const auto known = defaultMethods.find(kind);
        // The order of the tests matters: None must not reach the list, and a kind that is there
        // already must not go on to its methods.
        if (kind != SpaceKind::None && AddOnce(spec.spaces, kind) && known != defaultMethods.end())
            for (const std::string& name : known->second)
                AddMethod(spec, name);
    }

    const NDecorationSpec* NDecorationSpecManager::Register(int32_t id, std::string_view methods,
        std::string_view spaces, std::string_view zones, std::string_view behaviors, std::string_view properties)
    {
        // The first entry stays. One that Get has made empty for this number counts as there too,
        // so Register has to come before Get.
        const auto [entry, isNew] = specs.try_emplace(id);
        if (!isNew)
        {
            LogWarning("decoration %d is there twice", id);
            return nullptr;
        }
        NDecorationSpec& spec = entry->second;
        spec.id = id;
        ForEachPart(methods, ',', [&](std::string_view name) { AddMethod(spec, name); });
        // One letter stands for one kind: "FT" adds two. The first that is known becomes the
        // decoration's own kind in GetSpaceKind.
        for (const char letter : spaces)
            AddSpaceKind(spec, SpaceKindOfLetter(letter));
        spec.zones = FindZones(zones);
        ForEachPart(behaviors, ',',
            [&](std::string_view name)
            {
                if (const BehaviorKind* const kind = FindBehaviorKind(name))
                    AddOnce(spec.behaviors, kind);
                else
                    LogWarning("decoration %d: there is no behaviour \"%s\"", id, name);
            });
        ForEachPart(properties, ';',
            [&](std::string_view part)
            {
                const size_t equals = part.find('=');
                // "Range=2.5" is split into "Range" and "2.5". A part without an equals sign, or
                // with a name for which no property is made, is dropped without a warning.
                auto property = equals == part.npos ? nullptr : CreateProperty(Trim(part.substr(0, equals)));
                if (!property)
                    return;
                // The list holds properties as const, so the value must be read before the
                // property goes in.
                property->Parse(Trim(part.substr(equals + 1)));
                spec.properties.push_back(std::move(property));
            });
        return &spec;
    }

    const NDecorationSpec* NDecorationSpecManager::Find(int32_t id) const
    {
        const auto found = specs.find(id);
        return found == specs.end() ? nullptr : &found->second;
    }

    NDecorationSpec& NDecorationSpecManager::Get(int32_t id)
    {
        // Creates the entry when it is missing, unlike Find. An existing spec comes back as it is,
        // and changes to it reach the decorations that share it.
        NDecorationSpec& spec = specs[id];
        spec.id = id;
        return spec;
    }

    bool NDecorationSpecManager::LoadDefaultMethods(std::u16string_view path)
    {
        NiDOMTool xml;
        if (!xml.Load(path) || !xml.EnterFirstChild())
            return false;
        for (bool more = xml.EnterFirstChild("Space"); more; more = xml.ToNextSibling("Space"))
        {
            const char* const name = xml.GetAttribute("Name");
            const SpaceKind kind = FindSpaceKind(name ? name : "");
            // In both cases no child has been entered, so there is nothing to leave before the
            // next sibling.
            if (kind == SpaceKind::None || !xml.EnterFirstChild("Method"))
                continue;
            // The names stay text here and are looked up in AddMethod, so an unknown one is
            // reported for the decoration that gets it. Another file would add to these lists, not
            // replace them.
            do
                if (const char* const method = xml.GetAttribute("Name"))
                    defaultMethods[kind].push_back(method);
            while (xml.ToNextSibling("Method"));
            xml.Leave();
        }
        return true;
    }
}
