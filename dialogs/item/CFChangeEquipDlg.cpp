/*
 * Trades a strengthened piece of equipment for another against a material, with a bag embedded in
 * the window to pick from. OnInventoryPick checks the piece, looks for the material and asks the
 * server what the piece would become. SetResultItem takes that answer and unlocks the button, and
 * AskForExchange has the player confirm before it sends the order. Meanwhile Action watches that
 * the picked things are still there and starts over when they are not.
 */
#include "dialogs/item/CFChangeEquipDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "game/item/WeaponChangeTable.h"
#include "net/GameRequest.h"
#include "net/records/EquipExchange.h"
#include "present/cltItemSlotController.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

// The step counts grades above the plain one; the level is that of the item's own record.
static constexpr int32_t kMinStep = 7, kMinLevel = 70;

const DialogLayout& CFChangeEquipDlg::Layout() const
{
    using D = CFChangeEquipDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7013, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIImageStatic>(7014, u"imagestatic_changeitembg", kNoMouse),
        Unnamed<CDUIImageStatic>(7015, u"imagestatic_needitembg", kNoMouse),
        Unnamed<CDUIStatic>(7016, u"statictext_title"),
        Unnamed<CDUIStatic>(7017, u"statictext_npcname"),
        Unnamed<CDUIStatic>(7018, u"statictext_textchangeitem"),
        Unnamed<CDUIStatic>(7019, u"statictext_textneeditem"),
        Bind<&D::givenName>(7020, u"statictext_changeitem"),
        Bind<&D::materialName>(7021, u"statictext_needitem"),
        Bind<&D::explanation>(7022, u"colorstatic_explain", NpcText(1427)),
        Bind<&D::exchange>(7023, u"button_exchange", kDisabled, Click<&D::AskForExchange>),
        Bind<&D::bagPlace>(7024, u"statictext_item_inven", kNoMouse),
        Bind<&D::icon>(7025, u"listview_inven"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ChangeEquip/DLG_ChangeEquip.ddf",
        .dialog = u"dialog_ChangeEquip",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFChangeEquipDlg, CFChangeEquipDlg::kId);

// The same kind opens the talk and goes into the exchange record, so both name one speaker.
static int32_t Speaker() { return KindIndexHash::FindIndex("KIND_WILDCAT"); }

void CFChangeEquipDlg::OnCreate()
{
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    // The static text serves as a marker for where the bag goes.
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, Speaker());
}

// Ends the talk that OnCreate opened under the same window id.
void CFChangeEquipDlg::OnDestroy() { pclClient->GetScreenEffect().EndTalkIn(kId); }

void CFChangeEquipDlg::Show()
{
    SetVisible(true);
    Send(GAMEMSG_REQUEST_CHANGEEQUIP_INFO, int32_t(0));
}

void CFChangeEquipDlg::Reset()
{
    // Clearing result and isAsked makes SetResultItem ignore an answer that arrives after the
    // choice was dropped. The explanation is left as it is, so a caller that wants another text
    // sets it afterwards.
    result = -1;
    isAsked = false;
    materialName->SetText(u"");
    givenName->SetText(u"");
    icon->RemoveAllItems();
    piece = stones = {};
    given.Init();
    material.Init();
    bag->SetBagPage(0);
    exchange->SetEnabled(false);
}

void CFChangeEquipDlg::Refuse(TextId why)
{
    Reset();
    explanation->SetText(why.Get());
}

void CFChangeEquipDlg::Action()
{
    bag->Action();
    // The stones are checked only once some were found; a piece picked without enough material has
    // none.
    if (piece && (!piece.IsThere() || (stones && !stones.IsThere())))
        Refuse(NpcText(1427)); // it was worn or sold, say
    // The icon doubles as the sign that the piece is drawn. OnInventoryPick empties it, and the
    // next Action fills it and the name once.
    if (given.IsEmpty() || icon->GetItem(0))
        return;
    constexpr uint8_t perfect = 16;
    // Grade 16 gets the word for perfect before its name; other grades show their step, such as +
    // 7.
    if (const std::u16string& name = ItemName(given); !name.empty())
        givenName->SetText(given.grade == perfect ? Format(u"%s %s", texts::Perfect.Get(), name)
                                                  : Format(u"+ %d %s", GetStep(), name));
    SetItemInfoToListView(icon, &given);
}

// --- The choice ------------------------------------------------------------------------------------------------------

void CFChangeEquipDlg::OnInventoryPick()
{
    constexpr ItemTypeFlag worn = ItemTypeFlag::FirstEquipSlot | ItemTypeFlag::BodyArmour | ItemTypeFlag::SecondHand;
    const cltItem* const item = bag->GetPicked().Find();
    const cltItemInfo* const info = item ? FindItemInfo(*item) : nullptr;
    // A missing item, an unknown one, a wrong type and a level below 70 all get the same refusal.
    if (!info || !pclClient->GetItemManager().HasItemTypeFlag(item->unique, worn) || info->GetLevel() < kMinLevel)
        return Refuse(NpcText(1111));
    // A piece six grades above plain is turned away, one seven above is accepted. Refuse is not
    // used because this text needs the number filled in.
    if (item->grade - cltItem::kPlainGrade < kMinStep)
    {
        Reset();
        explanation->SetText(NpcText(1112).With(u"$num", kMinStep));
        return;
    }
    // Clears what the previous pick left behind; isAsked goes false so that its answer cannot be
    // taken for this piece.
    icon->RemoveAllItems();
    isAsked = false;
    piece = bag->GetPicked();
    // Must be set before FindMaterial, which reads the id and the step from it.
    given = *item;
    stones = {};
    material.Init();
    materialName->SetText(u"");
    const bool enough = FindMaterial();
    const std::u16string& name = ItemName(material);
    if (!name.empty() && material.count > 0)
    {
        // The needed amount is shown even when the player lacks it, then in red.
        materialName->SetTextColor(enough ? 0xFFFFFFFF : 0xFFFF0000);
        materialName->SetText(Format(u"%s x %d", name, material.count));
    }
    result = -1;
    exchange->SetEnabled(false);
    if (!enough)
    {
        explanation->SetText(NpcText(1483).Get());
        return;
    }
    // A piece that is held elsewhere is refused before the server is asked about it.
    if (IsItemHeld(piece.Where()))
    {
        constexpr int32_t heldByTrade = 1114;
        Tell(NotifyText(heldByTrade));
        return Refuse(NpcText(1111));
    }
    // Set before sending, as SetResultItem drops answers that nobody asked for.
    isAsked = true;
    Send(GAMEMSG_REQUEST_WEAPONEXCHANGEITEMINFO, int32_t(given.unique));
}

// True when the player has as much as it takes.
bool CFChangeEquipDlg::FindMaterial()
{
    const cltItemManagerClient& items = pclClient->GetItemManager();
    int32_t unique = 0;
    // A piece without an entry in the change table has no material, so material stays empty and no
    // name is shown.
    if (!items.GetWeaponChangeValue(given.unique, &unique))
        return false;
    // The amount depends on the step and on the rule number of the piece. Its item record is known
    // to exist because OnInventoryPick has checked it.
    const int32_t needed =
        items.GetWeaponChange().GetNeedStone(GetStep(), FindItemInfo({ given.unique })->GetRuleNumber());
    material.SetNew(unique);
    ClampToTenThousand(material, needed);
    // Takes the needed count after the clamp, not the whole stack; whether that much is there
    // decides the result.
    stones = BagSearch::Find(unique).Take(material.count);
    return stones.IsThere();
}

void CFChangeEquipDlg::SetResultItem(int32_t unique)
{
    if (!isAsked)
        return;
    // Of several picked one after the other the last answer holds.
    const cltItemInfo* const info = FindItemInfo({ unique });
    // An id without an item record ends the choice and shows a text of its own.
    if (!info || given.IsEmpty())
        return Refuse(NpcText(1156));
    result = unique;
    // The step announced for the new piece is two lower: a +7 piece is announced with 5.
    explanation->SetText(NpcText(1114).With(u"$num", GetStep() - 2, u"itemname", info->GetName()));
    exchange->SetEnabled(true);
}

// --- The exchange ----------------------------------------------------------------------------------------------------

void CFChangeEquipDlg::AskForExchange()
{
    constexpr int32_t question = 918, onSale = 1114;
    // The button needs a piece, its material and a positive result from the server.
    if (!piece || !stones || result < 1)
        return;
    // Either thing may have become held since the pick, so both are checked again.
    if (IsItemHeld(piece.Where()) || IsItemHeld(stones.Where()))
        return Tell(NotifyText(onSale));
    // The confirmation runs later, so it keeps its own copies of both picks; the members may have
    // been cleared or replaced by then.
    AskAbout(
        {},
        MessageBoxText(question).With(u"$num1", GetStep(), u"itemname1", ItemName(given), u"$num", GetStep() - 2,
            u"itemname2", ItemName({ result }), u"itemname3", ItemName(material), u"$num2", material.count),
        [this, what = piece, paid = stones]
        {
            Send(GAMEMSG_REQUEST_ITEMWEAPONEXCHANGE,
                EquipExchange{ .item = what, .material = paid, .speaker = Speaker() });
            // Starts over once the order is sent, which also disables the button against a second
            // order.
            Refuse(NpcText(1427));
        },
        piece, stones);
}
