// What came of repairing and strengthening.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"
#include "dialogs/item/CFNpcRepairItem.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/starstone/FStarStoneCelebrateMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "net/GameRequest.h"

// Tells the player what came of repairs, of strengthening and of rare finds, by a line of text, a
// sound or a dialog of celebration. The handlers are independent of one another and keep no state
// here; they act on the dialogs concerned, and some open one. The three repairs by the smith share
// this sound.
static constexpr int16_t kRepairedSound = 76;

// --- The smith of a town repairs ---

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCREPAIRITEM)
{
    const auto unique = msg.Body<int32_t>();
    if (!unique || *unique < 0)
        return;
    RefreshDialog<CFNpcRepairItem>();
    // The number has three cases: a negative one is ignored, 0 only refreshes the dialog, and a
    // positive one also brings the sound and, if the item has a name, the line.
    if (*unique == 0)
        return; // nothing was repaired
    if (const std::u16string item = ItemName({ *unique }); !item.empty())
        ShowLine(NotifyText(1659).With(u"itemname", item));
    QueueEffectSound(kRepairedSound);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCREPAIRALLITEM)
{
    RefreshDialog<CFNpcRepairItem>();
    ShowLine(NotifyText(1660));
    QueueEffectSound(kRepairedSound);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NPCREPAIRSOLHUNTALLITEM)
{
    ShowLine(NotifyText(1660));
    QueueEffectSound(kRepairedSound);
    // The dialog is not redrawn from what it has: the server is asked again for the party that it
    // shows. Without the dialog no request goes out.
    if (const auto* const shown = GetDialog<CFHouseSolHuntDlg>())
        CDialogInterface::Send(
            HouseParty::kRequest, HousePartyRequest{ .party = int16_t(shown->GetParty().number), .refreshes = 1 });
}

// --- The player repairs ---

ON_GAMEMSG(GAMEMSG_RESPONSE_ISSKILLMASTERREPAIR)
{
    constexpr int32_t byHimself = 0, byMaster = 1;
    // An offset from the mouse: at (300, 200) the menu opens at (290, 160).
    constexpr Point besideMouse{ -10, -40 };
    const auto kind = msg.Body<int32_t>();
    auto* const dialog = GetDialog<CFEnchantnRepair>();
    // The dialog gets the whole message, not just the kind. For this kind master stays null below,
    // so the handler ends there.
    if (kind && *kind == byHimself && dialog)
        dialog->OnMasterRepair(msg);
    const cltCharClient* const master = kind && *kind == byMaster ? FindCharacter(GetTalkTarget()) : nullptr;
    // The target of the talk may have gone by the time the answer comes, so the character and his
    // slot are both checked.
    if (!master || !GetCharManager().IsCharSlotUsed(GetTalkTarget()))
        return;
    if (auto* const menu = GetOrOpenDialog<CFRightMouseMenuDlg>())
        menu->OpenForChar(master->GetSlot(), master->GetCharUnique(), GetMousePos().x + besideMouse.x,
            GetMousePos().y + besideMouse.y, master->GetShopOpen());
}

// --- The equipment box ---

ON_GAMEMSG(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_CHECKMATERIAL)
{
    struct Answer
    {
        // What value means depends on result: on success it goes to the dialog, in cases 2 and 4
        // it is put into the text.
        int32_t slot, result, unique, value, itemSlot;
    };
    constexpr int16_t refusedSound = 3;
    const auto answer = msg.Body<Answer>();
    auto* const dialog = GetDialog<CFEquipBoxStrengthenDlg>();
    if (!answer || !dialog)
        return;
    switch (answer->result)
    {
        // Returns rather than breaks, because the sound after the switch belongs to the refusals 1
        // to 4. An unknown result returns as well.
        case 0: return dialog->SetCheckedItems(answer->slot, answer->value, answer->itemSlot);
        case 1: ShowLine(NotifyText(3395), kLineRed); break;
        case 2:
            ShowLine(InterfaceText(6760).WithValues(ItemName({ answer->unique }).c_str(), answer->value), kLineRed);
            break;
        case 3: ShowLine(NotifyText(3409), kLineRed); break;
        case 4: ShowLine(NotifyText(3412).WithValues(answer->value), kLineRed); break;
        default: return;
    }
    QueueEffectSound(refusedSound);
}

// --- Rare things ---

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_TALISMAN_ENCHANT)
{
    const auto result = msg.Body<int32_t>();
    if (!result)
        return;
    ShowLine(InterfaceText(*result < 1 ? 7179 : 7178), *result < 1 ? kLineRed : kLineGreen);
    // From 1 upwards the result is a success and opens the dialog; 0 and below give only the red
    // line.
    auto* const dialog = *result < 1 ? nullptr : GetOrOpenDialog<FTalismanCelebrateMsg>();
    if (dialog && FindOwnChar())
        dialog->ShowResult(FindOwnChar()->GetName(), *result);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_STARSTONE_RARE_COMPOSITION)
{
    struct News
    {
        // Not read, but its four bytes keep name and unique at their places in the message.
        int32_t unused;
        TextField<24> name;
        int32_t unique;
    };
    const auto news = msg.Body<News>();
    if (auto* const dialog = news ? GetOrOpenDialog<FStarStoneCelebrateMsg>() : nullptr)
        dialog->ShowResult(std::u16string(news->name).c_str(), news->unique);
}
