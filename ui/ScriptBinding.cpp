// What scripts see of the interface: its classes with some of their operations, and its constants.
#include "core/Utf.h"
#include "game/cltClient.h"
#include "present/managers/CutSceneManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CutSceneDlg.h"
#include "ui/NkSqRat.h"
#include "ui/ScriptSampleDlg.h"

#include <string>
#include <tuple>
#include <type_traits>
#include <utility>

using namespace platform::script;

namespace
{
    // What bears the handle now and is of that kind; null: it is gone, or is something else.
    template <class T>
    T* Find(uint64_t handle)
    {
        // The wanted type picks where to look: among the playing cut scenes, the controls or the
        // dialogs. The casts check the real class, so the handle of a button gives null when an
        // edit box is wanted.
        if constexpr (std::is_same_v<T, CutScene>)
            return pclClient->GetCutScenes().FindPlaying(handle);
        else if constexpr (std::is_base_of_v<CDUIControl, T>)
            return dynamic_cast<T*>(ScDialogInterface::FindControlOfScript(handle));
        else
            return dynamic_cast<T*>(ScDialogInterface::FindOfScript(handle));
    }

    // A script's value as the operation wants it; of another kind it is none.
    template <class T>
    T To(const Value& value)
    {
        // Numbers are accepted as text, so 12 becomes "12". Whatever is neither a number nor a
        // string becomes an empty text.
        if constexpr (std::is_same_v<T, std::u16string>)
        {
            if (const auto* const number = std::get_if<int32_t>(&value))
                return ToUtf16(std::to_string(*number));
            const auto* const text = std::get_if<std::string>(&value);
            return text ? ToUtf16(*text) : u"";
        }
        else if constexpr (std::is_pointer_v<T>)
        {
            // Only the handle counts here, not the class name that the object carries; Find checks
            // the real type. Null is therefore possible for each pointer parameter, also when the
            // control has gone since.
            const auto* const object = std::get_if<Object>(&value);
            return object ? Find<std::remove_pointer_t<T>>(object->handle) : nullptr;
        }
        else
        {
            // Numbers and flags stand in for each other: true becomes 1 for a number, and 5
            // becomes true for a bool. Enumerations are cast from the number without a check of
            // their range.
            const auto* const flag = std::get_if<bool>(&value);
            const auto* const number = std::get_if<int32_t>(&value);
            return T(number ? *number : flag ? *flag : 0);
        }
    }

    Value From(bool value) { return value; }
    // The script sees the class CDUIControl even if the control is an edit box. A null control
    // becomes an object with handle 0, which Find resolves to nothing.
    Value From(CDUIControl* control) { return Object{ "CDUIControl", ScDialogInterface::HandleOf(control) }; }

    // How a parameter is kept while the operation runs.
    template <class P>
    using Kept = std::conditional_t<std::is_same_v<P, const char16_t*>, std::u16string, std::decay_t<P>>;

    // Hands over a kept value in the form that the operation declares. For text this is a pointer
    // into the kept string, which is good only until the call returns.
    template <class P>
    P Pass(Kept<P>& value)
    {
        if constexpr (std::is_same_v<P, const char16_t*>)
            return value.c_str();
        else
            return value;
    }

    // Runs one operation on the object behind a handle. The last parameter has no name because
    // only its type matters: the compiler reads the owner, the result and the parameter types from
    // it, while `method` itself is called.
    template <class Self, auto method, class Owner, class Result, class... Parameters>
    Value CallWith(uint64_t self, Arguments arguments, Result (Owner::*)(Parameters...))
    {
        // Stands in for arguments that the script left out, so nothing is read past the end of the
        // list. Surplus arguments are ignored.
        static const Value none;
        // Looked up anew at each call, as the object may have gone since the script got its
        // handle. Then the operation is skipped and the script gets an empty value.
        Self* const found = Find<Self>(self);
        if (!found)
            return {};
        return [&]<size_t... i>(std::index_sequence<i...>)->Value
        {
            // For two parameters i is 0 and 1, and each argument is converted to its own type. The
            // tuple keeps the results alive during the call, which the pointers from Pass need.
            std::tuple<Kept<Parameters>...> values{ To<Kept<Parameters>>(
                i < arguments.size() ? arguments[i] : none)... };
            // The operation may come from a base class: SetOptionFlag of a dialog belongs to
            // CDUIDialog, though the handle is looked up as ScDialogInterface.
            Owner& object = *found;
            if constexpr (std::is_void_v<Result>)
            {
                (object.*method)(Pass<Parameters>(std::get<i>(values))...);
                return {};
            }
            else
                return From((object.*method)(Pass<Parameters>(std::get<i>(values))...));
        }
        (std::index_sequence_for<Parameters...>());
    }

    // CallWith takes only pointers to members that are not const. This gives those types back
    // unchanged.
    template <class Signature>
    struct Unconst
    {
        using Type = Signature;
    };
    // Drops the const, so that GetEnabled, for example, fits CallWith too. Only the type changes;
    // the call still goes to the const method.
    template <class Owner, class Result, class... Parameters>
    struct Unconst<Result (Owner::*)(Parameters...) const>
    {
        using Type = Result (Owner::*)(Parameters...);
    };

    template <class Self, auto method>
    Value Call(uint64_t self, Arguments arguments)
    {
        // The null pointer made here serves the deduction of types and is never called.
        return CallWith<Self, method>(self, arguments, typename Unconst<decltype(method)>::Type());
    }

    using Control = CDUIControl;
    // Each entry is its own instance of Call, so a new operation needs just a line. Its parameters
    // must be types that To can make, and its result must be void or suit From: an integer would
    // reach the script as a bool.
    constexpr Method kControl[] = {
        { "SetEnabled", Call<Control, &Control::SetEnabled> },
        { "GetEnabled", Call<Control, &Control::GetEnabled> },
        { "SetVisible", Call<Control, &Control::SetVisible> },
        { "GetVisible", Call<Control, &Control::GetVisible> },
        { "SetCornerPosition", Call<Control, &Control::SetCornerPosition> },
        { "SetOptionFlag", Call<Control, &Control::SetOptionFlag> },
        { "SetTextPrintOption", Call<Control, &Control::SetTextPrintOption> },
    };
    // The script's name for an operation may differ from the method's, as here. On a control that
    // is no edit box the call does nothing.
    constexpr Method kEditBox[] = {
        { "SetTextAddHeight", Call<CDUIEditBox, &CDUIEditBox::SetLineSpacing> },
    };

    // Dialogs reach a script as the class that they share.
    using Dialog = ScDialogInterface;
    constexpr Method kDialog[] = {
        { "SetOptionFlag", Call<Dialog, &CDUIDialog::SetOptionFlag> },
        { "LoadDDFStart", Call<Dialog, &CDialogInterface::LoadDDFStart> },
        { "LoadDDFEnd", Call<Dialog, &CDialogInterface::LoadDDFEnd> },
        { "CreatePopupDialog", Call<Dialog, &CDialogInterface::CreatePopupDialog> },
        { "CreateControl", Call<Dialog, &CDialogInterface::CreateControl> },
        { "SetBackgroundTexture", Call<Dialog, &CDUIDialog::SetBackgroundTexture> },
    };
    // GetControl leads to FindControl here, not to the method GetControl, which takes a place in
    // the list.
    constexpr Method kScriptDialog[] = {
        { "GetControl", Call<Dialog, &CDUIDialog::FindControl> },
        { "SetVisibleAllControls", Call<Dialog, &CDUIDialog::SetVisibleAllControls> },
        { "FitAllControlsScreenRatio", Call<Dialog, &CDUIDialog::FitAllControlsScreenRatio> },
        { "SetAnchorPosition", Call<Dialog, &CDUIDialog::SetAnchorPosition> },
    };
    Value SetControlText(uint64_t self, Arguments arguments)
    {
        auto* const scene = Find<CutSceneDlg>(self);
        // Unlike Call, this ignores a call with fewer than two arguments instead of filling them
        // up. A control that is gone is still passed on, as null.
        if (scene && arguments.size() >= 2)
            scene->SetControlText(To<Control*>(arguments[0]), To<int32_t>(arguments[1]));
        return {};
    }
    // Both names for setting text lead to the same function, so scripts may use either.
    constexpr Method kCutScene[] = {
        { "SetNifBG", Call<Dialog, &CDUIDialog::SetNifBG> },
        { "SetControlText", SetControlText },
        { "SetConversationText", SetControlText },
    };

    // A cut scene is one while it plays.
    Value EndScene(uint64_t self, Arguments)
    {
        // For a scene that is not playing, End has no effect.
        if (auto* const scene = Find<CutScene>(self))
            scene->End();
        return {};
    }
    Value SceneDialog(uint64_t self)
    {
        const auto* const scene = Find<CutScene>(self);
        // The script gets an object in any case. If the scene or its dialog is gone the handle is
        // 0, and operations on it find nothing.
        return Object{ "CutSceneDlg", scene && scene->dialog ? scene->dialog->GetScriptHandle() : 0 };
    }
    Value SceneName(uint64_t self)
    {
        const auto* const scene = Find<CutScene>(self);
        // Empty when the scene no longer plays; a script can't tell that from a scene without a
        // name.
        return scene ? ToUtf8(scene->name) : std::string();
    }
    constexpr Method kScene[] = { { "End", EndScene } };
    constexpr Member kSceneMembers[] = { { "m_dlg", SceneDialog }, { "m_name", SceneName } };

    // Each base stands before the classes that name it, and BindScriptClasses adds them in this
    // order. The names must agree with those given to Object above and in ScDialogInterface.cpp,
    // since a script's object carries its class by name.
    constexpr Class kClasses[] = {
        { "CDUIControl", nullptr, kControl },
        { "CDUIEditBox", "CDUIControl", kEditBox },
        { "CDialogInterface", nullptr, kDialog },
        { "ScDialogInterface", "CDialogInterface", kScriptDialog },
        { "ScriptSampleDlg", "ScDialogInterface", {} },
        { "CutSceneDlg", "ScDialogInterface", kCutScene },
        { "CutScene", nullptr, kScene, kSceneMembers },
    };

    // Both macros turn a line of the included list into the same kind of entry, with its name as
    // text and no group. The others belong to a named group. The macros are undefined at once, so
    // they don't reach later code.
    constexpr Constant kConstants[] = {
#define OPTION(name, value) { nullptr, #name, value },
#define EVENT(name, value) { nullptr, #name, value },
#include "ui/DuiConstants.inc"
#undef OPTION
#undef EVENT
        { "eDUIAnchor", "SC_NONE", SC_NONE },
        { "eDUIAnchor", "SC_LEFT_TOP", SC_LEFT_TOP },
        { "eDUIAnchor", "SC_CENTER_TOP", SC_CENTER_TOP },
        { "eDUIAnchor", "SC_RIGHT_TOP", SC_RIGHT_TOP },
        { "eDUIAnchor", "SC_CENTER_CENTER", SC_CENTER_CENTER },
        { "eDUIAnchor", "SC_LEFT_BOTTOM", SC_LEFT_BOTTOM },
        { "eDUIAnchor", "SC_CENTER_BOTTOM", SC_CENTER_BOTTOM },
        { "eDUIAnchor", "SC_RIGHT_BOTTOM", SC_RIGHT_BOTTOM },
        { "eTextAlign", "DT_TOP", DT_TOP },
        { "eTextAlign", "DT_LEFT", DT_LEFT },
        { "eTextAlign", "DT_CENTER", DT_CENTER },
        { "eTextAlign", "DT_RIGHT", DT_RIGHT },
        { "eTextAlign", "DT_VCENTER", DT_VCENTER },
        { "eTextAlign", "DT_BOTTOM", DT_BOTTOM },
    };
}

void BindScriptClasses(Machine& machine)
{
    machine.AddConstants(kConstants);
    for (const Class& type : kClasses)
        machine.AddClass(type);
}
