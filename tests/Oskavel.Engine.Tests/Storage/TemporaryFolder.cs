using System.Diagnostics;
using R3;

namespace Oskavel.Engine.Tests.Storage;

/// <summary>A folder of its own for one test, gone afterwards.</summary>
internal sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("oskavel-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>
    /// Lets nobody write to a folder and what lies in it until the result is disposed. The administrator may do so unless the file
    /// system itself refuses it. Skips the test where neither can be had.
    /// </summary>
    public IDisposable Protect(string name)
    {
        string tool = Environment.IsPrivilegedProcess ? "chattr" : "chmod";
        (string protect, string allow) = Environment.IsPrivilegedProcess ? ("+i", "-i") : ("a-w", "u+w");
        string[] protectedPaths = [File(name), .. new DirectoryInfo(File(name)).GetFiles().Where(file => file.LinkTarget == null).Select(file => file.FullName)];
        Assert.SkipUnless(OperatingSystem.IsLinux() && Run(protect), "This needs a folder that can't be written to.");
        return Disposable.Create(() => Run(allow));

        bool Run(string change)
        {
            using Process program = Process.Start(new ProcessStartInfo(tool, [change, .. protectedPaths]) { RedirectStandardError = true })!;
            program.WaitForExit();
            return program.ExitCode == 0;
        }
    }

    /// <summary>
    /// Lets nobody replace a file until the result is disposed. On Windows somebody reading it is enough; elsewhere a folder takes its place.
    /// </summary>
    public IDisposable Occupy(string name)
    {
        string path = File(name);
        if (OperatingSystem.IsWindows())
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read);

        System.IO.File.Delete(path);
        Directory.CreateDirectory(path);
        return Disposable.Create(() => Directory.Delete(path));
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
