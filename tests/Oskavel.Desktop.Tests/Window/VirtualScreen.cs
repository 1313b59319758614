using System.ComponentModel;
using System.Diagnostics;

namespace Oskavel.Desktop.Tests.Window;

/// <summary>
/// A screen of the tests' own, with a window manager, so that they neither disturb the developer's windows nor are
/// disturbed by them.
/// </summary>
public sealed class VirtualScreen : IDisposable
{
    /// <summary>How long a test waits for a thread or a program. On a busy machine the first frame can take half a minute.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);

    private readonly List<Process> _servants = [];
    private readonly string? _missing;

    public VirtualScreen()
    {
        try
        {
            Display = $":{ReadLine(Serve("Xvfb", "-displayfd 1 -screen 0 1600x1400x24 -nolisten tcp"))}";
            // A window that opens before the manager is ready would never be shown.
            Process manager = Serve("openbox", "--startup \"echo ready\"");
            while (ReadLine(manager) is not (null or "ready"))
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
        WaitForExit(player);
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

    /// <summary>Ends a program that outlasts <see cref="Patience"/>, and fails the test.</summary>
    public static void WaitForExit(Process program)
    {
        if (program.WaitForExit(Patience))
            return;

        program.Kill(entireProcessTree: true);
        Assert.Fail($"{program.StartInfo.FileName} {program.StartInfo.Arguments} did not end.");
    }

    public void Dispose()
    {
        foreach (Process servant in Enumerable.Reverse(_servants))
        {
            servant.Kill();
            servant.Dispose();
        }
    }

    private static string? ReadLine(Process servant)
    {
        Task<string?> line = servant.StandardOutput.ReadLineAsync();
        line.Wait(Patience).ShouldBeTrue($"{servant.StartInfo.FileName} did not get ready.");
        return line.Result;
    }

    private Process Serve(string program, string arguments)
    {
        Process servant = Start(program, arguments);
        _servants.Add(servant);
        return servant;
    }
}
