/*
 * Turns table text into typed values and builds properties by their short names. CreateProperty
 * makes a property of the right type, its Parse leads to the ParseValue overload for that type,
 * and NPropertyList::Add keeps it. Bad text raises no error: depending on the type it gives false,
 * zero, a fallback or the old value.
 */
#include "game/housing/Property.h"

#include <cstdio>
#include <cstdlib>
#include <iterator>

namespace DECSYS
{
    static bool IsTrue(std::string_view text)
    {
        // The lengths must agree too, so "TRUE" passes while "1" and "true " give false.
        return std::ranges::equal(
            text, std::string_view("true"), {}, [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
    }

    void ParseValue(std::string_view text, bool& value) { value = IsTrue(text); }
    void ParseValue(std::string_view text, int32_t& value)
    {
        // strtol needs a closing null, which a view may lack, hence the copy. "12x" gives 12 and
        // "x" gives 0.
        value = int32_t(std::strtol(std::string(text).c_str(), nullptr, 10));
    }
    void ParseValue(std::string_view text, float& value) { value = std::strtof(std::string(text).c_str(), nullptr); }
    void ParseValue(std::string_view text, std::string& value) { value = text; }

    void ParseValue(std::string_view text, NiColor& value)
    {
        // Components are written as they are read: "1,0.5" sets r and g and leaves b as it was.
        std::sscanf(std::string(text).c_str(), "%f,%f,%f", &value.r, &value.g, &value.b);
    }

    void ParseValue(std::string_view text, NiPoint3& value)
    {
        // Read into a local point first, so that text with too few numbers cannot leave value half
        // changed.
        NiPoint3 point;
        if (std::sscanf(std::string(text).c_str(), "%f,%f,%f", &point.x, &point.y, &point.z) >= 2)
            value = point;
    }

    template <class Value, size_t count>
    static Value FindWord(std::string_view text, const std::pair<std::string_view, Value> (&words)[count], Value other)
    {
        // Words are matched exactly: "Farm" is not "farm" and gives the fallback.
        const auto found = std::ranges::find(words, text, &std::pair<std::string_view, Value>::first);
        return found == std::end(words) ? other : found->second;
    }

    void ParseValue(std::string_view text, ChestType& value)
    {
        static constexpr std::pair<std::string_view, ChestType> words[] = { { "cabinet", ChestType::Cabinet },
            { "ice", ChestType::Ice }, { "etc", ChestType::Other }, { "facility", ChestType::Facility },
            { "postbox", ChestType::PostBox } };
        value = FindWord(text, words, ChestType::None);
    }

    void ParseValue(std::string_view text, CursorType& value)
    {
        static constexpr std::pair<std::string_view, CursorType> words[] = { { "farm", CursorType::Farm },
            { "axe", CursorType::Axe }, { "hub", CursorType::Herb }, { "mine", CursorType::Mine } };
        value = FindWord(text, words, CursorType::Usual);
    }

    template <class T>
    static std::unique_ptr<NProperty> Make()
    {
        return std::make_unique<T>();
    }
    template <class... T>
    static std::unique_ptr<NProperty> CreateOneOf(std::string_view name)
    {
        // The fold tests the name against each type. As their names differ, at most one object is
        // created, and without a match this stays null.
        std::unique_ptr<NProperty> made;
        ((name == T::kName ? void(made = Make<T>()) : void()), ...);
        return made;
    }

    std::unique_ptr<NProperty> CreateProperty(std::string_view shortName)
    {
        auto made = CreateOneOf<NPropertyAlpha, NPropertyAngle, NPropertyCharID, NPropertyColor, NPropertyCountID,
            NPropertyCursorType, NPropertyDialogType, NPropertyDropItem, NPropertyLowDurability, NPropertyMenuName,
            NPropertyMenuSelected, NPropertyNearest, NPropertyOffset, NPropertyRange, NPropertySkip, NPropertyStayTime,
            NPropertyVisible>(std::string("NProperty") + std::string(shortName));
        return made;
    }

    void NPropertyList::Add(std::unique_ptr<NProperty> property)
    {
        // The property must not be null, and its name is taken before it is moved away. If its
        // kind is already in the list, the newcomer is destroyed.
        const std::string_view name = property->GetClassName();
        properties.emplace(name, std::move(property));
    }
}
