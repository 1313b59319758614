/*
 * Lays 32 by 32 flat hexagons in a runtime and measures two things on them: building the walking
 * surface, and finding a path from near one corner of the board to near the opposite one. LayTiles
 * also builds the surface once, so that FindPath has one to search even when BuildSurface has not
 * run.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Walking;

namespace Oskavel.Bench;

/// <summary>The ground of a board of 1,024 tiles: built within the call when it is first needed, and a path across it.</summary>
public class WalkingBench
{
    private const int Side = 32;

    private Runtime _runtime = null!;
    private WalkingSurface _surface = null!;

    [GlobalSetup]
    public void LayTiles()
    {
        _runtime = new Runtime();
        var tile = new MeshBuilder();
        // Six triangles around the centre make the hexagon. For side 0, Corner(-1) lies at -30
        // degrees, which is the same point as Corner(5).
        for (int side = 0; side < 6; side++)
            tile.Face(Vector3.Zero, Corner(side), Corner(side - 1));
        Mesh mesh = tile.Build("Tile");
        for (int i = 0; i < Side * Side; i++)
        {
            var place = _runtime.World.Scene.Add("Tile");
            place.Position = Center(i % Side, i / Side);
            place.Add<MeshRenderer>().Mesh = mesh;
        }

        _surface = _runtime.World.Scene.Add("Ground").Add<WalkingSurface>();
        _surface.Build();
    }

    [GlobalCleanup]
    public void Clear() => _runtime.Dispose();

    [Benchmark]
    public void BuildSurface() => _surface.Build();

    [Benchmark]
    public WalkPath FindPath() => WalkingSurfaces.Current.FindPath(Center(1, 1), Center(Side - 2, Side - 2), kind: 0);

    /// <summary>
    /// Spacing for hexagons of radius 1, the radius that Corner uses, so neighbours share their
    /// edges. Each row moves half a tile sideways: Center(1, 1) is about (2.6, 0, 1.5).
    /// </summary>
    private static Vector3 Center(int q, int r) => new(MathF.Sqrt(3) * (q + r / 2f), 0, 1.5f * r);

    private static Vector3 Corner(int corner)
    {
        (float sin, float cos) = MathF.SinCos((30 + 60 * corner) * MathF.PI / 180);
        return new Vector3(cos, 0, sin);
    }
}
