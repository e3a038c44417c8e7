/*
 * Calls the player to a quest with a picture and a glow placed over the chat. SetQuest fills the
 * window from an alarm, and Action, run every 100 ms, shows or hides it by the hero's state. A
 * click on the text asks whether to go and then sends the hero towards the quest giver, while
 * Escape asks the alarm manager for the next alarm. Show and Hide also record the player's wish in
 * isDismissed, whereas Appear changes only what is seen.
 */
#include "dialogs/quest/CFQuestAlarmDlg.h"

#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "engine/render/ModelLoading.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/QuestWays.h"
#include "game/quest/cltQuestManagerOld.h"
#include "present/SceneHelpers.h"
#include "present/managers/cltEventTournamentManager.h"
#include "scenegraph/NiAVObject.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFQuestAlarmDlg::Layout() const
{
    using D = CFQuestAlarmDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(0, u"imagestatic_BG", kNoMouse),
        Bind<&D::portrait>(5186, u"imagestatic_portrait"),
        Bind<&D::text>(5187, u"imagestatic_text", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::AskToGo>),
        CloseButton(u"button_dummy", kHidden | kForEscape, Click<&D::DropQuest>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/QuestAlarm/DLG_QuestAlarm.ddf",
        .dialog = u"dialog_questalarm",
        .controls = controls,
        .actionMs = 100,
        .whole = true,
    };
    return layout;
}
REGISTER_DIALOG(CFQuestAlarmDlg, CFQuestAlarmDlg::kId);

CFQuestAlarmDlg::CFQuestAlarmDlg() = default;
CFQuestAlarmDlg::~CFQuestAlarmDlg() = default;

void CFQuestAlarmDlg::OnCreate()
{
    constexpr float kSize = 2.885f;
    // SetQuest puts this cut and size back before an alarm draws its face, so one face's shape
    // does not carry over to the next.
    picturePart = portrait->GetTextureRect();
    pictureWidth = portrait->GetWidth();
    pictureHeight = portrait->GetHeight();
    glow = LoadNif("NGimg\\QuestAlarmEffect.nif");
    if (glow)
    {
        glow->SetScale(kSize);
        Attach3DObject(glow);
        SetNodePosition(glow, back->GetX() + back->GetWidth() / 2, back->GetY() + back->GetHeight() / 2);
    }
    Reposition();
}

void CFQuestAlarmDlg::Reposition()
{
    if (const auto* const chat = pclClient->GetDialog<CFChatDlg>())
        chat->PlaceAbove(*this);
}

void CFQuestAlarmDlg::Appear(bool on)
{
    SetVisible(on);
    if (!glow)
        return;
    // The glow is a scene node and no control, so it is switched by hand together with the window.
    glow->SetCulled(!on);
    if (on)
        StartControllers(glow);
}

void CFQuestAlarmDlg::Show()
{
    isDismissed = false;
    Appear(true);
}

void CFQuestAlarmDlg::Hide()
{
    isDismissed = true;
    Appear(false);
}

void CFQuestAlarmDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    // A dismissal outlasts a new alarm: SetQuest leaves isDismissed alone, and Show clears it.
    const bool isWanted = self && !self->IsInBattle() && !isDismissed && !HasAppliedForShootOut() &&
                          !pclClient->GetDialog(CFCorpsCreateAlarmDlg::kId);
    if (isWanted != IsVisible())
        Appear(isWanted);
}

void CFQuestAlarmDlg::SetQuest(const QuestAlarm& alarm)
{
    const char16_t* const title = Quests().GetQuestTitle(alarm.quest);
    // Without a title nothing is touched, and the former quest stays in the window.
    if (!title)
        return;
    quest = alarm.quest;
    portrait->SetTextureRect(picturePart);
    portrait->SetWidth(pictureWidth);
    portrait->SetHeight(pictureHeight);
    alarm.ShowIn(*portrait);
    text->SetToolTipText(InterfaceText(6262).With(u"QUEST", title) + u"\r\n" + InterfaceText(6263).Get());
    // Settles the visibility now instead of at the next tick.
    Action();
}

void CFQuestAlarmDlg::DropQuest() { Quests().GetAlarms().ShowNextQuestAlarm(true); }

void CFQuestAlarmDlg::AskToGo()
{
    // The quest is captured by value because another alarm may come while the question is open.
    // Asked about quest 12 with 15 now on show, a yes still leads to the giver of 12, and 15 is
    // not dropped.
    Ask(texts::Battle, MessageBoxText(1443),
        [this, asked = quest]
        {
            QuestLocation giver;
            cltCharClient* const self = FindOwnChar();
            if (self && GetNpcLocation(Quests().FindListedQuest(asked), giver))
                self->MoveToNear(giver.map, giver.x, giver.y);
            if (quest == asked)
                DropQuest();
        });
}
