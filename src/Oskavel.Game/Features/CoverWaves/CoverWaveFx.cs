using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>
/// The light of a wave: one triangle after the other turns golden, and a coin hops out wherever the count goes up. It is a single
/// mesh whose corners carry their times to CoverWave.glsl, so a frame costs the processor the same for any size of area.
/// </summary>
public sealed class CoverWaveFx : Component
{
    /// <summary>The seconds before the wave sets out.</summary>
    private const float Lead = 0.05f;

    private static readonly Material Light = new("CoverWave") { Order = 1 };
    private static readonly Color[] CornerWeights = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];

    private MeshRenderer? _renderer;
    private float _elapsed;

    /// <summary>The shader tells them apart by these numbers.</summary>
    private enum Parts
    {
        Ground,
        Rising,
        Coin,
    }

    /// <summary>Reaches the last triangle after <paramref name="duration"/> seconds, and has faded a second later.</summary>
    public void Play(IReadOnlyList<TriTile> chain, float duration, int coins)
    {
        var builder = new MeshBuilder { Place = Matrix4x4.CreateTranslation(-Object.Position) };

        // The mesh is drawn in its own order, so what lies higher comes later.
        foreach (Parts part in Enum.GetValues<Parts>())
        {
            for (int k = 1; k <= chain.Count; k++)
            {
                builder.Uv2 = new Vector2(Lead + k * duration / chain.Count, (int)part);
                if (part != Parts.Coin)
                    AddPlate(builder, chain[k - 1]);
                else if (CountAt(k) > CountAt(k - 1))
                    AddCoin(builder, chain[k - 1]);
            }
        }

        _renderer = Object.Add(new MeshRenderer { Mesh = builder.Build("Cover wave"), Material = Light, CastsShadow = false, CanBeMerged = false });
        _renderer.SetValue("_Duration", duration);

        float CountAt(int k) => MathF.Round((float)k / chain.Count * coins);
    }

    protected override void OnFrame()
    {
        _elapsed += Runtime.Current.Clock.DeltaTime;
        _renderer?.SetValue("_Elapsed", _elapsed);
    }

    /// <summary>Each corner has its offset from the centre as its uv.</summary>
    private static void AddPlate(MeshBuilder builder, TriTile triangle)
    {
        Vector2 center = TriGridLayout.One.GetTriangleCenterPosition(triangle);
        InlineArray3<Vector2> corners = TriGridLayout.One.GetTriangleCornersPositions(triangle);
        int first = builder.VertexCount;
        for (int i = 0; i < 3; i++)
        {
            builder.Color = CornerWeights[i];
            builder.Vertex(corners[i].ConvertToVector3(), Vector3.UnitY, corners[i] - center);
        }

        builder.Triangle(first, first + 1, first + 2);
    }

    private static void AddCoin(MeshBuilder builder, TriTile triangle) =>
        CoverWaveMarker.AddSquare(builder, TriGridLayout.One.GetTriangleCenterPosition(triangle).ConvertToVector3());
}
