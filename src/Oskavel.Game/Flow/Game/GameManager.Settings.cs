using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using R3;

namespace Oskavel.Game.Flow.Game;

/// <summary>
/// What the player can set. A setting begins with the authored value and stays as it was stored then, except for two that
/// always follow the authored one.
/// </summary>
public sealed partial class GameManager
{
    private readonly ReactiveValue<bool> _tileRotationEnabled = new();
    private readonly ReactiveValue<bool> _shuffleAllEnabled = new();

    /// <summary>Multiplies the distance of a drag.</summary>
    private float _swipeSpeedMult;

    /// <summary>Tiles can be turned.</summary>
    public ReadOnlyReactiveValue<bool> TileRotationEnabled => _tileRotationEnabled;

    /// <summary>The hand is shuffled as a whole, so earned tiles don't fill it up.</summary>
    public ReadOnlyReactiveValue<bool> ShuffleAllEnabled => _shuffleAllEnabled;

    public void SetTileRotationEnabled(bool isEnabled) => _tileRotationEnabled.Value = isEnabled;

    public void SetShuffleAllEnabled(bool isEnabled) => _shuffleAllEnabled.Value = isEnabled;

    private void FollowFrameRate() =>
        GameModel.GetBoolParam(GameKeys.LowFps, Config.GetFPSSettings()).Subscribe(isLow =>
        {
            Runtime.Current.TargetFrameRate = isLow ? Config.LowFps : Config.HighFps;
            GameDebug.Log($"Target FPS: {Runtime.Current.TargetFrameRate}");
        }).AddTo(_compositeDisposable);

    private void FollowSwipeSpeed() =>
        GameModel.GetFloatParam(GameKeys.Camera.Game.SwipeSpeedMult, Config.SwipeSpeedMult, createIfNotExists: true)!
            .Subscribe(speed => _swipeSpeedMult = speed)
            .AddTo(_compositeDisposable);

    // Reading a setting for the first time stores the value that it begins with.
    private void SeedPlayerSettings()
    {
        GameModel.GetBoolParam(GameKeys.CameraTrackingEnabled, Config.EnableCameraTracking)
            .Subscribe(isEnabled => CameraFocusEnabled = isEnabled)
            .AddTo(_compositeDisposable);
        GameModel.GetBoolParam(GameKeys.ControlsButtonsEnabled, Config.UIControlsEnabledByDefault);
        GameModel.GetBoolParam(GameKeys.EraserEnabled, Config.EraserEnabled);
        SetTileRotationEnabled(GameModel.GetBoolParam(GameKeys.TileRotationEnabled, Config.TileRotationEnabled).Value);
        SetShuffleAllEnabled(GameModel.GetBoolParam(GameKeys.ShuffleAllEnabled, Config.ShuffleAllEnabled).Value);
        GameModel.GetBoolParam(GameKeys.GPUInstancingEnable, Config.GPUInstancingEnabled);
        GameModel.SetBoolParam(GameKeys.DragPanelEnabled, Config.DragPanelEnabled);
        GameModel.SetBoolParam(GameKeys.TileConfirmationEnabled, Config.PlaceConfirmationEnabled);
    }
}
