/*
 * Checks where tooltips appear, what they say and when they go, for points of the interface, tiles
 * in the hand and hexes on the board. Some tests ask the manager for a tooltip directly, others
 * tap as a player would, and both then read the active tooltips through Shown. Closing takes time,
 * so a tooltip that has been sent away is still found until some time has been played.
 */
using System.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Ui.Screens;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Tests.Ui.Framework.Tooltips;

public sealed class TooltipTests : FirstLevelFixture
{
    /// <summary>
    /// Long enough to fill a box to its full width of 300 and run over several lines.
    /// </summary>
    private const string LongText = "Every house along the river and every tree of the old wood earns one more star from now on.";

    private TooltipManager Tooltips => World.Require<TooltipManager>();

    private UiNode Screen => World.Require<UIManager>().MainCanvas;

    private Tooltip[] Shown => [.. World.FindAll<Tooltip>()];

    /// <summary>
    /// Without a side the tooltip chooses its own. With a fixed side it must still stay inside,
    /// even where that side has little room.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, null)]
    [InlineData(720, 1280, null)]
    [InlineData(800, 450, TooltipState.Top)]
    [InlineData(720, 1280, TooltipState.Left)]
    public void Tooltips_stay_inside_the_window(int width, int height, TooltipState? side)
    {
        Game.Runtime.Screen.Set(width, height);
        foreach (Align place in Enum.GetValues<Align>())
            Tooltips.ShowUITooltip(Anchor(place), LongText)!.UseSettings(new TooltipSettings { FixedState = side });
        foreach (HexCoord far in HexCoord.SingleRing(HexCoord.Zero, 7))
            Tooltips.ShowWorldTooltip(far, LongText, Vector2.Zero);
        Game.Play(Moment);

        // Nine alignments, and a ring of radius 7 with 6 * 7 = 42 hexes.
        Shown.Length.ShouldBe(9 + 42);
        Shown.Select(tooltip => Screen.RectOf(tooltip.Box)).ShouldAllBe(box => Screen.Rect.Contains(box.Min) && Screen.Rect.Contains(box.Max));
    }

    [Fact]
    public void A_box_fits_its_text_opens_towards_the_middle_and_is_pushed_off_the_side()
    {
        // Centred on an anchor 70 from the left, a box 300 wide would begin at 70 - 150 = -80.
        // Pushed 100 to the right, it begins at 20.
        UiNode anchor = Anchor(Align.TopLeft, new Vector2(70, -100));
        Tooltip wide = Tooltips.ShowUITooltip(anchor, LongText)!;
        Tooltip narrow = Tooltips.ShowUITooltip(Anchor(Align.Bottom), "Two words")!;
        Game.Play(Moment);

        (wide.State, wide.Box.Size.X, wide.Box.AnchoredPosition.X).ShouldBe((TooltipState.Bottom, 300, 100));
        // The box is 30 larger than its text, in height here and in width for the short text
        // below, which doesn't fill the full width.
        wide.Box.Size.Y.ShouldBe(wide.Text.PreferredHeight + 30);
        // Only the box is pushed; the arrow must go on pointing at the anchor.
        Screen.RectOf(wide.Arrow).Center.X.ShouldBe(Screen.RectOf(anchor).X, 0.1f);
        narrow.State.ShouldBe(TooltipState.Top);
        narrow.Box.Size.X.ShouldBe(narrow.Text.PreferredWidth + 30, 1);
    }

    [Fact]
    public void A_tap_on_the_hand_shows_the_tiles_covers_until_the_next_tap()
    {
        // The names of the hand's tiles count from 1, so index 1 is "Hand tile 2".
        HexCoverData tile = World.Require<TilesHand>().Tiles[1];
        Game.Tap("Hand tile 2");
        Game.Play(1);
        Shown.Single().Text.Text.ShouldBe(string.Concat(tile.GetCoverTypes().Select(cover => CoversManager.GetCoverTextSprite(Session.Biome.Value, cover))));

        // A second tap on the same tile closes its tooltip and opens no new one.
        Game.Tap("Hand tile 2");
        Game.Play(Moment);
        Shown.ShouldBeEmpty();

        // Put at the head, the new tile becomes "Hand tile 1".
        World.Require<TilesHand>().AddTileToHead(Tile(CoverRarityTypes.Unique));
        Game.Tap("Hand tile 1");
        Shown.Single().Text.Text.ShouldStartWith("A landmark");
        // Nobody taps this time: the tooltip goes by itself within five seconds.
        Game.Play(5);
        Shown.ShouldBeEmpty();
    }

    [Fact]
    public void After_the_level_a_tap_where_the_hand_was_shows_nothing_until_the_player_builds_on()
    {
        Session.SetComplete(isWin: true);
        Game.Play(1);
        Game.Tap("Hand tile 2");
        Shown.ShouldBeEmpty();

        // Back in play the same tap works again, so it was the end of the level that silenced the
        // hand.
        Manager.SetGameState(GameStates.Game);
        Game.Play(1);
        Game.Tap("Hand tile 2");
        Shown.ShouldHaveSingleItem();
    }

    /// <summary>
    /// The added source answers for every hex but is heard only for the common tile; the other two
    /// have texts of their own. The mystic state hides what kind of tile it is.
    /// </summary>
    [Theory]
    [InlineData(CoverRarityTypes.Production, HexStates.Active, "A workshop. Let the <sprite")]
    [InlineData(CoverRarityTypes.Production, HexStates.Mystic, "Something sleeps")]
    [InlineData(CoverRarityTypes.Common, HexStates.Active, "Added source")]
    public void A_tapped_tile_explains_itself_once(CoverRarityTypes kind, HexStates state, string text)
    {
        var player = new Player(Game);
        player.PlaceWell();
        Game.Play(2);
        GameHex hex = World.Require<GridBehaviour>().GetGameHex(HexCoord.Zero)!;
        hex.SetCoverDataOverride(Tile(kind));
        hex.SetHexState(state);
        Tooltips.AddSource(new Everywhere());

        player.Tap(HexCoord.Zero);
        // The second tap sends the tooltip away. It is still found on its way out, and the list is
        // empty once Moment has passed.
        player.Tap(HexCoord.Zero);
        Shown.Single().Text.Text.ShouldStartWith(text);
        Game.Play(Moment);
        World.Require<WorldTooltipUI>().WorldTooltips.ShouldBeEmpty();

        player.Tap(HexCoord.Zero);
        Popups.Open<PausePopup>();
        Game.Play(Moment);
        Shown.ShouldBeEmpty("it would lie over the pause popup");
    }

    [Fact]
    public void A_killed_tooltip_stays_but_goes_with_what_it_points_at()
    {
        UiNode anchor = Anchor(Align.Center);
        Tooltip tooltip = Tooltips.ShowUITooltip(anchor, "Text")!;
        // Kill doesn't remove the tooltip: it brings it to full size at once, and six seconds
        // later it is still there.
        tooltip.Kill();
        tooltip.Object.LocalScale.ShouldBe(Vector3.One);
        Game.Play(6);
        Shown.ShouldBe([tooltip]);

        // Hiding the anchor is enough to destroy the tooltip; the anchor need not be destroyed.
        anchor.SetActive(false);
        Game.Step();
        tooltip.IsDestroyed.ShouldBeTrue();
    }

    [Fact]
    public void Switched_off_nothing_is_shown()
    {
        Tooltips.ShowWorldTooltip(HexCoord.Zero, "Before", Vector2.Zero);
        // Has to do two things: remove the tooltip that is already open, and turn down new ones
        // from code and from taps.
        Tooltips.SetEnable(false, devLockState: false);
        Game.Step();
        Tooltips.ShowWorldTooltip(HexCoord.Zero, "After", Vector2.Zero);
        Game.Tap("Hand tile 1");
        Shown.ShouldBeEmpty();

        Tooltips.SetEnable(true, devLockState: false);
        Tooltips.ShowWorldTooltip(HexCoord.Zero, "Again", Vector2.Zero);
        Game.Play(1);
        Shown.Single().Text.Text.ShouldBe("Again");
        // An open tooltip at rest must take no memory from frame to frame.
        Game.MemoryTaken(frames: 10).ShouldBe(0);
    }

    [Fact]
    public void Every_type_has_its_texts()
    {
        TooltipManagerConfig config = Tooltips.Config;
        // Leaves out None, which has no key and logs an error when asked, as tested below. An
        // empty key means that the type has no text in that place, and a text that begins with @
        // counts as a missing one.
        Enum.GetValues<TooltipType>().Skip(1)
            .SelectMany(type => new[] { config.GetTextKey(type), config.GetTileHandTextKey(type) })
            .Where(key => key != "")
            .ShouldAllBe(key => !Localization.LocalizeCode(key).StartsWith('@'));

        config.GetTextKey(TooltipType.None).ShouldBeEmpty();
        Game.ExpectErrors("Text key for tooltip type \"None\" was not found.");
    }

    /// <summary>
    /// The anchor has no size, so the tooltip points at a single spot.
    /// </summary>
    private UiNode Anchor(Align place, Vector2 offset = default) => Screen.AddChild("Anchor").At(place, Vector2.Zero, offset);

    /// <summary>
    /// Borrows the elements of the first tile in the hand, as only the kind matters to these tests.
    /// </summary>
    private HexCoverData Tile(CoverRarityTypes kind) =>
        new(Session.Biome.Value, kind, CoverShapeTypes.Solid, World.Require<TilesHand>().Tiles[0].Elements);

    private sealed class Everywhere : ITooltipSource
    {
        public bool CanShowTooltipOnGridInteraction(HexCoord gridPos) => true;

        public TooltipType GetTooltipType(HexCoord gridPos) => TooltipType.BonusTile;

        public string GetTooltipText(TooltipManagerConfig config, HexCoord gridPos) => "Added source";
    }
}
