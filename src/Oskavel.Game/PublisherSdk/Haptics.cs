using Oskavel.Engine.App;
using Oskavel.Game.Flow;

namespace Oskavel.Game.PublisherSdk;

/// <summary>Vibrations of the device. A desktop has no motor for them: there a request is counted and nothing moves.</summary>
public static class Haptics
{
    private static State Current => Runtime.Current.Static<State>();

    public static int Played => Current.Played;

    public static GameHapticTypes LastPreset => Current.LastPreset;

    public static void Play(GameHapticTypes preset)
    {
        if (preset == GameHapticTypes.None)
            return;

        Current.Played++;
        Current.LastPreset = preset;
    }

    private sealed class State
    {
        public int Played;
        public GameHapticTypes LastPreset = GameHapticTypes.None;
    }
}
