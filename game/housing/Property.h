// Values that hang on a decoration or on somebody who uses it, at most one of a kind: "NPropertyRange" says how near
// one must come. The table of furniture gives them as text: "Range=2.5;CursorType=farm".
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiPoint3.h"

#include <algorithm>
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace DECSYS
{
    // The common face of the properties, so that one list can hold them whatever their value type.
    // The text from GetClassName is also the key in NPropertyList, so it must outlive the object.
    class NProperty
    {
    public:
        // Lists own their properties through pointers to this base, so deleting one must reach the
        // derived class.
        virtual ~NProperty() = default;
        virtual std::string_view GetClassName() const = 0;
        // The copy has its own value and belongs to the caller.
        virtual std::unique_ptr<NProperty> Clone() const = 0;
        virtual void Parse(std::string_view text) = 0;
    };

    // What opens when one uses a piece.
    enum class ChestType : int32_t
    {
        None,
        Cabinet,
        Ice,
        Other,
        Facility,
        PostBox,
    };
    enum class CursorType : int32_t
    {
        None = -1,
        Farm = 9,
        Mine = 10,
        Axe = 11,
        Herb = 12,
        // ParseValue gives this for a word that it does not know; None cannot be reached from
        // text.
        Usual = 24,
    };

    // TProperty::Parse picks one of these by the type of its value, so a new value type needs its
    // own overload, declared above the template.
    void ParseValue(std::string_view text, bool& value); // "true" in any case
    void ParseValue(std::string_view text, int32_t& value);
    void ParseValue(std::string_view text, float& value);
    void ParseValue(std::string_view text, NiColor& value);  // "1,0.5,0"
    void ParseValue(std::string_view text, NiPoint3& value); // "1.5,2"; a single number changes nothing
    void ParseValue(std::string_view text, ChestType& value);
    void ParseValue(std::string_view text, CursorType& value);
    void ParseValue(std::string_view text, std::string& value);

    // Lets a string literal serve as a template argument. The size counts the closing null, so
    // "NPropertyAlpha" takes 15, and copying that null is what ends the view in kName.
    template <size_t size>
    struct PropertyName
    {
        constexpr PropertyName(const char (&name)[size]) { std::copy_n(name, size, text); }
        char text[size];
    };

    // A name must go with one value type only, because NPropertyList::Find casts on the strength
    // of the name alone.
    template <PropertyName name, class Value>
    struct TProperty final : NProperty
    {
        // The text belongs to the template argument, which lasts as long as the program, so views
        // of it can be kept as map keys.
        static constexpr std::string_view kName = name.text;

        TProperty() = default;
        explicit TProperty(Value value) : value(std::move(value)) {}
        std::string_view GetClassName() const override { return kName; }
        std::unique_ptr<NProperty> Clone() const override { return std::make_unique<TProperty>(*this); }
        void Parse(std::string_view text) override { ParseValue(text, value); }

        // Until it is set, a number is zero, a bool false and a string empty.
        Value value{};
    };

    using NPropertyAlpha = TProperty<"NPropertyAlpha", float>;
    using NPropertyAngle = TProperty<"NPropertyAngle", float>;
    using NPropertyCharID = TProperty<"NPropertyCharID", int32_t>; // of who uses it: the place among the house's people
    using NPropertyColor = TProperty<"NPropertyColor", NiColor>;
    using NPropertyCountID = TProperty<"NPropertyCountID", int32_t>; // the piece's number in the house
    using NPropertyCursorType = TProperty<"NPropertyCursorType", CursorType>;
    using NPropertyDialogType = TProperty<"NPropertyDialogType", ChestType>;
    using NPropertyDropItem = TProperty<"NPropertyDropItem", int32_t>;
    using NPropertyLowDurability = TProperty<"NPropertyLowDurability", bool>;
    using NPropertyMenuName = TProperty<"NPropertyMenuName", std::string>;
    using NPropertyMenuSelected = TProperty<"NPropertyMenuSelected", bool>;
    using NPropertyNearest = TProperty<"NPropertyNearest", float>;
    using NPropertyOffset = TProperty<"NPropertyOffset", NiPoint3>;
    using NPropertyRange = TProperty<"NPropertyRange", float>;
    using NPropertySkip = TProperty<"NPropertySkip", bool>;
    using NPropertyStayTime = TProperty<"NPropertyStayTime", float>;
    using NPropertyVisible = TProperty<"NPropertyVisible", bool>;

    // The result holds its starting value until Parse is called.
    std::unique_ptr<NProperty> CreateProperty(std::string_view shortName); // "Range"; null when unknown

    class NPropertyList
    {
    public:
        void Add(std::unique_ptr<NProperty> property); // the first of a kind stays
        template <class T>
        const T* Find() const
        {
            // The cast holds because the key is the name that T itself reports. The list keeps
            // ownership, and a later Set of the same kind leaves the old pointer dangling.
            const auto found = properties.find(T::kName);
            return found == properties.end() ? nullptr : static_cast<const T*>(found->second.get());
        }
        template <class T, class Value>
        void Set(Value value)
        {
            // Unlike Add, this replaces a value that is already there.
            properties.insert_or_assign(T::kName, std::make_unique<T>(std::move(value)));
        }
        template <class T>
        bool Has() const
        {
            return Find<T>();
        }

    private:
        // The keys do not own their text and are ordered by its characters, not by address.
        std::map<std::string_view, std::unique_ptr<NProperty>> properties;
    };
}
