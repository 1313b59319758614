using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>Floats above the board while the tile is being placed.</summary>
public sealed partial class GameHexVisual
{
    private IDisposable? _align;
    private IDisposable? _bobbing;
    private bool _isDetached;
    private bool _isLow;
    private float _currentRotation;
    private float _targetRotation;
    private float _rotationVelocity;
    private float _currentHeight;
    private float _targetHeight;
    private float _heightVelocity;

    /// <summary>Seconds in which it takes a new turn.</summary>
    public float RotationSmoothTime { get; init; } = 0.3f;

    /// <summary>The height at which it floats.</summary>
    public float MovingDefaultHeight { get; init; } = 0.1f;

    /// <summary>Seconds in which it takes a new height.</summary>
    public float MovingSmoothTime { get; init; } = 1f;

    /// <summary>Seconds between one height and the next.</summary>
    public float MovingChangeTime { get; init; } = 1f;

    /// <summary>What is added to the height, by turns.</summary>
    public FloatRange MovingRange { get; init; } = (-0.05f, 0.1f);

    public void SetDetached(bool isDetached)
    {
        StopFloating();
        _isDetached = isDetached;
        if (isDetached)
        {
            Object.SetParent(null);
            _currentHeight = _targetHeight = MovingDefaultHeight;
            _align = Observable.EveryUpdate(StreamTime.AfterHooks).Subscribe(_ => Align());
        }
        else
        {
            Object.SetParent(Hex.Object);
            Object.Rotation = Hex.Object.Rotation;
        }

        UpdateHighlight(GameHex.GetSectorsHighlight().Value);
    }

    private void StopFloating()
    {
        _align?.Dispose();
        _bobbing?.Dispose();
    }

    private void TurnTo(float degrees)
    {
        _targetRotation = degrees;
        if (!_isDetached)
            return;

        _targetHeight = MovingDefaultHeight;
        _bobbing?.Dispose();
        _bobbing = Runtime.Current.Timers.Every(MovingChangeTime, () =>
        {
            _isLow = !_isLow;
            _targetHeight = MovingDefaultHeight + (_isLow ? MovingRange.Min : MovingRange.Max);
        });
    }

    private void Align()
    {
        float seconds = Runtime.Current.Clock.DeltaTime;
        _currentRotation = Smoothing.Step(_currentRotation, _targetRotation, ref _rotationVelocity, RotationSmoothTime, seconds);
        _currentHeight = Smoothing.Step(_currentHeight, _targetHeight, ref _heightVelocity, MovingSmoothTime, seconds);
        Object.Euler = new Vector3(0, _currentRotation, 0);
        Object.Position = Object.Position with { Y = _currentHeight };
    }

    /// <summary>Lets it drop into its place; what the player didn't place lies there at once.</summary>
    private void Settle(bool byUser)
    {
        RemoveRarityIndicator();
        if (byUser)
            Object.LocalMoveTo(Vector3.Zero, 0.3f).Ease(Ease.OutBounce);
        else
            Object.LocalPosition = Vector3.Zero;
    }
}
