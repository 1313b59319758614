using Oskavel.Engine.App;
using Oskavel.Engine.Audio;
using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Sounds;

/// <summary>
/// Recordings of the player's own: WAV files in a folder with the name of a sound placement replace its clips. They are read
/// when the placement is first played.
/// </summary>
internal sealed class LocalSounds
{
    private const string Folder = "Sounds";
    private const string ListName = "SoundPlacements.txt";

    private readonly Dictionary<SoundPlacements, IReadOnlyList<AudioClip>> _clips = [];

    /// <summary>Creates the folder with a file that lists the names of the sound placements.</summary>
    public static void Explain()
    {
        try
        {
            string folder = Runtime.Current.PlayerData.PathOf(Folder);
            Directory.CreateDirectory(folder);
            string list = Path.Combine(folder, ListName);
            if (!File.Exists(list))
                File.WriteAllLines(list, ["Sound Placements:", .. Enum.GetValues<SoundPlacements>().Distinct().Select(static placement => placement.ToString())]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game's own sounds need no folder.
            GameDebug.LogWarning($"The folder for the player's own sounds can't be made: {error.Message}");
        }
    }

    public IReadOnlyList<AudioClip> Get(SoundPlacements placement)
    {
        if (!_clips.TryGetValue(placement, out IReadOnlyList<AudioClip>? clips))
            _clips.Add(placement, clips = Load(Runtime.Current.PlayerData.PathOf($"{Folder}/{placement}")));
        return clips;
    }

    private static IReadOnlyList<AudioClip> Load(string folder)
    {
        try
        {
            return Directory.Exists(folder)
                ? [.. Directory.GetFiles(folder, "*.wav").Order(StringComparer.Ordinal).Select(AudioClip.Load).OfType<AudioClip>()]
                : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            GameDebug.LogWarning($"The sounds in {folder} can't be read: {error.Message}");
            return [];
        }
    }
}
