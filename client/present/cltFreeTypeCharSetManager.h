#pragma once

class IFreeTypeResourceManager;

class cltFreeTypeCharSetManager
{
public:
    static IFreeTypeResourceManager* GetInstance(); // made at the first call
    static void DestroyInstance();
};
