using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Regions.Layouts;

/// <summary>Holds a layout while an author composes it.</summary>
public sealed class RegionConstructor : Component
{
    public HexCoord StartPosition { get; set; }

    public List<RegionInfo> Regions { get; } = [];
}
