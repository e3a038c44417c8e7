#include "dialogs/community/CFPostOfficeRecordDlg.h"

#include "dialogs/community/PostMarks.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/world/cltServerList.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFPostOfficeRecordDlg::Layout() const
{
    using D = CFPostOfficeRecordDlg;
    static constexpr ListColumn columns[] = { { 100, DT_LEFT, texts::When }, { 10 }, { 10 }, { 10 },
        { kRestOfList, DT_LEFT, InterfaceText(648) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14559, u"imagestatic_listboxbg%d", Numbers{ 1, 8 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14570, u"imagestatic_detail1", kNoMouse),
        Unnamed<CDUIButton>(14557, u"button_update", Click<&D::AskForList>),
        Bind<&D::list>(14558, u"listbox_record", Columns(columns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PostOffice/DLG_PostOfficeRecord_new.ddf",
        .dialog = u"dialog_PostOfficeRecord",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}

void CFPostOfficeRecordDlg::OnCreate()
{
    list->SetTextColor(0xFFD7B0EC);
    list->SetHeaderColor(0xFF3DBCF2);
}

void CFPostOfficeRecordDlg::AskForList() { Send(PostListRequest::kRecordType, PostListRequest()); }

void CFPostOfficeRecordDlg::Action()
{
    if (!pclClient->GetPostOffice().HasRecordsArrived())
        return;
    pclClient->GetPostOffice().SetRecordsArrived(false);
    Fill();
}

static std::u16string WhatItBrought(const PostRecord& record)
{
    char16_t name[64] = {};
    const std::u16string& known = ItemName({ record.unique, record.variant });
    CopyText(name, std::size(name), known);
    if (record.unique > 0 && record.money > 0)
        return InterfaceText(5946).With(u"itemname", name, u"$itemnum", record.count, u"$8recvmoney", record.money);
    if (record.unique > 0)
        return texts::ItemTimes.With(u"itemname", name, u"$itemnum", record.count);
    return record.money > 0 ? InterfaceText(4614).WithValues(GroupedNumber(record.money)) : InterfaceText(568).Get();
}

void CFPostOfficeRecordDlg::Fill()
{
    constexpr std::u16string_view bySystem = u"52";
    const ListRefill refill(*list);
    int64_t index = 0;
    for (const PostRecord& record : pclClient->GetPostOffice().GetRecords())
    {
        char16_t date[64] = {}, period[64] = {};
        FormatTimeText(record.date, date, std::size(date), true);
        FormatTimeText(record.period, period, std::size(period), false);
        const std::u16string name = record.name == bySystem ? InterfaceText(5601).Get() : std::u16string(record.name);
        WorldRecord server;
        const bool isNamed = pclClient->GetServerList().FindServer(record.server, server);
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%s\r\n%s", date, period), index++);
        MarkPost(row, 1, record.type - 1);
        MarkPost(row, 2, record.kind, record.unique > 0, record.money > 0);
        row.SetColumnText(
            4, (isNamed ? Format(u"[%s] %s\r\n", server.name, name) : name + u"\r\n") + WhatItBrought(record));
        uint32_t colour;
        if (record.money > 0 && pclClient->GetAmountColor(record.money, &colour) > 0)
            row.SetColor(colour);
        list->AddItem(row);
    }
}
