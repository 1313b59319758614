/*
 * Checks regions hidden under clouds that open when tapped with enough stars: unlocking, the
 * padlocks that show the prices, their places on screen, saving, switching off and the lesson.
 * Most tests start the same level through one helper, set the stars directly and let the game play
 * on before they look. Padlocks are found by their label, which reads stars owned / price.
 * Geometry is compared as canvas rectangles, mostly while the camera focus is moved about.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Storage;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Regions;
using Oskavel.Game.Features.Regions.Views;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Flow.Save;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tests.Tutorial;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Hud;

namespace Oskavel.Game.Tests.Features.Regions;

public sealed class RegionsTests
{
    private const int MistLevel = 25;

    /// <summary>The nearest place of the region that takes 25 stars.</summary>
    private static readonly HexCoord Clouded = new(3, 0);

    [Fact]
    public void A_tap_unlocks_a_region_once_the_stars_reach_its_price_and_spends_nothing()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game);
        BuildToTheClouds(game, player);
        SetStars(game, player, 24);

        // With 24 of 25 stars the tap must open nothing, so the clouded hex does not become a
        // slot.
        player.Tap(Clouded);
        (player.Board.CheckBound(Clouded), regions.UnlockPrice.Value).ShouldBe((false, 3));
        Prices(player).ShouldContain("24 / 25");

        SetStars(game, player, 25);
        player.Tap(Clouded);
        (player.Board.CheckBound(Clouded), regions.UnlockPrice.Value).ShouldBe((true, 5));
        // The price is a threshold and not a cost, so all 25 stars are still there.
        player.Session.GetResourceCount(SessionResourceTypes.Stars).ShouldBe(25);
        // Gives the clouds time to vanish before the label and the drawers are counted.
        game.Play(5.5f);
        Prices(player).ShouldNotContain("25 / 25");
        // Of the regions priced 25, 50 and 80, only the last two may keep their clouds. A root
        // that is missing, destroyed or inactive does not count.
        regions.Object.GetAllInChildren<RegionDrawer>().Count(static drawer => drawer.CloudsRoot is { IsDestroyed: false, IsActive: true }).ShouldBe(2);
    }

    [Fact]
    public void A_tap_on_the_padlock_unlocks_its_region_also_from_afar_and_a_second_one_puts_no_tile_beneath()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game);
        RegionIndicatorOnScreen padlock = IndicatorOf(player, price: 25);
        Interface.IsOver(Keyhole()).ShouldBeFalse("It can't be unlocked yet, so a tap is meant for the board.");

        SetStars(game, player, 25);
        // Moves the view to the far side of the origin, twice as far out as the region, so its
        // padlock has to go to the edge of the screen.
        player.Manager.SetFocusPosition(-2 * regions.Regions.Single(static region => region.UnlockPrice == 25).RegionCenter);
        game.Play(2);
        padlock.IsOffScreen.ShouldBeTrue();
        // Measured once and used for both taps, so the second one hits the spot where the padlock
        // was and not wherever it may have moved.
        Vector2 keyhole = Keyhole();
        foreach (int tap in Enumerable.Range(0, 2))
        {
            game.Press(keyhole);
            game.Step(3);
            game.Release(keyhole);
            game.Step(3);
        }

        // The start region and the one just bought. The second tap must neither open another
        // region nor leave a pending tile under the padlock.
        regions.GetUnlockedRegionsCount().ShouldBe(2);
        player.Pending.ShouldBeNull();
        game.Play(2);
        Interface.IsOver(keyhole).ShouldBeFalse();

        Vector2 Keyhole() => TestGame.PointOn(padlock.VisualRoot, y: 0.65f);
    }

    [Fact]
    public void A_price_glides_to_the_edge_of_the_screen_when_its_clouds_leave_the_view_and_back()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game);
        SetStars(game, player, 100);
        RegionIndicatorOnScreen padlock = IndicatorOf(player, price: 25);
        Vector3 start = player.Manager.FocusPosition.Value, away = start - regions.Regions.Single(static region => region.UnlockPrice == 25).RegionCenter;
        Vector2 before = TestGame.PointOn(padlock.VisualRoot);
        bool wasOffScreen = false;
        foreach (int frame in Enumerable.Range(0, 400))
        {
            // The factor rises from 0 at frame 0 to 2 at frame 200 and falls back to almost 0 at
            // frame 399, so the view travels away from the clouds and returns.
            player.Manager.SetFocusPosition(start + away * (1 - MathF.Abs(frame / 200f - 1)) * 2);
            game.Step();
            Vector2 place = TestGame.PointOn(padlock.VisualRoot);
            // Limits the movement within one frame, so a padlock that jumps to the edge instead of
            // gliding fails.
            Vector2.Distance(place, before).ShouldBeLessThan(100);
            before = place;
            // Remembers that the edge was reached at some point; without it the test would pass if
            // the padlock never left its clouds.
            wasOffScreen |= padlock.IsOffScreen;
        }

        (wasOffScreen, padlock.IsOffScreen).ShouldBe((true, false));
    }

    [Fact]
    public void A_padlock_stands_on_its_clouds_and_clear_of_the_hud()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game);
        Region north = regions.Regions.MaxBy(static region => region.RegionCenter.Z)!;
        Camera camera = player.World.Require<CameraController>().GetCamera()!;
        var hud = player.World.Require<HudLayout>();
        bool wasCovered = false;
        // Moves the view south step by step, which pushes the northern clouds towards the top of
        // the screen.
        for (float south = 0; south < 8; south++)
        {
            player.Manager.SetFocusPosition(north.RegionCenter - new Vector3(0, 0, south));
            game.Play(3);
            // Stops the loop without failing once the padlock is missing or off screen; past this
            // point it is known to be in view.
            if (player.World.FindAll<RegionIndicatorOnScreen>()
                .SingleOrDefault(static padlock => padlock.Object.GetInChildren<Label>()?.Text.EndsWith("/ 80") == true) is not { IsOffScreen: false } padlock)
                break;

            Rect look = padlock.VisualRoot.Canvas!.Node.RectOf(padlock.VisualRoot);
            hud.ShownPieces.ShouldNotContain(piece => piece.Canvas!.Node.RectOf(piece).Overlaps(look));
            // An offset of more than one unit means the padlock had to give way.
            wasCovered |= Vector2.Distance(padlock.VisualRoot.AnchoredPosition, Vector2.Zero) > 1;
            // Turns the centre of the padlock into a share of the canvas, so the middle of the
            // screen becomes (0.5, 0.5). The camera ray through it must meet the ground on a hex
            // of the region.
            Vector2 middle = (look.Center - padlock.VisualRoot.Canvas.Node.Rect.Min) / padlock.VisualRoot.Canvas.Node.Size;
            camera.ViewportRay(middle).TryHitHeight(0, out Vector3 place).ShouldBeTrue();
            north.Hexes.ShouldContain(HexCoordExt.GridPosFromWorld(place));
        }

        // Proves that at least one step was checked in which the padlock had been moved aside; a
        // loop that ended at once would fail here.
        wasCovered.ShouldBeTrue();
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(540, 960)]
    [InlineData(800, 600)]
    public void Each_price_is_seen_whole_over_what_is_in_view_of_its_clouds(int width, int height)
    {
        using var game = new TestGame();
        (Player player, _) = Start(game);
        game.Runtime.Screen.Set(width, height);
        game.Play(5);
        Label[] prices = [.. player.World.FindAll<RegionIndicatorOnScreen>().Select(static padlock => padlock.VisualRoot.GetInChildren<Label>()).OfType<Label>()];
        prices.Select(static price => price.Text).ShouldBe(["0 / 25", "0 / 50", "0 / 80"], ignoreOrder: true);

        Rect window = prices[0].Node.Canvas!.Node.Rect;
        // The parent of the label is measured, so the whole plate around the text has to be
        // visible and free.
        Rect[] looks = [.. prices.Select(static price => (UiNode)price.Node.Parent!).Select(static pill => pill.Canvas!.Node.RectOf(pill))];
        Rect[] hud = [.. player.World.Require<HudLayout>().ShownPieces.Select(static piece => piece.Canvas!.Node.RectOf(piece))];
        looks.ShouldAllBe(look => window.Contains(look.Min) && window.Contains(look.Max));
        looks.ShouldAllBe(look => looks.Concat(hud).Count(look.Overlaps) == 1); // Itself.
    }

    [Fact]
    public void Clouds_have_their_price_while_a_few_of_them_are_in_view_below_the_hud()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game, UISetTypes.Contemporary);
        Region north = regions.Regions.Single(static region => region.UnlockPrice == 80);
        var land = player.World.Require<LandInView>();
        player.World.Require<CameraController>().ChangeZoom(0.5f);
        for (float south = 0; south < 8; south += 0.5f)
        {
            player.Manager.SetFocusPosition(new Vector3(0, 0, -south));
            game.Play(2);
            // Only positions with at least four hexes of the region in view are judged; elsewhere
            // the price may be shown or not.
            if (north.Hexes.Count(hex => land.IsSeen(hex.WorldPosition())) > 3)
                Prices(player).ShouldContain("0 / 80", $"{south} to the south");
        }
    }

    [Theory]
    [InlineData(1280, 720, 0.3f, 11)]
    [InlineData(540, 960, 0, 15)]
    public void Prices_at_the_edge_of_the_screen_leave_those_beside_them_free(int width, int height, float zoom, float far)
    {
        using var game = new TestGame();
        (Player player, _) = Start(game);
        game.Runtime.Screen.Set(width, height);
        // Enough for all three prices, yet nothing opens without a tap, so three labels starting
        // with "80 / " remain to be found.
        SetStars(game, player, 80);
        player.World.Require<CameraController>().ChangeZoom(zoom);
        // Looks in 18 directions around the origin, so the prices gather at different edges and
        // corners of the screen.
        for (int degrees = 0; degrees < 360; degrees += 20)
        {
            player.Manager.SetFocusPosition(Vector3.Transform(new Vector3(far, 0, 0), Rotations.AboutY(degrees)));
            game.Play(2);
            Rect[] looks = [.. player.World.FindAll<Label>().Where(static label => label.Text.StartsWith("80 / ")).Select(LookOf)];
            looks.Length.ShouldBe(3);
            looks.ShouldAllBe(look => looks.Count(look.Overlaps) == 1, $"towards {degrees}°"); // Itself.
        }

        static Rect LookOf(Label price)
        {
            var pill = (UiNode)price.Node.Parent!;
            return pill.Canvas!.Node.RectOf(pill);
        }
    }

    [Fact]
    public void A_killed_level_resumes_with_its_regions_and_without_slots_under_the_clouds()
    {
        DirectoryInfo left;
        string saved;
        using (var first = new KillableGame(static store => store.SetInt(GameKeys.Progress, MistLevel)))
        {
            var player = new Player(first.Game);
            player.StartLevel(LevelTypes.Main, MistLevel, seconds: 0.1f);
            var regions = first.World.Require<RegionsManager>();
            // Builds right up to the clouded hex, so it would be a slot after resuming if its
            // region were not still closed.
            BuildToTheClouds(first.Game, player);
            SetStars(first.Game, player, 50);
            // Opens the third region directly and leaves the second closed, although the stars
            // would suffice for it. The pattern open, closed, open, closed can then come only from
            // the saved state.
            first.Play(() => regions.TryToUnlockRegion(regions.Regions[2]));
            first.Game.Runtime.Events.Pause(true);
            // Regions are compared as JSON text, which covers everything that is exported.
            saved = Json.Write(regions.ExportRegions());
            left = first.LeaveBehind();
        }

        using KillableGame second = KillableGame.After(left);
        var resumed = second.World.Require<RegionsManager>();
        Json.Write(resumed.ExportRegions()).ShouldBe(saved);
        resumed.Regions.Select(static region => region.IsUnlock.Value).ShouldBe([true, false, true, false]);
        second.Board.CheckBound(Clouded).ShouldBeFalse();
    }

    [Fact]
    public void Switching_regions_off_opens_the_whole_board()
    {
        using var game = new TestGame();
        (Player player, RegionsManager regions) = Start(game);
        BuildToTheClouds(game, player);

        regions.SetEnable(false, devLockState: false);
        game.Step(2);

        // The tile at (2, 0) touches this hex, so it becomes a slot as soon as no region holds it
        // back.
        player.Board.CheckBound(Clouded).ShouldBeTrue();
        Prices(player).ShouldBeEmpty();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_lesson_starts_by_stars_and_frees_the_controls_however_it_ends(bool isFollowed)
    {
        using var game = new TestGame();
        game.StartFirstLevel(new StartConditions
        {
            Settings = """ "game_feature_tutorial_enabled": 1 """,
            Stored = static store => store.SetInt(GameKeys.Progress, MistLevel),
        });
        var player = new Player(game);
        player.StartLevel(LevelTypes.Main, MistLevel, seconds: 0.1f);
        var lessons = player.World.Require<TutorialController>();
        var lesson = player.World.Require<RegionUnlockTutorialStep>();
        // Completes the other lessons, so none of them can run in place of this one.
        player.World.CompleteLessons(static step => step is not RegionUnlockTutorialStep);
        // Nine keys with 24 stars must not start the lesson; the 25th star does.
        player.Session.SetResource(SessionResourceTypes.Keys, 9);
        SetStars(game, player, 24);
        lesson.Started.ShouldBeFalse();

        // The view would follow the tile a moment later, but the lesson has led it halfway to the clouds by then.
        player.Tap(HexCoord.Zero);
        game.Play(0.5f);
        player.Confirm();
        SetStars(game, player, 25);
        game.Play(2);
        lesson.Started.ShouldBeTrue();
        // Half the centre of the region is the point midway between the origin and the clouds.
        player.Manager.FocusPosition.Value.ShouldBe(player.World.Require<RegionsManager>().Regions[1].RegionCenter / 2);
        if (isFollowed)
        {
            // Following the lesson means opening the region and closing the text box. The other
            // branch leaves for a level without regions while the lesson is still running.
            game.Tap(player.PointOf(player.World.Require<RegionsManager>().Regions[1].RegionCenter));
            game.Play(1);
            lesson.CurrentTextBox!.Hide();
            game.Play(1);
        }
        else
        {
            player.StartLevel(LevelTypes.Main, 1, seconds: 0.1f);
            player.World.Require<RegionsManager>().Regions.ShouldBeEmpty();
        }

        // Only the followed lesson counts as completed, but placing tiles has to be possible again
        // in both cases.
        lessons.IsStepCompleted(nameof(RegionUnlockTutorialStep)).ShouldBe(isFollowed);
        player.Manager.TileCreationEnabled.Value.ShouldBeTrue();
    }

    private static (Player, RegionsManager) Start(TestGame game, UISetTypes skin = UISetTypes.Classic)
    {
        // The stored progress is written before the game starts, so that the later level can be
        // entered at once.
        game.StartFirstLevel(StartConditions.InSkin(skin) with { Stored = static store => store.SetInt(GameKeys.Progress, MistLevel) });
        var player = new Player(game);
        player.StartLevel(LevelTypes.Main, MistLevel, seconds: 0.1f);
        return (player, game.Runtime.World.Require<RegionsManager>());
    }

    private static void BuildToTheClouds(TestGame game, Player player)
    {
        // Lays tiles at (0, 0), (1, 0) and (2, 0), the last of them next to the clouded hex. Each
        // tile is confirmed and given time before the next tap.
        for (int q = 0; q < Clouded.Q; q++)
        {
            player.Tap(new HexCoord(q, 0));
            game.Play(0.5f);
            player.Confirm();
            game.Play(2);
        }
    }

    private static void SetStars(TestGame game, Player player, int stars)
    {
        player.Session.SetResource(SessionResourceTypes.Stars, stars);
        // Lets the labels and padlocks catch up with the new number, so callers can check them
        // straight away.
        game.Play(2);
    }

    private static RegionIndicatorOnScreen IndicatorOf(Player player, int price) => player.World.FindAll<RegionIndicatorOnScreen>()
        .Single(indicator => indicator.Object.GetInChildren<Label>()?.Text.EndsWith($"/ {price}") == true);

    private static List<string> Prices(Player player) =>
    [
        .. player.World.FindAll<RegionIndicatorOnScreen>()
            .SelectMany(static indicator => indicator.Object.GetAllInChildren<Label>())
            .Select(static label => label.Text),
    ];
}
