// How a dialog is written: one table says which controls it takes from its layout file, how they look and what happens
// when the player uses them. CDialogInterface::Create works it off; the test of all dialogs reads it.
//
//     const DialogLayout& CFItemNum::Layout() const
//     {
//         using D = CFItemNum;
//         static constexpr ControlBinding controls[] = {
//             Bind<&D::title>(2399, u"statictext_title", InterfaceText(1104), kLineCentre),
//             Bind<&D::ok>(2403, u"button_move", Click<&D::Confirm>),
//             Bind<&D::count>(2405, u"editbox_itemnum", Enter<&D::Confirm>, Change<&D::LimitCount>),
//             Bind<&D::slots>(2410, u"button_slot%d", From(1), Click<&D::PickSlot>), // an array: PickSlot(int32_t)
//             Bind<&D::tabs>(2420, u"button_%s", Each(kTabs), Click<&D::ShowTab>),
//             Unnamed<CDUIButton>(2404, u"button_cancel", Click<&D::Hide>),
//             CloseButton(u"button_exit", Click<&D::Hide>),
//         };
//         static constexpr DialogLayout layout = {
//             .file = u"DUI/Data/ItemNum/DLG_ItemNum.ddf", .dialog = u"dialog_itemnum", .controls = controls };
//         return layout;
//     }
//     REGISTER_DIALOG(CFItemNum, CFItemNum::kId);
//
// The member's type says the control's kind: where the layout has another one, but both are texts, edit boxes or
// pictures, the control is made as the member wants it, with the layout's place, font, colour and picture. Once the
// dialog is created no member is null: for any other control an empty one stands in, and the log names it.
#pragma once

#include "core/Bits.h"
#include "core/Geometry.h"
#include "core/Registered.h"
#include "core/WindowId.h"
#include "game/common/TextId.h"
#include "ui/DuiConstants.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <memory>
#include <span>
#include <string>
#include <type_traits>

class CDUIControl;
class CDialogInterface;

// --- What a control's line may say besides its name; a TextId is its caption, an eTextAlign its text format ---

enum ControlFlag : uint32_t
{
    kHidden = 1,
    kDisabled = 2,
    kNoMouse = 4,     // clicks go to what lies behind it
    kDigits = 8,      // an edit box for numbers
    kForEscape = 16,  // a close button that Escape presses even where the player cannot
    kLocksBelow = 32, // what lies below it is out of use as long as it is shown
    kAnyName = 64,    // layouts may call it otherwise: it is the next of its kind that the table does not name
};
constexpr ControlFlag operator|(ControlFlag a, ControlFlag b) { return ControlFlag(uint32_t(a) | uint32_t(b)); }

struct From // the first number of an array's names, which have a "%d"
{
    int32_t number;
};

struct Numbers // of controls that need no member: the first one in their names, and how many
{
    int32_t first, count;
};

struct Each // what stands in an array's names, which have a "%s"
{
    std::span<const char16_t* const> parts;
};

struct Tip
{
    TextId text;
};

struct ListColumn
{
    int32_t width;
    eTextAlign format = kLineLeft;
    TextId title; // in the list's header
};
using Columns = std::span<const ListColumn>;

struct HeaderColour
{
    Color colour;
};

struct SelectionBar // what lies behind a list's chosen row; those in use stand in ui/ListColumns.h
{
    const char16_t* picture = nullptr;
    Rect cell;
};

// --- What happens ---

constexpr int32_t kAnyEvent = -1;
constexpr int32_t kCloseButton = 1; // made for every window whose layout has one

struct Reaction
{
    using Call = void (*)(CDialogInterface& dialog, int32_t index, CDUIControl* control);

    int32_t event = 0;
    Call call = nullptr;
};

namespace dialog_form
{
    template <class T>
    struct MemberTraits;
    template <class D, class R>
    struct MemberTraits<R D::*>
    {
        using Dialog = D;
        using Type = R;
    };

    // The member's control type and how many there are.
    template <class T>
    struct Slots;
    template <class C>
    struct Slots<C*>
    {
        using Control = C;
        static constexpr int32_t count = 1;
        static C*& At(C*& member, int32_t) { return member; }
    };
    template <class C, size_t N>
    struct Slots<C* [N]>
    {
        using Control = C;
        static constexpr int32_t count = N;
        static C*& At(C * (&member)[N], int32_t index) { return member[index]; }
    };
    template <class C, size_t N>
    struct Slots<std::array<C*, N>>
    {
        using Control = C;
        static constexpr int32_t count = N;
        static C*& At(std::array<C*, N>& member, int32_t index) { return member[size_t(index)]; }
    };

    void NamesDoNotFitTheArray();
    void Focus(CDialogInterface& dialog, CDUIControl* control);
    template <auto member>
    void FocusMember(CDialogInterface& dialog, int32_t, CDUIControl*)
    {
        Focus(dialog, static_cast<typename MemberTraits<decltype(member)>::Dialog&>(dialog).*member);
    }

    // A handler takes nothing, the place in its array, or the control.
    template <auto handler>
    void Run(CDialogInterface& dialog, [[maybe_unused]] int32_t index, [[maybe_unused]] CDUIControl* control)
    {
        using D = typename MemberTraits<decltype(handler)>::Dialog;
        auto& self = static_cast<D&>(dialog);
        if constexpr (std::is_invocable_v<decltype(handler), D&>)
            (self.*handler)();
        else if constexpr (std::is_invocable_v<decltype(handler), D&, CDUIControl*>)
            (self.*handler)(control);
        else
            (self.*handler)(index);
    }
}

template <int32_t event, auto handler>
inline constexpr Reaction When = { event, dialog_form::Run<handler> };

// What players do, whatever the kind of control calls it. For anything else there is When<EVENT_DUI_…, handler>.
enum Gesture : int32_t
{
    kClick = -2,
    kChange = -3,
    kEnter = -4,
    kDoubleClick = -5,
};
constexpr int32_t EventOf(int32_t gesture, int32_t type) // 0: that kind does not know it
{
    constexpr struct
    {
        int32_t type, click, change, enter, doubleClick;
    } kinds[] = {
        { DUI_TYPE_BUTTON, EVENT_DUI_BUTTON_CLICKED, 0, 0, EVENT_DUI_BUTTON_LBUTTONDBLCLK },
        { DUI_TYPE_CHECKBOX, EVENT_DUI_CHECKBOX_CHANGED, EVENT_DUI_CHECKBOX_CHANGED, 0, 0 },
        { DUI_TYPE_RADIOBUTTON, EVENT_DUI_RADIOBUTTON_CHANGED, EVENT_DUI_RADIOBUTTON_CHANGED, 0, 0 },
        { DUI_TYPE_COMBOBOX, 0, EVENT_DUI_COMBOBOX_SELECTION_CHANGED, 0, 0 },
        { DUI_TYPE_SLIDER, 0, EVENT_DUI_SLIDER_VALUE_CHANGED, 0, 0 },
        { DUI_TYPE_EDITBOX, 0, EVENT_DUI_EDITBOX_CHANGE, EVENT_DUI_EDITBOX_STRING, 0 },
        { DUI_TYPE_IMEEDITBOX, 0, EVENT_DUI_EDITBOX_CHANGE, EVENT_DUI_EDITBOX_STRING, 0 },
        { DUI_TYPE_LISTBOX, 0, EVENT_DUI_LISTBOX_SELECTION, EVENT_DUI_LISTBOX_RETURN, EVENT_DUI_LISTBOX_ITEM_DBLCLK },
        { DUI_TYPE_LISTVIEW, 0, 0, 0, EVENT_DUI_LISTVIEW_LBUTTONDBLCLK },
        { DUI_TYPE_IMAGESTATIC, 0, 0, 0, EVENT_DUI_IMAGESTATIC_LBUTTONDBLCLK },
        { DUI_TYPE_COLORSTATIC, 0, 0, 0, EVENT_DUI_COLORSTATOC_LBUTTONDBLCLK },
    };
    for (const auto& kind : kinds)
        if (kind.type == type)
            return gesture == kClick    ? kind.click
                   : gesture == kChange ? kind.change
                   : gesture == kEnter  ? kind.enter
                                        : kind.doubleClick;
    return 0;
}

template <auto handler>
inline constexpr Reaction Click = When<kClick, handler>;
template <auto handler>
inline constexpr Reaction Change = When<kChange, handler>; // text, choice, tick or value
template <auto handler>
inline constexpr Reaction Enter = When<kEnter, handler>;
template <auto handler>
inline constexpr Reaction DoubleClick = When<kDoubleClick, handler>;
template <auto member>
inline constexpr Reaction TabTo = { EVENT_DUI_EDITBOX_TAB, dialog_form::FocusMember<member> }; // of an edit box

// --- One line of the table: the compiler makes it, and refuses what does not fit together ---

struct ControlBinding
{
    static constexpr size_t kReactions = 6;

    int32_t id = 0; // an array's controls follow each other
    const char16_t* name = nullptr;
    int32_t type = 0; // DUI_TYPE_…; 0: no control, only reactions
    int32_t count = 1;
    int32_t firstNumber = -1;                   // From
    std::span<const char16_t* const> nameParts; // Each
    bool (*store)(CDialogInterface& dialog, CDUIControl* control, int32_t index) = nullptr;

    TextId caption, toolTip;
    int32_t format = -1;
    uint32_t flags = 0;
    Columns columns;        // of a list box
    Color headerColour = 0; // 0: as the rows
    SelectionBar selectionBar;
    std::array<Reaction, kReactions> reactions;

    std::u16string NameOf(int32_t index) const
    {
        return firstNumber >= 0    ? Format(std::u16string_view(name), firstNumber + index)
               : nameParts.empty() ? std::u16string(name)
                                   : Format(std::u16string_view(name), nameParts[size_t(index)]);
    }

    constexpr void Set(TextId text) { caption = text; }
    constexpr void Set(Tip tip) { toolTip = tip.text; }
    constexpr void Set(eTextAlign value) { format = int32_t(value); }
    constexpr void Set(ControlFlag value) { flags |= value; }
    constexpr void Set(Columns value) { columns = value; }
    constexpr void Set(HeaderColour value) { headerColour = value.colour; }
    constexpr void Set(SelectionBar value) { selectionBar = value; }
    constexpr void Set(From from) { firstNumber = from.number; }
    constexpr void Set(Numbers numbers)
    {
        firstNumber = numbers.first;
        count = numbers.count;
    }
    constexpr void Set(Each each)
    {
        nameParts = each.parts;
        count = int32_t(each.parts.size());
    }
    constexpr void Set(Reaction reaction)
    {
        if (reaction.event < kAnyEvent)
            reaction.event = EventOf(reaction.event, type);
        size_t free = reaction.event ? 0 : kReactions; // no gesture that the control does not know,
        while (reactions[free].event)                  // nor one reaction too many
            free++;
        reactions[free] = reaction;
    }
};

template <auto member, class... Settings>
consteval ControlBinding Bind(int32_t id, const char16_t* name, Settings... settings)
{
    using Traits = dialog_form::MemberTraits<decltype(member)>;
    using Slots = dialog_form::Slots<typename Traits::Type>;
    using Control = typename Slots::Control;
    ControlBinding line;
    line.id = id;
    line.name = name;
    line.type = Control::kType;
    line.count = Slots::count;
    line.store = [](CDialogInterface& dialog, CDUIControl* control, int32_t index)
    {
        auto& slot = Slots::At(static_cast<typename Traits::Dialog&>(dialog).*member, index);
        return (slot = dynamic_cast<Control*>(control)) != nullptr;
    };
    (line.Set(settings), ...);
    if (line.count != Slots::count)
        dialog_form::NamesDoNotFitTheArray();
    return line;
}

// A control that needs no member.
template <class Control, class... Settings>
consteval ControlBinding Unnamed(int32_t id, const char16_t* name, Settings... settings)
{
    ControlBinding line;
    line.id = id;
    line.name = name;
    line.type = Control::kType;
    (line.Set(settings), ...);
    return line;
}

// The button that closes the window, whatever its name: Escape presses it, and without a reaction it closes.
template <class... Settings>
consteval ControlBinding CloseButton(const char16_t* name, Settings... settings)
{
    ControlBinding line;
    line.id = kCloseButton;
    line.name = name;
    line.type = DUI_TYPE_BUTTON;
    (line.Set(settings), ...);
    return line;
}

// A control that the window brings itself, as its close button.
template <auto handler>
consteval ControlBinding On(int32_t id, int32_t event = kAnyEvent)
{
    ControlBinding line;
    line.id = id;
    line.Set(Reaction{ event, dialog_form::Run<handler> });
    return line;
}

// --- The whole dialog ---

enum class Reopen : uint8_t
{
    Ignored, // Create of an open dialog does nothing
    Closes,  // … closes it: a button that opens and closes
};

constexpr int32_t kOnDemand = -1;

// What ends a window besides the player and whoever opened it (cltDUIManager::EndOf).
enum class Moment : uint8_t
{
    None = 0,
    Talk = 1,  // a talk with a villager is over, as it is when the player leaves for one of those that follow
    Fight = 2, // a fight of either sort begins
    House = 4, // he enters a house or leaves it
    Map = 8,   // he comes to another map
    Elsewhere = Fight | House | Map,
    FightOver = 16,
    Entry = 32,      // the game begins
    TopDungeon = 64, // the dungeon of the highest level is entered
};
template <>
inline constexpr bool kIsBits<Moment> = true;

// When a window is away for a while. It comes back as it is by then (cltDUIManager::Conceal).
enum class Away : uint8_t
{
    Never = 0,
    InArena = 1,
    OnBattlefields = 2,
    InFights = InArena | OnBattlefields,
    InLeagueMatches = 4,
    OnBattlegrounds = 8,
    BeforeEntry = 16, // news to everybody: who still chooses his hero reads it when he has entered
};
template <>
inline constexpr bool kIsBits<Away> = true;

// What is beside a window while it is shown.
enum class Beside : uint8_t
{
    Others,
    NewOnes, // those that stood there come back when it goes
    Nobody,  // … and of new ones show only those that stay active
};

// What a window's buttons, boxes and lists are cut from.
inline constexpr const char16_t *kNewSheet = u"DUI/Common/Common_dxutcontrols_New.tga",
                                *kLeagueSheet = u"DUI/Common/Common_dxutcontrols_DAV.tga";

// What the player leaves alone as long as a window is shown that works with it (cltDUIManager::IsHeld).
enum class Holds : uint8_t
{
    Nothing = 0,
    Things = 1, // none of the bag's is used
    Talismans = 2,
    Squad = 4, // the window has chosen a member of its own
};
template <>
inline constexpr bool kIsBits<Holds> = true;

// What an open window keeps up with: its Refresh runs when that has changed, and nobody who changes it has to know.
enum class Follows : uint8_t
{
    Nothing = 0,
    Level = 1,  // the hero's
    Things = 2, // that the squad carries and wears, in the extra bags, too
    Squad = 4,  // who goes along, with name, level and life
};
template <>
inline constexpr bool kIsBits<Follows> = true;

struct DialogLayout
{
    const char16_t* file;   // "%s" stands for the language's folder
    const char16_t* dialog; // its name in the file
    std::span<const ControlBinding> controls;
    Reopen reopen = Reopen::Ignored;
    eDUIAnchor place = SC_NONE; // SC_NONE: where the layout says
    int32_t actionMs = 0;       // how often Action runs; 0: each second, of a part when its window runs it; kOnDemand:
                                // after SetAction
    bool hidden = false;        // until somebody shows it; else Show runs as soon as it is made
    int16_t layer = 0;
    bool popup = false; // drawn and asked by the pages that it hosts, or by the dialogs that it is linked to
    bool whole = false; // has all that stands in the file, named here or not
    std::span<const uint16_t> news = {}; // kept messages that it hears when it is made
    Follows follows = Follows::Nothing;  // what has Refresh run while it is open
    Moment until = Moment::None;
    Away away = Away::Never;
    Beside beside = Beside::Others;
    Holds holds = Holds::Nothing;
    bool always = false;             // hears the mouse also while the whole interface is hidden
    const char16_t* sheet = nullptr; // the usual one, also where an edition lacks this
    float opacity = 1;               // of the picture on its ground
    bool isAnyName = false;          // the file's first dialog will do, whatever its name
};

// --- Making dialogs by their id ---

struct IdRange
{
    constexpr IdRange(int32_t id) : first(id), last(id) {}
    constexpr IdRange(WindowId id) : first(id.value), last(id.value) {}
    constexpr IdRange(int32_t first, int32_t last) : first(first), last(last) {}
    constexpr IdRange(WindowId first, WindowId last) : first(first.value), last(last.value) {}

    int32_t first, last;
};

enum class Made : uint8_t
{
    WhenOpened = 0,
    WithFirstNews = 1, // and keeps them: it is hidden instead of closed
    BeforeNeeded = 2,  // once, when the game is entered: it takes a while
    KeepsNews = 4,     // which nobody tells again: as one of the first kind, it is made though the player leaves
};
template <>
inline constexpr bool kIsBits<Made> = true;

struct SwitchedBy
{
    int32_t systemLimit; // of a feature that an edition can switch off
};

struct OpensIf
{
    bool (*may)(); // false: not now; it may say why
};

// A window's numbers, and what has to be known of it before there is one.
struct DialogSetting : IdRange
{
    using IdRange::IdRange;
    constexpr DialogSetting(Made when) : IdRange(1, 0), made(when) {}
    constexpr DialogSetting(SwitchedBy limit) : IdRange(1, 0), systemLimit(limit.systemLimit) {}
    constexpr DialogSetting(OpensIf condition) : IdRange(1, 0), mayOpen(condition.may) {}

    Made made = Made::WhenOpened;
    int32_t systemLimit = -1;
    bool (*mayOpen)() = nullptr;
};

struct DialogEntry
{
    std::span<const DialogSetting> ids;
    std::unique_ptr<CDialogInterface> (*make)();

    constexpr bool IsMade(Made when) const
    {
        for (const DialogSetting& setting : ids)
            if (HasAny(setting.made, when))
                return true;
        return false;
    }
};

template <class T>
std::unique_ptr<CDialogInterface> MakeDialog()
{
    return std::make_unique<T>();
}

// REGISTER_DIALOG(CFMsgBoxDlg, CFMsgBoxDlg::kId, 49, 50); a range is { CFPannel::kId, CFPannel::kLastId }, and
// GetDialogId() tells which of them it is. Settings follow the numbers:
// REGISTER_DIALOG(CFGameHelperDlg, CFGameHelperDlg::kId, SwitchedBy{ LIMIT_HELP });
#define REGISTER_DIALOG(type, ...)                                                                                     \
    static constexpr DialogSetting settingsOf_##type[] = { __VA_ARGS__ };                                              \
    static const Registered<DialogEntry> entryOf_##type({ settingsOf_##type, MakeDialog<type> })
