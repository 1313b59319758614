using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>Makes a card smaller whose content needs more room than the screen has, also while its popup swings beyond its size.</summary>
internal sealed class FitsScreen : Component
{
    private static readonly Vector2 Margin = new(24);

    /// <summary>How far something reaches above the card. Part of that may lie in the margin.</summary>
    public float Overhang { get; set; }

    protected override void OnLateFrame()
    {
        var card = (UiNode)Object;
        var popup = (UiNode)card.Parent!;
        popup.LayOut(); // Content that has changed in this frame gives the card another size.
        Vector2 room = (popup.Size - 2 * Margin) / (card.Size + new Vector2(0, 1.5f * Overhang)) / MathF.Max(popup.LocalScale.X, 1);
        card.LocalScale = new Vector3(Math.Clamp(MathF.Min(room.X, room.Y), 0.1f, 1));
    }
}
