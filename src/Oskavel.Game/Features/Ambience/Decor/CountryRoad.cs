/*
 * Makes the template of a road: a flat line for the track and a van mesh that carries the RoadCar,
 * both handed to a Road. The template sets only looks and driving values; the path comes later
 * through Road.Init, which also sets the car going. The van's mesh is built once and shared by the
 * roads.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>The look of a <see cref="Road"/>: a sandy track with a small red van.</summary>
public static class CountryRoad
{
    private static readonly Material Track = new("Line", "Country road") { Color = Color.Parse("EBDFC2") };
    private static readonly Mesh Van = MakeVan();

    public static readonly ITemplate<Road> Template = new Template<Road>("Road", root =>
    {
        LineRenderer line = root.AddChild("Track").Add(new LineRenderer { Material = Track, Width = 0.11f, IsInWorld = true, Facing = Vector3.UnitY });
        // No pause, so the van doesn't wait at the points of the path. At a TurnSpeed of 8, a
        // frame of 0.05 seconds makes 40% of the remaining turn.
        RoadCar car = root.AddMesh(Van, Surfaces.Solid, castsShadow: false).Add(new RoadCar { Speed = 0.35f, TurnSpeed = 8, PauseDuration = 0 });
        return root.Add(new Road { LineRenderer = line, Car = car });
    });

    private static Mesh MakeVan()
    {
        var builder = new MeshBuilder { Color = Color.Parse("D9533F") };
        builder.Box(new Vector3(0, 0.015f, 0), new Vector3(0.07f, 0.035f, 0.15f));
        builder.Box(new Vector3(0, 0.075f, -0.015f), new Vector3(0.068f, 0.01f, 0.1f));
        builder.Color = Color.Parse("CFE6EE");
        builder.Box(new Vector3(0, 0.05f, -0.015f), new Vector3(0.062f, 0.025f, 0.094f));
        builder.Color = Color.Parse("3B3330");
        // The remainder picks the side and the whole-number division the axle: wheel 3 gives x =
        // 0.07 - 0.035 = 0.035 and z = 0.09 - 0.045 = 0.045.
        for (int wheel = 0; wheel < 4; wheel++)
            builder.Ball(new Vector3(wheel % 2 * 0.07f - 0.035f, 0.018f, wheel / 2 * 0.09f - 0.045f), new Vector3(0.008f, 0.018f, 0.018f), detail: 0);
        return builder.Build("Van");
    }
}
