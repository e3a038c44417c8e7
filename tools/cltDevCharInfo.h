// The developers' window on a character.
#pragma once

#include <cstdint>

class cltMsg;

class cltDevCharInfo
{
public:
    void SetPosition(const cltMsg& msg);
};
