/*
 * Rewrites the whole text of the label whenever the progress changes, the session changes or a
 * session starts. The subscriptions last only while the component is enabled.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>Writes the progress and the running level into the label on its object.</summary>
public sealed class DevMenuProgressLabel : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private GameManager? _gameManager;

    protected override void OnEnable()
    {
        // May be null in a scene without a game manager; then only the progress is written.
        _gameManager = Runtime.Current.World.Find<GameManager>();
        GameModel.GetIntParam(GameKeys.Progress, 0).Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        _gameManager?.Session.Subscribe(_ => Refresh()).AddTo(_compositeDisposable);
        _gameManager?.OnSessionStartedAsObservable().Subscribe(_ => Refresh()).AddTo(_compositeDisposable); // Its decoration is chosen by then.
    }

    /// <summary>
    /// Clears and does not dispose, because a disposed container would at once dispose whatever the
    /// next OnEnable adds.
    /// </summary>
    protected override void OnDisable() => _compositeDisposable.Clear();

    private void Refresh()
    {
        string text = $"Progress: {GameModel.Progress}";
        if (_gameManager?.Session.Value is { } session)
        {
            text += $", Lvl:{session.LevelType}-{session.Id}";
            // The decoration is left out if the session's data has none.
            if (session.GetCustomData().TryGetValue(GameKeys.LevelDecorKey, out string? decor))
                text += $", Decor:{decor}";
        }

        // The label must sit on the same object as this component.
        Require<Label>().Text = text;
    }
}
