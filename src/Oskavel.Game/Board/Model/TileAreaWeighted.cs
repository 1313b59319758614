using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Model;

/// <summary>A group of places, and how often it is chosen among others.</summary>
public sealed class TileAreaWeighted : IWeighedElement
{
    public float Weight { get; set; }
    public IReadOnlyList<Vec2Int> Area { get; set; } = [];

    public float GetWeight() => Weight;

    /// <summary>Whether no place is listed twice.</summary>
    public static bool MustBeUniq(IReadOnlyCollection<Vec2Int> area) => area.Distinct().Count() == area.Count;
}
