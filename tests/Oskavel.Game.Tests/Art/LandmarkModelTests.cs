/*
 * Checks the landmarks of each biome, both the rows of LandmarkTable and the unique templates that
 * BiomeArt makes from them. The geometry test creates the landmarks, notes their corners in the
 * world, lets the game run and compares the corners again with the first ones, the tile's edge and
 * the preview's picture. Another test replaces the content folder to see that one bad row doesn't
 * take the others with it.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using Oskavel.Game.Features.UniqueTiles.Landmarks;

namespace Oskavel.Game.Tests.Art;

public sealed class LandmarkModelTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void A_biome_has_landmarks_of_every_rarity_to_win_and_to_find_in_chests(BiomeTypes biome)
    {
        IReadOnlyList<LandmarkRow> rows = LandmarkTable.Of(biome);

        rows.Count.ShouldBeGreaterThanOrEqualTo(8);
        rows.Select(row => row.Model).ShouldBeUnique();
        // Equal sets, whatever the order: each rarity has to occur, while the unlock types below
        // only need to include Level and Chest and may hold others.
        rows.Select(row => row.Rarity).Distinct().ShouldBe(Enum.GetValues<RarityType>(), ignoreOrder: true);
        new[] { UniqueTileUnlockType.Level, UniqueTileUnlockType.Chest }.ShouldBeSubsetOf(rows.Select(row => row.Unlock));
    }

    [Theory]
    [MemberData(nameof(BiomeArtTests.Biomes), MemberType = typeof(BiomeArtTests))]
    public void Every_landmark_moves_and_stays_over_its_tile_and_within_its_preview(BiomeTypes biome)
    {
        // Slightly more than the true 0.8660 to a side, which leaves about 0.004 for rounding.
        const float ToSide = 0.87f;
        Camera preview = HexRenderRoom.Furnish(_game.Runtime.World.Scene.Add("Room"), pictureSize: 64);
        Cover[] landmarks = [.. LandmarksOf(biome).Select(template => template.Create())];
        // Has to be taken before the first Play, since the later moments are compared with it.
        Vector3[][] atFirst = [.. landmarks.Select(CornersOf)];

        // A set, because the same landmark can fail at several of the five moments and should be
        // named once for each fault.
        HashSet<string> faults = [];
        for (int moment = 0; moment < 5; moment++)
        {
            // The moments fall at 1.37, 2.74, 4.11, 5.48 and 6.85 seconds, so a movement that
            // repeats each second or two isn't back at its start at any of them.
            _game.Play(1.37f);
            foreach ((Cover landmark, Vector3[] first) in landmarks.Zip(atFirst))
            {
                Vector3[] corners = CornersOf(landmark);
                // The comparison is exact, so one moved corner is enough, but the landmark must
                // differ from its start at each of the five moments.
                if (corners.SequenceEqual(first))
                    faults.Add($"{landmark.UnlockKey} stands still");
                // A corner is highest in the picture when the turning tile has carried it to the back.
                if (corners.Any(corner => preview.WorldToViewport(new Vector3(0, corner.Y, float.Hypot(corner.X, corner.Z))).Y > 1))
                    faults.Add($"{landmark.UnlockKey} is too tall");
                // Side directions are flat vectors whose Y runs along the world's Z. Corners are
                // in world space here, so parts that swing or turn outwards are caught too.
                if (Enumerable.Range(0, 6).Select(HexCoord.GetSectorDirection).Any(side => corners.Any(corner => corner.X * side.X + corner.Z * side.Y > ToSide)))
                    faults.Add($"{landmark.UnlockKey} reaches over the edge");
            }
        }

        faults.ShouldBeEmpty();
    }

    [Fact]
    public void A_row_without_a_model_is_named_and_the_others_are_drawn()
    {
        string folder = Path.Combine(_game.Runtime.PlayerData.Folder, "content");
        // The new content folder starts empty, so the biome itself has to be copied into it before
        // BiomeArt can draw anything.
        Write("biomes", _game.Runtime.Content.ReadText("biomes/Standard.json")!);
        Write("landmarks", """[{ "Key": "lost", "Model": "Pagoda", "Cover": "Town" }, { "Key": "kept", "Model": "Castle", "Cover": "Forest" }]""");
        ConfigAssets.Get<BonusTilesConfig>(); // Read while the real content is there.
        _game.Runtime.Content = new ContentFiles(folder);

        // Only the Castle row becomes a template, and its Key becomes the template's name.
        LandmarksOf(BiomeTypes.Standard).ShouldHaveSingleItem().Name.ShouldBe("kept");
        _game.ExpectErrors("content/landmarks/Standard.json: There is no model 'Pagoda'");

        // Both kinds get the same file name, since a biome's landmarks are found by the name of
        // the biome.
        void Write(string kind, string text) =>
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, kind)).FullName, "Standard.json"), text);
    }

    private static IEnumerable<ITemplate<Cover>> LandmarksOf(BiomeTypes biome) =>
        BiomeArt.Of(biome)!.Templates.Covers.Where(template => template.Prototype.TileType == CoverRarityTypes.Unique);

    /// <summary>The corners of all that is solid, in the world.</summary>
    private static Vector3[] CornersOf(Cover cover) =>
    [
        .. from renderer in cover.Object.GetAllInChildren<MeshRenderer>()
        where renderer.Get<CoverMaterialSwitcher>() != null
        from corner in renderer.Mesh!.Positions
        select renderer.Object.ToWorldPoint(corner),
    ];
}
