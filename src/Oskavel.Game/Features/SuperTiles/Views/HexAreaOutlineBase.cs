using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>Draws something around the hexes of a blueprint.</summary>
public abstract class HexAreaOutlineBase : Component
{
    public abstract void UpdateFence(HexStroke stroke, SuperTileModel model);
}
