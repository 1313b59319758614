/*
 * Builds the developer menu tab for super tiles: a switch for the manager, buttons that add a
 * super tile to the hand, and unlock controls for the authored ids. The drop-down only stores an
 * id, which the last button reads when pressed.
 */
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.SuperTiles;

public sealed class SuperTilesDevMenuContent : DevMenuContent
{
    private const string TabPath = "Features/Super Tiles";
    private const string Placement = "DevMenu";

    /// <summary>
    /// Null until the drop-down reports a choice. Before that, the button for the selected type
    /// does nothing.
    /// </summary>
    private string? _selectedKey;

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<SuperTilesManager>("Super Tiles", TabPath);
        _devMenu.CreateButton("Add SuperTile", () => FindManagerInLevel()?.AddSuperTileToHand(Placement), TabPath);

        List<string> ids = [.. Require<CoversManager>().Config.BiomeConfigs.SelectMany(IdsOf)];
        _devMenu.CreateDropDown("Select SuperKey", ids, index => _selectedKey = ids[index], TabPath);
        _devMenu.CreateButton("Add SuperTile of selected type", AddSelected, TabPath);

        new GalleryUnlockControls(
                static biome => IdsOf(biome).Select(id => (id, (CoverTypes?)null)),
                static (id, state) => GameModel.SetUnlock(id, state, "DevMenu SuperTiles"))
            .AddTo(_devMenu, TabPath, "Super Tile Id");
    }

    private static IEnumerable<string> IdsOf(BiomeConfig biome) => biome.SuperTilesConfig.SuperTileConfigs.Select(config => config.UniqId);

    /// <summary>
    /// Looks for the manager only while there is a session. The buttons do nothing when this gives
    /// null.
    /// </summary>
    private SuperTilesManager? FindManagerInLevel() => FindSession() == null ? null : FindEnabled<SuperTilesManager>();

    private void AddSelected()
    {
        if (_selectedKey == null || FindManagerInLevel() is not { } manager)
            return;

        // The drop-down lists the ids of all biomes, so the manager of this level may have no
        // config for the selected one.
        if (manager.GetSuperTileConfig(_selectedKey) is { } config)
            manager.AddSuperTileToHand(config, Placement);
        else
            _devMenu.ShowMessage($"{_selectedKey} belongs to another biome.");
    }
}
