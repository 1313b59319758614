using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Tests.Levels.LevelMap;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>Simulates a player who presses whatever is there, several times in a frame, without waiting.</summary>
public sealed class HastyTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly List<string> _pressed = [];
    private readonly Player _player;

    public HastyTests()
    {
        _player = new Player(_game);
        _game.StartFirstLevel();
    }

    private GameStates State => _player.Manager.GameState.Value;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_presses_everything_at_once_breaks_nothing(uint seed)
    {
        var random = new RandomSource(seed);
        for (int i = 0; i < 400; i++)
        {
            Act(random);
            _game.Step(random.Range(1, 30));
        }

        string way = string.Join(", ", _pressed.TakeLast(30));
        _game.Lines.Where(line => line.Level is LogLevel.Error or LogLevel.Exception).ShouldBeEmpty(way);

        PopupManager popups = _player.World.Require<PopupManager>();
        for (int i = 0; i < 5; i++)
        {
            _game.Play(4);
            PressEscape();
        }

        _game.Play(1);
        popups.OpenedPopupsCount.Value.ShouldBe(0, way);
        popups.InputBlocker.CanvasGroup.BlocksInput.ShouldBeFalse(way);
        State.ShouldBeOneOf([GameStates.Game, GameStates.MainMenu, GameStates.LevelResults], way);
    }

    private void Act(RandomSource random)
    {
        Button[] buttons = [.. _player.World.FindAll<Button>().Where(button => button.IsInteractable)];
        switch (random.Range(0, 12))
        {
            case 0:
                PressEscape();
                break;
            case 1 when State == GameStates.Game:
                // The level ends soon, one way or the other.
                (SessionResourceTypes resource, int amount) = random.Range(0, 2) == 0 ? (SessionResourceTypes.Tiles, 1) : (SessionResourceTypes.Stars, 29);
                _player.Session.SetResource(resource, amount);
                break;
            case < 5 when State == GameStates.Game && _player.Board.BoundHexes.Count > 0:
                HexCoord[] slots = [.. _player.Board.BoundHexes.Keys];
                Press(_player.PointOf(slots[random.Range(0, slots.Length)].WorldPosition()), taps: 1);
                break;
            case < 3 when State == GameStates.MainMenu && _player.World.Find<Map>()?.GetLevelItem(LevelTypes.Main, 0) != null:
                Press(_game.PointOfLevel(0), taps: 2);
                break;
            case var _ when buttons.Length > 0:
                Button button = buttons[random.Range(0, buttons.Length)];
                _pressed.Add(button.Object.Name);
                Press(TestGame.PointOn(button.Node), taps: 3);
                break;
        }
    }

    private void Press(Vector2 point, int taps)
    {
        for (; taps > 0; taps--)
        {
            _game.Press(point);
            _game.Release(point);
        }
    }

    private void PressEscape()
    {
        _game.Runtime.Input.Push(new KeyEvent(Key.Escape, IsDown: true));
        _game.Runtime.Input.Push(new KeyEvent(Key.Escape, IsDown: false));
    }
}
