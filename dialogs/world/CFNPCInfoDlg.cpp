/*
 * Runs a book page about villagers: the player picks a trade and then a name, or searches for part
 * of a name, and gets that NPC's words, picture and quest offers, with a button for the way there.
 * ChooseTrade and Search both refill the names through FillNpcs; ChooseNpc and Reset lead to
 * ShowNpcByKind, which fills the page and sets shownKind. AskToTravel starts from shownKind, and
 * TravelTo runs once the question has been answered, so it looks up the place and the permission
 * again.
 */
#include "dialogs/world/CFNPCInfoDlg.h"

#include "core/Case.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

namespace
{
    // One row of the trade drop-down. The flag is stored as the row's data and comes back in
    // ChooseTrade as the filter.
    struct Trade
    {
        int32_t text; // of the NPC table
        KindFlag kinds;
    };
    constexpr Trade kTrades[] = { { 407, KindFlag::QUESTNPC }, { 408, KindFlag::VILLAGENPC },
        { 409, KindFlag::MERCHANTNPC }, { 410, KindFlag::MAKESKILLNPC }, { 1660, KindFlag::LIFESKILLNPC },
        { 1888, KindFlag::TBSNPC }, { 2547, KindFlag::BGNPC } };
    // Browsing by trade begins at this kind, whereas Search begins at 0 and so can also find lower
    // numbers.
    constexpr int32_t kFirstOfLists = 201;

    // Joins the flags bit by bit for Search. A trade added to kTrades is taken in without a change
    // here.
    uint64_t AllTrades()
    {
        uint64_t all = 0;
        for (const Trade& trade : kTrades)
            all |= uint64_t(trade.kinds);
        return all;
    }

    // Who has a quest that the player can no longer follow stays out of the book.
    bool IsListed(int32_t kind, uint64_t trades)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        if (!info || !info->GetEtcFlag2() || !info->HasAtbFlag(trades) ||
            std::string_view(info->GetCode()) == "QTESTER")
            return false;
        // An NPC without the quest flag passes, and so does everyone while there is no quest
        // progress to ask. Otherwise a single closed quest line hides him, even if his others are
        // open; an empty quest list hides nobody.
        const PersonQuestProgress* const progress = FindOwnQuests();
        return !info->HasAtbFlag(KindFlag::QUESTNPC) || !progress ||
               std::ranges::all_of(
                   Quests().GetNPCQuestList(kind), [&](int32_t quest) { return progress->IsQuestLineOpen(quest); });
    }

    // His words begin behind the first bracket.
    const char16_t* WordsOf(const char16_t* text)
    {
        // Skips the first '>' and the line breaks and spaces after it: "<Smith>\r\n Hello" gives
        // "Hello". Without a bracket, or with nothing behind it, the whole text comes back. The
        // result points into the caller's buffer, which has to live as long as it is used.
        const std::u16string_view whole = text;
        const size_t bracket = whole.find(u'>');
        const size_t first = bracket == whole.npos ? bracket : whole.find_first_not_of(u"\r\n ", bracket + 1);
        return first == whole.npos ? text : text + first;
    }

}

const DialogLayout& CFNPCInfoDlg::Layout() const
{
    using D = CFNPCInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(197, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(198, u"imagestatic_rightbg", kNoMouse),
        Bind<&D::figure>(192, u"statictext_anibg"),
        Bind<&D::trades>(193, u"combobox_NPCType", Change<&D::ChooseTrade>),
        Bind<&D::npcs>(194, u"combobox_NPCName", Change<&D::ChooseNpc>),
        Bind<&D::explain>(195, u"editbox_explain"),
        Bind<&D::travel>(196, u"button_automove", Click<&D::AskToTravel>),
        Unnamed<CDUIStatic>(199, u"statictext_label_NPCType"),
        Bind<&D::name>(201, u"statictext_name", DT_LEFT),
        Unnamed<CDUIStatic>(202, u"statictext_label_detail"),
        Unnamed<CDUIStatic>(203, u"statictext_title"),
        Unnamed<CDUIStatic>(204, u"statictext_npcsearch"),
        Bind<&D::wanted>(205, u"imeedit_npcsearch", Enter<&D::Search>),
        Unnamed<CDUIButton>(206, u"button_npcsearch", Click<&D::Search>),
    };
    static constexpr DialogLayout layout = {
        .file = u"dUI/Data/NPCInfo/DLG_NPCInfo.ddf", .dialog = u"dialog_NPCInfo", .controls = controls, .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFNPCInfoDlg, CFNPCInfoDlg::kId);

void CFNPCInfoDlg::OnCreate()
{
    explain->SetLineSpacing(4);
    for (const Trade& trade : kTrades)
        trades->AddTextItem(GetText_TextmgrNPC(trade.text), int64_t(trade.kinds));
    // The layout starts hidden, so the visibility checks further on keep this first choice from
    // reporting to the quests or playing a voice.
    ChooseTrade();
}

// Taking shownKind and clearing it in one step makes the same NPC count as new in ShowNpcByKind.
// If nobody was shown yet, the selected row is used.
void CFNPCInfoDlg::Reset()
{
    if (const int32_t last = std::exchange(shownKind, 0)) // he is heard again
        ShowNpcByKind(last);
    else
        ChooseNpc();
}

// --- Which ---

void CFNPCInfoDlg::FillNpcs(uint64_t wantedTrades, int32_t first, std::u16string_view part)
{
    // Names are compared without regard to case, and an empty part lets all of them through. The
    // rows stay in the order of the kind numbers, kMaxKind included.
    npcs->RemoveAllItems();
    const std::u16string wantedPart = LowerCase(part);
    for (int32_t kind = first; kind <= cltKindInfoSet::kMaxKind; kind++)
        if (IsListed(kind, wantedTrades) && LowerCase(FindKindName(kind)).find(wantedPart) != std::u16string::npos)
            npcs->AddTextItem(FindKindName(kind), kind);
}

// Without a selected trade the names stay as they are. ChooseNpc follows in either case and does
// nothing if no name is selected.
void CFNPCInfoDlg::ChooseTrade()
{
    if (const CDUIComboBoxItem* const trade = trades->GetSelectedItem())
        FillNpcs(uint64_t(trade->data), kFirstOfLists, {});
    ChooseNpc();
}

void CFNPCInfoDlg::ChooseNpc()
{
    constexpr int32_t lookedUp = 82;
    const CDUIComboBoxItem* const chosen = npcs->GetSelectedItem();
    if (!chosen)
        return;
    // Counts as a look-up for the quests only while the page is visible.
    if (cltCharClient* const self = IsVisible() ? FindOwnChar() : nullptr)
        self->ReportQuestCondition(lookedUp, 0, 0);
    ShowNpcByKind(int32_t(chosen->data));
}

// Searches across the trades and selects nobody. Until the player picks a name, the two drop-downs
// show a word for the search and the number of hits, and the page keeps its former NPC.
void CFNPCInfoDlg::Search()
{
    FillNpcs(AllTrades(), 0, wanted->GetText());
    const int32_t found = npcs->GetCount();
    npcs->SetSelectedIndex(-1);
    trades->SetText(texts::Found.Get());
    npcs->SetText(found ? texts::Pieces.WithValues(found) : texts::None.Get());
}

// Asks for the SYSTEMNPC flag and not for IsListed, so it can also show an NPC that the drop-downs
// leave out.
void CFNPCInfoDlg::ShowNpcByKind(int32_t kind)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info || !info->HasAtbFlag(KindFlag::SYSTEMNPC))
        return;
    // Stores the kind and compares it with the former one at once: going from 0 to 305 is new,
    // while 305 after 305 is not and stays silent.
    const bool isNew = std::exchange(shownKind, kind) != kind;
    char16_t text[1024] = {};
    pclLogic->GetKindInfoSet().BuildKindTooltip(kind, text, std::size(text));
    // Copied out of the buffer, so that the quest offers can be added behind an empty line.
    std::u16string words = WordsOf(text);
    char16_t offers[256] = {};
    if (info->HasAtbFlag(KindFlag::QUESTNPC) && Quests().DescribeNPCQuestAvailability(kind, offers, std::size(offers)))
        words += std::u16string(u"\r\n\r\n") + offers;
    explain->SetText(words);
    name->SetText(FindKindName(kind));
    // Written as plain text instead of selecting a row, which works even if the present list does
    // not contain him.
    npcs->SetText(FindKindName(kind));
    travel->SetEnabled(!info->HasAtbFlag(KindFlag::MOVE)); // who walks about is not found in one place
    view.Show(*figure, kind, nullptr, kShowAll);
    if (isNew && IsVisible())
        pclClient->QueueEffectSound(int16_t(info->GetSoundEvent(0)));
}

// --- The way to him ---

void CFNPCInfoDlg::AskToTravel()
{
    const cltCharClient* const self = FindOwnChar();
    int32_t map = 0, x = 0, y = 0;
    if (!self)
        return;
    if (self->IsOnMapWithFlag())
        return Tell(texts::NotFromHere, kLineWhite);
    if (self->IsInBattle())
        return Tell(texts::NotDuringBattle, kLineWhite);
    // FindNPCLocation also fills map, x and y, from which the question takes the name of the
    // place.
    if (IsTravelForbidden() || !pclClient->GetNPCManager().FindNPCLocation(shownKind, map, x, y))
        return;
    char16_t place[128] = {};
    pclClient->GetMapPositionText(map, x, y, place);
    const char16_t* const who = FindKindName(shownKind);
    // The kind is copied into the callback. The page may have moved on to another NPC by the time
    // of the answer, but the walk must go to the one named in the question.
    Ask(texts::Battle, texts::WalkToQuestion.With(u"npcname", who, u"npcname2", who, u"mapname", place).c_str(),
        [this, kind = shownKind] { TravelTo(kind); });
}

void CFNPCInfoDlg::TravelTo(int32_t kind)
{
    int32_t map = 0, x = 0, y = 0;
    cltCharClient* const self = FindOwnChar();
    if (!self || !pclClient->GetNPCManager().FindNPCLocation(kind, map, x, y) || IsTravelForbidden())
        return;
    // Between maps that count as alike he walks there directly; otherwise a warp is asked for.
    // Walking takes 16-bit numbers, so map and coordinates must not exceed 32767.
    if (pclClient->GetMapManager().AreAlike(self->GetMapIndex(), map))
        self->MoveToMapPos(int16_t(map), int16_t(x), int16_t(y));
    else
        AskForWarp({ .map = map, .x = x, .y = y, .value13 = 0 });
}
