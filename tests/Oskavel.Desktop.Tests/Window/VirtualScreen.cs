using System.ComponentModel;
using System.Diagnostics;

namespace Oskavel.Desktop.Tests.Window;

/// <summary>
/// A screen of the tests' own, with a window manager, so that they neither disturb the developer's windows nor are
/// disturbed by them.
/// </summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly List<Process> _servants = [];
    private readonly string? _missing;

    public VirtualScreen()
    {
        try
        {
            Display = $":{Serve("Xvfb", "-displayfd 1 -screen 0 1600x1400x24 -nolisten tcp").StandardOutput.ReadLine()}";
            // A window that opens before the manager is ready would never be shown.
            StreamReader manager = Serve("openbox", "--startup \"echo ready\"").StandardOutput;
            while (manager.ReadLine() is not (null or "ready"))
            {
            }

            Do("getmouselocation");
        }
        catch (Win32Exception error)
        {
            _missing = error.Message;
        }
    }

    /// <summary>The value of DISPLAY that leads here.</summary>
    public string Display { get; } = "";

    /// <summary>Skips the test that calls this where no virtual screen can be had.</summary>
    public void Demand() => Assert.SkipWhen(_missing != null, $"This needs a virtual screen: {_missing}");

    /// <summary>Uses mouse, keyboard and windows as a player does, given as xdotool commands.</summary>
    public void Do(string actions) => TryDo(actions).ShouldBeTrue($"xdotool {actions}");

    /// <summary>Also false when a window comes or goes meanwhile.</summary>
    public bool TryDo(string actions)
    {
        using Process player = Start("xdotool", actions);
        player.WaitForExit();
        return player.ExitCode == 0;
    }

    /// <summary>Starts a program on this screen.</summary>
    public Process Start(string program, string arguments, params ReadOnlySpan<(string Name, string Value)> environment)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = Display;
        foreach ((string name, string value) in environment)
            start.Environment[name] = value;
        return Process.Start(start)!;
    }

    public void Dispose()
    {
        foreach (Process servant in Enumerable.Reverse(_servants))
        {
            servant.Kill();
            servant.Dispose();
        }
    }

    private Process Serve(string program, string arguments)
    {
        Process servant = Start(program, arguments);
        _servants.Add(servant);
        return servant;
    }
}
