/*
 * Builds the sign's mesh once and shares it among all markers. AddTo hangs a hidden marker above
 * the holder, with the mesh on a child, and returns the marker for the caller to switch on. Only
 * the child is tilted and moved, so the marker keeps its place.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Game.Board.Looks;

/// <summary>Floats over a tile that fits nowhere.</summary>
public static class UselessSign
{
    private static readonly Mesh Sign = MakeSign();

    /// <summary>It is hidden at first.</summary>
    public static SceneObject AddTo(SceneObject holder)
    {
        SceneObject marker = holder.AddChild("Useless");
        marker.SetActive(false);
        marker.LocalPosition = new Vector3(0, 0.75f, 0);
        SceneObject sign = marker.AddMesh(Sign, Surfaces.Solid);
        sign.LocalEuler = new Vector3(60, 0, 0);
        // It swings between heights 0 and 0.08 within the marker, so 0.75 to 0.83 above the
        // holder, with 0.9 for each way.
        sign.Add(new AuthoredTween("Float", thing =>
            thing.LocalMoveHeightTo(0.08f, 0.9f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))
        { PlaysAtStart = true });
        return marker;
    }

    /// <summary>A white disc with a red ring and a bar across it, upright and seen from the south.</summary>
    private static Mesh MakeSign()
    {
        const int Points = 28;
        var builder = new MeshBuilder { Color = Color.Parse("FFF9F0") };
        builder.Place = Matrix4x4.CreateRotationX(MathF.PI / 2);
        builder.Column(new Vector3(0, -0.02f, 0), 0.04f, 0.28f, 0.28f, Points);
        builder.Color = Color.Parse("E9594D");
        for (int i = 0; i < Points; i++)
        {
            // Each box is 0.07 deep against the disc's 0.04, so the ring stands out on both faces.
            builder.Place = Matrix4x4.CreateRotationZ(MathF.Tau * i / Points);
            builder.Box(new Vector3(0.27f, -0.034f, 0), new Vector3(0.075f, 0.068f, 0.07f));
        }

        builder.Place = Matrix4x4.CreateRotationZ(MathF.PI / 4);
        builder.Box(new Vector3(0, -0.036f, 0), new Vector3(0.5f, 0.072f, 0.06f));
        return builder.Build("Useless");
    }
}
