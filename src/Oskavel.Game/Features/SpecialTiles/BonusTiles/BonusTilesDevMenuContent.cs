/*
 * Adds a toggle for the bonus tiles manager and a button that starts its offer, which does nothing
 * without a session or an enabled manager.
 */
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SpecialTiles.BonusTiles;

/// <summary>Switches bonus tiles, and offers them out of turn.</summary>
public sealed class BonusTilesDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Bonus Tiles";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<BonusTilesManager>("Bonus tiles", TabName);
        _devMenu.CreateButton("Add Bonus", Offer, TabName);
    }

    private void Offer()
    {
        // Not awaited, because the selection lasts until the player has picked.
        if (FindSession() != null && FindEnabled<BonusTilesManager>() is { } manager)
            TaskUtils.AvoidUnobserved(manager.BonusSelection());
    }
}
