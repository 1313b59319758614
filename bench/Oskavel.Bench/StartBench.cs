using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Oskavel.Desktop;

namespace Oskavel.Bench;

/// <summary>
/// From the start of the program to its first frame, and out again: under one and a half seconds. Beside it, the same program
/// that only prints its options. Needs a desktop.
/// </summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 10)]
public class StartBench
{
    private readonly string _folder = Directory.CreateTempSubdirectory("oskavel-bench-").FullName;

    [GlobalCleanup]
    public void Clean() => Directory.Delete(_folder, recursive: true);

    [Benchmark(Baseline = true)]
    public void Options() => Run("--help");

    [Benchmark]
    public void FirstFrame() => Run($"--frames 1 --data {_folder}");

    private static void Run(string options)
    {
        var start = new ProcessStartInfo("dotnet", $"{typeof(DesktopHost).Assembly.Location} {options}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        using Process program = Process.Start(start)!;
        program.StandardError.ReadToEnd();
        program.WaitForExit();
        if (program.ExitCode != 0)
            throw new InvalidOperationException($"The program ended with {program.ExitCode}.");
    }
}
