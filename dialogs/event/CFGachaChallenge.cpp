/*
 * Lets the player spend a voucher on three draws and take one of the things won. Draw and Take
 * only send requests; a draw's answer enters through StartRoulette, which stores the prize and
 * starts Action, and Action flicks through candidates for three seconds before it shows the prize.
 * RestoreChallenge rebuilds a round begun earlier. The fields done, restored and turning decide in
 * ShowState which buttons work, so ShowState has to follow each change to them.
 */
#include "dialogs/event/CFGachaChallenge.h"

#include "core/Random.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <cstring>

// One picture every 40 ms for 3000 ms makes about 75 changes in a turn.
static constexpr int32_t kStepMs = 40;
static constexpr uint32_t kTurnMs = 3000;

const DialogLayout& CFGachaChallenge::Layout() const
{
    using D = CFGachaChallenge;
    static constexpr const char16_t *pictures[] = { u"itemback0", u"itemback1", u"itemback2", u"backbar", u"titlebar" },
                                    *wordNames[] = { u"itemexplain", u"title" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::draw>(14316, u"button_ItemGet", Click<&D::AskToDraw>),
        Bind<&D::takes>(14317, u"button_Item%d", From(0), kDisabled, Click<&D::Take>),
        Bind<&D::views>(14320, u"listview_item%d", From(0)),
        Bind<&D::sourceView>(14323, u"listview_sourceitem"),
        Unnamed<CDUIImageStatic>(14324, u"imagestatic_%s", Each{ pictures }, kNoMouse),
        Bind<&D::names>(14329, u"colorstatic_item%d", From(0)),
        Unnamed<CDUIColorStatic>(14332, u"colorstatic_%s", Each{ wordNames }),
        Bind<&D::drawsLeft>(14334, u"colorstatic_backbar"),
        Bind<&D::exit>(kCloseButton, u"button_exit", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GachaChallenge/DLG_GachaChallenge.ddf",
        .dialog = u"dialog_GachaChallenge",
        .controls = controls,
        .actionMs = kOnDemand,
        .follows = Follows::Things };
    return layout;
}
REGISTER_DIALOG(CFGachaChallenge, CFGachaChallenge::kId);

void CFGachaChallenge::OnCreate()
{
    constexpr int32_t x = 320, y = 170;
    SetPosition(x, y);
    ResetChallenge();
}

// Clears the round but keeps the source, which callers set afterwards if it changes. Stopping
// Action here keeps an unfinished turn from writing into the cleared places.
void CFGachaChallenge::ResetChallenge()
{
    won = {};
    done = restored = 0;
    turning = false;
    SetAction(false);
    for (size_t slot = 0; slot < kDraws; slot++)
    {
        views[slot]->RemoveAllItems();
        names[slot]->SetText(InterfaceText(5654).Get());
    }
    ShowState();
    ShowSource();
}

void CFGachaChallenge::BeginWith(int32_t kind)
{
    if (done > 0)
        return;
    ResetChallenge();
    SetSourceItem(kind);
}

void CFGachaChallenge::SetSourceItem(int32_t kind)
{
    source = kind;
    ShowSource();
}

void CFGachaChallenge::RestoreChallenge(const GachaState& state)
{
    // The reset comes first because it sets done to 0, and done is the index at which the loop
    // fills in the prizes.
    ResetChallenge();
    SetSourceItem(state.source);
    for (const ItemBytes& item : state.won)
    {
        std::memcpy(static_cast<void*>(&won[size_t(done)]), item.bytes, sizeof item);
        // The first empty item ends the list. With two prizes kept, done and restored both become
        // 2: those two can be taken at once and one draw is left.
        if (won[size_t(done)].IsEmpty())
            break;
        ShowWon(done++);
    }
    restored = done;
    ShowState();
    Show();
}

// --- What the player does --------------------------------------------------------------------------------------------

static int32_t CountCarried(int32_t unique)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && unique > 0 ? self->CountMasterItems(int16_t(unique), 0) : 0;
}

bool CFGachaChallenge::HasSource() const
{
    const bool has = CountCarried(source) > 0;
    if (!has)
        Tell(NotifyText(3101));
    return has;
}

// The first draw takes the voucher; the others come with it.
void CFGachaChallenge::AskToDraw()
{
    ShowSource();
    if (done > 0)
        return Draw();
    const cltItemInfo* const info = FindItemInfo({ source });
    if (info && HasSource())
        Ask(MessageBoxText(1), MessageBoxText(1360).With(u"ITEMNAME", info->GetName()).c_str(),
            [this, asked = source]
            {
                // Checked again because time passes while the question is open: another voucher
                // may have been set by then, or this one may be gone.
                if (source == asked && HasSource())
                    Draw();
            });
}

void CFGachaChallenge::Draw()
{
    // Nothing changes here; done goes up only when StartRoulette gets the result.
    if (done < kDraws && !turning)
        Send(DrawGacha{ .source = source, .done = done });
}

void CFGachaChallenge::Take(int32_t slot) { Send(TakeGachaItem{ .source = source, .slot = slot }); }

// What was won is not left behind.
void CFGachaChallenge::Leave()
{
    // Once something has been drawn the window stays, and ShowState disables the exit button by
    // the same rule.
    if (done == 0)
        CloseDialog();
}

// --- A draw ----------------------------------------------------------------------------------------------------------

void CFGachaChallenge::StartRoulette(const GachaDraw& result)
{
    // The slot indexes the prizes, views and names, so a result outside 0 to 2 is dropped before
    // anything is stored.
    if (result.slot < 0 || result.slot >= kDraws)
        return;
    current = result;
    std::memcpy(static_cast<void*>(&won[size_t(current.slot)]), current.won.bytes, sizeof(cltItem));
    // ShowCandidate runs through the first entries up to this count, so the filled kinds have to
    // lie at the front. The turn starts at a random one of them; with none, no random number is
    // asked for.
    candidates = int32_t(std::ranges::count_if(current.kinds, [](int32_t kind) { return kind > 0; }));
    candidate = candidates ? RandomBelow(candidates) : 0;
    start = pclClient->GetClock();
    done = std::min(done + 1, kDraws);
    // If one prize was restored and a second is drawn, the first can no longer be taken alone;
    // both wait until the third draw is done.
    restored = 0; // all are won together from now on
    turning = true;
    ShowState();
    SetAction(true, kStepMs);
}

void CFGachaChallenge::Action()
{
    if (!IsVisible())
        return;
    // The time is measured by the clock and not by steps. If the window was hidden for longer than
    // the turn, the prize appears as soon as it is visible again.
    if (turning && pclClient->GetClock() - start < kTurnMs)
        ShowCandidate();
    else
    {
        turning = false;
        SetAction(false);
        ShowWon(current.slot);
        ShowState();
    }
    ShowSource();
}

void CFGachaChallenge::ShowCandidate()
{
    // Goes round: with four candidates and a start at 2 the order is 2, 3, 0, 1, 2.
    if (candidate >= candidates)
        candidate = 0;
    const size_t shown = size_t(candidate++), slot = size_t(current.slot);
    const int32_t kind = current.kinds[shown];
    const cltItemInfo* const info = kind > 0 ? FindItemInfo({ kind }) : nullptr;
    if (!info)
        return;
    SetItemKindInfoToListView(views[slot], { kind, current.variants[shown] }, uint8_t(current.grades[shown]),
        std::clamp<int32_t>(current.counts[shown], 0, cltItem::kMaxCount));
    names[slot]->SetText(info->GetName());
}

// --- What the window says --------------------------------------------------------------------------------------------

void CFGachaChallenge::ShowSource()
{
    constexpr int32_t max = cltItem::kMaxCount;
    if (source > 0)
        SetItemKindInfoToListView(sourceView, { source }, cltItem::kPlainGrade, std::min(CountCarried(source), max));
}

void CFGachaChallenge::ShowWon(int32_t slot)
{
    const cltItem& item = won[size_t(slot)];
    const cltItemInfo* const info = FindItemInfo(item);
    SetItemInfoToListView(views[size_t(slot)], &item);
    names[size_t(slot)]->SetText(
        InterfaceText(5655).With(u"ITEMNAME", info ? info->GetName() : u"", u"$NUM", item.count));
}

void CFGachaChallenge::ShowState()
{
    draw->SetEnabled(done < kDraws && !turning);
    exit->SetEnabled(done == 0);
    // During a turn nothing can be taken. Otherwise all three can after the last draw, and before
    // that only the restored ones, which come first.
    for (int32_t slot = 0; slot < kDraws; slot++)
        takes[size_t(slot)]->SetEnabled(!turning && (done == kDraws || slot < restored));
    drawsLeft->SetText(InterfaceText(5651).With(u"$NUM", kDraws - done));
}
