using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Monetization;

/// <summary>Decides where advertisements may show.</summary>
public sealed class MonetizationManager : Component
{
    /// <summary>Whether one may come between two parts of the game now.</summary>
    public bool CanShowInterstitial(string place) => false;

    /// <summary>Ends when the advertisement is closed.</summary>
    public Task ShowInterstitialAsync(string place) => Task.CompletedTask;
}
