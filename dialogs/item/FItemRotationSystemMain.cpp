/*
 * Runs the window in which old items fill a gauge and are changed into a result. The state lives
 * in cltItemRotationInfo: mode, points, bonus and result. Refresh reads it and sets the buttons,
 * lights, grade range and views to match, so it has to run after that state changes. Synthesizing,
 * taking and giving up each put a question first and then send a request. Action passes ticks to
 * the gauge and, once kRevealMs is over, swaps the element for the result.
 */
#include "dialogs/item/FItemRotationSystemMain.h"

#include "base/ReadTable.h"
#include "core/Random.h"
#include "core/WindowIds.h"
#include "dialogs/item/F3DModelViewDlg.h"
#include "dialogs/item/FItemRotationModelViewInfo.h"
#include "dialogs/item/FItemRotationSynthesize.h"
#include "dialogs/item/FItemRotationSynthesizeRegist.h"
#include "dialogs/item/FItemSynthesizeConfirm.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/item/cltItemRotationInfo.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

#include <array>

// Also the last index of the letters in ShowRange, so a higher value needs another letter there.
static constexpr int32_t kBest = 4; // grade
// How long the element stays in view once there is a result. InitFromModel takes it off the clock
// to skip that wait.
static constexpr uint32_t kRevealMs = 700;

const DialogLayout& FItemRotationSystemMain::Layout() const
{
    using D = FItemRotationSystemMain;
    static constexpr ControlBinding controls[] = {
        Bind<&D::npcPlace>(10, u"statictext_ViewPos", kNoMouse),
        Bind<&D::gaugePlace>(11, u"statictext_SynthesizePos", kNoMouse),
        Bind<&D::itemPlace>(12, u"statictext_ItemViewPos", kNoMouse),
        Bind<&D::npcText>(13, u"colorstatic_text"),
        Bind<&D::npcName>(14, u"colorstatic_npcname", kNoMouse),
        Bind<&D::mountTitle>(15, u"colorstatic_TitleRide", kNoMouse),
        Bind<&D::decorationTitle>(16, u"colorstatic_TitleDeco", kNoMouse),
        Bind<&D::highest>(17, u"colorstatic_HighestGrade", kNoMouse),
        Bind<&D::lowest>(18, u"colorstatic_LowestGrade", kNoMouse),
        Bind<&D::celebrate1>(19, u"colorstatic_Celebrate1", kNoMouse | kHidden),
        Bind<&D::celebrate2>(20, u"colorstatic_Celebrate2", kNoMouse | kHidden),
        Bind<&D::chance>(21, u"colorstatic_chance", kNoMouse | kHidden),
        Unnamed<CDUIButton>(22, u"button_Season", Click<&D::ShowSeason>),
        Unnamed<CDUIButton>(23, u"button_Help", Click<&D::ShowHelp>),
        Bind<&D::synthesize>(24, u"button_Synthesize", Click<&D::AskToSynthesize>),
        Bind<&D::take>(25, u"button_Select", kHidden, Click<&D::AskToTake>),
        Bind<&D::giveUp>(26, u"button_Cancle", kHidden, Click<&D::AskToGiveUp>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationSystemMain.ddf",
        .dialog = u"dialog_ItemRotationSystemMain",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 15,
        .hidden = true,
        .whole = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(FItemRotationSystemMain, FItemRotationSystemMain::kId);

static Rect AreaOf(const CDUIControl& control)
{
    return { control.GetX(), control.GetY(), control.GetX() + control.GetWidth(),
        control.GetY() + control.GetHeight() };
}

static cltItemRotationInfo& Rotation() { return pclClient->GetItemRotation(); }

void FItemRotationSystemMain::OnCreate()
{
    effects.SetOwner(this);
    gauge = CreateChild<FItemRotationSynthesize>();
    gauge->SetPosition(gaugePlace->GetX(), gaugePlace->GetY());
    npc = CreateChild<F3DModelViewDlg>();
    npc->SetArea(AreaOf(*npcPlace));
    resultView = CreateChild<F3DModelViewDlg>();
    elementView = CreateChild<F3DModelViewDlg>();
    // Both views lie in the same place, so one has to be hidden while the other shows; ShowViews
    // and Reveal see to that.
    for (F3DModelViewDlg* const view : { resultView, elementView })
    {
        view->SetArea(AreaOf(*itemPlace));
        view->LoadItemViewInfo(LanguagePath(u"ItemRotationItemViewPos.ndt"));
    }
    elementView->SetPlacement({ .x = 1, .y = -100, .spin = 1 });
    resultInfo = CreateChild<FItemRotationModelViewInfo>();
    resultInfo->SetArea(AreaOf(*itemPlace));
    LoadTalks();
}

// Closes both picking windows, so that they neither outlast this window nor stay open once the
// player asks to synthesize.
static void EndRegistration()
{
    for (const WindowId id : { FItemRotationSynthesizeRegist::kId, FItemSynthesizeConfirm::kId })
        pclClient->CloseDialog(id);
}

void FItemRotationSystemMain::OnDestroy() { EndRegistration(); }

// --- Talk ------------------------------------------------------------------------------------------------------------

void FItemRotationSystemMain::LoadTalks()
{
    const std::u16string path = LanguagePath(u"ItemRotationText.ndt");
    // The order has to match the Talk enum, because the position of a name becomes the key:
    // "regist" is found at 1, which is kRegisters.
    constexpr std::u16string_view names[] = { u"wait", u"regist", u"synthesize" };
    std::u16string name;
    int32_t text = 0;
    bool loaded = true;
    // One section is read for each mode. If the first fails, loaded turns false and the second is
    // not tried.
    for (const int32_t mode : { cltItemRotationInfo::kMounts, cltItemRotationInfo::kDecorations })
        loaded = loaded && ReadSection(
                               path, "FItemRotationSystemMain::LoadData",
                               mode == cltItemRotationInfo::kMounts ? u"ride" : u"decoration",
                               [&]
                               {
                                   // A name that is none of the three is skipped. A name that
                                   // comes again adds another text, and ShowNpcText picks one of
                                   // them at random.
                                   const auto* const talk = std::ranges::find(names, name);
                                   if (talk != std::end(names))
                                       talks[{ mode, int32_t(talk - names) }].push_back(text);
                               },
                               name, text);
}

void FItemRotationSystemMain::ShowNpcText(Talk talk)
{
    // For a mode and talk without texts, operator[] adds an empty list. The check below then
    // clears the label instead of drawing an index from nothing.
    const std::vector<int32_t>& texts = talks[{ Rotation().GetMode(), talk }];
    npcText->SetText(texts.empty() ? u"" : NpcText(texts[size_t(RandomBelow(int32_t(texts.size())))]).Get());
}

// --- What there is ---------------------------------------------------------------------------------------------------

void FItemRotationSystemMain::InitFromModel()
{
    constexpr float scale = 2.9f;
    // Both lights sit on the middle of the synthesize button: at x 300 and 80 wide, middleX is
    // 340.
    const int32_t middleX = synthesize->GetX() + synthesize->GetWidth() / 2,
                  middleY = synthesize->GetY() + synthesize->GetHeight() / 2;
    const bool isOfMounts = Rotation().GetMode() == cltItemRotationInfo::kMounts;
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
    SetVisible(true);
    npc->ShowCharacter(Rotation().GetNpcKind());
    npcName->SetText(FindKindName(Rotation().GetNpcKind()));
    mountTitle->SetVisible(isOfMounts);
    decorationTitle->SetVisible(!isOfMounts);
    // The models are loaded when the window first opens. Later openings find the button light and
    // take it that the chance light is there too.
    if (!effects.HasModel(kButtonLight))
    {
        effects.LoadModel(kButtonLight, u"NGimg\\ItemCycleSystem_Butten_On.nif", scale);
        effects.LoadModel(kChanceLight, u"NGimg\\ItemCycleSystem_Butten_Chance.nif", scale);
        effects.PlaceModel(kButtonLight, middleX, middleY);
        effects.PlaceModel(kChanceLight, middleX, middleY);
    }
    // The gauge is set up before Refresh, which already sets it moving with AnimateToPoints.
    gauge->InitGauge();
    Refresh();
    // Has to come after Refresh, where ShowViews sets drawnAt to the present. Moving it back by
    // the whole wait lets a result that was already there appear as soon as the clock moves on.
    drawnAt = pclClient->GetClock() - kRevealMs;
    ShowNpcText(kWaits);
}

// The celebration and both questions take the name from here, so they name the result alike.
std::u16string FItemRotationSystemMain::ResultName() const
{
    const cltItem& result = Rotation().GetResult();
    return ItemName(result);
}

void FItemRotationSystemMain::Refresh()
{
    // gauge is null until OnCreate has made the children, and the steps below need them.
    if (!gauge)
        return;
    const bool hasResult = !Rotation().GetResult().IsEmpty();
    // A stage of kStages or above counts as none: the button is then disabled, and ShowViews shows
    // no element.
    const bool canDraw = !hasResult && Rotation().StageOf(Rotation().GetPoints()) < cltItemRotationInfo::kStages;
    const bool hasChance = !hasResult && Rotation().HasBonus();
    // A waiting result has to be taken or given up before the next draw, so these controls and the
    // synthesize button trade places.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ take, giveUp, celebrate1, celebrate2 })
        control->SetVisible(hasResult);
    synthesize->SetVisible(!hasResult);
    synthesize->SetEnabled(canDraw);
    chance->SetVisible(hasChance);
    // The lights are models, not part of the controls they lie on. Unless they are switched here
    // too, they would go on shining over a hidden or disabled button.
    for (const auto& [effect, isOn] : { std::pair{ kButtonLight, canDraw }, std::pair{ kChanceLight, hasChance } })
        isOn ? effects.ShowModel(effect) : effects.HideModel(effect);
    if (hasResult)
        celebrate2->SetText(InterfaceText(7034).WithValues(ResultName()));
    ShowRange();
    ShowViews();
    gauge->AnimateToPoints();
}

void FItemRotationSystemMain::ShowRange()
{
    constexpr const char16_t* letters[] = { u"D", u"C", u"B", u"A", u"S" };
    constexpr int32_t highestText = 7036, lowestText = 7050;
    // -1 marks a grade that RangeOf has left unset, and the checks below turn it down.
    int32_t from = -1, to = -1;
    // Both grades are used as indexes into letters, so they have to lie between 0 for D and 4 for
    // S. A range from 1 to 3 shows C as the lowest and A as the highest.
    const bool isKnown = Rotation().GetResult().IsEmpty() && Rotation().RangeOf(from, to) && from >= 0 && to >= 0 &&
                         from <= kBest && to <= kBest;
    highest->SetVisible(isKnown);
    lowest->SetVisible(isKnown);
    if (!isKnown)
        return;
    highest->SetText(InterfaceText(highestText).WithValues(letters[to]));
    lowest->SetText(InterfaceText(lowestText).WithValues(letters[from]));
}

void FItemRotationSystemMain::ShowViews()
{
    constexpr int32_t bonusElement = 5;
    const cltItem& result = Rotation().GetResult();
    const int32_t stage = Rotation().StageOf(Rotation().GetPoints());
    resultView->Hide();
    // Each refresh with a result starts the wait anew: the result view was hidden just above and
    // returns when Action sees kRevealMs pass.
    willReveal = !result.IsEmpty();
    drawnAt = pclClient->GetClock();
    if (willReveal)
        return; // the element stays behind the light
    resultInfo->Hide();
    elementView->Hide();
    // Elements count from 1 and stages from 0, so stage 2 shows element 3. With a bonus it is
    // element 5, whatever the stage.
    if (stage < cltItemRotationInfo::kStages)
        elementView->ShowElement(Rotation().HasBonus() ? bonusElement : stage + 1);
}

void FItemRotationSystemMain::Action()
{
    // The gauge and the reveal stand still while the window is hidden. A reveal that falls due
    // meanwhile follows on the first tick after it is visible again.
    if (!IsVisible())
        return;
    gauge->Action();
    if (willReveal && pclClient->GetClock() - drawnAt > kRevealMs)
        Reveal();
}

void FItemRotationSystemMain::Reveal()
{
    // Cleared so that the swap is made once, not again on each later tick.
    willReveal = false;
    elementView->Hide();
    resultView->ShowItem(Rotation().GetResult().unique);
    resultInfo->ShowItem(Rotation().GetResult());
}

void FItemRotationSystemMain::PlayResult()
{
    // Without item info, PlayBlind gets false, the same as for a grade below the best.
    const cltItemInfo* const info = FindItemInfo(Rotation().GetResult());
    resultInfo->PlayBlind(info && info->GetGradeKind() == kBest);
}

void FItemRotationSystemMain::PlayJackpot() { gauge->PlayJackpot(); }
void FItemRotationSystemMain::PreviewPoints(int32_t more) { gauge->PreviewPoints(more); }

// --- What the player does --------------------------------------------------------------------------------------------

void FItemRotationSystemMain::ShowHelp() { ShowGameHelper(419); }

void FItemRotationSystemMain::ShowSeason() { ShowDialog(kItemRotationSynthesizeSeasonWindow); }

void FItemRotationSystemMain::AskToSynthesize()
{
    constexpr int32_t lastStage = 3, wouldLoseChance = 1538, plain = 1530;
    // Closed before the question, so that no more items are registered from those windows while it
    // is open.
    EndRegistration();
    ShowNpcText(kSynthesizes);
    // A bonus changes the question at stages other than 3: a bonus at stage 1 asks with 1538,
    // while a bonus at stage 3, or none at all, asks with 1530.
    const bool warns = Rotation().HasBonus() && Rotation().StageOf(Rotation().GetPoints()) != lastStage;
    // The request and the gauge's effect wait in the callback; asking alone sends nothing.
    Ask(texts::NoticeTitle, MessageBoxText(warns ? wouldLoseChance : plain),
        [this]
        {
            Rotation().RequestSynthesize();
            gauge->PlayDirection();
        });
}

// Taking and giving up are one request told apart by its flag: true here, false in AskToGiveUp.
// The question names the result as it is when asked.
void FItemRotationSystemMain::AskToTake()
{
    Ask(texts::NoticeTitle, MessageBoxText(1537).WithValues(ResultName()).c_str(),
        [] { Rotation().RequestSelect(true); });
}

void FItemRotationSystemMain::AskToGiveUp()
{
    Ask(texts::NoticeTitle, MessageBoxText(1533).WithValues(ResultName()).c_str(),
        [] { Rotation().RequestSelect(false); });
}
