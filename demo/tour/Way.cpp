// The way into the village, as short as a player knows it.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "ui/CDUIEditBox.h"

namespace demo
{
    void FillDemoAccount()
    {
        for (const auto& [name, text] :
            { std::pair{ u"editbox_NONAME1", u"wanderer" }, { u"editbox_NONAME2", u"welcome" } })
            if (auto* const box = Find<CDUIEditBox>(CFLoginDlg::kId, name); box && !box->GetLength())
                box->SetText(text);
    }

    Script GoToWorlds()
    {
        co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
        ClickControl(CFLoginDlg::kId, u"editbox_NONAME1");
        Type("wanderer");
        PressTab();
        Type("welcome");
        PressEnter();
        co_await Until("the list of worlds", [] { return IsOpen(CFSelectWorldListDlg::kId); });
    }

    Script GoToCharacters()
    {
        co_await GoToWorlds();
        ClickControl(CFSelectWorldListDlg::kId, u"button_connection");
        co_await Until("the choice of a hero", [] { return IsOpen(CFSelectCharDlg::kId); });
    }

    Script GoToVillage()
    {
        co_await GoToCharacters();
        ClickControl(CFSelectCharDlg::kId, u"button_select");
        co_await Until("the village", IsInVillage);
    }
}
