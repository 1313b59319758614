using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Board.Covers;

/// <summary>Flat meshes in the shape of the pieces of a tile, to light them up. Each is made when it is first asked for.</summary>
public sealed class CoverMeshConfig
{
    private readonly Mesh?[] _meshes = new Mesh?[HexExt.FullPattern + 1];

    /// <summary>The triangles of a hex that a pattern covers.</summary>
    public Mesh GetCoverMesh(byte pattern) => _meshes[pattern & HexExt.FullPattern] ??= MakeFan(pattern);

    private static Mesh MakeFan(byte pattern)
    {
        List<Vector3> positions = [Vector3.Zero];
        List<int> indices = [];
        for (int side = 0; side < 6; side++)
        {
            if (!MathExt.IsBitSet(pattern, side))
                continue;

            indices.AddRange([0, positions.Count, positions.Count + 1]);
            positions.Add(HexCoord.CornerVector(side).ConvertToVector3());
            positions.Add(HexCoord.CornerVector(side - 1).ConvertToVector3());
        }

        return new Mesh($"Cover {HexExt.PatternToString(pattern)}")
        {
            Positions = [.. positions],
            Normals = [.. positions.Select(_ => Vector3.UnitY)],
            Uv = [.. positions.Select(position => new Vector2(position.X, position.Z) * 0.5f + new Vector2(0.5f))],
            Indices = [.. indices],
        };
    }
}
