// Reads character data on a thread of its own, one piece at a time, and hands it over on the main thread.
#pragma once

#include <cstdint>

class N3DCDataObject;

class N3DCBackgroundLoader
{
public:
    // Answers the state of the data: 0 none, 1 loading, 2 ready, 3 failed.
    int32_t LoadOrQueue(N3DCDataObject* data, const char* path, bool force, bool allow);
    void Update();                       // once a frame
    bool PrepareFiles(const char* path); // asks the patcher for missing files
};

bool SetBackgroundLoadingEnabled(bool on); // answers the old value; off waits for the running load
bool IsBackgroundLoadingEnabled();
