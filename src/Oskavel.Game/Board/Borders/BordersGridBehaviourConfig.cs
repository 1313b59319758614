using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Borders;

/// <summary>Times are in seconds.</summary>
public sealed class BordersGridBehaviourConfig : ToggleManagerConfigBase
{
    /// <summary>Where no tile lies counts as the cover Empty, so that the rim of the land can have its own scenery.</summary>
    public bool CanSpawnBordersByEmptyTiles { get; set; }

    /// <summary>How long after a tile was placed its borders come.</summary>
    public float CreationDelay { get; set; } = 1;

    /// <summary>Whether they rise from the ground then.</summary>
    public bool EnableBordersTween { get; set; }

    public float ScaleUpDuration { get; set; } = 0.5f;

    /// <summary>The height from which they rise.</summary>
    public float SpawnPosY { get; set; } = -0.1f;
}
