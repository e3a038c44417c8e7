// The steward's greeting when the owner comes home.
#include "core/DueTime.h"
#include "core/Format.h"
#include "core/Random.h"
#include "core/WindowIds.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/HouseNecessities.h"
#include "game/item/cltItemManagerCommon.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

namespace
{
    // Greets for five seconds with the butler's figure, his name and a line about one thing the
    // house lacks. Show prepares everything and sets the end time; Action only watches for the
    // moment to close.
    class CFHouseStewardStartDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Action() override;
        // Clears the figure's view along with the dialog.
        void OnDestroy() override { view.Clear(); }

    private:
        CDUIImageStatic *back, *figure;
        CDUIStatic* name;
        CDUIColorStatic* text;
        CharacterView view{ *this };
        // Set anew by each Show, so a repeated greeting gets its full time.
        DueTime end;
    };
}

// With actionMs at 100, the greeting gives way soon after another talk begins.
const DialogLayout& CFHouseStewardStartDlg::Layout() const
{
    using D = CFHouseStewardStartDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(11671, u"imagestatic_textbg", kNoMouse),
        Bind<&D::figure>(11672, u"imagestatic_charview", kNoMouse),
        Bind<&D::name>(11673, u"statictext_name", kNoMouse),
        Bind<&D::text>(11674, u"colorstatic_text", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardStartDlg.ddf",
        .dialog = u"dialog_StewardStart",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardStartDlg, kHouseStewardStartWindow);

void CFHouseStewardStartDlg::Show()
{
    constexpr uint32_t kStays = 5000;
    constexpr int32_t kHousingTalk = 28, kLacks = 5056, kAllThere = 5059;
    constexpr char16_t kMark = 0x43D; // before some of the names
    const int32_t butler = KindIndexHash::FindIndex(u"KIND_BUTLER");
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    name->SetText(Format(u"%s %s", texts::Steward.Get(), texts::StewardsName.Get()));
    // Centres each part across the screen and keeps its height: a part 300 wide on a screen of
    // 1024 goes to 362.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ back, name, text })
        part->SetLocation((pclClient->GetScreenWidth() - part->GetWidth()) / 2, part->GetY());
    // One of the missing necessities is picked at random, so the greeting may differ from one
    // visit to the next. With none missing, the zeroed buffer stays an empty string.
    const std::vector<HouseNecessity> missing = FindMissingNecessities();
    char16_t what[64] = {};
    if (!missing.empty())
        pclLogic->GetItemManager().GetSubtypeName(missing[size_t(RandomBelow(int32_t(missing.size())))].kind, what);
    // The comparison gives 1 or 0, so substr skips the first character only when it is the mark.
    const std::u16string_view thing = std::u16string_view(what).substr(what[0] == kMark);
    // An empty name also leads to the text that all is there. Otherwise the name goes in twice,
    // because the sentence has two places for it.
    text->SetText(thing.empty() ? std::u16string(TextId{ .table = kHousingTalk, .id = kAllThere }.Get())
                                : TextId{ .table = kHousingTalk, .id = kLacks }.With(
                                      u"itemtype1", std::u16string(thing), u"itemtype2", std::u16string(thing)));
    CDialogInterface::Show();
    const cltCharAppearance plain;
    // The figure wears a default appearance, since the butler here is only a kind and no character
    // in the house.
    view.Show(*figure, butler, &plain, kShowAll, 0);
    constexpr int32_t kWelcomes = 3;
    view.Play(kWelcomes);
    // An unknown kind means no sound; the greeting goes on without it.
    if (const cltKindInfo* const kind = FindKindInfo(butler))
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
    end = { pclClient->GetClock(), kStays };
}

void CFHouseStewardStartDlg::Action()
{
    // Closes after the five seconds, or earlier as soon as there is a talk target.
    if (IsVisible() && (end.HasCome(pclClient->GetClock()) || pclClient->GetTalkTarget())) // or somebody else speaks
        CloseDialog();
}
