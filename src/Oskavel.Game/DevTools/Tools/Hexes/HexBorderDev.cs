/*
 * Draws an upright line at each of the two hexes that the border joins, in a different colour for
 * each; HexBorder must be set before the call.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.DevTools.Tools.Hexes;

/// <summary>Shows developers which hexes a border lies between.</summary>
public sealed class HexBorderDev : Component
{
    public HexBorder HexBorder { get; set; }

    public void ShowJoins()
    {
        (HexCoord owner, HexCoord neighbor) = HexBorder.GetJoins();
        DebugRay.Up(owner.Position(), ColorExt.GetNextColor(0));
        DebugRay.Up(neighbor.Position(), ColorExt.GetNextColor(1));
    }
}
