/*
 * Marks hex corners with debug rays: ShowVertexes flattens the linked outline loops of Hexes into
 * single corners, while DrawVertex marks one corner that its caller supplies.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Shows developers the corners of the outline of a set of hexes.</summary>
public sealed class SplineDev : Component
{
    public IReadOnlyList<HexCoord> Hexes { get; set; } = [];

    public static void DrawVertex(HexVertex vertex, Color color) => DebugRay.Up(vertex.Position(), color);

    /// <summary>
    /// The rays are given ten seconds, so one call leaves them up long enough to look at.
    /// </summary>
    public void ShowVertexes()
    {
        foreach (HexVertex vertex in new HexStroke(Hexes).ShapesLinked.SelectMany(loop => loop))
            DebugRay.Up(vertex.Position(), ColorExt.Yellow, seconds: 10);
    }
}
