using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>
/// Warns that progress can't be saved, or not even read whole, and says why: when that begins, and each time its screen appears while
/// it lasts. It waits until no lesson, popup or loading screen lies over the warning, and begins again when one has cut it short.
/// </summary>
public sealed class NotStoredWarning : Component
{
    private const float Duration = 8;

    /// <summary>Seconds after a lesson or popup in which it doesn't show yet: the next one may follow.</summary>
    private const float Pause = 0.5f;

    [Peer] private PopupManager _popupManager = null!;
    [Peer] private TutorialController _tutorialController = null!;

    /// <summary>Seconds for which it has been seen. Negative in the pause.</summary>
    private float _seen;

    public required OnScreenTextDisplayManager Message { get; init; }

    private bool IsCovered =>
        _tutorialController.CurrentStep.Value != null || _popupManager.OpenedPopupsCount.Value > 0 || LoadingManager.Instance.Camera.Enabled;

    private static string TextCode => Runtime.Current.Preferences switch
    {
        { IsOutdated: true } => "not_stored_outdated",
        { Fault: PreferencesFault.InUse } => "not_stored_in_use",
        { Fault: PreferencesFault.Protected } => "not_stored_protected",
        _ => "not_stored",
    };

    protected override void OnEnable() => _seen = 0;

    protected override void OnFrame()
    {
        if (Runtime.Current.Preferences.IsLasting)
        {
            _seen = 0;
        }
        else if (_seen < Duration && IsCovered)
        {
            if (_seen > 0)
                Message.Hide();
            _seen = -Pause;
        }
        else if (_seen < Duration)
        {
            bool wasWaiting = _seen <= 0;
            _seen += Runtime.Current.Clock.DeltaTime;
            if (wasWaiting && _seen > 0)
                Message.Show(Localization.LocalizeCode(TextCode), Duration);
        }
    }
}
