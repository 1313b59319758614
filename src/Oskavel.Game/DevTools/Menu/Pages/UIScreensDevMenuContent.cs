using Oskavel.Game.Board.Model;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Opens popups that a player meets only rarely.</summary>
public sealed class UIScreensDevMenuContent : DevMenuContent
{
    private const string TabName = "UI/Screens";

    public override void AddContent()
    {
        var popups = Require<PopupManager>();
        _devMenu.CreateButton(
            "Show New Biome Popup",
            () => popups.Open<BiomeUnlockPopup, BiomeUnlockPopupArgs>(new BiomeUnlockPopupArgs(BiomeTypes.Greece, ChestManager: null)),
            TabName);
    }
}
