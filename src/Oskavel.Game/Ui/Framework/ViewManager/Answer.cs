using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>A view's result: set once, and returned both to callers that are waiting and to those that ask later.</summary>
internal sealed class Answer<T>
{
    private readonly Signal _given = new();
    private bool _isGiven;
    private T _value = default!;

    public void Give(T value)
    {
        if (_isGiven)
            return;

        _isGiven = true;
        _value = value;
        _given.Raise();
    }

    public async Task<T> Wait()
    {
        if (!_isGiven)
            await _given.WaitAsync();
        return _value;
    }
}
