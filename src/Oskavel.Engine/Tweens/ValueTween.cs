/*
 * Holds the target, its accessors and the end value, while the base class decides when Begin reads
 * the start and when Show or ShowStart writes.
 */
namespace Oskavel.Engine.Tweens;

/// <summary>Moves one value of a target from where it is when the tween begins.</summary>
internal sealed class ValueTween<TTarget, TValue> : Tween
{
    private readonly TTarget _target;
    private readonly Func<TTarget, TValue> _read;
    private readonly Action<TTarget, TValue> _write;
    private readonly Blend<TValue> _blend;
    private readonly TValue _to;
    private TValue _from = default!;

    public ValueTween(
        TTarget target, Func<TTarget, TValue> read, Action<TTarget, TValue> write, TValue to, float duration, Blend<TValue>? blend)
    {
        _target = target;
        _read = read;
        _write = write;
        _to = to;
        _blend = blend ?? Blends.For<TValue>();
        Duration = Math.Max(0, duration);
        TieToTarget(target);
    }

    public override float Duration { get; }

    private protected override void Begin() => _from = _read(_target);

    private protected override void Show(int pass, double part)
    {
        double way = Way(pass, part);
        // Way covers a single pass, so the passes already done are added: with linear ease, pass 2
        // at part 0.5 gives 2.5.
        if (Goes(LoopKind.Continue))
            way += pass;
        _write(_target, _blend(_from, _to, (float)way));
    }

    /// <summary>
    /// Rewind calls this only after Begin has run, so _from holds a value that was read.
    /// </summary>
    private protected override void ShowStart() => _write(_target, _from);
}
