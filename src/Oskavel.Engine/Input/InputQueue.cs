using System.Numerics;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Input;

/// <summary>
/// What the player did since the last frame, in order of arrival: a press and its release within one frame are still
/// two events. Each event reaches the game's own input first, then the interface.
/// </summary>
public sealed class InputQueue
{
    private static readonly object EverythingLetGo = new();

    private readonly Dictionary<int, Vector2> _positions = [];
    private readonly HashSet<(int Pointer, int Button)> _buttons = [];
    private readonly SortedSet<int> _pressed = [];
    private readonly HashSet<Key> _keys = [];
    private Queue<object> _waiting = new();
    private Queue<object> _running = new();

    public event Action<PointerEvent>? Pointer;

    /// <summary>The interface toolkit listens here.</summary>
    public event Action<PointerEvent>? InterfacePointer;

    public event Action<KeyEvent>? KeyChanged;

    /// <summary>Raised after <see cref="KeyChanged"/> for a press, and again for each repeat while the key is held.</summary>
    public event Action<Key>? KeyStruck;

    /// <summary>Text that was typed, while <see cref="IsTextWanted"/>.</summary>
    public event Action<string>? Typed;

    /// <summary>Set while a text field has the cursor: only then do keys also compose text.</summary>
    public bool IsTextWanted { get; set; }

    /// <summary>The pointers that are held down now.</summary>
    public IReadOnlyCollection<int> Pressed => _pressed;

    public bool IsDown(Key key) => _keys.Contains(key);

    /// <summary>Where a pointer is, or was last.</summary>
    public Vector2 PositionOf(int pointer = 0) => _positions.GetValueOrDefault(pointer);

    public void Push(PointerEvent pointer) => _waiting.Enqueue(pointer);
    public void Push(KeyEvent key) => _waiting.Enqueue(key);
    public void Push(string text) => _waiting.Enqueue(text);

    /// <summary>Releases every key and pointer that is held, as when the window loses focus.</summary>
    public void ReleaseAll() => _waiting.Enqueue(EverythingLetGo);

    internal void Deliver()
    {
        if (_waiting.Count == 0)
            return;

        (_waiting, _running) = (_running, _waiting);
        while (_running.TryDequeue(out object? happened))
        {
            if (happened == EverythingLetGo)
                LetGo();
            else
                Deliver(happened);
        }
    }

    private void LetGo()
    {
        foreach (int pointer in _pressed.ToArray())
            Deliver(new PointerEvent(PointerPhase.Cancelled, PositionOf(pointer), pointer));
        foreach (Key key in _keys.ToArray())
            Deliver(new KeyEvent(key, false));
    }

    // A listener's exception must not drop the events that follow.
    private void Deliver(object happened)
    {
        try
        {
            Tell(happened);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private void Tell(object happened)
    {
        switch (happened)
        {
            case PointerEvent pointer:
                _positions[pointer.Pointer] = pointer.Position;
                if (!Hold(pointer))
                    return;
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
                if (key.IsDown)
                    KeyStruck?.Invoke(key.Key);
                break;
            case string text:
                Typed?.Invoke(text);
                break;
        }
    }

    /// <summary>Tracks the pressed pointers. Returns false for the release of a pointer that was already released.</summary>
    private bool Hold(PointerEvent pointer)
    {
        switch (pointer.Phase)
        {
            case PointerPhase.Pressed:
                _buttons.Add((pointer.Pointer, pointer.Button));
                _pressed.Add(pointer.Pointer);
                return true;
            case PointerPhase.Released:
                if (!_buttons.Remove((pointer.Pointer, pointer.Button)))
                    return false;
                if (!_buttons.Any(button => button.Pointer == pointer.Pointer))
                    _pressed.Remove(pointer.Pointer);
                return true;
            case PointerPhase.Cancelled:
                _buttons.RemoveWhere(button => button.Pointer == pointer.Pointer);
                return _pressed.Remove(pointer.Pointer);
            default:
                return true;
        }
    }
}
