/*
 * Tests how CoversManager picks prefabs: covers by pattern, shape, weight, level and unlock key,
 * borders by their two sides, and intersections by the ring around them. The Covers helpers build
 * a manager whose config knows only Europe, so lookups in Japan come back empty. Where the outcome
 * depends on chosen random draws, they are scripted before the calls that use them. Errors that a
 * lookup logs are counted or expected by their text.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Borders;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class CoversManagerTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_template_is_found_for_its_sides_in_every_turn()
    {
        // SegCount 3 stands for three sides in a row, 0b000111, while PatternString spells the
        // sides out. '1111' has four signs instead of six and ends in a logged error.
        CoversManager covers = Covers(
            Template("Three", cover => new Cover { CoverType = CoverTypes.Forest, SegCount = 3 }),
            Template("Split", cover => new Cover { CoverType = CoverTypes.Forest, PatternString = "101010" }),
            Template("Broken", cover => new Cover { CoverType = CoverTypes.Forest, PatternString = "1111" }));

        for (int turn = 0; turn < 6; turn++)
        {
            byte pattern = HexExt.RotatePattern(0b000111, turn);
            ITemplate<Cover> found = Find(covers, CoverTypes.Forest, pattern)!;
            found.Name.ShouldBe("Three");
            HexExt.IsPatternsMatch(pattern, found.Prototype.GetPattern(), out int rotation).ShouldBeTrue();
            // A pattern that already fits is reported as a full turn of 6, not as 0.
            rotation.ShouldBe(turn == 0 ? 6 : turn);
        }

        Find(covers, CoverTypes.Forest, 0b101010)!.Name.ShouldBe("Split");
        Find(covers, CoverTypes.Forest, 0b001111).ShouldBeNull();
        Find(covers, CoverTypes.Town, 0b000111, BiomeTypes.Japan).ShouldBeNull();
        ErrorsAbout("pattern '1111'").ShouldBe(1);
        // The message writes the lowest bit first, so 0b001111 reads 111100.
        ErrorsAbout("GetCoverByPattern Failed: Biome: Europe, CoverType: Forest, rarityType: Common, pattern: 111100").ShouldBe(1);
        _game.ExpectErrors("pattern '1111'", "Biome: Europe, CoverType: Forest", "Biome: Japan");
    }

    [Fact]
    public void No_cover_is_drawn_as_plain()
    {
        CoversManager covers = Covers(Template("Meadow", _ => new Cover { CoverType = CoverTypes.Plain, SegCount = 6 }));

        // None has no templates of its own here: the lookup logs an error and goes on with Plain.
        Find(covers, CoverTypes.None, 63)!.Name.ShouldBe("Meadow");
        _game.ExpectErrors("None is Invalid");
    }

    [Fact]
    public void Pieces_go_together_by_their_shapes()
    {
        CoversManager covers = Covers(
            Template("Center", _ => new Cover { ShapeType = CoverShapeTypes.TypeB_P, CoverType = CoverTypes.Field }),
            Template("Rim", _ => new Cover { ShapeType = CoverShapeTypes.TypeB_M, CoverType = CoverTypes.Field }),
            Template("Other", _ => new Cover { ShapeType = CoverShapeTypes.TypeA, CoverType = CoverTypes.Field }));

        // TypeB_P is asked for both times. As the base it gives the piece of that very shape;
        // otherwise the piece needs a shape that ShapeCompatibilities lists for it, here TypeB_M.
        Find(covers, isBaseShape: true).ShouldBe("Center");
        Find(covers, isBaseShape: false).ShouldBe("Rim");
        covers.RandomizeShapeType(BiomeTypes.Europe, CoverTypes.Field, 1).ShouldNotBe(CoverShapeTypes.TypeA, "that shape is not allowed");
        // Sand has no template to take a shape from, so Solid is the answer.
        covers.RandomizeShapeType(BiomeTypes.Europe, CoverTypes.Sand, 1).ShouldBe(CoverShapeTypes.Solid);
        _game.ExpectErrors("CoverShape TypeA");

        static string? Find(CoversManager covers, bool isBaseShape) => covers.GetCoverByPattern(
            BiomeTypes.Europe, CoverTypes.Field, CoverRarityTypes.Common, 1, 0, 0, CoverShapeTypes.TypeB_P, isBaseShape)?.Name;
    }

    [Fact]
    public void Weights_decide_among_variants()
    {
        CoversManager covers = Covers(
            Template("Rare", _ => new Cover { CoverType = CoverTypes.Water, SegCount = 2, Weight = 1 }),
            Template("Common", _ => new Cover { CoverType = CoverTypes.Water, SegCount = 2, Weight = 3 }),
            Template("Never", _ => new Cover { CoverType = CoverTypes.Water, SegCount = 2, Weight = 0 }));

        // The draws are points along the sum of the weights, 4, with running sums 1, 4 and 4. So
        // 0.9 falls to Rare, 1 is already past it, and 4, the very end, still goes to Common
        // instead of the weightless one.
        _game.Runtime.Random.Script(0.9, 1, 4);

        Enumerable.Range(0, 3).Select(_ => Find(covers, CoverTypes.Water, 3)!.Name).ShouldBe(["Rare", "Common", "Common"]);
    }

    /// <summary>
    /// Levels 0, 2, 2 and 5 exist. Asking for 3 steps down to 2, where the first one listed is
    /// expected, and 9 stops at 5.
    /// </summary>
    [Theory]
    [InlineData(3, "Second")]
    [InlineData(5, "Fifth")]
    [InlineData(9, "Fifth")]
    [InlineData(0, "Base")]
    public void A_group_gives_the_level_or_the_nearest_below(int level, string name)
    {
        CoversManager covers = Covers(Group(0, "Base"), Group(2, "Second"), Group(2, "Variant"), Group(5, "Fifth"));

        covers.GetCoverPrefab(BiomeTypes.Europe, "Castle", level)!.Name.ShouldBe(name);
        covers.GetClosestCoverLevel(BiomeTypes.Europe, "Castle", level)
            .ShouldBe(covers.GetCoverPrefab(BiomeTypes.Europe, "Castle", level)!.Prototype.Level);
        covers.GetGroupMaxLevel("Castle").ShouldBe(5);
        covers.GetCoverPrefabs(BiomeTypes.Europe, "Castle", 2).Count.ShouldBe(2);
        // What counts is the group's highest level, 5, not the next number: level 3 has a next one
        // although there is no 4.
        covers.IsElementHasNextLevel(new CoverElement { BiomeType = BiomeTypes.Europe, CoverName = "Castle", Level = level })
            .ShouldBe(level < 5);
        covers.GetCoverPrefab(BiomeTypes.Europe, null, 0).ShouldBeNull();
        covers.GetCoverPrefab(BiomeTypes.Japan, "Castle", 0).ShouldBeNull();

        static ITemplate<Cover> Group(int level, string name) => Template(name, _ => new Cover { GroupName = "Castle", Level = level });
    }

    /// <summary>
    /// No GroupName is set, so the template is found as a group under its own name. Nothing lies at
    /// or below level 1, and the lookup gives level 4 rather than null.
    /// </summary>
    [Fact]
    public void A_group_that_begins_higher_gives_any_of_its_levels() =>
        Covers(Template("High", _ => new Cover { Level = 4 })).GetCoverPrefab(BiomeTypes.Europe, "High", 1)!.Name.ShouldBe("High");

    [Fact]
    public void Names_are_drawn_from_what_may_be_offered()
    {
        CoversManager covers = Covers(
            Template("Farm", _ => new Cover { CoverType = CoverTypes.Field, UnlockKey = " farm " }),
            Template("Tower", _ => new Cover { CoverType = CoverTypes.Field, TileType = CoverRarityTypes.Unique, UnlockKey = "tower" }),
            Template("Pond", _ => new Cover { CoverType = CoverTypes.Field, TileType = CoverRarityTypes.Unique, UnlockKey = "pond" }),
            Template("Hall", _ => new Cover { CoverType = CoverTypes.Field, Level = 1 }),
            Template("Gift", _ => new Cover { CoverType = CoverTypes.Field, TileType = CoverRarityTypes.Bonus, UnlockKey = "gift" }));

        // The farm twice, because it carries the key, then the tower; the pond is restricted.
        _game.Runtime.Random.Script(0, 1, 2);
        // Hall has a level above 0 and Gift is a Bonus cover, so neither turns up. Farm's key is
        // written with spaces and still equals 'farm'.
        Enumerable.Range(0, 3).Select(_ => covers.GetCoverName(BiomeTypes.Europe, CoverTypes.Field, 1, "farm")).ShouldBe(["Farm", "Farm", "Tower"]);
        covers.GetCoverName(BiomeTypes.Europe, CoverTypes.Sand, 1, "farm").ShouldBeNull();
        covers.GetCoverName(BiomeTypes.Europe, CoverTypes.Field, 1, CoverRarityTypes.Bonus).ShouldBe("Gift");
        covers.GetUniqPrefab("tower", BiomeTypes.Europe)!.Name.ShouldBe("Tower");
        // The key exists, but on a Unique cover, which the lookup for Bonus covers passes over.
        covers.GetBonusPrefab("tower", BiomeTypes.Europe).ShouldBeNull();
        covers.TryGetBiomeTypeByUnlockKey("tower").ShouldBe(BiomeTypes.Europe);
        // An unknown key gives ModernCasual instead of null, so that result alone does not prove a
        // find.
        covers.TryGetBiomeTypeByUnlockKey("nowhere").ShouldBe(BiomeTypes.ModernCasual);

        Cover tower = covers.GetUniqPrefab("tower", BiomeTypes.Europe)!.Prototype;
        CoversManager.IsUnlocked(tower).ShouldBeFalse();
        // The prototype stays as it is; the answer changes because the unlock state is kept in
        // GameModel under the cover's key.
        GameModel.SetUnlock("tower", UnlockState.Unlocked, "test");
        CoversManager.IsUnlocked(tower).ShouldBeTrue();
    }

    /// <summary>
    /// Direction counts: Hedge stands on Field and lists Town, while nothing here stands on Town to
    /// face Field.
    /// </summary>
    [Fact]
    public void Borders_stand_on_one_cover_and_face_another()
    {
        var hedge = new Template<Border>(
            "Hedge", root => root.Add(new Border { MyCoverType = CoverTypes.Field, ConnectsWith = [CoverTypes.Forest, CoverTypes.Town] }));
        CoversManager covers = Covers(new VisualPrefabsContainer { Borders = [hedge] });

        covers.GetBorderPrefab(BiomeTypes.Europe, CoverTypes.Field, CoverTypes.Town)!.Name.ShouldBe("Hedge");
        covers.GetBorderPrefab(BiomeTypes.Europe, CoverTypes.Town, CoverTypes.Field).ShouldBeNull();
    }

    [Fact]
    public void The_first_fitting_intersection_is_turned_the_least()
    {
        CoversManager covers = Covers(new VisualPrefabsContainer
        {
            Intersections =
            [
                At("Plaza", VertexLocations.Internal, CoverTypes.Town, CoverTypes.Town),
                At("Shore", VertexLocations.External, CoverTypes.Water, CoverTypes.Any),
                At("Pass", VertexLocations.External, CoverTypes.Mountain, CoverTypes.Any),
            ],
        });

        // Two templates fit, Shore with Water at side 1 and Pass with Mountain at side 2.
        // HeightPriority puts Mountain first, so Pass wins despite its larger turn and later place
        // in the list.
        Find(CoverTypes.Field, CoverTypes.Water, CoverTypes.Mountain).ShouldBe(("Pass", 2), "mountains rank before water");
        Find(CoverTypes.Field, CoverTypes.Water, CoverTypes.Town).ShouldBe(("Shore", 1));
        // The Any sides of Shore do not accept None, so one missing cover rules it out, and a miss
        // leaves the turn at 0.
        Find(CoverTypes.Field, CoverTypes.Water, CoverTypes.None).ShouldBe((null, 0));
        Find(CoverTypes.Town, CoverTypes.Town, CoverTypes.Town).ShouldBe((null, 0), "the plaza stands only inside hexes");

        (string?, int) Find(CoverTypes first, CoverTypes second, CoverTypes third)
        {
            var around = new CoverScheme([first, second, third, CoverTypes.Town, CoverTypes.Town, CoverTypes.Town], []);
            return (covers.GetIntersectionPrefab(BiomeTypes.Europe, isInternal: false, around, out int turn)?.Name, turn);
        }

        static ITemplate<Intersection> At(string name, VertexLocations location, CoverTypes first, CoverTypes others)
        {
            var around = new CoverScheme([first, others, others, others, others, others], []);
            return new Template<Intersection>(name, root => root.Add(new Intersection { Location = location, Scheme = around }));
        }
    }

    private CoversManager Covers(params ITemplate<Cover>[] templates) => Covers(new VisualPrefabsContainer { Covers = templates });

    private CoversManager Covers(VisualPrefabsContainer templates)
    {
        SceneObject thing = _game.Runtime.World.Scene.Add("Covers");
        // The restrictions sit on the same object as the manager, and go there before it, for the
        // manager to consult when it draws names.
        thing.Add<NoPonds>();
        return thing.Add<CoversManager>(covers => covers.Config = new CoversConfig
        {
            AllowedCoverShapes = [CoverShapeTypes.TypeB_M, CoverShapeTypes.TypeB_P],
            ShapeCompatibilities = [new() { BaseShape = CoverShapeTypes.TypeB_P, CompatibleShapes = [CoverShapeTypes.TypeB_M] }],
            HeightPriority = [CoverTypes.Mountain, CoverTypes.Water],
            BiomeConfigs = [new BiomeConfig { BiomeType = BiomeTypes.Europe, VisualPrefabs = templates }],
        });
    }

    private static ITemplate<Cover> Template(string name, Func<SceneObject, Cover> make) =>
        new Template<Cover>(name, root => root.Add(make(root)));

    private static ITemplate<Cover>? Find(
        CoversManager covers, CoverTypes cover, byte pattern, BiomeTypes biome = BiomeTypes.Europe) =>
        covers.GetCoverByPattern(biome, cover, CoverRarityTypes.Common, pattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true);

    private int ErrorsAbout(string text) => _game.Lines.Count(line => line.Text.Contains(text));

    private sealed class NoPonds : Component, ICoverRestrictions
    {
        /// <summary>
        /// True means that the cover is held back, not that it passed: this keeps the pond out of
        /// the draw.
        /// </summary>
        public bool CheckRarityRestrictions(Cover cover) => cover.UnlockKey == "pond";
    }
}
