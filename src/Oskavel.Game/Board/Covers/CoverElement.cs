using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Covers;

/// <summary>One piece of a tile: a cover over some of its sides, drawn by one template.</summary>
public sealed class CoverElement
{
    public BiomeTypes BiomeType { get; set; }
    public CoverTypes CoverType { get; set; }

    /// <summary>The shape of the template.</summary>
    public CoverShapeTypes ShapeType { get; set; }

    /// <summary>The group of templates that it is drawn with.</summary>
    public string? CoverName { get; set; }

    /// <summary>The sides of the tile that it covers; see <see cref="HexExt"/>.</summary>
    public byte Pattern { get; set; }

    /// <summary>The sextants by which the template is turned to cover these sides; 0 and 6 leave it as it is made.</summary>
    public int Rotation { get; set; }

    /// <summary>What unlocks a unique or bonus template.</summary>
    public string? UnlockKey { get; set; }

    public int Level { get; set; }

    /// <summary>The level that an upgrade gave it. Its neighbours can raise it further, but never take it below this.</summary>
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int UpgradedLevel { get; set; }

    /// <summary>The number of sides that it covers.</summary>
    [JsonIgnore]
    public int Size => BitOperations.PopCount((uint)(Pattern & HexExt.FullPattern));

    /// <summary>The lowest side that it covers; 0 when it covers no side.</summary>
    [JsonIgnore]
    public int StartIndex => Size == 0 ? 0 : BitOperations.TrailingZeroCount(Pattern);

    /// <summary>Whether it covers a side from 0 to 5.</summary>
    public bool HasSide(int side) => (Pattern >> side & 1) != 0;

    public CoverElement Copy() => (CoverElement)MemberwiseClone();
}
