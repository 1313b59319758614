/*
 * Renders a blueprint's building once and keeps the texture for later requests. Of looks in an
 * album held by the running game; on a miss, Take furnishes a temporary room, fits the building to
 * its camera, renders and tears the room down.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>Still pictures of the buildings. Each is taken on first use, in a room far from the board, and then kept.</summary>
public static class SuperTilePictures
{
    private const int PictureSize = 512;

    /// <summary>From the middle of a hex to where a tile still fits the room's camera.</summary>
    private const float TileRadius = 1;

    private static readonly Vector3 RoomPosition = new(-1000, 1000, 1000);

    public static Texture Of(BiomeTypes biome, SuperTileConfig blueprint)
    {
        Dictionary<SuperTileConfig, Texture> pictures = Runtime.Current.Static<Album>().Pictures;
        if (!pictures.TryGetValue(blueprint, out Texture? picture))
            pictures[blueprint] = picture = Take(biome, blueprint);
        return picture;
    }

    private static RenderTexture Take(BiomeTypes biome, SuperTileConfig blueprint)
    {
        var room = new SceneObject(blueprint.UniqId) { LocalPosition = RoomPosition };
        Camera camera = HexRenderRoom.Furnish(room, PictureSize);
        // Switched off so that the explicit RenderOnce below does the drawing, after the building
        // is in place.
        camera.Enabled = false;
        Runtime.Current.World.Scene.Add(room);

        Vector3[] hexes = [.. blueprint.HexScheme.Select(hex => hex.HexCoord.WorldPosition())];
        Vector3 centre = (hexes.Aggregate(Vector3.Min) + hexes.Aggregate(Vector3.Max)) / 2;
        // Shrinks the building until its farthest tile fits: a single hex gives 1 / (0 + 1) = 1,
        // while hexes up to 3 from the centre give 1 / (3 + 1) = 0.25. The position must use the
        // same scale, or the centre would miss the room's origin.
        float scale = TileRadius / (hexes.Max(hex => Vector3.Distance(hex, centre)) + TileRadius);
        SceneObject building = SuperTileView.CreatePreview(room, biome, blueprint).Object;
        (building.LocalScale, building.LocalPosition) = (new Vector3(scale), -centre * scale);

        camera.RenderOnce();
        room.Destroy();
        return camera.Target!;
    }

    private sealed class Album
    {
        public Dictionary<SuperTileConfig, Texture> Pictures { get; } = [];
    }
}
