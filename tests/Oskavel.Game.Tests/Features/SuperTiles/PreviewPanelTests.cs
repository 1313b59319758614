/*
 * Checks the panel of blueprint cards that opens for a pending super-part tile. Offer puts such a
 * tile on the board with the given blueprints, and Tap presses a card or button by its name; both
 * then let some time pass for the panel to react. The pictures on the cards come from rooms in the
 * world with a camera of their own, and Drawing finds the cameras that are switched on. Cards are
 * looked up at each use, because the panel changes between steps.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Selection;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Tests.Board;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Features.SuperTiles;

public sealed class PreviewPanelTests : IDisposable
{
    private readonly BuildingSite _site = new();

    private List<AdvancedGallerySuperTileSelectionPanelItem> Cards =>
        _site.World.Require<ConfirmUI>().SuperTileSelectionPanel!.Object.GetAllInChildren<AdvancedGallerySuperTileSelectionPanelItem>();

    public void Dispose() => _site.Dispose();

    [Fact]
    public void A_card_is_marked_and_confirmed_and_its_room_draws_only_while_it_is_seen()
    {
        Offer(BuildingSite.Windmill, "cathedral", "summer_palace");
        List<Camera> cameras = Drawing();
        cameras.Select(camera => camera.Target).Distinct().Count().ShouldBe(3);
        // The rooms stand 50 apart, starting at 1000.
        cameras.Select(camera => camera.Object.Parent!.Position.X).ShouldBe([1000, 1050, 1100]);

        // Two taps on different cards show that the mark moves. Marking alone chooses nothing; the
        // blueprint is created on "Place tile".
        Tap("cathedral");
        Tap(BuildingSite.Windmill);
        Cards.Select(card => card.IsSelected).ShouldBe([true, false, false]);
        _site.Supers.CurrentSuperTile.Value.ShouldBeNull();

        Tap("Place tile");
        _site.Supers.CurrentSuperTile.Value!.Config.UniqId.ShouldBe(BuildingSite.Windmill);
        Drawing().ShouldBeEmpty();

        Tap("Choose blueprint");
        Drawing().Count.ShouldBe(3);
        Cards.ShouldAllBe(card => !card.IsSelected);

        Tap("Take back");
        cameras.ShouldAllBe(camera => camera.IsDestroyed);
        Offer("cathedral", BuildingSite.Windmill);
        // The old cameras are destroyed, but the first render target is used again and the first
        // room is back at 1000, so repeated offers don't pile up.
        Drawing()[0].Target.ShouldBeSameAs(cameras[0].Target);
        Drawing()[0].Object.Parent!.Position.X.ShouldBe(1000);
    }

    [Fact]
    public void A_lone_blueprint_is_marked_at_once()
    {
        Offer(BuildingSite.Windmill);
        Cards.ShouldHaveSingleItem().IsSelected.ShouldBeTrue();
        Tap("Place tile");
        // The first tap confirms the blueprint, and the second places the tile with it.
        Tap("Place tile");
        _site.Supers.SuperTiles.Count.ShouldBe(1);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void The_pending_tile_stays_in_sight_beside_the_cards(int width, int height)
    {
        _site.Game.Runtime.Screen.Set(width, height);
        Offer(BuildingSite.Windmill, "cathedral", "summer_palace");
        _site.Game.Play(1.5f);

        UiNode panel = _site.World.Require<CardBesideBoard>().Card, screen = panel.Canvas!.Node;
        Rect card = screen.RectOf(panel);
        Vector3 tile = _site.World.Require<CameraController>().GetCamera()!.WorldToViewport(_site.Board.GetCurrentCellPos());
        // The camera gives the tile's place as a fraction of the view; scaling it by the screen's
        // rectangle puts it in the same units as the card.
        Vector2 place = screen.Rect.Min + new Vector2(tile.X, tile.Y) * screen.Rect.Size;
        screen.Rect.Contains(place).ShouldBeTrue();
        // Growing the card by 40 demands a margin, so a tile that just touches its edge fails too.
        card.Grow(40).Contains(place).ShouldBeFalse();
    }

    private List<Camera> Drawing() =>
        [.. _site.World.FindAll<AdvancedGallerySupertileRenderRoom>().Select(room => room.Camera).Where(camera => camera.IsOn)];

    private void Offer(params string[] keys)
    {
        HexCoverData tile = EmptyBoardFixture.Tile(CoverRarityTypes.SuperPart, (CoverTypes.Town, 6));
        tile.CreateSuperTile(keys.Select(key => new SuperTileSelectionOption { Name = key }));
        _site.Hand.AddTileToHead(tile);
        _site.Manager.CreateHex(_site.Board.StartGridPosition.WorldPosition(), tile, sextantRotation: 0, isMoving: false).ShouldBeTrue();
        _site.Game.Play(0.5f);
    }

    private void Tap(string name)
    {
        _site.Game.Tap(name);
        _site.Game.Play(0.4f);
    }
}
