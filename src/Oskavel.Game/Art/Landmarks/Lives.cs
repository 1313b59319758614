using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.Ambience.Decor;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>What the living parts of landmarks and buildings do. All models face +z.</summary>
internal static class Lives
{
    private static readonly AnimationGraph Flight = MakeFlight();

    /// <summary>Turns in place, back and forth.</summary>
    public static void LookAround(SceneObject animal) => animal.Add(new Horse
    {
        ObjectToMove = animal,
        Point1 = AddPoint(animal, new Vector3(-0.6f, 0, 1)),
        Point2 = AddPoint(animal, new Vector3(1, 0, -0.3f)),
        MoveTime = 1.6f,
        TimeBeforeNewMove = 5,
    });

    /// <summary>Goes from point to point, with a rest at each, for as long as it is shown. The points count from its place.</summary>
    public static Action<SceneObject> GoRound(float speed, params Vector3[] points) => thing => thing.Add(new MovingObject
    {
        Points = [.. points.Select(point => AddPoint(thing, point))],
        Speed = speed,
        TurnSpeed = 2,
        PauseDuration = 2,
        DistToFinalPoint = 0.02f,
        IsLookRotationEnable = true,
    });

    /// <summary>Sets out around the middle of its tile when that has been placed, or stays where it is for good.</summary>
    public static void MaySetOut(SceneObject cart)
    {
        const int Points = 8;
        Vector3 start = cart.Parent!.LocalPosition;
        cart.LocalRotation = Rotations.LookAlong(Vector3.Cross(start, Vector3.UnitY));
        cart.Add(new SidewayMovement
        {
            Cover = cart.GetInParents<Cover>(includeInactive: true)!,
            Points = [.. Enumerable.Range(0, Points).Select(i => AddPoint(cart, Vector3.Transform(start, Rotations.AboutY(-360f * i / Points)) - start))],
            ValidHexPlaces = [HexPlaces.Field],
            Speed = 0.12f,
            TurnSpeed = 3,
            PauseDuration = 0,
            DistToFinalPoint = 0.02f,
            IsLookRotationEnable = true,
        });
    }

    /// <summary>Can be lifted by a saucer.</summary>
    public static void Graze(SceneObject cow)
    {
        SceneObject body = cow.Children[0];
        cow.LocalScale = new Vector3(0.01f);
        cow.Add(new Cow
        {
            Visual = body,
            ScaleUpTween = cow.Add(new AuthoredTween("Grow", static thing => thing.ScaleTo(1, 0.6f).Ease(Ease.OutBack))),
            DelayBeforeSpawn = 4,
            LiftingSpeed = 0.11f,
        });
    }

    /// <summary>Flies as its state says. What it carries is its ray.</summary>
    public static void Hover(SceneObject saucer)
    {
        SceneObject ray = saucer.Child("Pivot")!;
        ray.SetActive(false);
        saucer.Add(new UFO { Visual = saucer, Animator = saucer.Add(new Animator(Flight)), UfoRay = ray });
    }

    /// <summary>Sends the saucer among its parts to the cow, now and then.</summary>
    public static void Abduct(SceneObject meadow)
    {
        UFO saucer = meadow.RequireInChildren<UFO>(includeInactive: true);
        saucer.Object.SetActive(false);
        meadow.Add(new CowKidnapping
        {
            Ufo = saucer,
            UfoRoot = saucer.Object,
            Cow = meadow.RequireInChildren<Cow>(includeInactive: true),
            DelayBeforeStart = 8,
            ArrivalTime = 2,
            KidnappingTime = 4,
            GettingAwayTime = 1.5f,
            RepeatDelay = 16,
        });
    }

    private static SceneObject AddPoint(SceneObject thing, Vector3 place)
    {
        SceneObject point = thing.Parent!.AddChild("Point");
        point.LocalPosition = place;
        return point;
    }

    private static AnimationGraph MakeFlight()
    {
        const string Saucer = "";
        Clip arrive = new Clip("Arrive", 1.8f)
            .Move(Saucer, new Vector3(-1.4f, 0.9f, 0.8f), Curve.Smooth((0, 1), (1.8f, 0)))
            .Scale(Saucer, Curve.Smooth((0, 0.05f), (0.7f, 1)));
        Clip hover = new Clip("Hover", 1.6f, loops: true).Bob(Saucer, 0.02f, times: 1).Turn(Saucer, Vector3.UnitY, Curve.Straight((0, 0), (1.6f, 90)));
        Clip leave = new Clip("Leave", 1.4f)
            .Move(Saucer, new Vector3(1.6f, 1.2f, 0.5f), Curve.Smooth((0, 0), (0.4f, 0.05f), (1.4f, 1)))
            .Scale(Saucer, Curve.Smooth((0, 1), (1, 0.8f), (1.4f, 0.05f)));
        return new AnimationGraph()
            .State(arrive.Name, arrive).State(hover.Name, hover).State(leave.Name, leave)
            .Way(arrive.Name, hover.Name, when: static animator => animator.GetInt("State") == (int)UFOStates.Kidnapping, fade: 0.3f)
            .Way(hover.Name, leave.Name, when: static animator => animator.GetInt("State") == (int)UFOStates.GetingAway)
            .Way(leave.Name, arrive.Name, when: static animator => animator.GetInt("State") == (int)UFOStates.Arriving);
    }
}
