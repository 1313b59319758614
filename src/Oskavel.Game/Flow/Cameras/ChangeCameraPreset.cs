/*
 * When the game state becomes LevelStart, this picks a preset index, applies that preset's colour
 * to the camera and its visual to the background, and stores the index in GameModel. The
 * subscription is made on wake and lasts until the component is destroyed.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>Gives each level its background when it begins.</summary>
public sealed class ChangeCameraPreset : Component
{
    private const string PresetKey = "CameraPreset";

    private readonly CompositeDisposable _compositeDisposable = new();
    private GameBackground? _gameBackground;

    public Camera Camera { get; set; } = null!;

    public CameraPresetsConfig Config
    {
        // Loaded on first read, unless one has been set before.
        get => field ??= ConfigAssets.Get<CameraPresetsConfig>();
        set;
    }

    public int GetPresetIndex()
    {
        // A remote mode takes precedence over the one in Config.
        BackgroundChangeModes mode = (BackgroundChangeModes?)QuendleExt.Remote?.visual_feature_background_mode ?? Config.BackgroundChangeMode;
        // The order matters: Cycle without presets falls through to the later arms, so the
        // remainder is never taken by zero. With 4 presets, a progress of 6 gives index 2.
        return mode switch
        {
            BackgroundChangeModes.Random => GlobalRandom.Range(0, Config.Presets.Count),
            BackgroundChangeModes.Cycle when Config.Presets.Count > 0 => GameModel.Progress % Config.Presets.Count,
            _ when QuendleExt.IsQuendleEnabled => QuendleExt.GetQuendleGameConfig().visual_background_index,
            _ => Config.DefaultPresetIndex,
        };
    }

    public void SetPreset(int index)
    {
        if (Config.GetPreset(index) is not { } preset)
            return;

        Camera.Background = preset.BgColor;
        _gameBackground.OrNone()?.SetVisual(preset.BgVisual);
    }

    protected override void OnWake()
    {
        _gameBackground = Runtime.Current.World.Find<GameBackground>();
        _compositeDisposable.Add(Runtime.Current.World.Require<GameManager>().GameState
            .Where(static state => state == GameStates.LevelStart)
            .Subscribe(_ =>
            {
                int index = GetPresetIndex();
                SetPreset(index);
                // Stored as picked, even where SetPreset fell back to the first preset.
                GameModel.SetIntParam(PresetKey, index);
            }));
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
