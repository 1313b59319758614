/*
 * Builds the marker's two meshes in code: a six-sided frame and a pointer above it. The caller
 * gets the root object, and has to set its position and activate it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>A coloured frame around one place of the board, under a pointer that bobs.</summary>
internal static class SkillMarker
{
    /// <summary>It is hidden at first.</summary>
    public static SceneObject AddTo(SceneObject holder, Color color)
    {
        SceneObject marker = holder.AddChild("Marker");
        marker.SetActive(false);

        var frame = new MeshBuilder { Color = color };
        for (int side = 0; side < 6; side++)
        {
            // Both bands share the pair (1, 0.16f), so they meet along each side and form one
            // ridge without a gap.
            TileShape.AddBand(frame, side, (0.93f, 0.1f), (1, 0.16f));
            TileShape.AddBand(frame, side, (1, 0.16f), (1.07f, 0.04f));
        }

        marker.AddMesh(frame.Build("Frame"), Surfaces.Solid, castsShadow: false);

        var tip = new MeshBuilder { Color = color };
        // The second column starts at 0.36, where the first ends, and both have 0.2 there. They
        // close into one body with a point at each end.
        tip.Column(Vector3.Zero, 0.36f, 0, 0.2f, 6);
        tip.Column(new Vector3(0, 0.36f, 0), 0.14f, 0.2f, 0, 6);
        SceneObject pointer = marker.AddMesh(tip.Build("Pointer"), Surfaces.Solid);
        pointer.LocalPosition = new Vector3(0, 0.9f, 0);
        // The pointer begins at 0.9, so the tween swings it between 0.9 and 1.1.
        pointer.Add(new AuthoredTween("Bob", static thing => thing.LocalMoveHeightTo(1.1f, 0.6f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))
        { PlaysAtStart = true });
        return marker;
    }
}
