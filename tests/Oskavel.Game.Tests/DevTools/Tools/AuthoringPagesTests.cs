using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.DevTools.Tools;

public sealed class AuthoringPagesTests : IDisposable
{
    private readonly TestGame _game = new(new LaunchOptions { IsDeveloperMode = true });
    private readonly DevMenu _menu;
    private readonly Player _player;

    public AuthoringPagesTests()
    {
        _menu = _game.StartFirstLevel().Require<DevMenu>();
        _player = new Player(_game);
    }

    private SceneObject Page => _menu.SelectedNode.Value.Content!.ScrollRect;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(GeneratorTypes.Predefined)]
    [InlineData(GeneratorTypes.Classic)]
    [InlineData(GeneratorTypes.Creative)]
    [InlineData(GeneratorTypes.Jan2024)]
    [InlineData(GeneratorTypes.Random)]
    public void A_generator_that_is_chosen_on_the_page_plays_the_level_to_its_win(GeneratorTypes type)
    {
        Open("Generator");
        Choose(type);
        _menu.SetContentIsVisible(false);
        _player.Hand.Generator.Generator.GetGeneratorType().ShouldBe(type);

        while (_player.Session.GetResourceCount(SessionResourceTypes.Stars) < 30)
            _player.PlaceWell();

        _game.StepUntil(() => _player.Session.IsComplete.Value);
    }

    [Fact]
    public void The_creative_generator_has_sliders_that_tune_it_at_once()
    {
        Open("Generator");
        Page.GetAllInChildren<DevMenuSliderInt>().ShouldBeEmpty();
        Choose(GeneratorTypes.Creative);
        List<DevMenuSliderInt> sliders = [.. Page.GetAllInChildren<DevMenuSliderInt>()];
        sliders.Count.ShouldBe(4 + Enum.GetValues<CoverTypes>().Length);
        sliders.Take(6).Select(slider => slider.Value).ShouldBe([1, 2, 1, 6, 0, 2]);

        sliders[1].ChangeValue(1);
        foreach (DevMenuSliderInt slider in sliders.Skip(4))
            slider.ChangeValue(slider.Object.Name == "Sand weight" ? 5 : 0);
        List<HexCoverData> hand = [.. _player.Hand.Tiles];
        _game.Tap("GenerateTile");

        _player.Hand.Generator.Generator.Generate()!.ToString().ShouldBe("Sand:6");
        _game.Lines.ShouldContain(line => line.Text.Contains("Tile generated: "));
        _player.Hand.Tiles.ShouldBe(hand);
        _game.Runtime.Preferences.GetInt("CreativeCoverWeight_Sand").ShouldBe(5);
        Choose(GeneratorTypes.Random);
        Page.GetAllInChildren<DevMenuSliderInt>().ShouldBeEmpty();
    }

    [Fact]
    public void The_hex_tools_mark_the_tiles_of_the_board()
    {
        _player.PlaceWell();
        Open("Debug/Hex geometry");

        _game.Tap("Show the ends of that side");
        _game.Tap("Show the corners of the outline");
        _game.Tap("Show the hexes at that side of the last tile");

        IReadOnlyList<DebugLine> rays = DebugLines.Current.Take();
        rays.Take(2).Select(ray => ray.Color).ShouldBe([ColorExt.Green, ColorExt.Magenta]);
        rays.Skip(2).SkipLast(2).DistinctBy(ray => ray.From).Count().ShouldBe(6);
        rays.TakeLast(2).Select(ray => ray.From).ShouldBe([HexCoord.Zero.WorldPosition(), HexCoord.Zero.Neighbor(0).WorldPosition()], ignoreOrder: true);
        _game.Lines.ShouldContain(line => line.Text == $"Border 0: {HexCoord.Zero.GetBorder(0)}");
    }

    private void Open(string page)
    {
        _menu.SetContentIsVisible(true);
        _menu.SelectNode(_menu.GetNode(page));
        _game.Step();
    }

    private void Choose(GeneratorTypes type)
    {
        _game.Tap(Page.GetInChildren<DevMenuDropdown>()!.Dropdown.Node);
        _game.Tap(_game.Find("Options").GetAllInChildren<Button>().ElementAt((int)type).Node);
        _game.Step();
    }
}
