using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Lets the player choose a special tile.</summary>
public sealed class BonusTilesManager : Component
{
    public bool HaveAnyBonuses() => false;

    /// <summary>Completes when the player has chosen.</summary>
    public Task BonusSelection() => Task.CompletedTask;
}
