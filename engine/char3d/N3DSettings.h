// Switches of the engine layer. Developers change them while the program runs, in n3dconfig.ini.
#pragma once

class N3DSettings
{
public:
    static void SetUseCharFrustumCullUpdate(bool on); // characters out of sight rest
    static bool IsFrustumCullUpdate();
    static bool IsGroupUpdate(); // characters take turns: half of them each frame
    static void SetTextureQuality(bool low);

    // Takes over what has changed in the file since the last call; looks once a second. The file is made when there is
    // none, and one from an earlier run does not count until it is changed.
    static void Poll();
};
