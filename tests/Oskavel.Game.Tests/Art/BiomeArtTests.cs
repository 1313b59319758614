/*
 * Checks the covers that BiomeArt draws for each biome that has a content file, by looking at the
 * templates and meshes themselves instead of at pictures. Most tests are theories over Biomes,
 * which LandmarkModelTests and other classes borrow as well. They ask BiomeArt.Of for a biome's
 * templates, or reach them through a CoversManager, then measure patterns, edges, triangle counts
 * and icons. The last test swaps the game's content for a faulty file, so it has to read what it
 * needs from the real content first.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;

namespace Oskavel.Game.Tests.Art;

public sealed class BiomeArtTests : IDisposable
{
    /// <summary>
    /// The range check relies on the numeric order of CoverTypes from Field to Plain. Chameleon is
    /// added by hand, and Mystic is left out because it is only wanted by the icon test, which
    /// appends it.
    /// </summary>
    private static readonly CoverTypes[] Covers = [.. Enum.GetValues<CoverTypes>().Where(cover => cover is >= CoverTypes.Field and <= CoverTypes.Plain), CoverTypes.Chameleon];

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so each case starts with a game
    /// of its own and content swapped in one doesn't reach the next.
    /// </summary>
    private readonly TestGame _game = new();

    /// <summary>
    /// A new biome file joins the tests by its name alone. The name without its extension has to be
    /// a member of BiomeTypes, since Enum.Parse throws on anything else.
    /// </summary>
    public static IEnumerable<TheoryDataRow<BiomeTypes>> Biomes =>
        ContentFiles.Find().List("biomes").Select(file => new TheoryDataRow<BiomeTypes>(Enum.Parse<BiomeTypes>(Path.GetFileNameWithoutExtension(file))));

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(Biomes))]
    public void Every_piece_of_a_tile_has_its_template(BiomeTypes biome)
    {
        CoversManager covers = _game.Runtime.World.Scene.Add("Covers").Add(new CoversManager { ArtOf = BiomeArt.Of });

        // Collects the gaps instead of stopping at the first, so one failure lists them together.
        // The second argument of Range is a count, so starting at 1 makes FullPattern the last
        // pattern tried and leaves out the empty pattern 0.
        IEnumerable<string> missing =
            from cover in Covers
            from pattern in Enumerable.Range(1, HexExt.FullPattern)
            where covers.GetCoverByPattern(
                biome, cover, CoverRarityTypes.Common, (byte)pattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true) == null
            select $"{biome} {cover} {HexExt.PatternToString((byte)pattern)}";

        missing.ShouldBeEmpty();
        covers.GetGroupMaxLevel("Forest_111111").ShouldBe(3);
        covers.GetGroupMaxLevel("Town_100000").ShouldBe(3);
    }

    [Theory]
    [MemberData(nameof(Biomes))]
    public void Land_meets_its_like_at_the_middle_and_the_corners_of_every_side(BiomeTypes biome)
    {
        // Holds the first height and colour met for a cover type, apart for corners and for
        // middles of sides. Later templates and sides are held against that first one, so equal
        // values here mean that any two tiles match where they touch.
        Dictionary<(CoverTypes, bool), (float, Color)> known = [];
        foreach (ITemplate<Cover> template in BiomeArt.Of(biome)!.Templates.Covers.Where(template => template.Prototype.CoverType != CoverTypes.Chameleon))
        {
            Cover cover = template.Create();
            for (int side = 0; side < 6; side++)
            {
                // A 0 in the pattern means that this cover has no land at that side, so there is
                // nothing to compare.
                if (cover.PatternString[side] == '0')
                    continue;

                // Side n lies between corners n - 1 and n, so side 0 asks for corner -1, which
                // CornerVector has to take as the last one.
                Vector2 corner = HexCoord.CornerVector(side), other = HexCoord.CornerVector(side - 1);
                foreach (Vector2 point in (Vector2[])[corner, other, (corner + other) / 2])
                {
                    // Corners lie at distance 1 from the centre and middles of sides at about
                    // 0.866, so 0.9 tells them apart.
                    bool isCorner = point.Length() > 0.9f;
                    // Fields leave grass at some of their corners.
                    if (isCorner && cover.CoverType == CoverTypes.Field)
                        continue;

                    (float, Color) here = EdgeAt(cover, point);
                    // TryAdd keeps the value that is already there, so only the first point of its
                    // kind sets the standard and then passes against itself.
                    known.TryAdd((cover.CoverType, isCorner), here);
                    here.ShouldBe(known[(cover.CoverType, isCorner)], $"{template.Name} at side {side}");
                }
            }
        }

        // The ground comes first in a mesh, and the mesh of water, where there is one, last.
        static (float Height, Color Color) EdgeAt(Cover cover, Vector2 point)
        {
            Mesh mesh = cover.Object.GetAllInChildren<MeshRenderer>()[^1].Mesh!;
            // Looks from above, ignoring height. Without a vertex at the point the index is -1 and
            // the next line throws, so the test also demands that meshes have vertices at the
            // corners and middles.
            int corner = Array.FindIndex(mesh.Positions, position => Vector2.Distance(new Vector2(position.X, position.Z), point) < 0.001f);
            return (MathF.Round(mesh.Positions[corner].Y, 3), mesh.Colors[corner]);
        }
    }

    [Theory]
    [MemberData(nameof(Biomes))]
    public void Nothing_reaches_over_the_edge_of_its_tile_or_costs_too_much(BiomeTypes biome)
    {
        // ToSide is half the square root of 3, the distance from the centre to a side of a hexagon
        // whose corners lie at distance 1.
        const float ToSide = 0.8660254f, Tolerance = 0.001f;
        const int MostTriangles = 1000, MostForProductions = 4000, MostForLandmarks = 9000;
        BiomeArt art = BiomeArt.Of(biome)!;
        art.Prepare();

        List<string> faults = [];
        foreach (ITemplate<Cover> template in art.Templates.Covers)
        {
            Mesh[] meshes = [.. template.Create().Object.GetAllInChildren<MeshRenderer>().Select(renderer => renderer.Mesh!)];
            // The greatest of the six dot products tells how far a point lies towards its nearest
            // side. A point 0.9 out along a side's direction gives 0.9 and is reported as 0.03
            // over the edge.
            float reach = meshes.SelectMany(mesh => mesh.Positions)
                .Max(point => Enumerable.Range(0, 6).Max(side => Vector2.Dot(new Vector2(point.X, point.Z), HexCoord.GetSectorDirection(side))));
            if (reach > ToSide + Tolerance)
                faults.Add($"{template.Name} reaches {reach - ToSide:0.00} over the edge");

            int triangles = meshes.Sum(mesh => mesh.Indices.Length) / 3;
            // The limit holds for the meshes of a template together, with three indices to a
            // triangle. Rarities not named here fall under the strictest limit.
            int most = template.Prototype.TileType switch
            {
                CoverRarityTypes.Production or CoverRarityTypes.Bonus or CoverRarityTypes.NavMeshQuest => MostForProductions,
                CoverRarityTypes.Unique => MostForLandmarks,
                _ => MostTriangles,
            };
            if (triangles > most)
                faults.Add($"{template.Name} has {triangles} triangles");
        }

        faults.ShouldBeEmpty();
    }

    [Theory]
    [MemberData(nameof(Biomes))]
    public void Every_cover_has_its_icon_in_colour_and_in_grey(BiomeTypes biome)
    {
        Sprites.SetSource(CoverIcons.Find);
        CoverTypesConfig config = ConfigAssets.Get<CoverTypesConfig>();

        foreach (CoverTypes cover in (CoverTypes[])[.. Covers, CoverTypes.Mystic])
        {
            config.GetSprite(biome, cover).Size.X.ShouldBeGreaterThan(0, $"{biome} {cover}");
            config.GetGrayscaleSprite(biome, cover).Size.X.ShouldBeGreaterThan(0, $"{biome} {cover} in grey");
        }

        Sprites.Get(config.HideSprite).Size.X.ShouldBeGreaterThan(0);
        CoverIcons.Find("coin").ShouldBeNull("that is no cover");
    }

    [Fact]
    public void Faults_in_a_biome_file_are_named_and_the_rest_is_drawn()
    {
        string folder = Directory.CreateDirectory(Path.Combine(_game.Runtime.PlayerData.Folder, "content", "biomes")).FullName;
        // Holds one fault of each sort: a cover that doesn't exist, a colour that can't be read, a
        // palette without Needle and an unknown kind of prop. Meadow and Bush are right and have
        // to survive.
        File.WriteAllText(Path.Combine(folder, "Japan.json"), """
            {
              "Palette": { "Meadow": "7FB04E", "Leaf": "green" },
              "Covers": {
                "Forrest": { "Props": [] },
                "Plain": { "Props": [ { "Kinds": { "Bush": 1, "Bonsai": 1 } } ] }
              }
            }
            """);
        ConfigAssets.Get<BonusTilesConfig>(); // Read while the real content is there.
        _game.Runtime.Content = new ContentFiles(Path.GetDirectoryName(folder)!);

        IReadOnlyList<ITemplate<Cover>> covers = BiomeArt.Of(BiomeTypes.Japan)!.Templates.Covers;

        // Distinct keeps the order of first appearance, so this also proves that covers[0] below
        // is a Plain tile. Mystic is there although the file doesn't mention it.
        covers.Select(template => template.Prototype.CoverType).Distinct().ShouldBe([CoverTypes.Plain, CoverTypes.Mystic]);
        covers[0].Create().Object.GetAllInChildren<MeshRenderer>().ShouldNotBeEmpty();
        // The file and the field have to stand in the same line of the log, or a reader couldn't
        // tell which file to mend.
        foreach (string field in (string[])["Covers.Forrest", "Palette.Leaf", "Palette.Needle", "Bonsai"])
            _game.Lines.ShouldContain(line => line.Text.Contains("content/biomes/Japan.json") && line.Text.Contains(field), field);
        _game.Lines.ShouldNotContain(line => line.Text.Contains("Palette.Meadow"));
        BiomeArt.Of(BiomeTypes.India).ShouldBeNull("it has no file");
        _game.ExpectErrors("content/biomes/Japan.json");
    }
}
