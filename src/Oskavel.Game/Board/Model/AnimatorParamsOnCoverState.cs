using Oskavel.Engine.Animation;

namespace Oskavel.Game.Board.Model;

/// <summary>Tells an animator where its cover is shown.</summary>
public abstract class AnimatorParamsOnCoverState : CoverStateHandlerBase
{
    public Animator? TargetAnimator { get; init; }

    /// <summary>A parameter that is set when the cover comes to a place.</summary>
    public abstract record AnimParamBase(HexPlaces HexPlace, string ParamName);
}
