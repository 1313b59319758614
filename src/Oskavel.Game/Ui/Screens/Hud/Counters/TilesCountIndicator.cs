using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>
/// How many tiles are left, where the player sees the next ones. Hidden when only a few are left, and whenever the hand is: after
/// the level and under a popup.
/// </summary>
public sealed class TilesCountIndicator : SessionFollower
{
    public required SceneObject VisualRoot { get; init; }

    public required Label CountLabel { get; init; }

    public int HideBelow { get; init; } = 3;

    protected override void Follow(Session? session)
    {
        if (session == null)
            return;

        var tiles = session.GetResourceReactiveProperty(SessionResourceTypes.Tiles);
        var popups = Runtime.Current.World.Require<PopupManager>().OpenedPopupsCount;
        tiles.Subscribe(_ => Show()).AddTo(_sessionCompositeDisposable);
        popups.Subscribe(_ => Show()).AddTo(_sessionCompositeDisposable);
        _gameManager.GameState.Subscribe(_ => Show()).AddTo(_sessionCompositeDisposable);

        void Show()
        {
            CountLabel.Text = $"{tiles.Value}";
            VisualRoot.SetActive(tiles.Value >= HideBelow && popups.Value == 0 && _gameManager.GameState.Value == GameStates.Game);
        }
    }
}
