using System.Runtime.CompilerServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Tweens;

/// <summary>
/// A movement over time. It plays by itself from the frame after the call that makes it; until then it can be set up:
/// <c>thing.MoveTo(target, 0.3f).Ease(Ease.OutBack).OnComplete(Land)</c>. Once it has finished it can't be played again, unless
/// it is kept. Awaiting it completes when it has played, and also when it is killed.
/// </summary>
public abstract partial class Tween
{
    private readonly PlayingTweens _players = Runtime.Current.Tweens;
    private Action? _onComplete;
    private Signal? _ended;
    private object? _owner;
    private Ease _ease;
    private Curve? _curve;
    private float _delay;
    private int _passes = 1;
    private LoopKind _loopKind;
    private bool _isKept;
    private bool _isOnRealTime;

    private protected Tween() => Resume(backwards: false);

    /// <summary>Seconds that one pass takes.</summary>
    public abstract float Duration { get; }

    /// <summary>When the last pass is over, counted from the start of the delay.</summary>
    internal double End => IsEndless ? double.PositiveInfinity : _delay + (double)Duration * _passes;

    private bool IsEndless => _passes == int.MaxValue;

    private bool OwnerIsGone => _owner is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true };

    /// <summary>
    /// Tweens any value of a target, of a type that can be blended. It is tied to a target that can be destroyed.
    /// </summary>
    public static Tween Of<TTarget, TValue>(
        TTarget target,
        Func<TTarget, TValue> read,
        Action<TTarget, TValue> write,
        TValue to,
        float duration,
        Blend<TValue>? blend = null) =>
        new ValueTween<TTarget, TValue>(target, read, write, to, duration, blend);

    /// <summary>Tweens from one number to another and passes each value to a callback.</summary>
    public static Tween Between(float from, float to, float duration, Action<float> write) =>
        Of(write, _ => from, static (write, value) => write(value), to, duration);

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        _curve = null;
        return this;
    }

    /// <summary>An authored curve: the progress at a fraction of the time, both from 0 to 1.</summary>
    public Tween Ease(Curve curve)
    {
        _curve = curve;
        return this;
    }

    /// <summary>Delays the start. The start value is read after the delay.</summary>
    public Tween Delay(float seconds)
    {
        _delay = Math.Max(0, seconds);
        return this;
    }

    public Tween Loop(int passes, LoopKind kind = LoopKind.Restart)
    {
        _passes = Math.Max(1, passes);
        _loopKind = kind;
        return this;
    }

    public Tween LoopForever(LoopKind kind = LoopKind.Restart) => Loop(int.MaxValue, kind);

    /// <summary>Goes on while game time is slowed or stopped.</summary>
    public Tween OnRealTime()
    {
        _isOnRealTime = true;
        return this;
    }

    /// <summary>
    /// Kills the tween when this object is destroyed. A tween of an object's own values is tied to it from the start.
    /// </summary>
    public Tween TiedTo(SceneObject owner)
    {
        _owner = owner;
        return this;
    }

    public Tween TiedTo(Component owner)
    {
        _owner = owner;
        return this;
    }

    /// <summary>It can play again after its end.</summary>
    public Tween Keep()
    {
        _isKept = true;
        return this;
    }

    /// <summary>Runs each time it has played forwards to its end, or was completed.</summary>
    public Tween OnComplete(Action action)
    {
        _onComplete += action;
        return this;
    }

    public TaskAwaiter GetAwaiter() => Ended().GetAwaiter();

    /// <summary>Completes when it has played, in either direction, or was killed. Cancelling the wait kills the tween.</summary>
    public async Task Ended(CancellationToken token = default)
    {
        if (IsOver || _hasEnded)
            return;

        try
        {
            _ended ??= new Signal();
            _players.Add(this);
            await _ended.WaitAsync(token);
        }
        catch (OperationCanceledException)
        {
            Kill();
            throw;
        }
    }

    private protected void TieToTarget(object? target) => _owner = target is SceneObject or Component ? target : null;

    /// <summary>Reads the start value, right before it first moves.</summary>
    private protected abstract void Begin();

    /// <summary>Goes to a part, from 0 to 1, of a pass.</summary>
    private protected abstract void Show(int pass, double part);

    /// <summary>Restores the start values.</summary>
    private protected abstract void ShowStart();

    private protected virtual void KillSteps()
    {
    }

    private protected bool Goes(LoopKind kind) => _loopKind == kind;

    /// <summary>The eased progress within a pass; reversed for a pass that goes backwards.</summary>
    private protected double Way(int pass, double part)
    {
        if (Goes(LoopKind.BackAndForth) && pass % 2 == 1)
            part = 1 - part;
        if (_curve != null)
            return _curve.At((float)part);
        return _ease == Numerics.Ease.Linear ? part : _ease.At((float)part);
    }
}
