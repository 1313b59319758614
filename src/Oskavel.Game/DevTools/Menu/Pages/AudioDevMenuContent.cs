/*
 * Adds one button that reads the decibels of the sound and music mixer groups at the moment of the
 * click and writes them to the log.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.DevTools.Menu.Pages;

/// <summary>Logs the mixer's volumes, in decibels.</summary>
public sealed class AudioDevMenuContent : DevMenuContent
{
    public override void AddContent() => _devMenu.CreateButton("Log mixer volume", static () =>
    {
        Log.Info($"Sound volume is: {SoundConfig.Current.SoundsMixerGroup.Decibels}");
        Log.Info($"Music volume is: {SoundConfig.Current.MusicMixerGroup.Decibels}");
    }, "Audio");
}
