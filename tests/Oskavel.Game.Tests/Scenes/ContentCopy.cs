using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Tests.Scenes;

internal static class ContentCopy
{
    /// <summary>Gives the game a copy of the content that the test may change. Returns its folder, which ends with the game.</summary>
    public static string Use()
    {
        ContentFiles shipped = Runtime.Current.Content;
        string folder = Path.Combine(Runtime.Current.PlayerData.Folder, "content");
        foreach (string name in shipped.List())
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, name))!);
            File.Copy(Path.Combine(shipped.Folder, name), Path.Combine(folder, name));
        }

        Runtime.Current.Content = new ContentFiles(folder);
        return folder;
    }
}
