using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>
/// How many tiles are left, where the player sees the next ones. Hidden when only a few are left. It fades with the hand: after the
/// level and under a popup.
/// </summary>
public sealed class TilesCountIndicator : SessionFollower
{
    public required SceneObject VisualRoot { get; init; }

    public required Label CountLabel { get; init; }

    public int HideBelow { get; init; } = 3;

    protected override void OnStart()
    {
        base.OnStart();
        var visibility = Object.Add<Group>();
        _gameManager.GameState
            .CombineLatest(Runtime.Current.World.Require<PopupManager>().OpenedPopupsCount, static (state, popups) => state == GameStates.Game && popups == 0)
            .Subscribe(isShown => visibility.Show(isShown))
            .AddTo(_compositeDisposable);
    }

    protected override void Follow(Session? session) => session?.GetResourceReactiveProperty(SessionResourceTypes.Tiles).Subscribe(tiles =>
    {
        CountLabel.Text = $"{tiles}";
        VisualRoot.SetActive(tiles >= HideBelow);
    }).AddTo(_sessionCompositeDisposable);
}
