/*
 * Finds the chunk under the middle of the picture each time the camera has moved along z, and
 * mixes the light and background of its biome with those of the chunk beyond the nearer border.
 * The sun is borrowed from the main menu and follows the camera.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>Gives the map the light and haze of the biome in view, and blends them from one to the next.</summary>
[Order(FrameOrder.PlacedThroughCameras)]
internal sealed class MapDaylight : Component
{
    /// <summary>How far before a border the change begins, and how far behind it ends.</summary>
    private const float Twilight = 14;

    private readonly CoversConfig _covers = ConfigAssets.Get<CoversConfig>();
    private Map _map = null!;
    [Peer] private LevelsManager _levelsManager = null!;
    [Peer] private MainMenuManager _mainMenuManager = null!;
    private Camera _camera = null!;
    /// <summary>
    /// The camera's z at the last update. Null forces a new one, so the light is set again after
    /// the map was hidden.
    /// </summary>
    private float? _place;

    protected override void OnWake()
    {
        _map = Require<Map>();
        _camera = Runtime.Current.World.Require<CameraController>().GetCamera()!;
    }

    protected override void OnEnable() => _place = null;

    protected override void OnLateFrame()
    {
        // The lowest light is that of the land in the middle of the picture.
        if (_place == _camera.Object.Position.Z || _mainMenuManager.Light is not { } sun)
            return;

        _place = _camera.Object.Position.Z;
        sun.Object.Position = _camera.Object.Position;
        _camera.ViewportRay(new Vector2(0.5f)).TryHitHeight(0, out Vector3 middle);
        int index = 0;
        // Stops at the last chunk, so a point beyond the map still takes that chunk's biome.
        while (index < _map.Chunks.Count - 1 && _map.Chunks[index].GetEndPoint().Z < middle.Z)
            index++;

        Chunk chunk = _map.Chunks[index];
        float behindStart = middle.Z - chunk.Object.Position.Z, beforeEnd = chunk.GetEndPoint().Z - middle.Z;
        (int other, float toBorder) = behindStart < beforeEnd ? (index - 1, behindStart) : (index + 1, beforeEnd);
        // The share of the neighbour: 0 from 14 units away, 0.25 at 7 and 0.5 at the border. There
        // the two chunks swap roles at equal shares, so the light does not jump. Past either end
        // of the map there is no neighbour to blend with.
        float part = other < 0 || other >= _map.Chunks.Count ? 0 : 0.5f * Math.Clamp(1 - toBorder / Twilight, 0, 1);
        Show(sun, BiomeOf(index), BiomeOf(part > 0 ? other : index), part);
    }

    private BiomeTypes BiomeOf(int chunk) => _levelsManager.GetChunkQueueDataByIndex(chunk)?.BiomeType ?? BiomeTypes.Standard;

    private void Show(Light sun, BiomeTypes here, BiomeTypes there, float part)
    {
        // Without art for both biomes, the previous light and background stay.
        if (BiomeArt.Of(here) is not { } hereArt || BiomeArt.Of(there) is not { } thereArt)
            return;

        Daylight.Lerp(hereArt.Light, thereArt.Light, part).ApplyTo(sun);
        _camera.Background = Color.Lerp(BackgroundOf(here), BackgroundOf(there), part);
    }

    private Color BackgroundOf(BiomeTypes biome) => _covers.GetBiomeConfig(biome)?.GetBackgroundColor(LevelTypes.Main) ?? Color.White;
}
