using Oskavel.Engine.App;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Tutorial;

/// <summary>Texts that fit the player's hands: a code may have a second text, ending in "_touch", for players who use their fingers.</summary>
public static class TutorialTexts
{
    public static string Get(string code)
    {
        string forTouch = $"{code}_touch";
        bool usesTouch = Runtime.Current.World.Require<InputManager>().UsesTouch;
        return Localization.LocalizeCode(usesTouch && Localization.HasCode(forTouch) ? forTouch : code);
    }
}
