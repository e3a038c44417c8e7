// The places that the player remembers: a page of his personal window. He warps or walks there, and changes the list.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;
class FavoritePlaceList;

class CFFavoriteMainDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 710 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void Open(bool request); // request: the server's list opens it
    void RefreshList();

private:
    static constexpr int32_t kRows = 5;

    void OnCreate() override;
    void ShowInfo();
    void Choose(); // a double click
    void Add();
    void Rename();
    void Delete();
    void Extend(int32_t row);
    void Warp(int32_t row);
    void Walk(int32_t row);

    CDUIListBox* list;
    CDUIButton *warp[kRows], *walk[kRows], *add, *rename, *remove;
    CDUIStatic* page;
    CDUIColorStatic* info;
};
