namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>What is special about a tile of a <see cref="PredefinedSchemeData"/>. The numbers are stored.</summary>
[Flags]
public enum PredefinedTileFlags
{
    None = 0,
    Inactive = 1,
    Production = 2,
    Uniq = 4,
}
