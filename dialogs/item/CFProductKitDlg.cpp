/*
 * Packs the materials for a product into a kit with the help of a craft tool. In kChoosing the
 * player picks a type, a product and a count; in kLaying he lays materials from the bag into the
 * places; kPacking runs a gauge that ends by sending the request, and kPacked follows. SetStep
 * enables the controls that suit each step. The product, the quantity and what has been laid live
 * in materials, and the places and the text are drawn from it. Pack only sends the use of the
 * tool, and the gauge starts when StartPackProgress is called after that.
 */
#include "dialogs/item/CFProductKitDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"
#include "ui/TextRefill.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Things that do not stack need a place for each piece, so this limits their number.
static constexpr int32_t kMaxSingles = 15;
static constexpr uint32_t kPackMs = 6000;

const DialogLayout& CFProductKitDlg::Layout() const
{
    using D = CFProductKitDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4338, u"statictext_title"),
        Unnamed<CDUIStatic>(4339, u"statictext_materialtype"),
        Unnamed<CDUIStatic>(4340, u"statictext_NONAME1"),
        Unnamed<CDUIStatic>(4341, u"statictext_NONAME2"),
        Unnamed<CDUIStatic>(4342, u"statictext_NONAME3"),
        Unnamed<CDUIStatic>(4343, u"statictext_itemnum_unit"),
        Bind<&D::bagPlace>(4344, u"statictext_solinven", kNoMouse),
        Bind<&D::gaugeBack>(4345, u"statictext_parameterbg", kNoMouse),
        Bind<&D::gauge>(4346, u"statictext_parameter", kNoMouse | kHidden),
        Bind<&D::packing>(4347, u"statictext_PackKit", kNoMouse | kHidden),
        Unnamed<CDUIStatic>(4348, u"statictext_pcknum"),
        Bind<&D::types>(4349, u"combobox_type", Change<&D::FillProducts>),
        Bind<&D::products>(4350, u"combobox_name", Change<&D::ChooseProduct>),
        Bind<&D::count>(4351, u"editbox_itemnum", kDigits, Change<&D::ApplyCount>),
        Bind<&D::text>(4352, u"editbox_itemexplain", InterfaceText(473)),
        Bind<&D::places>(4354, u"listview_ProductKitList"),
        Bind<&D::fill>(4355, u"button_autoinput", Click<&D::TakeNext>),
        Bind<&D::choose>(4356, u"button_itemchoose", Click<&D::EndChoice>),
        Bind<&D::pack>(4357, u"button_PackKit", Click<&D::Pack>),
        Bind<&D::again>(4358, u"button_choosecancel", Click<&D::ChooseAgain>),
        Bind<&D::stop>(4359, u"button_PackKitCancel", Click<&D::StopPacking>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ProductKit/DLG_ProductKit.ddf",
        .dialog = u"dialog_productKit",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFProductKitDlg, CFProductKitDlg::kId);

void CFProductKitDlg::OnCreate()
{
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, true);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->MarkSlots(
        [this](int32_t slot)
        {
            // Marks the bag slots whose things are laid in a place. Places without a unique are
            // passed over, since the slot they hold means nothing. The marks are asked for again
            // whenever ShowPlaces runs.
            return std::ranges::any_of(materials.GetPlaced(),
                [slot](const CraftMaterials::Placed& each) { return each.unique && each.thing.GetSlot() == slot; });
        });
    SetStep(kChoosing);
    for (int32_t i = 0; i < cltItemManagerCommon::kClasses; i++)
        if (const cltItemTypeInfo* const type = pclClient->GetItemManager().GetItemType(ItemClass(i));
            type && type->HasFlag(cltItemTypeInfo::Craftable) && !type->HasFlag(cltItemTypeInfo::NotCraftableNow) &&
            (type->GetClass() != ItemClass::StarStone || pclClient->GetStarStoneManager().IsActive()))
            types->AddTextItem(type->GetName(), i);
}

void CFProductKitDlg::SetCraftTool(const PickedItem& newTool)
{
    constexpr struct
    {
        int32_t unique, level;
    } caps[] = { { 21300, 30 }, { 21305, 60 }, { 21310, 100 } };
    const int32_t before = levelCap;
    tool = newTool;
    // A tool that is not in the table leaves the cap as it was.
    for (const auto& cap : caps)
        if (cap.unique == tool.GetUnique())
            levelCap = cap.level;
    SetVisible(true);
    // A weaker tool can therefore arrive while a product above its level is laid out. Pack catches
    // that with IsBeyondTool and goes back to the choice.
    if (step == kChoosing && levelCap != before) // what he has laid already stays
        FillProducts();
}

void CFProductKitDlg::SetStep(Step newStep)
{
    step = newStep;
    // Each control here is set from the step alone, not from its former state, so any step may
    // follow any other.
    for (CDUIControl* const each : std::initializer_list<CDUIControl*>{ types, products, count, choose })
        each->SetEnabled(step == kChoosing);
    for (CDUIControl* const each : std::initializer_list<CDUIControl*>{ fill, pack, again })
        each->SetEnabled(step == kLaying);
    stop->SetEnabled(step == kPacking || step == kPacked);
    stop->SetVisible(step == kPacking || step == kPacked);
    gauge->SetVisible(step == kPacking);
    packing->SetVisible(step == kPacking);
}

// --- The choice ------------------------------------------------------------------------------------------------------

void CFProductKitDlg::FillProducts()
{
    const CDUIComboBoxItem* const type = types->GetSelectedItem();
    products->RemoveAllItems();
    // Without a chosen type the loop does not run and the list stays empty.
    for (int32_t i = 1; type && i < cltItemManagerCommon::kSlots; i++)
        if (const cltItemInfo* const info = pclClient->GetItemManager().GetItemInfoAt(i);
            info && info->GetClass() == ItemClass(type->data) && info->GetLevel() <= levelCap &&
            CraftMaterials::CanBeMade(*info))
            products->AddTextItem(info->GetName(), info->GetUnique());
    // The old selection went with the old list, so the product has to be set anew. Otherwise
    // materials would keep one that is no longer offered.
    ChooseProduct();
}

void CFProductKitDlg::ChooseProduct()
{
    const CDUIComboBoxItem* const chosen = products->GetSelectedItem();
    materials.SetProduct(chosen ? int32_t(chosen->data) : 0);
    // Without a product the box shows its opening text. ShowText must not be reached then, as it
    // uses the product's info without a test.
    if (!materials.GetProduct())
        return void(text->SetText(InterfaceText(473).Get()));
    // Starts with what one craft yields, the smallest count that EndChoice accepts.
    SetEditNumber(count, materials.GetUnit());
    text->GetScrollBar().SetTrackPos(0); // another text is read from its beginning
    ApplyCount();
}

void CFProductKitDlg::ApplyCount()
{
    if (!materials.GetProduct())
        return;
    if (GetControlNumber(count) > CraftMaterials::kMaxAtOnce)
        SetEditNumber(count, CraftMaterials::kMaxAtOnce);
    // An empty box or a 0 counts as 1 here and the box is left alone, so the player can clear it
    // and go on typing. EndChoice refuses such a count later.
    if (!materials.SetQuantity(std::max(GetControlNumber(count), 1), kMaxSingles))
    {
        CDialogInterface::Tell(texts::TooMany);
        // The refused number is replaced by the quantity that materials still holds.
        SetEditNumber(count, materials.GetQuantity());
    }
    ShowPlaces();
    ShowText();
}

void CFProductKitDlg::EndChoice()
{
    // The box is read again because it may hold less than ApplyCount worked with. With a unit of
    // 10, an empty box gets the first message and a 7 the second.
    const int32_t typed = GetControlNumber(count);
    if (!materials.GetProduct())
        return;
    if (typed < 1)
        return CDialogInterface::Tell(NotifyText(350));
    if (typed < materials.GetUnit())
        return CDialogInterface::Tell(NotifyText(158).With(u"$craftunit", materials.GetUnit()));
    // Where the typed number and the quantity in materials differ, the quantity holds. The player
    // is told, the box is corrected and the laying begins all the same.
    if (typed != materials.GetQuantity())
    {
        CDialogInterface::Tell(NotifyText(159).With(u"$craftnum", materials.GetQuantity()));
        SetEditNumber(count, materials.GetQuantity());
    }
    SetStep(kLaying);
}

void CFProductKitDlg::ChooseAgain()
{
    SetStep(kChoosing);
    // A product beyond the present tool must go, so the list is built again and the product with
    // it. Otherwise product and count stay.
    if (IsBeyondTool())
        FillProducts();
    else
        ApplyCount();
}

// It was chosen with a better one.
bool CFProductKitDlg::IsBeyondTool() const
{
    const cltItemInfo* const product = FindItemInfo({ materials.GetProduct() });
    // No product is not beyond any tool.
    return product && product->GetLevel() > levelCap;
}

// --- The materials ---------------------------------------------------------------------------------------------------

void CFProductKitDlg::ShowPlaces()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    places->RemoveAllItems();
    for (int32_t place = 0; self && place < CraftMaterials::kPlaces; place++)
    {
        const CraftMaterials::Placed& each = materials.GetPlaced()[size_t(place)];
        if (!each.unique)
            continue;
        cltItem item;
        item.SetNew(each.unique);
        ClampToTenThousand(item, each.count);
        // Each material is drawn at its own index and empty places stay as gaps, because OnEvent
        // takes the selected index for the place in materials.
        SetItemAt(*places, place, item);
    }
    bag->RefreshCellMarks();
}

// This overload hides the one of the base class, which is why plain messages in this file are sent
// through CDialogInterface::Tell. A trouble without a text means that all went well.
void CFProductKitDlg::Tell(const CraftMaterials::Trouble& trouble)
{
    constexpr int16_t refusedSound = 171;
    constexpr int32_t tooFewInAll = 147;
    if (!trouble.text)
        return;
    const std::u16string& name = ItemName({ trouble.unique });
    CDialogInterface::Tell(NotifyText(trouble.text).With(u"itemname", name));
    if (trouble.text == tooFewInAll)
        pclClient->QueueEffectSound(refusedSound);
}

void CFProductKitDlg::TakeNext()
{
    Tell(materials.TakeNext(CraftMaterials::Bags::Hero));
    ShowPlaces();
}

bool CFProductKitDlg::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    constexpr int32_t chooseFirst = 144;
    const ItemLocation from = thing.Where();
    // False leaves the drop to others. From here on the answer is true even if the thing is
    // refused, since the drop was meant for these places.
    if (&control != places)
        return false;
    if (step != kLaying)
    {
        CDialogInterface::Tell(NotifyText(chooseFirst));
        return true;
    }
    // Only things carried in the bag can be laid, so a worn thing is passed over without a
    // message.
    if (!from.IsIn(ItemLocation::Carried) || from.IsWorn())
        return true;
    Tell(materials.Take(thing.GetEntry()));
    ShowPlaces();
    return true;
}

// A material is carried out of its place, and the next click in the window gives it back.
bool CFProductKitDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    if (control != places)
        return ItemSlotDialog::OnEvent(event, controlId, control);
    const int32_t place = places->GetSelectedIndex();
    DragResult drag;
    if (event == EVENT_DUI_LISTVIEW_LBUTTONUP && step == kLaying && place >= 0 && place < CraftMaterials::kPlaces)
    {
        cltItem material;
        material.SetNew(materials.GetPlaced()[size_t(place)].unique);
        HandleListViewItemDrag(drag, this, places, &material, event, 0);
        // Remembers where the material came from. The click that ends the drag may fall on another
        // place, and it is this one that must be released.
        carried = place;
    }
    else if (event == EVENT_DUI_LISTVIEW_LBUTTONDOWN && pclClient->GetDUIManager().IsDragActive())
    {
        HandleListViewItemDrag(drag, this, places, nullptr, event, 0);
        places->ClearSelection(); // so that the release picks nothing up
        // The material goes back only if the drag ended on this very dialog and the laying still
        // goes on. Otherwise it stays in its place.
        if (step != kLaying || drag.state != DragResult::kOnDialog || drag.dialogId != kId)
            return true;
        materials.Release(carried);
        ShowPlaces();
    }
    return true;
}

void CFProductKitDlg::Action()
{
    // A laid thing may have left the bag meanwhile. A negative result means that none was
    // released, and then the places need no redrawing.
    if (materials.ReleaseMissing() >= 0)
        ShowPlaces();
    if (materials.GetProduct())
        ShowText(); // what was missing may have come into the bag
    bag->Action();
}

// --- The text --------------------------------------------------------------------------------------------------------

bool CFProductKitDlg::HasSkill() const
{
    const cltItemInfo* const info = FindItemInfo({ materials.GetProduct() });
    const cltPersonInfoChild* const self = FindOwnPerson();
    const SkillLevel* const own = info && self ? self->GetMakeSkill(info->GetCraftSkill()) : nullptr;
    // A product that needs no level can be made by anyone. If it needs 20, an own level of 19 is
    // too low, and so is not having the skill at all.
    return info && (info->GetCraftSkillLevel() < 1 || (own && own->level >= info->GetCraftSkillLevel()));
}

// As many as the bag suffices for and the places take.
int32_t CFProductKitDlg::CountFitting() const
{
    // Needs a valid product, since the info is used without a test.
    const cltItemInfo& info = *FindItemInfo({ materials.GetProduct() });
    int32_t most = CraftMaterials::IsSingle(info.GetUnique()) ? kMaxSingles : CraftMaterials::kMaxAtOnce;
    for (int32_t i = 0; i < int32_t(std::size(info.materials)); i++)
        if (const cltItemInfo::Material& each = info.materials[size_t(i)];
            each.unique > 0 && each.count > 0 && CraftMaterials::IsSingle(each.unique))
            most = std::min(most, kMaxSingles - i);
    return std::min(most, materials.CountMakeable());
}

void CFProductKitDlg::ShowText()
{
    constexpr int32_t materialsTitle = 474, material = 472, unitLine = 475, tooLow = 514, maxLine = 660, workLine = 661;
    // Callers make sure that a product is set, for its info is used without a test.
    const cltItemInfo& info = *FindItemInfo({ materials.GetProduct() });
    char16_t lines[1024] = {};
    pclClient->GetItemManager().MakeExplanationOfUnique({ info.GetUnique() }, lines, int32_t(std::size(lines)));
    std::u16string whole = lines;
    whole += InterfaceText(materialsTitle).Get();
    std::u16string shortage;
    for (const cltItemInfo::Material& each : info.materials)
    {
        if (each.unique <= 0 || each.count <= 0)
            continue;
        const std::u16string& name = ItemName({ each.unique });
        whole += InterfaceText(material).With(u"itemname", name);
        // Counts what is carried in the bag, whether laid or not. At 3 for each craft, 4 crafts
        // need 12, so with 10 carried 2 are missing.
        if (const int32_t missing = each.count * materials.GetCrafts() - materials.CountCarried(each.unique);
            missing > 0)
            shortage += (shortage.empty() ? u"" : u", ") + Words(u"%s[%d개]").WithValues(name, missing);
    }
    if (whole.ends_with(u", ")) // behind the last one
        whole.resize(whole.size() - 2);
    whole += u"\r\n" + InterfaceText(unitLine).WithValues(materials.GetUnit());
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info.GetCraftSkill()));
    // The line on the skill is left out for products without a required level. Its wording depends
    // on whether the player has that level.
    if (info.GetCraftSkillLevel() > 0 && skill)
        whole += (HasSkill() ? NotifyText(220) : InterfaceText(tooLow))
                     .With(u"skillname", skill, u"$level", info.GetCraftSkillLevel());
    // While something is missing the text lists it, and only without a shortage does it say how
    // many could be made.
    if (!shortage.empty())
    {
        whole += Format(u"<C08>%s</C>\r\n", Words(u"재료가 부족합니다.").Get());
        if (const int64_t work = info.GetPrice() * materials.GetCrafts(); work > 0)
            whole += u"\r\n" + Words(u"작업량 : %d[%d개]").WithValues(work, materials.GetQuantity()) + u"\r\n";
        whole += Format(u"<C08>%s%s</C>", Words(u"모자란재료 : ").Get(), shortage);
    }
    else
    {
        whole += InterfaceText(maxLine).WithValues(CountFitting());
        if (info.GetPrice() > 0)
            whole += InterfaceText(workLine).With(
                u"$work", info.GetPrice() * materials.GetCrafts(), u"$itemnum", materials.GetQuantity());
    }
    RefillText(*text, whole);
}

// --- Packing ---------------------------------------------------------------------------------------------------------

void CFProductKitDlg::Pack()
{
    constexpr uint8_t nobody = 255; // is left out
    // The tool may have been exchanged for a weaker one since the product was chosen.
    if (IsBeyondTool())
        return ChooseAgain();
    cltItem kit;
    kit.SetNew(pclClient->GetItemManager().GetKitItemForClass(materials.GetProduct()));
    // The kit itself needs room, so a full bag stops the packing before the tool is used.
    if (!pclClient->GetPersonInfoManager().PlaceItemInSquad(kOwnSlot, kit, nobody).IsFound())
        return CDialogInterface::Tell(texts::BagFull);
    if (!HasMaterials())
        return;
    if (HasSkill())
        UseTool();
    else
        Ask(MessageBoxText(444), MessageBoxText(246),
            [this, product = materials.GetProduct()]
            {
                // The product may have changed or a material gone while the question stood, so
                // both are tested again. HasMaterials tells the player what is wrong.
                if (materials.GetProduct() == product && HasMaterials())
                    UseTool();
            });
}

bool CFProductKitDlg::HasMaterials()
{
    // Lost materials are released first, so that completeness is judged by what is really there.
    // If any had to be released the answer is no, and the places are drawn again without them.
    if (materials.ReleaseMissing() < 0 && materials.IsComplete())
        return true;
    ShowPlaces();
    CDialogInterface::Tell(NotifyText(149));
    return false;
}

void CFProductKitDlg::UseTool()
{
    // The answer to the question may come after the player has gone back to the choice.
    if (step != kLaying)
        return;
    if (!tool.IsThere())
        return CDialogInterface::Tell(texts::ItemGone);
    Send(UseRequestOf(tool), MakeUse(tool));
}

void CFProductKitDlg::StartPackProgress()
{
    if (step != kLaying || !materials.IsComplete())
        return; // he has chosen something else meanwhile
    // The start is noted before the step changes, because DrawHookAfter measures from it as soon
    // as the step is kPacking.
    packStart = pclClient->GetClock();
    SetStep(kPacking);
}

void CFProductKitDlg::DrawHookAfter(int32_t, int32_t)
{
    if (step != kPacking)
        return;
    // Both times are unsigned, so the difference stays right when the clock wraps round. It is
    // held at 6000, which keeps the gauge within its background: after 1500 a background 200 wide
    // shows 50.
    const uint32_t elapsed = std::min(pclClient->GetClock() - packStart, kPackMs);
    gauge->SetWidth(int32_t(elapsed * uint32_t(gaugeBack->GetWidth()) / kPackMs));
    if (elapsed < kPackMs)
        return;
    // Something may have left the bag during the six seconds. Then nothing is sent and the player
    // is back at laying.
    if (!HasMaterials())
        return SetStep(kLaying);
    Send(GAMEMSG_REQUEST_TGAMEMSG, materials.MakeRequest<CraftRequest>(CraftRequest::PackKit));
    // Leaving kPacking ends the work of this hook, so the request goes out once and not with each
    // drawing.
    SetStep(kPacked);
}
