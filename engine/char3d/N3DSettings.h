// Settings of the engine layer, from n3dconfig.ini.
#pragma once

class N3DSettings
{
public:
    static void SetUseCharFrustumCullUpdate(bool on);
    static void Poll();
    static void SetTextureQuality(bool low);
};
