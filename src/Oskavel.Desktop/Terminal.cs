using System.Runtime.InteropServices;

namespace Oskavel.Desktop;

/// <summary>Windows gives a program with a window no terminal, so what it writes there would be lost.</summary>
internal static class Terminal
{
    private const uint ParentProcess = uint.MaxValue;

    /// <summary>
    /// Writes to the terminal in which the program was started, if there is one. As on other systems, Ctrl+C there or closing it ends the game.
    /// </summary>
    public static void Join()
    {
        // Output that goes to a file or to another program stays there: joining a terminal could redirect it.
        if (OperatingSystem.IsWindows() && Console.OpenStandardOutput() == Stream.Null && Console.OpenStandardError() == Stream.Null)
            _ = AttachConsole(ParentProcess);
    }

    [DllImport("kernel32")]
    private static extern int AttachConsole(uint process);
}
