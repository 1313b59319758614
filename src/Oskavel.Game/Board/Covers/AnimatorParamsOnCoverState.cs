using Oskavel.Engine.Animation;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Board.Covers;

/// <summary>Tells an animator where its cover is shown.</summary>
public abstract class AnimatorParamsOnCoverState : CoverStateHandlerBase
{
    public Animator? TargetAnimator { get; init; }

    /// <summary>A parameter that is set when the cover comes to a place.</summary>
    public abstract record AnimParamBase(HexPlaces HexPlace, string ParamName);
}
