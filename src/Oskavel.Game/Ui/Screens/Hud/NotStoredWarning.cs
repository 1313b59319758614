using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>Warns that progress can't be saved: when that begins, and each time its screen appears while it lasts.</summary>
public sealed class NotStoredWarning : Component
{
    private const float Duration = 8;

    private bool _wasLasting;

    public required OnScreenTextDisplayManager Message { get; init; }

    protected override void OnEnable() => _wasLasting = true;

    protected override void OnFrame()
    {
        bool isLasting = Runtime.Current.Preferences.IsLasting;
        if (_wasLasting && !isLasting)
            Message.Show(Localization.LocalizeCode("not_stored"), Duration);
        _wasLasting = isLasting;
    }
}
