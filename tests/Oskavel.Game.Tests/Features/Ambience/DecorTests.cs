/*
 * Checks the small moving decorations: cars on roads, wandering objects, carts, horses and the
 * saucer that takes a cow. Each test builds its object from bare scene nodes made by At, lets game
 * time pass and compares position, heading or visibility at chosen moments. The moments add up
 * within a test, so changing one duration shifts the later checks.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Ambience.Decor;
using Oskavel.Game.Features.Production.Roads;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class DecorTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Two points give no visible line, three do. The car has to travel in both cases.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void A_car_drives_its_road_there_and_back_also_at_a_low_frame_rate(int points, bool hasLine)
    {
        Road road = new RoadsManagerConfig().Road.Create();
        road.Init([.. Enumerable.Range(0, points).Select(i => new Vector3(i, 0, 0))]);

        road.LineRenderer.Object.IsActive.ShouldBe(hasLine);
        // The car begins at the far end, so the first wait covers the way back and the second the
        // way out.
        road.Car.Object.Position.X.ShouldBe(points - 1);
        // A step of 0.3 seconds is coarse on purpose: a car that overshot its end point would
        // never come within 0.05 of it.
        _game.StepUntil(() => road.Car.Object.Position.X < 0.05f, seconds: 0.3f);
        _game.StepUntil(() => road.Car.Object.Position.X > points - 1.05f, seconds: 0.3f);
        road.Car.Object.Forward.X.ShouldBe(1, 0.01f);
    }

    [Fact]
    public void A_moving_object_pauses_at_each_point_and_goes_round()
    {
        SceneObject thing = At(0, 0);
        thing.Add(new MovingObject { Points = [At(2, 0), At(2, 2)], DistToFinalPoint = 0.01f });

        // The checks fall at 2.5, 5.5 and 8.5 seconds. After the last point the object returns to
        // the first point in the list, (2, 0), and not to where it was created.
        foreach ((float seconds, float z) in new[] { (2.5f, 0f), (3, 2), (3, 0) })
        {
            _game.Play(seconds);
            Vector3.Distance(thing.Position, new Vector3(2, 0, z)).ShouldBeLessThan(0.02f);
        }
    }

    /// <summary>
    /// Chances of 0 and 1 take the luck out of the draw, so both outcomes can be tested.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_decoration_may_set_out_when_its_tile_lands(float chance, bool moves)
    {
        Cover cover = At(0, 0).Add(new Cover());
        SceneObject cart = At(0, 0);
        cart.Add(new SidewayMovement { Cover = cover, Points = [At(9, 0)], ValidHexPlaces = [HexPlaces.Field], ChanceToMove = chance });
        _game.Play(1);
        cart.Position.X.ShouldBe(0);

        // Field is among the valid places, so landing there triggers the draw. The second played
        // before it proves that the cart waits for the landing.
        cover.SetPlace(HexPlaces.Field);
        _game.Play(1);
        // One unit in one second, with room for the frame in which it sets out.
        cart.Position.X.ShouldBe(moves ? 1 : 0, 0.05f);
    }

    [Fact]
    public void A_horse_turns_in_place_from_one_point_to_the_other_and_back()
    {
        SceneObject head = At(0, 0);
        head.Add(new Horse { ObjectToMove = head, Point1 = At(0, 5), Point2 = At(5, 0) });

        // The first point lies at yaw 0 and the second at 90. The head is halfway after 2.5
        // seconds, there after 3.5 and back after 5.5.
        foreach ((float seconds, float yaw) in new[] { (2.5f, 45f), (1, 90), (2, 0) })
        {
            _game.Play(seconds);
            // Compares by the shorter way round, as a yaw just below 360 is also close to 0.
            Rotations.DeltaAngle(head.Euler.Y, yaw).ShouldBe(0, 4);
        }
    }

    [Fact]
    public void A_cow_is_lifted_vanishes_and_comes_back()
    {
        // Ray, saucer and cow body are separate objects, because each is shown and hidden at its
        // own time.
        SceneObject saucer = At(0, 0), ray = At(0, 0), cow = At(3, 0), body = cow.AddChild("Body");
        Animator animator = saucer.Add(new Animator(new AnimationGraph().State("Hover")));
        At(0, 0).Add(new CowKidnapping
        {
            UfoRoot = saucer,
            Ufo = saucer.Add(new UFO { Visual = saucer, Animator = animator, UfoRay = ray }),
            Cow = cow.Add(new Cow { Visual = body, ScaleUpTween = cow.Add(new AuthoredTween("Grow", thing => thing.ScaleTo(1, 0.2f))) }),
        });

        _game.Play(2.6f);
        (ray.IsActive, animator.GetInt("State")).ShouldBe((true, 1));
        // At 2.6 seconds the lift has only just begun, so the cow is barely off the ground.
        cow.Position.Y.ShouldBe(0.11f, 0.02f);
        _game.Play(1);
        (ray.IsActive, body.IsActive, cow.Position).ShouldBe((false, false, new Vector3(3, 0, 0)));
        _game.Play(1);
        (saucer.IsActive, body.IsActive).ShouldBe((false, true));
        _game.Play(2);
        // The saucer's return shows that the scene repeats.
        saucer.IsActive.ShouldBeTrue();
    }

    private SceneObject At(float x, float z)
    {
        SceneObject thing = _game.Runtime.World.Scene.Add("Thing");
        thing.Position = new Vector3(x, 0, z);
        return thing;
    }
}
