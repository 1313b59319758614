using Oskavel.Engine.Scenes;
using R3;

namespace Oskavel.Game.Tutorial.Steps;

/// <summary>The part of the HUD that leads on from a won level in which the player stays. <see cref="NextLevelTutorialStep"/> explains it.</summary>
public interface INextLevelButton
{
    /// <summary>Lies in the middle of the button.</summary>
    SceneObject Center { get; }

    /// <summary>Raised when the button has arrived.</summary>
    Observable<Unit> ButtonShown { get; }
}
