using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Art;

/// <summary>What a cover template is drawn with: all that is solid in one mesh, and its water in another.</summary>
internal sealed record CoverMeshes(Mesh Land, Mesh? Water)
{
    public static CoverMeshes Build(string name, Palette palette, CoverTypes cover, byte pattern, IReadOnlyList<PropLayer> props)
    {
        var random = new RandomSource(SeedOf(name));
        var plot = new Plot(pattern);
        MeshBuilder land = new(), water = new();
        var ground = new Land(cover, plot, palette);
        ground.AddTo(land, water);
        if (cover == CoverTypes.Field)
            new Furrows(plot, palette).AddTo(land, random.Range(0, 3));

        var sculptor = new Sculptor(land, palette, random);
        var scatter = new Scatter(plot, random);
        foreach (PropLayer layer in props.Where(layer => layer.Kinds.Count > 0))
        {
            foreach (Vector2 place in scatter.Place(layer))
            {
                float yaw = layer.IsAligned ? 30 * random.Range(0, 12) + random.Range(-6f, 6f) : random.Range(0f, 360f);
                sculptor.Stand(new Vector3(place.X, ground.HeightAt(place), place.Y), yaw, layer.Size.Draw(random));
                int first = land.VertexCount;
                Prop.Add(Draw(layer.Kinds, random), sculptor);
                KeepOnTile(land.Positions[first..]);
            }
        }

        land.Place = Matrix4x4.Identity;
        return new CoverMeshes(land.Build(name), water.VertexCount > 0 ? water.Build($"{name} water") : null);
    }

    /// <summary>The next tile can be another land, so nothing may hang over the edge.</summary>
    private static void KeepOnTile(Span<Vector3> prop)
    {
        for (int side = 0; side < 6; side++)
        {
            Vector3 outwards = HexCoord.GetSectorDirection(side).ConvertToVector3();
            float over = 0;
            foreach (Vector3 corner in prop)
                over = MathF.Max(over, Vector3.Dot(corner, outwards) - TileEdge.ToSide);
            if (over == 0)
                continue;
            foreach (ref Vector3 corner in prop)
                corner -= outwards * over;
        }
    }

    private static PropKinds Draw(IReadOnlyDictionary<PropKinds, float> kinds, RandomSource random)
    {
        float place = random.Unit() * kinds.Values.Sum();
        foreach ((PropKinds kind, float share) in kinds)
        {
            place -= share;
            if (place <= 0)
                return kind;
        }

        return kinds.Keys.Last();
    }

    // The hash codes of texts differ from run to run, and a tile must look the same tomorrow.
    private static ulong SeedOf(string name)
    {
        ulong seed = 14695981039346656037;
        foreach (char letter in name)
            seed = (seed ^ letter) * 1099511628211;
        return seed;
    }
}
