// The pull on the line: a mark swings along a gauge, and the player presses Space while it is in the hit zone.
#pragma once

#include "dialogs/event/ContentsEventWindow.h"
#include "ui/DialogModelSet.h"

class CDUIStatic;

class CFEventFishGaugeDlg : public ContentsEventWindow
{
public:
    static constexpr WindowId kId{ 812 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SetPaused(bool on); // going on: a new throw
    void OnSpaceKey();
    bool IsGaugeActive() const;

private:
    void OnCreate() override;
    void Appear() override;
    void BeginThrow();
    void Miss();
    void SetFever(bool on);
    void PlaceMark();
    void ShowZones(bool on);
    void ShowTexts();

    CDUIImageStatic *mark, *zone, *feverZone;
    CDUIStatic *time, *gauge, *rate, *count;
    DialogModelSet effects;
    float speed = 1;       // radians a second
    float swing = 0;       // seconds of this throw
    float position = 0.5f; // of the mark, 0 to 1
    float centre = 0.5f;   // of the zone
    float countdown = 0;   // seconds
    bool paused = true;
    bool fever = false;
    int32_t missed = 0; // in a row without a key
    uint32_t lastStep = 0;
};
