// The village smith strengthens things with stones.
#include "core/WindowIds.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

#include <iterator>

static constexpr int32_t kStones = 1; // how the item manager calls this work

// The work runs in stages: TakeItem or Pick fills the places, Start checks them and calls
// StartWork, and the request to the server leaves only in FinishWork. ShowState derives the text
// and both buttons from the places, the refused item and IsWorking().
class CFStrengthenDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId = kStrengthenWindow;

    const DialogLayout& Layout() const override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;

private:
    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void Pick();
    void Start();
    void ShowHelp() { ShowGameHelper(404); }
    int32_t FindStone(const cltItem& item) const;
    std::u16string Describe(int32_t text, const cltItem& item) const;

    CDUIListView *target, *material;
    CDUIColorStatic* state;
    CDUIImageStatic* gaugeBar;
    CDUIButton *pick, *start;
    CDUIStatic* bagPlace;
    // Width of the gauge bar as the layout made it, read once in OnCreate; DrawHookAfter puts it
    // back.
    int32_t fullGauge = 0;
};

// Ties the controls named in the layout file to members and click handlers. Both tables are
// static, so the returned reference stays good after the call.
const DialogLayout& CFStrengthenDlg::Layout() const
{
    using D = CFStrengthenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(1238, u"imagestatic_targetitem", kNoMouse),
        Unnamed<CDUIImageStatic>(1239, u"imagestatic_materialitem", kNoMouse),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(1240, u"imagestatic_npcname", kNoMouse),
        Unnamed<CDUIImageStatic>(1241, u"imagestatic_explain", kNoMouse),
        Unnamed<CDUIImageStatic>(1242, u"imagestatic_subtitle2", kNoMouse),
        Unnamed<CDUIImageStatic>(1243, u"imagestatic_itemtext", kNoMouse),
        Unnamed<CDUIImageStatic>(1245, u"imagestatic_symbol", kNoMouse),
        Unnamed<CDUIStatic>(5, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(1225, u"statictext_subtitle1", kLineLeft),
        Unnamed<CDUIStatic>(1226, u"statictext_explain", InterfaceText(1335)),
        Unnamed<CDUIStatic>(1227, u"statictext_subtitle2", kLineLeft),
        Unnamed<CDUIStatic>(1228, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(1229, u"statictext_text2", kLineCentre),
        Bind<&D::target>(1230, u"listview_targetitem"),
        Bind<&D::material>(1231, u"listview_material"),
        Bind<&D::state>(1232, u"statictext_itemtext"),
        Bind<&D::gaugeBar>(1233, u"imagestatic_parameter", kNoMouse),
        Bind<&D::pick>(1234, u"button_autoinsert", Click<&D::Pick>),
        Bind<&D::start>(1235, u"button_start", Click<&D::Start>),
        Unnamed<CDUIButton>(1236, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::bagPlace>(1237, u"statictext_solinven", kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemStrengthen/DLG_ItemStrengthen.ddf",
        .dialog = u"dialog_itemstrengthen",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::Elsewhere | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFStrengthenDlg, CFStrengthenDlg::kId);

void CFStrengthenDlg::OnCreate()
{
    // Measured before SetUpWork receives the bar, so that this is the untouched width.
    fullGauge = gaugeBar->GetWidth();
    // The null means that this window has no list between target and material.
    SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar);
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex("KIND_VULCANUS"));
    // Asked for only while the answer has not come yet, so opening the window again later sends
    // nothing.
    if (IsInGame() && !Items().GetSpecialStrengthen().IsReceived())
        Send(GAMEMSG_REQUEST_SPECIALSTRENTHEN_INFO, int32_t(0));
    Refresh();
}

// True from rule number 680 upwards: 679 may pass, 680 may not. An item without info counts as
// ruled and is left for Offer to judge.
static bool IsUnruled(const cltItem& item)
{
    constexpr int32_t kFirstUnruled = 680;
    const cltItemInfo* const info = FindItemInfo(item);
    return info && info->GetRuleNumber() >= kFirstUnruled;
}

// Asks for the materials of this item's level and hands FirstMaterial just the part of the array
// that was filled. ShowState takes a result above 0 as a stone found.
int32_t CFStrengthenDlg::FindStone(const cltItem& item) const
{
    int32_t stones[cltItemManagerCommon::kMaxMaterials] = {};
    return FirstMaterial({ stones, size_t(Items().GetLevelMaterialsC(item.unique, std::size(stones), stones)) });
}

// Whatever is not dropped on the material place is treated as a target.
void CFStrengthenDlg::TakeItem(const ItemEntry& entry, Place place)
{
    if (place == kMaterial)
        return OfferMaterial(entry, kStones);

    constexpr int32_t notPermitted = 13;
    // Pairs the codes of Offer with what the player is told; the kAnyCode row stands for codes
    // that have no row of their own.
    static constexpr Refusal refusals[] = { { 2, texts::CannotBeStrengthened }, { 7, texts::StrongestAlready },
        { 11, texts::MadeByHand }, { 12, texts::InTrade }, { notPermitted, NotifyText(3050) },
        { kAnyCode, texts::NothingToStrengthen, kRefusedSound } };
    // Tested before Offer, so such an item neither reaches a place nor changes what refused holds.
    if (IsUnruled(entry.item))
        return Refuse(NotifyText(3667));
    const int32_t code = Offer(entry, kStones);
    if (code == 0)
        return;
    // Remembered so that ShowState can name the stones this item would need. Code 13 stores an
    // empty entry instead, and ShowState then goes by the target place.
    refused = code == notPermitted ? ItemEntry() : entry;
    Refuse(refusals, code);
}

void CFStrengthenDlg::Pick()
{
    // This path does not pass through TakeItem, so it has to leave out unruled items itself. An
    // item counts as taken when Offer returns 0.
    const auto take = [this](const ItemEntry& found) { return !IsUnruled(found.item) && Offer(found, kStones) == 0; };
    if (IsWorking())
        return;
    if (!PickNext(cltItemTypeInfo::Graded, 3, take))
        Refuse(texts::NothingToStrengthen);
    ShowState();
}

void CFStrengthenDlg::Start()
{
    // Both places are checked at the click, because a thing may have left the bag since it was put
    // there.
    if (AreThere({ { kTarget, texts::ItemGone }, { kMaterial, texts::StonesGone } }))
        StartWork();
}

void CFStrengthenDlg::FinishWork()
{
    // Asked again at the end, since a thing can get into a trade while the work runs. Nothing is
    // sent then.
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else
        Send(GAMEMSG_REQUEST_ENCHANT5,
            StrengthenRequest{
                .target = Thing(kTarget), .sacrifice = Thing(kSacrifice), .material = Thing(kMaterial) });
    // Reached on both paths, so the work also ends when nothing was sent. It comes last because
    // the request reads the places.
    ResetWork();
}

// His gauge stays full until the next work begins.
void CFStrengthenDlg::DrawHookAfter(int32_t originX, int32_t originY)
{
    // Read before the base class draws, as the work may end inside that call. Only the change from
    // working to not working fills the bar; in other frames the base class's drawing stands.
    const bool worked = IsWorking();
    ItemWorkDialog::DrawHookAfter(originX, originY);
    if (!worked || IsWorking())
        return;
    gaugeBar->SetWidth(fullGauge);
    gaugeBar->SetVisible(true);
}

// Each text gets the same four values by name, so a text can use those it needs. The stone's name
// comes from FindStone for the same item.
std::u16string CFStrengthenDlg::Describe(int32_t text, const cltItem& item) const
{
    return InterfaceText(text).With(u"itemname1", ItemName(item), u"$rank1", StepOf(item), u"itemname3",
        ItemName({ FindStone(item) }), u"$itemnum", Items().GetGradeStep(&item));
}

void CFStrengthenDlg::ShowState()
{
    // Numbers of interface texts.
    enum
    {
        kWorkingText = 1364,
        kEmptyText = 1365,
        kNeedsText = 1366,
        kReadyText = 1367,
    };
    // With a target but no stones, ready is false: start stays off and the text names the needed
    // stones. With both, start is on and kReadyText shows. During the work both buttons are off.
    const bool ready = Has(kTarget) && Has(kMaterial);
    start->SetEnabled(ready && !IsWorking());
    pick->SetEnabled(!IsWorking());
    // A refused item goes before a target that already lies there, but not during the work, when
    // the text must speak of the item being worked on.
    if (refused.item.unique > 0 && !IsWorking())
    {
        if (FindStone(refused.item) > 0) // else the text stays
            state->SetText(Describe(kNeedsText, refused.item));
    }
    else if (Has(kTarget))
        state->SetText(Describe(IsWorking() ? kWorkingText : ready ? kReadyText : kNeedsText, Part(kTarget).item));
    else
        state->SetText(InterfaceText(kEmptyText).Get());
}
