using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Backdrops;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Art;

/// <summary>What surrounds the board in a biome: its light, an invisible table on which the land throws its shadow, and the backdrop.</summary>
internal static class EnvironmentTemplate
{
    private const float TableReach = 300;

    // The camera is shown in the light of the nearest sun, and this one stands over the board.
    private const float SunAltitude = 10;

    public static ITemplate<SessionEnvironment> Of(string name, BiomeRecipe recipe)
    {
        var backdrop = new Lazy<BackdropArt>(() => new BackdropArt(recipe.Backdrop, recipe.Palette));
        return new Template<SessionEnvironment>(name, root =>
        {
            root.AddChild("Sun").Add<Light>(sun =>
            {
                sun.Object.LocalPosition = new Vector3(0, SunAltitude, 0);
                recipe.Light.ApplyTo(sun);
            });

            var material = new Material("Table");
            material.Set("_ShadowColor", recipe.Light.Shadow);
            root.AddMesh(MakeTable(), material, castsShadow: false).LocalPosition = new Vector3(0, -TileShape.Depth, 0);

            // The backdrop follows the game's camera; a scene that shows land without the game has none.
            World world = Runtime.Current.World;
            if (world.Find<CameraController>()?.GetCamera() is { } camera)
                backdrop.Value.AddTo(root, camera, world.Require<GameManager>().Session.Value?.Id ?? 0);
            return root.Add<SessionEnvironment>();
        });
    }

    private static Mesh MakeTable()
    {
        var builder = new MeshBuilder();
        builder.Face(
            new Vector3(-TableReach, 0, -TableReach), new Vector3(-TableReach, 0, TableReach),
            new Vector3(TableReach, 0, TableReach), new Vector3(TableReach, 0, -TableReach));
        return builder.Build("Table");
    }
}
