using Oskavel.Desktop;
using Oskavel.Showcase;

// --scene NAME chooses where to begin; the game's own options work too.
int option = Array.IndexOf(args, "--scene");
string? scene = option < 0 ? "" : args.ElementAtOrDefault(option + 1) ?? "";
IEnumerable<string> others = option < 0 ? args : [.. args[..option], .. args.Skip(option + 2)];

int exitCode = 0;
while (scene != null)
{
    // Some scenes play the whole game, which must not touch what the player has saved.
    DirectoryInfo data = Directory.CreateTempSubdirectory("oskavel-showcase-");
    Stage? stage = null;
    try
    {
        exitCode = DesktopHost.Run(["--data", data.FullName, .. others], runtime => (stage = new Stage(runtime)).Open(scene));
    }
    finally
    {
        data.Delete(recursive: true);
    }

    scene = stage?.Following;
}

return exitCode;
