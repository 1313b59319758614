using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Makes a counter explain itself when it is tapped. While a lesson explains it, the tap continues that.</summary>
public sealed class HintButton : Component
{
    private IDisposable? _taps;

    public HintTypes HintType { get; init; }

    protected override void OnStart()
    {
        var args = new HintPopupArgs { HintType = HintType };
        World world = Runtime.Current.World;
        _taps = Get<Button>()?.Clicked
            .Where(_ => world.Find<TutorialController>()?.ContinueMessage() != true)
            .Subscribe(_ => world.Require<PopupManager>().Open<HintPopup, HintPopupArgs>(args)?.AsOverlay());
    }

    protected override void OnDestroy() => _taps?.Dispose();
}
