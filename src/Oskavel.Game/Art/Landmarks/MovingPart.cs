using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>Keeps its object in the pose of a motion. It follows real time, so it also moves in a popup of the paused game.</summary>
internal sealed class MovingPart(Motion motion) : Component
{
    protected override void OnEnable() => OnFrame();

    protected override void OnFrame() => (Object.LocalPosition, Object.LocalEuler, Object.LocalScale) = motion.PoseAt(Runtime.Current.Clock.ExactRealTime);
}
