// What a crash of the game leaves behind, and where.
#pragma once

#include "base/NDumper.h"

namespace NDumper_KZ1
{
    class Policy : public NDumper::Policy
    {
    public:
        bool ShouldDump() override { return true; }
        void MakeDumpPath(char16_t (&path)[260]) override;
    };
}

void InstallCrashPolicy();                     // before anything else can fail
void RenewCrashFacts();                        // once there is a window, and on each new map
void WriteDirectXInfo(char16_t (&text)[1024]); // what the report says of the display
