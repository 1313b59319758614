using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Timing;

/// <summary>Steps of code spread over frames, on behalf of an object; disposing it ends it for good.</summary>
public sealed class Routine : IDisposable
{
    private readonly Clock _clock;
    private readonly Stack<IEnumerator<Pause>> _steps = new();
    private readonly List<Routine> _followers = [];
    private Pause _pause;
    private double _due;
    private int _pausedInFrame;

    internal Routine(SceneObject owner, IEnumerator<Pause> steps, Clock clock)
    {
        Owner = owner;
        _clock = clock;
        _steps.Push(steps);
    }

    internal SceneObject Owner { get; }
    public bool IsDone { get; private set; }

    public void Dispose()
    {
        if (IsDone)
            return;

        IsDone = true;
        while (_steps.TryPop(out IEnumerator<Pause>? steps))
            steps.Dispose();
        _followers.Clear();
    }

    internal void Step(bool endOfFrame)
    {
        if (!IsDone && IsOver(endOfFrame))
            Advance();
    }

    private bool IsOver(bool endOfFrame)
    {
        if (_pause.Kind == Pause.Kinds.EndOfFrame || endOfFrame)
            return endOfFrame && _pause.Kind == Pause.Kinds.EndOfFrame;
        if (_clock.Frame <= _pausedInFrame)
            return false;

        return _pause.Kind switch
        {
            Pause.Kinds.Seconds => _clock.ExactTime >= _due,
            Pause.Kinds.RealSeconds => _clock.ExactRealTime >= _due,
            Pause.Kinds.Until => ((Func<bool>)_pause.Subject!)(),
            Pause.Kinds.Routine => ((Routine)_pause.Subject!).IsDone,
            _ => true,
        };
    }

    internal void Advance()
    {
        try
        {
            while (_steps.TryPeek(out IEnumerator<Pause>? steps))
            {
                if (!steps.MoveNext())
                {
                    if (!IsDone)
                        _steps.Pop().Dispose();
                    continue;
                }

                if (IsDone)
                    return;

                _pause = steps.Current;
                _pausedInFrame = _clock.Frame;
                switch (_pause.Kind)
                {
                    case Pause.Kinds.Steps:
                        _steps.Push((IEnumerator<Pause>)_pause.Subject!);
                        continue;
                    case Pause.Kinds.Routine when _pause.Subject is Routine { IsDone: true }:
                        continue;
                    case Pause.Kinds.Routine:
                        ((Routine)_pause.Subject!)._followers.Add(this);
                        return;
                    case Pause.Kinds.Seconds:
                        _due = _clock.ExactTime + _pause.Time - 1e-6;
                        return;
                    case Pause.Kinds.RealSeconds:
                        _due = _clock.ExactRealTime + _pause.Time - 1e-6;
                        return;
                    default:
                        return;
                }
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Dispose();
            return;
        }

        IsDone = true;
        foreach (Routine follower in _followers.ToArray())
        {
            if (!follower.IsDone)
                follower.Advance();
        }
    }
}
