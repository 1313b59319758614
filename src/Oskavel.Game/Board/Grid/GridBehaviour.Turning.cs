/*
 * Follows two rotation streams that OnWake subscribes to. A new sextant updates the tile's state,
 * triangles, events and highlight, while an angle in degrees turns only its object. Neither does
 * anything without a current tile.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using R3;

namespace Oskavel.Game.Board.Grid;

/// <summary>The tile that is being placed follows the turn that the player gives it.</summary>
public sealed partial class GridBehaviour
{
    private static Quaternion RotationOf(int sextants) => Rotations.AboutY(HexExt.SextantRotationToEuler(sextants));

    private void TurnCurrentHex(int sextants)
    {
        if (Current is not { } hex)
            return;

        ClearAllHighlight();
        // Read before the next call sets the new sextant, because the rotated event carries both.
        int before = hex.SextantRotation.Value;
        hex.SetSextantRotation(sextants, withNotify: true);
        hex.UpdateCellRotation(HexExt.SextantRotationToEuler(sextants), withNotify: true);
        // A frozen tile stops here, so its triangles are not rewritten and none of the three turn
        // events is raised.
        if (hex.HexState.Value == HexStates.RotationDisable)
            return;

        hex.Object.Rotation = RotationOf(sextants);
        // Comes before the events, so that their subscribers find the triangles already turned.
        UpdateTriGrid(hex.GridPos, hex.HexCoverData!);
        _onGameHexTransmutation.Raise(hex.GridPos);
        _onGameHexRotated.Raise(new GameHexRotateData(hex.GridPos, sextants, before));
        _onAfterGameHexRotated.Raise(Unit.Default);
        HighlightHex(hex);
        ShowConnectionReward();
    }

    /// <summary>Between two sextants only its looks follow.</summary>
    private void SwingCurrentHex(float degrees)
    {
        if (Current is { } hex && hex.HexState.Value != HexStates.RotationDisable)
            hex.Object.Rotation = Rotations.AboutY(degrees);
    }
}
