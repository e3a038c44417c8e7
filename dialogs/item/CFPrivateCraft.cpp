/*
 * Shows the player's running and finished crafting jobs side by side and lets him choose the one
 * to be worked on, cancel one or take the product. A job keeps its place in jobs for as long as it
 * is there, while the visible rows close up, so rows holds the place each row shows and clicks go
 * through it. Choosing a job sends its make type to the server, and when the chosen one ends
 * AutoChooseJob goes on to the next that is running. Cancelling and taking only send requests; the
 * job itself leaves through RemoveJob.
 */
#include "dialogs/item/CFPrivateCraft.h"

#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "game/char/CraftJob.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& CFPrivateCraft::Layout() const
{
    using D = CFPrivateCraft;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(4435, u"imagestatic_bg%d", From(1), kNoMouse | kHidden),
        Bind<&D::cancels>(4443, u"button_canclecraft%d", From(1), kHidden, Click<&D::AskToCancel>),
        Bind<&D::takes>(4447, u"button_getitem%d", From(1), kHidden, Click<&D::Take>),
        Bind<&D::icons>(4455, u"listview_item%d", From(1), kHidden),
        Bind<&D::selects>(4459, u"button_select%d", From(1), kHidden, Click<&D::ChooseRow>),
        Bind<&D::rates>(4463, u"statictext_rate%d", From(1), DT_RIGHT | DT_VCENTER, kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateCraft/DLG_PrivateCraft.ddf",
        .dialog = u"dialog_privatecraft",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .away = Away::InFights | Away::InLeagueMatches | Away::OnBattlegrounds };
    return layout;
}
REGISTER_DIALOG(CFPrivateCraft, CFPrivateCraft::kId, Made::KeepsNews);

void CFPrivateCraft::OnCreate()
{
    home = GetX();
    // The array starts with zeros, and 0 would name the first job. A row that shows nothing must
    // hold -1.
    rows.fill(-1);
}

// It stands beside the row of the squad's portraits.
void CFPrivateCraft::Action()
{
    constexpr int32_t gap = 5;
    int32_t wanted = home;
    // If both windows are open the later in this list decides, even if the other reaches further
    // right. A window at 10 with a width of 200 puts this one at 215.
    for (const WindowId id : { CFPartyListDlg::kId, CFQuestConditionDlg::kId })
        if (const CDialogInterface* const dialog = pclClient->GetDialog(id); dialog && dialog->IsVisible())
            wanted = dialog->GetX() + dialog->GetWidth() + gap;
    if (wanted != GetX())
        SetPosition(wanted, GetY());
}

int32_t CFPrivateCraft::CountJobs() const
{
    // A job whose craft has become empty is not counted although it still holds its place.
    return int32_t(std::ranges::count_if(jobs, [](const Job& job) { return job.craft && !job.craft->IsEmpty(); }));
}

void CFPrivateCraft::AddJob(CraftJob& job, int32_t makeType)
{
    const auto known = std::ranges::find(jobs, &job, &Job::craft);
    const auto free = std::ranges::find(jobs, nullptr, &Job::craft);
    // Jobs are told apart by address. One that is known already keeps its place and make type, and
    // with all three places taken a new one is not added; both cases only redraw.
    if (known != jobs.end() || free == jobs.end())
        return Refresh();
    *free = { &job, makeType };
    Refresh();
    AutoChooseJob();
    SetVisible(true);
}

void CFPrivateCraft::RemoveJob(const CraftJob& job)
{
    const auto known = std::ranges::find(jobs, &job, &Job::craft);
    if (known == jobs.end())
        return;
    // AutoChooseJob leaves an existing choice alone, so the choice must be dropped before the
    // place is emptied, or it would go on pointing there.
    if (known - jobs.begin() == chosen)
        chosen = -1;
    *known = {};
    Refresh();
    AutoChooseJob();
    if (CountJobs() == 0)
        CloseDialog();
}

void CFPrivateCraft::EndChoice(int32_t makeType)
{
    // The job stays in its place, so that its product can still be taken. It must no longer be in
    // the Running state by now, or AutoChooseJob could pick it again.
    if (chosen < 0 || jobs[size_t(chosen)].makeType != makeType)
        return;
    chosen = -1;
    AutoChooseJob();
}

// --- What it shows ---------------------------------------------------------------------------------------------------

void CFPrivateCraft::Refresh()
{
    constexpr int32_t width = 77, height = 56;
    int32_t row = 0;
    for (int32_t place = 0; place < kJobs; place++)
    {
        const CraftJob* const craft = jobs[size_t(place)].craft;
        if (craft && !craft->IsEmpty() && (craft->state == CraftJob::Running || craft->state == CraftJob::Finished))
            ShowRow(row++, place);
    }
    // The window is as wide as its rows, 77 each, so two jobs make 154. With none it keeps the
    // width of one.
    SetLocationAndSize(GetX(), GetY(), width * std::max(row, 1), height);
    for (; row < kJobs; row++)
    {
        // Rows left over lose their job as well as their controls, so that no old place remains
        // behind them.
        rows[size_t(row)] = -1;
        for (CDUIControl* const part : std::initializer_list<CDUIControl*>{
                 backs[row], cancels[row], takes[row], icons[row], selects[row], rates[row] })
            part->SetVisible(false);
    }
}

void CFPrivateCraft::ShowRow(int32_t row, int32_t place)
{
    constexpr int32_t takeTip = 697;
    constexpr int32_t tips[] = { 14, 263, 264 };
    const size_t at = size_t(row);
    const Job& job = jobs[size_t(place)];
    const CraftJob& craft = *job.craft;
    const bool running = craft.state == CraftJob::Running;
    // More left than the total counts as nothing done.
    const int64_t done = std::max<int64_t>(craft.total - craft.left, 0);
    rows[at] = place;
    SetItemInfoToListView(icons[at], &craft.item);
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ backs[at], icons[at] })
        part->SetVisible(true);
    // A finished job has no progress, cannot be chosen or cancelled, and shows the button for
    // taking instead.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{ selects[at], rates[at], cancels[at] })
        part->SetVisible(running);
    takes[at]->SetVisible(!running);
    takes[at]->SetTipText(InterfaceText(takeTip).WithValues(craft.item.count).c_str());
    // With a total of 200 and 50 left, 150 are done and the row shows 75%. A total of 0 shows 0%
    // and is not divided by.
    rates[at]->SetText(Format(u"%d%%", craft.total > 0 ? done * 100 / craft.total : 0));
    selects[at]->SetSelected(place == chosen);
    const std::u16string& name = ItemName(craft.item);
    selects[at]->SetTipText(ToolTipText(tips[size_t(std::clamp(job.makeType, 0, 2))])
                                .With(u"itemname", name, u"$itemnum", craft.item.count, u"$8craftnum", done,
                                    u"$8totalcraftnum", craft.total)
                                .c_str());
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFPrivateCraft::Choose(int32_t place)
{
    constexpr int32_t names[] = { 6388, 6390, 6389 };
    // A row that shows no job passes -1 through ChooseRow.
    if (place < 0)
        return;
    const int32_t makeType = jobs[size_t(place)].makeType;
    const char16_t* const name = TextMgrText(names[size_t(std::clamp(makeType, 0, 2))]).Get();
    // Set before Refresh, which marks the row of the chosen place.
    chosen = place;
    Tell(NotifyText(1811).With(u"maketype1", name, u"maketype2", name));
    Send(GAMEMSG_REQUEST_SETCRAFTMODE, int16_t(makeType));
    Refresh();
}

void CFPrivateCraft::AutoChooseJob()
{
    if (chosen >= 0)
        return;
    for (int32_t place = 0; place < kJobs; place++)
        if (const CraftJob* const craft = jobs[size_t(place)].craft; craft && craft->state == CraftJob::Running)
            return Choose(place);
    // With no running job the server is told -1, so that no kind of craft remains set there.
    Send(GAMEMSG_REQUEST_SETCRAFTMODE, int16_t(kNone));
}

void CFPrivateCraft::SendFor(const Job& job, int32_t ownCommand, int32_t houseCommand)
{
    struct HouseRequest
    {
        int32_t command;
        int16_t unique;
        uint8_t unused[2];
    };
    if (!job.craft)
        return;
    // An own job is named by the command alone, a job of a house also by the product's unique.
    if (job.makeType == kOwn)
        Send(GAMEMSG_REQUEST_TGAMEMSG, ownCommand);
    else
        Send(GAMEMSG_REQUEST_TGAMEMSG, HouseRequest{ houseCommand, job.craft->item.unique, {} });
}

void CFPrivateCraft::AskToCancel(int32_t row)
{
    constexpr int32_t cancelOwn = 18, cancelInHouse = 20;
    const int32_t place = rows[size_t(row)];
    if (place < 0)
        return;
    Ask(MessageBoxText(494), MessageBoxText(260),
        [this, job = jobs[size_t(place)], product = jobs[size_t(place)].craft->item.unique]
        {
            // The job's owner may have let go of it while the question stood, so its address is
            // searched among the jobs before anything is read through it. The same record may also
            // hold another product by then, which must not be cancelled by this answer.
            const bool isKnown = std::ranges::find(jobs, job.craft, &Job::craft) != jobs.end();
            if (isKnown && job.craft->item.unique == product && job.craft->state == CraftJob::Running)
                SendFor(job, cancelOwn, cancelInHouse);
        });
}

void CFPrivateCraft::Take(int32_t row)
{
    constexpr int32_t takeOwn = 19, takeInHouse = 21;
    const int32_t place = rows[size_t(row)];
    constexpr uint8_t nobody = 255;
    if (place < 0 || !FindOwnPerson())
        return;
    const Job& job = jobs[size_t(place)];
    // Room for the product is looked for first, so a full bag is reported at once and no request
    // goes out.
    if (pclClient->GetPersonInfoManager().PlaceItemInSquad(kOwnSlot, job.craft->item, nobody).IsFound())
        SendFor(job, takeOwn, takeInHouse);
    else
        Tell(texts::BagFull);
}
