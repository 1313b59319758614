using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>How a super tile on the board is saved.</summary>
public sealed class SuperTileSaveData
{
    /// <summary>Identifies this instance, also for the reward that it pays once.</summary>
    public string Id { get; set; } = "";

    /// <summary>Which of the authored super tiles it is.</summary>
    public string Key { get; set; } = "";

    public Vec2Int Pos { get; set; }

    /// <summary>In sextants.</summary>
    public int Rot { get; set; }

    /// <summary>The hex of its blueprint that it was turned about.</summary>
    public Vec2Int RotPos { get; set; }
}
