/*
 * Shows the tiles left through one of two labels, white or red, and swaps the whole counter for a
 * notice at zero. Game state and tile count arrive on separate streams in any order, so each
 * stores its part in a field and calls UpdateVisibility, which combines them. Follow resets the
 * count and the warning before it subscribes to the next session, and the subscription to the game
 * state outlives the sessions.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>How many tiles are left: in white, and in red when they run low.</summary>
public sealed class TurnsIndicatorContemporary : SessionFollower
{
    /// <summary>
    /// False until the first game state arrives, which keeps the counter hidden if a count comes
    /// earlier.
    /// </summary>
    private bool _validState;
    private int _tilesCount;
    /// <summary>
    /// Kept from the last count, because the game state handler and Animate need it without having
    /// the session at hand.
    /// </summary>
    private bool _warningState;

    public required SceneObject VisualRoot { get; init; }
    public required Label WhiteCounterText { get; init; }
    public required SceneObject RedBack { get; init; }
    public required Label RedCounterText { get; init; }
    public required AuthoredTween RedCounterAnim { get; init; }
    public required UiNode TilesCounter { get; init; }

    /// <summary>Shown in place of <see cref="VisualRoot"/> when no tiles are left.</summary>
    public required SceneObject OutOfTiles { get; init; }

    public required AuthoredTween IncreaseAnimation { get; init; }
    public required AuthoredTween DecreaseAnimation { get; init; }
    /// <summary>
    /// The limit itself doesn't warn: with 10, the count of 10 is white and 9 is red.
    /// </summary>
    public int WarningCounterBelow { get; init; } = 10;
    public IReadOnlyList<GameStates> VisibleGameStates { get; init; } = [GameStates.Game, GameStates.LevelEnd];

    /// <summary>A bonus level is won with its last tile, so it never warns.</summary>
    public bool ShouldShowWarning(Session session, int tilesLeft) => session.LevelType != LevelTypes.Bonus && tilesLeft < WarningCounterBelow;

    public Rect GetTilesCounterRect() => TilesCounter.GetWorldRect();

    protected override void OnStart()
    {
        base.OnStart();
        _gameManager.GameState.Subscribe(state =>
        {
            _validState = VisibleGameStates.Contains(state);
            UpdateVisibility();
            // A change of state replays the red animation, so that the warning is noticed again
            // when play resumes.
            if (_warningState)
                RedCounterAnim.Restart();
        }).AddTo(_compositeDisposable);
    }

    protected override void Follow(Session? session)
    {
        (_tilesCount, _warningState) = (0, false);
        if (session == null)
            return;

        ReadOnlyReactiveValue<int> tiles = session.GetResourceReactiveProperty(SessionResourceTypes.Tiles);
        tiles.Subscribe(count => Show(session, count)).AddTo(_sessionCompositeDisposable);
        // Subscribed after Show, so that _warningState already belongs to the new count when
        // Animate reads it. The step from 10 to 9 thus plays the red animation at once.
        tiles.Pairwise().Subscribe(change => Animate(hasGrown: change.Current > change.Previous)).AddTo(_sessionCompositeDisposable);
    }

    private void Show(Session session, int count)
    {
        (_tilesCount, _warningState) = (count, ShouldShowWarning(session, count));
        // Reads _tilesCount, so the fields have to be assigned first.
        UpdateVisibility();
        WhiteCounterText.Text = RedCounterText.Text = $"{count}";
        WhiteCounterText.Object.SetActive(!_warningState);
        RedCounterText.Object.SetActive(_warningState);
        RedBack.SetActive(_warningState);
        // At zero UpdateVisibility hides the counter and this takes its place. In a bonus level
        // both stay hidden.
        OutOfTiles.SetActive(count < 1 && session.LevelType != LevelTypes.Bonus);
    }

    private void Animate(bool hasGrown)
    {
        (hasGrown ? IncreaseAnimation : DecreaseAnimation).Restart();
        // A gain brings the red animation to its end, also when the count is still low enough to
        // stay red.
        if (hasGrown)
            RedCounterAnim.Complete();
        else if (_warningState)
            RedCounterAnim.Restart();
    }

    private void UpdateVisibility() => VisualRoot.SetActive(_validState && _tilesCount > 0);
}
