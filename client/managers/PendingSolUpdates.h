// Levels that mercenaries gained by themselves, shown one after another: message 3163.
#pragma once

class cltMsg;

class PendingSolUpdates
{
public:
    void OnAutoLeveling(const cltMsg& msg);
    void Action();
};
