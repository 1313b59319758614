using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Makes a counter explain itself when it is tapped.</summary>
public sealed class HintButton : Component
{
    private IDisposable? _taps;

    public HintTypes HintType { get; init; }

    protected override void OnStart()
    {
        var args = new HintPopupArgs { HintType = HintType };
        _taps = Get<Button>()?.Clicked
            .Subscribe(_ => Runtime.Current.World.Require<PopupManager>().Open<HintPopup, HintPopupArgs>(args)?.AsOverlay());
    }

    protected override void OnDestroy() => _taps?.Dispose();
}
