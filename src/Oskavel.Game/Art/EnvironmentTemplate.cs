using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Backdrops;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Art;

/// <summary>
/// What surrounds the board in a biome: its light and its backdrop. The backdrop follows the game's camera, so a scene that shows
/// land without the game gets a bare table instead.
/// </summary>
public static class EnvironmentTemplate
{
    private const float TableReach = 300;

    // The camera is shown in the light of the nearest sun, and this one stands over the board.
    private const float SunAltitude = 10;

    internal static ITemplate<SessionEnvironment> Of(string name, BiomeRecipe recipe)
    {
        var backdrop = new CachedArt<BackdropArt>(() => new BackdropArt(recipe.Backdrop, recipe.Palette, recipe.Light.Shadow));
        return new Template<SessionEnvironment>(name, root =>
        {
            root.AddChild("Sun").Add<Light>(sun =>
            {
                sun.Object.LocalPosition = new Vector3(0, SunAltitude, 0);
                recipe.Light.ApplyTo(sun);
            });

            World world = Runtime.Current.World;
            if (world.Find<CameraController>()?.GetCamera() is { } camera)
                backdrop.Value.AddTo(root, camera, world.Require<GameManager>().Session.Value?.Id ?? 0);
            else
                AddTable(root, recipe.Light.Shadow);
            return root.Add<SessionEnvironment>();
        });
    }

    /// <summary>Adds an endless table of which only the shadows on it are seen.</summary>
    public static SceneObject AddTable(SceneObject parent, Color shadow)
    {
        var builder = new MeshBuilder();
        builder.Face(
            new Vector3(-TableReach, 0, -TableReach), new Vector3(-TableReach, 0, TableReach),
            new Vector3(TableReach, 0, TableReach), new Vector3(TableReach, 0, -TableReach));
        var material = new Material("Table");
        material.Set("_ShadowColor", shadow);
        SceneObject table = parent.AddMesh(builder.Build("Table"), material, castsShadow: false);
        table.LocalPosition = new Vector3(0, -TileShape.Depth, 0);
        return table;
    }
}
