using Oskavel.Engine.App;

namespace Oskavel.Engine.Tweens;

/// <summary>
/// Tweens, pauses and calls along one line of time. It is a tween itself, so it loops, plays backwards and can be a step
/// of another sequence. Its calls run only while it plays forwards. Set its steps up before they are added.
/// </summary>
public sealed class Sequence : Tween
{
    private const double BeforeStart = -1;

    private readonly List<Entry> _entries = [];
    private float _duration;
    private float _lastStart;
    private double _position;
    private double _called = BeforeStart;
    private int _pass;
    private int _journeys;

    public Sequence() => Ease(Numerics.Ease.Linear);

    public override float Duration => _duration;

    /// <summary>Adds a step at the end.</summary>
    public Sequence Append(Tween tween) => Insert(_duration, tween);

    public Sequence Append(Action action) => Insert(_duration, action);

    public Sequence AppendPause(float seconds)
    {
        _duration += Math.Max(0, seconds);
        return this;
    }

    /// <summary>Together with the step that was added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.BecomeStep();
        Add(new Entry(at, tween, null));
        _duration = Math.Max(_duration, at + (float)tween.End);
        return this;
    }

    public Sequence Insert(float at, Action action)
    {
        Add(new Entry(at, null, action));
        _duration = Math.Max(_duration, at);
        return this;
    }

    private void Add(Entry entry)
    {
        int index = _entries.Count;
        while (index > 0 && _entries[index - 1].At > entry.At)
            index--;
        _entries.Insert(index, entry);
        _lastStart = entry.At;
    }

    private protected override void Begin()
    {
        _pass = 0;
        _position = 0;
        _called = BeforeStart;
    }

    private protected override void Show(int pass, double part)
    {
        int journey = ++_journeys;
        bool startsOver = !Goes(LoopKind.BackAndForth);
        while (_pass < pass && journey == _journeys)
        {
            Travel(Way(_pass, 1) * _duration);
            _pass++;
            if (startsOver)
                RewindSteps();
        }

        while (_pass > pass && journey == _journeys)
        {
            Travel(Way(_pass, 0) * _duration);
            _pass--;
            if (startsOver)
                Travel(_duration, calls: false);
        }

        if (journey == _journeys)
            Travel(Way(pass, part) * _duration);
    }

    private protected override void ShowStart()
    {
        _journeys++;
        RewindSteps();
    }

    private void RewindSteps()
    {
        for (int i = _entries.Count - 1; i >= 0; i--)
            _entries[i].Tween?.Rewind();
        _position = 0;
        _called = BeforeStart;
    }

    private protected override void KillSteps()
    {
        foreach (Entry entry in _entries)
            entry.Tween?.Kill();
    }

    private void Travel(double to, bool calls = true)
    {
        if (to < _position)
            TravelBack(to);
        else
            TravelOn(to, calls);
    }

    private void TravelOn(double to, bool calls)
    {
        int journey = _journeys;
        for (int i = 0; calls && i < _entries.Count && _entries[i].At <= to + Nearly; i++)
        {
            if (_entries[i].Action is not { } action || _entries[i].At <= _called)
                continue;

            // However long the frame, a callback sees every step as it is at the callback's time.
            if (!MoveSteps(_entries[i].At, before: i, journey))
                return;
            _called = _entries[i].At;
            Guard.Call(action);
            if (IsOver || journey != _journeys)
                return;
        }

        if (!MoveSteps(to, _entries.Count, journey))
            return;
        _position = to;
        _called = Math.Max(_called, to + Nearly);
    }

    /// <summary>Returns false if a step's completion callback has killed or rewound this sequence.</summary>
    private bool MoveSteps(double to, int before, int journey)
    {
        for (int i = 0; i < before && _entries[i].At <= to + Nearly; i++)
        {
            _entries[i].Tween?.MoveStepTo(to - _entries[i].At, backwards: false);
            if (IsOver || journey != _journeys)
                return false;
        }

        return true;
    }

    private void TravelBack(double to)
    {
        for (int i = _entries.Count - 1; i >= 0; i--)
            _entries[i].Tween?.MoveStepTo(to - _entries[i].At, backwards: true);
        _position = to;
        _called = to > 0 ? to : BeforeStart;
    }

    private readonly record struct Entry(float At, Tween? Tween, Action? Action);
}
