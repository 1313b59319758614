using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Shell;

/// <summary>Carries what stands behind and around the board.</summary>
public sealed class GameBackground : Component
{
    private Component? _visual;

    public void SetVisual(ITemplate<Component>? visual)
    {
        _visual.OrNone()?.Object.Destroy();
        _visual = visual?.Create(Object);
    }
}
