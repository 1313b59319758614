/*
 * Builds a developer menu tab whose controls act on the running UniqueTilesManager or write to
 * GameModel. AddContent only wires up callbacks; each looks the manager up again when it runs, so
 * no reference is kept between uses. The mode control does not call the manager: it writes the
 * parameter that the manager subscribes to. OfferNextTile goes through the same popup as a real
 * offer, while AddTile skips the unlock rules.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.UniqueTiles.Views;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>Chooses the mode, unlocks tiles in several ways, and puts one into the hand.</summary>
public sealed class UniqueTilesDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Unique Tiles";

    private static readonly HashSet<RarityType> OfferedRarities = [RarityType.Common, RarityType.Special, RarityType.Rare];

    private static UniqueTilesManager Manager => Require<UniqueTilesManager>();

    public override void AddContent()
    {
        // The list index is stored as the mode, which holds while the enum values run from 0
        // without gaps: Border is 0, Radius is 1. Setting the value without notifying keeps the
        // build of the menu from writing the parameter.
        _devMenu.CreateDropDown("Mode", Enum.GetNames<UniqueTilesManager.Modes>(), static mode => GameModel.SetIntParam(GameKeys.Unique.UniqueMode, mode), TabName)
            .SetValueWithoutNotify(GameModel.GetIntParam(GameKeys.Unique.UniqueMode, (int)Manager.Config.Mode).Value);
        _devMenu.CreateButton("Make All Tiles Available For Ads", static () => Manager.MakeAllTilesAvailableForAds(), TabName);
        _devMenu.CreateButton("Unlock Nxt Tile", OfferNextTile, TabName);
        _devMenu.CreateButton("Unlock All", static () => Manager.UnlockAllUniqueTiles(), TabName);
        _devMenu.CreateButton("Add Unique Tile", AddTile, TabName);
        _devMenu.CreateButton("Sort Gallery By biome", () => _devMenu.ShowMessage("The gallery keeps its own order."), TabName);

        new GalleryUnlockControls(
                static biome => biome.GetUniqueTiles().Select(static tile => (tile.UnlockKey, (CoverTypes?)tile.CoverType)),
                static (id, state) => GameModel.SetUnlock(id, state, "DevMenu UniqTiles"))
            .AddTo(_devMenu, TabName, "Uniq Tile Id", hasUnlockAll: false);
    }

    private static void OfferNextTile()
    {
        // Null also comes back while the manager is off, so the warning covers both cases.
        if (Manager.GetNextUniqueTile(OfferedRarities) is not { } tile)
        {
            GameDebug.LogWarning("Nothing to unlock!");
            return;
        }

        var args = new UniqueTilesUnlockPopupArgs { IsReward = true, CurrencyType = RewardSourceTypes.Ads };
        TaskUtils.AvoidUnobserved(Manager.TryUnlockUniqueTileWithPopup(tile, args, isRewarded: true));
        GameDebug.Log($"Uniq tile unlocked: {tile.Name}");
    }

    private void AddTile()
    {
        // Does nothing outside a level, or when the level's covers have no unique tile.
        if (FindSession() != null && Manager.DebugGenerateUniqueTile() is { } tile)
            GiveTile(tile);
    }
}
