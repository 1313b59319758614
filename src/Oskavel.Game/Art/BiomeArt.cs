/*
 * Turns a biome's recipe into named templates for covers, borders and intersections, each of which
 * pairs a component with meshes that are made on first use. Of reads the recipe once per biome and
 * runs the constructor, which registers everything but builds no common cover itself. Covers go
 * through AddCover and Add, borders and rings through MakeScenery. Prepare can then build the
 * common covers ahead of time, and LandscapesOf hands out the same cached meshes to code that
 * needs no template.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Creatures;
using Oskavel.Game.Art.Journeys;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Lands;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Props;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Art;

/// <summary>Makes the templates of a biome from its recipe.</summary>
public sealed class BiomeArt : IBiomeArt
{
    private const int Variants = 2;
    private const int ShoreVariants = 4;

    private readonly BiomeTypes _biome;
    private readonly Dictionary<(CoverTypes Cover, byte Pattern, int Level), List<CachedArt<CoverMeshes>>> _landscapes = [];
    private readonly List<ITemplate<Cover>> _covers = [];
    /// <summary>
    /// Filled by Add alone, so Prepare does not build borders and intersections either; they wait
    /// for their first use.
    /// </summary>
    private readonly List<CachedArt<CoverMeshes>> _coverMeshes = [];

    /// <summary>
    /// The order matters: the palette and materials come first because the templates use them, and
    /// Templates is set only after the last addition to _covers.
    /// </summary>
    private BiomeArt(BiomeTypes biome, BiomeRecipe recipe)
    {
        (_biome, Palette, Light, Materials) = (biome, recipe.Palette, recipe.Light, new CoverMaterials(recipe.Palette));
        Cart = new CachedArt<Mesh>(() => Carts.Of(recipe.Architecture, Palette));
        foreach ((CoverTypes cover, CoverRecipe look) in recipe.Covers)
        {
            // Of the 63 patterns that have at least one side, 13 are left when turned copies are
            // dropped. A cover with two further levels thus gets 13 * 3 * 2 = 78 templates.
            foreach (byte pattern in Patterns)
                AddCover(cover, look, HexExt.PatternToString(pattern));
            AddSuperPart(cover);
        }

        _covers.Add(MysticTemplate.Of(biome, Palette, Materials));
        _covers.AddRange(LandmarkTemplates.Of(biome, recipe, Materials));
        _covers.AddRange(LandmarkTemplates.OfBonusTiles(recipe, Materials));
        Journeys = new JourneyArt(recipe, Materials);
        _covers.AddRange(Journeys.Targets);
        foreach (CoverTypes cover in recipe.Productions.Keys)
            _covers.AddRange(ProductionTemplates.Of(biome, cover, recipe, Materials));

        Templates = new VisualPrefabsContainer
        {
            Covers = _covers,
            Borders = [.. recipe.Borders.SelectMany(MakeBorders)],
            Intersections = [.. recipe.Rings.Where(ring => ring.Covers.Count is 1 or 6).Select(MakeIntersection)],
        };
        Environment = EnvironmentTemplate.Of($"{biome} environment", recipe);
    }

    /// <summary>The patterns that differ under turning.</summary>
    public static IReadOnlyList<byte> Patterns { get; } =
    [
        .. Enumerable.Range(1, HexExt.FullPattern)
            .Select(pattern => (byte)pattern)
            .Where(pattern => Enumerable.Range(1, 5).All(turn => HexExt.RotatePattern(pattern, turn) >= pattern)),
    ];

    internal Palette Palette { get; }

    internal Daylight Light { get; }

    internal CoverMaterials Materials { get; }

    internal JourneyArt Journeys { get; }

    /// <summary>What drives on the roads.</summary>
    internal CachedArt<Mesh> Cart { get; }

    public VisualPrefabsContainer Templates { get; }

    public ITemplate<SessionEnvironment> Environment { get; }

    /// <summary>The art of a biome; null when it has no file, and then it can't be played.</summary>
    public static BiomeArt? Of(BiomeTypes biome)
    {
        Dictionary<BiomeTypes, BiomeArt?> shelf = Runtime.Current.Static<Shelf>().Biomes;
        // A missing recipe is stored as null too, so it is looked for only once. The constructor
        // creates CachedArt, so the first call for a biome belongs on the main thread.
        if (!shelf.TryGetValue(biome, out BiomeArt? art))
            shelf[biome] = art = BiomeRecipe.Read(biome) is { } recipe ? new BiomeArt(biome, recipe) : null;
        return art;
    }

    /// <summary>
    /// Makes the meshes of all covers now, on all processors, so that none has to be made while a tile is put down. Productions
    /// and landmarks are left out: a level shows few of them.
    /// </summary>
    public void Prepare()
    {
        ArtCache.Current.Spared = _coverMeshes;
        // Reading Value is what builds the meshes, and those already made cost next to nothing.
        // The call returns only when all are done.
        Parallel.ForEach(_coverMeshes, static meshes => _ = meshes.Value);
    }

    /// <summary>The variants of a common cover over one of the <see cref="Patterns"/>; a level that it does not have gives its highest.</summary>
    internal IReadOnlyList<CachedArt<CoverMeshes>> LandscapesOf(CoverTypes cover, byte pattern, int level)
    {
        // With levels 0 and 1 present, asking for 2 steps down to 1. A pattern that is not in
        // Patterns finds nothing even at level 0, and the lookup below throws, so callers must
        // turn theirs to a known one first.
        while (level > 0 && !_landscapes.ContainsKey((cover, pattern, level)))
            level--;
        return _landscapes[(cover, pattern, level)];
    }

    private void AddCover(CoverTypes cover, CoverRecipe look, string pattern)
    {
        string group = $"{cover}_{pattern}";
        // Level 0 is the plain look and level n takes Levels[n - 1], hence the inclusive bound.
        for (int level = 0; level <= look.Levels.Count; level++)
        {
            // The author below runs again after this loop has ended. It would then see the loop
            // variable's last value, one above the highest level.
            int itsLevel = level;
            // The key is the byte read back from the string, and it must equal the one in
            // Patterns, or LandscapesOf would miss it.
            List<CachedArt<CoverMeshes>> landscapes = _landscapes[(cover, BitArrayExt.ToByte(pattern), level)] = [];
            IReadOnlyList<PropLayer> props = level == 0 ? look.Props : look.Levels[level - 1];
            for (int variant = 0; variant < Variants; variant++)
            {
                // The variants share props, crops and cover, so the letter in the name is all that
                // CoverBuilder gets to tell A from B.
                landscapes.Add(Add($"{_biome}_{group}_{level}{(char)('A' + variant)}", props, look.Crops, () => new Cover
                {
                    CoverType = cover,
                    GroupName = group,
                    PatternString = pattern,
                    SegCount = CountSides(pattern),
                    Level = itsLevel,
                }));
            }
        }
    }

    /// <summary>A tile within a blueprint looks like a common one of its single cover, and shares that one's meshes.</summary>
    private void AddSuperPart(CoverTypes cover)
    {
        // Needs the full pattern at level 0, so AddCover must have run for this cover. Only
        // variant A is used.
        CachedArt<CoverMeshes> meshes = LandscapesOf(cover, HexExt.FullPattern, level: 0)[0];
        _covers.Add(new SceneryTemplate<Cover>(
            $"{_biome}_{cover}_SuperPart",
            () => new Cover
            {
                CoverType = cover,
                GroupName = $"{cover}_SuperPart",
                PatternString = HexExt.PatternToString(HexExt.FullPattern),
                SegCount = 6,
                TileType = CoverRarityTypes.SuperPart,
            },
            root => Materials.AddLook(root, cover, meshes.Value)));
    }

    private CachedArt<CoverMeshes> Add(string name, IReadOnlyList<PropLayer> props, CropStyles crops, Func<Cover> author)
    {
        // This cover only supplies the type and the pattern for the mesh; the template is given
        // the author itself.
        Cover cover = author();
        var meshes = new CachedArt<CoverMeshes>(() => new CoverBuilder(name, Palette, cover.CoverType, cover.GetPattern()).Build(props, crops));
        _coverMeshes.Add(meshes);
        // Value is read inside the callback, not captured, so meshes that the cache has released
        // are made again for the next root.
        _covers.Add(new SceneryTemplate<Cover>(name, author, root =>
        {
            Materials.AddLook(root, cover.CoverType, meshes.Value);
            LifeTargets.AddTo(root, meshes.Value);
        }));
        return meshes;
    }

    /// <summary>
    /// The number is the border's position in the recipe. It is part of the name, which seeds the
    /// shape, so reordering the borders of a recipe changes how they look.
    /// </summary>
    private IEnumerable<ITemplate<Border>> MakeBorders(BorderRecipe recipe, int number)
    {
        bool isShore = recipe.Kind == BorderKinds.Shore;
        // A shore gets four templates, A to D, and any other kind only A. Without a shoreline no
        // bank is built, but Borders.Add runs for every kind.
        return Enumerable.Range(0, isShore ? ShoreVariants : 1).Select(variant => MakeScenery(
            $"{_biome}_{recipe.Kind}_{number}{(char)('A' + variant)}",
            () => new Border { MyCoverType = recipe.On, ConnectsWith = recipe.Towards, Weight = recipe.Weight },
            random => isShore ? Shoreline.AlongEdge(random) : null,
            sculptor => Borders.Add(recipe.Kind, sculptor)));
    }

    /// <summary>
    /// Only rings of one or six covers get here. The remainder repeats a single cover around all
    /// six places and takes six in their order.
    /// </summary>
    private ITemplate<Intersection> MakeIntersection(RingRecipe recipe) => MakeScenery(
        $"{_biome}_{recipe.Name}",
        () => new Intersection
        {
            Scheme = new CoverScheme([.. Enumerable.Range(0, 6).Select(i => recipe.Covers[i % recipe.Covers.Count])], []),
            Location = VertexLocations.External,
        },
        _ => recipe.HasCape ? Shoreline.AroundCorner() : null,
        sculptor =>
        {
            // Prop.Add gets no place or size of its own, so the sculptor has to be set up before
            // it.
            sculptor.Stand(Vector3.Zero, 0, recipe.Size);
            if (recipe.Prop is { } prop)
                Prop.Add(prop, sculptor);
        });

    private SceneryTemplate<T> MakeScenery<T>(string name, Func<T> author, Func<RandomSource, Shoreline?> shoreline, Action<Sculptor> sculpt)
        where T : Component
    {
        var meshes = new CachedArt<CoverMeshes>(() =>
        {
            MeshBuilder land = new(), water = new();
            // Variants of one recipe differ by this name alone. The shoreline draws from the
            // source first and the sculptor goes on with it, so a change in how much the shoreline
            // draws also changes what is sculpted after it.
            RandomSource random = NamedRandom.Of(name);
            if (shoreline(random) is { } line)
                new Bank(line, Palette).AddTo(land, water);
            sculpt(new Sculptor(land, Palette, random));
            return CoverMeshes.Build(name, land, water);
        });
        return new SceneryTemplate<T>(name, author, root => Materials.AddLook(root, meshes.Value));
    }

    /// <summary>
    /// Counts the set bits, one for each side that the cover touches: a pattern with two sides
    /// gives 2.
    /// </summary>
    private static int CountSides(string pattern) => BitOperations.PopCount(BitArrayExt.ToByte(pattern));

    /// <summary>
    /// Kept with the runtime rather than in a static field of BiomeArt. A null value means that the
    /// biome was looked up and has no recipe.
    /// </summary>
    private sealed class Shelf
    {
        public Dictionary<BiomeTypes, BiomeArt?> Biomes { get; } = [];
    }
}
