// The way into the village, as short as a player knows it.
#include "core/WindowIds.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/cltClient.h"
#include "present/cltTutorialManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

namespace demo
{
    Script GoToWorlds()
    {
        co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
        for (const char16_t* const name : { u"editbox_NONAME1", u"editbox_NONAME2" })
            if (auto* const box = Find<CDUIEditBox>(CFLoginDlg::kId, name))
                box->SetText(u""); // the last player's
        ClickControl(CFLoginDlg::kId, u"editbox_NONAME1");
        Type("wanderer");
        PressTab();
        Type("welcome");
        PressEnter();
        co_await Until("the list of worlds", [] { return IsOpen(CFSelectWorldListDlg::kId); });
    }

    Script GoToCharacters()
    {
        static constexpr WindowId worlds = CFSelectWorldListDlg::kId;
        co_await GoToWorlds();
        // A game master sees closed worlds, too, and has to choose.
        constexpr int32_t name = 2;
        auto* const list = Find<CDUIListBox>(worlds, u"listbox_SEVERLIST");
        for (int32_t row = 0; list && list->GetSelectedIndex() < 0 && row < list->GetCount(); row++)
            if (list->GetItemText(row, name) == GetServer().GetConfig().world)
                list->SetSelectedIndex(row);
        ClickControl(worlds, u"button_connection");
        co_await Until("the choice of a hero", [] { return IsOpen(CFSelectCharDlg::kId); });
    }

    Script GoToVillage()
    {
        co_await GoToCharacters();
        co_await Wait(100);
        if (IsOpen(CFNotifyMsgDlg::kId)) // who has left the game before reads so
            CloseWindow(CFNotifyMsgDlg::kId);
        ClickControl(CFSelectCharDlg::kId, u"button_select");
        co_await Until("the village", IsInVillage);
        static constexpr WindowId buildings = kVillageStrInfoWindow; // open by themselves, some while after he has come
        for (int32_t i = 0; i < 10 && !IsOpen(buildings); i++)
            co_await Wait(200);
        const bool isHidden = pclClient->GetTutorial().IsCameraLocked(); // while a newcomer is shown the village
        if (IsOpen(buildings) && !isHidden)
            CloseWindow(buildings);
    }
}
