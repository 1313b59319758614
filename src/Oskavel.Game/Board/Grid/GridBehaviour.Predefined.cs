using System.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Board.Grid;

/// <summary>Prepared tiles that features bring into a running level.</summary>
public sealed partial class GridBehaviour
{
    /// <summary>Puts a tile on its place, moved to the biome that is played.</summary>
    /// <param name="silent">It is just there; otherwise it drops from above.</param>
    public void SetTile(GameHexData gameHexData, float spawnDelay, float duration, bool silent)
    {
        CoverData tile = gameHexData.CoverData!;
        tile.SetBiome(_gameManager.Session.Value?.Biome.Value ?? BiomeTypes.Standard);
        GameHex hex = Create(gameHexData, tile);
        RegisterHexCell(hex, isMoving: false, notify: true);
        SavedPlace(hex);
        if (silent)
            return;

        hex.Object.Position += new Vector3(0, Config.PredefineTileSpawnYpos, 0);
        hex.Object.LocalMoveHeightTo(0, duration)
            .Ease(Config.PredefineTileEase)
            .Delay(spawnDelay)
            .OnComplete(() => Land(hex));
    }

    private void Land(GameHex hex)
    {
        hex.Shake();
        if (Config.PredefineTilePoofParticle is { } poof)
            Pool.Instance.CreateObject(poof, hex.Object, hex.Object.Position, Quaternion.Identity);
        _vibrationsManager.TriggerHapticType(GameHapticTypes.LightImpact);
        SoundManager.Instance.PlaySound(Config.PredefineTileSoundPlacement);
    }
}
