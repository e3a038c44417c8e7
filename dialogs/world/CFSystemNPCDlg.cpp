/*
 * Presents one kind of NPC with name, greeting, model and a list of functions. SetSystemNpc stores
 * the kind and fills the window for it. A change in the list leads to Choose, which passes the
 * selected line's values and the stored kind to RunFunction.
 */
#include "dialogs/world/CFSystemNPCDlg.h"

#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/world/cltSystemNPCInfo.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"

const DialogLayout& CFSystemNPCDlg::Layout() const
{
    using D = CFSystemNPCDlg;
    // One column is laid out, though Choose reads a value from a second one too.
    static constexpr ListColumn columns[] = { { kRestOfList, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(0, u"imagestatic_border", kNoMouse),
        Bind<&D::npcName>(2130, u"statictext_npcname", kLineCentre),
        Bind<&D::conversation>(2131, u"colorstatic_conversation", kNoMouse),
        Bind<&D::functions>(2132, u"listbox_questlist", Columns(columns), Change<&D::Choose>),
        Bind<&D::modelPlace>(2127, u"statictext_modelBase"),
        Unnamed<CDUIStatic>(2128, u"statictext_modelClip"),
        CloseButton(u"button_exit", Click<&D::CloseNpcTalkDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NewQuestDlg/DLG_NewQuest.ddf",
        .dialog = u"dialog_NewQuest",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFSystemNPCDlg, CFSystemNPCDlg::kId);

void CFSystemNPCDlg::OnCreate()
{
    // These quest windows are closed when this one is created, while CFQuestInfoV2Dlg below is
    // only made invisible.
    for (const WindowId other : { CFNewQuestDlg::kId, CFQuestLimitNotifyDlg::kId })
        pclClient->CloseDialog(other);
    conversation->SetLineSpacing(4);
    functions->ShowHeader(false);
    SetSelectionBar(*functions, { u"DUI/Image/SystemNPC_305X25_SelectBar.TGA", { 0, 0, 305, 25 } });
    pclClient->SetDialogVisible(CFQuestInfoV2Dlg::kId, false);
}

void CFSystemNPCDlg::SetSystemNpc(int32_t newKind)
{
    // Kept for Choose, which needs the kind again when a line is selected.
    kind = newKind;
    Show();
    OpenNpcTalk(kId);
    const char16_t* const greeting = GetSystemNPCInfo().GetKindText(kind);
    npcName->SetText(FindKindName(kind));
    // A kind without a text gives null; the empty text then also clears the greeting of the kind
    // shown before.
    conversation->SetText(greeting ? greeting : u"");
    GetSystemNPCInfo().FillMenu(kind, functions);
    model.Show(kind, *this, *modelPlace);
}

void CFSystemNPCDlg::Choose()
{
    // The change may leave no line selected, and then there is nothing to run.
    const CDUIListBoxItem* const line = functions->GetSelectedItem();
    if (!line)
        return;
    // Both values come from the line itself, so the order of the list does not matter here.
    GetSystemNPCInfo().RunFunction(int32_t(line->columns[0].userValue), kind, int32_t(line->columns[1].userValue),
        pclClient->GetScreenEffect().IsNpcTalkMode());
}
