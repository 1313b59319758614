using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu.Debugging;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Flow.Shell;

/// <summary>
/// Greets the player, waits for the publisher's SDK, so that the managers find their remote settings, and loads the game. The
/// loading screen stays: the game takes it away when there is something to see.
/// </summary>
public sealed class InitialLoader : Component
{
    private readonly CancellationTokenSource _cancellationTokenSource = new();
    private readonly ReactiveValue<float> _progress = new();

    /// <summary>Frames to wait at first.</summary>
    public int FramesDelay { get; set; } = 2;

    /// <summary>Seconds that developers have to look around before the game loads.</summary>
    public float DevDelay { get; set; } = 4;

    public SoundPlacements InitialMusic { get; set; } = SoundPlacements.INITIAL_BACKGROUND_MUSIC;

    public SoundPlacements ApplicationStartJingle { get; set; } = SoundPlacements.APPLICATION_START_JINGLE;

    /// <summary>How much of the game has loaded, from 0 to 1.</summary>
    public ReadOnlyReactiveValue<float> Progress => _progress;

    protected override void OnWake()
    {
        Object.Keep();
        LoadingManager.Instance.InitialLoad();
    }

    protected override void OnStart() => TaskUtils.AvoidUnobserved(StartAsync(_cancellationTokenSource.Token));

    protected override void OnDestroy()
    {
        _cancellationTokenSource.Cancel();
        _cancellationTokenSource.Dispose();
    }

    private async Task StartAsync(CancellationToken token)
    {
        if (GameModel.DevModeEnabled)
            DebugConsole.Init();
        SoundManager.Instance.PlaySound(ApplicationStartJingle);
        SoundManager.Instance.PlayBackgroundMusic(InitialMusic);
        try
        {
            await LoadingManager.Instance.ShowLoadingScreen(true, _progress, token);
            if (GameModel.DevModeEnabled)
                await Wait.Seconds(DevDelay, token);
            await InitAsync(token);
            await LoadSceneAsync(SceneNames.Game, token);
        }
        catch (OperationCanceledException error)
        {
            GameDebug.Log(error.Message);
        }
    }

    private async Task InitAsync(CancellationToken token)
    {
        for (int i = 0; i < FramesDelay; i++)
            await Wait.NextFrame(token);
        while (QuendleExt.IsQuendleEnabled && !QuendleExt.IsInitialized)
            await Wait.NextFrame(token);
        await Wait.NextFrame(token);
    }

    private async Task LoadSceneAsync(string sceneName, CancellationToken token)
    {
        _progress.Value = 0;
        SceneLoad load = Runtime.Current.World.LoadBehind(sceneName, mayActivate: false);
        while (!load.IsDone)
        {
            _progress.Value = load.Progress;
            if (load.Progress >= 0.9f)
            {
                _progress.Value = 1;
                GameDebug.Log($"Scene {sceneName} loading is done.");
                load.MayActivate = true;
                await load.Done;
            }
            else
            {
                await Wait.NextFrame(token);
            }
        }
    }
}
