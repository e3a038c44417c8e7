// Groups of quests that somebody lets the player do once more, for a fee.
#include "core/WindowIds.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"
#include "ui/ListColumns.h"

#include <set>

namespace
{
    // The list is filled once, when the window is created, and no pointer to a group is kept.
    // Column 0 of each row carries the first quest of its group as a key. FindGroup turns the
    // selected row back into the entry, both for the details that are shown and for the request
    // that is sent.
    class CFQuestInitDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void FillList();
        void ShowGroup();
        void AskReset();
        const QuestInitEntry* FindGroup() const; // the chosen one

        // These have no initial value. The bindings in Layout name them and OnCreate already uses
        // them, so nothing may touch them earlier.
        CDUIStatic *people, *item;
        CDUIEditBox* explanation;
        CDUIListBox* groups;
    };

    constexpr int32_t kQuests = 489; // "%d"

    // The key of a group, in its row and in the request, so two groups must not begin with the
    // same quest. A group without quests gets -1.
    int32_t FirstQuestOf(const QuestInitEntry& group) { return group.quests.empty() ? -1 : group.quests[0]; }
}

const DialogLayout& CFQuestInitDlg::Layout() const
{
    using D = CFQuestInitDlg;
    static constexpr ListColumn columns[] = { { 250, kLineLeft, InterfaceText(1017) },
        { 110, kLineLeft, InterfaceText(1018) } };
    // Static, like the layout that refers to it: Layout hands out a reference, which has to stay
    // valid after the call.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5383, u"imagestatic_titleBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5384, u"imagestatic_nameBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5385, u"imagestatic_chatBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5386, u"imagestatic_infoBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5387, u"imagestatic_needItemBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5388, u"imagestatic_targetNpcBack", kNoMouse),
        Unnamed<CDUIImageStatic>(5390, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIImageStatic>(5391, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIStatic>(5374, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(5375, u"statictext_npcname", kLineLeft),
        Bind<&D::people>(5389, u"statictext_targetnpc"),
        Bind<&D::explanation>(5376, u"editbox_explain"),
        Bind<&D::groups>(5377, u"listbox_questinit", Columns(columns), Change<&D::ShowGroup>),
        Unnamed<CDUIStatic>(5378, u"statictext_itemtitle", kLineLeft),
        Bind<&D::item>(5379, u"statictext_item", kLineLeft),
        Unnamed<CDUIStatic>(5380, u"statictext_questtypetitle", kLineLeft),
        Unnamed<CDUIButton>(5381, u"button_questinit", Click<&D::AskReset>),
        CloseButton(u"button_close", Click<&D::CloseNpcTalkDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestInit/DLG_QuestInit.ddf",
        .dialog = u"dialog_questinit",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFQuestInitDlg, kQuestInitWindow);

void CFQuestInitDlg::OnCreate()
{
    constexpr Color blue = 0xFF3DBCF2;
    groups->ShowHeader(true);
    groups->SetTextColor(blue);
    SetSelectionBar(*groups, { u"DUI\\Common\\Common_SelectListBox_350X18_00_000_.TGA", { 0, 0, 350, 18 } });
    explanation->SetMode(CDUIEditBox::kReadOnly, true);
    explanation->SetText(InterfaceText(4549).Get());
    FillList();
}

void CFQuestInitDlg::FillList()
{
    constexpr Color grey = 0xFF646464, white = 0xFFFFFFFF;
    // Ends at the first index for which GetEntry gives null, so a gap in the entries would hide
    // those behind it.
    for (int32_t i = 0; const QuestInitEntry* const group = Quests().GetQuestInitInfo().GetEntry(i); i++)
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, InterfaceText(group->value).Get(), FirstQuestOf(*group));
        row.SetColumnText(1, InterfaceText(kQuests).WithValues(int32_t(group->quests.size())));
        // Grey stands for every answer but Available. A grey row can still be selected, and as the
        // colour dates from the filling, AskReset checks again when the button is pressed.
        row.SetColor(group->CheckInitAvailable(kOwnSlot) == QuestInitEntry::Available ? white : grey);
        groups->AddItem(row);
    }
    // ShowGroup is called directly so that the details of the first group are there at once. With
    // no row selected it finds no group and leaves the texts alone.
    groups->SetSelectedIndex(0);
    ShowGroup();
}

const QuestInitEntry* CFQuestInitDlg::FindGroup() const
{
    const CDUIListBoxItem* const row = groups->GetSelectedItem();
    if (!row)
        return nullptr;
    const cltQuestInitInfo& all = Quests().GetQuestInitInfo();
    // The key gives an index, and the index gives the entry. Callers have to be ready for null.
    return all.GetEntry(all.FindByFirstQuest(int32_t(row->columns[0].userValue)));
}

// What it costs, and who gives these quests.
void CFQuestInitDlg::ShowGroup()
{
    const QuestInitEntry* const group = FindGroup();
    const cltItemInfo* const fee = group ? FindItemInfo({ group->feeItem }) : nullptr;
    // Without a group, or when its fee item is not found, both texts stay as they were.
    if (!fee)
        return;
    item->SetText(fee->GetName());
    // Keeps a giver from being named twice, while the names follow the order of the quests. Givers
    // 7, 7 and 9 give two names with one slash between them; a quest whose giver is not above 0
    // adds nothing.
    std::set<int32_t> givers;
    std::u16string names;
    for (const int32_t quest : group->quests)
        if (const int32_t giver = Quests().FindListedQuest(quest); giver > 0 && givers.insert(giver).second)
            names.append(names.empty() ? u"" : u"/").append(FindKindName(giver));
    people->SetText(names);
}

void CFQuestInitDlg::AskReset()
{
    const QuestInitEntry* const group = FindGroup();
    if (!group)
        return;
    const char16_t* const name = InterfaceText(group->value).Get();
    switch (group->CheckInitAvailable(kOwnSlot))
    {
        case QuestInitEntry::Available:
            // The request names the group by its first quest, not by its row, and the question
            // names it by its title.
            AskToSend(InterfaceText(1014), MessageBoxText(554).WithValues(name), GAMEMSG_REQUEST_QUESTTYPEINIT,
                FirstQuestOf(*group));
            break;
        case QuestInitEntry::FeeMissing: return Tell(NotifyText(545));
        case QuestInitEntry::FeeLocked: break; // the item itself says why
        case QuestInitEntry::NotAllDone: return Tell(NotifyText(546).WithValues(name));
        case QuestInitEntry::NoMoreToday: return Tell(NotifyText(1876));
    }
}
