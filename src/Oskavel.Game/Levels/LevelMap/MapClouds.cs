using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A bank of clouds over what lies beyond the map. It begins at its object and reaches into the depth.</summary>
internal sealed class MapClouds : Component
{
    private const float HalfWidth = 60, Depth = 45;

    /// <summary>Over the highest mountains. That also moves them up on the screen.</summary>
    private const float Height = 3;

    /// <summary>How far it comes over the land, thinner and thinner.</summary>
    private const float Overlap = 8;

    private static readonly Lazy<Mesh> Bank = new(MakeBank);
    private static readonly Material Mist = MakeMist();

    public static readonly ITemplate<MapClouds> Template = new Template<MapClouds>("Clouds", static root =>
    {
        root.AddMesh(Bank.Value, Mist, castsShadow: false);
        return root.Add<MapClouds>();
    });

    /// <summary>The same towards the player, where the map begins.</summary>
    public static readonly ITemplate<MapClouds> BeforeTheMap = new Template<MapClouds>("Clouds before the map", static root =>
    {
        SceneObject turned = root.AddMesh(Bank.Value, Mist, castsShadow: false);
        (turned.LocalEuler, turned.LocalPosition) = (new Vector3(0, 180, 0), new Vector3(0, 0, -10));
        return root.Add<MapClouds>();
    });

    private static Material MakeMist()
    {
        var mist = new Material("Clouds", "Clouds of the map") { Color = Color.Parse("FFFFFFF2") };
        mist.Set("_Size", 7);
        return mist;
    }

    private static Mesh MakeBank()
    {
        var builder = new MeshBuilder();
        (float Z, Color Light)[] rows = [(-Overlap, Color.Black), (0, Color.White), (Depth, Color.White)];
        foreach ((float z, Color light) in rows)
        {
            builder.Color = light;
            builder.Vertex(new Vector3(-HalfWidth, Height, z), Vector3.UnitY);
            builder.Vertex(new Vector3(HalfWidth, Height, z), Vector3.UnitY);
        }

        for (int i = 0; i < 2 * (rows.Length - 1); i += 2)
        {
            builder.Triangle(i, i + 2, i + 1);
            builder.Triangle(i + 1, i + 2, i + 3);
        }

        return builder.Build("Clouds");
    }
}
