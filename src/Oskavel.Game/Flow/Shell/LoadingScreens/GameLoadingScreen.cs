using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.PublisherSdk;
using R3;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>
/// The screen that the player sees whenever the game loads something: the logo from the start, and the bar once the screen is
/// there. It stays long enough to be seen and not to flicker.
/// </summary>
public sealed class GameLoadingScreen : LoadingScreen
{
    private const float MinVisibleTime = 1.5f;
    private const float TransitionTime = 1f;

    /// <summary>After so many seconds something may be wrong.</summary>
    private const float SlowLoadingTime = 6;

    private const string SupportNoteCode = "support_notes";

    private bool _isScreenIsVisible;
    private double _shownAt;
    private IDisposable? _supportClicks;

    public required ScreenDissolveBase ScreenDissolve { get; init; }

    /// <summary>The parts of the logo, which pop up one after the other.</summary>
    public required IReadOnlyList<SceneObject> Logo { get; init; }

    /// <summary>The bar with all that belongs to it.</summary>
    public required Group LoadingContent { get; init; }

    /// <summary>Shows when loading is slow, until the screen begins to go.</summary>
    public required Button SupportButton { get; init; }

    /// <summary>Names the log file where the publisher has no support page. A popup would lie beneath this screen.</summary>
    public required Label SupportNote { get; init; }

    /// <summary>Holds <see cref="SupportNote"/>.</summary>
    public required SceneObject SupportPanel { get; init; }

    /// <summary>A screen that is there already, or on its way, stays as it is.</summary>
    public override async Task Show(bool show, CancellationToken token)
    {
        if (token.IsCancellationRequested || _isScreenIsVisible == show)
            return;

        _isScreenIsVisible = show;
        Clock clock = Runtime.Current.Clock;
        if (show)
        {
            _shownAt = clock.ExactRealTime;
            VisualRoot.SetActive(true);
            ResetLoadingProgress();
            LoadingContent.Alpha = 0;
        }
        else
        {
            await Wait.Until(() => clock.ExactRealTime - _shownAt > MinVisibleTime, token);
            Reveal(LoadingContent, false);
        }

        RevealLogo(show);
        SupportButton.Object.SetActive(false);
        SupportPanel.SetActive(false);
        await ScreenDissolve.Dissolve(TransitionTime, show, token);
        if (_isScreenIsVisible != show)
            return;

        if (show)
            Reveal(LoadingContent, true);
        else
            VisualRoot.SetActive(false);
        await Wait.NextFrame(token);
    }

    protected override void OnWake()
    {
        ScreenDissolve.ShowInstant(_isScreenIsVisible);
        foreach (SceneObject part in Logo)
            part.LocalScale = default;
        VisualRoot.SetActive(false);
        _supportClicks = SupportButton.Clicked.Subscribe(_ => OpenSupport());
    }

    protected override void OnFrame()
    {
        if (_isScreenIsVisible && Runtime.Current.Clock.ExactRealTime - _shownAt > SlowLoadingTime)
            SupportButton.Object.SetActive(true);
    }

    protected override void OnDestroy() => _supportClicks?.Dispose();

    private static void Reveal(Group part, bool isVisible) => part.FadeTo(isVisible ? 1 : 0, 0.2f).OnRealTime();

    private void OpenSupport()
    {
        if (Quendle.OpenSupportPage("").Length > 0)
            return;

        // LocalizationManager comes with the game scene, which the first loading screen is still waiting for.
        string note = Runtime.Current.World.Find<LocalizationManager>() != null
            ? Localization.LocalizeCode(SupportNoteCode)
            : ConfigAssets.Get<LocalizationManagerConfig>().TextOf(SupportNoteCode);
        SupportNote.Text = $"{note}\n{Runtime.Current.PlayerData.PathOf("log.txt")}";
        SupportPanel.SetActive(true);
    }

    private void RevealLogo(bool isVisible)
    {
        for (int i = 0; i < Logo.Count; i++)
        {
            Tween pop = isVisible
                ? Logo[i].ScaleTo(1, 0.45f).Delay(0.1f + 0.06f * i).Ease(Ease.OutBack)
                : Logo[i].ScaleTo(0, 0.2f).Delay(0.02f * i).Ease(Ease.InQuad);
            pop.OnRealTime();
        }
    }
}
