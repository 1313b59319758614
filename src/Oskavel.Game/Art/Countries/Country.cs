using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Reactive;

namespace Oskavel.Game.Art.Countries;

/// <summary>
/// A wide land laid of the tiles that players lay, each side like the one that it touches. Countries of one depth follow one
/// another without a seam: rivers part them. It is joined into a few long strips, whose meshes are empty until it was made.
/// </summary>
internal sealed class Country
{
    public const int Strips = 4;

    private const int Rows = 16;
    private const int LeastReach = 5;
    private const int MostStripVertices = 1 << 16;

    /// <summary>Countries are made while the game is played, which keeps a core for itself.</summary>
    private static readonly TaskScheduler SpareCores =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount - 1)).ConcurrentScheduler;

    private readonly BiomeArt _art;
    private readonly CountryPlan _plan;
    private readonly RegionMap _regions;
    private readonly float _tileSize;
    private readonly CoverMeshes[] _strips;
    private readonly CoverMeshes _cape;

    /// <summary>By the mesh of a tile, which lies in many places. Entries go with their tiles.</summary>
    private readonly ConditionalWeakTable<Mesh, Mesh> _withoutEdges = new();

    private Task<CoverMeshes[]>? _making;

    public Country(BiomeArt art, CountryPlan plan)
    {
        (_art, _plan, _regions) = (art, plan, new RegionMap(plan));
        _tileSize = plan.Depth / (1.5f * Rows);
        _strips = [.. Enumerable.Range(0, Strips).Select(strip => new CoverMeshes(new Mesh($"{plan.Name} {strip}"), new Mesh($"{plan.Name} {strip} water")))];

        MeshBuilder land = new(), water = new();
        new Bank(Shoreline.AroundCorner(), art.Palette).AddTo(land, water);
        _cape = CoverMeshes.Build("Cape", land, water);
    }

    public Mesh LandOf(int strip) => _strips[strip].Land;

    public Mesh WaterOf(int strip) => _strips[strip].Water!;

    /// <summary>Builds it on a worker thread while the game goes on.</summary>
    public void MakeLater()
    {
        if (_making != null)
            return;

        _making = StartMaking();
        TaskUtils.AvoidUnobserved(TakeWhenMade());

        async Task TakeWhenMade()
        {
            await Wait.Until(() => _making.IsCompleted);
            Take(await _making);
        }
    }

    /// <summary>Builds it synchronously.</summary>
    public void MakeNow()
    {
        _making ??= StartMaking();
        Take(_making.Result);
    }

    private void Take(CoverMeshes[] made)
    {
        for (int i = 0; i < Strips; i++)
        {
            Fill(_strips[i].Land, made[i].Land);
            Fill(_strips[i].Water!, made[i].Water!);
        }

        static void Fill(Mesh mesh, Mesh from)
        {
            if (mesh.Positions == from.Positions)
                return;
            mesh.Positions = from.Positions;
            mesh.Normals = from.Normals;
            mesh.Colors = from.Colors;
            mesh.Uv = from.Uv;
            mesh.Uv2 = from.Uv2;
            mesh.Indices = from.Indices;
            mesh.Changed();
        }
    }

    private Task<CoverMeshes[]> StartMaking() =>
        Task.Factory.StartNew(MakeStrips, CancellationToken.None, TaskCreationOptions.DenyChildAttach, SpareCores);

    private CoverMeshes[] MakeStrips()
    {
        var strips = new CoverMeshes[Strips];
        Parallel.For(0, Strips, new ParallelOptions { TaskScheduler = SpareCores }, strip => strips[strip] = MakeStrip(strip));
        return strips;
    }

    private CoverMeshes MakeStrip(int strip)
    {
        MeshBuilder land = new(MostStripVertices), water = new();
        RandomSource random = NamedRandom.Of($"{_plan.Name} {strip}");
        for (int row = strip * Rows / Strips; row < (strip + 1) * Rows / Strips; row++)
        {
            for (int column = -Reach(row, -1); column <= Reach(row, 1); column++)
                AddTile(land, water, random, row, column);
        }

        AddBed(land, strip);
        return new CoverMeshes(Grow(land.Build($"{_plan.Name} {strip}")), Grow(water.Build($"{_plan.Name} {strip} water")));
    }

    /// <summary>
    /// Lakes lie in the tiles' bodies, and a country has no bodies: one face closes what would be seen between the tiles.
    /// </summary>
    private void AddBed(MeshBuilder land, int strip)
    {
        const float Below = 0.075f;
        float halfWidth = (LeastReach - 1) * HexCoord.Sqrt3 * _tileSize;
        float from = strip * _plan.Depth / Strips, to = (strip + 1) * _plan.Depth / Strips;
        land.Place = Matrix4x4.CreateTranslation(0, -Below * _tileSize, 0);
        land.Color = _art.Palette.Earth;
        land.Face(new Vector3(-halfWidth, 0, from), new Vector3(-halfWidth, 0, to), new Vector3(halfWidth, 0, to), new Vector3(halfWidth, 0, from));
    }

    /// <summary>How many tiles a row has to one side. The coast is ragged.</summary>
    private static int Reach(int row, int side) => LeastReach + 1 + (int)MathF.Round(Noise.At(row * 0.9f, 7 + side));

    private void AddTile(MeshBuilder land, MeshBuilder water, RandomSource random, int row, int column)
    {
        Vector2 center = new Vector2(HexCoord.Sqrt3 * (column + (row & 1) * 0.5f), 1.5f * (row + 0.5f)) * _tileSize;
        Span<CoverTypes> sides = stackalloc CoverTypes[6];
        for (int side = 0; side < 6; side++)
            sides[side] = _regions.CoverAt(center + HexCoord.GetSectorDirection(side) * (_tileSize * HexCoord.Sqrt3 / 2));

        if (column == Reach(row, 1) || column == -Reach(row, -1) || row is 0 or Rows - 1)
            Add(land, TileBody.Classic, center, turn: 0);
        if (Math.Abs(column) < LeastReach)
            AddCapes(land, water, center, sides);
        int level = random.Range(0, 3);
        for (int side = 0; side < 6; side++)
        {
            byte pattern = PatternOf(sides, sides[side]);
            if ((pattern & ((1 << side) - 1)) != 0)
                continue; // Already added by an earlier side.

            byte known = BiomeArt.Patterns.First(candidate => HexExt.IsPatternsMatch(pattern, candidate, out _));
            HexExt.IsPatternsMatch(pattern, known, out int turn);
            IReadOnlyList<CachedArt<CoverMeshes>> variants = _art.LandscapesOf(sides[side], known, pattern == HexExt.FullPattern ? level : 0);
            CoverMeshes meshes = variants[random.Range(0, variants.Count)].Value;
            int firstOnLand = land.VertexCount, firstInWater = water.VertexCount;
            Add(land, _withoutEdges.GetValue(meshes.Land, WithoutEdges), center, turn);
            if (meshes.Water != null)
                Add(water, meshes.Water, center, turn);
            if (pattern == HexExt.FullPattern)
                continue;

            Bend(land.Positions[firstOnLand..], center, meshes.Props.Select(prop => (prop.Vertices, Vector3.Transform(prop.Foot.ConvertToVector3(), land.Place))));
            Bend(water.Positions[firstInWater..], center, []);
        }
    }

    /// <summary>
    /// Turns the straight borders between the covers of a tile into winding ones. The edge of the tile stays where it is, and what stands
    /// on the land moves with its foot, in one piece.
    /// </summary>
    private void Bend(Span<Vector3> tile, Vector2 center, IEnumerable<(Range Vertices, Vector3 Foot)> props)
    {
        int ground = 0;
        foreach ((Range vertices, Vector3 foot) in props)
        {
            BendGround(tile[ground..vertices.Start.Value]);
            Vector3 aside = AsideAt(foot);
            foreach (ref Vector3 corner in tile[vertices])
                corner += aside;
            ground = vertices.End.Value;
        }

        BendGround(tile[ground..]);

        void BendGround(Span<Vector3> corners)
        {
            foreach (ref Vector3 corner in corners)
                corner += AsideAt(corner);
        }

        Vector3 AsideAt(Vector3 point)
        {
            const float Farthest = 0.15f, FromRim = 0.5f;
            Vector2 place = new Vector2(point.X, point.Z) / _tileSize;
            float far = Farthest * _tileSize * Math.Clamp(Plot.ToRim(place - center / _tileSize) / FromRim, 0, 1);
            return new Vector3(MathF.Sin(3.1f * place.Y + 1.3f * place.X), 0, MathF.Sin(2.9f * place.X - 1.1f * place.Y)) * far;
        }
    }

    /// <summary>Rounds land that ends at a corner where the two other edges are water, as a ring does on the board.</summary>
    private void AddCapes(MeshBuilder land, MeshBuilder water, Vector2 center, ReadOnlySpan<CoverTypes> sides)
    {
        for (int corner = 0; corner < 6; corner++)
        {
            Vector2 toCorner = HexCoord.CornerVector(corner) * _tileSize;
            if (sides[corner] == CoverTypes.Water || sides[(corner + 1) % 6] != CoverTypes.Water
                || _regions.CoverAt(center + toCorner * 1.5f) != CoverTypes.Water)
                continue;

            Add(land, _cape.Land, center + toCorner, turn: 0);
            Add(water, _cape.Water!, center + toCorner, turn: 0);
        }
    }

    private void Add(MeshBuilder builder, Mesh mesh, Vector2 center, int turn)
    {
        builder.Place = Matrix4x4.CreateScale(_tileSize)
            * Matrix4x4.CreateFromQuaternion(Rotations.AboutY(HexExt.SextantRotationToEuler(turn)))
            * Matrix4x4.CreateTranslation(center.ConvertToVector3());
        builder.Add(mesh);
    }

    /// <summary>Lights the fall towards the edge of a tile like the ground beside it, so that no lines run through a country.</summary>
    private static Mesh WithoutEdges(Mesh tile)
    {
        Vector3[] normals = [.. tile.Normals];
        for (int i = 0; i < normals.Length; i++)
        {
            if (normals[i].Y > 0.9f && Plot.ToRim(new Vector2(tile.Positions[i].X, tile.Positions[i].Z)) < 0.001f)
                normals[i] = Vector3.UnitY;
        }

        return new Mesh(tile.Name)
        {
            Positions = tile.Positions,
            Normals = normals,
            Colors = tile.Colors,
            Uv = tile.Uv,
            Uv2 = tile.Uv2,
            Indices = tile.Indices,
        };
    }

    private static byte PatternOf(ReadOnlySpan<CoverTypes> sides, CoverTypes cover)
    {
        int pattern = 0;
        for (int side = 0; side < 6; side++)
            pattern |= sides[side] == cover ? 1 << side : 0;
        return (byte)pattern;
    }

    /// <summary>Animated parts have their size in the texture channel, which is not scaled with the tiles.</summary>
    private Mesh Grow(Mesh mesh)
    {
        for (int i = 0; i < mesh.Uv.Length; i++)
        {
            if (mesh.Uv2[i].Y > 0.5f)
                mesh.Uv[i] *= _tileSize;
        }

        return mesh;
    }
}
