/*
 * Runs the cube window from opening to result. AutoSearch asks the server for a thing to turn, and
 * its answer fills the middle and the eight sections; Turn sends that thing off. StartLight then
 * starts a light that Action moves on until it rests on the result, TakeResult reports it to the
 * server, and OnResultAnswer shows what came of it. While the light runs or the turn button's
 * pause is on, the window is busy: it takes no search answer, and neither Leave nor OpenWith
 * closes it.
 */
#include "dialogs/item/CFCubeDlg.h"

#include "base/ReadTable.h"
#include "core/Random.h"
#include "dialogs/item/CFCubeItemDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameRequest.h"
#include "net/records/Cube.h"
#include "platform/File.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/RequestPause.h"

#include <algorithm>
#include <cstring>
#include <utility>

// The search walks these bag slots, both ends included. The present one is kept in found.slot.
static constexpr int32_t kFirstSlot = 15, kLastSlot = 104;

const DialogLayout& CFCubeDlg::Layout() const
{
    using D = CFCubeDlg;
    static constexpr const char16_t* sides[] = { u"leftDecoration", u"rightdecotarion" };
    // From(1) numbers the controls of an array from 1, so lights[0] is imagestatic_section1 and
    // sections[0] is listview_section1. A light and the thing it shines on thus share one index,
    // which Action relies on.
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(13484, u"imagestatic_bg%d", From(1), kNoMouse),
        Bind<&D::decorations>(13510, u"imagestatic_%s", Each{ sides }, kNoMouse | kHidden),
        Bind<&D::title>(13486, u"colorstatic_title", kNoMouse),
        Bind<&D::explanation>(13487, u"colorstatic_explain"),
        Bind<&D::subtitle>(13488, u"colorstatic_subtitle"),
        Bind<&D::leave>(13489, u"button_close", Click<&D::Leave>),
        Bind<&D::help>(13490, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::search>(13491, u"button_autosearch", Click<&D::AutoSearch>),
        Bind<&D::turn>(13492, u"button_synthesis", kDisabled, Click<&D::Turn>),
        Bind<&D::lights>(13493, u"imagestatic_section%d", From(1), kNoMouse | kHidden),
        Bind<&D::sections>(13501, u"listview_section%d", From(1)),
        Bind<&D::middle>(13509, u"listview_center"),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CubeDlg/DLG_Cube.ddf",
        .dialog = u"dialog_cube",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 10,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFCubeDlg, CFCubeDlg::kId);

void CFCubeDlg::OnCreate()
{
    effects.SetOwner(this);
    // One before the first slot, because AutoSearch adds one before it asks: the first search is
    // for slot 15.
    found.slot = kFirstSlot - 1;
    LoadLooks();
}

// Another place may end the window while the light runs: what he has turned is his.
void CFCubeDlg::OnDestroy()
{
    // The flag is cleared as it is read, and the result is asked for before the base class takes
    // the window down.
    if (std::exchange(isLit, false))
        TakeResult();
    CDialogInterface::OnDestroy();
}

void CFCubeDlg::LoadLooks()
{
    constexpr auto path = u"LANG\\ALL\\CubeData.ndt";
    int32_t unique, text;
    std::u16string file;
    // The order of the rows in Main is the effect number: ShowEffect uses 0 to 7 for the section
    // the light rests on and 8 for the whole window.
    ReadSection(
        path, nullptr, u"Main", [&] { effectFiles.push_back(file); }, file);
    const std::pair<const char16_t*, ByCube*> texts[] = { { u"GuideText", &guides }, { u"TitleText", &titles },
        { u"SubTitleText", &subtitles }, { u"Button1", &searchTexts }, { u"Button2", &turnTexts },
        { u"ItemTitle", &resultTitles } };
    // Each list is keyed by the cube's unique number, so a later row for the same cube replaces
    // the earlier one.
    for (const auto& [section, list] : texts)
        ReadSection(
            path, nullptr, section, [&] { (*list)[unique] = text; }, unique, text);
    const std::pair<const char16_t*, Pictures*> pictures[] = { { u"BG1", &backPictures[0] },
        { u"BG2", &backPictures[1] }, { u"Section", &sectionPictures } };
    for (const auto& [section, list] : pictures)
        ReadSection(
            path, nullptr, section, [&] { (*list)[unique] = file; }, unique, file);
}

void CFCubeDlg::OpenWith(const ItemEntry& cube, Mode mode)
{
    // A busy window is left as it is. Otherwise the old one is closed first, so that the new cube
    // starts with empty sections and a search from the first slot.
    const auto* const open = pclClient->GetDialog<CFCubeDlg>();
    if (open && open->IsBusy())
        return;
    Send(GAMEMSG_REQUEST_CUBESYSTEM_INITIALIZE, uint8_t(0));
    pclClient->CloseDialog(kId);
    if (auto* const dialog = pclClient->GetOrOpenDialog<CFCubeDlg>())
        dialog->SetCube(cube, mode);
}

void CFCubeDlg::SetCube(const ItemEntry& newCube, Mode newMode)
{
    cube = newCube;
    // A carried cube is held as a picked item. For the home tree it stays empty, and AutoSearch
    // sends the entry as it was given.
    carriedCube = newMode == kCarriedCube ? PickedItem(cube).Take(1) : PickedItem();
    mode = newMode;
    const int32_t unique = cube.item.unique;
    // A cube without a row in the list keeps the words the control already has; paint does the
    // same for pictures.
    const auto set = [&](auto& control, const ByCube& texts)
    {
        if (const auto entry = texts.find(unique); entry != texts.end())
            control.SetText(InterfaceText(entry->second).Get());
    };
    const auto paint = [&](CDUIImageStatic& control, const Pictures& pictures)
    {
        if (const auto entry = pictures.find(unique); entry != pictures.end())
            control.SetTexture(entry->second.c_str());
    };
    set(*title, titles);
    set(*subtitle, subtitles);
    set(*explanation, guides);
    set(*search, searchTexts);
    set(*turn, turnTexts);
    for (size_t i = 0; i < backs.size(); i++)
        paint(*backs[i], backPictures[i]);
    for (CDUIImageStatic* const light : lights)
        paint(*light, sectionPictures);
    decorations[0]->SetLocation(-54, 94);
    decorations[1]->SetLocation(424, 27);
    for (CDUIImageStatic* const decoration : decorations)
        decoration->SetVisible(mode == kHomeTree);
    help->SetVisible(mode != kHomeTree);
}

void CFCubeDlg::ShowHelp() { ShowGameHelper(305); }

bool CFCubeDlg::IsBusy() const { return isLit || turn->GetPause()->IsOn(); }

void CFCubeDlg::Leave()
{
    if (!IsBusy())
        CloseDialog();
}

// --- What may come of it ---------------------------------------------------------------------------------------------

void CFCubeDlg::AutoSearch()
{
    turn->SetEnabled(false);
    // The answer overwrites found, slot and all, so the next search goes on behind the last thing
    // found: 40 becomes 41, and 104 starts again at 15.
    found.slot = found.slot >= kLastSlot ? int16_t(kFirstSlot) : int16_t(found.slot + 1);
    Send(GAMEMSG_REQUEST_CUBESYSTEM_AUTOSEARCH,
        CubeSearchRequest{ BytesOf(carriedCube.IsThere() ? carriedCube.GetEntry() : cube), BytesOf(found), mode });
}

void CFCubeDlg::OnAutoSearchAnswer(const CubeFound& answer)
{
    if (IsBusy())
        return; // the light looks for its result among what lies there
    // The raw bytes of the answer become the whole entry, so the record must have the layout of
    // ItemEntry.
    std::memcpy(static_cast<void*>(&found), answer.item.bytes, sizeof found);
    foundItem = PickedItem(found);
    // Shuffles the sections while filling the list: number i is put at the end and swapped with a
    // random place up to its own. With 0, 1 there, i = 2 and place 0 drawn, the order becomes 2,
    // 1, 0. So the place of a thing says nothing about its place in the answer.
    std::array<int32_t, kSections> order;
    for (int32_t i = 0; i < kSections; i++)
    {
        order[size_t(i)] = i;
        std::swap(order[size_t(i)], order[size_t(RandomBelow(i + 1))]);
    }
    for (size_t i = 0; i < order.size(); i++)
    {
        // Unique, count and grade must all be read at the same shuffled index, or the sections
        // would mix the properties of different things.
        const int32_t from = order[i];
        cltItem& item = chances[i];
        item.SetNew(answer.uniques[from]);
        ClampToTenThousand(item, answer.counts[from]);
        item.grade = uint8_t(answer.grades[from]);
        sections[i]->RemoveAllItems();
        SetItemInfoToListView(sections[i], &item);
    }
    middle->RemoveAllItems();
    // A unique number of 0 means that nothing was found: the middle stays empty and the turn
    // button stays disabled.
    if (found.item.unique > 0)
        SetItemInfoToListView(middle, &found.item);
    turn->SetEnabled(found.item.unique > 0);
}

void CFCubeDlg::Turn()
{
    if (!foundItem.IsThere()) // it was sold or used meanwhile
    {
        const RequestPause::Order order(search->GetPause()); // while its own button sleeps no answer is taken
        return AutoSearch();
    }
    Send(GAMEMSG_REQUEST_CUBESYSTEM_SYNTHESIS, CubeTurnRequest{ foundItem.GetEntryWithOwner(), mode });
}

// --- The light -------------------------------------------------------------------------------------------------------

void CFCubeDlg::ShowEffect(int32_t number)
{
    // As size_t a negative number becomes huge, so one comparison covers both ends. A model is
    // loaded when it is first shown and then kept; if loading fails, nothing is shown.
    if (size_t(number) >= effectFiles.size() ||
        (!effects.HasModel(number) && !effects.LoadModel(number, effectFiles[size_t(number)].c_str(), 3)))
        return;
    effects.HideModel(number);
    effects.PlaceModel(number, GetWidth() / 2, GetHeight() / 2); // each is drawn for the whole window
    effects.ShowModel(number);
}

// Two sections that agree in unique, count and grade both pass for the result, and the light may
// rest on either.
bool CFCubeDlg::IsResult(const cltItem& chance) const
{
    return chance.unique == result.unique && chance.count == result.count && chance.grade == result.grade;
}

// Begins the run of the light towards a result that is already settled. Sections and result must
// belong together, which is why new search answers are refused while it runs.
void CFCubeDlg::StartLight(const cltItem& newResult)
{
    constexpr int32_t wholeEffect = 8;
    constexpr uint32_t firstStep = 10, shorter = 4000, longer = 5000;
    // The next line overwrites result, so the earlier one has to be asked for now or it would be
    // lost.
    if (isLit)
        TakeResult(); // of the one before
    result = newResult;
    // Without a matching section the light would never find a place to stop, so the result is
    // asked for at once.
    if (std::ranges::none_of(chances, [this](const cltItem& chance) { return IsResult(chance); }))
        return TakeResult(); // they were those of a window that is closed
    for (const int16_t sound : { int16_t(4743), int16_t(4744) })
        pclClient->QueueEffectSound(sound);
    ShowEffect(wholeEffect);
    isLit = true;
    lit = 0;
    stepMs = firstStep;
    lastStep = lightStart = pclClient->GetClock();
    const bool isTested = platform::FileExists(u"cubetest.txt") && IsGameMaster(FindOwnChar());
    // With 0 the light stops at the first matching section it reaches. Otherwise it runs for at
    // least 4 or 5 seconds.
    lightMs = isTested ? 0 : RandomBelow(2) ? longer : shorter;
    for (CDUIButton* const button : { search, turn, leave })
        button->SetEnabled(false);
    for (CDUIImageStatic* const light : lights)
        light->SetVisible(false);
}

void CFCubeDlg::Action()
{
    const uint32_t now = pclClient->GetClock();
    // Makes up for late calls by taking every step that is due. The steps fall 10, 21 and 33 ms
    // after the start, so a first call after 35 ms takes three. The unsigned difference stays
    // right when the clock wraps.
    for (; isLit && now - lastStep >= stepMs; lastStep += stepMs++) // it grows slower
    {
        lights[size_t(lit)]->SetVisible(false);
        lit = (lit + 1) % kSections;
        lights[size_t(lit)]->SetVisible(true);
        // The time must be up and the light must stand on a match, so it may go up to seven
        // sections further once the time has passed.
        if (now - lightStart < lightMs || !IsResult(chances[size_t(lit)]))
            continue;
        isLit = false;
        for (CDUIButton* const button : { search, turn, leave })
            button->SetEnabled(true);
        TakeResult();
    }
}

void CFCubeDlg::TakeResult()
{
    CubeResultRequest request{ .mode = mode };
    // The server gets back the result it named, byte for byte, so the record must have room for a
    // whole cltItem.
    std::memcpy(request.result.bytes, static_cast<const void*>(&result), sizeof result);
    Send(GAMEMSG_REQUEST_CUBESYSTEM_RESULT, request);
}

void CFCubeDlg::OnResultAnswer(const CubeEnd& end)
{
    constexpr int32_t became = 2943, got = 375;
    constexpr int16_t chime = 4745;
    pclClient->QueueEffectSound(chime);
    ShowEffect(lit);
    if (auto* const window = pclClient->GetOrOpenDialog<CFCubeItemDlg>())
    {
        const auto name = resultTitles.find(cube.item.unique);
        // A cube without a title of its own passes an empty TextId, and ShowItem then leaves the
        // title as it is.
        window->ShowItem(result, name == resultTitles.end() ? TextId() : InterfaceText(name->second));
    }
    // While the cube lasts, the found thing stays in the middle and can be turned again.
    if (!end.isUsedUp)
        return;
    middle->RemoveAllItems();
    found.Init();
    found.slot = kFirstSlot;
    turn->SetEnabled(false);
    const std::u16string &from = ItemName({ end.from }), &to = ItemName({ end.to });
    // A notice is given only when the names it uses are known: both for a thing that became
    // another, one for a thing that was got.
    if (end.notice == CubeEnd::Became && !from.empty() && !to.empty())
        Tell(NotifyText(became).With(u"Name1", from, u"Name2", to));
    else if (end.notice == CubeEnd::Got && !to.empty())
        Tell(NotifyText(got).With(u"itemname", to, u"$itemnum", end.count));
}
