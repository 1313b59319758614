/*
 * Tests how tiles look on an otherwise empty board: which cover variants are drawn, how they are
 * lit, and how ice, turning and hiding behave over time. Lay places a tile on the board for good,
 * while Put leaves one that can still be turned and then placed. Since animations advance only
 * when the fixture's game is stepped or played, each check depends on the play time before it. The
 * last two tests use sample tiles that stand outside the board.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tests.Board.Model;

public sealed class HexVisualTests : IDisposable
{
    /// <summary>
    /// Forest has two variants of the same size so that neighbours can differ; Gold has none, which
    /// the missing template test needs.
    /// </summary>
    private readonly EmptyBoardFixture _fixture = new(
        EmptyBoardFixture.Template(CoverTypes.Forest, 3, "Oaks", "Forest"),
        EmptyBoardFixture.Template(CoverTypes.Forest, 3, "Pines", "Forest"),
        EmptyBoardFixture.Template(CoverTypes.Town, 3, "Village", "Town"));

    public void Dispose() => _fixture.Dispose();

    [Fact]
    public void A_piece_without_a_template_is_told_and_the_rest_is_drawn()
    {
        GameHex hex = Lay(HexCoord.Zero, EmptyBoardFixture.Tile((CoverTypes.Town, 3), (CoverTypes.Gold, 1)));

        Visual(hex).Covers.Select(cover => cover.CoverName).ShouldBe(["Village"]);
        // The numbers of the fixture's tiles are side counts laid one after another. Town fills
        // sides 0 to 2, and the undrawn Gold side is left to the filler with the bare ones.
        Visual(hex).GetFillerPattern().ShouldBe((byte)0b111000);
        // The errors are expected explicitly, as the failed lookup is reported and not thrown.
        _fixture.Game.ExpectErrors("Can't find cover prefab: Gold, biome: Standard, level 0, coverType: Gold", "CoverType: Gold");
    }

    [Fact]
    public void Neighbours_wear_different_variants()
    {
        string first = Wood(Lay(HexCoord.Zero, WoodAndTown()));
        string second = Wood(Lay(new HexCoord(1, 0), WoodAndTown()));
        second.ShouldNotBe(first);
        GameHex third = Lay(new HexCoord(2, 0), WoodAndTown());
        // With just two variants, differing from the second hex means matching the first.
        Wood(third).ShouldBe(first);
        // Setting the level draws the covers anew. Nine rounds make it unlikely that a random
        // choice would pass.
        for (int i = 0; i < 9; i++)
        {
            third.SetHexLevel(0);
            Wood(third).ShouldBe(first, "drawing it again changes nothing");
        }

        static string Wood(GameHex hex) => Visual(hex).Covers[0].CoverName;
    }

    [Fact]
    public void Covers_light_up_by_the_sides_that_they_lie_at()
    {
        GameHex hex = Lay(HexCoord.Zero, WoodAndTown());

        hex.SetSectorHighlight(4, isHighlighted: true);
        States().ShouldBe([CoverStates.Default, CoverStates.HighLight], "the town is turned to the sides 3 to 5");
        // A new level replaces the covers, so the highlight has to be carried over to the new
        // ones.
        hex.SetSectorLevel(hex.HexCoverData!.Elements[0], 1);
        States().ShouldBe([CoverStates.Default, CoverStates.HighLight], "new covers are lit like those before");

        hex.SetHexState(HexStates.Disable);
        // Clearing the highlight must not bring a disabled tile back to Default.
        hex.ClearSectorHighLight();
        States().ShouldBe([CoverStates.Disabled, CoverStates.Disabled]);

        CoverStates[] States() => [.. Visual(hex).Covers.Select(cover => cover.CoverState.Value)];
    }

    [Fact]
    public void Ice_lies_on_a_frozen_tile_until_it_is_placed()
    {
        GameHex hex = _fixture.Put(HexCoord.Zero, WoodAndTown(), HexStates.RotationDisable);
        // The ice is fetched before placing, since the test must still reach it after it has gone
        // back to its pool.
        PoolableObject ice = Visual(hex).CoversRoot.Child("Ice")!.Get<PoolableObject>()!;

        // The turn is refused, and withNotify brings the shake and the message. The shake is under
        // way after 0.1 seconds and over after 0.6, and a second try must start it again.
        hex.SetSextantRotation(1, withNotify: true);
        _fixture.Game.Play(0.1f);
        Visual(hex).CoversRoot.LocalRotation.ShouldNotBe(Quaternion.Identity, "it shakes its head");
        RotationDisableUITextItem text = _fixture.Game.Runtime.World.Require<RotationDisableUITextItem>();
        text.MessageText.Text.ShouldBe("This tile is frozen and can't be turned");
        _fixture.Game.Play(0.5f);
        Visual(hex).CoversRoot.LocalRotation.ShouldBe(Quaternion.Identity);
        hex.SetSextantRotation(1, withNotify: true);
        _fixture.Game.Play(0.1f);
        Visual(hex).CoversRoot.LocalRotation.ShouldNotBe(Quaternion.Identity, "and again at the next try");

        // Placing releases the ice at once, but the text needs time to leave and the tile's scale
        // is checked only after the same wait.
        hex.Place(byUser: true);
        ice.InPool.Value.ShouldBeTrue();
        _fixture.Game.Play(2);
        text.InPool.Value.ShouldBeTrue();
        Visual(hex).CoversRoot.LocalScale.ShouldBe(Vector3.One);
    }

    [Fact]
    public void A_tile_that_is_turned_follows_softly_and_is_hidden_with_its_place()
    {
        GameHex hex = _fixture.Put(HexCoord.Zero, WoodAndTown());
        _fixture.Game.Step();
        // One sextant is -60 degrees about Y. After 0.1 seconds the tile must be between both
        // ends, neither still at the start nor already there.
        hex.SetSextantRotation(1, withNotify: true);

        _fixture.Game.Play(0.1f);
        Turn().ShouldBeInRange(-59, -1);
        _fixture.Game.Play(2);
        Turn().ShouldBe(-60, 0.1);

        hex.Place(byUser: false);
        _fixture.Board.SetGameHexHide(HexCoord.Zero, true);
        hex.VisualTransform.IsActive.ShouldBeFalse();
        _fixture.Board.SetGameHexHide(HexCoord.Zero, false);
        Visual(hex).Covers.Count.ShouldBe(2);
        // SetVisible(false) takes the covers away altogether, and showing the visual again has to
        // rebuild both.
        Visual(hex).SetVisible(false);
        Visual(hex).Covers.ShouldBeEmpty();
        Visual(hex).SetVisible(true);
        Visual(hex).Covers.Count.ShouldBe(2);

        // The signed difference keeps a turn of -60 from being read as 300.
        float Turn() => Rotations.DeltaAngle(0, hex.VisualTransform.Euler.Y);
    }

    [Fact]
    public void A_tile_beside_the_board_tells_its_surfaces_where_it_is_when_it_has_moved()
    {
        SampleHex hex = _fixture.Board.Config.SampleHexClassic.Create();
        hex.SetCoverData(EmptyBoardFixture.Tile(CoverRarityTypes.Bonus, (CoverTypes.Town, 3)));
        hex.Object.SetPlace(new Vector3(2, 0, 3), Rotations.AboutY(90));
        _fixture.Game.Step();

        hex.HexPlace.Value.ShouldBe(HexPlaces.TileHand);
        MeshRenderer body = ((HexVisual)hex.HexVisual!).CoversRoot.GetInChildren<MeshRenderer>()!;
        (string name, Vector4 value) = body.Values[0];
        name.ShouldBe("_TexTransform2D");
        (value - new Vector4(2, 3, 1, 0)).Length().ShouldBeLessThan(0.001f);

        // With the old values cleared, a frame without movement must write none, so the surface is
        // updated only on a change.
        body.ClearValues();
        _fixture.Game.Step();
        body.Values.Length.ShouldBe(0);

        SceneObject glow = hex.RarityIndicator!.Object.Child("Bonus")!;
        glow.IsActive.ShouldBeTrue();
        hex.RarityIndicator.Show(false);
        glow.IsActive.ShouldBeFalse();
    }

    [Fact]
    public void A_single_tile_is_there_only_while_its_picture_is_taken()
    {
        SingleHexRenderRoom room = _fixture.Game.Runtime.World.Require<SingleHexRenderRoom>();
        _fixture.Game.Step();
        // The tile is inactive between pictures, so the search must include inactive objects.
        SampleHex tile = room.Object.GetInChildren<SampleHex>(includeInactive: true)!;
        tile.Object.IsActive.ShouldBeFalse();

        List<(Camera Camera, bool SeesTile)> pictures = [];
        // Recording inside the draw call is the only way to see the tile active, because Render
        // hides it again before returning.
        DrawList.Current.DrawNow = camera => pictures.Add((camera, tile.Object.IsActive));
        room.Render(WoodAndTown());
        pictures.ShouldBe([(room.RenderCamera, true)]);
        tile.Object.IsActive.ShouldBeFalse();
    }

    private static HexCoverData WoodAndTown() => EmptyBoardFixture.Tile((CoverTypes.Forest, 3), (CoverTypes.Town, 3));

    private static HexVisual Visual(GameHex hex) => (HexVisual)hex.HexVisual!;

    /// <summary>
    /// Goes through the board, so neighbours already laid are known when the covers are chosen.
    /// </summary>
    private GameHex Lay(HexCoord place, HexCoverData tile)
    {
        _fixture.Board.PlaceHex(place, tile, sextantRotation: 0, HexStates.Active);
        return _fixture.Board.GetGameHex(place)!;
    }
}
