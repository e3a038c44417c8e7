/*
 * Lets the player raise an item by using up a second one of the same kind and grade together with
 * a material. TakeItem sends what is offered to the check for its place; sacrifice and material
 * are measured against the target, so the target has to lie there first. Run starts the work in
 * the base class, and FinishWork sends the three things to the server. ShowState sets the buttons
 * and the words from the places, the running work and the item last refused.
 */
#include "dialogs/item/CFEnchantDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

#include <iterator>

static constexpr int32_t kEnchant = 0; // how the item manager calls this work

const DialogLayout& CFEnchantDlg::Layout() const
{
    using D = CFEnchantDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(1222, u"statictext_plus1", kNoMouse),
        Unnamed<CDUIStatic>(1223, u"statictext_plus2", kNoMouse),
        Unnamed<CDUIStatic>(1219, u"statictext_imgitembg1", kNoMouse),
        Unnamed<CDUIStatic>(1220, u"statictext_imgitembg2", kNoMouse),
        Unnamed<CDUIStatic>(1221, u"statictext_imgitembg3", kNoMouse),
        Unnamed<CDUIStatic>(1224, u"statictext_imgexplainbg", kNoMouse),
        Unnamed<CDUIStatic>(1206, u"statictext_target", kLineCentre),
        Unnamed<CDUIStatic>(1207, u"statictext_sacrifice", kLineCentre),
        Unnamed<CDUIStatic>(1208, u"statictext_material", kLineCentre),
        Bind<&D::target>(1209, u"listview_target"),
        Bind<&D::sacrifice>(1210, u"listview_sacrifice"),
        Bind<&D::material>(1211, u"listview_material"),
        Bind<&D::state>(1212, u"editbox_explain"),
        Bind<&D::pick>(1213, u"button_auto", Click<&D::Pick>),
        Bind<&D::run>(1214, u"button_run", Click<&D::Run>),
        Unnamed<CDUIButton>(1215, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::bagPlace>(1216, u"statictext_solinven", kNoMouse),
        Bind<&D::gaugeBarBack>(1218, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(1217, u"imagestatic_gaugebar", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Enchant/DLG_Enchant.ddf",
        .dialog = u"dialog_enchant",
        .controls = controls,
        .actionMs = 600,
        .until = Moment::Fight | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFEnchantDlg, CFEnchantDlg::kId);

void CFEnchantDlg::OnCreate()
{
    SetUpWork(*bagPlace, { target, sacrifice, material }, gaugeBar, gaugeBarBack);
    state->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    PlaceLeftOfBag();
    Refresh();
}

void CFEnchantDlg::ShowHelp() { ShowGameHelper(423); }

void CFEnchantDlg::SetEntries(const ItemEntry (&entries)[kPlaces])
{
    if (IsWorking())
        return; // "run" was pressed for what lies there
    // The number of materials comes from the new target entry and not from the target place, which
    // may still hold the item before.
    PutAll(entries, Items().GetGradeStep(&entries[kTarget].item));
}

// Sorts an offered thing by its place. Code 0 from Offer means the target was accepted; for other
// codes the player is told why not.
void CFEnchantDlg::TakeItem(const ItemEntry& entry, Place place)
{
    static constexpr Refusal refusals[] = { { 2, NotifyText(131) }, { 7, MessageBoxText(100) },
        { 11, texts::MadeByHand }, { 12, texts::InTrade }, { 13, NotifyText(3049) }, { 14, NotifyText(3049) },
        { kAnyCode, texts::CannotBeRepaired } };
    constexpr int32_t notPermitted = 13, noRule = 14;
    if (place == kSacrifice)
        return TakeSacrifice(entry);
    if (place == kMaterial)
        return TakeMaterial(entry);
    const int32_t code = Offer(entry, kEnchant);
    if (code == 0)
        return;
    // A refused item is kept so that ShowState can say what it would need. For these two codes
    // none is kept, and the idle words are shown instead.
    refused = code == notPermitted || code == noRule ? ItemEntry() : entry;
    Refuse(refusals, code);
}

// The sacrifice is checked as a pair with the target. Where no special reason applies, the notice
// names the target's own kind and grade, since that is what has to be offered.
void CFEnchantDlg::TakeSacrifice(const ItemEntry& entry)
{
    const cltItem& item = Part(kTarget).item;
    if (!Has(kTarget))
        return Tell(NotifyText(129));
    switch (Items().CheckEnchantPair(Part(kTarget), entry, kEnchant))
    {
        case 0: return Put(entry, kSacrifice);
        case 2: return Tell(NotifyText(131));
        case 11: return Tell(texts::MadeByHand);
        default: return Tell(NotifyText(387).With(u"itemname", ItemName(item), u"$itemrank", StepOf(item)));
    }
}

// A material needs a target too, because both its kind and its number follow from that item. The
// number laid down is the item's grade step, the same as in SetEntries.
void CFEnchantDlg::TakeMaterial(const ItemEntry& entry)
{
    constexpr int32_t wrongItem = 6, tooFew = 9;
    if (!Has(kTarget))
        return Tell(texts::ItemBeforeStones);
    const int32_t code = Items().CheckStrengthenMaterial(Part(kTarget), entry, kEnchant);
    if (code == 0)
        Put(entry, kMaterial, Items().GetGradeStep(&Part(kTarget).item));
    else if (code == wrongItem)
        Tell(texts::TakesItem.With(u"itemname", ItemName({ FindStone(Part(kTarget).item) })));
    else if (code == tooFew)
        Tell(NotifyText(424));
}

void CFEnchantDlg::Pick()
{
    if (IsWorking())
        return;
    // Each item found is offered as the target, and one that Offer answers with 0 is taken. The
    // search leaves sacrifice and material to Offer.
    if (!PickNext(cltItemTypeInfo::Graded, 3, [this](const ItemEntry& found) { return Offer(found, kEnchant) == 0; }))
        Tell(NotifyText(1753));
    ShowState();
}

void CFEnchantDlg::Run()
{
    // Kind and grade must both agree: the same unique number with another grade is not enough, and
    // the notice then names what the target asks for.
    const cltItem &item = Part(kTarget).item, &used = Part(kSacrifice).item;
    StartWithSacrifice(item.unique == used.unique && item.grade == used.grade,
        NotifyText(387).With(u"itemname", ItemName(item), u"$itemrank", StepOf(item)));
}

void CFEnchantDlg::FinishWork()
{
    // The request reads the three places, so it has to go out before ResetWork.
    Send(GAMEMSG_REQUEST_ENCHANT1,
        WorkRequest{ .target = Thing(kTarget), .sacrifice = Thing(kSacrifice), .material = Thing(kMaterial) });
    ResetWork();
}

// Passes on just the part of the list that was filled in. An item without materials gives an empty
// list to FirstMaterial.
int32_t CFEnchantDlg::FindStone(const cltItem& item)
{
    int32_t list[cltItemManagerCommon::kMaxMaterials] = {};
    const int32_t count = Items().GetLevelMaterialsB(item.unique, std::size(list), list);
    return FirstMaterial({ list, size_t(count) });
}

// The same name and rank are filled in twice, for the item and for the one that is used up, since
// the two have to be alike.
std::u16string CFEnchantDlg::Describe(int32_t text, const cltItem& item) const
{
    const std::u16string& name = ItemName(item);
    return InterfaceText(text).With(u"itemname1", name, u"$rank1", StepOf(item), u"itemname2", name, u"$rank2",
        StepOf(item), u"itemname3", ItemName({ FindStone(item) }), u"$itemnum", Items().GetGradeStep(&item));
}

// The run button needs all three places filled and no work under way. For the words, running work
// comes before a refused item, and that before the idle text.
void CFEnchantDlg::ShowState()
{
    constexpr int32_t workingText = 927, needsText = 918, idleText = 730;
    run->SetEnabled(Has(kTarget) && Has(kSacrifice) && Has(kMaterial) && !IsWorking());
    pick->SetEnabled(!IsWorking());
    if (IsWorking())
        state->SetText(Describe(workingText, Part(kTarget).item));
    else if (refused.item.unique > 0)
        state->SetText(Describe(needsText, refused.item));
    else
        state->SetText(InterfaceText(idleText).Get());
}
