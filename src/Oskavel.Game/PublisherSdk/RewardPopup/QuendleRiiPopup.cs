using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>Offers a reward in place of an interstitial: as a whole window, or as an icon that opens it.</summary>
public sealed class QuendleRiiPopup : Component
{
    public required UiNode PopupRoot { get; init; }
    public required UiNode IconRoot { get; init; }

    /// <summary>There is one in each of the two.</summary>
    public required IReadOnlyList<CountdownRing> Countdowns { get; init; }
}
