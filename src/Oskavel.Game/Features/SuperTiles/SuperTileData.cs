using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>How the options of a super-part tile are saved. What the player had chosen is not: a restored tile asks again.</summary>
public sealed class SuperTileData
{
    public SuperTileData()
    {
    }

    public SuperTileData(SuperTileHexData data)
    {
        foreach (SuperTileSelectionOption option in data.SelectionOptions)
        {
            Names.Add(option.Name);
            RotOrigins.Add(option.RotationOrigin.ToVec2Int());
        }
    }

    public List<string> Names { get; set; } = [];
    public List<Vec2Int> RotOrigins { get; set; } = [];

    public IEnumerable<SuperTileSelectionOption> ToOptions() =>
        (Names ?? []).Select((name, i) => new SuperTileSelectionOption
        {
            Name = name,
            RotationOrigin = i < RotOrigins?.Count ? RotOrigins[i].ToHexCoord() : HexCoord.Zero,
        });
}
