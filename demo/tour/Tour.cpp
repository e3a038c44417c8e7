#include "demo/tour/Tour.h"

#include "client/cltClient.h"
#include "client/present/CNLoading.h"
#include "core/Log.h"
#include "demo/tour/Hands.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "platform/Image.h"
#include "scenegraph/NiRenderer.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"

#include <fstream>
#include <utility>

namespace demo
{
    namespace
    {
        constexpr uint32_t kPatience = 60'000; // milliseconds for one screen to come

        std::filesystem::path folder;
        size_t current = 0;
        uint32_t since = 0; // client clock at which the current screen was first waited for
        uint32_t seen = 0;  // … at which it was there
        Point startTile;

        bool IsOpen(int32_t dialogId)
        {
            const CDialogInterface* dialog = pclClient->GetDialog(dialogId);
            return dialog && dialog->IsVisible();
        }

        void ClickControl(int32_t dialogId, int32_t controlId)
        {
            const CDialogInterface* dialog = pclClient->GetDialog(dialogId);
            const CDUIControl* control = dialog ? dialog->FindControl(controlId) : nullptr;
            if (!control)
                return LogError("tour: dialog %d has no control %d", dialogId, controlId);
            const Rect place = dialog->GetRect(), rect = control->GetBoundingBox();
            ClickAt({ place.left + (rect.left + rect.right) / 2, place.top + (rect.top + rect.bottom) / 2 });
        }

        Point OwnTile()
        {
            const cltCharClient* self = pclClient->GetCharManager()->GetChar(1);
            return self ? Point{ self->GetMapX(), self->GetMapY() } : Point{};
        }

        bool IsInVillage()
        {
            return pclClient->IsGameEntered() && pclClient->GetLoading() && !pclClient->GetLoading()->IsShown();
        }

        struct Screen
        {
            const char* name;
            bool (*isThere)();
            uint32_t look; // milliseconds before the picture, for fades to end
            void (*leave)();
        };
        constexpr Screen kScreens[] = {
            { "1-login",
                []
                {
                    FillDemoAccount();
                    return IsOpen(34);
                },
                1500, [] { ClickControl(34, 502); } },
            { "2-worlds", [] { return IsOpen(32); }, 1500, [] { ClickControl(32, 470); } },
            { "3-characters", [] { return IsOpen(35); }, 2500, [] { ClickControl(35, 535); } },
            { "4-loading", [] { return pclClient->GetLoading() && pclClient->GetLoading()->IsShown(); }, 0, [] {} },
            { "5-village", IsInVillage, 4000,
                []
                {
                    startTile = OwnTile();
                    HoldForwardKey(true);
                } },
            { "6-walking", [] { return OwnTile() != startTile; }, 2500,
                []
                {
                    HoldForwardKey(false);
                    cltCommonLogic::RequestExit(true);
                } },
        };

        void SavePicture(const char* name)
        {
            if (folder.empty())
                return;
            const auto png = platform::EncodePng(NiRenderer::GetRenderer()->Capture());
            std::ofstream file(folder / (std::string(name) + ".png"), std::ios::binary);
            file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
        }
    }

    void FillDemoAccount()
    {
        const CDialogInterface* login = pclClient->GetDialog(34);
        for (const auto& [name, text] :
            { std::pair{ u"editbox_NONAME1", u"wanderer" }, { u"editbox_NONAME2", u"welcome" } })
            if (auto* box = login ? dynamic_cast<CDUIEditBox*>(login->FindControlByName(name)) : nullptr)
                if (!*box->GetText())
                    box->SetText(text, false);
    }

    void PrepareTour(const std::filesystem::path& pictures) { folder = pictures; }

    bool HasTourArrived() { return current == std::size(kScreens); }

    void StepTour()
    {
        if (HasTourArrived())
            return;
        const Screen& screen = kScreens[current];
        const uint32_t now = pclClient->GetClock();
        if (since == 0)
            since = now;
        if (seen == 0)
        {
            if (screen.isThere())
                seen = now;
            else if (now - since > kPatience)
            {
                LogError("tour: the screen %s did not come", screen.name);
                SavePicture("lost");
                cltCommonLogic::RequestExit(true);
                since = now;
            }
        }
        if (seen == 0 || now - seen < screen.look)
            return;
        LogInfo("tour: %s", screen.name);
        SavePicture(screen.name);
        screen.leave();
        current++;
        since = seen = 0;
    }
}
