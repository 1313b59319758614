/*
 * Adds buttons that open the tile builder popup and prepare the picture for keying in an editor.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>For capturing footage of the game.</summary>
public sealed class CreativesDevMenuContent : DevMenuContent
{
    private const string TabName = "Creatives";

    public override void AddContent()
    {
        _devMenu.CreateClosingButton("Tile Builder", static () => Require<PopupManager>().Open<TileBuilderPopup>(), "");
        _devMenu.CreateButton("Show Tools", static () => { }, TabName);
        _devMenu.CreateButton("GreenScreen", () =>
        {
            // Pure green shows only once the GameBackground object is gone too. The object is
            // destroyed, not hidden, so a second click finds none and skips it.
            Require<CameraController>().GetCamera()?.Background = new Color(0, 1, 0);
            FindObjectOfType<GameBackground>()?.Object.Destroy();
        }, TabName);
    }
}
