namespace Oskavel.Engine.App;

/// <summary>The text that was copied last. The window connects it to the system's; without one the game has its own.</summary>
public sealed class Clipboard
{
    private Func<string>? _read;
    private Action<string>? _write;

    public static Clipboard Current => Runtime.Current.Static<Clipboard>();

    public string Text
    {
        get => _read?.Invoke() ?? field;
        set
        {
            field = value;
            _write?.Invoke(value);
        }
    } = "";

    public void Connect(Func<string> read, Action<string> write) => (_read, _write) = (read, write);
}
