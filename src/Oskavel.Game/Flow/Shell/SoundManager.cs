using Oskavel.Game.Core;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Plays what is authored for the moments of the game.</summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    public void PlaySound(SoundPlacements soundPlacement) =>
        GameDebug.LogWarning($"Can't find sound clip with name: {soundPlacement}");

    /// <summary>Goes over to the music of a moment, which then plays on.</summary>
    public void PlayBackgroundMusic(SoundPlacements soundPlacement)
    {
    }
}
