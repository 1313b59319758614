using Silk.NET.OpenGL;

namespace Oskavel.Desktop.Drawing;

/// <summary>
/// Finds out whether the graphics card takes too long for its pictures. It answers some frames later, so that nothing waits for it. A card
/// that never answers is never slow.
/// </summary>
internal sealed class CardWatch(GL gl) : IDisposable
{
    /// <summary>In nanoseconds. A display with 30 pictures a second makes no card wait so long.</summary>
    private const uint TooLong = 34_000_000;

    /// <summary>Some seconds of them, since a card that wakes up or is busy with another program is slow only for a moment.</summary>
    private const int SlowPictures = 40;

    private readonly uint _query = gl.GenQuery();
    private bool _isAsked;
    private bool _isMeasuring;
    private int _slow;

    /// <summary>Begins to measure a picture, and returns whether the card is slow. That stays so, or the picture would change to and fro.</summary>
    public bool Begin()
    {
        if (_slow == SlowPictures)
            return true;

        if (_isAsked)
        {
            gl.GetQueryObject(_query, QueryObjectParameterName.ResultAvailable, out uint isAnswered);
            if (isAnswered == 0)
                return false;
            gl.GetQueryObject(_query, QueryObjectParameterName.Result, out uint nanoseconds);
            _slow = Math.Max(0, _slow + (nanoseconds > TooLong ? 1 : -1));
        }

        gl.BeginQuery(QueryTarget.TimeElapsed, _query);
        _isAsked = _isMeasuring = true;
        return false;
    }

    public void End()
    {
        if (_isMeasuring)
            gl.EndQuery(QueryTarget.TimeElapsed);
        _isMeasuring = false;
    }

    public void Forget() => _slow = 0;

    public void Dispose() => gl.DeleteQuery(_query);
}
