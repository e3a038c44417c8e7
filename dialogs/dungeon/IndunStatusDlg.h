// The small windows beside the left menu that show a dungeon which stands open for the player: one each for his own,
// his raid group's, his guild's and his nation's.
#pragma once

#include "game/MenuButton.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class IndunStatusDlg : public CDialogInterface
{
public:
    void Show() override;
    void Refresh() override;
    void Action() override;

    // By the window's table.
    void Close();
    void Walk();
    void GiveUp();
    void Help();

    CDUIStatic* label = nullptr; // of the time
    CDUIStatic* time = nullptr;
    CDUIStatic* name = nullptr;
    CDUIStatic* goal = nullptr;
    CDUIStatic* rewardLabel = nullptr;
    CDUIColorStatic* reward = nullptr;
    CDUIImageStatic* picture = nullptr;

protected:
    struct Status
    {
        int32_t timeLeft = 0; // milliseconds
        std::u16string name, picture, goal, reward;
    };
    virtual bool Describe(Status& status) const = 0; // false: no dungeon is open
    virtual LeftMenuButton GetMenuButton() const = 0;
    virtual int32_t GetHelpTopic() const = 0;
    virtual bool MayGiveUp() const { return true; }
    virtual void SendGiveUp() = 0;
    virtual struct MapPosition GetEntrance() const = 0;
};
