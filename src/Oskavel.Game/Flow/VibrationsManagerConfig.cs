using Oskavel.Game.Core;

namespace Oskavel.Game.Flow;

public sealed class VibrationsManagerConfig : ToggleManagerConfigBase
{
    /// <summary>Under this name the settings store that the player wants no vibrations.</summary>
    public string DisabledKey { get; set; } = GameKeys.VibrationDisabledKey;
}
