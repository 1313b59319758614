/*
 * Fills one tab of the developer menu with controls for chests. OnInit has to run before
 * AddContent, which reads the chest list from the manager. The dropdowns store the chosen
 * placement, chest and preset in fields, and the two open buttons read these when pressed.
 * Choosing a chest also goes through SelectChest, which replaces the list of presets.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Overlays;
using Oskavel.Game.Monetization.Shop;
using Oskavel.Game.Monetization.Shop.Kits;
using Oskavel.Game.Monetization.Shop.Products;
using StateData = Oskavel.Game.DevTools.Menu.Widgets.DevMenuToggleButton.StateData;

namespace Oskavel.Game.Rewards.Chests;

/// <summary>Switches the chests' debug panel, and opens any chest or any of its presets as if it were given at a chosen placement.</summary>
public sealed class ChestDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Chest";

    /// <summary>The text names what a press will make of the panel; the colour shows whether it is on.</summary>
    private static readonly StateData[] UiStates =
    [
        new("DebugUI", StateData.CustomText, "Enabled") { ButtonColor = new Color(1, 0, 0) },
        new("DebugUI", StateData.CustomText, "Disabled") { ButtonColor = new Color(0, 1, 0) },
    ];

    private ChestManager _chestManager = null!;
    private Dropdown _presetDropdown = null!;
    private ChestPlacement _selectedChest = ChestPlacement.CommonX1;
    private string _selectedChestId = "";
    private string _selectedPresetKey = "";

    public override void AddContent()
    {
        ChestPlacement[] placements = Enum.GetValues<ChestPlacement>();
        List<string> chestIds = [.. _chestManager.Config.Chests.Select(chest => chest.Key)];

        // The state is an index into UiStates: 0 while the panel is off, 1 while it is on. It
        // starts from the same stored parameter that a press writes.
        _devMenu.CreateToggleButton(
            UiStates,
            GameModel.GetBoolParam(ChestDebugInfo.VisibleKey, false).Value ? 1 : 0,
            state => GameModel.SetBoolParam(ChestDebugInfo.VisibleKey, state > 0),
            TabName);
        _devMenu.CreateDropDown("Placement", placements.Select(value => $"{value} ({value:D})"), index => _selectedChest = placements[index], TabName);
        // Starts empty, as its options depend on the chest. The callback looks the key up in the
        // current options, because SelectChest replaces them.
        _presetDropdown = _devMenu.CreateDropDown("Preset In Chest", [], index => _selectedPresetKey = _presetDropdown.Options[index], TabName).Dropdown;
        _devMenu.CreateDropDown("ChestID", chestIds, index => SelectChest(chestIds[index]), TabName);
        _devMenu.CreateClosingButton("Open Preset", () => _chestManager.DevOpenByPresetKey(_selectedPresetKey, _selectedChest), TabName);
        _devMenu.CreateClosingButton("Open Chest", () => _chestManager.DevOpenByChestKey(_selectedChestId, _selectedChest), TabName);
        _devMenu.CreateButton("Reset Cooldowns", ResetCooldowns, TabName);
        // Has to follow the creation of the preset dropdown, which it fills for the first chest
        // before anyone has chosen one.
        SelectChest(chestIds.FirstOrDefault(""));
    }

    protected override void OnInit() => _chestManager = Require<ChestManager>();

    /// <summary>
    /// Covers the products of chest kits only, and of those just the ones that have a cooldown to
    /// reset.
    /// </summary>
    private void ResetCooldowns()
    {
        IEnumerable<ShopKit> kits = Require<ShopManager>().Kits.Where(static kit => kit.ShopKitProductsType == ShopKitProductsTypes.Chest);
        foreach (ITimeProduct product in kits.SelectMany(static kit => kit.Products).OfType<ITimeProduct>())
            product.ResetCooldown();
    }

    /// <summary>Lists the chest's presets and selects the first. An authored chest that the remote list lacks has no presets.</summary>
    private void SelectChest(string key)
    {
        _selectedChestId = key;
        _presetDropdown.Options = [.. _chestManager.Config.GetChests().FirstOrDefault(chest => chest.Key == key)?.Presets.Select(entry => entry.Key) ?? []];
        // The first preset's key is stored directly below, so nothing here depends on the
        // dropdown's callback.
        _presetDropdown.SetSilently(0);
        _selectedPresetKey = _presetDropdown.Options.FirstOrDefault("");
    }
}
