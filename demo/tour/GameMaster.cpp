// A game master at work: each of his tools opens, and what he makes arrives.
#include "core/Format.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/menu/CFGameMasterDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "tests/platform/SdlInput.h"
#include "tools/cltDEVBFTrigger.h"
#include "tools/cltDevBFGroup.h"
#include "tools/cltDevBFObject.h"
#include "tools/cltDevBattleInfo.h"
#include "tools/cltDevCharInfo.h"
#include "tools/cltDevCharItemInfo.h"
#include "tools/cltDevEventCharInfo.h"
#include "tools/cltDevGM_NPCGroup.h"
#include "tools/cltDevGM_ci.h"
#include "tools/cltDevGM_cmext.h"
#include "tools/cltDevGroupItemInfo.h"
#include "tools/cltDevIndunMonster.h"
#include "tools/cltDevProfileInfo.h"
#include "tools/cltDevQuestInfo.h"
#include "tools/cltDevWeather.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

using namespace demo;

// Function keys F1 to F12 have consecutive codes in SDL, so 10 gives F1 + 9, which is F10. Control
// goes down before the key and comes up after it; left down, it would change what is typed next.
static void PressWithControl(int32_t functionKey)
{
    KeyDown(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
    PressKey(SDL_Scancode(SDL_SCANCODE_F1 + functionKey - 1), SDLK_F1 + functionKey - 1);
    KeyUp(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
}

// The pause after opening lets the window fill before its picture is taken. For a window that is
// open already the first wait passes at once.
static Script UseTool(WindowId dialog, const char* picture)
{
    co_await Until("the tool", [dialog] { return IsOpen(dialog); });
    co_await Wait(1500);
    SavePicture(picture);
}

// The command's row in his window, and OK.
static Script OpenTool(const char16_t* command, WindowId dialog, const char* picture)
{
    constexpr int32_t commands = 1301;
    // The key is pressed just when the window is missing, so one that is still open from the last
    // tool is used again.
    if (!IsOpen(CFGameMasterDlg::kId))
        PressWithControl(10);
    co_await Until("the window of commands", [] { return IsOpen(CFGameMasterDlg::kId); });
    auto* const list = dynamic_cast<CDUIListBox*>(pclClient->GetDialog(CFGameMasterDlg::kId)->FindControl(commands));
    // The whole text of the row is compared, so "ci" finds "ci..." and no longer command that
    // begins alike. If no row matches, the selection stays as it was.
    for (int32_t row = 0; list && row < list->GetCount(); row++)
        if (list->GetItemText(row, 0) == std::u16string(command) + u"...")
            list->SetSelectedIndex(row);
    ClickControl(CFGameMasterDlg::kId, u"OK");
    co_await UseTool(dialog, picture);
}

// For controls that must be there and be of this type: a cast to a reference throws std::bad_cast
// on a mismatch, where the pointer cast in OpenTool gives null.
template <class T>
static T& ControlOf(WindowId dialog, int32_t control)
{
    return dynamic_cast<T&>(*pclClient->GetDialog(dialog)->FindControl(control));
}

SCRIPT(gamemaster)
{
    constexpr int16_t developer = 120;
    // The authority is given when the server starts, so it is started anew before the hero enters
    // the village.
    StopServer();
    StartServer({ .authority = developer });
    co_await GoToVillage();

    PressWithControl(8);
    co_await Until("the character window", [] { return IsOpen(cltDevCharInfo::kId); });
    // The click puts the cursor into the field, so that the typed number goes there. It is the
    // hero's own, which makes him the one who is looked up.
    ClickControl(cltDevCharInfo::kId, u"Char Unique");
    co_await Wait(200);
    Type(std::to_string(FindOwnChar()->GetCharUnique().value).c_str());
    PressEnter();
    co_await Wait(500);
    ControlOf<CDUIListBox>(cltDevCharInfo::kId, 2202).SetSelectedIndex(0);
    co_await UseTool(cltDevCharInfo::kId, "1-character");
    // One row would be the hero alone; more than one shows that his companions came along.
    Expect(ControlOf<CDUIListBox>(cltDevCharInfo::kId, 2202).GetCount() > 1, "his company is listed");
    ClickControl(cltDevCharInfo::kId, u"Close");
    co_await Until("it closes", [] { return !IsOpen(cltDevCharInfo::kId); });

    PressWithControl(10);
    co_await UseTool(CFGameMasterDlg::kId, "2-commands");

    co_await OpenTool(u"ci", cltDevGM_ci::kId, "3-item");
    // Looks up thing 104 by its number first, because Make works on what has been found.
    ClickControl(cltDevGM_ci::kId, u"ItemUnique");
    co_await Wait(200);
    Type("104");
    ClickControl(cltDevGM_ci::kId, u"Find");
    co_await Wait(500);
    SavePicture("3-item-found");
    ClickControl(cltDevGM_ci::kId, u"Make");
    co_await Wait(1500);
    SavePicture("3-item-made");
    // Hidden directly, without a button of its own, so that it does not cover the window of
    // commands for the next tool.
    pclClient->GetDialog(cltDevGM_ci::kId)->Hide();

    co_await OpenTool(u"quest", cltDevQuestInfo::kId, "4-quests");
    pclClient->GetDialog(cltDevQuestInfo::kId)->Hide();
    co_await OpenTool(u"profile", cltDevProfileInfo::kId, "5-profile");
    pclClient->GetDialog(cltDevProfileInfo::kId)->Hide();

    // These tools are just opened, pictured and hidden, so a row here is enough to add another.
    // Being static, the table is not part of the coroutine's frame and outlasts its waits.
    static constexpr struct
    {
        const char16_t* command;
        WindowId dialog;
        const char* picture;
    } editors[] = {
        { u"npcgroup", cltDevGM_NPCGroup::kId, "8-groups" },
        { u"weather", cltDevWeather::kId, "8-weather" },
        { u"charitem", cltDevCharItemInfo::kId, "8-drops" },
        { u"groupitem", cltDevGroupItemInfo::kId, "8-item-groups" },
        { u"eventchar", cltDevEventCharInfo::kId, "8-squads" },
        { u"indunmonster", cltDevIndunMonster::kId, "8-dungeons" },
        { u"bfobject", cltDevBFObject::kId, "8-field" },
        { u"bftrigger", cltDEVBFTrigger::kId, "8-triggers" },
        { u"bfgroup", cltDevBFGroup::kId, "8-field-monster" },
    };
    for (const auto& editor : editors)
    {
        co_await OpenTool(editor.command, editor.dialog, editor.picture);
        pclClient->GetDialog(editor.dialog)->Hide();
    }

    // Not in the table, because it has to be operated: a monster is added to the list before the
    // group is made. It comes after the other tools, since the monsters attack and the fight is
    // still going on when the script ends.
    co_await OpenTool(u"cmext", cltDevGM_cmext::kId, "6-monsters");
    ClickControl(cltDevGM_cmext::kId, u"Add Mon");
    co_await Wait(300);
    SavePicture("6-monsters-chosen");
    ClickControl(cltDevGM_cmext::kId, u"Make Monster");
    co_await Wait(300);
    // Both windows are put away before the fight, so that they do not cover it.
    pclClient->GetDialog(cltDevGM_cmext::kId)->Hide();
    pclClient->GetDialog(CFGameMasterDlg::kId)->Hide();
    co_await Until("the monsters attack", [] { return IsFighting(); });
    co_await Wait(3000);
    PressWithControl(9);
    co_await Until("the battle window", [] { return IsOpen(cltDevBattleInfo::kId); });
    // The battle is chosen by its index, typed into the field that the click has entered; 0 is the
    // one asked for here.
    ClickControl(cltDevBattleInfo::kId, u"Battle Index");
    co_await Wait(200);
    Type("0");
    ClickControl(cltDevBattleInfo::kId, u"ShowInfo");
    co_await UseTool(cltDevBattleInfo::kId, "7-battle");
}
