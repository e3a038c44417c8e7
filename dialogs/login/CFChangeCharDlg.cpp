/*
 * Lets the player spend a ticket on another kind of hero, another shape, or both. OpenWith notes
 * the ticket and picks the first page; the bow ticket leads to a bare question instead. What is
 * chosen lives in tribe, job, isMan, kind and figure: it starts as the hero's present state, the
 * choosing methods alter it, and ShowChoices redraws the window from it. Apply looks for a reason
 * to refuse, asks the player, and on his consent sends the wish that MakeChange packed beforehand.
 * The hero himself is not altered here.
 */
#include "dialogs/login/CFChangeCharDlg.h"

#include "dialogs/mercenary/KindDetails.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/CharList.h"
#include "net/records/HeroChange.h"
#include "platform/File.h"
#include "present/ShapePartTables.h"
#include "present/cltItemSlotController.h"
#include "present/cltShapeManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// FindTicket takes an item for a ticket only if its kind is this; the sub-kind then tells which
// ticket it is.
static constexpr int32_t kTicketUse = 54;
// Look, CountLooks and the part names index by this, so its order and the layout's rows must
// change together. The body has no row: Choose sets it by the weapon.
static constexpr int32_t kPartLists[] = { kHair, kHairColours, kHeads }; // as the rows stand

const DialogLayout& CFChangeCharDlg::Layout() const
{
    using D = CFChangeCharDlg;
    static constexpr const char16_t* rows[] = { u"1", u"2", u"3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6075, u"imagestatic_titleleft", kNoMouse),
        Unnamed<CDUIImageStatic>(6076, u"imagestatic_titleright", kNoMouse),
        Unnamed<CDUIImageStatic>(6077, u"imagestatic_adjustbg", kNoMouse),
        Unnamed<CDUIImageStatic>(6078, u"imagestatic_topleft%s", Each{ rows }, kNoMouse),
        Unnamed<CDUIImageStatic>(6082, u"imagestatic_topright%s", Each{ rows }, kNoMouse),
        Unnamed<CDUIImageStatic>(6086, u"imagestatic_bottomleft%s", Each{ rows }, kNoMouse),
        Unnamed<CDUIImageStatic>(6090, u"imagestatic_bottomright%s", Each{ rows }, kNoMouse),
        Unnamed<CDUIStatic>(6072, u"statictext_title"),
        Bind<&D::genderTitle>(6073, u"statictext_gendertitle", kLineLeft),
        Bind<&D::shapeTitle>(6074, u"statictext_shapetitle", kLineLeft),
        Bind<&D::tabs>(6094, u"button_tabmode%d", From(1), Click<&D::RefuseTab>),
        Bind<&D::turnAndZoom>(6098, u"button_charadjust%d", From(1)),
        Bind<&D::jobs>(6103, u"button_weapon%d", From(1), kHidden, Click<&D::ChooseJob>),
        Bind<&D::specialJobs>(6112, u"button_kestro_weapon%d", From(1), kHidden, Click<&D::ChooseSpecialJob>),
        Bind<&D::statNames>(6116, u"statictext_state%d", From(1), DT_RIGHT | DT_VCENTER | DT_SINGLELINE),
        Bind<&D::gauges>(6122, u"imagestatic_gage%d", From(1), kNoMouse),
        Bind<&D::former>(6128, u"button_charpartleft%d", From(1), kHidden, Click<&D::ShowFormerPart>),
        Bind<&D::next>(6133, u"button_charpartright%d", From(1), kHidden, Click<&D::ShowNextPart>),
        Bind<&D::partTitles>(6138, u"statictext_parttitle%d", From(1)),
        Bind<&D::partNames>(6143, u"statictext_charpart%d", From(1), kLineCentre),
        Bind<&D::jobTitle>(6148, u"statictext_jobtitle", NpcText(852)),
        Bind<&D::jobText>(6149, u"statictext_jobexplain"),
        Bind<&D::shapeNote>(6150, u"statictext_shapetitleinfo", NpcText(876)),
        Bind<&D::tribeNote>(6151, u"colorstatic_tribetitleinfo"),
        Bind<&D::tribeText>(6152, u"statictext_tribetitle"),
        Bind<&D::tribeBack>(6153, u"imagestatic_tribeback", kNoMouse),
        Bind<&D::tribeChoice>(6154, u"statictext_tribeselecttitle"),
        Bind<&D::tribeExplanation>(6155, u"colorstatic_tribeselectexplain"),
        Bind<&D::man>(6156, u"button_male", kHidden, Click<&D::ChooseMan>),
        Bind<&D::woman>(6157, u"button_female", kHidden, Click<&D::ChooseWoman>),
        Unnamed<CDUIButton>(6158, u"button_changechar", Click<&D::Apply>),
        Bind<&D::tribes>(6160, u"button_selecttribe%d", From(1), Click<&D::ChooseTribe>),
        Bind<&D::back>(6163, u"button_prev", Click<&D::ShowFormerPage>),
        Bind<&D::on>(6164, u"button_next", Click<&D::ShowNextPage>),
        Unnamed<CDUIButton>(6159, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    // It starts hidden because OpenWith decides: the bow ticket asks its question without showing
    // this window.
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ChangeChar/DLG_ChangeChar.ddf",
        .dialog = u"dialog_ChangeChar",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::Elsewhere,
        .beside = Beside::Nobody,
    };
    return layout;
}
REGISTER_DIALOG(CFChangeCharDlg, 482);

// --- Kinds -----------------------------------------------------------------------------------------------------------

static const cltKindInfo* FindOwnKind()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    return person ? FindKindInfo(person->GetMaster().GetKind()) : nullptr;
}

// He keeps the tier that he has reached: 2 to 4.
static int32_t GetTier()
{
    // Grade 5 gives tier 3 and grades 6 to 9 give tier 4. Whatever else comes, a missing kind or a
    // grade of 10 included, falls back to 2, so a kind name can still be built from it.
    constexpr int32_t third = 5, fourth = 6, last = 9;
    const cltKindInfo* const own = FindOwnKind();
    const int32_t grade = own ? own->GetGradeInfo().grade : 0;
    return grade == third ? 3 : grade >= fourth && grade <= last ? 4 : 2;
}

// A kind's man and woman are numbered a fixed step apart.
static int32_t FindHeroKind(bool isSpecial, int32_t job, bool isMan)
{
    // A job is an index into these, in the order of the buttons: regular job 3 in tier 2 gives
    // KIND_HEROMGUN2, special job 1 gives KIND_KESTROSTF2.
    static constexpr const char16_t* regular[] = { u"SWD", u"SPR", u"AXE", u"GUN", u"BOW", u"CAN", u"STF", u"GTR",
        u"SAW" };
    static constexpr const char16_t* special[] = { u"FSWD", u"STF", u"WHIP" };
    // The regular names stand for the man, and his woman is 10 further on. The special names stand
    // for the woman, and only the first has a man, 13 before her.
    constexpr int32_t toWoman = 10, toSwordsman = 13;
    const int32_t found = KindIndexHash::FindIndex((isSpecial ? Format(u"KIND_KESTRO%s%d", special[job], GetTier())
                                                              : Format(u"KIND_HEROM%s%d", regular[job], GetTier()))
                                                       .c_str());
    // A failed lookup goes back as it is: with 10 added it would pass for a real kind.
    if (found < 1)
        return found; // not in this edition
    // Special jobs 1 and 2 ignore isMan and give the same kind for both.
    return isSpecial ? found - (job == 0 && isMan ? toSwordsman : 0) : found + (isMan ? 0 : toWoman);
}

// --- Opening ---------------------------------------------------------------------------------------------------------

void CFChangeCharDlg::OnCreate()
{
    // OnDestroy takes this back, so the two calls must stay paired.
    ShowDressingRoom(true);
    TakeOwnLooks();
}

void CFChangeCharDlg::OnDestroy()
{
    stage.Clear();
    ShowDressingRoom(false);
    // Lets go of what BecomeArcher concealed; after an ordinary opening it is empty already.
    inTheWay = {};
}

void CFChangeCharDlg::TakeOwnLooks()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltShapeManager& shapes = pclClient->GetShapeManager();
    if (!person)
        return;
    kind = person->GetMaster().GetKind();
    // The kind is not taken apart into job and sex; each combination is built at the hero's own
    // tier and compared with it. If none fits, tribe, job and isMan stay as they were.
    for (const bool man : { true, false })
    {
        for (int32_t i = 0; i < int32_t(std::size(jobs)); i++)
            if (FindHeroKind(false, i, man) == kind)
                tribe = kRegular, job = i, isMan = man;
        // Special jobs 1 and 2 match in both rounds, as they have no man; the test on i keeps
        // isMan false each time.
        for (int32_t i = 0; i < int32_t(std::size(specialJobs)); i++)
            if (FindHeroKind(true, i, man) == kind)
                tribe = kSpecial, job = i, isMan = man && i == 0;
    }
    prefersMan = isMan;
    // The figure holds places in the part tables, not shape numbers. A shape whose place comes
    // back negative counts as place 0.
    const auto placeOf = [&](ShapePartList list)
    { return std::max(shapes.GetPartTables().FindSlot(list, person->GetLookValues().shapes[list]), 0); };
    figure = { placeOf(kHeads), placeOf(kHair), placeOf(kHairColours), placeOf(kSkins) };
}

void CFChangeCharDlg::OpenWith(int32_t newTicket, int32_t newTicketItem)
{
    ticket = newTicket;
    ticketItem = newTicketItem;
    // Must come before Show, for this ticket has no page to offer.
    if (ticket == kBowTicket)
        return BecomeArcher();
    Show();
    // Job 2 is the whip. On a first opening page is still -1, so ShowChoices inside Choose returns
    // at once and ShowPage below does the drawing.
    if (ticket == kWhipTicket)
        Choose(kSpecial, 2, false);
    // The tribe and whip tickets both begin at the tribe page and can walk on from there; the
    // other two stay on their single page.
    ShowPage(ticket == kJobTicket ? kJobPage : ticket == kShapeTicket ? kShapePage : kTribePage);
}

// The tabs merely mark the present page. Clicking one gives a notice, since pages change through
// the back and on buttons.
void CFChangeCharDlg::RefuseTab() { Tell(NotifyText(2105)); }

void CFChangeCharDlg::ShowPage(int32_t newPage)
{
    const bool changesAll = ticket == kTribeTicket || ticket == kWhipTicket;
    // ShowFormerPage and ShowNextPage pass page - 1 and page + 1 unchecked; the clamp holds them
    // between 0 and 2.
    page = std::clamp<int32_t>(newPage, kTribePage, kShapePage);
    SelectButton(tabs, page);
    back->SetVisible(changesAll);
    on->SetVisible(changesAll);
    back->SetEnabled(page > kTribePage);
    on->SetEnabled(page < kShapePage);
    // Two helpers for one task: the list takes controls of mixed types, the other takes a whole
    // array of one type.
    const auto show = [&](Page ofPage, std::initializer_list<CDUIControl*> controls)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(page == ofPage);
    };
    const auto showAll = [&](Page ofPage, const auto& controls)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(page == ofPage);
    };
    show(kTribePage, { tribeNote, tribeText, tribeBack, tribeChoice, tribeExplanation });
    showAll(kTribePage, tribes);
    show(kJobPage, { jobTitle, jobText });
    show(kShapePage, { shapeNote, shapeTitle, genderTitle, man, woman });
    showAll(kShapePage, former);
    showAll(kShapePage, next);
    showAll(kShapePage, partTitles);
    showAll(kShapePage, partNames);
    // Must come last, for it reads page. It also settles what hangs on the tribe as well as the
    // page, such as the two sets of job buttons.
    ShowChoices();
}

// --- Choosing --------------------------------------------------------------------------------------------------------

void CFChangeCharDlg::ChooseTribe(int32_t newTribe)
{
    // The whip belongs to the special tribe, so its ticket cannot lead to the regular one.
    if (newTribe == kRegular && ticket == kWhipTicket)
        return Tell(NotifyText(3154));
    if (newTribe != tribe) // the special ones are women until he says otherwise
        Choose(newTribe, 0, newTribe == kRegular && prefersMan);
}

void CFChangeCharDlg::ChooseSpecialJob(int32_t newJob)
{
    // A click on the job already chosen is ignored; otherwise it would turn a man of job 0 into a
    // woman.
    if (newJob != job)
        Choose(kSpecial, newJob, false);
}

void CFChangeCharDlg::ChooseSex(bool toMan)
{
    if (toMan != isMan)
        Choose(tribe, job, toMan);
    // Choose may have given up or found no man for this job. The preference is taken over only if
    // isMan now agrees, and ChooseJob and ChooseTribe use it later for the regular tribe.
    if (toMan == isMan)
        prefersMan = toMan;
}

void CFChangeCharDlg::Choose(int32_t newTribe, int32_t newJob, bool asMan)
{
    constexpr int32_t withWhip = 3, withBow = 4;
    const int32_t chosen = FindHeroKind(newTribe == kSpecial, newJob, asMan);
    const cltKindInfo* const info = FindKindInfo(chosen);
    // Nothing has been assigned yet, so an unknown or unavailable kind leaves the former choice
    // whole.
    if (!info || !info->IsAvailable())
        return;
    tribe = newTribe;
    job = newJob;
    isMan = asMan && HasMen(tribe, job);
    // Must be set before the looks are limited below, since CountLooks counts those of this kind.
    kind = chosen;
    const WeaponType weapon = info->GetWeaponType();
    // Whip and bow force a body of their own, 3 and 4. Leaving them puts the body back to 0, while
    // others stay: body 2 survives a change from sword to gun, but sword, whip and sword again
    // ends at 0.
    figure.body = weapon == WeaponType::Whip                          ? withWhip
                  : weapon == WeaponType::HeroBow                     ? withBow
                  : figure.body == withWhip || figure.body == withBow ? 0
                                                                      : figure.body;
    // The new kind may have fewer looks than the last. With five of them, place 7 becomes 4, the
    // last one.
    for (int32_t part = 0; part < kParts; part++)
        Look(part) = std::min(Look(part), CountLooks(part) - 1);
    pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
    ShowChoices();
}

// Returns a reference into figure, so that Choose and ChangePart can write through it. Any row
// that is neither hair nor hair colour means the face.
int32_t& CFChangeCharDlg::Look(int32_t part)
{
    return kPartLists[part] == kHair ? figure.hair : kPartLists[part] == kHairColours ? figure.colour : figure.face;
}

int32_t CFChangeCharDlg::CountLooks(int32_t part) const { return CountHeroLooks(kPartLists[part], kind); }

void CFChangeCharDlg::ChangePart(int32_t part, int32_t step)
{
    const int32_t count = CountLooks(part);
    // Walks round in both directions. Adding count keeps the remainder from going negative: of six
    // looks, a step of -1 from 0 gives 5, and a step of 1 from 5 gives 0. The count must be above
    // 0, as it divides.
    Look(part) = (Look(part) + step + count) % count;
    ShowChoices();
}

void CFChangeCharDlg::ShowChoices()
{
    // Before the first ShowPage there is no page to draw for; ShowPage comes back here itself.
    if (page < 0)
        return;
    for (int32_t i = 0; i < int32_t(std::size(jobs)); i++)
    {
        jobs[i]->SetVisible(page == kJobPage && tribe == kRegular);
        // Both sets of buttons are marked by the same job number. That does no harm, as only the
        // set of the chosen tribe can be seen.
        jobs[i]->SetSelected(i == job);
    }
    for (int32_t i = 0; i < int32_t(std::size(specialJobs)); i++)
    {
        specialJobs[i]->SetVisible(page == kJobPage && tribe == kSpecial);
        specialJobs[i]->SetSelected(i == job);
        // With the whip ticket the other special jobs cannot be clicked.
        specialJobs[i]->SetEnabled(ticket != kWhipTicket || i == job);
    }
    SelectButton(tribes, tribe);
    man->SetSelected(isMan);
    woman->SetSelected(!isMan);
    man->SetEnabled(HasMen(tribe, job));
    const char16_t* const weapon = pclClient->GetAttackTypeInfoManager().GetKindWpnTypeName(kind);
    const char16_t* const words = pclLogic->GetKindInfoSet().GetUniqueExplain(kind);
    // Either text may be null, and an empty one takes its place, for Format needs a real string.
    jobText->SetText(Format(u"%s\r\n%s", weapon ? weapon : u"", words ? words : u""));
    for (int32_t part = 0; part < kParts; part++)
    {
        const ShapePartEntry* const entry =
            pclClient->GetShapeManager().GetPartTables().GetEntry(kPartLists[part], Look(part));
        partNames[part]->SetText(entry ? entry->name : u"");
    }
    ShowWeapons();
    ShowGauges();
    stage.Show(kind, figure.MakeAppearance(kind));
}

// Side by side; the chosen one has a larger picture. An edition without these keeps the layout's places.
void CFChangeCharDlg::ShowWeapons()
{
    struct Sheet // two rows of looks in each file
    {
        const char16_t* file;
        int32_t width, height, buttonWidth;
    };
    // The texture rectangle is wider than the button: 512 against 134 for the large picture, 216
    // against 54 for the small.
    constexpr Sheet large{ u"DUI/Image/MakeChar_128X236_WeaponBig%d.tga", 512, 236, 134 },
        small{ u"DUI/Image/MakeChar_54X246_WeaponSmall%d.tga", 216, 246, 54 };
    constexpr int32_t gap = 2, specialWidth = 166;
    const auto fileOf = [](const Sheet& sheet, int32_t weapon)
    { return LanguagePath(Format(sheet.file, weapon / 2 + 1).c_str()); };
    // The first small file answers for the whole set; the others are not looked for.
    if (!platform::FileExists(fileOf(small, 0)))
        return;
    int32_t x = jobs[0]->GetX();
    for (int32_t i = 0; i < int32_t(std::size(jobs)); i++)
    {
        const Sheet& sheet = i == job ? large : small;
        // Even jobs use the upper row of a file, odd ones the lower. Job 3 unchosen: file 3 / 2 +
        // 1 = 2, rows 246 to 492.
        const int32_t top = i % 2 * sheet.height;
        jobs[i]->SetTexture(fileOf(sheet, i).c_str());
        jobs[i]->SetTextureRect({ 0, top, sheet.width, top + sheet.height });
        jobs[i]->SetWidth(sheet.buttonWidth);
        jobs[i]->SetLocation(x, jobs[i]->GetY());
        // The places follow from the widths before them, so the row shifts with each choice. With
        // job 1 chosen, job 1 stands 56 to the right of job 0 and job 2 stands 192 to the right of
        // it.
        x += sheet.buttonWidth + gap;
    }
    for (int32_t i = 0; i < int32_t(std::size(specialJobs)); i++)
    {
        const Rect looks = specialJobs[i]->GetTextureRect();
        // The special jobs lie below one another in one texture, so just the height moves: job 2
        // takes 492 to 738. Left and right stay as the layout gave them.
        specialJobs[i]->SetTextureRect({ looks.left, i * small.height, looks.right, (i + 1) * small.height });
        specialJobs[i]->SetWidth(specialWidth);
    }
}

void CFChangeCharDlg::ShowGauges()
{
    constexpr int32_t full = 131, half = 66;
    const cltKindInfo* const info = FindKindInfo(kind);
    // An unknown kind counts as six zeros, which hides every gauge. Six values come back, but the
    // window shows the first five.
    const auto values = info ? GetKindStats(*info) : std::array<int32_t, 6>();
    for (int32_t stat = 0; stat < kStats; stat++)
    {
        // Values count in thousandths of a full gauge, and the bar is drawn at double length up to
        // that limit. 300 gives a share of 39 and a width of 78; 503 gives 65 and 130; from 504 on
        // the share is 66 and the bar is full. A negative value gives 0.
        const int32_t share = values[size_t(stat)] * full / 1000;
        const int32_t width = share >= half ? full : std::max(2 * share, 0);
        gauges[stat]->SetWidth(width);
        gauges[stat]->SetVisible(page == kJobPage && width > 0);
        statNames[stat]->SetVisible(page == kJobPage && width > 0);
    }
}

// The figure turns and comes nearer as long as the buttons are held.
void CFChangeCharDlg::Action()
{
    constexpr float turnSpeed = 120; // degrees a second
    if (!IsVisible())
        return;
    // The names follow the order of the four layout buttons, button_charadjust1 to 4.
    const auto& [left, right, closer, away] = turnAndZoom;
    const float seconds = float(pclClient->GetFrameTime()) / 1000;
    // Scaled by the frame's time, so the speed does not hang on the frame rate: 16 ms turn the
    // figure by 1.92 degrees. Holding both buttons cancels out.
    stage.Turn(turnSpeed * seconds * float(right->IsBeingPressed() - left->IsBeingPressed()));
    // Unlike Turn, this gets a bare direction of -1, 0 or 1, without the time.
    stage.Approach(float(closer->IsBeingPressed() - away->IsBeingPressed()));
    closer->SetEnabled(!stage.IsNearest());
    away->SetEnabled(!stage.IsFarthest());
}

// --- The change ------------------------------------------------------------------------------------------------------

// Nowhere: the player has none.
ItemLocation CFChangeCharDlg::FindTicket() const
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltPItemInfo* const items = person ? person->GetMaster().GetItemInfo() : nullptr;
    // Starts behind the worn slots, so only carried things count. Without a person or items the
    // loop does not run and the place returned is not valid.
    for (int32_t slot = cltPItemInfo::kWornSlots; items && slot < items->GetCount(); slot++)
    {
        const cltItemInfo* const info = FindItemInfo(*items->GetRecord(slot));
        // A tribe ticket is also satisfied by a whip ticket, but not the other way round. The
        // first slot that fits wins.
        if (info && info->GetKind() == kTicketUse &&
            (info->GetSubKind() == ticket || (ticket == kTribeTicket && info->GetSubKind() == kWhipTicket)))
            return ItemLocation::Make(ItemLocation::Carried, 0, int16_t(slot), 0);
    }
    return {};
}

TextId CFChangeCharDlg::FindRefusal() const
{
    constexpr int32_t experienced = 100; // as for a new hero with that weapon
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltCharClient* const self = FindOwnChar();
    const ItemLocation place = FindTicket();
    // This has to be the first test: the next one needs a place, and a valid place also proves
    // that person is not null, which the shape test below relies on.
    if (!place.valid)
        return NotifyText(ticket == kShapeTicket ? 882 : 879);
    if (IsItemHeld(place))
        return texts::InTrade;
    // The null test leads, for the rest of this line and the level test below use self.
    if (!self || self->IsInBattle() || self->IsInRestrictedState() || self->GetShopOpen())
        return NotifyText(880);
    // A job ticket makes a saw bearer only from level 100 on; at 99 it is refused.
    if (ticket == kJobTicket && IsOfClass(FindKindInfo(kind), u"CLS_POWERSAW") && self->GetLevel() < experienced)
        return NotifyText(1942);
    // A shape ticket would be wasted on the looks he already has. With another kind, as after a
    // change of sex, there is no need to compare.
    if (ticket == kShapeTicket && person->GetMaster().GetKind() == kind)
    {
        CharListEntry before{}, after{};
        const cltPersonInfo::Looks& looks = person->GetLookValues();
        figure.WriteTo(after);
        // Packs two shapes as the figure fields do: low 5 and high 2 give 2 * 65536 + 5 = 131077.
        // Without the casts to uint16_t a negative low half would spill into the high one.
        const auto join = [](int16_t low, int16_t high)
        { return int32_t(uint16_t(low) | uint32_t(uint16_t(high)) << 16); };
        before.figure1 = join(looks.shapes[kHeads], looks.shapes[kHair]);
        before.figure2 = join(looks.shapes[kHairColours], looks.shapes[kSkins]);
        if (before.figure1 == after.figure1 && before.figure2 == after.figure2)
            return NotifyText(881);
    }
    return {};
}

void CFChangeCharDlg::Apply()
{
    constexpr int16_t agreed = 40;
    const cltKindInfo* const own = FindOwnKind();
    // A job ticket that would leave the kind as it is, or lead to one that is no hero's, ends here
    // without a word.
    if (!own || (ticket == kJobTicket && (own->GetKind() == kind || !IsHeroKindIndex(kind))))
        return;
    if (const TextId refusal = FindRefusal(); !refusal.IsNone())
        return Tell(refusal);
    const auto weaponOf = [&](int32_t ofKind)
    {
        const char16_t* const name = pclClient->GetAttackTypeInfoManager().GetKindWpnTypeName(ofKind);
        return name ? name : u"";
    };
    // The wish is packed now, before the question, so what is sent is what stood chosen when the
    // player was asked.
    const auto change = [this, send = MakeChange()]
    {
        send();
        CloseDialog();
    };
    // Declining closes the window as well, not just the question.
    const auto stay = [this] { CloseDialog(); };
    pclClient->QueueEffectSound(agreed);
    if (ticket == kJobTicket)
        Ask(MessageBoxText(659), MessageBoxText(660).WithValues(weaponOf(own->GetKind()), weaponOf(kind)).c_str(),
            change, stay);
    else
        Ask(MessageBoxText(ticket == kShapeTicket ? 661 : 1144), MessageBoxText(662), change, stay);
}

std::function<void()> CFChangeCharDlg::MakeChange() const
{
    CharListEntry entry{};
    figure.WriteTo(entry);
    const HeroShapeWish shape{ kind, entry.figure1, entry.figure2, entry.figure3 };
    // The lambdas hold copies and not the dialog, so later changes to its members cannot reach
    // them. A job ticket sends the bare kind, a shape ticket the kind with its figure, and the
    // others add the ticket's item.
    if (ticket == kJobTicket)
        return [kind = kind] { Send(GAMEMSG_REQUEST_CHANGEKIND, kind); };
    if (ticket == kShapeTicket)
        return [shape] { Send(shape); };
    return [change = HeroTribeWish{ shape, ticketItem }] { Send(change); };
}

// One ticket has but one use, and a look of its own.
void CFChangeCharDlg::BecomeArcher()
{
    kind = KindIndexHash::FindIndex(Format(u"KIND_SUPERHEROFBOW%d", GetTier()).c_str());
    // There is no page to choose looks on, so the new kind's default figure is sent.
    figure = HeroFigure::DefaultFor(kind);
    const auto close = [this] { CloseDialog(); };
    if (!FindKindInfo(kind))
        return close();
    // Held in a member because it must outlast this method while the question stands open;
    // OnDestroy lets it go.
    inTheWay = pclClient->GetDUIManager().ConcealAllBut(GetDialogId(), true);
    Ask(
        MessageBoxText(1525), MessageBoxText(1526),
        [this, send = MakeChange()]
        {
            // Apply is not on this path, so the refusal is looked for here, once the player has
            // agreed. The window closes whichever way it goes.
            if (const TextId refusal = FindRefusal(); refusal.IsNone())
                send();
            else
                Tell(refusal);
            CloseDialog();
        },
        close);
}
