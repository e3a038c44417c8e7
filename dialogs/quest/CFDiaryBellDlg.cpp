/*
 * Keeps the notices received from the server and lists those whose time has come. SetNotices
 * stores and lists them; Action, set to a minute's interval, lists them again so that they appear
 * and vanish by the server's clock, or asks for them while there are none. Each listing also tells
 * the diary whether its mark should show something new.
 */
#include "dialogs/quest/CFDiaryBellDlg.h"

#include "dialogs/quest/CFDiaryMainDlg.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/ServerSeconds.h"
#include "game/common/cltUrlManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

const DialogLayout& CFDiaryBellDlg::Layout() const
{
    using D = CFDiaryBellDlg;
    static constexpr ListColumn columns[] = { { 400 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::titles>(11065, u"listbox_title", Columns(columns), Change<&D::ShowChosen>),
        Bind<&D::title>(11066, u"statictext_ball_title"),
        Bind<&D::link>(11067, u"button_url", InterfaceText(3140), kLineCentre, kHidden, Click<&D::OpenLink>),
        Bind<&D::text>(11068, u"colorstatic_info"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryBallDlg.ddf",
        .dialog = u"dialog_DiaryBall",
        .controls = controls,
        .actionMs = 60'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFDiaryBellDlg, CFDiaryBellDlg::kId);

// The start counts and the end doesn't: a notice from 100 to 200 is up at 100 and at 199, but no
// longer at 200.
static bool IsUp(const DiaryNotice& notice, int64_t now) { return notice.start <= now && now < notice.end; }

void CFDiaryBellDlg::OnCreate()
{
    Send(GAMEMSG_REQUEST_KZDIARY_NEWMODE, int32_t(0));
    Action();
}

void CFDiaryBellDlg::Action()
{
    if (notices.empty())
        Send(GAMEMSG_REQUEST_KZDIARY_BALLINFO, int32_t(0));
    else
        ListNotices();
}

bool CFDiaryBellDlg::HasNotices() const { return titles->GetCount() > 0; }

void CFDiaryBellDlg::SetNotices(std::vector<DiaryNotice> newNotices)
{
    notices = std::move(newNotices);
    ListNotices();
}

void CFDiaryBellDlg::ListNotices()
{
    constexpr Color ink = 0xFF554D3F;
    constexpr int64_t staysNew = 2 * 24 * 3600;
    const int64_t now = GetServerSeconds();
    bool isNew = false;
    const ListRefill refill(*titles);
    for (size_t i = 0; i < notices.size(); i++)
    {
        if (!IsUp(notices[i], now))
            continue;
        // A notice that began 47 hours ago still counts as new, one of 49 hours doesn't. Those not
        // yet up or already over were skipped above.
        isNew |= now - notices[i].start < staysNew;
        CDUIListBoxItem row;
        // The row carries the notice's place in the vector, because skipped notices make row
        // numbers differ from it.
        row.SetColumnTextAndValue(0, notices[i].title, int64_t(i));
        row.SetColor(ink);
        titles->AddItem(row);
    }
    // Must come after the rows are added: SetNew calls HasNotices, which counts them.
    if (auto* const diary = pclClient->GetDialog<CFDiaryMainDlg>())
        diary->SetNew(isNew);
}

void CFDiaryBellDlg::ShowChosen()
{
    const DiaryNotice* const chosen = GetChosen();
    title->SetText(chosen ? std::u16string(chosen->title) : std::u16string());
    text->SetText(chosen ? std::u16string(chosen->text) : std::u16string());
    // A link that is empty or begins with the character 0 counts as none and hides the button.
    link->SetVisible(chosen && !chosen->link.empty() && !std::u16string_view(chosen->link).starts_with(u'0'));
}

const DiaryNotice* CFDiaryBellDlg::GetChosen() const
{
    const CDUIListBoxItem* const row = titles->GetSelectedItem();
    // Without a selection the place is one past the end, so the check below turns it into null, as
    // it does with a row whose number no longer fits.
    const size_t place = row ? size_t(row->columns[0].userValue) : notices.size();
    return place < notices.size() ? &notices[place] : nullptr;
}

void CFDiaryBellDlg::OpenLink()
{
    constexpr int32_t shown = 1;
    if (const DiaryNotice* const chosen = GetChosen())
        pclClient->GetUrlManager().ShellOpen(std::u16string(chosen->link).c_str(), shown);
}
