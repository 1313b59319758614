using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>A short notice of what has become of an offered reward.</summary>
public sealed class QuendleRiiNotification : Component
{
    public required Label Message { get; init; }
}
