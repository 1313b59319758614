using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>Covers the game while it loads, and says how much of it has.</summary>
public abstract class LoadingScreen : Component
{
    private float _curProgress;

    /// <summary>Everything that the screen shows.</summary>
    public required UiNode VisualRoot { get; init; }

    /// <summary>Reaches as far along its bar as the game has loaded.</summary>
    public required UiNode ProgressFilling { get; init; }

    /// <summary>Says the same in percent.</summary>
    public required Label ProgressText { get; init; }

    /// <summary>Completes when the screen has appeared or disappeared.</summary>
    public abstract Task Show(bool show, CancellationToken token);

    /// <param name="progress">From 0 to 1; the bar never goes back.</param>
    public void SetLoadingProgress(float progress)
    {
        if (progress <= _curProgress)
            return;

        _curProgress = progress;
        UpdateProgress();
    }

    public void ResetLoadingProgress()
    {
        _curProgress = 0;
        UpdateProgress();
    }

    private void UpdateProgress()
    {
        float shown = Math.Clamp(_curProgress, 0, 1);
        ProgressFilling.AnchorMax = new Vector2(shown, 1);
        ProgressText.Text = $"{(int)MathF.Ceiling(shown * 100)}%";
    }
}
