using Oskavel.Engine.Input;

namespace Oskavel.Engine.Tests;

/// <summary>A simulated keyboard. Each call plays the frame that handles it.</summary>
public sealed partial class TestGame
{
    /// <summary>Presses the keys together, in this order, and releases them.</summary>
    public void Strike(params Key[] keys)
    {
        foreach (Key key in keys)
            Runtime.Input.Push(new KeyEvent(key, IsDown: true));
        foreach (Key key in keys)
            Runtime.Input.Push(new KeyEvent(key, IsDown: false));
        Step();
    }

    public void Type(string text)
    {
        foreach (char letter in text)
            Runtime.Input.Push($"{letter}");
        Step();
    }
}
