using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tests.Flow.Game;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Tutorial.Steps;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Tutorial;

/// <summary>A player who builds on without a look at what is said.</summary>
public sealed class HastyLessonsTests : IDisposable
{
    /// <summary>A message that goes between two looks has stood up to two frames longer than was seen.</summary>
    private const float Frame = 0.05f, LeastTime = 1 - 2 * Frame;

    private readonly TestGame _game = new();
    private readonly Newcomer _newcomer;
    private readonly Player _player;

    public HastyLessonsTests() => (_newcomer, _player) = (new Newcomer(_game), new Player(_game));

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.4f)]
    [InlineData(0.7f)]
    public void Every_message_stands_for_a_second_and_none_holds_the_player_up_for_long(float pace)
    {
        const float LongestHold = 3;
        _game.StartFirstLevel(new StartConditions { AsShipped = true });
        Dictionary<string, float> heard = [];
        float held = 0, lookedAt = 0;
        while (!_newcomer.Knows<SaveInfoTutorialStep>())
        {
            (int turn, HexCoord? pending) = (_player.Session.Turn.Value, _player.Pending?.GridPos);
            Hurry();
            for (float time = 0; time < pace; time += Frame)
            {
                _game.Step(seconds: Frame);
                float now = _game.Runtime.Clock.Time;
                if (_newcomer.Words is { } words)
                    heard[words] = heard.GetValueOrDefault(words) + now - lookedAt;
                lookedAt = now;
            }

            held = (turn, pending) == (_player.Session.Turn.Value, _player.Pending?.GridPos) && _newcomer.Book == null ? held + pace : 0;
            held.ShouldBeLessThan(LongestHold, _newcomer.Words);
        }

        heard.Count.ShouldBeGreaterThan(2);
        heard.Where(message => message.Value < LeastTime && message.Key != _newcomer.Words).ShouldBeEmpty(); // The last one still stands.
    }

    /// <summary>Taps the green button or a slot, and turns a tile or a page when nothing else helps.</summary>
    private void Hurry()
    {
        if (_newcomer.Book != null)
            _newcomer.Act();
        else if (_newcomer.Step is RotateHexTutorialStep { Started: true })
            _player.Turn(1);
        else if (_player.Pending != null && _player.World.Find<ConfirmUI>() is { OkButton.Object.IsActive: true } bar)
            _game.Tap(bar.OkButton.Node);
        else
            _player.Tap(_player.Board.BoundHexes.MaxBy(static slot => slot.Value.State).Key);
    }
}
