using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>Lets the player choose one of some bonuses.</summary>
public sealed class BonusManager : Component
{
    public bool IsEnabled() => false;

    public bool IsBonusExists() => false;

    /// <summary>Completes when the player has chosen.</summary>
    public Task BonusSelection() => Task.CompletedTask;
}
