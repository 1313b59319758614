using Oskavel.Engine.Numerics;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Board.Model;

/// <summary>How a biome looks in one type of levels.</summary>
public sealed class LevelTypeSettings
{
    public LevelTypes LevelType { get; set; }
    public Color BackgroundColor { get; set; }

    /// <summary>The ground of areas that board effects lock.</summary>
    public Color LockedAreaBaseColor { get; set; }
}
