using Oskavel.Engine.Animation;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Features.Ambience.Decor;

/// <summary>The flying saucer of a <see cref="CowKidnapping"/>.</summary>
public sealed class UFO : Component
{
    public required SceneObject Visual { get; init; }

    /// <summary>Its int parameter "State" gets the number of the state.</summary>
    public required Animator Animator { get; init; }

    public required SceneObject UfoRay { get; init; }

    public void SetState(UFOStates state)
    {
        Animator.SetInt("State", (int)state);
        if (state != UFOStates.Arriving)
            UfoRay.SetActive(state == UFOStates.Kidnapping);
    }

    public void SetVisible(bool isVisible) => Visual.SetActive(isVisible);
}
