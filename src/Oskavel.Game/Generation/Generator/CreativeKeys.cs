using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Generation.Generator;

/// <summary>The names of the stored values that tune the <see cref="CreativeGenerator"/>. The developer menu writes them.</summary>
public static class CreativeKeys
{
    public const string MinTypesPerCell = "CreativeMinTypesPerCell";
    public const string MaxTypesPerCell = "CreativeMaxTypesPerCell";
    public const string MinSectorSize = "CreativeMinSectorSize";
    public const string MaxSectorSize = "CreativeMaxSectorSize";

    public static string CreateCoverTypeKey(CoverTypes coverType) => $"CreativeCoverWeight_{coverType}";
}
