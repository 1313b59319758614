using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Writes the borders and corners of some hexes to the log, whether the game's log is switched on or not.</summary>
public sealed class GridTests : Component
{
    public IReadOnlyList<HexCoord> HexCoords { get; set; } = [];

    /// <summary>The side whose border <see cref="CreateBorders"/> shows.</summary>
    public int BorderIndex { get; set; }

    /// <summary>Also marks the first end of each border in green, and the second in magenta.</summary>
    public void CreateBorders()
    {
        foreach (HexCoord hex in HexCoords)
        {
            Log.Info($"Hex: {hex}");
            HexBorder border = hex.GetBorder(BorderIndex);
            Log.Info($"Border 0: {border}");
            for (int end = 0; end < 2; end++)
            {
                HexVertex vertex = border.GetEndPoint(end);
                Log.Info($"endpoint{end}: {vertex}");
                SplineDev.DrawVertex(vertex, end == 0 ? ColorExt.Green : ColorExt.Magenta);
            }
        }
    }

    public void CreateOutline()
    {
        foreach (HexCoord hex in HexCoords)
        {
            Log.Info($"Hex: {hex}");
            for (int corner = 0; corner < 6; corner++)
                Log.Info($"corner {corner}: {hex.Corner(corner)}");
        }
    }
}
