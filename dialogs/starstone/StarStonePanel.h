// A page of the book of star stones on which a thing of the bag is worked on: the player chooses the thing, starts, and
// when the gauge is full the request goes out.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIButton;
class CDUIImageStatic;
class CDUIListView;
class FStarStoneDictionary;

class StarStonePanel : public CDialogInterface
{
public:
    void Show() override;
    void Hide() override;
    void Reset() override;
    void Action() override; // by the book

    void Offer(const PickedItem& offered); // the player gives it from his bag
    bool HasTarget() const { return target.item.unique > 0; }
    bool IsPlace(const CDUIControl& control) const; // where it lies

    static bool HasSockets(const cltItemInfo& info, const cltItem& item);
    static bool IsOpenable(const cltItemInfo& info, const cltItem& item);

protected:
    static constexpr int32_t kNothingFits = 3388;
    using Filter = bool (*)(const cltItemInfo& info, const cltItem& item);
    StarStonePanel(Filter filter, uint32_t workMs) : filter(filter), workMs(workMs) {}

    void OnCreate() override;
    virtual void OnTarget() {} // it lies there now
    virtual void SendRequest() = 0;
    virtual void SayWrongItem() {} // what he gave cannot be worked on
    virtual void SayNothingFits();

    void Start();
    bool IsWorking() const; // until the server's answer
    void FindNext();        // the next thing of the bag that fits
    void SearchAnew() { lastFound = 0; }
    void TakeBack();
    FStarStoneDictionary& Book() const;
    static cltItem* FindInBag(int32_t slot); // null: none, or it is worn

    PickedItem thing;
    ItemEntry target; // the same, to look at
    CDUIListView* targetView;
    CDUIImageStatic* gauge;
    CDUIButton *start, *find;

private:
    bool IsStillThere() const;

    Filter filter;
    uint32_t workMs, workStart = 0;
    int32_t gaugeWidth = 0, lastFound = 0;
    bool working = false;
};
