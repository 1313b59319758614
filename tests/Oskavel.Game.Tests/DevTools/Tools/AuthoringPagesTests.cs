/*
 * Tests the menu pages for choosing and tuning a tile generator and for drawing hex geometry.
 * Choices are made through the menu, and their effect is read from the generator behind the
 * player's hand, the stored preferences, the log and the debug lines. The player helper works on
 * the same game as the menu, so a change on a page shows in its hand without a restart.
 */
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Scenes;
using Oskavel.Game.Tests.DevTools.Menu;
using Oskavel.Game.Tests.Flow.Game;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class AuthoringPagesTests : DevMenuFixture
{
    private const string HexTools = "Debug/Hex geometry";

    private readonly Player _player;

    public AuthoringPagesTests() => _player = new Player(Game);

    /// <summary>
    /// Searched anew on each read, because the sliders come and go with the chosen generator;
    /// hidden ones count too.
    /// </summary>
    private List<DevMenuSliderInt> Sliders =>
        Menu.GetNode("Generator").Content!.ScrollRect.GetAllInChildren<DevMenuSliderInt>(includeInactive: true);

    [Theory]
    [InlineData(GeneratorTypes.Predefined)]
    [InlineData(GeneratorTypes.Classic)]
    [InlineData(GeneratorTypes.Creative)]
    [InlineData(GeneratorTypes.Jan2024)]
    [InlineData(GeneratorTypes.Random)]
    public void A_generator_that_is_chosen_on_the_page_plays_the_level_to_its_win(GeneratorTypes type)
    {
        Choose("Generator", "Generator", $"{type}");
        Menu.SetContentIsVisible(false);
        _player.Hand.Generator.Generator.GetGeneratorType().ShouldBe(type);

        // The bot plays with the generator just chosen, so one that yields unusable tiles would
        // keep the session from completing.
        AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());

        Game.StepUntil(() => Session.IsComplete.Value, seconds: 0.1f);
    }

    [Fact]
    public void The_creative_generator_has_sliders_that_tune_it_at_once()
    {
        Sliders.ShouldBeEmpty();
        Choose("Generator", "Generator", "Creative");
        List<DevMenuSliderInt> sliders = Sliders;
        // Four general sliders come first, then one for each cover type. The six values below are
        // therefore those four and the first two weights.
        sliders.Count.ShouldBe(4 + Enum.GetValues<CoverTypes>().Length);
        sliders.Take(6).Select(slider => slider.Value).ShouldBe([1, 2, 1, 6, 0, 2]);

        sliders[1].ChangeValue(1);
        // With every weight at 0 except sand, the outcome is no longer random: a generated tile
        // can only be "Sand:6".
        foreach (DevMenuSliderInt slider in sliders.Skip(4))
            slider.ChangeValue(slider.Object.Name == "Sand weight" ? 5 : 0);
        // A copy of the hand, to show that GenerateTile logs a tile without adding it to the hand.
        List<HexCoverData> hand = [.. _player.Hand.Tiles];
        Click("Generator", "GenerateTile");

        _player.Hand.Generator.Generator.Generate()!.ToString().ShouldBe("Sand:6");
        Game.Lines.ShouldContain(line => line.Text.Contains("Tile generated: "));
        _player.Hand.Tiles.ShouldBe(hand);
        Game.Runtime.Preferences.GetInt("CreativeCoverWeight_Sand").ShouldBe(5);
        Choose("Generator", "Generator", "Random");
        Sliders.ShouldBeEmpty();
    }

    [Fact]
    public void The_hex_tools_mark_the_tiles_of_the_board()
    {
        _player.PlaceWell();

        Click(HexTools, "Show the ends of that side");
        Click(HexTools, "Show the corners of the outline");
        Click(HexTools, "Show the hexes at that side of the last tile");

        // The lines come in the order of the clicks: two for the ends of the side, then those of
        // the outline, which start at six different corners, then two for the hexes at the side.
        // Changing the order of the clicks breaks the slices below.
        IReadOnlyList<DebugLine> rays = DebugLines.Current.Take();
        rays.Take(2).Select(ray => ray.Color).ShouldBe([ColorExt.Green, ColorExt.Magenta]);
        rays.Skip(2).SkipLast(2).DistinctBy(ray => ray.From).Count().ShouldBe(6);
        rays.TakeLast(2).Select(ray => ray.From)
            .ShouldBe([HexCoord.Zero.WorldPosition(), HexCoord.Zero.Neighbor(0).WorldPosition()], ignoreOrder: true);
        Game.Lines.ShouldContain(line => line.Text == $"Border 0: {HexCoord.Zero.GetBorder(0)}");
    }
}
