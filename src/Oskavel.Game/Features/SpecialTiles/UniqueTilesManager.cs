using System.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Keeps the player's unique tiles, and offers the missing ones.</summary>
public sealed class UniqueTilesManager : Component
{
    /// <summary>One of these rarities is still to be had.</summary>
    public bool IsNextUniqueTileExists(IReadOnlySet<RarityType> rarities) => false;

    /// <summary>Null when the player has all of these rarities.</summary>
    public UniqueTile? GetNextUniqueTile(IReadOnlySet<RarityType> rarities) => null;

    /// <summary>Gives a tile to the player for good.</summary>
    public void UnlockUniqueTile(UniqueTile uniqueTile, bool addToHand)
    {
    }

    /// <summary>
    /// Offers a tile that comes flying from a viewport position. Returns its key, or an empty string when it was declined.
    /// </summary>
    public Task<string> TryToUnlockUniqueTileWithMovingPoints(
        Vector2 rewardItemVpPos, UniqueTile uniqueTile, UniqueTilesUnlockPopupArgs popupArgs, bool isRewarded) =>
        Task.FromResult("");
}
