using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Art.Lands;

/// <summary>
/// A net of small triangles over neighbouring sides of a tile, from the centre to the rim. Along the next cover it draws
/// back a little, and leaves a strip of the ground that all covers share.
/// </summary>
internal sealed class LandNet
{
    private readonly List<LandPoint> _points = [];
    private readonly List<int> _indices = [];
    private readonly int _first;
    private readonly int _count;
    private readonly int _rings;

    /// <param name="rings">Into how many parts the way from the centre to the rim is cut.</param>
    public LandNet(int firstSide, int sideCount, int rings)
    {
        (_first, _count, _rings) = (firstSide, sideCount, rings);
        for (int ring = 0; ring <= rings; ring++)
        {
            for (int i = 0; i < PointsOn(ring); i++)
                _points.Add(PointAt(ring, i));
        }

        for (int side = 0; side < sideCount; side++)
        {
            for (int ring = 0; ring < rings; ring++)
                AddTriangles(side, ring);
        }
    }

    private bool IsWhole => _count == 6;

    /// <summary>Lays the land down.</summary>
    /// <param name="reach">From the centre to a corner of the tile.</param>
    /// <param name="strip">How far it stays away from the next cover.</param>
    /// <param name="isSoft">Whether its hills are round.</param>
    public void AddTo(MeshBuilder builder, float reach, float strip, bool isSoft, Func<LandPoint, LandSurface> surfaceAt)
    {
        var positions = new Vector3[_points.Count];
        var surfaces = new LandSurface[_points.Count];
        for (int i = 0; i < positions.Length; i++)
        {
            surfaces[i] = surfaceAt(_points[i]);
            positions[i] = Place(_points[i], reach, strip, surfaces[i].Height);
        }

        if (isSoft)
            AddSoft(builder, positions, surfaces);
        else
            AddAngular(builder, positions, surfaces);
    }

    /// <summary>The rim of the land, corner by corner anticlockwise, for what hangs below it.</summary>
    public IEnumerable<(LandPoint From, LandPoint To)> Rim()
    {
        int start = _points.Count - PointsOn(_rings);
        for (int i = 0; i < _count * _rings; i++)
            yield return (_points[start + i], _points[start + (i + 1) % PointsOn(_rings)]);
    }

    /// <summary>The ways from the centre to the corners between this cover and the next.</summary>
    public IEnumerable<(LandPoint From, LandPoint To, bool IsFirst)> Borders()
    {
        if (IsWhole)
            yield break;
        for (int ring = 0; ring < _rings; ring++)
        {
            yield return (_points[Start(ring)], _points[Start(ring + 1)], true);
            yield return (_points[Start(ring) + PointsOn(ring) - 1], _points[Start(ring + 1) + PointsOn(ring + 1) - 1], false);
        }
    }

    public static Vector3 Place(LandPoint point, float reach, float strip, float height) =>
        (point.Position * reach + point.Inwards * strip).ConvertToVector3() + new Vector3(0, height, 0);

    private int PointsOn(int ring) => ring == 0 ? 1 : IsWhole ? 6 * ring : _count * ring + 1;

    private int Start(int ring)
    {
        int start = 0;
        for (int i = 0; i < ring; i++)
            start += PointsOn(i);
        return start;
    }

    private int IndexOf(int ring, int place) => Start(ring) + place % PointsOn(ring);

    private LandPoint PointAt(int ring, int place)
    {
        if (ring == 0)
            return new LandPoint(Vector2.Zero, Apex(), Vector2.Zero);

        int side = _first + place / ring;
        Vector2 from = HexCoord.CornerVector(side - 1), to = HexCoord.CornerVector(side);
        Vector2 position = Vector2.Lerp(from, to, place % ring / (float)ring) * ring / _rings;

        Vector2 inwards = Vector2.Zero;
        if (!IsWhole && ring < _rings && (place == 0 || place == PointsOn(ring) - 1))
        {
            Vector2 along = Vector2.Normalize(position);
            inwards = place == 0 ? new Vector2(-along.Y, along.X) : new Vector2(along.Y, -along.X);
        }

        return new LandPoint(position, inwards, ring == _rings ? HexCoord.GetSectorDirection(side) : Vector2.Zero);
    }

    /// <summary>At the centre the land draws back from both its neighbours.</summary>
    private Vector2 Apex()
    {
        if (IsWhole)
            return Vector2.Zero;
        (float sin, float cos) = MathF.SinCos((_first + (_count - 1) / 2f) * HexCoord.Sextant);
        return new Vector2(cos, sin) / MathF.Sin(_count * HexCoord.Sextant / 2);
    }

    private void AddTriangles(int side, int ring)
    {
        for (int i = 0; i <= ring; i++)
        {
            int inner = IndexOf(ring, side * ring + i), outer = side * (ring + 1) + i;
            _indices.AddRange([inner, IndexOf(ring + 1, outer + 1), IndexOf(ring + 1, outer)]);
            if (i < ring)
                _indices.AddRange([inner, IndexOf(ring, side * ring + i + 1), IndexOf(ring + 1, outer + 1)]);
        }
    }

    private void AddSoft(MeshBuilder builder, Vector3[] positions, LandSurface[] surfaces)
    {
        var normals = new Vector3[positions.Length];
        for (int i = 0; i < _indices.Count; i += 3)
        {
            (int a, int b, int c) = (_indices[i], _indices[i + 1], _indices[i + 2]);
            Vector3 normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }

        int first = builder.VertexCount;
        for (int i = 0; i < positions.Length; i++)
        {
            // The land goes on beyond the rim, so its slope there runs along it.
            Vector3 outwards = _points[i].Outwards.ConvertToVector3();
            builder.Color = surfaces[i].Color;
            builder.Uv2 = new Vector2(surfaces[i].Shore, 0);
            builder.Vertex(
                positions[i],
                _points[i].IsCorner ? Vector3.UnitY : normals[i] - outwards * Vector3.Dot(normals[i], outwards));
        }

        for (int i = 0; i < _indices.Count; i += 3)
            builder.Triangle(first + _indices[i], first + _indices[i + 1], first + _indices[i + 2]);
        builder.Uv2 = default;
    }

    private void AddAngular(MeshBuilder builder, Vector3[] positions, LandSurface[] surfaces)
    {
        for (int i = 0; i < _indices.Count; i += 3)
        {
            (int a, int b, int c) = (_indices[i], _indices[i + 1], _indices[i + 2]);
            builder.Color = Color.Lerp(Color.Lerp(surfaces[a].Color, surfaces[b].Color, 0.5f), surfaces[c].Color, 1 / 3f);
            builder.Face(positions[a], positions[b], positions[c]);
        }
    }
}
