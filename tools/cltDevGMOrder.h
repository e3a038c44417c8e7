// Says the commands of a text file, one after the other, as fast as the chat takes them.
#pragma once

#include "tools/cltDevTool.h"

#include <deque>

class CDUIIMEEditBox;

class cltDevGMOrder : public cltDevTool
{
public:
    static constexpr WindowId kId{ 962 };

    const PlannedLayout& Layout() const override;
    void Action() override;

private:
    void OnOpen() override;
    void OnClose() override { commands.clear(); }
    void Load();

    std::deque<std::u16string> commands; // not said yet
    CDUIIMEEditBox* file;
};
