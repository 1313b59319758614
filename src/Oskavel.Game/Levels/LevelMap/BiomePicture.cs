using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Takes a picture of the landscape that a biome has on the map.</summary>
internal static class BiomePicture
{
    private const int Width = 1040, Height = 340;

    // Apart from the board and from all other rooms.
    private static readonly Vector3 Room = new(3000, 1000, 0);

    /// <summary>The icon of the map for a biome that has no landscape there.</summary>
    public static Sprite Take(BiomeTypes biome)
    {
        ITemplate<Chunk>? landscape = ConfigAssets.Get<MapConfig>().ChunkVisualInfos.Find(info => info.BiomeType == biome)?.VisualPrefab;
        if (landscape == null || BiomeArt.Of(biome) is not { } art)
            return Sprites.Get("map");

        var picture = new RenderTexture(Width, Height, $"Picture of {biome}");
        SceneObject room = Runtime.Current.World.Scene.Add(picture.Name);
        room.Position = Room;
        Chunk chunk = landscape.Create(room);
        if (DrawList.Current.DrawNow != null)
            chunk.Country?.MakeNow();
        room.AddChild("Sun").Add<Light>(art.Light.ApplyTo);
        SceneObject eye = room.AddChild("Camera");
        eye.LocalEuler = new Vector3(34, 0, 0);
        eye.LocalPosition = new Vector3(10, 0, 30) - eye.Forward * 28;
        eye.Add(new Camera { FieldOfView = 13, Target = picture, NeedsTarget = true }).RenderOnce();
        room.Destroy();
        return new TextureSprite(picture);
    }
}
