/*
 * Adds closing buttons that each open one popup. The update and migration managers are required
 * while the page is built, so they must exist by then, whereas the biome popup looks up its
 * manager and the biomes only when clicked.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Migrations;
using Oskavel.Game.Flow.Updates;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Opens popups that a player meets only rarely.</summary>
public sealed class UIScreensDevMenuContent : DevMenuContent
{
    private const string TabName = "UI/Screens";

    public override void AddContent()
    {
        _devMenu.CreateClosingButton("Show What's New", Require<UpdatesManager>().ShowWhatsNewPopup, TabName);
        _devMenu.CreateClosingButton("Show CompensationPopup", Require<MigrationManager>().DevShowCompensationPopup, TabName);
        _devMenu.CreateClosingButton("Show New Biome Popup", ShowNewBiome, TabName);
        _devMenu.CreateClosingButton("Show Level CompensationPopup", Require<MigrationManager>().DevShowLevelCompensationPopup, TabName);
    }

    /// <summary>Shows Greece, or the last biome if the content has no Greece.</summary>
    private static void ShowNewBiome()
    {
        ConfigAssets.Get<BiomesInfoConfig>().GetAvailableBiomes(out List<BiomeTypes> biomes);
        // The fallback takes the last entry, so the content must offer at least one biome.
        BiomeTypes biome = biomes.Contains(BiomeTypes.Greece) ? BiomeTypes.Greece : biomes[^1];
        // The popup is opened without a chest manager, since only its look is wanted here.
        Require<PopupManager>().Open<BiomeUnlockPopup, BiomeUnlockPopupArgs>(new BiomeUnlockPopupArgs(biome, ChestManager: null));
    }
}
