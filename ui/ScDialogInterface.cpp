/*
 * Connects dialogs with the scripts that build them and receive their events. Scripts hold numbers
 * instead of pointers, and each use looks the number up among the living dialogs. Build runs the
 * script's Init, and afterwards OnEvent passes events on to it.
 */
#include "ui/ScDialogInterface.h"

#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/NkSqRat.h"
#include "ui/cltDUIManager.h"

#include <map>

static std::map<uint32_t, ScDialogInterface*> living; // by serial

ScDialogInterface::ScDialogInterface(const char16_t* scriptName) : scriptName(scriptName)
{
    static uint32_t last = 0;
    // Serials start at 1, so the handle 0 belongs to no dialog. A new dialog takes the next
    // number, and old handles do not lead to it.
    living[serial = ++last] = this;
}

ScDialogInterface::~ScDialogInterface() { living.erase(serial); }

uint64_t ScDialogInterface::HandleOf(const CDUIControl* control)
{
    // The first control of the dialog with serial 3 gets 0x300000001. The added 1 keeps it apart
    // from the dialog's own handle, whose lower half is 0.
    for (const auto& [serial, dialog] : living)
        for (int32_t i = 0; control && i < dialog->GetControlCount(); i++)
            if (dialog->GetControl(i) == control)
                return dialog->GetScriptHandle() + uint32_t(i) + 1;
    return 0;
}

ScDialogInterface* ScDialogInterface::FindOfScript(uint64_t handle)
{
    const auto found = living.find(uint32_t(handle >> 32));
    return found != living.end() && uint32_t(handle) == 0 ? found->second : nullptr;
}

CDUIControl* ScDialogInterface::FindControlOfScript(uint64_t handle)
{
    const uint32_t place = uint32_t(handle);
    // Taking the place away leaves the dialog's handle. The place is no identity: whichever
    // control stands there now is the one found.
    ScDialogInterface* const dialog = FindOfScript(handle - place);
    return dialog && place ? dialog->GetControl(int32_t(place - 1)) : nullptr;
}

static platform::script::Value ToScript(const ScDialogInterface* dialog)
{
    return platform::script::Object{ "ScDialogInterface", dialog->GetScriptHandle() };
}

bool ScDialogInterface::Build(CDUIDialog*)
{
    const auto path = Format(u"LANG/%s/Script/Dialog/%s.nut", GetLanguageFolder(), scriptName);
    if (NkSqRat::Get().LoadScript(path, true))
    {
        const platform::script::Value arguments[] = { ToScript(this), GetDialogId().value };
        NkSqRat::Get().CallFunction(scriptName, "Init", arguments);
        // Set only after Init, so events during the first Init count as unhandled.
        scriptLoaded = true;
    }
    // If neither the script nor an earlier opening has set a resource manager, a bare window is
    // made. A script that fails to load therefore does not make Build fail.
    if (GetResourceManager()) // the script has made the window
        return true;
    SetResourceManager(&pclClient->GetDUIManager().GetResourceManager(), true);
    Init({ .id = GetDialogId() });
    return true;
}

bool ScDialogInterface::OnEvent(int32_t event, int32_t controlId, CDUIControl*)
{
    if (!scriptLoaded)
        return false;
    const platform::script::Value arguments[] = { event, controlId, ToScript(this) };
    NkSqRat::Get().CallFunction(scriptName, "MsgCallbackEvent", arguments);
    // Once the script is loaded each event counts as handled, whatever the script did with it.
    return true;
}
