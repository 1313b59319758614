using System.Runtime.ExceptionServices;

namespace Oskavel.Engine.Streams;

/// <summary>
/// One round of notifying subscribers. Their exceptions are collected, so that every subscriber is called, and the end of the
/// round throws them to the caller that began it: a single exception as itself, several as one
/// <see cref="AggregateException"/>.
/// </summary>
/// <remarks>
/// R3 catches the error of a subscriber, also behind a pipeline of operators, and hands it to one handler for the whole
/// process. Ours puts it into the round that is under way on this thread, so inside a round no observer throws. Without a
/// round it throws on to the caller. Code that drives R3's own sources, a frame loop for example, opens a round around them.
/// </remarks>
public readonly ref struct Notification
{
    [ThreadStatic]
    private static State? _current;

    private readonly State _state;
    private readonly long _outerNumber;
    private readonly List<Exception>? _outerErrors;

    public Notification()
    {
        _state = _current ??= new State();
        _outerNumber = _state.Number;
        _outerErrors = _state.Errors;
        _state.Number = ++_state.LastNumber;
        _state.Errors = null;
    }

    /// <summary>Orders notifications: the number of the current round, or of the last one when no round is in progress.</summary>
    internal static long Number => _current is { } state ? (state.Number > 0 ? state.Number : state.LastNumber) : 0;

    public void Dispose()
    {
        List<Exception>? errors = _state.Errors;
        _state.Number = _outerNumber;
        _state.Errors = _outerErrors;
        if (errors is null)
            return;

        if (errors.Count == 1)
            ExceptionDispatchInfo.Throw(errors[0]);
        throw new AggregateException(errors);
    }

    internal static void Collect(Exception error)
    {
        if (_current is not { Number: > 0 } state)
            ExceptionDispatchInfo.Throw(error);
        else
            (state.Errors ??= []).Add(error);
    }

    private sealed class State
    {
        public long Number;
        public long LastNumber;
        public List<Exception>? Errors;
    }
}
