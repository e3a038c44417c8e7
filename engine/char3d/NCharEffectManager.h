// The numbered effects that characters show.
#pragma once

class NCharEffectManager
{
public:
    static void SetEffectSwitch(bool on); // the particles option
};

void InitCharEffectTables();
void ShutdownCharEffectTables();
