using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Marks where the interface shows the tile that comes next.</summary>
public sealed class CurrentTilePlaceTarget : Component
{
    /// <summary>In the interface's world.</summary>
    public Rect GetRect() => ((UiNode)Object).GetWorldRect();
}
