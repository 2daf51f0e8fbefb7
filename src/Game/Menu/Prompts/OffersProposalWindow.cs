using R3;

namespace Dunetrekka.Game;

/// <summary>The shop's strip of offers in a pop-up of its own.</summary>
public sealed class OffersProposalWindow : WindowUI
{
    const float Narrowest = 900, Widest = 1840, AroundStrip = 160;

    Popup popup = null!;
    Button backdrop = null!;
    ShopOfferController offers = null!;
    Label pretendNote = null!;

    public static bool IsWindowAvailable => ShopOfferController.IsOffersAvailable;

    protected override bool IsTrackable => false;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        Listen(OffersOnSale.Changes().Prepend(Unit.Default), ShowOffers);
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", new(Widest, 1030), Close);
        backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var list = popup.Body.AddSidewaysList("List", 0, new(16, 20, 16, 0)).Stretch(new(-16, -8, -16, 32));
        var strip = list.Rows.AddRow("Offers", ShopPieces.Gap);
        offers = strip.Object.Add(ShopOfferController.OfSpecialOffers(strip));
        pretendNote = popup.Body.AddLabel("Note", "", Texts.Caption).Dock(Edge.Bottom, 32, new(0, 0, 0, -8));
    }

    protected override void InitTextFields()
    {
        popup.Title = TextPresets.GetLocalization(InGameText.SPECIAL_OFFER);
        pretendNote.Text = TextPresets.GetEnumValueLocalization(ServiceText.PRETEND_PRICES);
    }

    protected override void InitButtons() => Listen(backdrop.Clicks, Close);

    void ShowOffers()
    {
        offers.InitOffers(OffersOnSale.Now());
        App.Interface.LayOutNow();
        popup.Frame.Rect.Width = Math.Clamp(offers.Object.Rect!.Width + AroundStrip, Narrowest, Widest);
    }
}
