// Two players meet: one repairs something for the other.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFSkillMasterRepair.h"
#include "game/PlayerNews.h"
#include "game/item/SkillMasterRepairInfo.h"
#include "net/GameRequest.h"
#include "net/records/SkillMaster.h"

#include <cstring>

using Window = CFSkillMasterRepair;

// Carries a repair between two players, a customer and a master, from the pairing to its end. The
// pairing stores role and keys in the shared SkillMasterRepairInfo and opens the window; the later
// steps act only on a window that is already there. An item that the server has approved is placed
// in the window and sent on, and the message that an item was added shows one without sending
// anything. Completion and cancellation close the window.
static bool IsPlace(int32_t place) { return place == Window::kItem || place == Window::kMaterial; }

ON_GAMEMSG(GAMEMSG_RESPONSE_SETSKILLMASTERREPAIR)
{
    const auto pairing = msg.Body<MasterPairing>();
    SkillMasterRepairInfo& info = GetSkillMasterRepair();
    // All three keys must be positive; otherwise the stored pairing stays untouched and no window
    // opens.
    if (!pairing || pairing->keyA <= 0 || pairing->keyB <= 0 || pairing->keyC <= 0)
        return;
    info.role = pairing->role;
    if (info.role != SkillMasterRepairInfo::Customer && info.role != SkillMasterRepairInfo::Master)
        return;
    const bool isCustomer = info.role == SkillMasterRepairInfo::Customer;
    // The outer keys change places with the role, the middle one stays. Keys 11, 12, 13 are stored
    // as 11, 12, 13 for the customer and as 13, 12, 11 for the master.
    info.keys[0] = isCustomer ? pairing->keyA : pairing->keyC;
    info.keys[1] = pairing->keyB;
    info.keys[2] = isCustomer ? pairing->keyC : pairing->keyA;
    if (auto* const window = GetOrOpenDialog<Window>())
    {
        // The name is not part of the fixed record as read here: it begins two bytes after the
        // start of level, so that offset must follow any change of MasterPairing.
        const std::u16string name(FieldText(msg.Records<char16_t>(offsetof(MasterPairing, level) + 2)));
        window->SetMasterInfo(pairing->level, name.c_str());
        window->Show();
    }
}

// What passed goes on to the other side.
ON_GAMEMSG(GAMEMSG_RESPONSE_ISSKILLMASTERITEM)
{
    const auto answer = msg.Body<MasterItemAnswer>();
    auto* const window = GetDialog<Window>();
    if (!answer || !window || !IsPlace(answer->place) || answer->value <= 0)
        return;
    ItemEntry entry;
    // The item travels as raw bytes, so the layout of ItemEntry has to match the message exactly.
    // The cast tells the compiler that overwriting the object is meant.
    std::memcpy(static_cast<void*>(&entry), answer->item.bytes, sizeof entry);
    if (entry.item.unique <= 0 || entry.member > 8)
        return;
    const cltItem& offered = window->SetEntry(entry, Window::Place(answer->place), answer->price);
    // Asked only after SetEntry, so that an item which has just been placed counts.
    if (!window->HasItem())
        return; // a material alone
    // Value and place go back as they came, but the item is the one that the window returned from
    // SetEntry, not the bytes received.
    MasterItemAdded added{ .value = answer->value, .place = answer->place };
    std::memcpy(added.item.bytes, static_cast<const void*>(&offered), sizeof added.item);
    CDialogInterface::Send(GAMEMSG_REQUEST_ADDITEMSKILLMASTERREPAIR, added);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ADDITEMSKILLMASTERREPAIR)
{
    const auto shown = msg.Body<MasterItemShown>();
    auto* const window = GetDialog<Window>();
    if (!shown || !window || !IsPlace(shown->place))
        return;
    cltItem item;
    // Here the message holds a bare cltItem, not the ItemEntry of the handler above.
    std::memcpy(static_cast<void*>(&item), shown->item.bytes, sizeof item);
    window->SetItem(item, Window::Place(shown->place), shown->price);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_REQUESTSKILLMASTERREPAIR)
{
    if (auto* const window = GetDialog<Window>())
        window->OnAsked();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RESPONSESKILLMASTERREPAIR)
{
    if (auto* const window = GetDialog<Window>())
        window->OnAgreed();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SKILLMASTERREPAIR)
{
    // The state is the third byte; the two before it are skipped. A message too short for it
    // changes nothing.
    const auto underWay = msg.Records<uint8_t>(2, 1);
    if (auto* const window = GetDialog<Window>(); window && underWay.size() == 1)
        window->SetUnderWay(underWay[0]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SKILLMASTERREPAIRCOMPLETE)
{
    const auto done = msg.Body<MasterRepairResult>();
    if (!done || done->count <= 0 || done->durability <= 0)
        return;
    const std::u16string item = ItemName({ done->item }), material = ItemName({ done->material });
    // If either name is unknown, the handler ends here and the window stays open.
    if (item.empty() || material.empty())
        return;
    // Result 0 tells of durability and material in gold, result 1 has a text with the item alone.
    // Other results close the window without a line.
    if (done->result == 0)
        ShowLine(NotifyText(1209).With(u"repairitem", item, u"$dura", done->durability, u"material", material,
                     u"$materialnum", done->count),
            kLineGold);
    else if (done->result == 1)
        ShowLine(NotifyText(1149).With(u"itemname", item));
    CloseDialog(Window::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SKILLMASTERREPAIRREFRESH)
{
    auto* const window = GetDialog<Window>();
    // Without a pairing there is nothing to reset, even if the window exists.
    if (window && GetSkillMasterRepair().role != SkillMasterRepairInfo::NotPaired)
        window->ResetRepair();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CANCLESKILLMASTERREPAIR)
{
    const auto reason = msg.Body<int16_t>();
    CloseDialog(Window::kId);
    // The window is closed whatever the reason; only 0, 2 and 3 are told to the player. Reason 1,
    // for one, passes in silence.
    if (reason == 0 || reason == 2 || reason == 3)
        ShowLine(NotifyText(1233), kLineRed);
}
