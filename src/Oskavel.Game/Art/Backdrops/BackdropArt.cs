/*
 * Turns a biome's recipe into the scenery under the board. The constructor makes the materials and
 * the meshes of floor, clouds, isles and prop rows; AddTo then places them for a level as pieces
 * of a new Backdrop, which moves them every frame. Shapes come from a random source with a fixed
 * name, places from one named after the recipe's seed and the level, so both can be repeated.
 * Ground, clouds and flyers draw from that second source in turn, so an extra draw in one changes
 * what follows. Heights are chosen above the floor, then lowered by Backdrop.Depth.
 */
using System.Numerics;
using Oskavel.Engine.Effects;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Art.Backdrops;

/// <summary>
/// Makes the world around the board from a biome's recipe. All of it but a few motes lies below the land, so that from no side
/// can it hide a tile or a slot.
/// </summary>
internal sealed class BackdropArt
{
    private const int CellsAcross = 15;
    private const int IsleVariants = 2;

    /// <summary>The radius of the circles in which props travel.</summary>
    private const float Round = 4.5f;

    /// <summary>No isle lies this near to <see cref="BehindFirstSlot"/>, so that a level begins with a calm middle.</summary>
    private const float OpenRadius = 11;

    /// <summary>Where the camera, looking down at 45 degrees, sees the floor through the origin.</summary>
    private static readonly Vector3 BehindFirstSlot = new(0, 0, Backdrop.Depth);

    /// <summary>
    /// World units a second, which AddClouds scales by height. The motes take just its direction.
    /// </summary>
    private static readonly Vector3 Wind = new(0.24f, 0, 0.07f);

    private readonly BackdropRecipe _recipe;
    private readonly Material _solid, _shallows, _floor, _mist;
    private readonly Material[] _clouds, _cloudShadows;
    private readonly Mesh _floorMesh = MakeFloor(), _cloudMesh = MakeCloud();
    private readonly Dictionary<Mesh, float> _isles = [];
    private readonly Dictionary<TravellerRecipe, Mesh> _rows = [];

    public BackdropArt(BackdropRecipe recipe, Palette palette, Color shadow)
    {
        // Has to be set before the first material is made, since MakeMaterial reads the mist from
        // it.
        _recipe = recipe;

        // Transparent layers are drawn from the floor upwards, and all before the slots.
        _solid = MakeMaterial("Distant");
        _shallows = MakeMaterial("DistantShallows", order: -4);
        _cloudShadows = MakeCloudMaterials(order: -3, Sculptor.Shade(recipe.Floor, -0.2f).WithAlpha(0.24f), light: 0);
        _clouds = MakeCloudMaterials(order: -2, recipe.CloudShade.WithAlpha(0.9f), light: 1);
        _mist = MakeMaterial("Table", order: -1);
        _mist.Set("_ShadowColor", shadow);
        _floor = MakeMaterial(recipe.IsWater ? "DistantSea" : "DistantPlain");
        _floor.Color = recipe.Floor;
        _floor.Set("_Light", recipe.LightFloor);
        _floor.Set("_Ripples", recipe.Ripples);

        RandomSource random = NamedRandom.Of("Isles");
        foreach (IsleRecipe isle in recipe.Isles)
        {
            // Every variant enters with the full share. Two recipes with shares 1 and 3 give
            // entries of 1, 1, 3 and 3, so their ratio stays the same.
            for (int variant = 0; variant < IsleVariants; variant++)
                _isles[new Isle(isle, palette, random).Build(recipe)] = isle.Share;
        }

        foreach (TravellerRecipe traveller in recipe.Travellers)
        {
            // A traveller without a prop gets no row; AddFlyers looks after those that have a
            // flyer.
            if (traveller.Prop is { } prop)
                _rows[traveller] = MakeRow(traveller, prop, palette, random);
        }
    }

    /// <param name="level">Each level has its own arrangement, and the same one every time.</param>
    public void AddTo(SceneObject parent, Camera camera, int level)
    {
        SceneObject root = parent.AddChild("Backdrop");
        Backdrop backdrop = root.Add(new Backdrop(camera) { Floor = root.AddDistant(_floorMesh, _floor) });
        RandomSource random = NamedRandom.Of($"{_recipe.Seed} {level}");
        AddGround(backdrop, random);
        AddClouds(backdrop, random);
        AddFlyers(backdrop, random);
        root.AddMesh(new Mesh("Mist"), _mist, castsShadow: false).Add<MistSheet>();
        AddMotes(root.AddChild("Motes"));
    }

    /// <summary>Gives each cell of a grid either travellers or an isle, so that they never meet.</summary>
    private void AddGround(Backdrop backdrop, RandomSource random)
    {
        // Spread is lazy, so the array makes it take its random numbers here, before the isles
        // draw theirs. The count is a square, so no cell of the grid is left out, and the shuffled
        // order scatters the travellers, which take the first cells.
        Vector3[] cells = [.. Spread(CellsAcross * CellsAcross, random)];
        int next = 0;
        foreach ((TravellerRecipe traveller, Mesh row) in _rows)
        {
            // Speed along the circle divided by its radius gives radians a second: 0.9 / 4.5 =
            // 0.2, or about 11.5 degrees. The minus sign turns the row the way its props head.
            float spin = -traveller.Speed / Round * Rotations.RadiansToDegrees;
            for (int i = 0; i < traveller.Count && next < cells.Length; i++)
                backdrop.Add(new Backdrop.Piece(backdrop.Object.AddDistant(row, _solid), cells[next++] with { Y = -Backdrop.Depth }, Spin: spin));
        }

        // Isles fill what the travellers have left. Without any isle mesh there would be nothing
        // to draw from, so the loop doesn't start.
        for (; next < cells.Length && _isles.Count > 0; next++)
        {
            (Mesh mesh, float yaw, float size) = (random.Draw(_isles), random.Range(0f, 360), random.Range(0.85f, 1.1f));
            // Compares the repetition that is shown near the opening: a cell at x = 215 appears at
            // -9 and may be too near. The random numbers are already drawn by then, so a skipped
            // cell doesn't change the isles after it.
            if (Vector3.Distance(Backdrop.Nearest(cells[next], BehindFirstSlot), BehindFirstSlot) < OpenRadius)
                continue;

            // The materials follow the order of the mesh's parts: first the land, then the
            // shallows.
            SceneObject isle = backdrop.Object.AddDistant(mesh, _solid, _shallows);
            (isle.LocalRotation, isle.LocalScale) = (Rotations.AboutY(yaw), new Vector3(size));
            backdrop.Add(new Backdrop.Piece(isle, cells[next] with { Y = -Backdrop.Depth }));
        }
    }

    private void AddClouds(Backdrop backdrop, RandomSource random)
    {
        foreach (Vector3 place in Spread(_recipe.Clouds, random))
        {
            int variant = random.Range(0, CloudPictures.Variants);
            float height = random.Range(6f, 17f);
            var size = new Vector3(random.Range(2.6f, 5.2f)) * new Vector3(random.Range(1f, 1.25f), 1, 1);
            // Higher clouds drift faster: 0.9 times the wind at height 6, 1.45 times at 17.
            Vector3 velocity = Wind * (0.6f + height / 20);

            SceneObject cloud = backdrop.Object.AddDistant(_cloudMesh, _clouds[variant]);
            SceneObject shadow = backdrop.Object.AddDistant(_cloudMesh, _cloudShadows[variant]);
            (cloud.LocalScale, shadow.LocalScale, shadow.LocalEuler) = (size, size * 1.2f, new Vector3(90, 0, 0));
            backdrop.Add(new Backdrop.Piece(cloud, place with { Y = height - Backdrop.Depth }, velocity, FacesCamera: true));
            // The shadow lies just above the floor, shifted in proportion to the height: a cloud
            // at 10 throws it 3 units along x and 4 along z. With the cloud's velocity it keeps
            // that distance.
            backdrop.Add(new Backdrop.Piece(shadow, place + new Vector3(height * 0.3f, 0.1f - Backdrop.Depth, height * 0.4f), velocity));
        }
    }

    private void AddFlyers(Backdrop backdrop, RandomSource random)
    {
        foreach (TravellerRecipe traveller in _recipe.Travellers)
        {
            if (traveller.Flyer is not { } look)
                continue;

            foreach (Vector3 place in Spread(traveller.Count, random))
            {
                SceneObject flyer = look.AddTo(backdrop.Object);
                flyer.LocalRotation = Rotations.AboutY(look.Kind == FlyerKinds.Balloon ? random.Range(50f, 100) : random.Range(0f, 360));
                // Forward depends on the rotation, which therefore has to be set first. The piece
                // has no spin and doesn't face the camera, so Backdrop leaves this heading alone.
                backdrop.Add(new Backdrop.Piece(flyer, place with { Y = random.Range(7f, 15f) - Backdrop.Depth }, flyer.Forward * traveller.Speed));
            }
        }
    }

    /// <summary>
    /// The motes have a random source of their own, without the level in its name, so they don't
    /// affect the arrangement.
    /// </summary>
    private void AddMotes(SceneObject holder)
    {
        SceneObject specks = holder.AddChild("Specks");
        specks.LocalPosition = new Vector3(0, 0.7f, 0);
        ParticleSystem motes = specks.Add(new ParticleSystem(Surfaces.Particle)
        {
            Random = NamedRandom.Of("Motes"),
            Emission = new BoxEmission(new Vector3(0, 0.8f, 0)) { Direction = Vector3.Normalize(Wind with { Y = 0.08f }) },
            LifeTime = (4, 7),
            Speed = (0.1f, 0.25f),
            Size = (0.05f, 0.09f),
            SizeOverLife = Curve.Straight((0, 0), (0.25f, 1), (0.7f, 1), (1, 0)),
            Colors = [_recipe.Motes],
        });
        holder.Add(new ParticleBoundsExtender { ParticleSystem = motes, MaxParticlesPerSquareMeter = 0.2f, RateOverTimePerSquareMeter = 0.03f });
    }

    /// <summary>Places all over one period, evenly but not in rows, in random order.</summary>
    private static IEnumerable<Vector3> Spread(int count, RandomSource random)
    {
        // The smallest square grid with enough cells. A count of 10 gives 4 by 4, of which 6 cells
        // stay empty; a count of 0 gives no places.
        int across = (int)MathF.Ceiling(MathF.Sqrt(count));
        // Sorting by random keys shuffles the cells before some are taken. Odd rows are shifted by
        // half a cell, then each place is jittered. With a count of 10, cell 6 is column 2 of row
        // 1: (2.5, 1) before jitter, times 56 units. The jitter is drawn while the caller
        // enumerates, in between the caller's own draws.
        return Enumerable.Range(0, across * across).OrderBy(_ => random.Unit()).Take(count).Select(cell =>
            new Vector3(cell % across + cell / across % 2 * 0.5f + random.Range(-0.2f, 0.2f), 0, cell / across + random.Range(-0.2f, 0.2f))
            * (Backdrop.Period / across));
    }

    private Material MakeMaterial(string shader, int order = 0)
    {
        var material = new Material(shader) { Order = order };
        material.Set("_Mist", _recipe.Mist);
        return material;
    }

    /// <summary>
    /// One material for each picture, at the picture's index. AddClouds uses one index for a cloud
    /// and its shadow, so their outlines match.
    /// </summary>
    private Material[] MakeCloudMaterials(int order, Color shade, float light) =>
    [
        .. Enumerable.Range(0, CloudPictures.Variants).Select(variant =>
        {
            Material material = MakeMaterial("DistantCloud", order);
            (material.Texture, material.Color) = (CloudPictures.Get(variant), shade);
            material.Set("_Lit", light);
            return material;
        }),
    ];

    /// <summary>Props one behind the other on a circle around the origin, heading anticlockwise.</summary>
    private static Mesh MakeRow(TravellerRecipe traveller, PropKinds prop, Palette palette, RandomSource random)
    {
        var builder = new MeshBuilder();
        var sculptor = new Sculptor(builder, palette, random);
        for (int i = 0; i < traveller.InRow; i++)
        {
            // Neighbours are a fifth of their size apart along the circle: size 3 gives 0.6 / 4.5
            // radians, about 7.6 degrees. AddGround turns the row towards smaller angles, so prop
            // 0 leads.
            float yaw = i * traveller.Size * 0.2f / Round * Rotations.RadiansToDegrees;
            sculptor.Stand(Vector3.Transform(new Vector3(0, 0, -Round), Rotations.AboutY(yaw)), yaw, traveller.Size);
            Prop.Add(prop, sculptor);
        }

        return builder.Build(prop.ToString());
    }

    private static Mesh MakeFloor()
    {
        // 30 vertices a side make 29 cells, from -120 to 112, which is one cell more than the
        // period. All lie on multiples of FloorCell, so when Backdrop moves the floor by whole
        // cells, vertices land where others were.
        const int Across = (int)(Backdrop.Period / Backdrop.FloorCell) + 2;
        var builder = new MeshBuilder();
        for (int i = 0; i < Across * Across; i++)
        {
            builder.Vertex(new Vector3(i % Across - Across / 2, 0, i / Across - Across / 2) * Backdrop.FloorCell, Vector3.UnitY);
            // The first vertex of a row and the whole first row have no earlier neighbours to
            // close a cell with.
            if (i % Across == 0 || i < Across)
                continue;
            builder.Triangle(i, i - Across, i - Across - 1);
            builder.Triangle(i, i - Across - 1, i - 1);
        }

        return builder.Build("Floor");
    }

    /// <summary>
    /// Twice as wide as high, like the pictures, and centred, so that it turns about its middle to
    /// face the camera.
    /// </summary>
    private static Mesh MakeCloud() => new("Cloud")
    {
        Positions = [new(-1, -0.5f, 0), new(-1, 0.5f, 0), new(1, 0.5f, 0), new(1, -0.5f, 0)],
        Uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Indices = [0, 1, 2, 0, 2, 3],
    };
}
