/*
 * Adds the developer menu's controls for the offers, all under one tab. The controls that force an
 * offer look up the manager at the moment of use and do nothing without a session.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Overlays;
using StateData = Oskavel.Game.DevTools.Menu.Widgets.DevMenuToggleButton.StateData;

namespace Oskavel.Game.Monetization.HudOffers;

/// <summary>Switches the offers and the overlay of their weights, and forces offers.</summary>
public sealed class HudOfferDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/HudOffer";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<HudOfferManager>("Enable HudOffer", TabName);
        // State 0 is the first entry, On, so the stored flag is turned into an index here and back
        // into a flag in the callback.
        _devMenu.CreateToggleButton(
            [new("Debug UI Enabled", StateData.On), new("Debug UI Disabled", StateData.Off)],
            GameModel.GetBoolParam(HudOfferDebugInfo.VisibleKey, false).Value ? 0 : 1,
            static state => GameModel.SetBoolParam(HudOfferDebugInfo.VisibleKey, state == 0),
            TabName);
        // The list index is cast to the enum, which relies on values that run from 0 without gaps.
        _devMenu.CreateDropDown("Get HudOffer Of Type", Enum.GetNames<HudOfferTypes>(), index => FindManager()?.SetDebugOfferOfType((HudOfferTypes)index), TabName);
        _devMenu.CreateButton("Add Valid HudOffer", AddValidOffer, TabName);
    }

    private void AddValidOffer()
    {
        if (FindManager() is not { } manager)
            return;

        manager.TryToShowHudBonus(isForced: true);
        // An offer that was already on the screen stays when no new one is valid, and then no
        // message appears.
        if (manager.CurrentOffer.Value == null)
            _devMenu.ShowMessage("No offer meets its conditions now.");
    }

    private HudOfferManager? FindManager() => FindSession() == null ? null : FindEnabled<HudOfferManager>();
}
