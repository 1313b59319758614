/*
 * Lets points fly from the screen or the board to a counter, and checks that the amount is paid
 * out once and that the points take the right way. Send starts a flight whose callbacks put the
 * shares into _shares and count the completion in _whole. The tests then play the flight to its
 * end or break it off, and compare both. The controller comes from the world of the first level,
 * so that level is started in the constructor.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.PublisherSdk.Vibration;
using Oskavel.Game.Tests.Scenes;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Tests.Ui.Framework.MovingPoints;

public sealed class MovingPointsTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly World _world;
    private readonly MovingPointsController _points;
    private readonly List<int> _shares = [];
    /// <summary>
    /// Counts calls of the completion callback. It must come to 1 however the flight ends, and also
    /// for an amount of 0 where nothing flies.
    /// </summary>
    private int _whole;

    public MovingPointsTests()
    {
        _world = _game.StartFirstLevel();
        _points = _world.Require<MovingPointsController>();
    }

    private int Seen => _points.Object.Children.Count(child => child.Name == "gem");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The amount is divided rounding down, and one more point carries the remainder: 25 over 10
    /// gives ten shares of 2 and one of 5. With 3 over 10 the ten parts are 0, so 11 points are
    /// seen but one share of 3 is reported. A count of 0 leaves a single point with everything.
    /// </summary>
    [Theory]
    [InlineData(25, 10, new[] { 2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 5 }, 11)]
    [InlineData(3, 10, new[] { 3 }, 11)]
    [InlineData(4, 0, new[] { 4 }, 1)]
    [InlineData(0, 0, new int[0], 0)]
    public void Points_from_the_screen_share_an_amount_exactly(int amount, int count, int[] shares, int seen)
    {
        Send(amount, count);
        _game.Step();
        Seen.ShouldBe(seen);
        _shares.ShouldBeEmpty();
        _game.Play(1.2f);
        Seen.ShouldBe(0);
        _shares.Order().ShouldBe(shares);
        _whole.ShouldBe(1);
    }

    [Fact]
    public void Points_from_the_board_each_carry_the_rounded_up_part()
    {
        _points.CreateMovingPoints(MovingPointTypes.Hard, 7, Vector3.Zero, _shares.Add, () => _whole++, 5);
        _game.Play(1.2f);
        // 7 over 5 is 1.4, rounded up to 2 for each point. The shares add up to 10 here, unlike
        // those of points from the screen, which keep to the amount.
        _shares.ShouldBe([2, 2, 2, 2, 2]);
        _whole.ShouldBe(1);
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("quit")]
    [InlineData("next state")]
    [InlineData("end of the scene")]
    public void Nothing_that_flies_is_lost_or_paid_twice(string end)
    {
        Send(25, 10);
        // Long enough for the points to be under way, short of the 1.2 seconds in which a flight
        // is over.
        _game.Play(0.3f);
        switch (end)
        {
            case "pause":
                _game.Runtime.Events.Pause(true);
                break;
            case "quit":
                _game.Runtime.Events.Quit();
                break;
            case "next state":
                _world.Require<GameManager>().SetGameState(GameStates.LevelResults);
                break;
            default:
                _world.Load(_world.Scene.Name);
                break;
        }

        // The rest must be paid at once, before another frame runs. The second sum, taken after
        // the normal time of flight, would exceed 25 if a point still arrived and paid again.
        _shares.Sum().ShouldBe(25);
        _game.Play(1.2f);
        _shares.Sum().ShouldBe(25);
        _whole.ShouldBe(1);
    }

    [Fact]
    public void A_counter_that_fails_costs_nobody_else_his_share()
    {
        _points.CreateMovingPointsViewportPos(MovingPointTypes.Hard, 3, Vector2.Zero, Fail, () => _whole++, pointsCount: 3);
        // Pausing pays what is in flight, so the three shares of 1 are handed to Fail right here.
        _game.Runtime.Events.Pause(true);
        _game.TakeExceptions().Count.ShouldBe(1);
        _shares.Sum().ShouldBe(2);
        _whole.ShouldBe(1);

        void Fail(int share)
        {
            // Throws just once. The first share is recorded, the second throws, and at the third
            // the count is still 1 but the exception is already in the log, so it is recorded and
            // the sum is 2.
            if (_shares.Count == 1 && _game.Lines.All(line => line.Level != LogLevel.Exception))
                throw new InvalidOperationException("Full");
            _shares.Add(share);
        }
    }

    [Fact]
    public void Points_fly_to_the_first_counter_that_is_seen()
    {
        // The target while no counter has been added, which must come back when none is to be
        // seen.
        Vector3 elsewhere = _points.GetTargetPos(MovingPointTypes.Key);
        SceneObject first = AddCounter(new Vector2(100, 0)), second = AddCounter(new Vector2(-100, 0));
        _points.GetTargetPos(MovingPointTypes.Key).ShouldBe(first.Position);
        first.SetActive(false);
        _points.GetTargetPos(MovingPointTypes.Key).ShouldBe(second.Position);
        second.Destroy();
        _game.Step();
        _points.GetTargetPos(MovingPointTypes.Key).ShouldBe(elsewhere);
        first.SetActive(true);

        SceneObject point = _points.CreateMovingPointViewportPos(MovingPointTypes.Key, 1, new Vector2(0.5f), null)!;
        Vector3 last = default;
        TestGame.RepeatUntil(() => !point.Alive(), () =>
        {
            // Read before the step, because the point is gone after the one in which it arrives.
            last = point.Position;
            _game.Step();
        }, limit: 600);

        Vector3.Distance(last, first.Position).ShouldBeLessThan(1);

        SceneObject AddCounter(Vector2 place)
        {
            UiNode counter = _world.Require<UIManager>().MainCanvas.AddChild("Counter");
            counter.AnchoredPosition = place;
            return counter.Add(new MovingPointsTarget { MovingPointType = MovingPointTypes.Key }).Object;
        }
    }

    [Fact]
    public void Points_stay_in_the_window_on_the_whole_way_along_its_edge()
    {
        UIManager ui = _world.Require<UIManager>();
        // Start and target both lie at 0.9 of the height, close to the upper edge, so a path that
        // bends outwards too far would reach 1.
        Vector3 target = ui.Camera.ViewportToWorld(new Vector3(0.1f, 0.9f, 0));
        _points.CreateMovingPointsViewportPos(MovingPointTypes.Hard, 100, new Vector2(0.9f), target, collectAction: null, collectAllAction: null, pointsCount: 100);
        for (int frame = 0; frame < 60; frame++)
        {
            _game.Step();
            foreach (SceneObject point in _points.Object.Children.Where(child => child.Name == "gem"))
                ui.UiWorldPosToViewPortPos(point.Position).Y.ShouldBeLessThan(1);
        }
    }

    [Fact]
    public void Many_arrivals_vibrate_once()
    {
        Send(10, 10);
        _game.Play(0.3f);
        int before = Haptics.Played;
        // A single step of two seconds brings all ten points in within the same frame.
        _game.Step(1, seconds: 2);
        _shares.Count.ShouldBe(10);
        Haptics.Played.ShouldBe(before + 1);
    }

    private void Send(int amount, int count) =>
        _points.CreateMovingPointsViewportPos(MovingPointTypes.Hard, amount, new Vector2(0.5f), _shares.Add, () => _whole++, count);
}
