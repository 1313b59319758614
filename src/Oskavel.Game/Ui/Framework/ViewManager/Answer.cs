using Oskavel.Engine.Streams;

namespace Oskavel.Game.Ui.Framework.ViewManager;

/// <summary>What a view answers: given once, to all who wait for it and to those who ask later.</summary>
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
