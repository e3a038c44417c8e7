/*
 * Shows how the server mission stands: the ranking, the progress gauge, the rewards and the
 * player's own gifts to collect. All of this comes from the state that GetServerMission returns,
 * and the three Refresh methods each redraw one part of it without asking the server. OnCreate
 * draws what is known already and then sends for the player's own data. A second, small dialog
 * tells how the mission ended.
 */
#include "dialogs/event/CFServerMissionDlg.h"

#include "base/NamedText.h"
#include "dialogs/event/CFServerMissionEndDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/quest/ServerMission.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFServerMissionDlg::Layout() const
{
    using D = CFServerMissionDlg;
    static constexpr ListColumn columns[] = { { 30, kLineCentre, texts::Number }, { 120, kLineLeft, texts::Name },
        { 50, kLineCentre, texts::Level }, { 190, kLineRight, texts::Points } };
    static constexpr const char16_t *bars[] = { u"titlebar", u"titlebar_sub1", u"titlebar_sub2", u"titlebar_sub3" },
                                    *backs[] = { u"info_back", u"userlist_back" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14905, u"imagestatic_%s", Each{ bars }, kNoMouse),
        Unnamed<CDUIStatic>(14909, u"statictext_title", DT_CENTER, kNoMouse),
        Unnamed<CDUIStatic>(14910, u"statictext_title_sub%d", Numbers{ 1, 3 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14913, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Bind<&D::ranking>(14915, u"listbox_userlist", Columns(columns), HeaderColour{ 0xFF3DBCF2 }),
        Bind<&D::take>(14916, u"button_itemget%d", From(1), kDisabled, Click<&D::TakeReward>),
        Bind<&D::items>(14918, u"listview_item%d", From(1)),
        Unnamed<CDUIImageStatic>(14923, u"imagestatic_gageback", kNoMouse),
        Bind<&D::gauge>(14922, u"imagestatic_gage", kNoMouse),
        Bind<&D::mission>(14924, u"colorstatic_missioninfo"),
        Bind<&D::reward>(14925, u"colorstatic_rewardinfo"),
        Bind<&D::percentage>(14926, u"statictext_count", DT_CENTER, kNoMouse),
        Unnamed<CDUIColorStatic>(14927, u"colorstatic_noticeinfo"),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ServerMission/DLG_ServerMission.ddf", .dialog = u"dialog_ServerMission", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFServerMissionDlg, CFServerMissionDlg::kId);

void CFServerMissionDlg::OnCreate()
{
    constexpr int32_t x = 400, y = 80;
    SetPosition(x, y);
    // Draws from the state as it stands, so the window need not wait for the answer to the request
    // below.
    RefreshRanking();
    RefreshInfo();
    RefreshRewardItems();
    Send(GAMEMSG_REQUEST_SERVERMISSION_PERSONINFOGET, uint8_t(0));
}

static CDUIListBoxItem MakeRow(int32_t rank, const std::u16string& name, int32_t level, int64_t score)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, Format(u"%d", rank));
    row.SetColumnText(1, name);
    row.SetColumnText(2, Format(u"%d", level));
    row.SetColumnText(3, GroupedNumber(score));
    return row;
}

void CFServerMissionDlg::RefreshRanking()
{
    constexpr Color ownColour = 0xFFE4B200;
    const ServerMissionState& state = GetServerMission();
    const cltCharClient* const self = FindOwnChar();
    ranking->RemoveAllItems();
    // Without a mission the list stays empty, with no blank rows either.
    if (!state.HasMission())
        return;
    constexpr size_t rows = 10;
    // Short rankings are filled up with blank rows: 3 entries give 7 blanks, which keeps the
    // player's own row in eleventh place.
    for (size_t row = 0; row < rows; ++row)
        if (row < state.ranking.size())
        {
            const ServerMissionEntry& entry = state.ranking[row];
            ranking->AddItem(MakeRow(int32_t(row) + 1, std::u16string(entry.name), entry.level, entry.score));
        }
        else
            ranking->AddItem({});
    // A negative ownRank means there is no row of one's own to show.
    if (state.ownRank < 0 || !self)
        return;
    // Name and level come from the live character, rank and score from the mission state. The rank
    // is shown as it stands, whereas the listed ones are index plus one.
    CDUIListBoxItem own = MakeRow(state.ownRank, self->GetName(), self->GetLevel(), state.own.score);
    own.SetColor(ownColour);
    ranking->AddItem(own);
}

void CFServerMissionDlg::RefreshInfo()
{
    constexpr int32_t fullWidth = 290, missionDay = 13;
    const ServerMissionState& state = GetServerMission();
    // A negative percentage counts as 0, since it would make the width negative.
    const int32_t percent = std::max(state.GetPercent(), 0);
    // Multiplied before the division, as whole numbers would otherwise drop the fraction: 45 gives
    // 13050 / 100 = 130.
    gauge->SetWidth(percent * fullWidth / 100);
    gauge->SetVisible(percent > 0);
    // An item without info gets an empty name instead of a null dereference.
    const auto nameOf = [](const ServerMissionReward& item)
    { return FindItemInfo({ item.unique }) ? FindItemInfo({ item.unique })->GetName() : u""; };
    const auto& [first, second] = state.rewards;
    // One reward is enough for the text; it is cleared if both ids are 0.
    reward->SetText(first.unique || second.unique
                        ? InterfaceText(6006).With(u"ITEMNAME1", nameOf(first), u"%ITEMNUM1", first.count, u"ITEMNAME2",
                              nameOf(second), u"%ITEMNUM2", second.count)
                        : std::u16string());
    if (state.active)
    {
        percentage->SetText(Format(u"%d%%", percent));
        // Each mission has its text at 6021 plus its number, so mission 2 reads text 6023.
        mission->SetText(Format(u"%s %s", InterfaceText(6005).Get(), InterfaceText(6021 + state.mission).Get()));
        return;
    }
    percentage->ClearText();
    // With no active mission the text depends on whether the event switch ends today.
    mission->SetText(InterfaceText(pclClient->GetEventSwitches().EndsToday(missionDay) ? 6236 : 6043).Get());
}

void CFServerMissionDlg::RefreshRewardItems()
{
    for (size_t i = 0; i < items.size(); ++i)
    {
        // The rewards are read by the index of items, so there must be at least as many of them.
        const ServerMissionReward& item = GetServerMission().personalRewards[i];
        items[i]->RemoveAllItems();
        if (item.unique)
            SetItemKindInfoToListView(items[i], { item.unique }, cltItem::kPlainGrade, item.count);
    }
    // The same rewards decide which buttons work, so these are set right after.
    Action();
}

// One is collected after the other.
void CFServerMissionDlg::Action()
{
    for (size_t i = 0; i < take.size(); ++i)
        take[i]->SetEnabled(GetServerMission().personalRewards[i].count > 0 && !AwaitsAnswer());
}

void CFServerMissionDlg::TakeReward(int32_t which)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Just the success of the search matters; the place it finds is not sent.
    uint8_t container;
    int16_t slot;
    if (!self || !self->FindFreeMasterSlot(container, slot))
        return Tell(NotifyText(266));
    Send(GAMEMSG_REQUEST_SERVERMISSION_REWARDITEMGET, which);
    // Updates the buttons at once, so AwaitsAnswer can turn them off before a second click.
    Action();
}

// --- Its end ---------------------------------------------------------------------------------------------------------

const DialogLayout& CFServerMissionEndDlg::Layout() const
{
    using D = CFServerMissionEndDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(14928, u"statictext_title", DT_CENTER, kNoMouse),
        Bind<&D::notice>(14929, u"colorstatic_notice"),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ServerMission/DLG_ServerMissionEnd.ddf",
        .dialog = u"dialog_ServerMissionEnd",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFServerMissionEndDlg, CFServerMissionEndDlg::kId);

void CFServerMissionEndDlg::SetEndKind(int32_t kind)
{
    constexpr int32_t reached = 2, missed = 3;
    // Other kinds leave both texts as they are. Kind 2 takes texts 6009 and 6010, kind 3 takes
    // 6011 and 6012.
    if (kind != reached && kind != missed)
        return;
    title->SetText(InterfaceText(kind == reached ? 6009 : 6011).Get());
    notice->SetText(InterfaceText(kind == reached ? 6010 : 6012).Get());
}
