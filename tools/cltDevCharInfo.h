// Watches a character: what the client knows of him, where the server says he is, and how his mercenaries fare.
#pragma once

#include "net/records/GameMaster.h"
#include "tools/cltDevTool.h"

class cltMsg;

class cltDevCharInfo : public cltDevTool
{
public:
    static constexpr WindowId kId{ 945 };

    const PlannedLayout& Layout() const override;
    void Action() override;
    void SetPosition(const cltMsg& msg);

private:
    void Watch();
    void Describe();
    void ListMembers();
    void ShowMember();
    void ClearLog();

    int32_t character = 0; // 0: nobody is watched
    TourPlace place;
    bool listed = false;

    CDUIEditBox *unique, *description, *details;
    CDUIListBox *members, *log;
};
