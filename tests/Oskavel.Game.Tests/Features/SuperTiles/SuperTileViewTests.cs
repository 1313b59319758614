/*
 * Checks what the player sees of a super tile: the cards, the blueprint being placed, the site,
 * the finished building, the pointer and the popup. Most tests set up a BuildingSite, act through
 * taps, the hand or the managers, play some time so that views and animations catch up, and then
 * read the scene objects. Deal puts a super tile with chosen options into the hand, while Cards,
 * Markers, Lit and Shown turn the scene into values that can be compared. Those readings are
 * snapshots and have to be taken again after each action.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Pointers;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class SuperTileViewTests
{
    /// <summary>
    /// Turns the advanced gallery off. The tests that use Deal pass it, since they expect the plain
    /// cards or a blueprint laid directly by the tap.
    /// </summary>
    private const string ListPanel = """ "advanced_gallery_enabled": 0 """;
    private const string Contemporary = """ "game_ui_set_type": 1 """;

    [Fact]
    public void A_blueprint_is_chosen_from_the_list_chosen_again_moved_along_and_taken_back()
    {
        using var site = new BuildingSite(ListPanel);
        var player = new Player(site.Game);
        HexCoord start = site.Board.StartGridPosition;
        site.Place(start, CoverTypes.Water);
        HexCoverData tile = Deal(site, BuildingSite.Windmill, "lake_lodge");
        ConfirmUI bar = site.World.Require<ConfirmUI>();

        // With two options the tap cannot lay anything yet, so the bar waits in selection with its
        // OK button disabled until a card is tapped.
        player.Tap(start.Neighbor(0));
        site.Game.Step(2);
        (bar.State.Value, bar.OkButton!.IsInteractable, Cards(site).Count).ShouldBe((ConfirmUI.States.SuperTileSelection, false, 2));
        SceneObject ring = site.World.Require<BonusRoundProgressBar>().VisualRoot;
        site.Game.Play(1);
        ring.LocalScale.X.ShouldBe(0, "the cards take its room");
        site.Game.Tap((UiNode)Cards(site)[0].Object);
        site.Supers.CurrentSuperTile.Value!.Model.Name.ShouldBe(BuildingSite.Windmill);
        Cards(site).ShouldBeEmpty();

        site.Game.Step(2);
        // Going back to the choice has to drop the laid blueprint at once; the cards return after
        // the next steps, and this time the second one is taken.
        site.Game.Tap("Choose blueprint");
        site.Supers.CurrentSuperTile.Value.ShouldBeNull();
        site.Game.Step(2);
        site.Game.Tap((UiNode)Cards(site)[1].Object);
        site.Game.Play(1);
        // A tap on another open hex moves the blueprint there. It keeps the choice, so the name
        // stays and the bar remains in placing instead of asking again.
        player.Tap(start.Neighbor(3));
        SuperTileModel moved = site.Supers.CurrentSuperTile.Value!.Model;
        (moved.Name, moved.Origin, bar.State.Value).ShouldBe(("lake_lodge", start.Neighbor(3), ConfirmUI.States.SuperTilePlacing));

        player.Cancel();
        (tile.SuperTileHexData!.Chosen, site.World.FindAll<SuperTilePlacingView>().Count()).ShouldBe(("", 0));
        // Inactive items are searched too, because cards that were merely hidden would pass the
        // plain search.
        site.World.FindAll<SuperTileSelectionPanelItem>(includeInactive: true).ShouldBeEmpty();
        site.Game.Play(1);
        ring.LocalScale.X.ShouldBe(1);
    }

    /// <summary>
    /// A wide window, a smaller one of the same shape and a tall one, as room for the blueprint and
    /// the place of the controls depend on the shape.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(800, 450)]
    [InlineData(400, 900)]
    public void A_blueprint_is_seen_whole_from_the_height_that_the_player_has_chosen(int width, int height)
    {
        using var site = new BuildingSite(ListPanel);
        site.Game.Runtime.Screen.Set(width, height);
        HexCoord end = site.Board.StartGridPosition;
        // Lays a row of 14 tiles in one direction. When the loop ends, end is the first free hex
        // past the row, 14 steps from the start, and the blueprint is put there, far from the
        // middle.
        for (int i = 0; i < 14; i++, end = end.Neighbor(0))
            site.Place(end, CoverTypes.Field);
        site.Game.Play(2);
        CameraController camera = site.World.Require<CameraController>();
        camera.ChangeZoom(-1);
        // Taken after the zoom and compared once the blueprint is laid: the camera may move to
        // show it but must not change the height the player chose.
        float chosen = camera.HeightAtRest;

        Deal(site, "cathedral");
        new Player(site.Game).Tap(end);
        site.Game.Play(2);
        SuperTileModel model = site.Supers.CurrentSuperTile.Value!.Model;
        camera.HeightAtRest.ShouldBe(chosen);
        LandInView view = site.World.Require<LandInView>();
        Rect[] hud = [.. site.World.Require<HudLayout>().LastingPieces];
        // The rectangles are shares of the window, so staying between 0 and 1 means fully visible.
        // One that reaches from 0.9 to 1.05 fails, as does one under a lasting piece of the HUD.
        model.WorldArea.Select(hex => view.FindTile(hex.WorldPosition(), 0.6f))
            .ShouldAllBe(tile => tile.X > 0 && tile.Y > 0 && tile.XMax < 1 && tile.YMax < 1 && !hud.Any(tile.Overlaps));
    }

    [Fact]
    public void A_lone_blueprint_is_laid_at_once_and_marked_where_a_tile_is_in_its_way()
    {
        using var site = new BuildingSite(ListPanel);
        HexCoord start = site.Board.StartGridPosition;
        site.Place(start, CoverTypes.Water);
        Deal(site, BuildingSite.Windmill);
        new Player(site.Game).Tap(start.Neighbor(0));
        // Three hexes give three markers: one matched and two still empty. Empty ones do not
        // prevent placing, so OK is enabled.
        Markers(site).ShouldBe([SuperTileHexStates.Success, SuperTileHexStates.Empty, SuperTileHexStates.Empty], ignoreOrder: true);
        site.World.Require<ConfirmUI>().OkButton!.IsInteractable.ShouldBeTrue();

        // Tries the six rotations and stops at the first that may not be placed. If none is
        // refused, the check for a Forbidden marker below fails.
        for (int rotation = 0; rotation < 6 && site.Supers.IsPlacingAllowed.Value; rotation++)
        {
            site.Manager.SetCurrentTileSextantRotation(rotation);
            site.Game.Play(0.5f);
        }

        Markers(site).ShouldContain(SuperTileHexStates.Forbidden);
        // The forbidden hex must be the one over the water tile, which shows that the mark belongs
        // to the obstacle and not to the whole blueprint.
        site.World.Require<SuperTilePlacingView>().Hexes.Values.Single(hex => hex.State == SuperTileHexStates.Forbidden)
            .Object.Position.ShouldBe(start.WorldPosition());
    }

    [Fact]
    public void Site_and_building_follow_filling_and_erasing_and_a_resumed_level_shows_them()
    {
        DirectoryInfo left;
        using (var first = new BuildingSite())
        {
            SuperTileModel model = first.Found(first.Board.StartGridPosition);
            Shown(first).ShouldBe((Placing: false, Site: true, Building: false));
            // Water suits neither of the two open hexes, so nothing lights up; the chameleon tile
            // fits both, hence 2.
            first.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Water, 6)));
            Lit(first).ShouldBe(0);
            first.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Chameleon, 6)));
            Lit(first).ShouldBe(2);

            first.Fill(model);
            Shown(first).ShouldBe((false, false, true));
            first.Game.StepUntil(() => first.World.Find<SuperTileTextUIItem>() != null, seconds: 0.1f);
            first.World.Require<SuperTileTextUIItem>().Object.GetAllInChildren<Label>().Select(label => label.Text).ShouldBe(["7", "3"]);
            first.AwaitPayments();
            // Erasing a hex of a finished building turns it back into a site. It is done after the
            // payments have run, and the state is saved before the game is killed, so the second
            // game resumes exactly this.
            first.Erase(model.WorldArea.Last());
            Shown(first).ShouldBe((false, true, false));
            first.Save();
            left = first.Kill();
        }

        using var second = new BuildingSite(left);
        Shown(second).ShouldBe((false, true, false));
        // One badge is active because one hex is open again, the erased one; the others are still
        // filled after loading.
        second.World.FindAll<SuperTileSchemeHex>().Count(hex => hex.Badge.ActiveSelf).ShouldBe(1);
    }

    [Fact]
    public void The_results_show_the_land_without_the_signs_of_sites_and_marked_places()
    {
        using var site = new BuildingSite();
        HexCoord start = site.Board.StartGridPosition;
        site.Place(start, CoverTypes.Water);
        site.Found(start.Neighbor(0));
        site.Board.CreateTilePoiHex(start.Neighbor(3), 3);
        site.Game.Play(1);
        // The results state comes first and the game state second, so the loop also proves that
        // the signs return. Two badges are expected because the site has two open hexes.
        foreach ((GameStates state, bool areShown) in new[] { (GameStates.LevelResults, false), (GameStates.Game, true) })
        {
            site.Manager.SetGameState(state);
            site.Game.Play(0.5f);
            site.World.FindAll<SuperTileSchemeHex>().Count(static hex => hex.Badge.GetInChildren<Canvas>() != null).ShouldBe(areShown ? 2 : 0);
            site.Board.GetPoiHex(start.Neighbor(3))!.Object.LocalScale.X.ShouldBe(areShown ? 1 : 0);
        }
    }

    [Fact]
    public void A_piece_of_the_building_lights_up_with_its_own_hex_whatever_hex_anchors_the_blueprint()
    {
        using var site = new BuildingSite();
        // Anchors the blueprint on its second hex instead of the default one. The origin on the
        // board then corresponds to that local hex, and a view that took the origin for local zero
        // would light the wrong piece.
        HexCoord anchor = site.Supers.GetSuperTileConfig(BuildingSite.Windmill)!.HexScheme[1].HexCoord;
        SuperTileModel model = site.Lay(site.Board.StartGridPosition, rotationOrigin: anchor);
        site.Manager.ApplyGameHexManipulation();
        site.Fill(model);
        site.Game.Play(1);
        SuperTilePartHightLight piece = site.World.FindAll<SuperTilePartHightLight>().First(part => part.LocalHexCoords.Contains(anchor));
        CoverMaterialSwitcher look = piece.Object.GetInChildren<CoverMaterialSwitcher>()!;
        // Kept to compare with: highlighting a sector must swap the material, and clearing it must
        // bring back this one.
        var plain = look.Renderer!.Material;

        site.Board.GetGameHex(model.Origin)!.SetSectorHighlight(0, true);
        look.Renderer.Material.ShouldNotBe(plain);
        site.Board.GetGameHex(model.Origin)!.ClearSectorHighLight();
        look.Renderer.Material.ShouldBe(plain);
    }

    [Fact]
    public void A_pointer_leads_to_a_site_out_of_view_while_the_tile_fits_it()
    {
        using var site = new BuildingSite(Contemporary);
        site.Found(site.Board.StartGridPosition);
        site.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Water, 6)));
        site.Game.Play(1);
        // Moves the view far from the site. The pointer then knows that the target is off screen
        // but stays hidden, because the water tile in the hand does not fit there.
        site.Manager.SetFocusPosition(new Vector3(-40, 0, 0));
        site.Game.Play(2);
        SuperTileTargetOffScreenPointer pointer = site.World.Require<SuperTileTargetOffScreenPointer>();
        (pointer.IsOffScreen, pointer.VisualRoot.ActiveSelf).ShouldBe((true, false));

        site.Hand.AddTileToHead(EmptyBoardFixture.Tile((CoverTypes.Field, 6)));
        site.Game.Play(1);
        // The field tile fits, so the pointer can be tapped. That has to bring the site into view,
        // after which the pointer hides again although the tile still fits.
        site.Game.Tap(pointer.VisualRoot);
        site.Game.Play(2);
        (pointer.IsOffScreen, pointer.VisualRoot.ActiveSelf).ShouldBe((false, false));
    }

    [Fact]
    public async Task The_popup_answers_with_the_tapped_blueprint()
    {
        using var site = new BuildingSite();
        var context = site.World.Require<PopupManager>()
            .OpenWithDataAndResult<SuperTileSelectionPopup, SuperTileSelectionPopupData, SuperTileSelectionPopupResult>(new([BuildingSite.Windmill, "castle"]));
        // The task is taken before the tap and awaited only once it is complete. Awaiting it
        // earlier would hang, since the game moves on just when the test steps it.
        Task<SuperTileSelectionPopupResult> result = context!.WaitForResult()!;
        site.Game.Play(1);
        site.Game.Tap((UiNode)Cards(site)[1].Object);
        site.Game.StepUntil(() => result.IsCompleted);
        (await result).ChosenKey.ShouldBe("castle");
    }

    [Fact]
    public void The_level_that_opens_a_blueprint_presents_it()
    {
        using var site = new BuildingSite();
        UnlocksManager unlocks = site.World.Require<UnlocksManager>();
        unlocks.GetLevelUnlocks(LevelTypes.Main, 41).OfType<SuperTileUnlock>().Single().Blueprint.UniqId.ShouldBe("steamboat_landing");
        // The neighbouring level is checked as well, so that a blueprint presented one level too
        // early would be noticed.
        unlocks.GetLevelUnlocks(LevelTypes.Main, 40).OfType<SuperTileUnlock>().ShouldBeEmpty();
    }

    private static HexCoverData Deal(BuildingSite site, params string[] keys)
    {
        // A town tile marked as a super part. Its options are attached before it goes to the head
        // of the hand, so it is complete when the hand receives it. One key gives a blueprint that
        // is laid at once, several give a choice.
        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (CoverTypes.Town, 6));
        tile.CreateSuperTile(keys.Select(key => new SuperTileSelectionOption { Name = key }));
        site.Hand.AddTileToHead(tile);
        site.Game.Play(1);
        return tile;
    }

    /// <summary>
    /// Finds active cards only, so an empty list means none is on show. The tests index it in the
    /// order in which the keys were given.
    /// </summary>
    private static List<SuperTileSelectionPanelItem> Cards(BuildingSite site) => [.. site.World.FindAll<SuperTileSelectionPanelItem>()];

    private static IEnumerable<SuperTileHexStates> Markers(BuildingSite site) =>
        site.World.FindAll<SuperTilePlacingUiHexStateIndicator>().Select(marker => marker.State);

    private static int Lit(BuildingSite site) => site.World.FindAll<SuperTileSchemeHex>().Count(hex => hex.IsHighlighted);

    /// <summary>
    /// Reads the three views at one moment, so a test can check that one stage has replaced another
    /// and that two are not shown together.
    /// </summary>
    private static (bool Placing, bool Site, bool Building) Shown(BuildingSite site)
    {
        World world = site.World;
        return (world.Require<SuperTilePlacingView>().VisualRoot.ActiveSelf, world.Require<SuperTileSchemeView>().VisualRoot.ActiveSelf,
            world.Require<SuperTileView>().IsShown);
    }
}
