using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Rewards.Chests.Reveal.Stage;

/// <summary>Scales its node, up or down, until it just fits into its parent.</summary>
public sealed class FillsRoom : Component
{
    private const float Largest = 1.5f;

    protected override void OnFrame()
    {
        Vector2 room = ((UiNode)Object.Parent!).Size / ((UiNode)Object).Size;
        Object.LocalScale = new Vector3(Math.Clamp(MathF.Min(room.X, room.Y), 0.1f, Largest));
    }
}
