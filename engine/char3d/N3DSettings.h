// Switches of the engine layer.
#pragma once

class N3DSettings
{
public:
    static void SetUseCharFrustumCullUpdate(bool on); // characters out of sight rest
    static bool IsFrustumCullUpdate();
    static void SetTextureQuality(bool low);
    static void Poll(); // takes over what changed in n3dconfig.ini
};
