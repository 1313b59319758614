using Oskavel.Engine.App;

namespace Oskavel.Game.DevTools.Menu;

/// <summary>Hands a report to the developer. A desktop has no share sheet, so the file's path goes to the clipboard and the log.</summary>
public static class FileSharing
{
    /// <summary>Writes a file into the player's data folder and shares it. Returns false if it could not be written.</summary>
    public static async Task<bool> Share(string fileName, string content, string subject, string text)
    {
        if (!await Runtime.Current.PlayerData.Write(fileName, content))
            return false;

        string path = Runtime.Current.PlayerData.PathOf(fileName);
        Clipboard.Current.Text = path;
        Log.Info($"{subject}: {text} Its path is on the clipboard: {path}");
        return true;
    }
}
