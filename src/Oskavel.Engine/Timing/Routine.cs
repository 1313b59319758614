/*
 * Plays a stack of enumerators, of which the top one runs and those below wait for it to end.
 * Advance runs the steps up to a pause that takes time, and Step calls it again once IsOver finds
 * that pause over. Ending early, by Dispose or by an exception, disposes the whole stack from the
 * innermost steps outwards.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Timing;

/// <summary>Steps of code spread over frames, on behalf of an object; disposing it ends it for good.</summary>
public sealed class Routine : IDisposable
{
    private readonly Clock _clock;
    private readonly Stack<IEnumerator<Pause>> _steps = new();
    private Pause _pause;
    /// <summary>
    /// Exact game time at which a Seconds pause ends; meaningless for other kinds.
    /// </summary>
    private double _due;
    private int _pausedInFrame;
    private bool _isAdvancing;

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
        // An iterator can't be disposed while it executes, so a routine that ends itself leaves
        // the cleanup to Advance.
        if (!_isAdvancing)
            CleanUp();
    }

    /// <summary>
    /// Returns true when the routine has finished. The steps may end their own routine; then they stop at their next pause.
    /// </summary>
    private bool RunToPause()
    {
        while (!IsDone && _steps.TryPeek(out IEnumerator<Pause>? steps))
        {
            if (!steps.MoveNext())
            {
                // Nested steps have ended: the ones below go on at once, without losing a frame.
                _steps.Pop().Dispose();
                continue;
            }

            if (IsDone)
                return false;

            _pause = steps.Current;
            _pausedInFrame = _clock.Frame;
            switch (_pause.Kind)
            {
                case Pause.Kinds.Steps:
                    _steps.Push((IEnumerator<Pause>)_pause.Subject!);
                    continue;
                case Pause.Kinds.Seconds:
                    // The margin absorbs rounding of summed frame times: half a second from 2.0 is
                    // due at 2.499999.
                    _due = _clock.ExactTime + _pause.Time - 1e-6;
                    break;
            }

            return false;
        }

        return true;
    }

    /// <summary>Runs the steps' finally blocks. Steps that are executing must reach a pause first.</summary>
    private void CleanUp()
    {
        while (_steps.TryPop(out IEnumerator<Pause>? steps))
        {
            try
            {
                steps.Dispose();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    internal void Step(bool endOfFrame)
    {
        if (!IsDone && IsOver(endOfFrame))
            Advance();
    }

    private bool IsOver(bool endOfFrame)
    {
        // An end-of-frame pause has no frame check, so it can end in the frame in which it began.
        if (_pause.Kind == Pause.Kinds.EndOfFrame || endOfFrame)
            return endOfFrame && _pause.Kind == Pause.Kinds.EndOfFrame;
        // Other pauses last at least until the next frame, even Seconds(0).
        if (_clock.Frame <= _pausedInFrame)
            return false;

        return _pause.Kind switch
        {
            Pause.Kinds.Seconds => _clock.ExactTime >= _due,
            Pause.Kinds.Until => ((Func<bool>)_pause.Subject!)(),
            _ => true,
        };
    }

    internal void Advance()
    {
        bool hasEnded = false;
        _isAdvancing = true;
        try
        {
            hasEnded = RunToPause();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            // Only marks the routine as done, because it still counts as advancing; the cleanup
            // follows below.
            Dispose();
        }

        _isAdvancing = false;
        if (IsDone)
            CleanUp();
        IsDone |= hasEnded;
    }
}
