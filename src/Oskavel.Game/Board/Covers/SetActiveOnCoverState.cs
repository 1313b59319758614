using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core;

namespace Oskavel.Game.Board.Covers;

/// <summary>Shows something only at some places, such as smoke that rises on the board and not in the hand.</summary>
public sealed class SetActiveOnCoverState : CoverStateHandlerBase
{
    public SceneObject? TargetObject { get; init; }

    protected override void OnPlaceChanged(HexPlaces place)
    {
        if (TargetObject == null)
            GameDebug.LogError($"SetActiveOnCoverState error! targetObject is null! on cover: {CoverObjectName}");
        else
            TargetObject.SetActive(EnabledPlaces.Contains(place));
    }
}
