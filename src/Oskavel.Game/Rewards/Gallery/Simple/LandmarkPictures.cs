/*
 * Photographs a landmark by building a render room, drawing one frame into a texture and
 * destroying the room again. Of looks in the Album first and calls Take only on a miss. The Album
 * comes from Runtime.Current and holds on to each texture, so callers must not dispose of what
 * they get.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Rewards.Gallery.Rooms;

namespace Oskavel.Game.Rewards.Gallery.Simple;

/// <summary>Small still pictures of the landmarks. Each is taken on first use and then kept.</summary>
internal static class LandmarkPictures
{
    private const int PictureSize = 256;

    /// <summary>A silhouette while the player lacks the landmark.</summary>
    public static Texture Of(UniqueTile tile, BiomeTypes biome)
    {
        Dictionary<(string, UnlockState), Texture> pictures = Runtime.Current.Static<Album>().Pictures;
        (string, UnlockState) key = (tile.UnlockKey, GameModel.GetUnlock(tile.UnlockKey).Value);
        // The unlock state is part of the key, so the first request after an unlock misses and
        // takes a new picture instead of returning the silhouette.
        if (!pictures.TryGetValue(key, out Texture? picture))
            pictures[key] = picture = Take(tile, biome);
        return picture;
    }

    private static RenderTexture Take(UniqueTile tile, BiomeTypes biome)
    {
        var picture = new RenderTexture(PictureSize, PictureSize, tile.UnlockKey);
        AdvancedGalleryUniqueTileRenderRoom room = ConfigAssets.Get<AdvancedGalleryConfig>().UniqueTileRenderRoom.Create();
        room.Init(tile, biome);
        room.SetRenderTexture(picture);
        // The room needs its landmark and its target texture before this single shot.
        room.Camera.RenderOnce();
        room.Cleanup();
        room.Object.Destroy();
        return picture;
    }

    private sealed class Album
    {
        public Dictionary<(string, UnlockState), Texture> Pictures { get; } = [];
    }
}
