using Oskavel.Engine.Numerics;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>For capturing footage of the game.</summary>
public sealed class CreativesDevMenuContent : DevMenuContent
{
    private const string TabName = "Creatives";

    public override void AddContent()
    {
        _devMenu.CreateButton("Show Tools", static () => { }, TabName);
        _devMenu.CreateButton("GreenScreen", () =>
        {
            Require<CameraController>().GetCamera()?.Background = new Color(0, 1, 0);
            FindObjectOfType<GameBackground>()?.Object.Destroy();
        }, TabName);
    }
}
