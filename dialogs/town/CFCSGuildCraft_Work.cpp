/*
 * Shows the order the player's guild is working on, how far it has come and who has contributed,
 * and lets the player ask to cancel it. Refresh does the filling: OnCreate runs it once, and each
 * run reads the order from the guild again, so the dialog keeps no copy that could grow old.
 * AskToCancel puts a question first, and its callback sends the request only if the same order is
 * still current.
 */
#include "dialogs/town/CFCSGuildCraft_Work.h"

#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/community/GuildCraftMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <utility>

const DialogLayout& CFCSGuildCraft_Work::Layout() const
{
    using D = CFCSGuildCraft_Work;
    static constexpr ListColumn columns[] = { { 150, kLineLeft, InterfaceText(4224) },
        { 100, kLineLeft, InterfaceText(4225) }, { 100, kLineLeft, InterfaceText(4226) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12224, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(12225, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(12226, u"imagestatic_title1", kNoMouse),
        Unnamed<CDUIImageStatic>(12227, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIImageStatic>(12228, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIStatic>(12230, u"statictext_regist"),
        Bind<&D::order>(12231, u"colorstatic_info1"),
        Bind<&D::progress>(12232, u"colorstatic_info2"),
        Unnamed<CDUIStatic>(12233, u"statictext_contribution"),
        Bind<&D::contributions>(12234, u"listbox_contribution", Columns(columns)),
        Bind<&D::cancel>(12235, u"button_cancel", Click<&D::AskToCancel>),
    };
    // Static, like the tables it points into, because the caller receives a reference that must
    // outlive this call.
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CSGuild/DLG_FCSGuild_CraftWork.ddf",
        .dialog = u"dialog_csguildcraftwork",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFCSGuildCraft_Work, CFCSGuildCraft_Work::kId);

void CFCSGuildCraft_Work::OnCreate()
{
    contributions->SetTextColor(0xFF3DBCF2);
    Refresh();
}

void CFCSGuildCraft_Work::Refresh()
{
    constexpr int32_t noOrder = 4488, orderText = 4229, progressText = 4230, running = 6367, finished = 6368;
    NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return;
    const GuildCraftOrder& work = guild->GetCraftOrder();
    // A unique of 0 or less means no order; an item that cannot be found is shown the same way.
    const cltItemInfo* const info = work.unique > 0 ? FindItemInfo({ work.unique }) : nullptr;
    // Without an order this can be true as well (0 of 0), so the tests of info are needed beside
    // it.
    const bool isFinished = work.workDone >= work.workNeeded;
    cancel->SetEnabled(info && !isFinished);
    // Runs before the early return, so the list is refilled even when there is no order to
    // describe.
    FillContributions(*guild);
    if (!info)
    {
        order->SetText(InterfaceText(noOrder).Get());
        progress->SetText(u"");
        return;
    }
    const char16_t* const craft = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    order->SetText(InterfaceText(orderText).With(u"state", TextMgrText(isFinished ? finished : running).Get(),
        u"itemname", info->GetName(), u"$8work", work.workDone, u"$8needwork", work.workNeeded, u"registname",
        work.name, u"craftname", craft ? craft : u""));
    // Whole percent, rounded down: 50 of 120 gives 5000 / 120 = 41. An order that needs no work
    // shows 0 instead of dividing by zero.
    progress->SetText(InterfaceText(progressText)
                          .With(u"$8perwork", work.workNeeded > 0 ? work.workDone * 100 / work.workNeeded : 0, u"$num",
                              work.count, u"$guildpoint", int32_t(GuildPointOfWork(work.workNeeded))));
}

void CFCSGuildCraft_Work::FillContributions(NGuildUnit& guild)
{
    std::vector<GuildContribution> sorted = guild.GetContributions();
    // Sorts a copy, most work first; members with equal work keep the guild's order.
    std::ranges::stable_sort(sorted, std::greater(), &GuildContribution::work);
    const int64_t needed = guild.GetCraftOrder().workNeeded;
    const ListRefill refill(*contributions);
    for (const GuildContribution& each : sorted)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, each.name);
        row.SetColumnText(1, Format(u"%d", each.work));
        // Measured against the work needed, not the work done so far: 25 of 200 gives 12.5%.
        row.SetColumnText(2, Format(u"%3.1f%%", needed > 0 ? double(each.work) * 100 / double(needed) : 0.0));
        contributions->AddItem(row);
    }
}

void CFCSGuildCraft_Work::AskToCancel()
{
    if (!FindOwnGuild())
        return;
    // Dereferences the guild unchecked, so both uses come after a test of FindOwnGuild.
    const auto current = []
    {
        const GuildCraftOrder& order = FindOwnGuild()->GetCraftOrder();
        return std::pair(order.id, order.unique);
    };
    Ask(MessageBoxText(546), MessageBoxText(547).Get(),
        [current, asked = current()]
        {
            // The request carries this value and neither id nor unique, so the comparison below is
            // what ties the answer to the order asked about.
            constexpr int32_t running = -1;
            if (FindOwnGuild() && current() == asked) // others may have begun the next one
                Send(GAMEMSG_REQUEST_CS_GUILDCRAFT_RESERVE_CANCEL, int32_t(running));
        });
}
