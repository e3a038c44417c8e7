/*
 * Draws the prize board, takes payment for a shuffle or a challenge, and plays the lights that end
 * on the drawn cell. Pay remembers the way in paid; SetWonCell and then StartReveal begin the
 * show, which Action drives step by step through RevealStep: Rows, RowBlinks, Cells, Shown,
 * EndReveal. running is the shared guard: while it is 0 or more, no payment, closing or new board
 * gets through. A board that comes in meanwhile sets boardWaits and is shown by a later Action.
 * The lights work on prizes, a copy of the client's state, so they match what is on screen.
 */
#include "dialogs/event/CFPandoraBoxDlg.h"

#include "base/NDate.h"
#include "core/Format.h"
#include "dialogs/event/PandoraBoxFrame.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/BagSearch.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

// The keys under which OnCreate loads the two models and the light steps place and show them.
enum Effect : int32_t
{
    kPickEffect,
    kRowEffect,
};

const DialogLayout& CFPandoraBoxDlg::Layout() const
{
    using D = CFPandoraBoxDlg;
    // Buttons are bound in this order, while Way puts kShuffle last. ButtonOf and PayByButton
    // convert between the two; prices, costs and counts are indexed by Way directly.
    static constexpr const char16_t* ways[] = { u"shuffle", u"challenge", u"highchallenge" };
    static constexpr const char16_t* numbers[] = { u"1", u"2", u"3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(15450, u"statictext_title", kNoMouse),
        Bind<&D::cells>(15451, u"listview_itemviewpos%d", From(1)),
        Bind<&D::boards>(15463, u"imagestatic_board%d", From(1), kNoMouse),
        Bind<&D::rowLights>(15475, u"imagestatic_backeffect%d", From(1), kHidden | kNoMouse),
        Bind<&D::prices>(15478, u"listview_sourceitem%d", From(1)),
        Bind<&D::costs>(15481, u"statictext_sourceitemnum%d", From(1)),
        Bind<&D::counts>(15484, u"statictext_refreshcount%d", From(1)),
        Unnamed<CDUIImageStatic>(15487, u"imagestatic_itemback%s", Each{ numbers }, kNoMouse),
        Bind<&D::buttons>(15490, u"button_%s", Each{ ways }, kDisabled, Click<&D::PayByButton>),
        Bind<&D::digits>(15493, u"imagestatic_time%d", From(1)),
        Unnamed<CDUIImageStatic>(15497, u"imagestatic_colon"),
        CloseButton(u"button_exit", Click<&D::CloseBox>),
    };
    // The pace of Action at rest is 500 ms. NextStep changes it during the lights and EndReveal
    // has to set it back.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PandoraBoxDlg/DLG_PandoraBox.ddf",
        .dialog = u"dialog_pandorabox",
        .controls = controls,
        .actionMs = 500 };
    return layout;
}

void CFPandoraBoxDlg::OnCreate()
{
    SetStaysActive(true);
    CentreOnScreen();
    effects.SetOwner(this);
    effects.LoadModel(kPickEffect, u"NGimg\\CASH_UI_PICK_Final_loop.nif", 3);
    effects.LoadModel(kRowEffect, u"NGimg\\CASH_UI_BOX_Y.nif", 2.9f);
    for (int32_t row = 0; row < kRows; ++row)
        LightRow(row);
    // ready is still false here, so this can fill in prices but leaves both challenge buttons
    // disabled until ShowBoard has run.
    RefreshSourceItems();
}

// The prize is his, but the board can no longer show it.
void CFPandoraBoxDlg::OnDestroy()
{
    // running is 0 or more just from StartReveal to EndReveal, so the prize is told here when the
    // lights were cut short. won is checked against the board first because GetWon indexes prizes
    // with it as it is.
    if (running >= 0 && won >= 0 && won < kCells && GetWon().item)
        Tell(texts::ItemGained.With(u"itemname", ItemName({ GetWon().item }), u"$itemnum", GetWon().count));
    TellNotice();
}

// --- The board ---

void CFPandoraBoxDlg::ShowFrame(int32_t cell, int32_t look)
{
    // Frames lie side by side in one texture: looks 0 to 2 for plain prizes, then the same three
    // for special ones. Look 1 on a special prize is frame 1 + 3 = 4, the pixels from x = 600 to
    // 750.
    constexpr int32_t width = 150, height = 45, special = 3;
    const int32_t frame = look + (prizes[size_t(cell)].special ? special : 0);
    boards[size_t(cell)]->SetTextureRect({ frame * width, 0, (frame + 1) * width, height });
}

// How many there are, and for how long.
static void DescribePrize(CDUIListViewItem& shown, const PandoraBoxState::Prize& prize)
{
    constexpr Color gold = 0xFFFFCA05;
    const cltItemInfo* const info = FindItemInfo({ prize.item });
    if (!info)
        return;
    if (!pclClient->GetItemManager().HasItemTypeFlag(prize.item, cltItemTypeInfo::Equipment))
        shown.title += Format(u" x %d", std::clamp(prize.count, 0, cltItem::kMaxCount));
    // The key has room for one mark: a quest item gets a gold Q and its period is not looked up,
    // another item gets its period text if it has one.
    if (char16_t period[32]; info->GetClass() == ItemClass::Quest)
        shown.SetKey(u"Q", shown.keyPlacement, &gold);
    else if (info->GetDefaultPeriodText(period))
        shown.SetKey(period, shown.keyPlacement);
}

// Takes over the client's current board. It replaces prizes, which the lights and GetWon read, so
// it must not run while a reveal is under way; OnBoardChanged and Action see to that.
void CFPandoraBoxDlg::ShowBoard()
{
    boardWaits = false;
    prizes = pclClient->GetPandoraBox().GetPrizes();
    periodStart = pclClient->GetPandoraBox().GetPeriodStart();
    effects.HideAll();
    for (int32_t cell = 0; cell < kCells; ++cell)
    {
        const PandoraBoxState::Prize& prize = prizes[size_t(cell)];
        SetItemKindInfoToListView(cells[size_t(cell)], { prize.item }, prize.grade, prize.count);
        if (CDUIListViewItem* const shown = cells[size_t(cell)]->GetItem(0))
            DescribePrize(*shown, prize);
        ShowFrame(cell, 0);
    }
    // Set before RefreshSourceItems, which reads it to decide whether the challenge buttons may be
    // enabled.
    ready = true;
    RefreshSourceItems();
}

// In the middle of its cell: how large in comparison, where it ends, and how far down from there.
static Rect AreaIn(Rect cell, float size, float bottom, int32_t down)
{
    // For a cell from (0, 0) to (100, 100), size 0.75, bottom 0.875 and down 5: width and height
    // are 75, left is 25 / 2 = 12, the lower edge is 87 + 5 = 92, and the area is { 12, 17, 87, 92
    // }. A size above 1 reaches beyond the cell on both sides.
    const auto width = int32_t(float(cell.Width()) * size), height = int32_t(float(cell.Height()) * size);
    const int32_t left = cell.left + (cell.Width() - width) / 2,
                  end = cell.top + int32_t(float(cell.Height()) * bottom) + down;
    return { left, end - height, left + width, end };
}

void CFPandoraBoxDlg::PlaceCellModels()
{
    using enum ItemClass;
    constexpr int32_t headless = 5246; // shows nothing but what it wears
    static constexpr struct
    {
        ItemClass itemClass;
        float size, bottom;
        int32_t down, tilt, turn;
    } places[] = { { Cap, 2.5f, 2.5f, 10, 0, 0 }, { Decoration, 1, 1, 5, 0, -180 }, { Dress, 1, 1, 5, 0, 0 },
        { Gem, 1, 1, 5, 0, 0 }, { Ride, 1, 1, 5, -10, -40 }, { Shield, 0.75f, 0.875f, 5, -90, 180 },
        { None, 0.75f, 0.875f, 5, -45, -45 } }; // None: others
    static constexpr struct
    {
        float size, bottom;
        int32_t down;
    } parcels[] = { {}, { 2, 0.7f, 5 }, { 1.7f, 0.7f, 10 }, { 2, 1, -10 }, { 2, 0.7f, 10 }, { 2, 0.7f, 10 },
        { 1, 0.7f, -15 }, { 1.5f, 0.7f, -32 }, { 1.2f, 0.7f, 48 }, { 1, 0.7f, 10 } };
    for (size_t cell = 0; cell < kCells; ++cell)
    {
        const Rect area = cells[cell]->GetBoundingBox();
        const cltItemInfo* const info = FindItemInfo({ prizes[cell].item });
        // An unknown item resets the pointer, so that a model from the previous board doesn't stay
        // in this cell.
        models[cell] = info ? std::make_unique<ItemView>(*this) : nullptr;
        if (!info)
            continue;
        // The None row matches any class, so the search finds a row for each item and its result
        // can be dereferenced. It has to stay last: a row put after it would not be reached.
        const auto& place = *std::ranges::find_if(
            places, [&](const auto& each) { return each.itemClass == None || each.itemClass == info->GetClass(); });
        const ItemViewPlace look{ .x = 0, .y = 0, .tilt = place.tilt, .turn = place.turn };
        if (models[cell]->ShowItself(prizes[cell].item, AreaIn(area, place.size, place.bottom, place.down), look,
                FindKindInfo(headless) ? headless : 0))
            continue;
        // Reached when ShowItself could not show the item. The parcel's number is used directly as
        // an index, so parcels needs a row for each number GetParcel can give; row 0 has size 0
        // and thus an empty area.
        const int32_t parcel = ItemView::GetParcel(prizes[cell].item);
        const auto& packed = parcels[parcel];
        models[cell]->ShowParcel(parcel, AreaIn(area, packed.size, packed.bottom, packed.down), { .x = 0, .y = 0 });
    }
}

// While lights run or an answer is awaited the new board is merely noted, because ShowBoard would
// exchange the prizes under a draw that refers to the old ones.
void CFPandoraBoxDlg::OnBoardChanged()
{
    boardWaits = running >= 0 || AwaitsAnswer();
    if (boardWaits)
        return;
    pclClient->CloseDialog(kPandoraCurtainDlg);
    pclClient->GetOrOpenDialog(kPandoraCurtainDlg);
    ShowBoard();
}

// Can come in the middle of a reveal: the prizes stay as they are, and RefreshSourceItems keeps
// the challenge buttons disabled while running is 0 or more.
void CFPandoraBoxDlg::OnTermsChanged()
{
    periodStart = pclClient->GetPandoraBox().GetPeriodStart();
    RefreshSourceItems();
}

// --- Paying ---

// One stack pays all. What was won just now does not pay before it is shown.
void CFPandoraBoxDlg::RefreshSourceItems()
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    const auto costOf = [](const PandoraCostRow& row, size_t way) {
        return way == kChallenge ? row.challenge : way == kHighChallenge ? row.highChallenge : row.shuffle;
    };
    // Gives the first stack that covers the cost at least once, or a payment with just kind and
    // cost if none does. With 12 in the stack, 5 of them just won and a cost of 3, (12 - 5) / 3 =
    // 2 tries are affordable.
    const auto findStack = [&](const PandoraCostRow& row, int32_t cost)
    {
        const int32_t hidden = won >= 0 && stepStart && GetWon().item == row.item ? GetWon().count : 0;
        Payment payment{ .kind = row.item, .cost = cost };
        int32_t count = 0;
        const auto next = [&](const ItemSearchResult* last)
        { return persons.FindItemInSquadFromWithCount(kOwnSlot, int16_t(row.item), last, count); };
        for (ItemSearchResult stack = next(nullptr); stack.IsFound(); stack = next(&stack))
            if (count - hidden >= cost)
                return Payment{ row.item, cost, (count - hidden) / cost, BagSearch::Of(stack).AtLeast(cost) };
        return payment;
    };
    for (size_t way = 0; way < kWays; ++way)
    {
        payments[way] = {};
        // The first row with a sufficient stack is taken. If there is none, the first row with a
        // cost above 0 stays, without a stack, so that its price can still be shown.
        for (const PandoraCostRow& row : pclClient->GetPandoraBox().GetCosts())
            if (const int32_t cost = costOf(row, way); cost > 0 && !payments[way].stack)
                if (const Payment payment = findStack(row, cost); payment.stack || !payments[way].kind)
                    payments[way] = payment;
        const Payment& payment = payments[way];
        if (!payment.kind) // what it takes is not told yet
            continue;
        SetItemKindInfoToListView(prices[way], { payment.kind }, cltItem::kPlainGrade, 1);
        costs[way]->SetText(InterfaceText(6191).WithValues(payment.cost));
        counts[way]->SetText(InterfaceText(6192).WithValues(payment.affordable));
    }
    SetButtonsEnabled(ready && running < 0);
}

// They stand in another order than what they take.
CDUIButton& CFPandoraBoxDlg::ButtonOf(int32_t way) const { return *buttons[size_t(way + 1) % kWays]; }
// The inverse of ButtonOf: kShuffle is 2 and stands at button (2 + 1) % 3 = 0, and button 0 leads
// back to (0 + 2) % 3 = 2. Adding kWays - 1 instead of subtracting 1 keeps the value from becoming
// negative at button 0.
void CFPandoraBoxDlg::PayByButton(int32_t button) { Pay((button + kWays - 1) % kWays); }

bool CFPandoraBoxDlg::CanPay(int32_t way) const { return payments[size_t(way)].stack.IsThere(); }

// Sends one request at a time: it does nothing before a board is shown, while lights run or while
// an answer is awaited.
void CFPandoraBoxDlg::Pay(int32_t way)
{
    struct Request
    {
        SquadPlace32 member;
        BagPlace32 slot;
        int32_t kind, cost;
    };
    struct Challenge
    {
        Request payment;
        uint8_t high, unused[3];
    };
    if (!ready || running >= 0 || AwaitsAnswer())
        return;
    if (!CanPay(way))
        RefreshSourceItems(); // another stack may suffice
    if (!CanPay(way))
        return;
    const Payment& payment = payments[size_t(way)];
    Request request{ payment.stack.GetOwner(), payment.stack, payment.kind, payment.cost };
    if (way == kShuffle)
        Send(GAMEMSG_REQUEST_PANDORABOX_SHUFFLE, request);
    else
    {
        // StartReveal copies this into running, and RollRows picks its pace from it. A shuffle has
        // no lights and leaves it alone.
        paid = way;
        Send(GAMEMSG_REQUEST_PANDORABOX_GETITEM, Challenge{ std::move(request), way == kHighChallenge, {} });
    }
}

void CFPandoraBoxDlg::SetButtonsEnabled(bool on)
{
    // The close button depends on running and not on the argument, so running must be up to date
    // before this is called. The shuffle button is left to ShowTime, as it also depends on the
    // clock.
    if (CDUIControl* const exit = FindControl(kCloseButton))
        exit->SetEnabled(running < 0);
    for (const int32_t way : { kChallenge, kHighChallenge })
        ButtonOf(way).SetEnabled(on && payments[size_t(way)].affordable > 0);
}

// --- The lights ---

const PandoraBoxState::Prize& CFPandoraBoxDlg::GetWon() const { return prizes[size_t(won)]; }

// Enters a phase and notes its start, from which the phase measures its own length. Rows move at
// 500 ms, the phases after them at 150 ms.
void CFPandoraBoxDlg::NextStep(Reveal next, uint32_t now)
{
    constexpr int32_t slow = 500, fast = 150;
    reveal = next;
    stepStart = now;
    SetAction(true, next == Reveal::Rows ? slow : fast);
}

// won must be set before this, since RollRows steers towards the row won / kRow.
void CFPandoraBoxDlg::StartReveal()
{
    pclClient->CloseDialog(kPandoraRewardDlg);
    running = paid;
    cursor = 0;
    for (int32_t cell = 0; cell < kCells; ++cell) // the last prize's mark goes
        ShowFrame(cell, 0);
    SetButtonsEnabled(false);
    ButtonOf(kShuffle).SetEnabled(false);
    NextStep(Reveal::Rows, pclClient->GetClock());
}

void CFPandoraBoxDlg::ShowRow(int32_t row)
{
    constexpr int16_t rowSound = 4768;
    for (int32_t i = 0; i < kRows; ++i)
        rowLights[size_t(i)]->SetVisible(i == row);
    // The comparison yields look 1 for the four cells of the lit row and 0 for the others: row 1
    // lights cells 4 to 7.
    for (int32_t cell = 0; cell < kCells; ++cell)
        ShowFrame(cell, cell / kRow == row);
    const CDUIImageStatic& light = *rowLights[size_t(row)];
    effects.HideAll();
    effects.PlaceModel(kRowEffect, light.GetX() + light.GetWidth() / 2, light.GetY() + light.GetHeight() / 2);
    effects.ShowModel(kRowEffect);
    pclClient->QueueEffectSound(rowSound);
}

// Stops on the won row at the first visit after the shortest time, so the length varies. For cell
// 6, row 1, in a plain challenge with steps at 500, 1000 and so on: at 3500 ms row 0 is lit, and
// the lights stop at 4000 ms.
void CFPandoraBoxDlg::RollRows(uint32_t now)
{
    constexpr int32_t lowest = kRows - 1;
    const bool high = running == kHighChallenge;
    const uint32_t shortest = high ? 2000 : 3500;
    // A high challenge passes over the lowest row unless the prize lies there; without that
    // exception the cursor would not reach it and the lights would go on for ever.
    const int32_t rows = high && won / kRow < lowest ? lowest : kRows; // the best prizes are in the upper ones
    ShowRow(cursor);
    if (now - stepStart >= shortest && cursor == won / kRow)
    {
        lit = false;
        NextStep(Reveal::RowBlinks, now);
    }
    else
        cursor = (cursor + 1) % rows;
}

void CFPandoraBoxDlg::LightRow(int32_t row)
{
    rowLights[size_t(row)]->SetTexture(Format(u"DUI/Image/image_980_229_lottrey_event_01_%d.tga", row + 1).c_str());
}

// Alternates dark and lit, and leaves on a lit step so that the row doesn't stay dark. With steps
// of 150 ms it is lit at 300, 600 and 900 ms, so it goes on to the cells at 900, the first lit
// step past 700.
void CFPandoraBoxDlg::BlinkRow(uint32_t now)
{
    constexpr uint32_t time = 700;
    const char16_t* const dark = cursor == kRows - 1 ? u"DUI/Image/image_984_233_lottrey_event_02_%d.tga"
                                                     : u"DUI/Image/image_984_229_lottrey_event_02_%d.tga";
    if (lit)
        LightRow(cursor);
    else
        rowLights[size_t(cursor)]->SetTexture(Format(std::u16string_view(dark), cursor + 1).c_str());
    if (now - stepStart >= time && lit)
    {
        // From here cursor counts cells instead of rows: row 2 becomes cell 8, the first of its
        // row.
        cursor *= kRow;
        skipped = 0;
        NextStep(Reveal::Cells, now);
    }
    else
        lit = !lit;
}

// Slower with every second.
void CFPandoraBoxDlg::RollCells(uint32_t now)
{
    constexpr uint32_t shortest = 2500;
    constexpr int16_t cellSound = 4769, pickSound = 4770;
    const int32_t first = cursor / kRow * kRow, column = cursor % kRow;
    if (skipped == 0)
    {
        // The cell before this one goes back to the row's look. Adding kRow - 1 wraps within the
        // row: before column 0 comes column 3.
        ShowFrame(first + (column + kRow - 1) % kRow, 1);
        ShowFrame(cursor, 2);
        pclClient->QueueEffectSound(cellSound);
        // Comparing columns is enough, because RollRows has already stopped in the won row.
        if (now - stepStart >= shortest && column == won % kRow)
        {
            const CDUIListView& cell = *cells[size_t(cursor)];
            effects.PlaceModel(kPickEffect, cell.GetX() + cell.GetWidth() / 2, cell.GetY() + cell.GetHeight() * 4 / 5);
            effects.ShowModel(kPickEffect);
            pclClient->QueueEffectSound(pickSound);
            return NextStep(Reveal::Shown, now);
        }
        cursor = first + (column + 1) % kRow;
    }
    // Counts the steps left out between two moves: none in the first second, one in the next, two
    // in the third. At 150 ms a step the light moves every 150, then 300, then 450 ms.
    skipped = skipped >= int32_t((now - stepStart) / 1000) ? 0 : skipped + 1;
}

void CFPandoraBoxDlg::EndReveal()
{
    const PandoraBoxState::Prize& prize = GetWon();
    // Both are reset before RefreshSourceItems: running lets it enable the buttons again, and
    // stepStart at 0 lets the prize count as payment from now on.
    running = -1;
    stepStart = 0;
    SetAction(true, 500);
    if (prize.announced)
        ShowPandoraReward(prize.item, prize.count, prize.grade);
    RefreshSourceItems();
    TellNotice();
}

void CFPandoraBoxDlg::TellNotice()
{
    constexpr int32_t full = 1020;
    // The flag is cleared as it is read, so several callers can ask and a deferred notice is told
    // once.
    if (std::exchange(noticeDeferred, false))
        Tell(NotifyText(full));
}

void CFPandoraBoxDlg::RevealStep()
{
    constexpr uint32_t shown = 1000;
    const uint32_t now = pclClient->GetClock();
    switch (reveal)
    {
        case Reveal::Rows: return RollRows(now);
        case Reveal::RowBlinks: return BlinkRow(now);
        case Reveal::Cells: return RollCells(now);
        // The picked cell stays lit for a little over a second before the result is handled.
        case Reveal::Shown:
            if (now - stepStart > shown)
                EndReveal();
    }
}

// --- Each step ---

void CFPandoraBoxDlg::ShowTime()
{
    constexpr int64_t period = 30 * 60;
    constexpr int32_t width = 30, height = 40;
    const int64_t left = periodStart + period - CalendarSeconds(pclClient->GetServerTime());
    const int64_t seconds = std::max<int64_t>(left, 0);
    // Minutes and seconds become one number whose digits are written from the right: 754 seconds
    // are 12 * 100 + 34 = 1234, shown as 12:34. With an hour or more left, the images stay as they
    // were.
    if (seconds < 60 * 60)
        for (size_t i = 0, value = size_t(seconds / 60 * 100 + seconds % 60); i < digits.size(); ++i, value /= 10)
        {
            CDUIImageStatic& image = *digits[digits.size() - 1 - i];
            const auto digit = int32_t(value % 10);
            // The last three digits stay visible and the first one hides below ten minutes: 9:05
            // is 905, and nothing is left of it for the fourth digit.
            image.SetVisible(i < 3 || value > 0);
            image.SetTextureRect({ digit * width, 0, (digit + 1) * width, height });
        }
    // Once the time is up the button no longer depends on a stack that can pay. With 1799 seconds
    // or more left it is not touched at all.
    if (ready && running < 0 && left < period - 1)
        ButtonOf(kShuffle).SetEnabled(left <= 0 || CanPay(kShuffle));
}

// A board held back is shown on a step that starts without running lights, so at the earliest one
// step after EndReveal.
void CFPandoraBoxDlg::Action()
{
    if (running >= 0)
        RevealStep();
    else if (boardWaits && !AwaitsAnswer())
    {
        pclClient->GetOrOpenDialog(kPandoraCurtainDlg);
        ShowBoard();
    }
    if (running < 0)
        TellNotice(); // it was why nothing is drawn
    ShowTime();
}

void CFPandoraBoxDlg::CloseBox()
{
    if (running >= 0 || AwaitsAnswer()) // he has paid, and is to see what for
        return;
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->SetButtonBlink(kPandoraButton, false);
    pclClient->CloseDialog(kPandoraFrameDlg); // and this board with it
}
