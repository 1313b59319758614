using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Marks where the interface shows the tile that comes next.</summary>
public sealed class CurrentTilePlaceTarget : Component
{
    /// <summary>In the interface's world.</summary>
    public Rect GetRect()
    {
        var node = (UiNode)Object;
        Span<Vector3> corners = stackalloc Vector3[4];
        node.GetWorldCorners(corners);
        Vector2 size = node.Size * new Vector2(node.WorldScale.X, node.WorldScale.Y);
        return new Rect(corners[0].X, corners[0].Y, size.X, size.Y);
    }
}
