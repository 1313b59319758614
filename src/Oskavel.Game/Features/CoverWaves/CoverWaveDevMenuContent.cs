using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.CoverWaves;

/// <summary>Switches cover waves, lets their tiles come before the lesson, and puts one into the hand.</summary>
public sealed class CoverWaveDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/CoverWave";

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<CoverWaveManager>("Enable CoverWaves", TabName);
        _devMenu.CreateButton("forced ON", () => Require<CoverWaveManager>().Pause(false), TabName);
        _devMenu.CreateButton("Add Cover Wave Tile", AddTile, TabName);
    }

    private void AddTile()
    {
        if (FindSession() != null && Require<CoverWaveManager>().GenerateWave(force: true) is { } tile)
            GiveTile(tile);
    }
}
