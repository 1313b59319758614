using System.Numerics;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Input;

/// <summary>
/// What the player did since the last frame, in order of arrival: a press and its release within one frame are still
/// two events. Each event reaches the game's own input first, then the interface.
/// </summary>
public sealed class InputQueue
{
    private readonly Dictionary<int, Vector2> _positions = [];
    private readonly SortedSet<int> _pressed = [];
    private readonly HashSet<Key> _keys = [];
    private Queue<object> _waiting = new();
    private Queue<object> _running = new();

    public event Action<PointerEvent>? Pointer;

    /// <summary>The interface toolkit listens here.</summary>
    public event Action<PointerEvent>? InterfacePointer;

    public event Action<KeyEvent>? KeyChanged;

    /// <summary>Text that was typed, for text fields.</summary>
    public event Action<string>? Typed;

    /// <summary>The pointers that are held down now.</summary>
    public IReadOnlyCollection<int> Pressed => _pressed;

    public bool IsDown(Key key) => _keys.Contains(key);

    /// <summary>Where a pointer is, or was last.</summary>
    public Vector2 PositionOf(int pointer = 0) => _positions.GetValueOrDefault(pointer);

    public void Push(PointerEvent pointer) => _waiting.Enqueue(pointer);
    public void Push(KeyEvent key) => _waiting.Enqueue(key);
    public void Push(string text) => _waiting.Enqueue(text);

    /// <summary>Lets go of everything that is held, as when the window loses the keyboard.</summary>
    public void ReleaseAll()
    {
        foreach (int pointer in _pressed)
            Push(new PointerEvent(PointerPhase.Cancelled, PositionOf(pointer), pointer));
        foreach (Key key in _keys)
            Push(new KeyEvent(key, false));
    }

    internal void Deliver()
    {
        if (_waiting.Count == 0)
            return;

        (_waiting, _running) = (_running, _waiting);
        while (_running.TryDequeue(out object? happened))
        {
            try
            {
                Deliver(happened);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    private void Deliver(object happened)
    {
        switch (happened)
        {
            case PointerEvent pointer:
                _positions[pointer.Pointer] = pointer.Position;
                if (pointer.Phase == PointerPhase.Pressed)
                    _pressed.Add(pointer.Pointer);
                else if (pointer.Phase is PointerPhase.Released or PointerPhase.Cancelled)
                    _pressed.Remove(pointer.Pointer);
                try
                {
                    Pointer?.Invoke(pointer);
                }
                finally
                {
                    InterfacePointer?.Invoke(pointer);
                }

                break;
            case KeyEvent key:
                // Repeats of a held key are no new presses.
                if (key.IsDown ? _keys.Add(key.Key) : _keys.Remove(key.Key))
                    KeyChanged?.Invoke(key);
                break;
            case string text:
                Typed?.Invoke(text);
                break;
        }
    }
}
