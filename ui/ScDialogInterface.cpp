#include "ui/ScDialogInterface.h"

#include "game/cltClient.h"
#include "game/common/Language.h"
#include "ui/NkSqRat.h"
#include "ui/cltDUIManager.h"

static platform::script::Value ToScript(ScDialogInterface* dialog)
{
    return platform::script::Object{ "ScDialogInterface", dialog };
}

bool ScDialogInterface::Build(CDUIDialog*)
{
    const auto path = Format(u"LANG/%s/Script/Dialog/%s.nut", GetLanguageFolder(), scriptName);
    if (NkSqRat::Get().LoadScript(path, true))
    {
        const platform::script::Value arguments[] = { ToScript(this), GetDialogId() };
        NkSqRat::Get().CallFunction(scriptName, "Init", arguments);
        scriptLoaded = true;
    }
    if (GetResourceManager()) // the script has made the window
        return true;
    SetResourceManager(pclClient->GetDUIManager()->GetResourceManager(), true);
    Init({ .id = GetDialogId() });
    return true;
}

bool ScDialogInterface::OnEvent(int32_t event, int32_t controlId, CDUIControl*)
{
    if (!scriptLoaded)
        return false;
    const platform::script::Value arguments[] = { event, controlId, ToScript(this) };
    NkSqRat::Get().CallFunction(scriptName, "MsgCallbackEvent", arguments);
    return true;
}
