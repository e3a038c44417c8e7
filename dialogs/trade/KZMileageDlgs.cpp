// The miles' goddess gives out what has been travelled; another window turns it into what strengthens the player.
#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/item/HelpIcon.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mileage.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/Pager.h"

#include <algorithm>
#include <vector>

// Never below zero: a missing person and a negative counter both give 0.
static int32_t OwnMiles()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self ? std::max(self->GetPointCounter(cltPersonInfo::Mileage), 0) : 0;
}

// --- Fetched ---------------------------------------------------------------------------------------------------------

class CFKZMileageGetDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Action() override;

private:
    // Fills both boxes at once, so they don't wait for the first timed Action.
    void OnCreate() override { Action(); }
    void Collect();
    static MileageState GetState();

    CDUIEditBox *waiting, *own;
};

const DialogLayout& CFKZMileageGetDlg::Layout() const
{
    using D = CFKZMileageGetDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(14573, u"colorstatictext_titlebg", kNoMouse),
        Unnamed<CDUIStatic>(14571, u"statictext_maintitle", kLineCentre),
        Unnamed<CDUIStatic>(14572, u"statictext_title"),
        Unnamed<CDUIImageStatic>(14574, u"imagestatic_description", kNoMouse),
        Unnamed<CDUIStatic>(14575, u"statictext_description", InterfaceText(5971)),
        Unnamed<CDUIStatic>(14576, u"statictext_rewardpointcaption"),
        Unnamed<CDUIStatic>(14577, u"statictext_curpoint"),
        Bind<&D::waiting>(14578, u"editbox_rewardpoint", kDisabled),
        Bind<&D::own>(14579, u"editbox_curpoint", kDisabled),
        Unnamed<CDUIImageStatic>(14580, u"imagestatic_detail", kNoMouse),
        Unnamed<CDUIButton>(14581, u"button_getpoint", Click<&D::Collect>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FKZPoint/DLG_KZPointGet.ddf",
        .dialog = u"dialog_KZPointGet",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFKZMileageGetDlg, kKZMileageGetWindow);

// Looks the kept message up at each call, so Action and Collect go by whatever is kept at that
// moment. If there is none, or its body can't be read as a MileageState, a default one takes its
// place.
MileageState CFKZMileageGetDlg::GetState()
{
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_UPDATE_KZMILEAGE_SYNC);
    return told ? told->Body<MileageState>().value_or(MileageState()) : MileageState();
}

void CFKZMileageGetDlg::Action()
{
    waiting->SetText(GroupedNumber(GetState().waiting));
    own->SetText(GroupedNumber(OwnMiles()));
}

// Refuses here, before anything is sent, what the kept state already rules out: first a day
// without a collection, then one that isn't ready. The boxes aren't touched; the next Action shows
// what has come of it.
void CFKZMileageGetDlg::Collect()
{
    constexpr int32_t nothingToday = 3185, notReady = 3186;
    const MileageState state = GetState();
    // Keeps the index within seven days: 3 stays 3, while a 7 would become 6.
    const size_t day = std::min<size_t>(pclLogic->GetServerTime().weekday, 6);
    if (state.collections[day] <= 0)
        return Tell(NotifyText(nothingToday));
    if (state.isReady != 1)
        return Tell(NotifyText(notReady));
    Send(GAMEMSG_REQUEST_KZMILEAGE_GETCOLLECTION, int32_t(0));
}

// --- Spent -----------------------------------------------------------------------------------------------------------

class CFKZMileageUseDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Action() override { ShowPoints(); }

private:
    static constexpr int32_t kRows = 5;
    struct Buff
    {
        int32_t name = 0, explanation = 0; // interface texts
        int32_t kind = 0, rates[2] = {}, time = 0, price = 0;
    };

    void OnCreate() override;
    void LoadBuffTable();
    void ShowPage();
    void Select(int32_t button);
    void ShowPoints();
    void AskUse();
    static void SendUse(const MileageBuffRequest& request);
    const Buff* GetChosen() const;

    std::array<CDUIButton*, kRows> icons;
    CDUIColorStatic* explanation;
    CDUIStatic *price, *points;
    Pager pager;
    std::vector<Buff> buffs;
    // Means something only together with the pager: on a page that begins at 5, a chosen of 2 is
    // buffs[7].
    int32_t chosen = 0; // on the page
};

const DialogLayout& CFKZMileageUseDlg::Layout() const
{
    using D = CFKZMileageUseDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::icons>(14582, u"button_buff%d", From(1), Click<&D::Select>),
        Bind<&D::explanation>(14587, u"colorstatic_explan"),
        PageButton<&D::pager, -1, &D::ShowPage>(14588, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(14589, u"button_next"),
        PageText<&D::pager>(14590, u"statictext_page"),
        Unnamed<CDUIButton>(14591, u"button_usepoint", Click<&D::AskUse>),
        Bind<&D::price>(14592, u"statictext_point1", DT_RIGHT | DT_VCENTER),
        Bind<&D::points>(14593, u"statictext_point2", DT_RIGHT | DT_VCENTER),
        Unnamed<CDUIStatic>(14594, u"statictext_etc%d", Numbers{ 1, 5 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14599, u"imagestatic_detail", kNoMouse),
        Unnamed<CDUIImageStatic>(14600, u"imagestatic_detail%d", Numbers{ 1, 6 }, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FKZPoint/DLG_KZPointUse.ddf",
        .dialog = u"dialog_kzpointuse",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 100,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFKZMileageUseDlg, kKZMileageUseWindow);

// The table comes first, as ShowPage takes the number of pages and the rows from it. The points
// are left to Action.
void CFKZMileageUseDlg::OnCreate()
{
    LoadBuffTable();
    ShowPage();
}

// One Buff takes the cells of each row, and the lambda appends a copy of it. Cells go by position,
// so the arguments must keep the order of the table's columns; kSkipCell passes over one that
// isn't used.
void CFKZMileageUseDlg::LoadBuffTable()
{
    Buff buff;
    ReadSection(
        LanguagePath(u"KZMileageBuf.ndt"), nullptr, u"KZMILEAGEBUFF_DATA", [&] { buffs.push_back(buff); }, kSkipCell,
        buff.name, kSkipCell, buff.explanation, buff.kind, buff.rates, buff.time, buff.price);
}

// Fills the five places for the current page. With 7 buffs and a page that begins at 5, the first
// two places show buffs 5 and 6 and the other three are hidden. The first place is selected anew,
// because chosen counts from the start of the page and would now mean another buff.
void CFKZMileageUseDlg::ShowPage()
{
    constexpr auto column = [](int32_t kind)
    {
        // Pairs of a buff's kind and the column for its icon: kind 17 gives 2, kind 2 gives 3, and
        // a kind not listed gives 0.
        constexpr int32_t columns[][2] = { { 0, 1 }, { 14, 1 }, { 15, 1 }, { 16, 1 }, { 1, 2 }, { 17, 2 }, { 18, 2 },
            { 19, 2 }, { 2, 3 } };
        for (const auto& each : columns)
            if (each[0] == kind)
                return each[1];
        return 0;
    };
    pager.SetCount(int32_t(buffs.size()), kRows);
    for (int32_t i = 0; i < kRows; i++)
    {
        const size_t index = size_t(pager.First() + i);
        icons[size_t(i)]->SetVisible(index < buffs.size());
        if (index >= buffs.size())
            continue;
        ShowHelpIcon(*icons[size_t(i)], column(buffs[index].kind));
        icons[size_t(i)]->SetText(InterfaceText(buffs[index].name).Get());
    }
    Select(0);
}

// Null if the page has no such row, as with an empty table; Select and AskUse rely on that. The
// pointer goes into buffs, which isn't changed after loading.
const CFKZMileageUseDlg::Buff* CFKZMileageUseDlg::GetChosen() const
{
    const size_t index = size_t(pager.First() + chosen);
    return index < buffs.size() ? &buffs[index] : nullptr;
}

// Both texts are emptied first, so a place without a buff doesn't keep those of the buff before.
void CFKZMileageUseDlg::Select(int32_t button)
{
    chosen = button;
    SelectOneOfFiveButtons(icons, button);
    explanation->SetText(u"");
    price->SetText(u"");
    const Buff* const buff = GetChosen();
    if (!buff)
        return;
    // $bufrate is the first rate once more, under a shorter name. $bufrate1 and $bufrate2 begin
    // with the same letters, and it stands behind them.
    explanation->SetText(
        InterfaceText(buff->explanation)
            .With(u"buftype", InterfaceText(buff->name).Get(), u"$buftime", buff->time, u"$point", buff->price,
                u"$bufrate1", buff->rates[0], u"$bufrate2", buff->rates[1], u"$bufrate", buff->rates[0]));
    price->SetText(GroupedNumber(buff->price));
}

void CFKZMileageUseDlg::ShowPoints() { points->SetText(GroupedNumber(OwnMiles())); }

// The request is made when the question is put, and copied into the lambda, so choosing another
// buff meanwhile doesn't change what is bought. SendUse is static and the lambda holds no this, so
// the answer doesn't need the window any more. The position counts through all pages: a page that
// begins at 5 and a chosen of 2 give 7.
void CFKZMileageUseDlg::AskUse()
{
    if (const Buff* const buff = GetChosen())
        Ask(InterfaceText(5159),
            InterfaceText(5160)
                .With(u"recommenderbuf", InterfaceText(buff->name).Get(), u"$point", buff->price)
                .c_str(),
            [request = MileageBuffRequest{ pager.First() + chosen, buff->kind, buff->price }] { SendUse(request); });
}

// The miles are compared when the answer comes, as they may have changed since the question.
// Exactly the price is enough: 500 miles pay for a buff of 500. With fewer there is a sound and a
// notice, and nothing is sent.
void CFKZMileageUseDlg::SendUse(const MileageBuffRequest& request)
{
    constexpr int16_t refused = 3;
    constexpr int32_t tooFew = 3187;
    if (OwnMiles() >= request.price)
    {
        Send(request);
        return;
    }
    pclClient->QueueEffectSound(refused);
    Tell(NotifyText(tooFew));
}
