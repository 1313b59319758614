using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Art;

/// <summary>What surrounds the board in a biome: its light, and a table on which the land throws its shadow.</summary>
internal static class EnvironmentTemplate
{
    private const float TableReach = 300;

    // The camera is shown in the light of the nearest sun, and this one stands over the board.
    private const float SunAltitude = 10;

    public static ITemplate<SessionEnvironment> Of(string name, Daylight daylight) => new Template<SessionEnvironment>(name, root =>
    {
        root.AddChild("Sun").Add<Light>(sun =>
        {
            sun.Object.LocalPosition = new Vector3(0, SunAltitude, 0);
            daylight.ApplyTo(sun);
        });

        var material = new Material("Table");
        material.Set("_ShadowColor", daylight.Shadow);
        root.AddMesh(MakeTable(), material, castsShadow: false).LocalPosition = new Vector3(0, -TileShape.Depth, 0);
        return root.Add<SessionEnvironment>();
    });

    private static Mesh MakeTable()
    {
        var builder = new MeshBuilder();
        builder.Face(
            new Vector3(-TableReach, 0, -TableReach), new Vector3(-TableReach, 0, TableReach),
            new Vector3(TableReach, 0, TableReach), new Vector3(TableReach, 0, -TableReach));
        return builder.Build("Table");
    }
}
