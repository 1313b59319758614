using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Flow.Game;

/// <summary>A drag around the tile that is being placed turns it, a sextant at a time. The board follows the angle.</summary>
public sealed partial class GameManager
{
    private const float DegreesPerUnit = 60;

    /// <summary>The middle of the first sextant, so that it takes as much to turn one way as the other.</summary>
    private const float StartHandlingRotation = 30;

    private readonly ReactiveValue<int> _curGameHexRotationSextant = new();
    private readonly ReactiveValue<float> _curGameHexRotationEuler = new();
    private readonly HashSet<IRotationBlocker> _rotationBlockers = [];
    private float _currentHandlingRotation = StartHandlingRotation;

    /// <summary>How far the current tile is turned, anticlockwise and not brought into 0 to 5.</summary>
    public ReadOnlyReactiveValue<int> CurGameHexRotationSextant => _curGameHexRotationSextant;

    /// <summary>The same in degrees, as it is shown; anticlockwise is negative.</summary>
    public ReadOnlyReactiveValue<float> CurGameHexRotationEuler => _curGameHexRotationEuler;

    /// <summary>A tile waits for its confirmation, and a drag would turn it.</summary>
    public bool CanTurnPendingTile =>
        _createMode.Value == CreateModes.Creating
        && _tileRotationEnabled.Value
        && _gridBehaviour.CurrentGameHex.Value is { HexState.Value: not HexStates.RotationDisable } hex
        && IsRotationAllowed(hex);

    /// <summary>Until it is removed, or the next level begins, drags turn no tile.</summary>
    public void AddRotationBlocker(IRotationBlocker blocker) => _rotationBlockers.Add(blocker);

    public void RemoveRotationBlocker(IRotationBlocker blocker) => _rotationBlockers.Remove(blocker);

    /// <param name="delta">The distance that the finger moved around the tile, in world units as seen at zoom 0; anticlockwise is
    /// positive.</param>
    public void RotateCurrentCell(float delta)
    {
        _currentHandlingRotation -= DegreesPerUnit * delta;
        float euler = MathF.Floor(_currentHandlingRotation / 60) * 60;
        _curGameHexRotationSextant.Value = HexExt.EulerRotationToSextant(euler);
        _curGameHexRotationEuler.Value = euler;
    }

    public void SetCurrentTileSextantRotation(int sextant)
    {
        _curGameHexRotationSextant.Value = sextant;
        int euler = HexExt.SextantRotationToEuler(sextant);
        _currentHandlingRotation = euler + StartHandlingRotation;
        _curGameHexRotationEuler.Value = euler;
    }

    public void ResetRotation() => SetCurrentTileSextantRotation(0);

    /// <param name="way">How far the finger has moved over the ground, to the given point.</param>
    private void TurnAlong(Vector3 way, Vector3 to)
    {
        if (_createMode.Value != CreateModes.Creating
            || _inputManager.MultitouchIsActive.Value
            || !_tileRotationEnabled.Value
            || !IsRotationAllowed(_gridBehaviour.CurrentGameHex.Value))
            return;

        Vector3 radius = to - _gridBehaviour.GetCurrentCellPos();
        float distance = way.Length() / _cameraController.Remoteness; // A finger covers more ground from farther away.
        RotateCurrentCell(radius.X * way.Z - radius.Z * way.X >= 0 ? distance : -distance);
    }

    private bool IsRotationAllowed(GameHex? hex)
    {
        if (_rotationBlockers.Count > 0)
            return false;
        if (hex?.HexCoverData is not { } tile)
            return true;
        if (tile.TileType == CoverRarityTypes.SuperPart)
            return tile.SuperTileHexData?.IsChosen() == true;

        return QuendleExt.GetQuendleGameConfig().game_feature_chameleon_rotation_enable != 0
            || !tile.Elements.Any(static element => element.CoverType == CoverTypes.Chameleon);
    }

    /// <summary>Plays a sound and a vibration for each sextant.</summary>
    private void FeelTurn(float before, float now)
    {
        const float LeastTurn = 40;
        if (MathF.Abs(now - before) <= LeastTurn
            || _gridBehaviour.CurrentGameHex.Value?.HexCoverData is not { HexState: not HexStates.RotationDisable })
            return;

        _vibrationsManager.TriggerHapticType(GameHapticTypes.LightImpact);
        SoundManager.Instance.PlaySound(Config.TileRotationPlacement);
    }
}
