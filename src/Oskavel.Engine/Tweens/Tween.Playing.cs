using Oskavel.Engine.App;
using Oskavel.Engine.Streams;

namespace Oskavel.Engine.Tweens;

public abstract partial class Tween
{
    /// <summary>A rounding error of the summed frame times must not cost a whole frame.</summary>
    private protected const double Nearly = 1e-6;

    private double _time;
    private int _playedInFrame;
    private bool _hasBegun;
    private bool _isPlaying;
    private bool _isBackwards;
    private bool _hasEnded;
    private bool _isStep;

    public bool IsPlaying => _isPlaying && !OwnerIsGone;

    /// <summary>Killed, or played to its end without being kept: nothing moves it again.</summary>
    public bool IsOver { get; private set; }

    internal bool IsListed { get; set; }

    /// <summary>It is playing, or a flow awaits it and its object may be destroyed.</summary>
    internal bool NeedsFrames => !IsOver && !_isStep && (_isPlaying || _ended != null);

    /// <summary>Goes on forwards from where it stands. At its end nothing is left to play: see <see cref="Restart"/>.</summary>
    public void Play()
    {
        if (!_hasEnded || _isBackwards)
            Resume(backwards: false);
    }

    /// <summary>Goes back from where it stands to its start.</summary>
    public void PlayBackwards()
    {
        if (!_hasEnded || !_isBackwards)
            Resume(backwards: true);
    }

    public void Pause() => _isPlaying = false;

    /// <summary>Plays from the start, after the delay or at once.</summary>
    public void Restart(bool withDelay = true)
    {
        Rewind(withDelay);
        Resume(backwards: false);
    }

    /// <summary>Goes back to the start and stays there.</summary>
    public void Rewind(bool withDelay = true)
    {
        if (IsOver || OwnerIsGone)
            return;

        _isPlaying = false;
        _isBackwards = false;
        _hasEnded = false;
        _time = withDelay ? 0 : _delay;
        if (!_hasBegun)
            return;
        _hasBegun = false;
        ShowStart();
    }

    /// <summary>Jumps to the end and runs what belongs there. An endless one has no end and goes on.</summary>
    public void Complete()
    {
        if (IsOver || IsEndless || OwnerIsGone || (_hasEnded && !_isBackwards))
            return;

        _isBackwards = false;
        MoveTo(End);
        if (!IsOver)
            Finish();
    }

    /// <summary>Ends it for good, where it stands or at its end.</summary>
    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (IsOver)
            return;

        IsOver = true;
        _isPlaying = false;
        KillSteps();
        RaiseEnded();
    }

    private void Resume(bool backwards)
    {
        if (IsOver)
            return;

        _isBackwards = backwards;
        _hasEnded = false;
        _isPlaying = true;
        _playedInFrame = _players.Frame;
        _players.Add(this);
    }

    internal void Step(double gameSeconds, double realSeconds, int frame)
    {
        if (OwnerIsGone)
        {
            Kill();
            return;
        }

        double seconds = _isOnRealTime ? realSeconds : gameSeconds;
        if (!_isPlaying || _playedInFrame == frame || seconds <= 0)
            return;

        double time = _isBackwards ? _time - seconds : _time + seconds;
        bool isLast = _isBackwards ? time <= _delay + Nearly : time >= End - Nearly;
        if (isLast)
            time = _isBackwards ? Math.Min(_time, _delay) : End;

        MoveTo(time);
        // A callback may have stopped it or changed its time.
        if (isLast && _isPlaying && _time == time)
            Finish();
    }

    /// <summary>Makes it a step of a sequence, which then drives it.</summary>
    internal void BecomeStep()
    {
        if (IsEndless)
            throw new ArgumentException("An endless tween has no place in a sequence: nothing could follow it.");
        if (IsOver || _isStep)
            throw new ArgumentException("This tween is over, or belongs to another sequence.");

        _isStep = _isKept = true;
        _isPlaying = false;
    }

    internal void MoveStepTo(double time, bool backwards)
    {
        if (OwnerIsGone)
            Kill();
        time = Math.Clamp(time, 0, End);
        if (IsOver || (_hasBegun ? time == _time : backwards))
            return;

        _isBackwards = backwards;
        _hasEnded = false;
        MoveTo(time);
        if (time == End && !_isBackwards && !IsOver)
            Finish();
    }

    /// <summary>Goes to a time since the start of the delay, within the life of this tween.</summary>
    private void MoveTo(double time)
    {
        _time = time;
        double moved = time - _delay;
        if (!_hasBegun)
        {
            if (moved < 0 || _isBackwards)
                return;
            _hasBegun = true;
            Begin();
        }

        double duration = Duration;
        if (duration <= 0)
        {
            Show(_passes - 1, _isBackwards ? 0 : 1);
            return;
        }

        moved = Math.Max(0, moved);
        int pass = (int)Math.Min(moved / duration, _passes - 1);
        Show(pass, Math.Clamp((moved - pass * duration) / duration, 0, 1));
    }

    private void Finish()
    {
        _isPlaying = false;
        _hasEnded = true;
        IsOver = !_isKept;
        if (!_isBackwards)
            Guard.Call(_onComplete);
        RaiseEnded();
    }

    private void RaiseEnded()
    {
        Signal? ended = _ended;
        _ended = null;
        ended?.Raise();
    }
}
