/*
 * Lets the player pick one of three families and one of its weapons, and turns the pair into a
 * kind for the next dialog. OnCreate finds out which kinds exist; SelectCategory enables a
 * family's weapons and selects the first, and SelectKind fills the texts, the backdrop's figure
 * and the chart. One job number indexes jobs, kinds and kJobKinds alike, so their orders must
 * agree. GoOn hands the kind on to the name dialog, while GoBack drops the choice and returns to
 * the hero selection.
 */
#include "dialogs/login/CFCreateCharKindJobDlg.h"

#include "core/WindowIds.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFCreateCharNameFigureDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/GameConnection.h"
#include "dialogs/login/HeroStage.h"
#include "dialogs/mercenary/KindDetails.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/cltLimitManager.h"
#include "present/NScreenTextureDraw.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

// Jobs are numbered through all families: 0 to 8 are the regular ones, 9 to 11 the second family
// with the whip last, and 12 is the bow.
static constexpr int32_t kRegularJobs = 9, kWhipJob = 11, kBowJob = 12;

const DialogLayout& CFCreateCharKindJobDlg::Layout() const
{
    using D = CFCreateCharKindJobDlg;
    // These fill jobs 9 to 12, so their order must match the last four names in kJobKinds.
    static constexpr const char16_t* special[] = { u"DBLSWD", u"LTNSTF", u"WHIP", u"SUPERHEROBOW" };
    static constexpr const char16_t *numbers[] = { u"1", u"2", u"3" }, *sides[] = { u"L", u"R" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::titleBack>(18233, u"imagestatic_titleBack", kNoMouse),
        Bind<&D::title>(13305, u"statictext_Title"),
        Bind<&D::decorations>(1, u"imagestatic_Deco%s", Each{ sides }, kNoMouse),
        Bind<&D::categories>(13295, u"button_kind%d", From(1), Click<&D::SelectCategory>),
        Unnamed<CDUIStatic>(13302, u"statictext_CharKindName0"),
        Unnamed<CDUIStatic>(13303, u"statictext_CharKindName1"),
        Unnamed<CDUIStatic>(13304, u"statictext_CharKindName2"),
        Unnamed<CDUIImageStatic>(13309, u"imagestatic_jobback%s", Each{ numbers }, kNoMouse),
        Unnamed<CDUIImageStatic>(13306, u"imagestatic_jobtype%s", Each{ numbers }, kNoMouse),
        Bind<&D::jobTypes>(13263, u"statictext_jobtype%d", From(1), kNoMouse),
        Unnamed<CDUIImageStatic>(13285, u"imagestatic_emptybutton%s", Each{ numbers }, kNoMouse),
        Bind<&D::weapons>(13248, u"button_job%d", From(1)),
        Bind<&D::specialWeapons>(13281, u"button_Job_%s", Each{ special }),
        Unnamed<CDUIImageStatic>(18233, u"imagestatic_weaponBack", kNoMouse),
        Bind<&D::weaponPicture>(18233, u"imagestatic_weaponImg", kNoMouse),
        Bind<&D::weaponName>(18233, u"statictext_selectedWeaponName"),
        Bind<&D::weaponTexts>(13312, u"colorstatic_weaponDesc%d", From(1)),
        Bind<&D::attackPicture>(13257, u"imagestatic_attackPattern", kNoMouse),
        Bind<&D::statNames>(13258, u"statictext_stat%d", From(1)),
        Bind<&D::chartMiddle>(111, u"stat_center"),
        Bind<&D::chartEnds>(112, u"stat_%d", From(1)),
        Bind<&D::ok>(13289, u"button_ok", Click<&D::GoOn>),
        Unnamed<CDUIButton>(13290, u"button_cancel", Click<&D::GoBack>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/CreateChar/CreateChar_KindJob.ddf",
        .dialog = u"dialog_selectcharkind",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFCreateCharKindJobDlg, CFCreateCharKindJobDlg::kId);

namespace
{
    // A family owns an unbroken run of jobs, given by its first number and its length.
    struct Category
    {
        int32_t firstJob, jobs;
        int32_t backdrop;
        int32_t limit; // that switches it off; -1: none
    };
    // The second family, for instance, starts at job 9 and has three, so it owns 9, 10 and 11; it
    // uses backdrop 9 and goes off with limit 42.
    constexpr Category kCategories[] = { { 0, kRegularJobs, 10, -1 }, { kRegularJobs, 3, 9, 42 },
        { kBowJob, 1, 11, 43 } };

    // One name for each job, in job order. Moving a name would give its button another kind.
    constexpr const char* kJobKinds[] = { "KIND_HEROMSWD2", "KIND_HEROMSPR2", "KIND_HEROMAXE2", "KIND_HEROMSAW2",
        "KIND_HEROMGUN2", "KIND_HEROMBOW2", "KIND_HEROMCAN2", "KIND_HEROMGTR2", "KIND_HEROMSTF2", "KIND_KESTROFSWD2",
        "KIND_KESTROSTF2", "KIND_KESTROWHIP2", "KIND_SUPERHEROFBOW2" };

    // Opens the backdrop if it is not there yet; Hide asks with GetDialog instead, so that hiding
    // does not bring one up.
    CFNIFBackDlg* Backdrop() { return pclClient->GetOrOpenDialog<CFNIFBackDlg>(); }
}

void CFCreateCharKindJobDlg::OnCreate()
{
    // The two bound arrays are joined into one, so a button's position in jobs is its job number.
    std::copy(std::begin(weapons), std::end(weapons), jobs.begin());
    std::copy(std::begin(specialWeapons), std::end(specialWeapons), jobs.begin() + kRegularJobs);
    for (size_t i = 0; i < kinds.size(); i++)
    {
        // A kind that cannot be found is stored as 0, which keeps its button disabled. The whip
        // must also be marked as available; for the others it is enough that they are found.
        const cltKindInfo* const info = FindKindInfo(KindIndexHash::FindIndex(kJobKinds[i]));
        kinds[i] = info && (int32_t(i) != kWhipJob || info->IsAvailable()) ? info->GetKind() : 0;
    }
    for (size_t i = 0; i < std::size(kCategories); i++)
    {
        const Category& family = kCategories[i];
        const auto own = std::span(kinds).subspan(size_t(family.firstJob), size_t(family.jobs));
        // A family can be picked if its limit does not switch it off and at least one of its
        // weapons has a kind.
        categories[i]->SetEnabled(
            !IsSwitchedOff(family.limit) && std::ranges::any_of(own, [](int32_t one) { return one > 0; }));
    }
    PlaceAtTop({ titleBack, title });
    PlaceInCorners(*decorations[0], *decorations[1]);
    constexpr eTextAlign middle = DT_VCENTER | DT_CENTER, right = DT_VCENTER | DT_RIGHT;
    constexpr eTextAlign formats[] = { middle, DT_VCENTER, DT_VCENTER, middle, right }; // round the chart
    for (size_t i = 0; i < std::size(statNames); i++)
        statNames[i]->SetTextPrintOption(formats[i]);
    weaponName->SetTextEffect(2);
    for (CDUIStatic* const label : jobTypes)
        label->SetTextEffect(2);
    // The markers stay hidden for good, but PlaceChart still reads their positions and colours.
    for (CDUIStatic* const marker : chartEnds)
        marker->SetVisible(false);
    chartMiddle->SetVisible(false);
    PlaceChart();
    StartAnew();
}

void CFCreateCharKindJobDlg::Show()
{
    // Showing a visible dialog again must not throw away the player's choice.
    if (IsVisible())
        return;
    // The backdrop may still carry another dialog's scene and figure, so it is emptied and hidden
    // here; SelectCategory shows it again with the family's own.
    if (CFNIFBackDlg* const backdrop = Backdrop())
    {
        backdrop->DetachBackground();
        backdrop->ClearCharacter();
        backdrop->Hide();
    }
    pclClient->GetScreenTexture().HideAll();
    CDialogInterface::Show();
    SelectCategory(0);
}

void CFCreateCharKindJobDlg::Hide()
{
    if (auto* const backdrop = pclClient->GetDialog<CFNIFBackDlg>())
        backdrop->ClearCharacter();
    CDialogInterface::Hide();
}

bool CFCreateCharKindJobDlg::OnEvent(int32_t event, int32_t, CDUIControl* control)
{
    const bool isClick = event == EVENT_DUI_BUTTON_CLICKED;
    // A press in this dialog while the exit window is open puts that window away, and the press
    // itself still counts.
    if ((isClick || event == EVENT_DUI_IMAGESTATIC_LBUTTONDOWN) && pclClient->GetDialog(kExitWindow))
        pclClient->ToggleExitDialog();
    // The weapon buttons have no click handler in the layout; they are found here by their
    // pointer, and the position gives the job. Other events return false.
    const auto pressed = isClick ? std::ranges::find(jobs, control) : jobs.end();
    if (pressed == jobs.end())
        return false;
    SelectKind(int32_t(pressed - jobs.begin()));
    return true;
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFCreateCharKindJobDlg::StartAnew()
{
    // No family has the number -1, so the next SelectCategory is not taken for a repeat, even for
    // family 0.
    category = -1;
    pclClient->SetKestroHero(false);
    pclClient->SetBowHero(false);
    for (CDUIButton* const button : categories)
        button->SetSelected(false);
    ClearJob();
}

void CFCreateCharKindJobDlg::ClearJob()
{
    job = -1;
    kind = 0;
    weaponName->ClearText();
    weaponTexts[0]->ClearText();
    weaponTexts[1]->ClearText();
    weaponTexts[2]->SetVisible(false); // the layout's own words
    // All weapons go off here, and SelectCategory turns its own back on afterwards.
    for (CDUIButton* const button : jobs)
    {
        button->SetSelected(false);
        button->SetEnabled(false);
    }
    for (CDUIStatic* const name : statNames)
        name->SetVisible(false);
    weaponPicture->SetVisible(false);
    attackPicture->SetVisible(false);
    // Going on stays impossible until SelectKind has accepted a weapon.
    ok->SetEnabled(false);
}

void CFCreateCharKindJobDlg::SelectCategory(int32_t newCategory)
{
    // A repeated click is ignored, so it does not set the weapon back to the family's first one.
    if (newCategory == category || newCategory < 0 || newCategory >= int32_t(std::size(kCategories)))
        return;
    category = newCategory;
    const Category& chosen = kCategories[category];
    SelectButton(categories, category);
    // GoOn reads these two flags back from the client to tell the name dialog which family it is.
    pclClient->SetKestroHero(category == 1);
    pclClient->SetBowHero(category == 2);
    // This must come before the loop below, as it disables every weapon button.
    ClearJob();
    for (int32_t i = 0; i < kJobs; i++)
    {
        // For the second family this is true for jobs 9, 10 and 11. Weapons of other families, and
        // those without a kind, stay disabled.
        const bool offered = i >= chosen.firstJob && i < chosen.firstJob + chosen.jobs;
        jobs[size_t(i)]->SetEnabled(offered && kinds[size_t(i)] > 0);
    }
    // The bow's button disappears for the other families instead of merely being disabled.
    jobs[kBowJob]->SetVisible(category == 2);
    PlaceChart();
    // The backdrop is up before SelectKind places the weapon's figure on it.
    if (CFNIFBackDlg* const backdrop = Backdrop())
    {
        backdrop->Show();
        backdrop->SetBackground(chosen.backdrop);
    }
    // If the first weapon has no kind info, nothing is selected and the OK button stays off until
    // the player picks another.
    SelectKind(chosen.firstJob);
}

void CFCreateCharKindJobDlg::SelectKind(int32_t newJob)
{
    if (newJob == job || newJob < 0 || newJob >= kJobs)
        return;
    // Everything that can refuse the weapon comes before job is changed, so a refusal leaves the
    // earlier choice standing.
    const cltKindInfo* const info = FindKindInfo(kinds[size_t(newJob)]);
    if (!info)
        return;
    // Who wants to handle the saw must have seen the world.
    constexpr int32_t experienced = 100;
    // One playable hero of level 100 is enough, 99 is not, and heroes in keeping do not count.
    const auto own = pclClient->GetCharList().first<kServerCharCount>();
    if (IsOfClass(info, u"CLS_POWERSAW") &&
        std::ranges::none_of(own, [](const CharListEntry& entry) { return entry.level >= experienced; }))
        return Tell(InterfaceText(2641));

    // ShowWeapon below reads both job and kind, so they are set first.
    job = newJob;
    kind = info->GetKind();
    for (size_t i = 0; i < jobs.size(); i++)
        jobs[i]->SetSelected(int32_t(i) == job);
    if (CFNIFBackDlg* const backdrop = Backdrop())
        backdrop->SetCharacter(job);
    ShowWeapon();

    // Each value is shown as a share of its own maximum: 170 against 340 gives 0.5, and 500
    // against 420 is cut to 1 so that the chart does not run past its corner.
    constexpr std::array<float, KindChart::kCorners> max = { 420, 340, 330, 340, 420 };
    const auto values = GetKindStats(*info);
    std::array<float, KindChart::kCorners> shares;
    for (size_t i = 0; i < shares.size(); i++)
        shares[i] = std::clamp(float(values[i]) / max[i], 0.0f, 1.0f);
    chart.SetValues(shares);
    for (CDUIStatic* const name : statNames)
        name->SetVisible(true);
    ok->SetEnabled(true);
}

// A picture's cells lie in rows of six.
static void ShowCell(CDUIImageStatic& picture, int32_t cell)
{
    // The control's own size is the size of a cell. Job 8 lies in column 2 of row 1, so its
    // rectangle starts two widths to the right and one height down.
    constexpr int32_t columns = 6;
    const int32_t left = cell % columns * picture.GetWidth(), top = cell / columns * picture.GetHeight();
    picture.SetTextureRect({ left, top, left + picture.GetWidth(), top + picture.GetHeight() });
    picture.SetVisible(true);
}

void CFCreateCharKindJobDlg::ShowWeapon()
{
    ShowCell(*weaponPicture, job);
    // ShowCell would take column 0 of row 2 for job 12; this replaces it with a rectangle 154 wide
    // and 233 high.
    if (job == kBowJob) // wider than the others
        weaponPicture->SetTextureRect({ 770, 0, 924, 233 });
    ShowCell(*attackPicture, job);

    // SelectKind has just taken kind from a found info, so the pointer is not tested again.
    const cltKindInfo& info = *FindKindInfo(kind);
    const cltAttackTypeInfoManager& types = pclClient->GetAttackTypeInfoManager();
    // Three groups of kinds take their weapon's name from a fixed type; the others use the type
    // stored in their kind info.
    const char16_t* const special = IsSuperHeroBowKind(kind)  ? u"WPNTYPE_SHBOW"
                                    : IsKestroSwordKind(kind) ? u"WPNTYPE_DBLSWD"
                                    : IsKestroStaffKind(kind) ? u"WPNTYPE_LTNSTF"
                                                              : nullptr;
    const char16_t* const name = types.GetWpnTypeName(special ? types.FindWpnTypeIndex(special) : info.GetWeaponType());
    weaponName->SetText(name ? name : u"");
    const auto range = [](TextId text, int32_t min, int32_t max)
    { return Format(u"%s %d - %d", text.Get(), min, max); };
    weaponTexts[0]->SetText(range(InterfaceText(2137), info.GetMinDamage(), info.GetMaxDamage()));
    weaponTexts[1]->SetText(range(InterfaceText(5583), info.GetMinPower(), info.GetMaxPower()));
    weaponTexts[2]->SetVisible(true);
}

// --- The chart: the layout's markers say where it lies ---------------------------------------------------------------

void CFCreateCharKindJobDlg::PlaceChart()
{
    // The marker's normal font colour is the corner's colour, with its alpha replaced by 0x66,
    // about 40 percent: 0xFF3366CC becomes 0x663366CC. A marker without an element gives white.
    const auto cornerAt = [](const CDUIStatic& marker)
    {
        constexpr Color faint = 0x66000000, rgb = 0xFFFFFF;
        const CDUIElement* const element = marker.GetElement(0);
        const Color color = element ? element->fontColor.states[DUI_STATE_NORMAL] : rgb;
        return KindChart::Corner{ { marker.GetX(), marker.GetY() }, (color & rgb) | faint };
    };
    std::array<KindChart::Corner, KindChart::kCorners> ends;
    for (size_t i = 0; i < ends.size(); i++)
        ends[i] = cornerAt(*chartEnds[i]);
    chart.Place(cornerAt(*chartMiddle), ends);
}

void CFCreateCharKindJobDlg::DrawHookAfter(int32_t, int32_t)
{
    // Without a chosen weapon the chart has no values worth drawing.
    if (job < 0)
        return;
    // The frame time is in milliseconds, and Step gets seconds: 20 becomes 0.02.
    chart.Step(float(pclClient->GetFrameTime()) / 1000);
    // The corners were taken from the markers' places in the dialog, so the dialog's own position
    // is added while drawing.
    chart.Draw({ GetX(), GetY() });
}

// --- On and back -----------------------------------------------------------------------------------------------------

void CFCreateCharKindJobDlg::GoOn()
{
    if (!RequireGameConnection())
        return Hide();
    // With no free entry for the hero, or no known kind, the dialog stays open.
    if (!CFSelectCharDlg::ChooseFreeEntry() || !FindKindInfo(kind))
        return;
    Hide();
    if (auto* const figure = pclClient->GetOrOpenDialog<CFCreateCharNameFigureDlg>())
    {
        // The order matters: Show applies the backdrop stored here, and it also resets the sex and
        // the name, so Configure has to follow it.
        figure->SetBackdrop(kCategories[category].backdrop);
        figure->Show();
        figure->Configure(pclClient->IsKestroHero(), pclClient->IsBowHero(), kind);
        figure->SetJumping(jumping);
    }
    CloseDialog();
}

void CFCreateCharKindJobDlg::GoBack()
{
    if (!RequireGameConnection())
        return;
    // This also clears the two family flags in the client, which would otherwise outlast the
    // dialog.
    StartAnew();
    if (auto* const choice = pclClient->GetOrOpenDialog<CFSelectCharDlg>())
    {
        choice->Open(false);
        choice->SetJumpingMode(jumping);
    }
    Hide();
    CloseDialog();
}
