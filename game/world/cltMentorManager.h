// Masters and their pupils.
#pragma once

class cltMentorManager
{
public:
    bool IsMentorLocked() const;
    void ClearMembers();
};
