using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Keeps the unique tiles that the player has, and offers him those that he hasn't.</summary>
public sealed class UniqueTilesManager : Component
{
    /// <summary>One of these rarities is still to be had.</summary>
    public bool IsNextUniqueTileExists(IReadOnlySet<RarityType> rarities) => false;

    /// <summary>Offers a tile that comes flying from a part of the screen. Answers its key, or nothing when it was declined.</summary>
    public Task<string> TryToUnlockUniqueTileWithMovingPoints(
        Vector2 rewardItemVpPos, UniqueTile uniqueTile, UniqueTilesUnlockPopupArgs popupArgs, bool isRewarded) =>
        Task.FromResult("");
}
