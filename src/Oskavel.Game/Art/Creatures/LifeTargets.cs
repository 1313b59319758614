using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.Creatures.Behaviours;

namespace Oskavel.Game.Art.Creatures;

/// <summary>Gives covers the places where birds and smoke appear.</summary>
internal static class LifeTargets
{
    private const string Birds = "life_birds", Smoke = "life_smoke";

    /// <summary>A smaller piece has no room for a flight, and may have no house.</summary>
    private const int FewestSides = 3;

    /// <summary>Rises out of the cover, goes three times around it, and comes down again.</summary>
    private static readonly Vector3[] Flight = [.. Enumerable.Range(0, 49).Select(step => PointOfFlight(step / 48f))];

    public static void AddTo(SceneObject root, CoverMeshes meshes)
    {
        Cover cover = root.Get<Cover>()!;
        if (cover.SegCount < FewestSides)
            return;

        if (cover.CoverType is CoverTypes.Forest or CoverTypes.Plantation or CoverTypes.Plain)
            cover.LifeManagerTargets = [root.Add(new PathLifeManagerTarget { LifeId = Birds, MovingPoints = Flight })];
        else if (cover.CoverType == CoverTypes.Town && meshes.Props is [var house, ..])
            cover.LifeManagerTargets = [root.Add(new PointLifeManagerTarget { LifeId = Smoke, Point = Sculptor.FindChimney(meshes.Land) ?? RoofOf(house) })];
    }

    private static Vector3 RoofOf(StandingProp house) => new(house.Foot.X, 0.16f, house.Foot.Y);

    private static Vector3 PointOfFlight(float part)
    {
        (float sin, float cos) = MathF.SinCos(3 * MathF.Tau * part);
        float risen = MathF.Min(1, 2.5f * MathF.Sin(MathF.PI * part)), radius = 0.3f + risen * (0.5f + 0.2f * MathF.Sin(11 * part));
        return new Vector3(cos * radius, 0.2f + 0.6f * risen, sin * radius);
    }
}
