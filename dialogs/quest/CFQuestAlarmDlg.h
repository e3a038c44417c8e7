// A quest calls: who gives it looks out over the chat. A click leads the hero to him.
#pragma once

#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

class CDUIImageStatic;
class NiAVObject;
struct QuestAlarm;

class CFQuestAlarmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 260 };

    CFQuestAlarmDlg();
    ~CFQuestAlarmDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override; // by the player: it stays away
    void Action() override;

    void Reposition(); // the chat has moved
    void SetQuest(const QuestAlarm& alarm);

private:
    void OnCreate() override;
    void Appear(bool on);
    void DropQuest();
    void AskToGo();

    CDUIImageStatic *back, *portrait, *text;
    NiPointer<NiAVObject> glow;
    Rect picturePart; // as the layout has the portrait: a face has a shape of its own
    int32_t pictureWidth = 0, pictureHeight = 0;
    int32_t quest = 0;
    bool isDismissed = false;
};
