using System.Numerics;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Ui.Framework.Tooltips;

/// <param name="WorldOffset">From the middle of the place, in world units to the right and up.</param>
public readonly record struct WorldTooltipCreateRequest(HexCoord Root, string Text, Vector2 WorldOffset);
