using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow;

/// <summary>Lets a template bind one fixed vibration to an event, such as a click or a moment of an animation.</summary>
public sealed class TriggerHaptic : Component
{
    [Peer] private VibrationsManager _vibrationsManager = null!;

    public GameHapticTypes HapticType { get; init; }

    public void PlayHaptic() => _vibrationsManager.TriggerHapticType(HapticType);

}
