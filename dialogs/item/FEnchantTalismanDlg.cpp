/*
 * Runs the work in which a talisman takes up a second one together with a material. Things come in
 * one by one through TakeItem or together through PlaceAll, and the talisman must lie there first
 * because the checks of the other two and the needed count depend on it. Run starts the work,
 * FinishWork sends the request, and ShowState keeps the button and the text in step with what lies
 * in the places.
 */
#include "dialogs/item/FEnchantTalismanDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

static constexpr int32_t kTalisman = 6; // how the item manager calls this work

const DialogLayout& FEnchantTalismanDlg::Layout() const
{
    using D = FEnchantTalismanDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(1221, u"statictext_plus1", kNoMouse),
        Unnamed<CDUIStatic>(1222, u"statictext_plus2", kNoMouse),
        Unnamed<CDUIStatic>(1218, u"statictext_imgitembg1", kNoMouse),
        Unnamed<CDUIStatic>(1219, u"statictext_imgitembg2", kNoMouse),
        Unnamed<CDUIStatic>(1220, u"statictext_imgitembg3", kNoMouse),
        Unnamed<CDUIStatic>(1223, u"statictext_imgexplainbg", kNoMouse),
        Unnamed<CDUIStatic>(1226, u"statictext_target", kLineCentre),
        Unnamed<CDUIStatic>(1227, u"statictext_sacrifice", kLineCentre),
        Unnamed<CDUIStatic>(1228, u"statictext_material", kLineCentre),
        Bind<&D::state>(1212, u"editbox_explain"),
        Bind<&D::run>(1214, u"button_run", Click<&D::Run>),
        Bind<&D::bagPlace>(1215, u"statictext_solinven", kNoMouse),
        Bind<&D::target>(1229, u"listview_target"),
        Bind<&D::sacrifice>(1230, u"listview_sacrifice"),
        Bind<&D::material>(1231, u"listview_material"),
        Bind<&D::gaugeBarBack>(1217, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(1216, u"imagestatic_gaugebar", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/TalismanEnchant/DLG_TalismanEnchant.ddf",
        .dialog = u"dialog_enchant",
        .controls = controls,
        .actionMs = 600,
        .until = Moment::Fight | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(FEnchantTalismanDlg, FEnchantTalismanDlg::kId);

void FEnchantTalismanDlg::OnCreate()
{
    // The views are handed over in the order talisman, sacrifice, material, the same order in
    // which PlaceAll gets its entries.
    SetUpWork(*bagPlace, { target, sacrifice, material }, gaugeBar, gaugeBarBack);
    state->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    PlaceLeftOfBag();
    Refresh();
}

// Depends on the talisman that lies in its place, so the number means something only while
// Has(kTarget) holds.
int32_t FEnchantTalismanDlg::NeededCount() const { return Items().GetSpecialEnchantKind(Part(kTarget).item.unique); }

void FEnchantTalismanDlg::PlaceAll(const ItemEntry (&entries)[kPlaces])
{
    if (IsWorking())
        return; // "run" was pressed for what lies there
    // The count is taken from the new entries and not from NeededCount, which would still go by
    // the talisman that lay there before.
    PutAll(entries, Items().GetSpecialEnchantKind(entries[kTarget].item.unique));
}

// Sends the entry to the check for its place. For the talisman itself Offer does the check, and a
// code of 0 needs nothing more here.
void FEnchantTalismanDlg::TakeItem(const ItemEntry& entry, Place place)
{
    static constexpr Refusal refusals[] = { { 4, InterfaceText(7171) }, { 7, MessageBoxText(100) },
        { 16, InterfaceText(7176) }, { kAnyCode, texts::CannotBeRepaired } };
    // This code stands apart from the table because its text needs a number, which comes from the
    // entry offered and not from the place, where it does not lie yet.
    constexpr int32_t tooFew = 9;
    if (place == kSacrifice)
        return TakeSacrifice(entry);
    if (place == kMaterial)
        return TakeMaterial(entry);
    const int32_t code = Offer(entry, kTalisman);
    if (code == tooFew)
        Tell(InterfaceText(7172).With(u"$itemnum", Items().GetSpecialEnchantKind(entry.item.unique)));
    else if (code != 0)
        Refuse(refusals, code);
}

void FEnchantTalismanDlg::TakeSacrifice(const ItemEntry& entry)
{
    // The same code can have another text here than for the talisman: 16 reads alike in both
    // tables, but 7171 belongs to code 4 there and to any code not listed here.
    static constexpr Refusal refusals[] = { { 2, NotifyText(131) }, { 8, TextMgrText(6900) }, { 11, texts::MadeByHand },
        { 16, InterfaceText(7176) }, { kAnyCode, InterfaceText(7171) } };
    if (!Has(kTarget))
        return Tell(NotifyText(129));
    // The pair is checked as a whole, so there must be a talisman to compare with. Only a code of
    // 0 lays the entry down.
    if (const int32_t code = Items().CheckTalismanPair(Part(kTarget), entry, kTalisman))
        Refuse(refusals, code);
    else
        Put(entry, kSacrifice);
}

void FEnchantTalismanDlg::TakeMaterial(const ItemEntry& entry)
{
    constexpr int32_t wrongItem = 6, tooFew = 9;
    if (!Has(kTarget))
        return Tell(texts::ItemBeforeStones);
    // A material that passes is laid down with the count that the talisman needs, not with the
    // size of the stack. Any code but 0 leaves the place as it was, and only the two named ones
    // bring a text.
    const int32_t code = Items().CheckStrengthenMaterial(Part(kTarget), entry, kTalisman);
    if (code == 0)
        Put(entry, kMaterial, NeededCount());
    else if (code == wrongItem)
        Tell(texts::TakesItem.With(
            u"itemname", ItemName({ Items().GetLinkedItemIfCarried(Part(kTarget).item.unique) })));
    else if (code == tooFew)
        Tell(InterfaceText(7172).With(u"$itemnum", NeededCount()));
}

void FEnchantTalismanDlg::Run()
{
    // Both talismans must have the same grade; the text goes along for the case that they do not.
    StartWithSacrifice(Part(kTarget).item.grade == Part(kSacrifice).item.grade, InterfaceText(7171).Get());
}

void FEnchantTalismanDlg::FinishWork()
{
    // The request is built from the things in their places, so it must be sent before ResetWork.
    Send(GAMEMSG_REQUEST_PERSON_TALISMAN_ENCHANT,
        TalismanEnchantRequest{ Thing(kTarget), Thing(kSacrifice), Thing(kMaterial) });
    ResetWork();
}

void FEnchantTalismanDlg::ShowState()
{
    constexpr int32_t workingText = 7173, idleText = 7174;
    // Needs all three things and no work under way, so a second press cannot start the work again
    // while it runs.
    run->SetEnabled(Has(kTarget) && Has(kSacrifice) && Has(kMaterial) && !IsWorking());
    // The text with the names is made for this statement alone, so its c_str() is used at once and
    // must not be kept in a pointer.
    state->SetText(IsWorking() ? InterfaceText(workingText)
                                     .With(u"itemname1", ItemName(Part(kTarget).item), u"itemname2",
                                         ItemName(Part(kSacrifice).item), u"itemname3", ItemName(Part(kMaterial).item),
                                         u"$itemnum", NeededCount())
                                     .c_str()
                               : InterfaceText(idleText).Get());
}
