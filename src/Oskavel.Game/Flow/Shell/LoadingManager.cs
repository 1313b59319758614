using Oskavel.Engine.Graphics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Shell.LoadingScreens;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Covers the game while a scene or a level is built.</summary>
public sealed class LoadingManager : Singleton<LoadingManager>
{
    private readonly ReactiveValue<bool> _inProgress = new();
    private GameLoadingScreen _gameLoadingScreen = null!;
    private IDisposable? _loadingProgress;
    private int _lastRequest;

    /// <summary>Shows the loading screen, and nothing else; on while that is up.</summary>
    public Camera Camera { get; private set; } = null!;

    /// <summary>The screen is about to come or to go.</summary>
    public ReadOnlyReactiveValue<bool> InProgress => _inProgress;

    /// <summary>The screen has appeared and doesn't begin to go yet, so nothing of the game can be seen.</summary>
    public bool HidesGame => Camera is { Enabled: true, Background: not null };

    public void InitialLoad() => GameDebug.Log("LoadingManager initial loading...");

    /// <summary>Completes when the screen has appeared or disappeared. The latest call wins.</summary>
    /// <param name="progressSource">What the bar follows, from 0 to 1; null when the screen goes.</param>
    public async Task ShowLoadingScreen(bool show, ReadOnlyReactiveValue<float>? progressSource, CancellationToken token)
    {
        if (token.IsCancellationRequested)
        {
            GameDebug.LogError("SowLoadingScreen cancellation handled");
            return;
        }

        int request = ++_lastRequest;
        _loadingProgress?.Dispose();
        _inProgress.Value = true;
        if (show)
            Camera.Enabled = true;
        else
            Camera.Background = null;
        _loadingProgress = progressSource?.Subscribe(_gameLoadingScreen.SetLoadingProgress);
        try
        {
            await _gameLoadingScreen.Show(show, token);
        }
        catch (OperationCanceledException error)
        {
            GameDebug.Log(error.Message);
        }
        finally
        {
            if (request == _lastRequest)
            {
                // What it covers need not be drawn any more.
                if (show)
                    Camera.Background = LoadingScreenLooks.Seam;
                else
                    Camera.Enabled = false;
                _inProgress.Value = false;
            }
        }
    }

    protected override void OnWake()
    {
        base.OnWake();
        if (Object.IsDestroyed)
            return;

        Camera = LoadingScreenLooks.AddCamera(Object);
        _gameLoadingScreen = LoadingScreenLooks.AddScreen(Object, Camera);
    }

    protected override void OnDestroy()
    {
        _loadingProgress?.Dispose();
        _inProgress.Dispose();
    }
}
