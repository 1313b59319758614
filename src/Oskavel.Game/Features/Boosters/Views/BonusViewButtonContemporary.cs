/*
 * Extends the booster button with a count badge, a shake that draws attention to a changed count,
 * and a strip that plays recent booster triggers in turn. Triggers enter _bonusQueue through
 * ShowTriggeredBonus, and one DisplayTriggers routine at a time empties it; _bonusDisplayRoutine
 * is null exactly when no such routine is held. Leaving the Game state or being disabled stops the
 * display but keeps the waiting triggers, while a change of session empties the queue.
 */
using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Screens;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Boosters.Views;

/// <summary>Also counts the boosters, and shows beside it, one after the other, those that have just acted.</summary>
public sealed class BonusViewButtonContemporary : BonusViewButton, IHideOnSuperTileSelection
{
    private const float BonusTriggerDuration = 1.4f;

    /// <summary>
    /// Holds waiting triggers only. The one on display has been taken out, so an equal one can be
    /// queued again behind it.
    /// </summary>
    private readonly Queue<TriggerBonusData> _bonusQueue = [];
    [Peer] private GameManager _gameManager = null!;
    private Label _bonusCounterText = null!;
    private TriggerBonusView _triggerBonusView = null!;
    private AuthoredTween _highlightAnim = null!;
    private AuthoredTween _buttonHideAnimation = null!;
    private Routine? _bonusDisplayRoutine;
    private Routine? _highlightRoutine;

    /// <summary>
    /// Scales VisualRoot to zero without deactivating it. The trigger strip is its child and
    /// shrinks along with the button.
    /// </summary>
    public void Hide() => _buttonHideAnimation.Restart();

    public void Restore() => _buttonHideAnimation.PlayBackwards();

    /// <summary>Queues a trigger. One that equals a waiting one is dropped, so that turning a tile doesn't pile up previews.</summary>
    public void ShowTriggeredBonus(TriggerBonusData trigger)
    {
        if (!trigger.Bonus.HasUi || _bonusQueue.Contains(trigger))
            return;

        _bonusQueue.Enqueue(trigger);
        // A running routine will reach the new trigger by itself. If the button is off or no game
        // is on, the trigger waits until a later call passes this check.
        if (_bonusDisplayRoutine == null && IsOn && _gameManager.GameState.Value == GameStates.Game)
            _bonusDisplayRoutine = StartRoutine(DisplayTriggers());
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        _triggerBonusView = TriggerBonusView.AddTo(VisualRoot, left: Side + 14);
        _bonusCounterText = GetRectTransform().AddBadge(Align.BottomRight, new Vector2(38, 32), new Vector2(8, -6));
        _highlightAnim = GetRectTransform().Add(new AuthoredTween("Highlight", static button => button.ShakeRotation(0.6f, new Vector3(0, 0, 12))));
        _buttonHideAnimation = VisualRoot.Add(new AuthoredTween("Make room", static visual => visual.ScaleTo(0, 0.2f)));
    }

    protected override void OnWake()
    {
        base.OnWake();
        BoosterManager.OnBoosterTriggered.Subscribe(ShowTriggeredBonus).AddTo(_compositeDisposable);
        _gameManager.Session.Subscribe(_ => _bonusQueue.Clear()).AddTo(_compositeDisposable);
        _gameManager.GameState.Where(static state => state != GameStates.Game).Subscribe(_ => StopTriggers()).AddTo(_compositeDisposable);
    }

    protected override void OnDisable() => StopTriggers();

    protected override void ShowCount(int count)
    {
        _bonusCounterText.Text = $"{count}";
        _highlightRoutine?.Dispose();
        // A new count drops the pending shakes and starts the wait again, so a burst of changes
        // shakes only after the last one. The shakes come 2 and 5 seconds after it.
        _highlightRoutine = IsOn && VisualRoot.ActiveSelf ? StartRoutine(Highlight()) : null;
    }

    private void StopTriggers()
    {
        _bonusDisplayRoutine?.Dispose();
        _bonusDisplayRoutine = null;
        _triggerBonusView.Clear();
    }

    private IEnumerator<Pause> Highlight()
    {
        yield return Pause.Seconds(2);
        _highlightAnim.Restart();
        yield return Pause.Seconds(3);
        _highlightAnim.Restart();
    }

    private IEnumerator<Pause> DisplayTriggers()
    {
        // Two queued triggers take 1.4 + 1.4 seconds and then 0.2 for the fade. One that arrives
        // during the fade is picked up by the next check of this condition.
        while (_bonusQueue.TryDequeue(out TriggerBonusData? trigger))
        {
            _triggerBonusView.Show(trigger);
            yield return Pause.Seconds(BonusTriggerDuration);
            if (_bonusQueue.Count > 0)
                continue;

            _triggerBonusView.FadeOut();
            yield return Pause.Seconds(TriggerBonusView.FadeSeconds);
        }

        _triggerBonusView.Clear();
        // Without this, ShowTriggeredBonus would take the finished routine for a running one and
        // start no other.
        _bonusDisplayRoutine = null;
    }
}
