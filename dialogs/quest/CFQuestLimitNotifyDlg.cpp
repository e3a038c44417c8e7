/*
 * Shows one character with its name, its model and a line of speech, in a window that takes the
 * place of two other dialogs. A caller sets the speaker with SetNpc, which also shows the window,
 * and the words with SetTextId or SetText. The two are independent, so a new speaker leaves the
 * old words standing until they are replaced.
 */
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"

#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/world/CFSystemNPCDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFQuestLimitNotifyDlg::Layout() const
{
    using D = CFQuestLimitNotifyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::npcName>(13696, u"statictext_npcname", kLineCentre),
        Bind<&D::conversation>(13697, u"colorstatic_conversation"),
        CloseButton(u"button_exit", Click<&D::CloseNpcTalkDialog>),
        Bind<&D::modelPlace>(13698, u"statictext_modelBase"),
        Unnamed<CDUIStatic>(13699, u"statictext_modelClip"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/QuestLimitNotify/DLG_QuestLimitNotify.ddf",
        .dialog = u"dialog_limitnotify",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFQuestLimitNotifyDlg, CFQuestLimitNotifyDlg::kId);

void CFQuestLimitNotifyDlg::OnCreate()
{
    for (const WindowId other : { CFNewQuestDlg::kId, CFSystemNPCDlg::kId })
        pclClient->CloseDialog(other);
}

void CFQuestLimitNotifyDlg::SetNpc(int32_t kind)
{
    npcName->SetText(FindKindName(kind));
    Show();
    // The talk target may be gone or be of another kind than the speaker, and then SeeSpeakerIn is
    // left out. The model is shown in either case, as it needs just the kind.
    if (const cltCharClient* const clicked = FindCharacter(pclClient->GetTalkTarget());
        clicked && clicked->GetKind() == kind)
        SeeSpeakerIn(kId);
    model.Show(kind, *this, *modelPlace);
}

void CFQuestLimitNotifyDlg::SetTextId(int32_t text) { SetText(GetText_TextmgrNPC(text)); }

void CFQuestLimitNotifyDlg::SetText(const char16_t* text) { conversation->SetText(text); }
