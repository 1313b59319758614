using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>
/// A part of the interface that fills the screen in some states of the game. No call opens it: it follows the state. A new one
/// is a class that names its states, lays itself out in <see cref="UIElementBase.Build"/>, and has a line in the list of its
/// skin (<see cref="UISetConfiguration.ScreensPrefabs"/>).
/// </summary>
/// <example>
/// <code>
/// public sealed class SpectatorScreen : ScreenBase
/// {
///     public SpectatorScreen() => ShowOnGameStates = [GameStates.Spectator];
///
///     protected override void Build(UiNode root) =>
///         root.AddButton("Leave", Leave).Node.At(Align.Bottom, new Vector2(240, 80));
/// }
/// </code>
/// </example>
public abstract class ScreenBase : UIElementBase
{
    private UiNode _root = null!;
    private GameStates _prevGameState;
    private Group? _fadeCanvasGroup;
    private Tween? _fade;
    private IDisposable? _delayedShow;

    protected IReadOnlyList<GameStates> ShowOnGameStates { get; init; } = [];

    /// <summary>Whether a coloured background comes before the content, and goes after it.</summary>
    protected bool UseFade { get; init; }

    protected Color FadeColor { get; init; } = Color.Black;

    /// <summary>Seconds until the background is there and the content shows.</summary>
    protected float FadeTime { get; init; } = 0.3f;

    protected float UnfadeTime { get; init; } = 0.3f;

    /// <summary>Sets the background at once.</summary>
    public void FadeEnabled(bool isEnabled)
    {
        _fade?.Kill();
        _fadeCanvasGroup?.Alpha = isEnabled ? 1 : 0;
    }

    private protected override UiNode MakeRoot(UiNode node) => _root = node.Fill().AddChild("Root").Fill();

    /// <summary>Overrides call the base.</summary>
    protected virtual void OnShow()
    {
        _root.SetActive(true);
        IsActive = true;
    }

    /// <summary>Overrides call the base.</summary>
    protected virtual void OnHide()
    {
        IsActive = false;
        _root.SetActive(false);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _root.SetActive(false);
        if (UseFade)
            AddFade();
    }

    protected override void OnStart()
    {
        GameManager gameManager = Runtime.Current.World.Require<GameManager>();
        gameManager.OnGameStateChangedAsObservable().Subscribe(Follow).AddTo(_compositeDisposable);
        Follow(gameManager.GameState.Value);
    }

    protected override void OnDestroy()
    {
        _delayedShow?.Dispose();
        base.OnDestroy();
    }

    private void Follow(GameStates state)
    {
        if (state == _prevGameState)
            return;

        _prevGameState = state;
        bool belongs = ShowOnGameStates.Contains(state);
        if (belongs && !IsActive)
            Appear();
        else if (!belongs && (IsActive || _delayedShow != null))
            Disappear();
    }

    private void Appear()
    {
        if (_fadeCanvasGroup == null)
        {
            OnShow();
            return;
        }

        _fade?.Kill();
        _fadeCanvasGroup.Object.SetActive(true);
        _fadeCanvasGroup.Alpha = 0;
        _fade = _fadeCanvasGroup.FadeTo(1, FadeTime).Ease(Ease.Linear).OnRealTime();
        _delayedShow?.Dispose();
        _delayedShow = Runtime.Current.Timers.After(FadeTime, ShowLate, realTime: true);
    }

    private void ShowLate()
    {
        _delayedShow = null;
        OnShow();
    }

    private void Disappear()
    {
        if (_fadeCanvasGroup is { } background)
        {
            _fade?.Kill();
            _fade = background.FadeTo(0, UnfadeTime).Ease(Ease.Linear).OnRealTime().OnComplete(() => background.Object.SetActive(false));
        }

        // The state may pass before the content has shown.
        _delayedShow?.Dispose();
        _delayedShow = null;
        if (IsActive)
            OnHide();
    }

    private void AddFade()
    {
        var node = new UiNode("ScreenFade") { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        node.Add<Image>(image => image.Color = FadeColor);
        _fadeCanvasGroup = node.Add<Group>();
        node.SetActive(false);
        Object.AddChild(node);
        node.MoveToBack();
    }
}
