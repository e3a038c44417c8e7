// The figure of a character who talks to the player, in the dialog of the talk.
#pragma once

#include <cstdint>

class CDUIControl;
class CDUIDialog;

class QuestModelView
{
public:
    QuestModelView() = default;
    ~QuestModelView() { Release(); }
    QuestModelView(const QuestModelView&) = delete;
    QuestModelView& operator=(const QuestModelView&) = delete;

    void Show(int32_t kind, CDUIDialog& dialog, const CDUIControl& place, int32_t scalePercent = 0); // 0: the usual
    void Release();

private:
    CDUIDialog* owner = nullptr;
    int32_t slot = -1;
};
