/*
 * Writes integer parameters to an animator when a cover's place changes, taking those listed for
 * the new place.
 */
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Covers;

public sealed class IntAnimatorParamOnCoverState : AnimatorParamsOnCoverState
{
    public IReadOnlyList<IntAnimParam> Params { get; init; } = [];

    protected override void OnPlaceChanged(HexPlaces place)
    {
        if (TargetAnimator == null)
        {
            GameDebug.LogError($"IntAnimatorParamOnCoverState error! _targetAnimator is null! on cover: {CoverObjectName}");
            return;
        }

        foreach (IntAnimParam param in Params)
        {
            // Several entries may match one place and all are applied; a place without entries
            // leaves the animator's earlier values standing.
            if (param.HexPlace == place)
                TargetAnimator.SetInt(param.ParamName, param.Value);
        }
    }

    public sealed record IntAnimParam(HexPlaces HexPlace, string ParamName, int Value) : AnimParamBase(HexPlace, ParamName);
}
